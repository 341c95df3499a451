/*
 * Runs battles in the main scene and checks how they start, count time, end and hand over to the
 * next stage. The inherited enter begins a stage and returns once the state is battle; from there
 * the tests press buttons, move objects or call scripts, let time run and read the outcome. The
 * state name stays battle after a win and even just after the button for the next stage, so a wait
 * for the next battle has to pass through a state in between.
 */
using System.Numerics;
using Engine;
using Game;

/// <summary>How a battle begins, counts its time and ends.</summary>
public class battle_flow_tests : map_battle_test
{
    [Fact]
    public void without_a_squad_nothing_begins()
    {
        game.man_1_string = "";
        ui.battle_btn_click();
        run(3);
        Assert.Equal(("home", false), (game_manager.game_state, game.all_black_obj.Active));
    }

    [Fact]
    public void the_squad_comes_by_car_and_goes_on_on_foot()
    {
        enter("monster", "man_pistol", "girl_uzi");
        Assert.True(game.man_1_obj.Active && game.man_2_obj.Active && !game.man_3_obj.Active);
        Assert.True(game.car_obj.Active);                    // still racing away
        run(3);
        Assert.False(game.car_obj.Active);

        ui.battle_clear();
        run(5);
        Assert.Equal(4, game_manager.clear_map_int);
        // With this flag set, the battle button sends the squad on by foot through walk_start;
        // where the_wounded_stay_wounded_until_the_next_battle presses it without setting the
        // flag, car_start follows.
        ui.walk_battle_in_chk_bool = true;
        ui.battle_btn_click();
        Assert.Equal((false, "battle"), (ui_script.battle_clear_bool, game_manager.game_state));
        reach(states.walk_start);
        run(0.3);
        Assert.Equal((states.walk_start, "run"), (game_manager.game_state, game.man_1_SkeletonAnimation.Current()));
        reach(states.battle);
        Assert.False(game.car_obj.Active);
        Assert.InRange(game.man_1_obj.X, 2700, 2900);
    }

    [Fact]
    public void only_seconds_of_fighting_count()
    {
        enter("monster", "man_pistol");
        int before = ui_script.battle_time_int;
        run(10);
        Assert.InRange(ui_script.battle_time_int - before, 9, 11);

        // The pause sets Time.Scale to 0, where run plays real time, so ten real seconds pass and
        // the counter has to stand still.
        ui.canvas_battle_out_open();
        before = ui_script.battle_time_int;
        Assert.Equal((0, "battle_out_pop"), (Time.Scale, game_manager.game_state));
        run(10);
        ui.canvas_battle_out_close();
        Assert.Equal((before, "battle"), (ui_script.battle_time_int, game_manager.game_state));
    }

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 105)]
    public void a_retreat_gives_back_what_the_battle_brought(bool won, int gold)
    {
        // Five gold are owned before the battle and 100 come during it; a retreat without a win
        // takes the 100 back, and after a win 105 stay.
        game.gold_total = 5;
        enter("monster", "man_pistol");
        game.gold_plus(100);
        if (won) ui.battle_clear();
        run(2);
        ui.canvas_battle_out_click();
        reach(states.map);
        Assert.Equal(gold, game.gold_total);
    }

    [Fact]
    public void a_fallen_leader_stands_up_again_or_loses()
    {
        enter("monster", "man_pistol");
        hunter_script leader = game.man_1_hunter_script;
        leader.my_avoid_rate = 0;
        // Strikes again every half second, up to 20 times, so one hit without full effect does not
        // decide the test. Half of int.MaxValue can still be doubled without overflow.
        for (int i = 0; i < 20 && leader.hp_now > 0; i++)
        {
            leader.damage_start(int.MaxValue / 2, 1, false);
            run(0.5);
        }
        run(1.5);
        Assert.True(ui.canvas_battle_die_pop.Active);
        ui.battle_clear();
        Assert.False(ui_script.battle_clear_bool);           // the dead do not win

        strike(Key.Enter);                                   // from the fight, before he has been asked
        Assert.True(ui.canvas_battle_die_pop.Active);
        run(0.5);
        // The popup has been open for a while now, so the same key is accepted: the leader gets
        // full hp back, and the win that was refused to the dead comes through.
        strike(Key.Enter);
        run(1);
        Assert.Equal((false, leader.hp_max), (ui.canvas_battle_die_pop.Active, leader.hp_now));
        Assert.True(ui_script.battle_clear_bool);            // nobody is left to be beaten again
    }

    [Theory]
    [InlineData(0, 200)]
    [InlineData(1, 195)]
    [InlineData(10, 150)]
    public void the_car_pays_for_what_it_drives_into(int walls, int left)
    {
        enter("car_gold", "man_pistol");
        run(0.6);
        foreach (SceneObject obstacle in game.bg_obj_bg_manager.bg_obj_list) obstacle.Active = false;
        game.car_obj.X = 4000;
        for (int i = 0; i < walls; i++)
        {
            // Distinct gives a different object for each i even if the list repeats one. The walls
            // stand 500 apart from the car onward, and each costs 5 of 200, so ten leave 150.
            SceneObject wall = game.bg_obj_bg_manager.bg_obj_list.Distinct().ElementAt(i);
            wall.Position = game.car_obj.Position + new Vector3(500 * i, 0, 0);
            wall.Active = true;
        }
        run(1 + walls);
        Assert.Equal(left, ui.car_hp_now);

        game.car_obj.X = 32_500;
        run(2);
        Assert.True(ui_script.battle_clear_bool);
        reach(states.map);                                       // without a hand
    }

    [Fact]
    public void the_wounded_stay_wounded_until_the_next_battle()
    {
        enter("monster", "man_pistol", "girl_uzi");
        ui.battle_clear();
        run(5);
        game.man_2_hunter_script.hp_now = 7;
        ui_script.friend_first_hp_full_bool = true;          // left behind by a battle of another mode
        ui.battle_btn_click();
        // The old battle's state could satisfy a wait for battle at once, so the ride is awaited
        // first.
        reach(states.car_start);
        reach(states.battle);
        Assert.Equal(7, game.man_2_hunter_script.hp_now);
    }

    /// <summary>
    /// The hint is still hidden 0.2 seconds before the given time and is shown 0.2 after it: for
    /// item_box at 1.1 and 1.5 seconds after enter returns.
    /// </summary>
    [Theory]
    [InlineData("item_box", 1.3f)]
    [InlineData("car_gold", 1.8f)]
    public void the_hint_that_play_is_manual_waits_for_the_battle(string cell, float seconds)
    {
        player_control_script.manual_play_obj_show_bool = true;
        SceneObject hint = game.player_control_obj_player_control_script.manual_play_obj_RectTransform.Object;
        enter(cell, "man_pistol");
        run(seconds - 0.2);
        Assert.False(hint.Active);
        run(0.4);
        Assert.True(hint.Active);
    }

    /// <summary>The words of a win come with the win, and where nobody fights with the first thing that is opened.</summary>
    [Theory]
    [InlineData("monster", true)]
    [InlineData("bonus_box", false)]
    public void the_words_of_a_win_come_when_something_is_won(string cell, bool at_once)
    {
        SceneObject words = Scenes.Root.all<win_show>().First().place;
        enter(cell, "man_pistol");
        ui.battle_clear();
        run(0.3);
        Assert.Equal(at_once, words.Active);
        if (at_once) return;

        run(3);
        Assert.False(words.Active);
        // Switching off a box's collider stands for opening it, and the words have to follow
        // within 0.3 seconds.
        game.bg_obj_bg_manager.bg_bonus_box[1].BoxCollider2D.Enabled = false;
        run(0.3);
        Assert.True(words.Active);
    }

    [Fact]
    public void the_end_of_the_worms_waits_for_a_fallen_leader()
    {
        const int until_it_has_passed = 60;
        enter("monster_worm", "man_pistol");
        game.man_1_hunter_script.hp_now = 0;
        game.man_1_hunter_script.die_start();
        // The worms get a full minute to pass while the leader lies there, and still no win is
        // declared until the click below has revived him.
        run(until_it_has_passed);
        Assert.False(ui_script.battle_clear_bool);

        ui.canvas_revive_click();
        run(5);
        Assert.True(ui_script.battle_clear_bool);
    }

    [Fact]
    public void worms_that_wait_in_a_heap_are_beaten_before_the_win_is_cheered()
    {
        SceneObject words = Scenes.Root.all<win_show>().First().place;
        enter("search", "man_pistol");
        ui.battle_clear();
        run(1);
        game.bg_obj_bg_manager.search_dummy_BoxCollider2D.Enabled = false;
        // Living worms keep the words away although battle_clear has run and the heap is open;
        // hiding them is what lets the words come.
        game.game_manager_monster_manager.monster_worm_spawn_search_stage(game.man_1_obj.Position + new Vector3(2500, 0, 0));
        run(0.3);
        Assert.False(words.Active);

        game.monster_all_hide();
        run(0.3);
        Assert.True(words.Active);
    }

    /// <summary>Straight on from a stage whose monsters still live, and whose boss has thrown something that rolls on for seconds.</summary>
    [Theory]
    [InlineData("car_gold")]
    [InlineData("bonus_box")]
    public void nothing_hostile_follows_into_the_next_stage(string next)
    {
        enter("monster", "man_pistol");
        ui.battle_clear();
        run(3);
        boss_skill_manager thrown = boss_skill_manager.boss_skill_manager_singlton;
        thrown.boss_5_ball(game.man_1_obj.Position, 0);
        // Checks the setup: without a living monster here, the check after the change of stage
        // would prove nothing.
        Assert.True(has_enemies());

        map_script.map_select_string = next;
        ui.walk_battle_in_chk_bool = true;
        ui.battle_btn_click();
        run(3);
        Assert.False(has_enemies() || thrown.boss_5_ball_obj[0].Object.Active);

        bool has_enemies() => game.game_manager_monster_manager.monster_obj_list.Any(monster => monster.Active);
    }

    [Fact]
    public void the_gate_opens_onto_its_boxes()
    {
        enter("puzzle_lock", "man_pistol");
        SceneObject door = game.bg_obj_bg_manager.puzzle_door_up;
        Input.Press(Key.D);
        // 720 frames at 60 a second are 12 seconds of walking right. They are played singly so
        // that the gate is checked on each: the leader may be at 4420 or beyond once the door is
        // up at 400.
        for (int frame = 0; frame < 12 * 60; frame++)
        {
            Simulation.Frame();
            Assert.True(door.Y >= 400 || game.man_1_obj.X < 4420, $"through the closed gate at {game.man_1_obj.X}");
        }
        Input.Release(Key.D);
        Assert.Equal((true, 7000), (ui_script.battle_clear_bool, bg_manager.bg_limit_right));
        Assert.True(game.man_1_obj.X > 4600);
        Assert.Equal(400, game.bg_obj_bg_manager.puzzle_door_up.Y, 3f);
    }
}

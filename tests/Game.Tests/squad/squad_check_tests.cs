/*
 * Opens the squad check on the map and during a battle and checks what it offers, what it pauses
 * and what it leaves unchanged. travel sets up two weakened hunters on the map without playing up
 * to that point, while the battle test enters a real fight. Taps lead through the popups, and the
 * results are read from the hunters, the saved settings and the game state.
 */
using Engine;
using Game;

/// <summary>The squad check over the map and over a battle, and the revive between two battles.</summary>
public sealed class squad_check_tests : game_test
{
    player_chk_script screen => game.player_chk_manager_player_chk_script;

    /// <summary>Two hunters on the map of a run.</summary>
    void travel()
    {
        run(2);
        game.man_1_string = "man_pistol";
        game.man_2_string = "girl_uzi";
        // Health of 20 is the mark to beat: a revived hunter must come back with more than he had
        // here.
        foreach (hunter_script member in game.man_hunter_script[1..3]) (member.man_lv, member.hp_now) = (5, 20);
        game.ui_manager_ui_script.canvas_home_ui.Active = false;
        game_manager.game_state = states.map;
    }

    [Fact]
    public void who_has_fallen_gets_up_once_in_a_run()
    {
        travel();
        game.man_2_hunter_script.hp_now = 0;
        screen.player_chk_pop_open();
        tap("man_2_slot/revive");
        tap("revive_pop/window/player_chk_revive_btn_yes_text");
        Assert.True(game.man_2_hunter_script.hp_now > 20);
        // The flag of slot 2 turns from 1 to 0 when its revive is used, and it is saved at once.
        // When he falls again, the icon of the fallen shows without the button.
        Assert.StartsWith("1,0,1", Settings.GetString("MAN_REVIVE_CHK_STRING"));

        game.man_2_hunter_script.hp_now = 0;
        screen.player_chk_pop_open();
        Assert.True(can_see("man_2_slot/die_icon") && !can_see("man_2_slot/revive"));
    }

    [Fact]
    public void it_holds_a_battle_still_and_lets_it_go_on()
    {
        new battle_setup("monster", 1, cleared: 3, hard: false, level: 3, gear: 0, seconds: 0, auto: false, "man_pistol", "girl_uzi").enter();
        run(8);
        game.man_2_hunter_script.hp_now = 0;
        game.ui_manager_ui_script.canvas_open("player_chk");
        int seconds = ui_script.battle_time_int;
        // The simulation runs on for three seconds at a time scale of 0, so the battle clock must
        // not have moved. Reviving is not offered during a battle.
        run(3);
        Assert.Equal((0f, seconds, states.player_chk), (Time.Scale, ui_script.battle_time_int, game_manager.game_state));
        Assert.False(can_see("man_2_slot/revive"));

        tap("map_team_text/window/close");
        Assert.Equal((1f, states.battle), (Time.Scale, game_manager.game_state));
        Assert.True(game.ui_manager_ui_script.canvas_control_ui.Active);
    }

    /// <summary>
    /// supply_16_elecatk belongs to two hunters and opens two synergy popups, supply_5_criatk opens
    /// just the first.
    /// </summary>
    [Theory]
    [InlineData("supply_16_elecatk,", true)]
    [InlineData("supply_5_criatk,", false)]
    public void a_shared_supply_tells_of_both_its_hunters(string supply, bool is_shared)
    {
        travel();
        game.supply_manager_supply_script.supply_chk(supply);
        screen.player_chk_pop_open();
        tap("supply_1");
        Assert.Equal((true, is_shared), (can_see("synergy_pop_1"), can_see("synergy_pop_2")));
    }

    [Fact]
    public void the_ranking_server_gets_bare_numbers()
    {
        travel();
        game.man_1_hunter_script.man_lv = 12;
        ranking_dungeon_script.ranking_ready_chk_bool = true;
        screen.man_slot_set(1);
        string[] values = ranking_dungeon_script.man_stat_select_string.Split('_');
        // The values are joined by underscores into one string, so the split must give eight
        // fields, the level first. A "<" would mean that markup from the slot's texts has got in.
        Assert.Equal((8, "LV.12"), (values.Length, values[0]));
        Assert.DoesNotContain("<", string.Concat(values));
    }

    [Fact]
    public void a_look_at_the_bonus_list_takes_no_bonus_away()
    {
        travel();
        string[] militia = ["man_pistol", "girl_uzi", "man_bomb", "girl_archer", "man_axe"];
        militia.CopyTo(game.man_string, 1);
        game.squad_state_set();
        // The greatest health with a full squad is noted before the list is opened. Opening it,
        // closing it and looking at a hunter must lead back to the same number.
        int whole = game.man_1_hunter_script.hp_max;

        screen.player_chk_pop_open();
        tap("bonus_list");
        tap("member_bonus_pop/window/close");
        tap("man_1_slot");
        Assert.Equal((100, whole), (m_bonus_script.member_bonus_hp, game.man_1_hunter_script.hp_max));
    }
}

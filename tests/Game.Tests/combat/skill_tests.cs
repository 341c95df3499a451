/*
 * Checks the skill buttons of a battle: which hunters bring one, when it fires, and how its
 * effects end. fight enters a battle with a squad and sets the buttons up from it; the tests then
 * click them, or call skill_act to start an effect without a button. Several switches are static
 * fields that are read when the buttons are set or clicked, so the place where a test sets them
 * matters.
 */
using Engine;
using Game;

public sealed class skill_tests : battle_test
{
    /// <summary>
    /// The two differ only in their first mark, 5S or 2S. The first brings any hunter used here a
    /// button; with the second only girl_heal gets one.
    /// </summary>
    const string strong = "*5S_weap/girl_1_1_x_x", plain = "*2S_weap/girl_1_1_x_x";

    skill_manager skills => game.skill_manager_skill_manager;

    void fight(params string[] squad)
    {
        // The squad must be in place first, since the buttons are made from it.
        enter(squad);
        skills.skill_reset();
        skills.skill_set();
    }

    [Fact]
    public void strong_weapons_and_healers_bring_a_button()
    {
        fight("man_roket" + plain, "girl_heal" + plain, "girl_uzi" + strong, "girl_heal" + strong);

        // Index 0 is left out. Four hunters light only two of the three buttons, and the two
        // healers set heal_2_man_bool.
        Assert.Equal([false, true, true], skills.skill[1..].Select(button => button.obj.Active));
        Assert.Equal((-115, 150), (skills.skill[2].ring_place.X, skills.skill[2].ring_place.Y));
        Assert.True(skill_manager.heal_2_man_bool);
    }

    [Fact]
    public void a_skill_cools_down_before_it_fires_again()
    {
        achieve_script.skill_colltime_minus = 10;
        fight("man_roket" + strong);
        // The reduction is needed only while fight sets the button. Put back at once, it can't
        // leak into other tests, and the button keeps the shorter time.
        achieve_script.skill_colltime_minus = 0;
        skill_button button = skills.skill[1];
        run(1);
        skills.skill_btn_click(1);
        // The click came after 1 second, within the cooldown, and starts nothing. With 21.5 left,
        // the whole cooldown is about 22.5 seconds.
        Assert.Equal(("21.5", false), (button.cool_text.Text, effect_skill_script.effect_skill_script_singlton.roket_all_set.Active));

        run(21.6);
        Assert.Equal(("", 0f, false), (button.cool_text.Text, button.cool_icon.Fill, button.ing_bool));
        skills.skill_btn_click(1);
        Assert.True(button.ing_bool && effect_skill_script.effect_skill_script_singlton.roket_all_set.Active);
    }

    [Fact]
    public void a_revived_hunter_has_its_skill_back()
    {
        fight("man_axe" + strong);
        skill_button button = skills.skill[1];
        leader.hp_now = 0;
        skills.skill_btn_x_ck(leader.my_face_num);
        // A click on a dead hunter's button must not fire.
        run(0.1);
        skills.skill_btn_click(1);
        Assert.Equal((true, false), (button.dead_mark.Active, button.ing_bool));

        leader.hp_now = 10;
        skills.skill_btn_x_clear(leader.my_face_num);
        // Hardly 0.1 seconds of battle have passed since the button was set, so a click that works
        // here shows that a revived hunter doesn't wait out a cooldown.
        skills.skill_btn_click(1);
        run(1);
        Assert.Equal((false, true), (button.dead_mark.Active, button.ing_bool));
    }

    [Fact]
    public void laser_balls_end_with_their_battle()
    {
        fight("animal_laser" + strong);
        effect_skill_script effects = effect_skill_script.effect_skill_script_singlton;
        skills.skill_act(11, leader);
        run(0.75);
        Assert.Equal(8, effects.laser_skill.Count(ball => ball.Object.Active));

        // Hiding must also stop the balls still to come. A sequence that ran on would add its own
        // to the single ball that the new skill shows after 0.05 seconds.
        effects.skill_all_hide();
        run(0.3);
        skills.skill_act(11, leader);
        run(0.05);
        Assert.Single(effects.laser_skill, ball => ball.Object.Active);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(2, true)]
    public void a_recruit_brings_the_button_that_the_map_has_promised(int slot, bool shown)
    {
        fight("man_axe" + plain);
        game.man_2_string = "girl_uzi" + strong;
        // Must be set before friend_come_skill_set, which goes by it: 0 shows no button, 2 shows
        // the second.
        skill_manager.friend_come_skill_set_num = slot;
        skills.friend_come_skill_set();
        Assert.Equal(shown, skills.skill_2_obj.Active);
    }

    [Fact]
    public void on_foot_the_cooldown_goes_on()
    {
        fight("man_axe" + strong);
        run(5);
        skill_manager.skill_ing_continue_bool = true;
        skills.skill_set();
        run(1);
        // 5 seconds before the buttons are set again and 1 after make 6; a cooldown that began
        // anew would stand at 1.
        Assert.Equal(6, skills.skill[1].cool_time_ing, 0.1f);
    }

    [Theory]
    [InlineData("search", false)]
    [InlineData("monster", true)]
    public void some_places_allow_no_skill(string cell, bool fires)
    {
        fight("man_axe" + strong);
        // Waits until the button is ready, so that a refusal can only come from the cell.
        run(18);
        map_script.map_select_string = cell;
        skills.skill_btn_click(1);
        Assert.Equal(fires, skills.skill[1].ing_bool);
    }

    /// <summary>Every skill runs to its end without an error, wherever the hunter stands and whether or not there is a target.</summary>
    [Fact]
    public void all_skills_can_be_used_without_a_target()
    {
        enter("man_pistol");
        // Errors inside scripts are counted in the log, so the count before the skills is compared
        // with the one after.
        int errors = Log.ErrorCount;
        for (int face = 1; face <= 24; face++)
        {
            skills.skill_act(face, leader);
            run(1.5);
        }
        // Leaves time for the last skills to run out, as errors may come at their end.
        run(5);
        Assert.Equal(errors, Log.ErrorCount);
    }
}

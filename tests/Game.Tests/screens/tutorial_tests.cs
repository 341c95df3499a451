using Engine;
using Game;

/// <summary>A new player's first minutes.</summary>
public sealed class tutorial_tests() : game_test(tutorial_done: false)
{
    tutorial_script tutorial => game.tutorial_manager_tutorial_script;
    ui_script ui => game.ui_manager_ui_script;

    /// <summary>Taps whatever waits for a tap, walks and shoots to the right, until a step is reached.</summary>
    void play_to(int step)
    {
        Input.Press(Key.D);
        for (int frames = 0; frames < 60 * 90 && tutorial.tutorial_step < step; frames++)
        {
            Input.PadAim = tutorial.tutorial_step == 12 ? new(1, 0) : default;
            if (tutorial.waits_for_a_tap)
            {
                Input.Press(Key.Enter);
                Simulation.Frame();
                Input.Release(Key.Enter);
            }
            else if (tutorial.tutorial_step == 12) aim_at_somebody();
            Simulation.Frame();
        }
        Input.Release(Key.D);
        Input.PadAim = default;
        Assert.Equal(step, tutorial.tutorial_step);
    }

    void aim_at_somebody()
    {
        if (hunter_find_monster_script.find_monster_list.Count == 0) return;

        System.Numerics.Vector3 way = hunter_find_monster_script.target_monster_obj_Vector3 - game.man_1_obj.Position;
        Input.PadAim = System.Numerics.Vector2.Normalize(new(way.X, way.Y));
        Input.Release(Key.D);
    }

    [Fact]
    public void the_story_leads_over_the_training_field_to_the_first_map()
    {
        Assert.True(tutorial.intro_set_obj.Active);
        Assert.False(ui.canvas_home_ui.Active);
        play_to(4);
        Assert.False(game.option_btn.Active);
        play_to(16);
        Assert.Equal(("map", 1), (game_manager.game_state, game_manager.zone_now_int));
        Assert.True(game.map_manager_map_script.canvas_map.Active);
        Assert.Equal("man_pistol", game.man_1_string);
    }

    [Fact]
    public void early_kills_count()
    {
        play_to(11);
        tutorial_script.kill_5_chk_int = 5;                  // before the leader has stopped talking
        play_to(13);
    }

    [Fact]
    public void whoever_comes_back_in_the_middle_goes_on_with_a_leader()
    {
        play_to(16);
        game.achieve_manager_achieve_script.achieve_pop_start("friend_girl_uzi");
        run(1);
        start();
        run(1);
        Assert.True(ui.map_load_pop.Active);
        Assert.StartsWith("man_pistol", game.man_1_string);
        Assert.True(tutorial_script.tutorial_bool);
    }

    [Fact]
    public void scenes_change_through_black()
    {
        game.all_black_start();
        run(0.3);

        Assert.Equal(Color.Black.WithAlpha(game.all_black_obj_Image.Color.A), game.all_black_obj_Image.Color);
    }
}

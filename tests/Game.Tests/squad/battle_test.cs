using Engine;
using Game;

/// <summary>A squad on an empty street. Every member has a hundred hit points and never dodges.</summary>
public abstract class battle_test : game_test
{
    protected player_control_script control => game.player_control_obj_player_control_script;
    protected hunter_script leader => game.man_1_hunter_script;

    protected void enter(params string[] squad)
    {
        bring_in(squad);
        game_manager.game_state = states.battle;
        foreach (hunter_script member in game.man_hunter_script[1..])
        {
            member.hp_max = member.hp_now = 100;
            member.my_def = member.my_avoid_rate = 0;
        }
        run(0.1);
    }

    /// <summary>The squad runs in from the left, as at the start of a battle that is entered on foot.</summary>
    protected void bring_in(params string[] squad)
    {
        run(2);                                              // until all shots are made
        (bg_manager.bg_limit_left, bg_manager.bg_limit_right, bg_manager.bg_limit_down, bg_manager.bg_limit_up) = (1550, 7500, -450, 400);
        (bg_manager.camera_limit_down, bg_manager.camera_limit_up) = (-60, 60);
        map_script.map_select_string = "monster_1";
        map_script.auto_on_off_bool = ui_script.battle_clear_bool = false;
        ui_script.battle_time_ing_bool = ui_script.friend_first_hp_full_bool = true;
        supply_script.player_speed = 400;
        monster_manager.monster_clear_int = 100;
        monster_manager.monster_kill_int = 0;

        for (int slot = 1; slot <= squad.Length; slot++) game.man_string[slot] = squad[slot - 1];
        foreach (SceneObject man in game.man_obj[1..]) man.Active = false;
        game.man_1_obj.Position = game.car_obj.Position = new(2500, 50, 50);
        game.camera_obj.Position = new(3000, 50, 0);
        game.control_ui.Active = true;
        game.ui_manager_ui_script.canvas_home_ui.Active = false;
        game_manager.game_state = states.walk_start;
        control.player_first_start();
        run(2);
    }

    /// <summary>Something to shoot at that stands still and takes no harm.</summary>
    protected SceneObject target(float x, float y = 0)
    {
        var monster = new SceneObject("dummy", Scenes.Root) { Tag = attack_names.monster_tag, Layer = attack_layers.monster, Position = new(x, y, y) };
        monster.Add(Collider.Box(80, 120, new(0, 60)));
        return monster;
    }

    /// <summary>Directions of all straight shots that begin while some seconds pass, in degrees from 0 to 359.</summary>
    protected List<int> shots_in(double seconds)
    {
        bullet_script[] bullets = Scenes.Root.all<bullet_script>().ToArray();
        var angles = new List<int>();
        for (int frame = (int)(seconds * 60); frame > 0; frame--)
        {
            foreach (bullet_script bullet in bullets) bullet.bullet_time = bullet.Object.Active ? MathF.Max(bullet.bullet_time, 0.001f) : -1;
            Simulation.Frame();
            foreach (bullet_script bullet in bullets)
                if (bullet.Object.Active && bullet.bullet_time <= Time.FrameSeconds) angles.Add(((int)MathF.Round(bullet.Object.Rotation) % 360 + 360) % 360);
        }
        return angles;
    }
}

static class scene_search
{
    public static IEnumerable<T> all<T>(this SceneObject place) where T : class =>
        place.Components.OfType<T>().Concat(place.Children.SelectMany(all<T>));
}

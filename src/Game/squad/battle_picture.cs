namespace Game;

/// <summary>
/// How a fight is framed, and what shakes it. All of it is for the eye: the rules have the camera, and know of the picture only
/// how far aside it has moved, so that nobody appears in sight.
/// </summary>
public sealed class battle_picture : SceneScript
{
    const float follow_rate = 4, zoom_rate = 2.5f, staged_rate = 7;
    const float ordinary_zoom = 0.94f, lone_zoom = 0.8f, driving_zoom = 0.84f, close_zoom = 1, staged_zoom = 0.8f;
    const float crowd_zoom = 1.1f, crowd_begins = 50, crowd_full = 110;   // more is seen of a fight as more monsters come
    const float painted_top = 850, painted_bottom = -780;

    // Shares of the picture's height that the plates at the top and the skills at the bottom take; more with a boss's name, the
    // button that opens an offer, or the leader's speech.
    const float top_bar = 0.12f, top_name = 0.29f, skills = 0.09f, name = 0.2f, speech = 0.23f;
    const float lowest = 0.04f;                              // the leader never stands lower
    const float leader_height = 170, leader_above = 110;     // his head above his feet, and the middle of the picture
    const float skyline = 770, most_above = 245;             // houses seen so high, as long as he does not drop out of the middle
    const float lone_above = 205;                            // he stands free of what he says
    const float leader_aside = 160;                          // so far from its middle he may run ahead of the camera
    const float lone_aside = 600;                            // in the first fight he waits at the left edge for those who come
    const float staged_margin = 150, car_margin = 270;       // from the edge of the picture
    const float strongest = 26, shake_fades = 5;
    const float recoil_strength = 4, recoil_fades = 14;

    public Camera battle_camera = null!;                     // set by the scene

    /// <summary>How far the middle of the picture is from the camera, so that the leader stays in sight.</summary>
    public float aside;

    float tremor, lean;
    Vector2 recoil;
    SceneObject? sight_of;                                   // somebody whom the picture turns to for a moment
    float sight_left;

    // ---- frame

    /// <summary>Called when the camera has found its place.</summary>
    public void frame(Vector3 camera)
    {
        bool driving = player_control_script.driving_bool;
        float ahead = driving ? 0 : leader.Object.X - camera.X, share = (is_staged ? staged_rate : follow_rate) * Time.Delta;

        // The rules go by it, so it never hurries.
        aside = Ease.Toward(aside, ahead - Math.Clamp(ahead, is_alone ? -lone_aside : -leader_aside, leader_aside), follow_rate * Time.Delta);

        (float low, float high) = driving ? (camera.Y, camera.Y + leader_height) : fighters(camera.X + aside);
        float half = half_height(driving, high - low);
        battle_camera.Zoom = Ease.Toward(battle_camera.Zoom, half / battle_camera.Size, zoom_rate * Time.Delta);
        half = battle_camera.Size * battle_camera.Zoom;

        float eyes = leader_or_car(camera), goal = is_alone ? eyes + lone_above : MathF.Max(eyes + leader_above, MathF.Min(skyline - half, eyes + most_above));
        float middle = Math.Clamp(goal, painted_bottom + half, MathF.Max(painted_bottom + half, painted_top - half));
        middle = MathF.Min(middle, low + half * (1 - 2 * foot));
        middle = MathF.Min(MathF.Max(middle, high - half * (1 - 2 * top)), painted_top - half);
        middle = MathF.Min(middle, eyes + half * (1 - 2 * lowest));      // a wide picture may be too low for both, and he comes first
        float up = Ease.Toward(battle_camera.Lift.Y, middle - camera.Y, share);
        up = Math.Clamp(up, painted_bottom + half - camera.Y, MathF.Max(painted_bottom + half, painted_top - half) - camera.Y);

        // A slow car would drop out of a narrow picture.
        float back = driving ? MathF.Min(0, control.car_obj.X + half * View.Aspect - car_margin - camera.X) : 0;
        sight_left -= Time.Delta;
        float room = MathF.Max(0, sight.widest_half - half * View.Aspect);
        lean = Ease.Toward(lean, is_staged ? Math.Clamp(stage_middle(half * View.Aspect) - camera.X - aside, -room, room) : 0, share);
        battle_camera.Lift = new(aside + back + Math.Clamp(lean, -room, room), up);
    }

    /// <summary>Straight and whole again, for the camp.</summary>
    public void rest()
    {
        aside = lean = 0;
        (battle_camera.Zoom, battle_camera.Lift) = (1, default);
    }

    /// <summary>Goes close to somebody for some seconds, as far as the leader stays in view.</summary>
    public void look_at(SceneObject who, float seconds) => (sight_of, sight_left) = (who, seconds);

    static tutorial_script tutorial => game.tutorial_manager_tutorial_script;

    /// <summary>A single hunter in the street of the first lessons, where nothing comes in crowds.</summary>
    static bool is_alone => tutorial.tutorial_obj_set.Active;

    bool is_staged => sight_left > 0 && sight_of is { Active: true };

    static boss_show entrance => boss_show.boss_show_singleton;

    static float top => entrance.is_named_above ? top_name : top_bar;
    float foot => tutorial.man_bottom_set_obj.ActiveInHierarchy ? speech : is_offered || is_staged && !entrance.is_named_above ? name : skills;
    static bool is_offered => game.box_select_manager_script.box_obj.Active;

    /// <summary>Where the picture shows whom it turns to as near its middle as the leader allows.</summary>
    float stage_middle(float half_width)
    {
        float room = MathF.Max(0, half_width - staged_margin);
        return Math.Clamp(sight_of!.X, leader.Object.X - room, leader.Object.X + room);
    }

    static float leader_or_car(Vector3 camera) => player_control_script.driving_bool ? camera.Y : leader.Object.Y;

    /// <summary>From the lowest feet to the highest head of those whom nobody may lose sight of, and the whole offer of a won battle.</summary>
    (float low, float high) fighters(float middle)
    {
        float low = leader.Object.Y, high = low + leader_height;
        monster_script boss = game.game_manager_monster_manager.boss_monster_script;
        add(boss.Object, boss.height);
        if (entrance.is_coming)
            foreach (hunter_script member in game.man_hunter_script.AsSpan(1, squad_slots))
                if (member.hp_now > 0) add(member.Object, leader_height);
        add(game.box_select_manager_script.box_obj, box_select_manager.row_height, box_select_manager.row_below);
        return (low, high);

        void add(SceneObject thing, float height, float below = 0)
        {
            if (!thing.Active || MathF.Abs(thing.X - middle) > sight.ordinary_half && !(is_staged && thing == sight_of)) return;

            (low, high) = (MathF.Min(low, thing.Y - below), MathF.Max(high, thing.Y + height));
        }
    }

    static float fight_zoom
    {
        get
        {
            int monsters = 0;
            foreach (SceneObject monster in game.game_manager_monster_manager.monster_obj_list)
                if (monster.Active) monsters++;
            return float.Lerp(ordinary_zoom, crowd_zoom, Math.Clamp((monsters - crowd_begins) / (crowd_full - crowd_begins), 0, 1));
        }
    }

    /// <summary>Wide enough for all of them between the bars, but never so wide that monsters would be seen to appear.</summary>
    float half_height(bool driving, float fighters_height)
    {
        float zoom = driving ? driving_zoom : sight_left > 0 ? staged_zoom : is_alone ? lone_zoom : ui_script.battle_clear_bool ? close_zoom : fight_zoom;
        float wanted = MathF.Max(battle_camera.Size * zoom, fighters_height / (1 - top - foot) / 2);
        if (is_staged) wanted = MathF.Max(wanted, (MathF.Abs(sight_of!.X - leader.Object.X) / 2 + staged_margin) / View.Aspect);
        float half = MathF.Min(wanted, MathF.Max(battle_camera.Size, sight.widest_half / View.Aspect));
        return is_offered ? MathF.Max(half, box_select_manager.row_half / View.Aspect) : half;
    }

    // ---- blows that are felt

    /// <param name="strength">In units of the stage; blows that come together do not add up.</param>
    public void shake(float strength) => tremor = MathF.Min(MathF.Max(tremor, strength), strongest);

    /// <summary>The farther away a blast is, the less it shakes.</summary>
    public void shake(float strength, Vector3 place) =>
        shake(strength * Math.Clamp(1.5f - MathF.Abs(place.X - Object.X) / sight.ordinary_half, 0, 1));

    /// <summary>A heavy shot in a direction throws the picture the other way.</summary>
    public void kick(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        recoil = new Vector2(-cos, -sin) * recoil_strength;
    }

    public override void Frame()
    {
        if (tremor == 0 && recoil == default || Time.Delta == 0) return;

        tremor = tremor < 0.5f ? 0 : Ease.Toward(tremor, 0, shake_fades * Time.Delta);
        recoil = recoil.Length() < 0.2f ? default : Ease.Toward(recoil, default, recoil_fades * Time.Delta);
        battle_camera.Shake = recoil + new Vector2(Rng.LooksRange(-tremor, tremor), Rng.LooksRange(-tremor, tremor) * 0.7f);
    }
}

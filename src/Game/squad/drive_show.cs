namespace Game;

/// <summary>Makes a drive feel fast: dust, lean, lines of speed, and a finish that one sees coming. The car drives as it drives.</summary>
public sealed partial class drive_show : screen_script
{
    const float lean_by_lane = 0.012f, lean_by_pace = 3.2f, most_lean = 7, lean_rate = 6;
    const float rail_piece = 600, rail_pace = 2.2f, rail_depth = -18_000;                    // nearer than the road, so faster
    const float fast = 1.4f, fastest = 1.9f, tremble = 1.6f;

    // set by the scene
    public Particles dust = null!, lines = null!;
    public SceneObject way_place = null!, finish_gate = null!;
    public Element way_car = null!;
    public Image way = null!;

    /// <summary>A guard rail that flies by between the road and the eye.</summary>
    public readonly SceneObject[] rail = new SceneObject[5];

    float last_y, last_pace, start_x;
    bool is_driving;

    static SceneObject car => control.car_obj;

    public override void Frame()
    {
        if (Time.Delta == 0) return;

        bool is_on_road = game_state is states.battle or states.battle_clear_out or states.battle_out;
        if (!player_control_script.driving_bool || !is_on_road || !car.Active)
        {
            if (is_driving) end();
            return;
        }
        if (!is_driving) begin();

        bool rolls = ui.car_hp_now > 0;
        float pace = rolls ? player_control_script.car_speed : 0;
        play(dust, pace > 0.8f);
        play(lines, pace > fast);
        if (pace > fastest) control.picture.shake(tremble);
        lean(pace);
        progress();
        rush_by();
    }

    void begin()
    {
        is_driving = way_place.Active = finish_gate.Active = true;
        finish_gate.X = game.bg_obj_bg_manager.clear_col_car.X;
        (last_y, last_pace, start_x) = (car.Y, 0, car.X);
    }

    void end()
    {
        is_driving = way_place.Active = finish_gate.Active = false;
        foreach (SceneObject piece in rail) piece.Active = false;
        dust.Stop();
        lines.Stop();
        skins.car_SkeletonAnimation.Object.Rotation = 0;
    }

    static void play(Particles effect, bool on)
    {
        if (on == effect.IsPlaying) return;

        if (on) effect.Play();
        else effect.Stop();
    }

    /// <summary>Into the bend when it changes lanes, back on its wheels when it picks up speed.</summary>
    void lean(float pace)
    {
        float aside = (car.Y - last_y) / Time.Delta, push = pace - last_pace;
        last_y = car.Y;
        last_pace = Ease.Toward(last_pace, pace, 2 * Time.Delta);
        SceneObject figure = skins.car_SkeletonAnimation.Object;
        figure.Rotation = Ease.Toward(figure.Rotation, Math.Clamp(lean_by_lane * aside + lean_by_pace * push, -most_lean, most_lean), lean_rate * Time.Delta);
    }

    void rush_by()
    {
        Vector2 corner = control.battle_camera.FromViewport(Vector2.Zero);
        float first = corner.X - corner.X * rail_pace % rail_piece;
        for (int i = 0; i < rail.Length; i++)
        {
            rail[i].Position = new(first + (i + 0.5f) * rail_piece, corner.Y, rail_depth);
            rail[i].Active = true;
        }
    }

    void progress()
    {
        float share = Math.Clamp((car.X - start_x) / (finish_gate.X - start_x), 0, 1);
        way.Fill = share;
        way_car.PlaceX = (share - 0.5f) * way_width;
    }
}

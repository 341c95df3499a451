namespace Game;

/// <summary>One cell as the map shows it: road or house, sign, and fog. A tap sends the car there, or beside it, over cleared cells.</summary>
public sealed class map_car_move_clear : SceneScript
{
    const float fog_seconds = 0.6f, fog_drift = 36, ripple_seconds = 0.07f;  // for a whole cell of distance from the car
    const float sign_size = 64, aim_size = 96, wall_width = 128, wall_height = 148, wall_rise = 10;

    public int map_number;
    public Button button = null!;                            // set by the scene, like the pictures
    public Image sign = null!, shadow = null!, road = null!, fog = null!;

    string token = "";
    Routine opening;

    public map_cell cell => map_cell.at(map_number);
    public void map_car_move_click() => game.map_manager_map_script.travel_to(cell);

    /// <summary>Something that waits to be found, fought or won.</summary>
    public bool is_waiting => sign.Enabled && !map_token.is_wall(token) && !map_token.is_cleared(token);

    public void show(string new_token, Picture picture)
    {
        Object.Name = token = new_token;
        bool is_wall = map_token.is_wall(token);
        float size = cell_kind.of(token).has(cell_trait.aim) ? aim_size : sign_size;
        sign.Picture = picture;
        sign.Size = is_wall ? new(wall_width, wall_height) : new(size, size);
        sign.Object.Position = new(0, is_wall ? wall_rise : -sign_size / 2, 0);
        sign.Pivot = is_wall ? Anchor.Center : Anchor.Bottom;
        sign.Object.Scale = Vector3.One;
        fog_look(is_deep: false);
        shadow.Enabled = is_waiting;
    }

    /// <summary>What waits breathes.</summary>
    public void sway()
    {
        float breath = MathF.Sin(Time.Now * 3 + map_number * 1.7f);
        sign.Object.Scale = new(1 - 0.02f * breath, 1 + 0.05f * breath, 1);
    }

    // ---- fog

    /// <summary>Mirrors the one picture, so that no two neighbours look alike.</summary>
    public static void turn(SceneObject fog, map_cell cell)
    {
        int look = cell.x * 5 + cell.y * 3 + cell.x * cell.y;
        fog.Scale = new(look % 2 == 0 ? 1 : -1, look / 2 % 2 == 0 ? 1 : -1, 1);
    }

    /// <param name="is_deep">No neighbour has been seen either.</param>
    public void fog_look(bool is_deep)
    {
        bool is_promising = cell_kind.of(token).has(cell_trait.marked);
        fog.Picture = is_promising ? pictures.map_hide_what_SpriteRenderer : is_deep ? pictures.map_hide_deep : pictures.map_hide_SpriteRenderer;
        fog.Size = new(fog.Picture.Width, fog.Picture.Height);
        if (is_promising) fog.Object.Scale = Vector3.One;
        else turn(fog.Object, cell);
    }

    public void fog_set(bool is_hidden)
    {
        button.TakesFocus = !is_hidden;                      // walls too: what the keys skip would tell what the fog hides
        fog.Object.Active = is_hidden;
        fog.Color = is_hidden ? color_alpha_1 : color_alpha_0;
        sign_show(!is_hidden);
    }

    /// <summary>Under closed fog nothing needs to be drawn.</summary>
    void sign_show(bool is_shown)
    {
        sign.Enabled = road.Enabled = is_shown;
        shadow.Enabled = is_waiting;
    }

    /// <summary>Drifts apart, first around the car and then farther out.</summary>
    public void fog_open(map_cell car)
    {
        if (fog.Object.Active && !opening.Running) opening = fog.Object.StartRoutine(fog_open_corou(cell - car));
    }

    IEnumerator<Wait> fog_open_corou(map_cell way)
    {
        sign_show(true);
        yield return Wait.Seconds((Math.Abs(way.x) + Math.Abs(way.y)) * ripple_seconds);

        Vector3 place = map_script.place_of(cell), drift = new Vector3(way.x, -way.y, 0) * fog_drift;
        for (float time = 0; time < fog_seconds; time += Time.Delta)
        {
            float share = time / fog_seconds;
            fog.Color = Color.White.WithAlpha(1 - share * share);
            fog.Object.Position = place + drift * share;
            yield return Wait.NextFrame;
        }
        fog.Object.Position = place;
        fog_set(false);
    }
}

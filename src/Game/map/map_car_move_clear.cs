namespace Game;

/// <summary>One cell as the map shows it: road or house, sign, and fog. A tap sends the car there over cleared cells.</summary>
public sealed class map_car_move_clear : SceneScript
{
    const float fog_seconds = 0.6f, fog_drift = 36, ripple_seconds = 0.07f;  // for a whole cell of distance from the car
    const float sign_size = 64, wall_width = 128, wall_height = 148, wall_rise = 10;

    public int map_number;
    public Image sign = null!, road = null!, fog = null!;    // set by the scene

    string token = "";

    public map_cell cell => map_cell.at(map_number);
    public void map_car_move_click() => game.map_manager_map_script.travel_to(cell);

    /// <summary>Something that waits to be found, fought or won.</summary>
    public bool is_waiting => sign.Enabled && !map_token.is_wall(token) && !map_token.is_cleared(token);

    public void show(string new_token, Picture picture)
    {
        Object.Name = token = new_token;
        bool is_wall = map_token.is_wall(token);
        sign.Picture = picture;
        sign.Size = is_wall ? new(wall_width, wall_height) : new(sign_size, sign_size);
        sign.Object.Position = new(0, is_wall ? wall_rise : 0, 0);
        bool is_promising = map_token.is_promising(token);
        fog.Picture = is_promising ? pictures.map_hide_what_SpriteRenderer : pictures.map_hide_SpriteRenderer;
        fog.Object.Scale = is_promising ? Vector3.One : turned(cell);
    }

    // ---- fog

    /// <summary>Mirrors one picture, so that no two neighbours look alike.</summary>
    public static Vector3 turned(map_cell cell) => new((cell.x + cell.y) % 2 == 0 ? 1 : -1, cell.y % 3 == 0 ? -1 : 1, 1);

    public void fog_set(bool is_hidden)
    {
        fog.Object.Active = is_hidden;
        fog.Color = is_hidden ? color_alpha_1 : color_alpha_0;
        sign.Enabled = road.Enabled = !is_hidden;            // nothing shows through
    }

    /// <summary>Drifts apart, first around the car and then farther out.</summary>
    public void fog_open(map_cell car)
    {
        if (fog.Object.Active) fog.Object.StartRoutine(fog_open_corou(cell - car));
    }

    IEnumerator<Wait> fog_open_corou(map_cell way)
    {
        sign.Enabled = road.Enabled = true;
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

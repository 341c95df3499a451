/*
 * Scatters clouds over the board and a margin around it, each with a fixed home, size and phase.
 * lay_out must run first, since it fills the list that the other methods walk. make_room then
 * decides which clouds are wanted, and Frame eases their alpha towards that and sways them.
 */
namespace Game;

/// <summary>Clouds over the fog of the zone map. They drift a little, and are gone wherever there is something to see.</summary>
public sealed class map_clouds : SceneScript
{
    const int looks = 3, free_cell_in = 3;
    const float smallest = 0.85f, largest = 1.35f;
    const float half_width = 100, half_height = 44;          // of what hides what lies below, at size 1
    const float aside = 40, drift = 16, drift_rate = 0.25f, fade_rate = 2.5f;

    sealed record cloud(Image picture, Vector3 home, float size, float phase)
    {
        public bool is_wanted = true;
    }

    readonly List<cloud> clouds = [];

    /// <summary>Over the board and the ground around it.</summary>
    public void lay_out(Element sky)
    {
        for (int x = 0; x <= map_cell.columns + 1; x++)
            for (int y = 0; y <= map_cell.rows + 2; y++)
            {
                // Hashed from the cell instead of drawn, so the same sky returns each time the map
                // is laid out.
                int chance = map_cell.mix(new(x, y), 1);
                if (chance % free_cell_in == 0) continue;

                Vector3 home = map_script.place_of(new(x, y)) + new Vector3(part(3) * aside, part(7) * aside, 0);
                float size = float.Lerp(smallest, largest, part(11) / 2 + 0.5f);
                Image picture = sky.Image("cloud", $"stages/map/cloud_{chance / 5 % looks + 1}", home.X, home.Y);
                picture.Object.Scale = new(part(13) < 0 ? -size : size, size, 1);
                clouds.Add(new(picture, home, size, part(17) * MathF.PI));

                // Gets several unlike values out of one number: with chance 1000 and prime 7, 142
                // % 101 = 41, giving 0.82 - 1 = -0.18.
                float part(int prime) => chance / prime % 101 / 50f - 1;     // -1 to 1
            }
    }

    /// <param name="at_once">Not before the player's eyes.</param>
    public void make_room(IEnumerable<map_cell> open, bool at_once)
    {
        Vector3[] places = open.Select(map_script.place_of).ToArray();
        foreach (cloud each in clouds)
        {
            float width = half_width * each.size + map_script.cell_size / 2, height = half_height * each.size + map_script.cell_size / 2;
            // Measures from home, not from the drifting position, so the answer does not change as
            // the cloud sways.
            each.is_wanted = !places.Any(place => MathF.Abs(place.X - each.home.X) < width && MathF.Abs(place.Y - each.home.Y) < height);
            if (at_once) each.picture.Color = Color.White.WithAlpha(each.is_wanted ? 1 : 0);
        }
    }

    public override void Frame()
    {
        foreach (cloud each in clouds)
        {
            float alpha = Ease.Step(each.picture.Color.A, each.is_wanted ? 1 : 0, fade_rate * Time.Delta);
            each.picture.Color = Color.White.WithAlpha(alpha);
            // The place follows from the clock, not from the last frame, so a cloud skipped while
            // invisible comes back without lagging behind.
            if (alpha > 0) each.picture.Object.Position = each.home + new Vector3(MathF.Sin(Time.Now * drift_rate + each.phase) * drift, 0, 0);
        }
    }
}

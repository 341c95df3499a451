namespace Game;

/// <summary>A saved squad at a glance: its hunters at rest with their levels, and its supplies.</summary>
public sealed class squad_panel
{
    public const int supplies = 8;

    readonly Skeleton[] player_spine = new Skeleton[squad_slots + 1];        // from place 1, the leader
    readonly Label[] player_lv = new Label[squad_slots + 1], supply_lv = new Label[supplies + 1];
    readonly Image[] supply_icon = new Image[supplies + 1];
    readonly Element pop_empty;

    /// <param name="at">Where the feet of each of the five stand.</param>
    /// <param name="size">1 for hunters as tall as in battle.</param>
    public squad_panel(Element place, Vector2[] at, float size, float supply_x, float supply_y, float supply_step)
    {
        // Who stands further back is drawn first.
        foreach (int slot in Enumerable.Range(1, squad_slots).OrderByDescending(slot => at[slot - 1].Y))
        {
            Element spot = place.Group($"player_spine_{slot}", at[slot - 1].X, at[slot - 1].Y);
            spot.Image("shadow", "effects/basic/shadow", 0, 0, 100 * size, 30 * size, color: Color.Black.WithAlpha(0.6f));
            player_spine[slot] = new SceneObject("figure", spot.Object) { Scale = new(Skeleton.NaturalScale * size) }.Add<Skeleton>();
            Image level = spot.Image("lv", "ui/panel/glass", 0, -13, 32, 22);
            player_lv[slot] = level.Label("lv_text", "", 0, 1, 30, 22, 17);
            spot.Object.Active = false;
        }
        for (int i = 1; i <= supplies; i++)
        {
            Element supply = place.Group($"supply_{i}", supply_x + (i - 1) * supply_step, supply_y, supply_step, supply_step);
            supply_icon[i] = supply.Image("supply_icon", "empty", 0, 0, supply_step - 4, supply_step - 4);
            supply_icon[i].KeepsShape = true;
            supply_lv[i] = supply.Label("lv_text", "", supply_step / 2 - 8, 10 - supply_step / 2, 20, 20, 17, color: palette.cream);
        }
        pop_empty = place.Group("pop_empty");
        foreach (Vector2 spot in at) pop_empty.Image("nobody", "icons/faces/00", spot.X, spot.Y + 50 * size, 100 * size, 100 * size, color: Color.White.WithAlpha(0.45f));
    }

    /// <summary>Nobody is saved here.</summary>
    public void clear()
    {
        foreach (Skeleton figure in player_spine[1..]) figure.Object.Parent!.Active = false;
        supplies_clear();
        pop_empty.Object.Active = true;
    }

    /// <summary>The hunters wear what they wore when they were saved.</summary>
    public void squad_set(squad_record squad)
    {
        clear();
        pop_empty.Object.Active = false;
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            string hunter = squad.hunters[slot - 1];
            if (hunter == "") continue;

            player_spine[slot].Object.Parent!.Active = true;
            player_lv[slot].Text = squad.levels[slot - 1].ToString();
            hunter_view.dress(player_spine[slot], hunter);
        }
    }

    /// <summary>Shows what the supplies counted last.</summary>
    public void supplies_set(supply_script counted)
    {
        supplies_clear();
        for (int i = 1; i <= supplies; i++)
        {
            if (supply_kind.find(counted.supply_get_string[i]) is not { } kind) continue;

            supply_icon[i].Picture = pictures.supply_sprite_script.sprite_img[kind.number];
            supply_lv[i].Text = counted.supply_get_count[i].ToString();
        }
    }

    void supplies_clear()
    {
        for (int i = 1; i <= supplies; i++)
        {
            supply_icon[i].Picture = pictures.empty_sprite;
            supply_lv[i].Text = "";
        }
    }
}

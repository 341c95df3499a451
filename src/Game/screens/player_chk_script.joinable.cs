/*
 * Shows a popup of up to sixteen hunters whose cells still stand in the map string. Opening it
 * cuts those cells out of map_now_string, fits the window to the rows needed and hands each cell
 * to show, which fills one row. The rows are not created here: joinable_layout builds them once,
 * so it has to run before the popup is opened.
 */
namespace Game;

/// <summary>The hunters who can still be found on the zone's map.</summary>
public sealed partial class player_chk_script
{
    const int joinable_places = 16, joinable_columns = 4;
    const float joinable_step = 104;

    /// <summary>A hunter of the list with the supply that it works with.</summary>
    sealed record joinable(SceneObject place, Image face, Image supply, Label name);

    // ---- set by the layout; the button stands on the map

    public SceneObject player_map_get_chk_pop_obj = null!, player_map_get_chk_pop_btn_obj = null!, player_map_get_chk_pop_btn_new_obj = null!;
    Image joinable_window = null!;
    readonly joinable[] joinable_hunters = new joinable[joinable_places];

    public void player_map_get_chk_pop_open()
    {
        sounds.score_up_play();
        player_map_get_chk_pop_btn_new_obj.Active = false;
        player_map_get_chk_pop_obj.Active = true;
        string[] hunters = map_now_string.Split(',').Where(static cell => cell.Contains("hunter_")).Take(joinable_places).ToArray();
        // Rounds up to whole rows: five hunters give (5 + 3) / 4 = 2. With none, one empty row is
        // kept.
        int rows = Math.Max(1, (hunters.Length + joinable_columns - 1) / joinable_columns);
        // One row gives a height of 328, four give 640, which is the height joinable_layout builds
        // with.
        joinable_window.Size = joinable_window.Size with { Y = 224 + rows * joinable_step };
        for (int i = 0; i < joinable_places; i++)
        {
            joinable_hunters[i].place.Active = i < hunters.Length;
            if (i < hunters.Length) show(joinable_hunters[i], hunters[i].Replace("_view", ""));
        }
    }

    static void show(joinable row, string cell)
    {
        // The calls pass results through shared fields: the face number is read from skins, the
        // name from texts, each right after the call that sets it.
        skins.small_face_set(cell);
        int face = skins.select_face_num;
        texts.friend_text_set(face);
        row.name.Text = text_script.man_name_string;
        row.face.Picture = pictures.small_face_sprite_script.sprite_img[face];
        row.supply.Picture = pictures.supply_sprite_script.sprite_img[supply_kind.number_of(face)];
    }

    public void player_map_get_chk_pop_close()
    {
        sounds.score_up_play();
        player_map_get_chk_pop_obj.Active = false;
    }
}

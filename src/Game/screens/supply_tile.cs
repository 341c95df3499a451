/*
 * Shows one supply with icon, level, name and description on a button, or the bare slot when
 * cleared. The lock hangs on the slot beside the button, so clear and is_locked work
 * independently. show gets its words through the shared texts object, which it fills and then
 * reads at once.
 */
namespace Game;

/// <summary>A supply that the run holds, or a place for one.</summary>
public sealed class supply_tile
{
    public const float width = 190, height = 132;

    readonly SceneObject content, supply_lock;
    readonly Image icon;
    readonly Label lv_text, name_text, info_text;

    public supply_tile(Element parent, int slot, float x, float y, Action<int> look)
    {
        Image place = parent.Image($"supply_place_{slot}", "ui/panel/slot", x, y, width, height);
        // The button has an object of its own inside the slot, so hiding it leaves the slot
        // picture standing.
        Button button = place.Put<Element>($"supply_{slot}", 0, 0, width, height).Object.Add<Button>();
        button.Bind(look, slot);
        content = button.Object;
        icon = button.Image("supply_icon", "empty", -58, 20, 62, 62);
        icon.KeepsShape = true;
        lv_text = button.Label("lv_text", "", -58, -24, 70, 24, 17, color: cream);
        name_text = button.Label("name_text", "", 34, 36, 112, 44, 19, color: color_sky, wraps: true);
        info_text = button.Label("info_text", "", 34, -20, 114, 66, 16, wraps: true);
        supply_lock = place.Image("supply_lock", "icons/symbol/lock", 0, 0, 58, 62).Object;
    }

    public bool is_locked { set => supply_lock.Active = value; }

    /// <summary>
    /// Takes the button away with the content, so a cleared tile no longer answers to look.
    /// </summary>
    public void clear() => content.Active = false;

    public void show(supply_kind kind, int level)
    {
        content.Active = true;
        icon.Picture = pictures.supply_sprite_script.sprite_img[kind.number];
        player_chk_script.supply_get_count = level;          // the text tells what all levels bring together
        texts.item_name_set($"supply_{kind.number}");
        // Back to 0 once the words are made, so that later texts are not worded for this level.
        player_chk_script.supply_get_count = 0;
        lv_text.Text = $"LV : {level}";
        // Copied right away, since the next item_name_set, from a tile or a synergy panel, writes
        // to the same labels.
        name_text.Text = texts.select_text.Text;
        info_text.Text = texts.select_text_2.Text;
    }
}

/*
 * Shows a hunter's face and synergy text above a strip with the supply that belongs to it.
 * Everything follows from the one face number given to show, which also makes the panel visible;
 * hiding it is left to the holder of place.
 */
namespace Game;

/// <summary>What a hunter's synergy does, and the supply that wakes it.</summary>
public sealed class synergy_panel
{
    public const float width = 440, height = 250;

    public readonly SceneObject place;
    readonly Image face, supply_icon;
    readonly Label text, supply_name;

    public synergy_panel(Element parent, string name, float x, float y)
    {
        Image back = parent.Panel(name, x, y, width, height);
        place = back.Object;
        face = back.Image("face", "icons/faces/01", -140, 40, 112, 112);
        text = back.Label("text", "", 66, 42, 264, 120, 22, color: color_orange, wraps: true);
        Image supply = back.Image("supply", "ui/panel/strip", 0, -70, width - 56, 58);
        supply_icon = supply.Image("icon", "empty", -150, 0, 56, 56);
        supply_icon.KeepsShape = true;
        supply_name = supply.Label("name", "", 36, 0, 300, 44, 24, color: color_sky);
    }

    public void show(int hunter_face)
    {
        // Two numberings meet here: the face and synergy text go by hunter_face, the supply's
        // picture and name by number.
        int number = supply_kind.number_of(hunter_face);
        place.Active = true;
        face.Picture = pictures.friend_power_up_sprite_script.sprite_img[hunter_face];
        texts.synergy_text_set(hunter_face);
        text.Text = texts.synergy_string;
        supply_icon.Picture = pictures.supply_sprite_script.sprite_img[number];
        texts.item_name_set($"supply_{number}");
        // Only the name is taken, so no level has to be set beforehand as supply_tile does for its
        // description.
        supply_name.Text = texts.select_text.Text;
    }
}

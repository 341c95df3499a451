namespace Game;

/// <summary>What a frame of a grid shows of an item, of gear as well as of drones.</summary>
/// <param name="item_class">0 for an empty place.</param>
/// <param name="level">As the player counts it: SS items begin anew with every star.</param>
public readonly record struct item_look(Picture? picture, int item_class, int level = 0, int stars = 0, bool is_locked = false, bool is_new = false)
{
    /// <summary>Nothing of a record that is empty or damaged.</summary>
    public static item_look of(string item_string) =>
        item_record.try_parse(item_string, out item_record item)
            ? new(picture_of(item), item.item_class, item.step_level, item.stars, item.is_locked, item.state == item_record.new_item)
            : default;

    public static Picture? picture_of(item_record item)
    {
        Picture[] looks = item.kind switch
        {
            "armo" => pictures.armo_sprite_script.sprite_img,
            "pack" => pictures.pack_sprite_script.sprite_img,
            _ => pictures.item_weap_sprite_script[hunter_kind.face_of(item.owner)].sprite_img,
        };
        int make = item.make[0] - 'a', look = item.is_weapon ? 1 + make : 1 + 2 * make + (item.item_class >= item_record.s_class ? 1 : 0);
        return look > 0 && look < looks.Length ? looks[look] : null;
    }
}

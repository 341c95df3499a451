using Engine;

namespace Game;

public sealed partial class skin_manager
{
    // answers of the look-ups below
    public static int weap_man_num, item_weap_power_origin, item_armo_def_origin, item_pack_hp_origin;
    public static float item_weap_power_upgrade_float;
    public int weap_type_icon_num;
    public sprite_script select_item_weap_sprite_script = null!;

    public void item_weap_sprite_chk(string kind_path, string tier, int item_class) { }
    public void item_weap_power_origin_set(int power, int item_class, float upgrade) { }
    public void item_armo_def_chk(string tier, int item_class, int level) { }
    public void item_pack_hp_chk(string tier, int item_class, int level) { }
}

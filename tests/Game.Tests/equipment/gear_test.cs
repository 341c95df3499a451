using Game;

/// <summary>The bag is open at home, and what the player owns can be written down in short.</summary>
public abstract class gear_test : game_test
{
    // S: seen
    protected const string pistol = "1S_weap/man/pistol_a_1_x", uzi = "1S_weap/girl/uzi_a_1_x", armour = "1S_armo_a_1_x", vest = "2S_armo_b_2_x_0/a9", pack = "1S_pack_a_1_x";

    protected inven_script bag => game.inven_manager_inven_script;
    protected upgrade_script workshop => game.upgrade_manager_upgrade_script;
    protected storage_script storage => game.storage_manager_storage_script;

    protected void open(string hunters, params string[] slots)
    {
        game_manager.hunter_get_string = hunters;
        for (int slot = 0; slot < bag.inven_all_string_list.Count; slot++) bag.inven_all_string_list[slot] = slot < slots.Length ? slots[slot] : "";
        bag.inven_string_remake();
        game.ui_manager_ui_script.canvas_open("inven");
        run(1);                                              // the first picture fades in
    }

    protected string[] held => bag.inven_all_string_list.Where(static item => item != "").ToArray();

    /// <summary>What the next start of the program would find.</summary>
    protected (string hunters, string bag) stored => (Engine.Settings.GetString("HUNTER_GET_STRING"), Engine.Settings.GetString("INVEN_STRING"));
}

namespace Showcase;

/// <summary>Items and hunters as all screens show them, and the screens for gear in each of their states.</summary>
static class gear_page
{
    static readonly string[] items =
    [
        "1N_weap/man/pistol_a_1_x", "2S_armo_c_4_x_1/a9", "3L_pack_e_6_x_0/a15/e22", "4N_weap/girl/sniper_b_7_x_0/d22/b9/e18/skill", "5L_armo_d_23_x_2/a9/b15/g40/armoh/armoa",
        "5S_weap/man/roket_c_59_x_0/b9/d29/f40/skill/weapa",
    ];

    const string worn = "man_roket*5S_weap/man/roket_c_59_x_0/b9/d29/f40/skill/weapa*5L_armo_d_23_x_2/a9/b15/g40/armoh/armoa";

    public static void show(gallery_options options)
    {
        screen_views.show_main(options, static _ => { });
        Canvas canvas = Scenes.Root.Canvas("gear", 90);
        canvas.Panel("back", 0, 0, 1400, 700);
        for (int i = 0; i < items.Length; i++) new item_view(canvas, $"item_{i}", -620 + i * 98, 280).show(items[i], tells_new: true);
        new item_card(canvas, "card", -490, 20).show(items[4]);
        new item_card(canvas, "card_2", -130, 20).show(items[5]);
        new hunter_view(canvas, "hunter", 220, -40).show(worn);
        new hunter_row(canvas, "row", 570, 200).show(worn);
        new hunter_row(canvas, "row_2", 570, 60).show("girl_uzi");
    }

    // ---- the bag

    const string hunters = "man_pistol*3S_weap/man/pistol_b_6_x_0/b12/e20,girl_uzi*2S_weap/girl/uzi_a_4_x_0/f30*1S_armo_a_3_x," + worn
        + ",girl_sniper,robot_bigdog,girl_archer*4S_pack_c_5_x_0/a9/e22/c14/packh,animal_laser,man_flame";

    static readonly Dictionary<string, Action> states = new()
    {
        ["rows"] = static () => { },
        ["item"] = static () => bag.inven_click(10),
        ["whom"] = static () => { bag.inven_click(10); bag.item_equip(); },
        ["weapon"] = static () => { bag.inven_click(13); bag.item_equip(); },
        ["hunter"] = static () => bag.equip_click("man_2"),
        ["worn"] = static () => bag.equip_click("weap2"),
        ["sale"] = static () => { bag.inven_click(10); bag.item_delete(); },
        ["sold"] = static () => { bag.inven_click(10); bag.item_delete(); bag.item_delete_sell_click("sell"); },
        ["types"] = static () => { bag.equip_click("man_2"); bag.player_view_pop.Find("types")!.Get<Button>()!.Click(); },
        ["keys"] = static () => strike(Key.Right, Key.Right, Key.Right, Key.Down),
        ["all"] = static () => { Settings.Set("item_all_select_save_string", "cs"); bag.item_all_remove_broken_pop_open(); },
        ["level"] = static () => workshop("3S_weap/man/pistol_b_4_x_0/b12/e20"),
        ["star"] = static () => workshop("5S_armo_d_29_x_2/a9/b15/g40/armoh/armoa"),
        ["class"] = static () => workshop("3S_weap/man/pistol_b_6_x_0/b12/e20"),
        ["last"] = static () => workshop("5S_weap/man/roket_c_59_x_0/b9/d29/f40/skill/weapa"),
        ["combine"] = static () => { workshop("3S_weap/man/pistol_b_6_x_0/b12/e20"); upgrades.class_up_left_pop_open(); materials(2); },
        ["change"] = static () => { workshop("4S_pack_b_3_x_0/a9/e22/c14/packh"); upgrades.option_change_select(2); upgrades.option_change_pop_open(); materials(1); },
    };

    public static string state_names => string.Join('|', states.Keys);

    static inven_script bag => game.inven_manager_inven_script;
    static upgrade_script upgrades => game.upgrade_manager_upgrade_script;

    public static void show_bag(gallery_options options)
    {
        screen_views.show_main(options, static _ => { }, () => fill(options.number("full", 0) == 1 ? 102 : 38));
        ui.canvas_open("inven");
        states.GetValueOrDefault(options.text("state", "rows"), states["rows"])();
        if (options.number("go", 0) == 1) upgrades.class_up_start("money");
        if (options.number("go", 0) == 3) upgrades.class_up_start("gem");
        if (options.number("go", 0) == 2) upgrades.option_change_start("money");
    }

    public static void show_storage(gallery_options options)
    {
        screen_views.show_main(options, static _ => { }, () => fill(38));
        ui.canvas_open("storage");
        string state = options.text("state", "empty");
        if (state == "bag") bag.inven_click(4);
        if (state == "stored") game.storage_manager_storage_script.storage_click(3);
    }

    static void fill(int count)
    {
        Rng.Rules = new(3);
        string[] paths = ["armo", "pack", "weap/man/pistol", "weap/girl/uzi", "weap/man/roket", "weap/girl/sniper", "armo", "weap/robot/bigdog"];
        string[] options = ["", "_0/a9", "_0/a9/e22", "_0/a9/e22/c14/packh", "_0/b9/d29/f40/armoh/armoa"];
        string item(int i) => $"{1 + i * 7 % 5}{"SSNSLS"[i % 6]}_{paths[i % 8]}_{"abc"[i % 3]}_{1 + i * 5 % 3 + (i * 7 % 5 == 4 ? 20 * (i % 3) : 0)}_x{options[i * 7 % 5]}";
        Settings.Set("INVEN_STRING", string.Join(',', Enumerable.Range(0, count).Select(item)));
        Settings.Set("STORAGE_STRING", string.Join(',', Enumerable.Range(50, 17).Select(item)));
        Settings.Set("SHOP_INVEN_GET_INT", 1);
        if (count > 72) Settings.Set("ACHIEVE_STRING", "ok25_ok26_ok27_ok28_ok53_");
        Settings.Set("HUNTER_GET_STRING", hunters);
    }

    static void strike(params Key[] keys)
    {
        foreach (Key key in keys)
        {
            Input.Press(key);
            Simulation.Run(0.1);
            Input.Release(key);
            Simulation.Run(0.1);
        }
    }

    static void workshop(string item)
    {
        bag.inven_all_string_list[0] = item;
        bag.inven_set();
        bag.inven_click(1);
        bag.upgrade_click("inven");
    }

    static void materials(int count)
    {
        for (int slot = 1; slot < bag.inven_all_string_list.Count && count > 0; slot++)
        {
            upgrades.material_click(slot);
            if (bag.grid.cells[slot].is_chosen) count--;
        }
    }
}

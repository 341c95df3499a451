namespace Showcase;

/// <summary>Items and hunters as all screens show them.</summary>
static class gear_page
{
    static readonly string[] items =
    [
        "", "1N_weap/man/pistol_a_1_x", "2S_armo_c_4_x_1/a9", "3L_pack_e_6_x_0/a15/e22", "4N_weap/girl/sniper_b_7_x_0/d22/b9/e18/skill", "5L_armo_d_23_x_2/a9/b15/g40/armoh/armoa",
        "5S_weap/man/roket_c_59_x_0/b9/d29/f40/skill/weapa",
    ];

    public static void show(gallery_options options)
    {
        screen_views.show_main(options, static _ => { });
        Canvas canvas = Scenes.Root.Canvas("gear", 90);
        canvas.Panel("back", 0, 0, 1400, 700);
        for (int i = 0; i < items.Length; i++) new item_view(canvas, $"item_{i}", -620 + i * 98, 280).show(items[i], tells_new: true);
        string worn = "man_roket*5S_weap/man/roket_c_59_x_0/b9/d29/f40/skill/weapa*5L_armo_d_23_x_2/a9/b15/g40/armoh/armoa";
        new item_card(canvas, "card", -490, 20).show(items[5]);
        new item_card(canvas, "card_2", -130, 20).show(items[6]);
        new hunter_view(canvas, "hunter", 240, -40).show(worn);
        new hunter_row(canvas, "row", 530, 200).show(worn);
        new hunter_row(canvas, "row_2", 530, 60).show("girl_uzi");
    }
}

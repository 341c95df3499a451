/*
 * Hands out the reward named by ad_what_string once the player accepts it. supply_ad_pop_open
 * stores that name with the box and place it belongs to, then shows the window. ad_show leads
 * straight to ad_ok, which picks the grant by name and, for a supply box, closes the window before
 * passing the stored box on. Closing the window withdraws the offer.
 */
namespace Game;

/// <summary>Grants the free rewards that screens offer: a revive, a filler box, a better reward box.</summary>
public sealed partial class ad_script : screen_script
{
    /// <summary>The reward on offer; "" when there is none.</summary>
    public static string ad_what_string = "";

    // set by the scene
    public SceneObject supply_ad_pop = null!, supply_ad_pop_icon_hp = null!, supply_ad_pop_icon_pp = null!;
    public Label supply_ad_pop_text_1 = null!;

    int supply_ad_select_box_num;
    string supply_ad_map_or_battle = "";

    public override void Created() => ad_what_string = "";

    public void ad_show() => ad_ok();

    public void ad_ok()
    {
        // An empty or unknown name grants nothing.
        switch (ad_what_string)
        {
            case "revive":
                game.player_chk_manager_player_chk_script.revive_ok();
                break;
            case "supply_0_pp_ad" or "supply_0_hpup_ad":
                show(false);
                game.box_select_manager_script.box_ad_ok(supply_ad_select_box_num, supply_ad_map_or_battle);
                break;
            case "box_open_s_ad" or "box_open_pp_ad":
                ui.box_open_ad_ok();
                break;
        }
    }

    public void supply_ad_pop_open(int box_num, string map_or_battle, string supply_box_ad_string)
    {
        ad_what_string = supply_box_ad_string;
        supply_ad_select_box_num = box_num;
        supply_ad_map_or_battle = map_or_battle;

        bool heals = supply_box_ad_string == "supply_0_hpup_ad", gives_points = supply_box_ad_string == "supply_0_pp_ad";
        supply_ad_pop_icon_hp.Active = heals;
        supply_ad_pop_icon_pp.Active = gives_points;
        // Caption is given a text key, Text a finished string, because "+1 " is joined to the
        // looked-up words.
        if (heals) supply_ad_pop_text_1.Caption = "string_heal_20";
        if (gives_points) supply_ad_pop_text_1.Text = "+1 " + texts.of("string_power_point_get");
        show(true);
    }

    public void supply_ad_pop_close()
    {
        ad_what_string = "";
        show(false);
    }

    /// <summary>On the street nobody walks on under the question.</summary>
    void show(bool asks)
    {
        supply_ad_pop.Active = asks;
        // Reads the stored place, so supply_ad_pop_open must set it before calling show. Outside a
        // battle the controls are left alone.
        if (supply_ad_map_or_battle != "battle") return;

        ui.canvas_control_ui.Active = !asks;
        if (asks) ui.control_stop();
    }
}

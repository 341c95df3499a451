/*
 * Builds the offer window and fills the fields that supply_ad_pop_open later switches; accepting
 * runs ad_show, closing runs supply_ad_pop_close.
 */
namespace Game;

public sealed partial class ad_script
{
    public override void lay_out(Canvas canvas)
    {
        (supply_ad_pop, Image window) = pop(canvas, "supply_ad_pop", 560, 360, "ad_pop_title",
            new("ad_pop_supply_ok_btn_text", "green", ad_show, Key.Enter), new("close_string", "blue", supply_ad_pop_close, Key.Escape));
        // Both icons share one spot, as at most one is active per offer.
        supply_ad_pop_icon_hp = window.Image("hp", "icons/currency/heal", 0, 50, 110, 110).Object;
        supply_ad_pop_icon_pp = window.Image("pp", "icons/currency/point", 0, 50, 110, 110).Object;
        supply_ad_pop_text_1 = window.Label("text", "", 0, -34, 480, 40, 28);
    }
}

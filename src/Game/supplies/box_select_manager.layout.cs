/*
 * Builds the popup of the offer once, hidden, and keeps the elements that the rest of the class
 * fills, moves and switches. It has a display of points at the top, five cards in the middle and a
 * row of buttons at the bottom. Buttons are wired here to the click methods; the cards' own
 * buttons also hand over their number, which is the index into boxes and cards alike. The code
 * that opens or fills the offer relies on these fields being set.
 */
namespace Game;

public sealed partial class box_select_manager
{
    public override void lay_out(Canvas canvas)
    {
        Image cover = canvas.Cover("map_supply_pop", palette.shade);
        map_supply_pop_obj = hidden(cover);

        Image power = cover.Image("power", "ui/panel/glass", 0, -46, 170, 60, Anchor.Top);
        power.Image("icon", "icons/currency/point", -46, 1, 50, 50);
        map_supply_power_text = power.Label("points", "", 26, 1, 80, 50, 36);

        // Starts at 1 to match the boxes, where place 0 stays empty.
        for (int i = 1; i <= box_count; i++) cards[i] = card(cover, i);

        text_supply_no_get_bottom = cover.Label("text_supply_no_get_bottom", "", 0, 160, 900, 36, 24, anchor: Anchor.Bottom, color: cream);
        Button joinable = cover.Button("player_map_get_chk_pop_btn", "ui/button_violet/normal", game.player_chk_manager_player_chk_script.player_map_get_chk_pop_open, -250, 66, 210, 70, anchor: Anchor.Bottom);
        joinable.Image("icon", "icons/menu/friends", 0, 3, 54, 54);
        player_map_get_chk_pop_btn_obj = joinable.Object;
        // Large enough to cover the way on, which waits below.
        close_btn = cover.Button("close", "ui/button_blue/normal", close_click, 0, 66, 256, 82, "close_string", 28, Anchor.Bottom, Key.Escape);
        Button again = cover.Button("box_re", "ui/button_orange/normal", box_re_click, 250, 66, 210, 70, anchor: Anchor.Bottom, keys: Key.R);
        again.Image("icon", "icons/symbol/refresh", -34, 3, 48, 48);
        box_re_count_text = again.Label("count", "", 34, 3, 70, 56, 34);
        // The object is kept rather than the button, because box_re_box_chk hides it whole when no
        // rerolls are left.
        box_re_btn_map = again.Object;
    }

    choice_card card(Element parent, int number)
    {
        // Box and panel are both placed from this height, so changing it moves them together.
        const float foot = -88;
        // At 240 wide, neighbours keep a gap of 10, as card_places sets them 250 apart.
        Element place = parent.Group($"map_supply_{number}", width: 240, height: 410);
        var card = place.Object.Add<choice_card>();
        card.RectTransform = place;
        card.box = place.Image("box", "icons/reward/supply", 0, foot - 26, 112, 88);
        card.panel = choice_panel.put(place, 0, foot);
        card.map_supply_ParticleSystem = new SceneObject("bought", place.Object) { Position = new(0, 60, 0) }.Add(new Particles("choice_bought"));

        Button buy = place.Button($"buy_{number}", "ui/button_green/normal", null, 0, -190, 170, 66);
        // Bound after creation, since the handler needs the card's number; the whole card is bound
        // likewise, but to card_click, which first asks whether this button is active.
        buy.Bind(map_supply_select_click, number);
        card.select_map_supply_btn = buy.Object;
        Button whole = card.panel.light.Object.Add<Button>();
        whole.TakesFocus = false;                            // the price below is the button of keys and pads
        whole.Bind(card_click, number);
        Element price = buy.Group("price");
        price.Image("icon", "icons/currency/point", -28, 3, 44, 44);
        card.text_cost = price.Label("text_cost", "", 24, 3, 60, 50, 34);
        card.price = price.Object;
        // The free caption lies over the same middle as the price, so both are kept as objects of
        // their own that can be switched separately.
        card.free = buy.Caption("free_string", 0, 3, 150, 50, 28).Object;
        return card;
    }
}

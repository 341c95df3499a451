namespace Game;

/// <summary>Lies over the view of one thing: the three ways to part with it, with what they bring.</summary>
public sealed class sale_card
{
    /// <summary>Where the money begins to fly.</summary>
    public const float money_x = 300;

    readonly Label gold, iron, stones;
    readonly SceneObject stone_button;
    readonly Button back;

    public readonly SceneObject pop;

    /// <param name="sell">Gets "sell" for gold, "broken" for iron, "stone" for stones.</param>
    public sale_card(Element view, string name, string info, Action<string> sell)
    {
        Image card = view.Panel(name, 0, -150, view.Size.X - 8, 230, "ui/panel/card");
        pop = hidden(card);
        card.Caption(info, -26, 84, 256, 36, 22, color: night);
        back = cross(card, close);
        (_, gold) = pay_button(card, "sell", "gold", "inven_sell_btn_text", sell, -82, 26, 158);
        (_, iron) = pay_button(card, "broken", "iron", "inven_broken_btn_text", sell, 82, 26, 158);
        // Not on the right: the button that has opened the card lies under there.
        (stone_button, stones) = pay_button(card, "stone", "stone", "inven_broken_stone_btn_text", sell, -82, -62, 158);
    }

    public void open(price price)
    {
        sounds.score_up_play();
        gold.Text = price.gold.ToString("N0");
        iron.Text = price.iron.ToString("N0");
        stones.Text = price.stones.ToString();
        stone_button.Active = price.stones > 0;
        pop.Active = true;
        Focus.LeadTo(back);
    }

    public void close()
    {
        sounds.score_up_play();
        pop.Active = false;
    }
}

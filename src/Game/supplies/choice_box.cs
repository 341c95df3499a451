namespace Game;

/// <summary>One box of an offer: what it holds, what it costs, and all that can be seen of it, on the street or on a card.</summary>
public sealed class choice_box
{
    /// <summary>"" for no box; then "lvup" or "supply"; once it is filled the name of what it holds.</summary>
    public string what_string = "";

    /// <summary>In power points.</summary>
    public int cost;

    /// <summary>The hunter whose synergy it would wake.</summary>
    public string supply_item_man_weap_string = "";

    // ---- looks

    public Picture? box_picture, item_picture, holo_picture;
    public string lv_text = "", name_text = "", info_text = "";
    public Color name_color, info_color;
    public bool is_new, wakes_synergy;

    /// <summary>Faces of the one or two members to whom a supply belongs.</summary>
    public Picture? man_icon, synergy_icon_more;

    public bool is_supply => what_string.Contains("supply");
    public bool is_free => what_string.Contains("_ad");

    /// <summary>A box that is made again keeps nothing of what it was.</summary>
    public void clear_looks()
    {
        supply_item_man_weap_string = lv_text = name_text = info_text = "";
        name_color = info_color = color_white;
        is_new = wakes_synergy = false;
        man_icon = synergy_icon_more = null;
    }
}

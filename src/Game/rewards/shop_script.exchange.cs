/*
 * Spends gems on gold, iron and more room, with a first tap that arms a button and a second that
 * buys. The six exchanges share one armed number, one_more_pos_num, and a single arrow that moves
 * to the chosen button. The two expansions instead use the visibility of their own hint as the
 * armed state, and arming one disarms the other. A bought expansion is kept as a flag in memory
 * and in the settings, and expand_set shows buttons by it.
 */
namespace Game;

/// <summary>Gems for gold, iron and room. Each asks for a second tap on the same button before it spends.</summary>
public sealed partial class shop_script
{
    const int expand_price = 3000;

    /// <param name="money">"gold" or "iron".</param>
    readonly record struct exchange(int gems, string money, int gain, float x, float y);

    /// <summary>
    /// Place 0 is a blank so that buttons 1 to 6 index directly and 0 can mean that none is armed.
    /// A gem brings 8 gold or 4 iron at every size: 400 gems give 3200 gold, 2000 give 16000. The
    /// last two numbers are where the arrow goes.
    /// </summary>
    static readonly exchange[] exchanges =
    [
        default,
        new(400, "gold", 3200, -350, -23), new(800, "gold", 6400, 0, -23), new(2000, "gold", 16000, 350, -23),
        new(400, "iron", 1600, -350, -285), new(800, "iron", 3200, 0, -285), new(2000, "iron", 8000, 350, -285),
    ];

    // ---- set by the layout

    public SceneObject shop_gold_buy_pop = null!, one_more_arrow_icon = null!;
    public Element one_more_place = null!;
    public Label one_more_text = null!;
    public readonly Particles[] exchange_ParticleSystem = new Particles[exchanges.Length];

    public SceneObject shop_inven_expand_btn = null!, shop_inven_expand_get_obj = null!, one_more_inven_obj = null!;
    public SceneObject shop_storage_expand_btn = null!, shop_storage_expand_get_obj = null!, one_more_storage_obj = null!;
    public Particles shop_inven_expand_ParticleSystem = null!, shop_storage_expand_ParticleSystem = null!;
    Button bag_btn = null!;

    /// <summary>The exchange that waits for its second tap, 0 for none.</summary>
    int one_more_pos_num;

    public void shop_gold_buy_pop_open()
    {
        // A tap left waiting from an earlier visit must not turn the first tap of this one into a
        // purchase.
        one_more_set(0);
        sounds.score_up_play();
        shop_gold_buy_pop.Active = true;
        lead_back(shop_gold_buy_pop);
    }

    void one_more_set(int button)
    {
        one_more_pos_num = button;
        one_more_arrow_icon.Active = button != 0;
        one_more_text.Caption = button == 0 ? "" : "one_more_tab_string";
        one_more_text.Object.Active = button != 0;
        // With nothing armed the place is left alone, since the blank entry has no position worth
        // moving to.
        if (button != 0) one_more_place.Place = new(exchanges[button].x, exchanges[button].y);
    }

    /// <param name="button">1 to 6.</param>
    public void shop_gold_buy_click(int button)
    {
        if (!is_online()) return;

        // Tapping another button moves the wait instead of buying: after 2 and then 5, only a
        // further tap on 5 spends gems.
        if (one_more_pos_num != button)
        {
            sounds.score_up_play();
            one_more_set(button);
            return;
        }
        // Disarmed before the gems are checked, so a refused purchase needs two taps again as
        // well.
        one_more_set(0);
        exchange chosen = exchanges[button];
        if (game.gem_total < chosen.gems)
        {
            game.gem_no();
            return;
        }
        exchange_ParticleSystem[button].Play();
        // Gain and cost are booked inside one save_together call; keep them there, so that neither
        // is handed over for saving without the other.
        game.save_together(() =>
        {
            if (chosen.money == "gold") game.gold_plus(chosen.gain);
            else game.iron_plus(chosen.gain);
            game.gem_plus(-chosen.gems);
            game.gold_save();
        });
        sounds.gem_play();
        game.db_manager_db_script.db_gem_use($"{chosen.money}_buy_{chosen.gems}");
    }

    // ---- room for 30 more, once each

    public void shop_inven_expand_click()
    {
        // The button's own hint comes first and its neighbour's second; swapped, the tap would arm
        // the wrong one.
        if (!expand_tap(one_more_inven_obj, one_more_storage_obj)) return;

        expand_buy("SHOP_INVEN_GET_INT", ref game_manager.shop_inven_get_int, shop_inven_expand_ParticleSystem);
        // Comes after expand_buy, which has raised the flag by then.
        game.inven_manager_inven_script.inven_max_set();
    }

    public void shop_storage_expand_click()
    {
        if (!expand_tap(one_more_storage_obj, one_more_inven_obj)) return;

        expand_buy("SHOP_STORAGE_GET_INT", ref game_manager.shop_storage_get_int, shop_storage_expand_ParticleSystem);
        game.storage_manager_storage_script.storage_max_set();
    }

    /// <summary>True when it is to be bought now. At most one of the two waits for its second tap.</summary>
    static bool expand_tap(SceneObject one_more, SceneObject other)
    {
        sounds.score_up_play();
        // Happens before the checks, so the other hint goes out even if this tap is refused.
        other.Active = false;
        if (!is_online()) return false;

        // Checked on both taps: with fewer than 3000 gems the button does not arm, and an armed
        // one does not buy.
        if (game.gem_total < expand_price)
        {
            game.gem_no();
            return false;
        }
        // The hint's visibility is the memory: the first tap finds it off, turns it on and returns
        // false; the second finds it on, turns it off and returns true.
        bool is_second = one_more.Active;
        one_more.Active = !is_second;
        return is_second;
    }

    /// <summary>
    /// The flag comes by reference, so one method serves both expansions; key must be the setting
    /// that belongs to the same flag.
    /// </summary>
    void expand_buy(string key, ref int bought, Particles effect)
    {
        bought = 1;
        Settings.Set(key, 1);
        game.gem_plus(-expand_price);
        Focus.LeadTo(bag_btn);                               // and not to the other one beside it
        effect.Play();
        sounds.alarm_play();
        expand_set();
    }

    /// <summary>
    /// The bought mark and the buy button are opposites, so an expansion already owned offers no
    /// button for buying it twice.
    /// </summary>
    void expand_set()
    {
        shop_inven_expand_get_obj.Active = game_manager.shop_inven_get_int != 0;
        shop_inven_expand_btn.Active = !shop_inven_expand_get_obj.Active;
        shop_storage_expand_get_obj.Active = game_manager.shop_storage_get_int != 0;
        shop_storage_expand_btn.Active = !shop_storage_expand_get_obj.Active;
    }
}

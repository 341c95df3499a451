namespace Game;

/// <summary>What a new player gets at the end of the tutorial: two strong weapons, and a hint where to put them on.</summary>
public sealed partial class ui_script
{
    const float gift_below = -650, gift_rest = 2, gift_slide = 7;
    static readonly string[] gift_weapons = ["4N_weap/man/pistol_a_1_x_0/a10/b10/c10/skill", "4N_weap/girl/uzi_a_1_x_0/a10/b10/c10/skill"];

    // set by the layout
    public SceneObject tuto_end_bonus_pop = null!, tuto_end_equip_pop = null!, inven_tab_highlight = null!;

    const string waiting_gift = "TUTO_BONUS_WAITS";

    /// <summary>Stored with the end of the tutorial, so that the gift outlives an end of the program.</summary>
    public static void first_gift_promise() => Settings.Set(waiting_gift, 1);

    public void first_gift_chk()
    {
        if (Settings.GetInt(waiting_gift) == 1) first_gift_tell();
    }

    public void first_gift_tell() => StartRoutine(first_gift_tell_corou());

    /// <summary>It ends with a hint at the camp's own bag.</summary>
    IEnumerator<Wait> first_gift_tell_corou()
    {
        while (!camp_start.IsInFront) yield return Wait.NextFrame;
        tell(tuto_end_bonus_pop, () => StartRoutine(tuto_bonus_open_corou()));
    }

    /// <summary>The popup rises while the game stands still.</summary>
    IEnumerator<Wait> tuto_bonus_open_corou()
    {
        Time.Scale = 0;
        tuto_end_bonus_pop.Active = true;
        Element pop = tuto_end_bonus_pop.Get<Element>()!;
        for (pop.Place = new(0, gift_below); pop.PlaceY < 0 && tuto_end_bonus_pop.Active; pop.Place = Ease.Toward(pop.Place, new(0, gift_rest), gift_slide * Time.RealDelta))
            yield return Wait.NextFrame;
    }

    public void tuto_end_bonus_pop_close()
    {
        Time.Scale = 1;
        inven_script bag = game.inven_manager_inven_script;
        game.save_together(() =>
        {
            foreach (string weapon in gift_weapons) bag.item_insert(weapon);
            bag.inven_string_remake();
            Settings.Set(waiting_gift, 0);
        });
        sounds.alarm_play();
        tuto_end_bonus_pop.Active = false;
        tuto_end_equip_pop.Active = true;
        StartRoutine(tuto_end_equip_pop_chk_corou());
    }

    /// <summary>The hint stays until the player has opened the bag or gone on. The popups of the day hide its glow.</summary>
    IEnumerator<Wait> tuto_end_equip_pop_chk_corou()
    {
        db_script server = game.db_manager_db_script;
        while (game_state != states.zone_select && tuto_end_equip_pop.Active)
        {
            inven_tab_highlight.Active = !server.day_bonus_pop.Active && !server.day_welcome_pop.Active;
            yield return wait_01;
        }
        tuto_end_equip_pop.Active = inven_tab_highlight.Active = false;
    }
}

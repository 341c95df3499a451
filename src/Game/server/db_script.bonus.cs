/*
 * Runs the two bonus calendars, the popups that follow from them and the links into the browser.
 * Both openers need is_day_known and show the network popup otherwise; the show methods then
 * switch buttons and stamps by counters the class shares: day_bonus_get_number with
 * day_bonus_get_chk for the days, day_bonus_sp_get_int against day_bonus_sp_number for the steps.
 * A tap on a prize checks those counters again, changes counter and prize in one save_together
 * action, slams the stamp and sends a record through db_gem_use_corou.
 */
namespace Game;

/// <summary>The login bonus of ten days, the welcome bonus of eight steps, and the two links into the browser.</summary>
public sealed partial class db_script
{
    const int gems_for_owned_hunter = 3000, taps_for_check = 10;

    /// <summary>Page of the players' community; a setting of the build.</summary>
    public static string community_page = "";

    public static int restore_home_btn_click_int;

    // set by the scene; places 1 to 10 and 1 to 8
    public SceneObject day_bonus_pop = null!, day_welcome_pop = null!, day_welcome_gem_alt_pop = null!, review_pop_obj = null!;
    public SceneObject day_bonus_btn_map = null!, day_welcome_btn_map = null!, day_welcome_home_btn = null!;
    public SceneObject day_bonus_new = null!, day_bonus_map_new = null!, day_welcome_new = null!, day_welcome_map_new = null!;
    public Label day_welcome_gem_alt_pop_gem_text = null!;
    public ScrollView day_welcome_contents = null!;
    /// <summary>
    /// Index 0 stays empty, so a day or step number is the index itself.
    /// </summary>
    public readonly SceneObject[] day_btn = new SceneObject[login_days + 1], day_get_icon = new SceneObject[login_days + 1];
    public readonly SceneObject[] day_btn_welcome = new SceneObject[welcome_steps + 1], day_get_icon_welcome = new SceneObject[welcome_steps + 1];

    bool is_day_known => online_chk_bool && time_left_final != "";

    // ---- the login bonus

    public void day_bonus_pop_icon_click() => day_bonus_pop_open();

    public void day_bonus_pop_open()
    {
        if (is_day_known) day_bonus_show();
        else network_connect_pop_open();
    }

    void day_bonus_show()
    {
        // Days are taken in order, so one number decides all stamps. With day 4 waiting, days 1 to
        // 3 are stamped and button 4 shows; once day_bonus_get_chk is 1, day 4 is stamped too and
        // no button is left.
        int taken = day_bonus_get_chk == 1 ? day_bonus_get_number : day_bonus_get_number - 1;
        for (int day = 1; day <= login_days; day++)
        {
            day_btn[day].Active = day == day_bonus_get_number && day_bonus_get_chk == 0;
            day_get_icon[day].Active = day <= taken;
        }
        day_bonus_pop.Active = true;
    }

    public void day_bonus_pop_close()
    {
        if (day_bonus_pop.Active) sounds.score_up_play();
        day_bonus_pop.Active = false;
    }

    public void day_get_click(int day)
    {
        if (day != day_bonus_get_number || day_bonus_get_chk == 1) return;

        day_bonus_new.Active = day_bonus_map_new.Active = false;
        sounds.alarm_play();
        day_btn[day].Active = false;
        StartRoutine(bonus_chk_ani(day_get_icon[day], from: 8, to: 2.2f, until: 2.22f));
        // Flag and prize belong in one action: a save made between them could hold the prize
        // without the flag, and the day could be taken twice.
        game.save_together(() =>
        {
            day_bonus_get_chk = 1;
            game.store("DAY_BONUS_GET_CHK");
            day_grant(day);
        });
        // Started directly and not through db_gem_use, whose window would drop the record after a
        // recent spending. The form is filled after the routine's waits, so its totals include the
        // prize.
        StartRoutine(db_gem_use_corou($"get_day_bonus_{day}"));
    }

    static void day_grant(int day)
    {
        // The prizes must agree with day_icons, which draws them. Day 8 brings one ticket of each
        // kind, day 6 two item tickets and day 9 two drone tickets.
        switch (day)
        {
            case 2: game.gem_plus(500); break;
            case 4:
                game.gold_plus(3000);
                game.iron_plus(1500);
                game.gold_save();
                break;
            case 5: game.gem_plus(700); break;
            case 7: game.gem_plus(1000); break;
            case 10: game.gem_plus(1500); break;
        }
        if (day is 1 or 6 or 8) game.free_item_ticket_plus(day == 6 ? 2 : 1);
        if (day is 3 or 8 or 9) game.free_drone_ticket_plus(day == 9 ? 2 : 1);
    }

    /// <summary>A stamp slams down from several times its size.</summary>
    static IEnumerator<Wait> bonus_chk_ani(SceneObject stamp, float from, float to, float until)
    {
        stamp.Active = true;
        // until has to lie a little above to: the easing closes in on to and need not reach it, so
        // a lower limit might never end the loop. The exact size is set afterwards.
        for (float size = from; size >= until; size = Ease.Toward(size, to, Time.Delta * 10))
        {
            stamp.Scale = new(size);
            yield return Wait.NextFrame;
        }
        stamp.Scale = new(to);
    }

    // ---- the welcome bonus

    public void day_welcome_pop_icon_click() => day_welcome_open();

    public void day_welcome_open()
    {
        if (is_day_known) day_welcome_show();
        else network_connect_pop_open();
        StartRoutine(error_chk_man_get_corou());
    }

    void day_welcome_show()
    {
        day_bonus_sp_get_int = Settings.GetInt("DAY_BONUS_SP_GET_INT");
        for (int step = 1; step <= welcome_steps; step++)
        {
            // Only the step after the last taken one can be open, and only up to
            // day_bonus_sp_number: with 2 taken and a number of 5, step 3 has the button; with 3
            // taken and a number of 3, none has.
            day_btn_welcome[step].Active = step == day_bonus_sp_get_int + 1 && step <= day_bonus_sp_number;
            day_get_icon_welcome[step].Active = step <= day_bonus_sp_get_int;
        }
        // The word "welcome_close" in the server's latest first_chk answer keeps the popup shut.
        day_welcome_pop.Active = day_bonus_sp_get_int <= welcome_steps && !first_chk_string_all.Contains("welcome_close");
    }

    public void day_welcome_close() => day_welcome_pop.Active = false;

    public void day_welcome_click(int step)
    {
        day_welcome_new.Active = day_welcome_map_new.Active = false;
        if (!online_chk_bool || step != day_bonus_sp_get_int + 1 || step > day_bonus_sp_number) return;

        sounds.gem_play();
        game.save_together(() =>
        {
            day_bonus_sp_get_int++;
            game.store("DAY_BONUS_SP_GET_INT");
            welcome_grant(step);
        });
        // The review popup leads to store_page, so without one it isn't shown.
        if (step == 3 && store_page != "") ui.tell(review_pop_obj, () => review_pop_obj.Active = true);
        // Has to follow the save, since day_welcome_show reads DAY_BONUS_SP_GET_INT back from the
        // settings before it redraws the stamps and the next button.
        day_welcome_open();
        StartRoutine(bonus_chk_ani(day_get_icon_welcome[step], from: 10, to: 3, until: 3.1f));
        StartRoutine(db_gem_use_corou("get_welcome"));
    }

    void welcome_grant(int step)
    {
        switch (step)
        {
            case 1: game.gem_plus(1000); break;
            case 2: welcome_hunter("man_machinegun"); break;
            case 3: game.gem_plus(1500); break;
            case 4: game.gem_plus(2000); break;
            case 5: game.gem_plus(3000); break;
            case 6: game.gem_plus(4000); break;
            case 7: welcome_hunter("man_flame"); break;
            case 8: game.gem_plus(5000); break;
        }
    }

    void welcome_hunter(string kind)
    {
        if (achieve_script.owns(kind))
        {
            game.gem_plus(gems_for_owned_hunter);
            day_welcome_gem_alt_pop_open($"{gems_for_owned_hunter}");
        }
        else game.achieve_manager_achieve_script.achieve_active($"friend_{kind}");
        StartRoutine(error_chk_man_get(kind));
    }

    public void day_welcome_gem_alt_pop_open(string amount)
    {
        sounds.score_up_play();
        day_welcome_gem_alt_pop_gem_text.Text = amount;
        day_welcome_gem_alt_pop.Active = true;
    }

    public void day_welcome_gem_alt_pop_close()
    {
        sounds.score_up_play();
        day_welcome_gem_alt_pop.Active = false;
    }

    /// <summary>Whoever was given and is not in the list comes after all.</summary>
    IEnumerator<Wait> error_chk_man_get_corou()
    {
        // Step 2 gives man_machinegun and step 7 man_flame, so a count above 1 or above 6 means
        // that hunter was given. These limits must move with the cases in welcome_grant.
        if (day_bonus_sp_get_int > 1) StartRoutine(error_chk_man_get("man_machinegun"));
        yield return wait_05;
        if (day_bonus_sp_get_int > 6) StartRoutine(error_chk_man_get("man_flame"));
    }

    static IEnumerator<Wait> error_chk_man_get(string kind)
    {
        yield return wait_05;
        if (!achieve_script.owns(kind)) game.save_together(() => game.achieve_manager_achieve_script.recruit(kind));
    }

    // ---- links

    public void review_pop_click()
    {
        Device.Services.OpenWebPage(store_page);
        StartRoutine(hide_corou());

        IEnumerator<Wait> hide_corou()
        {
            yield return wait_03;
            review_pop_obj.Active = false;
        }
    }

    public void review_pop_close() => review_pop_obj.Active = false;

    public void cafe_click() => Device.Services.OpenWebPage(community_page);

    /// <summary>A hidden place at home: the eleventh tap asks the server again what waits for the player.</summary>
    public void restore_home_btn_click()
    {
        if (++restore_home_btn_click_int <= taps_for_check) return;

        restore_home_btn_click_int = 0;
        sounds.alarm_play();
        db_first_chk();
    }
}

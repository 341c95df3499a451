/*
 * Runs the team-level screen, where a tap on a tower row chooses a stage and, on the one marked
 * row, offers an ability for dna. team_lv_scroll_first_set builds the rows and writes their fixed
 * texts, and team_lv_open then draws the progress into them on each opening, so it needs the rows
 * to be built. A purchase goes from team_lvup_click through the popup to dna_upgrade_click, which
 * pays, stores and moves the mark on. One coroutine slides the popup, and another watches whether
 * the mark lies too low on the view.
 */
namespace Game;

/// <summary>The team level's screen: a tower whose rows are abilities to buy and stages to fight at once.</summary>
public sealed partial class team_lvup_script
{
    const float pop_x = -270, pop_y = -20, pop_below = -600;

    // set by the layout
    public SceneObject zone_team_lv_pop = null!, up_down_icon = null!;
    public SceneObject dna_upgrade_pop = null!, dna_upgrade_btn_obj = null!;
    public SceneObject team_lv_achieve_pop_obj = null!, team_lv_achieve_new_ui_obj = null!;
    public Label player_name_text = null!, player_lv_text = null!, exp_text = null!;
    public SceneObject exp_bar_black_obj = null!;
    public Label dna_upgrade_pop_lv_text = null!, dna_upgrade_pop_need_dna_text = null!, dna_upgrade_pop_text = null!;
    public Image dna_upgrade_pop_icon = null!;
    public Particles dna_upgrade_ParticleSystem = null!;
    public mode_squad squad = null!;
    public stage_tower tower = null!;
    public gem_shower gems = null!;

    /// <summary>Places 1 to 9 stand for the team levels 10, 20 ... 90.</summary>
    public readonly achieve_row[] team_lv_achieve = new achieve_row[achievements.Length + 1];

    /// <summary>A line of the popup with the achievements.</summary>
    public sealed record achieve_row(Label name, Label info, SceneObject new_mark, SceneObject chk);

    /// <summary>Numbers of the achievements for reaching team level 10, 20 ... 90.</summary>
    static readonly int[] achievements = [22, 46, 23, 47, 24, 45, 48, 49, 57];

    /// <summary>
    /// Set when the marked row is tapped and read when the purchase is made, so they hold the price
    /// and the row of the ability in the popup.
    /// </summary>
    int dna_need, hide_up_icon_list_num;
    Routine? dna_pop_slide;
    SceneObject? up_obj_view_obj;                            // the mark of the one ability that can be bought now

    // ---- made once

    IEnumerator<Wait> team_lv_scroll_first_set()
    {
        yield return wait_02;

        // tower.rows is read by all that follows, so the tower has to be built first.
        tower.build();
        gems.build();
        for (int slot = 1; slot <= team_ability.slots; slot++)
        {
            SceneObject row = tower.rows[slot];
            int kind = team_ability.kind_of(slot);
            // A slot of kind 0 holds no ability: its number stays empty, and its caption and icon
            // are switched off.
            row.Find("lv_num")!.Get<Label>()!.Text = kind == 0 ? "" : slot.ToString();
            row.Find("level")!.Active = row.Find("icon")!.Active = kind != 0;
            up_mark(slot).Active = false;
            texts.team_lv_icon_info_set(info_text(slot), kind);
        }
        StartRoutine(up_obj_view_obj_chk_corou());
    }

    /// <summary>
    /// The Active state of this mark is more than a sign: team_lvup_click offers the ability only
    /// while it is on.
    /// </summary>
    SceneObject up_mark(int slot) => tower.rows[slot].Find("up")!;
    Label info_text(int slot) => tower.rows[slot].Find("info")!.Get<Label>()!;

    void ability_set(int slot)
    {
        bool is_owned = slot <= game.team_lv_get;
        sprite_script icons = is_owned ? pictures.team_lv_icon_on_sprite_script : pictures.team_lv_icon_off_sprite_script;
        tower.rows[slot].Find("icon")!.Get<Image>()!.Picture = icons.sprite_img[team_ability.kind_of(slot)];
        info_text(slot).Color = is_owned ? color_sky : color_white;
    }

    /// <summary>Tells that the ability to buy is further down.</summary>
    IEnumerator<Wait> up_obj_view_obj_chk_corou()
    {
        while (true)
        {
            if (zone_team_lv_pop.Active)
            {
                bool is_covered = game.save_squard_manager_save_squard_script.save_squad_pop_obj.Active
                    || game.player_chk_manager_player_chk_script.player_chk_pop.Active || team_lv_achieve_pop_obj.Active;
                // The limit is 0.4 of the view's height below zero: at a height of 1000 a mark at
                // -450 brings up the arrow, one at -300 does not. Without a mark the pattern fails
                // on null and the arrow stays off.
                up_down_icon.Active = !is_covered && up_obj_view_obj is { Active: true } mark && mark.WorldPosition.Y < 0.1f * View.Height - View.Height / 2;
            }
            yield return wait_02;
        }
    }

    // ---- the screen

    /// <summary>Opens the screen, or draws it anew.</summary>
    public void team_lv_open()
    {
        ui.battle_time_activity_bool = false;
        team_lv_achieve_pop_obj.Active = team_lv_die_pop.Active = dna_upgrade_pop.Active = false;
        game.achieve_manager_achieve_script.achieve_chk("team_lv");
        game.team_lv_get = Math.Max(1, game.team_lv_get);
        // Caps game.team_lv, so it runs before the mark, the chosen stage and the tower read the
        // level.
        level_set();
        tema_lv_stat_text.Say(summary);                      // achievements add to it at any time

        int owned = game.team_lv_get, cleared = game.team_lv_stage;
        tower.height_set(owned, cleared, opens_at: owned);
        squad.auto_set();
        zone_team_lv_pop.Active = true;
        game_state = states.zone_team_lv;
        squad.squad_set();
        for (int slot = 1; slot <= team_ability.slots; slot++) ability_set(slot);
        up_mark_set();
        tower.gems_show(game.team_lv_gem, cleared);
        // Proposes the last cleared stage, but at least 1 and at most owned + stages_ahead. With 5
        // abilities owned, 3 cleared stages give 3 and none give 1.
        select_team_lv_battle_int = game.team_lv == 1 ? 1 : Math.Clamp(cleared, 1, owned + stages_ahead);
        tower.text_set(select_team_lv_battle_int);
        tower.mark(game.team_lv);
        gems.hide();
        tower.border_start(this, zone_team_lv_pop);
    }

    void level_set()
    {
        team_lv_next_exp_set();
        bool is_top = game.team_lv >= team_lv_max_stage;
        game.team_lv = Math.Min(game.team_lv, team_lv_max_stage);
        player_name_text.Say(name_shown);
        player_lv_text.Text = game.team_lv.ToString();
        exp_text.Text = is_top ? "max" : $"{persent_float * 100:N0}";
        cover_set(exp_bar_black_obj, 1 - persent_float);
    }

    /// <summary>Only the next ability in order can be bought, and none above the team's level.</summary>
    void up_mark_set()
    {
        int next = game.team_lv_get + 1;
        if (up_obj_view_obj != null) up_obj_view_obj.Active = false;
        // With 3 abilities owned and a team level of 5, row 4 gets the mark; with 5 owned at level
        // 5 the next would be 6, so there is none. The old mark is switched off first, as its
        // reference is lost here.
        up_obj_view_obj = game.team_lv > 1 && game.team_lv >= next ? up_mark(next) : null;
        if (up_obj_view_obj != null) up_obj_view_obj.Active = true;
    }

    public void team_lv_close()
    {
        battle_mode.over();
        zone_team_lv_pop.Active = gogo_bool = false;
        // Decides by what is still open where the player returns to.
        game_state = ui.zone_select_pop.Active ? states.zone_select : states.home;       // a battle closes the list of zones
        ui.game_reset_click();                               // the squad leaves the run's slots, and its supplies with it
    }

    public void squad_select_ok_team_lv(int num) => squad.squad_select_ok(num);

    public void team_lv_battle_click()
    {
        sounds.score_up_play();
        team_lv_battle_start();
    }

    // ---- a row is tapped

    public void team_lvup_click(int lv_int)
    {
        tower.choose(lv_int);
        select_team_lv_battle_int = lv_int;
        // A row without the mark only becomes the chosen stage; the rest prepares the popup for
        // the marked one.
        if (!up_mark(lv_int).Active) return;

        dna_need = team_ability.dna_for(lv_int);
        hide_up_icon_list_num = lv_int;
        dna_upgrade_pop_lv_text.Text = $"Lv. {lv_int}";
        dna_upgrade_pop_icon.Picture = pictures.team_lv_icon_on_sprite_script.sprite_img[team_ability.kind_of(lv_int)];
        dna_upgrade_pop_need_dna_text.Text = dna_need.ToString();
        dna_upgrade_pop_text.Text = info_text(lv_int).Text;
        dna_pop_move(dna_upgrade_pop_show_corou());
    }

    public void dna_upgrade_click()
    {
        // Too little dna leaves the popup open and changes nothing that is stored.
        if (game.dna_total < dna_need)
        {
            sounds.warning_sound_play();
            game.dna_no();
            return;
        }

        sounds.alarm_play();
        game.dna_plus(-dna_need);
        game.team_lv_get++;
        // The ability and its price are stored in one call, after both have changed.
        game.store("TEAM_LV_GET", "DNA_TOTAL");
        game.flush();
        dna_pop_move(dna_upgrade_pop_hide_corou(1));
        // These steps need the raised team_lv_get: the bought row now counts as owned, the mark
        // moves to the next ability or goes out, and the bonuses are worked out again.
        ability_set(hide_up_icon_list_num);
        up_mark_set();
        team_lv_up_chk();
    }

    public void dna_upgrade_pop_close()
    {
        // The button is off while the popup slides, so a close during that time is ignored and
        // can't restart the slide.
        if (dna_upgrade_btn_obj.Active) dna_pop_move(dna_upgrade_pop_hide_corou(0));
    }

    void dna_pop_move(IEnumerator<Wait> steps)
    {
        // Ends the slide under way, as two routines would pull the popup to different places.
        dna_pop_slide?.Stop();
        dna_pop_slide = StartRoutine(steps);
    }

    IEnumerator<Wait> dna_upgrade_pop_show_corou()
    {
        Element pop = dna_upgrade_pop.Get<Element>()!;
        dna_upgrade_pop.Active = true;
        dna_upgrade_btn_obj.Active = false;
        pop.Place = new(pop_x, pop_below);
        // Stops at -25, 5 short of the resting place, so it need not reach the target exactly. It
        // also ends when something else hides the popup, as team_lv_open does.
        while (pop.PlaceY < pop_y - 5 && dna_upgrade_pop.Active)
        {
            pop.Place = Ease.Toward(pop.Place, new Vector2(pop_x, pop_y), 10 * Time.Delta);
            yield return Wait.NextFrame;
        }
        dna_upgrade_btn_obj.Active = true;
        Focus.LeadTo(dna_upgrade_btn_obj.Get<Button>()!);
    }

    IEnumerator<Wait> dna_upgrade_pop_hide_corou(float wait_time)
    {
        Element pop = dna_upgrade_pop.Get<Element>()!;
        dna_upgrade_btn_obj.Active = false;
        // A purchase passes 1, which keeps the popup in place for a second while the particles
        // play; a plain close passes 0 and gets a sound instead.
        if (wait_time > 0) dna_upgrade_ParticleSystem.Play();
        else sounds.score_up_play();
        yield return Wait.Seconds(wait_time);

        while (pop.PlaceY > pop_below && dna_upgrade_pop.Active)
        {
            // Aims 5 below the height that ends the loop, so an approach that slows near its
            // target still gets past it.
            pop.Place = Ease.Toward(pop.Place, new Vector2(pop_x, pop_below - 5), 10 * Time.Delta);
            yield return Wait.NextFrame;
        }
        dna_upgrade_pop.Active = false;
    }

    // ---- rewards of cleared stages

    /// <summary>Pays the next reward in order, whichever row was tapped.</summary>
    public void team_lv_gem_click(SceneObject get_obj)
    {
        // Switched off before the payment, so the same button can't be tapped for a second reward.
        get_obj.Find("btn_gem")!.Active = false;
        game.save_together(() =>
        {
            // Raised before the reward's key is formed, so with 4 rewards taken the next key is
            // team_gem_5.
            game.team_lv_gem++;
            game.store("TEAM_LV_GEM");
            gems.start(get_obj, static () => $"team_gem_{game.team_lv_gem}");
        });
    }

    // ---- achievements

    public void team_lv_achieve_pop_open()
    {
        sounds.score_up_play();
        team_lv_achieve_pop_obj.Active = true;
        achieve_script achieve = game.achieve_manager_achieve_script;
        for (int i = 1; i <= achievements.Length; i++)
        {
            int number = achievements[i - 1];
            // The closing underscore keeps numbers apart: a search for ok4_ does not find ok46_.
            bool is_done = achieve.achieve_string.Contains($"ok{number}_");
            achieve_row row = team_lv_achieve[i];
            row.name.Caption = $"achieve_{number}_title";
            row.info.Caption = $"achieve_{number}_info";
            row.name.Color = is_done ? color_sky : color_white;
            row.chk.Active = is_done;
        }
    }

    public void team_lv_achieve_pop_close()
    {
        sounds.score_up_play();
        // New marks go out on closing, so they can be seen while the popup is open. The range
        // skips place 0, which is null.
        foreach (achieve_row row in team_lv_achieve[1..]) row.new_mark.Active = false;
        team_lv_achieve_new_ui_obj.Active = team_lv_achieve_pop_obj.Active = false;
    }

    /// <summary>An achievement for a team level has just been granted.</summary>
    public void team_lv_achieve_chk(int num)
    {
        team_lv_achieve_new_ui_obj.Active = true;
        // Only whole tens from 10 to 90 have a line: 40 marks place 4, while 45 or 100 stops here
        // with just the mark on the button lit.
        if (num % 10 != 0 || num / 10 < 1 || num / 10 > achievements.Length) return;

        team_lv_achieve[num / 10].new_mark.Active = team_lv_achieve[num / 10].chk.Active = true;
    }
}

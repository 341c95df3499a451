namespace Game;

/// <summary>
/// The daily ranking dungeon: two minutes in an arena, and every kill counts. It can be visited in the middle of a run,
/// whose squad is then set aside.
/// </summary>
public sealed partial class ranking_dungeon_script : screen_script
{
    const int ticket_price = 300, full_tickets = 3, presses_to_send = 10;

    /// <summary>A battle is running.</summary>
    public static bool ranking_battle_bool => battle_mode.now is ranking_battle;

    /// <summary>1 to 3; 0 until the first choice after the game starts, which counts like 1.</summary>
    public static int rank_hard_int;

    /// <summary>Battles begun since the game started.</summary>
    public static int rank_score_try_count;

    // set by the layout
    public SceneObject ranking_dungeon_pop_obj = null!, ranking_info_text_obj = null!;
    public SceneObject ticket_pop_obj = null!, ranking_ticket_my_obj = null!, ranking_ticket_no_pop_obj = null!;
    public SceneObject ranking_end_pop = null!, new_rec_obj = null!, out_btn = null!;
    public Element ranking_end_panel = null!;
    public readonly SceneObject[] rank_hard_chk = new SceneObject[4];        // 1 to 3
    public Label my_score_text = null!, ranking_info_text = null!, ranking_ticket_text = null!, ranking_time_out_pop_my_score_text = null!;
    public Particles ranking_ticket_ParticleSystem = null!;
    public mode_squad squad = null!;

    int ranking_score_reset_int;

    static ref int my_score => ref ranking_my_score;

    public override void Created()
    {
        map_ranking_click_chk_bool = ranking_ready_chk_bool = false;
        rank_hard_int = ranking_force_out_error_chk_int = 0;
    }

    // ---- the screen

    /// <summary>Opens the screen, or draws it anew.</summary>
    public void ranking_dungeon_pop_open()
    {
        if (game.map_manager_map_script.is_driving) return;

        ui.battle_time_activity_bool = ticket_pop_obj.Active = false;
        ranking_info_text_obj.Active = true;
        bool is_open = ranking_dungeon_pop_obj.Active;
        if (!is_open) map_ranking_click_chk_bool = false;
        game.db_manager_db_script.googld_id_x_chk();
        if (ui.home_ui_ranking_lock.Active)
        {
            ui.no_info_pop_open("save_squad");
            return;
        }
        ranking_score_reset_int = 0;
        if (is_refused())
        {
            if (is_open) squad.stay();
            return;
        }

        squad.auto_set();
        ranking_info_text.Caption = "ranking_info_string";
        my_score = Settings.GetInt("RANKING_SCORE");
        my_score_show(my_score);
        music.select_music_start();
        game_state = states.ranking_dungeon;
        sounds.score_up_play();
        if (game.map_manager_map_script.canvas_map.Active)
        {
            map_ranking_click_chk_bool = true;
            if (!is_open) run_set_aside();
        }
        else
        {
            clear_map_int = 0;
            game.bg_obj_bg_manager.bg_first_install();
        }
        ranking_dungeon_pop_obj.Active = true;
        ui.top_iron_right();
        squad.squad_set();
        board_ask();
    }

    /// <summary>The board needs the internet and a signed-in player.</summary>
    static bool is_refused()
    {
        if (!db_script.online_chk_bool) game.db_manager_db_script.network_connect_pop_open();
        else if (option_script.google_id_code == "x") game.google_no_pop_open();
        else return false;
        return true;
    }

    /// <summary>Back to the map and its run, or home.</summary>
    public void ranking_dungeon_pop_close()
    {
        battle_mode.over();
        ranking_dungeon_pop_obj.Active = game.bg_obj_bg_manager.bg_arena.Active = false;
        if (map_ranking_click_chk_bool)
        {
            run_give_back();
            return;
        }
        music.music_change("home");
        ui.home_set();
        ui.game_reset_click();
    }

    public void squad_select_ok_ranking(int num)
    {
        squad.squad_select_ok(num);
        ranking_info_text.Caption = "ranking_info_string";   // in place of what was missing
    }

    public void rank_hard_click(int num)
    {
        rank_hard_int = num;
        sounds.score_up_play();
        Settings.Set("RANK_HARD_INT", num);
        for (int hard = 1; hard < rank_hard_chk.Length; hard++) rank_hard_chk[hard].Active = hard == num;
    }

    // ---- tickets

    /// <summary>Fills the tickets up: there are never more than three.</summary>
    public void ranking_ticket_gem_plus()
    {
        if (game.gem_total < ticket_price)
        {
            game.gem_no();
            return;
        }
        sounds.alarm_play();
        ranking_ticket_ParticleSystem.Play();
        game.save_together(() =>
        {
            game.gem_plus(-ticket_price);
            ranking_ticket_int = full_tickets;
            game.store("RANKING_TICKET_INT");
        });
        tickets_show();
        game.db_manager_db_script.db_gem_use("rank_ticket_300");
    }

    void tickets_show()
    {
        ranking_ticket_text.Text = ranking_ticket_int.ToString();
        ranking_ticket_my_obj.Active = ranking_ticket_int > 0;
        ranking_ticket_no_pop_obj.Active = ranking_ticket_int <= 0;
        if (ranking_ticket_int > 0) Focus.LeadTo(ranking_ticket_my_obj.Find("start")!.Get<Button>()!);
        else lead_back(ticket_pop_obj);
    }

    // ---- the battle

    /// <summary>The first press asks for a ticket, the second one spends it.</summary>
    public void ranking_battle_start()
    {
        if (squad.start_ing_bool) return;

        game.db_manager_db_script.googld_id_x_chk();
        ranking_score_reset_int = 0;
        if (player_name == "") refuse("ranking_name_please_string");
        else if (!squad.is_ready) refuse("ranking_empty_text");
        else if (!ticket_pop_obj.Active) ticket_pop_open();
        else if (ranking_ticket_int < 1) sounds.warning_sound_play();
        else if (!is_refused()) battle_start();

        void refuse(string reason)
        {
            ranking_info_text.Caption = reason;
            sounds.warning_sound_play();
        }
    }

    void ticket_pop_open()
    {
        sounds.score_up_play();
        ticket_pop_obj.Active = true;
        ranking_info_text_obj.Active = false;
        tickets_show();
        rank_hard_click(Math.Max(1, Settings.GetInt("RANK_HARD_INT")));
    }

    public void ticket_pop_close()
    {
        sounds.score_up_play();
        ticket_pop_obj.Active = false;
        ranking_info_text_obj.Active = true;
    }

    void battle_start()
    {
        game.ranking_battle_out_focus_bool = false;
        ranking_ticket_int--;
        tickets_show();
        rank_score_try_count++;
        squad.battle_start(new ranking_battle(), covered);
        ui.canvas_control_ui.Active = false;
        db_send_ready_set();

        void covered()
        {
            ui.canvas_control_ui.Active = ranking_info_text_obj.Active = true;
            ticket_pop_obj.Active = false;
            if (map_ranking_click_chk_bool) game.map_manager_map_script.canvas_map.Active = false;
        }
    }

    // ---- its end

    /// <summary>Two minutes are over, or the leader has fallen.</summary>
    public IEnumerator<Wait> rank_time_out_corou(string what)
    {
        ui.canvas_control_ui.Active = false;
        ranking_end_pop.Active = ui_script.battle_clear_bool = true;
        StartRoutine(clear_text_obj_ani_start());
        yield break;
    }

    IEnumerator<Wait> clear_text_obj_ani_start()
    {
        out_btn.Active = false;
        ranking_end_panel.Place = new(0, -700);
        while (ranking_end_panel.PlaceY < -126)
        {
            ranking_end_panel.Place = Ease.Toward(ranking_end_panel.Place, new Vector2(0, -125), 5 * Time.Delta);
            yield return Wait.NextFrame;
        }
        yield return wait_02;
        out_btn.Active = true;
    }

    /// <summary>Harder battles are worth more. Only a new best of the day is told.</summary>
    public void score_chk(int kills)
    {
        (float more, string note) = rank_hard_int switch { 3 => (0.5f, "+50%"), 2 => (0.25f, "+25%"), _ => (0, "") };
        int score = kills + (int)(kills * more);
        ranking_time_out_pop_my_score_text.Text = note == "" ? $"{score}" : $"{score}<color='#5DEC67'><size='17'> ({note})</size></color>";
        new_rec_obj.Active = score > my_score;
        if (score <= my_score) return;

        my_score_store(score);
        game.db_manager_db_script.db_ranking_send_score(score, rank_hard_int);
    }

    void my_score_store(int score)
    {
        my_score = score;
        my_score_show(score);
        Settings.Set("RANKING_SCORE", score);
        Settings.Flush();
    }

    void my_score_show(int score) => my_score_text.Text = $"<size=17><color='#555555'>MY SCORE </color></size>{score}";

    /// <summary>A new day of the server. Where it is just being asked for a ticket, the offer gives way to the new ones.</summary>
    public void ranking_reset()
    {
        my_score_store(0);
        ranking_ticket_int = full_tickets;
        game.store("RANKING_TICKET_INT");
        if (ticket_pop_obj.Active) tickets_show();
    }

    /// <summary>Ten presses send the best score again.</summary>
    public void ranking_score_reset_click()
    {
        if (++ranking_score_reset_int != presses_to_send || my_score == 0) return;

        my_score = Settings.GetInt("RANKING_SCORE");
        sounds.alarm_play();
        game.db_manager_db_script.db_ranking_send_score_force_update(my_score);
    }

    // ---- what the server hears of the squad

    /// <summary>The squad check leaves the values of each card that it fills while this is set.</summary>
    public static bool ranking_ready_chk_bool;
    public static string man_stat_select_string = "";

    /// <summary>By slot, place 0 empty.</summary>
    public static readonly string[] man_stat = Enumerable.Repeat("", squad_slots + 1).ToArray();

    public void db_send_ready_set()
    {
        ranking_ready_chk_bool = true;
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            man_stat_select_string = "";
            if (slot == 1 || game.man_string[slot] != "") game.player_chk_manager_player_chk_script.man_slot_set(slot);
            man_stat[slot] = man_stat_select_string;
        }
        man_stat_select_string = "";
        ranking_ready_chk_bool = false;
    }
}

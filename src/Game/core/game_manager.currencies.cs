namespace Game;

/// <summary>The player's money. It changes only through the adders; whoever spends looks at the balance first.</summary>
public sealed partial class game_manager
{
    const int money_cap = 9_999_999, gem_cap = 999_999, ticket_cap = 9_999;
    const float battle_counter_seconds = 1;

    public static int free_item_ticket, free_drone_ticket;
    public int gold_total, iron_total, dna_total, stone_total, gem_total;

    // ---- the top bar, set by the scene

    public SceneObject gold_total_obj = null!, gem_total_obj = null!, iron_total_obj = null!, dna_total_obj = null!, stone_total_obj = null!;
    public SceneObject stone_info_obj = null!, iron_total_battle_obj = null!, dna_total_battle_obj = null!;
    public Label gold_text = null!, gem_text = null!, iron_text = null!, dna_text = null!, stone_text = null!;
    public Label iron_battle_text = null!, dna_battle_text = null!;

    const int iron = 0, dna = 1;
    readonly float[] battle_show_time = new float[2];        // seconds since the last gain, of iron and of DNA

    void currencies_show()
    {
        iron_plus(0);
        gold_plus(0);
        gem_plus(0);
        dna_plus(0);
        stone_plus(0);
        stone_total_show(false);
    }

    // ---- adders; a negative amount spends

    public void gold_plus(int amount)
    {
        gold_total = sum(gold_total, amount, money_cap);
        gold_text.Text = gold_total.ToString();
    }

    public void iron_plus(int amount)
    {
        iron_total = sum(iron_total, amount, money_cap);
        iron_text.Text = iron_battle_text.Text = iron_total.ToString();
        battle_counter_show(iron, iron_total_battle_obj);
    }

    public void dna_plus(int amount)
    {
        dna_total = sum(dna_total, amount, money_cap);
        dna_text.Text = dna_battle_text.Text = dna_total.ToString();
        battle_counter_show(dna, dna_total_battle_obj);
    }

    public void stone_plus(int amount)
    {
        stone_total = sum(stone_total, amount, money_cap);
        stone_text.Text = stone_total.ToString();
        store("STONE_TOTAL");
        flush();
    }

    /// <summary>Without storing it: the next full save does, together with what has been bought on the street.</summary>
    public void gem_spend(int amount)
    {
        gem_total -= amount;
        gem_text.Text = gem_total.ToString();
    }

    public void gem_plus(int amount)
    {
        gem_total = sum(gem_total, amount, gem_cap);
        gem_text.Text = gem_total.ToString();
        store("GEM_TOTAL");
        flush();
    }

    public void free_item_ticket_plus(int amount)
    {
        free_item_ticket = sum(free_item_ticket, amount, ticket_cap);
        store("FREE_ITEM_TICKET");
        flush();
    }

    public void free_drone_ticket_plus(int amount)
    {
        free_drone_ticket = sum(free_drone_ticket, amount, ticket_cap);
        store("FREE_DRONE_TICKET");
        flush();
    }

    static int sum(int balance, int amount, int cap) => (int)Math.Min((long)balance + amount, cap);

    // Each gain starts the second again, so a stream of pickups shows one steady counter.
    void battle_counter_show(int money, SceneObject counter)
    {
        battle_show_time[money] = 0;
        if (game_state == states.battle && !counter.Active) StartRoutine(battle_counter_corou(money, counter));
    }

    IEnumerator<Wait> battle_counter_corou(int money, SceneObject counter)
    {
        counter.Active = true;
        while (battle_show_time[money] <= battle_counter_seconds)
        {
            battle_show_time[money] += 0.2f;
            yield return wait_02;
        }
        counter.Active = false;
    }

    /// <summary>Stores what the adders of gold, iron and DNA do not: called after purchases.</summary>
    public void gold_save()
    {
        store("IRON_TOTAL", "GOLD_TOTAL", "DNA_TOTAL", "STONE_TOTAL");
        flush();
    }

    // ---- refusals: the counter flashes red

    public void gold_no() => StartRoutine(refuse_corou(gold_text));
    public void gem_no() => StartRoutine(refuse_corou(gem_text));
    public void dna_no() => StartRoutine(refuse_corou(dna_text));

    static IEnumerator<Wait> refuse_corou(Label counter)
    {
        sounds.warning_sound_play();
        for (int flash = 0; flash < 3; flash++)
        {
            counter.Color = color_red;
            yield return wait_01;

            counter.Color = color_white;
            if (flash < 2) yield return wait_01;
        }
    }

    // ---- top bar

    /// <summary>Shows or hides the iron and DNA counters and puts them where the open screen has room.</summary>
    public void iron_dna_top_show(bool thue_false)
    {
        dna_total_obj.Active = iron_total_obj.Active = thue_false;

        ui_script ui = ui_manager_ui_script;
        if (ui.battle_time_obj.Active) ui.top_iron_left();
        if (is_mode_screen_open) ui.top_iron_right();

        iron_total_battle_obj.Active = dna_total_battle_obj.Active = false;
        if (thue_false) gold_total_obj.Active = gem_total_obj.Active = true;
    }

    /// <summary>A saved squad is on show, not that of the run.</summary>
    public bool is_mode_screen_open =>
        save_squard_manager_save_squard_script.save_squad_pop_obj.Active || ranking_dungeon_manager_script.ranking_dungeon_pop_obj.Active
        || team_lvup_manager_team_lvup_script.zone_team_lv_pop.Active || challenge_manager_challenge_script.challenge_canvas.Active;

    /// <summary>Only some screens deal in stones. What explains them comes and goes with their counter.</summary>
    public void stone_total_show(bool shown)
    {
        stone_total_obj.Active = shown;
        stone_info_obj_close();
    }

    public void stone_info_obj_open() => stone_info_obj.Active = !stone_info_obj.Active;
    public void stone_info_obj_close() => stone_info_obj.Active = false;
}

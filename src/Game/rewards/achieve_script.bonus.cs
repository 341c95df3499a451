namespace Game;

/// <summary>The bonus for the minutes played, and the rewards that fly out of the daily panel.</summary>
public sealed partial class achieve_script
{
    const int most_minutes = 720, fewest_minutes = 10;
    const int retries = 5;

    // ---- set by the layout

    public Label bonus_min_text = null!, day_achieve_connenct_gold_text = null!, day_achieve_connenct_iron_text = null!, day_achieve_connenct_dna_text = null!;
    public SceneObject achieve_day_connect_btn_obj = null!, day_achieve_connenct_network_error_obj = null!;
    public SceneObject achieve_day_connect_new_obj = null!, achieve_day_connect_new_obj_map = null!;         // on the buttons at home and on the map
    public Particles achieve_day_connect_ParticleSystem = null!;
    public SceneObject drop_set_obj = null!;                 // where the icons start
    public Element day_connect_place = null!;
    public reward_fly gold_fly = null!, iron_fly = null!, dna_fly = null!, gem_fly = null!;

    /// <summary>What the minutes are worth now.</summary>
    public int day_achieve_gold, day_achieve_iron, day_achieve_dna;
    int chk_connenct_network_error_int;

    public void fly_gold_all_hide()
    {
        foreach (reward_fly fly in (ReadOnlySpan<reward_fly>)[gold_fly, iron_fly, dna_fly, gem_fly]) fly.hide();
    }

    /// <summary>Pays what is more than nothing.</summary>
    /// <param name="icons">How many icons fly for an amount.</param>
    void pay(int gold, int iron, int dna, int gem, Func<int, int> icons)
    {
        foreach ((reward_fly fly, int amount) in (ReadOnlySpan<(reward_fly, int)>)[(gold_fly, gold), (iron_fly, iron), (dna_fly, dna), (gem_fly, gem)])
            if (amount > 0) fly.start(amount, icons(amount), () => day_achieve_canvas_obj.Active);
        game.gold_save();
    }

    // ---- the buttons that open the panel

    void entry_marks_set(bool shown) => achieve_day_connect_new_obj.Active = achieve_day_connect_new_obj_map.Active = shown;

    public void day_achieve_btn_show()
    {
        entry_marks_set(true);
        day_achieve_gold_set();
    }

    /// <summary>Nothing can be had for the minutes; rewards of the day may still wait.</summary>
    public void day_achieve_btn_hide() => achieve_day_connect_btn_obj.Active = day_achieve_connenct_network_error_obj.Active = false;

    // ---- minutes

    /// <summary>Works out the bonus from the minutes played and the hunters owned, and shows it.</summary>
    public void day_achieve_gold_set()
    {
        achieve_day_connect_btn_obj.Active = day_achieve_connenct_network_error_obj.Active = false;
        bonus_min_text.Text = "";
        amounts_show("0", "0", "0");
        if (db_script.first_chk_string_all.Contains("lock_day_achieve"))
        {
            amounts_show("", "", "");
            return;
        }
        if (!db_script.online_chk_bool || db_script.time_left_final == "")
        {
            day_achieve_connenct_network_error_obj.Active = true;
            amounts_show("-", "-", "-");
            if (chk_connenct_network_error_int == 0) StartRoutine(day_achieve_connenct_network_error_corou());
            return;
        }
        if (db_script.game_connect_min_int <= 0) return;

        float hunter_get_count_plus = hunter_get_string.Split(',').Length switch { > 18 => 1.6f, > 12 => 1.4f, > 6 => 1.2f, _ => 1 };
        int day_get_bonus_int = Math.Min(db_script.game_connect_min_int, most_minutes);
        bonus_min_text.Text = $"{db_script.game_connect_min_int} Min";
        if (db_script.game_connect_min_int >= fewest_minutes)
        {
            // Rounded to single precision after each step, as the amounts have always been.
            float gold = 3f * day_get_bonus_int, iron = 1.5f * day_get_bonus_int, dna = day_get_bonus_int * 0.3f;
            day_achieve_gold = (int)(gold * hunter_get_count_plus);
            day_achieve_iron = (int)(iron * hunter_get_count_plus);
            day_achieve_dna = (int)(hunter_get_count_plus * dna);
        }
        amounts_show(day_achieve_gold.ToString(), day_achieve_iron.ToString(), day_achieve_dna.ToString());
        achieve_day_connect_btn_obj.Active = day_achieve_gold > 0;
    }

    void amounts_show(string gold, string iron, string dna) =>
        (day_achieve_connenct_gold_text.Text, day_achieve_connenct_iron_text.Text, day_achieve_connenct_dna_text.Text) = (gold, iron, dna);

    /// <summary>Tries some more times while the player waits in front of the panel.</summary>
    IEnumerator<Wait> day_achieve_connenct_network_error_corou()
    {
        while (chk_connenct_network_error_int < retries && day_achieve_canvas_obj.Active && day_achieve_connenct_gold_text.Text == "-")
        {
            chk_connenct_network_error_int++;
            yield return wait_02;

            if (day_achieve_connenct_network_error_obj.Active) day_achieve_gold_set();
            yield return wait_02;
        }
        chk_connenct_network_error_int = 0;
    }

    void connect_bonus_get()
    {
        achieve_day_connect_ParticleSystem.Play();
        sounds.gold_many_play();
        drop_set_obj.WorldPosition = day_connect_place.Object.WorldPosition;
        pay(day_achieve_gold, day_achieve_iron, day_achieve_dna, 0, static amount => (int)(amount * 0.1f));
        day_achieve_gold = day_achieve_iron = day_achieve_dna = 0;
        game.db_manager_db_script.achieve_day_save();
    }
}

namespace Game;

/// <summary>
/// The supplies of a run with their levels and bonuses, the synergies that they wake in the hunters, and the skills
/// that synergies fire by themselves.
/// </summary>
public sealed partial class supply_script : SceneScript
{
    const int slots = 8;
    const int pick_heal = 20, hp_supply_heal = 10;           // percent
    const int least_offers = 4;
    const float dash_cool = 2, dash_cool_per_level = 0.2f;
    public const float dash_cool_laser = 0.1f;
    const float walking_speed = 400;
    const float heal_auto_wait = 10;

    const string heal_filler = "supply_0_hpup", heal_filler_free = "supply_0_hpup_ad", power_filler_free = "supply_0_pp_ad";

    /// <summary>How many different supplies a run may hold, and up to which level boxes raise a hunter.</summary>
    public static int supply_max_int = 5, hunter_max_level = 6;

    /// <summary>The squad's full walking speed in units a second.</summary>
    public static float player_speed = walking_speed;

    /// <summary>Bonus chance for better boxes and drops, in percent.</summary>
    public static int magic_item_chance;

    /// <summary>Answer of <see cref="supply_lv_chk"/>.</summary>
    public static int supply_lv_chk_int;

    // What the supplies add, by their number.
    static readonly int[] supply_plus = new int[supply_kind.last_number + 1];
    public static ref int supply_plus_1_atk => ref supply_plus[1];
    public static ref int supply_plus_2_movespeed => ref supply_plus[2];
    public static ref int supply_plus_3_dash => ref supply_plus[3];
    public static ref int supply_plus_4_hp => ref supply_plus[4];
    public static ref int supply_plus_5_criatk => ref supply_plus[5];
    public static ref int supply_plus_6_heal => ref supply_plus[6];
    public static ref int supply_plus_7_atkspeed => ref supply_plus[7];
    public static ref int supply_plus_8_bulletspeed => ref supply_plus[8];
    public static ref int supply_plus_9_def => ref supply_plus[9];
    public static ref int supply_plus_10_magicitem => ref supply_plus[10];
    public static ref int supply_plus_11_avoid => ref supply_plus[11];
    public static ref int supply_plus_12_crirate => ref supply_plus[12];
    public static ref int supply_plus_13_cross => ref supply_plus[13];
    public static ref int supply_plus_14_fireatk => ref supply_plus[14];
    public static ref int supply_plus_15_iceatk => ref supply_plus[15];
    public static ref int supply_plus_16_elecatk => ref supply_plus[16];
    public static ref int supply_plus_17_cri => ref supply_plus[17];
    public static ref int supply_plus_18_bomb => ref supply_plus[18];
    public static ref int supply_plus_19_healauto => ref supply_plus[19];
    public static ref int supply_plus_20_exp => ref supply_plus[20];
    public static ref int supply_plus_24_robot => ref supply_plus[24];

    /// <summary>The different supplies in the order in which they were first taken, from place 1; "" is an empty place.</summary>
    public readonly string[] supply_get_string = new string[slots + 1];
    public readonly int[] supply_get_count = new int[slots + 1];

    /// <summary>What the choice boxes may offer; drawn from it and rebuilt before every offer.</summary>
    public readonly List<string> supply_item_string_list = [];

    /// <summary>Answer of <see cref="supply_num_chk"/>.</summary>
    public int man_face_num_final_int;

    /// <summary>The places for supplies in the popup of the saved run, each with a "supply_icon" and a "lv_text"; set by the scene.</summary>
    public SceneObject[] game_load_supply_obj = [];

    public override void Created()
    {
        supply_item_string_list.Clear();
        supply_all_reset();
        item_sp_option_all_false();
    }

    public override void FirstFrame() => synergy_obj_all_hide();

    // ---- taking supplies

    /// <param name="supply">Name of a supply, or of a filler that works at once and is not kept.</param>
    public void supply_insert(string supply)
    {
        if (supply is heal_filler or heal_filler_free)
        {
            sounds.potion_play();
            foreach (int slot in game.filled_slots(squad_slots)) game.man_hunter_script[slot].heal_start(pick_heal);
            return;
        }
        if (supply == power_filler_free)
        {
            ui.power_point_plus(1);
            return;
        }

        game.supply_string += supply + ",";
        supply_chk(game.supply_string);
        game.save_together(() =>
        {
            game.save_supply();
            game.power_point_save();                         // what it costs is stored with it, and not before
        });
        switch (supply)
        {
            case "supply_3_dash": dash_cool_time_chk(); break;
            case "supply_11_avoid" when has_great_laser(): player_control_script.dash_cool_time = dash_cool_laser; break;
            case "supply_4_hp":
                foreach (int slot in game.filled_slots(squad_slots))
                {
                    game.man_hunter_script[slot].hunter_state_set(slot);
                    game.man_hunter_script[slot].heal_start(hp_supply_heal);
                }
                break;
        }
        game.achieve_manager_achieve_script.achieve_chk("supply");
    }

    static bool has_great_laser() => game.filled_slots(squad_slots).Any(static slot => game.man_hunter_script[slot] is { weapon_name: "animal_laser", man_lv: >= synergy_level });

    // ---- counting them

    /// <summary>Works out levels and bonuses from a list of picks, each followed by a comma.</summary>
    public void supply_chk(string supply_string)
    {
        supply_all_reset();
        foreach (string supply in supply_string.Split(',', StringSplitOptions.RemoveEmptyEntries)) supply_get_chk(supply);
        for (int slot = 1; slot <= slots; slot++) supply_plus_state_chk(supply_get_string[slot], supply_get_count[slot]);
    }

    public void supply_all_reset()
    {
        player_speed = walking_speed;
        Array.Clear(synergy);
        Array.Clear(supply_plus);
        Array.Clear(supply_get_count);
        Array.Fill(supply_get_string, "");
    }

    void supply_get_chk(string supply)
    {
        int slot = Array.FindIndex(supply_get_string, 1, taken => taken == supply || taken == "");
        if (slot < 0) return;

        supply_get_string[slot] = supply;
        supply_get_count[slot]++;
    }

    static void supply_plus_state_chk(string supply, int level)
    {
        if (supply_kind.find(supply) is { } kind) supply_plus[kind.number] = level * kind.per_level;
    }

    public void supply_lv_chk(string supply)
    {
        int slot = Array.IndexOf(supply_get_string, supply, 1);
        supply_lv_chk_int = slot > 0 ? supply_get_count[slot] : 0;
    }

    public void supply_num_chk(int face) => man_face_num_final_int = supply_kind.number_of(face);

    // ---- what boxes may offer

    public void supply_item_get_count()
    {
        supply_item_string_list.Clear();
        if (supply_get_string[supply_max_int] == "") supply_all_add();
        else supply_item_string_list.AddRange(supply_get_string[1..(supply_max_int + 1)]);

        for (int slot = 1; slot <= slots; slot++)
            if (supply_get_count[slot] >= supply_kind.highest_level) supply_item_string_list.Remove(supply_get_string[slot]);
        while (supply_item_string_list.Count <= least_offers) supply_item_string_list.AddRange([heal_filler, heal_filler_free, power_filler_free]);
    }

    void supply_all_add()
    {
        if (!tutorial_script.tutorial_bool) supply_item_string_list.AddRange([heal_filler_free, power_filler_free, heal_filler]);
        supply_item_string_list.AddRange(supply_kind.all.Select(static kind => kind.name));
    }

    public void delete_ad_pp()
    {
        for (int i = 0; i < supply_item_string_list.Count; i++)
            if (supply_item_string_list[i] == power_filler_free) supply_item_string_list[i] = heal_filler;
    }

    // ---- what they do

    /// <summary>Called once in every battle, when the squad stands on the stage.</summary>
    public void supply_item_first_start()
    {
        if (supply_plus_19_healauto > 0)
            foreach (int slot in game.filled_slots(squad_slots)) StartRoutine(game.man_hunter_script[slot].heal_start_auto_corou(0.1f * supply_plus_19_healauto, heal_auto_wait));

        magic_item_chance = artifact_script.artifact_magicitem_plus_int + 2 * supply_plus_10_magicitem;
        dash_cool_time_chk();
        player_speed = walking_speed + 0.01f * (supply_plus_2_movespeed + team_lvup_script.team_lv_mov_spd);
        item_special_chk();
    }

    public void dash_cool_time_chk() => player_control_script.dash_cool_time =
        synergy_animal_laser_bool && has_great_laser() ? dash_cool_laser : dash_cool - dash_cool_per_level * supply_plus_3_dash;

    /// <summary>Shows the run's supplies in the popup that offers to go on with it.</summary>
    public void supply_load_pop_set()
    {
        supply_chk(game.supply_string);
        for (int place = 0; place < game_load_supply_obj.Length; place++)
        {
            string supply = supply_get_string[place + 1];
            game_load_supply_obj[place].Find("supply_icon")!.Get<Image>()!.Picture = supply_kind.find(supply) is { } kind
                ? pictures.supply_sprite_script.sprite_img[kind.number] : pictures.empty_sprite;
            game_load_supply_obj[place].Find("lv_text")!.Get<Label>()!.Text = supply == "" ? "" : supply_get_count[place + 1].ToString();
        }
    }
}

namespace Game;

/// <summary>Drops pickups on the battlefield: one by one, in showers, and along the road. They are used in turn, the oldest first.</summary>
public sealed partial class item_manager : SceneScript
{
    const int pool_size = 150;

    public static item_manager item_manager_sington = null!;

    // ---- set by the scene

    public SceneObject item_obj = null!, item_text_obj = null!;      // templates of a pickup and of its name
    public SceneObject item_text_set_canvas = null!;                 // holds the names
    public SceneObject empty_obj = null!;                            // stands in for the name of pickups that have none
    public Sprite item_SpriteRenderer = null!;                       // carries the picture of what is being prepared
    public effect_pool item_get_effects = null!;                     // sparkle where a pickup arrives

    // ---- the pool; a name belongs to the pickup of the same index

    public readonly List<SceneObject> item_obj_list = new(pool_size), item_Text_obj_list = new(pool_size);
    public readonly List<Sprite> item_SpriteRenderer_list = new(pool_size);
    public readonly List<item_script> item_item_script_list = new(pool_size);
    public readonly List<Label> item_Text_list = new(pool_size);

    /// <summary>The last pickup handed out.</summary>
    public int item_select_int;

    /// <summary>What is being prepared: the name of the pickup, or the record of a new item.</summary>
    public string item_string = "";
    public bool item_text_show_bool;

    public override void Created() => item_manager_sington = this;

    public override void FirstFrame()
    {
        for (int i = 0; i < pool_size; i++)
        {
            SceneObject pickup = item_obj.Clone(Object), name = item_text_obj.Clone(item_text_set_canvas);
            item_script script = pickup.Get<item_script>()!;
            item_obj_list.Add(pickup);
            item_item_script_list.Add(script);
            item_SpriteRenderer_list.Add(script.this_SpriteRenderer);
            item_Text_obj_list.Add(name);
            item_Text_list.Add(name.Find("item_text")!.Get<Label>()!);
        }
        item_obj.Active = item_text_obj.Active = false;
        item_all_hide();
    }

    /// <summary>The squad leaves the field: all that lies on it is gone.</summary>
    public void item_all_hide()
    {
        item_all_arrive();
        foreach (SceneObject pickup in item_obj_list) pickup.Active = false;
        item_select_int = -1;
        foreach (SceneObject name in item_Text_obj_list) name.Active = false;
        game.box_select_manager_script.box_obj_hide();
    }

    /// <summary>Whoever leaves, or may not come back, has at once what flies to the squad, is in the air or is paid for.</summary>
    public void item_all_arrive()
    {
        for (int i = 0; i < pours.Count; i++)
            while (pours[i].MoveNext()) { }
        pours.Clear();
        foreach (item_script pickup in item_item_script_list) pickup.arrive_now();
    }

    // ---- what comes out of something piece by piece

    readonly List<IEnumerator<Wait>> pours = [];

    /// <summary>Something still comes out of a box, or is in the air.</summary>
    public bool is_pouring => pours.Count > 0 || item_item_script_list.Exists(static pickup => pickup is { Object.Active: true, is_in_the_air: true });

    /// <summary>Runs steps that do nothing but drop. Where the squad leaves meanwhile, the rest of them is done at once.</summary>
    public Routine pour(IEnumerator<Wait> steps) => StartRoutine(pour_corou(steps));

    IEnumerator<Wait> pour_corou(IEnumerator<Wait> steps)
    {
        pours.Add(steps);
        try
        {
            while (steps.MoveNext()) yield return steps.Current;
        }
        finally
        {
            pours.Remove(steps);
        }
    }

    // ---- one pickup

    /// <param name="what">Such as "gold", "iron_box", "item_s", "supply_1_atk", "artifact_7", "friend_lvup_man_pistol", or "normal": mostly nothing.</param>
    /// <param name="bought">The player has paid for it.</param>
    public void item_drop(string what, float pos_x, float pos_y, float pos_z, bool bought = false)
    {
        item_text_show_bool = true;
        item_string = "";
        item_select_int = (item_select_int + 1) % pool_size;
        item_prepare(item_kind_set(what));
        if (item_string == "" || item_obj_list.Count == 0) return;

        item_item_script_list[item_select_int].money_give();
        item_obj_list[item_select_int].Name = item_string;
        item_SpriteRenderer_list[item_select_int].Picture = item_SpriteRenderer.Picture;
        if (item_text_show_bool)
        {
            texts.item_name_set(item_string);
            item_Text_list[item_select_int].Text = texts.select_text.Text;
            item_Text_list[item_select_int].Color = texts.select_text.Color;
        }
        item_item_script_list[item_select_int].item_drop(new(pos_x, pos_y, pos_z), item_Text_obj_list[item_select_int], item_text_show_bool, bought);
    }

    /// <summary>Luck and hard runs make gear better, by one class at most.</summary>
    static string item_kind_set(string what)
    {
        int chance = supply_script.magic_item_chance;
        return what switch
        {
            "normal" => Rng.Range(0, 1000) switch { < 20 => "dna", < 50 => "gold", _ => what },
            "item_c" when ui_script.is_hard || Rng.Range(0, 100) < chance => "item_b",
            "item_b" when Rng.Range(0, 100) < chance => "item_a",
            "item_a" when Rng.Range(0, 200) < chance => "item_s",
            _ => what,
        };
    }

    /// <summary>Leaves name, picture and whether the name is shown, and plays the cue; an unknown kind leaves no name.</summary>
    void item_prepare(string what)
    {
        switch (what)
        {
            case "gold" or "gold_box":
                nameless("gold", pictures.gold_SpriteRenderer);
                sounds.gold_many_play();
                break;
            case "iron" or "iron_box":
                nameless("iron", pictures.iron_SpriteRenderer);
                sounds.item_get_play();
                break;
            case "dna" or "dna_box":
                nameless("dna", pictures.dna_SpriteRenderer);
                sounds.item_get_play();
                break;
            case "power_up":
                nameless("power_up", pictures.power_SpriteRenderer);
                sounds.item_get_play();
                break;
            case "hp_box":
                nameless("supply_0_hpup", pictures.map_hp_zone_sprite);
                sounds.item_get_play();
                break;
            case "item_c": item_string_set(1); break;
            case "item_b": item_string_set(2); break;
            case "item_a": item_string_set(3); break;
            case "item_s" or "item_ss":
                item_string_set(what == "item_s" ? 4 : 5);
                sounds.gem_play();
                break;
            case "supply_0_pp_ad":
                nameless("power_up", pictures.power_SpriteRenderer);
                sounds.gem_play();
                break;
            case var _ when what.Contains("artifact_"):
                named(what, pictures.artifact_sprite_script);
                sounds.gem_play();
                break;
            case var _ when what.Contains("supply"):
                named(what, pictures.supply_sprite_script);
                if (what is "supply_0_hpup" or "supply_0_hpup_ad") sounds.woosh_play();
                else sounds.gem_play();
                break;
            case var _ when what.Contains("friend_lvup_"):
                skins.small_face_set(what.Replace("friend_lvup_", ""));
                nameless(what, pictures.friend_power_up_sprite_script.sprite_img[skins.select_face_num]);
                sounds.gem_play();
                break;
        }

        void nameless(string name, Picture picture)
        {
            item_text_show_bool = false;
            (item_string, item_SpriteRenderer.Picture) = (name, picture);
        }

        // The picture's number follows the first "_".
        void named(string name, sprite_script list) => (item_string, item_SpriteRenderer.Picture) = (name, list.sprite_img[int.Parse(name.Split('_')[1])]);
    }

    // ---- showers

    /// <param name="what">Who or what spills: "boss", "monster_elite", "challenge", "iron_search" ...</param>
    public void item_drop_many(string what, float pos_x, float pos_y, float pos_z) => pour(item_drop_many_corou(what, new(pos_x, pos_y, pos_z)));

    IEnumerator<Wait> item_drop_many_corou(string what, Vector3 place)
    {
        (string first, int drop_count_ran) = shower(what);
        if (first != "") drop(first);

        for (; drop_count_ran > 0; drop_count_ran--)
        {
            yield return what is "iron" or "iron_search" ? wait_0033 : wait_01;
            drop(shower_drop(what));
        }
        if (what != "boss") yield break;

        yield return wait_01;
        game.artifact_manager_script.boss_artifact_drop();

        void drop(string kind) => item_drop(kind, place.X, place.Y, place.Z);
    }

    /// <summary>What falls at once, and how many pickups follow it.</summary>
    static (string first, int more) shower(string what) => what switch
    {
        "boss" => ("item_s", Rng.Range(3, 6)),
        "gold" => ("", Rng.Range(3, 6)),
        "monster_elite" => ("dna", Rng.Range(2, 5)),
        "challenge" => (Rng.Range(0, 50) switch { 0 => "item_c", < 10 => "gold", < 15 => "iron", < 20 => "dna", _ => "" }, 0),
        "iron" => ("iron", Rng.Range(3, zone_now_int + 7) - 1),
        "iron_search" => ("iron", Rng.Range(15, zone_now_int + 25) - 1),
        "bigworm" => ("power_up", Rng.Range(2, 4)),
        "monster_gate" => ("power_up", Rng.Range(2, 6)),
        "monster_big_lava" => ("power_up", Rng.Range(2, 5)),
        _ => ("", 0),
    };

    static string shower_drop(string what) => what switch
    {
        "boss" => Rng.Range(0, 5) switch { 0 => "item_a", 1 => "item_b", 2 => "item_c", 3 => "gold", _ => "dna" },
        "gold" => Rng.Range(0, 3) switch { 0 => "dna", 1 => "gold", _ => "iron" },
        "monster_elite" => Rng.Range(0, 20) switch { 0 => "item_a", < 3 => "item_b", < 5 => "item_c", < 12 => "gold", _ => "dna" },
        "iron" or "iron_search" => "iron",
        _ => Rng.Range(0, 4) switch { 0 => "power_up", 1 => "gold", _ => "dna" },
    };

    // ---- the road of gold

    const float ground_first_x = 3800, ground_step_x = 150, ground_step_y = 50, ground_limit_y = 350;
    const int ground_straight = 7, ground_power_every = 40;

    /// <summary>Lays all pickups in a winding line along the road.</summary>
    public IEnumerator<Wait> item_ground_set_corou(string what)
    {
        float ground_set_pos_y = 0;
        int ground_pos_y_ran = 0;
        for (int i = 0; i < item_item_script_list.Count; i++)
        {
            if (i > 0 && i % ground_straight == 0) ground_pos_y_ran = Rng.Range(-1, 2);
            if (ground_set_pos_y >= ground_limit_y) ground_pos_y_ran = -1;
            else if (ground_set_pos_y <= -ground_limit_y) ground_pos_y_ran = 1;
            ground_set_pos_y = Math.Clamp(ground_set_pos_y + ground_step_y * ground_pos_y_ran, -ground_limit_y, ground_limit_y);

            Vector3 place = new(ground_first_x + ground_step_x * i, ground_set_pos_y, ground_set_pos_y);
            item_item_script_list[i].item_ground_set(place, i % ground_power_every == 0 ? "power_up" : what);
            item_select_int = i;
            yield return wait_0033;
        }
    }
}

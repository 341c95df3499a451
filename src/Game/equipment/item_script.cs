namespace Game;

/// <summary>
/// A pickup: tossed up, it lands, waits for the leader's pickup circle and flies to the leader. The object's name is
/// its content: "gold", "iron", "dna", "power_up", the record of an item, a supply, an artifact or a hunter's level-up.
/// </summary>
public sealed partial class item_script : SceneScript
{
    const float usual_scale = 200, power_scale = 300, ground_scale = 400;
    const float toss_height = 100, toss_step = 12, toss_pull = 50;   // steps are units a frame
    const float leader_chest = 30, in_front = -2000, arrived = 10;
    const int road_gold = 5;

    public Collider this_CircleCollider2D = null!;           // set by the scene
    public Sprite this_SpriteRenderer = null!, shine_SpriteRenderer = null!;

    public SceneObject text_obj { get; private set; } = null!;
    public bool item_text_view_bool, item_get_ani_bool;

    /// <summary>Thrown up, and not yet there for the taking.</summary>
    public bool is_in_the_air { get; private set; }
    bool is_bought;
    int gold;                                                // what a coin is worth where it appeared
    public float remember_start_y_pos, pos_x_ran, pos_y_accel;
    public float size_get_small_float, size_accel, ani_time;
    public Vector3 start_pos, target_pos;

    // ---- toss

    /// <param name="bought">It falls at the leader's feet, and comes by itself.</param>
    public void item_drop(Vector3 position, SceneObject label, bool text_view, bool bought = false)
    {
        appear(position + new Vector3(0, toss_height, -1), Object.Name == "power_up" ? power_scale : usual_scale, label);
        item_text_view_bool = text_view;
        is_in_the_air = true;
        is_bought = bought;
        remember_start_y_pos = Rng.Range(position.Y - toss_height, position.Y);
        this_CircleCollider2D.Enabled = false;
        StartRoutine(item_drop_corou());
    }

    void appear(Vector3 position, float scale, SceneObject label)
    {
        Object.Active = false;                               // ends what it did before
        gold = game.map_manager_map_script.played_stage == "car_gold" ? road_gold : 1;
        text_obj = label;
        text_obj.Active = shine_SpriteRenderer.Object.Active = item_get_ani_bool = is_in_the_air = is_bought = false;
        this_SpriteRenderer.Color = color_alpha_1;
        size_get_small_float = scale / 2;
        Object.Scale = new(scale);
        Object.Position = position;
        Object.Active = true;
        look_reset();
    }

    IEnumerator<Wait> item_drop_corou()
    {
        pos_y_accel = toss_step;
        pos_x_ran = Rng.Range(-300, 300);
        land_near_squad();
        shine_start();
        look_toss();

        while (pos_y_accel > 0)
        {
            yield return Wait.NextFrame;
            if (Time.Delta == 0) continue;

            pos_y_accel -= toss_pull * Time.Delta;
            move(pos_y_accel);
        }
        yield return wait_01;

        pos_y_accel = 0;
        while (Object.Y > remember_start_y_pos)
        {
            if (Time.Delta > 0)
            {
                pos_y_accel += toss_pull * Time.Delta;
                move(-pos_y_accel);
            }
            yield return Wait.NextFrame;
        }

        look_land();
        if (item_text_view_bool)
        {
            loot_names.show(text_obj, Object);
        }
        yield return wait_03;

        this_CircleCollider2D.Enabled = true;
        is_in_the_air = false;
        if (gets_itself) item_get();

        void move(float up) => Object.Position += new Vector3(pos_x_ran * Time.Delta, up, 0);
    }

    /// <summary>Loot from far away falls toward the squad, and what has a name falls apart from the others that have one.</summary>
    void land_near_squad()
    {
        const float seconds = 0.65f, near = 450, farthest = 700, most_up = 40, apart = 84, apart_y = 50, at_feet = 0.2f;
        Vector3 way = game.man_1_obj.Position - Object.Position;
        float pull = Math.Clamp(MathF.Abs(way.X) - near, 0, farthest), share = pull / (pull + near);
        remember_start_y_pos = MathF.Min(Ease.Toward(remember_start_y_pos, game.man_1_obj.Y, share), Object.Y - toss_height + most_up);
        float wanted = Object.X + pos_x_ran * seconds + MathF.CopySign(pull, way.X);
        if (is_bought) (wanted, remember_start_y_pos) = (game.man_1_obj.X + pos_x_ran * at_feet, game.man_1_obj.Y);
        land_x = wanted;
        for (int step = 1; item_text_view_bool && step <= 8 && items.item_item_script_list.Exists(is_in_the_way); step++)
            land_x = wanted + apart * (step + 1) / 2 * (step % 2 == 0 ? -1 : 1);
        pos_x_ran = (land_x - Object.X) / seconds;

        bool is_in_the_way(item_script other) => other != this && other is { Object.Active: true, item_text_view_bool: true }
            && MathF.Abs(other.land_x - land_x) < apart && MathF.Abs(other.remember_start_y_pos - remember_start_y_pos) < apart_y;
    }

    float land_x;

    /// <summary>
    /// What is paid for comes. Auto-play leaves nothing behind that lands after the fight; the magnet sweeps the stages that
    /// are all about loot.
    /// </summary>
    bool gets_itself
    {
        get
        {
            bool cleared = ui_script.battle_clear_bool;
            if (is_bought || cleared && ui.is_leaving) return true;          // it was in the air when the squad left
            if (map_script.auto_on_off_bool && (Object.Name == "power_up" || cleared || team_lvup_script.item_force_get_bool)) return true;

            string cell = map_script.map_select_string;
            return achieve_script.magnet_bool && cleared
                && (cell is "bonus_box" or "bonus_box_gold" or "search" or "gold_box" or "iron_box" or "item_box_2" || cell.Contains("puzzle"));
        }
    }

    /// <summary>Lies on the road from the start.</summary>
    public void item_ground_set(Vector3 position, string kind)
    {
        money_give();
        Object.Name = kind;
        this_SpriteRenderer.Picture = kind switch
        {
            "gold" => pictures.gold_SpriteRenderer,
            "iron" => pictures.iron_SpriteRenderer,
            "power_up" => pictures.power_SpriteRenderer,
            _ => pictures.dna_SpriteRenderer,
        };
        appear(position, ground_scale, items.empty_obj);
        item_text_view_bool = false;
        this_CircleCollider2D.Enabled = true;
    }

    // ---- the best gear and artifacts glow

    bool is_artifact => Object.Name.Contains("artifact");

    /// <summary>Lies there for the taking, and is worth a walk.</summary>
    public bool is_treasure => Object.Active && this_CircleCollider2D.Enabled && glows;

    bool glows => is_artifact || Object.Name[0] is '4' or '5';

    void shine_start()
    {
        if (!glows) return;

        shine_SpriteRenderer.Picture = is_artifact ? pictures.shine_blue_SpriteRenderer : pictures.shine_orange_SpriteRenderer;
        shine_ParticleSystem.EffectName = is_artifact ? "loot_glow_blue" : "loot_glow";
        StartRoutine(shine_corou());
    }

    IEnumerator<Wait> shine_corou()
    {
        shine_SpriteRenderer.Object.Active = true;
        for (float time = 0; !item_get_ani_bool; time += Time.Delta)
        {
            shine_SpriteRenderer.Color = Color.White.WithAlpha(soft_pulse.between(0.8f, 0.5f, time));
            yield return Wait.NextFrame;
        }
        shine_SpriteRenderer.Object.Active = false;
    }

    // ---- collection

    public override void ContactEnter(Collider other)
    {
        if (other.Object.Name != "item_get_area" || map_script.map_select_string == "car_gold" && game_state != states.battle) return;

        item_get();
    }

    public void item_get()
    {
        if (item_get_ani_bool) return;

        item_get_ani_bool = true;
        if (!take(Object.Name))
        {
            item_get_ani_bool = false;
            game.inven_manager_inven_script.player_text_show("inven_no");
            return;
        }
        StartRoutine(size_corou());
        StartRoutine(item_get_fly_corou());
    }

    /// <summary>Money counts when it arrives, everything else at once. False when the bag is full.</summary>
    static bool take(string what)
    {
        if (what is "gold" or "iron" or "dna" or "power_up") return true;

        if (what.Contains("supply"))
        {
            game.supply_manager_supply_script.supply_insert(what);
            if (what is "supply_0_hpup" or "supply_0_hpup_ad") return true;

            sounds.item_equip_play();
            sounds.skill_act_play();
            leader.speed_ParticleSystem_play();
        }
        else if (what.Contains("friend_lvup_"))
        {
            sounds.item_get_play();
            game.box_select_manager_script.friend_lvup_start(what);
        }
        else if (what.Contains("artifact"))
        {
            sounds.item_equip_play();
            game.artifact_manager_script.artifact_insert(what);
            game.achieve_manager_achieve_script.achieve_pop_start(what);
        }
        else
        {
            if (!inven_script.empty_inven_chk_bool) return false;

            sounds.item_get_play();
            game.inven_manager_inven_script.item_insert(what);
        }
        return true;
    }

    /// <summary>Swells for a moment and shrinks on its way.</summary>
    IEnumerator<Wait> size_corou()
    {
        const float first_step = 30, brake = 300, shrink = 20, fastest_shrink = 50;
        this_CircleCollider2D.Enabled = false;
        for (size_accel = first_step; size_accel > 0;)
        {
            if (Time.Delta > 0) grow(size_accel -= brake * Time.Delta);
            yield return Wait.NextFrame;
        }
        for (size_accel = 0; Object.Scale.X >= size_get_small_float && size_accel < fastest_shrink;)
        {
            if (Time.Delta > 0) grow(-(size_accel += shrink * Time.Delta));
            yield return Wait.NextFrame;
        }

        void grow(float step) => Object.Scale = new(Object.Scale.X + step, Object.Scale.Y + step, usual_scale);
    }

    IEnumerator<Wait> item_get_fly_corou()
    {
        const float quickening = 100;
        text_obj.Active = false;
        look_fly();
        start_pos = Object.Position;
        ani_time = 0;
        do
        {
            yield return Wait.NextFrame;
            if (Time.Delta == 0) continue;

            Vector3 leader = game.man_1_obj.Position;
            target_pos = new(leader.X, leader.Y + leader_chest, in_front);
            Object.Position = Ease.Step(start_pos, target_pos, ani_time * ani_time);
            ani_time += quickening * Time.Delta;
        }
        while (Vector2.Distance(new(Object.X, Object.Y), new(target_pos.X, target_pos.Y)) >= arrived);

        items.item_get_effects.play_next(target_pos);
        arrive(Object.Name);
        Object.Active = false;
    }

    /// <summary>There is no time left for the way to the squad. What only lies there stays.</summary>
    public void arrive_now()
    {
        if (!Object.Active || !item_get_ani_bool && !((is_in_the_air || is_bought) && take(Object.Name))) return;

        money_give();
        Object.Active = text_obj.Active = false;
    }

    /// <summary>Its place is needed for another one: money that still lies or flies is not lost.</summary>
    public void money_give()
    {
        if (Object.Active) arrive(Object.Name);
    }

    void arrive(string what)
    {
        switch (what)
        {
            case "gold":
                game.gold_plus(gold);
                sounds.gold_get_play();
                break;
            case "iron":
                game.iron_plus(1);
                sounds.item_get_play();
                break;
            case "dna":
                game.dna_plus(1);
                sounds.item_get_play();
                break;
            case "power_up":
                ui.power_point_plus(1);
                sounds.item_get_play();
                break;
        }
    }
}

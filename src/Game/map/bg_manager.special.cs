/*
 * Builds the stages with rules of their own and runs what moves in them. special_stage_set picks a
 * case by the stage token, sets shared flags and walking limits, switches on the matching set of
 * objects and leaves longer action to coroutines. Those coroutines watch Active flags and
 * game_state, so switching a set off in special_sets_hide also ends its animation. The hunter is
 * set up apart from that switch: hunter_call_set has to run before hunter_call_get_start. In the
 * same way door_open counts on a gate placed by bg_set_puzzle_lock, and clears the map cell only
 * if the squad stays until the door is open.
 */
namespace Game;

/// <summary>What only some stages have: boxes to open, a heap to search, a gate, a hunter who waits for help.</summary>
public sealed partial class bg_manager
{
    /// <summary>
    /// The right limit lies 100 short of the gate's place, so the squad is stopped in front of it.
    /// </summary>
    const float gate_x = 4400, gate_place = 4500;
    const int box_power_zone = 3;                            // boxes for gems are found from this zone on

    /// <summary>Closed boxes by their picture's number.</summary>
    const int picture_c = 1, picture_b = 2, picture_a = 3, picture_s = 4, picture_gold = 11, picture_iron = 12;

    // set by the scene
    public SceneObject clear_col_obj = null!, clear_col_puzzle = null!, bg_monster_gate_obj = null!;
    public SceneObject bg_search_stage_set_obj = null!, search_icon = null!, search_dummy_obj = null!, clear_col_search_stage = null!;
    public Sprite search_dummy_SpriteRenderer = null!;
    public Collider search_dummy_BoxCollider2D = null!;

    public SceneObject hunter_call_obj = null!, hunter_call_frame_obj = null!, hunter_call_box_obj = null!;
    public Sprite hunter_call_SpriteRenderer = null!;
    public Collider hunter_call_BoxCollider2D = null!;
    public Particles hunter_call_get_ParticleSystem = null!;

    public SceneObject bg_box_stage_set_obj = null!, clear_col_bonus_box = null!;
    public readonly stage_box[] bg_bonus_box = new stage_box[11];            // 1 to 10
    public stage_box bg_bonus_box_pp_gem = null!, bg_bonus_box_pp_ad = null!, bg_bonus_box_pp_gold = null!;

    public SceneObject bg_gold_box_stage_set_obj = null!, clear_col_bonus_box_gold = null!;
    public readonly stage_box[] bg_gold_box = new stage_box[8];              // 1 to 7
    public stage_box bg_gold_pp_gem_box = null!, bg_gold_pp_ad_box = null!, bg_gold_pp_gold_box = null!;

    /// <summary>
    /// The Active flag of puzzle_lock_obj_set doubles as state: is_gate_here reads it, and the door
    /// stops opening once it is false.
    /// </summary>
    public SceneObject puzzle_lock_obj_set = null!, puzzle_door_up = null!, puzzle_door_down = null!, puzzle_lock_area = null!, puzzle_hint_battle_obj = null!;
    public stage_box puzzle_item_s_obj = null!, puzzle_item_box_gem_obj = null!, puzzle_item_box_ad_obj = null!, puzzle_item_box_gold_obj = null!;

    /// <summary>
    /// Worked out on each read, so it follows zone_now_int: false in zone 2, true in zone 3.
    /// </summary>
    static bool gem_boxes => zone_now_int >= box_power_zone;

    void special_sets_hide()
    {
        // The set-up methods switch their own set on and leave the other sets alone, so this has
        // to run between two stages. It also stops the routines: the hunter's frame, the search
        // icon, the worms' finish and the opening door each check one of these flags in their
        // loop.
        foreach (SceneObject set in (ReadOnlySpan<SceneObject>)[clear_col_obj, hunter_call_obj, bg_box_stage_set_obj, bg_gold_box_stage_set_obj,
            puzzle_lock_obj_set, bg_monster_gate_obj, bg_search_stage_set_obj]) set.Active = false;
    }

    void special_stage_set()
    {
        // A stage without a case here passes through unchanged.
        switch (stage)
        {
            case "car_front" or "car_gold":
                limit_markers_show(false);
                clear_col_car.Active = synergy_no_start_bool = true;
                if (stage == "car_gold") items.StartRoutine(items.item_ground_set_corou("gold"));
                break;

            case "bonus_box":
                quiet_stage(clear_col_bonus_box);
                bg_set_item_box_bonus();
                front_only(near_entry);
                break;

            case "bonus_box_gold":
                quiet_stage(clear_col_bonus_box_gold);
                bg_set_gold_box_bonus();
                front_only(near_entry);
                break;

            case "search":
                quiet_stage(clear_col_search_stage);
                bg_search_stage_set();
                front_only(near_entry);
                break;

            // The token carries the gate's code behind the name, so it is searched for the name
            // and not compared as a whole.
            case string puzzle when puzzle.Contains("puzzle_lock"):
                quiet_stage(clear_col_puzzle);
                // quiet_stage has just switched this on, so it must be switched off after that
                // call, not before it.
                clear_col_puzzle.Active = false;             // the door clears the cell
                bg_right_limit_plus = 300;
                // Holds the squad at the gate until door_open_corou puts right_origin back.
                bg_limit_right = gate_x;
                bg_set_puzzle_lock();
                front_only(near_entry);
                break;

            case "monster_worm" or "monster_big_lava":
                jump_no_bool = true;
                front_only(0);
                limit_markers_show(true);
                // The worms' finish travels; the lava stage shares the rest of the set-up but
                // starts no such routine.
                if (stage == "monster_worm") StartRoutine(clear_col_mov_corou());
                break;

            case "monster_gate":
                jump_no_bool = true;
                bg_right_limit_plus = 500;
                bg_limit_right = gate_x;
                front_only(near_entry);
                limit_markers_show(true);
                bg_set_monster_gate();
                break;
        }
    }

    /// <summary>Nobody fights here.</summary>
    static void quiet_stage(SceneObject clear_col)
    {
        monster_show_bool = false;
        jump_no_bool = synergy_no_start_bool = true;
        clear_camera_size = 420;
        // The finish is there from the start, since there are no kills to wait for.
        clear_col.Active = true;
    }

    void front_only(int kept)
    {
        bg_obj_all_hide(kept);
        bg_obj_set_front_only();
    }

    // ---- a hunter to take along

    void hunter_call_set()
    {
        game.map_manager_map_script.hunter_icon_set(stage);
        // Read once into a local: the name is handed over as a function, and this keeps it on the
        // same hunter as the three pictures even if select_face_num changes later.
        int face = skins.select_face_num;
        hunter_call_obj.Name = stage;
        hunter_call_obj.Position = new(4500, 0, 0);
        hunter_call_obj.Active = true;
        hunter_call_SpriteRenderer.Picture = pictures.small_face_sprite_script.sprite_img[face];
        ui.man_face_arrow_right_Image.Picture = pictures.map_friend_sprite_script.sprite_img[face];
        ui.hunter_call_pop_face_Image.Picture = pictures.inven_face_sprite_script.sprite_img[face];
        ui.hunter_call_pop_name_Text.Say(() => words.hunter(face));
        StartRoutine(hunter_call_obj_ani_corou());
    }

    IEnumerator<Wait> hunter_call_obj_ani_corou()
    {
        const int ticks = 10;
        float hunter_call_frame_plus_float = 0.01f;
        // The pick-up animation leaves the box raised and stretched, so size, place, collider and
        // frame are all put back for the next hunter.
        hunter_call_box_obj.Scale = new(1.5f);
        hunter_call_box_obj.Position = new(0, 0.7f, 0);
        hunter_call_BoxCollider2D.Enabled = true;
        hunter_call_frame_obj.Active = true;
        hunter_call_frame_obj.Y = 1.5f;
        for (int tick = 1; hunter_call_obj.Active && game_state != states.map; tick++)
        {
            yield return wait_0033;
            hunter_call_frame_obj.Y += hunter_call_frame_plus_float;
            // Turns round after every tenth step of 0.01, so the frame climbs from 1.5 to 1.6,
            // sinks back to 1.5 and starts again.
            if (tick % ticks == 0) hunter_call_frame_plus_float = -hunter_call_frame_plus_float;
        }
    }

    /// <summary>The leader has found the hunter.</summary>
    public void hunter_call_get_start(float x, float y, float z)
    {
        // Off before anything else, so that the box cannot be touched a second time while its
        // animation runs.
        hunter_call_BoxCollider2D.Enabled = false;
        hunter_call_frame_obj.Active = false;
        sounds.skill_act_play();
        hunter_call_get_ParticleSystem.Object.WorldPosition = new(x, y + 140, z);
        hunter_call_get_ParticleSystem.Play();
        StartRoutine(hunter_call_box_obj_get_ani_corou());
    }

    IEnumerator<Wait> hunter_call_box_obj_get_ani_corou()
    {
        SceneObject box = hunter_call_box_obj;
        // The loop stops at 1.28, a little short of the target 1.3, so it need not hit the target
        // exactly to end.
        while (box.Y <= 1.28f)
        {
            box.Position = Ease.Toward(box.Position, new Vector3(0, 1.3f, 0), 3 * Time.Delta);
            yield return Wait.NextFrame;
        }
        // Then the box grows taller while its width shrinks toward nothing; again the limit of 1.9
        // lies short of the target 2.
        while (box.Scale.Y <= 1.9f)
        {
            box.Scale = Ease.Toward(box.Scale, new Vector3(0, 2, 0), 10 * Time.Delta);
            yield return Wait.NextFrame;
        }
        // Switching the whole object off comes last, and also ends the loop that moves the frame.
        hunter_call_obj.Active = false;
    }

    // ---- a heap to search

    void bg_search_stage_set()
    {
        bg_search_stage_set_obj.Position = new(-1000, 0, 0);
        // Both the set and the icon must be on before the routine starts, because its loop ends as
        // soon as it finds either of them off.
        bg_search_stage_set_obj.Active = search_icon.Active = search_dummy_BoxCollider2D.Enabled = true;
        // The zone number is held between 1 and zones, so a number outside that range still gets a
        // picture.
        search_dummy_SpriteRenderer.Picture = pictures.search_dummy_sprite_script.sprite_img[Math.Clamp(zone_now_int, 1, zones)];
        StartRoutine(search_icon_ani_start());
    }

    IEnumerator<Wait> search_icon_ani_start()
    {
        const float low = 0.45f, high = 0.55f, speed = 0.2f;
        search_icon.Position = new(0, low, -1);
        // Moves between 0.45 and 0.55 at 0.2 a second, which is about half a second each way.
        for (int way = 1; search_icon.Active && bg_search_stage_set_obj.Active;)
        {
            search_icon.Y += way * speed * Time.Delta;
            // The direction is set outright and not flipped: after a long frame has carried the
            // icon past a limit, it keeps heading back even if the next step is too short to bring
            // it inside.
            if (search_icon.Y > high) way = -1;
            else if (search_icon.Y < low) way = 1;
            yield return Wait.NextFrame;
        }
    }

    // ---- stages full of boxes

    static void box_set_show(SceneObject set)
    {
        set.Position = Vector3.Zero;
        set.Active = true;
        // Every child comes on, also those a draw should leave out, so callers hide the optional
        // boxes after this call.
        foreach (SceneObject child in set.Children)
        {
            child.Active = true;
            // Depth follows height, so boxes at different heights also differ in depth.
            child.Z = child.Y;
            child.Get<wall_hit_script>()?.reset_obj_bonus_wall();
        }
    }

    void bg_set_item_box_bonus()
    {
        box_set_show(bg_box_stage_set_obj);
        // Must follow box_set_show, which has just switched these on; the draws below bring some
        // of them back.
        for (int i = 5; i <= 10; i++) bg_bonus_box[i].Object.Active = false;
        foreach (stage_box box in (ReadOnlySpan<stage_box>)[bg_bonus_box_pp_gem, bg_bonus_box_pp_ad, bg_bonus_box_pp_gold]) box.Object.Active = false;

        for (int i = 1; i <= 4; i++) bg_box_ran_show(bg_bonus_box[i]);
        if (Rng.Range(0, 3) == 0) bg_box_ran_show(bg_bonus_box[6]);
        // One of the two is shown each time: box 7 on a 1, otherwise the ad box.
        if (Rng.Range(0, 2) == 1) bg_box_ran_show(bg_bonus_box[7]);
        else power_box(bg_bonus_box_pp_ad, "item_pp_ad");

        // One draw decides between three boxes, so at most one of them appears. A 0 before zone 3
        // matches no branch and shows none.
        int drawn = Rng.Range(0, 3);
        if (drawn == 0 && gem_boxes) power_box(bg_bonus_box_pp_gem, "item_pp_gem");
        else if (drawn == 1) power_box(bg_bonus_box_pp_gold, "item_pp_gold");
        else if (drawn == 2) bg_box_ran_show(bg_bonus_box[9]);

        ran_int = Rng.Range(0, 3);
        if (ran_int == 0) bg_box_ran_show(bg_bonus_box[10]);
    }

    void bg_set_gold_box_bonus()
    {
        box_set_show(bg_gold_box_stage_set_obj);
        foreach (stage_box box in (ReadOnlySpan<stage_box>)[bg_gold_pp_gem_box, bg_gold_pp_ad_box, bg_gold_pp_gold_box]) box.Object.Active = false;
        for (int i = 1; i <= 7; i++) bg_box_ran_gold_iron_show(bg_gold_box[i]);
        // Overwrites what the loop drew for box 2, so each of these stages has at least one
        // power_up.
        power_box(bg_gold_box[2], "power_up");

        // Three separate draws, so anything from none to all of boxes 7, 5 and 3 may be exchanged;
        // without gem boxes, number 7 keeps its ordinary content.
        if (Rng.Range(0, 2) == 0 && gem_boxes) exchange(7, bg_gold_pp_gem_box, "item_pp_gem");
        if (Rng.Range(0, 2) == 0) exchange(5, bg_gold_pp_ad_box, "item_pp_ad");
        ran_int = Rng.Range(0, 2);
        if (ran_int == 0) exchange(3, bg_gold_pp_gold_box, "item_pp_gold");

        void exchange(int number, stage_box better, string what)
        {
            // The ordinary box goes as the better one comes, which keeps the number of boxes the
            // same.
            bg_gold_box[number].Object.Active = false;
            power_box(better, what);
        }
    }

    /// <summary>
    /// All these contents share one picture, so only the key in what tells them apart.
    /// </summary>
    static void power_box(stage_box box, string what) => box.show(what, pictures.box_power_SpriteRenderer);

    static void bg_box_ran_show(stage_box box)
    {
        // One number is held against rising limits, and the first that fits wins. With a chance of
        // 5, below 15 gives item_s, below 115 item_a, below 525 item_b, and the rest item_c. Hard
        // runs turn that rest into item_b but leave the two better limits as they are.
        int box_bonus_ran = Rng.Range(0, 1000), chance = supply_script.magic_item_chance;
        bool is_hard = ui_script.is_hard;
        (string what, int picture) = box_bonus_ran < chance + 10 ? ("item_s", picture_s)
            : box_bonus_ran < 3 * chance + 100 ? ("item_a", picture_a)
            : box_bonus_ran < 5 * chance + 500 || is_hard ? ("item_b", picture_b)
            : ("item_c", picture_c);
        box.show(what, pictures.box_sprite.sprite_img[picture]);
    }

    static void bg_box_ran_gold_iron_show(stage_box box)
    {
        // 0 gives power_up, 1 to 9 gold, and 10 or more iron.
        int box_bonus_ran = Rng.Range(0, 20);
        if (box_bonus_ran == 0) power_box(box, "power_up");
        else if (box_bonus_ran < 10) box.show("gold_box", pictures.box_sprite.sprite_img[picture_gold]);
        else box.show("iron_box", pictures.box_sprite.sprite_img[picture_iron]);
    }

    // ---- the gate with the lock

    void bg_set_puzzle_lock()
    {
        puzzle_lock_obj_set.Position = new(gate_place, 0, 0);
        // An earlier opening leaves the halves apart, so they are closed again here.
        // door_open_corou writes the same depths, 8999 and -2001, on every step; change them in
        // both places.
        puzzle_door_up.Position = new(0, 200, 8999);
        puzzle_door_down.Position = new(0, -100, -2001);
        puzzle_lock_obj_set.Active = puzzle_lock_area.Active = true;

        Picture best = pictures.box_sprite.sprite_img[picture_s];
        puzzle_item_s_obj.show("item_s", best);
        puzzle_item_box_gem_obj.show("item_s_gem", best);
        puzzle_item_box_ad_obj.show("item_s_ad", best);
        puzzle_item_box_gold_obj.show("item_s_gold", best);
        if (!gem_boxes) puzzle_item_box_gem_obj.Object.Active = false;
        // Comes after the show calls, so that no box is left on in the tutorial.
        if (tutorial_script.tutorial_bool)
            foreach (stage_box box in (ReadOnlySpan<stage_box>)[puzzle_item_s_obj, puzzle_item_box_gem_obj, puzzle_item_box_ad_obj, puzzle_item_box_gold_obj]) box.Object.Active = false;

        if (game.puzzle_manager_puzzle_script.map_icon_puzzle_hint.Active) StartRoutine(show_battle_hint());
    }

    public IEnumerator<Wait> show_battle_hint()
    {
        for (int second = 0; second < 3; second++) yield return wait_1;
        // Checked after the wait, because the battle may be over or interrupted by then.
        if (game_state == states.battle) puzzle_hint_battle_obj.Active = true;
    }

    /// <summary>The squad is in front of the gate, whatever is open over it. Who has left does not see it open.</summary>
    public bool is_gate_here => puzzle_lock_obj_set.Active && !ui.is_leaving;

    /// <summary>The lock is solved.</summary>
    public void door_open() => StartRoutine(door_open_corou());

    IEnumerator<Wait> door_open_corou()
    {
        const float open_y = 400, speed = 80;
        sounds.box_open_play();
        yield return StartRoutine(door_shake_corou());
        // The upper half rises from 200 to 400 at 80 a second, about 2.5 seconds, while the lower
        // one sinks from -100 to about -300.
        while (puzzle_door_up.Y < open_y && is_gate_here)
        {
            puzzle_door_up.Position = new(0, puzzle_door_up.Y + speed * Time.Delta, 8999);
            puzzle_door_down.Position = new(0, puzzle_door_down.Y - speed * Time.Delta, -2001);
            yield return wait_0016;                          // a frame of the game: not even the last one falls into a pause
        }
        // The loop also ends when the squad leaves, so this tells an open door from an abandoned
        // one; in the second case neither limit nor map changes.
        if (!is_gate_here) yield break;

        bg_limit_right = right_origin;                       // nobody walks through a closed gate
        gun_sounds.cock_sound_play("pistol");
        sounds.box_open_play();
        ui.canvas_control_ui.Active = true;
        yield return StartRoutine(door_shake_corou());
        // The squad may have left during the second shake; then the cell is not counted as
        // cleared.
        if (!is_gate_here) yield break;

        clear_map_int++;
        game.map_manager_map_script.car_pos_update();
        game.map_manager_map_script.map_clear_update();
        ui_script.battle_clear_bool = true;
        if (!tutorial_script.tutorial_bool) game.achieve_manager_achieve_script.achieve_chk("gate_open");
    }

    /// <summary>Both halves rattle against each other.</summary>
    IEnumerator<Wait> door_shake_corou()
    {
        // The steps add up to 0, so the upper half stands at 2, -2, 2 and then 0 again, with the
        // lower half mirrored. Keep that sum, or the door drifts sideways with every shake.
        foreach (int step in (int[])[2, -4, 4, -2])
        {
            puzzle_door_up.X += step;
            puzzle_door_down.X -= step;
            yield return wait_0033;
        }
    }

    // ---- monsters of a special kind

    void bg_set_monster_gate()
    {
        bg_monster_gate_obj.Position = new(gate_place, 0, 0);
        bg_monster_gate_obj.Active = true;
    }

    /// <summary>The end of the worms comes toward the squad, and stands before it when enough of them are dead.</summary>
    IEnumerator<Wait> clear_col_mov_corou()
    {
        const float speed = 150;
        yield return wait_1;
        clear_col_obj.Position = new(9000, 0, 0);
        clear_col_obj.Active = true;
        // Arriving does not end this loop: the finish stays with the leader until it is switched
        // off or the game goes to one of these states.
        while (clear_col_obj.Active && game_state is not (states.home or states.battle_out or states.select_player or states.zone_team_lv))
        {
            // Moves only in battle, so it gains no ground in other states. To a leader standing at
            // 3000 it needs 40 seconds from 9000.
            if (game_state == states.battle) clear_col_obj.X -= speed * Time.Delta;
            // It waits for a leader who lies on the ground: behind him it would never be met again.
            bool has_arrived = clear_col_obj.X < game.man_1_obj.X || monster_manager.monster_kill_int >= monster_manager.monster_clear_int;
            // Enough kills bring it to the leader at once from any distance. After that it is set
            // on him again whenever he gets ahead of it.
            if (has_arrived) clear_col_obj.Position = new(game.man_1_obj.X, 0, 0);
            yield return Wait.NextFrame;
        }
    }
}

/*
 * Lets the player put together the squad of a run, or only look at the hunters when no zone is
 * being chosen. player_select_pop_open rebuilds the figures, the campers and the roster from
 * game.man_string and hunter_get_string. A click on a roster entry or slot goes through
 * player_select_click to the hunter view, whose answers player_in and player_out change
 * game.man_string and then call select_btn_set to renew marks and focus. battle_btn_click checks
 * that the squad is whole and starts the routine that readies it and opens the map. An empty
 * string in game.man_string means a free slot.
 */
namespace Game;

/// <summary>
/// Chooses the hunters of a new run: the leader, in a hard run the whole squad. From the camp the same screen shows
/// whom the player has, and how the others are found.
/// </summary>
public sealed partial class player_select_script : screen_script
{
    /// <summary>
    /// Faces run from 1 to 24 while hunter_kind.all starts at 0, so face n belongs to
    /// hunter_kind.all[n - 1].
    /// </summary>
    const int kinds = 24;

    // ---- set by the layout

    public SceneObject player_select_pop = null!, map_btn = null!, player_team_skel_set_obj = null!;
    public Label player_select_text = null!;
    public SceneObject player_select_plate = null!;          // it stays while the text on it blinks

    // the roster, by face number
    readonly hunter_entry[] man_obj = new hunter_entry[kinds + 1];

    // the leader's figure is 0, those of the five slots of a hard run are 1 to 5
    readonly squad_figure[] figures = new squad_figure[squad_slots + 1];

    // what the leader's weapon can do
    public SceneObject skill_info_obj = null!, synergy_info_obj = null!, skill_no_info_obj = null!;
    public Label skill_info_text = null!, synergy_info_text = null!, skill_no_text = null!;

    // one hunter, one of its items, and how a missing one is found
    public SceneObject how_get_pop_obj = null!;
    public Button player_view_pop_in_btn = null!, player_view_pop_out_btn = null!;
    public Image how_get_face_Image = null!;
    public Label how_get_name_text = null!, how_get_info_text = null!;
    hunter_pop player_view_pop = null!;

    /// <summary>A hard run begins with five hunters.</summary>
    bool team_select_bool;

    /// <summary>What the hunter view was opened for: a kind of the roster, or a slot "1" to "5".</summary>
    string player_string_view_pop = "";

    /// <summary>
    /// Kept so that an older blink can be stopped before a new one starts, and a second start of
    /// the run be refused while the first is under way.
    /// </summary>
    Routine player_select_text_routine, start_routine;

    /// <summary>
    /// With the zone selection open the screen chooses for a run; otherwise it only shows the
    /// hunters.
    /// </summary>
    static bool is_new_run => ui.zone_select_pop.Active;
    static IEnumerable<string> owned => hunter_get_string.Split(',', StringSplitOptions.RemoveEmptyEntries);
    /// <summary>
    /// Turns a kind into the hunter's whole record, taking the first match, or into "" when the
    /// player does not have it.
    /// </summary>
    static string owned_hunter(string kind) => owned.FirstOrDefault(hunter => hunter_record.kind_of(hunter) == kind) ?? "";
    /// <summary>
    /// The range covers slots 1 to 5 and leaves out index 0. It compares kinds, not whole records.
    /// </summary>
    static bool is_in_squad(string kind) => game.man_string[1..(squad_slots + 1)].Any(hunter => hunter_record.kind_of(hunter) == kind);

    public override void FirstFrame()
    {
        player_select_pop.Active = how_get_pop_obj.Active = false;
        player_view_pop.hide();
    }

    // ---- opening and closing

    public void player_select_pop_open()
    {
        // Has to be asked before game_state changes below, since only an opening from home resets
        // the run and the supplies.
        if (game_state == states.home)
        {
            ui.game_reset_click();
            game.supply_manager_supply_script.supply_all_reset();
        }
        game_state = states.select_player;
        team_select_bool = ui_script.is_hard;
        game.map_manager_map_script.map_select_close();
        player_select_pop.Active = true;
        how_get_pop_obj.Active = false;
        player_view_pop.hide();
        map_btn.Active = is_new_run;
        prompt_close();
        if (is_new_run && !team_select_bool && game.man_1_string == "")
        {
            player_select_plate.Active = true;
            // The text is set before the routine starts, because its loop ends as soon as it finds
            // the text empty.
            player_select_text.Caption = "player_select_string";
            // An older blink looks at the text only between two rounds. Without this stop it would
            // find the new text and go on, and two routines would write the same colour.
            player_select_text_routine.Stop();
            player_select_text_routine = player_select_pop.StartRoutine(player_select_text_ani_corou());
        }

        player_team_skel_set_obj.Active = team_select_bool;
        foreach (squad_figure figure in figures) figure.reset();
        // A hard run dresses figures 1 to 5 from the slots of the same number; any other run shows
        // slot 1 as figure 0.
        for (int slot = 1; slot <= (team_select_bool ? squad_slots : 1); slot++)
            if (game.man_string[slot] != "") figures[team_select_bool ? slot : 0].dress(game.man_string[slot]);
        campers_set();
        for (int face = 1; face <= kinds; face++) man_obj[face].is_hidden = owned_hunter(hunter_kind.all[face - 1].name) == "";
        select_btn_set();
    }

    /// <summary>Closes what is on top: an item, a hunter, and at last the screen.</summary>
    public void player_select_pop_close()
    {
        if (player_view_pop.is_open || how_get_pop_obj.Active)
        {
            game_state = states.select_player;
            if (player_view_pop.is_item_open) player_view_pop.item_close();
            else if (player_view_pop.is_open) player_view_pop_close();
            else how_get_pop_close();
            return;
        }

        player_select_pop.Active = false;
        if (is_new_run)
        {
            ui_script.hard_mode_int = 1;                     // the run has not begun: the modes and the camp must not become harder
            game_state = states.zone_select;
            ui.battle_time_obj.Active = false;
        }
        else game.save_player();
    }

    void prompt_close()
    {
        player_select_text.Text = "";
        player_select_plate.Active = false;
    }

    IEnumerator<Wait> player_select_text_ani_corou()
    {
        const float rate = 2;
        while (player_select_text.Text != "")
        {
            // At a rate of 2 a fade lasts about half a second, whatever the frame rate.
            for (float alpha = 0; alpha < 1; alpha += rate * Time.Delta) yield return faded(alpha);
            yield return wait_02;
            for (float alpha = 1; alpha > 0; alpha -= rate * Time.Delta) yield return faded(alpha);
            yield return Wait.NextFrame;
        }

        Wait faded(float alpha)
        {
            player_select_text.Color = player_select_text.Color.WithAlpha(alpha);
            return Wait.NextFrame;
        }
    }

    // ---- marks, and what the leader can do

    /// <summary>First those who can still be chosen, then the run.</summary>
    void lead_on()
    {
        if (!is_new_run) return;

        bool is_whole = !game.man_string.AsSpan(1, team_select_bool ? squad_slots : 1).Contains("");
        // Faces start at 1, so a 0 from FirstOrDefault means that nobody is left to choose. The
        // focus then goes to the start button, even if the squad still has gaps.
        int free = is_whole ? 0 : Enumerable.Range(1, kinds).FirstOrDefault(static face => can_be_chosen(hunter_kind.all[face - 1].name));
        Focus.LeadTo(free == 0 ? map_btn.Get<Button>()! : man_obj[free].button);

        static bool can_be_chosen(string kind) => owned_hunter(kind) != "" && !is_in_squad(kind);
    }

    /// <summary>
    /// Has to follow each change of game.man_string, as marks, empty places and focus are worked
    /// out from it and not updated by themselves.
    /// </summary>
    void select_btn_set()
    {
        lead_on();
        for (int face = 1; face <= kinds; face++) man_obj[face].is_chosen = is_in_squad(hunter_kind.all[face - 1].name);
        for (int slot = 1; slot <= squad_slots; slot++) figures[slot].is_empty = game.man_string[slot] == "";

        skill_info_obj.Active = synergy_info_obj.Active = skill_no_info_obj.Active = false;
        // The weapon panels describe a single leader, so they stay hidden without one and in a
        // hard run.
        if (game.man_1_string == "" || team_select_bool) return;

        hunter_record leader = hunter_record.parse(game.man_1_string);
        const char skill_class = '4', synergy_class = '5';
        // The first character of the weapon is its class, compared as a character. No weapon
        // counts as '0'; '3' shows the panel without a skill, '4' the skill, '5' the skill and the
        // synergy.
        char weapon_class = leader.weapon == "" ? '0' : leader.weapon[0];
        if (weapon_class < skill_class)
        {
            skill_no_info_obj.Active = true;
            skill_no_text.Caption = leader.kind == "girl_heal" ? "player_select_no_skill_string_heal" : "player_select_no_skill_string";
            return;
        }

        skill_info_obj.Active = true;
        skill_info_text.Say(() => $"{texts.of("skill")}\n{texts.of(leader.kind + "_skill")}");
        if (weapon_class != synergy_class) return;

        const int option_field = 5, special = 5;
        // Takes the sixth part between underscores and splits it at the slashes. A part
        // "a/b/c/d/e/f" gives six options and special picks "f"; with five options or a missing
        // part the synergy panel stays hidden.
        string[] options = leader.weapon.Split('_').ElementAtOrDefault(option_field)?.Split('/') ?? [];
        synergy_info_obj.Active = options.Length > special;
        if (options.Length <= special) return;

        synergy_info_text.Say(() =>
        {
            // Leaves its two lines in shared fields of texts, so they are read at once within the
            // same function.
            texts.item_option_special_weap_chk(leader.kind, options[special]);
            return texts.text_string_1 + "\n" + texts.text_string_2;
        });
    }

    // ---- looking at a hunter

    /// <param name="name">A kind of the roster, or a slot "1" to "5".</param>
    public void player_select_click(string name)
    {
        sounds.score_up_play();
        player_string_view_pop = name;
        // A name that parses as a number is a slot, anything else a kind. An empty slot does
        // nothing, while a kind the player lacks opens the explanation of how to get it.
        bool is_slot = int.TryParse(name, out int slot);
        string hunter = is_slot ? game.man_string[slot] : owned_hunter(name);
        if (hunter == "")
        {
            if (!is_slot) how_get_pop_open(name);
            return;
        }

        // Without a run to choose for, the hunters can only be looked at.
        bool can_join = !team_select_bool || !is_in_squad(name) && game.man_string[1..(squad_slots + 1)].Contains("");
        player_view_pop_in_btn.Object.Active = is_new_run && !is_slot && can_join;
        player_view_pop_out_btn.Object.Active = is_new_run && is_slot;
        bool has_answer = player_view_pop_in_btn.Object.Active || player_view_pop_out_btn.Object.Active;
        // Beside an answer the close button stands mirrored to the left; alone it moves to the
        // middle.
        player_view_pop.buttons[0].PlaceX = has_answer ? -player_view_pop_in_btn.PlaceX : 0;
        player_view_pop.open(hunter);
    }

    public void player_view_pop_close()
    {
        sounds.score_up_play();
        player_view_pop.hide();
    }

    void how_get_pop_open(string kind)
    {
        how_get_pop_obj.Active = true;
        skins.small_face_set(kind);
        how_get_face_Image.Picture = pictures.inven_face_sprite_script.sprite_img[skins.select_face_num];
        // A copy for the function below: select_face_num is shared, and a later small_face_set
        // would otherwise change whose text is shown.
        int shown = skins.select_face_num;
        how_get_name_text.Caption = words.hunter_key(shown);
        how_get_info_text.Say(() =>
        {
            texts.how_get_text_set(shown);
            return texts.achieve_string_2;
        });
    }

    public void how_get_pop_close()
    {
        sounds.score_up_play();
        how_get_pop_obj.Active = false;
    }

    // ---- choosing

    public void player_in()
    {
        gun_sounds.click_sound_play();
        // A hard run takes the first free slot from 1 to 5, and IndexOf gives -1 when there is
        // none, which the next check turns away. A normal run uses slot 1 and overwrites whoever
        // stood there.
        int slot = team_select_bool ? Array.IndexOf(game.man_string, "", 1, squad_slots) : 1;
        if (slot > 0 && !(team_select_bool && is_in_squad(player_string_view_pop)))
        {
            game.man_string[slot] = owned_hunter(player_string_view_pop);
            figures[team_select_bool ? slot : 0].appear(game.man_string[slot]);
            // Keeps the new leader from standing at the camp as well. A leader who was replaced
            // does not return there until campers_set draws again.
            camper_leaves(player_string_view_pop);
        }
        prompt_close();
        player_view_pop.hide();
        select_btn_set();
    }

    public void player_out()
    {
        sounds.score_up_play();
        // Only a slot can be emptied; when the view was opened for a kind, the parse fails and the
        // squad stays as it is.
        if (int.TryParse(player_string_view_pop, out int slot))
        {
            game.man_string[slot] = "";
            figures[slot].reset();
        }
        player_view_pop.hide();
        select_btn_set();
    }

    // ---- into the run

    public void battle_btn_click()
    {
        int needed = team_select_bool ? squad_slots : 1;
        if (game.man_string.AsSpan(1, needed).Contains(""))
        {
            sounds.warning_sound_play();
            StartRoutine(missed_corou());
            return;
        }
        // Further clicks are ignored while the squad is running off, or the run would be prepared
        // twice.
        if (start_routine.Running) return;

        sounds.dash_sound_play();
        sounds.item_equip_play();
        start_routine = StartRoutine(battle_btn_click_corou());
    }

    /// <summary>The empty places of a hard run's squad blink.</summary>
    IEnumerator<Wait> missed_corou()
    {
        for (int i = 0; i < 6; i++)
        {
            // The marks are on in steps 0, 2 and 4 and off in 1, 3 and 5, so they end switched
            // off.
            foreach (squad_figure figure in figures) figure.is_missed = i % 2 == 0;
            yield return wait_01;
        }
    }

    /// <summary>They run off to the right while the picture darkens.</summary>
    IEnumerator<Wait> battle_btn_click_corou()
    {
        const float run_speed = 1000;
        game.all_black_start();
        game.map_manager_map_script.man_select_string_map_change();
        game.m_bonus_manager_m_bonus_script.player_chk_m_bonus_set();
        // The squad is readied before the loop, so its levels and health are set by the time the
        // map opens.
        squad_ready();
        // In a hard run the five slots run; otherwise the leader does, together with the campers.
        squad_figure[] runners = team_select_bool ? figures[1..] : [figures[0], .. campers];
        foreach (squad_figure runner in runners) runner.run();
        // The darkening sets the length of the run: the map opens only once the black image is
        // fully opaque.
        while (game.all_black_obj_Image.Color.A < 1)
        {
            foreach (squad_figure runner in runners) runner.place.X += run_speed * Time.Delta;
            yield return Wait.NextFrame;
        }
        ui.canvas_open("map");
    }

    /// <summary>Everybody begins a run at level 1 and in full health.</summary>
    void squad_ready()
    {
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            hunter_script member = game.man_hunter_script[slot];
            // The level is reset for empty slots too; the rest needs a hunter. It comes before
            // hunter_state_set, and hp_max is read only after that call.
            member.man_lv = 1;
            if (game.man_string[slot] == "") continue;

            member.hunter_state_set(slot);
            member.hp_now = member.hp_max;
        }
        if (team_select_bool) game.map_manager_map_script.hunter_power_change();
    }
}

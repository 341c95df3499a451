/*
 * Runs the squad check from opening to closing. player_chk_pop_open notes which screen lies
 * beneath, holds a running battle, then fills one card per member and one tile per supply;
 * player_chk_pop_close uses those notes to put the former screen and game_state back. The stats
 * are not worked out here: they are copied from labels and flags that the inventory and supply
 * scripts fill for one member at a time, so each card must be read out before the next member is
 * set. synergy_pop_open shows a single member or supply in more detail.
 */
namespace Game;

/// <summary>
/// The squad check: how each member fares, the run's supplies and the squad's bonuses. It opens over the map, the squad
/// modes and a running battle, which it pauses.
/// </summary>
public sealed partial class player_chk_script : screen_script
{
    const int supply_slots = 8;
    const float synergy_above = 184, synergy_alone = 54;     // most supplies wake one hunter, some two
    const float synergy_height = 660, synergy_height_alone = 420;
    const int supply_cards = 10;                             // supplies follow the hunters in what can be looked at: 11 to 18

    /// <summary>The level of the supply whose text is looked up; 0 at all other times.</summary>
    public static int supply_get_count;

    // ---- set by the layout

    public SceneObject player_chk_pop = null!, synergy_pop_view_obj = null!;
    public Label team_lv_text = null!;
    /// <summary>
    /// Both arrays are one longer than needed, so that slots count from 1 as in the game's own
    /// arrays; index 0 stays null and must not be touched.
    /// </summary>
    readonly squad_card[] man_slot = new squad_card[squad_slots + 1];
    readonly supply_tile[] supplies = new supply_tile[supply_slots + 1];
    hunter_pop man_view = null!;
    Image synergy_window = null!;
    synergy_panel man_synergy = null!, supply_synergy = null!, supply_synergy_2 = null!;

    /// <summary>What it was opened over.</summary>
    bool chk_map_select_pop_open_bool, map_supply_chk_bool, holds_battle;

    static map_script map => game.map_manager_map_script;
    static supply_script run_supplies => game.supply_manager_supply_script;
    static save_squard_script saved_squads => game.save_squard_manager_save_squard_script;

    public override void FirstFrame()
    {
        player_chk_pop.Active = synergy_pop_view_obj.Active = revive_pop_obj.Active = player_map_get_chk_pop_obj.Active = false;
        man_view.hide();
    }

    // ---- opening and closing

    public void player_chk_pop_open()
    {
        // Has to be read before game_state is overwritten at the end of this method, or closing
        // could not tell that the supply screen was open.
        map_supply_chk_bool = game_state == states.map_supply || game.box_select_manager_script.map_supply_pop_obj.Active;
        bool is_run_screen = game_state is states.player_chk or states.save_squad_pop or states.map or states.map_select or states.map_supply;
        if (!ui.top_man_set[1].obj.Active && !is_run_screen) return;

        game.iron_dna_top_show(true);
        chk_map_select_pop_open_bool = map.map_select_pop.Active;
        map.map_select_pop.Active = false;
        if (!is_run_screen && game.inven_manager_inven_script.in_battle)
        {
            // Remembered so that closing lets go only of a battle that was held here. The hold
            // comes before the cards are filled, because man_slot_set looks at Time.Scale to
            // decide whether a fallen member may be offered a revival.
            holds_battle = true;
            ui.control_stop();
            ui.battle_hold(player_chk_pop);
        }

        team_lv_text.Text = game.team_lv.ToString();
        game.m_bonus_manager_m_bonus_script.player_chk_m_bonus_set();
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            // The leader's slot counts as filled even when its string is empty; the other slots
            // need a name.
            man_slot[slot].is_filled = slot == 1 || game.man_string[slot] != "";
            if (slot == 1 || game.man_string[slot] != "") man_slot_set(slot);
        }
        supply_set();
        synergy_pop_view_obj.Active = revive_pop_obj.Active = false;
        man_view.hide();
        player_chk_pop.Active = !ui.map_load_pop.Active;
        game_state = states.player_chk;
    }

    public void player_chk_pop_close()
    {
        player_chk_pop.Active = false;
        // The steps from here on may each set game_state, and the last one wins: first the map
        // selection, then the saved squads or the open mode, and at the very end the supply
        // screen. Moving them changes which screen the game believes it is on.
        if (chk_map_select_pop_open_bool)
        {
            map.map_select_pop.Active = true;
            game_state = states.map_select;
            map.map_select_skeleton_set();
        }
        if (saved_squads.save_squad_pop_obj.Active) game_state = states.save_squad_pop;
        else if (save_squard_script.open_mode is { } mode) mode.open();
        else map.map_rotation_particle_chk();
        if (map_supply_chk_bool) game_state = states.map_supply;
        if (!holds_battle) return;

        holds_battle = false;
        ui.battle_go_on();
        game.iron_dna_top_show(false);
    }

    // ---- the squad

    /// <summary>Fills the card of a member; also called for those whose values the ranking server wants to know.</summary>
    public void man_slot_set(int slot)
    {
        squad_card card = man_slot[slot];
        hunter_script member = game.man_hunter_script[slot];
        inven_script sheet = game.inven_manager_inven_script;
        // Must come before everything below: it makes the shared sheet show this member, and the
        // labels, the face number and plus_hp are read from that state afterwards.
        sheet.player_state_set(game.man_string[slot]);

        int face = skins.select_face_num;
        card.man_face.Picture = pictures.small_face_sprite_script.sprite_img[face];
        card.man_lv_text.Text = $"LV. {member.man_lv}";
        Label[] stats = [sheet.state_text_hp, sheet.state_text_atk, sheet.state_text_def, sheet.state_text_cri_rate, sheet.state_text_cri_atk, sheet.state_text_atk_speed, sheet.state_text_avoid_rate];
        for (int i = 0; i < stats.Length; i++) card.stats_text[i].Text = stats[i].Text;
        // Replaces the hit points just copied with the current ones of the run. While a mode
        // screen is open the sheet's own text stays.
        if (!game.is_mode_screen_open) card.stats_text[0].Text = hp_text(member, sheet);

        // Leaves its answer in synergy_item_get_bool and synergy_chk_bool, which hold for this
        // member only until the next call.
        run_supplies.synergy_bool_chk(game.man_string[slot], member.man_lv);
        card.synergy_supply_Image.Picture = pictures.supply_sprite_script.sprite_img[supply_kind.number_of(face)];
        card.supply.Active = run_supplies.synergy_item_get_bool;

        // Who has fallen can get up once in a run, but neither in a battle nor in a saved squad.
        bool has_fallen = member.hp_now <= 0 && !game.is_mode_screen_open && Time.Scale > 0;
        // A fallen member shows the die icon in place of the synergy sign. The revive button also
        // needs a revival left in man_revive_chk_int.
        card.synergy_obj.Active = run_supplies.synergy_chk_bool && !has_fallen;
        card.die_icon.Active = has_fallen;
        card.revive_btn.Active = has_fallen && game.man_revive_chk_int[slot] > 0;
        // There is one string for the whole squad, so each call overwrites it; whoever wants a
        // member's values has to take them before the next slot is set.
        if (ranking_dungeon_script.ranking_ready_chk_bool) ranking_dungeon_script.man_stat_select_string = plain(card);
    }

    static string hp_text(hunter_script member, inven_script sheet)
    {
        // Red comes first: 40 hit points with a limit of 40 are red even if the supply would turn
        // them green. Above the limit they are green once supply_plus_4_hp reaches 1, otherwise
        // white.
        string color = member.hp_now <= member.hp_red_int_chk ? "#ff0000" : supply_script.supply_plus_4_hp < 1 ? "#ffffff" : "#5DEC67";
        string bonus = sheet.plus_hp > 0 ? $"<color='#5DEC67'><size='17'> (+{sheet.plus_hp}%)</size></color>" : "";
        return $"<color='{color}'>{member.hp_now}</color><color='#777777'><size='17'> / {sheet.select_state_hp}</size></color>{bonus}";
    }

    /// <summary>Level and stats without colours, sizes and blanks; only the red of the badly hurt stays in.</summary>
    static string plain(squad_card card)
    {
        string text = string.Join('_', card.stats_text.Prepend(card.man_lv_text).Select(static label => label.Text));
        // A level of "LV. 12" and hit points of "40 / 200" begin the result as "LV.12_40/200".
        // Closing tags go as well, so the red opening tag is left without its end. A new colour or
        // size in hp_text has to be added to this list, or it stays in the text.
        foreach (string tag in (string[])["<color='#777777'>", "<color='#5DEC67'>", "<size='17'>", "</color>", "</size>", "<color='#ffffff'>", " "]) text = text.Replace(tag, "");
        return text;
    }

    // ---- the supplies

    void supply_set()
    {
        for (int slot = 1; slot <= supply_slots; slot++)
        {
            // With a supply_max_int of 5, slots 6 to 8 are locked. Content is set apart from the
            // lock, and a string that matches no supply clears the tile.
            supplies[slot].is_locked = slot > supply_script.supply_max_int;
            if (supply_kind.find(run_supplies.supply_get_string[slot]) is { } kind) supplies[slot].show(kind, run_supplies.supply_get_count[slot]);
            else supplies[slot].clear();
        }
    }

    // ---- a closer look

    /// <param name="num">A member, 1 to 5, or a supply, 11 to 18.</param>
    public void synergy_pop_open(int num)
    {
        sounds.score_up_play();
        if (num <= squad_slots)
        {
            man_view.open(game.man_string[num]);
            man_synergy.show(hunter_kind.face_of(hunter_record.kind_of(game.man_string[num])));
            return;
        }
        // Taking off 10 turns 13 into supply slot 3. An empty slot ends here, after the click has
        // been heard but before a window opens.
        if (supply_kind.find(run_supplies.supply_get_string[num - supply_cards]) is not { } kind) return;

        synergy_pop_view_obj.Active = true;
        supply_synergy.show(kind.number);
        // Looks for a second hunter whose supply is this same one. Faces count from 1, so the 0
        // that FirstOrDefault gives when nobody is found can't be mistaken for a face.
        int other = Enumerable.Range(1, hunter_kind.all.Count).FirstOrDefault(face => face != kind.number && supply_kind.number_of(face) == kind.number);
        supply_synergy_2.place.Active = other != 0;
        // With two hunters the window is 660 high and the first panel moves up to 184 to make
        // room; with one it shrinks to 420 and the panel sits at 54. Both values are set on each
        // opening, as the last supply may have needed the other form.
        synergy_window.Size = synergy_window.Size with { Y = other != 0 ? synergy_height : synergy_height_alone };
        supply_synergy.place.Get<Element>()!.PlaceY = other != 0 ? synergy_above : synergy_alone;
        if (other != 0) supply_synergy_2.show(other);
    }

    public void synergy_pop_close()
    {
        sounds.score_up_play();
        synergy_pop_view_obj.Active = false;
    }

    void man_view_close() => man_view.hide();
}

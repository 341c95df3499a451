namespace Showcase;

/// <summary>Looks whether a press did what the hand had meant, and whether what a victory promises has come.</summary>
public sealed partial class random_hands
{
    const int one_motion = 42;                               // frames between two presses that belong together
    const int answers_within = 8;                            // frames from a press to what it does, with the time that the pointer is held
    const int just_opened = 60;                              // nobody has read it yet

    string seen_before_press = "", seen_now = "", seen_first = "";
    Key[] pressed_before = [];
    Vector2 place_before;
    int pressed_at = -1000, shown_at;
    int doubt_until, skill_until;

    static bool is_skill(Key key) => key is Key.Space or Key.D1 or Key.D2 or Key.D3;

    /// <summary>A second press by the same key, or at the same place, belongs to what the first one was on.</summary>
    void doubt(Key[] pressed, Vector2 place)
    {
        string target = pressed.Length == 0 ? run_player.path(Focus.Reachable.LastOrDefault(button => button.Contains(place))?.Object) : "";
        seen_now = $"{target} {run_player.path(Focus.Cover?.Object)} {(pressed.Length == 0 ? "" : string.Join(' ', Focus.Reachable.Where(static button => button.Keys.Length > 0).Select(static button => button.Object.Name)))}";
        go_look(pressed, target);
        bool is_second = frame - pressed_at <= one_motion && (pressed.Length > 0 ? pressed.SequenceEqual(pressed_before) : pressed_before.Length == 0 && Vector2.Distance(place, place_before) < 2);
        bool is_doubtful = is_second && seen_now != seen_before_press;
        (doubt_until, seen_first) = is_doubtful ? (frame + answers_within, seen_before_press) : (0, "");
        if (Input.UsesPad && pressed.Any(is_skill) && game_state == states.battle) skill_until = frame + answers_within;
        (seen_before_press, pressed_before, place_before, pressed_at) = (seen_now, pressed, place, frame);
    }

    string state_seen = "";
    bool cards_seen, warned, fights_for_run;
    int cleared_seen;

    void doubts_look()
    {
        bool cards = game.box_select_manager_script.map_supply_pop_obj.Active;
        if (cards && !cards_seen) shown_at = frame;
        bool leaves = game_state != state_seen && game_state is states.battle_out or states.battle_clear_out && state_seen is states.battle or states.battle_out_pop;
        bool leaves_something = !ui_script.battle_clear_bool || street.Any(static loot => !loot.was_taken && is_dear(loot.name));
        if (leaves && leaves_something && fights_for_run)
        {
            if (frame <= skill_until) hit("lost", "a skill button of the pad has left the battle");
            else if (frame <= doubt_until) hit("lost", "the second of two presses has left the battle", seen_now);
        }
        if (!cards && cards_seen && frame - shown_at < just_opened && frame <= skill_until) hit("lost", "a skill button of the pad has closed the cards");
        if (game_state == states.map_load) warned = sees(texts.of("map_out_info_text"));
        if (cleared_seen > 0 && clear_map_int == 0 && state_seen == states.map_load && !warned) hit("lost", "the open run has ended without a word");
        fights_for_run = is_map_battle;
        (state_seen, cards_seen, cleared_seen) = (game_state, cards, clear_map_int);
    }

    static bool sees(string text) => Visuals.Canvases.Any(canvas => sees(canvas.Object, text));
    static bool sees(SceneObject place, string text) => place.Active && (place.Get<Label>()?.Text == text || place.Children.Any(child => sees(child, text)));

    /// <summary>Whatever cannot be undone asks for a press of its own.</summary>
    void spent_unasked(int gems, List<string> gone)
    {
        if (frame > doubt_until) return;

        if (gems > 0) hit("lost", $"the second of two presses has spent gems in {game_state}", $"{gems}; {seen_first} then {seen_now}");
        if (gone.Count > 0) hit("lost", $"the second of two presses has parted with something in {game_state}", $"{string.Join(' ', gone)}; {seen_first} then {seen_now}");
    }

    // ---- what a victory promises

    static readonly long patience = Time.ToTicks(12);        // game time

    bool won_seen, is_promised, is_hunter_promised;
    long promised_since, solved_since;

    void promises_look()
    {
        bool won = ui_script.battle_clear_bool && is_map_battle;
        if (won && !won_seen && game_state is states.battle or states.battle_out_pop or states.player_chk or states.inven)
        {
            string cell = map_script.map_select_string;
            is_hunter_promised = game.bg_obj_bg_manager is { hunter_call_obj.Active: true } && map_token.is_hunter(cell);
            is_promised = ui_script.clear_box_int != 0 || cell_kind.find(cell) is { use: cell_use.fight } kind && !kind.has(cell_trait.by_hand);
            promised_since = Time.GameTicks;
        }
        won_seen = won;

        box_select_manager offer = game.box_select_manager_script;
        if (ui.hunter_call_pop.Active || ui_script.friend_come_ing_bool) is_promised = is_hunter_promised = false;
        else if (ui.box_obj.Object.Active || offer.map_supply_pop_obj.Active || offer.stands.Skip(1).Any(static stand => stand.Object.Active)) is_promised = false;
        if (game_state is states.battle_clear_out or states.battle_out or states.map)
        {
            if (is_hunter_promised) hit("lost", "the squad has left without the hunter's offer");
            is_promised = is_hunter_promised = false;
        }
        if (is_promised && Time.GameTicks - promised_since > patience)
        {
            is_promised = false;
            hit("lost", $"nothing has come after the victory at {map_script.map_select_string.Split('_')[0]}");
        }

        // The lock is falling off, and cannot be closed any more.
        puzzle_script gate = game.puzzle_manager_puzzle_script;
        if (gate.puzzle_lock_set_obj.Active && !gate.puzzle_lock_close_btn.Active && solved_since == 0) solved_since = Time.GameTicks;
        if (ui_script.battle_clear_bool || game_state is states.battle_clear_out or states.battle_out or states.map && game.map_manager_map_script.canvas_map.Active) solved_since = 0;
        if (solved_since == 0 || Time.GameTicks - solved_since <= patience) return;

        solved_since = 0;
        hit("lost", "the gate stays shut behind its solved lock");
    }
}

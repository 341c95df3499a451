namespace Showcase;

/// <summary>What the hands can do, and how.</summary>
public sealed partial class random_hands
{
    const int held = 3;                                      // frames

    internal static readonly Key[] keys = [Key.Escape, Key.Escape, Key.Enter, Key.Enter, Key.E, Key.E, Key.Space, Key.B, Key.Tab, Key.D1, Key.D2, Key.D3];

    /// <summary>Each does all that its key means.</summary>
    internal static readonly (string name, Key[] keys)[] pad_buttons = [("A", [Key.Space]), ("B", [Key.D3, Key.Back]), ("B", [Key.D3, Key.Back]), ("X", [Key.D1]), ("start", [Key.Escape])];

    /// <summary>What a hand finds without looking: pause, bag, squad check.</summary>
    internal static readonly string[] always_there = ["pause", "inven", "top_hp/man_1", "bag", "team"];

    Key[] last_keys = [];                                    // what was pressed last; none: the pointer
    Vector2 last_place;

    void act(hand_move move)
    {
        deeds.Add($"{frame / 60.0:0.00} s in {game_state}{(ui_script.battle_clear_bool ? " won" : "")}: {move}");
        switch (move.deed)
        {
            case hand_deed.again: press_again(); break;
            case hand_deed.key: press(keys[move.choice % keys.Length]); break;
            case hand_deed.key_twice:
                press(keys[move.choice % keys.Length]);
                frames_pass(move.gap - held);
                press_again();
                break;
            case hand_deed.pad: press_pad(pad_buttons[move.choice % pad_buttons.Length].keys); break;
            case hand_deed.button: tap(find(always_there[move.choice % always_there.Length])); break;
            case hand_deed.tap: tap(any(move.choice)); break;
            case hand_deed.tap_twice:
                if (!tap(any(move.choice))) break;
                frames_pass(move.gap - held);
                press_again();
                break;
            case hand_deed.look_away: look_away(); break;
            case hand_deed.kill: kill(); break;
        }
        saves_look();
    }

    void frames_pass(int count)
    {
        for (; count > 0; count--) one_frame();
    }

    static Button? find(string name) => Focus.Reachable.FirstOrDefault(button => run_player.path(button.Object).EndsWith("/" + name, StringComparison.Ordinal));

    /// <summary>Buttons of a kind, such as the slots of a bag, count as one: else nobody would ever find the one that sells.</summary>
    /// <param name="stays">Nothing that leads back.</param>
    static Button? any(int choice, bool stays = false)
    {
        var kinds = Focus.Reachable.Where(button => allowed(button) && !(stays && leads_back(button))).GroupBy(static button => button.Object.Name.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9')).ToArray();
        if (kinds.Length == 0) return null;

        Button[] alike = [.. kinds[choice % kinds.Length]];
        return alike[choice / kinds.Length % alike.Length];
    }

    static bool leads_back(Button button) => button.Keys.Contains(Key.Escape);

    /// <summary>What is written there is meant: whoever confirms that the save is to go has lost nothing by impatience.</summary>
    static bool allowed(Button button) => !run_player.path(button.Object).Contains("option", StringComparison.Ordinal) && !button.Object.Name.Contains("option", StringComparison.Ordinal);

    void press(params Key[] pressed)
    {
        last_keys = pressed;
        foreach (Key key in pressed) Input.Press(key);
        frames_pass(held);
        foreach (Key key in pressed) Input.Release(key);
        frames_pass(1);
    }

    void press_pad(Key[] pressed)
    {
        Input.UsesPad = true;
        press(pressed);
        Input.UsesPad = false;
    }

    bool tap(Button? button)
    {
        if (button == null) return false;

        last_keys = [];
        last_place = button.Middle;
        press_place();
        return true;
    }

    void press_again()
    {
        if (last_keys.Length > 0) press(last_keys);
        else press_place();
    }

    void press_place()
    {
        Input.Pointer = last_place;
        Input.PointerDown = true;
        frames_pass(held);
        Input.PointerDown = false;
        frames_pass(1);
    }

    /// <summary>As the window does it: no frame passes meanwhile, and all keys are let go.</summary>
    static void look_away()
    {
        Simulation.LoseFocus();
        foreach (Key key in Enum.GetValues<Key>()) Input.Release(key);
        Input.PadMove = Input.PadAim = default;
        Simulation.GainFocus();
    }

    // ---- what any hand has pressed

    static readonly Key[] watched = [Key.Escape, Key.Enter, Key.E, Key.Space, Key.D1, Key.D2, Key.D3];
    Key[] down = [];
    bool pointer_down;

    /// <summary>Before the frame that answers it.</summary>
    void see_press()
    {
        Key[] now = [.. watched.Where(Input.IsHeld)], pressed = [.. now.Except(down)];
        down = now;
        if (pressed.Length > 0) pressed_by(pressed, last_place);
        if (Input.PointerDown && !pointer_down) pressed_by([], Input.Pointer);
        pointer_down = Input.PointerDown;
    }

    void pressed_by(Key[] keys, Vector2 place)
    {
        if (Scenes.Current == "main")
        {
            doubt(keys, place);
            press_look();
        }
        if (acts) return;

        (last_keys, last_place) = (keys, place);
        cue(hand_cue.press);
    }
}

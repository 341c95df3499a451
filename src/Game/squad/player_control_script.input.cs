namespace Game;

/// <summary>Keys, mouse and pad move the same two sticks as a finger does.</summary>
public sealed partial class player_control_script
{
    const float upright = 0.01f;                             // a stick that points exactly up would not count as steered
    const float pad_fires = 0.3f;
    const float drag = 60;                                   // a click may tremble

    static bool knows_keys;                                  // has steered with them, and will find them again
    static bool drags_sticks;                                // has no finger, but moves the mouse like one
    Vector2? pressed_at;
    bool keys_steer, hand_fires;

    /// <summary>Also read before every physics step, so that a key is answered in the frame in which it is pressed.</summary>
    void read_sticks()
    {
        bool is_in_sight = Focus.Cover == null;
        if (is_in_sight) Focus.GiveWay(fights: true);
        bool has_hands = is_in_sight && game.control_ui.Active;              // a popup takes the sticks away, and the keys with them
        Vector2 keys = has_hands ? Input.Move : Vector2.Zero;
        if (keys != Vector2.Zero) walk_goal = null;
        steer_by_keys(keys == Vector2.Zero ? way_by_click() : keys);
        aim_by_hand(has_hands);

        Vector2 move = variableJoystick.Value, aim = variableJoystick_shot.Value;
        (horizon_joystick_float, vertical_joystick_float) = (move.X, move.Y);
        (horizon_joystick_float_shot, vertical_joystick_float_shot) = (aim.X, aim.Y);
        if (walks_home) (horizon_joystick_float, vertical_joystick_float) = (0, MathF.Abs(leader.Object.Y) <= 10 ? 0 : -MathF.Sign(leader.Object.Y));
    }

    /// <summary>Drawn sticks are for those who drag them; to all others they would only hide the fight, and catch the mouse.</summary>
    void drawn_sticks_chk()
    {
        if (Input.PointerPressed) pressed_at = Input.Pointer;
        knows_keys |= keys_steer && walk_goal == null;
        drags_sticks = !knows_keys && (drags_sticks || Input.PointerDown && pressed_at is { } at
            && variableJoystick.Contains(at) && Vector2.Distance(at, Input.Pointer) > drag);
        bool are_drawn = Input.UsesTouch || drags_sticks;
        if (are_drawn && !variableJoystick.IsOnScreen) variableJoystick.dummy_show();
        variableJoystick.IsOnScreen = variableJoystick_shot.IsOnScreen = are_drawn;
    }

    /// <summary>Whatever is still held when the next battle begins counts from its first step on.</summary>
    void hands_off()
    {
        steer_by_keys(Vector2.Zero);
        aim_by_hand(has_hands: false);
    }

    void steer_by_keys(Vector2 way)
    {
        bool steers = way != Vector2.Zero;
        if (steers)
        {
            if (walk_goal == null) Input.UsesTouch = false;
            if (!keys_steer) variableJoystick.PointerDown(null);
            if (way.X == 0) way.X = leader.faces_right ? upright : -upright;
            variableJoystick.Feed(way);
        }
        else if (keys_steer) variableJoystick.PointerUp();
        keys_steer = steers;
    }

    void aim_by_hand(bool has_hands)
    {
        bool by_pad = Input.PadAim.Length() > pad_fires, by_mouse = (Input.PointerDown || Input.PointerPressed) && !Input.PointerTaken && walk_goal == null;
        bool by_key = Input.IsHeld(Key.F);                   // as a finger that only presses: the squad picks its target itself
        bool fires = has_hands && (by_pad || by_mouse || by_key);
        if (fires)
        {
            if (!hand_fires) variableJoystick_shot.PointerDown(null);
            variableJoystick_shot.Feed(by_pad ? Input.PadAim : by_mouse ? toward_mouse() : Vector2.Zero);
        }
        else if (hand_fires) variableJoystick_shot.PointerUp();
        hand_fires = fires;
    }

    /// <summary>Where on the street the mouse points.</summary>
    Vector2 mouse_place => battle_camera.FromViewport(Input.Pointer / View.Size + new Vector2(0.5f));

    /// <summary>From the barrel of the shooter (the leader's, or the car's gun) to the mouse.</summary>
    Vector2 toward_mouse()
    {
        Vector3 barrel = driving_bool ? car_gun_point_angle.WorldPosition : leader.gun_point_angle.WorldPosition;
        Vector2 way = mouse_place - new Vector2(barrel.X, barrel.Y);
        return way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(way);
    }
}

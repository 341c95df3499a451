namespace Game;

/// <summary>A reward that pops up, falls back and flies to its counter. On the map each is worth one, once.</summary>
public sealed class map_car_drop : SceneScript
{
    const float pop_speed = 12, gravity = 50, pull = 70;     // units a frame, and how they change a second
    const float near = 10;

    string gold_iron_chk_string = "";
    Vector3 target_pos;
    float target_y_pos;

    /// <summary>Its worth has not been credited yet.</summary>
    internal bool is_owed { get; private set; }

    static bool stands_still => Time.Scale == 0 && game_state != states.inven;

    /// <summary>Sends it from its holder's place to a counter.</summary>
    /// <param name="state">"map" credits one on arrival; with any other the sender has credited it.</param>
    public void item_drop(float x, float y, float z, string what, string state)
    {
        hide_obj();
        target_pos = new(x, y, z);
        gold_iron_chk_string = what;
        is_owed = state == "map";
        Object.Active = true;
        Object.Position = Vector3.Zero;
        Object.Scale = new(state == "map" ? 1 : 2);
        target_y_pos = 5 * Rng.LooksRange(3, -7);
        if (Object.ActiveInHierarchy) StartRoutine(item_drop_corou());
        else hide_obj();                                     // nobody is looking any more
    }

    public void hide_obj()
    {
        Object.Active = false;
        credit();
    }

    /// <summary>Whatever hides it, a screen above it too, must not cost the player anything.</summary>
    protected override void Hidden() => credit();

    void credit()
    {
        if (!is_owed) return;

        is_owed = false;
        credit(gold_iron_chk_string, 1);
    }

    public static void credit(string what, int count)
    {
        if (count == 0) return;

        switch (what)
        {
            case "gold": game.gold_plus(count); break;
            case "iron": game.iron_plus(count); break;
            case "dna": game.dna_plus(count); break;
            case map_token.hint_kind: game.puzzle_manager_puzzle_script.puzzle_hint_first_get(); break;
        }
    }

    IEnumerator<Wait> item_drop_corou()
    {
        float drift = Rng.LooksRange(-200, 200);
        for (float rise = pop_speed; rise > 0;)
        {
            if (!stands_still)
            {
                rise -= gravity * Time.RealDelta;
                Object.Position += new Vector3(drift * Time.RealDelta, rise, 0);
            }
            yield return Wait.NextFrame;
        }
        yield return Wait.RealSeconds(0.1);

        for (float fall = 0; Object.Y > target_y_pos;)
        {
            if (!stands_still)
            {
                fall += gravity * Time.RealDelta;
                Object.Position += new Vector3(drift * Time.RealDelta, -fall, 0);
            }
            yield return Wait.NextFrame;
        }
        yield return Wait.RealSeconds(0.1);

        Vector3 start = Object.WorldPosition;
        for (float speed = 0; !has_arrived; speed += pull * Time.RealDelta)
        {
            Object.WorldPosition = Ease.Step(start, target_pos, speed * speed);
            yield return Wait.NextFrame;
        }
        hide_obj();
    }

    bool has_arrived => gold_iron_chk_string == map_token.hint_kind ? Object.WorldPosition.X < target_pos.X + near : Object.WorldPosition.Y > target_pos.Y - near;
}

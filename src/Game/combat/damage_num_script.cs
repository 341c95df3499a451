/*
 * Shows one damage number or caption and animates it frame by frame. damage_script clones a fixed
 * set of these labels, calls first_set on each and hands them out in turn through damage_start.
 * That call sets text and size, asks numbers_room for a free place and makes the label active;
 * Frame then scales and lifts it until hide_obj. Active doubles as the mark that a label is in
 * use.
 */
namespace Game;

/// <summary>One floating number: it swells, settles, holds and shrinks to nothing while it rises ever slower.</summary>
public sealed class damage_num_script : SceneScript
{
    const float scatter = 12, depth = -150;
    const float letter_width = 10, line_height = 19;         // halves
    const float rise_start = 0.33f, rise_brake = 0.016f, rise_end = 0.05f, rise_unit = 20;
    const float seconds_after_rise = 0.3f;

    // By frame: how much larger than at the start the label is. After the last one it is gone.
    static readonly float[] swelling =
        [0.9f, 1.5f, 1.8f, 1.9f, 1.8f, 1.5f, 0.9f, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, -0.15f, -0.35f, -0.6f, -0.9f, -1.25f];

    public Label damage_text = null!;                        // set by the scene

    Vector3 scale_origin, scale_shown;
    float y_pos_speed_mod, hide_time;
    /// <summary>
    /// Index into swelling; it counts frames, not time.
    /// </summary>
    int frame;

    /// <summary>Half of the width and height that it takes up.</summary>
    public Vector2 room { get; private set; }

    /// <summary>Where it began. All rise alike, so those that begin apart stay apart.</summary>
    public Vector2 home { get; private set; }

    /// <summary>
    /// Must run once before the first damage_start, while the scale is still that of the template,
    /// because swell overwrites it.
    /// </summary>
    public void first_set()
    {
        scale_origin = Object.Scale;
        hide_obj();
    }

    public void damage_start(int damage, Vector3 position, float size_y, string damage_color_string)
    {
        // A label that is still showing keeps its number, and the new request is dropped.
        if (Object.Active || game_state != states.battle) return;

        caption_set(damage, damage_color_string);
        Vector2 place = new(position.X + Rng.LooksRange(-scatter, scatter), position.Y + Rng.LooksRange(-scatter, scatter) + size_y);
        // caption_set has to come first, since it sets the room that the search for a place uses.
        home = numbers_room.find(this, place, room);
        Object.Position = new(home, depth);
        y_pos_speed_mod = rise_start;
        hide_time = 0;
        frame = 0;
        Object.Active = true;
        swell();
    }

    void caption_set(int damage, string kind)
    {
        switch (kind)
        {
            case "yellow": set(0, color_yellow, number(damage)); break;
            case "red": set(0, color_red, number(damage)); break;
            case "heal": set(critical, color_green, "+" + number(damage)); break;
            case "avoid": set(critical, color_blue, "DODGE !"); break;
            case "moveup": set(headshot, color_blue, "MOVE SPD"); break;
            case "skill_shot": set(headshot, color_blue, "SKILL SHOT"); break;
            case "speed": set(headshot, color_orange, "SHOT SPD"); break;
            case "power": set(headshot, color_orange, "POWER UP"); break;
            case "friend_lvup": set(headshot, color_orange, "LEVEL UP"); break;
            case "orange":
                set(critical, color_orange, "CRITICAL\n" + number(damage));
                sounds.crishot_play();
                break;
            case "headshot":
                set(headshot, color_red, "HEAD SHOT!");
                sounds.headshot_play();
                break;
            default: scale_shown = scale_origin; break;
        }
    }

    const float critical = 0.2f, headshot = 0.5f;

    void set(float larger, Color color, string text)
    {
        scale_shown = scale_origin + new Vector3(larger);
        damage_text.Color = color;
        damage_text.Text = text;
        // Width comes from the first line only. "125" takes half sizes of 30 and 19; a critical
        // hit takes 80 and 38, from the eight letters of its first line.
        int line = text.IndexOf('\n');
        room = line < 0 ? new(letter_width * text.Length, line_height) : new(letter_width * line, 2 * line_height);
    }

    // Battles show the same small numbers again and again.
    static readonly string?[] known_numbers = new string?[2000];
    /// <summary>
    /// The cast turns a negative value into a huge one, so a single comparison keeps both negative
    /// and large numbers out of the cache. Texts are made on first use and shared by all labels.
    /// </summary>
    static string number(int value) => (uint)value < known_numbers.Length ? known_numbers[value] ??= value.ToString() : value.ToString();

    void swell()
    {
        // Past the end of the table the width becomes 0, so the label is invisible even if Frame
        // has not hidden it yet.
        float larger = frame < swelling.Length ? swelling[frame] : -scale_shown.X;
        Object.Scale = new(scale_shown.X + larger, scale_shown.Y + larger, scale_shown.Z);
    }

    public override void Frame()
    {
        if (Time.Delta == 0) return;

        frame++;
        swell();
        // The speed falls from 0.33 by 0.016 a frame, which gives 18 steps and a rise of about 64
        // units. After that, or when the battle stops, hide_time starts to count; once it is above
        // 0 the label does not rise again, and it is hidden after 0.3 seconds.
        if (hide_time == 0 && game_state == states.battle && y_pos_speed_mod >= rise_end)
        {
            y_pos_speed_mod -= rise_brake;
            Object.Y += y_pos_speed_mod * rise_unit;
        }
        else if ((hide_time += Time.Delta) >= seconds_after_rise) hide_obj();
    }

    public void hide_obj() => Object.Active = false;
}

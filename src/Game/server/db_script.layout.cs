/*
 * Builds the bonus windows and the popups for an already owned hunter, a review, the support's
 * memo, a taken name and errors. lay_out gives the popups the methods their buttons call and keeps
 * the objects in fields which other methods switch on and off. Both calendars make a card with
 * bonus_card and add button and stamp with take_and_stamp, whose results go into arrays indexed
 * from 1. lay_out must run before FirstFrame and the show methods, which use these fields without
 * a null check.
 */
namespace Game;

/// <summary>The calendar of the login bonus, the strip of the welcome bonus, and what the server has to say.</summary>
public sealed partial class db_script
{
    // Icon and amount of every day and step; two icons stand side by side.
    static readonly string[][] day_icons =
        [[], ["ticket_item"], ["gem"], ["ticket_drone"], ["gold", "iron"], ["gem"], ["ticket_item"], ["gem"], ["ticket_item", "ticket_drone"], ["ticket_drone"], ["gem"]];

    /// <summary>
    /// game.option_option_script must be set by now, because the name popup binds its button to
    /// that object at once.
    /// </summary>
    public override void lay_out(Canvas canvas)
    {
        Canvas bonuses = layer("day_bonuses", layers.window);
        day_bonus_layout(bonuses);
        day_welcome_layout(bonuses);

        (day_welcome_gem_alt_pop, Image owned) = pop(canvas, "day_welcome_gem_alt_pop", 600, 380, "", new choice("confirm_string", "green", day_welcome_gem_alt_pop_close, Key.Enter, Key.Escape));
        owned.Image("gem", "icons/currency/gem", -70, 100, 90, 90);
        day_welcome_gem_alt_pop_gem_text = owned.Label("gems", "", 50, 100, 160, 70, 44, color: cream);
        owned.Caption("day_welcome_text_alter", 0, -5, 520, 90, 25, wraps: true);

        (review_pop_obj, Image review) = pop(canvas, "review_pop", 680, 360, "", new("close_string", "blue", review_pop_close, Key.Escape), new("review_btn_text", "green", review_pop_click, Key.Enter));
        message(review, "review_info_text", 44);

        (restore_memo_pop, Image memo) = pop(canvas, "restore_memo_pop", 700, 400, "", new choice("confirm_string", "green", restore_memo_pop_close, Key.Enter, Key.Escape));
        memo.Image("icon", "icons/menu/mail", 0, 130, 80, 80).KeepsShape = true;
        restore_memo_text = memo.Label("text", "", 0, 6, 620, 150, 25, wraps: true);
        restore_memo_text.RichText = false;

        (name_taken_pop, Image name) = pop(canvas, "name_taken_pop", 700, 360, "name_taken_title",
            new("name_taken_choose_text", "green", game.option_option_script.nickname_btn_click, Key.Enter), new("player_name_next_btn_text", "blue", name_taken_pop_close, Key.Escape));
        message(name, "name_taken_text", 30);

        (error_pop, Image window) = pop(canvas, "error_pop", 700, 300, "", new choice("confirm_string", "blue", error_pop_close, Key.Escape, Key.Enter));
        window.Image("icon", "icons/symbol/alert", 0, 88, 76, 76);
        error_pop_text = window.Label("text", "", 0, 6, 620, 90, 26, wraps: true);
    }

    void day_bonus_layout(Canvas canvas)
    {
        (day_bonus_pop, Image window) = screen(canvas, "day_bonus_title", day_bonus_pop_close, 1130, 590);
        closes_by_enter(window);
        foreach ((int i, float x, float y) in Layout.Grid(login_days, 5, 212, 226))
        {
            // The grid counts from 0, days from 1; the empty first entry of day_icons lets the day
            // be the index there too.
            int day = i + 1;
            Image card = bonus_card(window, $"day_{day}", x, y - 4, 200, 214, $"day_bonus_text_{day}", day_icons[day]);
            card.Label("number", day.ToString(), -76, 82, 40, 36, 24, color: cream);
            (day_btn[day], day_get_icon[day]) = take_and_stamp(card, day_get_click, day);
        }
        day_pop_left_time = window.Label("left_time", "", 0, -262, 700, 32, 21, color: quiet);
    }

    void day_welcome_layout(Canvas canvas)
    {
        const float step_width = 250;
        (day_welcome_pop, Image window) = screen(canvas, "day_welcome_title", day_welcome_close, 1130, 500);
        closes_by_enter(window);
        day_welcome_contents = window.Scroll("steps", 0, 6, 1070, 340, welcome_steps * step_width + 10, 340);
        for (int step = 1; step <= welcome_steps; step++)
        {
            // The hunters come with the second and the seventh step.
            string caption = step switch { 2 => "day_welcome_text_3", 3 => "day_welcome_text_2", _ => $"day_welcome_text_{step}" };
            // Centres the strip on 0: with eight steps the middle is 4.5, so step 1 lies at -875
            // and step 8 at 875. Dividing by 2f keeps the half that whole numbers would lose.
            float x = (step - (welcome_steps + 1) / 2f) * step_width;
            // Steps 2 and 7 pass no icons and get a face below instead; both must agree with
            // welcome_grant.
            Image card = bonus_card(day_welcome_contents.Content, $"step_{step}", x, 0, 238, 320, caption, step is 2 or 7 ? [] : ["gem"]);
            int face = step switch { 2 => hunter_kind.face_of("man_machinegun"), 7 => hunter_kind.face_of("man_flame"), _ => 0 };
            if (face > 0) card.Image("face", $"icons/faces/{face:00}", 0, 70, 132, 132);
            (day_btn_welcome[step], day_get_icon_welcome[step]) = take_and_stamp(card, day_welcome_click, step);
        }
        day_welcome_left_time = window.Label("left_time", "", 0, -210, 700, 34, 21, color: quiet);
    }

    /// <summary>Once there is nothing left to take.</summary>
    static void closes_by_enter(Image window) => window.Object.Find("close")!.Get<Button>()!.Keys = [Key.Escape, Key.Enter];

    static Image bonus_card(Element parent, string name, float x, float y, float width, float height, string caption, string[] icons)
    {
        Image card = parent.Image(name, "ui/panel/slot", x, y, width, height);
        prizes(card, icons, height * 0.23f, height * 0.39f);
        // Shares of the height let one method serve both sizes: the caption sits 17 below the
        // middle of a day card 214 high and 26 below that of a step card 320 high.
        card.Caption(caption, 0, -height * 0.08f, width - 16, 54, 20, wraps: true);
        return card;
    }

    static (SceneObject button, SceneObject stamp) take_and_stamp(Image card, Action<int> take, int number)
    {
        // The middle lies 36 above the card's lower edge, which leaves 9 under a button 54 high.
        // Enter can serve them all because the show methods leave at most one take button active
        // in a calendar.
        Button button = card.Button("take", "ui/button_green/normal", null, 0, 36 - card.Size.Y / 2, card.Size.X - 40, 54, "ad_pop_supply_ok_btn_text", 23, keys: Key.Enter);
        button.Bind(take, number);
        Image stamp = card.Image("stamp", "icons/symbol/check", 0, card.Size.Y * 0.2f, 40, 40);
        // The animation of a day's stamp ends at this same scale, so it looks alike just earned or
        // on a later opening.
        stamp.Object.Scale = new(2.2f);
        return (button.Object, hidden(stamp));
    }
}

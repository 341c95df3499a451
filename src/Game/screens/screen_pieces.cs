namespace Game;

/// <summary>
/// What all screens are made of, so that a window, a price or a way back looks and works the same everywhere. Texts
/// are keys of content/texts.
/// </summary>
public static class screen_pieces
{
    /// <summary>A button at the foot of a window.</summary>
    /// <param name="look">green for what the window is there for, blue to go back, orange to sell, red for what cannot be undone.</param>
    public readonly record struct choice(string caption, string look, Action click, params Key[] keys);

    // ---- windows

    /// <summary>A hidden screen that leaves room for the money above it. Escape and the cross close it.</summary>
    /// <param name="room">The part of stages/rooms that it stands in; without one, what was there before stays in sight.</param>
    public static (SceneObject place, Image window) screen(Canvas canvas, string title, Action close, float width = 1220, float height = 606, string room = "")
    {
        Image cover = canvas.Cover(title, palette.shade);
        Image window = window_in(room, cover, -38, width, height);
        title_strip(window, title);
        close_button(window, close);
        return (hidden(cover), window);
    }

    static readonly string[] rooms = ["market", "garage", "hangar", "tent"];

    /// <summary>Has painted what one can go to from the camp: first the zones, then the rooms and what hangs in them.</summary>
    public static void rooms_expect()
    {
        foreach (Picture zone in pictures.zone_card_sprite_script.sprite_img[1..]) Pictures.Expect(zone);
        Pictures.Expect(Pictures.Find("stages/camp/scene"));         // where the hunters of a run are chosen
        foreach (string room in rooms) Pictures.Expect(Pictures.Find($"stages/rooms/{room}"));
        foreach (string corner in (ReadOnlySpan<string>)["portrait", "camp", "evening", "ruin"]) Pictures.Expect(Pictures.Find($"stages/corner/{corner}"));
    }

    /// <summary>In a room a window is of glass.</summary>
    public static Image window_in(string room, Image cover, float y, float width, float height)
    {
        if (room == "") return cover.Panel("window", 0, y, width, height);

        cover.Image("room", $"stages/rooms/{room}", color: palette.room);
        return cover.Panel("window", 0, y, width, height, "ui/panel/pane");
    }

    /// <summary>A hidden window over a dark cover, with what the player can answer at its foot.</summary>
    public static (SceneObject pop, Image window) pop(Canvas canvas, string name, float width, float height, string title = "", params choice[] choices)
    {
        Image cover = canvas.Cover(name, palette.shade);
        Image window = cover.Panel("window", 0, 0, width, height);
        if (title != "") title_strip(window, title);
        footer(window, choices);
        return (hidden(cover), window);
    }

    /// <summary>A popup that tells of a defeat, with room for so much text between picture and buttons.</summary>
    public static (SceneObject pop, Image window) lost_pop(Canvas canvas, string name, string title, float words, params choice[] choices)
    {
        (SceneObject place, Image window) = pop(canvas, name, 620, 354 + words, title, choices);
        window.Object.Find("title")!.Get<Image>()!.Picture = Pictures.Find("ui/panel/title_lost");
        window.Image("scene", "ui/lost/scene", 0, 36 + words / 2, 540, 172);
        return (place, window);
    }

    /// <summary>A hidden window that a script lets rise into sight. Its cover reaches far above and below it.</summary>
    public static (Element place, Image window) rising_pop(Canvas canvas, string name, float y, float width, float height)
    {
        Element place = canvas.Group(name, 0, y);
        hidden(place);
        place.Cover("cover", palette.shade).Size = new(View.Size.X * 2, View.Height * 5);
        return (place, place.Panel("window", 0, 0, width, height));
    }

    /// <summary>Ways back stand on the left, whatever their order: what is there to be pressed is always found on the right.</summary>
    public static Button[] footer(Element window, params choice[] choices)
    {
        const float widest = 230, gap = 24;
        float width = Math.Min(widest, (window.Size.X - 60) / Math.Max(choices.Length, 1) - gap);
        var buttons = new Button[choices.Length];
        int[] places = [.. Enumerable.Range(0, choices.Length).OrderBy(i => choices[i].look != "blue")];
        foreach ((int place, float x, _) in Layout.Grid(choices.Length, Math.Max(choices.Length, 1), width + gap))
        {
            int i = places[place];
            choice choice = choices[i];
            if (choices.Length == 1 && !choice.keys.Contains(Key.Enter)) choice = choice with { keys = [.. choice.keys, Key.Enter] };
            buttons[i] = window.Button(choice.caption, $"ui/button_{choice.look}/normal", choice.click, x, 78, width, 72, choice.caption, 27, Anchor.Bottom, choice.keys);
        }
        return buttons;
    }

    public static Label title_strip(Element window, string title)
    {
        Image strip = window.Image("title", "ui/panel/title", 0, -6, Math.Min(window.Size.X - 80, 420), 62, Anchor.Top);
        // What breaks on a small button stands in one line here; only Japanese captions do, and they need no blank.
        Label text = strip.Label(title, "", 0, 3, strip.Size.X - 40, 42, 30);
        text.Say(() => Captions.Find(title).Replace("\n", ""));
        return text;
    }

    /// <summary>What a button with an icon is called. A second line reaches up over the icon.</summary>
    public static void name_below(Button button, string caption, float bottom, float size) =>
        button.Caption(caption, 0, bottom + size, button.Size.X - 14, 2 * size, size).VerticalAlign = VerticalAlign.Bottom;

    public static Button close_button(Image window, Action close)
    {
        Button button = cross(window, close);
        button.Keys = [Key.Escape];
        return button;
    }

    /// <summary>Closes a part of a window, which leaves Escape to the whole.</summary>
    public static Button cross(Image part, Action close)
    {
        const float size = 44, inset = 30;
        return part.Button("close", "icons/symbol/close", close, -inset, -inset, size, size, anchor: Anchor.TopRight);
    }

    /// <summary>For windows in which gems are spent: the keys begin at the way back, so that Enter alone never pays.</summary>
    public static void lead_back(SceneObject window) => Focus.LeadTo(way_back(window)!);

    static Button? way_back(SceneObject place) => place.Get<Button>() is { } button && button.Keys.Contains(Key.Escape) ? button
        : place.Children.Select(way_back).FirstOrDefault(static found => found != null);

    /// <summary>The question or explanation in the middle of a popup.</summary>
    public static Label message(Image window, string caption, float y = 36, float size = 26) =>
        window.Caption(caption, 0, y, window.Size.X - 80, window.Size.Y - 190, size, wraps: true);

    // ---- small things

    /// <summary>Two buttons in one place: each shows a state, and a tap on it brings the other one.</summary>
    public static (SceneObject on, SceneObject off) one_switch(Button on, Button off)
    {
        on.SwitchWith(off);
        return (on.Object, off.Object);
    }

    public static SceneObject hidden(Element element) => hidden(element.Object);

    public static SceneObject hidden(SceneObject place)
    {
        place.Active = false;
        return place;
    }

    /// <summary>How much there is of a currency, or what something costs.</summary>
    /// <param name="money">gold, iron, dna, stone or gem.</param>
    public static (SceneObject place, Label text) counter(Element parent, string money, float x, float y, Vector2? anchor = null)
    {
        Image back = parent.Image($"{money}_total", "ui/panel/glass", x, y, 168, 44, anchor);
        back.Image("icon", $"icons/currency/{money}", -68, 1, 42, 42).KeepsShape = true;
        Label amount = back.Label("text", "0", 16, 1, 112, 36, 24, Align.Right);
        amount.Rolls = true;
        return (back.Object, amount);
    }

    static readonly Dictionary<string, Color> prize_light = new()
    {
        ["gold"] = Color.Hex("#ffc040"), ["iron"] = Color.Hex("#9fb4e8"), ["gem"] = Color.Hex("#b860ff"), ["stone"] = Color.Hex("#3fe0c0"),
        ["dna"] = Color.Hex("#ff7ab0"), ["ticket_item"] = Color.Hex("#ff8a3c"), ["ticket_drone"] = Color.Hex("#4fa8ff"),
    };

    /// <summary>What can be won, in a light of its own colour; several stand side by side.</summary>
    public static void prizes(Image cell, string[] kinds, float y, float size)
    {
        if (kinds.Length > 1) size *= 0.84f;
        foreach ((int i, float x, _) in Layout.Grid(kinds.Length, Math.Max(kinds.Length, 1), size * 0.9f))
        {
            Image light = cell.Image("light", "effects/basic/glow", x, y, size * 1.7f, size * 1.7f, color: prize_light[kinds[i]].WithAlpha(0.55f));
            light.Additive = true;
            cell.Image($"icon_{i}", $"icons/currency/{kinds[i]}", x, y, size, size).KeepsShape = true;
        }
    }

    /// <summary>A list sunk into its window: what is scrolled past its edge vanishes there, and not at the window's frame.</summary>
    public static ScrollView sunk_list(Element window, float x, float y, float width, float height, float content_height)
    {
        const float edge = 8;
        Image back = window.Image("back", "ui/panel/slot", x, y, width, height);
        return back.Scroll("list", 0, 0, width - 2 * edge, height - 2 * edge, width - 2 * edge, content_height);
    }

    /// <summary>How many things there are of how many that have room: up to "120/120".</summary>
    public static (Image place, Label text) room_count(Element parent, string icon, float x, float y)
    {
        Image back = parent.Image("count", "ui/panel/strip", x, y, 156, 44);
        back.Image("icon", $"icons/menu/{icon}", -54, 0, 36, 36).KeepsShape = true;
        return (back, back.Label("text", "", 18, 0, 100, 36, 23));
    }

    /// <summary>A place for a hunter on a screen, its feet at the given spot; <see cref="hunter_view.dress"/> says who it is.</summary>
    public static Skeleton hunter_figure(Element parent, string name, float x, float y, float size = 1)
    {
        var place = new SceneObject(name, parent.Object) { Position = new(x, y, 0), Scale = new(size * Skeleton.NaturalScale) };
        return place.Add(new Skeleton { DataName = "friend_0", SkinName = "friend_01_a", Color = Color.Clear });
    }

    /// <summary>A button that tells what it costs or brings.</summary>
    /// <param name="click">Gets the name of the button.</param>
    public static (SceneObject place, Label price) pay_button(Element parent, string name, string money, string caption, Action<string> click,
        float x, float y, float width, string look = "orange")
    {
        Button button = parent.Button(name, $"ui/button_{look}/normal", null, x, y, width, 84);
        button.Bind(click, name);
        Image face = button.Object.Get<Image>()!;
        face.Caption(caption, 0, 20, width - 20, 30, 22);
        face.Image("icon", $"icons/currency/{money}", 34 - width / 2, -13, 34, 34).KeepsShape = true;
        return (button.Object, face.Label("price", "", 14, -13, width - 66, 34, 25));
    }

    /// <summary>What the player calls the team, whatever signs and numbers are in it.</summary>
    public static Label team_name(Element parent, float x, float y, float width, float height, float size, Color? color = null)
    {
        Label name = parent.Label("team_name", "", x, y, width, height, size, Align.Left, color: color);
        name.RichText = false;
        return name;
    }

    public static Particles effect(Element parent, string name, float x = 0, float y = 0) =>
        new SceneObject(name, parent.Object) { Position = new(x, y, 0) }.Add(new Particles(name) { RealTime = true });

    /// <summary>Something new waits behind a button.</summary>
    public static SceneObject new_mark(Element button) =>
        hidden(button.Image("new_icon", "icons/symbol/new", button.Size.X / 2 - 11, button.Size.Y / 2 - 11, 44, 44));

    /// <summary>Turns while the game waits for something.</summary>
    public static SceneObject spinner(Element parent, float x, float y)
    {
        Image wheel = parent.Image("wait", "icons/symbol/refresh", x, y, 64, 64);
        wheel.Object.Add<spin_script>();
        return hidden(wheel);
    }

    /// <summary>The keys that do what a tap does, with the cap of the first below the button, or the pad's button.</summary>
    public static SceneObject key_cap(Button button, string text, string pad, params Key[] keys)
    {
        button.Keys = keys;
        Image cap = button.Image("key", "ui/panel/glass", 0, -button.Size.Y / 2, 0, 28);
        var sign = cap.Object.Add<key_sign>();
        (sign.cap, sign.text, sign.on_keys, sign.on_pad) = (cap, cap.Label("text", "", 0, 1, 100, 26, 17, color: palette.quiet), text, pad);
        return cap.Object;
    }
}

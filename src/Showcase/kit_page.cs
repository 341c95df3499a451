namespace Showcase;

/// <summary>Every piece of the interface kit at work: press, pull, drag and type.</summary>
static class kit_page
{
    static readonly string[] colours = ["green", "blue", "orange", "red", "violet"];

    static readonly (string name, string note, Action<Element> fill)[] pieces =
    [
        ("buttons", "press and hold", buttons),
        ("off", "buttons that wait", card => grid(card, colours, 2, 172, 60, (cell, colour) => button(cell, colour).Interactable = false)),
        ("round and square", "", card => grid(card, colours, 5, 74, 78, (cell, colour) =>
        {
            cell.Button("round", $"ui/button_{colour}/round", null, 0, 42, 68, 68);
            cell.Button("square", $"ui/button_{colour}/square", null, 0, -42, 68, 68);
        })),
        ("bars", "they fill and empty", bars),
        ("sticks", "drag the knobs", sticks),
        ("battle buttons", "", card =>
        {
            grid(card, ["shot", "dash", "skill"], 3, 112, 0, (cell, name) => cell.Button(name, $"ui/stick/{name}", null, 0, 0, 96, 96));
            Image wait = card.Image("cooldown", "ui/stick/cooldown", 112, 0, 96, 96);
            (wait.FillKind, wait.Fill) = (FillKind.Clockwise, 0.7f);
        }),
        ("item classes", "", card => grid(card, ["0", "1", "2", "3", "4", "5"], 3, 104, 92, (cell, number) =>
        {
            cell.Image("frame", $"ui/class_{number}/item", 0, 0, 84, 84);
            cell.Image("item", "icons/weapon_a/man_pistol", 0, 0, 64, 64).KeepsShape = true;
        })),
        ("frames of choice", "", card => grid(card, Enumerable.Range(0, 12).Select(static number => $"{number}").ToArray(), 4, 84, 62, (cell, number) => cell.Image("frame", $"ui/select/{number}", 0, 0, 72, 52))),
        ("panels", "", card => grid(card, ["window", "card", "glass", "slot", "strip", "bubble"], 3, 122, 88, (cell, name) =>
        {
            cell.Image(name, $"ui/panel/{name}", 0, 0, 114, 80);
            cell.Label("text", name, 0, 0, 100, 30, 18, color: name is "card" or "bubble" ? Color.Hex("#3a2d55") : null);
        })),
        ("list", "drag it or turn the wheel", rows),
        ("text", "type into the line", texts),
        ("numbers", "", card => grid(card, ["digit", "digit_blue"], 1, 0, 70, (cell, set) =>
        {
            foreach ((int i, float x, _) in Layout.Grid(10, 10, 36)) cell.Image($"{i}", $"icons/{set}/{i}", x, 0, 42, 56).KeepsShape = true;
        })),
    ];

    public static void write(catalogue list) =>
        list.cards(pieces, 400, 268, static piece => (piece.name, piece.note), static (card, piece) => piece.fill(card));

    static void grid(Element card, string[] names, int columns, float step_x, float step_y, Action<Element, string> fill)
    {
        foreach ((int i, float x, float y) in Layout.Grid(names.Length, columns, step_x, step_y)) fill(card.Group(names[i], x, y), names[i]);
    }

    static Button button(Element cell, string colour) =>
        cell.Button(colour, $"ui/button_{colour}/normal", null, 0, 0, 162, 52, colour.ToUpperInvariant(), 22);

    static void buttons(Element card) => grid(card, colours, 2, 172, 60, static (cell, colour) => button(cell, colour));

    static void bars(Element card)
    {
        var motion = card.Object.Add<bars_script>();
        grid(card, colours[..^1], 1, 0, 42, (cell, colour) => motion.bars.Add(cell.Bar(colour, colour == "orange" ? "yellow" : colour, 0, 0, 320, 28)));
    }

    static void sticks(Element card)
    {
        card.Stick<Stick>("move", -96, 0, 180, 190).Ring!.Object.Scale = new(0.8f);
        card.Stick<Stick>("fire", 96, 0, 180, 190, ring: "ui/stick/fire_ring", knob: "ui/stick/fire_knob").Ring!.Object.Scale = new(0.8f);
    }

    static void rows(Element card)
    {
        const int count = 24;
        const float row_height = 58;
        ScrollView view = card.Scroll("list", 0, 0, 360, card.Size.Y - 12, 360, count * row_height);
        foreach ((int i, _, float y) in Layout.Grid(count, 1, 0, row_height))
        {
            Image row = view.Content.Image($"{i + 1}", "ui/panel/strip", 0, y, 350, row_height - 6);
            row.Image("face", $"icons/faces/{i + 1:00}", -142, 0, 46, 46);
            row.Label("name", words.hunter(i + 1), 20, 0, 250, 36, 22, Align.Left);
        }
    }

    static void texts(Element card)
    {
        card.Label("large", "Battle <color='#FFB02E'>412!</color>", 0, 62, 340, 60, 44);
        card.Label("languages", "사냥꾼  狩人  獵人", 0, 10, 340, 40, 28);
        card.Input("line", 0, -50, 330).Label!.Text = "Team name";
    }

    sealed class bars_script : SceneScript
    {
        public readonly List<Image> bars = [];
        float time;

        public override void Frame()
        {
            time += Time.Delta;
            for (int i = 0; i < bars.Count; i++) bars[i].Fill = 0.55f + 0.45f * MathF.Sin(time + i);
        }
    }
}

namespace Game;

/// <summary>A round bar of hit points. The rules say by the width of <see cref="black"/> how much is lost; a pale rest shows for a moment what has just gone.</summary>
public sealed class life_bar : SceneScript
{
    const float height = 22, rest_before = 0.25f, rest_rate = 0.9f;

    public SceneObject black = null!;

    /// <summary>The upper of the bar's two colours.</summary>
    public SceneObject upper = null!;
    public Label text = null!;

    Image lower_fill = null!, upper_fill = null!, rest = null!;
    float shown = 1, rest_left = 1, rest_waits;

    /// <param name="lower_color">green, red, yellow or blue; so is the other.</param>
    public static life_bar lay_out(Element parent, float x, float y, float width, string lower_color, string upper_color)
    {
        Image frame = parent.Image("hp", "ui/bar/frame", x, y, width, height);
        var bar = frame.Object.Add<life_bar>();
        bar.rest = frame.Image("rest", "ui/bar/yellow", 0, 0, width, height);
        bar.lower_fill = frame.Image("lower", $"ui/bar/{lower_color}", 0, 0, width, height);
        bar.upper_fill = frame.Image("upper", $"ui/bar/{upper_color}", 0, 0, width, height);
        bar.upper = bar.upper_fill.Object;
        bar.black = frame.Group("black").Object;
        bar.black.Scale = new(0, 1, 1);
        frame.Image("gloss", "ui/bar/gloss", 0, 0, width, height);
        bar.text = frame.Label("text", "", 0, 1, width - 8, height, 16);
        return bar;
    }

    public override void Frame()
    {
        float left = Math.Clamp(1 - black.Scale.X, 0, 1);
        if (left < shown) rest_waits = rest_before;
        shown = left;
        lower_fill.Fill = upper_fill.Fill = round(left);
        rest_waits -= Time.Delta;
        rest_left = rest_waits > 0 ? MathF.Max(rest_left, left) : MathF.Max(left, rest_left - rest_rate * Time.Delta);
        rest.Fill = round(rest_left);
    }

    /// <summary>What is left of a life, however little, keeps its round ends.</summary>
    float round(float share) => share <= 0 ? 0 : MathF.Max(share, height / rest.Size.X);
}

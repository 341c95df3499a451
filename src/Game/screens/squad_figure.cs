/*
 * Keeps a skeleton, its shadow, an arrival effect and a plus sign under one group, place, which
 * can be moved as a whole. dress puts a hunter on the skeleton and appear adds the effect; run
 * changes the animation, and reset clears the spot for the next hunter. The plus sign is switched
 * apart from the body, through is_empty.
 */
namespace Game;

/// <summary>A chosen hunter as it stands in the camp, ready to run off.</summary>
public sealed class squad_figure
{
    const float scale = 1.5f;

    public readonly SceneObject place;
    /// <summary>
    /// Where reset puts the group back after it has been moved; run itself moves nothing.
    /// </summary>
    readonly float home_x;
    readonly Skeleton body;
    readonly Particles appears;
    readonly SceneObject shadow, empty_icon;
    readonly Image plus;

    public squad_figure(Element parent, string name, float x, float y, float size = scale)
    {
        home_x = x;
        Element group = parent.Group(name, x, y);
        place = group.Object;
        Image empty = group.Image("empty_icon", "ui/panel/glass", 0, 62, 72, 72);
        plus = empty.Image("plus", "icons/symbol/plus", 0, 2, 40, 40);
        empty_icon = empty.Object;
        // Grows with the body: at the usual size of 1.5 it measures 180 by 51.
        shadow = group.Image("shadow", "effects/basic/shadow", 0, 0, 120 * size, 34 * size, color: Color.Black.WithAlpha(0.7f)).Object;
        body = new SceneObject("body", place) { Scale = new(Skeleton.NaturalScale * size) }.Add<Skeleton>();
        appears = new SceneObject("appears", place) { Position = new(0, 80, 0) }.Add(new Particles("level_up"));
        empty_icon.Active = false;
    }

    /// <summary>Nobody stands here.</summary>
    public void reset()
    {
        place.X = home_x;
        // The plus sign stays as it is; is_empty decides on it.
        body.Object.Active = shadow.Active = false;
    }

    public void dress(string hunter_string, string animation = "idle")
    {
        body.Object.Active = shadow.Active = true;
        hunter_view.dress(body, hunter_string, animation);
        // Comes after the dressing, so that the length is that of the animation on the hunter now
        // worn.
        body.SetTime(0, Rng.LooksRange(0, body.Length(animation)));          // nobody breathes in step
    }

    public void appear(string hunter_string)
    {
        dress(hunter_string);
        appears.Play();
    }

    public void run()
    {
        empty_icon.Active = false;
        body.Set(0, "run", true);
    }

    /// <summary>Shows that somebody is wanted here.</summary>
    public bool is_empty { set => empty_icon.Active = value; }

    /// <summary>Nothing goes on without him.</summary>
    public bool is_missed
    {
        // Turns the plus red and a fifth larger, but does not show it: that takes is_empty as
        // well.
        set
        {
            plus.Color = value ? color_red : Color.White;
            empty_icon.Scale = new(value ? 1.2f : 1);
        }
    }
}

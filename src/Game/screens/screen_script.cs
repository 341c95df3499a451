namespace Game;

/// <summary>A script with a screen of its own. It lays the screen out itself, in a file beside it: shop_script.layout.cs.</summary>
public abstract class screen_script : SceneScript
{
    /// <summary>
    /// Called once while the scene is built. The managers are there, but what they hold of the scene may not be:
    /// bind buttons to methods, and leave the rest to the first frame.
    /// </summary>
    public virtual void lay_out(Canvas canvas) { }

    /// <summary>One more layer, for what opens above or below the screen itself.</summary>
    protected Canvas layer(string name, int order) => Object.Parent!.Canvas(name, order);
}

using Engine;

namespace Game;

/// <summary>What the title scene contains and where it stands.</summary>
public static class title_scene
{
    public static void build(SceneObject root)
    {
    }
}

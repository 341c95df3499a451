using Engine;

namespace Game;

/// <summary>The artifacts and what they add.</summary>
public sealed class artifact_script : SceneScript
{
    public void search_click() { }
}

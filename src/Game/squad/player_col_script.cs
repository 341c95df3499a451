using Engine;

namespace Game;

/// <summary>A hunter's body: what touches it hurts, heals or stops the hunter, or lets the leader use the stage.</summary>
public sealed class player_col_script : SceneScript
{
    public hunter_script my_hunter_script = null!;
}

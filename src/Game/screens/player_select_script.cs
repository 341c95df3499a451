using Engine;

namespace Game;

/// <summary>Chooses the hunters of a new run.</summary>
public sealed class player_select_script : SceneScript;

namespace Game;

/// <summary>The drone workshop.</summary>
public sealed class upgrade_drone_script : SceneScript;

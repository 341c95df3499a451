namespace Game;

/// <summary>The item workshop.</summary>
public sealed class upgrade_script : SceneScript;

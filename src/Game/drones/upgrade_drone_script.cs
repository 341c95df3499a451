namespace Game;

/// <summary>The drone workshop.</summary>
public sealed partial class upgrade_drone_script : screen_script;

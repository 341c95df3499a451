namespace Game;

/// <summary>The item workshop.</summary>
public sealed partial class upgrade_script : screen_script;

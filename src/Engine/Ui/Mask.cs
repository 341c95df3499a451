namespace Engine;

/// <summary>Cuts everything below it to its rectangle.</summary>
public sealed class Mask : Element;

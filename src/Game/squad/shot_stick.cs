using Engine;

namespace Game;

/// <summary>The fixed stick that aims and fires.</summary>
public sealed class shot_stick : Stick;

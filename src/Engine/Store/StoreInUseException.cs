namespace Engine;

/// <summary>Another game has the store open.</summary>
public sealed class StoreInUseException(string path) : IOException($"{path} is in use: the game is already running");

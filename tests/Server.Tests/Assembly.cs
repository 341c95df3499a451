// The engine's clock, scenes and settings are one for the process, as in the game.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

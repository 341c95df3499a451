// The engine's clock, scenes and settings are one for the process, as in the game.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

static class first_of_all
{
    /// <summary>Before the first test: some play the game without a fresh state.</summary>
    [System.Runtime.CompilerServices.ModuleInitializer]
    internal static void remember() => Showcase.static_state.remember();
}

using System.Reflection;
using System.Runtime.CompilerServices;
using Game;

/// <summary>
/// Much of the game's state is static and outlives a scene. Every test begins with what a fresh process begins with, so that
/// none passes only behind another.
/// </summary>
static class static_state
{
    static readonly (FieldInfo Field, object? Value)[] fresh = typeof(game_manager).Assembly.GetTypes()
        .Where(type => !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute)))
        .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(field => !field.IsLiteral && !field.IsInitOnly && (field.FieldType.IsValueType || field.FieldType == typeof(string)))
        .Select(field => (field, field.GetValue(null))).ToArray();

    /// <summary>Before the first test: some play the game without a fresh state.</summary>
    [ModuleInitializer]
    internal static void remember() => RuntimeHelpers.RunClassConstructor(typeof(static_state).TypeHandle);

    public static void restore()
    {
        foreach ((FieldInfo field, object? value) in fresh) field.SetValue(null, value);
    }
}

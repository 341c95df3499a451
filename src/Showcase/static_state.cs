using System.Reflection;
using System.Runtime.CompilerServices;

namespace Showcase;

/// <summary>
/// Much of the game's state is static and outlives a scene. Whoever plays several games in one process begins each with what
/// a fresh process begins with, so that none goes well or wrong only behind another.
/// </summary>
public static class static_state
{
    static readonly (FieldInfo Field, object? Value)[] fresh = typeof(game_manager).Assembly.GetTypes()
        .Where(static type => !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute)))
        .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(static field => !field.IsLiteral && !field.IsInitOnly && (field.FieldType.IsValueType || field.FieldType == typeof(string)))
        .Select(static field => (field, field.GetValue(null))).ToArray();

    /// <summary>Before the first game of a process.</summary>
    public static void remember() => RuntimeHelpers.RunClassConstructor(typeof(static_state).TypeHandle);

    public static void restore()
    {
        foreach ((FieldInfo field, object? value) in fresh) field.SetValue(null, value);
    }
}

using System.Reflection;

namespace Game;

/// <summary>Marks an operation that others call already and that does nothing, or too little, yet.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Class)]
public sealed class to_comeAttribute : Attribute;

/// <summary>
/// Scripts whose screens are not laid out yet: what others ask of them is an empty, hidden object. Whoever lays one
/// out takes its line away; the list ends with the last screen.
/// </summary>
public static class not_built
{
    public static readonly IReadOnlyList<Type> scripts =
    [
        typeof(bg_manager),
        typeof(game_manager),
    ];

    /// <summary>Scene fields that a script names and nobody has filled. One that may start empty is declared nullable.</summary>
    public static IEnumerable<FieldInfo> empty_fields(SceneScript script)
    {
        var nullability = new NullabilityInfoContext();
        return script.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).Where(field =>
            field.GetValue(script) == null
            && (field.FieldType == typeof(SceneObject) || typeof(Component).IsAssignableFrom(field.FieldType))
            && nullability.Create(field).WriteState != NullabilityState.Nullable);
    }

    public static void stand_in(SceneObject root, SceneScript script)
    {
        if (!scripts.Contains(script.GetType())) return;

        SceneObject all = root.Find("not_laid_out") ?? new SceneObject("not_laid_out", root) { Active = false };
        foreach (FieldInfo field in empty_fields(script))
        {
            if (field.FieldType.IsAbstract || typeof(SceneScript).IsAssignableFrom(field.FieldType)) continue;

            SceneObject place = hidden(new SceneObject(field.Name, all));
            field.SetValue(script, field.FieldType == typeof(SceneObject) ? place : place.Add((Component)Activator.CreateInstance(field.FieldType)!));
        }
    }
}

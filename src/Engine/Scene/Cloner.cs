using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>
/// Copies a template. Fields of scripts that point at an object or component of the template point at its copy
/// afterwards, also inside lists and arrays, and so does an operation of a script that a button calls (a lambda
/// does not: bind methods). Collections are copied, so that no copy shares one with its template.
/// </summary>
static class Cloner
{
    static readonly Dictionary<Type, FieldInfo[]> fieldsOf = [];

    public static SceneObject Clone(SceneObject template, SceneObject parent, string name)
    {
        var copies = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var added = new List<Component>();
        SceneObject copy = CopyTree(template, parent, name, copies, added, hidden: true);
        foreach (Component component in added) Rewire(component, copies);
        foreach (Component component in added)
            if (component is SceneScript script) Scripts.Announce(script);
        copy.Active = template.Active;
        return copy;
    }

    static SceneObject CopyTree(SceneObject template, SceneObject parent, string name, Dictionary<object, object> copies,
        List<Component> added, bool hidden = false)
    {
        SceneObject[] children = template.Children.ToArray();
        // Hidden until everything is wired, so that nothing runs on half a copy.
        var copy = new SceneObject(name, parent)
        {
            Tag = template.Tag,
            Layer = template.Layer,
            Order = template.Order,
            Position = template.Position,
            Rotation = template.Rotation,
            Scale = template.Scale,
            Active = !hidden && template.Active,
        };
        copies[template] = copy;
        foreach (Component component in template.Components)
        {
            Component twin = component.Copy();
            copy.AddCopy(twin);
            copies[component] = twin;
            added.Add(twin);
        }
        foreach (SceneObject child in children) CopyTree(child, copy, child.Name, copies, added);
        return copy;
    }

    static void Rewire(Component component, Dictionary<object, object> copies)
    {
        foreach (FieldInfo field in Fields(component.GetType()))
        {
            object? value = field.GetValue(component);
            if (value is null) continue;

            if (copies.TryGetValue(value, out object? twin)) field.SetValue(component, twin);
            else if (value is Array array) Replace((Array)array.Clone());
            else if (value is Delegate { Target: { } target } call && copies.TryGetValue(target, out object? newTarget))
                field.SetValue(component, Delegate.CreateDelegate(call.GetType(), newTarget, call.Method));
            else if (value is ICollection && value.GetType().IsGenericType)
                Replace(Activator.CreateInstance(value.GetType(), value)!);

            void Replace(object collection)
            {
                if (collection is IList list) Rewire(list, copies);
                field.SetValue(component, collection);
            }
        }
    }

    static void Rewire(IList list, Dictionary<object, object> copies)
    {
        for (int i = 0; i < list.Count; i++)
            if (list[i] is { } item && copies.TryGetValue(item, out object? twin)) list[i] = twin;
    }

    static FieldInfo[] Fields(Type type)
    {
        if (fieldsOf.TryGetValue(type, out FieldInfo[]? fields)) return fields;

        var found = new List<FieldInfo>();
        for (Type? t = type; t != null && t != typeof(Component); t = t.BaseType)
            found.AddRange(t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => !field.FieldType.IsValueType && field.FieldType != typeof(string)));
        return fieldsOf[type] = found.ToArray();
    }
}

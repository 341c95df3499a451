using System.Numerics;

namespace Engine;

/// <summary>A node of the scene's tree. Names, tags and layers are data that the rules read and rewrite.</summary>
public sealed class SceneObject
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool active = true;
    Vector3 position;
    Vector3 scale = Vector3.One;
    float rotation;
    Matrix3x2 world = Matrix3x2.Identity;
    float worldZ, worldScaleZ = 1;
    bool worldKnown;

    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Parent = parent;
        parent?.children.Add(this);
        ActiveInHierarchy = parent?.ActiveInHierarchy ?? false;
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }

    /// <summary>Among objects of the same depth the higher order is drawn in front.</summary>
    public int Order { get; set; }

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>The object's own switch: what the rules mean by "shown". Its parents may still hide it.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            Refresh(Parent?.ActiveInHierarchy ?? isRoot);
        }
    }

    /// <summary>True when the object and all its parents are shown.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>Changes whenever all routines of this object end.</summary>
    internal int RoutineLife { get; private set; }

    internal void StopRoutines() => RoutineLife++;

    public Routine StartRoutine(IEnumerator<Wait> steps) => RoutineRunner.Start(this, steps);

    // ---- place

    public Vector3 Position
    {
        get => position;
        set
        {
            position = value;
            Moved();
        }
    }

    public float X { get => position.X; set => Position = position with { X = value }; }
    public float Y { get => position.Y; set => Position = position with { Y = value }; }
    public float Z { get => position.Z; set => Position = position with { Z = value }; }

    /// <summary>Degrees counter-clockwise.</summary>
    public float Rotation
    {
        get => rotation;
        set
        {
            rotation = value;
            Moved();
        }
    }

    /// <summary>May be negative (mirrored) or zero.</summary>
    public Vector3 Scale
    {
        get => scale;
        set
        {
            scale = value;
            Moved();
        }
    }

    public Vector3 WorldPosition
    {
        get
        {
            ref readonly Matrix3x2 m = ref World;
            return new(m.M31, m.M32, worldZ);
        }
        set
        {
            if (Parent == null)
            {
                Position = value;
                return;
            }
            ref readonly Matrix3x2 above = ref Parent.World;
            Vector2 local = Matrix3x2.Invert(above, out Matrix3x2 back) ? Vector2.Transform(new(value.X, value.Y), back) : Vector2.Zero;
            float z = Parent.worldScaleZ == 0 ? 0 : (value.Z - Parent.worldZ) / Parent.worldScaleZ;
            Position = new(local, z);
        }
    }

    /// <summary>Rotation in degrees with that of all parents.</summary>
    public float WorldRotation
    {
        get => rotation + (Parent?.WorldRotation ?? 0);
        set => Rotation = value - (Parent?.WorldRotation ?? 0);
    }

    /// <summary>Turns local coordinates into scene coordinates.</summary>
    public ref readonly Matrix3x2 World
    {
        get
        {
            if (!worldKnown) FindWorld();
            return ref world;
        }
    }

    void FindWorld()
    {
        (float sin, float cos) = rotation == 0 ? (0, 1) : MathF.SinCos(rotation * (MathF.PI / 180));
        world = new(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, position.X, position.Y);
        worldZ = position.Z;
        worldScaleZ = scale.Z;
        if (Parent != null)
        {
            world *= Parent.World;
            worldZ = Parent.worldZ + position.Z * Parent.worldScaleZ;
            worldScaleZ *= Parent.worldScaleZ;
        }
        worldKnown = true;
    }

    void Moved()
    {
        if (!worldKnown) return;             // then no child knows its place either

        worldKnown = false;
        foreach (SceneObject child in children) child.Moved();
    }

    // ---- tree

    public SceneObject Root => Parent?.Root ?? this;

    /// <summary>Finds an object below this one by name, hidden or not: a direct child first, then deeper ones.</summary>
    public SceneObject? Find(string name)
    {
        foreach (SceneObject child in children)
            if (child.Name == name) return child;
        foreach (SceneObject child in children)
            if (child.Find(name) is { } found) return found;
        return null;
    }

    public void SetParent(SceneObject parent, bool keepPlace = false)
    {
        Vector3 place = WorldPosition;
        Parent?.children.Remove(this);
        Parent = parent;
        parent.children.Add(this);
        worldKnown = true;                   // so that Moved reaches every child
        Moved();
        if (keepPlace) WorldPosition = place;
        Refresh(parent.ActiveInHierarchy);
    }

    /// <summary>Removes the object from the scene for good.</summary>
    public void Destroy()
    {
        Active = false;
        Parent?.children.Remove(this);
        Parent = null;
    }

    /// <summary>Copies the object with everything on and below it. The copy is named after it with "(Clone)" unless renamed.</summary>
    public SceneObject Clone(SceneObject? parent = null, string? name = null) =>
        Cloner.Clone(this, parent ?? Parent ?? throw new InvalidOperationException($"{Name} has no place for a copy"), name ?? Name + "(Clone)");

    // ---- components

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        component.Attach(this);
        components.Add(component);
        if (ActiveInHierarchy) component.Show();
        if (component is SceneScript script) Scripts.Announce(script);
        return component;
    }

    internal void AddCopy(Component component)
    {
        component.Attach(this);
        components.Add(component);
    }

    /// <summary>The first component of a kind, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in components)
            if (component is T wanted) return wanted;
        return null;
    }

    // ---- life

    bool isRoot;

    internal void ShowAsRoot()
    {
        isRoot = true;
        Refresh(true);
    }

    void Refresh(bool parentShown)
    {
        bool shown = active && parentShown;
        if (shown == ActiveInHierarchy) return;

        ActiveInHierarchy = shown;
        if (!shown) RoutineLife++;
        // A component may hide or show objects again while it is told, hence the plain loops and the check.
        for (int i = 0; i < components.Count && ActiveInHierarchy == shown; i++)
        {
            if (shown) components[i].Show();
            else components[i].Hide();
        }
        for (int i = 0; i < children.Count && ActiveInHierarchy == shown; i++)
            children[i].Refresh(shown);
    }

    public override string ToString() => Name;
}

namespace Engine;

/// <summary>
/// The base of the game's own classes: one object of a class sits on an object of the scene and is called
/// by the engine. Only what a class overrides is called.
/// </summary>
public abstract class SceneScript : Component
{
    internal bool Ready;                     // its first frame has run

    /// <summary>Called when the scene has been built, or at once for a copy made later; hidden objects too.</summary>
    public virtual void Created() { }

    /// <summary>Called once before the first frame in which the object is shown.</summary>
    public virtual void FirstFrame() { }

    public virtual void PhysicsStep() { }
    public virtual void Frame() { }
    public virtual void AfterFrame() { }

    /// <summary>A collider of this object began to overlap another one.</summary>
    public virtual void ContactEnter(Collider other) { }

    /// <summary>The overlap ended: by movement, or because the other side was switched off or hidden.</summary>
    public virtual void ContactExit(Collider other) { }

    public virtual void FocusLost() { }
    public virtual void FocusGained() { }

    /// <summary>
    /// Runs the steps at once up to their first wait. The routine ends for good when this object or a parent
    /// is hidden; on a hidden object nothing starts.
    /// </summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => RoutineRunner.Start(Object, steps);

    /// <summary>Ends all routines that were started on this object.</summary>
    public void StopRoutines() => Object.StopRoutines();

    protected override void Shown() => Scripts.Enlist(this);
    protected override void Copied() => Ready = false;
}

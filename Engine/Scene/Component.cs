using System.Collections;

namespace Tarnwel.Engine;

/// <summary>
/// A piece of behaviour on a scene object. A callback that a type doesn't override costs nothing per frame.
/// </summary>
public abstract class Component : Destroyable
{
    internal ComponentKind kind = null!;
    internal bool ending;

    /// <summary>Awake, enabled, and its object active in the tree: what the passes and the modules of the layer go by.</summary>
    internal bool shown;

    /// <summary>The pass during which it was last shown; it joins the one after.</summary>
    internal int since;

    /// <summary>One bit for each pass whose list holds it.</summary>
    internal int listed;
    internal bool begun;

    bool enabled = true, awake, hasRoutines;

    public SceneObject Object { get; private set; } = null!;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (!awake) return;
            Object.Rearranged();
            Review();
        }
    }

    /// <summary>Runs inside <see cref="SceneObject.Add{T}"/>, before its caller goes on.</summary>
    protected internal virtual void OnWake() { }
    /// <summary>Once, just before the first frame call.</summary>
    protected internal virtual void OnBegin() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnLate() { }
    protected internal virtual void OnFixed() { }
    protected internal virtual void OnShow() { }
    protected internal virtual void OnHide() { }
    protected internal virtual void OnGone() { }
    protected internal virtual void OnFocus(bool focused) { }
    protected internal virtual void OnQuit() { }
    /// <summary>Immediate-mode drawing above everything, with <see cref="Overlay"/>.</summary>
    protected internal virtual void OnOverlay() { }

    /// <summary>
    /// Runs the first segment at once, then a step a frame; ends with this component. While the object is inactive it
    /// rests; disabling the component alone doesn't touch it.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        hasRoutines = true;
        return Routines.Start(this, steps);
    }

    public void StopRoutine(Routine? routine) => routine?.End();
    public void StopRoutines()
    {
        if (hasRoutines) Routines.EndAll(this);
    }

    /// <summary>
    /// For the layer's own components: it begins to count (awake, enabled, its object active in the tree).
    /// Comes before <see cref="OnShow"/> and costs one virtual call, so a renderer or a light enters its list here.
    /// Moves don't call anyone: compare <see cref="SceneObject.Version"/> when drawing.
    /// </summary>
    internal virtual void Shown() { }

    /// <summary>The opposite: disabled, deactivated or about to be destroyed. Always after a <see cref="Shown"/>.</summary>
    internal virtual void Hidden() { }

    internal void Begin(SceneObject o)
    {
        Object = o;
        kind = ComponentKind.Of(GetType());
        kind.Enlist(this);
        Call(static c => c.OnWake());
        awake = true;
        Object.Rearranged();
        Review();
    }

    /// <summary>Compares whether it should run with whether it does, and tells those concerned of a change.</summary>
    internal void Review()
    {
        var now = enabled && awake && !ending && Object.ActiveInTree;
        if (now == shown) return;
        shown = now;
        if (now)
        {
            since = Pass.Running;
            foreach (var pass in kind.Passes) pass.Join(this);
            Shown();
            if (kind.Has(Callbacks.Show)) Call(static c => c.OnShow());
        }
        else
        {
            Hidden();
            if (kind.Has(Callbacks.Hide)) Call(static c => c.OnHide());
        }
    }

    /// <summary>An error ends this call only.</summary>
    internal void Call(Action<Component> callback)
    {
        try { callback(this); }
        catch (Exception error) { Log.Exception(error); }
    }

    internal override void Destroy()
    {
        if (ending) return;
        ending = true;
        Review();
        StopRoutines();
        Call(static c => c.OnGone());
        gone = true;
        Object.components.Remove(this);
        kind.Strike();
        Object.Rearranged();
    }
}

using System.Collections;

namespace Tarnwel.Engine;

/// <summary>
/// A piece of behaviour on a scene object. A callback that a type doesn't override costs nothing per frame.
/// </summary>
public abstract class Component : Destroyable
{
    internal ComponentKind kind = null!;

    /// <summary>True once its destruction has begun.</summary>
    internal bool ending;

    /// <summary>True while the component runs: it is awake and enabled, and its object is active in the tree.</summary>
    internal bool shown;

    /// <summary>Number of the pass during which it last began to run. It is called from the next pass on.</summary>
    internal int since;

    /// <summary>One bit for each <see cref="Pass"/> whose list holds it.</summary>
    internal int listed;

    /// <summary>True once <see cref="OnBegin"/> was called.</summary>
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
            StartOrStop();
        }
    }

    /// <summary>
    /// Called once, inside <see cref="SceneObject.Add{T}"/> and before its caller can set anything; also on an inactive object.
    /// </summary>
    protected internal virtual void OnWake() { }

    /// <summary>Called once, before the first <see cref="OnEarly"/>, <see cref="OnFrame"/> or <see cref="OnLate"/>.</summary>
    protected internal virtual void OnBegin() { }

    /// <summary>
    /// Called once a frame while the component runs; also in a pause, when <see cref="Time.Delta"/> is 0, but not in frames
    /// without a <see cref="ScriptTick"/>.
    /// </summary>
    protected internal virtual void OnFrame() { }

    /// <summary>Like OnFrame, but called when all of those and the routines are over.</summary>
    protected internal virtual void OnLate() { }

    /// <summary>Called once a frame, before all <see cref="OnFrame"/>.</summary>
    protected internal virtual void OnEarly() { }

    /// <summary>Called each time the component begins to run: it is enabled, and its object is active with all parents.</summary>
    protected internal virtual void OnShow() { }

    /// <summary>Called each time the component stops running, also right before <see cref="OnGone"/>.</summary>
    protected internal virtual void OnHide() { }

    /// <summary>Called once, when the component is destroyed, even if it never ran. The program's end destroys all.</summary>
    protected internal virtual void OnGone() { }

    /// <summary>
    /// Called when the window gets or loses the focus; also when this component begins to run while the window has none.
    /// </summary>
    protected internal virtual void OnFocus(bool focused) { }

    /// <summary>Called on running components when the program ends, before anything is destroyed.</summary>
    protected internal virtual void OnQuit() { }

    /// <summary>
    /// Immediate-mode drawing above everything, with <see cref="Overlay"/>. Called once for each frame that is drawn, so never
    /// without a window.
    /// </summary>
    protected internal virtual void OnOverlay() { }

    /// <summary>
    /// Runs a routine: its first part at once, then one part a frame. It pauses while the object is inactive, but not while only
    /// this component is disabled. It ends with this component.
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

    /// <summary>Called right before <see cref="OnShow"/>. Renderers, lights and the like enter their lists here.</summary>
    internal virtual void Shown() { }

    /// <summary>
    /// Called when the component stops running, since it or its object was disabled or is about to be destroyed. Always follows a
    /// <see cref="Shown"/>.
    /// </summary>
    internal virtual void Hidden() { }

    internal void Begin(SceneObject o)
    {
        Object = o;
        kind = ComponentKind.Of(GetType());
        kind.Enlist(this);
        Call(static c => c.OnWake());
        awake = true;
        Object.Rearranged();
        StartOrStop();
    }

    /// <summary>
    /// Starts or stops the component if what it depends on has changed, and calls <see cref="OnShow"/> or <see cref="OnHide"/>.
    /// </summary>
    internal void StartOrStop()
    {
        var now = enabled && awake && !ending && Object.ActiveInTree;
        if (now == shown) return;
        shown = now;
        if (now)
        {
            since = Pass.LatestNumber;
            foreach (var pass in kind.Passes) pass.Join(this);
            Shown();
            if (kind.Has(Callbacks.Show)) Call(static c => c.OnShow());
            if (!App.Focused && kind.Has(Callbacks.Focus)) Call(static c => c.OnFocus(focused: false));
        }
        else
        {
            Hidden();
            if (kind.Has(Callbacks.Hide)) Call(static c => c.OnHide());
        }
    }

    /// <summary>Runs one callback. An error is logged and ends this call only.</summary>
    internal void Call(Action<Component> callback)
    {
        try { callback(this); }
        catch (Exception error) { Log.Exception(error); }
    }

    internal override void Destroy()
    {
        if (ending) return;
        ending = true;
        StartOrStop();
        StopRoutines();
        Call(static c => c.OnGone());
        gone = true;
        Object.components.Remove(this);
        kind.CountDestroyed();
        Object.Rearranged();
    }
}

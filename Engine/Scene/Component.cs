using System.Collections;

namespace Tarnwel.Engine;

/// <summary>
/// A piece of behaviour on a scene object. A callback that a type doesn't override costs nothing per frame.
/// </summary>
public abstract class Component : Mortal
{
    public SceneObject Object { get; internal set; } = null!;
    public bool Enabled { get; set; } = true;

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

    /// <summary>Runs the first segment at once, then a step a frame; ends with this component.</summary>
    public Routine StartRoutine(IEnumerator steps) => throw new NotImplementedException();
    public void StopRoutine(Routine? routine) { }
    public void StopRoutines() { }

    /// <summary>
    /// For the layer's own components: it begins to count (awake, enabled, its object active in the tree).
    /// Comes before <see cref="OnShow"/> and costs one virtual call, so a renderer or a light enters its list here.
    /// </summary>
    internal virtual void Shown() { }

    /// <summary>The opposite: disabled, deactivated or about to be destroyed. Always after a <see cref="Shown"/>.</summary>
    internal virtual void Hidden() { }

    internal override void Destroy() { }
}

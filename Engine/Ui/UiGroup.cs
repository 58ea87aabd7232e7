namespace Tarnwel.Engine;

/// <summary>Fades, stops or lets through everything below.</summary>
public sealed class UiGroup : Component
{
    public float Alpha { get; set => Change(ref field, value); } = 1;
    public bool Interactable { get; set => Change(ref field, value); } = true;
    public bool CatchesPointer { get; set => Change(ref field, value); } = true;

    /// <summary>Whether no group from an object up to the root forbids using it.</summary>
    internal static bool Allows(SceneObject? o)
    {
        for (; o != null; o = o.Parent)
            if (o.Get<UiGroup>() is { Enabled: true, Interactable: false }) return false;
        return true;
    }

    void Change<T>(ref T value, T wanted) where T : IEquatable<T>
    {
        if (value.Equals(wanted)) return;
        value = wanted;
        Tell();
    }

    /// <summary>Groups reach into canvases with an order of their own.</summary>
    void Tell()
    {
        if (Object != null) Canvas.ReplanAt(Object);
    }

    protected internal override void OnWake() => Tell();
    protected internal override void OnShow() => Tell();
    protected internal override void OnHide() => Tell();
    protected internal override void OnGone() => Tell();
}

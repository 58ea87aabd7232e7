namespace Tarnwel.Engine;

/// <summary>
/// Sets for an object and all below it how opaque they are, whether they can be used, and whether they catch the pointer.
/// </summary>
public sealed class UiGroup : Component
{
    static readonly List<Selectable> below = [];

    public float Alpha { get; set => Change(ref field, value); } = 1;

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            ShowStates();
        }
    } = true;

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
        Replan();
    }

    /// <summary>Has everything below planned and drawn again, also canvases with an order of their own.</summary>
    void Replan()
    {
        if (Object != null) Canvas.ReplanAt(Object);
    }

    /// <summary>Updates whether the buttons below look usable.</summary>
    void ShowStates()
    {
        if (Object == null) return;
        below.Clear();
        Object.GetAll(below);
        foreach (Selectable one in below) one.ShowState();
        below.Clear();
    }

    protected internal override void OnShow()
    {
        Replan();
        if (!Interactable) ShowStates();
    }

    protected internal override void OnHide()
    {
        Replan();
        if (!Interactable) ShowStates();
    }
}

namespace Tarnwel.Engine;

/// <summary>Something in the interface that can be pressed.</summary>
public abstract class Selectable : Component, IPointerDown, IPointerUp, IHover
{
    bool inside, pressed;

    public UiObject Box => (UiObject)Object;
    public bool Interactable { get; set => Change(ref field, value); } = true;

    /// <summary>The graphic that is tinted; until one is set, that of this object.</summary>
    public Graphic? TintedGraphic { get => field.Alive() ?? Object.Get<Graphic>(); set => Change(ref field, value); }
    public Tints Tints { get; set => Change(ref field, value); } = Tints.Standard;

    /// <summary>Whether the graphic is tinted by the state of this element.</summary>
    public bool Tinted { get; set => Change(ref field, value); } = true;

    /// <summary>True if it is enabled and interactable, and no group above forbids using it.</summary>
    public bool Usable => Interactable && Enabled && UiGroup.Allows(Object);

    private protected bool Pressed => pressed;

    Color StateTint =>
        !Usable ? Tints.Disabled
        : pressed ? Tints.Pressed
        : UiEvents.Selected == Object ? Tints.Selected
        : inside ? Tints.Highlighted
        : Tints.Normal;

    /// <summary>Gives the graphic the tint of the present state.</summary>
    internal void ShowState(bool atOnce = false)
    {
        if (!Tinted || TintedGraphic is not { } target) return;
        target.TintTo(StateTint, atOnce ? 0 : Tints.FadeSeconds);
    }

    void Change<T>(ref T value, T wanted)
    {
        if (EqualityComparer<T>.Default.Equals(value, wanted)) return;
        value = wanted;
        if (!Usable) pressed = false;
        // Switching it on or off fades; a new graphic or new tints hold at once.
        ShowState(atOnce: typeof(T) != typeof(bool));
    }

    internal virtual void SelectionChanged(bool selected) => ShowState();

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || !Usable) return;
        pressed = true;
        UiEvents.Selected = Object;
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (e.Button != PointerButton.Left) return;
        pressed = false;
        ShowState();
    }

    public virtual void OnEnter(PointerEvent e)
    {
        inside = true;
        ShowState();
    }

    public virtual void OnExit(PointerEvent e)
    {
        inside = false;
        ShowState();
    }

    protected internal override void OnShow() => ShowState(atOnce: true);

    protected internal override void OnHide()
    {
        inside = pressed = false;
        if (UiEvents.Selected == Object) UiEvents.Selected = null;
        if (Tinted) TintedGraphic?.TintTo(Tints.Normal);
    }
}

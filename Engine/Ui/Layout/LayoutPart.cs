namespace Tarnwel.Engine;

/// <summary>A component that has a say in where rectangles lie.</summary>
public abstract class LayoutPart : Component
{
    private protected UiObject Box => (UiObject)Object;

    private protected void Change<T>(ref T value, T wanted)
    {
        if (EqualityComparer<T>.Default.Equals(value, wanted)) return;
        value = wanted;
        if (Object != null) Box.Resized();
    }

    /// <summary>Enters this part in the box's field for its kind, or clears that field.</summary>
    private protected abstract void Join(UiObject box, bool joined);

    protected internal override void OnWake()
    {
        Join(Box, joined: true);
        Box.Resized();
    }

    protected internal override void OnShow() => Box.Resized();
    protected internal override void OnHide() => Box.Resized();

    protected internal override void OnGone()
    {
        Box.Resized();
        Join(Box, joined: false);
    }
}

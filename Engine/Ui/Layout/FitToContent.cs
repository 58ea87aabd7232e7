namespace Tarnwel.Engine;

/// <summary>Gives an object the size that its content prefers.</summary>
public sealed class FitToContent : LayoutPart
{
    /// <summary>Whether the object's width follows the content.</summary>
    public bool Width { get; set => Change(ref field, value); }

    /// <summary>Whether the object's height follows the content.</summary>
    public bool Height { get; set => Change(ref field, value); } = true;

    internal void Apply(UiObject o)
    {
        if (!Enabled) return;
        if (Width) o.Size += new Vector2(UiLayout.WidthOf(o) - o.Rect.W, 0);
        if (Height) o.Size += new Vector2(0, UiLayout.HeightOf(o, o.Rect.W) - o.Rect.H);
    }

    private protected override void Join(UiObject box, bool joined) => box.fit = joined ? this : null;
}

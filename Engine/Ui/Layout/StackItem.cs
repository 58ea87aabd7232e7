namespace Tarnwel.Engine;

/// <summary>What an element asks of the stack around it; negative values leave the graphic's own.</summary>
public sealed class StackItem : LayoutPart
{
    public float MinWidth { get; set => Change(ref field, value); } = -1;
    public float MinHeight { get; set => Change(ref field, value); } = -1;
    public float PreferredWidth { get; set => Change(ref field, value); } = -1;
    public float PreferredHeight { get; set => Change(ref field, value); } = -1;

    /// <summary>True if the stack leaves this element out.</summary>
    public bool Ignored { get; set => Change(ref field, value); }

    private protected override void Join(UiObject box, bool joined) => box.item = joined ? this : null;
}

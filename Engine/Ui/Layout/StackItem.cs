namespace Tarnwel.Engine;

/// <summary>What an element asks of the stack around it.</summary>
public sealed class StackItem : LayoutPart
{
    /// <summary>Height that the element gets; below 0 it gets what its content asks for.</summary>
    public float PreferredHeight { get; set => Change(ref field, value); } = -1;

    /// <summary>True if the stack leaves this element out.</summary>
    public bool Ignored { get; set => Change(ref field, value); }

    private protected override void Join(UiObject box, bool joined) => box.item = joined ? this : null;
}

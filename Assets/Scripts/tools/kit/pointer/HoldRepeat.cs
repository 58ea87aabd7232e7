namespace Tarnwel;

/// <summary>Repeats a step, ever faster, while it is held.</summary>
public sealed partial class HoldRepeat : Component
{
    public Action step;
}

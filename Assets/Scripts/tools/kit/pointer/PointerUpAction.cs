namespace Tarnwel;

/// <summary>Runs an action when the left button is let go.</summary>
public sealed partial class PointerUpAction : Component
{
    public Action act;
}

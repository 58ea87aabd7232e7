namespace Tarnwel;

/// <summary>Runs an action on every second click of a quick pair.</summary>
public sealed partial class DoubleTap : Component
{
    public Action twice;
}

namespace Tarnwel;

/// <summary>Runs an action on a right click.</summary>
public sealed partial class RightClick : Component
{
    [Unbuilt] public void Init(Action click) { }
}

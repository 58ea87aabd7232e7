namespace Tarnwel;

/// <summary>Steps a value by the wheel, unless the list around it is gliding.</summary>
public sealed partial class WheelStep : Component
{
    /// <summary>The step is 1 for up and −1 for down. With an owner, the pointer must have rested on the control first.</summary>
    [Unbuilt] public void Init(Action<int> onStep, string owner = null) { }
}

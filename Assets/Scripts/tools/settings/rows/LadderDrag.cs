namespace Tarnwel;

/// <summary>Steps a number as the pointer is drawn up or down over it.</summary>
public sealed partial class LadderDrag : Component
{
    [Unbuilt] public void Init(Action<int> onStep) { }
}

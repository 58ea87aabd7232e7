namespace Tarnwel;

/// <summary>Lets an icon sink a little while it is pressed.</summary>
public sealed partial class PressDip : Component
{
    [Unbuilt] public void Init(UiObject target) { }
}

namespace Tarnwel;

/// <summary>A thin line that shows how much boost is left.</summary>
public sealed partial class BoostBar : Component
{
    [Unbuilt] public static BoostBar Attach(UiObject row) => null;
}

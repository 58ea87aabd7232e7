namespace Tarnwel;

// The row of buildings that make the base.
public sealed partial class World
{
    /// <summary>The side of the rocket's tower.</summary>
    public int LaunchSide;

    [Unbuilt] public float OasisSpot(float want, float half) => want;
    [Unbuilt] public void PlaceCaravan(CaravanSave saved) { }
    [Unbuilt] public void CaravanSetup() { }
}

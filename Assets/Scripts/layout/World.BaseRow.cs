namespace Tarnwel;

// The row of buildings that make the base.
public sealed partial class World
{
    /// <summary>The side of the rocket's tower.</summary>
    public int LaunchSide;

    [Unbuilt] public Annex MakeAnnex(float x, float cost, float hostEdge) => null;

    [Unbuilt] public float OasisSpot(float want, float half) => want;
    [Unbuilt] public void PlaceCaravan(CaravanSave saved) { }
    [Unbuilt] public void CaravanSetup() { }

    /// <summary>Where the weed grows, not a number when there is no room for it.</summary>
    public float weedPlotX = float.NaN;
    [Unbuilt] public void ReserveWeedPlot() { }
    [Unbuilt] public void ShowWeedPreview() { }
    [Unbuilt] public void DropWeedPreview() { }

    /// <summary>What stands too near to it, empty for nothing.</summary>
    [Unbuilt] public string WeedPlotTrouble() => "";
}

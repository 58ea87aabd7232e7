namespace Tarnwel;

// The row of buildings that make the base.
public sealed partial class World
{
    public const float FACTORY_HOME = -630, STATION_HOME = 630;

    public static float FACTORY_X = FACTORY_HOME, STATION_X = STATION_HOME;

    /// <summary>The side of the rocket's tower.</summary>
    public int LaunchSide;

    [Unbuilt] public void PlanNoviceRow(SaveData resume) { }
    [Unbuilt] public int ChooseLaunchSide(SaveData resume) => 1;
    [Unbuilt] public void PlaceLaunchTower() { }

    /// <summary>Side 0 draws one.</summary>
    [Unbuilt] public void PlaceBoard(int side, float savedX) { }
    [Unbuilt] public Annex MakeAnnex(float x, float cost, float hostEdge) => null;

    /// <summary>The bank's place, and a note on it for the log.</summary>
    [Unbuilt]
    public float ReactorSpot(out string note)
    {
        note = "";
        return float.NaN;
    }

    [Unbuilt] public float OasisSpot(float want, float half) => want;
    [Unbuilt] public void PlaceReactor(ReactorSave saved) { }
    [Unbuilt] public void PlaceCaravan(CaravanSave saved) { }
    [Unbuilt] public void CaravanSetup() { }

    /// <summary>Not a number where there is no such workshop.</summary>
    [Unbuilt] public static void PlanFactories(float hive, float carousel, float smelter) { }
    [Unbuilt] public void PlaceFactories() { }

    [Unbuilt] public void PlaceOutpostDepot() { }
    [Unbuilt] public void PlacePetLab() { }
    [Unbuilt] public void PlacePetTraps(WorldSave saved) { }

    /// <summary>Where the tree stands.</summary>
    [Unbuilt] public float TreeSpawnX() => 0;
    [Unbuilt] public float PlinthSpot() => 0;
    [Unbuilt] public float PlinthSpotOnSide(int side) => 0;
    [Unbuilt] public void PlaceStealTree(int side) { }

    /// <summary>Where the weed grows, not a number when there is no room for it.</summary>
    public float weedPlotX = float.NaN;
    [Unbuilt] public void ReserveWeedPlot() { }
    [Unbuilt] public void ShowWeedPreview() { }
    [Unbuilt] public void DropWeedPreview() { }

    /// <summary>What stands too near to it, empty for nothing.</summary>
    [Unbuilt] public string WeedPlotTrouble() => "";
}

namespace Tarnwel;

// On the day of the release everyone gathers, the dome comes down and the oxygen goes up.
public partial class TreeCore
{
    /// <summary>It waits to be paid for its release.</summary>
    [Unbuilt] public bool AsksRelease => false;

    /// <summary>The oxygen is out.</summary>
    [Unbuilt] public bool Exhaled => false;

    /// <summary>The share of the store that is still shown, 0 to 1.</summary>
    [Unbuilt] public float StockShown => 0;

    /// <summary>How much of the wait is over, −1 when there is none.</summary>
    [Unbuilt] public float OxyBar => -1;

    /// <summary>Seconds until the release.</summary>
    [Unbuilt] public float GatherLeft => 0;
    [Unbuilt] public bool Gathering => false;
    [Unbuilt] public bool GatherReady => false;
    [Unbuilt] public bool InParade(Robot robot) => false;

    /// <summary>Where a robot stands to watch.</summary>
    [Unbuilt] public float GatherSpot(Robot robot) => 0;
    [Unbuilt] public void LetOxygen() { }
}

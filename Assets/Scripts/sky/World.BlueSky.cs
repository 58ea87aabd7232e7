namespace Tarnwel;

// What freed oxygen does to sky and snow.
public sealed partial class World
{
    /// <summary>How blue the sky is, 0 to 1.</summary>
    public float BlueSkyAt(float x) => AirBlue;

    /// <summary>How much of the snow has thawed.</summary>
    [Unbuilt] public float ThawAt(float x) => 0;

    /// <summary>The thaw that spreads from the tree; false when none is on its way.</summary>
    [Unbuilt]
    public bool ThawSpan(out float from, out float front, out float edge)
    {
        from = front = edge = 0;
        return false;
    }

    /// <summary>Noon on a world full of oxygen.</summary>
    public void BoilNoon()
    {
        (Oxygen, OxygenFreed, oxyEverywhere) = (1, true, true);
        (IsNight, CycleT) = (false, DayLength / 2);
    }
}

namespace Tarnwel;

// What freed oxygen does to sky and snow.
public sealed partial class World
{
    /// <summary>The reach of a thaw that has passed the whole world.</summary>
    public const float THAW_EVERYWHERE = 1e9f;

    /// <summary>How blue the sky is, 0 to 1.</summary>
    public float BlueSkyAt(float x) => AirBlue;

    /// <summary>How much of the snow has thawed.</summary>
    public float ThawAt(float x)
    {
        if (ThawSpan(out float from, out float front, out float edge)) return Ease.Smooth((front - Math.Abs(x - from)) / edge);
        return OxyForced && !Bench.Snow ? ForcedAir : 0;
    }

    /// <summary>The thaw that spreads from the tree; false when none is on its way.</summary>
    public bool ThawSpan(out float from, out float front, out float edge)
    {
        var snow = GameConfig.I.snow;
        (from, edge) = (OxygenFrom, Math.Max(1, snow.thawEdge));
        front = oxyEverywhere ? THAW_EVERYWHERE : Math.Max(1, snow.thawRush) * Math.Max(0, oxyRun - Math.Max(0, snow.thawDelay));
        return !OxyForced && OxygenFreed && !Bench.Snow;
    }

    /// <summary>Noon on a world full of oxygen.</summary>
    public void BoilNoon()
    {
        (Oxygen, OxygenFreed, oxyEverywhere) = (1, true, true);
        (IsNight, CycleT) = (false, DayLength / 2);
    }
}

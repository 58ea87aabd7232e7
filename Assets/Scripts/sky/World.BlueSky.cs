namespace Tarnwel;

// What freed oxygen does to creatures and snow.
public sealed partial class World
{
    /// <summary>Distance in pixels that stands for a thaw's front once the whole world has thawed.</summary>
    public const float THAW_EVERYWHERE = 1e9f;

    /// <summary>How strongly freed oxygen makes creatures boil at x, 0 to 1: the same at every x, unlike the sky's colour.</summary>
    public float BlueSkyAt(float x) => AirBlue;

    /// <summary>Share of the snow at x that has thawed, 0 to 1.</summary>
    public float ThawAt(float x)
    {
        if (ThawSpan(out float from, out float front, out float edge)) return Ease.Smooth((front - Math.Abs(x - from)) / edge);
        return OxyForced && !Bench.Snow ? ForcedAir : 0;
    }

    /// <summary>
    /// Gets where the tree's thaw began, how far its front has come, and how wide its soft edge is. Returns false if there is
    /// no such front.
    /// </summary>
    public bool ThawSpan(out float from, out float front, out float edge)
    {
        var snow = GameConfig.I.snow;
        (from, edge) = (OxygenFrom, Math.Max(1, snow.thawEdge));
        front = oxyEverywhere ? THAW_EVERYWHERE : Math.Max(1, snow.thawRush) * Math.Max(0, oxyRun - Math.Max(0, snow.thawDelay));
        return !OxyForced && OxygenFreed && !Bench.Snow;
    }

    /// <summary>Sets the clock to noon and fills the whole world with oxygen.</summary>
    public void BoilNoon()
    {
        (Oxygen, OxygenFreed, oxyEverywhere) = (1, true, true);
        (IsNight, CycleT) = (false, DayLength / 2);
    }
}

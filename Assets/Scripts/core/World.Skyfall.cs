namespace Tarnwel;

/// <summary>In some nights a satellite falls from the sky.</summary>
public sealed partial class World
{
    /// <summary>Where, NaN for none tonight; and how many seconds after nightfall.</summary>
    public float satFallX = float.NaN, satFallAt;

    /// <summary>
    /// Where the one that is on its way will lie. A save keeps it as still to come, so that it isn't lost; and no other comes
    /// before it lies there.
    /// </summary>
    float satFalling = float.NaN;
    float SatelliteDue => float.IsNaN(satFallX) ? satFalling : satFallX;

    void PlanSkyfall()
    {
        satFallX = float.NaN;
        if (!float.IsNaN(satFalling)) return;
        var map = GameConfig.I.worldMap;
        if (Day < Maths.RoundInt(map.satFromSol) || Dice.value >= map.satChance) return;
        float x = SatelliteSpot();
        if (float.IsNaN(x)) return;
        satFallX = x;
        satFallAt = Dice.Range(0.15f, 0.6f) * NightLength;
    }

    void TickSkyfall()
    {
        if (!IsNight || float.IsNaN(satFallX) || CycleT < satFallAt) return;
        (satFalling, satFallX) = (satFallX, float.NaN);
        using (Dice.Seeded()) DropSatellite(satFalling);
    }

    /// <summary>It falls in every view that is on the screen, but lands once.</summary>
    public void DropSatellite(float x)
    {
        Fall(LocalViews ? 0 : -1, () => LandSatellite(x));
        if (LocalViews) Fall(1, null);

        void Fall(int seat, Action land) => Under<Skyfall>(Stage).Init(x, land, seat);
    }
}

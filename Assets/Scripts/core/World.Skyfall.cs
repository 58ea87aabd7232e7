namespace Tarnwel;

// In some nights a satellite falls from the sky.
public sealed partial class World
{
    /// <summary>World x at which a satellite is yet to fall tonight, NaN for none, and when: seconds after nightfall.</summary>
    public float satFallX = float.NaN, satFallAt;

    /// <summary>
    /// World x of a satellite from the start of its fall until it lies there; NaN for none. It is laid there once the place is
    /// out of view, and until then no other is planned. In a save it counts as one that has yet to fall, so that it isn't lost.
    /// </summary>
    float satLandingX = float.NaN;

    /// <summary>World x at which the satellite falls that goes into a save; NaN for none.</summary>
    float SatelliteXToSave => float.IsNaN(satFallX) ? satLandingX : satFallX;

    void PlanSkyfall()
    {
        satFallX = float.NaN;
        if (!float.IsNaN(satLandingX)) return;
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
        (satLandingX, satFallX) = (satFallX, float.NaN);
        using (Dice.Seeded()) DropSatellite(satLandingX);
    }

    /// <summary>
    /// Lets a satellite fall. If two players share the screen, both views show the fall, but it lands only once. Seat −1 stands
    /// for the only view.
    /// </summary>
    public void DropSatellite(float x)
    {
        Fall(LocalViews ? 0 : -1, () => LandSatellite(x));
        if (LocalViews) Fall(seat: 1, land: null);

        void Fall(int seat, Action land) => Under<Skyfall>(Stage).Init(x, land, seat);
    }
}

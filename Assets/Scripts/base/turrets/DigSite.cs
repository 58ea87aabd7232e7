namespace Tarnwel;

/// <summary>What a turret's heap of rubble, its laboratory and its orb have in common: above all how they are dug out.</summary>
static class DigSite
{
    /// <summary>Seconds for which a robot still counts as working after its last stroke.</summary>
    public const float WORK_LINGERS = 0.2f;

    /// <summary>Minimum seconds of a job, whatever the settings say; also for a turret to fold, and to print one of its tiers.</summary>
    public const float LEAST_TIME = 0.5f;

    /// <summary>Pixels from a beacon's foot up to its mast.</summary>
    const float MAST_ON_BEACON = 6;

    /// <summary>Pixels from the foot of a beacon, "bug" for short, to the lights that show the price, and to its lamp.</summary>
    static readonly Vector2 BUG_PIPS = new(0, 2), BUG_LAMP = new(2.5f, 5.5f);

    /// <summary>Returns how far a job has come, 0 to 1.</summary>
    public static float Share(float seconds, float whole) => Maths.Clamp01(seconds / Math.Max(whole, LEAST_TIME));

    /// <summary>Returns the foot of the mast that takes the price, on a beacon.</summary>
    public static Vector2 MastFoot(Vector2 spot) => spot + new Vector2(0, MAST_ON_BEACON);

    /// <summary>Makes a beacon that calls repairmen; without a thrower the world's hero throws it.</summary>
    /// <param name="landed">True if the beacon lies there already, as in a loaded party: then nobody throws it.</param>
    public static Beacon NewBeacon(Entity owner, Vector2 spot, int order, bool landed, Protagonist by)
    {
        var from = Beacon.ThrowFrom(owner, spot, by.Alive() ?? World.I.Alive()?.hero);
        return new(owner, "beacon_relic", spot, from, order, BUG_PIPS, BUG_LAMP, landed) { CallJob = Robot.Role.Repairman };
    }
}

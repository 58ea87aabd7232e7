namespace Tarnwel;

// When each creature of a night leaves its cave. A crowd from far away leaves before dusk. Early kinds leave in the morning, to
// be in their places before the crowd.
public static partial class RaidPlan
{
    /// <summary>Seconds after dawn at which early breeds leave.</summary>
    const float MORNING_AT = 1;

    /// <summary>
    /// Returns the creatures in the order in which they come out. A lead is the number of seconds before dusk at which a side
    /// begins; below 0 it has none.
    /// </summary>
    /// <param name="dayLength">Seconds from dawn to dusk. All times of the plan count from dusk.</param>
    public static List<Exit> Schedule(Night plan, float leadLeft, float leadRight, float dayLength)
    {
        Lead(plan.Exits, side: -1, leadLeft, dayLength);
        Lead(plan.Exits, side: 1, leadRight, dayLength);
        return [.. plan.Exits.OrderBy(exit => exit.At).ThenBy(exit => exit.Order)];
    }

    /// <summary>
    /// Sets when each of a side's creatures comes out. If the crowd would begin later than the lead asks, it comes earlier.
    /// </summary>
    static void Lead(List<Exit> exits, int side, float lead, float dayLength)
    {
        bool EarlyBird(Exit exit) => exit.Breed.Early && dayLength > 0;
        float first = float.PositiveInfinity;
        foreach (var exit in exits)
            if (exit.Side == side && !EarlyBird(exit)) first = Math.Min(first, exit.Base);
        float shift = lead >= 0 && first < float.PositiveInfinity ? Math.Min(0, -lead - first) : 0;
        foreach (var exit in exits)
            if (exit.Side == side) exit.At = EarlyBird(exit) ? MORNING_AT - dayLength : exit.Base + shift;
    }

    public static float SpeedOf(Exit x) => x.Chassis?.Speed ?? x.Breed.Beast?.Speed(x.Gear) ?? 0;

    /// <summary>Average speed of all creatures that move; 0 if none does.</summary>
    public static float AverageSpeed(Night plan)
    {
        float sum = 0;
        int movers = 0;
        foreach (var exit in plan.Exits)
        {
            float speed = SpeedOf(exit);
            if (speed <= 0) continue;
            sum += speed;
            movers++;
        }
        return movers == 0 ? 0 : sum / movers;
    }
}

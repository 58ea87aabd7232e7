namespace Tarnwel;

// --caravan: all camels wait at the camp, and each lacks one gram of its load. --caravan=trip: they are loaded and leave at once,
// and time runs fast until they are back.
public sealed partial class Caravan
{
    /// <summary>How many times faster time runs while the caravan is away.</summary>
    const float DEMO_WARP = 12;

    /// <summary>True until the caravan is back from the trip that "--caravan=trip" shows.</summary>
    bool demoTrip;

    public void DebugDemo(bool trip)
    {
        DropCamels();
        Away = Unloading = firstWalk = scheduleFirst = false;
        // The lead rope is tied (1). Each trip allows one more camel, so after MAX trips the caravan may be full.
        (tie, Trips, tripLen, joinFrom, demoTrip) = (1, MAX, Cycle, NOBODY, trip);
        while (Camels.Count < Allowed(Trips))
        {
            var camel = NewCamel();
            camel.Deposit = trip ? Camel.Ask : Camel.Ask - 1;
            camel.Place(camel.X, lying: !trip);
        }
    }

    protected override void OnLate()
    {
        if (!demoTrip) return;
        if (Away) Cheats.TimeScale = DEMO_WARP;
        else if (Trips > MAX)
        {
            (Cheats.TimeScale, demoTrip) = (1, false);
            Log.Info($"caravan: вернулся, привоз {Camels.Sum(static c => c.Gold):0.##} г на {Camels.Count} верблюдов");
        }
    }

    protected override void OnGone()
    {
        // The next world goes at its usual speed.
        if (demoTrip && Away) Cheats.TimeScale = 1;
    }
}

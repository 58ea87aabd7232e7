/*
 * Turns the caravan into a save record and rebuilds it from one. Restore sets the trip's state
 * before it adds camels, whose places and opacity follow from the distance walked. It takes
 * neither the camp's x nor the oases' from the record, so Init must have set them.
 */
namespace Tarnwel;

public sealed partial class Caravan
{
    public CaravanSave Capture() => new()
    {
        has = true, x = X, oasisL = OasisL, oasisR = OasisR, trips = Trips, away = Away, elapsed = elapsed, tripLen = tripLen,
        firstWalk = firstWalk, joinFrom = joinFrom, unloading = Unloading,
        camels = [.. Camels.Where(static c => c.Lives()).Select(static c => new CamelSave
        {
            deposit = c.Deposit, gold = c.Gold, goldFull = c.GoldFull, lying = c.Now is Camel.Pose.Kneel or Camel.Pose.Lie,
        })],
    };

    public void Restore(CaravanSave s)
    {
        if (s is not { has: true }) return;
        DropCamels();
        (Trips, Away, firstWalk, joinFrom) = (Math.Max(0, s.trips), s.away, s.firstWalk, s.joinFrom);
        tripLen = s.tripLen > 1 ? s.tripLen : Cycle;
        // Below 0 while a new world's first camel still waits to set out.
        elapsed = Math.Clamp(s.elapsed, -2 * tripLen, tripLen);

        // At the camp the lead rope is tied; a saved caravan has its timetable already.
        (lastClock, lastWalked, tie, scheduleFirst) = (float.NaN, Walked(elapsed), Away ? 0 : 1, false);
        var records = s.camels;
        // Gold left in one record is enough to resume unloading, even if the saved flag is false.
        Unloading = !Away && (s.unloading || records.Exists(static c => c.spent || c.gold > Grams.EPS));
        foreach (var record in records) RestoreCamel(record);
        // With no camels OnFrame would never call Depart, so the first arrival starts over.
        if (Camels.Count == 0) FirstArrival();
    }

    void RestoreCamel(CamelSave record)
    {
        // Read before NewCamel lengthens the list, so it is this camel's own index.
        int i = Camels.Count;
        var camel = NewCamel();
        (camel.Deposit, camel.Gold) = (Math.Max(0, record.deposit), Math.Max(0, record.gold));
        camel.GoldFull = Math.Max(camel.Gold, record.goldFull);
        camel.Place(Away ? CamelX(i, lastWalked) : SlotX(i), record.lying && !Away);
        if (Away) camel.SetAlpha(CamelAlpha(i, lastWalked));
    }
}

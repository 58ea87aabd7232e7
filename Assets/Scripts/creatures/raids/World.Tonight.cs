namespace Tarnwel;

// A party that begins or goes on must know which nights are red, and who of tonight's crowd is out already.
public sealed partial class World
{
    // Launch keys: omenKey asks for a red sky tomorrow, eclipseKey for one tonight.
    [Lasting(Because.LAUNCH_KEY)] static bool omenKey, eclipseKey;

    void ForeseeBlood()
    {
        int sol = DifficultyIndex, last = LastBloodSol;
        if (omenKey || eclipseKey) forcedRed = sol + (IsNight ? 1 : 0) + (omenKey ? 1 : 0);
        bool caveToday = caveBloodSol >= 1 && caveBloodSol == sol, caveTomorrow = caveBloodSol >= 1 && caveBloodSol == sol + 1;
        BloodToday = IsNight ? BloodNight && !BloodDecor : caveToday || Scheduled(sol, last);
        // A red night that is only for show doesn't count for the next one.
        int before = BloodToday ? sol : last;
        BloodTomorrow = caveTomorrow || Scheduled(sol + 1, before);
        SkyRedToday = !IsNight && Scheduled(sol, last);
        SkyRedTomorrow = Scheduled(sol + 1, before);
    }

    void StartRaid()
    {
        if (resume?.world.raid is { } saved && saved.day == DifficultyIndex)
        {
            ResumeRaid(saved);
            return;
        }
        PlanRaid();
        if (Fresh || !IsNight) return;
        // Those who should have been out before the save stay away.
        while (raidOut < schedule.Count && schedule[raidOut].At <= RaidClock) raidOut++;
    }

    void ResumeRaid(RaidSave saved)
    {
        int own = saved.nightSeed != 0 ? saved.nightSeed : RaidPlan.Mix(RaidSeed, saved.day);
        raid = RaidPlan.Plan(RaidPlan.Reopen(own, saved.day, BloodToday));
        raidLead = [saved.leadLeft, saved.leadRight];
        schedule = RaidPlan.Schedule(raid, saved.leadLeft, saved.leadRight, DayLength);
        scheduleDay = DifficultyIndex;
        crowd.OutBeforeWait = Math.Min(saved.outBeforeWait, schedule.Count);
        if (crowd.OutBeforeWait >= 0)
        {
            // Before the save, all but these were told to wait until dusk. Tell them again, whoever has come out since.
            raidOut = crowd.OutBeforeWait;
            WaitForDusk();
        }
        raidOut = Math.Min(Math.Max(saved.released, 0), schedule.Count);
        int left = schedule.Take(raidOut).Count(e => e.Side < 0);
        crowd.Resume(left, raidOut - left);
    }
}

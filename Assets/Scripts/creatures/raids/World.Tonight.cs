namespace Tarnwel;

// A party that begins or goes on must know which nights are blood nights, and who of tonight's crowd is out already.
public sealed partial class World
{
    // Launch keys: omenKey asks for a blood night tomorrow, eclipseKey for one tonight. An eclipse reddens the day of the same
    // sol. In a game that begins at night, either comes a sol later.
    [Party] static bool omenKey, eclipseKey;

    /// <summary>
    /// Counts as over the blood nights that nobody has played: they fell while the party was in another biome, before the sol with
    /// which a launch key begins, or on a sol that was past when the settings made them more frequent. The next one is drawn from
    /// the last, and would otherwise never come.
    /// </summary>
    void PassMissedBlood() => LastBloodSol = LastPlannedBlood(LastBloodSol, until: IsNight ? DifficultyIndex : DifficultyIndex - 1);

    /// <summary>Returns the last sol up to "until" with a planned blood night; "last" if none follows that one.</summary>
    int LastPlannedBlood(int last, int until)
    {
        for (int sol = last + 1; sol <= until; sol++)
            if (RaidPlan.Foretell(RaidSeed, sol, last)) last = sol;
        return last;
    }

    /// <summary>
    /// Finds out which of tonight and tomorrow night are blood nights, and which of the two days have an eclipse. There is
    /// an eclipse before a planned blood night, but none before one that a fallen cave brings (caveBloodSol).
    /// </summary>
    void ForeseeBlood()
    {
        PassMissedBlood();
        int sol = DifficultyIndex, last = LastBloodSol;
        if (omenKey || eclipseKey) forcedRed = sol + (IsNight ? 1 : 0) + (omenKey ? 1 : 0);
        // After its blood night a sol may turn day again, as when the players were in space. That night isn't repeated.
        bool caveToday = caveBloodSol >= 1 && caveBloodSol == sol && last < sol;
        bool caveTomorrow = caveBloodSol >= 1 && caveBloodSol == sol + 1;
        BloodToday = IsNight ? BloodNight && !BloodDecor : caveToday || Scheduled(sol, last);
        // A blood night that is only for show doesn't count for the next one.
        int before = BloodToday ? sol : last;
        BloodTomorrow = caveTomorrow || Scheduled(sol + 1, before);
        SkyRedToday = !IsNight && Scheduled(sol, last);
        SkyRedTomorrow = Scheduled(sol + 1, before);
    }

    /// <summary>Plans this sol's raid, or goes on with the one that was saved.</summary>
    void StartRaid()
    {
        bool goesOn = resume?.world.raid is { } saved && saved.day == DifficultyIndex;
        if (goesOn) ResumeRaid(resume.world.raid);
        else PlanRaid();
        if (Fresh) return;
        // Players who come here from another biome in the middle of a night don't meet those who should be out already.
        if (IsNight && !(goesOn && coldDescent == 0))
            while (raidOut < schedule.Count && schedule[raidOut].At <= RaidClock) TakeNext();
        else QueueLate();
    }

    void ResumeRaid(RaidSave saved)
    {
        int own = saved.nightSeed != 0 ? saved.nightSeed : RaidPlan.Mix(RaidSeed, saved.day);
        raid = RaidPlan.Plan(RaidPlan.Reopen(own, saved.day, BloodToday));
        raidLead = [saved.leadLeft, saved.leadRight];
        schedule = RaidPlan.Schedule(raid, saved.leadLeft, saved.leadRight, DayLength);
        (scheduleDay, raidDifficulty) = (DifficultyIndex, GameConfig.I.hardness.DifficultyK);
        // Older saves only have the number of those who came out.
        bool known = saved.cameOut is { Count: > 0 };
        crowd.cameOut.AddRange(known ? saved.cameOut : schedule.Take(saved.released).Select(exit => exit.Order));
        crowd.OutBeforeWait = Math.Min(saved.outBeforeWait, crowd.cameOut.Count);
        if (crowd.WaitsForDusk)
        {
            // Before the save, all but the first OutBeforeWait were told to wait until dusk. Tell them again, also those who have
            // come out since.
            PutFirst(crowd.cameOut.Take(crowd.OutBeforeWait));
            WaitForDusk();
        }
        PutFirst(crowd.cameOut);
        // Creatures that have come out on the left; the others did on the right.
        int left = schedule.Take(raidOut).Count(e => e.Side < 0);
        crowd.Resume(left, raidOut - left);
    }
}

namespace Tarnwel;

/// <summary>How sols follow each other, and which of them end in a night under a red sky.</summary>
public sealed partial class World
{
    /// <summary>The sols whose nights are red whatever the forecast says: after a fallen cave, and by launch key. 0 for none.</summary>
    int caveBloodSol, forcedRed;

    void NextSol()
    {
        int sol = ++DifficultyIndex;
        Day++;
        BloodToday = BloodTomorrow;
        BloodTomorrow = caveBloodSol > 0 && caveBloodSol == sol + 1 || Scheduled(sol + 1, BloodToday ? sol : LastBloodSol);
        SkyRedToday = BloodToday && Scheduled(sol, LastBloodSol);
        SkyRedTomorrow = Scheduled(sol + 1, BloodToday ? sol : LastBloodSol);
    }

    /// <summary>That sol's night is red, when the last red one was then.</summary>
    public bool Scheduled(int sol, int lastBlood)
    {
        if (forcedRed > 0 && sol == forcedRed) return true;
        if (forcedRed > 0 && sol < forcedRed && sol >= forcedRed - RaidPlan.Rest || BackdropForge.On) return false;
        return RaidPlan.Foretell(RaidSeed, sol, lastBlood);
    }
}

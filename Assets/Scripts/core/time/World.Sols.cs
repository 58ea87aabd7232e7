namespace Tarnwel;

// How sols follow each other, and which of them end in a night under a red sky. Red nights go by the sols since the arrival in
// this biome, as DifficultyIndex counts them.
public sealed partial class World
{
    /// <summary>The sol whose night is red because a cave fell, 0 for none.</summary>
    internal int caveBloodSol;

    /// <summary>The sol whose night a launch key wants red, 0 for none. The sols of rest before it have no red night.</summary>
    int forcedRed;

    void NextSol()
    {
        int sol = ++DifficultyIndex;
        Day++;
        PassMissedBlood();
        BloodToday = BloodTomorrow;
        // Only a planned red night has an eclipse on its day, not one that is red because a cave fell.
        SkyRedToday = BloodToday && Scheduled(sol, LastBloodSol);
        SkyRedTomorrow = Scheduled(sol + 1, BloodToday ? sol : LastBloodSol);
        BloodTomorrow = SkyRedTomorrow || caveBloodSol > 0 && caveBloodSol == sol + 1;
    }

    /// <summary>Whether a sol's night is planned to be red, if the last red night was that of the sol lastBlood.</summary>
    public bool Scheduled(int sol, int lastBlood)
    {
        if (forcedRed > 0 && sol == forcedRed) return true;
        if (forcedRed > 0 && sol < forcedRed && sol >= forcedRed - RaidPlan.Rest || BackdropForge.On) return false;
        return RaidPlan.Foretell(RaidSeed, sol, lastBlood);
    }
}

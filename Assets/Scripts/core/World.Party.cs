namespace Tarnwel;

// A party is one game from its first day to its last, kept in one file.
public partial class World
{
    /// <summary>Clock seeds stay below this.</summary>
    const int SEEDS = 999983;

    /// <summary>Decides how the map is laid out and all chances of the party.</summary>
    [Lasting("зерно ставит мир при подъёме, из записи или жребием")]
    public static int Seed;

    void SeedDice()
    {
        int seed = SeedKey();
        if (seed == 0) seed = (int)(DateTime.Now.Ticks % SEEDS) + 1;
        Seed = seed;
        SharedRandom.Seed(seed);
        Log.Info("Жребий: зерно " + seed);
    }

    static int SeedKey()
    {
        int seed = 0;
        foreach (string key in App.Args)
            if (key.StartsWith("--seed=") && int.TryParse(key.AsSpan(7), out int given) && given != 0) seed = given;
        return seed;
    }
}

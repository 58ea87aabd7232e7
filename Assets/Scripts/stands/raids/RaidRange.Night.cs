namespace Tarnwel;

// Prepares a night, plays it, and changes what may be chosen for it.
public sealed partial class RaidRange
{
    const string PREFS = "raidrange.";

    /// <summary>Upper end, exclusive, of the seeds that the dice button draws.</summary>
    const int SEEDS = 100_000;

    /// <summary>Whether the chosen night is prepared and waits until somebody plays it.</summary>
    bool hold = true;

    /// <summary>Number of the chosen night, from 1.</summary>
    int night = 1;

    /// <summary>Whether the raid is planned as for two players.</summary>
    bool pair;

    /// <summary>
    /// Whether the seconds to arrival stand over every creature and every column of the film, or only over the creature under the
    /// pointer.
    /// </summary>
    bool allNums = true;

    /// <summary>The creature that came out for each exit of the raid, by the exit's order.</summary>
    readonly Dictionary<int, Enemy> bornBy = [];

    /// <summary>The walls when the raid began; in a raid on the bare base (toBase), those that were taken away for it.</summary>
    List<WallSave> wallsAtPlay = [];

    /// <summary>Whether the game was paused in the last frame.</summary>
    bool pausedWas;

    /// <summary>Whether the world waits for the chosen night or plays it. After its dawn, it goes on to the next by itself.</summary>
    bool Tonight => w.scheduleDay == night;

    /// <summary>Called when a creature has come out: remembers it by its place in the plan.</summary>
    public void Born(RaidPlan.Exit exit, Enemy creature)
    {
        if (exit != null && creature.Lives() && Tonight) bornBy[exit.Order] = creature;
    }

    /// <summary>Prepares the chosen night.</summary>
    void Arm()
    {
        hold = true;
        pausedWas = Halt.Paused = false;
        // A crowd that comes from far off sets out by day.
        w.RaidRangeArm(night, ChosenPlan?.Blood ?? false, lastRed[night - 1], dawn: w.FarSide(side));
        BeginAfresh();
    }

    void Play()
    {
        if (!hold) return;
        wallsAtPlay = toBase ? hiddenWalls : WallsNow();
        // Creatures set out earlier or later if the walls have changed.
        w.PlanRaid();
        hold = Halt.Paused = false;
        BeginAfresh();
    }

    void BeginAfresh()
    {
        bornBy.Clear();
        ribbonKey = default;
        Paint();
    }

    void PlayPause()
    {
        if (hold) Play();
        else Halt.Paused = !Halt.Paused;
    }

    /// <summary>Prepares the chosen night once more. If one was played, the walls that it met come back.</summary>
    void Again()
    {
        if (!hold && toBase) hiddenWalls = wallsAtPlay;
        else if (!hold)
        {
            PutBack(wallsAtPlay);
            w.RefreshWalls();
            w.SnapFence();
        }
        Arm();
    }

    void SetNight(int n)
    {
        night = Math.Clamp(n, 1, NIGHTS);
        Remember("night", night);
        Again();
    }

    void Reroll()
    {
        int seed;
        do seed = SharedRandom.Range(1, SEEDS);
        while (seed == w.RaidSeed);
        w.Reseed(seed);
        CountAnew();
    }

    void PickBiome(int number)
    {
        if (number == World.Biome) return;
        w.ShowBiome(number);
        BuildBiomes();
        CountAnew();
    }

    void CountAnew()
    {
        // So Recount doesn't prepare the night: Again does, once it has put the walls back.
        countedKey = "";
        Recount();
        Again();
    }

    /// <summary>Shows the seconds to arrival everywhere, or only over the creature under the pointer.</summary>
    void SetNums(bool all)
    {
        allNums = all;
        Remember("nums", all ? 1 : 0);
        Paint();
    }

    /// <summary>
    /// Switches between one and two players. The world notices the new difficulty by itself, and plans its night again.
    /// </summary>
    void TogglePair()
    {
        pair = !pair;
        Remember("pair", pair ? 1 : 0);
        Paint();
    }

    static void Remember(string key, int value)
    {
        Prefs.Set(PREFS + key, value);
        Prefs.Save();
    }
}

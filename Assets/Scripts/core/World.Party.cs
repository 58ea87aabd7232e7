using System.Globalization;

namespace Tarnwel;

// A party is one game from its first day to its last. Here it gets its seed, and begins or goes on.
public partial class World
{
    const string SEED_KEY = "--seed=";

    /// <summary>Upper limit of the seeds that are taken from the clock.</summary>
    const int CLOCK_SEEDS = 999983;

    /// <summary>The number that decides how the map is laid out and how all random events of the party turn out.</summary>
    [Lasting(Because.SET_AT_BOOT)]
    public static int Seed;

    /// <summary>
    /// True if the seed was taken from the clock. False if it was given, by a launch key or a save: then the same world must come out
    /// of it again.
    /// </summary>
    [Lasting(Because.SET_AT_BOOT)]
    public static bool SeedFromClock;

    /// <summary>Side on which a launch key puts the boss: −1 left, 1 right, 0 for no such key.</summary>
    [Lasting(Because.LAUNCH_KEY)]
    public static int ForcedBossSide;

    /// <summary>
    /// World x that a new map plans for the hive, the carousel and the smelter, in this order; NaN until then, and for one that found
    /// no place. A saved map has places of its own.
    /// </summary>
    static readonly float[] seqFactoryX = [float.NaN, float.NaN, float.NaN];

    void SeedDice()
    {
        int seed = ReadSeedKeys();
        if (LayoutScreen.Requested) seed = LayoutScreen.TakeSeed(seed);
        // Set if this world is only built to add a biome to a party.
        if (newBiome != null) seed = newBiome.seed;
        SeedFromClock = seed == 0;
#pragma warning disable RS0030 // The one place where chance comes in; the other machine is told the seed.
        if (seed == 0) seed = (int)(DateTime.Now.Ticks % CLOCK_SEEDS) + 1;
#pragma warning restore RS0030
        Seed = seed;
        // Pixels that the map is longer on the quiet side and on the boss's. The planner sets them later.
        (SAFE_EXTRA, RUBBER_R, BossSide) = (SAFE_MAX, 0, ChooseBossSide(seed));
        ForgetPlans();
        SharedRandom.Seed(seed);
        // The dice begin here and not with the map's plan: weather that a launch key sets throws them long before that.
        Dice.Begin(seed);
        Log.Info("Жребий: зерно " + seed);
    }

    /// <summary>Reads the seed and the boss's side from the launch keys. Returns 0 if no key gives a seed.</summary>
    static int ReadSeedKeys()
    {
        int seed = ForcedBossSide = 0;
        foreach (string key in Tarnwel.LaunchKeys.OfWorld)
        {
            if (key.StartsWith(SEED_KEY) && int.TryParse(key.AsSpan(SEED_KEY.Length), CultureInfo.InvariantCulture, out int given))
                seed = given != 0 ? given : seed;
            ForcedBossSide = key switch
            {
                "--bossleft" or "--saltrock=left" => -1,
                "--bossright" or "--saltrock" => 1,
                _ when WantsBoss(key) => key.EndsWith("left") ? -1 : 1,
                _ => ForcedBossSide,
            };
        }
        return seed;
    }

    static bool WantsBoss(string key) =>
        key.StartsWith("--warlord=boss") || key.StartsWith("--warlord=salute") || key.StartsWith("--warlord=salt");

    static int ChooseBossSide(int seed)
    {
        if (ForcedBossSide != 0) return ForcedBossSide;
        if (GameConfig.I.bosses.riftSideRandom < 0.5f) return 1;
        // A generator of its own: the numbers that plan the map don't depend on whether the side was drawn.
        return new Random(unchecked(seed * 7919 + 13)).Next(0, 2) == 1 ? 1 : -1;
    }

    /// <summary>Clears the plans of the last world, which would otherwise count as saved ones.</summary>
    static void ForgetPlans()
    {
        InstituteX = TitanShaftX = SmelterX = CarouselX = HiveX = float.NaN;
        shaftZone = (float.NaN, float.NaN);
        slotsLeft = slotsRight = null;
        bigSpans.Clear();
        doorSpans.Clear();
        keyBlocks.Clear();
        factorySpans.Clear();
        Array.Fill(seqFactoryX, float.NaN);
    }

    void BeginParty()
    {
        ResumeWorld();
        // Before StartRaid: so only creatures that were out when the party left this biome go home, and nobody of today's raid.
        if (coldDescent > 0 && missedHere.Dawn) SendCreaturesHome();
        // Before the statistics, which rename and trim the files that they find.
        SaveGame.SetRefusedAside();
        StatsBegin();
        ForeseeBlood();
        StartRaid();
        if (simLog) LogLayout();
        if (!Fresh || LayoutScreen.Requested) return;
        // LogLayout has told already what is missing.
        if (!simLog) ReportChecklist();
        if (!App.Batch) CommitSeen();
    }

    /// <summary>
    /// Binds the statistics, the achievements and this run's log to the party. The benchmark's party counts for none of them.
    /// </summary>
    void StatsBegin()
    {
        if (ToolWorld || FreshPass || Bench.Asked) return;
        if (Fresh) GameStats.BeginNew();
        else GameStats.Resume(resume.world.statsId, resume.world.statsTime);
        Achievements.Begin();
        if (!Fresh) NoteRocket();
        if (!SaveGame.Enabled || string.IsNullOrEmpty(GameStats.PartyId)) return;
        string night = resume?.world.night == true ? ", ночь" : "";
        RunLog.Bind(GameStats.PartyId, Fresh ? "новая партия" : $"загружена, сол {resume.world.day}{night}");
        GameStats.TrimAll();
        TestDiskSpace();
    }

    List<Layout.Trouble> LogLayout() => LogLayout(out _);

    void ReportChecklist()
    {
        var missing = Checklist();
        foreach (string item in missing) Log.Error("Разметчик, ОБЯЗАТЕЛЬНОЕ: нет — " + item);
        if (missing.Count == 0) Log.Info("Разметчик: обязательный список — всё на месте");
    }

    /// <summary>Notes which scenery this party shows, so that the next party prefers to show something else.</summary>
    public void CommitSeen() => SeenDecks.Commit([.. scenery.Select(s => s.Kind), .. props.Select(p => p.Kind)]);
}

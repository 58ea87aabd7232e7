using System.Globalization;

namespace Tarnwel;

// A party is one game from its first day to its last, kept in one file. Here it gets its seed, and begins or goes on.
public partial class World
{
    const string SEED_KEY = "--seed=";

    /// <summary>Those that the clock gives stay below this.</summary>
    const int CLOCK_SEEDS = 999983;

    /// <summary>Decides how the map is laid out, and every chance of the party.</summary>
    [Lasting(Because.SET_AT_BOOT)]
    public static int Seed;

    /// <summary>Nobody gave the seed, so no other machine builds this world from it.</summary>
    [Lasting(Because.SET_AT_BOOT)]
    public static bool SeedDrawn;

    /// <summary>−1 or 1 when a launch key wants the boss there.</summary>
    [Lasting(Because.LAUNCH_KEY)]
    public static int ForcedBossSide;

    /// <summary>NaN until they are planned: where the rocket's workshops stand in the row of large things.</summary>
    static readonly float[] seqFactoryX = [float.NaN, float.NaN, float.NaN];

    void SeedDice()
    {
        int seed = ReadSeedKeys();
        if (LayoutScreen.Requested) seed = LayoutScreen.TakeSeed(seed);
        if (fresh != null) seed = fresh.seed;
        SeedDrawn = seed == 0;
#pragma warning disable RS0030 // The one place where chance comes in; the other machine is told the seed.
        if (seed == 0) seed = (int)(DateTime.Now.Ticks % CLOCK_SEEDS) + 1;
#pragma warning restore RS0030
        Seed = seed;
        (SAFE_EXTRA, RUBBER_R, BossSide) = (SAFE_MAX, 0, ChooseBossSide(seed));
        ForgetPlans();
        SharedRandom.Seed(seed);
        Log.Info("Жребий: зерно " + seed);
    }

    /// <summary>0 when no key gives one.</summary>
    static int ReadSeedKeys()
    {
        int seed = ForcedBossSide = 0;
        foreach (string key in App.Args)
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
        return new Random(unchecked(seed * 7919 + 13)).Next(0, 2) == 1 ? 1 : -1;
    }

    /// <summary>The last world's plans would pass for saved ones.</summary>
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
        // Before the statistics, which rename and trim the files that they find.
        SaveGame.SetRefusedAside();
        StatsBegin();
        ForeseeBlood();
        StartRaid();
        if (simLog) LogLayout();
        if (!Fresh || LayoutScreen.Requested) return;
        if (!simLog) ReportChecklist();
        if (!App.Batch) CommitSeen();
    }

    /// <summary>
    /// Binds the statistics, the achievements and this run's log to the party. The benchmark's party is nobody's.
    /// </summary>
    void StatsBegin()
    {
        if (ToolWorld || FreshPass || Bench.Asked) return;
        if (Fresh) GameStats.BeginNew();
        else GameStats.Resume(resume.world.statsId, resume.world.statsTime);
        Achievements.Begin();
        if (!SaveGame.Enabled || string.IsNullOrEmpty(GameStats.PartyId)) return;
        string night = resume?.world.night == true ? ", ночь" : "";
        RunLog.Bind(GameStats.PartyId, Fresh ? "новая партия" : $"загружена, сол {resume.world.day}{night}");
        GameStats.TrimAll();
    }

    List<Layout.Trouble> LogLayout() => LogLayout(out _);

    void ReportChecklist()
    {
        var missing = Checklist();
        foreach (string item in missing) Log.Error("Разметчик, ОБЯЗАТЕЛЬНОЕ: нет — " + item);
        if (missing.Count == 0) Log.Info("Разметчик: обязательный список — всё на месте");
    }

    /// <summary>The next party shows other things first.</summary>
    public void CommitSeen() => SeenDecks.Commit([.. scenery.Select(s => s.Kind), .. props.Select(p => p.Kind)]);
}

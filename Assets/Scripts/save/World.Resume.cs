namespace Tarnwel;

// A saved party is loaded in two steps. What decides how the world is built is read first, and stands here. The things in the
// world get their state back at the end of the boot.
public sealed partial class World
{
    /// <summary>Largest seed from which the raids of a new party follow.</summary>
    const int RAID_SEEDS = 99999;

    /// <summary>The saved party that this world goes on with; null for a new one.</summary>
    public SaveData resume;

    /// <summary>
    /// Whether a party that was saved in orbit is still to be taken up there, as in <see cref="RocketSave.aloft"/>: 1 onto the
    /// platform with the rocket, 2 there without it, 0 for neither.
    /// </summary>
    public int aloftResume;

    /// <summary>Reads the saved party, before anything of the world is built.</summary>
    public void ResumeClock()
    {
        resume = ToolWorld || FreshPass ? null : SaveGame.Read();
        LoadScreen.Resuming = resume != null;
        if (resume != null) ResumeBiome();
        DecideTutorial();
        if (resume == null)
        {
            RaidSeed = SharedRandom.Range(1, RAID_SEEDS + 1);
            Log.Info("Набеги: зерно " + RaidSeed);
            return;
        }
        var record = resume.world;
        if (record.places.seed > 0) (Seed, SeedFromClock) = (record.places.seed, false);
        ResumeTime(record);
        ResumeNight(record);
        ResumeAir(record.air);
        ResumeCounts(record);
    }

    void ResumeBiome()
    {
        var card = string.IsNullOrEmpty(resume.biome) ? GuessBiome() : Biomes.ByKey(resume.biome);
        if (card == null)
        {
            card = GuessBiome();
            Log.Error($"Запись: биома «{resume.biome}» нет в Biomes.All — поднимается на {card.Title}");
        }
        (Biome, BiomeVisit) = (card.Number, resume.biomeVisit);
        // The atlas: the biomes that the party has left.
        atlas.Clear();
        atlas.AddRange(resume.atlas);
        NumberVisits();
        ApplyBiome();
        ResumeMapSize(resume.world.places);
    }

    /// <summary>Leaves the caves where they stood, even if the settings now want others in a new map.</summary>
    static void ResumeMapSize(PlacesSave saved)
    {
        if (saved.caves < 1 || saved.caveStep < NEAREST_CAVES) return;
        (CaveCount, CAVE_STEP) = (saved.caves, saved.caveStep);
    }

    /// <summary>
    /// Returns the biome of a party whose file doesn't name it: one that it hasn't left, and that has most of what the file tells
    /// of it, namely the hero's kind of walker, water and a colossus.
    /// </summary>
    BiomeCard GuessBiome()
    {
        var cards = Biomes.All.Where(card => !resume.atlas.Exists(left => left.key == card.Key)).DefaultIfEmpty(Biomes.All[0]);
        bool water = resume.world.places.straits.Count > 0, colossus = resume.world.colossus is { x: not float.NaN };
        return cards.MaxBy(card =>
            new[] { card.Walker.Id == resume.hero.kind, card.Water == water, card.ColossusYard == colossus }
                .Count(static fits => fits));
    }

    /// <summary>
    /// Gives each biome whose number a damaged file has lost the lowest one that is free: they are numbered in the order of the
    /// first visits, and the hangar keeps a walker for each number. The first is 1, or a higher one that a launch key has set.
    /// </summary>
    void NumberVisits()
    {
        int biomes = Biomes.All.Length;
        int first = atlas.Select(static left => left.visit).Append(BiomeVisit)
            .Where(visit => visit >= 1 && visit <= biomes).DefaultIfEmpty(1).Min();
        List<int> free = [.. Enumerable.Range(1, first + biomes - 1)];
        bool known = free.Remove(BiomeVisit);
        var lost = atlas.FindAll(left => !free.Remove(left.visit));
        foreach (var left in lost) left.visit = TakeNumber();
        if (!known) BiomeVisit = TakeNumber();

        int TakeNumber()
        {
            int number = free.FirstOrDefault(biomes);
            free.Remove(number);
            return number;
        }
    }

    void ResumeTime(WorldSave record)
    {
        // The sol in this biome is at most the party's, and the last raid was planned for it. If a damaged file lacks one of the
        // three numbers, the others stand in.
        var (biomeSol, planned) = (record.difficultyIndex, record.raid.day);
        Day = Math.Max(record.day, biomeSol == planned ? biomeSol : 1);
        DifficultyIndex = biomeSol > 0 && biomeSol <= Day ? biomeSol : planned > 0 && planned <= Day ? planned : Day;
        (IsNight, CycleT) = (record.night, Math.Max(record.cycleT, 0));
    }

    void ResumeNight(WorldSave record)
    {
        var r = record.raid;
        RaidSeed = r.seed > 0 ? r.seed : SharedRandom.Range(1, RAID_SEEDS + 1);
        BloodNight = record.night && record.blood;
        LastBloodSol = r.lastBlood > 0 ? r.lastBlood : BloodNight && !r.bloodDecor ? DifficultyIndex : 0;
        ResumeCaveDoom(record);
        (spawnTimer, RespawnCalm) = (r.spawnTimer, record.night && r.calm);
        // Set before the creatures come back: by day they only count as raiders if it is above 0.
        raidOut = Math.Max(r.released, 0);
        // Stands in for tonight's plan until StartRaid draws that from the same seed.
        int nightSeed = r.nightSeed != 0 ? r.nightSeed : RaidPlan.Mix(RaidSeed, DifficultyIndex);
        raid = RaidPlan.Resume(nightSeed, DifficultyIndex, BloodNight && !BloodDecor,
            Math.Max(r.spawnQueue, 0), Math.Max(r.crowdBorn, 0), Maths.Side(r.crowdSide));
        for (int i = 0; i < raid.Quota.Length; i++)
        {
            int saved = r.breedNames.IndexOf(RaidPlan.Breeds[i].Name);
            if (saved >= 0 && saved < r.breedLeft.Count) raid.Quota[i] = r.breedLeft[saved];
        }
        prowlT = r.prowlT;
        prowlHeat = [Maths.Clamp01(r.prowlHeatLeft), Maths.Clamp01(r.prowlHeatRight)];
    }

    void ResumeAir(AirSave air)
    {
        (OxygenFreed, OxygenFrom) = (air.freed, air.from);
        (Oxygen, oxyRun) = (Maths.Clamp01(air.level), Math.Max(air.run, 0));
        (OxyForced, OxyForcedOn) = (air.forced, air.forcedOn);
    }

    void ResumeCounts(WorldSave record)
    {
        (ShotsFired, Hits, Vapors, VaporSparks) = (record.shots, record.hits, record.vapors, record.vaporSparks);
        Meadow.Restore(record.lawn);
        (satFallAt, satFallX) = (record.satFallAt, record.satFallX);
        BossSeen = record.bossSeen;
        HintClocks = record.hintClocks.Copy();
        GunnerDuty.Resume(record);
    }

    public void DecideTutorial()
    {
        if (resume == null) Tutorial = TutorialRunning = ZeroSol = TutorialWanted;
        else
        {
            var training = resume.world.training;
            Tutorial = training.on;
            TutorialRunning = Tutorial && training.running;
            ZeroSol = Tutorial && resume.world.zeroSol;
        }
        if (!Tutorial) return;
        if (!TutorialRunning) SaveGame.TutorialPassed();
        Log.Info($"Обучение: {(TutorialRunning ? "идёт" : "пройдено")}{(ZeroSol ? ", нулевой сол" : "")}");
    }

    /// <summary>
    /// Whether a new party begins with the tutorial. Only its first biome has room for it: later ones have the pets' laboratory
    /// there.
    /// </summary>
    static bool TutorialWanted =>
        !FreshPass && (Tarnwel.LaunchKeys.Has("--tutorial") || Tarnwel.LaunchKeys.Has("--blockade=walls") ||
            SaveGame.TutorialDue && BiomeVisit == 1 || LayoutScreen.Requested && LayoutScreen.TutorialPick);

    internal PartyRestorer PartyRestorer => field ??= new(this);
    internal void ResumeWorld() => PartyRestorer.ResumeWorld();
}

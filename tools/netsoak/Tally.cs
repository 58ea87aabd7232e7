namespace Tarnwel.NetSoak;

/// <summary>What has happened in a match so far, as the host saw it. Arrays are by seat.</summary>
[Serializable]
public sealed class Tally
{
    /// <summary>Ticks played together, and by the host alone after the guest had gone.</summary>
    public int ticks, ticksAlone;

    /// <summary>Hashes that agreed and that didn't; frames spent waiting; how often the party was sent.</summary>
    public int agreed, mismatches, stalls, transfers;

    /// <summary>boltTicks: ticks in which turret bolts flew. hits: the most shots that have hit creatures in one world.</summary>
    public int nights, mostCreatures, mostRobots, pausedTicks, difficulty, boltTicks, hits;

    /// <summary>
    /// Pixels walked, ticks in which the beam had a target, robots bought, and how often the walker was brought down (felled)
    /// and its hull destroyed (died).
    /// </summary>
    public int[] walked = new int[2], beamTicks = new int[2], bought = new int[2], felled = new int[2], died = new int[2];

    /// <summary>Ticks in which each seat rode in the titan, and in which the titan fired rockets.</summary>
    public int[] titanTicks = new int[2];
    public int salvoTicks;

    /// <summary>
    /// How often both have stepped out of a pod in another biome than the last, and that biome's walkers waited for them.
    /// </summary>
    public int arrivals;

    /// <summary>The median of the milliseconds that the host's checks of world and configuration take together.</summary>
    public float hashMs;

    readonly List<double> hashTimes = [];

    /// <summary>
    /// How things were a tick before: each walker's x and state, the seat that had the factory's screen open (−1 for none), and the
    /// number of robots. lastVisit: number of the biome, on the party's journey, in which both arrived last.
    /// </summary>
    readonly float[] wasAt = new float[2];
    readonly Protagonist.Life[] was = new Protagonist.Life[2];
    int wasInShop = -1, wereRobots, lastVisit = 1;
    bool wasNight;

    /// <summary>Updates the tally after each tick that both have played.</summary>
    public void Count(World world)
    {
        ticks++;
        (agreed, mismatches, stalls, transfers) = (Lockstep.Matches, Lockstep.Mismatches, Lockstep.Stalls, Lockstep.Epoch);
        difficulty = ReleaseMode.Difficulty;
        if (GameInput.FedPause) pausedTicks++;
        if (world.IsNight && !wasNight) nights++;
        mostCreatures = Math.Max(mostCreatures, world.Enemies.Count);
        mostRobots = Math.Max(mostRobots, world.Robots.Count);
        if (wasInShop >= 0 && !world.InScreen && world.Robots.Count > wereRobots) bought[wasInShop]++;
        (wasNight, wasInShop, wereRobots) = (world.IsNight, world.ScreenSeat, world.Robots.Count);
        if (Scenes.First<TurretBolt>() != null) boltTicks++;
        if (TitanField.I.Lives() && TitanField.I.Rig.Salvoing) salvoTicks++;
        bool bothOut = Astronaut.Out && Astronaut.Second.Alive()?.IsOut == true
            && Array.TrueForAll(Seat.All, static seat => seat.Hero?.Kind == Biomes.Current.Walker);
        if (World.BiomeVisit != lastVisit && bothOut && !RocketFlight.Active)
            (lastVisit, arrivals) = (World.BiomeVisit, arrivals + 1);
        hits = Math.Max(hits, world.Hits);
        foreach (var seat in Seat.All)
            if (seat.Hero.Lives()) Count(seat.Hero, seat.Index);
        // Now and then, halfway between two hashes of the match itself.
        if (ticks % (10 * Lockstep.HASH_EVERY) == Lockstep.HASH_EVERY / 2) TimeHash(world);
    }

    void Count(Protagonist hero, int seat)
    {
        // In a world's first tick, wasAt is still a place in the one before it.
        if (Dice.Tick > 1) walked[seat] += (int)Math.Abs(MathF.Round(hero.X) - wasAt[seat]);
        if (TitanField.SeatIn(seat)) titanTicks[seat]++;
        if (hero.BeamTarget.Lives()) beamTicks[seat]++;
        if (hero.Status != was[seat] && was[seat] == Protagonist.Life.Whole) felled[seat]++;
        if (hero.Status != was[seat] && hero.Status == Protagonist.Life.Dead) died[seat]++;
        (wasAt[seat], was[seat]) = (MathF.Round(hero.X), hero.Status);
    }

    void TimeHash(World world)
    {
        long from = Time.Ticks;
        world.WorldHash(tick: -1);
        Lockstep.Fnv(GameConfig.WorldJson());
        hashTimes.Add(System.Diagnostics.Stopwatch.GetElapsedTime(from).TotalMilliseconds);
        hashTimes.Sort();
        hashMs = (float)hashTimes[hashTimes.Count / 2];
    }

    public override string ToString() =>
        $"{TimeSpan.FromSeconds(ticks / 60)} played, {agreed} hashes agreed, {mismatches} didn't, {stalls} frames waited, " +
        $"{transfers} transfers, {hashMs:0.0} ms a hash; " +
        $"{nights} nights, up to {mostCreatures} creatures and {mostRobots} robots, " +
        $"turret bolts in {boltTicks} ticks, {hits} hits; " +
        $"walked {Both(walked)}, beamed {Both(beamTicks)} ticks, bought {Both(bought)}, felled {Both(felled)}, died {Both(died)}";

    static string Both(int[] bySeat) => string.Join('/', bySeat);
}

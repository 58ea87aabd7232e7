namespace Tarnwel;

// Which world is to be laid out next.
public sealed partial class LayoutScreen
{
    /// <summary>Highest visit that can be chosen, and the biome in which a party begins.</summary>
    const int PICK_VISITS = 5, START_BIOME = 1;

    /// <summary>
    /// Number of seeds among which the clock chooses a new one, and the ticks after which it chooses the next: a millisecond.
    /// </summary>
    const int CLOCK_SEEDS = 999983, CLOCK_STEP = 10007;

    /// <summary>pending: seed chosen for the next world, 0 for none. number: how many worlds this run has laid out.</summary>
    [Lasting(Because.STAND)] static int pending, number;

    [Lasting(Because.STAND)] static int pickVisit = 1, pickBiome = START_BIOME;

    /// <summary>
    /// pickCode: on later visits the titan's code counts as found. tutorialPick: a first visit has its tutorial. pickSeeded:
    /// SeedPick has set the first choice.
    /// </summary>
    [Lasting(Because.STAND)] static bool pickCode, tutorialPick, pickSeeded;

    static int HighestBiome => Biomes.All.Length;

    /// <summary>
    /// Returns the seed for this layout: the one that was chosen here, else the launch keys', else a new one; without a window 1.
    /// </summary>
    /// <param name="fromArgs">The launch keys' seed; 0 for none.</param>
    public static int TakeSeed(int fromArgs)
    {
        number++;
        int own = pending;
        pending = 0;
        return own != 0 ? own : fromArgs != 0 ? fromArgs : Windowed ? NewSeed : 1;
    }

    static int NewSeed => (int)(PlayerClock.Now.Ticks / CLOCK_STEP % CLOCK_SEEDS) + 1;

    /// <summary>
    /// Sets the first choice of biome and visit, once in a run: the launch keys', or without such keys the last run's. The
    /// world's seed is another matter.
    /// </summary>
    /// <param name="given">Whether there are such launch keys.</param>
    public static void SeedPick(int biome, int visit, bool given)
    {
        if (pickSeeded || !Windowed) return;
        pickSeeded = true;
        LoadView();
        if (!given) return;
        pickBiome = Math.Clamp(biome, START_BIOME, HighestBiome);
        pickVisit = biome == START_BIOME ? 1 : Math.Clamp(visit, 2, PICK_VISITS);
    }

    /// <summary>The biome to lay out. A party's first visit is always to the first biome, and later ones are to others.</summary>
    public static int PickBiome =>
        PickVisit < 2 ? START_BIOME : pickBiome != START_BIOME ? pickBiome : Biomes.All[1].Number;

    /// <summary>The visit to lay out; always 1 without a window.</summary>
    public static int PickVisit
    {
        get
        {
            if (!Windowed) return 1;
            LoadView();
            return pickVisit;
        }
    }

    /// <summary>Whether to pretend that the titan's code has been found.</summary>
    public static bool PickCode => PickVisit > 1 && pickCode;

    /// <summary>Whether a first visit gets its tutorial; always false without a window.</summary>
    public static bool TutorialPick => PickVisit == 1 && Windowed && tutorialPick;

    void ChooseBiome(int biome)
    {
        pickBiome = biome;
        pickVisit = biome == START_BIOME ? 1 : Math.Max(pickVisit, 2);
        Repick();
    }

    void ChooseVisit(int visit)
    {
        pickVisit = visit;
        if (visit == 1) pickBiome = START_BIOME;
        else if (pickBiome == START_BIOME) pickBiome = Biomes.All[1].Number;
        Repick();
    }

    /// <summary>Builds the world again with the new choice and the same seed.</summary>
    void Repick()
    {
        SaveView();
        Restart(World.Seed);
    }

    void FlipTutorial()
    {
        tutorialPick = !tutorialPick;
        Repick();
    }

    void FlipCode()
    {
        pickCode = !pickCode;
        if (pickVisit > 1) Repick();
        else SaveView();
    }

    /// <summary>Changes the game's own setting: how many caves a side has at this visit. Then lays the world out again.</summary>
    void SetCaves(int perSide)
    {
        Ladder.Set(GameConfig.I.progress.caves, World.BiomeVisit, perSide);
        GameConfig.Save();
        Restart(World.Seed);
    }
}

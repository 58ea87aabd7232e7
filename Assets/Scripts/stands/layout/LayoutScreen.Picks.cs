namespace Tarnwel;

/// <summary>Which world is to be laid out next.</summary>
public sealed partial class LayoutScreen
{
    const int PICK_VISITS = 5, START_BIOME = 1, CLOCK_SEEDS = 999983, CLOCK_STEP = 10007;

    /// <summary>The next seed, 0 for none; and how many worlds have been laid out so far.</summary>
    [Lasting(Because.STAND)] static int pending, number;

    [Lasting(Because.STAND)] static int pickVisit = 1, pickBiome = START_BIOME;

    /// <summary>On later visits the titan's code counts as found; a first visit has its tutorial.</summary>
    [Lasting(Because.STAND)] static bool pickCode, tutorialPick, pickSeeded;

    static int LastBiome => Biomes.All.Length;

    /// <summary>The seed of this layout: the stand's own, or the one from the launch keys, or a new one.</summary>
    public static int TakeSeed(int fromArgs)
    {
        number++;
        int own = pending;
        pending = 0;
        return own != 0 ? own : fromArgs != 0 ? fromArgs : Windowed ? NewSeed : 1;
    }

    static int NewSeed => (int)(PlayerClock.Now.Ticks / CLOCK_STEP % CLOCK_SEEDS) + 1;

    /// <summary>Begins with the biome and the visit that the launch keys gave.</summary>
    public static void SeedPick(int biome, int visit, bool given)
    {
        if (pickSeeded || !Windowed) return;
        pickSeeded = true;
        LoadView();
        if (!given) return;
        pickBiome = Math.Clamp(biome, START_BIOME, LastBiome);
        pickVisit = biome == START_BIOME ? 1 : Math.Clamp(visit, 2, PICK_VISITS);
    }

    /// <summary>A party's first visit is to the first biome, and later ones to others.</summary>
    public static int PickBiome =>
        PickVisit < 2 ? START_BIOME : pickBiome != START_BIOME ? pickBiome : Biomes.All[1].Number;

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

    /// <summary>Builds the world again with another choice and the present seed.</summary>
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

    void SetCaves(int perSide)
    {
        Ladder.Set(GameConfig.I.progress.caves, World.BiomeVisit, perSide);
        GameConfig.Save();
        Restart(World.Seed);
    }
}

namespace Tarnwel;

// A kit is a full set of states: each biome has one, and may be offered others to choose from.
public static partial class SkyGradients
{
    /// <summary>Minimum time between two states; a whole day and night are 2.</summary>
    const float MIN_GAP = 0.01f;

    /// <summary>Latest time of the last state.</summary>
    const float LATEST = 1.99f;

    /// <summary>The name of a biome's own palettes among those offered.</summary>
    public const string MAIN_TAB = "Текущие";

    /// <summary>Other palettes that a biome can choose. A state that is missing in them is the built-in one.</summary>
    /// <param name="Biome">Index of the biome in the catalog.</param>
    public sealed record Offer(int Biome, string Name, Row[] Rows);

    /// <summary>A state's values in an offer.</summary>
    /// <param name="At">Its time, from 0 to 2 in a whole day and night.</param>
    /// <param name="Pals">Its colours in each mood of the sky: blue, acid and red.</param>
    public sealed record Row(string Id, float At, Color[][] Pals);

    /// <summary>There are none at present.</summary>
    public static readonly Offer[] OFFERS = [];

    /// <summary>For each biome, the indexes of its offers.</summary>
    public static readonly int[][] OffersOf =
        [.. Biomes.All.Select((_, biome) => Enumerable.Range(0, OFFERS.Length).Where(i => OFFERS[i].Biome == biome).ToArray())];

    public static readonly State[] States =
        Array.ConvertAll(SkyStatesData.ROWS, row => new State(row.Id, row.Title, row.At, Array.ConvertAll(row.Pals, Hexes)));

    static readonly int NIGHT_I = Array.FindIndex(States, s => s.Id == "night");
    static readonly int NOON_I = Array.FindIndex(States, s => s.Id == "noon");

    /// <summary>For each biome, 0 if it shows its own palettes, otherwise the number of the offer that it shows.</summary>
    static readonly int[] tab = new int[Biomes.All.Length];

    /// <summary>
    /// For each biome, the height of its horizon above the lower edge of a view at rest, as a share of that view.
    /// </summary>
    static readonly float[] horizon = new float[Biomes.All.Length];

    /// <summary>The built-in heights of the horizons.</summary>
    static readonly float[] defHorizon = new float[Biomes.All.Length];

    public static int KitCount => Biomes.All.Length + OFFERS.Length;

    /// <summary>Index of the current biome in the catalog.</summary>
    public static int HereBiome => Math.Max(0, Array.IndexOf(Biomes.All, Biomes.Current));

    /// <summary>Index of the kit that is shown.</summary>
    public static int Here => KitOf(HereBiome, Tab);

    static int KitOf(int biome, int tab) =>
        tab >= 1 && tab <= OffersOf[biome].Length ? Biomes.All.Length + OffersOf[biome][tab - 1] : biome;

    public static string[] Tabs => [MAIN_TAB, .. OffersOf[HereBiome].Select(i => OFFERS[i].Name)];

    public static int Tab
    {
        get => tab[HereBiome];
        set => tab[HereBiome] = Math.Clamp(value, 0, OffersOf[HereBiome].Length);
    }

    /// <summary>Height of the current biome's horizon above the lower edge of a view at rest, as a share of the view.</summary>
    public static float Horizon
    {
        get => horizon[HereBiome];
        set => horizon[HereBiome] = value;
    }

    public static string PalId(int pal) => PAL_IDS[Math.Clamp(pal, 0, PALS - 1)];

    /// <summary>Moves a state to another time of day, as far as its neighbours let it.</summary>
    public static void Move(int i, float at)
    {
        float low = i == 0 ? 0 : States[i - 1].At + MIN_GAP, high = i == COUNT - 1 ? LATEST : States[i + 1].At - MIN_GAP;
        States[i].At = at < low ? low : Math.Min(at, high);
    }

    /// <summary>Drops all edits since the palettes were last saved.</summary>
    public static void Revert()
    {
        foreach (var state in States)
            for (int kit = 0; kit < KitCount; kit++) state.ResetIn(kit);
        Array.Clear(horizon);
        Array.Clear(tab);
        loaded = false;
        Load();
    }
}

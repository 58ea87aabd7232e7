using System.Globalization;

namespace Tarnwel;

// Chooses the biome of the map (Biome), and which one of the party's journey it is, counted from 1 (BiomeVisit).
public sealed partial class World
{
    /// <summary>Launch keys for things that only the desert has.</summary>
    static readonly string[] DESERT_KEYS = ["--glassworks", "--saltrock", "--oracle", "--warlord=salt"];

    /// <summary>Chooses the biome of the world that wakes.</summary>
    public static void SetupBiome()
    {
        string[] keys = Tarnwel.LaunchKeys.OfWorld;
        foreach (string key in keys)
            if (DESERT_KEYS.Any(key.StartsWith)) Biome = BiomeArg("desert").Number;
        if (keys.Contains("--incolossus")) Biome = BiomeArg("megapolis").Number;
        bool given = ReadBiomeKeys(keys);
        if (keys.Contains("--weed")) BiomeVisit = Math.Max(BiomeVisit, Maths.RoundInt(GameConfig.I.progress.weedFrom));
        // Only the first biome can be where a party begins.
        if (Biome != Biomes.All[0].Number) BiomeVisit = Math.Max(BiomeVisit, 2);

        if (LayoutScreen.Requested)
        {
            LayoutScreen.SeedPick(Biome, BiomeVisit, given);
            if (LayoutScreen.Windowed) (Biome, BiomeVisit) = (LayoutScreen.PickBiome, LayoutScreen.PickVisit);
        }
        if (newBiome != null) (Biome, BiomeVisit) = (newBiome.biome, newBiome.visit);
        ApplyBiome();
    }

    /// <summary>Reads the launch keys for biome and visit. Returns whether there were any.</summary>
    static bool ReadBiomeKeys(string[] keys)
    {
        const string BIOME = "--biome=", VISIT = "--biomevisit=";
        bool given = false;
        foreach (string key in keys)
            if (key.StartsWith(BIOME, StringComparison.Ordinal))
            {
                given = true;
                if (BiomeArg(key[BIOME.Length..]) is { } card) Biome = card.Number;
                else Log.Error($"Ключ {key}: такого биома нет — ключ, имя или номер из Biomes.All");
            }
            else if (key.StartsWith(VISIT, StringComparison.Ordinal))
            {
                given = true;
                if (int.TryParse(key.AsSpan(VISIT.Length), CultureInfo.InvariantCulture, out int visit))
                    BiomeVisit = Math.Max(1, visit);
            }
        return given;
    }

    /// <summary>Dresses a test stand as another biome.</summary>
    public void ShowBiome(int number)
    {
        bool stand = ToolWorld || PolygonOpen;
        if (!stand || number == Biome || !Biomes.All.Any(card => card.Number == number)) return;
        Biome = number;
        ReskinGround();
        foreach (var cave in Caves)
            if (cave.Lives()) cave.Roots();
        Log.Info($"Полигон набегов: биом {Biomes.Current.Title} ({Biomes.Current.Key})");
    }

    /// <summary>Tries another sheet for the ground; null for the biome's own.</summary>
    public void TryGround(string sheet)
    {
        Cheats.GroundTry = sheet;
        ReskinGround();
    }

    /// <summary>Draws the ground, its decorations and the water in the look of the present biome.</summary>
    public void ReskinGround()
    {
        Land.Reskin();
        decor?.Drop();
        decor = new(BiomeRoot, Biomes.Current.Decor);
        Land.PlaceFore();
        Water.Sync(BiomeRoot, groundLayer);
    }
}

using System.Globalization;

namespace Tarnwel;

// Which biome the map is dressed as.
public sealed partial class World
{
    /// <summary>Launch keys for things that only one biome has.</summary>
    static readonly string[] DESERT_KEYS = ["--glassworks", "--saltrock", "--oracle", "--warlord=salt"];

    /// <summary>Chooses the biome of the world that wakes.</summary>
    public static void SetupBiome()
    {
        string[] keys = App.Args;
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
        if (fresh != null) (Biome, BiomeVisit) = (fresh.biome, fresh.visit);
        ApplyBiome();
    }

    /// <summary>Returns whether there were any.</summary>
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
                if (int.TryParse(key.AsSpan(VISIT.Length), CultureInfo.InvariantCulture, out int visit)) BiomeVisit = Math.Max(1, visit);
            }
        return given;
    }

    /// <summary>Dresses a test stand as another biome.</summary>
    public void ShowBiome(int number)
    {
        bool stand = RaidRange.On || BackdropForge.On || PolygonOpen;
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

    public void ReskinGround()
    {
        var soil = Biomes.Current.Soil;
        for (int i = 0; i < layers.Count; i++) layers[i] = Reskin(layers[i], soil);
        if (foreFillSr.Lives())
        {
            foreFillSr.Sprite.Texture.Pixels[0] = FillUnder(soil.Ridge, soil.RidgeFill);
            foreFillSr.Sprite.Texture.Apply();
        }
        if (deepSr.Lives()) LightCore.Refill(deepSr, FillUnder(soil.Cut, soil.Deep));
        decor?.Drop();
        decor = new(BiomeRoot, Biomes.Current.Decor);
        PlaceFore();
        Water.Sync(BiomeRoot, groundLayer);
    }

    Layer Reskin(Layer layer, BiomeSoil soil)
    {
        string name = layer.Plane switch
        {
            0 => OwnPlane(soil.Far),
            1 => OwnPlane(soil.Mid),
            2 => OwnPlane(soil.Near),
            _ => layer.Sr == foreLayer ? soil.Ridge : soil.Cut,
        };
        var sprite = SoilSprite(name);
        layer.Sr.Sprite = sprite;
        layer.Sr.TiledSize = new(2 * sprite.Bounds.W + ViewW, sprite.Bounds.H);
        layer.Sr.Object.Name = "layer_" + name;
        layer.Width = sprite.Bounds.W;
        if (layer.Plane >= 0)
        {
            layer.Sr.Material = PlaneMaterial(sprite);
            Foot(layer.Sr);
            Windows.Add(layer.Sr, name);
        }
        if (layer.Plane == 2) NearFoot = layer.Y - sprite.Bounds.H;
        return layer;
    }
}

/*
 * Builds one card per biome when the class is first used and serves them by the world's number or
 * by key. Wastes is written out in full; the other four start from the common defaults in Like and
 * then override what differs. Static fields are initialised from top to bottom, so the scenery and
 * soils must stay above All: the builders read them, and below it they would still be null.
 * Current looks the number up on every call, while the cards themselves are single shared objects,
 * so changing one changes it for all readers.
 */
namespace Tarnwel;

/// <summary>The five biomes that a world can have. The world keeps only a number; everything else is looked up here.</summary>
public static class Biomes
{
    public static readonly string[] WastesScenery =
        ["bdrop_city1", "bdrop_city2", "bdrop_ark", "bdrop_heart", "bdrop_mining", "bdrop_assembly"];

    public static readonly string[] DesertScenery = ["bdrop_sandfall", "bdrop_colossus", "bdrop_crawler", "bdrop_caravanserai"];

    /// <summary>
    /// Loose isn't set here, so it keeps the BiomeSoil default of (138, 126, 114). TintSoil divides
    /// by these channels, so none of them may become zero, and changing them shifts the effects'
    /// colours in every other biome.
    /// </summary>
    public static readonly BiomeSoil WastesSoil = new()
    {
        Cut = "ground", Ridge = "foreground", Far = "bg_far", Mid = "bg_mid", Near = "bg_near",
        Deep = new(39, 33, 47, 255), RidgeFill = new(9, 8, 12, 255), Dust = new(138, 126, 114, 255),
    };

    public static readonly BiomeSoil DesertSoil = new()
    {
        Cut = "ground_desert", Ridge = "foreground_desert", Far = "bg_far_desert", Mid = "bg_mid_desert", Near = "bg_near_desert",
        Deep = new(58, 44, 40, 255), RidgeFill = new(7, 5, 7, 255), Dust = new(196, 166, 120, 255),
        Loose = new(196, 166, 120, 255),
    };

    /// <summary>
    /// Only the ground and ridge have sheets of their own; the distance reuses those of the wastes.
    /// With STUB, the fills below the sheets follow each sheet's lowest row.
    /// </summary>
    public static readonly BiomeSoil IslandsSoil = new()
    {
        Cut = "ground_islands", Ridge = "foreground_islands", Far = "bg_far", Mid = "bg_mid", Near = "bg_near",
        Deep = BiomeSoil.STUB, RidgeFill = BiomeSoil.STUB, Dust = new(138, 126, 114, 255),
        Loose = new(118, 130, 88, 255),
    };

    /// <summary>All biomes in the order of their numbers, which begin at 1.</summary>
    public static readonly BiomeCard[] All = [Wastes(), Desert(), Winter(), Islands(), Megapolis()];

    /// <summary>The biome of the running world; the first one when there is no such number.</summary>
    public static BiomeCard Current => World.Biome >= 1 && World.Biome <= All.Length ? All[World.Biome - 1] : All[0];

    /// <summary>
    /// Returns the colour that flying dust, stones or clods have here, given the one that they have in the wastes.
    /// </summary>
    public static Color TintSoil(Color wastes)
    {
        // Only the ratio of the two colours matters, so in the wastes it is 1 and effects keep
        // their own colours.
        Color here = Current.Soil.Loose, there = WastesSoil.Loose;
        // In the desert red is scaled by 196/138: 0.5 becomes about 0.71, while 0.8 would give
        // 1.14 and is capped at 1. Alpha passes through unchanged.
        return new(Math.Min(wastes.R * here.R / there.R, 1), Math.Min(wastes.G * here.G / there.G, 1),
            Math.Min(wastes.B * here.B / there.B, 1), wastes.A);
    }

    /// <summary>Returns the biome with this key, or null.</summary>
    public static BiomeCard ByKey(string key) => Array.Find(All, card => card.Key == key);

    /// <summary>
    /// Doesn't go through Like, so a default added there must be repeated here if the wastes need
    /// it.
    /// </summary>
    static BiomeCard Wastes() => new()
    {
        Number = 1,
        Key = "wastes",
        Title = "Пустоши",
        Edges = new(Left: "crags", Right: "rocks"),
        Boss = "rift",
        Soil = WastesSoil,
        Decor = GroundDecor.First,
        Scenery = WastesScenery,
        BaseBackdrop = "bdrop_dead_garden",
        Fauna = FaunaKinds.Wastes,
        Walker = WalkerKind.Legs,
        Globe = GlobeLook.Wastes,
        Quarters = true,
        Forest = true,
        Derelict = true,
        Bank = BankKind.Powerbank,
    };

    static BiomeCard Desert()
    {
        // The number must equal the card's place in All counted from 1, because Current finds it
        // by index: 2 is All[1].
        var card = Like(2, "desert", "Пустыня", GlobeLook.Desert);
        card.Edges = new("dunes", "dunes");
        card.Boss = "salt";
        card.Soil = DesertSoil;
        card.Decor = GroundDecor.Desert;
        card.Scenery = DesertScenery;
        card.BaseBackdrop = "bdrop_worm_bridge";
        card.Fauna = FaunaKinds.Desert;
        card.Walker = WalkerKind.Spider;
        card.Glassworks = true;
        card.OracleDunes = true;
        card.Pets = ["miner", "flame"];
        card.Bank = BankKind.Caravan;
        card.Tint = "_desert";
        card.HoverDust = "hover_dust_desert";
        (card.CloudShade, card.CloudTower) = (new Color32(200, 226, 222), 0.22f);
        card.StormAir = new Color32(216, 160, 102);
        return card;
    }

    static BiomeCard Winter()
    {
        var card = Like(3, "winter", "Зима", GlobeLook.Winter);
        // Safe to change in place, as Like made a new soil for this card alone; the shared static
        // soils must not be edited this way.
        card.Soil.Dust = card.Soil.Loose = new(206, 216, 232, 255);
        card.Decor = GroundDecor.Winter;
        card.Walker = WalkerKind.Tracks;
        card.Pets = ["aurora", "doctor"];
        card.Tint = "_winter";
        card.HoverDust = "hover_dust_snow";
        card.HoverGrain = new Color32(230, 238, 248, 255);
        card.HoverPuff = new Color32(246, 249, 255, 255);
        (card.CloudShade, card.CloudTower) = (new Color32(176, 194, 224), 0.8f);
        card.StormAir = new Color32(196, 208, 220);
        return card;
    }

    static BiomeCard Islands()
    {
        var card = Like(4, "islands", "Острова", GlobeLook.Islands);
        card.Soil = IslandsSoil;
        card.Decor = GroundDecor.Islands;
        card.Water = true;
        card.Tint = "_islands";
        (card.CloudShade, card.CloudTower) = (new Color32(134, 160, 198), 0.75f);
        card.StormAir = new Color32(140, 166, 172);
        return card;
    }

    static BiomeCard Megapolis()
    {
        var card = Like(5, "megapolis", "Мегаполис", GlobeLook.City);
        // Dust isn't set, so storms keep the default grey (140, 140, 140) and only thrown-up soil
        // gets this colour.
        card.Soil.Loose = new(122, 126, 134, 255);
        card.Decor = GroundDecor.Megapolis;
        card.Edges = new(Left: "megapolis", Right: "heart");
        card.ColossusYard = true;
        card.Tint = "_megapolis";
        (card.CloudShade, card.CloudTower) = (new Color32(164, 188, 208), 0.9f);
        card.StormAir = new Color32(166, 156, 146);
        // The other builders leave this at the card's default.
        card.Shaft = false;
        return card;
    }

    /// <summary>Returns a card with unpainted ground and the animals and walker of the wastes, for a biome to change.</summary>
    static BiomeCard Like(int number, string key, string title, GlobeLook globe) => new()
    {
        Number = number,
        Key = key,
        Title = title,
        Edges = new(key, key),
        Soil = BiomeSoil.Unpainted(key),
        Decor = GroundDecor.Unpainted(title),
        Scenery = [],
        Fauna = FaunaKinds.Wastes,
        Walker = WalkerKind.Legs,
        Globe = globe,
        Bank = BankKind.None,
    };
}

namespace Tarnwel;

// Where the palettes come from: GameConfig.SKY_BAKED, and over that the configuration file. SkyStatesData only fills gaps.
// A kit is a full set of the sky's states. Tab 0 of a biome is its own kit; the others are offers to choose from.
public static partial class SkyGradients
{
    /// <summary>Names of the two sources, for the log.</summary>
    const string BAKED = "GameConfig.SKY_BAKED", FILE = "config.json";

    /// <summary>Shown for a mistyped colour in SkyStatesData; one in SKY_BAKED gives way to that of SkyStatesData.</summary>
    static readonly Color UNREADABLE = new(1, 0, 1);

    [Lasting(Because.ASSET)] static bool loaded;

    /// <summary>The palettes as text when they were last loaded or saved. Edits are what differs from it.</summary>
    [Lasting(Because.ASSET)] static string saved = "";

    public static void Load()
    {
        if (loaded) return;
        loaded = true;
        ApplyBaked();
        try
        {
            var own = GameConfig.LoadFile().skyPalettes;
            Apply(own, FILE);
            ApplyTabs(own.tabs);
            Order();
        }
        catch (Exception error)
        {
            Log.Error("Палитры неба: не прочитать из config.json: " + error.Message);
        }
        saved = Snapshot();
    }

    static void ApplyBaked()
    {
        if (GameConfig.SKY_BAKED.Length == 0) return;
        try
        {
            var data = Json.Read<FileData>(GameConfig.SKY_BAKED);
            if (data == null) return;
            Adopt(Json.Read<OneKit>(GameConfig.SKY_BAKED), data);
            Apply(data, BAKED);
            Order();
            BakeBiomes();
        }
        catch (Exception error)
        {
            Log.Error("Палитры неба: записанное в код не прочитать: " + error.Message);
        }
    }

    /// <summary>Makes the biomes' present palettes the built-in ones, from which edits are told apart.</summary>
    static void BakeBiomes()
    {
        foreach (var state in States)
            for (int biome = 0; biome < Biomes.All.Length; biome++) state.BakeIn(biome);
        horizon.CopyTo(defHorizon, 0);
    }

    static int BiomeOf(string key) => Array.FindIndex(Biomes.All, biome => biome.Key == key);

    /// <summary>Takes over the biomes' own palettes and horizons.</summary>
    /// <param name="from">Name of the source, for the log.</param>
    internal static void Apply(FileData data, string from)
    {
        foreach (var own in data.biomes)
        {
            int biome = BiomeOf(own.biome);
            if (biome < 0)
            {
                Log.Error($"Палитры неба: в {from} небо биома «{own.biome}», а такого нет в Biomes.All");
                continue;
            }
            horizon[biome] = Math.Clamp(own.horizon, 0, HORIZON_MAX);
            Apply(own.states, KitOf(biome, tab: 0));
        }
    }

    static void Apply(FileState[] list, int kit)
    {
        foreach (var file in list)
        {
            if (Array.Find(States, s => s.Id == file.id) is not { } state) continue;
            state.SetAtIn(kit, Math.Clamp(file.at, 0, LATEST));
            for (int pal = 0; pal < PALS; pal++)
            {
                var colors = state.PalIn(kit)[pal];
                string[] texts = Of(file, pal) ?? [];
                for (int j = 0; j < Math.Min(COLS, texts.Length); j++) colors[j] = FromHex(texts[j], colors[j]);
            }
        }
    }

    /// <summary>Takes over edits of the offers, and which tab each biome shows.</summary>
    static void ApplyTabs(FileTabs[] list)
    {
        foreach (var own in list)
        {
            int biome = BiomeOf(own.biome);
            if (biome < 0)
            {
                Log.Error($"Палитры неба: в config.json закладки биома «{own.biome}», а такого нет в Biomes.All");
                continue;
            }
            foreach (var offer in own.offers)
            {
                int place = OfferTab(biome, offer.name);
                if (place > 0) Apply(offer.states, KitOf(biome, place));
                else Unknown(offer.name, own.biome);
            }
            tab[biome] = OfferTab(biome, own.tab);
        }
        static void Unknown(string offer, string biome) =>
            Log.Warn($"Палитры неба: предложения «{offer}» у биома «{biome}» в коде нет — его правки не подняты");
    }

    /// <summary>Which of the biome's offers has this name, counted from 1; 0 for none.</summary>
    static int OfferTab(int biome, string name) =>
        string.IsNullOrEmpty(name) ? 0 : Array.FindIndex(OffersOf[biome], i => OFFERS[i].Name == name) + 1;

    /// <summary>Puts each state of the sky at least a moment after the one before it.</summary>
    internal static void Order()
    {
        for (int kit = 0; kit < KitCount; kit++)
            for (int i = 1; i < COUNT; i++)
                States[i].SetAtIn(kit, Math.Max(States[i].AtIn(kit), States[i - 1].AtIn(kit) + MIN_GAP));
    }

    /// <summary>Returns the colours, as texts, that a saved state of the sky has in one of its palettes.</summary>
    static string[] Of(FileState state, int pal) => pal switch { BLUE => state.blue, ACID => state.acid, _ => state.red };

    public static string Hex(Color c) => Maths.HexOf(c);

    static Color FromHex(string text, Color fallback) =>
        Maths.TryParseColor("#" + text?.TrimStart('#'), out var color) ? color : fallback;

    internal static Color[] Hexes(string line) => Array.ConvertAll(line.Split(' '), text => FromHex(text, UNREADABLE));
}

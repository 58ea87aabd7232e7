using System.Text.RegularExpressions;

namespace Tarnwel;

// Writes the palettes: into the configuration file only what differs from the built-in ones, into the source those of the biomes.
// A kit is a full set of the sky's states, known by its index: first come the biomes' own, then those that they are offered.
public static partial class SkyGradients
{
    /// <summary>True if there are edits that aren't saved.</summary>
    public static bool Dirty
    {
        get
        {
            Load();
            return Snapshot() != saved;
        }
    }

    /// <summary>
    /// Writes what was edited here. The rest stays as another copy of the game may have left it in the file.
    /// </summary>
    public static bool Save()
    {
        try
        {
            Load();
            // An installed game doesn't read the file that it writes.
            bool joins = GameConfig.Project != null && File.Exists(GameConfig.FilePath);
            var file = GameConfig.FileToChange();
            file.skyPalettes = joins ? Joined(file.skyPalettes) : Data();
            if (!GameConfig.SaveFile(file)) return false;
            GameConfig.Store.skyPalettes = file.skyPalettes;
            // What wasn't written while the configuration is frozen still counts as edited.
            if (!GameConfig.Frozen) saved = Snapshot();
            Log.Info("Палитры неба записаны в " + GameConfig.FilePath);
            return true;
        }
        catch (Exception error)
        {
            Log.Error("Палитры неба: не записать в config.json: " + error.Message);
            return false;
        }
    }

    /// <summary>Writes the palettes into the game's source, where they are the built-in ones of the next build.</summary>
    public static bool BakeToSource(out string trouble)
    {
        trouble = null;
        Load();
        string path = GameConfig.SkySourcePath;
        if (path == null || !File.Exists(path))
        {
            trouble = "нет исходника GameConfig";
            return false;
        }
        try
        {
            string source = File.ReadAllText(path);
            var literal = BakedText().Match(source).Groups["text"];
            if (!literal.Success)
            {
                trouble = "в GameConfig нет строки SKY_BAKED";
                return false;
            }
            string json = Json.Write(new BakedFile { biomes = Kits(All) }, pretty: true).ReplaceLineEndings("\n").Trim();
            SafeFile.Write(path, source[..literal.Index] + json + source[(literal.Index + literal.Length)..]);
            BakeBiomes();
            saved = Snapshot();
            return true;
        }
        catch (Exception error)
        {
            trouble = error.Message;
            return false;
        }
    }

    [GeneratedRegex(""""public const string SKY_BAKED = """\r?\n(?<text>.*?)\r?\n"""\s*;"""", RegexOptions.Singleline)]
    private static partial Regex BakedText();

    /// <summary>Returns the file's palettes with what was edited here since they were last loaded or saved.</summary>
    static FileData Joined(FileData file)
    {
        FileData now = Data(), before = Json.Read<FileData>(saved);
        List<FileBiome> biomes = [.. file.biomes];
        for (int i = 0; i < now.biomes.Length; i++)
        {
            var (own, was) = (now.biomes[i], before.biomes[i]);
            var there = biomes.FindLast(biome => biome.biome == own.biome);
            if (there == null) biomes.Add(there = new() { biome = own.biome, horizon = defHorizon[i] });
            if (own.horizon != was.horizon) there.horizon = own.horizon;
            var states = States.Select(state => Joined(state, i, own.states, was.states, there.states));
            there.states = [.. states.Where(state => state != null)];
        }
        return new() { biomes = [.. biomes], tabs = now.tabs };
    }

    /// <summary>Like the other Joined, but for one state of a biome; null if it is the built-in one then.</summary>
    static FileState Joined(State state, int biome, FileState[] now, FileState[] before, FileState[] file)
    {
        FileState own = In(now), was = In(before), there = In(file);
        var joined = new FileState
        {
            id = state.Id,
            at = own.at != was.at ? own.at : there.at,
            blue = Joined(own.blue, was.blue, there.blue),
            acid = Joined(own.acid, was.acid, there.acid),
            red = Joined(own.red, was.red, there.red),
        };
        return Json.Write(joined) == Json.Write(BuiltIn()) ? null : joined;

        // Lists lack the states that are as built in.
        FileState In(FileState[] list) => Array.FindLast(list, row => row.id == state.Id) ?? BuiltIn();
        FileState BuiltIn() => Write(state.Id, state.DefAtIn(biome), state.DefIn(biome));
    }

    /// <summary>Like the other Joined, but for one palette, which may lack colours in the file.</summary>
    static string[] Joined(string[] now, string[] before, string[] file) =>
        [.. now.Select((color, i) => color == before[i] && i < file?.Length ? file[i] : color)];

    /// <summary>The palettes as the file would hold them.</summary>
    static string Snapshot() => Json.Write(Data(), pretty: true);

    static FileData Data() => new() { biomes = Kits(Touched), tabs = TabsData() };

    static FileBiome[] Kits(Func<int, FileState[]> pick) =>
        [.. Biomes.All.Select((biome, i) => new FileBiome { biome = biome.Key, horizon = horizon[i], states = pick(i) })];

    /// <summary>Returns a kit's states that differ from the built-in ones.</summary>
    static FileState[] Touched(int kit) => [.. States.Where(s => s.ChangedIn(kit)).Select(s => Write(s, kit))];

    static FileState[] All(int kit) => [.. States.Select(s => Write(s, kit))];

    static FileState Write(State state, int kit) => Write(state.Id, state.AtIn(kit), state.PalIn(kit));

    static FileState Write(string id, float at, Color[][] pals) => new()
    {
        id = id,
        at = at,
        blue = Array.ConvertAll(pals[BLUE], Hex),
        acid = Array.ConvertAll(pals[ACID], Hex),
        red = Array.ConvertAll(pals[RED], Hex),
    };

    /// <summary>Returns which kit each biome uses, and the edits of those that it is offered. Tab 0 is its own kit.</summary>
    static FileTabs[] TabsData() =>
    [
        .. Enumerable.Range(0, Biomes.All.Length).Where(biome => OffersOf[biome].Length > 0).Select(biome => new FileTabs
        {
            biome = Biomes.All[biome].Key,
            tab = tab[biome] > 0 ? OFFERS[OffersOf[biome][tab[biome] - 1]].Name : "",
            offers = Array.ConvertAll(OffersOf[biome],
                i => new FileOffer { name = OFFERS[i].Name, states = Touched(Biomes.All.Length + i) }),
        }),
    ];
}

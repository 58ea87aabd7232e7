namespace Tarnwel;

// Everything about the sheets that can be had before the game begins.
public static partial class Tex
{
    /// <summary>
    /// What the names of a giant's sheets begin with. These are very large, so only a world that has the giant loads them. The sheets
    /// in RIFT_SIDED exist twice, for the boss at the left and at the right end of the map.
    /// </summary>
    public static readonly string[]
        TITAN = ["titan_idle_", "titan_walk", "titan_start_", "titan_stop", "titan_stomp_", "titan_fold", "titan_board"],
        INSTITUTE = ["titan_institute"],
        RIFT = ["rift_spit", "rift_drool", "rift_gore_flow", "rift_gore_shrink", "rift_seal_rocks"],
        RIFT_SIDED = ["rift_boss_", "rift_gore_melt", "rift_seal_back", "rift_seal_done"],
        SALT = ["salt_rock", "salt_mouth", "salt_claw"],
        COLOSSUS = ["colossus_", "yard_mock"],
        WARLORD = ["warlord_"];

    static readonly string[][] GIANTS = [TITAN, INSTITUTE, RIFT, RIFT_SIDED, SALT, COLOSSUS, WARLORD];

    const string FOLDER = "Sprites";

    [Lasting(Because.ASSET)] static readonly List<string[]> warmGiants = [];
    [Lasting(Because.ASSET)] static bool warmed;
    [Lasting(Because.ASSET)] static SheetPack pak;

    /// <summary>
    /// Boxes around the ink (the visible pixels) of each frame, by the frame's name; null until the table is read. They are kept
    /// for giants that appear in the middle of the game.
    /// </summary>
    [Lasting(Because.ASSET)] static Dictionary<string, RectInt> inks;

    /// <summary>
    /// Loads all sheets but the giants' behind the loading screen, so that none is loaded in the middle of the game.
    /// </summary>
    public static void WarmAll()
    {
        if (warmed || !Load(static path => !GIANTS.Any(giant => Of(giant, path)))) return;
        pak = SheetPack.Open(StreamFile.Path("sheets.pak"));
        warmed = true;
    }

    /// <summary>Loads all sheets of one giant, unless they are loaded already.</summary>
    public static void Warm(string[] giant)
    {
        if (!warmGiants.Contains(giant) && Load(path => Of(giant, path))) warmGiants.Add(giant);
    }

    /// <summary>Reads a giant's sheets on another thread, so that loading them holds the game up less.</summary>
    public static void ReadAhead(string[] giant) => Assets.ReadAhead(FOLDER, path => Of(giant, path));

    /// <summary>Loads a giant's sheets for one end of the map. Only the left end's have names with "_l" at the end.</summary>
    public static void Warm(string[] giant, int side) =>
        Load(path => Of(giant, path) && path.EndsWith("_l", StringComparison.Ordinal) == (side < 0));

    /// <summary>Frees the giants' sheets together with the world that showed them.</summary>
    public static void ForgetGiants()
    {
        foreach (string name in cache.Keys.Where(name => GIANTS.Any(giant => Of(giant, $"{FOLDER}/{name}"))).ToArray())
        {
            foreach (var frame in cache[name] ?? [])
            {
                inkBoxes.Remove(frame.Id);
                alphas.Remove(frame.Id);
                Assets.Unload(frame.Texture);
                Assets.Unload(frame);
            }
            cache.Remove(name);
        }
        warmGiants.Clear();
        Assets.ForgetAhead();
    }

    static bool Of(string[] giant, string path) =>
        giant.Any(start => path.StartsWith($"{FOLDER}/{start}", StringComparison.Ordinal));

    /// <summary>Loads the wanted sheets; returns false if there are none.</summary>
    static bool Load(Func<string, bool> wanted)
    {
        var all = Assets.LoadAll<Sprite>(FOLDER, wanted);
        if (all.Length == 0) return false;
        Sprite[][] fresh =
        [
            .. all.GroupBy(s => s.Texture.Lives() ? s.Texture.Name : s.Name)
                .Where(sheet => !cache.TryGetValue(sheet.Key, out var known) || known is not { Length: > 0 })
                .Select(sheet => cache[sheet.Key] = InOrder(sheet)),
        ];
        if (fresh.Length > 0) LoadInks([.. fresh.SelectMany(sheet => sheet)]);
        return true;
    }

    /// <summary>
    /// Takes the boxes around the ink from the table, so that these pictures needn't be measured. A box that reaches out of its
    /// picture belongs to an older one: that picture is measured.
    /// </summary>
    static void LoadInks(Sprite[] all)
    {
        if (inks == null && Assets.Load<byte[]>("ink_table") is { } file) inks = InkTable.Read(file);
        if (inks == null)
        {
            Log.Warn("Листы: таблицы границ рисунков нет — кадры меряются с видеокарты на ходу");
            return;
        }
        int matches = 0;
        foreach (var sprite in all)
        {
            if (!inks.TryGetValue(sprite.Name, out var ink) || ink.Right > sprite.Rect.W || ink.Top > sprite.Rect.H) continue;
            inkBoxes[sprite.Id] = ink;
            matches++;
        }
        Log.Info($"Листы: границы рисунков из таблицы — кадров {matches} из {all.Length}");
    }
}

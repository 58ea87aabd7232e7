namespace Tarnwel;

// What is shown on this screen and chosen for the next world, as a file keeps it from one run to the next.
public sealed partial class LayoutScreen
{
    /// <summary>The file. Its fields have the meaning of the statics that <see cref="Take"/> fills from them.</summary>
    [Serializable]
    public sealed class ViewPrefs
    {
        public bool[] glows;
        public bool walls = true, rifts = true, marks, home = true, arrows = true;

        /// <summary>Whether the next world is to have a tutorial, and whether the titan's code counts as found there.</summary>
        public bool tutorial, pickCode;

        /// <summary>Which biome of a party's journey the next world is, from 1, and the number of that biome.</summary>
        public int pickVisit = 1, pickBiome = START_BIOME;
        public List<string> iconsOff;
    }

    /// <summary>Hour shown in the picture, kept in no file: 0 morning, 1 noon, 2 dusk, 3 night, −1 the world's own.</summary>
    [Lasting(Because.STAND)] static int phase = -1;

    [Lasting(Because.STAND)] static bool viewLoaded;

    /// <summary>Whether the spans of things are marked, with bars under houses and landmarks.</summary>
    [Lasting(Because.STAND)] static bool marksShown;

    /// <summary>Whether the world is drawn with its walls and turrets, and whether a line marks each cave.</summary>
    [Lasting(Because.STAND)] static bool wallsShown = true, riftsShown = true;

    /// <summary>Whether the base's ground is tinted, and whether arrows on it point away from the base.</summary>
    [Lasting(Because.STAND)] static bool homeShown = true, arrowsShown = true;

    /// <summary>Keys of icons that are switched off.</summary>
    [Lasting(Because.STAND)] static readonly HashSet<string> iconsOff = [];

    /// <summary>Whether each overlay is on, which lights up the places of its things.</summary>
    [Lasting(Because.STAND)] static readonly bool[] lit = new bool[GLOW_COUNT];

    static string ViewPath => Path.Combine(GameConfig.Folder, "layout_view.json");

    static void LoadView()
    {
        if (viewLoaded) return;
        viewLoaded = lit[GLOW_WALLS] = lit[GLOW_CAVES] = true;
        if (!File.Exists(ViewPath)) return;
        try
        {
            Take(Json.Read<ViewPrefs>(File.ReadAllText(ViewPath)) ?? new());
        }
        catch (Exception e)
        {
            Log.Warn($"Разметчик: не прочитал {ViewPath}: {e.Message}");
        }
    }

    static void Take(ViewPrefs view)
    {
        view.glows?.AsSpan(0, Math.Min(view.glows.Length, lit.Length)).CopyTo(lit);
        (wallsShown, riftsShown, marksShown) = (view.walls, view.rifts, view.marks);
        (homeShown, arrowsShown) = (view.home, view.arrows);
        (tutorialPick, pickCode) = (view.tutorial, view.pickCode);
        pickVisit = Math.Clamp(view.pickVisit, 1, PICK_VISITS);
        pickBiome = Math.Clamp(view.pickBiome, START_BIOME, HighestBiome);
        iconsOff.Clear();
        iconsOff.UnionWith(view.iconsOff ?? []);
    }

    static void SaveView()
    {
        var view = new ViewPrefs
        {
            glows = lit, walls = wallsShown, rifts = riftsShown, marks = marksShown, home = homeShown, arrows = arrowsShown,
            tutorial = tutorialPick, pickCode = pickCode, pickVisit = pickVisit, pickBiome = pickBiome,
            iconsOff = [.. iconsOff.Order(StringComparer.Ordinal)],
        };
        try
        {
            SafeFile.Write(ViewPath, Json.Write(view, pretty: true));
        }
        catch (Exception e)
        {
            Log.Warn($"Разметчик: не записал {ViewPath}: {e.Message}");
        }
    }

    /// <summary>Shows the picture at another hour, numbered like "phase".</summary>
    void Phase(int shown)
    {
        phase = shown;
        world.ShowDayPhase(shown);
        reshoot = RESHOOT;
        Refresh();
    }
}

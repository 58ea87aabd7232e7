namespace Tarnwel;

// What the map's planner writes to the log, and questions to the classes that check its work.
public sealed partial class World
{
    const string MANDATORY = "обязательное";

    /// <summary>Pixels from the map's middle within which deposits of ore and crystal count as near the base.</summary>
    const float ORE_NEAR_BASE = 2500;

    /// <summary>Pixels: half the width, and the height, of the red band that tells of missing things.</summary>
    const float MISSING_HALF = 120, MISSING_TOP = 300;

    /// <summary>Turns missing things into troubles, for which the planner's screen lets a red band pulse over the base.</summary>
    public List<Layout.Trouble> ChecklistTroubles(List<string> miss) => miss.ConvertAll(item => new Layout.Trouble
    {
        What = MANDATORY, With = "нет: " + item, Key = -1, Other = -1,
        Lo = HqX - MISSING_HALF, Hi = HqX + MISSING_HALF, Top = MISSING_TOP,
    });

    /// <summary>Finds things that are hard to see, overlap or crowd each other, without writing to the log.</summary>
    public List<Layout.Trouble> CheckLayout() => Layout.Check(LayoutKeys(), LayoutBulks());

    /// <summary>Checks the layout and writes what is wrong to the log. Returns it, too, missing things first.</summary>
    /// <param name="windows">Gets the areas that must stay in clear view.</param>
    public List<Layout.Trouble> LogLayout(out List<Layout.Window> windows)
    {
        windows = LayoutKeys();
        var troubles = Layout.Check(windows, LayoutBulks());
        foreach (var trouble in troubles) Log.Warn("Разметчик: " + trouble);
        var missing = Checklist();
        foreach (string item in missing) Log.Error("Разметчик, ОБЯЗАТЕЛЬНОЕ: нет — " + item);
        troubles.InsertRange(0, ChecklistTroubles(missing));

        LogDeposits();
        int behind = Backdrops.Count(static house => house.Lives() && house.Depth > 0);
        Log.Info($"Разметчик: зерно {Seed}, домов {Backdrops.Count} (внахлёст позади {behind}; кварталы {QuarterLetters()}), " +
            $"окон {windows.Count}, нарушений {troubles.Count}");
        return troubles;
    }

    void LogDeposits()
    {
        float[] ore = [.. OreNodes.Where(static o => o.Lives()).Select(static o => o.X)];
        float[] crystals = [.. Rocks.Where(static r => r.Lives()).Select(static r => r.X)];

        // row: deposits so far of which each lies close to the last one. Two make a pair, three or more a group.
        int pairs = 0, groups = 0, row = 0;
        float last = float.NegativeInfinity;
        foreach (float x in ore.Concat(crystals).Order())
        {
            row = x - last < PAIR_REACH_ORE ? row + 1 : 1;
            if (row == 2) pairs++;
            if (row == 3) (pairs, groups) = (pairs - 1, groups + 1);
            last = x;
        }
        Log.Info($"Разметчик: руда — железа у завода {ore.Count(NearFactory)}, " +
            $"у базы (ближе {Whole(ORE_NEAR_BASE)}) {ore.Count(NearHome)} " +
            $"из {ore.Length}, пар {pairs}, по три и больше {groups}; кристаллов у базы {crystals.Count(NearHome)}, " +
            $"за пещерами {crystals.Count(static x => !NearHome(x) && Math.Abs(x) > CAVE_X)} из {crystals.Length}{StarterGap()}");

        static bool NearHome(float x) => Math.Abs(x) < ORE_NEAR_BASE;
    }

    /// <summary>A word for each group of ruined houses, with a letter for each house: ш for a tower, с for any other.</summary>
    string QuarterLetters()
    {
        var houses = Backdrops.Where(static house => house.Lives() && house.Bulk != null)
            .OrderBy(static house => house.Bulk.Lo).ToList();
        var quarters = Quarters().Select(quarter => string.Concat(houses
            .Where(house => house.Bulk.Lo >= quarter.lo - 0.5f && house.Bulk.Hi <= quarter.hi + 0.5f)
            .Select(static house => house.Kind == Backdrop.SPIRE ? 'ш' : 'с')));
        return string.Join(' ', quarters) is { Length: > 0 } letters ? letters : "нет";
    }

    internal CrystalReasons CrystalReasons => field ??= new(this);

    /// <summary>
    /// Divides the ground into stretches, each with what occupies it. For the layer see CrystalWhy. Only layer 0 lists free
    /// ground, on which things that may move can still lie.
    /// </summary>
    public List<(float lo, float hi, string why)> CrystalMap(int layer) => CrystalReasons.CrystalMap(layer);

    /// <summary>Ground that refuses crystal although nothing is known to occupy it.</summary>
    public List<(float lo, float hi)> InspectorMisses() => CrystalReasons.InspectorMisses();
    public void LogCrystals(int wanted) => CrystalReasons.LogCrystals(wanted);

    /// <summary>Text for the log: how far a new player's first crystal lies from the next one.</summary>
    public string StarterGap() => CrystalReasons.StarterGap();

    /// <summary>Names what occupies the ground at x. Layer 0 is what never moves, 1 what may, −1 both.</summary>
    /// <param name="ring">Pixels from a cave within which the ground is kept for cocoons.</param>
    /// <param name="half">Half the width of what is to stand at x; 0 for the bare point.</param>
    public string CrystalWhy(float x, float ring, float half, int layer = -1) => CrystalReasons.CrystalWhy(x, ring, half, layer);

    /// <summary>Text for the log: what occupies a side's ground between two distances from the middle.</summary>
    internal string WhyNoCrystal(int side, float lo, float hi, float ring) => CrystalReasons.WhyNoCrystal(side, lo, hi, ring);

    GapLog GapLog => field ??= new(this);
    public void LogGaps() => GapLog.LogGaps();

    WorldChecklist WorldChecklist => field ??= new(this);

    /// <summary>Names of things that a party needs in this biome and this world lacks.</summary>
    public List<string> Checklist() => WorldChecklist.Checklist();

    KeyWindows KeyWindows => field ??= new(this);

    /// <summary>Titles of all that may stand in front of the forest's trees: walls, turrets and a secret door.</summary>
    static string[] WallTitles() => KeyWindows.WallTitles();

    /// <summary>The areas around all things that keep ground. They must stay in clear view, but for those of Loose things.</summary>
    public List<Layout.Window> LayoutKeys() => KeyWindows.LayoutKeys();

    /// <summary>Returns the area around a thing that must stay in clear view. top: the thing's own height.</summary>
    Layout.Window EntityWindow(Entity e, Layout.Passport passport, out float top) =>
        KeyWindows.EntityWindow(e, passport, out top);

    /// <summary>Whether a thing at x would stay in clear view. NaN for top means the usual height of its kind.</summary>
    public bool Readable(string kind, float x, float half, float top) => KeyWindows.Readable(kind, x, half, top);

    /// <summary>Like Readable, for a thing that already stands. top: its height; NaN if its kind is unknown.</summary>
    public bool WindowClear(Entity e, out float top) => KeyWindows.WindowClear(e, out top);
}

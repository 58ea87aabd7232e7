using System.Globalization;

namespace Tarnwel;

// Straits cut the land into islands. Players, robots and herds stop at their banks unless they fly; hostile creatures wade through.
public partial class Water
{
    /// <summary>Pixels by which the middle of a robot, a player or a herd's animal stays away from a strait.</summary>
    public const float ROBOT_SHORE_KEEP = 27;

    /// <summary>Maximum number of straits of a world: Straits.part has room for no more.</summary>
    public const int SHADER_STRAITS = 16;

    /// <summary>Straits for a launch key that names none.</summary>
    const string TEST_DEFAULT = "520:200,1500:260";

    /// <summary>Minimum width of a strait in pixels.</summary>
    const float NARROWEST = 8;

    /// <summary>Minimum pixels aside for each pixel down a beach, whatever the settings say.</summary>
    const float STEEPEST = 0.01f;

    static readonly int StraitsId = Shaders.Id("_Straits"), CountId = Shaders.Id("_StraitCount");
    static readonly int LevelId = Shaders.Id("_StraitLevel"), SlopeId = Shaders.Id("_StraitSlope");

    public record struct Strait(float Lo, float Hi);

    [Party] public static readonly List<Strait> Straits = [];

    /// <summary>Straits asked for by a launch key: "distance:width,…", each on both sides. Null without the key.</summary>
    [Party] public static string TestPlan;

    /// <summary>
    /// Returns how far somebody gets who wants to go to x "to": he stops "keep" pixels in front of the water.
    /// Nothing stops him if he is already over it.
    /// </summary>
    public static float Hold(float from, float to, bool flies, float keep)
    {
        if (flies || to == from) return to;
        float left = float.NegativeInfinity, right = float.PositiveInfinity;
        foreach (var (lo, hi) in Straits)
            if (from >= hi) left = Math.Max(left, hi + keep);
            else if (from <= lo) right = Math.Min(right, lo - keep);
            else return to;
        return Math.Clamp(to, Math.Min(from, left), Math.Max(from, right));
    }

    /// <summary>Returns x if the way there from start is dry, else the place "keep" pixels before its first strait.</summary>
    public static float Ashore(float x, float start, float keep = ROBOT_SHORE_KEEP) => Hold(start, x, flies: false, keep);

    /// <summary>Whether x lies in a strait.</summary>
    public static bool Over(float x)
    {
        foreach (var (lo, hi) in Straits)
            if (x > lo && x < hi) return true;
        return false;
    }

    /// <summary>Whether x lies in a strait and not on one of its beaches, so that stones sink there.</summary>
    public static bool Deep(float x) => Over(x) && Floor(x) <= Level;

    /// <summary>Height on which feet stand at x: 0 on land, lower on a beach, and in the end the water line.</summary>
    public static float Floor(float x)
    {
        foreach (var (lo, hi) in Straits)
            if (x > lo && x < hi) return Math.Max(Level, -Math.Min(x - lo, hi - x) / Math.Max(Cfg.slope, STEEPEST));
        return 0;
    }

    static void PlanStraits()
    {
        if (TestPlan == null)
            foreach (var (lo, hi) in World.StraitPlan) Straits.Add(new(lo, hi));
        else
            foreach (string entry in (TestPlan == "" ? TEST_DEFAULT : TestPlan).Split(',')) AddPair(entry);
        if (Straits.Count > SHADER_STRAITS) KeepNearest();
        Straits.Sort(static (a, b) => a.Lo.CompareTo(b.Lo));
    }

    static void AddPair(string entry)
    {
        if (entry.Split(':') is not [var first, var second] || !Number(first, out float distance)
            || !Number(second, out float width))
        {
            Log.Error($"Water: не понял пролив «{entry}» в --straits (нужно расстояние:ширина)");
            return;
        }
        float middle = Maths.Round(Math.Abs(distance)), half = Math.Max(width, NARROWEST) / 2;
        Straits.Add(new(-middle - half, -middle + half));
        Straits.Add(new(middle - half, middle + half));

        static bool Number(string text, out float value) =>
            float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);
    }

    /// <summary>Removes the farthest straits if there are too many: one that can't be seen must not bar the way.</summary>
    static void KeepNearest()
    {
        Log.Error($"Water: проливов {Straits.Count}, шейдеры знают только {SHADER_STRAITS}");
        Straits.Sort(static (a, b) => (Math.Abs(a.Lo + a.Hi), a.Lo).CompareTo((Math.Abs(b.Lo + b.Hi), b.Lo)));
        Straits.RemoveRange(SHADER_STRAITS, Straits.Count - SHADER_STRAITS);
    }

    /// <summary>Tells the shaders where the straits are: two in each vector.</summary>
    static void ShareStraits()
    {
        Span<Vector4> pairs = stackalloc Vector4[SHADER_STRAITS / 2];
        pairs.Clear();
        for (int k = 0; k < Straits.Count; k++) (pairs[k / 2][k % 2 * 2], pairs[k / 2][k % 2 * 2 + 1]) = Straits[k];
        Shaders.Switch("STRAITS", Straits.Count > 0);
        Shaders.Values.Set(StraitsId, pairs);
        Shaders.Values.Set(CountId, Straits.Count);
        ShareBeach();
    }

    /// <summary>Tells the shaders the water line and the slope of the beaches.</summary>
    static void ShareBeach()
    {
        Shaders.Values.Set(LevelId, Level);
        Shaders.Values.Set(SlopeId, Cfg.slope);
    }
}

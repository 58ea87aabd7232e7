namespace Tarnwel;

// Where small things find room while the game goes on.
public sealed partial class World
{
    /// <summary>How good each place of the map is for a kind of thing, measured ahead and refreshed little by little.</summary>
    public sealed class SpotAtlas
    {
        public string Kind;
        public float Half, Gap, Step;

        /// <summary>The level of each step outwards from the middle, −1 for taken ground.</summary>
        public sbyte[] Left, Right;
    }

    /// <summary>Levels to look for in turn: first the best places, then those on ground kept for a house.</summary>
    public static readonly int[] STRICT_PASSES = [2, 1];

    public readonly List<SpotAtlas> atlasOrder = [];
    public bool atlasReady;

    [Unbuilt] public void BuildSpotAtlas() { }
    [Unbuilt] public SpotAtlas Atlas(string kind, float half, float gap, float step, bool warn) => null;

    [Unbuilt] public sbyte SpotLevel(SpotAtlas a, float x) => -1;
    [Unbuilt] public bool SpotPass(int pass, string kind, float x, float half) => false;

    /// <summary>A place at one of the sides, between two distances; "wait" when the test alone has refused some.</summary>
    [Unbuilt]
    public float AtlasPick(SpotAtlas a, IReadOnlyList<int> sides, float lo, float hi, int pass, Func<float, bool> ok,
        Func<int, int, int> pick, out bool wait)
    {
        wait = false;
        return float.NaN;
    }

    [Unbuilt]
    public float SpotAmong(IReadOnlyList<int> sides, float lo, float hi, float half, string kind, Func<float, bool> ok,
        float[] gaps, int[] passes = null) => float.NaN;

    [Unbuilt] public float SpotInConst(int side, float lo, float hi, float half, Func<float, bool> ok) => float.NaN;
    [Unbuilt] public float OrbSpot(int side, Func<float, bool> ok = null) => float.NaN;

    /// <summary>The thing's window would stay readable there; a height that is no number is that of its kind.</summary>
    [Unbuilt] public bool Readable(string kind, float x, float half, float top) => false;

    /// <summary>The same for one that stands already.</summary>
    [Unbuilt]
    public bool WindowClear(Entity e, out float top)
    {
        top = float.NaN;
        return true;
    }

    /// <summary>A house will stand there.</summary>
    [Unbuilt] public bool LotTaken(float x, float half) => false;
}

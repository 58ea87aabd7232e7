namespace Tarnwel;

// Where small things find room, both while the world is built and while the game goes on.
public sealed partial class World
{
    /// <summary>
    /// How good a place is: taken, free but hard to see (in front of a house or landmark), kept for a house, or quite free.
    /// </summary>
    internal const int SPOT_TAKEN = -1, SPOT_HIDDEN = 0, SPOT_ON_LOT = 1, SPOT_CLEAN = 2;

    /// <summary>Pixels between two places that are tried.</summary>
    internal const float SPOT_STEP = 4;

    /// <summary>Minimum pixels from the world's middle to a turret's orb.</summary>
    const float ORB_FROM = 1400;

    /// <summary>Minimum pixels from a heap of iron, and from an acid plant, to the middle of small things.</summary>
    public static readonly float[] PILE_GAPS = [150], ACID_GAPS = [150];

    /// <summary>Levels to look for in turn: first the best places, then those on ground kept for a house.</summary>
    public static readonly int[] STRICT_PASSES = [SPOT_CLEAN, SPOT_ON_LOT];

    /// <summary>Whether free ground is at least as good as the level "pass" for a kind of thing.</summary>
    public bool SpotPass(int pass, string kind, float x, float half) => pass switch
    {
        SPOT_HIDDEN => true,
        SPOT_CLEAN => CleanSpot(kind, x, half),
        _ => Readable(kind, x, half, top: float.NaN),
    };

    bool CleanSpot(string kind, float x, float half) => !LotTaken(x, half) && Readable(kind, x, half, top: float.NaN);

    /// <summary>
    /// A place at one of the sides, between two distances from the world's middle, as good as there is; NaN without any. It is
    /// drawn from SharedRandom: whoever asks during play does so within a Dice.Scope.
    /// </summary>
    /// <param name="ok">The caller's own test of a world x; null if it has none.</param>
    /// <param name="gaps">Minimum pixels from the middle of other things, to be tried in turn.</param>
    /// <param name="passes">Levels of ground to look for, in turn; null for STRICT_PASSES, which leave out SPOT_HIDDEN.</param>
    public float SpotAmong(IReadOnlyList<int> sides, float lo, float hi, float half, string kind, Func<float, bool> ok,
        float[] gaps, int[] passes = null)
    {
        var free = new List<float>[gaps.Length];
        foreach (int pass in passes ?? STRICT_PASSES)
            for (int i = 0; i < gaps.Length; i++)
            {
                float x = SpotSurvey.Atlas(kind, half, gaps[i], SPOT_STEP, warn: true) is { } atlas
                    ? SpotSurvey.AtlasPick(atlas, sides, lo, hi, pass, ok, SharedRandom.Range, out _)
                    : OneOf((free[i] ??= FreeSpots(sides, lo, hi, half, ok, gaps[i]))
                        .FindAll(at => SpotPass(pass, kind, at, half)));
                if (!float.IsNaN(x)) return x;
            }
        return float.NaN;
    }

    List<float> FreeSpots(IReadOnlyList<int> sides, float lo, float hi, float half, Func<float, bool> ok, float gap)
    {
        var free = new List<float>();
        for (float d = lo; d <= hi; d += SPOT_STEP)
            foreach (int side in sides)
                if ((ok == null || ok(d * side)) && GroundFree(d * side, gap, half)) free.Add(d * side);
        return free;
    }

    /// <summary>One of these places at random; NaN if there are none.</summary>
    internal static float OneOf(List<float> places) =>
        places.Count == 0 ? float.NaN : places[SharedRandom.Range(0, places.Count)];

    /// <summary>Returns a place for a turret's orb on a side; NaN if there is none.</summary>
    /// <param name="passes">Levels of ground to look for, in turn.</param>
    public float OrbSpot(int side, Func<float, bool> ok, int[] passes) => SpotAmong(
        [side], ORB_FROM, CAVE_X - CocoonNear - ORB_HALF, ORB_HALF, nameof(TurretOrb), ok, [CLEARANCE + ORB_HALF], passes);

    internal SpotSurvey SpotSurvey => field ??= new(this);
    public void BuildSpotAtlas() => SpotSurvey.BuildSpotAtlas();

    /// <summary>Keeps the survey of free places fresh, a few places each tick.</summary>
    public void TickSpotAtlas() => SpotSurvey.TickSpotAtlas();

    /// <summary>
    /// A free place between "near" and "far" pixels from the world's middle, on one side or (0) on both; NaN if there is none.
    /// If only the caller's test has refused a good place, no worse one is taken: it is better to wait. Unlike SpotAmong, this
    /// draws from Dice.
    /// </summary>
    /// <param name="ok">The caller's test of a world x; null if it has none.</param>
    /// <param name="passes">As in SpotAmong.</param>
    public float SpotWithin(float near, float far, int side, float half, string kind, Func<float, bool> ok = null,
        int[] passes = null) =>
        SpotSurvey.SpotWithin(near, far, side, half, kind, ok, passes);
}

using System.Globalization;
using static Tarnwel.World;

namespace Tarnwel;

/// <summary>A survey of the whole map for each kind of small thing that comes while the game goes on.</summary>
sealed class SpotSurvey(World w)
{
    /// <summary>How good each place of the map is for a kind of thing, measured ahead and refreshed little by little.</summary>
    public sealed class SpotAtlas
    {
        /// <summary>Name of the things' class, by which the planner knows their height and whether they must be seen.</summary>
        public string Kind;

        /// <summary>
        /// Pixels. Half: half the width of a thing. Gap: least distance to the middle of others. Step: from place to place.
        /// </summary>
        public float Half, Gap, Step;

        /// <summary>
        /// How good the ground is at each step outwards from the middle: one of the levels from SPOT_TAKEN to SPOT_CLEAN.
        /// </summary>
        public sbyte[] Left, Right;

        public sbyte[] Of(int side) => side < 0 ? Left : Right;
    }

    /// <summary>Maximum number of places at which one search tests the ground again.</summary>
    const int ATLAS_TRIES = 64;

    /// <summary>Places that are surveyed again in each tick.</summary>
    const int PER_TICK = 32;

    /// <summary>Minimum pixels from a small thing to the middle of others.</summary>
    const float SMALL_GAP = 60;

    /// <summary>Pixels between two places that are tried for a small thing.</summary>
    const float SMALL_STEP = 10;

    readonly Dictionary<string, SpotAtlas> atlases = [];
    readonly List<SpotAtlas> atlasOrder = [];

    /// <summary>Whether the survey may be used. Before that, searches test the ground itself.</summary>
    bool atlasReady;

    /// <summary>Index of the survey that is being refreshed, and number of its places done, left and right ones in turn.</summary>
    int atlasAt, atlasCursor;

    /// <summary>The tick in which the refreshing last went on.</summary>
    int atlasTick;

    public void BuildSpotAtlas()
    {
        long from = Time.Ticks;
        if (w.WeedPlotTrouble() is { Length: > 0 } trouble)
        {
            // What has fallen there since the party began, such as a robot's wreck, is no fault of the planner's.
            Action<string> say = w.Fresh ? Log.Error : Log.Info;
            say("Разметчик: в безопасной зоне сорняка — " + trouble);
        }
        if (LayoutScreen.Requested)
        {
            w.ShowWeedPreview();
            w.ShowOraclePreview();
        }
        (atlasReady, atlasTick) = (true, Dice.Tick);
        // These must be the numbers with which places are searched later. A search with other numbers would have to survey the
        // whole map in the middle of play.
        Atlas(nameof(AcidPlant), AcidPlant.HALF, ACID_GAPS[0], SPOT_STEP, warn: false);
        Atlas(nameof(IronPile), IronPile.HALF, PILE_GAPS[0], SPOT_STEP, warn: false);
        Atlas(nameof(IronPile), IronPile.HALF, PILE_TIGHT_GAPS[0], SPOT_STEP, warn: false);
        Atlas(nameof(TurretOrb), ORB_HALF, CLEARANCE + ORB_HALF, SPOT_STEP, warn: false);
        Atlas(nameof(Cocoon), COCOON_HALF, SMALL_GAP, SMALL_STEP, warn: false);
        Atlas(nameof(Satellite), Satellite.HALF, SMALL_GAP, SMALL_STEP, warn: false);
        int places = atlasOrder.Sum(static atlas => atlas.Left.Length + atlas.Right.Length);
        Log.Info($"Разметчик: атлас мест — родов {atlasOrder.Count}, точек {places}, {MsSince(from):0} мс");
    }

    /// <summary>Returns the survey for a kind of thing, making it if there is none yet; null while the world is built.</summary>
    /// <param name="warn">Whether to warn in the log if it has to be made now.</param>
    public SpotAtlas Atlas(string kind, float half, float gap, float step, bool warn)
    {
        if (!atlasReady) return null;
        string key = string.Create(CultureInfo.InvariantCulture, $"{kind}|{half}|{gap}|{step}");
        if (atlases.TryGetValue(key, out var known)) return known;
        int places = Maths.FloorInt(Math.Max(World.HalfOf(side: -1), World.HalfOf(side: 1)) / step) + 1;
        var atlas = new SpotAtlas
        {
            Kind = kind, Half = half, Gap = gap, Step = step, Left = new sbyte[places], Right = new sbyte[places],
        };
        for (int i = 0; i < places; i++)
            (atlas.Left[i], atlas.Right[i]) = (SpotLevel(atlas, -i * step), SpotLevel(atlas, i * step));
        atlases[key] = atlas;
        atlasOrder.Add(atlas);
        if (warn) Log.Error($"Разметчик: атлас мест собран на ходу — {key}: впиши род в BuildSpotAtlas");
        return atlas;
    }

    sbyte SpotLevel(SpotAtlas a, float x)
    {
        if (!w.GroundFree(x, a.Gap, a.Half)) return SPOT_TAKEN;
        if (!w.Readable(a.Kind, x, a.Half, top: float.NaN)) return SPOT_HIDDEN;
        return w.LotTaken(x, a.Half) ? (sbyte)SPOT_ON_LOT : (sbyte)SPOT_CLEAN;
    }

    /// <summary>
    /// Picks a place on one of the sides, between two distances; NaN if there is none.
    /// </summary>
    /// <param name="pass">The least level that will do.</param>
    /// <param name="ok">The caller's own test of a place; null for none.</param>
    /// <param name="pick">Draws a random whole number, from its first argument to just below the second.</param>
    /// <param name="wait">
    /// True if the caller's test has refused good enough places: better to wait for them than to take poorer ground.
    /// </param>
    public float AtlasPick(SpotAtlas a, IReadOnlyList<int> sides, float lo, float hi, int pass, Func<float, bool> ok,
        Func<int, int, int> pick, out bool wait)
    {
        wait = false;
        int first = Math.Max(Maths.CeilInt(lo / a.Step), 0), last = Math.Min(Maths.FloorInt(hi / a.Step), a.Left.Length - 1);
        var places = new List<(int side, int i)>();
        foreach (int side in sides)
            for (int i = first; i <= last; i++)
                if (a.Of(side)[i] >= pass) places.Add((side, i));
        if (places.Count == 0) return float.NaN;

        int start = pick(0, places.Count), stride = Stride(places.Count), tested = 0;
        for (int t = 0; t < places.Count && tested < ATLAS_TRIES; t++)
        {
            var (side, i) = places[(start + t * stride) % places.Count];
            float x = i * a.Step * side;
            if (ok != null && !ok(x))
            {
                wait = true;
                continue;
            }
            // The survey may be out of date, so the place is judged again.
            if ((a.Of(side)[i] = SpotLevel(a, x)) >= pass) return x;
            tested++;
        }
        return float.NaN;
    }

    /// <summary>Returns a step that visits every one of n places, in no obvious order: a prime that doesn't divide n.</summary>
    static int Stride(int n) => n % 7919 != 0 ? 7919 : n % 7927 != 0 ? 7927 : n % 7933 != 0 ? 7933 : 1;

    /// <summary>Surveys the next few places again.</summary>
    public void TickSpotAtlas()
    {
        if (atlasOrder.Count == 0 || atlasTick == Dice.Tick) return;
        atlasTick = Dice.Tick;
        for (int toDo = PER_TICK; toDo > 0; toDo--)
        {
            var atlas = atlasOrder[atlasAt];
            int i = atlasCursor / 2, side = atlasCursor % 2 == 0 ? -1 : 1;
            atlas.Of(side)[i] = SpotLevel(atlas, i * atlas.Step * side);
            if (++atlasCursor < 2 * atlas.Left.Length) continue;
            (atlasCursor, atlasAt) = (0, (atlasAt + 1) % atlasOrder.Count);
        }
    }

    /// <summary>
    /// Returns a free place between two distances from the world's middle, on one side or (0) on both; NaN if there is none.
    /// </summary>
    /// <param name="ok">The caller's own test of a place; null for none.</param>
    /// <param name="passes">Levels of ground to look for, in turn; null for the usual ones.</param>
    public float SpotWithin(float near, float far, int side, float half, string kind, Func<float, bool> ok,
        int[] passes)
    {
        int[] sides = side < 0 ? [-1] : side > 0 ? [1] : [-1, 1];
        var atlas = Atlas(kind, half, SMALL_GAP, SMALL_STEP, warn: true);
        foreach (int pass in passes ?? STRICT_PASSES)
        {
            float x = atlas != null
                ? AtlasPick(atlas, sides, near, far, pass, ok, Dice.Range, out bool refused)
                : ScanWithin(sides, near, far, half, kind, pass, ok, out refused);
            if (!float.IsNaN(x)) return w.ClampToStage(x);
            if (refused) break;
        }
        return float.NaN;
    }

    /// <summary>Like AtlasPick, but tests the ground of each place itself, because there is no survey yet.</summary>
    float ScanWithin(int[] sides, float near, float far, float half, string kind, int pass,
        Func<float, bool> ok, out bool refused)
    {
        refused = false;
        var places = new List<float>();
        for (float d = near; d <= far; d += SMALL_STEP)
            foreach (int side in sides)
            {
                float x = d * side;
                if (!w.GroundFree(x, SMALL_GAP, half) || !w.SpotPass(pass, kind, x, half)) continue;
                if (ok == null || ok(x)) places.Add(x);
                else refused = true;
            }
        return places.Count == 0 ? float.NaN : places[Dice.Range(0, places.Count)];
    }
}

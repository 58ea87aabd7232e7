namespace Tarnwel;

/// <summary>
/// Something loose that falls from the sky and lies on the ground: snow, pollen. It is a height for each pixel column of the
/// world, which flakes raise, feet and blasts lower, and slopes even out. It is only a look: it follows the views, throws no
/// <see cref="Dice"/>, and nothing that changes play may ask it.
/// </summary>
public abstract partial class GroundCover : Component
{
    /// <summary>Spare columns at each end of the world.</summary>
    const int PAD = 64;

    /// <summary>A block is 64 columns that sleep, wake and settle together.</summary>
    protected const int BLOCK_SHIFT = 6, BLOCK = 1 << BLOCK_SHIFT;

    /// <summary>Width in pixels of the view for which rates of flakes are given.</summary>
    protected const float VIEW_WIDTH = 640;

    /// <summary>Width of a drift beside a thing, as a multiple of the average way that sliding snow goes.</summary>
    const float DRIFT_WIDTH = 4;

    protected World world;

    /// <summary>Depth of the cover in each column, in pixels.</summary>
    protected float[] depths;

    /// <summary>Index of the column at x = 0.</summary>
    protected int origin;

    /// <summary>Seconds for which this cover has been simulated.</summary>
    protected float clock;

    /// <summary>Whether anything lies on the ground. Until then most steps are skipped.</summary>
    public bool Lying { get; protected set; }

    /// <summary>The settings that both covers have, as they stand in this frame.</summary>
    /// <param name="Max">Greatest height of a column.</param>
    /// <param name="UsualDepth">Usual depth on open ground.</param>
    /// <param name="Repose">Steepest slope that doesn't slide, in pixels per column.</param>
    /// <param name="Smooth">Share of a gentler slope's step that slides down in a pass.</param>
    /// <param name="Crest">Radius to which crests are rounded; 0 leaves them sharp.</param>
    /// <param name="Slide">Average distance in pixels at which flakes that slide off a thing land beside it.</param>
    /// <param name="FallSpeed">Pixels per second that a flake sinks.</param>
    /// <param name="BigShare">The share of flakes that are two pixels wide and high.</param>
    /// <param name="HeightPerPixel">The height that one pixel of a flake adds.</param>
    protected readonly record struct CoverSettings(float Max, float UsualDepth, float Repose, float Smooth, float Crest, float Slide,
        float FallSpeed, float BigShare, float HeightPerPixel)
    {
        /// <summary>The height that a flake adds on average.</summary>
        public float MeanFlake => HeightPerPixel * MeanArea(BigShare);

        /// <summary>Pixels that a flake has on average: small ones have one, big ones four.</summary>
        public static float MeanArea(float bigShare) => 1 + 3 * bigShare;
    }

    /// <summary>The settings of this frame.</summary>
    protected CoverSettings settings;

    protected abstract CoverSettings ReadSettings();

    /// <summary>Long waves in the cover on open ground: 0 in a trough, 1 on a crest.</summary>
    protected abstract float Dune(float x);

    /// <summary>The share of the usual fall that comes down at x.</summary>
    protected virtual float FallShareAt(float x) => 1;

    /// <summary>Height of the surface on which this cover lies.</summary>
    protected virtual float HeightUnder(int column) => 0;

    /// <summary>The last column that is in use; the first is 1.</summary>
    protected int Last => depths.Length - 2;

    protected void Init(World owner, int flakeCount, int glintCount)
    {
        world = owner;
        origin = Maths.CeilInt(World.SpanHalf) + PAD;
        depths = new float[2 * origin + 1];
        blocks = new Block[depths.Length / BLOCK + 1];
        flakes = new Flake[flakeCount];
        glints = new Glint[glintCount];
        outlines = new(owner, origin);
        settings = ReadSettings();
    }

    /// <summary>The column at x.</summary>
    protected int Col(float x) => Math.Clamp(origin + Maths.RoundInt(x), 0, depths.Length - 1);

    /// <summary>Height of the cover's surface.</summary>
    public float Top(float x) => Surface(Col(x));

    protected float Surface(int column) => depths[column] + HeightUnder(column);

    /// <summary>Adds to the column at x, and a little to its neighbours.</summary>
    protected void Add(float x, float amount)
    {
        int c = Col(x);
        if (c < 1 || c > Last) return;
        Raise(c, 0.6f * amount);
        Raise(c - 1, 0.2f * amount);
        Raise(c + 1, 0.2f * amount);
    }

    void Raise(int column, float amount)
    {
        ref float height = ref depths[Math.Clamp(column, 0, depths.Length - 1)];
        height = Math.Min(settings.Max, height + amount);
        Lying = true;
    }

    /// <summary>Adds to the cover on open ground. The deeper that is, the less stays; a dune's crest keeps more.</summary>
    protected void AddOpen(float x, float amount)
    {
        int c = Col(x);
        float dune = Dune(c - origin);
        Add(x, KeptShare(dune) * amount * Maths.Clamp01(1 - depths[c] / OpenCap(dune)));
    }

    /// <summary>Factor on what falls on open ground: a trough keeps less than has fallen there, a dune's crest more.</summary>
    protected static float KeptShare(float dune) => 0.55f + 0.9f * dune;

    /// <summary>Greatest height of the cover on open ground.</summary>
    float OpenCap(float dune) => (0.65f + 0.7f * dune) * settings.UsualDepth;

    /// <summary>Lets what came down on a thing slide off: it lands beside the thing, mostly near its foot.</summary>
    void Slide(in Outlines.Span thing, int dir, float amount) =>
        AddDrift(thing, dir, Math.Min(DRIFT_WIDTH, -Maths.Log(1 - 0.999f * SharedRandom.Value)) * settings.Slide, amount);

    /// <summary>Like Slide, for very many flakes at once.</summary>
    void SlideMany(in Outlines.Span thing, int dir, float amount)
    {
        for (int away = 0; away < DRIFT_WIDTH * settings.Slide; away++)
            AddDrift(thing, dir, away, amount / settings.Slide * Maths.Exp(-away / settings.Slide));
    }

    /// <summary>
    /// Adds to the drift beside a thing. The drift slopes down to open ground at the steepest slope that holds, isn't higher than
    /// the thing, and takes less the nearer it is to that shape.
    /// </summary>
    void AddDrift(in Outlines.Span thing, int dir, float away, float amount)
    {
        float x = thing.Foot(dir) + dir * away, open = OpenCap(Dune(x));
        float slope = open + settings.Repose * (DRIFT_WIDTH * settings.Slide - away);
        float cap = Math.Max(open, Math.Min(slope, thing.Box.Top)), room = cap - depths[Col(x)];
        if (room > 0) Add(x, room * (1 - Maths.Exp(-amount / cap)));
    }

    /// <summary>Adds a round heap from column "from" on, "width" columns wide. Amount: the sum of its heights.</summary>
    protected void AddHeap(int from, int dir, int width, float amount)
    {
        if (amount <= 0) return;
        // The heights follow half a sine wave, whose steps add up to 1 / sin(step / 2).
        float step = Maths.PI / width, each = amount * Maths.Sin(step / 2);
        for (int i = 0; i < width; i++) Raise(from + dir * i, each * Maths.Sin((i + 0.5f) * step));
    }

    /// <summary>Removes everything that lies, in sleeping blocks too.</summary>
    protected void ClearAll()
    {
        Array.Clear(depths);
        for (int b = 0; b < blocks.Length; b++) Stamp(b);
        Lying = false;
    }

    /// <summary>Gives a colour an opacity from 0 to 1.</summary>
    protected static Color32 WithOpacity(Color32 color, float alpha) => color with { A = (byte)(255 * Maths.Clamp01(alpha)) };
}

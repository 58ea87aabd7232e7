namespace Tarnwel;

// The three strands of wire between two pylons of the fence. While they grow they are painted each frame; whole ones are kept as
// layers.
public sealed partial class BaseFence
{
    /// <summary>Sorting orders, in front of the pylons.</summary>
    const int ORDER_CLAMP = Entity.ORDER_FENCE + 1, ORDER_STRAND = ORDER_CLAMP + 1, ORDER_SPARK = ORDER_STRAND + 1;

    /// <summary>Pixels of a strand that are bright next to a pylon.</summary>
    const int NEAR = 8;

    /// <summary>Pixels of the clamp that holds a strand at a pylon.</summary>
    const int CLAMP = 3;

    /// <summary>Pixels at the tip of a growing strand that are brightest.</summary>
    const int HEAD = 3;

    /// <summary>
    /// Phases of the fence's end, like END_FULL; a phase is a time in seconds divided by Slow. The insulators of the end's pylon
    /// glow from END_FLASH_FROM to END_FLASH, and sparks jump there from END_FULL to END_SPARK_TO.
    /// </summary>
    const float END_FLASH_FROM = 0.56f, END_SPARK_TO = 0.68f;

    /// <summary>
    /// Pixels from a link's start to where strands end at its pylon: on the side towards the headquarters, in the middle if the
    /// pylon is hidden, and on the far side.
    /// </summary>
    const float TIE_NEAR = 1, TIE_MIDDLE = 5, TIE_FAR = 8;

    /// <summary>Heights of the three strands in pixels: those of the insulators on the pylon's picture.</summary>
    static readonly int[] STRAND_Y = [33, 24, 15];

    static readonly Color CLAMP_COLOR = new Color32(16, 52, 74), MIDDLE_COLOR = new Color32(24, 78, 108);
    static readonly Color BRIGHT_COLOR = new Color32(44, 138, 178), FLASH_COLOR = new Color32(86, 200, 236);

    /// <summary>
    /// A stretch of strand from A to B, in pixels from the headquarters. Where its pylon is hidden, an end is plain: neither
    /// bright nor clamped.
    /// </summary>
    internal readonly record struct Stretch(float A, float B, bool PlainA, bool PlainB);

    /// <summary>Layers that show whole strands, so that they needn't be painted in each frame.</summary>
    internal sealed class Bake
    {
        public readonly List<SpriteRenderer> List = [];

        /// <summary>Number of layers, from the first, that show something now.</summary>
        public int Used;

        /// <summary>
        /// The stretch that the layers show, with the side's CutStamp and Home as they were painted; null while they are hidden.
        /// </summary>
        public (int Stamp, float Home, Stretch Stretch)? Shows;
    }

    internal sealed partial class Side
    {
        /// <summary>
        /// How far strands reach in this frame: stretches from X to Y, in pixels from the headquarters. Gaps aren't left out.
        /// </summary>
        public readonly List<Vector2> Runs = [];

        /// <summary>Whether strands reach this distance from the headquarters, or would but for a gap.</summary>
        public bool Covers(float distance)
        {
            foreach (var run in Runs)
                if (run.X <= distance && distance <= run.Y) return true;
            return false;
        }
    }

    /// <summary>The kept layers that strokes go into; null while strokes are painted at once.</summary>
    Bake baking;

    /// <summary>
    /// Draws the strands from the previous link's pylon to this one's. They end at the insulators on the pylons' sides; where a
    /// pylon is hidden, in its middle.
    /// </summary>
    void DrawLinkStrands(Side side, Seg seg, bool hidden)
    {
        float previous = seg.Start - SEG;
        bool plain = side.Hides(previous + PYLON_COLUMN);
        float from = previous + (plain ? TIE_MIDDLE : TIE_FAR), to = seg.Start + (hidden ? TIE_MIDDLE : TIE_NEAR);
        var stretch = new Stretch(from, to, plain, hidden);
        DrawStrands(side, stretch, Maths.Share(STRANDS_FROM, BODY_END, seg.Phase), seg.Index, seg.Run);
    }

    /// <summary>Draws the strands from this link's pylon to the one that closes the fence, and the flash there.</summary>
    void DrawEndStrands(Side side, Seg seg, bool hidden)
    {
        float phase = seg.EndT / Slow, from = seg.Start + (hidden ? TIE_MIDDLE : TIE_FAR);
        float grown = seg.EndAt > from + 1 ? Maths.Share(END_STRANDS, END_FULL, phase) : 0;
        DrawStrands(side, new(from, seg.EndAt, hidden, PlainB: false), grown, seg.Index + 1, seg.EndRun);
        if (seg.EndUp)
            Flash(side, side.WorldX(seg.EndAt + END_MIDDLE), glow: phase > END_FLASH_FROM && seg.EndT < END_FLASH * Slow,
                spark: phase is > END_FULL and < END_SPARK_TO);
    }

    /// <param name="grown">Share of the strands that has grown, from A to B.</param>
    /// <param name="seed">Shifts the sparks that run along them, so that neighbours differ.</param>
    /// <param name="bake">The layers that keep these strands once they are whole: Run or EndRun of their link.</param>
    void DrawStrands(Side side, Stretch s, float grown, int seed, Bake bake)
    {
        if (grown < 1) Unbake(bake);
        if (s.A >= s.B || grown <= 0) return;
        float end = Maths.Round(Maths.Lerp(s.A, s.B, grown));
        side.Runs.Add(new(s.A, end));
        if (grown >= 1 && bake.Shows != (side.CutStamp, side.Home, s)) Rebake(side, s, bake);
        float x0 = side.WorldX(s.A), x1 = side.WorldX(s.B);
        if (!Painter.I.Seen(Math.Min(x0, x1) - 1, STRAND_Y[^1] - 2, Math.Max(x0, x1) + 1, STRAND_Y[0] + 2)) return;
        foreach (int y in STRAND_Y)
            if (grown < 1)
            {
                Strand(side, s, end, y, whole: false);
                Run(side, Math.Max(s.A, end - HEAD), end, y, FLASH_COLOR, ORDER_SPARK);
            }
            else
            {
                float along = Maths.Repeat(y * 0.11f + seed * 0.37f + WorldTime.Now * 0.35f, 1);
                float spark = Maths.Round(Maths.Lerp(s.A, s.B, along));
                Run(side, spark, spark + 2, y, BRIGHT_COLOR, ORDER_SPARK);
            }
    }

    /// <summary>Paints whole strands into kept layers.</summary>
    void Rebake(Side side, Stretch s, Bake bake)
    {
        Unbake(bake);
        baking = bake;
        foreach (int y in STRAND_Y) Strand(side, s, s.B, y, whole: true);
        (baking, bake.Shows) = (null, (side.CutStamp, side.Home, s));
    }

    /// <summary>Hides kept layers.</summary>
    static void Unbake(Bake bake)
    {
        for (; bake.Used > 0; bake.Used--) bake.List[bake.Used - 1].Enabled = false;
        bake.Shows = null;
    }

    void Strand(Side side, Stretch s, float end, int y, bool whole)
    {
        // Places between which the strand is dim: it is brighter next to its pylons.
        float dim = s.PlainA ? s.A : s.A + NEAR, bright = Math.Max(s.A, s.PlainB ? s.B : s.B - NEAR);
        Run(side, s.A, Math.Min(end, dim), y, BRIGHT_COLOR, ORDER_STRAND);
        Run(side, dim, Math.Min(end, bright), y, MIDDLE_COLOR, ORDER_STRAND);
        Run(side, bright, end, y, BRIGHT_COLOR, ORDER_STRAND);
        if (!s.PlainA) Clamp(side, s.A, Math.Min(end, s.A + CLAMP), y);
        if (!s.PlainB && whole) Clamp(side, s.B - CLAMP, s.B, y);
    }

    /// <summary>Draws a clamp around the strand at height y: a line above it, and one below.</summary>
    void Clamp(Side side, float a, float b, int y)
    {
        Run(side, a, b, y + 1, CLAMP_COLOR, ORDER_CLAMP);
        Run(side, a, b, y - 1, CLAMP_COLOR, ORDER_CLAMP);
    }

    /// <summary>
    /// Draws a line that leaves out the gaps. Only a line in MIDDLE_COLOR, which is the middle of a strand, gets a bright end and
    /// a clamp at the gaps' posts.
    /// </summary>
    /// <param name="a">Where the line begins, in pixels from the headquarters; b: where it ends.</param>
    /// <param name="toPost">Whether it ends at a gap's post; fromPost: whether it begins at one.</param>
    void Run(Side side, float a, float b, int y, Color color, int order, bool toPost = false, bool fromPost = false)
    {
        if (a >= b) return;
        foreach (var gap in side.Gaps)
        {
            if (b <= gap.CutA || a >= gap.CutB) continue;
            Run(side, a, gap.CutA, y, color, order, toPost: true, fromPost);
            Run(side, gap.CutB, b, y, color, order, toPost, fromPost: true);
            return;
        }
        if (color != MIDDLE_COLOR) (toPost, fromPost) = (false, false);
        float dim = fromPost ? Math.Min(b, a + NEAR) : a, bright = toPost ? Math.Max(dim, b - NEAR) : b;
        Stroke(side, a, dim, y, BRIGHT_COLOR, order);
        Stroke(side, dim, bright, y, color, order);
        Stroke(side, bright, b, y, BRIGHT_COLOR, order);
        if (fromPost) Clamp(side, a, Math.Min(b, a + CLAMP), y);
        if (toPost) Clamp(side, Math.Max(a, b - CLAMP), b, y);
    }

    /// <summary>Draws a plain line: into the layers that are being baked, or else for this frame only.</summary>
    void Stroke(Side side, float a, float b, int y, Color color, int order)
    {
        if (a >= b) return;
        Vector2 at = Maths.Round(side.WorldX(side.Dir < 0 ? b : a), y), size = Maths.Round(b - a, 1);
        if (baking == null)
        {
            Painter.I.Rect(at, size, color, order, unlit: true);
            return;
        }
        if (baking.Used == baking.List.Count)
            baking.List.Add(Object.AddSprite("fence_strand", Painter.I.UnlitMaterial, order, Painter.I.RectSprite));
        var layer = baking.List[baking.Used++];
        (layer.Color, layer.Order, layer.Object.Position, layer.Object.Scale, layer.Enabled) = (color, order, at, size, true);
    }

    /// <summary>Draws the current as it strikes the insulators of the pylon at this place in the world.</summary>
    /// <param name="spark">Adds sparks on the pylon's side towards the headquarters, from where strands grow to it.</param>
    static void Flash(Side side, float x, bool glow, bool spark)
    {
        if (Painter.I is not { } painter) return;
        x -= 0.5f;
        foreach (int y in STRAND_Y)
        {
            if (glow) painter.Rect(new(x - 1, y), new(3, 1), FLASH_COLOR, ORDER_STRAND, unlit: true);
            for (int off = -1; spark && off <= 1; off += 2)
                painter.Rect(new(x - 3 * side.Dir, y + off), Vector2.One, FLASH_COLOR, ORDER_STRAND, unlit: true);
        }
    }
}

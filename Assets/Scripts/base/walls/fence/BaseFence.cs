namespace Tarnwel;

/// <summary>
/// The low electric fence from the headquarters to the outermost wall of each side. It grows and falls link by link.
/// Places along a side are distances from the headquarters, in pixels.
/// </summary>
public sealed partial class BaseFence : Component
{
    /// <summary>Pixels of a link and of a fragment of its footing; of the shortest fence; between its end and the wall.</summary>
    const int SEG = 100, FRAG = 25, FRAGS = SEG / FRAG, MIN_REACH = 20, WALL_GAP = 12;

    /// <summary>Phases, in units of <see cref="Slow"/>: between two links, and until a link's body stands.</summary>
    const float BASE_STEP = 0.22f, BODY_END = 0.46f;

    /// <summary>
    /// Phases of a link's end: its footing rises, its pylon, its strands grow, they are whole, the flash is over.
    /// </summary>
    const float END_BASE = 0.12f, END_RISE = 0.24f, END_STRANDS = 0.46f, END_FULL = 0.58f, END_FLASH = 0.72f;

    internal sealed partial class Side(int dir)
    {
        public readonly int Dir = dir;
        public readonly List<Seg> Segs = [];
        public float Reach, Home;

        public int Wanted => Maths.CeilInt(Reach / SEG);
        public float WorldX(float distance) => Home + Dir * distance;
    }

    /// <summary>
    /// One link. Its times are seconds: since it was made, of falling, of its end's rise, of each fragment's rise.
    /// </summary>
    internal sealed partial class Seg(int index)
    {
        public readonly int Index = index;
        public readonly float[] FragT = new float[FRAGS], FragW = new float[FRAGS];
        public float T, Back, EndT;

        /// <summary>The length of its footing, and the place of its end pylon.</summary>
        public float Len, EndAt;

        /// <summary>Tail: it is the last one that its side wants, and carries the end.</summary>
        public bool Falling, Tail, Dusted, EndUp;

        public float Start => SEG * Index;
        public float Phase => Falling ? BODY_END - Back / Slow : T / Slow;
        public float Width(int fragment) => Maths.Round(Math.Min(Len - FRAG * fragment, FRAG));
    }

    internal readonly Side[] sides = [new(-1), new(1)];
    World w;
    Sprite[] plinth, pylon;

    /// <summary>Seconds between two links, and the seconds of one unit of phase.</summary>
    public static float Step => Math.Max(GameConfig.I.walls.fenceStep, 0.05f);
    public static float Slow => Step / BASE_STEP;

    bool Ready => w.Lives() && w.Hq.Lives() && plinth is { Length: > 0 } && pylon is { Length: > 0 };

    public void Init(World world) => (w, plinth, pylon) = (world, Tex.Frames("fence_base"), Tex.Frames("fence_pylon"));

    /// <summary>How far it goes from the headquarters on a side.</summary>
    public float ReachOf(int dir) => sides[dir >= 0 ? 1 : 0].Reach;

    public void Tick(float dt)
    {
        if (!Ready) return;
        foreach (var side in sides)
        {
            long mark = FrameProf.Mark();
            Measure(side);
            Plan(side, dt);
            mark = FrameProf.Sub("забор: длина и план", mark);
            FindGaps(side);
            mark = FrameProf.Sub("забор: проёмы", mark);
            side.Runs.Clear();
            foreach (var seg in side.Segs) Draw(side, seg);
            mark = FrameProf.Sub("забор: пролёты", mark);
            Posts(side, dt);
            FrameProf.Sub("забор: столбы", mark);
        }
        postsSnap = false;
    }

    void Measure(Side side)
    {
        float reach = 0;
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Side == side.Dir && wall.Solid && wall.Open)
                reach = Math.Max(reach, Math.Abs(wall.X - w.Hq.X) - WALL_GAP);
        (side.Home, side.Reach) = (Maths.Round(w.Hq.X), reach < MIN_REACH ? 0 : Maths.Round(reach));
    }
}

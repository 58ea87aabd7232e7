namespace Tarnwel;

/// <summary>
/// The low electric fence from the headquarters to the outermost wall of each side. It grows and falls link by link.
/// Places along a side are distances from the headquarters, in pixels.
/// </summary>
public sealed partial class BaseFence : Component
{
    /// <summary>Length of a link in pixels.</summary>
    const int SEG = 100;

    /// <summary>Length in pixels of a fragment of a link's footing, and their number in a link.</summary>
    const int FRAG = 25, FRAGS = SEG / FRAG;

    /// <summary>Length in pixels of the shortest fence.</summary>
    const int MIN_REACH = 20;

    /// <summary>Pixels from the end of the fence to the middle of the wall: half the wall's width.</summary>
    const int WALL_GAP = 12;

    /// <summary>Time between the starts of two links, in units of <see cref="Slow"/>.</summary>
    const float BASE_STEP = 0.22f;

    /// <summary>Time until a link's body stands, in the same units.</summary>
    const float BODY_END = 0.46f;

    /// <summary>
    /// Phases at which, at the end of the fence, the footing starts to rise, the pylon starts to rise, the strands start to grow,
    /// the strands are whole, and the flash is over.
    /// </summary>
    const float END_BASE = 0.12f, END_RISE = 0.24f, END_STRANDS = 0.46f, END_FULL = 0.58f, END_FLASH = 0.72f;

    internal sealed partial class Side(int dir)
    {
        public readonly int Dir = dir;
        public readonly List<Seg> Segs = [];

        /// <summary>Length of the side's whole fence in pixels, and world x of the headquarters.</summary>
        public float Reach, Home;

        /// <summary>Number of links that the side's fence needs.</summary>
        public int LinksNeeded => Maths.CeilInt(Reach / SEG);
        public float WorldX(float distance) => Home + Dir * distance;
    }

    /// <summary>One link of the fence. The last one that its side wants, the tail, also carries the fence's end.</summary>
    internal sealed partial class Seg(int index)
    {
        public readonly int Index = index;

        /// <summary>
        /// T: seconds since the link was made. Back: seconds of its fall that are over; a link that hadn't risen fully skips the
        /// first of them.
        /// </summary>
        public float T, Back;

        /// <summary>Length of the link's footing in pixels.</summary>
        public float Len;
        public bool Falling, Tail;

        /// <summary>Whether the pylon has raised its dust.</summary>
        public bool Dusted;

        /// <summary>Seconds for which the fence's end has been rising here; they run back while it sinks.</summary>
        public float EndT;

        /// <summary>Place of the fence's end, and whether it rises or stands there.</summary>
        public float EndAt;
        public bool EndUp;

        /// <summary>Of each fragment of the footing: seconds for which it has been rising, and width in pixels.</summary>
        public readonly float[] FragT = new float[FRAGS], FragW = new float[FRAGS];

        /// <summary>Where the link begins on its side.</summary>
        public float Start => SEG * Index;

        /// <summary>How far the link's body has risen: 0 in the ground, <see cref="BODY_END"/> or more when it stands.</summary>
        public float Phase => Falling ? BODY_END - Back / Slow : T / Slow;
        public float Width(int fragment) => Maths.Round(Math.Min(Len - FRAG * fragment, FRAG));
    }

    internal readonly Side[] sides = [new(-1), new(1)];
    World w;
    Sprite[] plinth, pylon;

    /// <summary>Seconds between the starts of two links.</summary>
    public static float Step => Math.Max(GameConfig.I.walls.fenceStep, 0.05f);

    /// <summary>Seconds in one unit of phase.</summary>
    public static float Slow => Step / BASE_STEP;

    bool Ready => w.Lives() && w.Hq.Lives() && plinth is { Length: > 0 } && pylon is { Length: > 0 };

    public void Init(World world) => (w, plinth, pylon) = (world, Tex.Frames("fence_base"), Tex.Frames("fence_pylon"));

    /// <summary>Returns the pixels from the headquarters to where a side's fence ends, or will end while it grows.</summary>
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
            MovePosts(side, dt);
            FrameProf.Sub("забор: столбы", mark);
        }
        postsSnap = false;
    }

    void Measure(Side side)
    {
        float reach = 0;
        // A wall is open when no lair lies between it and the base.
        foreach (var wall in w.Walls)
            if (wall.Lives() && wall.Side == side.Dir && wall.Solid && wall.Open)
                reach = Math.Max(reach, Math.Abs(wall.X - w.Hq.X) - WALL_GAP);
        (side.Home, side.Reach) = (Maths.Round(w.Hq.X), reach < MIN_REACH ? 0 : Maths.Round(reach));
    }
}

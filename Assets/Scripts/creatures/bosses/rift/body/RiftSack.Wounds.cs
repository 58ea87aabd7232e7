using static Tarnwel.RiftArt;

namespace Tarnwel;

// Thirteen wounds open with each tenth of the hit points that is lost, and close again when the boss heals. Where they will be,
// and what each will look like, is chosen at random beforehand.
public sealed partial class RiftSack
{
    /// <summary>A dark blot, a hole, or a piece of metal that sticks in the flesh.</summary>
    enum Kind { Bruise, Bullet, Shard }
    enum Shape { Plate, Needle, Chunk, Fin, Stub }

    struct Wound
    {
        public Kind K;

        /// <summary>Shape of a shard.</summary>
        public Shape S;

        /// <summary>Place of the wound in art pixels.</summary>
        public Vector2 At;

        /// <summary>Share of lost hit points at which the wound opens. The last ones open just before the boss dies.</summary>
        public float Thr;

        /// <summary>How open the wound is now, from 0 to 1.</summary>
        public float P;

        /// <summary>Number of the wound, in the order in which they open.</summary>
        public int Id;

        /// <summary>
        /// From 2 to 8 pixels, larger for later wounds. A bruise's radius is one more, and a long shard is longer by a third of it.
        /// </summary>
        public int Size;

        /// <summary>Length of a shard: in pixels, or for a stub in steps of Dx and Dy. Chunks don't use it.</summary>
        public int Len;

        /// <summary>Direction of a shard: its columns and rows from one step to the next.</summary>
        public int Dx, Dy;

        /// <summary>Side to which the tip of a steep fin is bent, −1 or 1.</summary>
        public int Side;

        /// <summary>Width and height of a chunk in pixels.</summary>
        public int ChunkW, ChunkH;

        /// <summary>Upper corners that a chunk lacks: 0 for none, 1 for the left one, 2 for the right one, 3 for both.</summary>
        public int Cut;

        /// <summary>Column of a chunk's ember.</summary>
        public int Spark;

        /// <summary>Whether embers glow on the shard.</summary>
        public bool Hot;
    }

    /// <summary>Number of steps in which wounds open.</summary>
    const int GRADES = 10;

    const int WOUNDS = 130;

    /// <summary>Pixels around the arm's root that stay whole.</summary>
    const float ROOT_CLEAR = 56;

    /// <summary>Seconds in which each kind opens.</summary>
    const float BRUISE_IN = 0.8f, BULLET_IN = 0.2f, SHARD_IN = 0.15f;

    /// <summary>Seconds in which a wound closes.</summary>
    const float HEAL = 1.5f;

    /// <summary>How readily each shape of shard is chosen.</summary>
    static readonly int[] SHAPE_W = [4, 3, 2, 2, 1];

    /// <summary>Directions in which shards stick out, with y down, and how readily each is chosen.</summary>
    static readonly (int X, int Y)[] SHARD_DIRS = [(0, -1), (1, -3), (1, -2), (1, -1), (2, -1), (3, -1), (1, 0), (2, 1)];
    static readonly int[] SHARD_DIR_W = [2, 3, 3, 1, 3, 2, 1, 1];

    /// <summary>The kinds of the thirteen wounds that open together.</summary>
    static readonly Kind[] MIX =
        [Kind.Bruise, Kind.Bruise, .. Enumerable.Repeat(Kind.Bullet, 5), .. Enumerable.Repeat(Kind.Shard, 6)];

    Wound[] wounds = [];

    /// <summary>Time at which the wounds were last painted; −1 lets them jump to their final state.</summary>
    float woundsT = -1;

    public void PlanWounds(int seed)
    {
        var places = WoundPlaces();
        var rnd = new Random(seed);
        wounds = new Wound[places.Count > 0 ? WOUNDS : 0];
        for (int i = 0; i < wounds.Length; i++)
        {
            int grade = GRADES * i / WOUNDS + 1;
            wounds[i] = new()
            {
                Id = i, K = MIX[i % MIX.Length], At = places[rnd.Next(places.Count)],
                Thr = Math.Min(grade / (float)GRADES, 0.99f), Size = 2 + grade / 2 + rnd.Next(2), Hot = rnd.NextSingle() < 0.5f,
            };
            if (wounds[i].K == Kind.Shard) PlanShard(ref wounds[i], rnd);
        }
        SettleWounds();
    }

    /// <summary>Lets the next paint show the wounds as old ones, without their opening.</summary>
    public void SettleWounds() => woundsT = -1;

    /// <summary>Returns the art pixels that may have a wound: clear of the rim, the eye, the dark belly and the arm.</summary>
    List<Vector2> WoundPlaces()
    {
        // Pixels from the rim, and radii from the eye's middle.
        const int RIM_CLEAR = 4;
        const float EYE_CLEAR = 1.2f;
        Field(0);
        bool[] inner = body, next = er1;
        for (int pixels = 0; pixels < RIM_CLEAR; pixels++)
        {
            Erode(inner, next, outside: false, below: false);
            (inner, next) = (next, next == er1 ? er2 : er1);
        }
        List<Vector2> places = [];
        for (int i = 0; i < inner.Length; i++)
        {
            var at = new Vector2(X0 + i % W, Y0 + i / W);
            bool clear = eyeq[i] >= EYE_CLEAR && at.Y <= SY(LOW_CLEAR) && (at - ToArt(ROOT_AT)).Length() >= ROOT_CLEAR;
            if (inner[i] && clear) places.Add(at);
        }
        return places;
    }

    static void PlanShard(ref Wound w, Random rnd)
    {
        w.S = (Shape)Weighted(rnd, SHAPE_W);
        var way = SHARD_DIRS[Weighted(rnd, SHARD_DIR_W)];
        if (w.S == Shape.Stub && way.X > Math.Abs(way.Y)) way = (1, -3);
        (w.Dx, w.Dy, w.Side) = (way.X * Sign(rnd), way.Y, Sign(rnd));
        w.Len = w.S switch
        {
            Shape.Plate  => w.Size / 3 + 4 + rnd.Next(4),
            Shape.Needle => w.Size / 3 + 3 + rnd.Next(4),
            Shape.Fin    => w.Size / 3 + 2 + rnd.Next(2),
            _            => 2 + rnd.Next(2),
        };
        if (w.S != Shape.Chunk) return;
        (w.ChunkW, w.ChunkH) = (3 + rnd.Next(2), 2 + rnd.Next(2));
        w.Cut = (rnd.NextSingle() < 0.6f ? 1 : 0) | (rnd.NextSingle() < 0.6f ? 2 : 0);
        w.Spark = rnd.Next(w.ChunkW);
    }

    /// <summary>Returns a random index; one with a larger weight comes more often.</summary>
    static int Weighted(Random rnd, int[] weights)
    {
        int left = rnd.Next(weights.Sum()), i = 0;
        while ((left -= weights[i]) >= 0) i++;
        return i;
    }

    /// <summary>Lets wounds open or close a little further, and marks their pixels.</summary>
    /// <param name="br">Phase of the breath in radians.</param>
    /// <param name="t">Time in seconds.</param>
    void Wounds(float br, float t)
    {
        // The most seconds by which one paint moves the wounds on: after a pause in the painting, too, they are seen to open.
        const float LONGEST_STEP = 0.5f;
        Array.Clear(scarOn);
        float step = woundsT < 0 ? HEAL : Math.Clamp(t - woundsT, 0, LONGEST_STEP), stretch = Stretch(br);
        woundsT = t;
        foreach (ref var w in wounds.AsSpan())
        {
            bool open = Damage >= w.Thr;
            float takes = !open ? HEAL : w.K == Kind.Bruise ? BRUISE_IN : w.K == Kind.Bullet ? BULLET_IN : SHARD_IN;
            w.P = Maths.Toward(w.P, open ? 1 : 0, step / takes);
            if (w.P <= 0) continue;
            var at = Maths.Round(Breathed(w.At, stretch));
            int x = (int)at.X, y = (int)at.Y;
            float grown = Ease.OutQuad(w.P);
            if (w.K == Kind.Bruise) Bruise(x, y, Maths.RoundInt(grown * (w.Size + 1)), w.Id);
            else if (w.K == Kind.Bullet) Bullet(x, y, w.P);
            else Shard(x, y, w, grown, t);
        }
    }
}

using static Tarnwel.RiftArt;

namespace Tarnwel;

// Thirteen wounds open with each tenth of the hit points that is lost, and close again when the boss heals.
public sealed partial class RiftSack
{
    enum Kind { Bruise, Bullet, Shard }
    enum Shape { Plate, Needle, Chunk, Fin, Stub }

    struct Wound
    {
        /// <summary>K: the kind of wound. S: the shape of what sticks in it.</summary>
        public Kind K;
        public Shape S;

        /// <summary>Place of the wound in art pixels.</summary>
        public Vector2 At;

        /// <summary>Thr: share of lost hit points at which the wound opens. P: how open it is, from 0 to 1.</summary>
        public float Thr, P;
        public int Id, Size;

        /// <summary>A shard's length in pixels, the steps of its direction, and the side to which a fin is bent.</summary>
        public int Len, Dx, Dy, Side;
        public int ChunkW, ChunkH;

        /// <summary>
        /// Cut: a chunk lacks its upper left corner with bit 1 and its right one with bit 2. Spark: column of its ember.
        /// </summary>
        public int Cut, Spark;

        /// <summary>Whether embers glow on the shard.</summary>
        public bool Hot;
    }

    /// <summary>Number of steps in which wounds open, and of all wounds.</summary>
    const int GRADES = 10, WOUNDS = 130;

    /// <summary>Pixels around the arm's root that stay whole.</summary>
    const float ROOT_CLEAR = 56;

    /// <summary>Seconds in which each kind opens, and in which any closes.</summary>
    const float BRUISE_IN = 0.8f, BULLET_IN = 0.2f, SHARD_IN = 0.15f, HEAL = 1.5f;

    /// <summary>How readily each shape of shard is drawn, and each direction.</summary>
    static readonly int[] SHAPE_W = [4, 3, 2, 2, 1], SHARD_DIR_W = [2, 3, 3, 1, 3, 2, 1, 1];
    static readonly (int X, int Y)[] SHARD_DIRS = [(0, -1), (1, -3), (1, -2), (1, -1), (2, -1), (3, -1), (1, 0), (2, 1)];

    /// <summary>The kinds of wounds, in the order in which they open again and again.</summary>
    static readonly Kind[] MIX =
        [Kind.Bruise, Kind.Bruise, .. Enumerable.Repeat(Kind.Bullet, 5), .. Enumerable.Repeat(Kind.Shard, 6)];

    Wound[] wounds = [];

    /// <summary>Time at which the wounds last changed; −1 lets them jump to their final state.</summary>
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

    List<Vector2> WoundPlaces()
    {
        Field(0);
        Erode(body, er1, outside: false, below: false);
        Erode(er1, er2, outside: false, below: false);
        Erode(er2, er1, outside: false, below: false);
        Erode(er1, er2, outside: false, below: false);
        List<Vector2> places = [];
        for (int i = 0; i < er2.Length; i++)
        {
            var at = new Vector2(X0 + i % W, Y0 + i / W);
            if (er2[i] && eyeq[i] >= 1.2f && at.Y <= SY(LOW_CLEAR) && (at - ToArt(ROOT_AT)).Length() >= ROOT_CLEAR)
                places.Add(at);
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

    static int Weighted(Random rnd, int[] weights)
    {
        int left = rnd.Next(weights.Sum()), i = 0;
        while ((left -= weights[i]) >= 0) i++;
        return i;
    }

    void Wounds(float br, float t)
    {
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
            var (x, y, e) = ((int)at.X, (int)at.Y, Ease.OutQuad(w.P));
            if (w.K == Kind.Bruise) Bruise(x, y, Maths.RoundInt(e * (w.Size + 1)), w.Id);
            else if (w.K == Kind.Bullet) Bullet(x, y, w.P);
            else Shard(x, y, w, e, t);
        }
    }
}

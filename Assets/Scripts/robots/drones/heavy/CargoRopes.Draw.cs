namespace Tarnwel;

// Draws the ropes: each is a chain of pixels with a suction cup at its end. Those in front of the cargo throw sparks.
public partial class CargoRopes
{
    struct Spark
    {
        public Vector2 Pos, Vel;

        /// <summary>Seconds; the slot is free once the age has reached the life.</summary>
        public float Age, Life;
    }

    /// <summary>Straight pieces that a rope is drawn with.</summary>
    const int PIECES = 8;

    /// <summary>The most pixels of one piece.</summary>
    const int LONGEST_PIECE = 512;

    /// <summary>The most sparks at a time, and how many fly when a rope latches and when it lets go.</summary>
    const int SPARKS = 64, LATCH_SPARKS = 9, RELEASE_SPARKS = 5;

    /// <summary>Pixels per second squared at which sparks fall.</summary>
    const float SPARK_FALL = 170;

    /// <summary>Share of its speed that a spark loses per second, at first.</summary>
    const float SPARK_DRAG = 0.6f;

    /// <summary>The share of its life in which a spark cools from white to amber.</summary>
    const float WHITE_HOT = 0.35f;

    static readonly Color[] LINK = [new Color32(140, 146, 160), new Color32(88, 92, 106), new Color32(46, 48, 58)];
    static readonly Color CUP = new Color32(36, 38, 46), CUP_LIT = new Color32(120, 126, 140);
    static readonly Color HOT = new Color32(255, 250, 220), MID = new Color32(255, 190, 80), END = new Color32(160, 50, 20, 0);

    readonly Spark[] sparks = new Spark[SPARKS];
    int nextSpark;

    public void Draw()
    {
        if (Painter.I is not { } painter) return;
        foreach (var rope in ropes)
            if (rope.Is != State.Stowed) DrawRope(painter, rope, rope.Front ? order + 1 : order - 1);
        foreach (ref var spark in sparks.AsSpan())
        {
            if (spark.Age >= spark.Life) continue;
            float k = spark.Age / spark.Life;
            var color = k < WHITE_HOT
                ? Color.Lerp(HOT, MID, k / WHITE_HOT)
                : Color.Lerp(MID, END, (k - WHITE_HOT) / (1 - WHITE_HOT));
            painter.Rect(new(Maths.FloorInt(spark.Pos.X), Maths.FloorInt(spark.Pos.Y)), Vector2.One, color, order + 3,
                unlit: true);
        }
    }

    static void DrawRope(Painter painter, Rope rope, int order)
    {
        Vector2 span = rope.End - rope.From, at = default, corner = rope.From - new Vector2(0.5f);
        int links = 0;
        painter.Rect(corner, Vector2.One, LINK[links++], order);
        for (int piece = 1; piece <= PIECES; piece++)
        {
            // 4f(1 − f) is 1 in the rope's middle, which hangs lowest.
            float f = piece / (float)PIECES;
            Vector2 from = at, node = Maths.Round(f * span.X, f * span.Y - 4 * rope.Sag * f * (1 - f)), way = node - from;
            int steps = (int)Math.Max(Math.Abs(way.X), Math.Abs(way.Y));
            for (int i = 1; i <= Math.Min(steps, LONGEST_PIECE); i++)
            {
                at = from + Maths.Round(way.X * i / steps, way.Y * i / steps);
                painter.Rect(corner + at, Vector2.One, LINK[links++ % LINK.Length], order);
            }
        }
        painter.Rect(rope.From + at + new Vector2(-1.5f, -1), new(3, 2), CUP, order + 1);
        painter.Rect(rope.From + at + new Vector2(-0.5f, 0), Vector2.One, CUP_LIT, order + 1);
    }

    void Burst(Vector2 at, int count)
    {
        for (int i = 0; i < count; i++, nextSpark = (nextSpark + 1) % SPARKS)
            sparks[nextSpark] = new()
            {
                Pos = at, Vel = Maths.Direction(Vary(15f, 165f) * Maths.TO_RADIANS) * Vary(25f, 80f), Life = Vary(0.3f, 0.7f),
            };
    }

    void MoveSparks(float dt)
    {
        foreach (ref var spark in sparks.AsSpan())
        {
            if (spark.Age >= spark.Life) continue;
            spark.Age += dt;
            spark.Vel = (spark.Vel - new Vector2(0, SPARK_FALL * dt)) * Maths.Exp(-SPARK_DRAG * dt);
            spark.Pos += spark.Vel * dt;
        }
    }
}

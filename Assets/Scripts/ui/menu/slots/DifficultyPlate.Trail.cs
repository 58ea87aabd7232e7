namespace Tarnwel;

// While the skull moves, its eyes leave ghosts and sparks behind.
public sealed partial class DifficultyPlate
{
    /// <summary>Ghosts and sparks that can exist at once.</summary>
    const int TRAIL_POOL = 160;

    /// <summary>Seconds that a ghost lasts, and its rise in pixels per second.</summary>
    const float GHOST_LIFE = 0.32f, GHOST_RISE = 7;

    /// <summary>
    /// Seconds that a spark lasts, at least and at most; sparks per second of each eye; and their fall in pixels per second
    /// squared.
    /// </summary>
    const float SPARK_MIN = 0.25f, SPARK_MAX = 0.55f, SPARK_RATE = 21, SPARK_FALL = 30;

    /// <summary>
    /// For each difficulty: the eyes, in pixels right and down from the skull's upper left corner, and the places of the ghosts
    /// around each eye.
    /// </summary>
    static readonly Vector2[][]
        TRAIL_EYES  = [[new(2, 3), new(5, 3)], [new(2.5f, 4.5f), new(8.5f, 4.5f)], [new(4, 6), new(11, 6)]],
        TRAIL_CLOUD = [[default], [default], [new(-0.5f, -0.5f), new(0.5f, -0.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f)]];

    /// <summary>A ghost or a spark. Its place is free while its life is 0.</summary>
    struct Mote
    {
        public Vector2 At, Speed;
        public float Age, Life;
        public bool Spark;
    }

    readonly Mote[] motes = new Mote[TRAIL_POOL];
    readonly Image[] moteImg = new Image[TRAIL_POOL];

    /// <summary>Index in motes at which the next one is put, in place of the oldest.</summary>
    int moteNext;

    /// <summary>Places of the two eyes in the last frame, in pixels right and up from the plate's middle.</summary>
    readonly Vector2[] last = new Vector2[2];

    /// <summary>Whether the plate has been painted before, so that "last" is known.</summary>
    bool seen;

    /// <summary>Moves the ghosts and sparks, and adds new ones while the skull moves.</summary>
    /// <param name="chosen">Whether the difficulty's row is the selected one; only then the eyes leave a trail.</param>
    /// <param name="shown">Number of the skull that is drawn: 0 for the easy one.</param>
    /// <param name="centre">The skull's middle.</param>
    void Trail(bool chosen, int shown, Vector2 centre, Vector2 size, float dt)
    {
        var corner = centre + new Vector2(-size.X, size.Y) / 2;
        var points = TRAIL_EYES[shown];
        float moved = corner.X + points[0].X - last[0].X;
        bool trails = chosen && seen && Math.Abs(moved) > 0.05f;
        for (int k = 0; k < last.Length; k++)
        {
            var now = corner + points[k] * new Vector2(1, -1);
            if (trails) Stroke(last[k], now, TRAIL_CLOUD[shown], -moved / Math.Max(dt, 0.001f), dt);
            last[k] = now;
        }
        seen = true;
        for (int i = 0; i < TRAIL_POOL; i++)
            if (motes[i].Life > 0) Fly(ref motes[i], moteImg[i], dt);
    }

    /// <summary>
    /// Leaves ghosts along an eye's way from one point to another, older ones first, and perhaps a spark at its end.
    /// </summary>
    /// <param name="v">The eye's speed turned round, in pixels per second to the right; the spark gets a part of it.</param>
    void Stroke(Vector2 a, Vector2 b, Vector2[] cloud, float v, float dt)
    {
        float way = Math.Abs(b.X - a.X);
        int count = way < 1 ? 1 : (int)(2 * way);
        for (int i = 0; i < count; i++)
        {
            float d = i / (float)count;
            foreach (var off in cloud) Emit(new() { At = Vector2.Lerp(a, b, d) + off, Age = (1 - d) * dt, Life = GHOST_LIFE });
        }
        if (!SharedRandom.Chance(SPARK_RATE * dt)) return;
        float life = SharedRandom.Range(SPARK_MIN, SPARK_MAX);
        Vector2 thrown = new(v * SharedRandom.Range(0.15f, 0.4f) + SharedRandom.Range(-6f, 6f), SharedRandom.Range(8f, 22f));
        Emit(new() { At = b, Speed = thrown, Life = life, Spark = true });
    }

    void Emit(in Mote mote)
    {
        motes[moteNext] = mote;
        moteNext = (moteNext + 1) % TRAIL_POOL;
    }

    void Fly(ref Mote mote, Image image, float dt)
    {
        mote.Age += dt;
        if (mote.Age >= mote.Life)
        {
            mote.Life = 0;
            image.Enabled = false;
            return;
        }
        float left = 1 - mote.Age / mote.Life;
        if (mote.Spark)
        {
            mote.At += mote.Speed * dt;
            mote.Speed.Y -= SPARK_FALL * dt;
        }
        else mote.At.Y += GHOST_RISE * dt;
        image.Enabled = true;
        image.Color = RASP.WithAlpha(mote.Spark ? left : 0.85f * left * left);
        Place(image, mote.At.X, mote.At.Y, Vector2.One);
    }
}

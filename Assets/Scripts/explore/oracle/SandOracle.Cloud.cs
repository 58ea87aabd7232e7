using static Tarnwel.SandOracleKit;

namespace Tarnwel;

// A cloud of magic, which gathers around the three pieces, goes with them, and condenses into the backpack.
public sealed partial class SandOracle
{
    /// <summary>
    /// Seconds of the show: the cloud comes, clings to the pieces, throws arcs, is fully grown, and its streams end.
    /// </summary>
    const float H_CLOUD = 10.8f, H_CLING = 12, H_ARCS = 12.8f, H_CHARGE = 13.4f, H_STREAMS_END = 13.9f;

    /// <summary>Seconds of the show: the cloud begins to condense, has done so, and is gone.</summary>
    const float H_CONDENSE = 20.8f, H_CONDENSE_END = 22.4f, H_CLOUD_GONE = 22.8f;

    /// <summary>
    /// Seconds in which the cloud closes around a piece, in which a piece snaps into place, and of the last flash.
    /// </summary>
    const float CLING = 1.8f, SNAP = 0.5f, FLASH = 0.3f;

    /// <summary>Blobs of the cloud, motes that stream into it, and sparkles in it.</summary>
    const int BLOBS = 30, STREAMS = 26, SPARKLES = 40;

    /// <summary>Sorting order of the cloud around flying pieces.</summary>
    const int ORDER_MAGIC = FRONT + 5;

    /// <summary>A soft ball of the cloud.</summary>
    /// <param name="At">Place where the blob appears.</param>
    /// <param name="K">The piece around which the blob circles, with phase Ph, speed Sp and radius Rad.</param>
    readonly record struct Blob(Vector2 At, float R, float Ph, float Sp, float Rad, int K);

    readonly Blob[] blobs = new Blob[BLOBS];

    /// <summary>The middle of the backpack while it is put together.</summary>
    Vector2 Assembly => Home(CENTER) + packMid;

    void MakeBlobs()
    {
        for (int k = 0; k < BLOBS; k++)
            blobs[k] = new(new(X + R(-104, 104), R(40, 72)), R(6, 13), R(0, 6.3f), R(0.4f, 0.9f), R(2, 6), k % GLASSES);
    }

    int MagicOrder(int piece, float t) => Moving(piece, t) ? ORDER_MAGIC : Band + L_MAGIC;

    static void Puff(Vector2 at, float radius, Color color, float alpha, int order)
    {
        if (alpha >= FAINTEST) P.Soft(at, radius, color.WithAlpha(alpha), order, unlit: true);
    }

    void Cloud(float t)
    {
        float grown = Ease.Smooth(Maths.Share(H_CLOUD, H_CHARGE, t)),
            dense = Ease.Smooth(Maths.Share(H_CONDENSE, H_CONDENSE_END, t));
        Sfx.Hold(this, "oracle_magic", X);
        if (t < H_STREAMS_END) Streams(t, grown);
        Blobs(t, grown, dense);
        Sparkles(t, grown, dense);
        if (t is > H_ARCS and < H_CONDENSE) Lightning(t);
        for (int j = 0; j < H_MOVE_AT.Length; j++)
            if ((t - H_MOVE_AT[j] - H_MOVE) / SNAP is >= 0 and < 1 and var age) Snap(j, age);
        if (t < H_CONDENSE_END) Puff(Assembly, 20, Color.White, 0.17f * (1 - (H_CONDENSE_END - t) / FLASH), ORDER_MAGIC);
    }

    /// <summary>Draws motes that run into the cloud from the counters above the glasses, and every fourth from the eye.</summary>
    void Streams(float t, float grown)
    {
        for (int i = 0; i < STREAMS; i++)
        {
            float way = (0.7f * (t - H_CLOUD) + (float)i / STREAMS) % 1;
            var from = i % 4 == 0 ? Pupil : body.Position + new Vector2(Clocks[i % GLASSES], TickY + TABLO_H / 2);
            var at = Maths.Lerp(from, blobs[i].At, Ease.Smooth(way)) + Up(10 * Maths.Sin(way * Maths.PI));
            Dot(at, TEAL_HI, (1 - 0.6f * grown) * (1 - way) * 0.8f, Band + L_MAGIC);
            Puff(at, 2, TEAL, 0.12f, Band + L_MAGIC);
        }
    }

    void Blobs(float t, float grown, float dense)
    {
        float alpha = 0.24f * grown * (1 - dense), clinging = Ease.Smooth((t - H_CLING) / CLING);
        foreach (var blob in blobs)
        {
            float orbit = 2 * blob.Rad + 10, radius = (1 - 0.8f * dense) * grown * blob.R;
            var circling = Around(PartAt(blob.K, t) + packMid, 1.4f * (blob.Ph + blob.Sp * t), orbit, orbit * 0.7f);
            var at = Maths.Lerp(Maths.Lerp(blob.At, circling, clinging), Assembly, dense);
            Puff(at, radius, TEAL, alpha, MagicOrder(blob.K, t));
            Puff(at, 0.45f * radius, TEAL_HI, 0.9f * alpha, MagicOrder(blob.K, t));
        }
    }

    void Sparkles(float t, float grown, float dense)
    {
        for (int i = 0; i < SPARKLES; i++)
        {
            int piece = blobs[i % BLOBS].K;
            var at = PartAt(piece, t) + packMid
                + new Vector2(14 * Maths.Cos(1.7f * t + 1.3f * i), 11 * Maths.Sin(1.3f * t + 2.1f * i));
            float twinkle = 0.5f + 0.5f * Maths.Sin(9 * Now + i);
            Dot(Maths.Lerp(at, Assembly, dense), Color.White, grown * 0.8f * (1 - dense) * twinkle, MagicOrder(piece, t));
        }
    }

    /// <summary>Draws an arc between two pieces, a new one seven times per second.</summary>
    void Lightning(float t)
    {
        const int LEGS = 5;
        const float CHANCE = 0.7f, JITTER = 8;
        var luck = new ArcLuck((uint)(7 * t));
        if (luck.Next() >= CHANCE) return;
        Vector2 from = End(ref luck), to = End(ref luck), last = from;
        for (int k = 1; k <= LEGS; k++)
        {
            var next = k == LEGS ? to : Maths.Lerp(from, to, (float)k / LEGS) + luck.Within(JITTER, JITTER);
            P.PixelLine(last, next, Color.White.WithAlpha(0.85f), ORDER_MAGIC, unlit: true);
            last = next;
        }

        Vector2 End(ref ArcLuck l) => PartAt((int)(l.Next() * GLASSES), t) + packMid + l.Within(20, 16);
    }

    /// <summary>The random numbers of one arc. They are drawn again in each of its frames without allocating memory.</summary>
    struct ArcLuck(uint seed)
    {
        uint state = seed * 2654435761;

        public float Next()
        {
            state = (state ^ state >> 15) * 2246822519 + 374761393;
            return (state >> 8) / (float)(1 << 24);
        }

        public Vector2 Within(float wide, float high) => new((Next() - 0.5f) * wide, (Next() - 0.5f) * high);
    }

    void Snap(int flight, float age)
    {
        if (snapDone <= flight) Sfx.At("oracle_snap", Assembly.X, Assembly.Y);
        snapDone = flight + 1;
        Outline(outline[H_MOVE_PART[flight]], Home(CENTER), Color.White, (1 - age) * 0.9f, ORDER_MAGIC);
        Ring(Assembly, 4 + 24 * age, 0.85f, TEAL_HI, (1 - age) * 0.8f, ORDER_MAGIC);
        Puff(Assembly, 14, Color.White, (1 - age) * 0.12f, ORDER_MAGIC);
    }

    /// <summary>Draws an ellipse of whole pixels, none of them twice.</summary>
    static void Ring(Vector2 middle, float radius, float squash, Color color, float alpha, int order)
    {
        int points = Math.Max(12, Maths.CeilInt(3 * Maths.PI * radius));
        for (int k = 0; k < points; k++)
            if (Pixel(k) != Pixel(k - 1)) Dot(Pixel(k) + new Vector2(0.5f), color, alpha, order);

        Vector2 Pixel(int k) => Maths.Floor(Around(middle, TURN * k / points, radius, radius * squash));
    }
}

using static Tarnwel.SandOracleKit;

namespace Tarnwel;

// The part of the show with a teal cloud of magic. Motes stream together into it; it closes around the three pieces of the
// backpack, flies with them, sparkles and throws electric arcs; and in the end it condenses into the backpack.
public sealed partial class SandOracle
{
    /// <summary>Seconds in which the cloud closes around a piece.</summary>
    const float CLING = 1.8f;

    /// <summary>Seconds of the flash with which a piece snaps into place.</summary>
    const float SNAP = 0.5f;

    /// <summary>Seconds in which a flash builds up, until the cloud has condensed and the flash ends at once.</summary>
    const float FLASH = 0.3f;

    /// <summary>Blobs of the cloud, motes that stream into it, each to its own blob, and sparkles in it.</summary>
    const int BLOBS = 30, STREAMS = 26, SPARKLES = 40;

    /// <summary>Sorting order of the cloud around flying pieces.</summary>
    const int ORDER_MAGIC = FRONT + 5;

    /// <summary>
    /// A soft ball of the cloud. It appears somewhere over the glasses and then circles around one of the pieces.
    /// </summary>
    /// <param name="At">Place where the blob appears.</param>
    /// <param name="R">Its radius in pixels.</param>
    /// <param name="Ph">Phase of its circling, in units of 1.4 radians.</param>
    /// <param name="Sp">Speed of its circling, in units of 1.4 radians per second.</param>
    /// <param name="Rad">How wide it circles: the orbit's radius is twice this and 10 pixels more.</param>
    /// <param name="K">Index of its piece.</param>
    readonly record struct Blob(Vector2 At, float R, float Ph, float Sp, float Rad, int K);

    readonly Blob[] blobs = new Blob[BLOBS];

    /// <summary>The middle of the backpack while it is put together.</summary>
    Vector2 Assembly => Home(CENTER) + packMid;

    void MakeBlobs()
    {
        for (int k = 0; k < BLOBS; k++)
        {
            var at = new Vector2(X + FxVary(-104, 104), FxVary(40, 72));
            blobs[k] = new(at, R: FxVary(6, 13), Ph: FxVary(0, 6.3f), Sp: FxVary(0.4f, 0.9f), Rad: FxVary(2, 6), K: k % GLASSES);
        }
    }

    int MagicOrder(int piece, float t) => Moving(piece, t) ? ORDER_MAGIC : Band + L_MAGIC;

    /// <summary>Draws a soft ball.</summary>
    static void Puff(Vector2 at, float radius, Color color, float alpha, int order)
    {
        if (alpha >= FAINTEST) P.PixelSoft(at, radius, color.WithAlpha(alpha), order, unlit: true);
    }

    /// <summary>Draws the cloud and all lights in it.</summary>
    void Cloud(float t)
    {
        // How far the cloud has grown, and has condensed, from 0 to 1.
        float grown = Ease.Smooth(Maths.Share(H_CLOUD, H_CHARGE, t));
        float dense = Ease.Smooth(Maths.Share(H_CONDENSE, H_CONDENSE_END, t));
        Sfx.Hold(this, "oracle_magic", X);
        if (t < H_STREAMS_END) Streams(t, grown);
        DrawBlobs(t, grown, dense);
        DrawSparkles(t, grown, dense);
        if (t is > H_ARCS and < H_CONDENSE) Lightning(t);
        for (int flight = 0; flight < H_MOVE_AT.Length; flight++)
        {
            float age = (t - H_MOVE_AT[flight] - H_MOVE) / SNAP;
            if (age is >= 0 and < 1) Snap(flight, age);
        }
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

    /// <summary>Draws the cloud itself: soft balls with bright cores.</summary>
    void DrawBlobs(float t, float grown, float dense)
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

    /// <summary>Draws white dots that wander around the pieces and twinkle.</summary>
    void DrawSparkles(float t, float grown, float dense)
    {
        for (int i = 0; i < SPARKLES; i++)
        {
            int piece = blobs[i % BLOBS].K;
            var wander = new Vector2(14 * Maths.Cos(1.7f * t + 1.3f * i), 11 * Maths.Sin(1.3f * t + 2.1f * i));
            var at = PartAt(piece, t) + packMid + wander;
            float twinkle = 0.5f + 0.5f * Maths.Sin(9 * Now + i);
            Dot(Maths.Lerp(at, Assembly, dense), Color.White, grown * 0.8f * (1 - dense) * twinkle, MagicOrder(piece, t));
        }
    }

    /// <summary>Draws an arc between two random places on the pieces. It changes, or is gone, seven times per second.</summary>
    void Lightning(float t)
    {
        // An arc has this many straight lines. Its corners stray from the direct way within boxes of JITTER by JITTER pixels.
        const int LEGS = 5;
        const float JITTER = 8;

        // The odds that there is an arc at all.
        const float CHANCE = 0.7f;
        var luck = new ArcLuck((uint)(7 * t));
        if (luck.Next() >= CHANCE) return;
        Vector2 from = End(ref luck), to = End(ref luck), last = from;
        for (int k = 1; k <= LEGS; k++)
        {
            var next = k == LEGS ? to : Maths.Lerp(from, to, (float)k / LEGS) + luck.Within(JITTER, JITTER);
            P.PixelLine(last, next, Color.White.WithAlpha(0.85f), ORDER_MAGIC, unlit: true);
            last = next;
        }

        // A random place on a random piece.
        Vector2 End(ref ArcLuck l) => PartAt((int)(l.Next() * GLASSES), t) + packMid + l.Within(20, 16);
    }

    /// <summary>The random numbers of one arc. Its seed keeps its shape from frame to frame, without a list.</summary>
    struct ArcLuck(uint seed)
    {
        uint state = seed * 2654435761;

        public float Next()
        {
            state = (state ^ state >> 15) * 2246822519 + 374761393;
            return (state >> 8) / (float)(1 << 24);
        }

        /// <summary>Returns a random place in a box around 0.</summary>
        public Vector2 Within(float wide, float high) => new((Next() - 0.5f) * wide, (Next() - 0.5f) * high);
    }

    /// <summary>
    /// Draws the flash of a piece that has just reached the middle one: its outline, a ring that spreads, and a glow.
    /// </summary>
    /// <param name="flight">Number of the piece's flight: 0 for the first, 1 for the second.</param>
    /// <param name="age">Share of the flash that is over.</param>
    void Snap(int flight, float age)
    {
        if (snapDone <= flight) Sfx.At("oracle_snap", Assembly.X, Assembly.Y);
        snapDone = flight + 1;
        Outline(outline[H_MOVE_PART[flight]], Home(CENTER), Color.White, (1 - age) * 0.9f, ORDER_MAGIC);
        Ring(Assembly, 4 + 24 * age, squash: 0.85f, TEAL_HI, (1 - age) * 0.8f, ORDER_MAGIC);
        Puff(Assembly, 14, Color.White, (1 - age) * 0.12f, ORDER_MAGIC);
    }

    /// <summary>Draws an ellipse of whole pixels, none of them twice.</summary>
    /// <param name="squash">Height as a share of the width.</param>
    static void Ring(Vector2 middle, float radius, float squash, Color color, float alpha, int order)
    {
        int points = Math.Max(12, Maths.CeilInt(3 * Maths.PI * radius));
        for (int k = 0; k < points; k++)
            if (Pixel(k) != Pixel(k - 1)) Dot(Pixel(k) + new Vector2(0.5f), color, alpha, order);

        Vector2 Pixel(int k) => Maths.Floor(Around(middle, TURN * k / points, radius, radius * squash));
    }
}

namespace Tarnwel;

// The chain of round links that is laid along an arm's line.
public sealed partial class SaltArm
{
    /// <summary>A shred of flesh at the end of a stump.</summary>
    /// <param name="Side">Place across the stump, from −1 to 1.</param>
    readonly record struct Shred(float Side, float Angle, float Length, float Radius);

    readonly record struct Box(Vector2 Lo, Vector2 Hi)
    {
        public static readonly Box None = new(new(float.MaxValue), new(float.MinValue));
        public Box With(Vector2 at, float r) => new(Vector2.Min(Lo, at - new Vector2(r)), Vector2.Max(Hi, at + new Vector2(r)));
    }

    /// <summary>Maximum number of links that the shader takes.</summary>
    const int CHAIN_MAX = 40;

    /// <summary>Links of the spike at a whole arm's end, and shreds at a stump's.</summary>
    const int SPIKE_LINKS = 4, SHREDS = 4;

    /// <summary>STEP: maximum pixels between links while CHAIN_MAX suffices. SPIKE: the spike's length, as in SaltArm.glsl.</summary>
    const float STEP = 9, SPIKE = 32;

    /// <summary>Radii in pixels of the root, of the arm behind it, and of its end.</summary>
    const float BASE_R = 15, THICK = 9, THIN = 6.5f;

    /// <summary>Pixels from the root within which it is thicker than the arm, and within which the arm thins to THIN.</summary>
    const float BASE_LEN = 70, BODY_LEN = 220;

    /// <summary>
    /// A bulge that runs from root to tip, as if the arm swallowed: its height in radii, and half its width as a share of the length.
    /// </summary>
    const float BULGE = 0.28f, BULGE_W = 0.08f;

    /// <summary>How many times as thick a stump is at its end.</summary>
    const float FLARE = 1.15f;

    /// <summary>Radians by which a stump's shreds fan out.</summary>
    const float SHRED_FAN = 0.9f;

    /// <summary>Minimum and maximum length and radius of shreds, in pixels.</summary>
    const float SHRED_LO = 5, SHRED_HI = 10, SHRED_R_LO = 1, SHRED_R_HI = 2;

    /// <summary>A radius that parts the chain: the next link isn't joined to the one before.</summary>
    const float PARTS = -1;

    /// <summary>The links as the shader takes them: place in the world, radius (or PARTS), pixels from the root.</summary>
    readonly Vector4[] chain = new Vector4[CHAIN_MAX];
    readonly Shred[] shreds;
    int chainN;

    /// <summary>The boxes around all links, and around those that show above the ground.</summary>
    Box whole, above;

    /// <summary>Pixels from the root at which the spike begins.</summary>
    float spikeAt;

    /// <summary>Returns the arm's radius d pixels from its root.</summary>
    static float Thick(float d) =>
        THIN + (THICK - THIN) * Math.Max(0, 1 - d / BODY_LEN) + (BASE_R - THICK) * (1 - Ease.Smooth(d / BASE_LEN));

    static Shred[] Shreds(Random rnd) =>
    [
        .. Enumerable.Range(0, SHREDS).Select(j => new Shred(
            Side: (0.6f * rnd.NextSingle() + 0.2f + j) * 2 / SHREDS - 1, Angle: SHRED_FAN * (2 * rnd.NextSingle() - 1),
            Length: Maths.Lerp(SHRED_LO, SHRED_HI, rnd.NextSingle()),
            Radius: Maths.Lerp(SHRED_R_LO, SHRED_R_HI, rnd.NextSingle()))),
    ];

    void LayChain()
    {
        (chainN, whole, above) = (0, Box.None, Box.None);
        float spike = pose.Stump ? 0 : Math.Min(pose.Len, SPIKE), body = spikeAt = pose.Len - spike;
        float swallow = Maths.Repeat(pose.Clock * (1 + 0.2f * index) + 0.08f * Wob(pose.Clock, seed) + 0.37f * index, 1);

        // A stump ends in a cap, and in three entries for each shred.
        int room = CHAIN_MAX - 1 - (pose.Stump ? 1 + 3 * SHREDS : SPIKE_LINKS);
        int links = body < 1 ? 0 : Math.Min(room, Maths.CeilInt(body / STEP));
        for (int i = 0; i <= links; i++)
        {
            float share = i / (float)Math.Max(links, 1);
            Add(body * share, Thick(body * share) * (1 + BULGE * Ease.Bell((share - swallow) / BULGE_W)));
        }
        if (pose.Stump) Ragged(body, Thick(body));
        else
            for (float j = 1; j <= SPIKE_LINKS; j++)
                Add(body + spike * j / SPIKE_LINKS, Thick(body) * Maths.Pow(1 - j / SPIKE_LINKS, 0.6f) + 0.6f);
    }

    /// <summary>Adds the end of a stump: a flared cap with shreds that whip about.</summary>
    void Ragged(float end, float r)
    {
        Vector2 tip = Bent(end), way = tip - Bent(end - 6);
        way = way.LengthSquared() > 1e-6f ? Vector2.Normalize(way) : Vector2.UnitY;
        var across = new Vector2(-way.Y, way.X);
        Put(tip - 2 * way, FLARE * r, end);
        foreach (var shred in shreds)
        {
            var turn = Maths.Direction(shred.Angle + 0.25f * Math.Min(pose.Wave, 1) * Maths.Sin(9 * pose.Clock + 5 * shred.Side));
            var from = tip + shred.Side * r * across;
            Put(Vector2.Zero, PARTS, end);
            Put(from, shred.Radius, end);
            Put(from + shred.Length * (way * turn.X + across * turn.Y), shred.Radius / 2, end + shred.Length);
        }
    }

    void Add(float d, float r)
    {
        // Height in pixels below which links don't shake when the arm is hit.
        const float JOLTED_FROM = -4;
        var at = Bent(d);
        Put(at.Y > JOLTED_FROM ? at + new Vector2(pose.Jolt, 0) : at, r, d);
    }

    /// <summary>Appends a link to the chain, or with PARTS as its radius a gap.</summary>
    /// <param name="p">Pixels behind the den's front edge, and the height from the ground.</param>
    /// <param name="r">The link's radius.</param>
    /// <param name="d">Pixels along the arm from its root to the link.</param>
    void Put(Vector2 p, float r, float d)
    {
        var at = rock.Position + new Vector2(left ? SaltRockKit.Mirror - p.X : p.X, p.Y);
        chain[chainN++] = new(at, r, d);
        if (r < 0) return;
        whole = whole.With(at, r);
        if (at.Y + r > Ground - 1) above = above.With(at, r);
    }
}

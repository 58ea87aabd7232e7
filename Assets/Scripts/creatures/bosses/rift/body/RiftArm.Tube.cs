using static Tarnwel.RiftArt;

namespace Tarnwel;

// The arm's tube, painted slice by slice, with spikes on its back and pores on its belly.
public sealed partial class RiftArm
{
    /// <summary>
    /// R0: the tube's radius in pixels at its root. FLARE: how much wider the root itself is; this soon dies away.
    /// </summary>
    const float R0 = 15, FLARE = 10;

    /// <summary>
    /// Pixels from the root: up to the first it is darker and bare, and up to the second it stays within the maw.
    /// </summary>
    const float ROOT_DARK = 44, HIDE_S = 16;

    /// <summary>
    /// Pixels from the root between which the arm melts into the body; how ragged that border is, and how much later its edges
    /// melt.
    /// </summary>
    const float BLEND_IN = 2, BLEND_OUT = 34, BLEND_JIT = 7, BLEND_EDGE = 12;

    /// <summary>Pixels from one ring, spike and pore to the next.</summary>
    const float RING_EVERY = 13, SPIKE_EVERY = 11, PORE_EVERY = 7;

    /// <summary>A cut through the tube, Along pixels from the root. Its normal points to the spiked side.</summary>
    readonly record struct Slice(Vector2 At, Vector2 Normal, Vector2 Back, float Along, float Radius);

    readonly float[] zb = new float[W * H];
    readonly List<Slice> spikes = new(64);

    void Tentacle(float r1, float bristle)
    {
        Array.Fill(zb, float.MinValue);
        spikes.Clear();
        for (int i = 0; i < P.Count; i++)
        {
            var s = SliceAt(i, r1);
            if (s.Radius < 0.5f) continue;
            Fill(s);
            if (s.Along <= ROOT_DARK) continue;
            if (s.Radius > 4 && s.Along % SPIKE_EVERY < STEP) spikes.Add(s);
            if (s.Radius > 5 && s.Along % PORE_EVERY < STEP) Pore(s.At - s.Normal * 0.75f * s.Radius);
        }
        foreach (var s in spikes) Spike(s, bristle);
    }

    Slice SliceAt(int i, float r1)
    {
        const float CAP = R0 + FLARE;
        float along = (i - LEAD_IN) * STEP, length = (P.Count - LEAD_IN) * STEP;
        var ahead = Unit(P[Math.Min(P.Count - 1, i + 3)] - P[Math.Max(0, i - 3)], Vector2.Zero);
        float radius = along < 0 ? Maths.Sqrt(Math.Max(0, CAP * CAP - along * along))
            : FLARE * Maths.Exp(-along / 16) + (r1 - R0) * Maths.Pow(along / length, 0.8f) + R0;
        return new(P[i], ahead.X > 0 ? new(ahead.Y, -ahead.X) : new(-ahead.Y, ahead.X), -ahead, along, radius);
    }

    /// <summary>Paints a slice. Where the arm crosses itself, the part nearer to the root stays in front.</summary>
    void Fill(in Slice s)
    {
        float c = s.Along, behind = 0.002f * (c >= 0 ? c : -3 * c);
        bool ring = c > (Skin == null ? 0.6f * ROOT_DARK : BLEND_OUT) && (c + 3 * Maths.Sin(0.21f * c)) % RING_EVERY < 1;
        for (float l = -s.Radius; l <= s.Radius + 0.01f; l += STEP)
        {
            int x = Maths.RoundInt(s.At.X + s.Normal.X * l), y = Maths.RoundInt(s.At.Y + s.Normal.Y * l);
            if (!Canvas.Holds(x, y)) continue;
            float w = l / s.Radius, nz = Maths.Sqrt(Math.Max(0, 1 - w * w));
            if (zb[x + W * y] > nz - behind) continue;
            int tone = Math.Max(0, ToneOf(s.Normal.X * w, s.Normal.Y * w, nz, FLESH.Length, 0.05f) - (ring ? 1 : 0));
            if (c < ROOT_DARK) tone = RootTone(tone, x, y, c, l, w);
            if (tone < 0) continue;
            zb[x + W * y] = nz - behind;
            Canvas.Put(x, y, FLESH[tone]);
        }
    }

    /// <summary>Returns the tone of a pixel near the root; below 0 where the body shows through.</summary>
    int RootTone(int tone, int x, int y, float c, float l, float w)
    {
        const float BARE = 0.12f;
        const int HOLLOW = -3;
        bool blends = c < BLEND_OUT + BLEND_JIT, open = !blends || Open(x, y);
        if (c < HIDE_S && !open) return -1;
        if (Skin == null || !open || !blends)
            return Math.Max(0, tone - Maths.RoundInt((1 - c / ROOT_DARK) * 4
                + 0.7f * (Grain((int)(2 * c), (int)(2 * l), 91) - 0.5f)));
        if (c + BLEND_JIT < BLEND_IN) return -1;
        float own = Smooth01(BLEND_IN, BLEND_OUT, c + BLEND_JIT * Noise(c / 6, l / 5, 93) - BLEND_EDGE * w * w);
        return own <= BARE ? -1 : Maths.RoundInt(Maths.Lerp(Math.Max(SkinAt(x, y), HOLLOW), tone, own));
    }

    void Pore(Vector2 at)
    {
        Put(at, BONE[2]);
        Put(Maths.Round(at) + Vector2.UnitX, BONE[1]);
    }

    /// <summary>Paints a spike. It lies back toward the root until the arm bristles.</summary>
    void Spike(in Slice s, float bristle)
    {
        Vector2 foot = s.At + s.Normal * 0.85f * s.Radius, across = new(-s.Normal.Y, s.Normal.X);
        var way = (0.8f * s.Normal + 0.6f * (1 - 0.75f * bristle) * s.Back) * (1 + 0.55f * bristle) * (4 + 0.45f * s.Radius);
        for (float k = 0; k <= 1.001f; k += 0.05f)
            for (float half = (1.2f + 0.14f * s.Radius) * (1 - k), f = -half; f <= half + 0.01f; f += STEP)
                Put(foot + way * k + across * f, BONE[f < -0.2f * half ? 3 : f > 0.4f * half ? 1 : 2]);
    }
}

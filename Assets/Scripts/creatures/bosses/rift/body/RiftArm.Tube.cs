using static Tarnwel.RiftArt;

namespace Tarnwel;

// The arm's tube, painted slice by slice, with spikes on its back and pores on its belly.
public sealed partial class RiftArm
{
    /// <summary>Radius of the tube near its root, in pixels.</summary>
    const float R0 = 15;

    /// <summary>Pixels by which the root itself is wider. This soon dies away.</summary>
    const float FLARE = 10;

    /// <summary>Pixels from the root up to which the arm is darker, and has no rings, spikes or pores.</summary>
    const float ROOT_DARK = 44;

    /// <summary>Pixels from the root up to which the arm shows only within the maw.</summary>
    const float HIDE_S = 16;

    /// <summary>Pixels from the root between which the arm melts into the body.</summary>
    const float BLEND_IN = 2, BLEND_OUT = 34;

    /// <summary>Pixels by which that border is ragged, and by which the arm's edges melt later than its middle.</summary>
    const float BLEND_JIT = 7, BLEND_EDGE = 12;

    /// <summary>Pixels from one ring, spike and pore to the next.</summary>
    const float RING_EVERY = 13, SPIKE_EVERY = 11, PORE_EVERY = 7;

    /// <summary>A cut through the tube, Along pixels from the root. Its normal points to the spiked side.</summary>
    readonly record struct Slice(Vector2 At, Vector2 Normal, Vector2 Back, float Along, float Radius);

    /// <summary>How near to the viewer each pixel of the canvas is; what is farther off doesn't cover it.</summary>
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
        float radius;
        if (along < 0) radius = Maths.Sqrt(Math.Max(0, CAP * CAP - along * along));
        else radius = FLARE * Maths.Exp(-along / 16) + (r1 - R0) * Maths.Pow(along / length, 0.8f) + R0;
        return new(P[i], ahead.X > 0 ? new(ahead.Y, -ahead.X) : new(-ahead.Y, ahead.X), -ahead, along, radius);
    }

    /// <summary>Paints a slice. Where the arm crosses itself, the part nearer to the root stays in front.</summary>
    void Fill(in Slice s)
    {
        float along = s.Along, behind = 0.002f * (along >= 0 ? along : -3 * along);
        float ringsFrom = Skin == null ? 0.6f * ROOT_DARK : BLEND_OUT;
        bool ring = along > ringsFrom && (along + 3 * Maths.Sin(0.21f * along)) % RING_EVERY < 1;
        for (float off = -s.Radius; off <= s.Radius + 0.01f; off += STEP)
        {
            int x = Maths.RoundInt(s.At.X + s.Normal.X * off), y = Maths.RoundInt(s.At.Y + s.Normal.Y * off);
            if (!Canvas.Holds(x, y)) continue;
            float side = off / s.Radius, front = Maths.Sqrt(Math.Max(0, 1 - side * side));
            if (zb[x + W * y] > front - behind) continue;
            int tone = ToneOf(s.Normal.X * side, s.Normal.Y * side, front, FLESH.Length, bias: 0.05f);
            tone = Math.Max(0, tone - (ring ? 1 : 0));
            if (along < ROOT_DARK) tone = RootTone(tone, x, y, along, off, side);
            if (tone < 0) continue;
            zb[x + W * y] = front - behind;
            Canvas.Put(x, y, FLESH[tone]);
        }
    }

    /// <summary>Returns the tone of a pixel near the root; below 0 where the body shows through.</summary>
    /// <param name="off">Pixels from the arm's middle line.</param>
    /// <param name="side">That distance as a share of the radius, from −1 to 1.</param>
    int RootTone(int tone, int x, int y, float along, float off, float side)
    {
        const float BARE = 0.12f;
        const int HOLLOW = -3;
        bool blends = along < BLEND_OUT + BLEND_JIT, open = !blends || Open(x, y);
        if (along < HIDE_S && !open) return -1;
        if (Skin == null || !open || !blends)
        {
            float speckle = 0.7f * (Grain((int)(2 * along), (int)(2 * off), 91) - 0.5f);
            return Math.Max(0, tone - Maths.RoundInt((1 - along / ROOT_DARK) * 4 + speckle));
        }
        if (along + BLEND_JIT < BLEND_IN) return -1;
        float ragged = along + BLEND_JIT * Noise(along / 6, off / 5, 93) - BLEND_EDGE * side * side;
        float own = Smooth01(BLEND_IN, BLEND_OUT, ragged);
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

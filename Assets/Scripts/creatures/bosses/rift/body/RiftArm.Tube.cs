using static Tarnwel.RiftArt;

namespace Tarnwel;

// The arm's tube, painted slice by slice from the root to the tip, with rings on it, pores on its belly and spikes on its back.
// Toward the root it darkens and melts into the body.
public sealed partial class RiftArm
{
    /// <summary>Radius of the tube near its root, in pixels.</summary>
    const float R0 = 15;

    /// <summary>Pixels by which the root itself is wider. This soon dies away.</summary>
    const float FLARE = 10;

    /// <summary>Pixels from the root up to which the arm is darker, and has no spikes or pores.</summary>
    const float ROOT_DARK = 44;

    /// <summary>Pixels from the root up to which the arm shows only within the maw.</summary>
    const float HIDE_S = 16;

    /// <summary>Pixels from the root between which, within the maw, the body's tone passes into the arm's own.</summary>
    const float BLEND_IN = 2, BLEND_OUT = 34;

    /// <summary>Pixels by which that border is ragged.</summary>
    const float BLEND_JIT = 7;

    /// <summary>Pixels by which the arm's edges keep the body's tone longer than its middle.</summary>
    const float BLEND_EDGE = 12;

    /// <summary>Pixels from one ring, spike and pore to the next.</summary>
    const float RING_EVERY = 13, SPIKE_EVERY = 11, PORE_EVERY = 7;

    /// <summary>
    /// Radii in pixels of the thinnest part of the arm that has spikes, that has pores, and that is painted at all.
    /// </summary>
    const float SPIKE_LEAST = 4, PORE_LEAST = 5, THINNEST = 0.5f;

    /// <summary>A cut through the tube.</summary>
    /// <param name="Normal">Direction to the spiked side, of length 1.</param>
    /// <param name="Back">Direction to the root, of length 1.</param>
    /// <param name="Along">Pixels from the root; negative within the body.</param>
    readonly record struct Slice(Vector2 At, Vector2 Normal, Vector2 Back, float Along, float Radius);

    /// <summary>How near to the viewer each pixel of the canvas is. What lies farther off doesn't cover it.</summary>
    readonly float[] zb = new float[W * H];

    /// <summary>The slices on which a spike stands.</summary>
    readonly List<Slice> spikes = new(64);

    /// <summary>Paints the whole arm along its path.</summary>
    /// <param name="tipRadius">Radius of the tube at its tip, in pixels.</param>
    /// <param name="bristle">How far the spikes stand up, from 0 to 1. They also grow longer.</param>
    void Tentacle(float tipRadius, float bristle)
    {
        Array.Fill(zb, float.MinValue);
        spikes.Clear();
        for (int i = 0; i < path.Count; i++)
        {
            var slice = SliceAt(i, tipRadius);
            if (slice.Radius < THINNEST) continue;
            Fill(slice);
            if (slice.Along <= ROOT_DARK) continue;
            if (slice.Radius > SPIKE_LEAST && slice.Along % SPIKE_EVERY < STEP) spikes.Add(slice);
            if (slice.Radius > PORE_LEAST && slice.Along % PORE_EVERY < STEP)
                Pore(slice.At - slice.Normal * 0.75f * slice.Radius);
        }
        foreach (var slice in spikes) Spike(slice, bristle);
    }

    /// <summary>Measures the tube at a point of the path. Behind the root it ends in a half ball.</summary>
    Slice SliceAt(int i, float tipRadius)
    {
        const float BALL = R0 + FLARE;
        float along = (i - LEAD_IN) * STEP, length = (path.Count - LEAD_IN) * STEP;
        var ahead = Unit(path[Math.Min(path.Count - 1, i + 3)] - path[Math.Max(0, i - 3)], Vector2.Zero);
        float radius;
        if (along < 0) radius = Maths.Sqrt(Math.Max(0, BALL * BALL - along * along));
        else radius = FLARE * Maths.Exp(-along / 16) + (tipRadius - R0) * Maths.Pow(along / length, 0.8f) + R0;
        return new(path[i], ahead.X > 0 ? new(ahead.Y, -ahead.X) : new(-ahead.Y, ahead.X), -ahead, along, radius);
    }

    /// <summary>Paints a slice. Where the arm crosses itself, the part nearer to the root stays in front.</summary>
    void Fill(in Slice slice)
    {
        float along = slice.Along, behind = 0.002f * (along >= 0 ? along : -3 * along);
        int ring = OnRing(along) ? 1 : 0;
        for (float off = -slice.Radius; off <= slice.Radius + 0.01f; off += STEP)
        {
            int x = Maths.RoundInt(slice.At.X + slice.Normal.X * off), y = Maths.RoundInt(slice.At.Y + slice.Normal.Y * off);
            if (!Canvas.Holds(x, y)) continue;
            float side = off / slice.Radius, front = Maths.Sqrt(Math.Max(0, 1 - side * side));
            if (zb[x + W * y] > front - behind) continue;
            int tone = ToneOf(slice.Normal.X * side, slice.Normal.Y * side, front, FLESH.Length, bias: 0.05f);
            tone = Math.Max(0, tone - ring);
            if (along < ROOT_DARK) tone = RootTone(tone, x, y, along, off, side);
            if (tone < 0) continue;
            zb[x + W * y] = front - behind;
            Canvas.Put(x, y, FLESH[tone]);
        }
    }

    /// <summary>Whether one of the thin dark rings runs around the tube here. They are unevenly spaced.</summary>
    static bool OnRing(float along) => along > BLEND_OUT && (along + 3 * Maths.Sin(0.21f * along)) % RING_EVERY < 1;

    /// <summary>Returns the tone of a pixel near the root; below 0 for one that stays unpainted.</summary>
    /// <param name="tone">The tone that the pixel would have elsewhere on the arm.</param>
    /// <param name="off">Pixels from the arm's middle line.</param>
    /// <param name="side">That distance as a share of the radius, from −1 to 1.</param>
    int RootTone(int tone, int x, int y, float along, float off, float side)
    {
        // Share of the arm's own tone up to which only the body shows.
        const float BARE = 0.12f;

        // What counts as the body's tone where there is no body.
        const int HOLLOW = -3;

        // Only within the maw does the arm melt into the body. In front of the rock, and farther out, it is just darker.
        bool blends = along < BLEND_OUT + BLEND_JIT, inMaw = blends && Open(x, y);
        if (along < HIDE_S && !inMaw) return -1;
        if (!inMaw)
        {
            float speckle = 0.7f * (Grain((int)(2 * along), (int)(2 * off), seed: 91) - 0.5f);
            return Math.Max(0, tone - Maths.RoundInt((1 - along / ROOT_DARK) * 4 + speckle));
        }
        if (along + BLEND_JIT < BLEND_IN) return -1;
        float ragged = along + BLEND_JIT * Noise(along / 6, off / 5, seed: 93) - BLEND_EDGE * side * side;
        float own = Smooth01(BLEND_IN, BLEND_OUT, ragged);
        return own <= BARE ? -1 : Maths.RoundInt(Maths.Lerp(Math.Max(SkinAt(x, y), HOLLOW), tone, own));
    }

    void Pore(Vector2 at)
    {
        Put(at, BONE[2]);
        Put(Maths.Round(at) + Vector2.UnitX, BONE[1]);
    }

    /// <summary>
    /// Paints a spike, light on one side and dark on the other. It lies back toward the root until the arm bristles.
    /// </summary>
    void Spike(in Slice slice, float bristle)
    {
        Vector2 foot = slice.At + slice.Normal * 0.85f * slice.Radius, across = new(-slice.Normal.Y, slice.Normal.X);
        var lean = 0.8f * slice.Normal + 0.6f * (1 - 0.75f * bristle) * slice.Back;
        var toTip = lean * (1 + 0.55f * bristle) * (4 + 0.45f * slice.Radius);
        for (float up = 0; up <= 1.001f; up += 0.05f)
        {
            float half = (1.2f + 0.14f * slice.Radius) * (1 - up);
            for (float off = -half; off <= half + 0.01f; off += STEP)
                Put(foot + toTip * up + across * off, BONE[off < -0.2f * half ? 3 : off > 0.4f * half ? 1 : 2]);
        }
    }
}

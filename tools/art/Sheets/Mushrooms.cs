using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The clouds of great explosions: a ball of fire lifts off the ground, draws a stem of smoke up behind it, rolls over into a
/// cap, cools and is torn apart. They shine by themselves, so cold smoke is dark.
/// </summary>
static class Mushrooms
{
    /// <summary>Colours of fire, from the hottest to the coldest.</summary>
    static readonly (Ramp Ramp, int Tone)[] Heat =
    [
        (Ramp.Amber, 5), (Ramp.Amber, 4), (Ramp.Amber, 3), (Ramp.Amber, 2), (Ramp.Red, 3), (Ramp.Red, 2), (Ramp.Red, 1),
        (Ramp.Rock, 0),
    ];

    public static readonly Sheet Blast = Cloud("hero_blast", size: 1.25f, frames: 24),
        Nuke = Cloud("hero_nuke", size: 2.2f, frames: 34);

    static Sheet Cloud(string name, float size, int frames)
    {
        // The width is even, so that the foot lies in its middle.
        int wide = (int)(84 * size) / 2 * 2, high = (int)(80 * size);
        return new(name, wide, high, frames, foot: (wide / 2, 0), (c, frame) =>
        {
            float t = (frame + .3f) / frames;
            for (int y = 0; y < high; y++)
                for (int x = -wide / 2; x < wide / 2; x++) Smoke(c, x, y, V(x + .5f, y + .5f) / size, t);
        }, outlined: false);
    }

    /// <param name="p">The pixel's place in a cloud of size 1.</param>
    /// <param name="t">How far the explosion has come, 0 to 1.</param>
    static void Smoke(Canvas c, int x, int y, Vector2 p, float t)
    {
        float rise = 1 - MathF.Pow(1 - t, 2.4f);
        var cap = V(0, 9 + 46 * rise);
        var q = p - cap;

        // How deep the pixel lies in the cloud: about 1 in its middle, 0 at its edge, negative outside.
        float body = MathF.Max(Cap(q, rise), MathF.Max(Stem(p, cap.Y), Skirt(p, rise)));
        if (body < -.5f) return;

        // Big lobes for the outline, small curls within; both roll up and over.
        float lobes = Noise.At(q.X / 9 + 30, q.Y / 8 + 3 * t + 30, seed: 21), curls = Curl(q, t);
        // From .42 on the cloud is torn apart, first where "rags" is high.
        float torn = MathF.Max(0, t - .42f) * 2.7f, rags = Noise.At(p.X / 4 + 20, p.Y / 5 - 3 * t + 20, seed: 27);
        if (body + .9f * (lobes - .5f) + .35f * (curls - .5f) < .12f + torn * (.15f + 1.3f * rags)) return;

        // 0 is the hottest fire; from .97 on it is smoke. The cap's underside, 7 below its middle, cools a little later.
        float cold = 2.1f * t + .3f * (.5f - curls) + .5f * (1 - MathF.Min(1, body * 1.4f))
            - .14f * MathF.Max(0, 1 - MathF.Abs(q.Y + 7) / 8);
        if (cold < .97f)
        {
            var (ramp, tone) = Heat[Math.Clamp((int)(Dither.Step(x, y, cold, Heat.Length) * Heat.Length), 0, Heat.Length - 1)];
            c.Dot(x, y, ramp, tone);
            return;
        }
        // Cold smoke has light from the upper left, and embers in its folds for a while.
        float relief = 3.2f * (curls - Curl(q + V(-1.6f, 1.6f), t)) + .012f * (q.Y - q.X) + .45f;
        if (curls < .2f && cold < 1.35f) c.Dot(x, y, Ramp.Red, Tone.Shadow);
        else c.Dot(x, y, Ramp.Soil, Math.Clamp((int)(Dither.Step(x, y, relief, steps: 3) * 3), 0, 2));
    }

    static float Curl(Vector2 q, float t) =>
        .65f * Noise.At(q.X / 5 + 60, q.Y / 4.5f + 7 * t + 60, seed: 23)
            + .35f * Noise.At(q.X / 2.4f + 90, q.Y / 2.4f + 9 * t + 90, seed: 25);

    /// <summary>The top of the cloud: flat below, round above, ever wider.</summary>
    /// <param name="q">A place, counted from the cap's middle.</param>
    /// <param name="rise">How far the cap has risen, 0 to 1.</param>
    static float Cap(Vector2 q, float rise)
    {
        float wide = 11 + 20 * MathF.Pow(rise, 1.3f), high = q.Y > 0 ? 10 + 5 * rise : 9 - 2 * rise;
        return 1 - (q.X * q.X / (wide * wide) + q.Y * q.Y / (high * high));
    }

    static float Stem(Vector2 p, float top)
    {
        if (p.Y > top) return -1;
        float h = p.Y / top, wide = 4.5f + 5 * (1 - h) * (1 - h) + 4 * h * h * h;
        return .9f - MathF.Abs(p.X) / wide;
    }

    /// <summary>The ring of smoke that rolls off along the ground.</summary>
    static float Skirt(Vector2 p, float rise)
    {
        float wide = 10 + 20 * rise, high = 7 - 2 * rise;
        return .8f - (p.X * p.X / (wide * wide) + p.Y * p.Y / (high * high));
    }
}

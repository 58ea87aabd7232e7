using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// Deaths: a ball that flares up, tears open from the middle and drifts off in rags, and pieces that outrun it.
/// </summary>
static class Bursts
{
    const int Frames = 12, Size = 72;

    /// <summary>Pieces that fly out of the ball.</summary>
    const int Pieces = 14;

    static readonly (Ramp, int)[]
        Fire =
        [
            (Ramp.Amber, 5), (Ramp.Amber, 4), (Ramp.Amber, 3), (Ramp.Amber, 2), (Ramp.Red, 3), (Ramp.Red, 2), (Ramp.Red, 1),
            (Ramp.Soil, 2), (Ramp.Soil, 1), (Ramp.Deep, 2),
        ],
        Gore =
        [
            (Ramp.Maw, 5), (Ramp.Maw, 4), (Ramp.Maw, 3), (Ramp.Maw, 2), (Ramp.Maw, 2), (Ramp.Flesh, 2), (Ramp.Maw, 1),
            (Ramp.Flesh, 1), (Ramp.Violet, 1),
        ];

    public static readonly Sheet Creature = Burst("burst", Gore, reach: 23, fall: 30),
        Machine = Burst("burst_bot", Fire, reach: 26, fall: 8);

    /// <param name="heat">Colours and tones, from the hottest to the coldest.</param>
    /// <param name="reach">Pixels from the middle to the rim of the open ball.</param>
    /// <param name="fall">Pixels by which its pieces drop.</param>
    static Sheet Burst(string name, (Ramp, int)[] heat, float reach, float fall) =>
        new(name, Size, Size, Frames, foot: (Size / 2, Size / 2), (c, frame) =>
        {
            float t = (frame + .5f) / Frames;
            Ball(c, heat, t, reach);
            for (int i = 0; i < Pieces; i++) Piece(c, heat, t, i, reach, fall);
        }, outlined: false);

    /// <param name="t">Share of the burst that is over, 0 to 1.</param>
    static void Ball(Canvas c, (Ramp, int)[] heat, float t, float reach)
    {
        float open = 1 - MathF.Pow(1 - t, 3), radius = reach * (.35f + .65f * open), hole = 1.25f * MathF.Max(0, t - .22f);
        for (int y = -Size / 2; y < Size / 2; y++)
            for (int x = -Size / 2; x < Size / 2; x++)
            {
                var p = V(x + .5f, y + .5f - 5 * t * t);
                var way = p / MathF.Max(1, p.Length());
                // Lobes of the cloud stay where they are while it swells.
                float lobes = Noise.At(way.X * 2.2f + 9, way.Y * 2.2f + 9, seed: 11);
                float curls = Noise.At(p.X / (3 + 4 * open) + 40, p.Y / (3 + 4 * open) + 40, seed: 8);
                // 0 in the middle, 1 at the cloud's rim.
                float far = p.Length() / (radius * (.72f + .45f * lobes));
                // Outside the cloud, in the hole that opens in its middle, or in a tear.
                if (far > 1 || far + .7f * (1 - curls) < 1.6f * hole || curls < 1.35f * t - .55f) continue;
                float cold = .95f * t + .45f * far * far + .35f * (.5f - curls);
                var (ramp, tone) = heat[Math.Clamp((int)(cold * heat.Length), 0, heat.Length - 1)];
                c.Dot(x, y, ramp, tone);
            }
    }

    /// <summary>A piece with a short trail, which flies out of the ball, falls and burns out.</summary>
    /// <param name="t">Share of the burst that is over, 0 to 1.</param>
    /// <param name="i">Number of the piece.</param>
    static void Piece(Canvas c, (Ramp, int)[] heat, float t, int i, float reach, float fall)
    {
        float angle = (i + Noise.Roll(i, 3)) / Pieces * MathF.Tau;
        float range = reach * (.9f + .55f * Noise.Roll(i, 5)), life = .55f + .4f * Noise.Roll(i, 7);
        if (t > life) return;
        Vector2 At(float when) => Toward(angle) * range * (1 - MathF.Pow(1 - when, 2.2f)) - V(0, fall * when * when);
        var (ramp, tone) = heat[Math.Clamp((int)(t / life * heat.Length * .75f), 0, heat.Length - 1)];
        c.Line(At(MathF.Max(0, t - .07f)), At(t), ramp, tone);
        if (t < life * .5f) c.Dot(At(t).X, At(t).Y - 1, ramp, tone);
    }
}

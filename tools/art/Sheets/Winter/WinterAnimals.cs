using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>
/// Animals for the art tool's own winter scenes; the game has none of them. A herd animal in a coat to the ground, and a small
/// light that keeps the hero company.
/// </summary>
[NotInGame]
static class WinterAnimals
{
    public static readonly Sheet
        Woolly = new("woolly", 92, 52, frames: 8, foot: (42, 2), Walk),
        Glim = new("glim", 52, 42, frames: 16, foot: (34, 2), Float);

    /// <summary>Place of a foot in each frame of the walk.</summary>
    static readonly Foot[] Steps = [new(4), new(2), new(0), new(-2), new(-4), new(-3, Lift: 2), new(0, Lift: 3), new(3, Lift: 2)];

    static void Walk(Canvas c, int frame)
    {
        int bob = frame % 4 is 1 or 2 ? 1 : 0;
        // For each leg the x of its hip, the frames by which its step is ahead, and the change of tone: the far legs are darker.
        foreach (var (x, step, shift) in ((int, int, int)[])[(-17, 2, -1), (10, 6, -1), (-24, 0, 0), (4, 4, 0)])
        {
            var foot = Steps[(frame + step) % 8];
            c.Paint(Capsule(V(x, 12), V(x + foot.X, foot.Lift + 3), 3.6f, 3), Fur.Brighter(shift - 1), Relief.Strong);
            c.Paint(Box(x + foot.X - 3, foot.Lift, 7, 3), Ramp.Bark.Brighter(shift - 1));
        }
        // Heights of the upper edges of the coat's two halves, on which snow lies. Both repeat the sizes that Coat gets below.
        float Rump(float x) => 21 + 17 * MathF.Sqrt(Math.Max(0, 1 - MathF.Pow((x + 10) / 26, 2)));
        float Withers(float x) => 27 + 15 * MathF.Sqrt(Math.Max(0, 1 - x * x / 256));
        Coat(c, V(-10, 21 + bob), 26, 17, frame, seed: 7, Relief.Strong);
        Coat(c, V(0, 27 + bob), 16, 15, frame, seed: 8, Relief.None);
        WinterFrost.LaySnow(c, left: -27, right: 11, x => Math.Max(Rump(x), Withers(x)) + bob - 1, thick: 3, seed: 5,
            Relief.None);

        // The head hangs low: a long fringe, one eye, a pale muzzle, a horn that bends around the cheek.
        var head = V(19, 22 + bob - frame / 4 % 2);
        c.Paint(Ball(head, 9), Fur, Relief.Strong);
        c.Paint(Capsule(head + V(3, -3), head + V(9, -7), 7, 5), Fur, Relief.None);
        c.Paint(Pod(head + V(12, -8), 5, 4.4f, boxy: 2.6f), Fur.Brighter(1), Relief.Strong);
        c.ToneRows(head + V(14, -7), Ramp.Rubber, "00", ".0");
        c.ToneRows(head + V(4, -2), Ramp.Rubber, "004", "000", "000");
        c.Paint(Capsule(head + V(-4, 6), head + V(9, 4), 4.5f, 2), Fur.Brighter(1), Relief.Soft);
        Vector2[] horn = [V(-3, 6), V(-5, -1), V(-1, -7), V(6, -8), V(9, -5)];
        for (int i = 1; i < horn.Length; i++)
        {
            var part = Capsule(head + horn[i - 1], head + horn[i], 3.4f - i * .5f, 2.9f - i * .5f);
            c.Paint(part, Ramp.Ivory.Brighter(1), i == 1 ? Relief.Strong : Relief.Soft);
        }
        WinterFrost.Steam(c, head + V(18, -9), V(8, 5), size: 4, moment: frame / 8f, puffs: 2);
    }

    /// <summary>Long hair that hangs in strands and swings a little behind the step.</summary>
    static void Coat(Canvas c, Vector2 at, float rx, float ry, int frame, int seed, Relief relief)
    {
        float sway = Timing.Wave(frame, period: 8);
        c.Paint(new(at - V(rx, ry + 6), at + V(rx, ry), p =>
        {
            var d = (p - at) / V(rx, ry);
            float x = p.X + sway * Math.Max(0, -d.Y) * 1.5f, strand = Noise.At(x * .45f, p.Y * .08f, seed) - .5f;
            float low = -.75f - .5f * Noise.At(x * .3f, 0, seed + 1);
            bool hit = d.Y > 0 ? d.Length() < 1 : MathF.Abs(d.X) < 1 - MathF.Pow(d.Y, 4) * .1f && d.Y > low;
            return hit ? Vector3.Normalize(new(d.X * .8f + strand * 1.6f, d.Y * .9f + strand * .4f + .1f, .7f)) : null;
        }), Fur, relief);
    }

    /// <summary>A round head with two ears, and behind it two curtains of light that wave like the ones in the sky.</summary>
    static void Float(Canvas c, int frame)
    {
        float turn = frame * MathF.Tau / 16;
        var at = V(8, 20 + MathF.Round(MathF.Sin(turn) * 2));
        for (int veil = 0; veil < 2; veil++)
            for (int i = 0; i < 27; i++)
            {
                float t = i / 27f, hem = at.Y - 5 + veil * 6 + MathF.Sin(turn + t * 6.5f - veil * 1.8f) * (1 + t * 4);
                float high = (11 - veil * 3) * (1 - t * .5f) * (.6f + .5f * Noise.At(i * .6f, 0, veil));
                for (int y = 0; y < high; y++)
                    if (y == 0 && t < .6f) c.Dot(at.X - 4 - i, hem, PolarLight, Tone.Lit);
                    else c.Dot(at.X - 4 - i, hem + y, Veil, Math.Clamp((int)(5.4f - t * 2.2f - y * 4 / high), 0, 5));
            }
        foreach (int side in (int[])[-1, 1])
        {
            var ear = Capsule(at + V(side * 3 - 1, 5), at + V(side * 2 - 7, 12 + MathF.Sin(turn + side)), 2, .7f);
            c.Paint(ear, PolarLight.Brighter(side > 0 ? 0 : -1), Relief.None);
        }
        c.Paint(Ball(at, 7.4f, 6.6f), PolarLight.Brighter(1), Relief.None);
        c.ToneRows(at + V(0, -3), Ramp.Rubber, "04..04", "00..00", "00..00");
        c.ToneRows(at + V(2, -5), Ramp.Rubber, "00");
        c.Lamps.Add(new(at, PolarLight[Tone.Base], Scale: .9f, Power: .9f, Halo: 26));
    }
}

using static Tarnwel.Art.Form;
using City = Tarnwel.Art.MegapolisRamps;

namespace Tarnwel.Art;

/// <summary>
/// What lies between the viewer and the street, nearly black: broken slabs with bare iron, a car, a signal that still says stop.
/// </summary>
static class MegapolisRidge
{
    const int Wide = Ground.Wide;

    public static readonly Sheet Sheet = new("foreground_megapolis", Wide, Ground.Tall, frames: 1, foot: (0, Ground.Hidden),
        (c, _) => Paint(c), tile: true);

    /// <summary>Height of the ridge at x: smooth hills with steps of 2 pixels.</summary>
    static float Top(float x) =>
        20 + (Ground.Hill(x, hills: 4, 0, seed: 149) - .5f) * 30 + MathF.Floor(Ground.Hill(x, hills: 34, 0, seed: 150) * 4) * 2;

    static void Paint(Canvas c)
    {
        Signal(c, V(348, Top(348) - 4));
        Wreck(c, V(186, Top(186) - 3));
        Wreck(c, V(1408, Top(1408) - 5));
        Lamp(c, V(846, Top(846) - 3));
        Signal(c, V(1716, Top(1716) - 6));
        // Slabs of the road, with bent iron at their ends.
        for (int i = 0; i < 45; i++)
        {
            float x = i * Wide / 45f + Noise.Roll(i, 1, seed: 151) * 26, half = 13 + Noise.Roll(i, 3, seed: 151) * 13;
            var (sin, cos) = MathF.SinCos((Noise.Roll(i, 2, seed: 151) - .5f) * .9f);
            Vector2 at = V(x, Top(x) - 1), along = V(cos, sin) * half, up = V(-sin, cos) * 5;
            for (int k = -1; k < 2; k++)
                c.Line(at + along * .9f + up * k * .6f, at + along * 1.4f + up * k + V(0, 3 + k), City.Asphalt, Tone.Base,
                    sag: -1.5f);
            var slab = Slab(at - along - up * 2, at - along * .96f + up, at + along + up * .8f, at + along * 1.06f - up * 2);
            c.Paint(slab, City.Asphalt.Darker(1), Relief.Strong);
            c.Line(at - along * .96f + up * .8f, at + along + up * .6f, City.Asphalt, Tone.Lit);
            c.Seam(at - along * .3f + up * .5f, at - along * .2f - up);
        }
        // The dark ground below them, with lighter crumbs.
        for (int x = 0; x < Wide; x++)
            for (int y = 0; y < Top(x) - 5; y++)
            {
                float deep = Top(x) - 5 - y;
                bool crumbs = Ground.Hill(x, hills: 40, y * .2f, seed: 152) > .62f
                    || deep < 2 + Ground.Hill(x, hills: 60, 0, seed: 153) * 6;
                c.Dot(x, y, City.Asphalt, deep <= 1 ? Tone.Lit : crumbs ? Tone.Shadow : Tone.Outline);
            }
        Ground.Under(c, City.Asphalt, Tone.Outline);
    }

    /// <summary>A car on its last rims, without glass.</summary>
    static void Wreck(Canvas c, Vector2 at)
    {
        c.Paint(Slab(at + V(-19, 10), at + V(-11, 22), at + V(9, 23), at + V(19, 11)), City.Asphalt, Relief.Strong);
        c.Paint(Slab(at + V(-14, 12), at + V(-9, 20), at + V(-2, 20), at + V(-2, 12)), Ramp.Rubber.Darker(2), Relief.None);
        c.Paint(Slab(at + V(2, 12), at + V(2, 20), at + V(8, 20), at + V(14, 12)), Ramp.Rubber.Darker(2), Relief.None);
        c.Paint(Pod(at + V(0, 5), 34, 8, boxy: 4), City.Asphalt, Relief.Strong);
        c.Paint(Ball(at + V(-20, 0), 7), City.Asphalt.Darker(1), Relief.Strong);
        c.Paint(Ball(at + V(21, 0), 7), City.Asphalt.Darker(1), Relief.Strong);
        c.Seam(at + V(0, 11), at + V(0, -2));
    }

    /// <summary>A street lamp that bows to the ground.</summary>
    static void Lamp(Canvas c, Vector2 at)
    {
        c.Paint(Horn(at, at + V(6, 58), at + V(44, 20), 2.4f, 1.6f), City.Asphalt.Brighter(1), Relief.Strong);
        c.Paint(Slab(at + V(38, 16), at + V(42, 24), at + V(56, 14), at + V(48, 8)), City.Asphalt.Brighter(1), Relief.Strong);
    }

    /// <summary>A traffic light that nobody obeys any more.</summary>
    static void Signal(Canvas c, Vector2 at)
    {
        c.Paint(Capsule(at, at + V(-8, 12), 1.8f), City.Asphalt.Brighter(1), Relief.Strong);
        c.Paint(Slab(at + V(-16, 8), at + V(-26, 28), at + V(-15, 33), at + V(-5, 13)), City.Asphalt.Brighter(1), Relief.Strong);
        for (int i = 0; i < 3; i++)
            c.Paint(Ball(at + V(-11.5f - i * 2.8f, 14.5f + i * 5.8f), 2.8f), Ramp.Rubber.Darker(1), Relief.None);
        c.Light(at + V(-17, 26), radius: 2.2f, Ramp.Alarm, lightScale: .4f, power: .8f);
    }
}

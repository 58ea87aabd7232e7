using static Tarnwel.Art.Form;
using static Tarnwel.Art.WastesRamps;

namespace Tarnwel.Art;

/// <summary>What lies between the eye and the wastes: earth, dry grass and scrap, in the last violet of the dusk.</summary>
static class WastesRidge
{
    public static readonly Sheet Sheet =
        new("foreground", Ground.Wide, Ground.Tall, frames: 1, foot: (0, Ground.Hidden), (c, _) => Crest(c), tile: true);

    static float Top(float x) =>
        19 + (Ground.Hill(x, hills: 3, 0, seed: 46) - .5f) * 28 + Ground.Hill(x, hills: 12, 0, seed: 47) * 6
        + MathF.Floor(Ground.Hill(x, hills: 58, 0, seed: 48) * 4) * 1.4f;

    static void Crest(Canvas c)
    {
        for (int i = 0; i < 75; i++)
        {
            float x = Noise.Roll(i / 3, 1, seed: 48) * Ground.Wide + Noise.Roll(i, 3, seed: 48) * 34;
            Ground.Tuft(c, V(x, Top(x) - 2), 6 + Noise.Roll(i, 2, seed: 48) * 9, i, Dusk, Tone.Base);
        }
        GiantHead(c, V(330, Top(330) + 4));
        Rods(c, V(592, Top(592) - 4));
        Truck(c, V(868, Top(868)));
        Rods(c, V(1310, Top(1310) - 3));
        Rods(c, V(1790, Top(1790) - 4));
        for (int x = 0; x < Ground.Wide; x++)
            for (int y = -Ground.Hidden; y < Top(x); y++) c.Dot(x, y, Dusk, ToneAt(x, y));
    }

    /// <summary>A lit rim, a slope that catches a little of the sky, and layers that can only just be told apart.</summary>
    static int ToneAt(int x, int y)
    {
        float top = MathF.Ceiling(Top(x)), before = MathF.Ceiling(Top(x - 1)), after = MathF.Ceiling(Top(x + 1));
        // Where the ground steps up or down the whole step is lit, so that the rim is one line.
        if (y >= Math.Min(top - 1, Math.Min(before, after))) return before > top ? Tone.Lit : Tone.High;
        float deep = top - y, slope = Top(x + 14) - Top(x - 14);
        if (deep < 4 + Ground.Hill(x, hills: 9, 0, seed: 49) * 7 + slope * .3f) return Tone.Lit;
        float layered = deep + (Ground.Hill(x, hills: 4, 0, seed: 52) - .5f) * 26;
        return deep < 34 && Ground.Hill(x, hills: 9, MathF.Floor(layered / 3) * 3.7f, seed: 53) > .7f ? Tone.Base : Tone.Shadow;
    }

    /// <summary>Iron rods that have lost their concrete.</summary>
    static void Rods(Canvas c, Vector2 at)
    {
        for (int i = 0; i < 3; i++) c.Line(at + V(i * 6, 0), at + V(8 + i * 8, 26 - i * 5), Dusk, Tone.Lit, sag: i - 2);
    }

    /// <summary>A truck that the sand has taken up to its axles, with what is left of its tarpaulin.</summary>
    static void Truck(Canvas c, Vector2 at)
    {
        // The torn tarpaulin.
        c.Paint(Slab(at + V(-46, 8), at + V(-45, 26), at + V(-24, 29), at + V(-17, 19), at + V(-8, 26), at + V(-2, 14),
            at + V(6, 10)), Dusk, Relief.Strong);
        Rim(at + V(-45, 26), at + V(-24, 29));
        Rim(at + V(-17, 19), at + V(-8, 26));
        // The bed of the truck.
        c.Paint(Slab(at + V(-49, -9), at + V(-48, 9), at + V(9, 12), at + V(10, -9)), Dusk.Brighter(1), Relief.Strong);
        Rim(at + V(-48, 9), at + V(9, 12));
        // Cabin and bonnet, then window and wheels.
        c.Paint(Slab(at + V(12, -9), at + V(12, 24), at + V(28, 26), at + V(36, 13), at + V(50, 10), at + V(52, -9)),
            Dusk.Brighter(1), Relief.Strong);
        Rim(at + V(12, 24), at + V(28, 26));
        Rim(at + V(36, 13), at + V(50, 10));
        c.Paint(Slab(at + V(17, 13), at + V(17, 20), at + V(26, 21), at + V(31, 13)), Ramp.Rubber.Darker(1));
        foreach (int x in (int[])[-35, -15, 39])
        {
            c.Paint(Ball(at + V(x, 1), 9).Flat(), Ramp.Rubber.Darker(1));
            c.Paint(Ball(at + V(x, 1), 4).Flat(), Dusk.Brighter(1));
        }

        void Rim(Vector2 from, Vector2 to) => c.Line(from, to, Dusk, Tone.High);
    }

    /// <summary>The head of a giant machine, sunk up to its eye, which is not quite dead.</summary>
    static void GiantHead(Canvas c, Vector2 at)
    {
        // The stump of an antenna, the skull, the eye, and the brow above it.
        c.Paint(Capsule(at + V(-14, 8), at + V(-24, 26), 1.6f), Dusk.Brighter(1));
        c.Paint(Pod(at, 30, 16, boxy: 2.6f), Dusk.Brighter(1), Relief.Strong);
        c.Seam(at + V(-8, 15), at + V(-4, 0));
        c.Paint(Ball(at + V(16, 3), 8), Dusk.Brighter(1), Relief.Strong);
        c.Paint(Ball(at + V(16, 3), 5), Ramp.Rubber.Darker(1));
        c.Light(at + V(17, 3), radius: 1.6f, Ramp.Alarm, lightScale: .4f, power: .8f);
        c.Paint(Capsule(at + V(4, 11), at + V(28, 8), 2.4f), Dusk.Brighter(1), Relief.Strong);
    }
}

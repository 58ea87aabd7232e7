using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.RiftRamps;

namespace Tarnwel.Art;

// The mountain, and what lies at its foot.
static partial class RiftLair
{
    static void Crags(BossRelief relief)
    {
        Spire(relief, V(560, -20), V(436, 396), half: 120, z: -260, bias: -.3f);
        Spire(relief, V(420, -20), V(300, 372), half: 110, z: -250, bias: -.28f);
        Spire(relief, V(320, -20), V(196, 336), half: 90, z: -240, bias: -.26f);
        Spire(relief, V(600, -20), V(500, 468), half: 110, z: -190, bias: -.2f);
        Spire(relief, V(490, -20), V(372, 440), half: 92, z: -170, bias: -.17f);
        Spire(relief, V(380, -20), V(246, 396), half: 84, z: -150, bias: -.13f);
        Spire(relief, V(290, 0), V(130, 352), half: 80, z: -130, bias: -.1f);
        Spire(relief, V(150, -10), V(58, 196), half: 62, z: -90, bias: -.1f);
        Spire(relief, V(110, -10), V(60, 160), half: 30, z: -60, bias: -.08f);
        Spire(relief, V(590, -20), V(478, 300), half: 70, z: -100, bias: -.12f);
        Spire(relief, V(450, -20), V(338, 322), half: 60, z: -90, bias: -.06f);
        Spire(relief, V(350, -20), V(270, 250), half: 62, z: -60, bias: -.05f);
        Spire(relief, V(520, -20), V(432, 186), half: 52, z: -40, bias: -.04f);
        Spire(relief, V(410, -20), V(346, 150), half: 42, z: -20, bias: 0);
        Spire(relief, V(106, -14), V(40, 122), half: 28, z: -34, bias: 0);
        Spire(relief, V(76, -10), V(18, 58), half: 19, z: -12, bias: 0);
        Spire(relief, V(338, -14), V(296, 92), half: 30, z: 14, bias: .02f);
        Spire(relief, V(470, -14), V(420, 74), half: 36, z: 14, bias: 0);
        Spire(relief, V(560, -14), V(520, 104), half: 40, z: 10, bias: 0);
    }

    /// <summary>A tilted slab with a lit flank, a face and a dark flank, broken into long chips.</summary>
    /// <param name="half">Half the slab's width in pixels.</param>
    /// <param name="z">Pixels by which it stands out towards the viewer.</param>
    /// <param name="bias">Share of the rock's tones by which it is brighter than it is lit.</param>
    static void Spire(BossRelief relief, Vector2 root, Vector2 tip, float half, float z, float bias)
    {
        int part = relief.NewPart();
        float length = (tip - root).Length();
        Vector2 up = (tip - root) / length, right = V(up.Y, -up.X);
        relief.Each(Vector2.Min(root, tip) - V(half * 1.3f, half), Vector2.Max(root, tip) + V(half * 1.3f, 4), (p, old) =>
        {
            float along = Vector2.Dot(p - root, up), aside = Vector2.Dot(p - root, right), rest = length - along;
            var (id, off, _) = BossRelief.NearestPoint(V(along / (half * .7f + 14) + aside * .02f, aside / (half * .16f + 6)), part);
            // Pixels from the slab's middle line to its ragged edge on the left (−1) or right (1): none at the tip. 900 keeps
            // what is divided into chips and beds above 0.
            float Flank(int side) => Math.Min(rest * (side < 0 ? .2f : 1.05f), half * (.55f + .5f * rest / length))
                + (Noise.Hash((int)((along + aside * .8f + 900) / (half * .45f + 6)), side, part) - .5f)
                * Math.Min(half * .2f, rest * .2f);
            float toLeft = Flank(-1) + aside, toRight = Flank(1) - aside;
            if (toLeft < 0 || toRight < 0) return old;
            float chip = Noise.Roll(id), brighter = (chip - .5f) * half * .2f;
            float top = Math.Min(Math.Min(toLeft * .9f, toRight * 1.1f) + brighter * .4f,
                half * .42f - aside * .3f + brighter * .4f);
            top += z + off.Y * (Noise.Roll(id, 1) - .5f) * 5 - Math.Max(0, off.X) * chip * 6;
            float bed = (along + aside * .55f + chip * 5 + 900) % 17, worn = Noise.At(along * .03f, aside * .06f, part);
            float mark = bed < 1.1f && worn > .55f ? -.13f : bed < 2.2f && worn > .66f ? .1f : 0;
            return old.Stuff != null && old.Z > top ? old : new(Crag, top, bias - .02f + mark + (chip - .5f) * .07f, part);
        });
    }

    /// <summary>Slabs of the mountain in front of the skull's edges.</summary>
    static void Overhang(BossRelief relief)
    {
        Spire(relief, V(352, -14), V(276, 168), half: 30, z: 36, bias: -.03f);
        Spire(relief, V(326, -14), V(284, 76), half: 24, z: 50, bias: .02f);
        Spire(relief, V(80, -14), V(46, 62), half: 16, z: 30, bias: .02f);
    }

    static void Rubble(BossRelief relief)
    {
        Spire(relief, V(206, -12), V(194, 32), half: 22, z: 62, bias: 0);
        Spire(relief, V(172, -14), V(150, 21), half: 19, z: 68, bias: 0);
        Spire(relief, V(190, -12), V(178, 15), half: 14, z: 78, bias: .04f);
        Spire(relief, V(266, -10), V(250, 24), half: 18, z: 62, bias: .02f);
        Spire(relief, V(84, -8), V(68, 17), half: 13, z: 50, bias: .04f);
        Spire(relief, V(296, -8), V(284, 14), half: 12, z: 66, bias: .04f);
    }

    /// <summary>Ribs and small skulls that the boss has spat out.</summary>
    static void Leavings(BossRelief relief)
    {
        for (int i = 0; i < 5; i++)
            relief.Swell(Limb((X: 14 + i * 6, Y: -1, Radius: 1.8f), (9 + i * 6, 9 + i, 1.6f),
                (14 + i * 6.4f, 15 + i * 2.4f, .6f)),
                Skull, 60 + i, grain: _ => (0, -.14f));
        foreach (var (x, y, size) in ((int, int, float)[])[(52, 3, 5.5f), (226, 3, 5), (236, 1, 4.2f)])
        {
            relief.Swell(Egg(x, y + 1, size).Melt(Egg(x - size * .5f, y - size * .5f, size * .7f), over: 1),
                Skull, z: 90, grain: _ => (0, -.2f));
            foreach (float aside in (float[])[-.55f, .15f])
                relief.Dent(Egg(x + aside * size, y, size * .3f, size * .36f), depth: 3, soft: .5f, dark: 1);
        }
    }

    /// <summary>A pylon that the rising rock has lifted, its wires caught on the horn. It tells how large all this is.</summary>
    static void Pylon(Canvas c)
    {
        Vector2 foot = V(74, 184), up = Vector2.Normalize(V(-1, .62f)), side = V(up.Y, -up.X);
        // A point of the pylon: "along" pixels above its foot; across is −1 on its left edge, 1 on its right one. It tapers.
        Vector2 At(float along, float across) => foot + up * along + side * across * (8 - along * .1f);
        for (int along = 0; along < 56; along += 8)
            foreach (int s in (int[])[-1, 1])
            {
                c.Line(At(along, s), At(along + 8, s), Crag.Around[s > 0 ? 4 : 1], Tone.Lit);
                c.Line(At(along, s), At(along + 8, -s), Crag.Around[2], Tone.Lit);
            }
        foreach (int along in (int[])[40, 52])
            foreach (int s in (int[])[-1, 1])
            {
                c.Line(At(along, s), At(along, s * 4.4f), Crag.Around[2], Tone.Lit);
                c.Line(At(along + 4, s), At(along, s * 4.4f), Crag.Around[2], Tone.Lit);
            }
        c.Line(At(52, -4.4f), V(-14, 230), Crag.Around[1], Tone.Lit, sag: 20);
        c.Line(At(40, -4.4f), V(-18, 210), Crag.Around[1], Tone.Lit, sag: 24);
    }
}

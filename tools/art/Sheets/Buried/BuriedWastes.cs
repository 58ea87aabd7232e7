using static Tarnwel.Art.BuriedKit;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Finds in the ground of the wastes: bones, machines, an old wall, roots, water, and layers of older ground.</summary>
static class BuriedWastes
{
    static readonly Ramp Stone = WastesRamps.Clay, Iron = Ramp.SteelDark;

    /// <summary>The layers of the ground, from dust to violet marl.</summary>
    static Ramp Soil(int y) => y > -32 ? WastesRamps.Loess : y > -62 ? WastesRamps.Clay : WastesRamps.Marl;

    public static readonly Sheet Finds = Finds("wastes", [.. new Find[]
    {
        new(Opacity: .55f, Crumbled: .3f, c => Ribs(c, V(-44, -38), count: 9)),
        new(Opacity: .6f, Crumbled: .25f, c => Pipe(c, V(-62, -34), V(58, -44))),
        new(Opacity: .85f, Crumbled: 0, c => Rocket(c, V(4, -44))),
        new(Opacity: .65f, Crumbled: .1f, c => { Cog(c, V(-12, -58), r: 17); Cog(c, V(15, -40), r: 9); }),
        new(Opacity: .85f, Crumbled: 0, c => Head(c, V(0, -46))),
        new(Opacity: .5f, Crumbled: .2f, Axle),
        new(Opacity: .6f, Crumbled: .3f, House),
        new(Opacity: .9f, Crumbled: 0, c =>
        {
            ForkingLine(c, V(0, -9), way: -1.6f, length: 62, thick: 6, seed: 5, Ramp.Bark, Tone.Shadow, forks: 5);
            ForkingLine(c, V(3, -9), way: -.7f, length: 40, thick: 4, seed: 9, Ramp.Bark, Tone.Shadow);
        }),
        new(Opacity: .8f, Crumbled: 0, Spring),
        new(Opacity: .9f, Crumbled: 0, c =>
        {
            BuriedLayer(c, deep: 40, half: 82, thick: 13, sag: 7, seed: 3, WastesRamps.Loess, Tone.Base);
            BuriedLayer(c, deep: 58, half: 50, thick: 6, sag: 4, seed: 4, WastesRamps.Ochre, Tone.Lit);
        }),
        new(Opacity: .9f, Crumbled: 0, Ash),
        new(Opacity: .8f, Crumbled: .05f, Truck),
        new(Opacity: .9f, Crumbled: 0, Gallery),
        new(Opacity: .75f, Crumbled: .25f, Mast),
    }.Select(find => Stained(find, Soil))]);

    static void Ribs(Canvas c, Vector2 at, int count)
    {
        for (int i = 0; i < count; i++)
        {
            float size = 1 - i * .07f;
            c.Paint(Horn(at + V(i * 10, 0), at + V(i * 10 + 12, -10), at + V(i * 10 - 2, -26 * size), 1.9f, .8f), Ramp.Rock);
        }
        for (int i = -1; i <= count; i++) c.Paint(Pod(at + V(i * 10, i % 2), 4.4f, 2.8f, boxy: 3), Ramp.Rock);
    }

    static void Pipe(Canvas c, Vector2 from, Vector2 to)
    {
        c.Paint(Capsule(from, to, 4.4f), Iron);
        for (float t = .12f; t < 1; t += .25f)
        {
            var at = Vector2.Lerp(from, to, t);
            c.Paint(Box(at.X, at.Y - 6, 4, 12), Iron.Brighter(1));
        }
    }

    /// <summary>A crashed rocket that lies among stones.</summary>
    static void Rocket(Canvas c, Vector2 at)
    {
        c.Paint(Slab(at + V(-30, 6), at + V(-45, 16), at + V(-43, -14), at + V(-30, -8)), Ramp.Olive.Darker(1), Relief.Strong);
        c.Paint(Capsule(at + V(-28, 0), at + V(22, -5), 9, 6), Iron, Relief.Strong);
        c.Paint(Capsule(at + V(24, -5), at + V(36, -6), 5, 1), Ramp.Olive.Darker(1));
        foreach (int x in (int[])[-14, 4]) c.Paint(Ball(at + V(x, -1 - x * .1f), 3), Ramp.Rubber.Darker(1));
        c.Seam(at + V(14, 4), at + V(13, -12));
        for (int i = 0; i < 4; i++) c.Paint(Pod(at + V(-36 + i * 17, -13 + i % 2 * 3), 9, 4, boxy: 2.6f), Stone.Darker(1));
    }

    static void Cog(Canvas c, Vector2 at, float r) => Ground.Cog(c, at, r, Iron);

    /// <summary>The head of a robot between stones.</summary>
    static void Head(Canvas c, Vector2 at)
    {
        c.Paint(Capsule(at + V(6, 12), at + V(12, 24), 1.2f), Iron);
        c.Paint(Pod(at, 18, 13, boxy: 3), Ramp.Olive, Relief.Strong);
        c.Paint(Pod(at + V(5, 1), 10, 6, boxy: 3), Ramp.Rubber.Darker(1), Relief.Strong);
        c.Paint(Ball(at + V(8, 1), 3), Iron.Brighter(1));
        c.Seam(at + V(-8, 11), at + V(-8, -11));
        foreach (var (x, y, r) in ((int, int, int)[])[(-16, -11, 7), (13, -13, 8), (21, -6, 4)])
            c.Paint(Pod(at + V(x, y), r * 1.7f, r, boxy: 2.6f), Stone.Darker(1));
    }

    static void Axle(Canvas c)
    {
        c.Paint(Capsule(V(-34, -52), V(32, -40), 2.6f), Iron);
        foreach (var (x, y, r) in ((int, int, int)[])[(-36, -52, 15), (34, -40, 13)])
        {
            c.Paint(Ring(V(x, y), r, r * .5f), Ramp.Rubber.Brighter(1));
            for (int i = 0; i < 12; i++) c.Paint(Ball(OnCircle(V(x, y), r, i * MathF.PI / 6), 1.6f), Ramp.Rubber.Brighter(1));
        }
    }

    /// <summary>The foot of a house that stood here when the ground lay lower: a wall, a door, three steps.</summary>
    static void House(Canvas c)
    {
        for (int row = 0; row < 7; row++)
            for (int i = 0; i < 13; i++)
            {
                float x = -66 + i * 10 + row % 2 * 5;
                bool door = i is 5 or 6 && row > 0, fallen = row * 1.7f > 4 + 9 * Noise.At(i * .45f + 40, 0, seed: 312);
                if (!door && !fallen) c.Paint(Box(x, -84 + row * 6, 9, 5), Ramp.Rock.Darker(1));
            }
        for (int step = 0; step < 3; step++) c.Paint(Box(-18 - step * 3, -84 - step * 4, 30 + step * 6, 4), Ramp.Rock);
    }

    /// <summary>Rain finds its way down and gathers in a hollow.</summary>
    static void Spring(Canvas c)
    {
        ForkingLine(c, V(-6, -9), way: -1.5f, length: 46, thick: 3.4f, seed: 14, WastesRamps.Deep, Tone.Outline, forks: 2);
        Pool(c, V(-3, -62), half: 37, deep: 9, WastesRamps.Deep, MegapolisRamps.Water);
    }

    /// <summary>A wood burned here once. What came after lies on its ashes.</summary>
    static void Ash(Canvas c)
    {
        BuriedLayer(c, deep: 52, half: 86, thick: 7, sag: 3, seed: 8, Ramp.Rubber, Tone.Shadow);
        for (int i = 0; i < 9; i++)
        {
            float x = -68 + i * 17 + Noise.Roll(i, 1, seed: 315) * 8, high = 5 + Noise.Roll(i, 2, seed: 315) * 13;
            c.Paint(Capsule(V(x, -56), V(x + (Noise.Roll(i, 3, seed: 315) - .5f) * 6, -54 + high), 2.2f, 1.2f), Ramp.Rubber);
        }
    }

    /// <summary>A delivery van that came to rest nose down: one solid body, two wheels, a closed door.</summary>
    static void Truck(Canvas c)
    {
        foreach (int x in (int[])[-30, 26])
        {
            c.Paint(Ball(V(x, -67 - x * .12f), 10), Ramp.Rubber, Relief.Strong);
            c.Paint(Ball(V(x, -67 - x * .12f), 4), Iron.Brighter(1));
        }
        // The body, with a dark window and a strip along its roof.
        c.Paint(Slab(V(-50, -62), V(-47, -34), V(10, -40), V(22, -54), V(44, -58), V(45, -72), V(38, -73), V(34, -65), V(18, -64),
            V(14, -70), V(-18, -66), V(-22, -59), V(-38, -58), V(-42, -63)), Ramp.Copper, Relief.Strong);
        c.Paint(Slab(V(0, -44), V(8, -45), V(17, -55), V(0, -53)), Ramp.Rubber.Darker(1));
        c.Paint(Slab(V(-43, -39), V(-8, -43), V(-8, -46), V(-43, -42)), Ramp.Rock);
        c.Seam(V(-5, -43), V(-5, -66));
    }

    /// <summary>A miner's gallery with props, a cart on rails, and a lamp that still burns.</summary>
    static void Gallery(Canvas c)
    {
        // The tunnel, caved in at both ends.
        for (int x = -52; x < 48; x++)
        {
            float caved = MathF.Max(0, x - 22) * .5f + MathF.Max(0, -40 - x) * 1.8f;
            float roof = -34 + Noise.At(x * .1f + 40, 0, seed: 316) * 5 - caved, floor = -68 + MathF.Max(0, x - 30) * .6f;
            for (float y = floor; y < roof; y++)
                c.Dot(x, y, WastesRamps.Deep, y > roof - 2 || y < floor + 1 ? Tone.Shadow : Tone.Outline);
        }
        // The props.
        foreach (int x in (int[])[-38, -10, 18])
        {
            c.Paint(Box(x, -68, 4, 30), Ramp.Bark.Darker(1));
            c.Paint(Box(x - 4, -39, 12, 4), Ramp.Bark.Darker(1));
        }
        // Rail and cart, the stones that came down, the lamp.
        c.Line(V(-44, -66), V(34, -66), Iron, Tone.Base);
        c.Paint(Slab(V(-30, -64), V(-33, -55), V(-14, -55), V(-17, -64)), Iron);
        for (int i = 0; i < 12; i++) c.Paint(Pod(V(26 + i % 4 * 6, -66 + i / 4 * 6), 6, 4, boxy: 2.6f), Stone.Darker(1));
        c.Line(V(3, -38), V(3, -43), Iron, Tone.Shadow);
        c.Light(V(3, -45), radius: 1.6f, Ramp.Amber, lightScale: .3f, power: .6f);
    }

    /// <summary>A pylon that fell and was forgotten.</summary>
    static void Mast(Canvas c)
    {
        Vector2 On(float t, int side) => V(-74 + t * 148, -62 + t * 22 + side * (11 - t * 8));
        for (int i = 0; i < 11; i++)
        {
            float t = i / 11f, next = (i + 1) / 11f;
            foreach (int side in (int[])[-1, 1]) c.Line(On(t, side), On(next, side), Iron, Tone.Lit);
            c.Line(On(t, -1), On(next, 1), Iron, Tone.Base);
            c.Line(On(t, 1), On(next, -1), Iron, Tone.Base);
        }
        // The arm that carried the wires.
        c.Paint(Capsule(V(34, -66), V(46, -24), 1.8f), Iron.Brighter(1));
    }
}

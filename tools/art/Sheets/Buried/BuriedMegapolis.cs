using static Tarnwel.Art.BuriedKit;
using static Tarnwel.Art.Form;
using City = Tarnwel.Art.MegapolisRamps;

namespace Tarnwel.Art;

/// <summary>Rooms, railways and drains below the street, and in the rubble below them what an older city threw away.</summary>
static class BuriedMegapolis
{
    public static readonly Sheet Finds = Finds("megapolis",
        new(Opacity: 1, Crumbled: 0, c => Tunnel(c, train: false)),
        new(Opacity: 1, Crumbled: 0, c => Tunnel(c, train: true)),
        new(Opacity: 1, Crumbled: 0, Cellar),
        new(Opacity: 1, Crumbled: 0, c => Sewer(c, V(0, -34), r: 13)),
        new(Opacity: 1, Crumbled: 0, c => { Sewer(c, V(-26, -31), r: 9); Sewer(c, V(24, -33), r: 11); }),
        new(Opacity: 1, Crumbled: 0, Archive),
        new(Opacity: .85f, Crumbled: 0, Statue),
        new(Opacity: .8f, Crumbled: 0, Car),
        new(Opacity: .75f, Crumbled: 0, c =>
        {
            ForkingLine(c, V(-4, -17), way: -1.7f, length: 60, thick: 5, seed: 71, Ramp.Bark, Tone.Shadow, forks: 5);
            ForkingLine(c, V(3, -17), way: -.9f, length: 44, thick: 3, seed: 74, Ramp.Bark, Tone.Shadow, forks: 2);
        }),
        new(Opacity: .65f, Crumbled: .1f, Pipes),
        new(Opacity: .8f, Crumbled: 0, Screens),
        new(Opacity: .85f, Crumbled: 0, c => Pool(c, V(0, -68), half: 46, deep: 8, Ramp.Deep, City.Water)));

    /// <summary>A drowned underground railway: pillars, black water, and the last train or a lamp that never failed.</summary>
    static void Tunnel(Canvas c, bool train)
    {
        // Counted from the point of the ground line that lies above the tunnel's middle.
        const int left = -74, wide = 148, roof = -19, floor = -47, water = -35;
        c.Paint(Box(left - 3, floor - 3, wide + 6, roof - floor + 6), City.Concrete.Darker(1), Relief.Strong);
        // The tiled wall with a pale stripe, the water's surface, and the water.
        for (int x = left; x < left + wide; x++)
            for (int y = floor; y < roof; y++)
                if (y >= water)
                    c.Dot(x, y, City.Concrete, y is -25 or -26 ? Tone.Lit : x % 4 == 0 || y % 3 == 0 ? Tone.Outline
                        : Tone.Shadow);
                else if (y == water - 1)
                    c.Dot(x, y, City.Water, Noise.At(x * .3f + 40, 0, seed: 144) > .4f ? Tone.Lit : Tone.Base);
                else c.Dot(x, y, City.Water, Noise.At(x * .12f + 40, y * .6f + 40, seed: 145) > .62f ? Tone.Shadow
                    : Tone.Outline);
        if (train) Carriage(c, left + 22, water - 6);
        // Where the train stands, there is only a pillar at each end.
        for (int x = left + 12; x < left + wide - 6; x += train ? 124 : 26)
        {
            c.Paint(Drum(x, floor, 5, roof - floor), City.Concrete, Relief.Strong);
            c.Paint(Slab(V(x - 4, roof), V(x, roof - 5), V(x + 5, roof - 5), V(x + 9, roof)), City.Concrete, Relief.None);
        }
        for (int i = 0; i < 46; i++)   // where the roof came down
        {
            float up = Noise.Roll(i, 1, seed: 154), side = i % 2 == 0 ? left : left + wide;
            var at = V(side + (Noise.Roll(i, 2, seed: 154) - .5f) * 26 * (1.2f - up), floor + up * (roof - floor + 4));
            MegapolisGround.Chunk(c, at, 3 - up, i % 3 == 0 ? City.Brick : City.Concrete);
        }
        if (train) return;
        // The lamp, and its reflection in the water.
        MegapolisGround.Lamp(c, V(11, roof - 3), 1);
        for (int y = 1; y < 10; y += 2)
            c.Line(V(11 - y % 4, water - 1 - y), V(13 + y % 3, water - 1 - y), Ramp.Amber, y < 4 ? Tone.Shadow : Tone.Outline);
    }

    /// <summary>The last train, which stands in the water. One of its windows is lit.</summary>
    static void Carriage(Canvas c, int x, int y)
    {
        c.Paint(Pod(V(x + 50, y + 10), 52, 11, boxy: 7), City.Facade.Brighter(1), Relief.Strong);
        c.Paint(Box(x + 1, y + 3, 98, 3), Ramp.Olive, Relief.None);
        for (int i = 0; i < 6; i++)
            c.Paint(Box(x + 6 + i * 16, y + 9, 10, 7), i == 3 ? Ramp.Amber : Ramp.Rubber.Darker(2), Relief.None);
        // The water in front of it.
        for (int i = 0; i < 104; i++)
            for (int deep = 0; deep < 6; deep++) c.Dot(x - 2 + i, y - 1 + deep, City.Water, deep == 5 ? Tone.Lit : Tone.Shadow);
    }

    /// <summary>Somebody's shelter: bunks, tins, a picture on the wall.</summary>
    static void Cellar(Canvas c)
    {
        const int left = -46, wide = 92, floor = -48, roof = -20;
        Room(c, left, wide, floor, roof);
        foreach (int y in (int[])[floor + 5, floor + 15])
        {
            c.Paint(Box(left + 5, y, 30, 2), Ramp.Steel.Darker(1));
            c.Paint(Box(left + 6, y + 2, 28, 3), Ramp.Olive.Darker(1));
            c.Paint(Pod(V(left + 10, y + 5), 4, 2, boxy: 2.6f), Ramp.Ivory.Darker(1));
        }
        c.Paint(Box(left + 5, floor, 2, 22), Ramp.Steel.Darker(1));
        c.Paint(Box(left + 34, floor, 2, 22), Ramp.Steel.Darker(1));
        for (int shelf = 0; shelf < 3; shelf++)
        {
            c.Paint(Box(left + 56, floor + 3 + shelf * 8, 30, 2), Ramp.Bark.Darker(1));
            for (int i = 0; i < 6; i++)
            {
                var tin = Box(left + 57 + i * 5, floor + 5 + shelf * 8, 4, 4);
                if (Noise.Hash(i, shelf, seed: 155) < .7f) c.Paint(tin, i % 2 == 0 ? Ramp.Copper : Ramp.Olive);
            }
        }
        c.Paint(Box(left + 42, roof - 12, 8, 6), Ramp.Leaf.Darker(1));
        MegapolisGround.Lamp(c, V(left + 46, roof - 3), .8f);
    }

    static void Room(Canvas c, int left, int wide, int floor, int roof)
    {
        c.Paint(Box(left - 3, floor - 3, wide + 6, roof - floor + 6), City.Concrete, Relief.Strong);
        c.Paint(Box(left, floor, wide, roof - floor), City.Brick.Darker(2), Relief.None);
    }

    /// <summary>Cupboards full of files about people who have gone.</summary>
    static void Archive(Canvas c)
    {
        const int left = -58, floor = -46, roof = -20;
        Room(c, left, wide: 116, floor, roof);
        for (int i = 0; i < 9; i++)
        {
            if (i == 5) continue;
            int x = left + 3 + i * 12;
            c.Paint(Box(x, floor, 11, 20), City.Facade, Relief.Strong);
            for (int y = 3; y < 19; y += 5)
            {
                c.Seam(V(x + 1, floor + y + 2), V(x + 9, floor + y + 2));
                c.Dot(x + 5, floor + y, City.Facade, Tone.High);
            }
        }
        // A heap of paper where one cupboard is missing.
        c.Paint(Slab(V(left + 64, floor), V(left + 66, floor + 3), V(left + 74, floor + 2), V(left + 73, floor)),
            Ramp.Ivory.Darker(1), Relief.None);
    }

    /// <summary>A brick drain, cut through, with a little water in it.</summary>
    static void Sewer(Canvas c, Vector2 at, float r)
    {
        c.Paint(Ring(at, r + 3, r), City.Brick, Relief.Strong);
        const float Sixteenth = .3927f;   // of a turn
        for (int i = 0; i < 16; i++)
            c.Line(OnCircle(at, r, i * Sixteenth), OnCircle(at, r + 2, i * Sixteenth), City.Brick, Tone.Outline);
        c.Paint(Ball(at, r).Flat(), Ramp.Deep.Darker(2), Relief.None);
        c.Paint(Ball(at, r).And(Box(at.X - r, at.Y - r, r * 2, r * .7f)).Flat(), City.Water.Darker(1), Relief.None);
        c.Line(at + V(-r * .8f, -r * .35f), at + V(r * .8f, -r * .35f), City.Water, Tone.Lit);
    }

    /// <summary>The statue of the city's founder, fallen head first.</summary>
    static void Statue(Canvas c)
    {
        var stone = City.Concrete;
        // From the right: the chest, the neck, and the head with its nose down.
        c.Paint(Slab(V(22, -52), V(46, -44), V(52, -62), V(24, -74)), stone.Darker(1), Relief.Strong);
        c.Paint(Capsule(V(8, -64), V(26, -62), 7, 9), stone.Darker(1), Relief.Strong);
        c.Paint(Pod(V(-8, -64), 15, 13, boxy: 2.4f), stone, Relief.Strong);
        c.Paint(Horn(V(-12, -74), V(-17, -79), V(-20, -74), 2.4f, 2), stone.Brighter(1));
        c.Paint(Capsule(V(-18, -70), V(-16, -64), 1.2f), stone.Darker(2), Relief.None);
        c.Paint(Capsule(V(-2, -54), V(10, -55), 3), stone.Darker(2));
        for (int i = 0; i < 9; i++) MegapolisGround.Chunk(c, V(-30 + i * 10, -78 - i % 3 * 3), 3.4f, stone);
    }

    static void Car(Canvas c)
    {
        c.Paint(Slab(V(-22, -60), V(-12, -49), V(12, -48), V(24, -60)), City.Facade);
        c.Paint(Slab(V(-16, -59), V(-10, -51), V(0, -51), V(0, -59)), Ramp.Rubber, Relief.None);
        c.Paint(Slab(V(3, -59), V(3, -51), V(11, -51), V(18, -59)), Ramp.Rubber, Relief.None);
        c.Paint(Pod(V(0, -66), 39, 8, boxy: 4), City.Facade);
        foreach (int x in (int[])[-23, 24]) c.Paint(Ring(V(x, -72), 8, 3), Ramp.Rubber.Brighter(1));
    }

    /// <summary>The pipes that fed houses which nobody remembers.</summary>
    static void Pipes(Canvas c)
    {
        for (int i = 0; i < 3; i++)
        {
            c.Paint(Capsule(V(-70, -54 - i * 9), V(18 + i * 8, -54 - i * 9), 3.4f), City.Facade);
            c.Paint(Capsule(V(18 + i * 8, -54 - i * 9), V(18 + i * 8, -92), 3.4f), City.Facade);
            for (int x = -60 + i * 7; x < 10; x += 28) c.Paint(Box(x, -59 - i * 9, 4, 10), City.Facade.Brighter(1));
        }
    }

    /// <summary>A heap of television sets. One still shows the evening sky.</summary>
    static void Screens(Canvas c)
    {
        (int X, int Y, float Lean)[] sets = [(-26, -78, .1f), (0, -80, -.15f), (25, -77, .3f),
            (-13, -62, -.3f), (14, -62, .12f), (2, -48, .2f)];
        for (int i = 0; i < sets.Length; i++)
        {
            var (x, y, lean) = sets[i];
            c.Paint(Pod(V(x, y), 12, 8, boxy: 5).Turned(V(x, y), lean), City.Facade, Relief.Strong);
            c.Paint(Pod(V(x - 2, y), 7, 5, boxy: 4).Turned(V(x, y), lean).Flat(),
                i == 4 ? City.Water.Brighter(1) : Ramp.Rubber.Darker(1), Relief.None);
        }
    }
}

using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The pump that kept a whole city warm. The walls of its hall have fallen around it and all its pipes are broken, but it still
/// works.
/// </summary>
static class HeartMachine
{
    const int FRAMES = 6;

    /// <summary>
    /// Numbers of the wheel's spokes and of the puffs of steam. In one loop of the frames each moves on to the place of the next.
    /// </summary>
    const int SPOKES = 6, PUFFS = 7;

    /// <summary>Radius of the wheel.</summary>
    const int RADIUS = 31;

    /// <summary>The wheel's hub, and the pipe from which steam rises.</summary>
    static readonly Vector2 Hub = V(88, 30), Vent = V(26, 152);

    public static readonly Sheet Sheet = FarKit.Moving("bdrop_heart", 300, 230, FRAMES, Build, Stir,
        drifts: [(Left: -148, Crest: -104, Right: -30, High: 15), (-40, 10, 60, 7), (96, 128, 149, 12)]);

    static void Build(Piece p)
    {
        Hall(p);
        Vessels(p);
        Chambers(p);
        Cradle(p);
    }

    /// <summary>What is left of the walls. The sky shows through the windows.</summary>
    static void Hall(Piece p)
    {
        p.Masonry(p.Add(Poly(-132, 0, -132, 92, -112, 108, -92, 92, -92, 0), Plaster, relief: 2, bevel: 2),
            new(TileWide: 11, TileHigh: 6));
        p.Masonry(p.Add(Box(-92, 0, 222, 74), Plaster, relief: 2, bevel: 2), new(TileWide: 11, TileHigh: 6));
        p.Add(Box(-94, 68, 226, 5), Terracotta, relief: 2);
        foreach (int x in (int[])[-112, -72, 72, 106]) p.Break(Landmark.PointedArch(x, 18, half: 11, tall: 40));
        p.Break(Bite(V(-70, 78), 18, 15, seed: 2));
        p.Break(Bite(V(112, 74), 30, 27, seed: 7));
        p.Break(Bite(V(-134, 98), 12, 24, seed: 4));
    }

    /// <summary>The broken pipes that led into the city and back.</summary>
    static void Vessels(Piece p)
    {
        // The pipe that leads out to the left.
        p.Pipe(r: 8, Precast, V(-26, 96), V(-78, 96), V(-78, 52), V(-138, 52));
        p.Break(Bite(V(-116, 52), 14, 14, seed: 5));
        // The arch that comes back down on the right.
        var arch = Ring(V(36, 118), 41, 21).And(Box(-6, 112, 90, 60));
        p.AddSmooth(arch, Terracotta, relief: 3);
        p.AddSmooth(Drum(57, 84, 20, 34), Terracotta, relief: 3);
        // Three smaller pipes on top.
        foreach (var (x, tall) in ((int, int)[])[(8, 158), (26, 168), (45, 162)])
            p.AddSmooth(Drum(x - 6, 138, 12, tall - 138), Denim.Darker(0.5f), relief: 2);
        // Three rings around the arch.
        foreach (int turn in (int[])[35, 80, 125])
        {
            var way = Toward(turn * MathF.PI / 180);
            p.AddSmooth(Rod(V(36, 118) + way * 20, V(36, 118) + way * 42, 2), Iron.Brighter(0.5f));
        }
        p.Break(Bite(V(67, 82), 14, 9, seed: 8));
    }

    /// <summary>Two small boilers, and in front of them two large ones, riveted into one body.</summary>
    static void Chambers(Piece p)
    {
        p.AddSmooth(Pod(V(-26, 100), 21, 18, boxy: 2.2f), Precast.Darker(0.5f), relief: 3);
        p.AddSmooth(Pod(V(44, 88), 18, 17, boxy: 2.2f), Precast.Darker(0.5f), relief: 3);
        var body = Union(Pod(V(-8, 74), 42, 40, boxy: 2.2f), Capsule(V(4, 70), V(24, 34), 37, 22));
        p.Add(body, Terracotta.Darker(0.5f), relief: 5, bevel: 2);
        new FarSkin(Strakes: 7, SheetLength: 23, Seed: 5) { Upright = true, Bare = 0.16f, Wounds = [(-38, 58, 20), (34, 62, 30)] }
            .Cover(p, body);
        // Two straps that cross at a round window.
        p.AddSmooth(Capsule(V(-46, 92), V(34, 58), 3.5f).And(body), Plaster, relief: 2);
        p.AddSmooth(Capsule(V(6, 112), V(-18, 36), 3.5f).And(body), Plaster, relief: 2);
        p.Add(Ball(V(-4, 77), 13).Flat(), Plaster.Brighter(0.5f), relief: 3, bevel: 2);
        p.Recess(Ball(V(-4, 77), 8), Indoors.Darker(1), () => FarKit.Lamp(p, -6, 75, wide: 5, high: 4));
    }

    static void Cradle(Piece p)
    {
        p.Concrete(
            p.Add(Poly(-62, 0, -50, 36, -34, 36, -20, 22, 32, 22, 46, 36, 58, 36, 66, 0), Precast.Darker(0.5f), relief: 4,
                bevel: 3),
            new(TileWide: 32, TileHigh: 18));
        foreach (int x in (int[])[-44, 44]) p.Add(Poly(x - 8, 0, x - 4, 30, x + 4, 30, x + 8, 0), Precast, relief: 3, bevel: 2);
        p.Recess(Chamfer(-12, 0, 24, 15, cut: 6), Indoors, deep: 3, () => FarKit.Lamp(p, -8, 6, wide: 16, high: 3));
    }

    static void Stir(Canvas c, int frame)
    {
        float round = frame / (float)FRAMES;
        for (int i = 0; i < SPOKES; i++)
        {
            var way = Toward(-(i + round) * MathF.Tau / SPOKES);
            c.Paint(Capsule(Hub, Hub + way * (RADIUS - 3), 2), Iron, Relief.Soft);
        }
        c.Paint(Ring(Hub, RADIUS, RADIUS - 7), Ochre.Darker(1), Relief.Strong);
        c.Paint(Ball(Hub, 6), Iron.Brighter(1), Relief.Strong);
        for (int i = 0; i < PUFFS; i++)
        {
            float age = (i + round) / PUFFS;
            var at = Vent + V(30 * age * age + 4 * MathF.Sin(i * 2 + round), 14 + 56 * age);
            c.Paint(Ball(at, 4 + 8 * MathF.Sin(MathF.PI * (0.15f + 0.85f * age))), Steam, Relief.None);
        }
    }

    static readonly Ramp Steam = new(0x8E8682, 0xA89E96, 0xC0B6AA, 0xD4CABC) { Opacity = 0.6f };
}

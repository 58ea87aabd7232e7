using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Plants and animals of the dry wastes, most of them dead.</summary>
static class Dryland
{
    public static readonly Sheet[] All =
    [
        Still("molt", 170, 70, Husk),
        Still("oasis", 170, 92, Oasis),
        // A dry frond that hangs from a palm.
        Live("oasis", left: -31, low: 50, wide: 9, high: 24,
            (c, f) => Stir.Hang(c, f, V(-28, 72), wide: 4, high: 22, HeartRamps.Straw.NoOutline, seed: 2)),
        Still("tarpit", 170, 30, TarPit),
        Live("tarpit", left: -54, low: 4, wide: 114, high: 9, (c, f) =>
        {
            // Bubbles that swell for six frames and then burst.
            foreach (var (x, framesAhead) in ((int, int)[])[(-46, 0), (-8, 3), (52, 5)])
            {
                int age = (f + framesAhead) % 8;
                if (age < 6) c.Paint(Dome(x, 6, 2 + age * .8f, 1 + age * .9f), Ramp.Gunmetal, Relief.None);
                else c.ToneRows(V(x - 5, 2 + age), Ramp.Gunmetal.NoOutline, "..2.....2..", "1....2....1");
            }
        }),
        Still("cacti", 100, 72, Cacti),
        Live("cacti", left: -11, low: 61, wide: 19, high: 11,
            (c, f) => Stir.Motes(c, f, V(-8, 66), wide: 20, high: 8, Ramp.Hazard.NoOutline, count: 3)),
    ];

    /// <summary>The empty skin of a large insect, split down the back.</summary>
    static void Husk(Canvas c)
    {
        Skin shell = CreatureRamps.Dun, pale = DesertRamps.Bone;
        // Far legs, tail, and the body, open down the back.
        foreach (int x in (int[])[-10, 18, 44]) c.Grow(Mass.Leg((x, 20, 3), (x + 16, 30, 2.4f), (x + 26, 0, 1)), shell.Far());
        c.Grow(Mass.Limb((X: -6, Y: 26, Radius: 21), (-40, 20, 17), (-66, 14, 10), (-80, 26, 2)),
            shell.Plates(step: 10, lift: 2.4f).Belly(pale.Rings(step: 5)));
        c.Grow(Mass.Egg(14, 30, 34, 22), shell.Plates(step: 17, lift: 2).Belly(pale));
        c.Grow(Mass.Shape((-22, 44), (0, 51), (34, 48), (20, 34), (-4, 33)), ((Skin)DesertRamps.Umber).Rings(step: 5).Far());
        // Wings, head and jaws.
        c.Grow(Mass.Shape((-24, 42), (-34, 66), (-14, 60), (-4, 48)), pale.Veins(step: 7).Lightened());
        c.Grow(Mass.Shape((36, 46), (22, 50), (30, 68), (44, 62)), pale.Veins(step: 7).Lightened());
        c.Grow(Mass.Egg(54, 22, 16, 15), shell.Plates(step: 9));
        c.Grow(Mass.Egg(58, 27, 6, 7), ((Skin)DesertRamps.Umber).Far());
        c.Grow(Mass.Limb((62, 13, 4), (76, 12, 3), (82, 22, .8f)), pale);
        // Near legs.
        foreach (int x in (int[])[-16, 10, 36])
            c.Grow(Mass.Leg((x, 16, 4), (x - 12, 26, 3), (x - 20, 0, 1.2f)), shell.Rings(step: 6), seamless: 4);
        HeapSandAt(c, Ramp.Dust, -56, 30);
    }

    static void Palm(Piece p, Vector2 root, Vector2 bend, Vector2 crown, int fronds)
    {
        p.Ribs(p.AddSmooth(Horn(root, bend, crown, 5, 3), Board.Brighter(.5f)), every: 4, lying: true);
        for (int i = 0; i < fronds; i++)
        {
            // The fronds lean to the left and to the right in turn, each less far than the one before.
            float reach = (i % 2 == 0 ? -1 : 1) * (30 - i * 3.4f);
            var frond = Horn(crown, crown + V(reach * .8f, 17 - i * 2), crown + V(reach, -8 - i * 2.4f), 3.4f, 1);
            p.Ribs(p.AddSmooth(frond, (i < 2 ? Khaki : HeartRamps.Straw).Brighter(.5f)), every: 2);
        }
    }

    static void Oasis(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Two palms, and the stump of one.
        Palm(p, V(-62, 0), V(-64, 44), V(-42, 78), fronds: 6);
        Palm(p, V(62, 0), V(70, 30), V(54, 54), fronds: 4);
        Palm(p, V(-44, 0), V(-38, 14), V(-30, 28), fronds: 0);
        // The bank, a gauge that stands dry, and a boat.
        p.Blocks(Poly(-52, 0, -42, 9, 46, 9, 58, 0), Sandstone, brighter: 1, wide: 9, high: 4);
        p.Bar(r: 1.2f, Board, 34, 8, 34, 40);
        for (int y = 12; y < 40; y += 6) p.Mark(Box(32, y, 5, 3), (y > 34 ? Red : White).Brighter(1));
        p.Boards(Poly(-20, 20, 2, 17, 26, 22, 18, 8, -14, 8).AsRoll(20, 18), Blue);
        p.Bar(r: 1, Board, 3, 17, -14, 34);
        p.PutInSand(c, -62, 64);
        TuftsAt(c, seed: 5, -76, 48, 76);
    }

    /// <summary>A pit of tar in which a car sinks, beside the bones of a beast.</summary>
    static void TarPit(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // The pit, the bones, and the car.
        p.Stone(Pod(V(0, 1), 82, 10, boxy: 2.6f), Ramp.Soil.Brighter(.5f));
        p.Mark(Pod(V(2, 4.5f), 71, 5.5f, boxy: 2.4f).Flat(), Ramp.Rubber.Darker(.5f));
        for (int i = 0; i < 6; i++)
            p.AddSmooth(Horn(V(-40 + i * 7, 3), V(-50 + i * 7, 22), V(-33 + i * 6, 28 - i * i * .7f), 2.2f, 1),
                DesertRamps.Bone.Brighter(i % 2 * .5f));
        p.Add(Pod(V(26, 5), 21, 10, boxy: 4).Turned(V(26, 5), .55f), Yellow.Brighter(.5f), bevel: 2);
        p.Recess(Poly(24, 15, 29, 19, 37, 20, 36, 14, 28, 10), Ramp.Glass.Darker(1), deep: 1);
        p.Add(Ball(V(41, 18), 2.4f), Red.Brighter(1));
        Tyre(p, 39, 8, r: 5, White);
        p.Chip(amount: .5f, Rusty, Yellow);
        // The tar closes around what sinks, and creeps up on it.
        p.Mark(Pod(V(2, 2), 70, 4.5f, boxy: 3), Ramp.Rubber.Brighter(.5f));
        foreach (int x in (int[])[-38, -24, -10, 14, 40]) p.Mark(Dome(x, 4, 4, 4 + x % 3), Ramp.Rubber.Brighter(.5f));
        // Gleams on the tar, not all at one height.
        foreach (int x in (int[])[-62, -28, 2, 50]) p.Wire(V(x, 4 + x % 3 / 2), V(x + 13, 4 + x % 3 / 2), Ramp.Glass, tone: 2.5f);
        // A warning sign.
        p.Bar(r: 1, Board, 70, 0, 68, 24);
        p.Boards(Box(59, 17, 19, 9).Turned(V(68, 21), -.15f), Yellow);
        p.Wire(V(64, 19), V(72, 23), Ramp.Rubber, Tone.Shadow);
        p.Wire(V(64, 23), V(72, 19), Ramp.Rubber, Tone.Shadow);
        p.Rubble(-83, -62, size: 8, Ramp.Rock);
        p.Rubble(66, 83, size: 7, Ramp.Rock);
        p.Put(c);
        HeapSandAt(c, Ramp.Dust);
    }

    /// <summary>An old cactus with a road sign, and the bare wood of a dead one.</summary>
    static void Cacti(Canvas c)
    {
        Skin green = IslandsRamps.Turf.Stained(Khaki), ribbed = green.Pleats(4);
        // The dead cactus.
        for (int i = 0; i < 5; i++)
            c.Grow(Mass.Limb((30 + i * 2, -2, 1.4f), (29 + i * 3, 20, 1.3f), (24 + i * 5, 40 - i * i, 0.8f)), Board);
        foreach (int y in (int[])[10, 22]) c.Line(V(28, y), V(41, y + 1), Board, Tone.Shadow);

        // Arms and trunk of the living one.
        c.Grow(Mass.Limb((-8, 22, 4), (-25, 22, 5), (-28, 34, 4.6f), (-27, 48, 4)), ribbed);
        c.Grow(Mass.Limb((-26, 30, 2.6f), (-37, 31, 3.2f), (-38, 41, 2.8f)), ribbed);
        c.Grow(Mass.Limb((-8, 31, 4), (9, 30, 4.6f), (12, 42, 4.2f), (10, 57, 3.4f)), ribbed);
        c.Grow(Mass.Limb((-8, -2, 8), (-9, 20, 7.4f), (-8, 44, 7.4f), (-8, 60, 5.6f)), ribbed);
        // Holes of birds, and the road sign.
        foreach (var (x, y) in ((int, int)[])[(-6, 50), (-11, 38)]) c.Paint(Ball(V(x, y), 2, 2.6f), Ramp.Deep.Darker(1));

        var sign = Poly(-19, 20, -8, 31, 3, 20, -8, 9).Turned(V(-8, 20), 0.16f);
        c.Paint(sign, Yellow, Relief.Strong);
        foreach (var (x, y) in ((int, int)[])[(-11, 23), (-4, 18), (-8, 15)]) c.Dot(x, y, Ramp.Deep, Tone.Shadow);
        c.Line(V(-8, 18), V(-7, 26), Ramp.Rubber, Tone.Shadow);

        // Young ones at its foot, and flowers.
        foreach (var (x, r) in ((int, int)[])[(-37, 8), (-25, 5), (18, 6)]) c.Grow(Mass.Egg(x, r - 2, r, r), green.Pleats(4));
        foreach (var (x, y) in ((int, int)[])[(-10, 65), (-39, 13), (8, 59)])
            c.ToneRows(V(x, y), Ramp.RedCloth, "3.4.3", "23332", ".121.");
        HeapSandAt(c, Ramp.Dust, -16, 28);
    }
}

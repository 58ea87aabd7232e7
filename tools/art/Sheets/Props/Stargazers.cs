using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Props along the way: ruined instruments for the sky and for light, and a piece of a particle accelerator.</summary>
static class Stargazers
{
    /// <summary>Frames in which the moon circles its planet, and the pendulum swings to and fro.</summary>
    const int MoonFrames = 24, BobFrames = 32;

    public static readonly Sheet[] All =
    [
        Still("observatory", 150, 128, Observatory),
        Still("orrery", 130, 120, Orrery),
        Live("orrery", left: -59, low: 67, wide: 34, high: 34, Moon, MoonFrames),
        Still("starprojector", 96, 92, Projector),
        Live("starprojector", left: -4, low: 57, wide: 56, high: 43, Stars),
        Still("telescope", 110, 96, Telescope),
        Live("telescope", left: 42, low: 77, wide: 13, high: 13, (c, f) => Stir.Glint(c, f, V(48, 83), size: 5), frames: 8),
        Still("foucault", 110, 150, Pendulum),
        Live("foucault", left: -32, low: 13, wide: 64, high: 121, Bob, BobFrames),
        Still("heliograph", 76, 98, Heliograph),
        Live("heliograph", left: -22, low: 68, wide: 27, high: 27, (c, f) => Stir.Glint(c, f, V(-9, 81), size: 12)),
        Still("heliostat", 110, 96, Heliostat),
        Live("heliostat", left: -26, low: 64, wide: 17, high: 17, (c, f) => Stir.Glint(c, f, V(-18, 72), size: 7)),
        Still("lens", 90, 104, Lens),
        Live("lens", left: -6, low: 52, wide: 12, high: 12,
            (c, f) => c.Light(V(0, 58), radius: 3.6f + Stir.Sway(f) * 1.4f, Ramp.Amber, lightScale: .8f)),
        Still("accelerator", 112, 108, Accelerator),
        Live("accelerator", left: -23, low: 31, wide: 46, high: 46, Particles),
    ];

    static void Moon(Canvas c, int f)
    {
        var (planet, turn) = (V(-42, 84), f * MathF.Tau / MoonFrames);
        var moon = OnCircle(planet, 12, turn);
        c.Line(OnCircle(planet, 7, turn), moon, Yellow.NoOutline, Tone.Base);
        c.Paint(Ball(moon, 2.6f), White.Brighter(1), Relief.None);
    }

    static void Stars(Canvas c, int f)
    {
        for (int i = 0; i < 6; i++)
            Stir.Glint(c, f + i * 3, OnCircle(V(18, 68), 24 + i % 2 * 7, -.3f + i * .5f), size: 2);
    }

    static void Bob(Canvas c, int f)
    {
        var hook = V(0, 132);
        var bob = Vector2.Round(OnCircle(hook, 106, -MathF.PI / 2 + Timing.Wave(f, period: BobFrames) * .22f));
        c.Line(hook, bob, Wire, Tone.Lit);
        var neck = Poly(bob.X - 2, bob.Y - 5, bob.X + 2, bob.Y - 5, bob.X, bob.Y - 13);
        c.Paint(Ball(bob, 7).Or(neck), Yellow, Relief.None);
    }

    /// <summary>Six sparks that chase each other round the ring, the last ones smaller and darker.</summary>
    static void Particles(Canvas c, int f)
    {
        for (int i = 0; i < 6; i++)
        {
            var at = OnCircle(V(0, 54), 20, f * MathF.Tau / 8 - i * .13f);
            c.Paint(Ball(at, 2.2f - i * .25f), Ramp.Cyan.Brighter(1 - i / 2), Relief.None);
        }
    }

    static void Observatory(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The dome, with the slit through which the telescope looks.
        p.Panel(p.Mark(Dome(0, 56, 54, 54), White.Brighter(.5f)), new(TileWide: 16, TileHigh: 18, Radius: 54, Staggered: false));
        p.Hollow(Dome(0, 56, 54, 54).Less(Ball(V(-12, 56), 30, 60)).And(Ball(V(0, 56), 44, 58)).And(Box(0, 60, 60, 60)));
        p.AddSmooth(Rod(V(20, 66), V(52, 116), 7), Blue.Brighter(.5f), relief: 3);
        p.AddSmooth(Rod(V(48, 110), V(54, 120), 9), Yellow.Brighter(.5f), relief: 2);
        // A hole in it.
        var torn = new Tiling(TileWide: 16, TileHigh: 18, Radius: 54, Staggered: false).Touching(Bite(V(-44, 84), 8, 10, seed: 1))
            .And(Dome(0, 56, 54, 54));
        p.Hollow(torn, () => p.Bar(r: 1, Rusty, -40, 70, -32, 96, -26, 92, -54, 82));
        // The brick drum below, with a gallery and the door.
        p.Masonry(p.Add(Drum(-52, 0, 104, 52), Brick.Brighter(.5f)), new(TileWide: 9, TileHigh: 5, Radius: 52));
        p.Add(Drum(-58, 50, 116, 7), Cement.Brighter(1), relief: 5);
        p.Railing(V(-57, 57), V(20, 57), Rusty);
        foreach (int x in (int[])[-38, 30]) p.Window(Arch(x, 22, half: 4, high: 18), Ramp.Glass, paneWidth: 20);
        p.Add(Arch(-6, 0, half: 13, high: 37), Cement.Brighter(1), relief: 2);
        p.Hollow(Arch(-6, 0, half: 9, high: 33));
        p.Break(Bite(V(56, 30), 12, 17, seed: 4));
        p.Rubble(44, 72, size: 8, Brick.Brighter(.5f));
        p.PutInSand(c, -50, 26);
    }

    /// <summary>Paints a model of the planets, one of which has come down.</summary>
    static void Orrery(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // The arms, and four planets: red, blue, one with a ring, and at the end of this method the fallen one.
        p.Bar(r: 1.3f, Yellow, 0, 46, -42, 46, -42, 78);
        p.Bar(r: 1.3f, Yellow, 0, 54, 44, 54, 44, 92);
        p.Bar(r: 1.3f, Yellow, 0, 62, 22, 62, 22, 74);
        p.Bar(r: 1.3f, Yellow, 0, 38, 40, 36, 52, 26);
        p.Mark(Ball(V(22, 76), 4), Red.Brighter(.5f));
        p.Coat(p.Mark(Ball(V(-42, 84), 7), Blue.Brighter(.5f)).And(Bite(V(-44, 86), 5, 4)), Patina.Brighter(.5f));
        p.Mark(Ball(V(44, 101), 19, 5).Less(Ball(V(44, 102), 14, 3)).Turned(V(44, 101), .35f), White.Brighter(1));
        p.Mark(Ball(V(44, 101), 9).Less(Box(30, 97, 30, 3).Turned(V(44, 101), .35f)), Sandstone.Brighter(.5f));
        // The axle with the sun.
        p.AddSmooth(Drum(-3, 20, 6, 66), Ramp.Copper.Brighter(.5f));
        for (int i = 0; i < 12; i++)
            p.Mark(Poly(-3, 106, 0, 118, 3, 106).Turned(V(0, 97), i * MathF.Tau / 12), Ramp.Copper.Brighter(1));
        p.AddSmooth(Ball(V(0, 97), 13), Yellow.Brighter(.5f));
        // Gearwheels and base.
        foreach (var (y, r) in ((int, int)[])[(28, 22), (36, 16), (44, 12), (52, 9)])
            p.Ribs(p.AddSmooth(Drum(-r, y, 2 * r, 5), Yellow.Brighter(.5f), relief: 2), every: 3);
        p.Blocks(new RoundBody((At: 0, Radius: 34), (8, 30), (14, 20), (28, 16)).Body, Cement, brighter: .5f, wide: 16, high: 9);
        p.Spoked(V(-20, 16), 10, Ramp.Copper);
        p.Ribs(p.AddSmooth(Ball(V(50, 8), 11), Red.Brighter(.5f)), every: 5, lying: true);
        p.PutInSand(c, -40, 44);
    }

    static void Projector(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // The stand, and the rod between the two globes.
        foreach (int side in (int[])[-1, 1]) p.Truss(V(side * 24, 0), V(side * 3, 48), deep: 6, Rusty);
        p.Truss(V(-18, 32), V(18, 66), deep: 13, Ramp.SteelLight);
        p.AddSmooth(Rod(V(-8, 42), V(8, 57), 10), Ramp.Steel.Brighter(.5f), relief: 2);
        p.PivotPin(V(0, 49), 6);
        // Globes with lenses; those of the upper one still shine.
        foreach (var at in (Vector2[])[V(-24, 30), V(22, 70)])
        {
            for (int i = 0; i < 8; i++) p.Mark(Rod(at, OnCircle(at, 18, i * .785f + .3f), 2.4f), Yellow.Brighter(.5f));
            p.AddSmooth(Ball(at, 15), Blue.Brighter(.5f), relief: 2);
            for (int i = 0; i < 6; i++)
            {
                var eye = OnCircle(at, i == 5 ? 0 : 9.5f, i * 1.257f);
                p.AddSmooth(Ball(eye, 3.4f).Flat(), Yellow.Brighter(.5f));
                p.Mark(Ball(eye, 2), at.X > 0 && i != 3 ? Ramp.Amber : Ramp.Deep);
            }
        }
        p.Blocks(Chamfer(-36, 0, 72, 8, cut: 3), Cement, brighter: .5f, wide: 18, high: 9);
        p.PutInSand(c, 26);
    }

    static void Telescope(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // A stool, and the pillar.
        p.Bar(r: 1.4f, Board, -52, 0, -44, 22, -36, 0, -40, 11, -48, 11);
        p.Add(Box(-51, 21, 14, 3), Red.Brighter(.5f));
        p.Plates(Poly(-16, 0, -6, 48, 8, 48, 18, 0).AsDrum(0, 18), Patina, brighter: .5f, wide: 40, high: 16);
        // The counterweight.
        p.Bar(r: 1.4f, Ramp.SteelLight, 0, 54, 24, 30);
        p.AddSmooth(Rod(V(20, 34), V(27, 27), 6), Ramp.Steel.Brighter(.5f));
        // Points along the tube: 0 at the eyepiece, 1 at the other end.
        Vector2 At(float t) => Vector2.Lerp(V(-44, 36), V(47, 82), t);
        p.Mark(Rod(At(0), At(.2f), 2.4f), Yellow.Brighter(.5f));
        p.AddSmooth(Rod(At(.12f), At(.4f), 5), Yellow.Brighter(.5f));
        p.AddSmooth(Rod(At(.3f), At(.9f), 8), White.Brighter(.5f), relief: 2);
        foreach (float t in (float[])[.3f, .56f]) p.AddSmooth(Rod(At(t), At(t + .04f), 9), Yellow.Brighter(.5f));
        p.AddSmooth(Rod(At(.84f), At(1), 10), Red, relief: 2);
        // The finder, and the wheel that turns it all.
        p.AddSmooth(Rod(At(.34f) + V(-6, 11), At(.62f) + V(-6, 11), 2), Yellow.Brighter(.5f));
        p.Spoked(V(0, 52), 10, Yellow, spokes: 8);
        p.PutInSand(c, -14, 24);
    }

    /// <summary>A pendulum that hangs from a pointed arch, the rest of its dome.</summary>
    static void Pendulum(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // A pointed arch of this half width. A larger r makes it steeper.
        static Form Pointed(float half, float r)
        {
            var peak = Ball(V(r - half, 56), r).And(Ball(V(half - r, 56), r)).And(Box(-60, 56, 120, 99));
            return peak.Or(Box(-half, -1, 2 * half, 58)).Flat();
        }
        var restOfDome = Poly(-52, 0, -52, 104, -44, 104, -40, 116, -20, 120, 0, 0);
        // The arch with its ledges, and the hook at its peak.
        p.Blocks(Pointed(48, 108).Or(restOfDome).Less(Pointed(37, 97)), White, brighter: .5f, wide: 14, high: 9);
        p.Add(Pointed(40, 100).Less(Pointed(37, 97)), Sandstone.Brighter(.5f));
        foreach (int x in (int[])[-53, 35]) p.Add(Chamfer(x, 52, 18, 6, cut: 0, cutBelow: 2), Sandstone.Brighter(1), relief: 3);
        p.Break(Bite(V(48, 88), 8, 16, seed: 2));
        p.Add(Poly(-6, 144, 6, 144, 3, 130, -3, 130), Yellow.Brighter(.5f), relief: 2);
        // The floor, and the rods that the pendulum knocks over.
        p.Masonry(p.Add(Drum(-52, 0, 104, 8), Cement.Brighter(.5f)), new(TileWide: 9, TileHigh: 9, Radius: 52, Staggered: false));
        foreach (int x in (int[])[-32, -28, 28, 32]) p.Add(Box(x, 8, x == 28 ? 5 : 2, x == 28 ? 2 : 7), Red.Brighter(1));
        HouseKit.Vines(p, -52, 104, wide: 14, longest: 38);
        p.Streak(amount: .5f, Ramp.Soil);
        p.Put(c);
        HeapSandAt(c, Ramp.Dust, -42);
    }

    static void Heliograph(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // The tripod, the sight on its arm, and the mirror in its fork.
        foreach (int x in (int[])[4, -28, 24]) p.Bar(r: 1.7f, Board, x, 0, -4, 56);
        p.Cable(V(-17, 24), V(12, 24), sag: 4, Rusty);
        p.Bar(r: 1.3f, Yellow, -8, 58, 26, 58, 26, 68);
        p.Mark(Ring(V(26, 73), 7, 4.6f), Yellow.Brighter(.5f));
        p.Cord(Ramp.Steel, 20, 73, 32, 73, 26, 73, 26, 79);
        p.AddSmooth(Ring(V(-7, 79), 21, 18).And(Box(-40, 50, 70, 30)), Ramp.Copper.Brighter(.5f));
        p.Add(Ball(V(-7, 80), 15, 17).Flat(), Yellow.Brighter(.5f), bevel: 2);
        var gleam = Box(-30, 80, 50, 5).Turned(V(-7, 80), .9f);
        p.Recess(Ball(V(-7, 80), 12, 14).Flat(), HeartRamps.Shard, deep: 1, () => p.Brighten(gleam, by: 1));
        p.AddSmooth(Drum(-11, 52, 14, 7), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Crate(22, 0, size: 14, Khaki);
        p.PutInSand(c, -20);
    }

    static void Heliostat(Canvas c)
    {
        Piece p = Blank(c, seed: 9), face = new(-48, -30, 96, 60, seed: 4);
        // Post, piston, foot and box; a mirror that fell leans beside it.
        p.Mark(Drum(-6, 0, 12, 56), White.Brighter(.5f));
        p.Piston(V(4, 22), V(26, 56), barrel: 18, radius: 2.4f, Yellow);
        p.PouredConcrete(Chamfer(-18, 0, 36, 10, cut: 4));
        p.Add(Box(-16, 16, 11, 13), Blue.Brighter(.5f), relief: 2);
        p.Add(Poly(26, 0, 36, 17, 50, 10, 46, 0), Blue.Stained(White));
        p.PutInSand(c, 30, -26);
        // The frame, and mirrors in three rows of five. Three are missing.
        foreach (int y in (int[])[-16, 0, 16]) face.Bar(r: 1.2f, Rusty, -43, y, 43, y);
        for (int i = 0; i < 15; i++)
        {
            if (i is 4 or 9 or 11) continue;
            var (column, row) = (i % 5, i / 5);
            var mirror = Box(-44 + column * 18, -24 + row * 16, 17, 15);
            face.Add(mirror, (i == 7 ? Ramp.SteelDark : Blue.Stained(White)).Brighter(row * .5f - Noise.Roll(i) * .8f));
        }
        face.Brighten(Box(-50, 4, 80, 7).Turned(V(-10, 6), .8f), by: 1);
        face.Put(c, V(0, 60), turn: .24f, slant: .18f);
    }

    static void Lens(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // The lamp's glass, in steps; the rings of the lens, and the flame's place.
        var glass = new RoundBody((At: 18, Radius: 22), (40, 33), (62, 34), (84, 24), (94, 10));
        for (int y = 18; y < 92; y += 5) p.Add(glass.Part(y, y + 5, thicker: y % 2), HeartRamps.Shard.Stained(Patina));
        for (int r = 22; r > 5; r -= 4) p.Mark(Ring(V(0, 58), r, r - 4), HeartRamps.Shard.Brighter(r < 15 ? .5f : 0));
        p.Mark(Ball(V(0, 58), 6), Yellow.Brighter(1));
        // A hole in it.
        p.Hollow(Bite(V(28, 76), 12, 13, seed: 3).And(glass.Body));
        p.Break(Bite(V(34, 82), 10, 10, seed: 1));
        // Brass bars, the cap and the base.
        foreach (float side in (float[])[-.72f, .68f]) p.AddSmooth(glass.Stripe(side, side + .08f), Yellow.Brighter(.5f));
        foreach (int y in (int[])[17, 33, 81]) p.AddSmooth(glass.Part(y, y + 3, thicker: 2), Yellow.Brighter(.5f), relief: 2);
        p.AddSmooth(Dome(0, 92, 13, 7).Or(Ball(V(0, 101), 2.6f)), Ramp.Copper.Brighter(.5f));
        p.Ribs(p.AddSmooth(Drum(-28, 9, 56, 8), Ramp.Copper.Brighter(.5f), relief: 2), every: 3);
        p.Plates(Chamfer(-34, 0, 68, 9, cut: 3), Ramp.Steel);
        p.PutInSand(c, -24, 28);
    }

    /// <summary>A slice of a particle accelerator's ring. A wedge of its iron yoke has slipped out.</summary>
    static void Accelerator(Canvas c)
    {
        var (p, axis) = (Blank(c, seed: 6), V(0, 54));
        // The cradle.
        foreach (int side in (int[])[-1, 1]) p.PouredConcrete(Poly(side * 52, 0, side * 47, 34, side * 26, 12, side * 12, 0));
        // The yoke in eight wedges, with copper coils between them; the last wedge is missing.
        p.Add(Ring(axis, 43, 22).Flat(), Ramp.SteelDark, relief: 2, bevel: 2);
        for (int i = 0; i < 8; i++)
        {
            float turn = i * MathF.Tau / 8;
            if (i != 7) Yoke(p, axis, turn);
            for (int coil = -8; coil <= 8; coil += 4)
                p.AddSmooth(Capsule(V(coil, 79), V(coil * 1.1f, 86), 1.6f).Turned(axis, turn), Rusty.Brighter(1));
        }
        // The tube, through which one looks along the ring.
        p.AddSmooth(Ring(axis, 26, 22), White, relief: 2);
        p.Hollow(Ball(axis, 22.5f).Flat(), () =>
        {
            foreach (int r in (int[])[17, 12]) p.Mark(Ring(axis, r, r - 1.5f), Ramp.SteelDark);
            p.Mark(Ball(axis, 4), White.Darker(1));
        });
        for (int i = 0; i < 4; i++) p.Cable(V(24 + i * 4, 84 - i * 2), V(27 + i * 5, 62 - i * 5), sag: 2);
        p.Ladder(-46, 4, tall: 46, Yellow);
        // The wedge that has slipped out.
        Yoke(p, V(34, -31), turn: -0.12f);
        p.PutInSand(c, -24, 46);
    }

    /// <summary>Three plates of iron, bolted together.</summary>
    static void Yoke(Piece p, Vector2 axis, float turn)
    {
        for (int plate = 0; plate < 3; plate++)
        {
            float low = axis.Y + 34 + plate * 5, half = (low - axis.Y) * 0.39f, left = axis.X - half, right = axis.X + half;
            var iron = Poly(left, low, left - 1, low + 4, right + 1, low + 4, right, low).Turned(axis, turn);
            p.Add(iron, (plate == 1 ? White : Red).Darker(0.5f), relief: 2);
        }
    }
}

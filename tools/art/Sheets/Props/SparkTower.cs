using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A tower that throws lightning, and has struck itself: its crown is torn, a winding burnt through, the sand melted to glass.
/// </summary>
static class SparkTower
{
    /// <summary>Where the bolts leave the torn crown, and where they have melted the ground.</summary>
    static readonly Vector2 Torn = V(29, 112), Melted = V(37, 22);

    public static readonly Sheet[] All =
    [
        Still("tesla", 90, 150, Paint),
        Live("tesla", left: -45, low: 20, wide: 90, high: 130, Discharge),
    ];

    static void Paint(Canvas c)
    {
        var p = Blank(c, seed: 4);
        Windings(p);
        Primary(p);
        Plinth(p);
        p.Weather().Put(c);
        Crown().Put(c, V(0, 122), turn: -.16f);
        Fulgurite(c);
        Joinery.HeapSandAt(c, Ramp.Dust, -30, 14);
    }

    /// <summary>The tall winding: fine wire on a pale tube, which shows where the wire has burnt away and hangs down.</summary>
    static void Windings(Piece p)
    {
        p.Mark(Drum(-9, 36, 18, 78), Board.Brighter(.5f));
        var wire = Drum(-11, 40, 22, 70).Less(Bite(V(8, 84), 13, 9, seed: 3));
        p.AddSmooth(wire, Ramp.Copper.Brighter(.5f), relief: 2);
        for (int y = 38; y < 118; y += 3) p.Brighten(CoilTurn(half: 12, y, sag: 3, pipeRadius: .5f).And(wire), -1);
        p.Brighten(wire.And(Bite(V(4, 84), 18, 17, seed: 5)), -1);
        p.Brighten(Box(-11, 100, 22, 10).And(wire), -.5f);
        foreach (var (x, low) in ((int, int)[])[(13, 56), (17, 64), (9, 70)])
        {
            p.Wire(V(8, 80), V(x, low), Ramp.Copper, Tone.Lit, sag: 2);
            p.Wire(V(x, low), V(x + 3, low + 3), Ramp.Copper, Tone.Base);
        }
        foreach (int y in (int[])[38, 108]) p.AddSmooth(Pod(V(0, y), 15, 3, boxy: 3), Cement.Brighter(.5f), relief: 3);
    }

    /// <summary>Five turns of thick pipe on porcelain; the last one has slipped.</summary>
    static void Primary(Piece p)
    {
        foreach (int x in (int[])[-23, 20])
            for (int y = 14; y < 27; y += 4)
                p.AddSmooth(Pod(V(x + 1, y), y % 8 < 4 ? 6 : 4.5f, 2.4f, boxy: 3), White.Brighter(.5f));
        for (int turn = 0; turn < 5; turn++)
        {
            var pipe = CoilTurn(half: 34 - turn * 3.4f, 28 + turn * 5, 5 - turn * .6f, pipeRadius: 1.8f);
            p.AddSmooth(turn == 4 ? pipe.Turned(V(-20, 48), -.12f) : pipe, Ramp.Copper.Brighter(.5f), relief: 3);
        }
        foreach (int x in (int[])[-17, 14]) p.Add(Box(x, 21, 3, 25), Board.Brighter(.5f), relief: 2);
    }

    /// <summary>The near half of one turn of a coil around the tower.</summary>
    /// <param name="half">Half the turn's width.</param>
    /// <param name="sag">Pixels by which its middle, which is nearest to the viewer, lies below its ends.</param>
    static Form CoilTurn(float half, float y, float sag, float pipeRadius) =>
        new(V(-half, y - sag - pipeRadius), V(half, y + pipeRadius), at =>
    {
        float across = at.X / half, off = (at.Y - y + sag * MathF.Sqrt(Math.Max(0, 1 - across * across))) / pipeRadius;
        if (MathF.Abs(across) > 1 || MathF.Abs(off) > 1) return null;
        return Vector3.Normalize(new(across * .8f, off, MathF.Sqrt(1.1f - off * off)));
    });

    static void Plinth(Piece p)
    {
        p.Concrete(p.Add(Chamfer(-35, -4, 70, 19, cut: 3).AsDrum(0, 60), Cement, relief: 3), new(TileWide: 24, TileHigh: 30));
        p.Add(Box(-37, 12, 74, 3), Cement.Brighter(1), relief: 2);
        // A warning sign.
        p.Add(Poly(-19, 1, -10, 13, -1, 1), Yellow.Brighter(.5f));
        p.Coat(Poly(-11, 10, -14, 5, -10, 5, -11, 2, -6, 7, -9, 7), Ramp.Rubber);
        p.Crack(V(12, 15), V(20, 0));
        p.Break(Bite(V(36, 13), 9, 8, seed: 2));
        HouseKit.Rebar(p, V(29, 9), V(9, 2), count: 2);
    }

    /// <summary>A hollow ring of spun metal. Its right end has burst, and the soot shows which way.</summary>
    static Piece Crown()
    {
        var p = new Piece(-44, -16, 88, 46, seed: 9);
        var ring = Pod(default, 34, 11, boxy: 2.5f);
        p.AddSmooth(ring, Ramp.SteelLight.Brighter(.5f), relief: 3);
        p.Recess(Ball(V(0, 7), 15, 3).Flat(), Ramp.Deep, deep: 1);
        p.Wire(V(0, 7), V(-2, 22), Ramp.SteelLight, Tone.Lit);
        p.Wire(V(-2, 22), V(5, 27), Ramp.SteelLight, Tone.Lit);
        for (int x = -24; x < 30; x += 12) p.Brighten(Seam(x).And(ring), -1);
        p.Coat(Bite(V(24, 0), 17, 17, seed: 4).And(ring), Ramp.SteelDark);
        p.Break(Poly(16, 14, 21, 5, 18, 1, 24, -4, 22, -14, 40, -14, 40, 14));
        p.Mark(Ball(V(21, 0), 4, 8).Flat(), Ramp.Deep);
        foreach (var (y, tip) in ((int, int)[])[(7, 14), (-7, 5)])
            p.Add(Poly(15, y - 2, 17, y + 2, 26, tip + 1, 33, tip - 5, 25, tip - 3), Ramp.SteelLight.Brighter(.5f));
        p.Chip(amount: .45f, Rusty, Ramp.SteelLight);
        p.Streak(amount: .5f, Rusty, length: 9);
        return p;
    }

    /// <summary>Where two plates of the ring meet: the farther out, the more it bends.</summary>
    static Form Seam(int x)
    {
        float bend = Math.Abs(x) * .3f + 1;
        return Ball(V(x * .8f, 0), bend, 11).Less(Ball(V(x * .8f - Math.Sign(x), 0), bend, 11));
    }

    /// <summary>What the bolts have made of the sand.</summary>
    static void Fulgurite(Canvas c)
    {
        var p = Blank(c, seed: 2);
        foreach (var (x, high, lean) in ((int, int, float)[])[(33, 13, .3f), (41, 10, -.3f), (37, 22, 0)])
            p.Add(Poly(x - 3, -2, x - 2, high * .6f, x, high, x + 2, high * .5f, x + 4, -2).Turned(V(x, 0), lean),
                DesertRamps.GreenGlass.Brighter(x == 37 ? .5f : 0));
        p.Put(c);
    }

    /// <summary>
    /// Bolts strike from the torn end of the crown into the glass, and from the other end down to the coil; what is left of them
    /// crawls over the crown.
    /// </summary>
    static void Discharge(Canvas c, int frame)
    {
        bool strikesGround = frame is 1 or 2 or 5;
        if (strikesGround) Bolt(c, Torn, Melted, frame, wild: 9);
        if (frame is 2 or 3) Bolt(c, V(-30, 126), V(-22, 46), frame + 9, wild: 7);
        if (frame is 3 or 6 or 7) Bolt(c, Torn, V(2 - frame, 137), frame, wild: 4);
        if (strikesGround) c.Light(Melted, radius: 1.6f, Ramp.Energy, lightScale: .8f);
        c.Light(Torn, radius: frame % 4 == 0 ? 1.2f : 2, Ramp.Energy, lightScale: .5f);
    }

    static void Bolt(Canvas c, Vector2 from, Vector2 to, int seed, float wild)
    {
        const int Steps = 9;
        var at = from;
        for (int i = 1; i <= Steps; i++)
        {
            float stray = i == Steps ? 0 : (Noise.Hash(seed, i, seed: 5) - .5f) * 2 * wild;
            var next = Vector2.Lerp(from, to, i / (float)Steps) + V(stray, stray * .3f);
            c.Line(at + V(1, 0), next + V(1, 0), Ramp.Energy, Tone.Base);
            c.Line(at, next, Ramp.Energy, Tone.High);
            at = next;
        }
    }
}

using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The board that counts the sols, which are the days of this planet: a cabinet of lamps under a red hood, a glass tube, and
/// three globes on top. The game draws what moves: vane, beacon, hook lamp, needle, spokes and the light in the tube (places in
/// its <c>DayBoardData</c>).
/// </summary>
static class SolBoard
{
    public const int Wide = 116, High = 108;

    /// <summary>Pixels by which all above the lamps is lower on the short board, which has 30 lamps, not 50.</summary>
    public const int LoweredBy = 12;

    public static readonly (Vector2 At, float R)[] Globes = [(V(-23, 90.5f), 5.5f), (V(0, 91.5f), 6.5f), (V(23, 90.5f), 5.5f)];

    /// <summary>Dark glass, in which the game's light is seen to run.</summary>
    static Ramp Pipe => Ramp.SteelDark.Stained(Ramp.Glass);

    /// <summary>The glass of a lamp that doesn't burn: milky, since what is blue holds energy.</summary>
    static Ramp Unlit => Ramp.Steel.Stained(Ramp.Ivory);

    public static readonly Sheet[] Sheets = [Board("day_board", cut: 0), Board("day_board_m", LoweredBy)];

    /// <param name="cut">Pixels by which all above the lamps is lower.</param>
    static Sheet Board(string name, int cut) => new(name, Wide, High - cut, frames: 1, foot: (Wide / 2, 0), (c, _) =>
    {
        var p = new Piece(-Wide / 2, 0, Wide, High, seed: 11);
        Stand(p);
        Cabinet(p, cut);
        Tube(p, cut);
        Hood(p, cut);
        Crest(p, cut);
        p.Chip(amount: .3f, HeartRamps.Rust, Ramp.Red);
        p.Streak(amount: .3f, Ramp.Copper, length: 8);
        p.Dust(amount: .12f, Ramp.Dust, splash: 4);
        Sockets(p, cut);
        p.Put(c);
    });

    /// <summary>Two legs, and between them the pump that sends the morning's spark up.</summary>
    static void Stand(Piece p)
    {
        foreach (int x in (int[])[-33, 31])
        {
            p.Add(Poly(x - 5, 3, x - 3, 27, x + 3, 27, x + 5, 3), Ramp.SteelDark.Brighter(.5f), relief: 2);
            foreach (int y in (int[])[12, 18]) p.Recess(Box(x - 1, y, 2, 3), Ramp.Rubber, deep: 1);
            p.Add(Chamfer(x - 7, 3, 14, 6, cut: 2), Ramp.SteelDark.Brighter(1), relief: 2);
        }
        p.Add(Chamfer(-25, 3, 31, 16, cut: 3), Ramp.SteelDark, relief: 2, bevel: 2);
        p.Vent(-3, 6, 7, 5);
        p.Light(V(1, 15), radius: 1, Ramp.Green, lightScale: .1f);
        p.AddSmooth(Ball(V(-16.5f, 11.5f), 4).Flat(), Ramp.Rubber, relief: 2);
        p.AddSmooth(Ring(V(-16.5f, 11.5f), 4.3f, 2.6f), Ramp.Steel);
        p.Dot(-17, 11, Ramp.Steel, Tone.High);
        p.Add(Chamfer(-44, 0, 88, 4, cut: 2), Ramp.SteelDark.Brighter(.5f));
        p.AddSmooth(Drum(-9, 0, 3, 26), Pipe);
        foreach (int y in (int[])[2, 12, 21]) p.AddSmooth(Drum(-10, y, 5, 2), Ramp.SteelDark.Brighter(1));
    }

    static void Cabinet(Piece p, int cut)
    {
        int top = 70 - cut;
        // A box on the right side, cooling ribs on the left.
        p.Add(Chamfer(36, 36, 13, top - 38, cut: 4, cutBelow: 3), Ramp.SteelDark.Brighter(.5f), bevel: 2);
        if (cut == 0) p.Vent(42, 49, 5, 7);
        p.Rivets(V(44, 39), V(44, 44), every: 5);
        p.Add(Chamfer(-43, 35, 6, top - 43, cut: 2, cutBelow: 2), Ramp.SteelDark.Brighter(.5f));
        for (int y = 37; y < top - 10; y += 3) p.AddSmooth(Box(-43, y, 3, 1), Ramp.SteelDark.Brighter(1));

        // The case, and the dark field for the board's face.
        var body = Chamfer(-40, 24, 81, top - 24, cut: 0, cutBelow: 4)
            .Carved(q => -MathF.Pow(Math.Max(0, MathF.Abs(q.X) - 33), 2) / 12);
        p.Panel(p.Add(body, Ramp.Ivory.Brighter(1), relief: 3), new(TileWide: 27, TileHigh: 60, Staggered: false));
        p.Coat(body.And(Box(-50, 24, 100, 6)), Ramp.SteelDark.Brighter(.5f));
        p.Add(Chamfer(-34, 31, 71, top - 35, cut: 2, cutBelow: 2), Ramp.SteelDark.Brighter(.5f));
        // A dial, and four jacks in the lower edge.
        p.Add(Ball(V(43.5f, top - 7.5f), 4.6f).Flat(), Ramp.SteelDark.Brighter(1), relief: 2);
        p.Mark(Ball(V(43.5f, top - 7.5f), 3.2f).Flat(), Ramp.Enamel.Brighter(.5f));
        p.Dot(45, top - 7, Ramp.Red, Tone.Lit);
        p.Dot(43, top - 8, Ramp.Rubber, Tone.Shadow);
        p.Add(Box(8, 25, 17, 4), Ramp.SteelLight.Brighter(.5f));
        for (int x = 10; x < 23; x += 4) p.Mark(Box(x, 26, 2, 2), Ramp.Rubber.Brighter(.5f));
    }

    /// <summary>The dark lamps, ten in a row. They are painted after the wear: nothing may lie on them.</summary>
    static void Sockets(Piece p, int cut)
    {
        p.Recess(Box(-32, 33, 67, 31 - cut), Ramp.Rubber.Darker(.5f), deep: 1);
        p.Mark(Box(1, 33, 1, 31 - cut), Ramp.SteelDark);
        for (int y = 35; y < 62 - cut; y += 6)
            for (int column = 0; column < 10; column++)
            {
                int x = -29 + 6 * column + column / 5 * 4;
                p.Add(Chamfer(x - 1, y - 1, 5, 5, cut: 1.2f, cutBelow: 1.2f), Ramp.SteelDark, relief: 0);
                p.Mark(Box(x, y, 3, 3), Unlit.Darker(1));
                p.Dot(x, y + 2, Unlit, Tone.Lit);
            }
    }

    /// <summary>The tube that leads from the cabinet's corner up the left side, and along below the globes.</summary>
    static void Tube(Piece p, int cut)
    {
        float top = 80.5f - cut;
        p.Add(Chamfer(-34, 74 - cut, 68, 10, cut: 3), Ramp.SteelDark.Brighter(.5f));
        foreach (var (from, to) in ((Vector2, Vector2)[])
            [(V(-39, 30.5f), V(-51.5f, 30.5f)), (V(-51.5f, 30.5f), V(-51.5f, top)), (V(-51.5f, top), V(24, top))])
            p.AddSmooth(Rod(from, to, 1.5f), Pipe);
        foreach (var at in (Vector2[])[V(-51.5f, 30.5f), V(-51.5f, top), V(-39.5f, 30.5f)])
            p.AddSmooth(Pod(at, 2.5f, 2.5f, boxy: 4), Ramp.SteelDark.Brighter(1));
        p.AddSmooth(Drum(-54, 57 - cut, 5, 2), Ramp.SteelDark.Brighter(1));
    }

    static void Hood(Piece p, int cut)
    {
        var hood = Poly(-49, 67, -38, 77, 32, 77, 42, 65, 36, 64, 24, 65, -6, 64, -30, 65).Moved(0, -cut);
        p.Ribs(p.Add(hood.Carved(q => -q.Y * .5f), Ramp.Red, relief: 3), every: 4);
        foreach (int x in (int[])[-28, 16])
            p.Coat(hood.And(Poly(x - 1, 60, x + 1, 80, x + 7, 80, x + 8, 60).Moved(0, -cut)), Ramp.Ivory.Brighter(.5f));
        p.AddSmooth(Box(-39, 76 - cut, 72, 2), Ramp.SteelLight.Brighter(.5f));
        p.Mark(Box(-50, 66 - cut, 3, 2), Ramp.Steel.Brighter(.5f));

        // The sign: a sun that rises.
        var sun = V(0, 68 - cut);
        p.Add(Chamfer(-11, 66 - cut, 22, 11, cut: 4), Ramp.SteelDark.Darker(.5f), relief: 2);
        p.Mark(Ball(sun, 4.2f).And(Box(-5, sun.Y, 10, 5)), Ramp.Amber);
        foreach (var (x, y) in ((int, int)[])[(-8, 1), (-7, 1), (-6, 4), (-3, 6), (2, 6), (5, 4), (6, 1), (7, 1)])
            p.Dot(x, sun.Y + y, Ramp.Amber, Tone.Base);
    }

    static void Crest(Piece p, int cut)
    {
        // The aerial with its stay and its red tip.
        p.Wire(V(-41, 78 - cut), V(-41, 98 - cut), Ramp.Steel, Tone.Lit);
        p.Wire(V(-40, 78 - cut), V(-40, 98 - cut), Ramp.Steel, Tone.Shadow);
        p.Wire(V(-40, 95 - cut), V(-29, 84 - cut), Ramp.Rubber, Tone.Base, sag: 2);
        p.Mark(Box(-42, 97 - cut, 4, 2), Ramp.Steel.Brighter(.5f));
        p.Mark(Box(-41, 99 - cut, 2, 2), Ramp.Red);
        // The pole of the vane, and the globes.
        p.Wire(V(5, 94 - cut), V(5, 102 - cut), Ramp.Steel, Tone.Lit);
        foreach (var (centre, r) in Globes)
        {
            var at = centre - V(0, cut);
            // A glass globe: filament, post, highlight and socket.
            p.AddSmooth(Ball(at, r - .05f), Unlit.Brighter(.5f));
            p.Mark(Ring(at, 2.4f, 1.2f).And(Box(at.X - 3, at.Y - 1, 6, 4)), Ramp.Copper.Darker(1));
            p.Mark(Box(at.X - 1, at.Y - r, 2, r - 1), Ramp.SteelDark.Brighter(.5f));
            p.Mark(Box(at.X - 3, at.Y + r - 4, 2, 2), Ramp.Enamel.Brighter(1));
            p.AddSmooth(Drum(at.X - 4, 82 - cut, 8, 3), Ramp.Copper.Brighter(.5f));
        }
        // A copper cap on the last globe, from which the game lets steam rise.
        p.Add(Chamfer(20, 96 - cut, 6, 3, cut: 2), Ramp.Copper.Brighter(1), relief: 0);
    }
}

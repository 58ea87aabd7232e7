using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The outposts' depot: its first frames are the yard, and each further one is a part as it lies in the game's
/// <see cref="DepotPile"/>. The game darkens the rows at the back.
/// </summary>
static class DepotStock
{
    /// <summary>Half the yard's width, and its height.</summary>
    const int Half = 80, High = 108;

    /// <summary>Frames in which a part comes upright.</summary>
    const int TurnFrames = 9;

    /// <summary>Side of the frames in which a part comes upright.</summary>
    const int TurnBox = 60;

    /// <summary>Back to front. The frames between these and the first part are empty.</summary>
    static readonly Action<Piece>[] Yard = [Wall, Posts, Lamps, Sign, Floor];

    /// <summary>
    /// Parts that keep their colours, since they tell what is stored here: lantern, dish and the tips of the portal's horns. All
    /// others are painted dull.
    /// </summary>
    static readonly (string Sheet, int Part)[] Bright =
        [("outpost_lantern", 0), ("outpost_dish", 0), (DepotPile.PORTAL, 14), (DepotPile.PORTAL, 15)];

    public static readonly Sheet Pile =
        new("outpost_depot", 2 * Half, High, DepotPile.All[^1].Frame + 1, foot: (Half, 0), Paint, outlined: false);

    static void Paint(Canvas c, int f)
    {
        if (Array.Find(DepotPile.All, piece => piece.Frame == f) is { } part)
        {
            bool bright = Bright.Contains((part.Sheet, part.Index));
            Copy(c, part, part.Center, turned: 1, part.Flip, dull: !bright);
        }
        if (f >= Yard.Length) return;
        var p = new Piece(-Half, 0, 2 * Half, High, seed: f);
        Yard[f](p);
        p.Chip(amount: .32f, Rust, Ramp.Teal, Red, Ramp.Hazard);
        p.Streak(amount: .25f, Ramp.Copper, length: 9);
        p.Put(c);
        c.Outline();
    }

    /// <summary>A part that lies on its side comes upright around its middle.</summary>
    public static readonly Sheet[] Turns = [.. DepotPile.All.Where(piece => piece.Turn != "").Select(piece =>
        new Sheet(piece.Turn, TurnBox, TurnBox, TurnFrames, foot: (TurnBox / 2, 0), (c, f) =>
        {
            float upright = f / (TurnFrames - 1f);
            Copy(c, piece, V(0, TurnBox / 2) + Vector2.Lerp(piece.TurnFrom, piece.TurnTo, upright), 1 - upright, flip: false);
        }, outlined: false))];

    /// <summary>Lays a part's pixels around a middle, turned by a share of its angle in the pile.</summary>
    static void Copy(Canvas c, DepotPile.Piece piece, Vector2 middle, float turned, bool flip, bool dull = false)
    {
        Sheet[] sheets =
            [PortalFrame.Parts, OutpostFitted.Pipe, OutpostFitted.Lantern, OutpostFitted.Dish, OutpostFitted.Receiver];
        var part = sheets.Single(sheet => sheet.Name == piece.Sheet)[piece.Index];
        var ink = Piece.Cells(Box(0, 0, part.Width, part.Height)).Where(at => part.Cell(at.X, at.Y, out _) != null).ToList();
        var center = V(ink.Min(at => at.X) + ink.Max(at => at.X) + 1, ink.Min(at => at.Y) + ink.Max(at => at.Y) + 1) / 2;
        var back = Matrix3x2.CreateRotation(-piece.Angle * turned * MathF.PI / 180) * Matrix3x2.CreateScale(flip ? -1 : 1, 1);
        foreach (var (x, y) in Piece.Cells(Ball(middle, Half)))
        {
            // Not at .5: on the border between two pixels of the part, rounding would choose.
            var from = center + Vector2.Transform(V(x + .51f, y + .51f) - middle, back);
            if (from.X < 0 || from.Y < 0 || from.X >= part.Width || from.Y >= part.Height) continue;
            if (part.Cell((int)from.X, (int)from.Y, out int tone) is not { } ramp) continue;
            if (dull) c.Dot(x, y, ramp.Stained(BlueSteel), Math.Max(0, tone - 1));
            else c.Dot(x, y, ramp, tone);
        }
    }

    /// <summary>
    /// The wall, pale and plain, so that the parts stand out in front of it. The yard has no roof: all comes and goes by air.
    /// </summary>
    static void Wall(Piece p)
    {
        var wall = p.Mark(Box(-63, 0, 126, 62), Ramp.Ivory);
        p.Ribs(wall, every: 6);
        p.Coat(Box(-63, 50, 126, 7), Red.Darker(.5f));
        p.Add(Box(-63, 61, 126, 3), BlueSteel.Brighter(1), relief: 3);
        p.Dust(amount: .15f, Ramp.Dust, splash: 10);
    }

    static void Posts(Piece p)
    {
        foreach (int side in (int[])[-1, 1])
        {
            p.Mark(Box(side * 64 - 1, 66, 2, 20), BlueSteel.Brighter(1));
            p.Mark(Rod(V(side * 64, 85), V(side * 52, 88), 1), BlueSteel.Brighter(1));
            p.Add(Chamfer(side * 64 - 4, 0, 8, 68, cut: 2), Ramp.Teal.Brighter(.5f));
            p.Rivets(V(side * 64, 22), V(side * 64, 62), every: 8);
            p.HazardStripes(Box(side * 64 - 4, 2, 8, 16), every: 6);
        }
    }

    static void Lamps(Piece p)
    {
        foreach (int x in (int[])[-52, 52]) p.Floodlight(x, 85, Ramp.Amber);
    }

    /// <summary>A little portal on a board tells what is kept here.</summary>
    static void Sign(Piece p)
    {
        const int Low = 72;
        foreach (int x in (int[])[-11, 9]) p.Mark(Box(x, 64, 2, 10), BlueSteel.Brighter(1));
        p.Add(Chamfer(-18, Low, 36, 28, cut: 4, cutBelow: 2), Ramp.Teal.Brighter(.5f), relief: 2);
        p.Mark(Chamfer(-15, Low + 3, 30, 22, cut: 3, cutBelow: 1), BlueSteel.Darker(.5f));
        var above = Box(-15, Low + 5, 30, 22);
        p.Mark(Ball(V(0, Low + 10), 10, 13).And(above).Less(Box(-3, Low + 18, 6, 8)).Flat(), Enamel.Brighter(1.5f));
        p.Mark(Ball(V(0, Low + 10), 7, 10).And(above), PortalRamps.Rift.Brighter(1));
    }

    static void Floor(Piece p) => p.HazardStripes(p.Add(Chamfer(-74, 0, 148, 2, cut: 1), BlueSteel.Brighter(1)), every: 8);
}

using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The outposts' depot: its first frames are the shed, and each further one is a part as it lies in the game's
/// <see cref="DepotPile"/>. The game darkens the rows at the back.
/// </summary>
static class DepotStock
{
    const int Half = 80, High = 108, TurnFrames = 9, TurnBox = 60;

    /// <summary>Back to front. The frames between these and the first part are empty.</summary>
    static readonly Action<Piece>[] Shed = [Wall, Posts, Roof, Sign, Floor];

    public static readonly Sheet Pile = new("outpost_depot", 2 * Half, High, DepotPile.All.Max(piece => piece.Frame) + 1, (Half, 0), (c, f) =>
    {
        if (Array.Find(DepotPile.All, piece => piece.Frame == f) is { } part) Copy(c, part, part.Center, 1, part.Flip);
        if (f >= Shed.Length) return;
        var p = new Piece(-Half, 0, 2 * Half, High, f);
        Shed[f](p);
        p.Chip(.32f, Rust, Ramp.Teal, Red, Ramp.Hazard);
        p.Streak(.25f, Ramp.Copper, 9);
        p.Put(c);
        c.Outline();
    }, outlined: false);

    /// <summary>A part that lies on its side comes upright around its middle.</summary>
    public static readonly Sheet[] Turns = [.. DepotPile.All.Where(piece => piece.Turn != null).Select(piece =>
        new Sheet(piece.Turn, TurnBox, TurnBox, TurnFrames, (TurnBox / 2, 0), (c, f) =>
        {
            float upright = f / (TurnFrames - 1f);
            Copy(c, piece, V(0, TurnBox / 2) + Vector2.Lerp(piece.TurnFrom, piece.TurnTo, upright), 1 - upright, false);
        }, outlined: false))];

    /// <summary>Lays a part's pixels around a middle, turned by a share of its angle in the pile.</summary>
    static void Copy(Canvas c, DepotPile.Piece piece, Vector2 middle, float turned, bool flip)
    {
        Sheet[] sheets = [PortalFrame.Parts, OutpostFitted.Pipe, OutpostFitted.Lantern, OutpostFitted.Dish, OutpostFitted.Receiver];
        var part = sheets.Single(sheet => sheet.Name == piece.Sheet)[piece.Index];
        var ink = Piece.Cells(Box(0, 0, part.Width, part.Height)).Where(at => part.Cell(at.X, at.Y, out _) != null).ToList();
        var center = V(ink.Min(at => at.X) + ink.Max(at => at.X) + 1, ink.Min(at => at.Y) + ink.Max(at => at.Y) + 1) / 2;
        var back = Matrix3x2.CreateRotation(-piece.Angle * turned * MathF.PI / 180) * Matrix3x2.CreateScale(flip ? -1 : 1, 1);
        foreach (var (x, y) in Piece.Cells(Ball(middle, Half)))
        {
            var from = center + Vector2.Transform(V(x + .51f, y + .51f) - middle, back);
            if (from.X < 0 || from.Y < 0 || from.X >= part.Width || from.Y >= part.Height) continue;
            if (part.Cell((int)from.X, (int)from.Y, out int tone) is { } ramp) c.Dot(x, y, ramp, tone);
        }
    }

    /// <summary>Dark and plain, so that the parts stand out before it.</summary>
    static void Wall(Piece p)
    {
        p.Ribs(p.Add(Box(-62, 0, 124, 78), Frame, -.5f, 0, 0), 5);
        p.Tone(Box(-62, 68, 124, 10), -.5f);
        p.Add(Box(-62, 28, 124, 2), Frame, 0, 2, 0);
        p.Stencil("07", 38, 62, 1, Enamel, .5f);
    }

    static void Posts(Piece p)
    {
        foreach (int side in (int[])[-1, 1])
        {
            p.Add(Rod(V(side * 63, 62), V(side * 48, 78), 1.5f), Ramp.Teal, .5f, 0, 0);
            p.Add(Box(side * 64 - 3, 0, 6, 78), Ramp.Teal, .5f);
            p.Rivets(V(side * 64, 22), V(side * 64, 74), 8);
            p.Hazard(Box(side * 64 - 3, 2, 6, 16), 6);
        }
    }

    static void Roof(Piece p)
    {
        foreach (int x in (int[])[-24, 24]) p.Floodlight(x, 73, Ramp.Amber);
        p.Ribs(p.Add(Poly(-73, 79, -58, 91, 58, 91, 73, 79), Red, .5f, 3), 5);
        p.Add(Box(-73, 77, 146, 3), Enamel, .5f, 2);
    }

    /// <summary>A little portal on a board tells what is kept here.</summary>
    static void Sign(Piece p)
    {
        p.Add(Chamfer(-15, 84, 30, 20, 4, 2), Enamel, 1, 2);
        var above = Box(-15, 87, 30, 20);
        p.Coat(Ball(V(0, 91), 9, 11).And(above).Less(Box(-2, 99, 4, 5)), Frame, -1);
        p.Coat(Ball(V(0, 91), 6, 8).And(above), Enamel, 1);
        p.Add(Ball(V(0, 91), 5, 7).And(above), PortalRamps.Rift, 1, 0, 0);
    }

    static void Floor(Piece p) => p.Hazard(p.Add(Chamfer(-74, 0, 148, 2, 1), Frame, 1), 8);
}

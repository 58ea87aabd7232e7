using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WallRamps;

namespace Tarnwel.Art;

/// <summary>
/// What keeps the wastes out: the mark of an empty place, three tiers, and the scaffold of each. The enemy comes from the right.
/// A tier that can grow has a strip left of the middle, on which the game shows the price in pips. The game has the heights of all
/// frames (Wall.TOP_Y, PENDING_Y) and the places of pips and lamps (Wall.Lamps).
/// </summary>
static class WallTiers
{
    public const int Wide = 38, High = 64, Foot = Wide / 2;

    public static readonly Sheet Sheet = new("wall", Wide, High, frames: 7, foot: (Foot, 0), (c, frame) =>
    {
        if (frame == 0) WallSite.Mark(c);
        else if (frame > 3) WallSite.Scaffold(c, frame switch { 4 => 19, 5 => 35, _ => 59 });
        else
        {
            // The game bites chips out of a damaged wall, but spares the darkest pixels; so its edge is a tone paler.
            Tier(c, frame);
            c.SoftOutline();
        }
    }, outlined: false);

    public static void Tier(Canvas c, int tier)
    {
        var p = new Piece(-Foot, 0, Wide, High, seed: tier);
        if (tier == 1) Barrier(p);
        else if (tier == 2) Bulwark(p);
        else Bastion(p);
        p.Put(c);
    }

    /// <summary>A cast block with a plough of steel and stakes in front of it, and sandbags behind.</summary>
    static void Barrier(Piece p)
    {
        Stakes(p, (6, 12), (8, 6));
        p.Add(Poly(-10, 0, -9, 17, -7, 19, 4, 19, 6, 11, 12, 0), CastStone.Brighter(.5f));
        p.HazardStripes(Box(-8, 15, 12, 3), every: 6);
        Armour(p, Poly(2, 19, 6, 19, 8, 11, 14, 2, 14, 0, 7, 0, 3, 10));
        p.Rivets(V(5, 16), V(5, 12), every: 4);
        p.Rivets(V(7, 8), V(10, 3), every: 5);
        Gauge(p, 10);
        Sandbags(p, 3);
    }

    static void Bulwark(Piece p)
    {
        Stakes(p, (7, 27), (7, 17), (9, 7));
        p.Concrete(p.Add(Poly(-12, 0, -9, 31, 6, 31, 6, 14, 12, 0), CastStone.Brighter(.5f)), new(TileWide: 40, TileHigh: 11));
        Armour(p, Poly(1, 31, 8, 31, 8, 13, 14, 3, 14, 0, 6, 0, 1, 11));
        p.Masonry(Box(2, 2, 12, 28), new(TileWide: 40, TileHigh: 11));
        p.Rivets(V(5, 28), V(5, 14), every: 4.6f);
        Cap(p, 29);
        Gauge(p, 16);
        Sandbags(p, 3);
    }

    /// <summary>
    /// Like Bulwark, with an upper floor, a socket for the repair lamp, and a light that tells from afar where it stands.
    /// </summary>
    static void Bastion(Piece p)
    {
        Stakes(p, (8, 42), (8, 31), (8, 19), (10, 8));
        p.Concrete(p.Add(Poly(-15, 0, -14, 12, -10, 30, -9, 50, 6, 50, 6, 14, 12, 0), CastStone.Brighter(.5f)),
            new(TileWide: 40, TileHigh: 12));
        Armour(p, Poly(3, 50, 9, 50, 9, 15, 15, 3, 15, 0, 6, 0, 1, 12, 1, 36));
        p.Masonry(Box(2, 2, 13, 47), new(TileWide: 40, TileHigh: 12));
        p.Rivets(V(6, 45), V(6, 15), every: 6);
        // Three painted chevrons, a door, and the socket.
        for (int y = 22; y < 34; y += 4)
            p.Coat(Poly(-8, y, -4, y + 3, 0, y, 0, y + 2, -4, y + 5, -8, y + 2), WallPanel.Darker(.5f));
        p.Recess(Chamfer(-9, 0, 8, 15, cut: 2), Ramp.Steel, deep: 1);
        p.Recess(Box(-3, 43, 5, 5), Ramp.SteelDark, deep: 1);
        Cap(p, 48);
        p.Light(V(0, 56.5f), radius: 2.5f, Ramp.Cyan, lightScale: .8f);
        Sandbags(p, 2);
    }

    static void Armour(Piece p, Form plate) => p.Add(plate, WallPanel.Brighter(.5f));

    static void Cap(Piece p, int y)
    {
        p.Add(Poly(-10, y, -12, y + 3, -12, y + 6, 12, y + 6, 12, y + 3, 9, y), Ramp.SteelLight.Brighter(.5f), relief: 2);
        p.HazardStripes(Box(-11, y + 2, 22, 3), every: 6);
    }

    static void Stakes(Piece p, params (int X, int Y)[] roots)
    {
        foreach (var (x, y) in roots)
            p.Add(Poly(x - 1, y - 3, x - 1, y + 2, x + 10, y + 4.5f), Ramp.SteelLight.Brighter(1), relief: 0);
    }

    static void Sandbags(Piece p, int rows)
    {
        for (int row = 0; row < rows; row++)
            p.AddSmooth(Pod(V(-12.5f + row, 2 + row * 3.5f), 4.5f - row * .5f, 2.2f, boxy: 2.6f), Sacking.Brighter(.5f));
    }

    /// <summary>The strip behind the pips: what is missing of a price shows dark on it, what is paid blue.</summary>
    static void Gauge(Piece p, int high) => p.Recess(Box(-6, 4, 3, high), CastStone.Brighter(2), deep: 0);
}

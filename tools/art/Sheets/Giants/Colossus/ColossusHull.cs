using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarPart;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>The colossus's hull: jets at the stern, two cabins in the flank, and the lift's mouth in the belly.</summary>
static class ColossusHull
{
    /// <summary>Middle of the dial that riders fill by holding a key, to take their seats.</summary>
    public static readonly Vector2 RingMiddle = V(28.5f, 171.5f);
    static readonly Vector2[] windows = [V(-36, 213), V(14, 213)];

    public static readonly WarPart Trunk = new(default, (Left: -186, Low: 148, Wide: 330, High: 182), PaintHull);

    static void PaintHull(Piece p)
    {
        ColossusRump.Paint(p);
        Jets(p);
        var flank = Plate(rim: 7, -146, 168, -154, 232, -142, 250, 100, 252, 126, 240, 130, 170, 108, 148, -126, 148);
        p.Panel(p.Add(flank, Hull.Darker(.5f), relief: 4), new(TileWide: 30, TileHigh: 22));
        p.Coat(flank.And(Box(-190, 148, 330, 22)), Iron.Brighter(.5f));
        p.Coat(flank.And(Box(-190, 170, 330, 5)), Ramp.Hazard.Brighter(.5f));
        Patch(p, -133, 218, 21, 20, Primer);
        // A plate with four slots, in which the game shows how far the boost is charged.
        p.Add(Chamfer(-108, 217, 53, 20, cut: 2, cutBelow: 2), Iron.Brighter(.5f), relief: 2);
        foreach (int x in ColossusData.BatX)
            p.Recess(Box(x - 2, ColossusData.BatBottom, 5, ColossusData.BatH), Ramp.Rubber.Darker(1), deep: 1);
        Cabins(p);
        Lift(p);
        Caparison(p);
        p.Pipe(r: 2, Ramp.Copper, V(-112, 241), V(-62, 241), V(-62, 246));
        p.Ladder(-141, 176, tall: 70, Ramp.SteelLight);
        p.AddSmooth(Rod(V(-174, 247), V(-152, 232), 1.4f), Ramp.Steel);
        p.Add(Chamfer(-182, 245, 122, 6, cut: 0, cutBelow: 3), Ramp.Steel.Brighter(.5f), relief: 5);
        p.Railing(V(-181, 251), V(-74, 251), Ramp.SteelLight, tall: 9);
        Moss(p, V(-180, 248), V(-146, 248), hangs: 16);
    }

    static void Jets(Piece p)
    {
        p.Add(Plate(rim: 3, -164, 152, -164, 228, -140, 232, -120, 152), Iron);
        // Three nozzles above each other, which point to the left.
        for (int y = 165; y <= 213; y += 24)
        {
            p.AddSmooth(Poly(-182, y - 11, -182, y + 11, -170, y + 10, -158, y + 6, -158, y - 6, -170, y - 10)
                .Carved(q => -MathF.Pow(q.Y - y, 2) / 14), Ramp.Copper, relief: 2);
            p.AddSmooth(Barrel(from: -184, to: -179, y, r: 11.4f), Iron.Brighter(.5f));
            p.AddSmooth(Barrel(from: -164, to: -160, y, r: 9), Ramp.Steel.Brighter(.5f));
        }
    }

    /// <summary>The frame of the lift's mouth, and the socket of the dial.</summary>
    static void Lift(Piece p)
    {
        p.Add(Chamfer(-62, 148, 108, 17, cut: 6), Ramp.Steel, relief: 2, bevel: 2);
        p.Rivets(V(-50, 160), V(8, 160), every: 5);
        foreach (int x in (int[])[-38, -14]) p.Vent(x, 178, 18, 9);
        p.AddSmooth(Ring(RingMiddle, 17, 12), Ramp.Steel.Brighter(.5f), relief: 3);
        p.Recess(Ball(RingMiddle, 12.5f).Flat(), Ramp.Rubber.Darker(1));
        for (int i = 0; i < 8; i++) Bolt(p, RingMiddle + Rotate(V(15, 0), (i + .5f) * MathF.Tau / 8), large: false);
    }

    static void Cabins(Piece p)
    {
        p.Add(Plate(rim: 2, -53, 199, -53, 236, 30, 236, 48, 222, 48, 199, 43, 194, -48, 194), Ramp.Steel.Brighter(.5f),
            relief: 6);
        p.Rivets(V(-46, 199), V(42, 199), every: 4);
        foreach (var at in windows)
        {
            var glass = Pod(at + V(2, -6), 27, 24, boxy: 2.4f).And(Box(at.X - 13, at.Y - 10, 50, 40)).Flat();
            p.Window(glass, Ramp.WindowLight, paneWidth: 12, () =>
                p.Mark(glass.Less(glass.Moved(-3, -3)).And(Box(at.X, at.Y - 3, 40, 40)), WalkerRamps.Pane.Brighter(1)));
            p.Mark(Box(at.X - 14, at.Y - 3, 42, 1).And(glass), Ramp.SteelDark);
        }
    }

    /// <summary>A torn cloth over the shoulder, with a seedling as its emblem.</summary>
    static void Caparison(Piece p)
    {
        var cloth = Poly(54, 246, 108, 246, 110, 208, 102, 214, 96, 204, 70, 210, 62, 198, 59, 206, 53, 194);
        p.AddSmooth(cloth.Carved(q => MathF.Sin(q.X * .42f + q.Y * .03f) * (250 - q.Y) / 34), Ramp.RedCloth, relief: 3);
        p.Coat(Ball(V(81, 231), 3.4f, 6).Turned(V(81, 223), -.6f).Or(Ball(V(81, 229), 2.6f, 5).Turned(V(81, 223), .8f))
            .Or(Box(80, 219, 2, 7)), Pale.Brighter(1));
    }
}

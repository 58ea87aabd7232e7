using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>The titan's head is its cabin: the pilot's white helmet and red scarf, grown large. Its visor swings up.</summary>
static class TitanHead
{
    /// <summary>The joint on which the head sits, and the lens in its visor.</summary>
    static readonly Vector2 Neck = V(30, 128), Eye = V(43, 140.5f);

    /// <summary>
    /// When the cabin is open: radians by which the visor has turned, and pixels by which the jaw has sunk and the cheek has slid
    /// back.
    /// </summary>
    const float VisorTurn = 1.05f, JawDrop = 7, CheekSlide = 6;

    static readonly WarPart
        visor = new(V(20, 148), (Left: 14, Low: 128, Wide: 48, High: 34), PaintVisor, wear: .05f),
        jaw = new(Neck, (28, 120, 30, 20), PaintJaw, wear: .05f),
        cheek = new(Neck, (16, 120, 28, 32), PaintCheek, wear: .05f),
        cabin = new(Neck, (18, 120, 38, 38), PaintCabin, wear: 0);

    public static readonly WarPart Scarf = new(Neck, (0, 108, 58, 36), PaintScarf, wear: 0);

    /// <summary>Paints the helmet; when it is open, the pilot is seen through it.</summary>
    /// <param name="by">Pixels by which the head has moved from where it is while the titan stands.</param>
    /// <param name="open">0 shut, 1 wide open.</param>
    /// <param name="finish">How the visor is painted: only that has a lamp.</param>
    public static void Paint(Canvas c, Vector2 by, float open = 0, Finish finish = Finish.Plain)
    {
        // A hole in the picture, through which the pilot is seen, who is drawn behind it.
        if (open > 0) c.Repaint((x, y, ramp) => Hollow.NormalAt(V(x + .5f, y + .5f) - by) != null ? null : ramp);
        visor.PaintMoved(c, by, open * VisorTurn, finish);
        jaw.PaintMoved(c, by - V(0, JawDrop * Math.Min(1, open * 2)), shadow: 0);
        cheek.PaintMoved(c, by - V(CheekSlide * open, 0), shadow: 0);
    }

    /// <summary>What is seen behind the pilot in the open head.</summary>
    public static void Inside(Canvas c, Vector2 by) => cabin.PaintMoved(c, by);

    static Form Hollow => Poly(24, 126, 24, 149, 34, 152, 45, 149, 50, 140, 50, 126);

    static void PaintCabin(Piece p)
    {
        // The shell, the lit inside, and the back of the seat.
        p.Add(Plate(rim: 2, 21, 123, 21, 151, 34, 155, 47, 151, 52, 141, 52, 123), Iron.Brighter(.5f));
        p.Recess(Poly(27, 128, 27, 147, 35, 151, 44, 148, 48, 140, 48, 128), Ramp.WindowLight,
            () => p.Mark(Ball(V(39, 146), 9, 11).Flat(), Ramp.WindowLight.Brighter(1)));
        p.Add(Chamfer(30, 128, 4, 15, cut: 2), Iron.Brighter(.5f));
        p.Add(Poly(45, 128, 45, 135, 49, 138, 49, 128), Iron);
        p.Light(V(38, 149), radius: 1, Ramp.Amber, lightScale: .4f);
    }

    static void PaintVisor(Piece p)
    {
        // The dark glass with the eye, and the brow with its red stripe.
        p.Mark(Plate(rim: 1, 28, 150, 52, 148, 52, 132, 34, 132), Ramp.Rubber.Darker(1));
        Lens(p, Eye, r: 4.4f, lightScale: .9f);
        p.Brighten(Ring(Eye, 7.2f, 4.5f), -2);
        var brow = p.Add(CastPlate(rim: 3, 18, 144, 20, 153, 28, 159, 42, 158, 52, 152, 58, 141, 46, 142, 33, 146),
            Pale.Brighter(1.5f), relief: 2);
        p.Coat(brow.And(Rod(V(44, 141), V(40, 160), 1.6f)), Ramp.Red.Darker(1.5f));
        p.Rivets(V(24, 149), V(33, 150), every: 3);
    }

    static void PaintJaw(Piece p)
    {
        p.Add(Plate(rim: 1.5f, 32, 134, 48, 134, 55, 137, 55, 129, 50, 123, 32, 124), Iron.Brighter(.5f));
        for (int x = 42; x < 53; x += 3) p.Mark(Box(x, 128, 1, 4), Ramp.Rubber.Darker(1));
    }

    static void PaintCheek(Piece p)
    {
        p.Add(Plate(rim: 1.5f, 20, 128, 20, 143, 32, 144, 33, 138, 40, 133, 39, 123, 25, 123), Pale.Brighter(.5f), relief: 2);
        for (int y = 133; y < 140; y += 3) p.Mark(Box(24, y, 5, 1), Iron);
    }

    static void PaintScarf(Piece p)
    {
        // The end below the chin, and the loop around the neck.
        p.AddSmooth(CastPlate(rim: 2, 14, 128, 48, 124, 43, 117, 36, 113, 32, 116, 27, 112, 16, 119), Ramp.RedCloth.Darker(.5f));
        p.AddSmooth(CastPlate(rim: 2, 12, 140, 22, 131, 34, 127, 51, 126, 49, 121, 34, 120, 20, 123, 11, 130), Ramp.RedCloth,
            relief: 2);
        p.Brighten(Capsule(V(17, 130), V(32, 124), .7f), -1);
    }
}

using static Tarnwel.Art.CarouselRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.PackShopRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.ShopFittings;
using static Tarnwel.Art.Turnery;
using static Tarnwel.Centrifuge;

namespace Tarnwel.Art;

/// <summary>
/// A steam-driven fairground ride. X counts from the middle of the whole building, as in the game, and the carousel turns around
/// <see cref="CX"/>. The game draws the needles, wires, the crane's hose and the steam, and lays dark paint over lamps that are
/// out.
/// </summary>
static partial class CarouselHall
{
    /// <summary>Heights of the tent's lower edge and of its peak. The cap that slides aside begins at SOCKET.</summary>
    const int Eaves = 130, Peak = 192;

    public static Piece Front()
    {
        var p = new Piece(-190, 0, 380, 216, seed: 6);
        Masts(p);
        Transformer(p);
        Poles(p);
        Floor(p);
        p.Chip(amount: .3f, HeartRamps.Rust, Cobalt, Ramp.RedCloth);
        Tent(p, Eaves, SOCKET);
        Valance(p);
        Bunting(p);
        p.Streak(amount: .25f, Ramp.Copper, length: 8);
        p.Dust(amount: 0, Ramp.Dust, splash: 4);
        PanelLamps(p);
        return p;
    }

    public static Piece Back()
    {
        var p = new Piece(-80, 0, 210, 141);
        // The curtain, in folds.
        var cloth = Box(-66, 6, 180, 126).Carved(q => .9f * MathF.Sin(MathF.Asin((q.X - CX) / 92) * 19));
        p.Mark(cloth, Curtain);
        p.Brighten(cloth.Only(q => q.Y > 104 + 5 * MathF.Cos((q.X - CX) * .2f)), -.5f);
        p.Add(Box(-66, 6, 180, 22), Curtain.Darker(.5f));
        // The shaft with its couplings, and the speed gauge.
        p.AddSmooth(Rod(V(-76, 18.5f), V(-26, 18.5f), 2.5f), Ramp.SteelLight.Brighter(.5f), relief: 2);
        foreach (var (x, _) in COUPLINGS) p.AddSmooth(Rod(V(x - 2, 18.5f), V(x + 3, 18.5f), 4), Ramp.Steel, relief: 2);
        p.Dial(Pixel(TACHO), 6);
        p.Display((int)TACHO.X - 7, (int)TACHO.Y - 11, wide: 15, high: 3, Ramp.SteelDark);
        return p;
    }

    static void Poles(Piece p)
    {
        foreach (int side in Sides)
        {
            int x = CX + side * 94;
            var pole = p.AddSmooth(Drum(x - 4, 8, 8, 116), Ramp.Ivory.Brighter(1), relief: 2);
            p.Coat(pole.Only(q => (q.Y + q.X + 240) % 12 < 5), Ramp.RedCloth.Darker(.5f));
            // Capital and foot.
            p.AddSmooth(Lathed(x, low: 106, top: 118, widest: 9, y => 4.5f + MathF.Pow((y - 106) / 12, 2) * 4),
                Brass.Brighter(.5f), relief: 2);
            p.AddSmooth(Lathed(x, low: 24, top: 46, widest: 8, y => 7 - MathF.Pow((y - 24) / 22, 3) * 2.5f), Cobalt.Brighter(.5f),
                relief: 2);
            p.AddSmooth(Drum(x - 6, 45, 12, 3), Brass.Brighter(.5f));
            p.Add(Box(x - side * 8 - 2, 35, 4, 4), Brass);
            // The box out of which the mast for paying comes.
            int mast = CX + side * (PAD_DX + PAY_DX);
            p.Display(mast - 7, 35, wide: 14, high: 5, Brass);
            p.Mark(Box(mast - 7, 35, 14, 5), Ramp.SteelLight);
        }
        // The panel of the signal lamps, and the wires' way into the hall.
        p.Display(-60, 59, wide: 3, high: 10, Brass);
        p.Add(Box(-66, 62, 4, 3), Brass);
        p.Add(Chamfer(HALL_IN_B.X - 5, HALL_IN_B.Y - 2, 6, 7, cut: 1, cutBelow: 1), Ramp.SteelDark.Brighter(.5f));
    }

    /// <summary>Signal lamps, painted lit; the game darkens them.</summary>
    static void PanelLamps(Piece p)
    {
        foreach (var ((_, at, _), ramp) in PANEL_LAMP.Zip((Ramp[])[Ramp.Amber, Ramp.Cyan, Ramp.Alarm]))
            p.Mark(Box(at.X - 1, at.Y, 3, 2), ramp);
    }

    static void Floor(Piece p)
    {
        p.Panel(p.Add(Chamfer(-82, 0, 208, 8, cut: 3), Ramp.Steel, relief: 2), new(TileWide: 26, TileHigh: 30, Staggered: false));
        p.AddSmooth(Box(-79, 6, 202, 2), Ramp.SteelLight.Brighter(1));
        foreach (int side in Sides) p.Add(Chamfer(CX + side * PAD_DX - 9, 2, 18, 9, cut: 2), Cobalt.Brighter(.5f), relief: 2);
    }

    static void Masts(Piece p)
    {
        p.Truss(V(-112, 141), V(-30, 141), deep: 5, Ramp.Steel);
        foreach (var (i, ramp) in ((int, Ramp)[])[(2, Ramp.Amber), (3, Ramp.Cyan), (0, Ramp.Alarm)])
        {
            var top = MAST_LAMP[i].At;
            p.AddSmooth(Drum(top.X - 1, Eaves, 3, top.Y - Eaves), Ramp.SteelLight.Brighter(.5f));
            p.Light(Pixel(top), radius: 1.5f, ramp, lightScale: .12f);
        }
        // Lamp 1 has no mast of its own: it hangs on that of lamp 0.
        p.Light(Pixel(MAST_LAMP[1].At), radius: 1.5f, Ramp.Amber, lightScale: .12f);
        // The crane.
        p.Wire(V(108, 190), V(137, 162), Ramp.Steel, Tone.Base);
        p.AddSmooth(Rod(V(107, 146), V(137, 160), 1.6f), Cobalt.Brighter(.5f));
        p.Add(Box(108, 152, 9, 7), Ramp.SteelDark.Brighter(.5f));
        p.PivotPin(Pixel(DRUM), 4);
        p.PivotPin(Pixel(BLOCK), 3);
        p.AddSmooth(Capsule(V(137.5f, 126), V(137.5f, 120), 2, 3.5f), Brass.Brighter(.5f));
    }

    static void Transformer(Piece p)
    {
        // The pole that brings the wires.
        p.AddSmooth(Drum(169, 0, 5, 90), Ramp.Bark.Brighter(.5f));
        p.Add(Box(163, 80, 17, 3), Ramp.Bark.Brighter(.5f));
        p.Cable(V(150, 24), V(170, 62), sag: 9);
        foreach (var wire in (Vector2[])[POLE_A, POLE_B]) p.Mark(Drum(wire.X - 1, wire.Y - 3, 3, 4), Ramp.Ivory.Brighter(1));
        // The box and its insulators.
        foreach (float x in INSUL) p.Ribs(p.Mark(Drum(x - 1, INSUL_Y - 9, 3, 9), Ramp.Ivory.Brighter(1)), every: 2, lying: true);
        p.Add(Chamfer(126, 0, 25, 30, cut: 2), Cobalt.Brighter(.5f), relief: 2);
        p.Vent(130, 5, 17, 10);
        p.Dial(Pixel(TR_GAUGE), 3);
    }
}

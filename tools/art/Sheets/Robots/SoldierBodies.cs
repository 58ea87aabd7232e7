using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// Robots that fight: barrel-chested, with a chevron. In a crowd only the vest and what stands beside the helmet are seen, so
/// both differ from weapon to weapon. The game's shots begin close to the chest, so the guns are thick instead of long.
/// </summary>
static class SoldierBodies
{
    public static readonly Sheet[] Sheets =
    [
        Soldier("body_soldier_mg", new(Ramp.Olive, .5f, Ramp.Hazard), Magazine, Gatling),
        Soldier("body_soldier_rocket", new(Ramp.RedCloth, .5f, Ramp.Ivory), Rack, Trigger),
        Soldier("body_soldier_laser", new(Ramp.Ivory, 1, RobotRamps.Repair), Coil, Laser),
    ];

    /// <param name="Shift">Tones by which the cloth is painted brighter.</param>
    readonly record struct Vest(Ramp Cloth, float Shift, Ramp Chevron);

    /// <summary>A soldier. The painters of its load and its weapon are told whether it fires.</summary>
    static Sheet Soldier(string name, Vest vest, Action<Piece, bool> load, Action<Piece, Vector2, bool> weapon) =>
        Body(name, high: 40, (p, pose) =>
    {
        bool fires = pose == Fire;
        var kick = V(fires ? -2 : 0, 0);
        load(p, fires);
        var chest = Edged(p, Pod(V(0, 11), 13, 12.4f, boxy: 2.8f).And(Rows(0, 23)), vest.Cloth.Brighter(vest.Shift));
        p.Coat(chest.And(Poly(3, 20, 7, 17, 11, 20, 11, 18, 7, 15, 3, 18)), vest.Chevron);
        weapon(p, V(0, 8) + kick, fires);
        Arm(p, V(-8, 15), V(-1, 5) + kick, Ramp.Olive);
    });

    /// <summary>A box of ammunition as high as the helmet; the belt runs down from it behind the shoulder.</summary>
    static void Magazine(Piece p, bool fires)
    {
        p.Mark(Chamfer(-19, 6, 9, 14, cut: 1, cutBelow: 1), Ramp.SteelDark);
        for (int y = fires ? 7 : 8; y < 20; y += 2) p.Mark(Box(-18, y, 6, 1), Ramp.Hazard.Brighter(1));
        var box = p.Add(Chamfer(-25, 19, 15, 17, cut: 2, cutBelow: 2), Ramp.Olive.Brighter(1));
        p.Coat(box.And(Rows(24, 29)), Ramp.Hazard.Brighter(1));
        p.Brighten(box.And(Rows(32, 33)), -1.5f);
        for (int x = -22; x < -13; x += 3) p.Mark(Box(x, 25, 1, 3), Ramp.Rubber);
        p.Mark(Box(-22, 36, 8, 2), Ramp.Steel);
    }

    static void Gatling(Piece p, Vector2 at, bool fires)
    {
        Edged(p, Rod(at + V(6, 0), at + V(19, 0), 4), Ramp.Rubber);
        for (int y = fires ? -2 : -3; y < 4; y += 3) p.Mark(Rod(at + V(6, y), at + V(19, y), 1), Ramp.SteelLight.Brighter(.5f));
        p.AddSmooth(Rod(at + V(15, 0), at + V(17, 0), 5), Ramp.Hazard.Brighter(.5f));
        Edged(p, Rod(at + V(-1, 0), at + V(9, 0), 5.2f), Ramp.SteelDark.Brighter(.5f), bevel: 1);
        p.Mark(Box(at.X + 3, at.Y + 2, 4, 1), Ramp.Cyan);
    }

    /// <summary>Two thick tubes on its back, as high as the helmet. The rocket next to the head is fired.</summary>
    static void Rack(Piece p, bool fires)
    {
        foreach (int x in (int[])[-23, -15])
        {
            if (!fires || x < -20) p.Mark(Pod(V(x + .5f, 32), 2.6f, 7, boxy: 1.6f), Ramp.Red.Brighter(1));
            var tube = Edged(p, Chamfer(x - 3, 7, 7, 26, cut: 1, cutBelow: 1), Ramp.Ivory.Brighter(1));
            p.Coat(tube.And(Rows(27, 30)), Ramp.RedCloth.Brighter(.5f));
            p.Brighten(tube.And(Rows(31, 33)), -2);
        }
        p.AddSmooth(Chamfer(-27, 9, 17, 5, cut: 1, cutBelow: 1), Ramp.SteelDark.Brighter(.5f));
    }

    /// <summary>A box with an aerial and one red button.</summary>
    static void Trigger(Piece p, Vector2 at, bool fires)
    {
        p.Wire(at + V(14, 2), at + V(18, 11), Ramp.SteelLight, Tone.Lit);
        p.Mark(Box(at.X + 6, at.Y + 2, 5, fires ? 1 : 3), Ramp.Alarm.Brighter(fires ? 2 : 0));
        Edged(p, Chamfer(at.X + 1, at.Y - 6, 15, 8, cut: 1, cutBelow: 1), Ramp.Olive.Brighter(1), bevel: 1);
        p.Mark(Box(at.X + 7, at.Y - 4, 7, 4), Ramp.Rubber);
        p.Mark(Box(at.X + 9, at.Y - 3, 3, 2), Ramp.Green);
    }

    /// <summary>A tall cell of energy in rings of copper, with a ball on top.</summary>
    static void Coil(Piece p, bool fires)
    {
        p.Mark(Drum(-18, 26, 4, 5), Ramp.Steel.Brighter(.5f));
        p.Mark(Ball(V(-16, 33), 5), Ramp.SteelLight.Brighter(1));
        p.Mark(Drum(-21, 5, 10, 22), Ramp.Energy.Brighter(fires ? 1.5f : 0));
        for (int y = 4; y < 28; y += 6) p.Mark(Drum(-22, y, 12, 2), Ramp.Copper.Brighter(1));
    }

    static void Laser(Piece p, Vector2 at, bool fires)
    {
        p.Mark(Rod(at + V(8, 0), at + V(18, 0), 1.6f), Ramp.Energy.Brighter(fires ? 2 : 0));
        for (int i = 0; i < 3; i++)
            p.Mark(Rod(at + V(11 + i * 3, 0), at + V(13 + i * 3, 0), 6 - i * 1.5f), Ramp.SteelLight.Brighter(1));
        Edged(p, Pod(at + V(4, 0), 7, 5.2f, boxy: 3), Ramp.SteelDark.Brighter(.5f));
        p.Mark(Box(at.X + 3, at.Y, 6, 2), Ramp.Energy.Brighter(fires ? 2 : 0));
        p.Mark(Ball(at + V(20, 0), fires ? 2.6f : 1.5f).Flat(), Ramp.Energy.Brighter(fires ? 2 : 1));
    }
}

using static Tarnwel.Art.Form;
using static Tarnwel.Art.RobotBodies;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// Barrel-chested and red, with a chevron. The game's shots begin not far before the chest; so the guns are thick instead of
/// long.
/// </summary>
static class SoldierBodies
{
    public static readonly Sheet[] Sheets =
    [
        Soldier("body_soldier_mg", Magazine, Gatling),
        Soldier("body_soldier_rocket", Rack, Trigger),
        Soldier("body_soldier_laser", Coil, Laser),
    ];

    /// <summary>Load and weapon are told whether it fires.</summary>
    static Sheet Soldier(string name, Action<Piece, bool> load, Action<Piece, Vector2, bool> weapon) =>
        Body(name, 40, (p, pose) =>
    {
        bool fires = pose == Fire;
        var kick = V(fires ? -2 : 0, 0);
        load(p, fires);
        var chest = Edged(p, Pod(V(0, 11), 13, 12.4f, 2.8f).And(Rows(0, 23)), Ramp.Cloth, .5f);
        p.Coat(chest.And(Poly(3, 20, 7, 17, 11, 20, 11, 18, 7, 15, 3, 18)), Ramp.Ivory, 1);
        weapon(p, V(0, 8) + kick, fires);
        Arm(p, V(-8, 15), V(-1, 5) + kick, Ramp.Olive);
    });

    static void Magazine(Piece p, bool fires)
    {
        p.Wire(V(-16, 18), V(-18, 34), Ramp.Steel, 1);
        p.Add(Ball(V(-17.5f, 35), 1.5f), Ramp.Cloth, 1, 0, 0);
        p.Add(Chamfer(-20, 5, 10, 15, 2, 2), Ramp.Olive, .5f);
        for (int y = fires ? 7 : 8; y < 17; y += 2) p.Add(Box(-19, y, 4, 1), Ramp.Hazard, 1, 0, 0);
    }

    static void Gatling(Piece p, Vector2 at, bool fires)
    {
        Edged(p, Rod(at + V(6, 0), at + V(19, 0), 4), Ramp.Hose);
        for (int y = fires ? -2 : -3; y < 4; y += 3) p.Add(Rod(at + V(6, y), at + V(19, y), 1), Ramp.Light, .5f, 0, 0);
        p.Add(Rod(at + V(15, 0), at + V(17, 0), 5), Ramp.Hazard, .5f, 1, 0);
        Edged(p, Rod(at + V(-1, 0), at + V(9, 0), 5.2f), Ramp.SteelDark, .5f, 1);
        p.Add(Box(at.X + 3, at.Y + 2, 4, 1), Ramp.Cyan, 0, 0, 0);
    }

    /// <summary>Two rockets stand in a rack on its back; the one next to the head is fired.</summary>
    static void Rack(Piece p, bool fires)
    {
        foreach (int x in fires ? (int[])[-22] : [-22, -15])
        {
            var rocket = Edged(p, Greave(V(x, 18), V(x, 37), 0, 3, .6f, 3, .8f, 2.2f, 1, .6f), Ramp.Ivory, 1.5f);
            p.Coat(rocket.And(Rows(30, 40)), Ramp.Valve, -.5f);
        }
        var rack = p.Add(Chamfer(-26, 5, 16, 18, 0, 4), Ramp.Olive, .5f);
        p.Coat(rack.And(Rows(18, 21)), Ramp.Hazard);
        p.Tone(Box(-19, 7, 1, 11), -1.5f);
    }

    /// <summary>A box with an aerial and one red button.</summary>
    static void Trigger(Piece p, Vector2 at, bool fires)
    {
        p.Wire(at + V(14, 2), at + V(18, 11), Ramp.Light, 3);
        p.Add(Box(at.X + 6, at.Y + 2, 5, fires ? 1 : 3), Ramp.Alarm, fires ? 2 : 0, 0, 0);
        Edged(p, Chamfer(at.X + 1, at.Y - 6, 15, 8, 1, 1), Ramp.Olive, 1, 1);
        p.Add(Box(at.X + 7, at.Y - 4, 7, 4), Ramp.Hose, 0, 0, 0);
        p.Add(Box(at.X + 9, at.Y - 3, 3, 2), Ramp.Green, 0, 0, 0);
    }

    /// <summary>A cell of energy in rings of copper, with a ball on top.</summary>
    static void Coil(Piece p, bool fires)
    {
        p.Add(Drum(-19, 20, 3, 7), Ramp.Steel, .5f, 0, 0);
        p.Add(Ball(V(-17.5f, 29), 3.6f), Ramp.Light, 1, 0, 0);
        p.Add(Drum(-21, 6, 9, 14), Ramp.Energy, fires ? 1.5f : 0, 0, 0);
        for (int y = 4; y < 21; y += 5) p.Add(Drum(-22, y, 11, 2), Ramp.Copper, 1, 0, 0);
    }

    static void Laser(Piece p, Vector2 at, bool fires)
    {
        p.Add(Rod(at + V(8, 0), at + V(18, 0), 1.6f), Ramp.Energy, fires ? 2 : 0, 0, 0);
        for (int i = 0; i < 3; i++) p.Add(Rod(at + V(11 + i * 3, 0), at + V(13 + i * 3, 0), 6 - i * 1.5f), Ramp.Light, 1, 0, 0);
        Edged(p, Pod(at + V(4, 0), 7, 5.2f, 3), Ramp.Ivory, 1.5f);
        p.Add(Box(at.X + 3, at.Y, 6, 2), Ramp.Energy, fires ? 2 : 0, 0, 0);
        p.Add(Ball(at + V(20, 0), fires ? 2.6f : 1.5f).Flat(), Ramp.Energy, fires ? 2 : 1, 0, 0);
    }
}

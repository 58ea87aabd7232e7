using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The soldiers' six legs in the second look, under a dome that is made like their helmets, with a light in its slit. When it
/// stands, they are drawn in below the dome like pillars. Soldiers shoot from there, so no foot jumps with a shot.
/// </summary>
static class NewSoldierSpider
{
    const int Mount = 19;

    /// <summary>The game plays this walk at 9 frames a second, and soldiers walk 48 pixels in it.</summary>
    public static readonly Sheet[] Sheets = [.. new NewSixLegs("chassis_soldier_spider_new", Half: 32, High: 24, Reach: 20,
        Cycle: 6, Planted: 3, Pace: 48 / 9f, Paint).Tapes(work: 1, (_, _) => default)];

    static void Paint(Piece p, NewSixLegs.Pose pose)
    {
        int up = pose.Up;
        foreach (var leg in pose.Far) Leg(p, leg, up, brighter: -1.5f);
        p.AddSmooth(Drum(-10, 7 + up, 20, 5), Ramp.SteelDark);
        foreach (var leg in pose.Near) Leg(p, leg, up, brighter: 0);
        var dome = Edged(p, Pod(V(0, 8 + up), 16, 12, boxy: 2.5f).And(Rows(10 + up, 18 + up)), Ramp.Olive.Brighter(1));
        p.Coat(dome.And(Rows(10 + up, 12 + up)), Ramp.RedCloth.Brighter(.5f));
        float slit = MathF.Round(8 * pose.Facing), look = pose.Tick switch { 20 or 36 => -2, > 20 and < 36 => -4, _ => 0 };
        p.Mark(Box(slit - 5, 13 + up, 10, 2), Ramp.Rubber);
        p.Mark(Box(slit - 1 + look, 13 + up, 4, 1), Ramp.Amber.Brighter(1));
        p.AddSmooth(Drum(-11, Mount - 3 + up, 22, 4), Ramp.SteelDark);
    }

    /// <param name="brighter">Tones by which it is brighter than usual.</param>
    static void Leg(Piece p, NewSixLegs.Leg leg, int up, float brighter)
    {
        var (foot, side) = (leg.Foot, leg.Side);
        var knee = V(side * 20, 11 - 2 * MathF.Abs(leg.Depth) + foot.Y / 2);
        Edged(p, Capsule(V(side * 10, 10 + up), knee, 2.2f), Ramp.Steel.Brighter(brighter + .5f));
        Edged(p, Capsule(knee, foot + V(0, 3), 3.4f, 2.6f), Ramp.SteelLight.Brighter(brighter + 1));
        Edged(p, Chamfer(foot.X - 4, foot.Y, 9, 3, cut: 1), Ramp.Olive.Brighter(brighter + .5f));
    }
}

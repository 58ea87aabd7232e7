using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>A huge cogwheel that has lost some teeth, beside the small one that drove it and still turns.</summary>
static class IdleGear
{
    /// <summary>Radii of the two wheels.</summary>
    const float Large = 52, Small = 19;

    /// <summary>Hubs of the large wheel and of the small one.</summary>
    static readonly Vector2 Hub = V(-10, 36), Drive = V(43, 77);

    public static readonly Sheet[] All =
    [
        Still("gear", 128, 104, Paint),
        // In eight frames the small wheel turns by one of its eight teeth.
        Live("gear", left: 20, low: 54, wide: 46, high: 46, (c, f) => Pinion(f / 8f * MathF.Tau / 8).Put(c, Drive)),
    ];

    static void Paint(Canvas c)
    {
        var p = Blank(c, seed: 5);
        p.Trestle(Drive.X + 1, low: -2, high: Drive.Y, foot: 15, top: 5, Ramp.Steel);
        p.Plates(Chamfer(35, 10, 17, 15, cut: 3), Blue);
        p.Vent(38, 13, 10, 6);
        p.Weather().Put(c);
        Wheel().Put(c, Hub, turn: .05f);
        LostTeeth(c);
        Joinery.HeapSandAt(c, Ramp.Dust, -44, 4);
    }

    /// <summary>
    /// Distance from the hub to the wheel's edge in a direction. Towards the small wheel only stumps of teeth are left.
    /// </summary>
    static float Reach(float angle, float r, int teeth)
    {
        // From 0 in a gap to 1 on a tooth. Teeth are 8 pixels high, stumps 1 to 4.
        float tooth = Math.Clamp(MathF.Sin(angle * teeth) * 1.9f + .75f, 0, 1);
        bool torn = r == Large && angle is > .2f and < 1.32f;
        return r - 8 + (torn ? tooth * (1 + 3 * Noise.Hash((int)(angle * 9), 3)) : tooth * 8);
    }

    static Form Toothed(float r, int teeth, float turn) =>
        new(V(-r, -r), V(r, r), at => at.Length() < Reach(MathF.Atan2(at.Y, at.X) + turn, r, teeth) ? Vector3.UnitZ : null);

    static Piece Wheel()
    {
        var p = new Piece(-60, -60, 124, 120, seed: 6);
        var teeth = Toothed(Large, teeth: 16, turn: 0);
        var web = Ball(default, 35);
        var windows = Union([.. Enumerable.Range(0, 5).Select(i => Window(i * MathF.Tau / 5 + .3f))]);
        var body = teeth.Less(windows);
        // The flank that is turned away from the light makes it thick.
        for (int deep = 5; deep > 0; deep--) p.Mark(body.Moved(deep, -deep * .6f), Ramp.SteelDark.Darker(.5f));
        p.Add(body, Ramp.Steel.Brighter(.5f), relief: 2, bevel: 2);
        p.Add(Ring(default, 41, 36).Flat(), Ramp.Steel.Brighter(1));
        p.Brighten(web.Less(windows), -.5f);
        for (int i = 0; i < 5; i++)
        {
            float angle = (i + .5f) * MathF.Tau / 5 + .3f;
            p.Add(Rod(OnCircle(default, 12, angle), OnCircle(default, 37, angle), 2.4f), Ramp.Steel.Brighter(.5f), relief: 2);
        }
        p.Add(Ball(default, 15).Flat(), Ramp.Steel.Brighter(.5f), relief: 3, bevel: 2);
        for (int i = 0; i < 8; i++) p.PivotPin(OnCircle(default, 11.5f, i * MathF.Tau / 8), 1.4f);
        p.Recess(Union(Ball(default, 7), Box(-2, 4, 4, 6)).Flat(), Ramp.Deep);
        p.Crack(OnCircle(default, 43, 2.2f), OnCircle(default, 15, 2.5f));
        p.Chip(amount: .82f, Rusty, Ramp.Steel, Ramp.SteelDark);
        p.Streak(amount: .6f, Ramp.Copper, length: 16);
        p.Dust(amount: .4f, Ramp.Dust);
        return p;
    }

    /// <summary>An opening between two spokes, with round corners.</summary>
    static Form Window(float angle) => new(V(-36, -36), V(36, 36), at =>
    {
        float far = at.Length(), off = MathF.IEEERemainder(MathF.Atan2(at.Y, at.X) - angle, MathF.Tau);
        // .588 is the sine of half the angle between two spokes.
        float side = far * .588f - MathF.Abs(off) * far - 4.5f, rim = Math.Min(far - 17, 34 - far);
        return side > 0 && rim > 0 && side + rim > 2.5f ? Vector3.UnitZ : null;
    });

    /// <summary>The teeth lie where they fell; one stands upright in the sand.</summary>
    static void LostTeeth(Canvas c)
    {
        var p = Blank(c, seed: 3);
        foreach (var (x, y, turn) in ((int, int, float)[])[(57, 4, .5f), (47, 3, -1.2f), (30, 10, .9f)])
            p.Add(Poly(x - 6, y - 5, x - 3.5f, y + 5, x + 3.5f, y + 5, x + 6, y - 5).Turned(V(x, y), turn),
                Ramp.Steel.Brighter(.5f), relief: 2, bevel: 2);
        p.Chip(amount: .7f, Rusty, Ramp.Steel);
        p.Put(c);
    }

    static Piece Pinion(float turn)
    {
        var p = new Piece(-22, -22, 44, 44, seed: 8);
        var teeth = Toothed(Small, teeth: 8, turn);
        p.Mark(teeth.Moved(2, -1), Ramp.SteelDark);
        p.Add(teeth, Yellow.Brighter(.5f));
        p.Add(Ring(default, 11, 8.5f).Flat(), Yellow);
        for (int i = 0; i < 8; i++) p.Mark(Ball(OnCircle(default, 6, i * MathF.Tau / 8 - turn), 1.1f).Flat(), Ramp.Rubber);
        p.PivotPin(default, 3.6f);
        p.Chip(amount: .3f, Rusty, Yellow);
        return p;
    }
}

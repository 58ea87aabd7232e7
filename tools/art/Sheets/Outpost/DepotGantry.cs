using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The depot's crane in its parts. The game paints its ropes, chains and lights, and the eye of its cab.</summary>
static class DepotGantry
{
    /// <summary>Height of a section of the rail.</summary>
    const int Section = 54;

    /// <summary>Three sections of an upright rail, each narrower than the one out of which it slides.</summary>
    public static readonly Sheet Rail = Part("rail", 15, Section + 2, frames: 3, foot: 0, (p, f) =>
    {
        int half = 4 - f;
        p.Mark(Drum(-half, 0, 2 * half + 1, Section), f == 0 ? Ramp.Teal.Brighter(.5f) : Ramp.SteelLight.Brighter(1));
        for (int y = 1; y < Section - 4; y += 3) p.Mark(Box(0, y, 1, 1), Ramp.Rubber);
        p.Add(Box(-half - 1, Section - 4, 2 * half + 3, 4), Ramp.Hazard.Brighter(.5f));
    });

    /// <summary>The turning warning light on top of a rail. In frame 5 its beam points away; frame 6 is for a dark one.</summary>
    public static readonly Sheet Cap = Part("cap", 9, 9, frames: 7, foot: 0, (p, f) =>
    {
        p.Mark(Chamfer(-2, 2, 5, 5, cut: 1), (f < 6 ? Ramp.Amber : Bronze).Darker(.5f));
        if (f < 5) p.Mark(Box(f - 2, 2, 1, 4), Ramp.Amber.Brighter(2));
        p.Add(Box(-3, 0, 7, 2), BlueSteel.Brighter(1));
    });

    /// <summary>The crossbeam, which carries the cab and climbs the rails on its two wheels.</summary>
    public static readonly Sheet Beam = Part("beam", 160, 28, frames: 4, foot: 8, (p, f) =>
    {
        p.Girder(V(-66, 9), V(66, 9), deep: 9, Ramp.Hazard.Brighter(.5f));
        foreach (int side in (int[])[-1, 1])
        {
            var wheel = V(side * 69, 7);
            p.Add(Chamfer(side * 69 - 8, -3, 16, 20, cut: 2, cutBelow: 2), Ramp.Teal.Brighter(.5f), relief: 2);
            p.Add(Ball(wheel, 5).Flat(), Ramp.SteelLight.Brighter(1));
            for (int spoke = 0; spoke < 4; spoke++)
                p.Brighten(Box(wheel.X + 1, 6, 4, 2).Turned(wheel, side * (spoke + f / 4f) * MathF.PI / 2), -2);
            p.Floodlight(side * 62.5f, -1, Ramp.Amber);
        }
    });

    /// <summary>A governor: in frame 0 its two balls hang at rest; in the others it spins, and they fly out.</summary>
    public static readonly Sheet Governor = Part("gov", 13, 11, frames: 5, foot: 0, (p, f) =>
    {
        float reach = f == 0 ? 2 : 4 * MathF.Cos((f - 1) * MathF.PI / 4), y = f == 0 ? 3 : 6;
        p.Mark(Box(0, 0, 1, 9), Ramp.SteelLight.Brighter(1));
        foreach (int side in (int[])[-1, 1])
        {
            p.Wire(V(.5f, 8), V(.5f + side * reach, y), Ramp.SteelLight, Tone.Lit);
            p.Mark(Ball(V(.5f + side * reach, y), 1.5f), Bronze.Brighter(1));
        }
    });

    public static readonly Sheet Cab = Part("cab", 28, 29, frames: 1, foot: 1, (p, _) =>
    {
        p.Add(Box(-5, 0, 10, 4), BlueSteel.Brighter(1));
        p.Add(Chamfer(-11, 3, 22, 19, cut: 2, cutBelow: 4), Enamel.Brighter(1), bevel: 2);
        p.Recess(Chamfer(-7, 11, 15, 7, cut: 1.5f, cutBelow: 1.5f), Ramp.Rubber.Darker(1), deep: 1);
        p.Vent(-4, 5, 8, 4);
        p.Add(Chamfer(-12, 21, 24, 5, cut: 1), Red.Brighter(.5f), relief: 2);
    });

    public static readonly Sheet Winch = Part("drum", 14, 14, frames: 4, foot: 7, (p, f) =>
    {
        p.Add(Ball(V(0, 0), 5.5f).Flat(), Bronze.Brighter(.5f));
        for (int i = 0; i < 3; i++) p.Brighten(Ball(V(3.2f, 0), 1.2f).Turned(V(0, 0), (i + f / 4f) * MathF.Tau / 3), -2);
        p.PivotPin(V(0, 0), 1.6f);
    });

    /// <summary>What hangs below the cab and grips the load.</summary>
    public static readonly Sheet Spreader = Part("spreader", 118, 17, frames: 1, foot: 0, (p, _) =>
    {
        p.Add(Poly(-16, 5, -3, 11, 3, 11, 16, 5), BlueSteel.Brighter(1));
        p.HazardStripes(p.Add(Box(-52, 2, 104, 4), Ramp.Hazard.Brighter(.5f)), every: 8);
        p.PivotPin(V(0, 11), 3.2f);
        foreach (int side in (int[])[-1, 1])
            p.Add(Chamfer(side * 52.5f - 4.5f, 1, 9, 8, cut: 1, cutBelow: 1), Ramp.Teal.Brighter(.5f));
    });

    /// <summary>What the load stands on.</summary>
    public static readonly Sheet Cradle = Part("cradle", 140, 12, frames: 1, foot: 1, (p, _) =>
    {
        foreach (int side in (int[])[-1, 1]) p.Mark(Ring(V(side * 52, 7), 2.6f, 1), Ramp.SteelLight.Brighter(1));
        p.Panel(p.Add(Chamfer(-68, 0, 136, 6, cut: 0, cutBelow: 2), BlueSteel.Brighter(1)), new(TileWide: 17, TileHigh: 9));
        p.HazardStripes(Box(-62, 3, 124, 2), every: 8);
    });

    /// <summary>A part of the gantry. Its foot point lies in the middle, "foot" pixels above its lower edge.</summary>
    static Sheet Part(string name, int wide, int high, int frames, int foot, Action<Piece, int> build) =>
        new("depot_crane_" + name, wide, high, frames, foot: (wide / 2, foot), (c, f) =>
        {
            var p = new Piece(-wide / 2, -foot, wide, high);
            build(p, f);
            p.Put(c);
        }, midPixel: wide % 2 == 1);
}

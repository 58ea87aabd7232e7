using static Tarnwel.Art.Form;
using static Tarnwel.Art.FlightRamps;

namespace Tarnwel.Art;

/// <summary>
/// The rocket's engine, cabin and nose. All heights are measured from the rocket's base. The game expects sheets of exactly
/// these sizes: see <see cref="RocketRules"/>.
/// </summary>
static partial class SeedRocket
{
    public const int Wide = 124, High = 256;

    /// <summary>Heights at which the upper modules sit.</summary>
    const int CabinSeat = RocketAssembly.CmdSeat, NoseSeat = RocketAssembly.NoseSeat;

    /// <summary>Pixels by which an upper module reaches down into the one below it.</summary>
    const int Plug = RocketAssembly.CmdPlug;

    const int EngineHigh = 89, CabinHigh = 97;
    public const int NoseHigh = High - NoseSeat;

    const int GateFrames = 15;

    /// <summary>The round hull from the bottom up.</summary>
    static readonly RoundBody
        Skirt = new((At: 30, Radius: 37), (50, 36.5f), (80, 33)), Waist = new((80, 33), (118, 34), (156, 34)),
        Ogive = new((156, 34), (168, 36), (186, 34.5f), (206, 27.5f), (224, 17.5f), (236, 8.5f), (242, 3));

    public static readonly Sheet Whole = new("starship_full", Wide, High, frames: 1, foot: (Wide / 2, 0), (c, _) =>
    {
        foreach (var module in (Piece[])[Engine(), Cabin(gate: 0), Nose()]) module.Put(c, relief: 0);
    });

    public static readonly Sheet[] Modules =
    [
        new("starship_eng", Wide, EngineHigh, frames: 1, foot: (Wide / 2, 0), (c, _) => Engine().Put(c)),
        new("starship_cmd", Wide, CabinHigh, frames: 1, foot: (Wide / 2, 0), (c, _) => Plugged(c, Cabin(gate: 0), CabinSeat)),
        new("starship_nose", Wide, NoseHigh, frames: 1, foot: (Wide / 2, 0), (c, _) => Plugged(c, Nose(), NoseSeat)),
        new("starship_cmd_gate", Wide, CabinHigh, GateFrames, foot: (Wide / 2, 0),
            (c, frame) => Plugged(c, Cabin(Noise.Ease(frame / (GateFrames - 1f))), CabinSeat)),
    ];

    /// <summary>Paints a module with the plug below it, which disappears in the module underneath.</summary>
    static void Plugged(Canvas c, Piece module, int seat)
    {
        var plug = new Piece(-32, 0, 64, Plug);
        plug.Ribs(plug.Add(Drum(-28, 1, 56, Plug), BlueSteel, relief: 0), every: 5);
        plug.AddSmooth(Drum(-29, 3, 58, 2), Bronze.Brighter(.5f));
        plug.Put(c);
        module.Put(c, V(0, -seat));
    }

    /// <summary>The dark ring below a weld, with the two latches.</summary>
    static void Collar(Piece p, RoundBody hull, int y)
    {
        p.Ribs(p.Add(hull.Part(y, y + 6, thicker: 1), BlueSteel.Brighter(.5f), relief: 2), every: 3);
        foreach (int x in (int[])[-23, 20]) p.Add(Box(x, y - 1, 5, 7), Foil.Brighter(x < 0 ? 1 : 0));
    }

    static Piece Nose()
    {
        var p = new Piece(-62, 156, 124, 100, seed: 8);
        // Two small fins.
        foreach (int side in (int[])[-1, 1])
            p.Add(SeedPod.Sided(side, 28, 200, 36, 188, 41, 174, 41, 160, 33, 166), Red.Brighter(side < 0 ? .5f : 0));
        p.Mark(Drum(-1, 240, 2, 13), Ramp.SteelLight.Brighter(1));
        p.AddRound(Ogive, Enamel.Brighter(1));
        p.Coat(Ogive.Part(214, 250), Red.Darker(1));
        p.Coat(Ogive.Part(209, 211), Red.Darker(1));
        p.Brighten(Ogive.Stripe(-.62f, -.42f, from: 216, to: 233), by: 1);
        p.PlateRing(Ogive, from: 165, to: 196, -.78f, .42f, .86f);
        p.PlateRing(Ogive, from: 196, to: 208, -.86f, .62f);
        p.Brighten(Ogive.Part(156, 165), -.5f);
        p.AddSmooth(Ogive.Part(235, 243, thicker: .5f), BlueSteel.Brighter(.5f));
        // The emblem: a seedling in a ring.
        p.Coat(Ball(V(-5, 187), 13, 14), Ramp.Teal.Darker(1.5f));
        p.Coat(Ball(V(-5, 187), 15.5f, 16.5f).Less(Ball(V(-5, 187), 14.3f, 15.3f)), Ramp.Teal.Darker(.5f));
        p.Seedling(V(-6, 177), 19, Ramp.Leaf.Brighter(1.5f));
        p.Ribs(Ogive.Part(157, 164), every: 4);
        foreach (int y in (int[])[170, 173, 176]) p.Recess(Ogive.Stripe(.52f, .78f, y, y + 1), BlueSteel, deep: 0);
        p.Mark(Drum(-2, 249, 4, 2), BlueSteel.Brighter(.5f));
        p.Mark(Ball(V(0, 253), 2.3f), Ramp.Alarm);
        Age(p);
        return p;
    }

    static void Age(Piece p)
    {
        p.Chip(amount: .1f, BlueSteel, Ramp.Teal);
        p.Streak(amount: .3f, Ramp.Dust, length: 9);
    }
}

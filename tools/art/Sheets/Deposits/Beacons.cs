using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The little devices that heroes throw onto finds. Their front is a display for the price; what shines on top says
/// what it is for, and goes out in the sheet that is "off".
/// </summary>
static class Beacons
{
    const int Frames = 6;

    public static readonly Sheet[] Sheets =
    [
        .. Both("beacon_ore", Ramp.Amber, RobotRamps.Miner, display: 3),
        .. Both("beacon_rock", Ramp.Cyan, RobotRamps.Miner, display: 1),
        .. Both("beacon_relic", Ramp.Alarm, Ramp.SteelDark, display: 3),
    ];

    /// <summary>
    /// The plate on a pole that a crystal's beacon holds up while it waits for payment, dark and lit. It rises over the stones.
    /// </summary>
    public static readonly Sheet Plate = new("beacon_rock_waits", 22, 44, frames: 2, foot: (11, 0), (c, frame) =>
    {
        bool lit = frame == 1;
        c.Paint(Box(-1, 4, 2, 20), Ramp.SteelLight, Relief.Strong);
        c.Paint(Chamfer(-9, 23, 18, 19, cut: 3, cutBelow: 3), RobotRamps.Miner.Brighter(1), Relief.Strong);
        c.Paint(Chamfer(-7, 25, 14, 15, cut: 2, cutBelow: 2), lit ? Ramp.Energy : Ramp.Rubber, Relief.None);
        c.ToneRows(V(-4, 28), lit ? Ramp.Enamel : Ramp.Energy,
            "....4....", "...443...", "...443...", ".4.443.4.", ".41443143", "441443143", "441443143", ".41443143", "..144314.");
    });

    /// <param name="display">Pixels from the ground up to its display, where the game writes the price (BeaconKit.Pips).</param>
    static IEnumerable<Sheet> Both(string name, Ramp lamp, Ramp coat, int display) =>
    [
        new(name, 18, 16, Frames, foot: (9, 0), (c, frame) => Device(c, lamp, coat, display, lit: frame < Frames / 2)),
        new(name + "_off", 18, 16, frames: 1, foot: (9, 0), (c, _) => Device(c, lamp, coat, display, lit: false)),
    ];

    /// <summary>Two legs, a body with its display, and on top an aerial and the lamp.</summary>
    static void Device(Canvas c, Ramp lamp, Ramp coat, int display, bool lit)
    {
        int top = display + 4;
        foreach (int side in (int[])[-1, 1])
        {
            c.Paint(Capsule(V(side * 4, 4), V(side * 7, 1), 1), Ramp.Steel, Relief.Strong);
            c.Dot(side > 0 ? 7 : -8, 0, Ramp.Steel, Tone.High);
        }
        c.Paint(Slab(V(-4, 1), V(-6, 3), V(-6, top - 1), V(-4, top + 1), V(4, top + 1), V(6, top - 1), V(6, 3), V(4, 1)),
            coat, Relief.Strong);
        c.Paint(Box(-5, display - 1, 10, 4), Ramp.Rubber, Relief.None);
        c.Line(V(-4, top), V(2, top), coat, Tone.Edge);
        c.Paint(Box(-3, top + 1, 6, 1), Ramp.SteelDark.Brighter(1), Relief.None);
        c.Line(V(5, top), V(5, top + 5), Ramp.SteelLight, Tone.Lit);
        c.Paint(Pod(V(0, top + 3), 2.4f, 2, boxy: 2.4f), lit ? lamp : Ramp.Rubber.Brighter(1), Relief.None);
        if (lit) c.Dot(-1, top + 3, lamp, Tone.Edge);
        if (lit) c.Lamps.Add(new(V(0, top + 3), lamp[Tone.Base], Scale: .3f, Power: .7f, Halo: 6));
    }
}

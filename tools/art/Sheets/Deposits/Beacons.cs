using static Tarnwel.Art.Form;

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
        .. Both("beacon_ore", Ramp.Amber, RobotRamps.Miner, 3),
        .. Both("beacon_rock", Ramp.Cyan, Ramp.Ivory, 1),
        .. Both("beacon_relic", Ramp.Alarm, Ramp.SteelDark, 3),
    ];

    static IEnumerable<Sheet> Both(string name, Ramp lamp, Ramp coat, int display) =>
    [
        new(name, 18, 16, Frames, (9, 0), (c, frame) => Device(c, lamp, coat, display, frame < Frames / 2)),
        new(name + "_off", 18, 16, 1, (9, 0), (c, _) => Device(c, lamp, coat, display, false)),
    ];

    static void Device(Canvas c, Ramp lamp, Ramp coat, int display, bool lit)
    {
        int top = display + 4;
        c.Line(V(-7, 0), V(-4, 3), Ramp.SteelDark, 2);
        c.Line(V(6, 0), V(3, 3), Ramp.SteelDark, 2);
        c.Paint(Box(-6, 1, 12, top), coat, 0, Join.Deep);
        c.Paint(Box(-5, display - 1, 10, 4), Ramp.Light, 0, Join.None);
        c.Paint(Box(-2, top + 1, 4, 1), Ramp.SteelDark, 0, Join.None);
        if (lit) c.Paint(Box(-1, top + 2, 2, 2), lamp, 1, Join.None);
        else c.Paint(Box(-1, top + 2, 2, 2), Ramp.Hose, 1, Join.None);
        if (lit) c.Lamps.Add(new(V(0, top + 3), lamp[Ramp.Base], .3f, .7f, 6));
    }
}

using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The factory's call for iron: a lamp board that hangs beside the wall over the belt, with a rail of small arrows below it. The
/// game lights both while iron is missing (Factory.Signs).
/// </summary>
static class IronCall
{
    static readonly string[] Ore =
    [
        "....000000.....",
        "...04444300....",
        "..0444443330...",
        ".044444033330..",
        ".0444403333300.",
        "04444033333030.",
        "044403333303330",
        "000033333033330",
        "033300000333330",
        ".00333333333300",
        "...0000000000..",
    ];

    /// <summary>The dark board, and the shine of its glass.</summary>
    public static readonly Sheet Board = new("iron_call", 46, 36, frames: 2, foot: (23, 0), (c, frame) =>
    {
        bool lit = frame == 1;
        if (!lit) Frame(c);
        c.Paint(Chamfer(-13, 13, 22, 18, cut: 2, cutBelow: 2), lit ? Ramp.Alarm.Darker(1) : Ramp.Rubber, Relief.None);
        if (lit) c.Paint(Chamfer(-11, 15, 18, 14, cut: 4, cutBelow: 4), Ramp.Alarm, Relief.None);
        c.ToneRows(V(-10, 17), lit ? Ramp.Alarm : Ramp.Rubber, Ore);
    });

    /// <summary>White, as the game colours it.</summary>
    public static readonly Sheet Arrow = new("iron_call_arrow", 8, 10, frames: 1, foot: (4, 0), (c, _) =>
        c.ToneRows(V(-2, 1), Ramp.Enamel, "..44", ".44.", "44..", ".44.", "..44"), outlined: false);

    /// <summary>Two arms on the wall, a cable, the riveted box with its hood, and the rail below.</summary>
    static void Frame(Canvas c)
    {
        foreach (int y in (int[])[14, 27]) c.Paint(Box(11, y, 11, 3), Ramp.Steel, Relief.Strong);
        c.Line(V(12, 10), V(21, 21), Ramp.Rubber, Tone.Lit, sag: 4);
        foreach (int x in (int[])[-13, 7]) c.Paint(Box(x, 6, 3, 5), Ramp.SteelDark, Relief.Strong);
        c.Paint(Chamfer(-18, 0, 32, 7, cut: 1, cutBelow: 1), Ramp.SteelDark, Relief.Strong);
        c.Paint(Chamfer(-17, 9, 30, 25, cut: 2, cutBelow: 2), Ramp.Steel, Relief.Strong);
        c.Paint(Box(-19, 32, 34, 3), Ramp.Red, Relief.Strong);
        c.Paint(Chamfer(-14, 12, 24, 20, cut: 2, cutBelow: 2), Ramp.SteelDark, Relief.None);
        foreach (int x in (int[])[-16, 11])
            foreach (int y in (int[])[11, 20, 29]) c.Dot(x, y, Ramp.SteelLight, Tone.High);
    }
}

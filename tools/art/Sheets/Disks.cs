using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The disks that appear while a party is saved or loaded. An arrow points down into the first, and up out of the second.
/// </summary>
static class Disks
{
    public static readonly Sheet[] Sheets =
        [Disk("ui_save", Ramp.Hazard, Ramp.Red, arrowDown: true), Disk("ui_load", Ramp.Teal, Ramp.Glass, arrowDown: false)];

    static Sheet Disk(string name, Ramp shell, Ramp ink, bool arrowDown) => new(name, 24, 24, frames: 1, foot: (12, 1), (c, _) =>
    {
        c.Paint(Slab(V(-10, 0), V(-10, 21), V(7, 21), V(10, 18), V(10, 0)), shell, Relief.Strong);
        c.Paint(Box(-6, 13, 12, 8), Ramp.SteelLight.Brighter(1), Relief.Strong);
        c.Paint(Box(1, 14, 3, 6), Ramp.SteelDark, Relief.None);
        c.Paint(Box(-7, 0, 14, 10), Ramp.Ivory.Brighter(1), Relief.Strong);
        string[] arrow = ["..22..", "..22..", "..22..", "222222", ".2222.", "..22.."];
        c.ToneRows(V(-3, 2), ink, arrowDown ? arrow : [.. arrow.Reverse()]);
    });
}

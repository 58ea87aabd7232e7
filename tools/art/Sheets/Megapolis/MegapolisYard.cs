using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The scaffold of the yard in which a colossus is kept: two lattice legs, three landings, a flood lamp.</summary>
[NotInGame]
static class MegapolisYard
{
    /// <summary>Pixels above the ground of the landings on which somebody can stand.</summary>
    public static readonly int[] Landings = [58, 118, 170];

    public static readonly Sheet Scaffold = new("yard_scaffold", 88, 216, frames: 1, foot: (40, 2), (c, _) =>
    {
        foreach (int x in (int[])[-24, 16]) Wastes.Truss(c, V(x, 0), V(x, 204), wide: 10);
        foreach (int y in Landings)
        {
            c.Paint(Box(-34, y - 5, 74, 5), Ramp.Steel, Relief.Strong);
            c.HazardStripes(30, y - 4, 9, 3);
            for (int x = -33; x < 12; x += 9) c.Line(V(x, y), V(x, y + 9), Ramp.Steel, Tone.Base);
            c.Line(V(-33, y + 9), V(12, y + 9), Ramp.Steel, Tone.Lit);
            c.Light(V(-30, y - 7), radius: 1.4f, Ramp.Amber, lightScale: .6f, power: .8f);
        }
        c.Paint(Box(-30, 204, 56, 4), Ramp.Steel, Relief.Strong);
        c.Paint(Slab(V(18, 201), V(18, 207), V(24, 207), V(31, 200), V(25, 195)), Ramp.SteelDark.Brighter(1), Relief.Strong);
        c.Light(V(28.5f, 197), radius: 2.6f, Ramp.Amber, lightScale: 1.2f, power: 1.3f);
        for (int y = 2; y < 168; y += 4) c.Line(V(-6, y), V(0, y), Ramp.SteelLight, Tone.Base);   // rungs
    });
}

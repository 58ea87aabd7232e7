using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Plates of frost that tumble off the rocket's hull: three sizes, the smallest first, in four turns each.</summary>
static class HullFrost
{
    static readonly Ramp Rime = new(0x3C6C9C, 0x84BCE0, 0xCCECFA, 0xFFFFFF);

    /// <summary>Outlines of the plates: x and y in turn, clockwise.</summary>
    static readonly float[][] Plates =
    [
        [-3, -2, -2, 2, 3, 1, 2, -2],
        [-6, -2, -4, 2, 5, 2, 3, -2],
        [-8, -1, -6, 3, 2, 3, 8, 1, 4, -3, -3, -3],
    ];

    public static readonly Sheet Flakes = new("rocket_frost", 18, 18, frames: 12, foot: (9, 9), (c, frame) =>
    {
        var plate = Shapes.Poly(Plates[frame / 4]).Turned(default, frame % 4 * MathF.PI / 4);
        c.Paint(plate, Rime.Brighter(1), Relief.Soft);
    });
}

/*
 * Paints a forklift sunk in sand straight onto the canvas and lists it as a still sheet; parts go
 * on from back to front, so the wheels follow the body, and rust and sand come last.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>Everything that once had wheels or rails, where it stopped.</summary>
static class RoadRelics
{
    public static readonly Sheet[] All =
    [
        Still("forklift", 92, 66, c =>
        {
            foreach (int x in (int[])[24, 30]) c.Paint(Box(x, 4, 3, 58), Ramp.SteelDark, 0, Join.Deep);
            c.Paint(Box(28, 14, 18, 3), Ramp.Steel, 0, Join.Deep);
            c.Paint(Box(31, 17, 14, 13), Ramp.Bark, 0, Join.Deep);
            c.Paint(Slab(V(-40, 8), V(-40, 30), V(-10, 32), V(22, 20), V(22, 8)), Ramp.Hazard, 0, Join.Deep);
            c.Line(V(-30, 30), V(-24, 58), Ramp.SteelDark, 3);
            c.Line(V(14, 24), V(12, 58), Ramp.SteelDark, 3);
            // The roof covers 57 to 60, so it hides the posts' ends at 58.
            c.Paint(Box(-27, 57, 42, 3), Ramp.SteelDark, 1, Join.Deep);
            c.Stripes(-38, 10, 12, 7);
            Wheel(c, -26, 8, 9);
            Wheel(c, 12, 8, 9);
            Rust(c, 81, .34f);
            Sand(c, -46, -38, -4, 7);
        }),
    ];
}

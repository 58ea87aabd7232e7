/*
 * Paints oversized relics straight onto the canvas, without a Piece. Each still has a local On
 * that tilts a form about the origin and shifts it, so its parts can be laid out upright. Calls
 * made directly on the canvas skip that step and need positions that already include the tilt.
 * Wear and then sand come last, so that the sand buries the base.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>Things far too large, and what is left of statues: nobody remembers for whom.</summary>
static class GiantRelics
{
    public static readonly Sheet[] All =
    [
        Still("bolt", 78, 92, c =>
        {
            void On(Form form, int shift = 0) => c.Paint(form.Turned(V(0, 0), .2f).Moved(6, 0), Ramp.Light, shift, Join.Deep);
            On(Drum(-13, 0, 26, 64));
            // Eight slanted ridges, 3 high with gaps of 3, one tone darker; they stick out 2
            // pixels on both sides of the shaft.
            for (int y = 2; y < 48; y += 6) On(Slab(V(-15, y), V(15, y + 3), V(15, y + 6), V(-15, y + 3)), -1);
            On(Drum(-27, 62, 54, 20));
            // These seams bypass On, so they carry the lean themselves: 3 pixels sideways over 18
            // up.
            foreach (int x in (int[])[-11, 11]) c.Seam(V(x - 9, 63), V(x - 12, 81));
            Rust(c, 421, .5f);
            Sand(c, -39, -12, 36, 14);
        }),

        Still("bowlingpin", 70, 120, c =>
        {
            void On(Form form, Ramp ramp) => c.Paint(form.Turned(V(0, 0), -.16f).Moved(-6, 0), ramp, 0, Join.Deep);
            var pin = new Form(V(-22, 0), V(22, 116), p =>
            {
                // Half the width at height t: 13 at the foot, 22 at the belly near t = .3, 19 at
                // .45, then a narrow neck, and a head that is 11.4 at .85 and closes at 1.
                float t = p.Y / 114, half = t < .45f ? 13 + 9 * MathF.Sin(t / .45f * 2.4f) : t < .72f ? float.Lerp(19, 8.6f, Noise.Ease((t - .45f) / .27f)) : 11.4f * MathF.Sqrt(Math.Max(0, 1 - MathF.Pow((t - .85f) / .15f, 2) * (t > .85f ? 1 : .4f)));
                // Null means outside the pin. Inside, the normal bends as on a round column:
                // halfway to the edge it is (.5, .1, .876) before normalizing.
                return t is < 0 or > 1 || MathF.Abs(p.X) > half ? null : Vector3.Normalize(new(p.X / half, .1f, MathF.Sqrt(Math.Max(0, 1 - p.X * p.X / half / half)) + .01f));
            });
            On(pin, Ramp.Ivory);
            // Cut from the upright pin before tilting, so the band follows both outline and lean.
            On(pin.And(Box(-30, 78, 60, 4)), Ramp.Valve);
            On(pin.And(Box(-30, 86, 60, 3)), Ramp.Valve);
            // The live rows, 8 wide from (-14, 60), must stay on this panel.
            c.Paint(Pod(V(-8, 62), 10, 5, 4), Ramp.SteelDark, 0, Join.Deep);
            Cracks(c, 531, V(-4, 40), V(8, 96));
            Sand(c, -35, -16, 32, 11);
        }),
        Live("bowlingpin", -22, 54, 30, 14, (c, f) => c.Stamp(V(-14, 60), f is 2 or 5 ? Ramp.Copper : Ramp.Amber, "33.33.33", "3...3.3.", "33.33.33")),

        Still("tumbler", 76, 96, c =>
        {
            void On(Form form, Ramp ramp, int shift = 0) => c.Paint(form.Turned(V(0, 0), .14f).Moved(2, 0), ramp, shift, Join.Deep);
            On(Ball(V(0, 32), 32), Ramp.Valve);
            On(Ball(V(-27, 44), 7), Ramp.Valve);
            On(Ball(V(27, 44), 7), Ramp.Valve);
            On(Ball(V(0, 70), 21), Ramp.Valve);
            On(Ball(V(2, 69), 14, 13), Ramp.Face, -1);
            // The tilt brings the head's centre to about x -8, so the eyes, painted directly, are
            // moved left.
            foreach (int x in (int[])[-6, 4]) c.Stamp(V(x - 7, 69), Ramp.Hose, "22", "22", "22");
            c.Line(V(-9, 63), V(-4, 62), Ramp.Valve, 2);
            foreach (int y in (int[])[24, 36, 48]) On(Ball(V(2, y), 2.4f), Ramp.Hazard);
            Rust(c, 541, .3f);
            Sand(c, -38, -26, 26, 11);
        }),
        Live("tumbler", -26, 82, 34, 14, (c, f) => Stir.Bird(c, V(-10, 89), f)),
    ];

    /// <summary>Lines that run down from a blow, dark with a light lip.</summary>
    public static void Cracks(Canvas c, int seed, params Vector2[] from)
    {
        // Every crack has six pieces. The hash takes the whole-number part of the start, so equal
        // seeds and starts repeat the same crack.
        foreach (var start in from)
        {
            var at = start;
            for (int i = 0; i < 6; i++)
            {
                // With hashes from 0 to 1, a piece drifts up to 4.5 pixels sideways and drops 2 to
                // 7.
                var next = at + V((Noise.Hash(i, (int)start.X, seed) - .5f) * 9, -2 - Noise.Hash(i, (int)start.Y, seed) * 5);
                c.Seam(at, next);
                at = next;
            }
        }
    }
}

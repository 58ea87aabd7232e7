using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A tram that left its rails long ago. Plants have overgrown it, and one lamp inside still flickers.</summary>
[NotInGame]
static class MegapolisTram
{
    /// <summary>How the tram stands since it left its rails: its tilt in radians, and pixels by which it is raised.</summary>
    const float Lean = -.055f, Rise = 4;

    public static readonly Sheet Sheet = new("wrecked_tram", 172, 88, frames: 18, foot: (86, 4), (c, i) =>
    {
        Hull(c);
        Windows(c, power: MegapolisStreet.Flicker(i + 5));
        Green(c);
    });

    static Vector2 Turn(Vector2 p, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return V(p.X * cos - p.Y * sin, p.X * sin + p.Y * cos);
    }

    /// <summary>A point of the upright tram, where it is now.</summary>
    static Vector2 On(float x, float y) => Turn(V(x, y), Lean) + V(0, Rise);

    static void Part(Canvas c, Form form, Toned ramp, Relief relief = Relief.Soft)
    {
        Vector2[] corners = [On(form.Min.X, form.Min.Y), On(form.Max.X, form.Max.Y), On(form.Min.X, form.Max.Y),
            On(form.Max.X, form.Min.Y)];
        c.Paint(new(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max),
            p => form.NormalAt(Turn(p - V(0, Rise), -Lean))), ramp, relief);
    }

    static void Hull(Canvas c)
    {
        c.Line(On(10, 50), On(-8, 62), Ramp.Steel, Tone.Base);   // the current collector, bent
        c.Line(On(-8, 62), On(14, 72), Ramp.Steel, Tone.Lit);
        c.Line(On(4, 74), On(22, 69), Ramp.Steel, Tone.Lit);
        foreach (var (x, y) in ((int, float)[])[(-54, 1.2f), (-37, 2), (40, 5)])   // wheels
            Part(c, Ball(V(x, y), 6.5f), Ramp.SteelDark, Relief.Strong);
        Part(c, Box(-68, 6, 138, 6), Ramp.SteelDark, Relief.Strong);

        var body = Pod(V(0, 30), 75, 22, boxy: 7);
        Part(c, body, Ramp.Hazard, Relief.Strong);
        Part(c, body.And(Box(-80, 27, 160, 30)), Ramp.Ivory, Relief.None);
        Part(c, body.And(Box(-80, 46, 160, 10)), Ramp.Olive);
        Part(c, Box(-74, 24, 148, 3), Ramp.Red, Relief.None);
        foreach (int x in (int[])[-40, 24]) Part(c, Box(x, 51, 18, 4), Ramp.Olive.Darker(1), Relief.Strong);

        // Rust, a number, a dead headlamp.
        for (int i = 0; i < 16; i++)
        {
            float x = -68 + Noise.Roll(i, 1, seed: 171) * 136;
            c.Line(On(x, 23), On(x, 22 - Noise.Roll(i, 2, seed: 171) * 9), Ramp.Copper, 1 + i % 2);
        }
        c.ToneRows(On(-46, 14), Ramp.Ivory, "333..333", "..3..3.3", "333..3.3", "..3..3.3", "333..333");
        Part(c, Ball(V(70, 18), 3.4f), Ramp.Steel, Relief.Strong);
        Part(c, Ball(V(70.5f, 18), 1.8f), Ramp.Rubber.Darker(1), Relief.None);
    }

    static void Windows(Canvas c, float power)
    {
        for (int i = 0; i < 7; i++)
        {
            float left = -68 + i * 18;
            bool lit = i is 4 or 5 && power > 0;
            if (i == 3) continue;   // the door is there
            Part(c, Box(left, 30, 14, 13), Ramp.Rubber.Darker(1));
            if (lit) Part(c, Box(left + 1, 31, 12, 11), Ramp.WindowLight.Brighter(power > .5f ? 1 : -1), Relief.None);
            // What is left of the pane, and two seats.
            float up = 31 + 9 * Noise.Roll(i, 1, seed: 172), along = left + 8 * Noise.Roll(i, 2, seed: 172) + 5;
            Part(c, Slab(V(left + 1, 31), V(left + 1, up), V(left + 4, 33), V(along, 31)), Ramp.Glass.Brighter(lit ? 1 : 0),
                Relief.None);
            Part(c, Box(left + 2, 31, 4, 5), Ramp.Bark.Brighter(lit ? -1 : -2), Relief.None);
            Part(c, Box(left + 8, 31, 4, 5), Ramp.Bark.Brighter(lit ? -1 : -2), Relief.None);
        }
        foreach (int board in (int[])[32, 38])
            Part(c, Slab(V(37, board + 1), V(37, board + 4), V(57, board + 2), V(57, board - 1)), Ramp.Bark.Brighter(1),
                Relief.Strong);
        Part(c, Box(-15, 9, 17, 34), Ramp.Rubber.Darker(1), Relief.Strong);   // the door: one wing open, one gone
        Part(c, Box(-14, 10, 4, 32), Ramp.Ivory.Darker(1), Relief.Strong);
        Part(c, Box(62, 28, 11, 15), Ramp.Glass.Darker(1));   // the windscreen and its cracks
        foreach (var (x, y) in ((int, int)[])[(67, 42), (72, 37), (63, 31)]) c.Line(On(67, 36), On(x, y), Ramp.Glass, Tone.High);
        if (power > 0) c.Lamps.Add(new(On(20, 36), Ramp.Amber[Tone.Base], Scale: .7f, .8f * power, Halo: 14));
    }

    /// <summary>Moss on the roof; ivy that hangs over the windows.</summary>
    static void Green(Canvas c)
    {
        for (int i = 0; i < 64; i++)
        {
            float x = -70 + Noise.Roll(i, 1, seed: 173) * 64;
            float length = i % 3 == 0 ? 6 + Noise.Roll(i, 2, seed: 173) * 16 * Noise.At(x * .09f, 0, seed: 174) * 1.6f : 2;
            for (int y = 0; y < length; y++)
                c.Dot(On(x, 0).X + MathF.Sin(y * .7f + i) * 1.2f, On(x, 51 - y).Y, Ramp.Leaf,
                    y == 0 ? Tone.High : (y + i) % 3 + 1);
        }
        for (int i = 0; i < 5; i++) Ground.Tuft(c, On(-64 + i * 13, 51), 4 + i % 3 * 2, i, Ramp.Leaf, Tone.Lit);
    }
}

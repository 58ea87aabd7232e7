using static Tarnwel.Art.Form;
using City = Tarnwel.Art.Ramp.City;

namespace Tarnwel.Art;

/// <summary>
/// The machine heart, sunk to its middle at the end of the avenue. Its still body belongs to the far plane;
/// the sheet holds only what shines, and stands on the same spot.
/// </summary>
static class MegapolisHeart
{
    const int Beats = 20;
    static readonly Vector2 Valve = V(-14, 38);

    /// <summary>Two chambers, the large one before the small one.</summary>
    static readonly (Vector2 At, float Rx, float Ry)[] Chambers = [(V(30, 26), 36, 42), (V(-14, 30), 48, 50)];

    /// <summary>The vessels: where they leave a chamber, over what they bend, where they go down into the city.</summary>
    static readonly (Vector2 From, Vector2 Over, Vector2 To, float R)[] Vessels =
        [(V(34, 60), V(66, 112), V(92, 20), 5), (V(-44, 62), V(-82, 104), V(-92, 10), 5), (V(2, 72), V(14, 166), V(70, 78), 8)];

    /// <summary>Slits in the plates: left end and length. The fire behind them is seen as far as a stroke reaches.</summary>
    static readonly (int X, int Y, int Long)[] Louvres =
        [(20, 45, 11), (21, 40, 12), (21, 35, 12), (-55, 30, 9), (-55, 25, 10), (-36, 69, 9), (-8, 74, 11), (44, 50, 9), (50, 24, 11)];

    public static readonly Sheet Pulse = new("megapolis_heart", 300, 170, Beats, (150, 0), Shine);

    static Vector2 Along(int vessel, float t)
    {
        var (from, over, to, _) = Vessels[vessel];
        return Vector2.Lerp(Vector2.Lerp(from, over, t), Vector2.Lerp(over, to, t), t);
    }

    /// <summary>Two strokes, close together, then a long rest.</summary>
    static float Beat(int frame)
    {
        float Stroke(int at, float strength) => strength * MathF.Exp(-MathF.Pow((frame - at) / 2.4f, 2));
        return .25f + Math.Max(Stroke(5, .75f), Stroke(10, .5f));
    }

    /// <summary>Ducts with flanges, two plated chambers, and the dark ring of the valve.</summary>
    public static void Shell(Canvas c, Vector2 foot)
    {
        for (int i = 0; i < Vessels.Length; i++)
        {
            const int parts = 7;
            for (int n = 0; n < parts; n++) c.Paint(Capsule(foot + Along(i, n / (float)parts), foot + Along(i, (n + 1f) / parts), Vessels[i].R), City.Facade, 0, Join.None);
            for (int n = 0; n < parts; n++)
            {
                Vector2 p = foot + Along(i, n / (float)parts), side = Vector2.Normalize(Along(i, (n + 1f) / parts) - Along(i, n / (float)parts)) * (Vessels[i].R + 1.5f);
                c.Paint(Capsule(p + V(-side.Y, side.X), p + V(side.Y, -side.X), 1.4f), City.Facade, 1);
            }
        }
        foreach (var (at, rx, ry) in Chambers)
            c.Paint(Ball(foot + at, rx, ry) with
            {
                At = p =>
                {
                    var d = (p - foot - at) / V(rx, ry);
                    if (d.Length() > 1) return null;
                    // Riveted plates: each is flat, its neighbours lie a little lower.
                    float row = MathF.Floor((d.Y + 1) * 4.5f), turn = MathF.Asin(Math.Clamp(d.X / MathF.Sqrt(Math.Max(.03f, 1 - d.Y * d.Y)), -1, 1)) * 2.6f + row % 2 * .5f + 20;
                    bool gap = turn - MathF.Floor(turn) < .09f || (d.Y + 1) * 4.5f - row < .12f;
                    return gap ? new(.5f, -.8f, 0) : Vector3.Normalize(new((MathF.Floor(turn) - 19.6f) / 4.4f, (row - 4) / 5, .7f));
                },
            }, City.Facade, -1, Join.Deep);
        foreach (var (x, y, wide) in Louvres) c.Paint(Box(foot.X + x - 1, y - 1, wide + 2, 4), City.Facade, -2);
        c.Paint(Ring(foot + Valve, 25, 17), City.Facade, 0, Join.Deep);
        for (int i = 0; i < 12; i++) c.Dot(foot.X + Valve.X + 21.5f * MathF.Cos(i * .5236f), foot.Y + Valve.Y + 21.5f * MathF.Sin(i * .5236f), City.Facade, 0);
        c.Paint(Ball(foot + Valve, 17).Flat(), City.Facade, -2, Join.None);
    }

    static void Shine(Canvas c, int frame)
    {
        float beat = Beat(frame);
        for (int x = -150; x < 150; x++)
            for (int y = 0; y < 170; y++)
            {
                bool shell = Chambers.Any(ch => ((V(x + .5f, y + .5f) - ch.At) / V(ch.Rx, ch.Ry)).Length() < 1);
                float far = shell ? (V(x, y) - Valve).Length() / 44 + .2f : V((x - Valve.X) / 1.25f, y - Valve.Y).Length() / (78 + beat * 34);
                int tone = (int)(Dither.Step(x + 150, y, Math.Clamp((1 - far) * (.5f + beat * .7f), 0, 1), 4) * 4 + .5f);
                if (tone > 0) c.Dot(x, y, City.Pulse, tone);
            }

        foreach (var (x, y, wide) in Louvres)
            for (int i = 0; i < wide * 2; i++) c.Dot(x + i % wide, y + i / wide, City.Ember, Math.Clamp((int)(beat * 4.4f - (V(x, y) - Valve).Length() / 30) - 1 + i / wide, 0, 3));

        // The valve: blades before the fire, opening with each stroke.
        for (int ring = 0; ring < 4; ring++) c.Paint(Ball(Valve, (17 - ring * 4) * (.55f + .45f * beat)).Flat(), City.Ember, ring - 2 + (beat > .6f ? 1 : 0), Join.None);
        for (int i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7 + beat * .8f);
            c.Line(Valve + V(cos, sin) * (5 + beat * 3), Valve + V(cos - sin * .5f, sin + cos * .5f) * 15, City.Ember, 0);
        }

        c.Lamps.Add(new(Valve, City.Ember[Ramp.Lit], 1.3f, .6f * beat));   // orange light, but a red halo
        c.Lamps.Add(new(Valve, City.Ember[Ramp.Base], .1f, 0, 20 + 14 * beat));

        // What it drives through its vessels.
        for (int i = 0; i < Vessels.Length; i++)
            for (int n = 0; n < 4; n++)
            {
                var p = Along(i, (frame / (float)Beats + n) / 4);
                c.Stamp(p - V(1, 1), City.Ember, ".2.", "232", ".2.");
            }
    }
}

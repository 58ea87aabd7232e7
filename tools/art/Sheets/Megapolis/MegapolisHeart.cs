using static Tarnwel.Art.Form;
using City = Tarnwel.Art.MegapolisRamps;

namespace Tarnwel.Art;

/// <summary>
/// The machine heart, sunk to its middle. Far away it stands at the end of the avenue, as a part of the far plane; near it closes
/// the map, on a sheet of its own (End). The Pulse sheets hold only what shines, and are drawn over it.
/// </summary>
static class MegapolisHeart
{
    /// <summary>Frames of one beat.</summary>
    const int BeatFrames = 20;
    static readonly Vector2 Valve = V(-14, 38);

    /// <summary>Two chambers, the large one in front of the small one.</summary>
    static readonly (Vector2 At, float Rx, float Ry)[] Chambers = [(V(30, 26), 36, 42), (V(-14, 30), 48, 50)];

    /// <summary>The vessels: where each leaves its chamber, the point it bends towards, and where it enters the city.</summary>
    static readonly (Vector2 From, Vector2 Over, Vector2 To, float R)[] Vessels =
        [(V(34, 60), V(66, 112), V(92, 20), 5), (V(-44, 62), V(-82, 104), V(-92, 10), 5), (V(2, 72), V(14, 166), V(70, 78), 8)];

    /// <summary>Slits in the plates: left end and length. The fire behind them is seen as far as a stroke reaches.</summary>
    static readonly (int X, int Y, int Long)[] Louvres =
        [(20, 45, 11), (21, 40, 12), (21, 35, 12), (-55, 30, 9), (-55, 25, 10), (-36, 69, 9), (-8, 74, 11), (44, 50, 9),
            (50, 24, 11)];

    /// <summary>Size of the near heart, as a multiple of the far one's.</summary>
    const float Near = 1.7f;
    const int NearWide = 510, NearHigh = 289;

    /// <summary>The far heart's beat. In the game that heart stands still.</summary>
    [NotInGame]
    public static readonly Sheet Pulse = new("megapolis_heart", 300, 170, BeatFrames, foot: (150, 0),
        (c, frame) => Shine(c, frame, 1));

    /// <summary>The two halves of the near heart's beat, and that heart itself, with the ruins around it.</summary>
    public static readonly Sheet
        PulseA = new("edge_heart_pulse_a_r", NearWide, NearHigh, BeatFrames / 2, foot: (NearWide / 2, 0),
            (c, frame) => Shine(c, frame, Near)),
        PulseB = new("edge_heart_pulse_b_r", NearWide, NearHigh, BeatFrames / 2, foot: (NearWide / 2, 0),
            (c, frame) => Shine(c, frame + BeatFrames / 2, Near)),
        End = new("edge_heart_r", 764, 290, frames: 1, foot: (382, 0), (c, _) => MapEnd(c));

    /// <summary>Paints the near heart between the towers and the rubble that it has pulled down around itself.</summary>
    static void MapEnd(Canvas c)
    {
        var grain = new Grain(Bay: 6, Storey: 8);
        (int Left, int Wide, int High, int Seed)[] towers =
            [(-236, 54, 120, 91), (-286, 44, 70, 92), (150, 62, 190, 93), (214, 76, 256, 94), (284, 100, 284, 95)];
        foreach (var (left, wide, high, seed) in towers) MegapolisTowers.Pair(c, left, grain, seed, wide, high, off: 6);
        Shell(c, default, Near);
        for (int i = 0; i < 150; i++)
        {
            float x = Noise.Roll(i, 1, seed: 307) * 750 - 368, high = 4 + 34 * Noise.Ease(Math.Clamp((x + 330) / 120, 0, 1));
            MegapolisGround.Chunk(c, V(x, (1 - i / 150f) * high), 4 + Noise.Roll(i, 2, seed: 307) * 6,
                i % 4 == 0 ? City.Brick : City.Concrete, brighter: 0);
        }
    }

    /// <summary>Returns which way the surface faces on a ball of radius 1 covered with flat plates; null beside it.</summary>
    static Vector3? Plated(Vector2 d)
    {
        if (d.Length() > 1) return null;
        float row = MathF.Floor((d.Y + 1) * 4.5f), across = d.X / MathF.Sqrt(Math.Max(.03f, 1 - d.Y * d.Y));
        // The whole part is the number of the plate in its row, the fraction is the place on that plate.
        float plate = MathF.Asin(Math.Clamp(across, -1, 1)) * 2.6f + row % 2 * .5f + 20;
        bool gap = plate - MathF.Floor(plate) < .09f || (d.Y + 1) * 4.5f - row < .12f;
        return gap ? new(.5f, -.8f, 0) : Vector3.Normalize(new((MathF.Floor(plate) - 19.6f) / 4.4f, (row - 4) / 5, .7f));
    }

    /// <summary>Where a vessel runs: t is 0 at its beginning and 1 at its end.</summary>
    static Vector2 Along(int vessel, float t)
    {
        var (from, over, to, _) = Vessels[vessel];
        return Vector2.Lerp(Vector2.Lerp(from, over, t), Vector2.Lerp(over, to, t), t);
    }

    /// <summary>How strongly the heart glows: .25 at rest, up to 1 in two strokes close together.</summary>
    static float Beat(int frame)
    {
        float Stroke(int at, float strength) => strength * MathF.Exp(-MathF.Pow((frame - at) / 2.4f, 2));
        return .25f + Math.Max(Stroke(5, .75f), Stroke(10, .5f));
    }

    /// <summary>Ducts with flanges, two plated chambers, and the dark ring of the valve.</summary>
    /// <param name="k">Size of the heart, as a multiple of the far one's.</param>
    public static void Shell(Canvas c, Vector2 foot, float k = 1)
    {
        for (int i = 0; i < Vessels.Length; i++)
        {
            const int parts = 7;
            Vector2[] way = [.. Enumerable.Range(0, parts + 1).Select(n => Along(i, n / (float)parts))];
            float r = k * Vessels[i].R;
            for (int n = 0; n < parts; n++)
                c.Paint(Capsule(foot + k * way[n], foot + k * way[n + 1], r), City.Facade, Relief.None);
            for (int n = 0; n < parts; n++)
            {
                Vector2 flange = foot + k * way[n], side = Vector2.Normalize(way[n + 1] - way[n]) * (r + 1.5f);
                c.Paint(Capsule(flange + V(-side.Y, side.X), flange + V(side.Y, -side.X), 1.4f), City.Facade.Brighter(1));
            }
        }
        foreach (var (at, rx, ry) in Chambers)
            c.Paint(Ball(foot + k * at, k * rx, k * ry) with { NormalAt = p => Plated(((p - foot) / k - at) / V(rx, ry)) },
                City.Facade.Darker(1), Relief.Strong);
        foreach (var (x, y, wide) in Louvres)
            c.Paint(Box(foot.X + k * x - 1, foot.Y + k * y - 1, k * wide + 2, 2 * k + 2), City.Facade.Darker(2));
        var valve = foot + k * Valve;
        c.Paint(Ring(valve, 25 * k, 17 * k), City.Facade, Relief.Strong);
        // Bolts around the ring, every 30 degrees.
        for (int i = 0; i < 12; i++)
            c.Dot(valve.X + 21.5f * k * MathF.Cos(i * .5236f), valve.Y + 21.5f * k * MathF.Sin(i * .5236f), City.Facade,
                Tone.Outline);
        c.Paint(Ball(valve, 17 * k).Flat(), City.Facade.Darker(2), Relief.None);
    }

    /// <summary>Paints what shines on the heart in a frame of its beat.</summary>
    /// <param name="k">Size of the heart, as a multiple of the far one's.</param>
    static void Shine(Canvas c, int frame, float k)
    {
        float beat = Beat(frame);
        Vector2 valve = k * Valve;
        int half = c.Width / 2;
        // The glow around the valve: on the chambers' plates, and in the air beside them.
        for (int px = -half; px < half; px++)
            for (int py = 0; py < c.Height; py++)
            {
                float x = px / k, y = py / k;
                bool shell = Chambers.Any(ch => ((V(x + .5f, y + .5f) - ch.At) / V(ch.Rx, ch.Ry)).Length() < 1);
                float far = shell ? (V(x, y) - Valve).Length() / 44 + .2f
                    : V((x - Valve.X) / 1.25f, y - Valve.Y).Length() / (78 + beat * 34);
                int tone = (int)(Dither.Step(px + half, py, Math.Clamp((1 - far) * (.5f + beat * .7f), 0, 1), steps: 4) * 4
                    + .5f);
                if (tone > 0) c.Dot(px, py, City.Pulse, tone);
            }

        foreach (var (x, y, wide) in Louvres)
        {
            int fire = (int)(beat * 4.4f - (V(x, y) - Valve).Length() / 30) - 1;
            for (int row = 0; row < (int)(2 * k); row++)
                for (int column = 0; column < (int)(wide * k); column++)
                    c.Dot(x * k + column, y * k + row, City.Ember, Math.Clamp(fire + (int)(row / k), 0, 3));
        }

        // The valve: blades in front of the fire, opening with each stroke.
        for (int ring = 0; ring < 4; ring++)
        {
            var fire = Ball(valve, k * (17 - ring * 4) * (.55f + .45f * beat));
            c.Paint(fire.Flat(), City.Ember.Brighter(ring - (beat > .6f ? 1 : 2)), Relief.None);
        }
        for (int i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7 + beat * .8f);
            c.Line(valve + V(cos, sin) * k * (5 + beat * 3), valve + V(cos - sin * .5f, sin + cos * .5f) * k * 15, City.Ember,
                Tone.Outline);
        }

        c.Lamps.Add(new(valve, City.Ember[Tone.Lit], 1.3f * k, .6f * beat));   // orange light, but a red halo
        c.Lamps.Add(new(valve, City.Ember[Tone.Base], Scale: .1f, Power: 0, (20 + 14 * beat) * k));

        // The sparks that the heart pumps through its vessels.
        for (int i = 0; i < Vessels.Length; i++)
            for (int n = 0; n < 4; n++)
                c.ToneRows(k * Along(i, (frame / (float)BeatFrames + n) / 4) - V(1, 1), City.Ember, ".2.", "232", ".2.");
    }
}

using static Tarnwel.Art.Form;
using static Tarnwel.Art.HeavensRamps;

namespace Tarnwel.Art;

/// <summary>The ringed planet that hangs in the sky, and the old home planet, which crosses the night with its moons.</summary>
static class Heavens
{
    /// <summary>Radius of the ringed planet and of the home planet.</summary>
    const float Ringed = 27, Home = 13;

    /// <summary>Where the light on the home planet comes from.</summary>
    static readonly Vector3 Sun = Vector3.Normalize(new(-.62f, .5f, .6f));

    public static readonly Sheet
        Saturn = new("saturn", 124, 64, frames: 1, foot: (62, 22), (c, _) => RingedPlanet(c, V(0, 10)), outlined: false),
        Planet = new("planet_spin", 64, 36, frames: 48, foot: (32, 0), (c, frame) => HomePlanet(c, V(0, 18), turn: frame / 48f),
            outlined: false);

    /// <summary>A pale planet whose dark side melts into the sky. Its ring passes in front of it and behind it.</summary>
    static void RingedPlanet(Canvas c, Vector2 at)
    {
        for (int y = -32; y < 32; y++)
            for (int x = -62; x < 62; x++)
            {
                // Along the ring, and down across it.
                float u = x * .95f - y * .31f, v = -y * .95f - x * .31f;
                bool ball = V(u, v).Length() < Ringed;
                float bright = ball ? BandBrightness(u, v, Ringed, x + 64, 64 - y) : 0;
                float far = V(u, v * 5).Length() / Ringed;
                bool ring = far is > 1.3f and < 2.15f and not (>= 1.74f and <= 1.82f);
                if (ring && (v > 0 || !ball)) bright = Math.Max(bright, far > 1.8f ? .7f : 1.1f);
                if (bright > 0) c.Dot(at.X + x, at.Y + y, Pale[Math.Clamp((int)(bright / MaxBright * 23), 0, 23)], Tone.Base);
            }
    }

    const float MaxBright = 1.38f;

    /// <summary>
    /// How bright a ball with dark bands is at a point, counted from its middle along its bands and down across them: from .3 to
    /// about MaxBright.
    /// </summary>
    /// <param name="x">Column of the pixel; with y, its row, it is only there for the dithering.</param>
    public static float BandBrightness(float u, float v, float radius, int x, int y)
    {
        float off = V(u, v).Length() / radius, light = (-u * .85f + v * .5f) / radius + .3f * MathF.Sqrt(1 - off * off);
        float band = light <= .05f ? 0 : (int)(v + 40) % 11 is 3 or 4 or 7 ? .1f : MathF.Abs(v + 3) < 1.5f ? .22f : 0;
        return .3f + 1.5f * Math.Max(0, Dither.Step(x, y, Math.Clamp(light * 1.3f + .1f, 0, .72f), steps: 4) - band);
    }

    /// <summary>The home planet. It turns once while its moons go around it once and twice.</summary>
    static void HomePlanet(Canvas c, Vector2 at, float turn)
    {
        // Way: half the width and half the height of a moon's orbit; a height below 0 tilts it the other way. Turn: rounds done.
        var moons = ((Vector2 Way, float Size, float Turn)[])[(V(28, 5), 2.6f, turn), (V(20, -7), 1.5f, turn * 2 + .3f)];
        foreach (bool inFront in (bool[])[false, true])
        {
            if (inFront) Globe(c, at, turn);
            foreach (var (way, size, angle) in moons)
            {
                var (sin, cos) = MathF.SinCos(angle * MathF.Tau);
                if (sin < 0 == inFront)
                    c.Paint(Ball(at + V(cos * way.X, sin * Math.Abs(way.Y) + cos * way.Y * .6f), size), Moon, Relief.None);
            }
        }
    }

    static void Globe(Canvas c, Vector2 at, float turn)
    {
        // Hills of noise around the globe.
        const int hills = 9;
        for (int y = -14; y < 14; y++)
            for (int x = -14; x < 14; x++)
            {
                var p = V(x + .5f, y + .5f) / Home;
                if (p.LengthSquared() >= 1) continue;
                var facing = new Vector3(p, MathF.Sqrt(1 - p.LengthSquared()));
                float light = Vector3.Dot(facing, Sun), around = (MathF.Atan2(facing.X, facing.Z) / MathF.Tau + 1 - turn) * hills;
                // Land and clouds are noise that closes on itself after one turn.
                float land = Noise.At(around, p.Y * 2.4f, seed: 71, period: hills) * .7f
                    + Noise.At(around * 3, p.Y * 6, seed: 72, period: hills * 3) * .3f;
                float cloud = Noise.At(around * 2, p.Y * 7 + 20, seed: 73, period: hills * 2);
                int tone = Tone.Shadow + (int)MathF.Round(3
                    * Dither.Step(x + 16, y + 16, Math.Clamp(light * 1.1f + .05f, 0, 1), steps: 3));
                c.Dot(at.X + x, at.Y + y, cloud > .72f || MathF.Abs(p.Y) > .88f ? Cloud : land > .55f ? Land : Ocean, tone);
            }
    }
}

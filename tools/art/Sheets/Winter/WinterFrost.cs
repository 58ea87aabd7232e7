using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>What winter does to things: it lays snow on them, hangs ice from them, and makes their breath seen.</summary>
static class WinterFrost
{
    /// <summary>
    /// A soft load of snow on a line from left to right: rounded ends, a lumpy top, a blue belly that hangs over a little.
    /// </summary>
    /// <param name="thick">Height of the load in pixels.</param>
    public static void LaySnow(Canvas c, Vector2 a, Vector2 b, float thick, int seed = 0, Relief relief = Relief.Soft) =>
        LaySnow(c, a.X, b.X, x => float.Lerp(a.Y, b.Y, (x - a.X) / (b.X - a.X)), thick, seed, relief);

    /// <summary>Paints a load of snow on anything. rest: returns the height of what lies below.</summary>
    public static void LaySnow(Canvas c, float left, float right, Func<float, float> rest, float thick, int seed = 0,
        Relief relief = Relief.Soft)
    {
        float Swell(float x) => MathF.Sqrt(Math.Max(0, 1 - MathF.Pow(MathF.Abs((x - left) / (right - left) * 2 - 1), 3)));
        float Top(float x) => rest(x) + thick * Swell(x) * (.7f + .6f * Noise.At(x * .13f, 0, seed));
        float Low(float x) => rest(x) - Swell(x) * 3 * Noise.At(x * .27f, 1, seed);
        var tops = Enumerable.Range((int)left, (int)(right - left) + 1).Select(x => rest(x)).ToArray();
        c.Paint(new(V(left, tops.Min() - 3), V(right, tops.Max() + thick * 1.3f), p =>
        {
            float top = Top(p.X), low = Low(p.X);
            if (p.Y > top || p.Y < low) return null;
            return Vector3.Normalize(new((Top(p.X - 1) - Top(p.X + 1)) * .4f, (p.Y - low) / (top - low) * 1.5f - .5f, .7f));
        }), Snow.Brighter(1), relief);
    }

    /// <summary>Paints a load of snow on the upper side of a form.</summary>
    public static void LaySnow(Canvas c, Form on, float left, float right, float thick, int seed)
    {
        LaySnow(c, left, right, Top, thick, seed);
        float Top(float x)
        {
            float y = on.Max.Y;
            while (y > on.Min.Y && on.NormalAt(V(x, y)) == null) y--;
            return y;
        }
    }

    /// <summary>
    /// A drift on the ground: it rises slowly, ends steeply after its lip, and goes on below the ground line, so that nothing
    /// parts it from the snow there.
    /// </summary>
    /// <param name="lip">Share of the way from left to right at which the drift is highest.</param>
    public static void Heap(Canvas c, float left, float right, float height, int seed = 0, float lip = .62f)
    {
        float Top(float x)
        {
            float t = Math.Clamp((x - left) / (right - left), 0, 1), rise = Noise.Ease(t < lip ? t / lip : (1 - t) / (1 - lip));
            return height * rise * (.75f + .5f * Noise.At(x * .09f, 0, seed));
        }
        if (c.Thawed) Moor(c, x => x < left || x > right ? -8 : Math.Min(Top(x) * .6f, 12), (int)left, (int)right, seed);
        else c.Paint(new(V(left, -8), V(right, height * 1.3f), p =>
        {
            float deep = Top(p.X) - p.Y;
            return deep < 0 ? null : Vector3.Normalize(new((Top(p.X - 2) - Top(p.X + 2)) * .35f, .8f - deep * .11f, .7f));
        }), Snow.Brighter(1), Relief.Strong);
    }

    /// <summary>
    /// The land that a thaw lays bare: wet earth in long streaks, and the first grass on its crests and in patches.
    /// </summary>
    /// <param name="top">Returns the height of the land at x.</param>
    /// <param name="low">Height of its lowest row.</param>
    public static void Moor(Canvas c, Func<float, float> top, int left, int right, int seed, int low = -8)
    {
        for (int x = left; x < right; x++)
        {
            float high = top(x + .5f), slope = top(x + 4) - top(x - 4);
            // How deep the roots of the grass go here.
            float grass = 14 * (Noise.At(x * .045f, 0, seed + 70) - .3f) + slope * .25f;
            for (int y = low; y < high; y++)
            {
                float deep = high - y, streak = Noise.At((x + deep * 2) * .05f, deep * .35f, seed + 71);
                bool tuft = deep > 5 && Noise.At(x * .09f, deep * .22f, seed + 72) > .7f;
                if (deep < grass) c.Dot(x, y, Sprout, deep < 1.2f ? Tone.High : deep < grass * .6f ? Tone.Lit : Tone.Base);
                else if (tuft) c.Dot(x, y, Sprout, streak > .5f ? Tone.Base : Tone.Shadow);
                else c.Dot(x, y, Mud, deep < 1.2f || streak > .66f ? Tone.Lit : streak > .36f ? Tone.Base : Tone.Shadow);
            }
        }
    }

    /// <summary>A row of icicles below an edge or a hanging line, none like the next.</summary>
    public static void Icicles(Canvas c, Vector2 a, Vector2 b, float length, int seed, float sag = 0)
    {
        int n = (int)(b.X - a.X);
        for (int i = 0; i < n; i += 2 + (int)(Noise.Roll(i, 1, seed) * 3))
        {
            float l = length * (.25f + .75f * Noise.Roll(i, 2, seed) * Noise.Roll(i, 3, seed) * 1.6f);
            float t = i / (float)n;
            var at = Vector2.Lerp(a, b, t) - V(0, sag * 4 * t * (1 - t));
            for (int y = 0; y < l; y++)
            {
                c.Dot(at.X, at.Y - y, Ice, y > l - 2 ? Tone.Base : Tone.High);
                if (y < l * .5f) c.Dot(at.X + 1, at.Y - y, Ice, Tone.Lit);
            }
        }
    }

    /// <summary>
    /// How high the snow lies when the wind has blown it into waves: a long slope to windward, a sharp lip. Repeats with the
    /// tile.
    /// </summary>
    /// <param name="height">Average height of the snow in pixels.</param>
    /// <param name="swing">Pixels from a trough to a crest, on average.</param>
    /// <param name="waves">Number of waves on a tile.</param>
    public static Func<float, float> Waves(int wide, float height, float swing, int waves, int seed) => x =>
    {
        float at = x * waves / wide + Noise.At(x * waves / wide, 3, seed, waves) * .6f, t = at - MathF.Floor(at);
        float lip = t < .78f ? Noise.Ease(t / .78f) : 1 - Noise.Ease((t - .78f) / .22f);
        float uneven = Noise.At(x * (waves - 1) / wide, 2, seed, waves - 1) - .5f;
        return height + swing * (lip - .5f) * (.5f + Noise.At(at, 1, seed, waves)) + uneven * swing;
    };

    /// <summary>Snow over the whole width of a tile, darker in the lee of its waves.</summary>
    /// <param name="ramp">What lies there instead of snow, such as the desert's sand; null for snow.</param>
    public static void Drifts(Canvas c, Func<float, float> top, Ramp? ramp = null, int brighter = 1)
    {
        if (c.Thawed && ramp is null) Moor(c, top, 0, c.Width, seed: 0, low: 0);
        else c.Paint(new(V(0, 0), V(c.Width, c.Height), p =>
        {
            float deep = top(p.X) - p.Y, x = p.X + deep * 2.2f;
            return deep < 0 ? null : Vector3.Normalize(new((top(x - 4) - top(x + 4)) * .22f, .75f - deep * .045f, .7f));
        }), (ramp ?? Snow).Brighter(brighter), Relief.None);
    }

    /// <summary>Warm breath in cold air: puffs that rise, grow and come apart.</summary>
    /// <param name="way">Pixels by which a puff has moved when it comes apart.</param>
    /// <param name="moment">From 0 to 1. At 1 each puff is where the next older one was at 0.</param>
    public static void Steam(Canvas c, Vector2 from, Vector2 way, float size, float moment, int puffs = 4)
    {
        for (int i = puffs - 1; i >= 0; i--)
        {
            float age = (i + moment) / puffs, r = size * (.3f + .7f * MathF.Sqrt(age));
            var at = from + way * V(age * age, age) + V(MathF.Sin(age * 7) * size * .3f, 0);
            c.Paint(Ball(at, r) with
            {
                NormalAt = p =>
                {
                    var d = (p - at) / r;
                    float torn = Noise.At(d.X * 2.2f + 9, d.Y * 2.2f + 9, seed: 95);
                    return d.Length() > 1.05f - torn * .4f || torn < age * 1.15f - .42f ? null : Vector3.Normalize(new(d, .8f));
                },
            }, WinterRamps.Steam.Brighter(1), Relief.None);
        }
    }

    /// <summary>Returns the form on a slope, which rises by this many pixels for each one to the right.</summary>
    public static Form Sloped(this Form form, float rise) => new(
        form.Min + V(0, Math.Min(form.Min.X * rise, form.Max.X * rise)),
        form.Max + V(0, Math.Max(form.Min.X * rise, form.Max.X * rise)),
        p => form.NormalAt(p - V(0, MathF.Round(p.X * rise))));

    /// <summary>A flat form whose outline runs smoothly through all points.</summary>
    public static Form SmoothForm(params Vector2[] points)
    {
        int n = points.Length;
        return Slab([.. Enumerable.Range(0, n * 8).Select(i =>
        {
            Vector2 a = points[(i / 8 + n - 1) % n], b = points[i / 8], c = points[(i / 8 + 1) % n], d = points[(i / 8 + 2) % n];
            float t = i % 8 / 8f;
            return .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
        })]);
    }
}

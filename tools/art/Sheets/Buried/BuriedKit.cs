namespace Tarnwel.Art;

/// <summary>A thing in the ground. Paint counts y from the ground line, so the thing lies below 0.</summary>
/// <param name="Opacity">From 0, where it can't be told from the soil, to 1.</param>
/// <param name="Crumbled">The share of it that has crumbled away.</param>
readonly record struct Find(float Opacity, float Crumbled, Action<Canvas> Paint);

/// <summary>
/// What lies buried in a land, a frame for each find. The game lays the finds along the cut through the ground, some of them
/// mirrored, so each must look right either way round.
/// </summary>
static class BuriedKit
{
    const int Wide = 176, Deep = 112;

    /// <summary>Opacity of a stained find: the layers hardly show through it.</summary>
    const float SOLID = .94f;

    public static Sheet Finds(string biome, params Find[] finds) =>
        new("buried_" + biome, Wide, Deep, finds.Length, foot: (Wide / 2, Deep), (c, frame) =>
        {
            finds[frame].Paint(c);
            Settle(c, finds[frame], frame);
        }, outlined: false);

    /// <summary>Makes a find nearly opaque and stains it with the soil instead: the more, the lower its opacity was.</summary>
    /// <param name="soil">The soil at a height; the ground line is at 0.</param>
    public static Find Stained(Find find, Func<int, Ramp> soil)
    {
        int coats = find.Opacity < .6f ? 3 : find.Opacity < .8f ? 2 : find.Opacity < .9f ? 1 : 0;
        return find with { Opacity = SOLID, Paint = c =>
        {
            find.Paint(c);
            for (int i = 0; i < coats; i++) c.Repaint((_, y, ramp) => ramp.Kind == Kind.Lit ? ramp.Stained(soil(y)) : ramp);
        } };
    }

    /// <summary>Time takes a part of it, and the soil's colour comes through the rest.</summary>
    static void Settle(Canvas c, Find find, int seed)
    {
        var films = new Dictionary<Ramp, Ramp>();
        c.Repaint((x, y, ramp) =>
        {
            float crumbs = Noise.At(x * .06f + 40, y * .08f + 40, seed + 300) * .8f
                + Noise.At(x * .4f + 90, y * .4f + 90, seed) * .2f;
            if (crumbs < NoiseBelow(find.Crumbled)) return null;
            if (ramp.Kind != Kind.Lit) return ramp;
            if (!films.TryGetValue(ramp, out var film)) films[ramp] = film = ramp.Film(ramp.Opacity * find.Opacity);
            return film;
        });

        // The value below which about this share of the noise lies. Noise keeps to the middle: a third of it lies below .4.
        static float NoiseBelow(float share) => share <= 0 ? 0 : .25f + .45f * share;
    }

    /// <summary>A bed of something else between the layers, thin at both ends.</summary>
    /// <param name="deep">Pixels from the ground line down to the ends.</param>
    /// <param name="half">Half the length in pixels.</param>
    /// <param name="sag">Pixels by which the middle lies lower than the ends.</param>
    public static void BuriedLayer(Canvas c, float deep, float half, float thick, float sag, int seed, Ramp ramp, int tone)
    {
        for (float x = -half; x < half; x++)
        {
            float t = x / half, body = thick * MathF.Sqrt(1 - t * t) * (.7f + .6f * Noise.At(x * .05f + 40, 0, seed));
            float top = -deep - sag * (1 - t * t) + MathF.Floor(Noise.At(x * .09f + 40, 1, seed) * 3);
            for (float y = 0; y < body; y++)
            {
                bool vein = Noise.At(x * .05f + 40, y * .5f, seed + 1) > .66f;
                c.Dot(x, top - y, ramp, y < 1 ? tone + 1 : y > body - 1.5f ? tone - 1 : vein ? tone + 1 : tone);
            }
        }
    }

    /// <summary>A root or a crack: it wanders down from a point, grows thinner and forks.</summary>
    /// <param name="way">Direction in radians; -1.57 leads straight down.</param>
    /// <param name="forks">About how many branches it has; each of those has two fewer.</param>
    public static void ForkingLine(Canvas c, Vector2 at, float way, float length, float thick, int seed, Ramp ramp, int tone,
        int forks = 3)
    {
        float first = way;
        int steps = (int)length;
        for (int i = 0; i < steps; i++)
        {
            float rest = 1 - i / length, half = thick * rest / 2;
            way = first + (Noise.At(i * .11f + 40, seed, seed: 301) - .5f) * 2.4f;
            at += Form.Toward(way);
            for (float x = -half; x <= half; x++)
                c.Dot(at.X + x, at.Y, ramp, x < -half + 1 ? tone + 1 : x > half - 1 ? tone - 1 : tone);
            if (forks > 0 && i > 4 && i % Math.Max(5, steps / (forks + 1)) == 0)
                ForkingLine(c, at, way: first + (i / 5 % 2 == 0 ? .9f : -.9f), length * rest * .6f, thick * rest * .7f,
                    seed * 3 + i, ramp, tone, forks - 2);
        }
    }

    /// <summary>A hollow with water in it.</summary>
    public static void Pool(Canvas c, Vector2 at, float half, float deep, Ramp rock, Ramp water)
    {
        for (float x = -half; x < half; x++)
        {
            float t = x / half, high = deep * MathF.Sqrt(1 - t * t), roof = high + Noise.At(x * .2f + 40, 0, seed: 313) * 4;
            for (float y = -high; y < roof; y++)
                if (y > -1) c.Dot(at.X + x, at.Y + y, rock, y > roof - 1.5f ? Tone.Outline : Tone.Shadow);
                else c.Dot(at.X + x, at.Y + y, water,
                    y > -2 ? Tone.Lit : Noise.At(x * .12f + 40, y * .7f + 40, seed: 314) > .6f ? Tone.Base : Tone.Shadow);
        }
    }

    /// <summary>A fish that became stone: skull, backbone and what stood out from it.</summary>
    public static void FishBones(Canvas c, Vector2 at, float length, Toned ramp)
    {
        int bones = (int)(length / 5);
        for (int i = 1; i < bones; i++)
        {
            float high = length * .22f * MathF.Sin(MathF.PI * (.25f + .7f * i / bones)) + 1;
            var root = at + Form.V(length * .35f - i * 5, 0);
            foreach (int side in (int[])[-1, 1]) c.Line(root, root + Form.V(-3, high * side), ramp.Ramp, 3 + (int)ramp.Bright);
        }
        c.Paint(Form.Capsule(at + Form.V(length * .35f, 0), at - Form.V(length * .62f, 0), 1.3f, .8f), ramp);
        c.Paint(Form.Pod(at + Form.V(length * .43f, 0), length * .14f, length * .12f, boxy: 2.4f), ramp);
        c.Paint(Form.Ball(at + Form.V(length * .46f, 2), 1.5f), ramp.Darker(3));
        foreach (int side in (int[])[-1, 1])
            c.Paint(Form.Horn(at - Form.V(length * .6f, 0), at - Form.V(length * .68f, -4 * side),
                at - Form.V(length * .78f, -length * .16f * side), 1.4f, .7f), ramp);
    }
}

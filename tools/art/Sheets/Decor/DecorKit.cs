using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What the small things on the ground are made of. Only low ones stand in front of the walkers, see GroundDecor.LOW. A strip of
/// frames is one gust that runs through the stalks from the root up.
/// </summary>
static class DecorKit
{
    /// <summary>Frames of one gust (GroundDecor.SWAY_FRAMES).</summary>
    const int Gust = 16;

    public static Sheet Still(string name, int wide, int high, Action<Canvas> paint) =>
        new("decor_" + name, wide, high, frames: 1, foot: (wide / 2, 0), (c, _) => paint(c), outlined: false);

    public static Sheet Swaying(string name, int wide, int high, int seed, Action<MeadowPen> plant) =>
        new("decor_" + name, wide, high, Gust, foot: (wide / 2, 0),
            (c, frame) => plant(new(c, seed, frame * MathF.Tau / Gust, Wilt: null)), outlined: false);

    /// <summary>A mound that the wind blew together: it rises slowly on the left and drops steeply on the right.</summary>
    public static void Mound(Canvas c, float half, float high, int seed, Ramp ramp, float x = 0)
    {
        // Shares of the mound's width that rise to the crest, and that drop behind it.
        const float Rise = .62f, Drop = .38f;
        for (int i = (int)-half; i < half; i++)
        {
            float t = (i + half) / (2 * half), lee = (1 - t) / Drop;
            float top = high * Noise.Ease(t < Rise ? t / Rise : lee) * (.8f + .4f * Noise.At(i * .3f, 0, seed));
            for (int y = 0; y < top; y++)
                c.Dot(x + i, y, ramp, y > top - 1.5f ? Tone.High : t > .66f ? Tone.Base : y < 2 ? Tone.Base : Tone.Lit);
        }
    }

    /// <summary>Stones with a lit crown, each a little behind the next.</summary>
    public static void Stones(Canvas c, Ramp ramp, int seed, params (float X, float Size)[] stones)
    {
        foreach (var (x, size) in stones) Cave.Boulder(c, V(x, size * .4f), size * 1.35f, size, seed + (int)x, ramp);
    }

    /// <summary>A tall stalk with a head of its own, painted where the stalk ends.</summary>
    /// <param name="number">Stalks with different numbers sway differently.</param>
    public static void Stalk(this MeadowPen pen, int number, float x, float high, float lean, Ramp ramp, Ramp head,
        params string[] rows) =>
        pen.Head(pen.Blade(number, V(x, 0), length: high, lean: lean * .5f, curl: lean, ramp)[^1], head, ramp, rows);

    /// <summary>A stalk whose upper part is an ear.</summary>
    /// <param name="length">Pixels of the stalk that the ear covers, from the tip down.</param>
    public static void GrassEar(this MeadowPen pen, int number, float x, float high, float lean, Ramp ramp, Ramp ear, int length)
    {
        var way = pen.Blade(number, V(x, 0), length: high, lean: lean * .4f, curl: lean, ramp);
        for (int i = Math.Max(0, way.Length - length); i < way.Length - 1; i++)
        {
            pen.Dot(way[i], ear, Tone.Lit);
            pen.Dot(way[i] + V(1, 0), ear, Tone.Shadow);
            if (i % 2 == 0) pen.Dot(way[i] - V(1, 0), ear, Tone.High);
        }
    }
}

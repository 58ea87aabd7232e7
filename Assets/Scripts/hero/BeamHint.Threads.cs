namespace Tarnwel;

// How the threads are drawn, pixel by pixel.
public partial class BeamHint
{
    /// <summary>Share of the way between the masts at which a thread ends at the latest: halfway.</summary>
    const float REACH = 0.5f;

    /// <summary>Number of waves on the whole way from one mast to the other.</summary>
    const float WAVES = 3;

    /// <summary>Share of the threads' disappearing in which they fly together; after that they crumble.</summary>
    const float OUT_MEET = 0.7f;

    /// <summary>Pixels between two masts below which no threads are drawn.</summary>
    const float SHORTEST = 8;

    /// <summary>Opacity below which nothing is drawn.</summary>
    const float FAINTEST = 0.01f;
    const int MOST_CRUMBS = 60;

    /// <summary>Length of the threads now, as a share of the full one: they grow and shrink a little all the time.</summary>
    static float Breath
    {
        get
        {
            float least = Maths.Clamp01(Cfg.hintBreath), period = 2.6f / Tempo;
            return Maths.Lerp(least, 1, 0.5f + 0.5f * Maths.Sin(2 * Maths.PI * WorldTime.Now / period));
        }
    }

    /// <summary>Full length of a thread: 1 reaches halfway to the other mast.</summary>
    static float Length => Math.Clamp(Cfg.hintLength, 0.05f, 1);

    /// <summary>How bright a thread is at its mast: fainter in the dark, where it would dazzle.</summary>
    static float Peak(Vector2 mast) =>
        Maths.Clamp01(Cfg.hintStrength) * Maths.Lerp(1, Maths.Clamp01(Cfg.hintNight), LightCore.Dark(mast.X));

    /// <summary>Draws the threads that grow from two masts' tips toward each other.</summary>
    /// <param name="shown">How far they have faded in, 0 to 1.</param>
    /// <param name="phase">How far the waves in them have run, 0 to 1.</param>
    public static void Draw(Vector2 a, Vector2 b, float shown, float phase, int order)
    {
        if (shown <= HIDDEN || Cfg.hint <= 0.5f || Vector2.Distance(a, b) < SHORTEST) return;
        float reach = Breath * Length * REACH, peak = Peak(a) * Ease.Smooth(shown);
        Thread(order, a, b, start: 0, reach, peak, phase, flat: 0, crumble: 0);
        Thread(order, b, a, start: 0, reach, peak, -phase, flat: 0, crumble: 0);
    }

    /// <summary>Draws the threads of a hint that disappears: they fly together in the middle, then crumble.</summary>
    void DrawLeaving()
    {
        float apart = Vector2.Distance(leftA, leftB);
        if (apart < SHORTEST) return;
        float flat = Maths.Clamp01(outU / OUT_MEET);
        flat *= flat;
        float strip = Math.Min(Math.Max(0, Cfg.hintMidStrip) / apart, 0.25f);
        float start = (REACH - strip) * flat, reach = Maths.Lerp(Length * REACH * leftBreath, strip, flat);
        float crumble = Maths.Clamp01((outU - OUT_MEET) / (1 - OUT_MEET));
        float fading = Maths.Lerp(1, Maths.Clamp01(Cfg.hintOutAlpha), Ease.Smooth(outU / 0.3f));
        float peak = Peak(leftA) * Ease.Smooth(leftShown) * fading;
        Thread(Entity.ORDER_OVERLAY, leftA, leftB, start, reach, (1 - crumble) * peak, phase, flat, crumble);
        Thread(Entity.ORDER_OVERLAY, leftB, leftA, start, reach, (1 - crumble) * peak, -phase, flat, crumble);
        if (crumble > 0) Crumbs((leftA + leftB) / 2, peak, crumble);
    }

    /// <param name="start">Share of the way at which the thread begins. "reach" is the share over which it goes on.</param>
    /// <param name="flat">How evenly bright the thread is, 0 to 1; at 0 it fades towards its end.</param>
    /// <param name="crumble">The share of its pixels that have dropped out.</param>
    static void Thread(int order, Vector2 from, Vector2 to, float start, float reach, float peak, float phase, float flat,
        float crumble)
    {
        if (reach <= HIDDEN) return;
        var way = to - from;
        float length = way.Length();
        var side = new Vector2(-way.Y, way.X) / length;
        int steps = Maths.CeilInt(length * reach), lastX = int.MinValue, lastY = 0;
        for (int i = 1; i <= steps; i++)
        {
            float h = i / length + start, fade = 1 - (h - start) / reach;
            if (h > REACH || fade < 0) return;
            float sway = Maths.Sin(Maths.PI * h) * Maths.Sin(2 * Maths.PI * (WAVES * h + phase)) * Math.Max(0, Cfg.hintSwing);
            var at = from + way * h + side * sway;
            int x = Maths.FloorInt(at.X), y = Maths.FloorInt(at.Y);
            if (x == lastX && y == lastY) continue;
            (lastX, lastY) = (x, y);
            float alpha = Maths.Lerp(fade * fade, 1, flat) * peak;
            if (alpha >= FAINTEST && (crumble <= 0 || Hash(x, y) >= crumble)) Pixel(x, y, alpha, order);
        }
    }

    /// <summary>Draws what is left of the threads: a few pixels that fly apart.</summary>
    /// <param name="u">how far they have flown, from 0 to 1</param>
    static void Crumbs(Vector2 mid, float peak, float u)
    {
        int count = Math.Clamp(Maths.RoundInt(Cfg.hintCrumbs), 0, MOST_CRUMBS);
        float spread = (2 - u) * u * Math.Max(0, Cfg.hintCrumbFly);
        float alpha = (1 - u * u * u) * Math.Max(0, Cfg.hintCrumbAlpha) * peak;
        if (alpha < FAINTEST) return;
        for (int i = 0; i < count; i++)
        {
            float angle = 2 * Maths.PI * (Random01(seed: 382889545, i) * 0.12f + i / (float)count);
            float far = spread * (0.5f + 0.5f * Random01(seed: 97513827, i));
            float x = mid.X + far * Maths.Cos(angle), y = mid.Y + far * 0.6f * Maths.Sin(angle);
            Pixel(Maths.FloorInt(x), Maths.FloorInt(y), alpha, Entity.ORDER_OVERLAY);
        }
    }

    static void Pixel(int x, int y, float alpha, int order) =>
        Painter.I.Rect(new(x, y), Vector2.One, Entity.ENERGY.WithAlpha(alpha), order, unlit: true);

    /// <summary>Returns a random number from 0 to 1 that is always the same for the same pixel.</summary>
    static float Hash(int x, int y) => Maths.HashBits(unchecked((uint)x * 374761393 + (uint)y * 668265263));
    /// <summary>Returns a random number from 0 to 1 that is always the same for the same seed and index.</summary>
    static float Random01(uint seed, int i) => Maths.HashBits(unchecked(seed + (uint)i * 374761393));
}

namespace Tarnwel;

/// <summary>Short bright lights, drawn for one frame: bursts, hits, muzzles, beams. The power runs from 0 to 1.</summary>
public static partial class Flash
{
    /// <summary>Power up to which nothing is drawn.</summary>
    const float DARK = 0.01f;

    // BURST_HALO, BURST_MID, BURST_CORE: opacity of a burst's three layers, from the largest to the smallest.
    // BURST_CORE_SIZE: the core's size as a share of the burst's radius. BURST_WHITE: how white the core is, 0 to 1.
    [Knob("Вспышка: ореол", 0, 1, 0.01f)] static float BURST_HALO = 0.34f;
    [Knob("Вспышка: сердцевина", 0, 1, 0.01f)] static float BURST_MID = 0.5f;
    [Knob("Вспышка: ядро", 0, 1, 0.01f)] static float BURST_CORE = 0.85f;
    [Knob("Вспышка: размер ядра", 0.05f, 1.5f, 0.01f)] static float BURST_CORE_SIZE = 0.3f;
    [Knob("Вспышка: добела", 0, 1, 0.01f)] static float BURST_WHITE = 0.6f;

    // RINGS_OUTER, RINGS_INNER, MUZZLE_INK: opacities. MUZZLE_GLOW: radius in pixels.
    [Knob("Кольца: дальние", 0, 1, 0.01f)] static float RINGS_OUTER = 0.09f;
    [Knob("Кольца: ближние", 0, 1, 0.01f)] static float RINGS_INNER = 0.16f;
    [Knob("Дуло: ореол", 1, 30, 0.5f, "пикс")] static float MUZZLE_GLOW = 9;
    [Knob("Дуло: свет", 0, 1, 0.01f)] static float MUZZLE_INK = 0.4f;

    // MUZZLE_STEP: pixels from one tongue to the next.
    [Knob("Дуло: языков", 1, 8, 1)] static int MUZZLE_TONGUES = 3;
    [Knob("Дуло: длина языка", 0.5f, 10, 0.25f, "пикс")] static float MUZZLE_STEP = 2.5f;
    [Knob("Дуло: толщина", 0.5f, 10, 0.25f, "пикс")] static float MUZZLE_SIZE = 3;

    // BEAM_PER: crystals on each of the two strands. BEAM_SWING: most pixels between the strands of a long beam.
    // BEAM_TURN: pixels of the beam for each turn of the strands around each other. BEAM_GLOW, BEAM_THREAD: opacities.
    [Knob("Луч: кристаллов", 2, 20, 1)] static int BEAM_PER = 7;
    [Knob("Луч: размах", 1, 20, 0.5f, "пикс")] static float BEAM_SWING = 7;
    [Knob("Луч: витков на длину", 8, 80, 1, "пикс")] static float BEAM_TURN = 26;
    [Knob("Луч: свет кристалла", 0, 1, 0.01f)] static float BEAM_GLOW = 0.26f;
    [Knob("Луч: нить", 0, 1, 0.01f)] static float BEAM_THREAD = 0.2f;
    [Knob("Луч: искр", 0, 16, 1)] static int BEAM_SPARKS = 5;

    // HIT_R: radius of the burst. HIT_REACH: distance from the hit to its drops. HIT_SIZE: side of a drop.
    [Knob("Попадание: размер", 1, 25, 0.5f, "пикс")] static float HIT_R = 7;
    [Knob("Попадание: брызг", 0, 12, 1)] static int HIT_DROPS = 4;
    [Knob("Попадание: разлёт", 1, 20, 0.5f, "пикс")] static float HIT_REACH = 4.5f;
    [Knob("Попадание: брызга", 0.5f, 5, 0.25f, "пикс")] static float HIT_SIZE = 1.5f;

    /// <param name="soft">True for a core that glows, false for a square one.</param>
    public static void Burst(Vector2 at, float radius, Color col, int order, float power = 1, bool soft = false)
    {
        float p = Maths.Clamp01(power);
        if (p <= DARK) return;
        Painter.I.Glow(at, radius * (0.7f + 0.5f * p), col.WithAlpha(p * BURST_HALO), order);
        Painter.I.Glow(at, radius * (0.35f + 0.25f * p), col.WithAlpha(p * BURST_MID), order);
        var core = Color.Lerp(col, Color.White, BURST_WHITE).WithAlpha(p * BURST_CORE);
        float size = radius * BURST_CORE_SIZE * (0.6f + 0.4f * p);
        if (soft) Painter.I.Glow(at, size, core, order + 1);
        else Square(at, size, core, order + 1);
    }

    /// <summary>
    /// Draws light in the air around a lamp, a shot or an ember: two discs that fade outwards in steps, which look like rings.
    /// Only the dark shows them.
    /// </summary>
    public static void Rings(Vector2 at, float radius, Color col, int order, float power = 1)
    {
        float p = Maths.Clamp01(power) * LightCore.Dark(at.X);
        if (p <= DARK) return;
        Painter.I.PixelSoft(at, radius, col.WithAlpha(p * RINGS_OUTER), order, unlit: true);
        Painter.I.PixelSoft(at, radius / 2, col.WithAlpha(p * RINGS_INNER), order, unlit: true);
    }

    /// <param name="dir">+1 points to the right.</param>
    public static void Muzzle(Vector2 at, float dir, Color col, int order, float power)
    {
        float p = Maths.Clamp01(power);
        if (p <= DARK) return;
        Painter.I.Glow(at + new Vector2(3 * dir, 0), p * MUZZLE_GLOW, col.WithAlpha(p * MUZZLE_INK), order);
        for (int i = 0; i < Math.Max(1, MUZZLE_TONGUES); i++)
        {
            var tongue = at + new Vector2((MUZZLE_STEP * i + 2) * dir, 0);
            Square(tongue, p * (1 - 0.3f * i) * MUZZLE_SIZE, col.WithAlpha(p * (0.9f - 0.25f * i)), order + 1);
        }
    }

    public static void Hit(Vector2 at, Color col, int order, float power)
    {
        float p = Maths.Clamp01(power);
        if (p <= DARK) return;
        Burst(at, HIT_R, col, order, p);
        int drops = Math.Max(1, HIT_DROPS);
        for (int i = 0; i < drops; i++)
        {
            float angle = (360f / drops * i + 25) * Maths.TO_RADIANS;
            var drop = at + p * HIT_REACH * Maths.Direction(angle);
            Square(drop, HIT_SIZE, col.WithAlpha(0.7f * p), order + 1);
        }
    }

    /// <summary>Returns the point at the share t of a wave that dies down at both its ends.</summary>
    /// <param name="dir">Direction of the wave.</param>
    /// <param name="side">Direction in which it swings.</param>
    /// <param name="turns">Number of its waves.</param>
    /// <param name="swing">Greatest way aside, in pixels.</param>
    /// <param name="phase">Shift along the wave; 1 is a whole wave.</param>
    public static Vector2 Wave(Vector2 from, Vector2 dir, Vector2 side, float len, float t, int turns, float swing, float phase)
    {
        float aside = Maths.Sin(Maths.PI * t) * swing * Maths.Sin(2 * Maths.PI * (turns * t + phase));
        return from + dir * (len * t) + side * aside;
    }

    /// <summary>Draws a square with "at" as its lower left corner, not its middle.</summary>
    static void Square(Vector2 at, float size, Color color, int order)
    {
        if (size > 0 && color.A > 0) Painter.I.Rect(at, new(size), color, order, unlit: true);
    }
}

namespace Tarnwel;

// What is seen on the ground above the clot into which the walker has melted: a flash as it begins to form, and a fountain of
// light and soil as it bursts out. CR are the portal's colours, from dark (0) to white hot (9).
public partial class OutpostTrip
{
    /// <summary>Drops of the fountain.</summary>
    const int SPOUTS = 300;

    /// <summary>Pixels per second squared by which the drops fall.</summary>
    const float GRAVITY = 260;

    /// <summary>
    /// Seconds for which the flash, the glow and the streaks last, and over which the fountain's drops set off.
    /// </summary>
    const float FLASH_LEN = 0.35f, GLOW_LEN = 0.45f, STREAK_LEN = 0.6f, SPOUT_FOR = 0.25f;

    static readonly Color SOIL = new Color32(100, 91, 85), SOIL_DARK = new Color32(86, 78, 74);
    static readonly Color STREAK_CYAN = new Color32(120, 220, 250), STREAK_WHITE = new Color32(230, 230, 240);

    /// <summary>A drop of the fountain.</summary>
    /// <param name="V">Speed in pixels per second.</param>
    /// <param name="Delay">Seconds from the burst until the drop flies.</param>
    /// <param name="Life">Seconds for which the drop is seen.</param>
    /// <param name="Ox">Pixels from the fountain's middle to the place where the drop starts.</param>
    /// <param name="Out">Whether the drop has started.</param>
    record struct Spout(Vector2 V, float Delay, float Life, float Ox, bool Soil, Color Col, bool Out = false);

    readonly Spout[] spouts = new Spout[SPOUTS];

    /// <summary>Draws a flash on the ground above the clot that begins to form.</summary>
    void GroundFlash()
    {
        const int HALF = 20;
        float left = 1 - (t - diveSplashT) / FLASH_LEN;
        if (left <= 0) return;
        for (int dx = -HALF; dx <= HALF; dx++)
        {
            var color = CR[8].WithAlpha(left * (1 - Math.Abs(dx) / (float)HALF));
            P.Rect(new(MathF.Floor(x + dx), -2), new(1, 3), color, ORDER_FLASH, unlit: true);
        }
    }

    /// <summary>Plans the fountain's drops.</summary>
    void SeedFountain()
    {
        // Greatest angle between a drop's way and straight up, in radians, and how many times wider it is for each fifth drop.
        const float FAN = 0.38f, STRAY = 1.6f;
        for (int i = 0; i < SPOUTS; i++)
        {
            bool soil = i % 4 == 0;
            var v = Vary(90, 310) * Maths.Direction(MathF.PI / 2 + Vary(-FAN, FAN) * (i % 5 == 0 ? STRAY : 1));
            Color color;
            if (soil) color = SharedRandom.Chance(0.5f) ? SOIL : SOIL_DARK;
            else color = CR[Vary(0, 1) switch { < 0.25f => 9, < 0.55f => 8, < 0.8f => 6, _ => 4 }];
            spouts[i] = new(v, Delay: Vary(0, SPOUT_FOR), Life: Vary(0.7f, 1.4f), Ox: Vary(-3, 3), soil, color);
        }
    }

    /// <summary>Lets the drops fly that are due, and draws the light around them.</summary>
    void Fountain()
    {
        float since = t - hitT;
        foreach (ref var spout in spouts.AsSpan())
        {
            if (spout.Out || spout.Delay > since) continue;
            spout.Out = true;
            Motes.Emit(new(x + spout.Ox, 0.5f), spout.V, spout.Life, spout.Col, size: spout.Soil ? 2 : 1, accel: new(0, -GRAVITY),
                twinkle: spout.Soil ? 0 : 0.3f, order: Entity.ORDER_SHOT, unlit: !spout.Soil, floor: 0);
        }
        if (P == null) return;
        if (since < GLOW_LEN)
            P.Haze(new(x, 0), radiusX: 28, radiusY: 26, CR[8].WithAlpha(0.8f * (1 - since / GLOW_LEN)), Entity.ORDER_SHOT + 1,
                unlit: true);
        if (since < STREAK_LEN) Streaks(1 - since / STREAK_LEN);
    }

    /// <summary>Draws dashed lines across the fountain, as if the picture tore. There are new ones every beat.</summary>
    void Streaks(float strength)
    {
        // Number of lines. Pixels: the least length and what chance adds to it, how far up and aside lines lie, dash to dash.
        const int MOST = 5, SHORTEST = 20, LONGER = 70, REACH = 60, DASH_EVERY = 3;
        for (int i = 0; i < MOST * strength; i++)
        {
            var color = Hash01(Beat, 3 * i + 4) switch { < 0.34f => CR[7], < 0.67f => STREAK_CYAN, _ => STREAK_WHITE };
            float length = MathF.Floor(strength * (SHORTEST + LONGER * Hash01(Beat, 3 * i + 2)));
            float row = MathF.Floor(Maths.Lerp(2, REACH, Hash01(Beat, 3 * i + 1)));
            float left = MathF.Floor(x + REACH * (2 * Hash01(Beat, 3 * i + 3) - 1) - length / 2);
            for (int u = 0; u < length; u += DASH_EVERY)
                P.Rect(new(left + u, row), new(2, 1), color.WithAlpha(0.6f), Entity.ORDER_SHOT + 2, unlit: true);
        }
    }
}

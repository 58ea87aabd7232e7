namespace Tarnwel;

// Signs that people live here: steam from the vents, running lights, a beacon, and fireflies at night.
public sealed partial class Hq
{
    /// <summary>
    /// Pixels from the middle, and above TOP_Y, beyond which none of these effects is ever seen. Fireflies stray to 130 pixels.
    /// </summary>
    const float LIFE_REACH = 180, GLOW_REACH = 12;

    /// <summary>Puffs of steam per second.</summary>
    const float PUFFS_PER_SECOND = 1.6f;

    /// <summary>Height in pixels of the lights along the roof, and how often per second a glow runs along them.</summary>
    const float RIM_Y = 137.5f, RIM_RUNS = 0.9f;

    /// <summary>
    /// BEACON_PERIOD: seconds from one double flash of the beacon to the next. FIRST_BLINK, SECOND_BLINK: seconds of it at which
    /// the two flashes are brightest. BLINK_WIDTH: half the length of a flash, in seconds.
    /// </summary>
    const float BEACON_PERIOD = 2, FIRST_BLINK = 0.08f, SECOND_BLINK = 0.32f, BLINK_WIDTH = 0.05f;

    /// <summary>Darkness (0 to 1) from which fireflies appear, and from which they shine fully.</summary>
    const float FLIES_FROM_DARK = 0.4f, FLIES_FULL_DARK = 0.7f;

    const int FIREFLIES = 12;

    /// <summary>Places of the two vents.</summary>
    static readonly Vector2[] PODS = [new(-90, 109), new(90, 109)];

    /// <summary>X of the lights along the roof.</summary>
    static readonly float[] RIM_X = [-59.5f, -31.5f, -3.5f, 24.5f, 52.5f];

    static readonly Vector2 BEACON = new(-73.5f, 197.5f);
    static readonly Color LIFE_BLUE = new(0.45f, 0.95f, 1), LIFE_GREEN = new(0.55f, 1, 0.7f);
    static readonly Color STEAM = new(0.86f, 0.9f, 0.95f, 0.22f);

    /// <summary>Share of the pause before the next puff of steam that is left.</summary>
    float steamT;

    /// <summary>Seconds that the fireflies have flown.</summary>
    float flyT;

    void ShowLife(float dt)
    {
        steamT -= PUFFS_PER_SECOND * dt;
        for (; steamT <= 0; steamT++) Vent(SharedRandom.Pick(PODS));
        DrawRim();
        DrawBeacon();
        flyT += dt;
        DrawFireflies(Maths.Share(FLIES_FROM_DARK, FLIES_FULL_DARK, LightCore.Dark(X)));
    }

    void Vent(Vector2 vent)
    {
        float wind = Weather.I.Lives() ? Weather.I.WindNow : 0;
        var speed = new Vector2(32 * wind + Maths.Side(vent.X) * Vary(4, 10), (1 - 0.4f * Math.Abs(wind)) * Vary(10, 18));
        Motes.Emit(Pos + vent + new Vector2(Vary(-2, 2), 0), speed, life: Vary(1.6f, 2.4f), STEAM, size: 2.5f, Motes.Look.Puff,
            accel: new(6 * wind, 4), drag: 0.5f, grow: 2.2f, order: Band + L_GEAR);
    }

    void DrawRim()
    {
        float runner = Maths.Repeat(RIM_RUNS * WorldTime.Now, 1) * (RIM_X.Length + 2) - 1;
        for (int i = 0; i < RIM_X.Length; i++)
        {
            float k = (1 - Ruin) * Maths.Clamp01(1 - Math.Abs(i - runner));
            if (k <= 0) continue;
            var at = Pos + new Vector2(RIM_X[i], RIM_Y);
            P.Glow(at, 12 * k, LIFE_BLUE.WithAlpha(0.8f * k), Band + L_GEAR);
            DrawBulb(at, side: 3, Color.White.WithAlpha(0.9f * k), Band + L_GEAR);
        }
    }

    void DrawBeacon()
    {
        float t = Maths.Repeat(WorldTime.Now, BEACON_PERIOD);
        float off = Math.Min(Math.Abs(t - FIRST_BLINK), Math.Abs(t - SECOND_BLINK)) / BLINK_WIDTH;
        float k = (1 - Ruin) * Maths.Exp(-off * off);
        P.Glow(Pos + BEACON, 2 + 9 * k, LIFE_BLUE.WithAlpha(0.15f + 0.6f * k), Band + L_GEAR);
        DrawBulb(Pos + BEACON, side: 2, Color.White.WithAlpha(k), Band + L_GEAR);
    }

    /// <summary>Draws the fireflies. Each has its own phase and its own pace, so the swarm never repeats.</summary>
    void DrawFireflies(float night)
    {
        if (night <= DARK_LAMP) return;
        for (int i = 0; i < FIREFLIES; i++)
        {
            float phase = 1.618f * i;
            float x = 110 * Maths.Sin(phase + (0.13f + 0.02f * i) * flyT) + 20 * Maths.Sin(2 * phase + 0.37f * flyT);
            float y = 32 + 20 * Maths.Sin(3 * phase + (0.21f + 0.03f * i) * flyT);
            float shine = night * Maths.Sin(5 * phase + (0.8f + 0.1f * i) * flyT);
            if (shine <= 0) continue;
            P.Glow(new(X + x, y), 4, LIFE_GREEN.WithAlpha(0.3f * shine), ORDER_OVERLAY);
            DrawBulb(new(X + x, y), side: 1.5f, LIFE_GREEN.WithAlpha(shine), ORDER_OVERLAY);
        }
    }

    static void DrawBulb(Vector2 middle, float side, Color color, int order) =>
        P.Rect(middle - new Vector2(side / 2), new(side), color, order, unlit: true);
}

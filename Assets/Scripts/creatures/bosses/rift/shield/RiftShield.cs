namespace Tarnwel;

/// <summary>
/// The picture of the rift boss's shield: a dome of six-sided cells that is seen only where it is shot at. There a burst of light
/// flares up, a wave of lit cells runs over the dome and fades, and two sparks run off along its rim.
/// </summary>
sealed partial class RiftShield(SceneObject owner, int side, int order)
{
    /// <param name="S">Pixels along the dome's rim, from the ground up.</param>
    /// <param name="Age">Seconds since the hit.</param>
    /// <param name="Power">How far the light spreads, 1 for the usual reach.</param>
    record struct ShieldStrike(float S, float Age, float Power);

    /// <summary>The most hits that show at once.</summary>
    const int SHIELD_CAP = 8;

    /// <summary>Hits closer together than these pixels and seconds are shown as one.</summary>
    const float SHIELD_MERGE_D = 10, SHIELD_MERGE_T = 0.25f;

    /// <summary>Seconds in which a wave reaches its farthest cells.</summary>
    const float WAVE_T = 0.42f;

    /// <summary>Seconds for which the burst shines.</summary>
    const float BURST_T = 0.3f;

    /// <summary>Seconds for which sparks run along the rim.</summary>
    const float RUNNER_T = 0.5f;

    /// <summary>Pixels along the dome's rim that count like one pixel into the dome.</summary>
    const float FACE_K = 1.35f;

    /// <summary>Radii, or half lengths, beyond which a light can't be seen any more.</summary>
    const float BELL_END = 2.5f;

    /// <summary>The brightness from which each of the five tones shows.</summary>
    static readonly float[] LEVELS = [0.16f, 0.34f, 0.58f, 0.85f, 1.2f];

    static readonly Color32[]
        SHIELD_ACID = RiftArt.Tones(0x2F9A3C, 0x66B643, 0x9ED24A, 0xEFF08A, 0xF8FFE0),
        SHIELD_BOSS = RiftArt.Tones(0x5C2674, 0x9854B0, 0xAA60F0, 0xE2BCFF, 0xFFF6FF);

    /// <summary>The hits that still show, the oldest first.</summary>
    readonly List<ShieldStrike> strikes = new(SHIELD_CAP);

    static GameConfig.BossCfg Cfg => GameConfig.I.bosses;

    /// <summary>Adds a hit, or strengthens one that was there a moment ago.</summary>
    /// <param name="s">Pixels along the dome's rim, from the ground up.</param>
    public void Strike(float s, float power)
    {
        for (int i = 0; i < strikes.Count; i++)
        {
            if (strikes[i].Age >= SHIELD_MERGE_T || Math.Abs(strikes[i].S - s) > SHIELD_MERGE_D) continue;
            strikes[i] = strikes[i] with { Power = Math.Max(strikes[i].Power, power) };
            return;
        }
        if (strikes.Count == SHIELD_CAP) strikes.RemoveAt(0);
        strikes.Add(new(s, Age: 0, power));
    }

    /// <param name="clock">Seconds that make the cells flicker.</param>
    /// <param name="shown">Whether the shield is up and near enough to the view to be painted.</param>
    public void Tick(float dt, float clock, bool shown)
    {
        for (int i = 0; i < strikes.Count; i++) strikes[i] = strikes[i] with { Age = strikes[i].Age + dt };
        strikes.RemoveAll(static strike => strike.Age >= Math.Max(Cfg.riftShieldLife, BURST_T));
        shown &= strikes.Count > 0;
        if (shown && laidOutDepth != LitDepth) LayOut();
        shieldSr?.Enabled = shown && ShieldPaint(clock);
    }

    /// <summary>Paints all lights; returns false when no pixel is lit.</summary>
    bool ShieldPaint(float clock)
    {
        const float FLICKERS_PER_SECOND = 24;
        var palette = Cfg.RiftShieldLikeBoss ? SHIELD_BOSS : SHIELD_ACID;
        foreach (ref var cell in cells.AsSpan()) LightUp(ref cell, (int)(FLICKERS_PER_SECOND * clock));
        bool any = false;
        foreach (var pixel in pixels)
        {
            float level = pixel.Weight * Brightness(pixel) - pixel.Dither;
            int tone = -1;
            while (tone < LEVELS.Length - 1 && level >= LEVELS[tone + 1]) tone++;
            shieldCv.Buf[pixel.At] = tone < 0 ? default : palette[tone];
            any |= tone >= 0;
        }
        shieldCv.Apply();
        return any;
    }

    /// <summary>Sets how brightly the waves light a cell now.</summary>
    void LightUp(ref Cell cell, int beat)
    {
        // How much a wave slows down on its way, and the least pixels that it runs.
        const float EASING = 2.2f, LEAST_REACH = 8;

        // Seconds in which a cell dims, and for which it counts as fresh.
        const float DIM_T = 0.2f, FRESH_T = 0.05f;
        (cell.Glow, cell.Fresh) = (0, false);
        float flicker = 0.75f + 0.125f * ((beat * 7 + cell.Flicker) % 5);
        foreach (var strike in strikes)
        {
            float reach = Math.Max(Cfg.riftShieldReach, LEAST_REACH) * strike.Power;
            float near = 1 - new Vector2(cell.S - strike.S, FACE_K * cell.T).Length() / reach;
            if (near <= 0) continue;
            float since = strike.Age - WAVE_T * (1 - Maths.Pow(near, 1 / EASING));
            if (since < 0) continue;
            float glow = Maths.Pow(near, 0.6f) * Maths.Exp(-since / DIM_T) * flicker;
            if (glow > cell.Glow) (cell.Glow, cell.Fresh) = (glow, since < FRESH_T);
        }
    }

    /// <summary>Returns a pixel's brightness: that of the brightest light on it.</summary>
    float Brightness(in Pixel pixel)
    {
        // Pixels from the dome's edge inward that count as its rim, on which sparks run.
        const float RIM = 1.6f;
        ref var cell = ref cells[pixel.Cell];
        // A lit cell shines along its edge. Inside, some cells are filled with light; the others only at the first moment.
        const float EDGE = 1.05f, FILLED = 0.67f, HOLLOW = 0.12f;
        float most = cell.Glow * (pixel.OnEdge ? EDGE : cell.Filled || cell.Fresh ? FILLED : HOLLOW);
        bool onRim = pixel.T < RIM;
        foreach (var strike in strikes)
        {
            float aside = Math.Abs(pixel.S - strike.S);
            most = Math.Max(most, Burst(strike, aside, pixel.T));
            if (onRim) most = Math.Max(most, Runner(strike, aside));
        }
        return most;
    }

    /// <summary>Returns the brightness of a hit's burst, which grows quickly and fades.</summary>
    /// <param name="aside">Pixels from the hit along the rim.</param>
    /// <param name="deep">Pixels from the rim inward.</param>
    static float Burst(in ShieldStrike strike, float aside, float deep)
    {
        // The burst's radius in pixels at first, and when it has grown.
        const float FIRST_R = 4, BURST_R = 9;

        // Seconds in which it grows.
        const float GROWS = 0.08f;
        float left = 1 - strike.Age / BURST_T;
        if (left <= 0 || aside > BELL_END * BURST_R * strike.Power) return 0;
        float radius = Maths.Lerp(FIRST_R, BURST_R, strike.Age / GROWS) * strike.Power;
        float off = new Vector2(aside, FACE_K * deep).Length() / radius;
        return off < BELL_END ? 1.4f * left * Maths.Sqrt(left) * Ease.Bell(off) : 0;
    }

    /// <summary>Returns the brightness of the two sparks that run off along the rim.</summary>
    /// <param name="aside">Pixels from the hit along the rim.</param>
    static float Runner(in ShieldStrike strike, float aside)
    {
        // Pixels per second, and half a spark's length in pixels.
        const float SPEED = 160, HALF = 5;
        if (strike.Age >= RUNNER_T) return 0;
        float off = Math.Abs(aside - SPEED * strike.Age * strike.Power) / HALF;
        return off < BELL_END ? 0.95f * (1 - strike.Age / RUNNER_T) * Ease.Bell(off) : 0;
    }
}

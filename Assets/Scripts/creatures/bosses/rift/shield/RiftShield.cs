namespace Tarnwel;

/// <summary>
/// The picture of the rift boss's shield: where a shot strikes, a wave of lit cells runs over the dome and fades.
/// </summary>
sealed partial class RiftShield(SceneObject owner, int side, int order)
{
    /// <param name="S">Pixels along the dome's curve.</param>
    /// <param name="Age">Seconds since the hit.</param>
    /// <param name="Power">How far it spreads, 1 for the usual reach.</param>
    record struct ShieldStrike(float S, float Age, float Power);

    /// <summary>The most hits that show at once.</summary>
    const int SHIELD_CAP = 8;

    /// <summary>Hits closer together than these pixels and seconds are shown as one.</summary>
    const float SHIELD_MERGE_D = 10, SHIELD_MERGE_T = 0.25f;

    /// <summary>
    /// Seconds for which the wave runs, in which a cell dims, for which the burst shines, and for which sparks run along the rim.
    /// </summary>
    const float WAVE_T = 0.42f, DIM_T = 0.2f, BURST_T = 0.3f, RUNNER_T = 0.5f;

    /// <summary>Pixels along the dome's rim that count like one pixel into the dome.</summary>
    const float FACE_K = 1.35f;

    /// <summary>The brightness from which each of the five tones shows.</summary>
    static readonly float[] LEVELS = [0.16f, 0.34f, 0.58f, 0.85f, 1.2f];

    static readonly Color32[]
        SHIELD_ACID = RiftArt.Tones(0x2F9A3C, 0x66B643, 0x9ED24A, 0xEFF08A, 0xF8FFE0),
        SHIELD_BOSS = RiftArt.Tones(0x5C2674, 0x9854B0, 0xAA60F0, 0xE2BCFF, 0xFFF6FF);

    /// <summary>The hits that still show, the oldest first.</summary>
    readonly List<ShieldStrike> strikes = new(SHIELD_CAP);

    static GameConfig.BossCfg Cfg => GameConfig.I.bosses;

    public void Strike(float s, float power)
    {
        for (int i = 0; i < strikes.Count; i++)
        {
            if (strikes[i].Age >= SHIELD_MERGE_T || Math.Abs(strikes[i].S - s) > SHIELD_MERGE_D) continue;
            strikes[i] = strikes[i] with { Power = Math.Max(strikes[i].Power, power) };
            return;
        }
        if (strikes.Count == SHIELD_CAP) strikes.RemoveAt(0);
        strikes.Add(new(s, 0, power));
    }

    public void Tick(float dt, float clock, bool shown)
    {
        for (int i = 0; i < strikes.Count; i++) strikes[i] = strikes[i] with { Age = strikes[i].Age + dt };
        strikes.RemoveAll(static strike => strike.Age >= Math.Max(Cfg.riftShieldLife, BURST_T));
        shown &= strikes.Count > 0;
        if (shown && shieldCv == null) ShieldCanvas();
        shieldSr?.Enabled = shown && ShieldPaint(clock);
    }

    /// <summary>Paints the lit cells; false when no pixel is lit.</summary>
    bool ShieldPaint(float clock)
    {
        var palette = Cfg.riftShieldColor > 0.5f ? SHIELD_BOSS : SHIELD_ACID;
        foreach (ref var cell in cells.AsSpan()) LightUp(ref cell, (int)(24 * clock));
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

    void LightUp(ref Cell cell, int beat)
    {
        // How much the wave slows down on its way, the seconds for which a cell is fresh, and the least pixels of a wave.
        const float EASING = 2.2f, FRESH_T = 0.05f, LEAST_REACH = 8;
        (cell.Act, cell.Fresh) = (0, false);
        foreach (var strike in strikes)
        {
            float reach = Math.Max(Cfg.riftShieldReach, LEAST_REACH) * strike.Power;
            float near = 1 - new Vector2(cell.S - strike.S, FACE_K * cell.T).Length() / reach;
            if (near <= 0) continue;
            float since = strike.Age - WAVE_T * (1 - Maths.Pow(near, 1 / EASING));
            if (since < 0) continue;
            float act = Maths.Pow(near, 0.6f) * Maths.Exp(-since / DIM_T) * (0.75f + 0.125f * ((beat * 7 + cell.Flicker) % 5));
            if (act > cell.Act) (cell.Act, cell.Fresh) = (act, since < FRESH_T);
        }
    }

    /// <summary>
    /// Returns a pixel's brightness: the most of its cell's light, of a shot's burst, and of the sparks that run along the rim.
    /// </summary>
    float Brightness(in Pixel pixel)
    {
        // Pixels of the rim's depth, and of half a running spark; the sparks' pixels per second.
        const float RIM = 1.6f, RUNNER_HALF = 5, RUNNER_SPEED = 160;

        // The burst's radius in pixels, and the radii beyond which a light can't be seen any more.
        const float BURST_R = 9, BELL_END = 2.5f;
        ref var cell = ref cells[pixel.Cell];
        float most = cell.Act * (pixel.OnEdge ? 1.05f : cell.Filled || cell.Fresh ? 0.67f : 0.12f);
        foreach (var (s, age, power) in strikes)
        {
            float aside = Math.Abs(pixel.S - s);
            if (pixel.T < RIM ? age >= RUNNER_T : age >= BURST_T || aside > BELL_END * BURST_R * power) continue;
            float radius = Maths.Lerp(4, BURST_R, age / 0.08f) * power, left = 1 - age / BURST_T;
            float off = new Vector2(aside, FACE_K * pixel.T).Length() / radius;
            if (left > 0 && off < BELL_END) most = Math.Max(most, 1.4f * left * Maths.Sqrt(left) * Ease.Bell(off));
            if (pixel.T >= RIM) continue;
            off = Math.Abs(aside - RUNNER_SPEED * age * power) / RUNNER_HALF;
            if (off < BELL_END) most = Math.Max(most, 0.95f * (1 - age / RUNNER_T) * Ease.Bell(off));
        }
        return most;
    }
}

namespace Tarnwel;

// Draws the pollen, which shines by itself.
public partial class MonsterPollen
{
    /// <summary>Pixels of its fall in which a grain that melts in the air fades.</summary>
    const float MELT_FADE = 25;

    /// <summary>Pixels from a grain that melts in the air up to the tips of its tuft.</summary>
    const float TUFT_HIGH = 6;

    /// <summary>Seconds by which each dot of a streak's tail lags behind the one before.</summary>
    const float TAIL_LAG = 0.02f;

    /// <summary>HOT: glints have it, and bright grains lean towards it. HALO: the glow around grains. STREAM: streaks.</summary>
    static readonly Color HOT = new Color32(232, 176, 236), HALO = new Color32(172, 60, 150), STREAM = new Color32(226, 176, 255);
    static readonly Color32 HOT_LIN = Maths.ToLinear(HOT), STREAM_LIN = Maths.ToLinear(STREAM);
    static readonly Color[] GRAIN = [new(0.8f, 0.518f, 0.847f), new(0.925f, 0.424f, 0.769f), new(0.62f, 0.337f, 0.698f)];

    /// <summary>Opacity of a streak's dots, from its head to its end.</summary>
    static readonly float[] TAIL = [1, 0.5f, 0.22f];

    /// <summary>
    /// Tufts over grains that melt in the air, one for each colour: open, closed and wide. As a bare dot, such a grain would
    /// look like one more star of the night.
    /// </summary>
    static readonly Rect[][] TUFTS =
    [
        [new(0, 2, 1, 2), new(0, 4, 2, 3), new(-1, 5, 1, 1), new(2, 5, 1, 1), new(-2, 6, 1, 1), new(3, 6, 1, 1)],
        [new(0, 2, 1, 2), new(0, 4, 2, 1), new(-1, 5, 1, 2), new(2, 5, 1, 2), new(0, 5, 1, 1)],
        [new(0, 2, 1, 3), new(-2, 5, 6, 1), new(-3, 6, 3, 1), new(2, 6, 3, 1)],
    ];

    DotBatch grainDots, wispDots;

    /// <summary>How many colours the grains have.</summary>
    public static int Tones => GRAIN.Length;

    /// <summary>Works out the colours of a grain and of the glow around it.</summary>
    /// <param name="twinkle">Twinkles per second; 0 for a steady grain.</param>
    public static void Look(int tone, float twinkle, float phase, float time, out Color32 halo, out Color body)
    {
        float bright = twinkle > 0 ? 0.55f + 0.45f * Maths.Sin(2 * Maths.PI * twinkle * time + phase) : 0.6f;
        float glow = Cfg.pollenGlowGrains * bright;
        (halo, body) = (WithOpacity(HALO, 0.45f * glow), Color.Lerp(GRAIN[tone], HOT, 0.35f * glow));
    }

    /// <summary>Returns the opacity of a grain: 0 for one that has melted.</summary>
    float Dim(in Flake grain) =>
        grain.MeltHeight > 0 ? grain.A * Maths.Clamp01((grain.P.Y - Top(grain.P.X) - grain.MeltHeight) / MELT_FADE) : grain.A;

    /// <summary>Draws the grains: all halos first, so that none covers a grain.</summary>
    void ShowGrains()
    {
        grainDots.Begin();
        for (int pass = 0; pass < 2 && Flying > 0; pass++)
            foreach (ref readonly var grain in flakes.AsSpan())
                if (grain.On) ShowGrain(grain, haloOnly: pass == 0);
        grainDots.End();
    }

    void ShowGrain(in Flake grain, bool haloOnly)
    {
        Look(grain.Tone, grain.Twinkle, grain.Phase, WorldTime.Now, out var halo, out var body);
        float x = Maths.Round(grain.P.X), y = Maths.Round(grain.P.Y), dim = Dim(grain);
        if (grain.MeltHeight > 0) ShowTuft(grain, x, y, dim, haloOnly);
        else if (haloOnly) Cross(grainDots, x, y, grain.Size, WithOpacity(halo, halo.A / 255f * dim));
        else grainDots.Put(x, y, grain.Size, grain.Size, WithOpacity(body, dim));
    }

    /// <summary>Draws a grain that melts in the air. Its tuft trails behind as it sways.</summary>
    void ShowTuft(in Flake grain, float x, float y, float dim, bool haloOnly)
    {
        if (haloOnly)
        {
            Cross(grainDots, x, y, size: 2, WithOpacity(HALO, 1.4f * dim));
            return;
        }
        float lean = -2 * Maths.Sin(SWAY_RATE * WorldTime.Now + grain.Phase);
        var hair = WithOpacity(Maths.ToLinear(Color.Lerp(GRAIN[grain.Tone], HOT, 0.3f)), 2 * dim);
        foreach (var box in TUFTS[grain.Tone])
            grainDots.Put(x + box.X + Maths.Round(lean * box.Y / TUFT_HIGH), y + box.Y, box.W, box.H, hair);
        grainDots.Put(x, y, 2, 2, WithOpacity(HOT, 2.2f * dim));
    }

    static void Cross(DotBatch dots, float x, float y, float size, Color32 color)
    {
        dots.Put(x - 1, y, size + 2, size, color);
        dots.Put(x, y - 1, size, size + 2, color);
    }

    /// <summary>Draws glints and streaks.</summary>
    void ShowWisps()
    {
        wispDots.Begin();
        foreach (var (at, life) in glints)
        {
            if (life <= 0) continue;
            Cross(wispDots, at.X, at.Y, size: 1, WithOpacity(HOT_LIN, alpha: 0.45f));
            wispDots.Put(at.X, at.Y, 1, 1, HOT_LIN);
        }
        foreach (ref readonly var streak in Streaks)
        {
            float y = streak.DrawnY, alpha = streak.Alpha;
            for (int j = 0; j < TAIL.Length; j++)
                wispDots.Put(streak.P.X - TAIL_LAG * j * streak.V.X, y - TAIL_LAG * j * streak.V.Y, 1, 1,
                    WithOpacity(STREAM_LIN, alpha * TAIL[j]));
        }
        wispDots.End();
    }

    protected override float ThrowClod(float x, Vector2 speed, float life)
    {
        Motes.Emit(new(x, Top(x) + 1), speed, life, HOT, size: SharedRandom.Chance(0.3f) ? 2 : 1, accel: new(0, -GRAVITY),
            order: ORDER_GRAIN, unlit: true);
        return x + speed.X * life;
    }

    protected override void Describe(int column, Span<float> texel) =>
        (texel[0], texel[1], texel[2], texel[3]) = (depths[column], stir[column], Maths.Round(HeightUnder(column)), 0);
}

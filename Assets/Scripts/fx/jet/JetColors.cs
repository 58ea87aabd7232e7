namespace Tarnwel;

/// <summary>The colours of a jet's flame, sparks and smoke.</summary>
static class JetColors
{
    /// <summary>Number of the flame's tones. JetField.glsl counts on it in two places.</summary>
    public const int FLAME_TONES = 8;

    /// <summary>Opacity of the coolest flame.</summary>
    const float FRINGE_ALPHA = 0.85f;

    /// <summary>
    /// Tones from the coolest to the hottest, each for an engine that was just lit, at work, and at full power.
    /// </summary>
    static readonly (Color32 P_IGN, Color32 P_WORK, Color32 P_FULL)[] FLAME =
    [
        (new( 98,  36,  28), new(122,  38,  28), new(132,  42,  30)),
        (new(142,  50,  30), new(176,  58,  32), new(196,  66,  34)),
        (new(182,  68,  32), new(216,  80,  36), new(238, 104,  40)),
        (new(214,  90,  36), new(246, 124,  46), new(255, 150,  56)),
        (new(232, 104,  42), new(255, 168,  64), new(255, 196,  90)),
        (new(250, 140,  54), new(255, 210, 108), new(255, 226, 130)),
        (new(255, 176,  74), new(255, 240, 178), new(255, 244, 200)),
        (new(255, 206, 112), new(255, 253, 238), new(255, 255, 255)),
    ];

    /// <summary>A row each for steam, smoke, soot and dust: its dark, middle and light tone.</summary>
    public static readonly Vector4[] PUFF =
    [
        Tone(new(150, 158, 174)), Tone(new(204, 208, 218)), Tone(new(238, 240, 244)),
        Tone(new( 88,  86,  92)), Tone(new(122, 120, 126)), Tone(new(158, 156, 160)),
        Tone(new( 60,  54,  56)), Tone(new( 82,  74,  74)), Tone(new(108,  98,  94)),
        Tone(new(126, 108,  88)), Tone(new(164, 144, 116)), Tone(new(196, 178, 148)),
    ];

    /// <summary>Opacities of steam, smoke, soot and dust.</summary>
    public static readonly Vector4 PUFF_A = new(0.72f, 0.74f, 0.82f, 0.74f);

    /// <summary>Writes the flame's tones for a power of the engine.</summary>
    public static void FlameAt(float power, Span<Vector4> tones)
    {
        for (int i = 0; i < FLAME_TONES; i++)
        {
            var (lit, working, full) = FLAME[i];
            if (power < 0.5f) tones[i] = Vector4.Lerp(Tone(lit), Tone(working), Maths.Share(0.4f, 0.5f, power));
            else tones[i] = Vector4.Lerp(Tone(working), Tone(full), Maths.Share(0.7f, 0.95f, power));
        }
        tones[0].W = FRINGE_ALPHA;
    }

    /// <summary>The light of the flame, from the weakest at 0 to the strongest at 1.</summary>
    public static Color LightAt(float q) => new(1, 0.5f + 0.3f * q, 0.26f + 0.34f * q);

    /// <param name="spent">The share of its life that is over.</param>
    public static Color32 Spark(float spent) =>
        spent < 0.35f ? new(255, 250, 214) : spent < 0.7f ? new(255, 194, 92) : new(226, 104, 48);
    public static Color32 Ember(float spent) => spent < 0.5f ? new(255, 176, 70) : new(214, 84, 40);

    /// <summary>The darker dot behind a fast spark of this colour.</summary>
    public static Color32 Trail(Color32 c) => new((byte)(c.R * 3 / 4), (byte)(c.G * 3 / 4), (byte)(c.B * 3 / 4));

    static Vector4 Tone(Color32 c) => new Vector4(c.R, c.G, c.B, c.A) / 255;
}

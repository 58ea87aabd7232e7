namespace Tarnwel;

// What bolts leave on the ground, and the lightning that stays inside the clouds.
public partial class Lightning
{
    /// <summary>Maximum number of scorches on the ground at once.</summary>
    const int MAX_SCORCH = 12;

    /// <summary>Seconds in which a scorch fades.</summary>
    const float SCORCH_TIME = 30;

    /// <summary>Strength of the storm above which clouds glimmer.</summary>
    const float GLIMMER_STORM = 0.3f;

    /// <summary>Seconds of a glimmer, and between two of them in a middling storm; in a heavier one they come sooner.</summary>
    const float GLIMMER_TIME = 0.3f, GLIMMER_GAP_MIN = 5, GLIMMER_GAP_MAX = 15;

    /// <summary>Share of a glimmer's brightness that reaches the land.</summary>
    const float GLIMMER_ON_LAND = 0.5f;

    static readonly Color SCORCH = new(28 / 255f, 22 / 255f, 19 / 255f, 1);

    /// <summary>A scorch on the ground. Half: half its width in pixels, 0 while the slot is free. Age: in seconds.</summary>
    record struct Mark(float X, float Half, float Age);

    readonly Mark[] marks = new Mark[MAX_SCORCH];
    int markNext;

    /// <summary>Seconds since the glimmer began; negative while there is none.</summary>
    float glimmerAge = -1;

    /// <summary>Seconds of storm until the next glimmer.</summary>
    float glimmerWait = 3;

    /// <summary>
    /// The glimmer that clouds show now. At: across each view from −1 to 1, and its height in the usual view. Half: half its
    /// width and height in pixels. Bright: 0 without a glimmer, else at most 1.
    /// </summary>
    public (Vector2 At, Vector2 Half, float Bright) Glimmer { get; private set; }

    /// <summary>How brightly lightning lights up the land now, 0 to 1. A bolt does so more than a glimmer.</summary>
    public static float OnLand =>
        Math.Max(Weather.I.Alive()?.Flash ?? 0, GLIMMER_ON_LAND * (I.Alive()?.Glimmer.Bright ?? 0));

    void Scorch(float x)
    {
        marks[markNext] = new(x, SharedRandom.Range(7f, 12f), 0);
        markNext = (markNext + 1) % MAX_SCORCH;
    }

    void DrawScorches(Painter painter, float dt)
    {
        foreach (ref var mark in marks.AsSpan())
        {
            if (mark.Half <= 0) continue;
            mark.Age += dt;
            float left = 1 - mark.Age / SCORCH_TIME;
            if (left <= 0) mark.Half = 0;
            else
                for (int layer = 0; layer < 3; layer++) Burn(painter, mark, layer, left * left * (0.3f + 0.22f * layer));
        }
    }

    /// <summary>Draws one of a scorch's layers, 0 to 2: each lies on the last and is narrower.</summary>
    static void Burn(Painter painter, Mark mark, int layer, float alpha)
    {
        float half = mark.Half * (1 - 0.32f * layer);
        GroundMark.Strip(painter, mark.X, half, deep: layer < 2 ? 1 : 2, SCORCH.WithAlpha(alpha));
    }

    /// <summary>Lets a cloud glow from within now and then in a storm, without a bolt.</summary>
    void AgeGlimmer(float dt)
    {
        if (glimmerAge < 0)
        {
            if (Weather.I.Alive() is not { Storm: > GLIMMER_STORM } weather) return;
            glimmerWait -= dt;
            if (glimmerWait <= 0) BeginGlimmer(weather.Storm);
            return;
        }
        glimmerAge += dt;
        float t = glimmerAge / GLIMMER_TIME;
        if (t >= 1) (glimmerAge, t) = (-1, 1);
        float bright = (0.55f + 0.45f * Maths.Cos(5 * Maths.PI * t)) * Maths.Clamp01(t / 0.06f) * (1 - Ease.Smooth(t));
        Glimmer = Glimmer with { Bright = bright };
    }

    void BeginGlimmer(float storm)
    {
        glimmerAge = 0;
        glimmerWait = SharedRandom.Range(GLIMMER_GAP_MIN, GLIMMER_GAP_MAX) / (0.6f + 0.8f * Maths.Clamp01(storm));
        // It is up where the lowest clouds hang.
        Glimmer = (new(Vary(-0.9f, 0.9f), Vary(185, 214)), new(Vary(90, 170), Vary(26, 48)), Bright: 0);
    }
}

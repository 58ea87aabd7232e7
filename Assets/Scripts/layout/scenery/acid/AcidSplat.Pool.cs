namespace Tarnwel;

// The puddle spreads, glows while it is hot, steams and bubbles, and soaks in.
public sealed partial class AcidSplat
{
    /// <summary>Half the width of the puddle in pixels.</summary>
    const float POOL_HALF = 22;

    /// <summary>Share of half its width by which the puddle creeps to the side to which the acid flew.</summary>
    const float POOL_AHEAD = 0.4f;

    /// <summary>Seconds until the puddle has spread, has cooled, and is gone.</summary>
    const float POOL_SPREAD = 0.3f, POOL_HOT = 4, POOL_TIME = 30;

    /// <summary>Puffs and bubbles per second while it is fresh.</summary>
    const float STEAM_RATE = 6, BUBBLE_RATE = 3;

    const int POOL_ORDER = BAND_PROP - 1;

    /// <summary>Number of patches in which the puddle stands a pixel higher.</summary>
    const int BLOBS = 4;

    static readonly Color POOL_DARK = new(0.24f, 0.28f, 0.1f);

    /// <summary>The patches that stand higher: pixels to the right of where the acid came down, and width.</summary>
    readonly float[] blobX = new float[BLOBS], blobW = new float[BLOBS];

    /// <summary>Not seconds, but parts of a puff and of a bubble that are missing until the next one rises.</summary>
    float steamT, bubbleT;

    void DrawPool(float dt)
    {
        float spread = Ease.OutCubic(age / POOL_SPREAD), hot = Maths.Clamp01(1 - age / POOL_HOT), fade = 1 - age / POOL_TIME;
        float half = POOL_HALF * spread, middle = X + dir * POOL_AHEAD * half, wet = fade * fade;
        float left = Maths.Round(middle - half), width = Math.Max(1, Maths.Round(middle + half) - left);
        var color = Color.Lerp(POOL_DARK, JetFlame.ACID_GREEN, Maths.Lerp(0.25f, 0.8f, hot));
        P.Rect(new(left, 0), new(width, 1), color.WithAlpha(wet * 0.85f), POOL_ORDER);
        for (int i = 0; i < BLOBS; i++)
            Streak(X + spread * blobX[i], 1, spread * blobW[i], color.WithAlpha(wet * 0.7f), POOL_ORDER);
        if (hot > 0)
        {
            P.Haze(new(middle, 1), half + 4, 4, JetFlame.ACID_GREEN.WithAlpha(0.35f * hot), Band + L_GLOW, unlit: true);
            var core = Color.Lerp(JetFlame.ACID_GREEN, JetFlame.ACID_HOT, hot).WithAlpha(wet * hot);
            Streak(middle, 0, width / 2, core, Band + L_GLOW + 1, unlit: true);
        }
        steamT -= STEAM_RATE * dt * wet;
        for (; steamT <= 0; steamT += Vary(0.6f, 1.4f)) Steam(middle + Vary(-half, half), fade);
        bubbleT -= BUBBLE_RATE * dt * fade;
        for (; bubbleT <= 0; bubbleT += Vary(0.6f, 1.4f)) Bubble(middle + Vary(-half, half), fade);
    }

    static void Streak(float middle, float y, float width, Color color, int order, bool unlit = false)
    {
        width = Math.Max(1, Maths.Round(width));
        P.Rect(Maths.Round(middle - width / 2, y), new(width, 1), color, order, unlit);
    }

    void Steam(float x, float fade) =>
        Motes.Emit(new(x, 1.5f), vel: new(Vary(-4, 4), Vary(8, 16)), life: Vary(0.8f, 1.4f),
            AcidHiss.VAPOR.WithAlpha(fade * Vary(0.2f, 0.35f)), size: 1.3f, Motes.Look.Puff, accel: new(0, 6), drag: 1.2f,
            grow: 2.4f, order: Band + L_GEAR);

    void Bubble(float x, float fade) =>
        Motes.Emit(new(MathF.Floor(x) + 0.5f, 1.5f), vel: new(0, Vary(3, 7)), life: Vary(0.3f, 0.6f),
            Color.Lerp(JetFlame.ACID_GREEN, JetFlame.ACID_HOT, SharedRandom.Value).WithAlpha(fade * 0.8f), size: 1, twinkle: 12,
            order: Band + L_GEAR, unlit: true);
}

namespace Tarnwel;

// After the boom: a white flash, a wave of dust along the ground, embers, a column of smoke, and a scorch.
public sealed partial class TitanBlast
{
    /// <summary>Seconds that the white flash stays full, and in which it fades.</summary>
    const float FLASH_HOLD = 0.18f, FLASH_FADE = 0.9f;

    /// <summary>Seconds that the wave of dust runs.</summary>
    const float WAVE_TIME = 1.1f;

    /// <summary>Seconds after the boom until which new embers appear.</summary>
    const float EMBER_TIME = 4;

    /// <summary>Seconds after the boom at which smoke begins and ends.</summary>
    const float SMOKE_FROM = 0.3f, SMOKE_TO = 9;

    /// <summary>Puffs of smoke per second, when it begins and when it ends.</summary>
    const float PUFFS_FIRST = 24, PUFFS_LAST = 5;
    const int FLASH_ORDER = 7660, SCORCH_ORDER = 7590;

    /// <summary>Minimum pixels that the wave runs.</summary>
    const int LEAST_WAVE = 60;

    /// <summary>Half the width of the scorch in pixels.</summary>
    const int SCORCH_HALF = 120;

    static readonly Color DUST = new(0.66f, 0.6f, 0.54f, 0.55f), WAVE_GLOW = new(1, 0.93f, 0.75f);

    /// <summary>Fractions of the next puffs of dust and of smoke that are already due.</summary>
    float waveDust, smokeAcc;

    /// <summary>How deeply each pixel column of the ground is burnt, up to 1; not at all below 0. Null before the boom.</summary>
    float[] scorch;

    /// <param name="since">Seconds since the boom.</param>
    void After(float dt, float since)
    {
        float flash = 1 - Maths.Clamp01((since - FLASH_HOLD) / FLASH_FADE);
        ViewFlash.Cover(Color.White.WithAlpha(flash * flash * flash), FLASH_ORDER);
        if (since < WAVE_TIME) Wave(dt, since / WAVE_TIME);
        if (since < EMBER_TIME && SharedRandom.Chance(30 * dt))
            Spray(Core + new Vector2(Vary(-60, 60), 25 * since + Vary(20, 90)), motes: 1, speed: (10, 40), life: (1.2f, 2.4f));
        if (since is > SMOKE_FROM and < SMOKE_TO)
        {
            float puffs = Maths.Lerp(PUFFS_FIRST, PUFFS_LAST, Maths.Share(SMOKE_FROM, SMOKE_TO, since));
            for (smokeAcc += puffs * dt; smokeAcc >= 1; smokeAcc--)
                Smoke(new(x0 + Vary(-45, 45), Vary(10, 130)), Vary(9, 15), life: Vary(2.8f, 4), rise: 18);
        }
        Scorch(alpha: 0.85f * Maths.Clamp01(Math.Min(2 * since, (END - t) / 3)));
    }

    /// <param name="run">Share of the wave's time that is over.</param>
    void Wave(float dt, float run)
    {
        const float PUFFS_A_SECOND = 70;
        float radius = Ease.OutCubic(run) * Math.Max(LEAST_WAVE, Reach);
        for (waveDust += PUFFS_A_SECOND * dt; waveDust >= 1; waveDust--)
            for (int side = -1; side <= 1; side += 2)
                Motes.Emit(new(x0 + side * (radius - Vary(0, 30)), Vary(0, 8)), new(side * Vary(40, 120), Vary(6, 30)),
                    life: Vary(0.6f, 1.1f), Biomes.TintSoil(DUST), size: Vary(4, 8), Motes.Look.Puff,
                    accel: new(-30 * side, -4), drag: 1.6f, grow: 1.4f, order: order + O_SPARKS);
        Painter.I?.Rect(new(x0 - radius, 0), new(2 * radius, 1), WAVE_GLOW.WithAlpha(0.8f * (1 - run)), order + O_SPARKS,
            unlit: true);
    }

    void Scorch(float alpha)
    {
        scorch ??= ScorchDepths(Vary(0, 100));
        for (int i = 0; i < scorch.Length; i++)
            if (scorch[i] > 0)
                Painter.I?.Rect(SnowCore.OnTop(new(x0 - SCORCH_HALF + i, 0)) - Vector2.UnitY, new(1, scorch[i] > 0.5f ? 2 : 1),
                    SOOT.WithAlpha(alpha), SCORCH_ORDER);
    }

    /// <summary>Returns the depth of the scorch by column: deepest in the middle, and ragged.</summary>
    static float[] ScorchDepths(float seed)
    {
        var depths = new float[2 * SCORCH_HALF];
        for (int i = 0; i < depths.Length; i++)
        {
            float off = (float)i / SCORCH_HALF - 1;
            depths[i] = (1 - off * off) * 0.6f * (1 + Maths.Perlin(0.12f * i, seed)) - 0.15f;
        }
        return depths;
    }
}

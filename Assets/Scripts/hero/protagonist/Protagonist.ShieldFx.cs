namespace Tarnwel;

// The shield as it is seen: light runs up the walker, and a bubble swells around it and pops.
public partial class Protagonist
{
    /// <summary>Seconds in which a wave of light climbs the walker.</summary>
    const float WAVE_TIME = 0.42f;

    /// <summary>Seconds from a wave to its echo.</summary>
    const float WAVE_ECHO = 0.13f;

    /// <summary>Pixels of light behind the wave's front.</summary>
    const float WAVE_TAIL = 12;

    /// <summary>Pixels by which the wave rises.</summary>
    const float WAVE_RISE = 76;

    /// <summary>Number of sparks per second.</summary>
    const float WAVE_SPARKS = 90;

    /// <summary>Seconds after which the last wave is over.</summary>
    const float WAVE_END = WAVE_ECHO + WAVE_TIME;

    /// <summary>Puffs of dust per second that the bubble raises.</summary>
    const float SHIELD_DUST = 60;

    /// <summary>Share of the bubble's time, from its beginning, in which it raises dust.</summary>
    const float DUST_SHARE = 0.55f;

    /// <summary>Shares of a spark and of a puff of dust, not seconds: at 0 the next one appears.</summary>
    float waveSparkT, shieldDustT;
    readonly List<SpriteRenderer> waveLayers = [];
    readonly List<Vector2> waveRim = [];

    void ShieldFx(float dt)
    {
        if (float.IsPositiveInfinity(shieldT)) return;
        float t = shieldT;
        shieldT += dt;
        if (t >= SHIELD_LIFE || !IsWhole)
        {
            shieldT = float.PositiveInfinity;
            return;
        }
        if (t < WAVE_END) ShieldWave(t, dt);
        ShieldBubble(t / SHIELD_LIFE, dt);
    }

    /// <summary>Draws two fronts of light that run up the walker, the second fainter.</summary>
    void ShieldWave(float t, float dt)
    {
        VisibleLayers(waveLayers);
        for (int i = 0; i < 2; i++)
        {
            float risen = (t - WAVE_ECHO * i) / WAVE_TIME;
            if (risen is < 0 or > 1) continue;
            waveRim.Clear();
            float power = Maths.Clamp01((1 - risen) / 0.2f) * (i == 0 ? 1 : 0.5f);
            float front = Ease.Smooth(risen) * WAVE_RISE + Pos.Y - 2;
            BodyWave.Band light = new(front, WAVE_TAIL, BURST_CORE, WAVE_BODY, power, Band + L_FRONT);
            BodyWave.Draw(waveLayers, light, i == 0 ? waveRim : null);
            P.Glow(new(X, front - 4.8f), 18, ENERGY.WithAlpha(power * 0.32f), Band);
            if (waveRim.Count == 0) continue;
            for (waveSparkT -= WAVE_SPARKS * dt; waveSparkT <= 0; waveSparkT++)
                WaveSpark(waveRim[SharedRandom.Range(0, waveRim.Count)]);
        }
    }

    void WaveSpark(Vector2 at)
    {
        int side = at.X >= X ? 1 : -1;
        Motes.Emit(at, new(Vary(20, 70) * side + 0.6f * Vx, Vary(5, 45)), Vary(0.25f, 0.5f),
            SharedRandom.Chance(0.6f) ? ENERGY : BURST_PALE, size: 1, accel: new(0, -90), drag: 3, twinkle: 20, order: ORDER_SHOT,
            unlit: true, floor: Pos.Y + 0.5f);
    }

    /// <param name="k">Progress of the bubble, from 0 to 1.</param>
    void ShieldBubble(float k, float dt)
    {
        // Shares of the bubble's time after which the flash at its beginning and the glints on it are gone.
        const float FLASH_ENDS = 0.25f, GLINTS_END = 0.7f;
        var mid = ShieldMid;
        float left = 1 - k, radius = Maths.Lerp(SHIELD_FROM, Math.Max(Boost.shieldRadius, 36), 1 - left * left * left);
        if (k < FLASH_ENDS) Flash.Burst(mid, SHIELD_FROM, ENERGY, Band, 1 - k / FLASH_ENDS);
        P.Glow(mid, radius, ENERGY.WithAlpha(left * left * 0.2f), Band);
        float ringAlpha = k < 0.5f
            ? Maths.Lerp(Boost.shieldRingStart, Boost.shieldRingMid, 2 * k)
            : Maths.Lerp(Boost.shieldRingMid, Boost.shieldRingEnd, 2 * (k - 0.5f));
        if (ringAlpha > 0.004f)
        {
            var color = Color.Lerp(BURST_CORE, ENERGY, 1.8f * k).WithAlpha(Maths.Clamp01(ringAlpha));
            PixelRing(mid, radius, k < 0.3f ? 2 : 1, color, ORDER_SHOT);
        }
        if (k < GLINTS_END) Glints(mid, radius, 1 - k / GLINTS_END);
        if (k <= DUST_SHARE) ShieldDust(mid, radius, dt);
    }

    void Glints(Vector2 mid, float radius, float alpha)
    {
        for (int i = 0; i < SHIELD_FACETS; i++)
        {
            float shine = 0.5f + 0.5f * Maths.Sin(2.3f * i + 38 * shieldT);
            var at = mid + radius * Maths.Direction(shieldFacets[i]);
            if (shine < 0.35f || at.Y < SnowCore.OnTop(Pos with { X = at.X }).Y + 1) continue;
            var corner = new Vector2(Maths.Round(at.X) - 1, Maths.Round(at.Y) - 1);
            P.Rect(corner, new(2), BURST_CORE.WithAlpha(alpha * shine), ORDER_SHOT + 1, unlit: true);
        }
    }

    /// <summary>Raises dust where the bubble cuts the ground.</summary>
    void ShieldDust(Vector2 mid, float radius, float dt)
    {
        float height = mid.Y - Pos.Y;
        if (radius <= height) return;
        float half = MathF.Sqrt(radius * radius - height * height);
        for (shieldDustT -= SHIELD_DUST * dt; shieldDustT <= 0; shieldDustT++)
        {
            int side = SharedRandom.Chance(0.5f) ? -1 : 1;
            Motes.Emit(new(mid.X + side * half, Pos.Y + Vary(0.5f, 3)), new(side * Vary(10, 45), Vary(4, 22)), Vary(0.4f, 0.8f),
                new(0.62f, 0.8f, 0.86f, Vary(0.25f, 0.45f)), size: Vary(1.2f, 2), Motes.Look.Puff, drag: 2.5f, grow: 2.2f,
                order: ORDER_SHOT - 1);
        }
    }

    /// <summary>Draws a ring of whole pixels, and none below the ground or the snow on it.</summary>
    void PixelRing(Vector2 c, float r, float thick, Color color, int order)
    {
        float inner = Math.Max(0, r - thick), middle = Maths.Round(c.X);
        int reach = Maths.CeilInt(r) + 1, midRow = Maths.FloorInt(c.Y);
        for (int y = midRow - reach; y <= midRow + reach; y++)
        {
            float dy = y + 0.5f - c.Y;
            if (Math.Abs(dy) >= r) continue;
            float half = Maths.Round(MathF.Sqrt(r * r - dy * dy));
            if (half <= 0) continue;
            float hole = Math.Abs(dy) >= inner ? 0 : Math.Min(half - 1, Maths.Round(MathF.Sqrt(inner * inner - dy * dy)));
            Row(middle - half);
            Row(middle + hole);

            void Row(float x)
            {
                if (y >= SnowCore.OnTop(Pos with { X = x }).Y) P.Rect(new(x, y), new(half - hole, 1), color, order, unlit: true);
            }
        }
    }
}

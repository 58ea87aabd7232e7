namespace Tarnwel;

/// <summary>In the morning fog lies along the ground, in columns of three soft clouds, and clears within seconds.</summary>
sealed class MorningFog(World w)
{
    /// <summary>Seconds after dawn at which the fog is gone, and in which it fades at night.</summary>
    const float FOG_LASTS = 14, FOG_FADE = 1.5f;

    /// <summary>Pixels between two columns, and from the view's edge to the last one.</summary>
    const float FOG_STEP = 46, FOG_EDGE = 138;

    /// <summary>Pixels per second at which the wind carries the fog.</summary>
    const float FOG_DRIFT = 4;

    /// <summary>
    /// Sorting orders: the lowest cloud hangs in front of everything, the others behind what stands on the ground.
    /// </summary>
    const int FOG_FRONT = 7199, FOG_BACK = 318;

    /// <summary>How thick the fog is, 0 to 1.</summary>
    public float fogK { get; private set; }

    /// <summary>Updates the fog and draws it for both views.</summary>
    /// <param name="half">Half the width of a view.</param>
    public void Draw(float dt, float half)
    {
        float fog = w.IsNight || LayoutScreen.Holds ? 0 : Maths.Clamp01(1 - w.CycleT / FOG_LASTS);
        fogK = Maths.Toward(fogK, fog, dt / FOG_FADE);
        if (fogK <= 0.01f) return;

        float drift = FOG_DRIFT * WorldTime.Now, x = w.cam.Object.Position.X;
        float first = FogStart(x - half, drift), end = x + half + FOG_EDGE - drift;
        for (float at = first; at < end; at += FOG_STEP) FogColumn(Painter.I, at, drift, WorldTime.Now);
        if (!w.SecondSpan(half, out float lo, out float hi)) return;
        for (float at = FogStart(lo, drift); at < hi + FOG_EDGE - drift; at += FOG_STEP)
            if (at < first - FOG_STEP / 2 || at >= end) FogColumn(Painter.I, at, drift, WorldTime.Now);
    }

    static float FogStart(float left, float drift) => MathF.Floor((left - FOG_EDGE - drift) / FOG_STEP) * FOG_STEP;

    /// <param name="drift">Pixels that the wind has carried the fog.</param>
    /// <param name="t">The world's time in seconds.</param>
    void FogColumn(Painter p, float x, float drift, float t)
    {
        float a = Maths.Repeat(0.013f * x, 10);
        for (int i = 0; i < 3; i++)
        {
            var at = new Vector2(
                x + drift + 13 * i + 18 * Maths.Sin(0.18f * t + 3 * a + 1.7f * i),
                3 + 6 * i + 2 * Maths.Sin(0.3f * t + a + 2 * i));
            float wide = 62 + 18 * Maths.Sin(5 * a + i), high = 12 + 4 * i + 3 * Maths.Sin(3 * a + i);
            float thick = i == 0 ? 0.2f : 0.58f - 0.12f * i;
            p.Haze(at, wide, high, new(0.88f, 0.93f, 1, fogK * thick), i == 0 ? FOG_FRONT : FOG_BACK);
        }
    }
}

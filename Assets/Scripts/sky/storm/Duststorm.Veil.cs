namespace Tarnwel;

// Ochre haze along the ground, which drifts with the wind: columns of two soft clouds, behind and in front of what stands there.
public partial class Duststorm
{
    /// <summary>Pixels between two columns.</summary>
    const float VEIL_STEP = 54;

    /// <summary>Pixels per second that the haze drifts in full wind.</summary>
    const float VEIL_DRIFT = 26;
    const int ORDER_BACK = -11, ORDER_FRONT = 318;

    /// <summary>Pixels that the haze has drifted.</summary>
    float veilX;

    void Veil(World world, Painter painter, float wind, float dust, float murk, float dt)
    {
        veilX += VEIL_DRIFT * wind * dt;
        if (dust < TRACE) return;
        float strength = (Math.Max(Cfg.murkVeil, 0) * murk + 1) * dust, half = world.ViewHalf, aside = half + 3 * VEIL_STEP;
        float from = Column(world.CameraX - aside), to = world.CameraX + aside - veilX;
        for (float x = from; x < to; x += VEIL_STEP) VeilColumn(painter, x, strength);

        // What only the second view shows.
        if (!world.SecondSpan(half, out float lo, out float hi)) return;
        for (float x = Column(lo - 3 * VEIL_STEP); x < hi + 3 * VEIL_STEP - veilX; x += VEIL_STEP)
            if (x < from - VEIL_STEP / 2 || x >= to) VeilColumn(painter, x, strength);
    }

    float Column(float x) => MathF.Floor((x - veilX) / VEIL_STEP) * VEIL_STEP;

    void VeilColumn(Painter painter, float x, float strength)
    {
        float t = WorldTime.Now, u = Maths.Repeat(0.011f * x, 10), at = veilX + x;
        painter.Haze(
            new(at + 22 * Maths.Sin(0.22f * t + 3 * u), 30 + 4 * Maths.Sin(0.35f * t + u)),
            88 + 20 * Maths.Sin(5 * u), 40 + 5 * Maths.Sin(3 * u), veil.WithAlpha(Math.Min(0.34f * strength, 0.9f)), ORDER_BACK);
        painter.Haze(
            new(at + 17 + 22 * Maths.Sin(0.22f * t + 3 * u + 2.1f), 13 + 4 * Maths.Sin(0.35f * t + u + 1)),
            66 + 20 * Maths.Sin(5 * u + 1), 20 + 5 * Maths.Sin(3 * u + 1), veil.WithAlpha(Math.Min(0.26f * strength, 0.9f)), ORDER_FRONT);
    }
}

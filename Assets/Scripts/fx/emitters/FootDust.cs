namespace Tarnwel;

/// <summary>
/// Dust that a giant's foot presses out from under its sole. It rolls away to both sides, with some clods of earth.
/// </summary>
public static class FootDust
{
    /// <summary>Puffs and clods on each side.</summary>
    const int PUFFS = 5, CLODS = 4;

    /// <summary>Acceleration of the dust and of the clods, in pixels per second squared.</summary>
    static readonly Vector2 LIFT = new(0, 4), FALL = new(0, -190);

    /// <param name="heel">World x of one end of the sole.</param>
    /// <param name="toe">World x of the other end.</param>
    /// <param name="power">Strength of the step: 1.3 when a titan walks, 2 for a colossus, 3 when a titan stomps.</param>
    public static void Rise(float heel, float toe, float power)
    {
        float size = MathF.Sqrt(power);
        for (int side = -1; side <= 1; side += 2)
        {
            float edge = side < 0 ? Math.Min(heel, toe) : Math.Max(heel, toe);
            for (int i = 0; i < PUFFS; i++)
                Motes.Emit(new(edge - side * Vary(0, 12), Vary(1, 4)), new Vector2(side * Vary(12, 62), Vary(3, 13)) * size,
                    life: Vary(0.7f, 1.4f), Biomes.TintSoil(ScrapeDust.DUST).WithAlpha(0.5f), size: size * Vary(2.5f, 4.5f),
                    Motes.Look.Puff, LIFT, drag: 2.2f, grow: 1.7f);
            for (int i = 0; i < CLODS; i++)
                Motes.Emit(new(edge, 1), new Vector2(side * Vary(15, 60), Vary(30, 75)) * size, life: Vary(0.6f, 1),
                    Biomes.TintSoil(ScrapeDust.STONE), size: i == 0 ? 2 : 1, accel: FALL, floor: 0.5f);
        }
    }
}

namespace Tarnwel;

/// <summary>A giant's foot presses dust out from under its sole, which rolls away low to both sides, and some clods.</summary>
public static class FootDust
{
    const int PUFFS = 5, CLODS = 4;
    static readonly Vector2 SETTLE = new(0, 4), FALL = new(0, -190);

    /// <param name="power">1 for a titan's step.</param>
    public static void Rise(float heel, float toe, float power)
    {
        float size = MathF.Sqrt(power);
        for (int side = -1; side <= 1; side += 2)
        {
            float edge = side < 0 ? Math.Min(heel, toe) : Math.Max(heel, toe);
            for (int i = 0; i < PUFFS; i++)
                Motes.Emit(new(edge - side * Vary(0, 12), Vary(1, 4)), new Vector2(side * Vary(12, 62), Vary(3, 13)) * size,
                    life: Vary(0.7f, 1.4f), Biomes.Earth(ScrapeDust.DUST).WithAlpha(0.5f),
                    size * Vary(2.5f, 4.5f), Motes.Look.Puff, SETTLE, drag: 2.2f, grow: 1.7f);
            for (int i = 0; i < CLODS; i++)
                Motes.Emit(new(edge, 1), new Vector2(side * Vary(15, 60), Vary(30, 75)) * size, life: Vary(0.6f, 1),
                    Biomes.Earth(ScrapeDust.STONE), size: i == 0 ? 2 : 1, accel: FALL, floor: 0.5f);
        }
    }
}

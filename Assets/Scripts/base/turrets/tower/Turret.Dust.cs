namespace Tarnwel;

// Dust and clods that a turret's wheels throw up while it drives as a tank.
public partial class Turret
{
    /// <summary>Grains of dust for each pixel that the tank rolls at full speed.</summary>
    const float DUST_PER_PX = 3.9f;

    /// <summary>Puffs of dust for each pixel that the tank rolls.</summary>
    const float PUFFS_PER_PX = 0.4f;

    /// <summary>Chance of a clod for each pixel that the tank rolls.</summary>
    const float CLODS_PER_PX = 0.48f;

    /// <summary>Share of the dust that flies backwards; the rest flies ahead.</summary>
    const float BACKWARD_SHARE = 0.8f;

    /// <summary>Pixels from the tank's middle to each wheel when it faces right. Dust rises there also when it faces left.</summary>
    static readonly float[] WHEEL_AT = [-17, -4, 9, 20];
    static readonly Color GRAIN = new(0.58f, 0.55f, 0.52f, 0.85f), CLOD = new(0.4f, 0.37f, 0.35f);

    /// <summary>Grains (dustLeft) and puffs (dustPuff) that are due; the fraction waits for the next frame.</summary>
    float dustLeft, dustPuff;

    Vector2 ByAWheel(float aside, float up) => Pos + new Vector2(SharedRandom.Pick(WHEEL_AT) + aside, up);

    /// <summary>Throws up n grains of dust, and a puff at each wheel if wanted, as the tank's engine is cranked.</summary>
    void CrankDust(int n, bool puff)
    {
        for (int i = 0; i < n; i++)
        {
            int way = SharedRandom.Side;
            Motes.Emit(ByAWheel(way * Vary(1, 5), Vary(0, 2)), new(way * Vary(4, 14), Vary(4, 14)), Vary(0.3f, 0.6f),
                Biomes.TintSoil(GRAIN), size: 1, accel: new(0, -40), drag: 4, floor: Pos.Y);
        }
        if (!puff) return;
        foreach (float wheel in WHEEL_AT)
        {
            int way = Maths.Side(wheel);
            Puff(Pos + new Vector2(wheel + way * Vary(2, 6), Vary(1, 4)), new(way * Vary(4, 10), Vary(3, 8)), Vary(0.8f, 1.3f));
        }
    }

    /// <param name="step">Pixels that the tank has rolled in this frame; below 0 to the left.</param>
    void WheelDust(float step)
    {
        float way = Math.Abs(step), k = Maths.Clamp01(Math.Abs(driveV) / Math.Max(Cfg.tankSpeed, 1));
        int back = -Maths.Side(step);
        for (dustLeft += way * DUST_PER_PX * (0.45f + 0.55f * k); dustLeft >= 1; dustLeft--)
        {
            float speed = SharedRandom.Chance(BACKWARD_SHARE) ? back * Vary(5, 17) : -back * Vary(3, 9);
            Motes.Emit(ByAWheel(Maths.Side(speed) * Vary(1, 5), Vary(0, 2)), new(speed, Vary(1, 7)),
                (0.7f + 0.5f * k) * Vary(0.3f, 0.6f), Biomes.TintSoil(GRAIN), size: 1, accel: new(0, -28), drag: 4.5f, floor: Pos.Y);
        }
        if (SharedRandom.Chance(CLODS_PER_PX * way))
            Motes.Emit(ByAWheel(back * Vary(0, 4), 1), new(back * Vary(8, 24), Vary(10, 24)), Vary(0.4f, 0.75f),
                Biomes.TintSoil(CLOD), size: 2, accel: new(0, -120), drag: 0.6f, floor: Pos.Y);
        for (dustPuff += PUFFS_PER_PX * way; dustPuff >= 1; dustPuff--)
        {
            int side = SharedRandom.Chance(BACKWARD_SHARE) ? back : -back;
            Puff(ByAWheel(side * Vary(2, 8), Vary(1, 4)), new(side * Vary(3, 11), Vary(2, 7)), Vary(0.7f, 1.3f));
        }
    }

    static void Puff(Vector2 at, Vector2 speed, float life) =>
        Motes.Emit(at, speed, life, Biomes.TintSoil(GRAIN).WithAlpha(0.5f), size: 5, Motes.Look.Puff, drag: 2.5f, grow: 3);
}

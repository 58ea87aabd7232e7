namespace Tarnwel;

// The walker's steps throw up dust and stones, and its tracks throw dirt behind them.
public partial class Protagonist
{
    /// <summary>Pixels per second up to which a walk raises no dust and makes no sounds.</summary>
    const float STEP_SPEED = 10;

    static readonly Color DUST = new(0.59f, 0.56f, 0.54f), STONE = new(0.41f, 0.38f, 0.36f);

    /// <summary>Acceleration of stones and sparks, in pixels per second squared.</summary>
    static readonly Vector2 STONE_FALL = new(0, -240);

    /// <summary>Number of the walk's frame at the last call of WholeSteps; −1 before the first.</summary>
    int wholeStep = -1;

    /// <summary>Calls Kind.Passed for each frame of the walk since the last call, shown or skipped: it plays the steps.</summary>
    /// <param name="speed">Pixels per second, whichever way the walker goes.</param>
    /// <param name="k">Speed of the walk as a share of the cruise, 0 to 1.</param>
    void WholeSteps(float speed, float k)
    {
        int before = wholeStep, cycle = Drawing.Walk;
        wholeStep = rig.Step;
        if (speed <= STEP_SPEED || before < 0) return;
        int frames = Maths.Repeat(wholeStep - before, cycle);
        // Half a cycle or more in one call is no walking: the animation has jumped, as it may when the walker sets off.
        if (frames >= cycle / 2) return;
        int back = Vx < 0 ? 1 : -1;
        for (int i = 1; i <= frames; i++) Kind.Passed(this, (before + i) % cycle, k, back, Boosting);
    }

    /// <summary>Returns a random colour between the two.</summary>
    static Color Blend(Color a, Color b) => Color.Lerp(a, b, SharedRandom.Value);

    /// <summary>Throws up dust and stones where a foot lands on the ground.</summary>
    /// <param name="back">Direction behind the walker, −1 or 1.</param>
    /// <param name="k">Speed of the walk as a share of the cruise, 0 to 1.</param>
    public void Stomp(float x, int back, float k, bool boost)
    {
        if (OnHardFloor) return;
        float hard = (0.6f + 0.4f * k) * (boost ? 1.6f : 1);
        int puffs = Maths.RoundInt(8 * hard);
        for (int i = 0; i < puffs; i++)
        {
            float side = i % 2 == 0 ? 1 : -1;
            Puff(new(x + Vary(-7, 7), Vary(0.5f, 2.5f)), new(6 * back + hard * side * Vary(14, 40), Vary(4, 18)), Vary(0.55f, 1),
                alpha: 0.45f, size: 2.6f, grow: 2.4f);
        }
        int stones = Maths.RoundInt(hard * Vary(9, 14));
        for (int i = 0; i < stones; i++)
        {
            float side = SharedRandom.Value < 0.5f ? -1 : 1, pick = SharedRandom.Value;
            float size = pick < 0.2f ? 3 : pick < 0.55f ? 2 : 1.5f;
            Stone(new(x + Vary(-6, 6), 1.5f), new(side * Vary(18, 60), MathF.Sqrt(hard) * Vary(50, 110)), Vary(0.7f, 1.3f), size);
        }
    }

    /// <summary>Throws dirt backward, as tracks do on the ground. "back" and "k" are as for Stomp.</summary>
    public void Churn(float x, int back, float k, bool boost)
    {
        if (OnHardFloor) return;
        float hard = (0.4f + 0.6f * k) * (boost ? 1.6f : 1);
        int puffs = Maths.RoundInt(2 * hard);
        for (int i = 0; i < puffs; i++)
            Puff(new(x + Vary(-3, 3), Vary(0.5f, 2)), new(hard * Vary(10, 30) * back, Vary(3, 12)), Vary(0.45f, 0.8f),
                alpha: 0.4f, size: 2.2f, grow: 2.2f);
        int stones = Maths.RoundInt(hard * Vary(1, 3));
        for (int i = 0; i < stones; i++)
            Stone(new(x + Vary(-2, 2), 1.5f), new(Vary(20, 55) * back, MathF.Sqrt(hard) * Vary(30, 70)), Vary(0.6f, 1),
                SharedRandom.Chance(0.3f) ? 2 : 1.5f);
    }

    /// <summary>Throws sparks from joints that grind in a boost. "back" is as for Stomp.</summary>
    public void JointSparks(float x, int back)
    {
        for (int i = 0; i < 4; i++)
            Motes.Emit(new(x + Vary(-2, 2), Vary(5, 13)), new(Vary(10, 45) * back, Vary(10, 45)), Vary(0.25f, 0.5f),
                Blend(SPARK_HOT, SPARK_WARM), size: 1, accel: STONE_FALL, drag: 0.5f, twinkle: 16, floor: 0.5f);
    }

    void Puff(Vector2 at, Vector2 velocity, float life, float alpha, float size, float grow) =>
        Motes.Emit(at, velocity, life, Biomes.TintSoil(DUST).WithAlpha(alpha), size, Motes.Look.Puff,
            drag: 2.2f, grow: grow, order: Band + L_FRONT);

    void Stone(Vector2 at, Vector2 velocity, float life, float size) =>
        Motes.Emit(at, velocity, life, Biomes.TintSoil(STONE), size, accel: STONE_FALL, drag: 0.3f, order: Band + L_FRONT,
            floor: 0.5f);
}

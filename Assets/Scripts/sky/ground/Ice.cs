namespace Tarnwel;

/// <summary>How walkers and robots slip on ice.</summary>
public static class Ice
{
    /// <summary>
    /// Difference from the wanted speed, as a share of the cruise, below which a machine no longer spins its legs or wheels.
    /// </summary>
    const float CAUGHT_UP = 0.03f;

    /// <summary>Pixels per second by which legs or wheels outrun the ground when spray begins, and when it is thickest.</summary>
    const float SPRAY_FROM = 6, SPRAY_FULL = 60;

    /// <summary>Motes per second at the least, and on top of that at a full skid.</summary>
    const float MOTES = 6, MORE_MOTES = 34;

    /// <summary>Share of motes that are puffs of snow; the others are chips of ice.</summary>
    const float PUFF_SHARE = 0.35f;

    /// <summary>Share of chips that are two pixels wide.</summary>
    const float BIG_CHIPS = 0.15f;

    static readonly Color SNOW = new Color32(244, 248, 255), CHIP = new Color32(200, 220, 240);

    /// <summary>Whether a machine that moves in this way slips on ice.</summary>
    public static bool Slides(string gait) => gait is not ("tracks" or "hover");

    /// <summary>Pixels that a machine slides past the place where it would have stopped on firm ground.</summary>
    public static float Overshoot(string gait) => Slides(gait) ? Math.Max(GameConfig.I.gait.slick, 0) : 0;

    /// <summary>Share of its usual power with which a machine speeds up and brakes; 1 if it doesn't slip.</summary>
    /// <param name="cruise">The machine's usual speed, in pixels per second.</param>
    /// <param name="brake">How quickly it brakes on firm ground, in pixels per second squared.</param>
    public static float Grip(string gait, float cruise, float brake)
    {
        float overshoot = Overshoot(gait);
        if (brake <= 0 || cruise <= 0 || overshoot <= 0) return 1;
        float firm = cruise * cruise / (2 * brake);
        return firm / (firm + overshoot);
    }

    /// <summary>How fast legs or wheels turn while the body slides, in pixels per second.</summary>
    /// <param name="grip">As Grip returns it; at 1 they turn as fast as the body moves.</param>
    /// <param name="goal">The speed that the machine is trying to reach; below 0 to the left, like vx.</param>
    public static float Spin(float grip, float vx, float goal, float cruise)
    {
        float speed = Math.Abs(vx);
        if (grip >= 1 || cruise <= 0) return speed;
        float off = Maths.Clamp01(Math.Abs(goal - vx) / cruise);
        return off < CAUGHT_UP ? speed : Math.Max(speed, (1 + off * (Math.Max(GameConfig.I.gait.slickSpin, 1) - 1)) * cruise);
    }

    /// <summary>Throws snow and chips of ice from under legs or wheels that spin.</summary>
    /// <param name="due">Motes that are due, kept by the caller from step to step.</param>
    /// <param name="back">Direction in which they fly, −1 or 1.</param>
    public static void Spray(ref float due, float dt, float x, float halfW, float spin, float vx, int back, int order)
    {
        float excess = Math.Abs(spin) - Math.Abs(vx);
        if (dt <= 0 || excess < SPRAY_FROM) return;
        float skid = Maths.Clamp01(excess / SPRAY_FULL);
        for (due += (MOTES + MORE_MOTES * skid) * dt; due >= 1; due--)
        {
            bool puff = SharedRandom.Chance(PUFF_SHARE);
            var at = SnowCore.OnTop(new(x + Vary(-halfW, halfW), Vary(0.5f, 2)));
            if (puff)
                Motes.Emit(at, new(Vary(10, 40) * back, Vary(4, 16)), life: Vary(0.6f, 1.1f), SNOW.WithAlpha(0.55f), size: 2.4f,
                    Motes.Look.Puff, drag: 2.2f, grow: 2.2f, order: order);
            else
                Motes.Emit(at, new((skid + 0.5f) * Vary(25, 90) * back, Vary(25, 85)), life: Vary(0.4f, 0.8f),
                    Color.Lerp(SNOW, CHIP, SharedRandom.Value), size: SharedRandom.Chance(BIG_CHIPS) ? 2 : 1,
                    accel: new(0, -260), drag: 0.4f, order: order, floor: 0.5f);
        }
    }
}

namespace Tarnwel;

/// <summary>
/// Shows a creature's wound by the weapon that made it. The effect is scaled to the creature, and limited when a crowd is hit at
/// once, so that motes are left for others.
/// </summary>
public static partial class HitFx
{
    /// <summary>Number of effects that may start in one frame. An explosion's effect counts as BLAST_COST of them.</summary>
    const int BUDGET = 10, BLAST_COST = 3;

    /// <summary>Minimum seconds between two effects of lasers.</summary>
    const float LASER_EVERY = 0.06f;
    static readonly Color HOT_WHITE = new(1, 0.96f, 0.82f), ROSE = new(0.93f, 0.42f, 0.77f);
    static readonly Color MUZZLE = new(1, 0.73f, 0.38f), COLD = new(0.75f, 0.9f, 1), BLAZE = new(1, 0.75f, 0.43f);

    /// <summary>The present frame, and the part of the budget that is used up in it.</summary>
    [Party] static int frame, spent;

    /// <summary>Time of the last effect of a laser.</summary>
    [Party] static double laserAt;

    /// <summary>Size of the effect for the creature that is hit now; 1 for a usual one.</summary>
    [Lasting(Because.SCRATCH)] static float k = 1;

    /// <summary>Turns a number of things for a usual creature into the number for this one.</summary>
    static int N(float n) => Math.Max(1, Maths.RoundInt(k * n));

    /// <summary>Turns a speed for a usual creature into the speed for this one.</summary>
    static float V(float v) => Maths.Sqrt(k) * v;

    /// <param name="at">Place of the wound.</param>
    /// <param name="order">Sorting order of what flies out of it.</param>
    public static void Play(Enemy e, Harm harm, Vector2 at, int order)
    {
        if (!World.I.Lives()) return;
        if (frame != Time.Frame) (frame, spent) = (Time.Frame, 0);
        if (spent >= BUDGET) return;
        // Shooters aim at a creature's middle, so it is about twice as high.
        k = Demise.Scale(e.Width, 2 * e.AimHeight);

        // The side to which the shot flies: it is taken to have come from the middle of the map.
        int side = e.X >= 0 ? 1 : -1;
        switch (harm)
        {
            case Harm.Fire: Embers(at, order); break;
            case Harm.Laser: Sear(at, side, order); break;
            case Harm.Bullet: Pierce(at, side, order); break;
            default: Tear(e, at, order); break;
        }
    }

    /// <summary>Shows that a creature burns, or that a flame has met it.</summary>
    static void Embers(Vector2 at, int order)
    {
        spent++;
        for (int i = N(3); i > 0; i--)
            Motes.Emit(at + new Vector2(Vary(-4, 4), Vary(-3, 5)), new(Vary(-12, 12), Vary(20, 50)), life: Vary(0.3f, 0.6f),
                Fire, size: 1, drag: 0.5f, order: order, unlit: true);
    }

    /// <summary>Shows a laser's hit: a cold flash, smoke, and molten drops that come back toward the shooter.</summary>
    static void Sear(Vector2 at, int side, int order)
    {
        double now = Time.Now;
        if (now >= laserAt && now - laserAt < LASER_EVERY) return;
        laserAt = now;
        spent++;
        Flash.Hit(at, COLD, order, power: 0.7f * Math.Min(k, 1));
        for (int i = N(3); i > 0; i--)
        {
            float way = (side > 0 ? Maths.PI : 0) + (SharedRandom.Value + SharedRandom.Value - 1) * 1.6f;
            Motes.Emit(at, Along(way, V(Vary(40, 110))) + new Vector2(0, 30), life: Vary(0.2f, 0.45f),
                SharedRandom.Value < 0.6f ? HOT_WHITE : ROSE, size: 1, accel: new(0, -MOLTEN_FALL), order: order, unlit: true);
        }
        if (SharedRandom.Value < 0.35f)
            DemiseSmoke.Puff(DemiseSmoke.Kind.Ash, at + new Vector2(3 * side, 2), r: 2.2f * k, grow: 8 * k, life: 1, alpha: 0.4f,
                rise: 26, drift: 4, order - 2);
    }

    /// <summary>Shows a bullet's hit. Most blood flies out behind the creature, a little of it back to the shooter.</summary>
    static void Pierce(Vector2 at, int side, int order)
    {
        spent++;
        Flash.Hit(at, MUZZLE, order, power: Math.Min(k, 1));
        float through = Vary(0.5f, 1.2f), back = Vary(0.3f, 0.9f);
        Blood(at, angle: side > 0 ? through : Maths.PI - through, speed: V(60), n: N(5), spread: 0.3f, order);
        Blood(at, angle: side > 0 ? Maths.PI - back : back, speed: V(45), n: N(3), spread: 0.3f, order);
        Sparks(at, n: N(4), slow: V(30), fast: V(70), toward: -side, order);
        Ash(at, n: N(2), toward: side, order);
    }

    /// <summary>Shows the hit of an explosion.</summary>
    static void Tear(Enemy e, Vector2 at, int order)
    {
        spent += BLAST_COST;
        Vector2 core = at + new Vector2(0, 6), body = e.AimPoint;
        Flash.Burst(core, 36 * k, BLAZE, order, power: 1.3f, soft: true);
        Blood(body, angle: Maths.PI / 2, speed: V(150), n: N(30), spread: 1.4f, order);
        for (int i = N(3); i > 0; i--)
            DemiseSmoke.Puff(DemiseSmoke.Kind.Blood, body + new Vector2(Vary(-8, 8), 0), r: 3.5f * k, grow: 20 * k, life: 0.6f,
                alpha: 0.42f, rise: 6, drift: 0, order - 2);
        for (int i = N(4); i > 0; i--)
            DemiseSmoke.Puff(DemiseSmoke.Kind.Coal, core + new Vector2(Vary(-10, 10), 0), r: 3.5f * k, grow: 9 * k, life: 1.2f,
                alpha: 0.5f, rise: Vary(20, 40), drift: Vary(-6, 6), order);
        Sparks(core, n: N(16), slow: V(90), fast: V(130), toward: 0, order);
        Ash(core, n: N(6), toward: 0, order);
    }
}

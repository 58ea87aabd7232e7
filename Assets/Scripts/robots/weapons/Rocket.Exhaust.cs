namespace Tarnwel;

// A rocket's flame, sparks and smoke. The smoke is equally dense at any speed. Randomness here is only for the eye.
public partial class Rocket
{
    static readonly Color SMOKE_GREY = new(0.62f, 0.6f, 0.63f, 0.45f), SMOKE_BLACK = new(0.1f, 0.09f, 0.1f, 0.6f),
        FLAME_CORE = new(1, 0.95f, 0.75f, 0.95f), FLAME_HOT = new(1, 0.72f, 0.3f, 0.9f), FLAME_RED = new(1, 0.42f, 0.16f, 0.8f);

    /// <summary>Pixels from the rocket's middle back to its nozzle.</summary>
    const float TAIL = 6;

    /// <summary>Flames per second. A frame longer than 1/60 s has only one.</summary>
    const float FLAMES = 60;

    /// <summary>Pixels between two puffs of smoke.</summary>
    const float PUFF_STEP = 2.6f;

    /// <summary>Share of black puffs.</summary>
    const float BLACK_SHARE = 0.4f;

    /// <summary>Sorting order of flame and sparks; the smoke is one order behind them.</summary>
    const int FLAME_ORDER = Entity.ORDER_SHOT - 1;

    /// <summary>Seconds until the next spark, not until the next smoke: that depends on the pixels flown (puffLeft).</summary>
    float smokeT;

    /// <summary>Pixels until the next puff of smoke.</summary>
    float puffLeft;
    Vector2 lastNozzle;
    bool nozzleSet;

    void Exhaust(Vector2 p, Vector2 dir, float dt)
    {
        // In a pause the flame would pile up, until it had taken the place of all other particles.
        if (dt <= 0) return;
        Vector2 nozzle = p - TAIL * dir, side = new(-dir.Y, dir.X);
        if (SharedRandom.Chance(FLAMES * dt)) Flame(nozzle, dir, side);
        smokeT -= dt;
        if (smokeT <= 0)
        {
            smokeT = Vary(0.03f, 0.08f);
            Motes.Emit(nozzle - dir * Vary(2, 5), -dir * Vary(30, 70) + side * Vary(-25, 25), Vary(0.2f, 0.4f),
                Color.Lerp(FLAME_CORE, FLAME_HOT, SharedRandom.Value), size: 1, accel: new(0, -160), drag: 1.2f, twinkle: 18,
                order: FLAME_ORDER);
        }
        Smoke(nozzle, dir, side);
    }

    static void Flame(Vector2 nozzle, Vector2 dir, Vector2 side)
    {
        Motes.Emit(nozzle, -10 * dir, 0.07f, FLAME_CORE, size: 1.4f, Motes.Look.Glow, order: FLAME_ORDER, unlit: true);
        for (int k = 1; k <= 2; k++)
            Motes.Emit(nozzle - dir * (Vary(1.2f, 3.6f) * k) + side * Vary(-0.6f, 0.6f), -dir * Vary(20, 45) + side * Vary(-6, 6),
                Vary(0.05f, 0.1f), k == 1 ? FLAME_HOT : FLAME_RED, size: Vary(1, 1.6f), Motes.Look.Glow, order: FLAME_ORDER,
                unlit: true);
    }

    void Smoke(Vector2 nozzle, Vector2 dir, Vector2 side)
    {
        if (!nozzleSet) (lastNozzle, nozzleSet) = (nozzle, true);
        float way = Vector2.Distance(nozzle, lastNozzle), at = puffLeft;
        for (; at <= way; at += PUFF_STEP)
        {
            var puff = (way > 0.001f ? lastNozzle + (nozzle - lastNozzle) * (at / way) : nozzle) + side * Vary(-0.8f, 0.8f);
            var drift = SharedRandom.InCircle * 3 - dir * Vary(3, 8);
            if (SharedRandom.Value < BLACK_SHARE)
                Motes.Emit(puff, drift, Vary(0.8f, 1.3f), SMOKE_BLACK, size: 1.8f, Motes.Look.Puff, accel: new(0, 4),
                    drag: 1.5f, grow: 2.6f, order: FLAME_ORDER - 1);
            else
                Motes.Emit(puff, drift, Vary(0.55f, 0.85f), SMOKE_GREY, size: 1.5f, Motes.Look.Puff, accel: new(0, 6),
                    drag: 1.5f, grow: 2.2f, order: FLAME_ORDER - 1);
        }
        puffLeft = at - way;
        lastNozzle = nozzle;
    }
}

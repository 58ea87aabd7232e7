namespace Tarnwel;

// Boosting heats the legs: joints glow, steam and smoke come out, and sparks fly from an overheated walker. All of that fades
// while the overheated boost cools down until it can be used again.
public partial class Protagonist
{
    /// <summary>Value of HeatShown at which the walker begins to smoke.</summary>
    const float SMOKE_FROM = 0.8f;

    /// <summary>Seconds of a flash.</summary>
    const float FLASH_TIME = 0.07f;

    static readonly Color
        HEAT_TINT = new(1, 0.44f, 0.32f), HEAT_GLOW = new(1, 0.3f, 0.08f),
        SPARK_HOT = new(1, 0.93f, 0.60f), SPARK_WARM = new(1, 0.54f, 0.16f),
        SMOKE = new(0.15f, 0.13f, 0.13f), STEAM = new(0.86f, 0.92f, 0.96f);
    static readonly Vector2 SPARK_FALL = new(0, -280);

    /// <summary>The heat that is seen, from 0 to 1.</summary>
    public float HeatShown { get; set; }

    /// <summary>Heat that was left when the lock ended: it isn't shown any more.</summary>
    float heatOffset;

    /// <summary>
    /// The longest time, in seconds, that was left of the boost's present lock; at least 0.5, also without a lock.
    /// </summary>
    float lockTotal = 1;

    /// <summary>
    /// steamT, crackleT: seconds until the next jet of steam and the next sparks. smokeT: share that is left of the wait for the
    /// next puff of smoke. flashT: seconds left of a flash.
    /// </summary>
    float steamT, smokeT, crackleT, flashT;
    Vector2 flashAt;

    void HeatFx(float dt)
    {
        TickHeatShown(dt);
        float heat = Ease.Smooth(HeatShown), pulse = 0.5f + 0.5f * Maths.Sin((5.5f * heat + 3.5f) * WorldTime.Now);
        var hot = Color.Lerp(Color.White, HEAT_TINT, heat * (0.78f + 0.22f * pulse));
        rig.TintChassis(Color.Lerp(hot, COOL_TINT, Math.Max(CoolTintK, Ease.Smooth(rainCoolK) * RAIN_COOL_TINT)));
        RainSteam(dt);
        if (HeatShown > 0.01f || BoostLocked) WalkerHeat(dt, heat, pulse);
        else smokeT = 0;
    }

    void TickHeatShown(float dt)
    {
        if (BoostLocked)
        {
            float left = penaltyT + Math.Max(0, Boost.unlockAt - BoostLeft) / Math.Max(0.01f, Boost.refill);
            lockTotal = Math.Max(Math.Max(lockTotal, left), 0.5f);
            heatOffset = Heat;
            HeatShown = Maths.Toward(HeatShown, Maths.Clamp01(left / lockTotal), 0.5f * dt);
            return;
        }
        lockTotal = 0.5f;
        heatOffset = Math.Min(heatOffset, Heat);
        float heat = Maths.Clamp01(Heat - heatOffset);
        HeatShown = Maths.Toward(HeatShown, heat, (heat > HeatShown ? 3 : 1.5f) * dt);
    }

    void WalkerHeat(float dt, float heat, float pulse)
    {
        for (int i = 0; i < HOT_SPOTS; i++)
        {
            // The far leg's spots, the second half, glow less.
            float alpha = (0.06f + 0.34f * heat) * (0.6f + 0.4f * pulse) * (i < HOT_SPOTS / 2 ? 1 : 0.55f);
            P.Glow(HotSpot(i), 2.5f + 4.5f * heat, HEAT_GLOW.WithAlpha(alpha), Band + L_FRONT);
        }
        Steam(dt, Maths.Clamp01((HeatShown - 0.45f) / 0.55f));
        Smoke(dt, Maths.Clamp01((HeatShown - SMOKE_FROM) / (1 - SMOKE_FROM)));
        crackleT -= dt;
        if ((BoostLocked || Heat > 0.9f) && crackleT <= 0)
        {
            crackleT = BoostLocked ? Vary(0.18f, 0.55f) : Vary(0.7f, 1.6f);
            Crackle(PickJoint(), 2 * (BoostLocked ? SharedRandom.Range(4, 8) : SharedRandom.Range(1, 3)));
        }
        // Older() counts a flash's age up, and flashT is the rest of its life.
        if (flashT > 0) flashT = FLASH_TIME - Tarnwel.Fx.Older(FLASH_TIME - flashT, FLASH_TIME, dt);
        if (flashT > 0) P.Glow(flashAt, 3.5f, new(1, 0.95f, 0.72f, flashT * 0.9f / FLASH_TIME), ORDER_OVERLAY);
    }

    /// <summary>Lets a jet of steam out of some joint now and then.</summary>
    /// <param name="k">How strongly it steams, from 0 to 1.</param>
    void Steam(float dt, float k)
    {
        if (k <= 0)
        {
            steamT = Vary(0.1f, 0.5f);
            return;
        }
        steamT -= dt;
        if (steamT > 0) return;
        steamT = BoostLocked ? (0.6f - 0.44f * k) * Vary(1, 2) : (1.5f - 1.2f * k) * Vary(0.7f, 1.3f);
        SteamJet(PickJoint(), -Facing, k);
    }

    /// <param name="back">The direction behind the walker, −1 or 1. Most jets go there, the others forwards.</param>
    void SteamJet(Vector2 at, int back, float k)
    {
        int side = SharedRandom.Chance(0.65f) ? back : -back;
        for (int i = 2 * SharedRandom.Range(6, 10); i > 0; i--)
            Motes.Emit(at + Jitter, new((0.7f + 0.3f * k) * Vary(28, 70) * side - 0.3f * Vx, Vary(6, 32)), Vary(0.35f, 0.75f),
                STEAM.WithAlpha(Vary(0.35f, 0.6f)), size: Vary(1.1f, 1.8f), Motes.Look.Puff, drag: 5, grow: 3.2f,
                order: Band + L_STEAM);
        // Bright dots that shoot out with the steam.
        for (int i = 0; i < 4; i++)
            Motes.Emit(at, new(Vary(40, 80) * side, Vary(0, 20)), Vary(0.08f, 0.16f), new(1, 1, 1, 0.8f), size: 1, drag: 6,
                order: Band + L_STEAM);
    }

    /// <summary>Lets black smoke out of the exhaust.</summary>
    /// <param name="k">How strongly it smokes, from 0 to 1.</param>
    void Smoke(float dt, float k)
    {
        if (k <= 0)
        {
            smokeT = 0;
            return;
        }
        int back = -Facing;
        for (smokeT -= (9 * k + 2.5f) * 2 * dt; smokeT <= 0; smokeT++)
            Motes.Emit(new(X + (JetMouthX - Vary(0, 10)) * back, rig.Bobbed + JetMouthY + Vary(-2, 4)),
                new(Vary(2, 9) * back - 0.05f * Vx, Vary(10, 24)), Vary(1.1f, 1.9f), SMOKE.WithAlpha(0.22f + 0.26f * k),
                size: 1.6f, Motes.Look.Puff, drag: 1, grow: 2.8f, order: Band + L_BEHIND);
    }

    void Crackle(Vector2 at, int sparks)
    {
        (flashT, flashAt) = (FLASH_TIME, at);
        for (int i = 0; i < sparks; i++)
            HotSpark(at + Jitter, new(Vary(-60, 60), Vary(10, 75)), Vary(0.3f, 0.6f), size: 1, twinkle: 16);
    }

    /// <summary>Throws sparks from one hot spot on each side of the walker when the boost is pressed and doesn't come.</summary>
    void DenySparks()
    {
        int back = Vx >= 0 ? -1 : 1;
        for (int i = 0; i < 18; i++)
            HotSpark(Pos + rig.WholeJoint(SharedRandom.Chance(0.6f) ? 0 : 2) + Jitter, new(Vary(15, 80) * back, Vary(35, 105)),
                Vary(0.35f, 0.7f), size: 1.5f, twinkle: 14);
    }

    static void HotSpark(Vector2 at, Vector2 vel, float life, float size, float twinkle) =>
        Motes.Emit(at, vel, life, Blend(SPARK_HOT, SPARK_WARM), size, accel: SPARK_FALL, drag: 0.4f, twinkle: twinkle,
            order: ORDER_OVERLAY, unlit: true, floor: 0.5f);

    /// <summary>A random shift by up to a pixel.</summary>
    static Vector2 Jitter => new(Vary(-1, 1), Vary(-1, 1));
}

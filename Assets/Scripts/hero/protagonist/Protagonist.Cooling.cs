namespace Tarnwel;

// Rain cools the legs while the walker boosts. They let off a great sigh of steam when a locked boost is free again.
public partial class Protagonist
{
    /// <summary>Seconds in which rain soaks the walker, and in which it dries.</summary>
    const float SOAK_TIME = 2.5f, DRY_TIME = 5;

    /// <summary>Seconds in which the look of cooling in the rain appears and goes.</summary>
    const float RAIN_COOL_IN = 0.6f, RAIN_COOL_OUT = 1.2f;

    /// <summary>Share of COOL_TINT that the legs take on in the rain.</summary>
    const float RAIN_COOL_TINT = 0.6f;

    /// <summary>Mean puffs of steam per second from a soaked walker that boosts.</summary>
    const float RAIN_STEAM = 3.5f;

    /// <summary>Shares of CoolLife after which dew drips, and after which the legs have their colour back.</summary>
    const float DRIPS_FROM = 0.12f, TINT_UNTIL = 0.6f;

    static readonly Color COOL_TINT = new(0.74f, 0.9f, 1), DEW = new(0.7f, 0.9f, 1, 0.85f);

    /// <summary>Seconds since a locked boost was free again, while the legs still steam from that; else infinite.</summary>
    float coolT = float.PositiveInfinity;

    /// <summary>Share of the wait that is left until the next puff of steam, drop of dew, and puff in the rain.</summary>
    float coolJetT, coolDripT, rainSteamT;

    /// <summary>
    /// From 0 to 1: how wet the walker is, which makes boosting cheaper, and how much of that shows on its legs while it boosts.
    /// </summary>
    float wetK, rainCoolK;

    /// <summary>Seconds for which the legs steam once a locked boost is free again.</summary>
    static float CoolLife => Math.Max(0.2f, Boost.coolLife);

    /// <summary>Factor on the cost of boosting, which is less in rain.</summary>
    float RainHeatK => Maths.Lerp(1, Math.Clamp(Boost.rainHeat, 0.05f, 1), Ease.Smooth(wetK));

    float CoolTintK
    {
        get
        {
            if (float.IsPositiveInfinity(coolT)) return 0;
            float left = 1 - Maths.Clamp01(coolT / (CoolLife * TINT_UNTIL));
            return left * left * Maths.Clamp01(Boost.coolTint);
        }
    }

    /// <summary>Wets the walker in rain, or dries it. Acid doesn't cool, nor does rain until a lost player is back on the ground.</summary>
    void SoakTick(float dt)
    {
        bool rain = !Respawn.Reviving(SeatNo) && (RainOf(Weather.RainKind.Water) || RainOf(Weather.RainKind.Blood));
        wetK = Maths.Toward(wetK, rain ? 1 : 0, dt / (rain ? SOAK_TIME : DRY_TIME));
        rainCoolK = Maths.Toward(rainCoolK, Boosting ? Ease.Smooth(wetK) : 0, dt / (Boosting ? RAIN_COOL_IN : RAIN_COOL_OUT));
    }

    void RainSteam(float dt)
    {
        if (rainCoolK <= 0.01f || Mannequin)
        {
            rainSteamT = 0;
            return;
        }
        for (rainSteamT -= RAIN_STEAM * rainCoolK * dt; rainSteamT <= 0; rainSteamT += Vary(0.6f, 1.4f))
            CoolJet(PickJoint(), 0.35f + 0.4f * rainCoolK);
    }

    /// <summary>Lets off steam when the boost is free again.</summary>
    void Cooled()
    {
        if (!IsWhole || Mannequin || !Picture.Enabled) return;
        coolT = coolJetT = coolDripT = 0;
        for (int i = Maths.RoundInt(Boost.coolBurst) - 1; i >= 0; i--) CoolJet(HotSpot(i % HOT_SPOTS), 1);
    }

    void CoolFx(float dt)
    {
        if (float.IsPositiveInfinity(coolT)) return;
        float cooled = coolT / CoolLife, left = 1 - cooled;
        coolT += dt;
        if (cooled >= 1 || !IsWhole)
        {
            coolT = float.PositiveInfinity;
            return;
        }
        for (coolJetT -= left * left * Boost.coolJets * dt; coolJetT <= 0; coolJetT++) CoolJet(PickJoint(), left * left);
        if (cooled <= DRIPS_FROM) return;
        for (coolDripT -= left * Boost.coolDrips * dt; coolDripT <= 0; coolDripT++)
            Motes.Emit(PickJoint() + new Vector2(Vary(-1, 1), -1), new(Vary(-12, 12) + 0.5f * Vx, Vary(-10, 12)),
                Vary(0.7f, 1.2f), DEW, size: 1, accel: new(0, -320), drag: 0.3f, order: Band + L_STEAM, floor: Pos.Y + 0.5f);
    }

    /// <summary>Lets off a plume of white steam.</summary>
    /// <param name="k">How strong the plume is, 0 to 1.</param>
    void CoolJet(Vector2 at, float k)
    {
        float thick = Math.Max(0, Boost.coolSteam), up = Maths.PI / 2 + Vary(-0.9f, 0.9f), reach = 0.6f + 0.4f * k;
        for (int i = Maths.RoundInt(thick * (0.5f + 0.5f * k) * SharedRandom.Range(7, 11)); i > 0; i--)
            Motes.Emit(at + Jitter, reach * Ray(up + Vary(-0.55f, 0.55f), Vary(30, 85)) - new Vector2(0.3f * Vx, 0),
                Vary(0.6f, 1.1f), STEAM.WithAlpha(Math.Min(0.9f, Math.Max(1, thick) * reach * Vary(0.3f, 0.55f))),
                size: Vary(1.2f, 2), Motes.Look.Puff, new(0, 14), drag: 3.6f, grow: 3.8f, order: Band + L_STEAM);
        // Bright dots that shoot out with it.
        for (int i = 0; i < 3; i++)
            Motes.Emit(at, Ray(up + Vary(-0.4f, 0.4f), Vary(45, 90)), Vary(0.08f, 0.16f), new(1, 1, 1, 0.8f), size: 1, drag: 6,
                order: Band + L_STEAM);
    }

    static Vector2 Ray(float angle, float length) => length * Maths.Direction(angle);

    /// <summary>Fills and unlocks the boost, puts out its flame, rids it of acid and cools the walker at once.</summary>
    void CoolDown()
    {
        BoostLocked = Boosting = jammed = jetWasOn = false;
        BoostLeft = 1;
        rearmed = true;
        owed = penaltyT = denyT = boostAccel = jetK = smokeT = acidFruitT = 0;
        HeatShown = rainCoolK = acidK = 0;
        limpT = limpStep = -1;
        coolT = float.PositiveInfinity;
        rig.TintChassis(Color.White);
    }
}

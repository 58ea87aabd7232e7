namespace Tarnwel;

// What is seen when a gram of energy bursts out of the backpack, and how lightning brings a new gram.
public partial class Protagonist
{
    /// <summary>Seconds for which lightning keeps the mast up.</summary>
    const float BOLT_HOLD = 1.8f;

    /// <summary>When only this many seconds of BOLT_HOLD are left, the gram arrives even if the mast isn't out yet.</summary>
    const float BOLT_LATE = 0.2f;

    /// <summary>Seconds since a gram burst out of the backpack; infinite once the flash of that is over.</summary>
    float packFlashT = float.PositiveInfinity;

    /// <summary>Place at which the last gram burst out, from the backpack's middle.</summary>
    Vector2 packFlashAt;

    /// <summary>Seconds for which lightning still keeps the mast up.</summary>
    float boltMast;

    /// <summary>Whether a gram of energy is still to come from the lightning.</summary>
    bool boltGram;

    void BurstFx(Vector2 at)
    {
        packFlashT = 0;
        packFlashAt = at - PackCenter;
        int sparks = Maths.RoundInt(GameConfig.I.pack.hitSparks * Vary(0.85f, 1.25f));
        float turn = SharedRandom.Value, speed = GameConfig.I.pack.hitSparkSpeed;
        for (int i = 0; i < sparks; i++)
        {
            float angle = 2 * Maths.PI * (turn + i + Vary(-0.4f, 0.4f)) / sparks;
            var way = Maths.Direction(angle);
            Motes.Emit(at + way * Vary(0.5f, 2.5f), way * (speed * Vary(0.45f, 1.15f)) + new Vector2(Vx / 2, 0),
                life: Vary(0.4f, 0.8f), SharedRandom.Chance(0.55f) ? ENERGY : BURST_PALE, size: 1,
                SharedRandom.Chance(0.25f) ? Motes.Look.Glow : Motes.Look.Dot, accel: new(0, -260), drag: 1.2f,
                twinkle: Vary(16, 26), order: ORDER_SHOT, unlit: true, floor: Pos.Y + 0.5f);
        }
    }

    void PackFlash(float dt)
    {
        if (float.IsPositiveInfinity(packFlashT)) return;
        float left = 1 - packFlashT / Math.Max(0.02f, GameConfig.I.pack.hitFlash);
        packFlashT += dt;
        if (left <= 0 || !PackShown)
        {
            packFlashT = float.PositiveInfinity;
            return;
        }
        var middle = PackCenter;
        P.Glow(middle, 22 + 10 * (1 - left), ENERGY.WithAlpha(left * left), Band);
        P.Glow(middle + packFlashAt, 12, BURST_PALE.WithAlpha(0.9f * left * left), Band + BAND - 1);
        if (left <= 0.5f) return;
        P.PixelSoft(middle + packFlashAt, 2, BURST_CORE.WithAlpha(1.8f * (left - 0.5f)), Band + BAND - 1, unlit: true);
    }

    /// <summary>Takes lightning that has struck the mast.</summary>
    public void CatchLightning()
    {
        if (Vacant || !IsWhole) return;
        boltMast = BOLT_HOLD;
        if (CanTakeEnergy) boltGram = true;
    }

    /// <summary>Takes the gram that lightning brings once the mast is out; without a backpack, at once.</summary>
    void CatchGram()
    {
        if (!boltGram || PackShown && !pack.MastOut && boltMast > BOLT_LATE) return;
        boltGram = false;
        if (!CanTakeEnergy) return;
        Energy = Math.Min(MaxEnergy, Energy + 1);
        if (!World.I.Lives()) return;
        World.I.AbsorbGram(MastTip, MastBase(), ENERGY, this);
        Sfx.Step("gram", X);
    }
}

namespace Tarnwel;

/// <summary>The titan's boost: its gauge, its flames and their sound.</summary>
public sealed class TitanBoost
{
    /// <summary>Strength of the jets, 0 to 1, below which they aren't heard.</summary>
    const float AUDIBLE = 0.02f;

    readonly BoostGauge gauge = new();

    public void Tick(TitanRig rig, bool want, float dt)
    {
        var cfg = GameConfig.I.titan;
        float x = rig.Object.Position.X;
        if (gauge.Tick(want && rig.Walking, cfg.boostTime, cfg.boostRecharge, dt)) Sfx.At("titan_boost_drain", x);
        rig.Hurry = gauge.Hurry(cfg.boostK);
        TitanJets.Draw(rig, Ease.Smooth(gauge.JetPower));
        if (gauge.JetPower > AUDIBLE) Sfx.Hold(rig, "titan_boost_loop", x, gain: gauge.JetPower);
    }
}

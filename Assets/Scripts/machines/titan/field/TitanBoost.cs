namespace Tarnwel;

/// <summary>The titan's boost. A gauge that was let go early can be used at once; one that ran dry must fill up first.</summary>
public sealed class TitanBoost
{
    /// <summary>How quickly the jets come and go, in a second.</summary>
    const float JET_UP = 6, JET_DOWN = 2.4f;

    /// <summary>Weaker jets aren't heard.</summary>
    const float AUDIBLE = 0.02f;

    /// <summary>The jets' strength, from 0 to 1.</summary>
    float jetK;

    /// <summary>Seconds of boost that are left; −1 before the first frame.</summary>
    float charge = -1;
    bool drained;

    public void Tick(TitanRig rig, bool want, float dt)
    {
        var cfg = GameConfig.I.titan;
        float full = Math.Max(1, cfg.boostTime), x = rig.Object.Position.X;
        if (charge < 0) charge = full;
        if (want && rig.Walking && !drained)
        {
            charge = Math.Max(0, charge - dt);
            drained = charge <= 0;
            if (drained) Sfx.At("titan_boost_drain", x);
            jetK = Maths.Toward(jetK, 1, JET_UP * dt);
        }
        else
        {
            charge = Math.Min(full, charge + full * dt / Math.Max(0.1f, cfg.boostRecharge));
            drained &= charge < full;
            jetK = Maths.Toward(jetK, 0, JET_DOWN * dt);
        }
        rig.Hurry = Maths.Lerp(1, Math.Max(1, cfg.boostK), jetK);
        TitanJets.Draw(rig, Ease.Smooth(jetK));
        if (jetK > AUDIBLE) Sfx.Hold(rig, "titan_boost_loop", x, gain: jetK);
    }
}

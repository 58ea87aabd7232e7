namespace Tarnwel;

// In a dust storm or a blizzard, waves of murk hide more of the view for some seconds each.
public partial class Weather
{
    /// <summary>The largest change of the murk's strength per second.</summary>
    const float MURK_RATE = 0.6f;

    /// <summary>Seconds since the present wave of murk began; negative while there is none.</summary>
    float murkAge = -1;

    /// <summary>Seconds that a wave lasts, and its greatest strength.</summary>
    float murkLen = 1, murkPeak;

    /// <summary>Seconds of storm until the next wave.</summary>
    float murkWait;

    void UpdateMurkWaves(float dt)
    {
        // Strength of the storm, 0 to 1, from which on its waves hide the most. Below murkFrom there are none.
        float full = Math.Min(Cfg.murkFrom + 0.3f, 1);
        float blown = Math.Max(Blizzard, Dust);
        float strength = full == Cfg.murkFrom ? 0 : Ease.Smooth((blown - Cfg.murkFrom) / (full - Cfg.murkFrom));
        if (murkAge >= 0)
        {
            murkAge += dt;
            if (murkAge >= murkLen)
            {
                murkAge = -1;
                murkWait = Dice.Range(Math.Max(0, Cfg.murkGapMin), Math.Max(Cfg.murkGapMin, Cfg.murkGapMax));
            }
        }
        else if (strength > 0)
        {
            murkWait -= dt;
            if (murkWait <= 0) BeginWave();
        }
        float wave = murkAge < 0 ? 0 : Ease.Swell(murkAge / murkLen, Math.Clamp(Cfg.murkRise, 0.05f, 0.95f));
        Murk = Maths.Toward(Murk, strength * wave * murkPeak, MURK_RATE * dt);
    }

    void BeginWave()
    {
        murkAge = 0;
        murkLen = Dice.Range(Math.Max(0.5f, Cfg.murkLenMin), Math.Max(Cfg.murkLenMin, Cfg.murkLenMax));
        murkPeak = Dice.Range(Maths.Clamp01(Cfg.murkPeakMin), 1f);
    }
}

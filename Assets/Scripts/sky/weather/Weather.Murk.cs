namespace Tarnwel;

// Inside a dust storm or a blizzard one sees now more, now less.
public partial class Weather
{
    /// <summary>The age is below 0 while no wave rolls in.</summary>
    float murkAge = -1, murkLen = 1, murkPeak, murkWait;

    void MurkWaves(float dt)
    {
        float full = Math.Min(Cfg.murkFrom + 0.3f, 1);
        float strength = full == Cfg.murkFrom ? 0 : Ease.Smooth((Math.Max(Blizzard,
            Dust) - Cfg.murkFrom) / (full - Cfg.murkFrom));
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
        float wave = murkAge < 0 ? 0 : Wave(murkAge / murkLen, Math.Clamp(Cfg.murkRise, 0.05f, 0.95f));
        Murk = Maths.Toward(Murk, strength * wave * murkPeak, 0.6f * dt);
    }

    void BeginWave()
    {
        murkAge = 0;
        murkLen = Dice.Range(Math.Max(0.5f, Cfg.murkLenMin), Math.Max(Cfg.murkLenMin, Cfg.murkLenMax));
        murkPeak = Dice.Range(Maths.Clamp01(Cfg.murkPeakMin), 1f);
    }
}

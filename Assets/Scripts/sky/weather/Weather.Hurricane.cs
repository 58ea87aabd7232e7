namespace Tarnwel;

// Hurricanes come at intervals, so that each party meets them.
public partial class Weather
{
    /// <summary>The sol of the last one, or the sol from which the first is counted; below 1 before there is either.</summary>
    int hurricaneFrom;

    /// <summary>By how much this interval differs from the usual one.</summary>
    float hurricaneLot;

    /// <summary>The first comes at any time within one interval.</summary>
    bool HurricaneDue(int sol)
    {
        if (Cfg.hurricaneEvery <= 0) return false;
        int first = Math.Max(1, Maths.RoundInt(Cfg.hurricaneFromSol));
        if (hurricaneFrom < 1)
        {
            hurricaneFrom = Math.Max(first, sol);
            hurricaneLot = Dice.value;
        }
        return sol >= first && sol >= hurricaneFrom + Maths.RoundInt(Cfg.hurricaneEvery * hurricaneLot);
    }
}

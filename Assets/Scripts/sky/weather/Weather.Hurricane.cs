namespace Tarnwel;

// Hurricanes come at intervals, so that each party meets them.
public partial class Weather
{
    /// <summary>
    /// Sol (day of the planet) of the last hurricane, or that from which the wait for the first one counts; below 1 before there is
    /// either.
    /// </summary>
    int hurricaneFrom;

    /// <summary>Random factor on the usual interval until the next hurricane.</summary>
    float hurricaneLot;

    /// <summary>Limits for hurricaneLot; only the first interval may be shorter.</summary>
    const float LEAST_LOT = 0.75f, MOST_LOT = 1.25f;

    /// <summary>Whether a hurricane comes in this sol. The first call begins the wait for the first one, of up to one interval.</summary>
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

namespace Tarnwel;

/// <summary>
/// Sends creatures out of a boss's lair while it is besieged. A hit begins the siege, and a titan or a gunner near the lair
/// keeps it going; after a calm by day the creatures go home.
/// </summary>
public sealed class BossGuard
{
    /// <summary>Minimum of the factor k, by which the defenders' waves follow each other faster.</summary>
    const float LEAST_FACTOR = 0.1f;

    /// <summary>Minimum seconds between two waves.</summary>
    const float LEAST_INTERVAL = 0.2f;

    /// <summary>Share of the pause before the next wave that is left, from 1 to 0.</summary>
    public float Pause;

    /// <summary>
    /// Seconds for which neither a hit nor a titan or a gunner nearby has kept the siege going; infinite before the first hit.
    /// </summary>
    public float QuietFor = float.PositiveInfinity;

    /// <summary>Notes a hit on the boss, which begins the siege or keeps it going.</summary>
    public void Hit() => QuietFor = 0;

    /// <param name="at">World x at which the defenders come out.</param>
    /// <param name="side">The lair's side of the base: −1 left, 1 right.</param>
    /// <param name="alive">Whether the boss still lives.</param>
    /// <param name="k">How many times faster than a cave this boss sends defenders.</param>
    public void Tick(float dt, World w, float at, int side, bool alive, float k)
    {
        if (!w.Lives()) return;
        QuietFor += dt;
        var cfg = GameConfig.I.bosses;
        float afterHit = Math.Max(cfg.bossSiegeAfterHit, 0);
        if (alive && QuietFor <= afterHit && FoeNear(w, at, cfg.bossSiegeHold)) QuietFor = 0;
        if (!w.IsNight && QuietFor > Math.Max(cfg.bossCalmDay, 0)) Defenders.GoHome(w, at);
        if (!alive || QuietFor > afterHit) return;

        Pause -= dt / Math.Max(GameConfig.I.rifts.DefendEveryNow / Math.Max(k, LEAST_FACTOR), LEAST_INTERVAL);
        if (Pause > 0) return;
        Pause = 1;
        for (int left = Defenders.WaveSize(w, at); left > 0; left--) w.SpawnDefender(at, side);
    }

    /// <summary>Whether the titan or a gunner stands within "reach" pixels of x. Heroes don't count.</summary>
    public static bool FoeNear(World w, float x, float reach)
    {
        if (TitanField.Living is { } titan && Math.Abs(titan.X - x) <= reach) return true;
        return Defenders.GunnerNear(w, x, reach);
    }
}

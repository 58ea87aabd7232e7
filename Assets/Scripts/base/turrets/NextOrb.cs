namespace Tarnwel;

/// <summary>
/// Lays the orbs of the turrets, one at a time: the next one comes when the last has taken its seat. During a game it comes only
/// where nobody looks, and waits for that.
/// </summary>
sealed class NextOrb(World w)
{
    /// <summary>Whether an orb waits for a place where nobody looks. Right after a load also true if none is due.</summary>
    public bool orbWaiting { get; private set; }

    /// <summary>Lays the next orb when the last one has taken its seat, except on a test stand.</summary>
    public void OrbSeated()
    {
        if (w.NoStandOpen) SpawnNextOrb(unseen: true);
    }

    /// <summary>Lays the next orb if a turret still lacks one; returns false if there is no place for it.</summary>
    /// <param name="unseen">Whether to wait for a place where nobody looks; the result is always true then.</param>
    public bool SpawnNextOrb(bool unseen)
    {
        if (orbWaiting) return true;
        if (!unseen) return LayNextOrb(unseen: false);
        if (!LayNextOrb(unseen: true)) WaitOrb();
        return true;
    }

    void WaitOrb()
    {
        orbWaiting = true;
        w.SpawnUnseen("шар турели", TryAgain, tryNow: false);

        bool TryAgain()
        {
            bool laid = LayNextOrb(unseen: true);
            orbWaiting = !laid;
            return laid;
        }
    }

    /// <summary>Called after every load: lays the next orb unseen if one is due.</summary>
    public void ResumeOrb()
    {
        if (!orbWaiting) WaitOrb();
    }

    /// <summary>Lays an orb if one is due; returns false if there is no place for it.</summary>
    bool LayNextOrb(bool unseen)
    {
        if (w.Orbs.Exists(static orb => orb.Lives() && !orb.Seated)) return true;
        if (w.Turrets.Find(static turret => turret.Lives() && turret.Orb == null) is not { } owner) return true;
        float x = NextOrbX(unseen);
        if (float.IsNaN(x))
        {
            if (!unseen) Log.Error("Разметчик: шару турели нет чистого места ни с одной стороны");
            return false;
        }
        // The orb stays even where it isn't in clear view; that is only logged.
        if (!w.WindowClear(w.MakeOrb(x, owner), out float top))
            Log.Warn("Разметчик: шар — окно по рисунку выше паспорта, высота рисунка " + Maths.RoundInt(top));
        return true;
    }

    /// <summary>
    /// Returns a place for the next orb, or NaN. One random number picks the side and seeds the search, so that both machines
    /// find the same place.
    /// </summary>
    float NextOrbX(bool unseen)
    {
        const int SEEDS = 1 << 24;
        float roll = Dice.value, margin = Math.Max(0, GameConfig.I.turret.orbUnseen) + TurretOrb.HALF;
        int side = roll < 0.5f ? -1 : 1;
        Func<float, bool> ok = unseen ? at => !w.OnScreen(at, margin) : null;
        using var seeded = new Dice.Scope((int)(roll * SEEDS));
        // In front of a house or a wood is better than nowhere: without an orb the turret would never fire.
        foreach (int[] passes in (int[][])[World.STRICT_PASSES, [World.SPOT_HIDDEN]])
            foreach (int way in (int[])[side, -side])
                if (w.OrbSpot(way, ok, passes) is var x and not float.NaN) return x;
        return float.NaN;
    }
}

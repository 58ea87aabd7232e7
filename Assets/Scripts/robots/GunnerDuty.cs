namespace Tarnwel;

/// <summary>Shares out the gunners between the two sides of the base, and sends them for a walk when nothing happens.</summary>
sealed class GunnerDuty(World w)
{
    /// <summary>Seconds between two looks at the sides.</summary>
    const float BALANCE_EVERY = 3;

    /// <summary>Least and most seconds between two tries to send a gunner of a side for a walk.</summary>
    const float STROLL_MIN = 20, STROLL_MAX = 40;

    /// <summary>Seconds until the sides are looked at again.</summary>
    float gunnerBalanceT;

    /// <summary>Seconds until the next try on the left and on the right.</summary>
    readonly float[] strollT = [25, 32];

    public void Capture(WorldSave ws) => (ws.strollLeft, ws.strollRight) = (strollT[0], strollT[1]);
    public void Resume(WorldSave ws) => (strollT[0], strollT[1]) = (ws.strollLeft, ws.strollRight);

    /// <summary>Moves a free gunner to the other side if that one has at least two fewer.</summary>
    public void BalanceGunners(float dt)
    {
        gunnerBalanceT -= dt;
        if (gunnerBalanceT > 0) return;
        gunnerBalanceT = BALANCE_EVERY;
        if (RaidRange.On) return;
        int left = 0, right = 0;
        foreach (var r in w.Robots)
            if (r.Lives() && r.Job == Robot.Role.Gunner)
            {
                if (r.Side < 0) left++;
                else right++;
            }
        if (Math.Abs(left - right) < 2) return;
        int from = left > right ? -1 : 1;
        if (NearestFreeGunner(from) is { } moved) moved.Side = -from;
    }

    /// <summary>Returns the free gunner nearest to the middle of the base on a side, strollers left out; null if there is none.</summary>
    Robot NearestFreeGunner(int side)
    {
        Robot best = null;
        float near = float.PositiveInfinity;
        foreach (var r in w.Robots)
        {
            if (!IsFreeGunner(r, side) || r.Strolling) continue;
            float d = Math.Abs(r.X - w.HomeX);
            if (d < near) (best, near) = (r, d);
        }
        return best;
    }

    static bool IsFreeGunner(Robot r, int side) =>
        r.Lives() && r.Job == Robot.Role.Gunner && r.Side == side && !r.Engaged && !r.Squad.Lives();

    /// <summary>Now and then sends a free gunner of each side for a walk, unless one of that side's is still walking.</summary>
    public void StrollGunners(float dt)
    {
        for (int i = 0; i < 2; i++)
        {
            strollT[i] -= dt;
            if (strollT[i] > 0) continue;
            strollT[i] = Dice.Range(STROLL_MIN, STROLL_MAX);
            int side = i == 0 ? -1 : 1;

            // Where no wall is left, they stay by the headquarters.
            if (!w.GunnerAtBase(side)) SendStroller(side);
        }
    }

    /// <summary>Sends a free gunner of a side for a walk if the side has at least two gunners and none is walking.</summary>
    void SendStroller(int side)
    {
        int gunners = 0, free = 0;
        foreach (var r in w.Robots)
        {
            if (!r.Lives() || r.Job != Robot.Role.Gunner || r.Side != side) continue;
            if (r.Strolling) return;
            gunners++;
            if (IsFreeGunner(r, side)) free++;
        }
        if (gunners < 2 || free == 0) return;
        int pick = Dice.Range(0, free);
        foreach (var r in w.Robots)
            if (IsFreeGunner(r, side) && pick-- == 0) r.BeginStroll();
    }
}

/*
 * Counts down one timer for balancing and one per side for strolls, and acts on the shared Robots
 * list when one runs out. Both paths ask IsFreeGunner, so an engaged gunner or one in a living
 * squad is neither moved nor sent off. Balancing changes only Side, which the stroll checks then
 * read.
 */
namespace Tarnwel;

// Gunners share out the two sides of the base, and go for a walk when nothing happens.
public sealed partial class World
{
    const float BALANCE_EVERY = 3;
    const float STROLL_MIN = 20, STROLL_MAX = 40;

    float gunnerBalanceT;

    /// <summary>Seconds until somebody takes a stroll, left and right.</summary>
    readonly float[] strollT = [25, 32];

    void BalanceGunners(float dt)
    {
        gunnerBalanceT -= dt;
        if (gunnerBalanceT > 0) return;
        gunnerBalanceT = BALANCE_EVERY;
        if (RaidRange.On) return;
        int left = 0, right = 0;
        foreach (var r in Robots)
            if (r.Lives() && r.Job == Robot.Role.Gunner)
            {
                if (r.Side < 0) left++;
                else right++;
            }
        // A difference of 1 must stand: one move shifts it by 2, so 3 and 2 would swap at every
        // check, while 4 and 2 settle at 3 and 3.
        if (Math.Abs(left - right) < 2) return;
        int from = left > right ? -1 : 1;
        if (NearestFreeGunner(from) is { } moved) moved.Side = -from;
    }

    Robot NearestFreeGunner(int side)
    {
        Robot best = null;
        float near = float.PositiveInfinity;
        foreach (var r in Robots)
        {
            if (!IsFreeGunner(r, side) || r.Strolling) continue;
            float d = Math.Abs(r.X - HomeX);
            if (d < near) (best, near) = (r, d);
        }
        return best;
    }

    static bool IsFreeGunner(Robot r, int side) =>
        r.Lives() && r.Job == Robot.Role.Gunner && r.Side == side && !r.Engaged && !r.Squad.Lives();

    void StrollGunners(float dt)
    {
        for (int i = 0; i < 2; i++)
        {
            strollT[i] -= dt;
            if (strollT[i] > 0) continue;
            strollT[i] = Dice.Range(STROLL_MIN, STROLL_MAX);
            int side = i == 0 ? -1 : 1;
            if (!GunnerAtBase(side)) SendStroller(side);
        }
    }

    void SendStroller(int side)
    {
        int gunners = 0, free = 0;
        foreach (var r in Robots)
        {
            if (!r.Lives() || r.Job != Robot.Role.Gunner || r.Side != side) continue;
            if (r.Strolling) return;
            gunners++;
            if (IsFreeGunner(r, side)) free++;
        }
        // A side's only gunner is not sent off.
        if (gunners < 2 || free == 0) return;
        int pick = Dice.Range(0, free);
        // The pick drops only at free gunners: from 1, the first passes and the second goes, and
        // below 0 it matches nobody else.
        foreach (var r in Robots)
            if (IsFreeGunner(r, side) && pick-- == 0) r.BeginStroll();
    }
}

namespace Tarnwel;

/// <summary>What launch keys test with two players.</summary>
sealed class CoopShow(World w)
{
    /// <summary>Value of simT at which the second player leaves the factory again; 0 while he isn't in it.</summary>
    float coopShopOut;

    /// <summary>Seconds until the next blow to a hero who is to fall.</summary>
    float coopDieHitT;

    /// <summary>Lets players join, leave, use the factory, board the titan, call for help or fall when launch keys say.</summary>
    /// <param name="simT">Game seconds since these tests began. The times in the launch keys count from there.</param>
    public void CoopDieTick(float simT)
    {
        if (Due(ref w.coopLeaveAt, simT)) w.LeaveSecond();
        if (Due(ref w.coopJoinAt, simT)) w.JoinSecond();
        w.CoopTitanTick(simT);
        CoopShopTick(simT);
        if (w.coopNear) KeepSecondNear();
        if (w.coopSos)
            foreach (var seat in Seat.All) seat.Hero.Alive()?.Flare();
        if (w.coopDie.Count > 0) CoopFalls(simT);
    }

    /// <summary>Drops what has happened in an earlier world of the run.</summary>
    /// <param name="simT">Game seconds since the tests began there.</param>
    public void DropPast(float simT)
    {
        Due(ref w.coopLeaveAt, simT);
        Due(ref w.coopJoinAt, simT);
        Due(ref w.coopTitanAt, simT);
        Due(ref w.coopShopAt, simT);
        w.coopDie.RemoveAll(fall => fall.At <= simT);
    }

    /// <summary>Returns true once, when its time has come. A time of 0 means never.</summary>
    static bool Due(ref float at, float now)
    {
        if (at <= 0 || now < at) return false;
        at = 0;
        return true;
    }

    void CoopShopTick(float simT)
    {
        const float STAYS = 10;
        if (w.coopShopAt > 0 && simT >= w.coopShopAt && Seat.Two && !w.InScreen && w.SeatInWalker(1))
        {
            w.coopShopAt = 0;
            coopShopOut = simT + STAYS;
            w.shop.Open(seat: 1);
            Log.Info("--coopshop: второй в цехе, мир идёт: " + !w.ScreenStopsWorld);
        }
        if (!Due(ref coopShopOut, simT)) return;
        if (w.ScreenSeat == 1) w.shop.Cancel();
        Log.Info("--coopshop: второй вышел из цеха");
    }

    void KeepSecondNear()
    {
        if (w.hero.Lives() && w.SecondWalker.Alive() is { Machine: true, LeavingBase: false } second)
            second.X = w.hero.X - w.hero.Facing * SecondArrival.BEHIND_FIRST;
    }

    /// <summary>Hits each hero who is to fall until he lies or is dead, or until a minute has passed.</summary>
    void CoopFalls(float simT)
    {
        const float HIT_EVERY = 0.5f, LIMIT = 60;
        coopDieHitT -= Time.Delta;
        for (int i = w.coopDie.Count - 1; i >= 0; i--)
        {
            var (seat, at) = w.coopDie[i];
            if (simT < at) continue;
            var falling = (seat == 1 ? w.SecondWalker : w.hero).Alive();
            if (falling is null or { Status: Protagonist.Life.Dead } or { Lying: true } || simT > at + LIMIT)
            {
                Log.Info($"--coopdie: место {seat} — {falling?.Status.ToString() ?? "нет"}");
                w.coopDie.RemoveAt(i);
            }
            else if (coopDieHitT <= 0)
            {
                // Struck down elsewhere, the walker of a player who rides in a machine would lie there forever.
                w.SeatInWalker(seat == 1 ? 1 : 0);
                falling.DebugHit();
            }
        }
        if (coopDieHitT <= 0) coopDieHitT = HIT_EVERY;
    }
}

namespace Tarnwel;

// Tests for two players: one of them comes, leaves, shops, calls for help or falls when the launch keys say.
public partial class World
{
    /// <summary>Second at which the second player leaves the factory again; 0 while he isn't in it.</summary>
    float coopShopOut;

    /// <summary>Seconds until the next blow to a hero who is to fall.</summary>
    float coopDieHitT;

    /// <param name="simT">Seconds since the play began.</param>
    public void CoopDieTick(float simT)
    {
        if (Due(ref coopLeaveAt, simT)) LeaveSecond();
        if (Due(ref coopJoinAt, simT)) JoinSecond();
        CoopTitanTick(simT);
        CoopShopTick(simT);
        if (coopNear) KeepSecondNear();
        if (coopSos)
            foreach (var seat in Seat.All) seat.Hero.Alive()?.Flare();
        if (coopDie.Count > 0) CoopFalls(simT);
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
        if (Seat.Two && !InScreen && Due(ref coopShopAt, simT))
        {
            coopShopOut = simT + STAYS;
            shop.Open(1);
            Log.Info("--coopshop: второй в цехе, мир идёт: " + !ScreenStopsWorld);
        }
        if (!Due(ref coopShopOut, simT)) return;
        if (ScreenSeat == 1) shop.Cancel();
        Log.Info("--coopshop: второй вышел из цеха");
    }

    void KeepSecondNear()
    {
        if (hero.Lives() && SecondWalker.Alive() is { Machine: true, LeavingBase: false } second)
            second.X = hero.X - hero.Facing * BEHIND_FIRST;
    }

    /// <summary>Hits each of them again and again until he lies or is dead, or until it has taken too long.</summary>
    void CoopFalls(float simT)
    {
        const float HIT_EVERY = 0.5f, LIMIT = 60;
        coopDieHitT -= Time.Delta;
        for (int i = coopDie.Count - 1; i >= 0; i--)
        {
            var (seat, at) = coopDie[i];
            if (simT < at) continue;
            var falling = (seat == 1 ? SecondWalker : hero).Alive();
            if (falling is null or { Status: Protagonist.Life.Dead } or { Lying: true } || simT > at + LIMIT)
            {
                Log.Info($"--coopdie: место {seat} — {falling?.Status.ToString() ?? "нет"}");
                coopDie.RemoveAt(i);
            }
            else if (coopDieHitT <= 0) falling.DebugHit();
        }
        if (coopDieHitT <= 0) coopDieHitT = HIT_EVERY;
    }
}

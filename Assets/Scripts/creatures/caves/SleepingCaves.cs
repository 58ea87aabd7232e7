namespace Tarnwel;

/// <summary>Lets walkers, even empty ones, wake the caves and the boss's den near them by day. A pilot on foot wakes none.</summary>
sealed class SleepingCaves(World w)
{
    /// <summary>Pixels in one frame from which a hero counts as put there, not as walking.</summary>
    const float HERO_JUMP = 100;

    /// <summary>Pixels from the middle of a hero to his front, from which the way to a boss's den is measured.</summary>
    const float DEN_HERO_FRONT = 18;

    /// <summary>World x of each seat's hero in the last frame; NaN without a hero.</summary>
    readonly float[] heroWakeX = [float.NaN, float.NaN];

    /// <summary>Wakes the caves, and the boss's den, that a hero comes near by day.</summary>
    public void HeroWakesCaves()
    {
        WakeBy(seat: 0, w.hero.Lives() ? w.hero.X : float.NaN);
        WakeBy(seat: 1, Seat.Second.Hero.Lives() ? Seat.Second.Hero.X : float.NaN);
    }

    void WakeBy(int seat, float x)
    {
        float was = heroWakeX[seat];
        heroWakeX[seat] = x;
        bool walked = Math.Abs(x - was) < HERO_JUMP;
        if (!walked || w.IsNight || w.GameOver) return;
        float reach = Math.Max(1, GameConfig.I.rifts.caveWake);
        foreach (var cave in w.Caves)
        {
            if (!cave.Lives() || !cave.Alive || cave.Active) continue;
            bool crossed = (was < cave.X) != (x < cave.X);
            if (crossed || Math.Abs(x - cave.X) <= reach) cave.Wake();
        }
        if (World.BossDen is { Alive: true, Active: false } den && Math.Abs(x - den.NearX) - DEN_HERO_FRONT <= reach) den.Wake();
    }
}

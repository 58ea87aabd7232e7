namespace Tarnwel;

// By day caves sleep, until a hero passes by.
public sealed partial class World
{
    /// <summary>Who moved farther in a frame didn't walk.</summary>
    const float HERO_JUMP = 100, DEN_HERO_FRONT = 18;

    /// <summary>World x of each player's hero in the last frame; NaN if there was none.</summary>
    readonly float[] heroWakeX = [float.NaN, float.NaN];

    void HeroWakesCaves()
    {
        WakeBy(0, hero.Lives() ? hero.X : float.NaN);
        WakeBy(1, Seat.Second.Hero.Lives() ? Seat.Second.Hero.X : float.NaN);
    }

    void WakeBy(int seat, float x)
    {
        float was = heroWakeX[seat];
        heroWakeX[seat] = x;
        bool walked = Math.Abs(x - was) < HERO_JUMP;
        if (!walked || IsNight || GameOver) return;
        float reach = Math.Max(1, GameConfig.I.rifts.caveWake);
        foreach (var cave in Caves)
        {
            if (!cave.Lives() || !cave.Alive || cave.Active) continue;
            bool crossed = was < cave.X != x < cave.X;
            if (crossed || Math.Abs(x - cave.X) <= reach) cave.Wake();
        }
        if (BossDen is { Alive: true, Active: false } den && Math.Abs(x - den.NearX) - DEN_HERO_FRONT <= reach) den.Wake();
    }

    /// <summary>Before the first sol nobody comes out, but caves wake where robots or the hero are behind them.</summary>
    public void ZeroSolWakes()
    {
        if (RaidRange.On) return;
        HeroWakesCaves();
        if (GameOver || OnStand || Caves.Count == 0) return;
        for (int side = -1; side <= 1; side += 2)
            if (YardUnits(side, out float den, out _)) CaveOf(side, den)?.Wake();
    }
}

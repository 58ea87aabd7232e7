namespace Tarnwel;

// What wakes the caves, and what comes out of their backs, into the yards: the ground behind them.
public sealed partial class World
{
    SleepingCaves SleepingCaves => field ??= new(this);

    /// <summary>Wakes the caves, and the boss's den, when a hero's walker comes near them by day.</summary>
    internal void HeroWakesCaves() => SleepingCaves.HeroWakesCaves();

    YardAmbush YardAmbush => field ??= new(this);

    /// <summary>
    /// At night, sends creatures after a hero who is behind a cave, and returns true: no cave's front may then send any.
    /// </summary>
    internal bool RearAmbush(float dt) => YardAmbush.RearAmbush(dt, Prowler, ProwlX);

    YardHunt YardHunt => field ??= new(this);

    /// <summary>Wakes each side's nearest cave with robots behind it, and at night sends creatures after these robots.</summary>
    void RearHunt(float dt) => YardHunt.RearHunt(dt);

    /// <summary>Before sol 1 nobody comes out, but caves wake when a hero passes them or robots are behind them.</summary>
    void ZeroSolWakes()
    {
        if (RaidRange.On) return;
        HeroWakesCaves();
        YardHunt.WakeCaves();
    }
}

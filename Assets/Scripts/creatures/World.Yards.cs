namespace Tarnwel;

// What wakes the caves, and what comes out of their backs.
public sealed partial class World
{
    SleepingCaves SleepingCaves => field ??= new(this);
    internal void HeroWakesCaves() => SleepingCaves.HeroWakesCaves();

    YardAmbush YardAmbush => field ??= new(this);
    internal bool RearAmbush(float dt) => YardAmbush.RearAmbush(dt, Prowler, ProwlX);

    YardHunt YardHunt => field ??= new(this);
    void RearHunt(float dt) => YardHunt.RearHunt(dt);

    /// <summary>Before the first sol nobody comes out, but caves wake where robots or the hero are behind them.</summary>
    void ZeroSolWakes()
    {
        if (RaidRange.On) return;
        HeroWakesCaves();
        YardHunt.WakeCaves();
    }
}

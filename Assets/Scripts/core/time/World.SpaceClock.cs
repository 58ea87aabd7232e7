namespace Tarnwel;

/// <summary>While a lone player is in space, the biome below stands still, and a clock of its own turns the sky.</summary>
public sealed partial class World
{
    /// <summary>The biome's time of day when its clock was stopped: <see cref="CycleT"/>, and whether it was night.</summary>
    float groundCycleT;
    bool groundNight;

    /// <summary>Stops the biome when a lone player goes to space, wakes it when he is back, and turns the sky meanwhile.</summary>
    void SpaceTime(float delta)
    {
        bool hold = (PlanetGlobe.Flying || platformHold) && !Seat.Two && !respawnHold && aloftResume < 1;
        if (hold && !spaceHold) LeaveBiome();
        else if (!hold) ThawClock();
        if (spaceHold) TurnSky(delta);
    }

    void LeaveBiome()
    {
        (groundCycleT, groundNight) = (CycleT, IsNight);
        spaceHold = true;
        ApplyHold();
        Log.Info($"Время: биом замер, в космосе сутки идут по кругу (сол {Day})");
    }

    void TurnSky(float delta)
    {
        CycleT += delta;
        if (CycleT >= PhaseLength) (IsNight, CycleT) = (!IsNight, 0);
        MoveSun(delta);
    }
}

namespace Tarnwel;

// A lone player's biome stands still while his pod waits at the bottom of the orbital platform's shaft, or the platform is away
// over another biome. A clock of its own turns the sky meanwhile. While he is up on the platform's deck, the biome usually goes on.
public sealed partial class World
{
    /// <summary>The biome's time of day when its clock was stopped: <see cref="CycleT"/>, and whether it was night.</summary>
    float groundCycleT;
    bool groundNight;

    /// <summary>Stops and wakes the biome, and turns the sky while it stands still.</summary>
    void SpaceTime(float delta)
    {
        // aloftResume: the party was saved in space, and is yet to be taken up there.
        bool hold = (PlanetGlobe.Flying || platformHold) && !Seat.Two && !respawnHold && aloftResume < 1;
        if (hold && !spaceHold) FreezeBiome();
        else if (!hold) ThawClock();
        if (spaceHold) TurnSky(delta);
    }

    /// <summary>
    /// Stops the biome's time, and notes the time of day: saves hold it, and it tells later whether a dusk or dawn was missed.
    /// </summary>
    void FreezeBiome()
    {
        (groundCycleT, groundNight) = (CycleT, IsNight);
        // Once it is night, this sol's eclipse is past. It must not come again on the days that follow in the sky.
        SkyRedToday &= !IsNight;
        spaceHold = true;
        ApplyHold();
        Log.Info($"Время: биом замер, в космосе сутки идут по кругу (сол {Day})");
    }

    /// <summary>Lets day and night go round in the sky while the biome below stands still.</summary>
    void TurnSky(float delta)
    {
        CycleT += delta;
        if (CycleT >= PhaseLength) (IsNight, CycleT) = (!IsNight, 0);
        UpdateDaylight(delta);
    }
}

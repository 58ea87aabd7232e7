namespace Tarnwel;

// What stops the time of the biome below, and how it catches up.
public sealed partial class World
{
    /// <summary>Whether time on the ground stands still now, for any of the reasons below.</summary>
    [Party] public static bool TimeHeld;

    /// <summary>
    /// What stops time on the ground: a pod that waits at the bottom of the orbital platform's shaft (but not while two play), a
    /// party that waits for a new body, and the sky's own clock (see SpaceTime).
    /// </summary>
    public bool platformHold, respawnHold, spaceHold;

    /// <summary>Seconds since the day or night on the ground began, whatever hour it is in space.</summary>
    public float ClockCycleT => spaceHold ? groundCycleT : CycleT;

    /// <summary>Whether it is night on the ground.</summary>
    public bool ClockNight => spaceHold ? groundNight : IsNight;

    /// <summary>Stops time on the ground when a pod begins to wait in the platform's shaft (on), and lets it go on afterwards.</summary>
    public void HoldTime(bool on)
    {
        platformHold = on;
        ApplyHold();
    }

    /// <summary>
    /// Stops or starts time after one of these holds, or the number of players, has changed. While time stands, the world's stage
    /// is inactive with all that is on it.
    /// </summary>
    public void ApplyHold()
    {
        bool held = platformHold && !Seat.Two || respawnHold || spaceHold;
        if (held == TimeHeld) return;
        TimeHeld = held;
        if (Stage == MainStage && MainStage.Lives()) MainStage.Active = !held;
    }

    /// <summary>
    /// Shows the ground again when a party is lost, wherever its players were: the day board there tells the end. No time passes then.
    /// </summary>
    void EndHolds()
    {
        platformHold = respawnHold = spaceHold = false;
        ApplyHold();
    }

    /// <summary>Stops the sky's own clock: the biome goes on at the sky's hour.</summary>
    public void ThawClock()
    {
        if (!spaceHold) return;

        // Cleared first: a dawn saves the party, and the file must hold the morning, not the night that was stopped.
        spaceHold = false;
        Thaw();
        // The skipped hours would have brought creatures.
        QueueLate();
        ApplyHold();
        Log.Info($"Время: биом ожил во времени суток неба (сол {Day}, {(IsNight ? "ночь" : "день")})");
    }

    /// <summary>
    /// Catches up with the sky after a hold on time: a missed dusk or dawn happens now, silently and without a new sol.
    /// </summary>
    public void Thaw()
    {
        if (IsNight == groundNight) return;
        var kept = (CycleT, Daylight, quietClock);
        // The clock goes to the end of the ground's own day or night, so that UpdateTime brings the missed dusk or dawn.
        (IsNight, quietClock, sameSol) = (groundNight, true, true);
        CycleT = PhaseLength;
        UpdateTime(delta: 0);
        sameSol = false;
        (CycleT, Daylight, quietClock) = kept;
        LayMissedSatellite();
    }

    /// <summary>
    /// Makes up for what happens at dusk or dawn, if this biome was left by day and is entered by night, or the other way round:
    /// by night a herd goes home and a full power bank begins to react; by day a herd comes out, and creatures no longer come for
    /// the remains of a lost tree. A power bank makes up for a missed dusk also if the biome was left in an earlier night.
    /// </summary>
    void CatchUpOnDuskOrDawn()
    {
        var (dawn, turned) = missedHere;
        missedHere = default;
        if (IsNight && (dawn || turned) && Reactor.Lives()) Reactor.MissedDusk();
        if (!turned) return;
        if (IsNight)
        {
            fauna.Leave();
            return;
        }
        fauna.Dawn();
        worldTree.Daybreak();
    }
}

namespace Tarnwel;

// The assembly waits for the three parts, then for the hero, and has the drone fetch them from the bottom up.
public partial class RocketAssembly
{
    /// <summary>Pixels from the base within which a hero wakes the drone.</summary>
    const float WAKE_REACH = 150;

    /// <summary>Pixels above its pad at which the drone ends the slow motion.</summary>
    const float SLOW_UNTIL_HEIGHT = 24;

    /// <summary>How fast time runs in the slow motion in which the drone wakes; 1 is the usual speed.</summary>
    const float SLOW = 0.3f;

    /// <summary>Real seconds: for slowing down, from the start of that until time speeds up again, and for speeding up.</summary>
    const float SLOW_IN = 0.6f, SLOW_HOLD = 8, SLOW_OUT = 1.2f;

    /// <summary>Name under which this slow motion is registered.</summary>
    const string SLOW_OWNER = "rocket";

    /// <summary>Called with a part's picture when the drone has brought it.</summary>
    readonly Action<SpriteRenderer> delivered;

    /// <param name="hero">The player nearest to the base; null if there is none.</param>
    public void Tick(float dt, PlayerBody hero)
    {
        clock += dt;
        switch (phase)
        {
            case Phase.Waiting when sources.Length == PARTS && PartReady(0) && PartReady(1) && PartReady(NOSE) && !Retired:
                phase = Phase.Armed;
                Log.Info("Сборка ракеты: все три части готовы — ждём героя у базы");
                break;
            case Phase.Armed when hero.Lives() && Math.Abs(hero.X - baseX) < WAKE_REACH: Wake(); break;
            case Phase.Running: Run(dt); break;
        }
        SlowOwn &= SlowMotion.Active;
        DropPreviewed();
        MoveClamps(dt);
        Step(dt);
        Draw();
    }

    /// <summary>Begins the assembly.</summary>
    void Wake()
    {
        SlowMotion.Begin(SLOW_OWNER, SLOW, SLOW_IN, SLOW_HOLD, SLOW_OUT);
        (SlowOwn, phase) = (true, Phase.Running);
        Retract();
        Log.Info("Сборка ракеты: герой у базы — дрон оживает");
    }

    void Run(float dt)
    {
        if (drone.Lives())
        {
            CarryTick(dt);
            Lowering();
            Fetch();
            if (drone.Busy && drone.SpoolLeft <= 0 && drone.Pos.Y > drone.PadSpot.Y + SLOW_UNTIL_HEIGHT) EndSlowMotion();
        }
        if (readyAt < 0 || clock < readyAt) return;
        phase = Phase.Ready;
        MarkReady();
        Log.Info("Сборка ракеты: ракета готова к посадке");
    }

    /// <summary>Tells the party's statistics, if this is the world's rocket and it is finished.</summary>
    public void MarkReady()
    {
        if (IsReady && World.I.Alive() is { StatsHere: true } w && w.RocketBuild == this) GameStats.Mark("rocket_ready");
    }

    /// <summary>
    /// Sends the free drone for the next part, if that is ready and the drone has taken in the ropes of the last one.
    /// </summary>
    void Fetch()
    {
        if (next >= PARTS || fetching || carry != Carry.None || !drone.Free || Lifted(next - 1)) return;
        fetching = SourceOf(next)?.Pickup?.Invoke(drone, AxisX, MODS[next].Seat, delivered) == true;
        if (fetching) Log.Info($"Сборка ракеты: дрон летит за частью «{sources[next].Name}»");
    }

    /// <summary>Puts the tower's own picture in place of the cargo that the drone has brought.</summary>
    void Delivered(int i, SpriteRenderer cargo)
    {
        cargo.Alive()?.Object.Discard();
        // The tower was cleared while the drone was on its way.
        if (!fetching) return;
        (swapped, fetching, next) = (null, false, i + 1);
        Place(i);
    }

    /// <summary>Lands a part on the tower, and plans its weld.</summary>
    void Place(int i)
    {
        Seat(i);
        Impact(i);
        Grip(i);
        if (i > 0) QueueWeld(i - 1);
        if (i < NOSE) return;
        readyAt = jobsEnd + LIGHTS_TIME;
        lights.To(jobsEnd, readyAt, 1);
    }

    void EndSlowMotion()
    {
        if (SlowOwn) SlowMotion.Release(SLOW_OWNER);
        SlowOwn = false;
    }
}

namespace Tarnwel.NetSoak;

/// <summary>One of the two processes: the whole game, with folders of its own and a pilot at the keyboard.</summary>
static class Player
{
    /// <summary>Begins the lines in which each process tells its tally. Only the host's are read.</summary>
    public const string TALLY = "tally ";

    /// <summary>
    /// Seconds of silence after which the connection counts as lost. PATIENT: as a rule, for the machine may be busy. WATCHFUL:
    /// once the guest is about to vanish.
    /// </summary>
    const float PATIENT = 60, WATCHFUL = 2;

    /// <summary>Ticks between two tallies, and those that a host plays on once it has lost its guest.</summary>
    const int TELL_EVERY = 3600, ALONE = 60;

    /// <summary>
    /// The tick at which the host's world waits for the guest. Otherwise it would play on alone for as long as the guest's
    /// process takes to start, and on a busy machine a raid could be over before the two meet.
    /// </summary>
    const int MEET_AT = 30;

    /// <summary>Milliseconds from one look for the guest to the next.</summary>
    const int REST_MS = 5;

    /// <summary>
    /// By seat: ticks between two frames in which the world stands still, as it would on the worst of connections.
    /// </summary>
    static readonly int[] IDLE_EVERY = [7, 3];

    /// <summary>Plays a scenario to its end; returns the process's exit code.</summary>
    /// <param name="seat">0 for the host, 1 for the guest.</param>
    public static int Run(Scenario scenario, int seat, int port, string folder)
    {
        (Folders.Persistent, Folders.Cache) = (Path.Combine(folder, "data"), Path.Combine(folder, "cache"));
        World.DefineScene();
        if (!App.Begin([.. KeysOf(scenario, seat, port, folder)])) return 1;
        var (pilot, tally) = (new Pilot(seat, scenario), new Tally());
        var events = new SceneObject("ScriptedEvents").Add<ScriptedEvents>();
        events.Scenario = scenario;
        events.Object.Keep();
        bool met = false;

        // The guest would play for longer, so that it is always the host who ends the match.
        int ticks = (int)(scenario.Seconds * 60) + seat * TELL_EVERY;
        // Who couldn't even open the connection would play on alone for ever.
        bool Connects() => met || Lockstep.Wanted;
        while (!App.Ending && Connects() && tally.ticks < ticks && tally.ticksAlone < ALONE)
        {
            // No file of the project is written. The guest takes over the host's netLost with the party.
            GameConfig.Frozen = true;
            if (!met) GameConfig.I.coop.netLost = PATIENT;
            // The guest sees less of the world than the host, and other robots, which must not make their worlds differ.
            if (seat == 1) ReleaseMode.Scale = 0;
            RobotLook.Set(seat == 1);
            var (world, tick, together) = (World.I, Dice.Tick, Lockstep.Running);
            if (together && tick % scenario.DrawEvery != 0) FrameWithout(static step => step == typeof(RenderStep));
            else if (Lockstep.On && Lockstep.Stage == Lockstep.Phase.Solo && tick >= MEET_AT) Await();
            else App.Frame();
            met |= Lockstep.Pair;
            if (World.I != world || Dice.Tick == tick) continue;
            if (met && !Lockstep.On && !Seat.Two) tally.ticksAlone++;
            if (!met && App.Batch) Thread.Sleep(1000 / Lockstep.FRAME_RATE);
            if (!together || !Lockstep.Running) continue;
            tally.Count(world);
            if (seat == 0 && tally.ticks == VanishTick(scenario) - 2 * Lockstep.DELAY) GameConfig.I.coop.netLost = WATCHFUL;
            if (seat == 1 && tally.ticks == VanishTick(scenario)) return 0;
            if (tally.ticks % TELL_EVERY == 0) Console.WriteLine(TALLY + Json.Write(tally));
            if (App.Batch && tally.ticks % IDLE_EVERY[seat] == 0) FrameWith([]);
            pilot.Play();
        }
        Console.WriteLine(TALLY + Json.Write(tally));
        return App.End();
    }

    /// <summary>
    /// Runs one frame with these steps in place of the game's. If the game installs another loop in that frame, that one stays.
    /// </summary>
    static void FrameWith(LoopPhase[] steps)
    {
        var loop = FrameLoop.Current;
        FrameLoop.Install(steps);
        App.Frame();
        if (FrameLoop.Current == steps) FrameLoop.Install(loop);
    }

    /// <summary>One frame in which only the network gets on.</summary>
    static void Await()
    {
        FrameWithout(BootLoop.Scripted);
        Thread.Sleep(REST_MS);
    }

    /// <summary>One frame without the steps of some kinds.</summary>
    static void FrameWithout(Predicate<Type> leftOut) => FrameWith(
        [.. FrameLoop.Current.Select(phase => phase with { Steps = [.. phase.Steps.Where(step => !leftOut(step.Kind))] })]);

    /// <summary>
    /// Tick at which the guest vanishes; −1 for never. The host shortens its patience just before. No hash falls between the
    /// two, since it would show that as a setting in which they differ.
    /// </summary>
    static int VanishTick(Scenario scenario) =>
        scenario.GuestVanishesAt > 0 ? scenario.GuestVanishesAt * 60 + Lockstep.HASH_EVERY / 2 : -1;

    static IEnumerable<string> KeysOf(Scenario scenario, int seat, int port, string folder)
    {
        yield return !scenario.InWindow(seat) ? "-batchmode" : seat == 0 ? "--screen=480x270" : "--screen=400x300";
        yield return seat == 0 ? $"--net-host={port}" : $"--net-join=127.0.0.1:{port}";
        yield return seat == 0 ? $"--seed={scenario.Seed}" : "--net-guestview";
        if (scenario.DumpEvery > 0)
        {
            yield return "--twinout=" + Path.Combine(folder, Match.DUMP_FILE);
            yield return $"--twinevery={scenario.DumpEvery}";
        }
        if (seat == 1) yield break;
        foreach (string key in scenario.Keys) yield return key;
    }
}

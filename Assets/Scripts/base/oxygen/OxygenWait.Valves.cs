namespace Tarnwel;

// Steam gets out of the valves at the dome's foot, and the glass knocks when the release is near.
public partial class OxygenWait
{
    /// <summary>Seconds from the start of the wait to the first hiss.</summary>
    const float KICK_STEAM = 0.35f;

    /// <summary>Pixels below the dome's foot at which the valves sit.</summary>
    const float VALVE_DOWN = 1.5f;

    /// <summary>Puffs per second of an open valve.</summary>
    const float STEAM_PUFFS = 36;

    /// <summary>Seconds of a hiss, when the release is far off and when it is near.</summary>
    const float HISS_SHORT = 0.25f, HISS_LONG = 0.7f;

    /// <summary>Maximum number of puffs of a valve in one frame.</summary>
    const int MOST_PUFFS = 8;

    /// <summary>Heat of the wait (0 to 1) from which the glass knocks.</summary>
    const float JOLT_FROM = 0.55f;

    /// <summary>Seconds of one knock, and from its end to the second one of a pair.</summary>
    const float JOLT_TIME = 0.07f, JOLT_AGAIN = 0.05f;

    static readonly Color STEAM = new(0.88f, 0.95f, 1);

    /// <summary>Pixels from the middle of the dome's foot to the left and the right valve, and to their lamps.</summary>
    static readonly float[] VALVE_X = [-88, 87];
    static readonly Vector2[] LAMP = [new(-86, -3), new(84, -3)];

    struct Valve
    {
        /// <summary>T: seconds since the hiss began, −1 between two. Len: its length in seconds. Pow: its strength.</summary>
        public float T, Len, Pow;

        /// <summary>Next: time until the next hiss, in multiples of the average pause. Acc: number of due puffs.</summary>
        public float Next, Acc;
    }

    readonly Valve[] valves = [new() { T = -1, Next = 1 }, new() { T = -1, Next = 1 }];

    /// <summary>Whether both valves are still to hiss together, soon after the payment.</summary>
    bool firstHiss;

    /// <summary>Seconds that the present knock still lasts.</summary>
    float joltT;

    /// <summary>Time until the next knock, in multiples of the average pause.</summary>
    float joltNext = 1;

    /// <summary>Seconds until the second knock of a pair; below 0 if there is none.</summary>
    float joltAgain = -1;
    Vector2 joltDir;

    void StopValves()
    {
        foreach (ref var valve in valves.AsSpan()) valve = new() { T = -1, Next = 1 };
    }

    /// <param name="heat">0 long before the release, 1 right at it: the square of what Knock gets, so it rises later.</param>
    void Hiss(bool waiting, float heat, float dt)
    {
        if (firstHiss && since >= KICK_STEAM)
        {
            firstHiss = false;
            for (int j = 0; j < valves.Length; j++) Open(j, Math.Max(heat, 0.6f));
        }
        // The settings count hisses and knocks per minute.
        float few = Math.Max(0, Cfg.oxySteamFrom), many = Math.Max(0, Cfg.oxySteamTo);
        float rate = (few + Math.Min(heat, 1) * (many - few)) / 60 / valves.Length;
        for (int j = 0; j < valves.Length; j++)
        {
            if (waiting && rate > 0 && (valves[j].Next -= rate * dt) <= 0)
            {
                valves[j].Next = Vary(0.5f, 1.5f);
                if (valves[j].T < 0) Open(j, heat);
            }
            if (valves[j].T >= 0) Blow(j, dt);
        }
    }

    void Open(int j, float heat)
    {
        heat = Maths.Clamp01(heat);
        ref var valve = ref valves[j];
        (valve.T, valve.Acc) = (0, 1);
        valve.Len = ((HISS_LONG - HISS_SHORT) * heat + HISS_SHORT) * Vary(0.8f, 1.25f);
        valve.Pow = (0.4f * heat + 0.6f) * Vary(0.85f, 1.1f);
    }

    void Blow(int j, float dt)
    {
        ref var valve = ref valves[j];
        valve.T += dt;
        if (valve.T >= valve.Len)
        {
            valve.T = -1;
            return;
        }
        float open = Maths.Clamp01(valve.T / 0.04f) * Maths.Pow(1 - valve.T / valve.Len, 0.7f);
        valve.Acc += STEAM_PUFFS * dt * (0.65f * open + 0.35f);
        for (int i = 0; i < MOST_PUFFS && valve.Acc >= 1; i++, valve.Acc--) Puff(j, open, valve.Pow);
        valve.Acc = Math.Min(valve.Acc, 1);

        float lit = Maths.Clamp01(open * valve.Pow * opacity);
        var lamp = foot + LAMP[j];
        P.Glow(lamp + new Vector2(0.5f, 0.5f), 3 * open + 3, SKY.WithAlpha(0.45f * lit), front + 11);
        P.Rect(lamp, Vector2.One, FOAM.WithAlpha(lit), front + 12, unlit: true);
    }

    /// <param name="open">How far the valve is open, and <paramref name="pow"/> the strength of its hiss.</param>
    void Puff(int j, float open, float pow)
    {
        float wind = Weather.I.Alive()?.WindNow ?? 0, v = (0.55f * open + 0.45f) * Vary(55, 90) * pow;
        var from = foot + new Vector2(VALVE_X[j], Vary(-0.5f, 0.5f) - VALVE_DOWN);
        var speed = new Vector2((j == 0 ? -v : v) + 20 * wind, Vary(6, 16) + 0.2f * v);
        float life = Vary(0.5f, 0.9f) * (0.4f * pow + 0.8f), alpha = Maths.Clamp01((0.25f * open + 0.2f) * pow * opacity);
        Motes.Emit(from, speed, life, STEAM.WithAlpha(alpha), size: Vary(1, 1.5f), Motes.Look.Puff,
            accel: new(10 * wind, 40), drag: 3.4f, grow: Vary(2.2f, 3.4f), order: front + 10);
    }

    /// <summary>Lets the glass knock now and then, once the heat is above JOLT_FROM.</summary>
    void Knock(bool waiting, float heat, float dt)
    {
        if (!waiting)
        {
            (joltT, joltAgain) = (0, -1);
            return;
        }
        if (joltT > 0)
        {
            joltT -= dt;
            if (joltT > 0) Jolt = joltDir;
        }
        else if (joltAgain >= 0)
        {
            joltAgain -= dt;
            if (joltAgain < 0) Jump(first: false, heat);
        }
        float rate = Ease.Smooth((heat - JOLT_FROM) / (1 - JOLT_FROM)) * Math.Max(0, Cfg.oxyBoilShake) / 60;
        if (rate <= 0 || show < 1) return;
        joltNext -= rate * dt;
        if (joltNext > 0) return;
        joltNext = Vary(0.5f, 1.5f);
        if (joltT <= 0 && joltAgain < 0) Jump(first: true, heat);
    }

    /// <summary>Begins a knock. The first one may be followed by a second.</summary>
    void Jump(bool first, float heat)
    {
        float way = SharedRandom.Value;
        joltDir = Jolt = way < 0.6f ? new(0, 1) : new(way < 0.8f ? -1 : 1, 0);
        joltT = JOLT_TIME;
        if (!first) return;
        joltAgain = SharedRandom.Chance(0.4f) ? JOLT_AGAIN : -1;
        int valve = SharedRandom.Range(0, valves.Length);
        if (valves[valve].T < 0) Open(valve, heat * heat);
        // Two bubbles more.
        spawn += 2;
    }
}

namespace Tarnwel;

// Helpers for the log, for launch keys and for benchmarks.
public partial class Warlord
{
    /// <summary>Pixels that the warlord walks to and fro on the treadmill.</summary>
    const float TREAD_SPAN = 600;

    /// <summary>Seconds for which he pauses at each end.</summary>
    const float TREAD_PAUSE = 0.4f;

    /// <summary>Pixels from the warlord back to the first of his squad, when DebugPlace sets them in a row.</summary>
    const float PLACED_BEHIND = 24;

    /// <summary>Pixels from one to the next in that row.</summary>
    const float PLACED_GAP = 16;

    /// <summary>treadmill: he walks to and fro. treadSwap: he walks one way and runs the other.</summary>
    bool treadmill, treadSwap;

    /// <summary>Ends of the way on which he walks to and fro, and the one to which he is going.</summary>
    float treadA, treadB, treadGoal;

    /// <summary>World x of the cave or boss that the squad besieges, or besieged last; NaN if that is gone.</summary>
    public float SiegeTargetX => Target.Lives() ? Target.SiegeX : float.NaN;

    public string TraceState
    {
        get
        {
            var w = World.I;
            string boss = Boss == null ? "нет" : BossLives ? "жив" : "пал";
            string cave = w.Lives() && FrontCave(w) is { } front ? $"{Maths.RoundInt(front.X)}" : "нет";
            string titan = TitanField.I.Alive() is not { } t ? "нет"
                : (t.BodyAlive ? "цел" : "пал") + (w.Lives() && TitanPastWall(w, t) ? " за стеной" : " до стены");
            return $"{World.SideWord(Side)} {mode} x={Maths.RoundInt(X)}{(escort ? " с Титаном" : "")}"
                + $"{(ParadePending ? " парад" : "")} отряд={squad.Count} · босс={boss} пещера={cave} Титан={titan}"
                + $" стена={(w.Lives() ? Maths.RoundInt(w.OuterWallX(Side)) : "?")}";
        }
    }

    void Note(string what)
    {
        string text = $"Воевода {World.SideWord(Side)}: {what}";
        Log.Info(text);
        GameTrace.Ev("воевода", text);
    }

    /// <summary>Puts the warlord at x, and his squad in a row behind him.</summary>
    public void DebugPlace(float x)
    {
        X = x;
        for (int rank = 0; rank < squad.Count; rank++)
            squad[rank].Alive()?.X = x - (PLACED_BEHIND + PLACED_GAP * rank) * Side;
    }

    public void DebugMuster() => Muster(World.I);
    public void DebugParade() => ParadePending = true;

    /// <summary>Gives the warlord a new squad that goes with the titan against the boss, and places it and him at x.</summary>
    public void BenchEscort(float x)
    {
        ReleaseSquad();
        MusterEscort(World.I);
        DebugPlace(x);
    }

    /// <summary>Makes the warlord walk to and fro.</summary>
    /// <param name="run">Whether he runs at first.</param>
    /// <param name="swap">True to walk one way and run the other.</param>
    public void DebugTreadmill(bool run, bool swap)
    {
        (treadmill, treadSwap, treadA, treadB) = (true, swap, X - TREAD_SPAN / 2, X + TREAD_SPAN / 2);
        Pace(Side < 0 ? treadA : treadB, run);
    }

    /// <summary>Sends him to the treadmill's other end once he has paused at this one.</summary>
    void LeaveTreadmillEnd(float dt)
    {
        pauseT -= dt;
        if (pauseT > 0) return;
        bool run = treadSwap ? !strollRun : strollRun;
        Pace(treadGoal == treadA ? treadB : treadA, run);
    }

    void Pace(float to, bool run)
    {
        (treadGoal, strollRun, strollSpeed) = (to, run, WarlordGait.Of(run).Speed);
        Go(Mode.Stroll, to);
    }
}

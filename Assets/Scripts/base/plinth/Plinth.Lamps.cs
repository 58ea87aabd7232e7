namespace Tarnwel;

// The lamps on the deck tell players which robots are wanted: repairmen, builders or gardeners. A red one warns that the tree is
// dry. No robot comes because of a lamp: Robot.Tasks.cs lists their work.
public partial class Plinth
{
    /// <summary>Numbers of the lamps: one calls repairmen, one builders for the dome, and one gardeners.</summary>
    internal const int FIX_CALL = 0, DOME_CALL = 1, CARE_CALL = 2;

    /// <summary>Number of lamps that call robots.</summary>
    const int CALLS = 3;

    /// <summary>Pixels from one lit lamp to the next.</summary>
    const float LAMP_STEP = 7;

    /// <summary>Pixels per second at which a lamp slides along when another one goes out.</summary>
    const float LAMP_SLIDE = 40;

    /// <summary>Height of a lamp in pixels, from which its shape follows.</summary>
    const int LAMP_HEIGHT = 4;

    /// <summary>Pixels from the plinth's middle to the hologram of a repairman, which stands there until a real one is at work.</summary>
    const float GHOST_AT = 96;

    /// <summary>Places of the first lamp in the row and of the red one, in pixels from the middle of the plinth's foot.</summary>
    static readonly Vector2 LAMPS_AT = new(44, 28), ALARM_AT = new(64, 23);
    static readonly Color ALARM = new(1, 0.32f, 0.22f);
    static readonly Color[] CALL_TINT = [Blinker.REPAIRMAN, Blinker.BUILDER, Blinker.GARDENER];

    /// <summary>Numbers of the lit lamps, in the order in which they were lit.</summary>
    readonly List<int> calls = new(CALLS);

    /// <summary>By a lamp's number: pixels from the row's first place to the lamp.</summary>
    readonly float[] callX = new float[CALLS];

    /// <summary>Whether the lamp that calls robots for this kind of work is on.</summary>
    /// <param name="kind">FIX_CALL, DOME_CALL or CARE_CALL.</param>
    public bool Lit(int kind) => calls.Contains(kind);

    void DrawLamps(float dt)
    {
        bool treeNeedsFix = Tree.Lives() && (Tree.DomeCracked && !Tree.MendBusy || Tree.NeedsSweep && !Tree.SweepBusy);
        Call(FIX_CALL, NeedsFix && !FixBusy || treeNeedsFix);
        Call(DOME_CALL, Tree.Lives() && Tree.NeedsDome && !Tree.DomeBusy);
        Call(CARE_CALL, Ready && (!Tree.Lives() || Tree.Calling));
        for (int i = 0; i < calls.Count; i++)
        {
            int kind = calls[i];
            callX[kind] = Maths.Toward(callX[kind], LAMP_STEP * i, LAMP_SLIDE * dt);
            Blinker.Draw(Pos + LAMPS_AT + new Vector2(Maths.Round(callX[kind]), 0), Band + L_GEAR, CALL_TINT[kind], LAMP_HEIGHT,
                Blinker.Seed(this), call: true, sos: !Answered(kind));
        }
        if (Thirst > 0.1f) DrawAlarm();
        if (NeedsFix && !FixBusy)
            WorkerGhost.Draw(Robot.Role.Repairman, Pos + new Vector2(GHOST_AT, 0), Band + L_OVER + 2, left: true);
    }

    /// <summary>Switches a lamp on or off. One that is lit anew comes after the others.</summary>
    void Call(int kind, bool on)
    {
        if (on == Lit(kind)) return;
        if (on)
        {
            callX[kind] = LAMP_STEP * calls.Count;
            calls.Add(kind);
        }
        else calls.Remove(kind);
    }

    /// <summary>Whether any robot that could do the work is outdoors. If none is, the lamp blinks SOS.</summary>
    bool Answered(int kind) => kind switch
    {
        FIX_CALL => Blinker.Present(Robot.Role.Repairman),
        DOME_CALL => Blinker.Present(Robot.Role.Builder),
        _ => Comes(Robot.Role.Planter) || Comes(Robot.Role.Waterer) || Comes(Robot.Role.Harvester),
    };

    bool Comes(Robot.Role role) => (!Tree.Lives() || Tree.Needs(role)) && Blinker.Present(role);

    void DrawAlarm()
    {
        float beat = Math.Max(0, Maths.Sin(WorldTime.Now * (Maths.Clamp01(Thirst) * 4.4f + 1.1f)));
        float bright = beat * beat * beat * beat * beat * beat;
        P.Glow(Pos + ALARM_AT, 9 * bright + 4, ALARM.WithAlpha(0.45f * bright + 0.2f), Band + L_OVER);
        P.Rect(Pos + ALARM_AT, new(2, 2), ALARM.WithAlpha(0.65f * bright + 0.35f), Band + L_OVER + 1, unlit: true);
    }
}

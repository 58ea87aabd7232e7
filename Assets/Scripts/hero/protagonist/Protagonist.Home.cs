namespace Tarnwel;

// How a walker passes the base's gate by itself: the second player's as he joins and leaves, the first one's out of the hangar.
public partial class Protagonist
{
    /// <summary>Seconds in which the walker fades away as it goes in through the gate.</summary>
    const float HOME_FADE = 0.8f;

    /// <summary>Share from which a gate counts as open.</summary>
    const float GATE_OPEN = 0.99f;

    /// <summary>Frames per second of stepping on the spot while the gate lets the walker out.</summary>
    internal const float TAP_FPS = 20;

    /// <summary>Frames of one step on the spot.</summary>
    const int TAP_STEP = 16;

    /// <summary>Frame of the stepping from which on the walker is drawn further ahead.</summary>
    const int TAP_SHIFT_FROM = 24;

    /// <summary>True while the walker is on its way home by itself.</summary>
    public bool Homing;

    /// <summary>The base to which the walker goes home; null for none.</summary>
    Hq homeGate;

    /// <summary>The base out of which a joining player's walker comes; null for none.</summary>
    Hq leaveGate;

    /// <summary>The base whose gate the walker keeps open; null for none.</summary>
    Hq openGate;

    /// <summary>How far the walker has gone through the gate, from 0 to 1; −1 before.</summary>
    float homeFade = -1;

    /// <summary>Seconds of stepping on the spot; −1 before.</summary>
    float tapT = -1;
    Sprite[] tapLegs;

    /// <summary>Whether the walker of a player who joins is coming out of the base's gate. A rebuilt one doesn't count.</summary>
    public bool LeavingBase => leaveGate != null;

    public void GoHome(Hq gate)
    {
        Homing = Held = true;
        Candidate = null;
        homeGate = gate;
        homeFade = -1;
        StopAll();
        ShowEmpty();
        AutoTo = gate.Lives() ? gate.X : X;
    }

    /// <summary>Calls the walker back; returns false if it isn't walking home, or is already going through the gate.</summary>
    public bool StopHome()
    {
        if (!Homing || homeFade >= 0) return false;
        Homing = false;
        KeepGateOpen(homeGate, on: false);
        homeGate = null;
        Hold(on: false);
        ShowBody(on: true);
        return true;
    }

    void HomeTick(float dt)
    {
        if (!IsWhole) LoseOnTheWay();
        else if (!homeGate.Lives()) World.I.SecondHome(this, lost: false);
        else if (homeFade >= 0) GoThroughGate(dt);
        else
        {
            AutoTick(dt);
            if (!AutoArrived) return;
            KeepGateOpen(homeGate, on: true);
            // A walker that hadn't wholly faded in yet fades out from there.
            if (homeGate.gate >= GATE_OPEN) homeFade = Maths.Clamp01(1 - appear);
        }
    }

    void LoseOnTheWay()
    {
        var world = World.I;
        world.Explode(Pos, nuke: true);
        world.BlastKill(Pos, Boost.blastRadius);
        WreckFire.Spawn(world, X);
        KeepGateOpen(homeGate, on: false);
        world.SecondHome(this, lost: true);
    }

    void GoThroughGate(float dt)
    {
        Vx = 0;
        rig.Idle(live: true);
        homeFade = Math.Min(1, homeFade + dt / HOME_FADE);
        appear = 1 - Ease.Smooth(homeFade);
        SetOpacity(appear);
        Draw();
        if (homeFade < 1) return;
        KeepGateOpen(homeGate, on: false);
        World.I.SecondHome(this, lost: false);
    }

    /// <summary>Lets the walker come out of the base: it waits unseen until the gate is open.</summary>
    /// <param name="face">Direction in which it looks, −1 or 1.</param>
    public void LeaveBase(Hq gate, int face)
    {
        if (!gate.Lives()) return;
        leaveGate = gate;
        Facing = rig.Facing = Maths.Side(face);
        AimLamp(VisorAt);
        Held = true;
        StopAll();
        tapT = -1;
        appear = 0;
        rig.SnapIdle();
        SetOpacity(0);
    }

    /// <summary>Puts the walker outside the gate at once.</summary>
    public void SkipLeave()
    {
        if (!LeavingBase) return;
        appear = 1;
        SetOpacity(1);
        FinishLeaving();
    }

    /// <summary>Lets the empty walker out of the hangar, through the gate: its pilot has climbed into the titan outside.</summary>
    public void LeaveHangar(Hq gate)
    {
        if (!gate.Lives()) return;
        LeaveMachine(gate.X);
        emergeGate = gate;
        KeepGateOpen(gate, on: true);
    }

    void LeaveTick(float dt)
    {
        Vx = 0;
        BeamOff();
        UpdateBoost(dt, axis: 0, input: false);
        if (dt > 0) StepOut(dt);
        Draw();
    }

    void StepOut(float dt)
    {
        KeepGateOpen(leaveGate, on: true);
        if (tapT < 0)
        {
            if (leaveGate.Lives() && leaveGate.gate < GATE_OPEN) return;
            tapT = 0;
            tapLegs = Tex.Maybe(Drawing.TapLegs);
        }
        Emerge(dt);
        tapT += dt;
        int frame = (int)(tapT * TAP_FPS), frames = Tex.Maybe(Drawing.Tap)?.Length ?? 0;
        if (frame < frames)
        {
            float bob = Drawing.TapDip * Maths.Sin(Maths.PI * (frame % TAP_STEP) / (TAP_STEP - 1));
            rig.Tap(GlassPaint.Frame(Drawing.Tap, frame, glassShown), tapLegs, frame, dy: -Maths.RoundInt(0.9f * bob),
                dx: frame >= TAP_SHIFT_FROM ? Drawing.TapAhead : 0);
            return;
        }
        if (frames > 0) X += Facing * Drawing.TapAhead;
        FinishLeaving();
    }

    /// <summary>Called when the walker has come out of the gate: lets that close, and gives the walker back to the player.</summary>
    void FinishLeaving()
    {
        KeepGateOpen(leaveGate, on: false);
        leaveGate = null;
        tapT = -1;
        rig.SnapIdle();
        Hold(on: false);
    }

    /// <summary>Keeps a gate open for the walker, or lets it close.</summary>
    void KeepGateOpen(Hq gate, bool on)
    {
        openGate = on ? gate : null;
        gate.Alive()?.Receive(this, on);
    }

    /// <summary>Lets the gate shut that is open for the walker. A walker that still needs it asks again.</summary>
    public void LetGateShut() => KeepGateOpen(openGate, on: false);
}

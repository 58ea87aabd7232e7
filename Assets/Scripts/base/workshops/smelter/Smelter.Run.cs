namespace Tarnwel;

// One frame of a run: what happens at the plan's events, and how the machines sound.
public sealed partial class Smelter
{
    /// <summary>Seconds in which the burner lights up, and in which it goes out.</summary>
    const float LIGHT_T = 1.2f, DOUSE_T = 2;

    /// <summary>Pixels per second above which the trolley is heard.</summary>
    const float ROLLING = 5;

    /// <summary>
    /// How far the gate is open, from 0 to 1, when its closing leaves meet and throw sparks; then they latch. The sound
    /// smelt_gate_close slams at the same moment, in /tools/sound/Clips/Smelter.cs.
    /// </summary>
    const float GATE_MEETS = 0.3f;

    /// <summary>Change per frame below which the gate counts as still.</summary>
    const float STILL = 0.0001f;

    static readonly Spray
        //       count lowest  speed   life
        TAP_SPRAY   = new(16, 0.2f,  16, 44, 0.3f, 0.9f),
        SEAM_SPRAY  = new(1,  0.25f, 14, 40, 0.3f, 0.8f),
        LAST_SPRAY  = new(26, 0.15f, 18, 52, 0.4f, 1),
        PRINT_SPRAY = new(3,  0.3f,  10, 26, 0.2f, 0.5f);

    /// <summary>
    /// Values of the previous frame. tPrev: seconds of the run. txPrev: the trolley's x. boomPrev: the boom's angle plus its
    /// extension, which tells whether either changes. gatePrev: how far the gate was open. In a run's first frame tPrev is minus
    /// infinity, so that events at 0 are passed too, and txPrev and boomPrev are NaN, so that nothing counts as moving.
    /// </summary>
    float tPrev, txPrev, boomPrev, gatePrev;
    bool boomMoving;

    /// <summary>The way in which the gate last moved: 1 opening, −1 shutting, 0 if it hasn't moved in this run.</summary>
    int gateDir;

    /// <summary>Whether the run passes this time in this frame.</summary>
    bool Passes(float time) => tPrev < time && time <= t;

    void Step(float dt)
    {
        Burner(dt);
        float trolley = pl.Tel.At(t);
        Vector2 hook = new(trolley, HookAt(t));
        SoundCrane(trolley, dt);
        WatchGate(pl.Gate.At(t));
        foreach (var dip in pl.MinerDips)
            if (t >= dip.T0 && bays[dip.Bay].Stage != BayStage.Gone) MeltStep(dip, hook, dt);
        foreach (var dip in pl.Dips)
            if (Within(t, dip.T0, dip.T2 + DIP_AFTER)) DipPieceStep(dip, hook, dt);
        DripAndSteam(p1, hook, dt);
        DripAndSteam(p2, hook, dt);
        Welding(dt);
        Printing(dt);
        if (Passes(pl.FoldedAt)) Sfx.At("smelt_done", X + MID);
        Particles(dt);
        StepArms(dt);
        lv.Step(dt, fire);
        (tPrev, t) = (t, t + dt);
    }

    void Burner(float dt)
    {
        fire = Ease.Smooth((t - Plan.FireOn) / LIGHT_T) * (1 - Ease.Smooth((t - pl.FireOff) / DOUSE_T));
        if (t > pl.FireOff) CoolBath(dt);
        else lv.HeatWant = t > Plan.FireOn ? 1 : 0;
    }

    void SoundCrane(float trolley, float dt)
    {
        if (Math.Abs(trolley - txPrev) > ROLLING * dt) Sfx.Hold(this, "smelt_trolley", X + trolley);
        foreach (var grab in pl.Grabs)
        {
            if (grab.Kind != Plan.Grasp.Miner) continue;
            if (Passes(grab.T0)) Sfx.At("smelt_head_grab", X + trolley);
            if (Passes(grab.T1)) Sfx.At("smelt_head_click", X + trolley);
        }
        float boom = pl.Boom.At(t) + pl.Ext.At(t);
        // Even the tiniest step counts: one sound lasts through two smooth moves, and is not to begin again between them.
        bool moves = Math.Abs(boom - boomPrev) > 0;
        if (moves && !boomMoving) Sfx.At("smelt_boom", X + MID);
        (txPrev, boomPrev, boomMoving) = (trolley, boom, moves);
    }

    void WatchGate(float open)
    {
        const int SPARKS = 24;
        if (Math.Abs(open - gatePrev) > STILL && Maths.Side(open - gatePrev) != gateDir)
        {
            gateDir = Maths.Side(open - gatePrev);
            Sfx.At(gateDir > 0 ? "smelt_gate_open" : "smelt_gate_close", X + GATE_X);
        }
        for (int i = 0; i < SPARKS && gatePrev > GATE_MEETS && open <= GATE_MEETS; i++)
        {
            int side = i % 2 == 0 ? -1 : 1;
            var v = Maths.Direction(Vary(-0.9f, 1.1f)) * Vary(18, 52);
            Vector2 at = new(side < 0 ? GATE_X : GATE_X + GATE_W, GATE_SEAM + Vary(-10, 10));
            sparks.Add(new(at, new(side * v.X, v.Y + 12), Vary(0.3f, 0.8f)));
        }
        gatePrev = open;
    }

    void Welding(float dt)
    {
        const float SEAM_SPARKS = 24;
        foreach (var tap in pl.Touches)
        {
            if (!Passes(tap.T)) continue;
            Sfx.At("smelt_weld", X + tap.At.X);
            tap.Piece.Welds.Add((tap.At.X - DOCK, tap.T));
            Throw(TAP_SPRAY, tap.At + Vector2.UnitY);
        }
        foreach (var (from, to, piece) in pl.Sweeps)
        {
            if (Passes(to)) Throw(LAST_SPRAY, new(DOCK, piece.Bottom0 + 1));
            if (!Within(t, from, to)) continue;
            Sfx.Hold(this, "smelt_seam", X + DOCK);
            foreach (int arm in Plan.INNER)
            {
                piece.Welds.Add((arms[arm].X - DOCK, t));
                if (Chance(SEAM_SPARKS * dt)) Throw(SEAM_SPRAY, new(arms[arm].X, piece.Bottom0 + 1));
            }
        }
    }

    void Printing(float dt)
    {
        foreach (var print in pl.Prints)
        {
            if (!Within(t, print.T0, print.T1)) continue;
            var (gain, bursts) = print.Solid ? (1, 5) : (0.7f, 2.5f);
            Sfx.Hold(this, "smelt_print", X + DOCK, gain);
            for (int arm = 0; arm < ARMS; arm++)
                if (Prints(arm) && Chance(bursts * dt)) Throw(PRINT_SPRAY, arms[arm]);
        }
    }

    /// <summary>Whether the arm has a row to print and has reached it.</summary>
    bool Prints(int arm) => pl.JobOf(t, arm) is { Kind: PRINT } job && Vector2.Distance(arms[arm], job.Fn(t, arm)) < ON_WORK;
}

namespace Tarnwel;

// The small machinery on the building: the hive's decor, "hd" for short. It moves on unseen, but is painted only while it is seen.
public partial class Hive
{
    /// <summary>Width, height and left edge in pixels of the picture with the small machinery.</summary>
    const int HD_W = 350, HD_H = 162, HD_X0 = -172;

    /// <summary>Pressure in the tank, from 0 to 1: at rest, its goal at work, when the vent opens, and after it has blown.</summary>
    const float PRESSURE_IDLE = 0.3f, PRESSURE_WORK = 0.95f, PRESSURE_BLOWS = 0.93f, PRESSURE_VENTED = 0.55f;

    /// <summary>Size in pixels of the field of smoke around the plinth.</summary>
    const int SMOKE_W = 260, SMOKE_H = 70;

    /// <summary>Number of the tank's pipe as a path for glints; 0 to 2 are the three pipes on the left.</summary>
    const int TANK_PATH = 3;

    /// <summary>Openings in the plinth that let out smoke, and the vent of the tank.</summary>
    static readonly Vector2 HATCH_L = new(-85, 4), GRILL_R = new(80, 4), TANK_VENT = new(159, 46);

    /// <summary>Glints that run along the pipes. Along: pixels. Speed: pixels per second.</summary>
    readonly List<(int Path, float Along, float Speed)> glints = new(32);

    /// <summary>Pulses in the cables. Along: from 0 to 1.</summary>
    readonly List<(int Cable, float Along)> cablePulses = new(16);

    /// <summary>The canvas of the small machinery.</summary>
    DecorCanvas hd;
    HiveBee[] bees;
    WarlordSmoke plinthSmoke;

    /// <summary>The stage in the previous frame.</summary>
    Stage hdStage;

    /// <summary>
    /// Seconds left. readyFlash: of the flash when the rocket's nose is ready. valveSpinL: of the left valve's turning. ventOn:
    /// of the tank's venting.
    /// </summary>
    float readyFlash, valveSpinL, ventOn;

    /// <summary>Seconds until the plinth's next puff of smoke.</summary>
    float puffT;

    /// <summary>From 0 to 1. leverT: how far the lever is pulled. pressure: in the tank. fanW: speed of the fan.</summary>
    float leverT, pressure = PRESSURE_IDLE, fanW;

    /// <summary>Angles of the left and the right valve, in radians.</summary>
    float valveAL, valveAR;

    /// <summary>Pixels by which the fan's blades have moved on.</summary>
    float fanA;

    /// <summary>Whether the hive makes a nose or lifts it out, for which the small machinery works.</summary>
    bool HdWorking => stage is Stage.Atoms or Stage.Print or Stage.Opening;

    void DecorInit()
    {
        hd = new(this, "hive_decor", HD_W, HD_H, HD_X0, O_DECOR);
        bees = [.. HiveBee.NEST.Select((_, i) => new HiveBee(i, sparks))];
        // Hot air over the pump's fan.
        var hazeAt = new SceneObject("hive_haze", Object) { LocalPosition = new(124, 0) };
        HeatHaze.Attach(hazeAt, width: 24, on: () => stage == Stage.Print, strength: static () => 1.1f,
            top: () => Pos.Y + 16)?.Rise = 22;
        DecorTick(dt: 0);
    }

    void DecorTick(float dt)
    {
        if (hdStage != stage) GreetStage();
        readyFlash = Math.Max(0, readyFlash - dt);
        TurnWheels(dt);
        if (stage == Stage.Atoms && (puffT -= dt) <= 0)
        {
            puffT = Vary(0.25f, 0.45f);
            Exhale(2);
        }
        Pressurise(dt);
        RunGlints(dt);
        RunPulses(dt);
        foreach (var bee in bees) bee.Step(dt, HdWorking);
        if (InSight(HD_W / 2, hd)) PaintDecor();
    }

    /// <summary>Starts what the beginning of a stage sets off.</summary>
    void GreetStage()
    {
        hdStage = stage;
        if (stage == Stage.Ready) readyFlash = 0.8f;
        if (stage == Stage.Opening) valveSpinL = 1;
        if (stage != Stage.Atoms) return;
        valveSpinL = 1.5f;
        Exhale(14);
    }

    void TurnWheels(float dt)
    {
        leverT = Maths.Toward(leverT, HdWorking ? 1 : 0, 4 * dt);
        if (valveSpinL > 0) (valveSpinL, valveAL) = (valveSpinL - dt, valveAL + 8 * dt);
        if (stage == Stage.Print) valveAR += 3 * dt;
        fanW = Maths.Toward(fanW, stage == Stage.Print ? 1 : HdWorking ? 0.5f : 0, 0.5f * dt);
        fanA += 14 * fanW * dt;
    }

    /// <summary>Lets the tank's pressure rise until its valve blows, and fall while that is open.</summary>
    void Pressurise(float dt)
    {
        if (ventOn > 0)
        {
            (ventOn, pressure) = (ventOn - dt, Maths.Toward(pressure, PRESSURE_VENTED, 0.6f * dt));
            if (HappensNow(perSecond: 35, dt)) sparks.Vent(TANK_VENT + Vector2.One);
            return;
        }
        pressure = Maths.Toward(pressure, HdWorking ? PRESSURE_WORK : PRESSURE_IDLE, (HdWorking ? 0.06f : 0.2f) * dt);
        if (pressure >= PRESSURE_BLOWS) ventOn = 0.9f;
    }

    void RunGlints(float dt)
    {
        for (int path = 0; path <= TANK_PATH; path++)
        {
            bool flows = path == TANK_PATH ? stage == Stage.Print : HdWorking;
            if (flows && HappensNow(perSecond: 1.6f, dt)) glints.Add((path, 0, Vary(28, 40)));
        }
        for (int i = glints.Count - 1; i >= 0; i--)
        {
            var (path, along, speed) = glints[i];
            if ((along += speed * dt) >= PathLen(path)) glints.RemoveAt(i);
            else glints[i] = (path, along, speed);
        }
    }

    void RunPulses(float dt)
    {
        for (int cable = 0; cable < CABLES.Length; cable++)
            if (HdWorking && HappensNow(perSecond: 1.8f, dt)) cablePulses.Add((cable, 0));
        for (int i = cablePulses.Count - 1; i >= 0; i--)
        {
            var (cable, along) = cablePulses[i];
            if ((along += 0.7f * dt) >= 1) cablePulses.RemoveAt(i);
            else cablePulses[i] = (cable, along);
        }
    }

    /// <summary>Lets n puffs of smoke out of each side of the plinth.</summary>
    void Exhale(int n)
    {
        if (plinthSmoke == null)
        {
            plinthSmoke = new SceneObject("hive_smoke", Object).Add<WarlordSmoke>();
            plinthSmoke.Init(X, 0, SMOKE_W, SMOKE_H, Band + O_DECOR + 1, seed: 23);
            plinthSmoke.Alpha = 0.5f;
        }
        foreach (var from in (ReadOnlySpan<Vector2>)[HATCH_L, GRILL_R])
            for (int i = 0; i < n; i++)
            {
                Vector2 at = from + new Vector2(X + Vary(-3, 3), Vary(0, 2)),
                    v = new(Maths.Side(from.X) * Vary(12, 45), Vary(4, 16));
                plinthSmoke.Add(at, v, life: Vary(1, 1.8f), size: Vary(1.6f, 3), drag: 2.6f, rise: 2, jit: 15, amt: 0.5f);
            }
    }
}

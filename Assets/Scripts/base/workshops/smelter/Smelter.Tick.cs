namespace Tarnwel;

// A frame of the building as a whole.
public sealed partial class Smelter
{
    const float LONGEST_TICK = 0.1f;

    /// <summary>
    /// Seconds before the run's end at which the power goes off; power gained or lost per second of a run, and after it.
    /// </summary>
    const float POWER_OFF = 6, POWER_RUN = 0.8f, POWER_IDLE = 0.25f;

    /// <summary>Heat that the bath loses per second without the burner, down to that of embers.</summary>
    const float COOLING = 0.06f, EMBERS = 0.3f;

    /// <summary>The level of a bath that holds both robots.</summary>
    const float FULL_LEVEL = 33;

    /// <summary>Below this, power and lava are neither heard nor seen.</summary>
    const float FAINT = 0.05f;

    /// <summary>Seconds without work after which everything has come to rest.</summary>
    const float SETTLE_T = 6;

    /// <summary>The burner under the bath, and what drives the instruments; both from 0 to 1.</summary>
    float fire, power;

    /// <summary>Seconds for which the smelter has waited cold, with no robot in its arms.</summary>
    float quietT;
    int frame;

    /// <summary>Whether nothing moves; nothing is stepped or painted then.</summary>
    bool Asleep => quietT > SETTLE_T;
    float Fullness => Math.Min(1, lv.Level / FULL_LEVEL);

    public void Tick(float dt)
    {
        dt = Math.Min(dt, LONGEST_TICK);
        foreach (var bay in bays) BayTick(bay, dt);
        if (stage == Stage.Waiting && bays[0].Stage == BayStage.OnPedestal && bays[1].Stage == BayStage.OnPedestal) Begin();
        bool quiet = !Started && power == 0 && bays[0].Stage != BayStage.Placing && bays[1].Stage != BayStage.Placing;
        quietT = quiet ? quietT + dt : 0;
        if (!Asleep && dt > 0) Work(dt);
        Shine();
        if (stale && InSight) Draw();
    }

    void Work(float dt)
    {
        if (stage == Stage.Pickup) PickTick(dt);
        if (stage == Stage.Running) Run(dt);
        else Idle(dt);
        frame++;
        bool running = stage == Stage.Running;
        power = Maths.Toward(power, running && t < pl.End - POWER_OFF ? 1 : 0, dt * (running ? POWER_RUN : POWER_IDLE));
        Smoke(dt);
        ut.Step(dt, this);
        if (power > FAINT) Sfx.Hold(this, "smelt_burn", X + MID, power);
        if (lv.Liquid > FAINT) Sfx.Hold(this, "smelt_lava", X + MID, lv.Liquid * (0.4f + 0.6f * Fullness));
        stale = true;
    }

    void Begin()
    {
        (stage, t, tPrev) = (Stage.Running, 0, float.NegativeInfinity);
        (gatePrev, gateDir, boomMoving, level0) = (0, 0, false, float.NaN);
        txPrev = boomPrev = float.NaN;
        pl = new(this, [bays[0].H, bays[1].H]);
    }

    void Run(float dt)
    {
        Step(dt);
        if (t < pl.End) return;
        stage = Stage.Done;
        if (World.I.Alive() is { StatsHere: true } w && w.RocketSmelter == this) GameStats.Mark("rocket_engine");
        foreach (var bay in bays) bay.Spent = null;
    }

    void Idle(float dt)
    {
        fire = Maths.Toward(fire, 0, dt);
        if (stage == Stage.Done)
        {
            CoolBath(dt);
            t += dt;
            p1.Cool(t);
            p2.Cool(t);
        }
        lv.Step(dt, fire);
        StepArms(dt);
        Particles(dt);
    }

    void CoolBath(float dt) => lv.Heat = lv.HeatWant = Math.Max(EMBERS, lv.Heat - COOLING * dt);
}

namespace Tarnwel;

// One frame of the building as a whole. lv is the lava bath, pl the run's plan, ut the instruments around the bath.
public sealed partial class Smelter
{
    /// <summary>Seconds; a longer frame counts as this long.</summary>
    const float LONGEST_TICK = 0.1f;

    /// <summary>Seconds before the run's end at which the power goes off.</summary>
    const float POWER_OFF = 6;

    /// <summary>Change of the power per second: during a run, and after it.</summary>
    const float POWER_RUN = 0.8f, POWER_IDLE = 0.25f;

    /// <summary>Heat that the bath loses per second without the burner, and the heat of its embers while an engine waits.</summary>
    const float COOLING = 0.06f, EMBERS = 0.3f;

    /// <summary>Pixels of lava in a bath in which both robots have melted.</summary>
    const float FULL_LEVEL = 33;

    /// <summary>Power, and share of the lava that is liquid, below which neither can be heard or seen.</summary>
    const float FAINT = 0.05f;

    /// <summary>Seconds without work after which nothing moves any more.</summary>
    const float SETTLE_T = 6;

    /// <summary>Beats per second of whatever flickers.</summary>
    const float BEATS = 60;

    /// <summary>
    /// From 0 to 1. fire: heat of the burner, which only the lava feels. power: how strongly the instruments move, the chimneys
    /// smoke and the burning is heard.
    /// </summary>
    float fire, power;

    /// <summary>Seconds for which the smelter has had neither work nor a finished engine.</summary>
    float quietT;

    /// <summary>Seconds for which the smelter has been awake, working or not.</summary>
    float awakeT;

    /// <summary>Number of the current beat, in which flickers stand still.</summary>
    int Beat => Maths.RoundInt(BEATS * awakeT);

    /// <summary>Whether nothing moves; then nothing is stepped or painted.</summary>
    bool Asleep => quietT > SETTLE_T;

    /// <summary>How full the bath is, from 0 to 1.</summary>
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
        awakeT += dt;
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
        pl = new(this, [bays[0].Tall, bays[1].Tall], [bays[0].H, bays[1].H]);
    }

    void Run(float dt)
    {
        Step(dt);
        if (t < pl.End) return;
        stage = Stage.Done;
        NoteFinished();
        foreach (var bay in bays) bay.Spent = null;
    }

    void Idle(float dt)
    {
        fire = Maths.Toward(fire, 0, dt);
        CoolBath(dt);
        if (stage == Stage.Done)
        {
            t += dt;
            p1.Cool(t);
            p2.Cool(t);
        }
        lv.Step(dt, fire);
        StepArms(dt);
        Particles(dt);
    }

    void CoolBath(float dt) => lv.Heat = lv.HeatWant = Math.Max(Started ? EMBERS : 0, lv.Heat - COOLING * dt);
}

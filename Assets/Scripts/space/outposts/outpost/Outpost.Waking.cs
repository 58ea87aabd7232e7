namespace Tarnwel;

// The portal wakes: spikes come out, the sky strikes both horns, and eight bolts open the field step by step.
public partial class Outpost
{
    /// <summary>Pairs of spikes, and bolts that they fire.</summary>
    const int PAIRS = 4, BOLTS = 2 * PAIRS;

    /// <summary>Seconds after the payment at which the first spikes come out, and at which the lamps light up.</summary>
    const float T_SPIKES = 0.45f, T_LAMPS = 3.2f;

    /// <summary>Seconds from one pair of spikes to the next, and in which a pair comes out or goes in.</summary>
    const float PAIR_STEP = 0.32f, PAIR_DUR = 0.55f;

    /// <summary>Seconds in which the lamps light up.</summary>
    const float LAMP_DUR = 0.6f;

    /// <summary>Seconds after the payment at which lightning strikes the first and the second horn.</summary>
    const float T_FIRST_STRIKE = 2.3f, T_SECOND_STRIKE = 3.15f;

    /// <summary>Seconds from the second lightning until an arc begins to grow between the horns.</summary>
    const float ARC_START = 0.05f;

    /// <summary>Seconds in which the arc closes, and of its flash then.</summary>
    const float ARC_GROW = 0.45f, ARC_POP = 0.3f;

    /// <summary>Seconds after the payment at which the first bolt is fired.</summary>
    const float T_BOLT0 = 4.35f;

    /// <summary>Seconds for which a bolt is seen.</summary>
    const float BOLT_LIFE = 0.22f;

    /// <summary>Seconds from a bolt until the field grows, and that it then takes to grow by one step.</summary>
    const float STEP_LAG = 0.03f, STEP_DUR = 0.34f;

    /// <summary>Seconds until the portal counts as open, from STEP_DUR after the last bolt.</summary>
    const float SETTLE = 0.2f;

    /// <summary>Seconds after falling asleep at which the spikes begin to go in, the lamps are out, and all is over.</summary>
    const float DOZE_SPIKES = 0.3f, DOZE_LAMPS = 0.9f, DOZE_END = 1.91f;

    /// <summary>Overshoot of each step of the field, as <see cref="Ease.OutBack"/> counts it: 1.7 is a tenth too far.</summary>
    const float STEP_SWING = 1.1f;

    /// <summary>Which spike fires each bolt: the first PAIRS numbers are on the left, the others on the right.</summary>
    readonly int[] boltOrder = [.. Enumerable.Range(0, BOLTS)];

    /// <summary>Whether lightning has struck the left and the right horn.</summary>
    readonly bool[] skyDone = new bool[2];

    /// <summary>The horn that lightning strikes first: 0 left, 1 right.</summary>
    int hornFirst;

    /// <summary>Seconds since the payment; they stop at T_OPEN, when the portal is open.</summary>
    float wakeT;

    /// <summary>Seconds since the portal fell asleep; −1 when that is over.</summary>
    float dozeT = -1;

    /// <summary>Seconds from one bolt to the next.</summary>
    public static float BoltStep => Math.Max(Cfg.boltPause, 0) + BOLT_LIFE;

    /// <summary>Seconds after the payment at which the portal is open.</summary>
    public static float T_OPEN => BoltTime(BOLTS - 1) + STEP_DUR + SETTLE;

    /// <summary>How far the field is open, 0 to 1 and a little beyond.</summary>
    public float Opened => Now switch { State.Sleep => 0, State.Open => 1, _ => Grow(wakeT) };

    /// <summary>Returns the seconds after the payment at which bolt k is fired.</summary>
    public static float BoltTime(int k) => T_BOLT0 + BoltStep * k;

    /// <summary>Returns the seconds after the payment at which lightning strikes a horn.</summary>
    public float HornHit(int horn) => horn == hornFirst ? T_FIRST_STRIKE : T_SECOND_STRIKE;

    /// <summary>Returns how far the field is open, t seconds after the payment.</summary>
    public static float Grow(float t)
    {
        float open = 0;
        for (int k = 0; k < BOLTS; k++) open += Ease.OutBack((t - BoltTime(k) - STEP_LAG) / STEP_DUR, STEP_SWING) / BOLTS;
        return open;
    }

    public void Wake()
    {
        if (Now != State.Sleep) return;
        (Now, wakeT, hornFirst) = (State.Waking, 0, Dice.Range(0, 2));
        Dice.Shuffle(boltOrder);
        Array.Clear(skyDone);
        Tell("плата внесена, портал просыпается", "просыпается");
    }

    /// <summary>Puts the portal to sleep: the hero has come out of the ground elsewhere, and the fee is spent.</summary>
    public void Sleep()
    {
        Busy = false;
        if (Now == State.Sleep) return;
        (Now, dozeT) = (State.Sleep, 0);
        Sfx.At("outpost_doze", X);
        Tell("портал засыпает", "засыпает");
    }

    void StepWaking(float dt)
    {
        float before = wakeT;
        wakeT += dt;
        for (int horn = 0; horn < skyDone.Length; horn++)
        {
            if (skyDone[horn] || wakeT < HornHit(horn)) continue;
            skyDone[horn] = true;
            Weather.I?.Zap(Pos + HORN_TIP[horn], this);
        }
        for (int pair = 0; pair < PAIRS; pair++) Cue(T_SPIKES + PAIR_STEP * pair, "outpost_spikes", X);
        Cue(T_LAMPS, "outpost_lamps", X);
        for (int k = 0; k < BOLTS; k++)
        {
            Cue(BoltTime(k), "outpost_spike_bolt", SpikeTip(boltOrder[k]).X);
            Cue(BoltTime(k) + STEP_LAG, "outpost_field_step", X);
        }
        Cue(BoltTime(BOLTS - 1) + STEP_LAG + STEP_DUR, "outpost_open_done", X);
        if (wakeT < T_OPEN) return;
        Now = State.Open;
        Tell("портал открыт", "открыт");

        void Cue(float at, string sound, float x)
        {
            if (before < at && at <= wakeT) Sfx.At(sound, x);
        }
    }

    void StepDoze(float dt)
    {
        if (dozeT >= 0 && (dozeT += dt) >= DOZE_END) (dozeT, Collapse) = (-1, 0);
    }

    Vector2 SpikeTip(int spike) => Pos + SPIKE_TIP[spike % PAIRS] * new Vector2(spike < PAIRS ? -1 : 1, 1);
}

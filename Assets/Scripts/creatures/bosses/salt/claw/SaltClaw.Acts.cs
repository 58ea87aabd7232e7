namespace Tarnwel;

// A claw's round: out to the prey, up, down, halfway back, a coil, and out again.
public sealed partial class SaltClaw
{
    /// <summary>Share by which the claw's crawling speed varies up and down.</summary>
    const float CRAWL_VAR = 0.25f;

    /// <summary>Pixels from its place at which the claw has arrived.</summary>
    const float ARRIVED = 1.5f;

    /// <summary>Pixels short of Reach at which the arm snaps to that length.</summary>
    const float SNAP = 2;

    /// <summary>Seconds in which a coiled arm straightens.</summary>
    const float UNCOIL = 0.9f;

    /// <summary>Minimum and maximum time of a coil, as a multiple of the usual time.</summary>
    const float COIL_LO = 0.7f, COIL_HI = 1.3f;

    /// <summary>Minimum and maximum pixels by which a coil waves, and by which it sways.</summary>
    const float WAVE_LO = 2.5f, WAVE_HI = 4.5f, SWAY_LO = 6, SWAY_HI = 13;

    /// <summary>
    /// The den's last order. prey: there is prey to creep to. head: this claw is the next to strike. mayStrike: it may do so now.
    /// </summary>
    bool prey, head, mayStrike;

    /// <summary>Place at which the den wants the claw's tip: pixels behind the den's front edge, like tx.</summary>
    float want;

    /// <summary>Whether this rise has already struck.</summary>
    bool struck;

    /// <summary>Seconds that the claw has lurked right under its prey as the next to strike.</summary>
    float aimed;

    /// <summary>The arm's length in pixels when it began to rise, and when it began to pull back.</summary>
    float full, backFrom;

    /// <summary>How far the arm lies in its coil, 0 to 1.</summary>
    float blend;

    /// <summary>
    /// This round's coil. coilT: seconds that it lasts. waveA, sway: pixels by which the arm waves and sways in it. swing:
    /// seconds since the arm began to pull back, by which it sways.
    /// </summary>
    float coilT, waveA, sway, swing;

    /// <summary>The length in pixels that the arm needs to reach from its root to its tip, under the sand.</summary>
    float Reach => arm.Length(tx, AIM_TOP, arm.Dip);

    /// <summary>Tells the claw where to go. The den calls this in every frame in which the claw isn't in a strike.</summary>
    public void Order(bool hasPrey, float wantX, bool isHead, bool may) =>
        (prey, want, head, mayStrike) = (hasPrey, rock.ToRight(wantX), isHead, may);

    void Begin(Act next) => (act, T, struck) = (next, 0, false);

    protected override void Think(float dt, World w)
    {
        if (!rock.Lives() || !Alive) return;
        T += dt;
        swing += dt;
        switch (act)
        {
            case Act.Rest:
                (s, blend, tx) = (0, 0, SaltArm.Roots[Index].X);
                if (prey) Begin(Act.Out);
                break;
            case Act.Out when prey: Stalk(dt); break;
            case Act.Out: Begin(Act.Home); break;
            case Act.Rise:
                if (!struck && T >= STRIKE_AT * RISE_TIME) Strike(w);
                if (Alive && T >= RISE_TIME + SETTLE_TIME) Begin(Act.Stand);
                break;
            case Act.Stand when T >= B.saltClawStand:
                Begin(Act.Sink);
                fromTop = top;
                Sfx.At("salt_arm_sink", X);
                break;
            case Act.Sink when T >= B.saltClawSink: Withdraw(); break;
            case Act.Back: PullBack(); break;
            case Act.Coil when T >= coilT:
                aimed = 0;
                Begin(prey ? Act.Out : Act.Home);
                break;
            case Act.Home:
                s = Maths.Toward(s, 0, speed * dt);
                if (prey || s <= 0) Begin(prey ? Act.Out : Act.Rest);
                break;
        }
        X = rock.ToWorld(tx);
    }

    void Stalk(float dt)
    {
        float step = speed * (1 + CRAWL_VAR * SaltArm.Wob(1.1f * WorldTime.Now, seed + 5)) * dt;
        tx = Maths.Toward(tx, want, step);
        float reach = Reach;
        s = s < reach - SNAP ? Math.Min(s + step, reach) : reach;
        blend = Math.Max(0, blend - dt / UNCOIL);
        bool placed = head && s >= reach - 0.5f && Math.Abs(want - tx) < ARRIVED;
        aimed = placed ? aimed + dt : 0;
        if (!placed || aimed < B.saltClawWarn || !mayStrike) return;

        (full, fromTop) = (reach, top);
        Begin(Act.Rise);
        rock.ClawStruck(this);
        Sfx.At("salt_arm_strike", X);
        Erupt();
    }

    void Withdraw()
    {
        Begin(Act.Back);
        (backFrom, swing) = (s, 0);
        coilT = Math.Max(B.saltClawCoil, LEAST_TIME) * Dice.Range(COIL_LO, COIL_HI);
        waveA = Dice.Range(WAVE_LO, WAVE_HI);
        sway = Dice.Range(SWAY_LO, SWAY_HI) * (Dice.value < 0.5f ? 1 : -1);
    }

    void PullBack()
    {
        blend = Ease.Smooth(T / Math.Max(B.saltClawBack, LEAST_TIME));
        s = Maths.Lerp(backFrom, full / 2, blend);
        if (T < B.saltClawBack) return;
        blend = 1;
        Begin(Act.Coil);
    }
}

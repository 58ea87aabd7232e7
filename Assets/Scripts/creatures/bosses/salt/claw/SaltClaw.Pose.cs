namespace Tarnwel;

// How a claw holds its arm. Under its prey it bobs faster and faster and feints, so that one can see the blow coming.
public sealed partial class SaltClaw
{
    /// <summary>Pixels by which the tip shoots past its height, bobs while it lurks, and jerks up in a feint.</summary>
    const float OVERSHOOT = 6, THREAT_BOB = 2.5f, FEINT_H = 6;

    /// <summary>Seconds of a feint's way up and down.</summary>
    const float FEINT_UP = 0.09f, FEINT_DOWN = 0.28f;

    /// <summary>Minimum and maximum seconds between two feints, and seconds before the first.</summary>
    const float FEINT_GAP_LO = 0.2f, FEINT_GAP_HI = 0.6f, FEINT_FIRST = 0.3f;

    /// <summary>
    /// How fast the clock of a wobble runs while the claw bobs, what threatening adds to that, and how fast while it waits. One
    /// swing takes some nine seconds of that clock.
    /// </summary>
    const float BOB_HZ = 2.2f, BOB_THREAT_HZ = 2.4f, STIR_HZ = 1.3f;

    /// <summary>Pixels by which the arm's sag breathes, a waiting claw stirs, and a hit one jitters.</summary>
    const float DIP_BREATH = 5, WAIT_STIR = 4, SHAKE = 1.6f;

    /// <summary>How much of a hit's jitter, which begins at 1, fades per second.</summary>
    const float SHAKE_FADE = 6;

    /// <summary>Grains per second around a claw that sinks back.</summary>
    const float SINK_GRAINS = 12;

    /// <summary>Pixels above the ground from which the tip's present move began.</summary>
    float fromTop = AIM_TOP;

    /// <summary>How much the claw threatens, how much the arm waves, and how fresh the last hit is, from 0 to 1.</summary>
    float threat, wave, shake;

    /// <summary>Seconds since the last feint (at first: long ago), and seconds of aiming at which the next may come.</summary>
    float feint = 9, nextFeint;

    /// <summary>Height of this feint, as a share of the greatest.</summary>
    float feintH = 1;

    /// <summary>Whether the claw strikes out of the ground, stands there, or sinks back; not while it only lurks below.</summary>
    bool Up => act is Act.Rise or Act.Stand or Act.Sink;

    protected override void Animate(float dt)
    {
        if (arm == null || !rock.Lives()) return;
        float now = WorldTime.Now;
        if (!Alive)
        {
            StumpTick(dt, now);
            return;
        }
        wave = Maths.Lerp(wave, act is Act.Back or Act.Coil ? 1 : 0, 1.6f * dt);
        Threaten(dt);
        bool reached = act == Act.Out && s >= Reach - 0.5f;
        if (act is Act.Back or Act.Home || act == Act.Out && (!reached || Math.Abs(want - tx) > ARRIVED))
            Sfx.Hold(this, "salt_arm_crawl", X);
        top = TipHeight(now);
        if (act == Act.Sink && top > 0 && SharedRandom.Chance(SINK_GRAINS * dt))
            Grain(X + Vary(-5, 5), new(Vary(-8, 8), Vary(6, 18)), life: 0.3f);
        shake = Maths.Toward(shake, 0, SHAKE_FADE * dt);
        DrawArm(now, Up || reached ? SaltArm.WHOLE : s);
    }

    void Threaten(float dt)
    {
        threat = Maths.Lerp(threat, act == Act.Out && aimed > 0 ? 1 : 0, 3 * dt);
        feint += dt;
        if (threat > 0.5f && feint > FEINT_UP + FEINT_DOWN && aimed > nextFeint)
        {
            (feint, nextFeint) = (0, aimed + FEINT_UP + FEINT_DOWN + Dice.Range(FEINT_GAP_LO, FEINT_GAP_HI));
            feintH = Dice.Range(0.6f, 1);
            Sfx.At("salt_arm_threat", X);
        }
        if (aimed <= 0) nextFeint = FEINT_FIRST;
    }

    float TipHeight(float now)
    {
        switch (act)
        {
            case Act.Sink: return Maths.Lerp(fromTop, AIM_TOP, Ease.Smooth(T / Math.Max(B.saltClawSink, LEAST_TIME)));
            case Act.Stand: return HEIGHT + 0.6f * Maths.Sin(4 * T) + 0.8f * SaltArm.Wob(2.8f * now, seed + 9);
            case Act.Rise:
                // It shoots past its height, and swings about it until it stands still.
                float risen = Ease.OutCubic(T / RISE_TIME), late = T - RISE_TIME;
                float bounce = late <= 0 ? risen : Maths.Exp(-9 * late) * Maths.Cos(26 * late);
                return Maths.Lerp(fromTop, HEIGHT, risen) + OVERSHOOT * bounce;
            default:
                float jerk = feint < FEINT_UP ? Ease.Smooth(feint / FEINT_UP) : 1 - Ease.Smooth((feint - FEINT_UP) / FEINT_DOWN);
                float bob = Maths.Lerp(0.6f, 1, threat) * SaltArm.Wob(now * (BOB_HZ + BOB_THREAT_HZ * threat), seed);
                return AIM_TOP + THREAT_BOB * bob + FEINT_H * jerk * threat * feintH;
        }
    }

    void DrawArm(float now, float length) => arm.Draw(new()
    {
        Tx = tx + (act == Act.Out && !head ? WAIT_STIR * SaltArm.Wob(STIR_HZ * now, seed + 7) : 0),
        Top = top, Kick = Up ? Maths.Clamp01(top / HEIGHT) : 0, Dip = arm.Dip + DIP_BREATH * SaltArm.Wob(now, seed + 3),
        Len = length, Blend = blend, Wave = wave * waveA, Clock = now,
        Sway = sway * Maths.Sin(Maths.PI * Maths.Clamp01(swing / Math.Max(B.saltClawBack + coilT, LEAST_TIME))),
        Flash = shake, Jolt = SHAKE * shake * Maths.Sin(70 * now),
    });
}

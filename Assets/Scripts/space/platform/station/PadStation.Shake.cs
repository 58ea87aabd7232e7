namespace Tarnwel;

// A rocket that blight has befallen is lifted and rattled until the players who flew in it have fallen out.
public sealed partial class PadStation
{
    public enum ShakeStep { Lift, Rattle, Lower }

    /// <summary>Pixels that the rocket is rattled to either side.</summary>
    const float SHAKE_A = 3;

    /// <summary>Seconds: to lift or lower it, for the rattle to come or go, and between two clanks.</summary>
    const float LIFT_TIME = 0.7f, SHAKE_FADE = 0.4f, RATTLE = 0.5f;

    /// <summary>
    /// The rattle is a wave of SHAKE_HZ; on it lies one that is OVERTONE times as fast, with OVERTONE_SHARE of the height.
    /// </summary>
    const float SHAKE_HZ = 7, OVERTONE = 1.7f, OVERTONE_SHARE = 0.35f;

    /// <summary>
    /// Flakes of blight per second; their speed upwards, and to the side for each pixel of shakeDu; and how much their speeds
    /// differ at random. Speeds are in pixels per second.
    /// </summary>
    const float SHAKE_FLAKES = 22, FLAKE_PUSH = 20, FLAKE_SPREAD = 45;

    ShakeStep shakeStep;

    /// <summary>How far the rocket is lifted, and how strong the rattle is, 0 to 1.</summary>
    float liftK, shakeAmp;

    /// <summary>Pixels by which the rocket is off its place to the left.</summary>
    float shakeDu;

    /// <summary>Seconds since the current step began.</summary>
    float shakeT;

    /// <summary>Seconds since the last clank. For how long the rocket has been rattled is RattleTime.</summary>
    float rattleT;

    /// <summary>Number of flakes, with a fraction, that are still to fall.</summary>
    float shedAcc;

    /// <summary>Whether the rattle has been told to die down.</summary>
    bool settle;

    /// <summary>Seconds until the rattle then begins to die down.</summary>
    float settleIn;

    public bool Shaking => mode == Mode.Shake;
    public bool Rattling => Shaking && shakeStep == ShakeStep.Rattle;

    /// <summary>Seconds for which the rocket has been rattled; 0 while it is lifted, lowered or at rest.</summary>
    public float RattleTime => Rattling ? shakeT : 0;

    /// <summary>Begins to lift a rocket, which is then rattled until <see cref="Settle"/> ends that.</summary>
    public void Shake(RocketBody rocket)
    {
        (body, shakeStep, settle) = (rocket, ShakeStep.Lift, false);
        shakeAmp = shakeT = rattleT = shedAcc = 0;
        Enter(Mode.Shake);
    }

    /// <summary>Lets the rattle die down after this number of seconds.</summary>
    public void Settle(float after) => (settle, settleIn) = (true, after);

    void ShakeTick(float dt)
    {
        shakeT += dt;
        if (shakeStep == ShakeStep.Rattle) Rattle(dt);
        else if (shakeStep == ShakeStep.Lift)
        {
            liftK = Ease.Smooth(shakeT / LIFT_TIME);
            if (shakeT >= LIFT_TIME) (shakeStep, shakeT, rattleT) = (ShakeStep.Rattle, 0, RATTLE);
        }
        else
        {
            liftK = 1 - Ease.Smooth(shakeT / LIFT_TIME);
            if (shakeT >= LIFT_TIME) Enter(Mode.Hold);
        }
        if (body != null) PutRocket(new(padX - shakeDu, padTop + SHAKE_LIFT * liftK));
    }

    void Rattle(float dt)
    {
        if (settle) settleIn -= dt;
        bool dying = settle && settleIn <= 0;
        shakeAmp = Maths.Toward(shakeAmp, dying ? 0 : 1, dt / SHAKE_FADE);
        float turn = MathF.Tau * SHAKE_HZ * shakeT;
        shakeDu = (Maths.Sin(turn) + OVERTONE_SHARE * Maths.Sin(OVERTONE * turn + 1)) * SHAKE_A * shakeAmp / (1 + OVERTONE_SHARE);

        rattleT += dt;
        if (shakeAmp > 0.5f && rattleT >= RATTLE)
        {
            rattleT = 0;
            Sfx.At("station_shake", MastX, ArmSoundY(1));
        }
        int flakes = TakeWhole(ref shedAcc, SHAKE_FLAKES * dt * shakeAmp);
        blight?.Shed(flakes, new(-FLAKE_PUSH * shakeDu, FLAKE_PUSH), FLAKE_SPREAD);
        if (dying && shakeAmp <= 0) (shakeDu, shakeT, shakeStep) = (0, 0, ShakeStep.Lower);
    }
}

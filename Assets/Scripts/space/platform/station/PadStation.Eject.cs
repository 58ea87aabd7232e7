namespace Tarnwel;

// The arms swing a sick rocket round the mast and shove it away. It bursts, and they fold again.
public sealed partial class PadStation
{
    /// <summary>Seconds in which the arms swing the rocket round the mast, and in which they shove it away.</summary>
    const float YAW_TIME = 2.4f, PUSH_TIME = 0.8f;

    /// <summary>Seconds in which the empty arms draw back from the shove, and in which they swing back.</summary>
    const float BACK_PUSH = 0.6f, RETURN_YAW = 2;

    /// <summary>Seconds after the start of their return at which the arms fold.</summary>
    const float FOLD_AT = BACK_PUSH + RETURN_YAW;

    /// <summary>Share of the swing in which the rocket is lifted, as in the arms' pictures (InspectionArms.Swung).</summary>
    const float LIFT_SHARE = 0.2f;

    /// <summary>
    /// Frames of the shove: the last that draws back, and the last that holds the rocket. The art tool moves the claws by the
    /// same numbers (InspectionArms.Ahead).
    /// </summary>
    const int PULLED = 5, RELEASE = 9;

    /// <summary>Pixels per second at which the thrown rocket leaves.</summary>
    const float FLY_V = 260;

    /// <summary>The thrown rocket's rise, as a share of its speed.</summary>
    const float FLY_RISE = 0.08f;

    /// <summary>Rate per second at which the thrown rocket slows while it cracks.</summary>
    const float FLY_BRAKE = 5;

    /// <summary>Flakes and sparks per second in the thrown rocket's trail.</summary>
    const float TRAIL_FLAKES = 70, TRAIL_SPARKS = 50;

    /// <summary>Speed of the flakes: a share of the rocket's backwards, and pixels per second upwards and to all sides.</summary>
    const float TRAIL_LAG = 0.15f, TRAIL_RISE = 10, TRAIL_SPREAD = 30;

    /// <summary>Pixels from the rocket's axis to the flank that sparks.</summary>
    const float FLANK = 55.8f;

    /// <summary>Pixels above the rocket's foot between which its flank sparks.</summary>
    const float FLANK_LOW = 20, FLANK_HIGH = 226;

    /// <summary>Pixels from the platform's ends within which no piece of the wreck stays.</summary>
    const float DECK_INSET_L = 33, DECK_INSET_R = 36;

    static readonly Color SPARK_HOT = new(1, 0.92f, 0.7f), SPARK_FIRE = new(1, 0.6f, 0.25f);

    RocketWreck wreck;

    /// <summary>Place of the thrown rocket's foot.</summary>
    Vector2 flyAt;

    /// <summary>Pixels per second of the thrown rocket; 0 until the arms let go.</summary>
    float flyV;

    /// <summary>Seconds for which the thrown rocket has flown.</summary>
    float flyT;

    /// <summary>Numbers of flakes and sparks, with fractions, that the trail still has to shed.</summary>
    float trailFlakes, trailSparks;
    bool shoveHeard, foldHeard;

    /// <summary>Whether the thrown rocket has burst.</summary>
    public bool Gone { get; private set; }

    /// <summary>True while the station throws a rocket off, until the rocket has burst. Nothing reads this so far.</summary>
    public bool Ejecting => mode is Mode.Yaw or Mode.Push or Mode.Fly;

    public void Eject(RocketBody rocket)
    {
        (body, Gone, flyV, flyT, shoveHeard, foldHeard) = (rocket, false, 0, 0, false, false);
        Enter(Mode.Yaw);
        wreck?.Destroy();
        float left = padX - OrbitalPlatform.PAD_X, right = left + OrbitalPlatform.W;
        wreck = new(root, rocket, blight, rocketOrder, padX, padTop, left + DECK_INSET_L, right - DECK_INSET_R);
    }

    int YawFrame() => FrameAt(modeT / YAW_TIME, YAW_N);
    int PushFrame() => FrameAt(modeT / PUSH_TIME, PUSH_N);

    /// <summary>How far outwards, in pixels, the arms have moved the rocket up to this frame of the shove.</summary>
    static float PushDu(int frame) => frame <= PULLED
        ? PULL * Ease.Smooth(frame / (float)PULLED)
        : Maths.Lerp(PULL, SHOVE, Ease.OutCubic((frame - PULLED) / (float)(RELEASE - PULLED)));

    void TurnSound() => Sfx.Hold(root, "station_mast_turn", MastX, y: MastMidY);

    void Yaw()
    {
        TurnSound();
        if (modeT >= YAW_TIME) Enter(Mode.Push);
    }

    void Push()
    {
        if (PushFrame() > PULLED && !shoveHeard)
        {
            shoveHeard = true;
            Sfx.At("station_arm_shove", MastX + MAST_DX / 2, ArmSoundY(arm: 1) + LIFT);
        }
        if (PushFrame() > RELEASE && flyV <= 0 && body != null)
        {
            (flyAt, flyV) = (new(body.X, body.Y), FLY_V);
            wreck?.Crack(FLY_V);
        }
        if (modeT >= PUSH_TIME) Enter(Mode.Fly);
    }

    /// <summary>Moves the rocket with the arms, in the steps of their frames, so that it stays in their claws.</summary>
    void CarryRocket()
    {
        if (body == null) return;
        if (mode == Mode.Yaw)
        {
            float k = YawFrame() / (YAW_N - 1f);
            float x = MastX - MAST_DX * Maths.Cos(MathF.PI * Ease.Smooth(k));
            PutRocket(Maths.Round(x, padTop + LIFT * Ease.Smooth(k / LIFT_SHARE)));
        }
        else if (mode == Mode.Push && flyV <= 0)
            PutRocket(Maths.Round(MastX + MAST_DX + PushDu(PushFrame()), padTop + LIFT));
    }

    void Fly(float dt)
    {
        if (body == null || Gone) return;
        flyT += dt;
        if (wreck is { Cracking: true }) flyV *= Maths.Exp(-FLY_BRAKE * dt);
        flyAt += new Vector2(1, FLY_RISE) * flyV * dt;
        PutRocket(flyAt + (wreck?.Jitter ?? default));

        int flakes = TakeWhole(ref trailFlakes, TRAIL_FLAKES * dt);
        blight?.Shed(flakes, new(-TRAIL_LAG * flyV, TRAIL_RISE), TRAIL_SPREAD);
        for (int n = TakeWhole(ref trailSparks, TRAIL_SPARKS * dt); n > 0; n--)
            Motes.Emit(flyAt + new Vector2(-FLANK, Vary(FLANK_LOW, FLANK_HIGH)), vel: new(-Vary(40, 140), Vary(-30, 30)),
                life: Vary(0.2f, 0.5f), SharedRandom.Chance(0.5f) ? SPARK_HOT : SPARK_FIRE, size: Vary(2, 3.5f), Motes.Look.Fire,
                accel: new(0, -60), drag: 1.2f, order: rocketOrder + O_SPARKS, unlit: true);
    }

    void WreckTick(float dt)
    {
        if (wreck == null) return;
        wreck.Tick(dt);
        if (wreck.Blown && !Gone)
        {
            Gone = true;
            Alarm(false);
            Enter(Mode.Back);
            Log.Info("Станция досмотра: заражённую ракету разорвало");
        }
        if (!wreck.Done) return;
        wreck.Destroy();
        wreck = null;
    }

    void Back()
    {
        if (modeT is >= BACK_PUSH and < FOLD_AT) TurnSound();
        if (modeT >= FOLD_AT && !foldHeard)
        {
            foldHeard = true;
            Sfx.At("station_arm_fold", MastX, ArmSoundY(arm: 1));
        }
        if (modeT < FOLD_AT + GRAB_TIME) return;
        Array.Clear(grabK);
        (mode, body, blight) = (Mode.Folded, null, null);
        Sfx.At("station_after_blast", MastX, MastMidY);
    }
}

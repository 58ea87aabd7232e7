namespace Tarnwel;

// A spare body wakes in its pod, falls to its knees, runs to the locker and puts on the suit.
public sealed partial class PlatformVisit
{
    /// <summary>Seconds before the pod stirs.</summary>
    const float WAKE_WAIT = 1.2f;

    /// <summary>Seconds of the fall out of the pod.</summary>
    const float WAKE_FALL = 0.3f;

    /// <summary>Seconds of each frame of landing, and of each frame of rising.</summary>
    const float WAKE_DOWN = 0.07f, WAKE_RISE = 0.1f;

    /// <summary>Seconds on the knees.</summary>
    const float WAKE_KNEEL = 1.8f;

    /// <summary>Seconds of a breath.</summary>
    const float WAKE_BREATH = 0.9f;

    /// <summary>Seconds of a breath between which the visitor's chest is up.</summary>
    const float INHALE = 0.25f, EXHALE = 0.6f;

    /// <summary>Frames of the kneeling sheet. Those from K_LAND to K_LOW lead down, and up again.</summary>
    const int K_FALL = 0, K_LAND = 1, K_LOW = 3, K_KNEEL = 4, K_BREATH = 5, K_STAND = 6;

    /// <summary>Seconds from the start of the fall until the visitor kneels, and until he begins to rise.</summary>
    const float KNEELS_AT = WAKE_FALL + K_LOW * WAKE_DOWN, RISES_AT = KNEELS_AT + WAKE_KNEEL;

    /// <summary>Seconds from the start of the fall until the visitor stands.</summary>
    const float STANDS_AT = RISES_AT + (K_LOW + 1) * WAKE_RISE;

    /// <summary>Frames per second of getting dressed.</summary>
    const float SUIT_FPS = 12;

    /// <summary>Seconds of getting dressed until the suit leaves the locker: from frame 6 of the sheet he has it.</summary>
    const float SUIT_GRAB = 0.5f;

    /// <summary>Seconds of getting dressed if the sheet is missing.</summary>
    const float SUIT_TIME = 1.8f;

    /// <summary>Pixels between two who queue, and by which the dressed one steps aside.</summary>
    const float QUEUE_BACK = 12, STEP_FWD = 10;

    /// <summary>Seconds in which the close view of a waking visitor draws back.</summary>
    const float WAKE_ZOOM_OUT = 1.6f;

    /// <summary>Number of the pod in which the visitor sleeps or has woken; −1 if he came another way.</summary>
    int wakePod = -1;

    /// <summary>Whether the visitor, once he is dressed, waits until <see cref="Respawn"/> sends him down by shuttle.</summary>
    bool wakeDrop;

    /// <summary>1 while the visitor wakes. Afterwards it fades, and with it the close view.</summary>
    float wakeK;

    /// <summary>Seconds since the pod stirred; negative before.</summary>
    float wakeT = -1;

    /// <summary>The value of wakeT when the visitor touched the floor; NaN before.</summary>
    float landT = float.NaN;

    /// <summary>The visitor's pictures until he puts on the suit.</summary>
    Sprite[] kneelF, runF;

    /// <summary>Whether the visitor has just put on his suit. It stays true until the close view has drawn back.</summary>
    public bool Suited => state == State.Suited || !Waking && wakeK > 0;

    bool Waking => state is >= State.WakeWait and <= State.Suited;
    bool Undressed => state is >= State.WakeWait and <= State.WakeQueue;

    /// <summary>How the visitor goes on from the locker, for the log.</summary>
    string WayOn => wakeDrop ? "вниз челноком" : "сам по платформе";

    void LieInPod(int pod, bool drop)
    {
        lounge = Cryo;
        (lounge.Inside, wakeDrop, wakePod, wakeK) = (true, drop, Math.Clamp(pod, 0, Respawn.BODIES - 1), 1);
        (kneelF, runF) = (Tex.Frames("person_kneel"), Tex.Frames("person_run"));
        (x, y, face) = (lounge.PodX(wakePod), lounge.PodFloor, 1);
        Go(State.WakeWait);
    }

    void TendCryo(float dt)
    {
        if (!Waking) wakeK = Maths.Toward(wakeK, 0, dt / WAKE_ZOOM_OUT);
        // A spare body counts as used as soon as a player gets it, but at first it still sleeps in its pod.
        if (World.I.Lives()) Cryo.SetPods(World.I.UsedBodies - Respawn.SleepingBodies, wakePod, state switch
        {
            State.WakeWait => 0,
            // Never 0, which would mean that the pod hasn't stirred yet.
            State.WakeOpen => Cryo.WakeTime > 0 ? Math.Clamp(stepT / Cryo.WakeTime, 0.001f, 1) : 1,
            _ => 2,   // he has left the pod
        });
        if (wakeT < 0) return;
        wakeT += dt;
        using var view = new World.ViewScope(World.ViewOnly(Cryo.ScopeLayer));
        CryoWake.Draw(Cryo, wakePod, wakeT, landT);
    }

    void WakeUp(float dt)
    {
        switch (state)
        {
            case State.WakeWait when stepT >= WAKE_WAIT:
                wakeT = 0;
                Sfx.At("cryo_wake", x, y);
                Go(State.WakeOpen, "капсула анабиоза — процедуры пробуждения");
                break;
            case State.WakeOpen when stepT >= lounge.WakeTime:
                sr.Enabled = true;
                Go(State.WakeStep);
                break;
            case State.WakeStep: FallOut(); break;
            case State.WakeWalk or State.WakeQueue: GoToLocker(dt); break;
            case State.SuitUp: Dress(); break;
            case State.SuitStep when WalkTo(dt, lounge.LockerX + STEP_FWD, y):
                Go(State.Suited, "в скафандре, шагнул от шкафчика — " + WayOn);
                break;
            case State.Suited when !wakeDrop: Go(State.Dome); break;
        }
    }

    void FallOut()
    {
        y = Maths.Lerp(lounge.PodFloor, lounge.Floor, Ease.InQuad(stepT / WAKE_FALL));
        if (stepT >= WAKE_FALL && float.IsNaN(landT)) landT = wakeT;
        if (stepT >= STANDS_AT) Go(State.WakeWalk);
    }

    /// <param name="t">Seconds since the start of the fall out of the pod.</param>
    static int KneelFrame(float t) => t switch
    {
        < WAKE_FALL => K_FALL,
        < KNEELS_AT => K_LAND + (int)((t - WAKE_FALL) / WAKE_DOWN),
        < RISES_AT => (t - KNEELS_AT) % WAKE_BREATH is > INHALE and < EXHALE ? K_BREATH : K_KNEEL,
        < RISES_AT + K_LOW * WAKE_RISE => K_LOW - (int)((t - RISES_AT) / WAKE_RISE),
        _ => K_STAND,
    };

    /// <summary>Returns where the visitor has to stand, and whether that is at the locker.</summary>
    (float Place, bool AtLocker) LockerTo()
    {
        if (lounge.LockerBy.Lives() && lounge.LockerBy != this) return (lounge.LockerX - QUEUE_BACK, false);
        if (Other is { state: State.WakeWalk or State.WakeQueue } ahead && ahead.x > x) return (ahead.x - QUEUE_BACK, false);
        return (lounge.LockerX, true);
    }

    void GoToLocker(float dt)
    {
        var (place, atLocker) = LockerTo();
        if (state == State.WakeQueue && Math.Abs(place - x) > TOUCH) Go(State.WakeWalk);
        if (state == State.WakeWalk && !WalkTo(dt, place, lounge.Floor, RUN)) return;
        face = 1;
        if (atLocker && lounge.SuitReady)
        {
            lounge.LockerBy = this;
            Go(State.SuitUp, "надевает скафандр");
        }
        else if (state == State.WakeWalk) Go(State.WakeQueue, "ждёт скафандр в очереди");
    }

    void Dress()
    {
        if (stepT >= SUIT_GRAB) lounge.TakeSuit();
        if (stepT < (suitF.Length > 1 ? (suitF.Length - 1) / SUIT_FPS : SUIT_TIME)) return;
        lounge.PrintSuit();
        lounge.LockerBy = null;
        if (Other is { Undressed: true }) Go(State.SuitStep);
        else Go(State.Suited, "в скафандре — " + WayOn);
    }
}

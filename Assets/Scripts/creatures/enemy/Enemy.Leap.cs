namespace Tarnwel;

// The leap with which most creatures strike: up to the target, a blow, and back to where they stood.
public abstract partial class Enemy
{
    enum LeapPhase { None, Fly, Hit, Back }

    /// <summary>What a leap does to the target that it hits. The target is null if the leap had none.</summary>
    protected delegate void Blow(Enemy me, Component target);

    /// <summary>A target that may run away: the leap is aimed ahead of it and can miss.</summary>
    /// <param name="Vx">Its speed in pixels per second; below 0 to the left.</param>
    protected readonly record struct Mark(Entity Target, float Vx)
    {
        /// <summary>World x at which the target was this many seconds ago; NaN once it is gone.</summary>
        public float XBefore(float seconds) => Target.Lives() ? Target.X - Vx * seconds : float.NaN;
    }

    /// <summary>Minimum pixels of a leap.</summary>
    const float LEAST_LEAP = 4;

    /// <summary>Minimum seconds of a leap.</summary>
    const float LEAST_FLIGHT = 0.02f;

    /// <summary>Pixels beyond the length of a leap from which a creature begins to close in.</summary>
    protected const float LEAP_APPROACH = 12;

    /// <summary>Pixels by which the target may be too far for a leap.</summary>
    const float LEAP_SLACK = 0.5f;

    LeapPhase leap;

    /// <summary>Seconds that the leap's phase has lasted.</summary>
    float leapT;

    /// <summary>World x at which the leap starts, at which it meets the target, and to which it springs back.</summary>
    float leapFrom, leapTo, leapLand;

    /// <summary>Pixels above the ground to which the leap has lifted the creature.</summary>
    float leapY;

    /// <summary>Whether a push has replaced the way back from the target.</summary>
    bool leapShoved;

    /// <summary>Pixels from the point where the leap meets the target to the target's middle; below 0 to the left.</summary>
    float leapTouch;
    Blow leapBlow;
    Component leapTarget;
    Mark leapMark;

    /// <summary>The world's time from which the creature may leap again.</summary>
    float leapReadyAt = float.NegativeInfinity;

    /// <summary>Pixels by which the leap raises the picture now.</summary>
    float hopApplied;

    protected static float LeapLen => Math.Max(LEAST_LEAP, Cfg.leapLen);

    protected bool Leaping => leap != LeapPhase.None;

    /// <summary>Whether the creature leaps at its target or strikes it. It then doesn't flee, and a push waits until it is done.</summary>
    protected virtual bool AtTarget => leap is LeapPhase.Fly or LeapPhase.Hit;
    protected bool LeapReady => Now >= leapReadyAt;

    /// <summary>Starts the pause before the next attack. Also called after a blow without a leap.</summary>
    protected void AttackDone() => leapReadyAt = Now + Math.Max(0, Cfg.leapPause);

    protected static Mark MarkOf(Robot robot) => new(robot, robot.Lives() ? robot.Vx : 0);
    protected static Mark MarkOf(PlayerBody body) => new(body, body.Lives() ? body.Vx : 0);

    /// <summary>Closes in on something, leaps at it and waits for the next leap; false when it is out of reach.</summary>
    /// <param name="touch">Pixels from the target's middle at which the bodies meet.</param>
    /// <param name="target">Handed to the blow, which fails when it is gone by then.</param>
    /// <param name="mark">The same target, if it can dodge the leap.</param>
    protected bool LeapAt(float dt, float targetX, float touch, Blow blow, Component target = null, Mark mark = default)
    {
        // Stops the legs. MoveX moves them again if the creature has to close in.
        Rest(dt);
        if (Leaping) return true;
        float far = LeapLen;
        if (Math.Abs(targetX - X) > far + touch + LEAP_APPROACH) return false;
        int dir = targetX < X ? -1 : 1;
        float contact = targetX - dir * touch;
        float gap = dir * (contact - X);
        if (gap > far + LEAP_SLACK)
        {
            float step = Math.Min(gap - far, speed * dt);
            MoveX(dir * step);
            if (gap - step > far + LEAP_SLACK) return true;
        }
        FaceTo(dir);
        if (LeapReady) Leap(contact + Lead(mark), X, blow, target, mark, dir * touch);
        return true;
    }

    protected bool LeapAtWall(float dt, Wall wall, Blow blow) => LeapAt(dt, wall.X, WallStop, blow, wall);

    /// <summary>Returns the pixels that a running target covers until the leap lands; below 0 to the left.</summary>
    float Lead(Mark mark) =>
        Math.Clamp(mark.Vx * (Math.Max(LEAST_FLIGHT, Cfg.leapTime) - frameLeft), -LeapLen, LeapLen);

    /// <summary>Leaps to contactX, strikes there, and springs back to landX.</summary>
    protected void Leap(float contactX, float landX, Blow blow, Component target = null, Mark mark = default, float touch = 0)
    {
        if (Leaping) return;
        leap = LeapPhase.Fly;
        leapShoved = false;
        (leapT, leapFrom, leapTo, leapLand, leapTouch) = (0, X, contactX, landX, touch);
        (leapBlow, leapTarget, leapMark) = (blow, target, mark);
    }

    /// <summary>
    /// Jumps up on the spot and springs back from the target. That only shows a strike: whoever calls this deals the blow.
    /// </summary>
    protected void HopStrike(float targetX)
    {
        float off = targetX - X;
        int to = Math.Abs(off) > 0.5f ? Math.Sign(off) : facing;
        Leap(X, X - to * LeapLen, blow: null);
    }

    void LeapStep(float dt)
    {
        if (!Leaping)
        {
            leapY = 0;
            return;
        }
        leapT += dt;
        if (leap == LeapPhase.Fly) FlyAtIt();
        else if (leap == LeapPhase.Hit) StayAtIt();
        else FallBack();
    }

    void FlyAtIt()
    {
        float time = Math.Max(LEAST_FLIGHT, Cfg.leapTime), k = Maths.Clamp01(leapT / time);
        X = leapFrom + (leapTo - leapFrom) * k;
        leapY = Cfg.leapHigh * Maths.Sin(k * Maths.PI / 2);
        if (k < 1) return;
        (leap, leapT, leapY) = (LeapPhase.Hit, 0, Cfg.leapHigh);
        Strike();
    }

    void StayAtIt()
    {
        leapY = Cfg.leapHigh;
        if (leapT >= Math.Max(0, Cfg.leapHit)) (leap, leapT) = (LeapPhase.Back, 0);
    }

    void FallBack()
    {
        float time = Math.Max(LEAST_FLIGHT, Cfg.leapBackTime), k = Maths.Clamp01(leapT / time);
        if (leapShoved) leapY = (1 - k * k) * Cfg.leapHigh;
        else
        {
            X = leapTo + k * (leapLand - leapTo);
            leapY = Cfg.leapHigh * Maths.Sin((1 - k) * Maths.PI / 2);
        }
        if (k < 1) return;
        leap = LeapPhase.None;
        leapY = 0;
        AttackDone();
    }

    void Strike()
    {
        var (blow, target, mark) = (leapBlow, leapTarget, leapMark);
        (leapBlow, leapTarget, leapMark) = (null, null, default);
        // Where the pictures don't tell, the distance decides.
        bool lands = NoseTouch(mark.Target, at: Pos + new Vector2(mark.Vx * frameLeft, leapY)) ?? !Dodged(mark);
        if (!lands)
        {
            StrikePose();
            Sfx.At("claw_miss", X);
        }
        else if (target == null || target.Lives() && target is not Wall { Level: < 1 }) blow?.Invoke(this, target);
    }

    /// <summary>Whether the target got away: it ran on, or back under the leap and out behind it.</summary>
    bool Dodged(Mark mark)
    {
        if (mark.Target == null) return false;
        float x = mark.XBefore(frameLeft);
        if (float.IsNaN(x)) return true;
        float past = x - leapTouch - X;
        if (leapTouch < 0) past = -past;
        return past > Math.Max(0, Cfg.leapDodge) || past < -2 * Math.Abs(leapTouch);
    }

    // Lifts the creature by the height of its leap, for drawing only. UnHop takes that back before the next frame.
    void HopStep()
    {
        if (leapY <= 0) return;
        hopApplied = leapY;
        Y += leapY;
    }

    void UnHop()
    {
        if (hopApplied == 0) return;
        Y -= hopApplied;
        hopApplied = 0;
    }
}

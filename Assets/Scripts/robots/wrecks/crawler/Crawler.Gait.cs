namespace Tarnwel;

// How a wreck crawls. In each stride its hand reaches out while its body leans back; then the hand grips the ground and pulls the
// body along.
public partial class Crawler
{
    /// <summary>Number of the arm's frames in which it reaches out, and of those after them, in which it pulls.</summary>
    const int ARM_REACH_FRAMES = 8, ARM_PULL_FRAMES = 8;

    /// <summary>Maximum pixels by which the arm's picture is moved, forwards or back, to keep the hand in place.</summary>
    const float ARM_SLIP = 2;

    /// <summary>Pixels by which the body leans back when the hand has reached out.</summary>
    const float WIND_BACK = 1.5f;

    /// <summary>Share of a stride in which the hand reaches out. In the rest it pulls.</summary>
    const float REACH_PART = 0.42f;

    /// <summary>Share of the stride's length by which the body is pulled too far, before it slides back.</summary>
    const float PULL_OVERSHOOT = 0.06f;

    /// <summary>Progress of a stride that has just begun; 0 would mean that there is none.</summary>
    const float JUST_BEGUN = 0.0001f;

    /// <summary>Shortest and longest stride in seconds.</summary>
    const float CYCLE_MIN = 0.4f, CYCLE_MAX = 5;

    /// <summary>Returns the seconds that a stride takes. Step is its length in pixels.</summary>
    static float StrideTime(Kind kind) => Math.Clamp(kind.Step / Math.Max(Cfg.crawlerSpeed, 1), CYCLE_MIN, CYCLE_MAX);

    /// <summary>Returns a random number of seconds for the rest before the next stride.</summary>
    static float NextPause() => Spread(Cfg.crawlerPause, Cfg.crawlerPauseSpread, least: 0);

    /// <summary>
    /// Returns the pose at a moment of a stride, in pixels forwards. Along and Hand: places of body and hand, counted from where
    /// the body was when the stride began. Shift: how far the body's picture leans, negative backwards.
    /// </summary>
    /// <param name="u">Progress of the stride, from 0 to 1.</param>
    /// <param name="handFrom">Pixels that the hand is ahead of the body when the stride begins.</param>
    /// <param name="strideLen">Pixels that the body moves in the stride.</param>
    /// <param name="handRest">Pixels that the hand is ahead of the body when the stride ends.</param>
    static (float Along, float Hand, float Shift) StridePose(float u, float handFrom, float strideLen, float handRest)
    {
        // Share of the pull after which the body no longer leans.
        const float STRAIGHT_AT = 0.3f;
        // The place where the hand grips the ground. It stays there during the pull.
        float grip = strideLen + handRest;
        if (u < REACH_PART)
        {
            float reach = Ease.Smooth(u / REACH_PART);
            return (0, Maths.Lerp(handFrom, grip, reach), -WIND_BACK * reach);
        }
        float pull = (u - REACH_PART) / (1 - REACH_PART);
        return (HaulCurve(pull) * strideLen, grip, -WIND_BACK * (1 - Ease.Smooth(pull / STRAIGHT_AT)));
    }

    /// <summary>Returns how far the body has come at a share of the pull, as a share of the stride's length.</summary>
    static float HaulCurve(float pull)
    {
        // Share of the pull at which the body is farthest ahead.
        const float FARTHEST_AT = 0.8f;
        if (pull < FARTHEST_AT) return Ease.Smooth(pull / FARTHEST_AT) * (1 + PULL_OVERSHOOT);
        return 1 + PULL_OVERSHOOT * (1 - Ease.Smooth((pull - FARTHEST_AT) / (1 - FARTHEST_AT)));
    }

    /// <summary>
    /// Returns the arm's frame, and the pixels by which that is moved forwards so that the hand doesn't slide between two frames.
    /// </summary>
    /// <param name="u">Progress of the stride; 0 between two strides, when the arm looks as at a pull's end.</param>
    /// <param name="ahead">Pixels that the hand is ahead of the shoulder now.</param>
    /// <param name="pullFrom">Pixels that the hand is ahead of the shoulder when a pull starts.</param>
    /// <param name="pullTo">Pixels that the hand is ahead of the shoulder when a pull ends.</param>
    static (int Frame, float Slip) ArmFrame(float u, float ahead, float pullFrom, float pullTo)
    {
        if (u is > 0 and < REACH_PART) return (Maths.RoundInt(u / REACH_PART * (ARM_REACH_FRAMES - 1)), 0);
        // The frame depends on where the hand is, not on u: each one shows the hand this many pixels nearer to the shoulder.
        float perFrame = (pullFrom - pullTo) / (ARM_PULL_FRAMES - 1);
        int pulled = Math.Clamp(Maths.RoundInt((pullFrom - ahead) / perFrame), 0, ARM_PULL_FRAMES - 1);
        float drawnAhead = pullFrom - perFrame * pulled;
        return (ARM_REACH_FRAMES + pulled, Math.Clamp(ahead - drawnAhead, -ARM_SLIP, ARM_SLIP));
    }

    /// <summary>Returns the arm's picture and its place, relative to the body's foot: the middle of its lower edge.</summary>
    /// <param name="hand">Pixels that the hand is ahead of the body's foot.</param>
    /// <param name="shift">Pixels by which the body's picture leans forwards; negative backwards.</param>
    static (Sprite Arm, Vector2 At) ArmPose(Kind kind, Sprite[] frames, float u, float hand, float shift)
    {
        var shoulder = kind.Shoulder + new Vector2(shift, 0);
        var (frame, slip) = ArmFrame(u, hand - shoulder.X, kind.PullFrom, kind.PullTo);
        var sprite = frames[Math.Min(frame, frames.Length - 1)];
        // A sprite is placed by the middle of its lower edge. ArmPivot, the shoulder in it, counts from its lower left corner.
        float middle = sprite.Rect.W / 2f;
        return (sprite, shoulder + new Vector2(slip + middle, 0) - kind.ArmPivot);
    }
}

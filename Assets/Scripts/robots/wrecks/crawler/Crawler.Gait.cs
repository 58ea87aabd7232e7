namespace Tarnwel;

// How a wreck crawls in one jerk: the hand reaches out while the body leans back, grips the ground, and pulls the body after it.
public partial class Crawler
{
    /// <summary>Frames of the arm that reach out, and that pull.</summary>
    const int ARM_REACH_FRAMES = 8, ARM_PULL_FRAMES = 8;

    /// <summary>Pixels that the shoulder may slide to keep the hand in place.</summary>
    const float ARM_SLIP = 2;

    /// <summary>Pixels that the body leans back.</summary>
    const float WIND_BACK = 1.5f;

    /// <summary>Share of a jerk in which the hand reaches out.</summary>
    const float REACH_PART = 0.42f;

    /// <summary>Share of the jerk's length by which the body first comes too far.</summary>
    const float PULL_OVERSHOOT = 0.06f;

    /// <summary>Progress of a jerk that has just begun; 0 would mean that there is none.</summary>
    const float JUST_BEGUN = 0.0001f;

    /// <summary>Shortest and longest jerk in seconds.</summary>
    const float CYCLE_MIN = 0.4f, CYCLE_MAX = 5;

    static float StrideTime(Kind kind) => Math.Clamp(kind.Step / Math.Max(Cfg.crawlerSpeed, 1), CYCLE_MIN, CYCLE_MAX);
    static float NextPause() => Spread(Cfg.crawlerPause, Cfg.crawlerPauseSpread, least: 0);

    /// <summary>
    /// Returns the pose at progress u of a jerk, in pixels forwards. Along and Hand: places of body and hand, counted from where the
    /// body was when the jerk began. Shift: how far the body's picture leans, negative backwards.
    /// </summary>
    /// <param name="handFrom">Where the hand was when the jerk began, forwards from the body.</param>
    /// <param name="handRest">How far the hand is ahead of the body when the jerk ends.</param>
    static (float Along, float Hand, float Shift) StridePose(float u, float handFrom, float strideLen, float handRest)
    {
        float grip = strideLen + handRest;
        if (u < REACH_PART)
        {
            float reach = Ease.Smooth(u / REACH_PART);
            return (0, Maths.Lerp(handFrom, grip, reach), -WIND_BACK * reach);
        }
        float pull = (u - REACH_PART) / (1 - REACH_PART);
        return (HaulCurve(pull) * strideLen, grip, -WIND_BACK * (1 - Ease.Smooth(pull / 0.3f)));
    }

    /// <summary>Returns how far the body has come at a share of the pull, as a share of the jerk's length.</summary>
    static float HaulCurve(float pull)
    {
        const float FARTHEST_AT = 0.8f;
        if (pull < FARTHEST_AT) return Ease.Smooth(pull / FARTHEST_AT) * (1 + PULL_OVERSHOOT);
        return 1 + PULL_OVERSHOOT * (1 - Ease.Smooth((pull - FARTHEST_AT) / (1 - FARTHEST_AT)));
    }

    /// <summary>
    /// Returns the arm's frame, and the pixels by which the arm is moved forwards so that its hand keeps its place between two frames.
    /// </summary>
    /// <param name="u">Progress of the jerk; 0 between two jerks, when the arm looks as at a pull's end.</param>
    /// <param name="ahead">Pixels that the hand is ahead of the shoulder now.</param>
    /// <param name="pullFrom">Pixels that it is ahead when a pull starts.</param>
    /// <param name="pullTo">Pixels that it is ahead when a pull ends.</param>
    static (int Frame, float Slip) ArmFrame(float u, float ahead, float pullFrom, float pullTo)
    {
        if (u is > 0 and < REACH_PART) return (Maths.RoundInt(u / REACH_PART * (ARM_REACH_FRAMES - 1)), 0);
        float step = (pullFrom - pullTo) / (ARM_PULL_FRAMES - 1);
        int pulled = Math.Clamp(Maths.RoundInt((pullFrom - ahead) / step), 0, ARM_PULL_FRAMES - 1);
        return (ARM_REACH_FRAMES + pulled, Math.Clamp(ahead - (pullFrom - step * pulled), -ARM_SLIP, ARM_SLIP));
    }

    /// <summary>Returns the arm's picture and its place, relative to the body's foot.</summary>
    /// <param name="hand">Pixels that the hand is ahead of the body's foot.</param>
    /// <param name="shift">Pixels by which the body's picture leans forwards.</param>
    static (Sprite Arm, Vector2 At) ArmPose(Kind kind, Sprite[] frames, float u, float hand, float shift)
    {
        var shoulder = kind.Shoulder + new Vector2(shift, 0);
        var (frame, slip) = ArmFrame(u, hand - shoulder.X, kind.PullFrom, kind.PullTo);
        var sprite = frames[Math.Min(frame, frames.Length - 1)];
        return (sprite, shoulder + new Vector2(slip + sprite.Rect.W / 2f, 0) - kind.ArmPivot);
    }
}

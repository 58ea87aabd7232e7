namespace Tarnwel;

// How the picture of a machine comes together in each frame. Each step may put another drawing in the place of an earlier one's.
public sealed partial class Rig
{
    /// <summary>Frames per second of a body's loop, and of an idle body's stretch.</summary>
    const float LOOP_FPS = 8;

    /// <summary>Frames per second at which a tank's water slops on a moving chassis that has no frames of a walk.</summary>
    const float SLOSH_FPS = 6;

    /// <summary>The body's drawing that is chosen for this frame.</summary>
    Sprite bodyFrame;

    /// <param name="frame">number of the chassis' frame</param>
    /// <param name="phase">number of the body's pose</param>
    void Compose(int frame, int phase)
    {
        float now = composedAt = Clock;
        PickChassis(frame);
        Phase = Math.Clamp(phase, 0, PHASE_PUSH);
        bodyFrame = PhaseFrame;

        int worked = WorkOrRetract(now);
        if (worked >= 0) bodyFrame = bodyWork[worked];
        else PickMovedBody(frame, now);

        float fold = Folding(now);
        bool folds = idling ? fold < 1 : moving && fold > 0;
        if (parks) chassisFrame = ParkingFrame(now);
        else if (chassisFold != null && folds && !StillChassis) chassisFrame = FrameAt(chassisFold, fold);
        headFrame = headStill;
        lookPose = 0;
        if (idling && fold >= 1) IdleAround(now);
        if (moving) HurryBack(now);
        if (unfoldT > 0 && bodyIdle != null && worked < 0)
            bodyFrame = IdleFrame(Math.Clamp(Maths.RoundInt(unfoldT), 0, IdleRows - 1), now);
        if (ForceLook >= 0 && headLook != null && ForceLook < headLook.Length) Look(ForceLook);
        if (worked >= 0 && workHead) headFrame = null;

        HoverAlong(now);
        float bob = Sway(frame);
        if (bodyStow != null && Stow > 0) bodyFrame = FrameAt(bodyStow, Stow);
        ApplyTurn(TurnStep(now));
        body.Sprite = bodyFrame;
        Lift(bob + hoverBody);
        Flip();
    }

    Sprite PhaseFrame => bodyFrames.Length == 0 ? null : bodyFrames[Math.Min(Phase, bodyFrames.Length - 1)];

    void PickChassis(int frame)
    {
        Step = Math.Clamp(frame, 0, Math.Max(chassisFrames.Length - 1, 0));
        chassisFrame = chassisFrames.Length == 0 ? null : chassisFrames[Step];
        if (chassisStand != null && !moving && !braced && !StillChassis) chassisFrame = chassisStand[0];
        if (chassisWork != null && braced && !freezeRoll) chassisFrame = chassisWork[0];
    }

    /// <summary>
    /// Picks the drawing of a body that has no frame of work to show: its tank slops as it walks, its tool spins as it works, or
    /// its loop plays.
    /// </summary>
    void PickMovedBody(int frame, float now)
    {
        if (bodySlosh != null && moving && !spinning) bodyFrame = bodySlosh[SloshPhase(frame, now) % bodySlosh.Length];
        else if (spinning)
        {
            // Four frames of the spinning tool for each pose.
            if (bodySpin != null && bodySpin.Length >= 4 * bodyFrames.Length) bodyFrame = bodySpin[(int)spinT % 4 + 4 * Phase];
        }
        else if (bodyLoop != null)
        {
            int i = LoopTick(now) % bodyLoop.Length, quarter = bodyLoopWalk == null ? 0 : WalkPhase(frame);
            bool walked = quarter >= 1 && bodyLoopWalk.Length >= bodyLoop.Length * (quarter + 1);
            bodyFrame = walked ? bodyLoopWalk[i + quarter * bodyLoop.Length] : bodyLoop[i];
        }
    }

    int LoopTick(float now) => (int)((now + idlePhase) * LOOP_FPS);

    /// <summary>Sets hipX, and returns how many pixels body and head go up with the step.</summary>
    float Sway(int frame)
    {
        hipX = 0;
        if (hips == null) return WalkBob(frame);
        var hip = Step < hips.Length && frame < WalkFrames ? hips[Step] : default;
        hipX = hip.X;
        return hip.Y;
    }

    bool BobsByDistance => BobEvery > 0 && StridePx > 0;

    /// <summary>Returns how many times this many pixels have been walked, modulo "count".</summary>
    int Walked(float pixels, int count) => Maths.Repeat(Maths.FloorInt(StridePx * walkT / WalkCycle / pixels), count);

    /// <summary>Returns the pixels by which the body bobs: 1 in the second half of each bob, else 0.</summary>
    int WalkBob(int frame)
    {
        if (chassisFrames.Length == 0 || chassisFrames.Length >= 2 && frame >= WalkFrames || freezeRoll && !moving) return 0;
        if (BobsByDistance) return moving ? Walked(BobEvery / 2, 2) : 0;
        return frame * 4 / WalkCycle % 2;
    }

    /// <summary>Returns the quarter of a bob that the walk has got to, from 0 to 3.</summary>
    int WalkPhase(int frame)
    {
        if (chassisFrames.Length == 0 || frame >= WalkFrames || parks && !moving) return 0;
        if (BobsByDistance) return moving ? Walked(BobEvery / 4, 4) : 0;
        return frame * 8 / WalkCycle % 4;
    }

    int SloshPhase(int frame, float now) =>
        chassisFrames.Length > 1 || BobsByDistance ? WalkPhase(frame) : (int)(now * SLOSH_FPS) % 4;
}

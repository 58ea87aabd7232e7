namespace Tarnwel;

// What the claw does at each moment of a job.
public partial class FactoryArm
{
    /// <summary>
    /// X of the claw, counted from the wall to the right: at rest, and where it lets go of a chunk. The belt's plates lie to the
    /// left, so theirs is negative.
    /// </summary>
    const float REST = 16, INSIDE = 22;

    /// <summary>
    /// Heights of the boom, in pixels above the belt's foot: at rest, with a chunk, and while the claw grabs, scrapes the plate,
    /// and feels about.
    /// </summary>
    const float AX_TOP = 62, AX_CARRY = 60, AX_GRAB = 50, AX_SCRAPE = 51, AX_FEEL = 57;

    /// <summary>
    /// Frames of the claw. It closes from OPEN over REST to GRIP, and from EMPTY0 to EMPTY if it catches nothing. SCRAPE, FEEL
    /// and SAD are the first of two frames each.
    /// </summary>
    const int F_OPEN = 0, F_REST = 3, F_GRIP = 5, F_EMPTY0 = 6, F_EMPTY = 9, F_SCRAPE = 10, F_FEEL = 12, F_SAD = 14;

    /// <summary>Seconds of the claw's way out to a plate: for each pixel, and in addition for its start and stop.</summary>
    const float REACH_PER_PIXEL = 0.006f, REACH_LEAST = 0.9f;

    /// <summary>Time of the way out to an empty plate, as a share of the usual one.</summary>
    const float SEARCH_REACH = 0.7f;

    /// <summary>Seconds for which the claw scrapes an empty plate, and the strokes that it makes.</summary>
    const float SCRAPE_TIME = 0.8f;
    const int SCRAPE_STROKES = 3;

    /// <summary>Seconds of a search's other steps, in their order.</summary>
    const float S_LOWER = 0.4f, S_LIFT = 0.3f, S_FEEL = 1, S_GRASP = 0.35f, S_PAUSE = 0.3f, S_DROOP = 0.4f, S_LEAVE = 1.8f;

    /// <summary>
    /// A pose of the arm. X: the claw's x from the wall. Axis: the boom's height. Claw: the claw's frame. Sag1, Sag2: pixels by
    /// which the second and the last link hang down.
    /// </summary>
    record struct Pose(float X, float Axis, int Claw, int Sag1 = 0, int Sag2 = 0)
    {
        public static readonly Pose Rest = new(REST, AX_TOP, F_REST);
    }

    /// <summary>Seconds of the claw's way out to the plate, and of its way back from a grab.</summary>
    float Reach => REACH_PER_PIXEL * Math.Abs(REST - target) + REACH_LEAST;

    /// <summary>
    /// Whether s, the seconds since a step began, lie within its length. If not, s is changed to the seconds since the next step
    /// began.
    /// </summary>
    static bool Within(ref float s, float length)
    {
        if (s < length) return true;
        s -= length;
        return false;
    }

    /// <summary>
    /// Does what is due of fetching a chunk: takes it off the plate, sets the arm's pose, and in the end hands the chunk in. False
    /// once the job is done.
    /// </summary>
    bool GrabStep(ref Pose pose)
    {
        // Seconds of the steps, beside the way out and back.
        const float WAIT = 0.2f, LOWER = 0.7f, CLOSE = 0.5f, LIFT = 0.7f, ARRIVED = 0.1f;

        // Frames per second of the closing claw.
        const int CLOSE_FPS = 12;
        float s = t;
        if (Within(ref s, WAIT)) return true;
        if (Within(ref s, Reach))
        {
            GoOut(ref pose, s / Reach);
            return true;
        }
        pose.X = target;
        if (Within(ref s, LOWER))
        {
            (pose.Claw, pose.Axis) = (F_OPEN, AX_TOP - (AX_TOP - AX_GRAB) * Ease.Smooth(s / LOWER));
            return true;
        }
        if (Within(ref s, CLOSE))
        {
            (pose.Claw, pose.Axis) = (Math.Min((int)(CLOSE_FPS * s), F_GRIP), AX_GRAB);
            return true;
        }
        if (!gripped && !missed) Close();
        pose.Claw = gripped ? F_GRIP : F_EMPTY;
        if (Within(ref s, LIFT))
        {
            pose.Axis = AX_GRAB + (AX_CARRY - AX_GRAB) * Lifted(s / LIFT);
            return true;
        }
        if (Within(ref s, Reach + ARRIVED))
        {
            pose.Axis = AX_CARRY;
            pose.X = Maths.Lerp(target, INSIDE, Ease.Smooth(s / Reach));
            Cue(2, "arm_move", pose.X);
            return true;
        }
        if (gripped) belt.Delivered();
        gripped = false;
        return false;
    }

    /// <summary>Moves the claw out to the plate. k: share of the time for the way out.</summary>
    void GoOut(ref Pose pose, float k)
    {
        float e = Ease.Smooth(k);
        pose.X = Maths.Lerp(REST, target, e);
        pose.Claw = F_REST - Math.Min((int)((F_REST + 1) * e), F_REST);
        Cue(1, "arm_move", pose.X);
    }

    /// <summary>Closes the claw on the plate, from which the chunk may have gone meanwhile.</summary>
    void Close()
    {
        gripped = belt.Lift(slot);
        missed = !gripped;
        if (gripped) Sfx.At("arm_grab", Object.Position.X + BELT_LENGTH + target);
    }

    /// <summary>Returns how far the claw is lifted after a share k of the time for it: all the way after two fifths.</summary>
    static float Lifted(float k) => Maths.Clamp01((k - 1) * (k - 1) * (2.4f * (k - 1) + 1.4f) + 1);

    /// <summary>Sets the pose of an arm that reaches for an empty plate; false once the job is done.</summary>
    bool SearchStep(ref Pose pose)
    {
        const float WAIT = 0.1f;
        float s = t, reach = SEARCH_REACH * Reach;
        if (Within(ref s, WAIT)) return true;
        if (Within(ref s, reach))
        {
            GoOut(ref pose, s / reach);
            return true;
        }
        pose.X = target;
        if (Within(ref s, S_LOWER))
        {
            float e = Ease.Smooth(s / S_LOWER);
            (pose.Claw, pose.Axis) = (e < 0.6f ? F_OPEN : F_SCRAPE, AX_TOP - (AX_TOP - AX_SCRAPE) * e);
            return true;
        }
        if (Within(ref s, SCRAPE_TIME))
        {
            Scrape(ref pose, 2 * Maths.PI * SCRAPE_STROKES * s / SCRAPE_TIME);
            return true;
        }
        if (Within(ref s, S_LIFT))
        {
            (pose.Claw, pose.Axis) = (F_FEEL, AX_SCRAPE + (AX_FEEL - AX_SCRAPE) * Ease.Smooth(s / S_LIFT));
            return true;
        }
        return FindNothing(ref pose, s);
    }

    /// <param name="a">Phase of the strokes in radians.</param>
    void Scrape(ref Pose pose, float a)
    {
        pose.X = target + 5 * Maths.Sin(a);
        (pose.Claw, pose.Axis) = (Maths.Cos(a) > 0 ? F_SCRAPE : F_SCRAPE + 1, AX_SCRAPE);
        Cue(2, "arm_scrape", pose.X);
        DrawSparks(Maths.Round(pose.X));
    }

    /// <summary>
    /// Lets the arm find nothing: it feels about, grasps the air, hangs its claw and goes home. False once the job is done.
    /// </summary>
    /// <param name="s">Seconds since the claw began to feel about.</param>
    bool FindNothing(ref Pose pose, float s)
    {
        // Seconds in which the boom rises by a pixel on the way home.
        const float RISE_TIME = 0.9f;
        pose.Axis = AX_FEEL;
        if (Within(ref s, S_FEEL))
        {
            float turn = Maths.PI * s;
            pose.X = target + 2.5f * Maths.Sin(4 * turn);
            pose.Axis += Maths.Round(Maths.Sin(2 * turn));
            pose.Claw = F_FEEL + Math.Min((int)(6 * s), 5) % 2;
            return true;
        }
        if (Within(ref s, S_GRASP))
        {
            pose.Claw = Math.Min(F_EMPTY0 + (int)(4 * s / S_GRASP), F_EMPTY);
            return true;
        }
        pose.Claw = F_EMPTY;
        if (Within(ref s, S_PAUSE)) return true;
        if (Within(ref s, S_DROOP))
        {
            float e = Ease.Smooth(s / S_DROOP);
            pose.Claw = e < 0.5f ? F_SAD : F_SAD + 1;
            (pose.Sag1, pose.Sag2) = (Maths.RoundInt(e), Maths.RoundInt(2 * e));
            Cue(3, "arm_dismay", pose.X);
            return true;
        }
        if (!Within(ref s, S_LEAVE)) return false;
        float k = s / S_LEAVE;
        float home = Maths.Clamp01(0.6f * k * k + 0.4f * Ease.Smooth(k));
        pose = new(Maths.Lerp(target, REST, home), AX_FEEL + Ease.Smooth(s / RISE_TIME), F_SAD + 1, Sag1: 1, Sag2: 2);
        Cue(4, "arm_sigh", pose.X);
        return true;
    }
}

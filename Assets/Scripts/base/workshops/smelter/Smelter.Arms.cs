namespace Tarnwel;

// The four arms of the yard and the four fingers of the hook. A spring pulls each tip toward its target.
public sealed partial class Smelter
{
    /// <summary>
    /// A spring that doesn't overshoot. W: stiffness, in radians per second. VMax: pixels per second at most. AMax: greatest
    /// acceleration.
    /// </summary>
    readonly record struct SpringSettings(float W, float VMax, float AMax);

    /// <summary>Arms in the yard; the hook has as many fingers.</summary>
    const int ARMS = 4;

    /// <summary>Length in pixels of each of an arm's two links, unless the tip is so far away that they stretch.</summary>
    const int LINK = 16;

    /// <summary>Minimum height of an elbow, in pixels above the ground.</summary>
    const int LOWEST_ELBOW = 15;

    /// <summary>
    /// Minimum length of an arm's two links together, as a multiple of the way from mount to tip. Above 1 they stay bent.
    /// </summary>
    const float SLACK = 1.08f;

    /// <summary>Pixels from its target within which an arm's tip is at work.</summary>
    const float ON_WORK = 6;

    /// <summary>The arms leave a robot after this share of the time that letting go takes.</summary>
    const float LETS_GO = 0.6f;

    /// <summary>Springs of the arms' tips, in the order of Grip.</summary>
    static readonly SpringSettings[] TIP_SPRING = [new(7, 55, 260), new(30, 140, 2500), new(16, 110, 700)];
    static readonly SpringSettings ELBOW_SPRING = new(10, 60, 600), FINGER_SPRING = new(10, 70, 420);

    /// <summary>The side to which each arm leans.</summary>
    static readonly int[] ARM_SIDE = [-1, -1, 1, 1];

    /// <summary>Point at which each arm holds a robot, from the robot's feet.</summary>
    static readonly Vector2[] ROBOT_GRIP = [new(-6, 12), new(6, 20), new(-6, 20), new(6, 12)];

    /// <summary>
    /// Points by finger, from the hook. BASE: its mount. IDLE: its open tip. MINER: its tip while it holds a robot.
    /// </summary>
    static readonly Vector2[]
        TARM_BASE  = [new(-14, 0),   new(-5, -1), new(5, -1),  new(14, 0)],
        TARM_IDLE  = [new(-17, 1),   new(-8, 0),  new(8, 0),   new(17, 1)],
        TARM_MINER = [new(-10, -14), new(-6, -3), new(-1, -3), new(4, -14)];

    /// <summary>Tips of the arms, and their velocities.</summary>
    readonly Vector2[] arms = new Vector2[ARMS], armsV = new Vector2[ARMS];

    /// <summary>Elbows of the arms, their velocities, and the points to which springs pull them.</summary>
    readonly Vector2[] elbows = new Vector2[ARMS], elbowsV = new Vector2[ARMS], elbowWant = new Vector2[ARMS];

    /// <summary>Tips of the hook's fingers, from the hook, and their velocities.</summary>
    readonly Vector2[] tarms = new Vector2[ARMS], tarmsV = new Vector2[ARMS];

    static Vector2 ArmBase(int a) => new(DOCK + SmelterHallData.ARM_BX[a], DOCK_Y);
    static Vector2 ArmRest(int a) => ArmBase(a) + new Vector2(4 * ARM_SIDE[a], 18);

    void RestArms()
    {
        for (int a = 0; a < ARMS; a++)
        {
            (arms[a], tarms[a]) = (ArmRest(a), TARM_IDLE[a]);
            elbows[a] = elbowWant[a] = ArmBase(a) + new Vector2(14 * ARM_SIDE[a], 24);
            armsV[a] = elbowsV[a] = tarmsV[a] = default;
        }
    }

    void StepArms(float dt)
    {
        for (int a = 0; a < ARMS; a++)
        {
            var (target, grip) = ArmTarget(a);
            Spring(ref arms[a], ref armsV[a], target, TIP_SPRING[(int)grip], dt);
            float link = Math.Max(LINK, SLACK * Vector2.Distance(arms[a], ArmBase(a)) / 2);
            elbowWant[a] = ElbowPick(ArmBase(a), arms[a], link, elbowWant[a]);
            Spring(ref elbows[a], ref elbowsV[a], elbowWant[a], ELBOW_SPRING, dt);
            elbows[a].Y = Math.Max(elbows[a].Y, LOWEST_ELBOW);
            Spring(ref tarms[a], ref tarmsV[a], FingerTarget(a), FINGER_SPRING, dt);
        }
    }

    (Vector2 At, Grip Grip) ArmTarget(int a)
    {
        if (stage == Stage.Running && pl.JobOf(t, a) is { } job) return (job.Fn(t, a), job.Grip);
        if (pick == Pick.Attach && drone.Lives() && Within(AttachT(a), from: 0, ATTACH_ONE)) return RopeTarget(a);
        if (bays[a / 2] is { Stage: BayStage.Placing, T: < REACH_T + CARRY_T + LETS_GO * LET_T } bay)
            return (bay.At + ROBOT_GRIP[a], bay.T >= REACH_T ? Grip.Hold : Grip.Free);
        return (ArmRest(a), Grip.Free);
    }

    /// <summary>
    /// Returns where a finger's tip is to be. Outer fingers hold a piece by its flanks, inner ones rest on its shoulders.
    /// </summary>
    Vector2 FingerTarget(int a)
    {
        // Rows of pixels, counted from the piece's top.
        const int FLANK_ROW = 8, SHOULDER_ROW = 1;
        if (stage != Stage.Running) return TARM_IDLE[a];
        var piece = pl.Held(t);
        bool miner = false;
        foreach (var grab in pl.Grabs)
        {
            if (!Within(t, grab.T0, grab.T1)) continue;
            miner |= grab.Kind == Plan.Grasp.Miner;
            if (grab.Kind == Plan.Grasp.Lift) piece ??= grab.Piece;
        }
        // Outer tips reach 2 pixels into the flank, 14 below the hook; inner ones 8 into the shoulder, 7 below it.
        if (piece != null && a is 0 or 3) return new(ARM_SIDE[a] * (piece.Half(FLANK_ROW) - 2), -14);
        if (piece != null) return new(ARM_SIDE[a] * (piece.Half(SHOULDER_ROW) - 8), -7);
        for (int i = 0; i < bays.Length; i++) miner |= Within(t, pl.MinerTel[i], pl.MinerGone[i] + MELT_REST);
        return miner ? TARM_MINER[a] : TARM_IDLE[a];
    }

    static void Spring(ref Vector2 p, ref Vector2 v, Vector2 target, SpringSettings spring, float dt)
    {
        const int STEPS = 4;
        var (w, vmax, amax) = spring;
        for (int i = 0; i < STEPS; i++)
        {
            v = Limited(v + Limited((target - p) * w * w - v * 2 * w, amax) * (dt / STEPS), vmax);
            p += v * (dt / STEPS);
        }

        static Vector2 Limited(Vector2 v, float most) => Maths.Toward(Vector2.Zero, v, most);
    }

    /// <summary>Chooses an elbow's place: high, and near to where it was.</summary>
    static Vector2 ElbowPick(Vector2 mount, Vector2 tip, float link, Vector2 prev)
    {
        var (one, other) = Elbows(mount, tip, link);
        return Cost(one) <= Cost(other) ? one : other;

        float Cost(Vector2 elbow) => 0.6f * Vector2.Distance(elbow, prev) - elbow.Y;
    }

    /// <summary>The two places where links of one length can meet.</summary>
    static (Vector2 One, Vector2 Other) Elbows(Vector2 mount, Vector2 tip, float link)
    {
        float far = Math.Max(Vector2.Distance(mount, tip), 0.001f);
        var way = (tip - mount) / far;
        return (Maths.Elbow(mount, way, far, link, link, side: 1), Maths.Elbow(mount, way, far, link, link, side: -1));
    }
}

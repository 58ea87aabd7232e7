namespace Tarnwel;

// How far a robot's parts and its tool's point shift in each frame or pose; null if the drawings in use lack that sheet. Only the
// new drawings have shifts for looking around and for turning. "unit" is the sheet of the robot's head.
// Sideways shifts are single numbers, and a joint keeps a single number in Y.
public static partial class UnitFit
{
    static int Count(string sheet) => Tex.Maybe(sheet)?.Length ?? 0;

    /// <summary>Number of poses in which a head looks around; 0 if there is only one.</summary>
    public static int LookPoses(string unit, string body) =>
        Count(RobotLook.Sheet(Rig.VisorSheet(unit, body)) + "_look") is > 1 and var poses ? poses : 0;

    public static int TurnFrames(string chassis) => RobotLook.IsNew ? Count(RobotLook.Sheet(chassis) + "_turn") : 0;
    public static int BodyTurnFrames(string body) => TurnFrames(body);

    /// <summary>Like TurnFrames and LookPoses, but always of the new drawings.</summary>
    static int TurnFramesNew(string part) => Count(RobotLook.NewSheet(part) + "_turn");
    static int LookPosesNew(string unit, string body) =>
        Count(RobotLook.NewSheet(Rig.VisorSheet(unit, body, isNew: true)) + "_look");

    /// <summary>Number of frames in which a body's tool works: in the new drawings, and in those that are in use.</summary>
    static int WorkFramesNew(string body) => Count(body + RobotLook.SUFFIX + "_work");
    static int WorkFrames(string body) => Count(RobotLook.Sheet(body) + "_work");

    /// <summary>Whether the new drawings have a flame for a chassis, even if the old ones are in use.</summary>
    static bool HasFlameNew(string chassis) => Tex.Maybe(chassis + RobotLook.SUFFIX + "_flame") != null;

    // The first pose and the first frame of work are where the joint itself is. Methods with "Joints" in their names return the
    // joints that hold those shifts, for the unit designer.

    /// <summary>Pixels by which the head is shifted sideways in each pose of looking around.</summary>
    public static float[] LookShifts(string unit, string chassis, string body) =>
        Each(LooksNew(unit, body), k => k == 0 ? 0 : Fit(unit, "look" + k, chassis, body, default).Y);

    public static Joint[] LookJointsOf(string unit, string chassis, string body) =>
        Each(LooksNew(unit, body), k => k == 0 ? null : JointOf(unit, "look" + k, chassis, body));

    /// <summary>Pixels by which the tip of the robot's tool, where it sparks, is shifted in each frame of work.</summary>
    public static Vector2[] SparkShifts(string unit, string chassis, string body) =>
        Each(WorkFrames(body), k => k == 0 ? default : Fit(unit, "spark" + k, chassis, body, default));

    public static Joint[] SparkJoints(string unit, string chassis, string body) =>
        Each(WorkFrames(body), k => k == 0 ? null : JointOf(unit, "spark" + k, chassis, body));

    /// <summary>Pixels by which the chassis is shifted sideways in each frame of its turn.</summary>
    public static float[] TurnAxes(string unit, string chassis, string body) =>
        Each(TurnFrames(chassis), i => Fit(unit, "chassisturn" + (i + 1), chassis, body, default).Y);

    public static Joint[] TurnAxisJointsOf(string unit, string chassis, string body) =>
        Each(TurnFrames(chassis), i => JointOf(unit, "chassisturn" + (i + 1), chassis, body));

    /// <summary>Pixels by which the body is shifted sideways in each frame of its turn.</summary>
    public static float[] BodyTurnShifts(string unit, string chassis, string body) =>
        Each(BodyTurnFrames(body), i => Fit(unit, "bodyturn" + (i + 1), chassis, body, default).Y);

    public static Joint[] BodyTurnJointsOf(string unit, string chassis, string body) =>
        Each(BodyTurnFrames(body), i => JointOf(unit, "bodyturn" + (i + 1), chassis, body));

    /// <summary>Number of poses in which a head looks around; 0 with the old drawings.</summary>
    static int LooksNew(string unit, string body) => RobotLook.IsNew ? LookPoses(unit, body) : 0;

    static T[] Each<T>(int frames, Func<int, T> value) => frames == 0 ? null : [.. Enumerable.Range(0, frames).Select(value)];
}

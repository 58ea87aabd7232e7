namespace Tarnwel;

// The unit's numbers beyond its six joints. Each has a row of its own in the list; most constants here are numbers of rows.
public sealed partial class UnitForge
{
    /// <summary>How many rows there are.</summary>
    const int PARAMS = 33;

    const int BOB = 0, DUST = 1, FLAME = 2, NECK = 3, HAZE = 5, HAZE_W = 6, LOOK_STEP = 7, LOOK_BACK = 8;
    const int TURN_TIME = 13, DUST_X = 22;

    /// <summary>Rows that only hold the arrows at both ends of a line with several numbers.</summary>
    const int TURN_SIDE_R = 20, TURN_SIDE_L = 21, NECK_SIDE_R = 29, NECK_SIDE_L = 30, BODY_SIDE_R = 31, BODY_SIDE_L = 32;

    /// <summary>
    /// Rows that share one line: NECK_ROW has a number for each pose of the head, the others for each frame of a turn.
    /// </summary>
    static readonly int[]
        NECK_ROW = [3, 4, 9, 10, 11, 12],
        TURN_ROW = [14, 15, 16, 17, 18, 19],
        BODY_TURN_ROW = [23, 24, 25, 26, 27, 28];

    static readonly string[] PARAM_GROUP = ["Голова: оглядка", "Ходовая", "Корпус"];

    static readonly int[][] PARAM_ORDER =
    [
        [3, 4, 9, 10, 11, 12, 29, 30, 7, 8],
        [0, 1, 22, 2, 5, 6, 13, 14, 15, 16, 17, 18, 19, 20, 21],
        [23, 24, 25, 26, 27, 28, 31, 32],
    ];

    static readonly string[] PARAM_TITLE =
    [
        "Подброс", "Пыль: от оси", "Пламя: непрозрачность, %", "Точка шеи: взгляд на зрителя", "Точка шеи: взгляд назад",
        "Марево: высота", "Марево: ширина от оси", "Оглядка между кадрами", "Оглядка, задержка назад",
        "Точка шеи: поза 3", "Точка шеи: поза 4", "Точка шеи: поза 5", "Точка шеи: поза 6",
        "Разворот ходовой, кадр, с", "Кадры разворота", "", "", "", "", "", "", "", "Сдвиг оси подушки", "Кадры разворота",
        "", "", "", "", "", "", "", "", "",
    ];

    /// <summary>The change by one click, and the least and the greatest value.</summary>
    readonly record struct Limits(float Step, float Least = float.NegativeInfinity, float Most = float.PositiveInfinity);

    static Limits LimitsOf(int row, bool hovers) => row switch
    {
        BOB when hovers        => new(0.1f, 0),
        BOB                    => new(1, 1),
        DUST                   => new(1, 0),
        FLAME                  => new(5, 0, 100),
        HAZE                   => new(1, 0),
        HAZE_W                 => new(1, 1),
        LOOK_STEP or LOOK_BACK => new(0.01f, 0.02f, 5),
        TURN_TIME              => new(0.01f, 0.05f, 3),
        _                      => new(1),
    };

    /// <summary>The joint that a row edits; null if the unit lacks it.</summary>
    static UnitFit.Joint ParamJoint(in UnitFit.Shape unit, int row) => row switch
    {
        BOB => unit.BobJoint,
        DUST => unit.DustJoint,
        FLAME => unit.FlameAlphaJoint,
        HAZE => unit.HazeJoint,
        HAZE_W => unit.HazeWJoint,
        LOOK_STEP or LOOK_BACK => unit.LookJoints == null ? null : UnitFit.LookHoldJoint(row - LOOK_STEP),
        TURN_TIME => unit.TurnJoint,
        TURN_SIDE_R or TURN_SIDE_L => unit.TurnAxisJoints == null ? null : unit.TurnJoint,
        DUST_X => unit.DustXJoint,
        NECK_SIDE_R or NECK_SIDE_L => Item(unit.LookJoints, 1),
        BODY_SIDE_R or BODY_SIDE_L => Item(unit.BodyTurnJoints, 0),
        _ when Place(NECK_ROW, row) is >= 0 and var pose => Item(unit.LookJoints, pose + 1),
        _ when Place(TURN_ROW, row) is >= 0 and var frame => Item(unit.TurnAxisJoints, frame),
        _ => Item(unit.BodyTurnJoints, Place(BODY_TURN_ROW, row)),
    };

    static UnitFit.Joint Item(UnitFit.Joint[] joints, int i) => i >= 0 && i < joints?.Length ? joints[i] : null;
    static int Place(int[] rows, int row) => Array.IndexOf(rows, row);

    static bool SideR(int row) => row is TURN_SIDE_R or NECK_SIDE_R or BODY_SIDE_R;
    static bool SideL(int row) => row is TURN_SIDE_L or NECK_SIDE_L or BODY_SIDE_L;
    static bool Side(int row) => SideR(row) || SideL(row);

    /// <summary>Whether a row stands on the line of an earlier one.</summary>
    static bool NeckExtra(int row) =>
        Side(row) || Place(NECK_ROW, row) > 0 || Place(TURN_ROW, row) > 0 || Place(BODY_TURN_ROW, row) > 0;

    /// <summary>Returns the row that begins the line on which a row stands.</summary>
    static int RowFirst(int row)
    {
        if (row is BODY_SIDE_R or BODY_SIDE_L || Place(BODY_TURN_ROW, row) >= 0) return BODY_TURN_ROW[0];
        return row is TURN_SIDE_R or TURN_SIDE_L || Place(TURN_ROW, row) >= 0 ? TURN_ROW[0] : NECK_ROW[0];
    }

    /// <summary>Returns how many numbers stand in front of the arrow at a line's end.</summary>
    static int SideSpan(int row, in UnitFit.Shape unit) => row switch
    {
        TURN_SIDE_L => unit.TurnAxisJoints?.Length ?? 0,
        NECK_SIDE_L => Math.Max(0, (unit.LookJoints?.Length ?? 0) - 1),
        BODY_SIDE_L => unit.BodyTurnJoints?.Length ?? 0,
        _ => 0,
    };
}

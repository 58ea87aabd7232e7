namespace Tarnwel;

// The numbers of a unit beyond its six joints: how high it bobs, where its dust rises, where its neck is in each pose … Each
// number is a row of the list. Rows are known by their index, which the constants here name; some rows stand on one line.
public sealed partial class UnitForge
{
    /// <summary>Number of rows.</summary>
    const int PARAMS = 33;

    /// <summary>
    /// Rows of the chassis. BOB: pixels walked between two bobs, or how high a hovering unit rises. DUST: pixels from the middle
    /// of its dust to each of the two clouds. DUST_X: pixels from the chassis's middle to the dust's. FLAME: opacity in percent.
    /// HAZE, HAZE_W: height of the hot air, and half its width.
    /// </summary>
    const int BOB = 0, DUST = 1, DUST_X = 22, FLAME = 2, HAZE = 5, HAZE_W = 6;

    /// <summary>
    /// Rows for seconds: those of a frame while the chassis turns, and those for which a head that looks around holds a pose on
    /// the way and the farthest one.
    /// </summary>
    const int TURN_TIME = 13, LOOK_STEP = 7, LOOK_BACK = 8;

    /// <summary>
    /// Rows that hold no number, but an arrow in front of a line's numbers (R) or behind them (L). While the pointer is on it,
    /// the unit faces to the right or to the left.
    /// </summary>
    const int TURN_SIDE_R = 20, TURN_SIDE_L = 21, NECK_SIDE_R = 29, NECK_SIDE_L = 30, BODY_SIDE_R = 31, BODY_SIDE_L = 32;

    /// <summary>
    /// Rows that share one line: the neck's place in each pose of the head but the first, which the joint HEAD gives. NECK is the
    /// first row.
    /// </summary>
    static readonly int[] NECK_ROW = [NECK, 4, 9, 10, 11, 12];
    const int NECK = 3;

    /// <summary>Rows that share one line: the chassis's axis, and the body's, in each frame of a turn.</summary>
    static readonly int[] TURN_ROW = [14, 15, 16, 17, 18, 19], BODY_TURN_ROW = [23, 24, 25, 26, 27, 28];

    /// <summary>Headings of the list: the head's looking around, the chassis, the body.</summary>
    static readonly string[] PARAM_GROUP = ["Голова: оглядка", "Ходовая", "Корпус"];

    /// <summary>The rows below each heading, from the top down.</summary>
    static readonly int[][] PARAM_ORDER =
    [
        [.. NECK_ROW, NECK_SIDE_R, NECK_SIDE_L, LOOK_STEP, LOOK_BACK],
        [BOB, DUST, DUST_X, FLAME, HAZE, HAZE_W, TURN_TIME, .. TURN_ROW, TURN_SIDE_R, TURN_SIDE_L],
        [.. BODY_TURN_ROW, BODY_SIDE_R, BODY_SIDE_L],
    ];

    /// <summary>
    /// Title of each row; empty where a row has none of its own. The list shows others for BOB and NECK, and none for the further
    /// rows of a line.
    /// </summary>
    static readonly string[] PARAM_TITLE = Titles(
        (BOB,              "Подброс"),
        (DUST,             "Пыль: от оси"),
        (DUST_X,           "Сдвиг оси подушки"),
        (FLAME,            "Пламя: непрозрачность, %"),
        (HAZE,             "Марево: высота"),
        (HAZE_W,           "Марево: ширина от оси"),
        (LOOK_STEP,        "Оглядка между кадрами"),
        (LOOK_BACK,        "Оглядка, задержка назад"),
        (TURN_TIME,        "Разворот ходовой, кадр, с"),
        (TURN_ROW[0],      "Кадры разворота"),
        (BODY_TURN_ROW[0], "Кадры разворота"),
        (NECK_ROW[0],      "Точка шеи: взгляд на зрителя"),
        (NECK_ROW[1],      "Точка шеи: взгляд назад"),
        (NECK_ROW[2],      "Точка шеи: поза 3"),
        (NECK_ROW[3],      "Точка шеи: поза 4"),
        (NECK_ROW[4],      "Точка шеи: поза 5"),
        (NECK_ROW[5],      "Точка шеи: поза 6"));

    static string[] Titles(params (int row, string title)[] known)
    {
        string[] titles = new string[PARAMS];
        Array.Fill(titles, "");
        foreach (var (row, title) in known) titles[row] = title;
        return titles;
    }

    /// <summary>The change by one click, and the least and the greatest value.</summary>
    readonly record struct Limits(float Step, float Least = float.NegativeInfinity, float Most = float.PositiveInfinity);

    static Limits LimitsOf(int row, bool hovers) => row switch
    {
        BOB when hovers        => new(Step: 0.1f,  Least: 0),
        BOB                    => new(Step: 1,     Least: 1),
        DUST                   => new(Step: 1,     Least: 0),
        FLAME                  => new(Step: 5,     Least: 0,     Most: 100),
        HAZE                   => new(Step: 1,     Least: 0),
        HAZE_W                 => new(Step: 1,     Least: 1),
        LOOK_STEP or LOOK_BACK => new(Step: 0.01f, Least: 0.02f, Most: 5),
        TURN_TIME              => new(Step: 0.01f, Least: 0.05f, Most: 3),
        _                      => new(Step: 1),
    };

    /// <summary>
    /// The joint that a row edits; null if the unit lacks it. An arrow edits none: its joint only tells whether the arrow shows.
    /// </summary>
    static UnitFit.Joint ParamJoint(in UnitFit.Shape unit, int row) => row switch
    {
        BOB => unit.BobJoint,
        DUST => unit.DustJoint,
        FLAME => unit.FlameAlphaJoint,
        HAZE => unit.HazeJoint,
        HAZE_W => unit.HazeWJoint,
        LOOK_STEP or LOOK_BACK => LooksAround(unit) ? UnitFit.LookHoldJoint(row - LOOK_STEP) : null,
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

    /// <summary>Returns a row's place among those of a line, from 0; −1 if it isn't one of them.</summary>
    static int Place(int[] rows, int row) => Array.IndexOf(rows, row);

    /// <summary>Whether a row holds an arrow: SideR the one in front of a line's numbers, SideL the one behind them.</summary>
    static bool SideR(int row) => row is TURN_SIDE_R or NECK_SIDE_R or BODY_SIDE_R;
    static bool SideL(int row) => row is TURN_SIDE_L or NECK_SIDE_L or BODY_SIDE_L;
    static bool Side(int row) => SideR(row) || SideL(row);

    /// <summary>
    /// Whether a row stands on the line of an earlier one. That holds not only for the neck's further places, but also for a
    /// turn's further frames and for all arrows.
    /// </summary>
    static bool NeckExtra(int row) =>
        Side(row) || Place(NECK_ROW, row) > 0 || Place(TURN_ROW, row) > 0 || Place(BODY_TURN_ROW, row) > 0;

    /// <summary>Returns the row that begins a line, given one of those for which NeckExtra is true.</summary>
    static int RowFirst(int row)
    {
        if (row is BODY_SIDE_R or BODY_SIDE_L || Place(BODY_TURN_ROW, row) >= 0) return BODY_TURN_ROW[0];
        return row is TURN_SIDE_R or TURN_SIDE_L || Place(TURN_ROW, row) >= 0 ? TURN_ROW[0] : NECK_ROW[0];
    }

    /// <summary>Returns how many numbers stand in front of the arrow that ends a line; 0 for any other row.</summary>
    static int SideSpan(int row, in UnitFit.Shape unit) => row switch
    {
        TURN_SIDE_L => unit.TurnAxisJoints?.Length ?? 0,
        NECK_SIDE_L => Math.Max(0, (unit.LookJoints?.Length ?? 0) - 1),
        BODY_SIDE_L => unit.BodyTurnJoints?.Length ?? 0,
        _ => 0,
    };
}

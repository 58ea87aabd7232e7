namespace Tarnwel;

// What the game asks when it puts a unit together.
public static partial class UnitFit
{
    public const string TURN_KEY = "robot/turnframe";

    /// <summary>Seconds for each frame of a robot's turn, unless the unit designer has set others.</summary>
    const float TURN_FRAME = 0.1f;

    /// <summary>Seconds for which a robot that looks around holds a pose of its head: one on the way, and the farthest.</summary>
    static readonly float[] LOOK_HOLD = [0.3f, 1.2f];
    static readonly string[] LOOK_KEY = ["robot/lookstep", "robot/lookback"];

    /// <summary>
    /// Returns the place of a robot's joint, such as "body" or "lamp". unit, chassis, body: the sheets of its head, chassis and body.
    /// code: the part's own value, for units that the unit designer doesn't know.
    /// </summary>
    public static Vector2 Fit(string unit, string slot, string chassis, string body, Vector2 code)
    {
        Ensure();
        return pairs.GetValueOrDefault(Live(unit, slot, chassis, body), code);
    }

    /// <summary>
    /// Like Fit, but with the old drawings' place, whichever look is chosen. What counts in play is reckoned by it, as the players
    /// of a network game may have chosen different looks.
    /// </summary>
    public static Vector2 OldFit(string unit, string slot, string chassis, string body, Vector2 code)
    {
        Ensure();
        return pairs.GetValueOrDefault(Key(unit, slot, chassis, body, isNew: false), code);
    }

    static Joint JointOf(string unit, string slot, string chassis, string body) => Find(Live(unit, slot, chassis, body));

    /// <summary>Returns the seconds for which a robot that looks around holds a pose of its head.</summary>
    /// <param name="i">0 for a pose on the way, 1 for the farthest.</param>
    public static float LookHold(int i) => Timing(LOOK_KEY[i], LOOK_HOLD[i]);

    /// <summary>The joint in which the unit designer keeps <see cref="LookHold"/>.</summary>
    public static Joint LookHoldJoint(int i)
    {
        Ensure();
        return Find(LOOK_KEY[i]);
    }

    /// <summary>Seconds for each frame of a robot's turn.</summary>
    public static float TurnFrameTime() => Timing(TURN_KEY, TURN_FRAME);

    /// <summary>Returns the seconds that were set in the unit designer, which keeps them as the y of a joint.</summary>
    /// <param name="usual">Seconds if none were set.</param>
    static float Timing(string key, float usual)
    {
        Ensure();
        return pairs.TryGetValue(key, out var value) ? value.Y : usual;
    }

    /// <summary>Wraps an index around at both ends of a list of this count; 0 for an empty list.</summary>
    public static int Wrap(int index, int count) => count < 1 ? 0 : (index % count + count) % count;

    /// <summary>The first frame of a sheet in the look that robots have now; null for an empty name.</summary>
    public static Sprite Frame(string sheet) => string.IsNullOrEmpty(sheet) ? null : Tex.One(RobotLook.Sheet(sheet));
    static float High(Sprite sprite) => sprite.Lives() ? sprite.Rect.H : 0;
    static float Wide(Sprite sprite) => sprite.Lives() ? sprite.Rect.W : 0;
}

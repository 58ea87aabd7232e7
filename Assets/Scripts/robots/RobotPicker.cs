namespace Tarnwel;

/// <summary>The popup in which a robot is chosen.</summary>
public static partial class RobotPicker
{
    /// <summary>A head with a body, or the hero.</summary>
    public sealed class Unit
    {
        public RobotParts.Head Head;
        public RobotParts.Part Body;
        public bool Hero;
    }

    [Unbuilt] public static List<Unit> Units(bool hero, bool fighters) => [];

    /// <summary>
    /// Picks give the number of the chassis, −1 when none was chosen. A unit may be dragged out and dropped at a point
    /// of the screen. The last action sweeps all robots away.
    /// </summary>
    [Unbuilt]
    public static UiObject Open(UiObject overlay, UiObject under, List<Unit> units, Action<Unit, int> pick, bool stay = false,
        bool cover = false, Action closed = null, Action<Unit, Vector2> drop = null, float top = float.NaN,
        Action reap = null) => null;
}

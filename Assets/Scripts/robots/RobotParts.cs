namespace Tarnwel;

/// <summary>The heads, bodies and chassis that robots are put together from.</summary>
public static partial class RobotParts
{
    public enum Weapon { None, MachineGun, Rockets, Laser }

    /// <summary>A body or a chassis.</summary>
    public sealed partial class Part;

    /// <summary>A head, with the bodies and chassis that go with it.</summary>
    public sealed partial class Head;
}

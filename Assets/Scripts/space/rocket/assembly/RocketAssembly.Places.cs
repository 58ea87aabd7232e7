namespace Tarnwel;

// Where the rocket's parts and the tower's clamps are, in pixels from the tower's foot. The art tool paints them by these
// numbers.
public partial class RocketAssembly
{
    /// <summary>Heights of the lowest pixels of the command module and of the nose, which are hidden in the part below.</summary>
    public const int CmdSeat = 68, NoseSeat = 144;

    /// <summary>Pixels by which the command module reaches down into the engine, and the nose into the command module.</summary>
    public const int CmdPlug = 12;

    /// <summary>Each clamp's place, and the part that it grips: 0 engine, 1 command module, 2 nose.</summary>
    public static readonly (Vector2 At, int Part)[]
        CLAMPS = [(new(23, 178), 2), (new(28, 124), 1), (new(32, 86), 1), (new(33, 34), 0)];
}

namespace Tarnwel;

// Where the rocket's parts and the tower's clamps are, in pixels from the tower's foot. The art tool paints them by these
// numbers.
public partial class RocketAssembly
{
    /// <summary>Heights at which the command module and the nose sit.</summary>
    public const int CmdSeat = 68, NoseSeat = 144;

    /// <summary>Pixels by which the command module sits in the engine, and the nose in the command module.</summary>
    public const int CmdPlug = 12;

    /// <summary>Each clamp's place, and the part that it grips: 0 engine, 1 command module, 2 nose.</summary>
    public static readonly (Vector2 At, int Part)[]
        CLAMPS = [(new(23, 178), 2), (new(28, 124), 1), (new(32, 86), 1), (new(33, 34), 0)];
}

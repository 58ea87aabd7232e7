namespace Tarnwel;

/// <summary>The ropes on which a flying machine hangs its cargo.</summary>
public sealed partial class CargoRopes
{
    /// <summary>The names of its sounds.</summary>
    public partial struct Voice;
}

namespace Tarnwel;

/// <summary>An energy cocoon that hangs near a cave.</summary>
public sealed partial class Cocoon : Entity
{
    public enum Life { Full, Burst, Husk }
}

namespace Tarnwel;

/// <summary>A buried laboratory that holds a part for a turret's printer.</summary>
public sealed partial class TurretLab : Entity
{
    public enum Phase { Buried, Clearing, Clear }
}

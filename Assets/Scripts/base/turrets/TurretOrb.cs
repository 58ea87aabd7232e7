namespace Tarnwel;

/// <summary>The eye that sits on a turret and fires.</summary>
public sealed partial class TurretOrb : Entity
{
    public enum Phase { Buried, Digging, Dug, Rising, Escort, Home, Seating, Seated, Thrown, Wrecked, Lifting }
}

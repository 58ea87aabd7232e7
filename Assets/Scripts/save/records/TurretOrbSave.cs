namespace Tarnwel;

/// <summary>The eye that sits on a turret and fires.</summary>
[Serializable]
public sealed class TurretOrbSave
{
    public float x, y;

    /// <summary>A <see cref="TurretOrb.Phase"/>.</summary>
    [Choice(typeof(TurretOrb.Phase))] public int state;

    /// <summary>Grams paid for digging the orb out.</summary>
    public float paid;

    /// <summary>True once the digging is fully paid. It stays true.</summary>
    public bool ordered;

    /// <summary>Seconds for which robots have dug.</summary>
    public float digT;

    /// <summary>True while a beacon marks the place.</summary>
    public bool tagged;

    public float hp;

    /// <summary>True from the loss of the last hit point until the orb is whole again.</summary>
    public bool broken;

    /// <summary>Side of the base on which <see cref="TurretOrb.Owner"/> stands: −1 is left, 1 is right; 0 without one.</summary>
    public int side;
}

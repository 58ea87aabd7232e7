namespace Tarnwel;

/// <summary>The eye that sits on a turret and fires.</summary>
[Serializable]
public sealed class TurretOrbSave
{
    public float x, y;

    /// <summary>A <see cref="TurretOrb.Phase"/>.</summary>
    [Choice(typeof(TurretOrb.Phase))] public int state;

    /// <summary>Grams paid for digging; once all is paid, it is ordered.</summary>
    public float paid;
    public bool ordered;

    /// <summary>Seconds for which robots have dug.</summary>
    public float digT;

    /// <summary>True while a beacon marks the place.</summary>
    public bool tagged;

    public float hp;
    public bool broken;

    /// <summary>The side of the orb's turret, 0 without one.</summary>
    public int side;
}

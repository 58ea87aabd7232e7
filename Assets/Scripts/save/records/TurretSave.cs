namespace Tarnwel;

/// <summary>A turret, from the heap that it lies in to its finished mast.</summary>
[Serializable]
public sealed class TurretSave
{
    /// <summary>NaN in a damaged file: the turret then stands where a new one would.</summary>
    public float x = float.NaN;

    /// <summary>Side of the base, −1 or 1.</summary>
    public int side;

    /// <summary>A <see cref="Turret.Phase"/>.</summary>
    [Choice(typeof(Turret.Phase))] public int state;

    /// <summary>Finished tiers of the mast.</summary>
    public int tiers;

    /// <summary>Grams paid for the next tier.</summary>
    public float paid;

    /// <summary>Seconds for which the next tier has been printed so far.</summary>
    public float printT;

    /// <summary>World x to which the turret drove. After a load it stands up where it is, and chooses its place again.</summary>
    public float driveTo;

    /// <summary>Grams paid for digging the turret out of its heap.</summary>
    public float digPaid;

    /// <summary>Whether the digging is paid for.</summary>
    public bool digOrdered;

    /// <summary>Seconds that robots have dug for the turret so far.</summary>
    public float digT;

    /// <summary>True while a beacon marks the heap.</summary>
    public bool tagged;
}

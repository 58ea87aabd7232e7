namespace Tarnwel;

/// <summary>A warlord's march with his squad.</summary>
[Serializable]
public sealed class WarlordRunSave
{
    /// <summary>Side of the map to which the warlord belongs, −1 or 1.</summary>
    public int side;

    /// <summary>The name of a <see cref="Warlord.Mode"/>.</summary>
    public string mode;

    /// <summary>World x of the warlord.</summary>
    public float x;

    /// <summary>escort: the squad goes with the titan. paidRun: a hero has paid for the attack.</summary>
    public bool escort, paidRun;

    /// <summary>Number of gunners that set out.</summary>
    public int mustered;

    /// <summary>Places in the squad, empty ones too.</summary>
    public int slots;

    /// <summary>True if the squad marches against a boss, false if against a cave.</summary>
    public bool boss;

    /// <summary>Place of the attacked cave (x); NaN if there is none.</summary>
    public float cave = float.NaN;

    /// <summary>
    /// marchT: seconds for which the warlord has bobbed up and down in the air, on the march and after it. mopCalm: seconds
    /// without a creature near him or the squad, after the target has fallen.
    /// </summary>
    public float marchT, mopCalm;
}

namespace Tarnwel;

/// <summary>
/// A warlord's march with his squad. What isn't explained here is in <see cref="Warlord"/>, under the same names.
/// </summary>
[Serializable]
public sealed class WarlordRunSave
{
    public int side;

    /// <summary>The name of a <see cref="Warlord.Mode"/>.</summary>
    public string mode;

    public float x;
    public bool escort, paidRun;
    public int mustered;

    /// <summary>Places in the squad, empty ones too.</summary>
    public int slots;

    /// <summary>True if the squad marches against a boss, false if against a cave.</summary>
    public bool boss;

    /// <summary>Place of that cave (x); NaN if there is none.</summary>
    public float cave = float.NaN;

    public float marchT, mopCalm;
}

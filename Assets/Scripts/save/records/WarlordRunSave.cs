namespace Tarnwel;

/// <summary>A warlord's march with his squad.</summary>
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

    /// <summary>They go for the boss, otherwise for the cave.</summary>
    public bool boss;

    /// <summary>The cave's place; NaN without one.</summary>
    public float cave = float.NaN;

    public float marchT, mopCalm;
}

namespace Tarnwel;

/// <summary>The raids: tonight's, and when blood nights were.</summary>
[Serializable]
public sealed class RaidSave
{
    public int day = -1;
    public float leadLeft = -1, leadRight = -1;
    public int released, spawnQueue;
    public float spawnTimer;
    public int crowdSide = 1;
    public int crowdBorn;
    public List<string> breedNames = [];

    /// <summary>How many of each of the <see cref="breedNames"/> are still to come.</summary>
    [AnySize] public List<int> breedLeft = [];

    public float prowlT, prowlHeatLeft, prowlHeatRight;

    [AnySize] public int seed, nightSeed;
    public int lastBlood, caveBloodSol;
    public bool bloodDecor;
}

namespace Tarnwel;

/// <summary>The raids: tonight's, and when blood nights were.</summary>
[Serializable]
public sealed class RaidSave
{
    /// <summary>The <see cref="World.DifficultyIndex"/> for which the raid's schedule was made; −1 before the first.</summary>
    public int day = -1;

    /// <summary>Seconds before dusk at which each side begins; −1 for a side that begins after dusk.</summary>
    public float leadLeft = -1, leadRight = -1;

    /// <summary>
    /// released: number of creatures in cameOut. spawnQueue: creatures still to be drawn for tonight, always 0: a
    /// night is drawn at once.
    /// </summary>
    public int released, spawnQueue;

    /// <summary>
    /// Tonight's creatures that are off the schedule, the first one first, by their numbers among the night's draws: those that
    /// have come out, and those that were skipped, as when a hero died. Older saves only have how many they were (released).
    /// </summary>
    [MostItems(100_000)] public List<int> cameOut = [];

    /// <summary>Creatures that had come out when the others were told to wait until dusk; −1 if they weren't told.</summary>
    public int outBeforeWait = -1;

    /// <summary>Goes from save to save; nothing else reads it.</summary>
    public float spawnTimer;

    /// <summary>
    /// crowdBorn: creatures drawn for tonight. crowdSide: the side that the first of them was drawn for, −1 left or 1 right.
    /// </summary>
    public int crowdSide = 1, crowdBorn;

    /// <summary>Kinds of creatures, in the order of <see cref="breedLeft"/>.</summary>
    public List<string> breedNames = [];

    /// <summary>How many more creatures of each kind tonight's draw may pick; int.MaxValue for any number.</summary>
    [AnySize] public List<int> breedLeft = [];

    /// <summary>
    /// prowlT: seconds until a creature comes out after a hero who lingers near a cave. prowlHeat…: how bold the caves of a side
    /// have grown because he lingers there by day, 0 to 1; the bolder, the sooner creatures come.
    /// </summary>
    public float prowlT, prowlHeatLeft, prowlHeatRight;

    /// <summary>
    /// Seeds of all raids in this biome, and of tonight's. A 0 is replaced on loading: the first at random, the other by a number
    /// made from the first and the sol.
    /// </summary>
    [AnySize] public int seed, nightSeed;

    /// <summary>
    /// Numbers of sols, counted from the arrival in the biome: that of the last blood night, and that of the one which a fallen
    /// cave brings; 0 for none.
    /// </summary>
    public int lastBlood, caveBloodSol;

    /// <summary>True if the sky is red for show only: the raid is that of a plain night.</summary>
    public bool bloodDecor;

    /// <summary>True if no more creatures come out tonight, because a hero has died.</summary>
    public bool calm;
}

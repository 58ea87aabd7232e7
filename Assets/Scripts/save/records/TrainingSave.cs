namespace Tarnwel;

/// <summary>The tutorial.</summary>
[Serializable]
public sealed class TrainingSave
{
    /// <summary>on: this party began with the tutorial. running: it isn't over yet.</summary>
    public bool on, running;

    /// <summary>True once a wall has stood on the side, which opens the way to its cave for good.</summary>
    public bool penOpenLeft, penOpenRight;

    /// <summary>How often players have come to the warning sign in front of the cave of a side.</summary>
    public int signVisitsLeft, signVisitsRight;

    /// <summary>A <see cref="CaveSign.State"/> for each side.</summary>
    public int signStateLeft, signStateRight;
}

namespace Tarnwel;

/// <summary>The tutorial.</summary>
[Serializable]
public sealed class TrainingSave
{
    /// <summary>on: this party began with the tutorial. running: it isn't over, and none of its walls has stood.</summary>
    public bool on, running;

    /// <summary>Whether the way to the side's cave is open for good: a wall has stood there, or the tutorial was skipped.</summary>
    public bool penOpenLeft, penOpenRight;

    /// <summary>How often players have driven up to the cave of a side and turned back. That lights the sign behind it.</summary>
    public int signVisitsLeft, signVisitsRight;

    /// <summary>A <see cref="CaveSign.State"/> for each side.</summary>
    public int signStateLeft, signStateRight;
}

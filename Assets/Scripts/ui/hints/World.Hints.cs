namespace Tarnwel;

public sealed partial class World
{
    /// <summary>A bit for each hint that the party has learned from.</summary>
    public int HintsDone;

    /// <summary>How long the party has gone without what the hints lead to.</summary>
    public HintClockSave HintClocks = new();

    /// <summary>A player has seen a boss.</summary>
    public bool BossSeen;
}

namespace Tarnwel;

public sealed partial class World
{
    /// <summary>A bit of <see cref="SecretHints.Done"/> for each step of the story that the party has done.</summary>
    public int HintsDone;

    /// <summary>How long the party has gone in this biome without the steps that the hints lead to.</summary>
    public HintClockSave HintClocks = new();

    /// <summary>Whether a player has seen a boss of this biome.</summary>
    public bool BossSeen;
}

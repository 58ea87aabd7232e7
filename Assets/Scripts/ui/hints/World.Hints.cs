namespace Tarnwel;

public sealed partial class World
{
    /// <summary>A bit of <see cref="SecretHints.Done"/> for each step of the story that the party has done.</summary>
    public int HintsDone;

    /// <summary>How long the party has needed each hint in this biome, counted again from 0 once the hint was shown.</summary>
    public HintClockSave HintClocks = new();

    /// <summary>Whether a player has seen a boss of this biome.</summary>
    public bool BossSeen;
}

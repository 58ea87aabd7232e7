namespace Tarnwel;

public sealed partial class World
{
    /// <summary>A bit for each hint that the party has learned from.</summary>
    public int HintsDone;
}

namespace Tarnwel;

/// <summary>What a world of one biome is made of.</summary>
public sealed class BiomeCard
{
    /// <summary>From 1; the world stores it.</summary>
    public int Number;
    public string Key;
    public string Title;
}

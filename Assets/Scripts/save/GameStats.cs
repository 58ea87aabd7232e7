namespace Tarnwel;

/// <summary>What happened in each party, and when.</summary>
public static partial class GameStats
{
    /// <summary>A party's record.</summary>
    [Serializable]
    public sealed partial class Session;
}

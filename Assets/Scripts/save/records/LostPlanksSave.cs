namespace Tarnwel;

/// <summary>A row of memory planks without an owner.</summary>
[Serializable]
public sealed class LostPlanksSave
{
    /// <summary>World x of the row's middle.</summary>
    public float x;

    /// <summary>Number of planks. Each is made anew, so a damaged file must not ask for a million.</summary>
    [Within(0, 1000)] public int n;
}

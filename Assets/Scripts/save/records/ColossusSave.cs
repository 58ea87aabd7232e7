namespace Tarnwel;

/// <summary>The two-seat colossus.</summary>
[Serializable]
public sealed class ColossusSave
{
    /// <summary>World x of the colossus; NaN for its place in the yard where it was built.</summary>
    public float x = float.NaN;

    /// <summary>Side to which the colossus faces, −1 or 1.</summary>
    public int face = 1;

    /// <summary>
    /// One bit for each seat, from the first player's: whether its player has sat down in the colossus, even if he has left the
    /// party.
    /// </summary>
    public int inside;
}

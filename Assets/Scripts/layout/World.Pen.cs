namespace Tarnwel;

public sealed partial class World
{
    /// <summary>The far ends of the blockades around the training pen, not a number without one.</summary>
    [Party] public static float PenLo = float.NaN, PenHi = float.NaN;

    /// <summary>The walls that open it, left and right.</summary>
    public readonly Wall[] PenWalls = new Wall[2];

    [Unbuilt] public void PlacePen() { }
}

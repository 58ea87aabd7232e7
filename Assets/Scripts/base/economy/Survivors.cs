namespace Tarnwel;

/// <summary>People on the balconies of a building.</summary>
public sealed partial class Survivors : Component
{
    /// <summary>Columns and row of the building's sheet, counted from its left and its top.</summary>
    public readonly record struct Balcony(float X0, float X1, float Row, int Count);
}

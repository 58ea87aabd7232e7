namespace Tarnwel;

/// <summary>People on the balconies of a building.</summary>
public sealed partial class Survivors : Component
{
    /// <summary>Columns and row of the building's sheet, counted from its left and its top.</summary>
    public readonly record struct Balcony(int X0, int X1, int Row, int Count);

    [Lasting(Because.LAUNCH_KEY)] public static bool Force;

    [Unbuilt]
    public static Survivors Attach(Entity host, int sheetW, int sheetH, Color tint, params Balcony[] balconies) => null;
}

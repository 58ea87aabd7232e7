namespace Tarnwel;

/// <summary>
/// The dead forest's parts. Each has a sheet, a frame, and a width in pixels: that of the fog which must cover it, or for Trees
/// and Shrubs that of the gloom around it.
/// </summary>
public static class ForestKit
{
    /// <summary>
    /// Sheets of the middle plane: its parts, and frame by frame their silhouettes, which keep the far plane from showing through.
    /// </summary>
    public const string MIDDLE = "forest_mid", MASKS = "forest_mid_fog";

    public static readonly (string sheet, int frame, float width)[]
        Trees = Row("forest_tree", 0, 10, 460),
        Shrubs = Row("forest_shrub", 0, 5, 320),
        FarTrees = [.. Row("forest_far", 0, 10, 440), .. Row("forest_far2", 0, 10, 440)],
        FarShrubs = Row("forest_farshrub", 0, 8, 320),
        Spruces = Row(MIDDLE, 0, 8, 160),
        Rocks = Row(MIDDLE, 8, 8, 160),
        Bushes = Row(MIDDLE, 16, 8, 160);

    static (string, int, float)[] Row(string sheet, int first, int count, float width) =>
        [.. Enumerable.Range(first, count).Select(frame => (sheet, frame, width))];
}

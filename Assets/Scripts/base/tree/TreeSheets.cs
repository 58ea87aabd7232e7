namespace Tarnwel;

/// <summary>The names of the tree's sheets by level, so that none has to be put together while the game runs.</summary>
public static class TreeSheets
{
    /// <summary>
    /// Grow: the tree on its way to the next level. Tilt: the tree that a thief pulls out. Build: the dome as it goes up or comes
    /// down. Gas fills it, and Glow is its light at night.
    /// </summary>
    public static readonly string[]
        Bark = Named("tree_", ""), Crown = Named("tree_", "_leaves"),
        Grow = Named("tree_", "_grow"), GrowCrown = Named("tree_", "_grow_leaves"),
        Tilt = Named("tree_", "_tilt"), TiltCrown = Named("tree_", "_tilt_leaves"),
        Dome = Named("dome_", ""), Build = Named("dome_", "_grow"), Gas = Named("dome_", "_gas"),
        Cracks = Named("dome_", "_crack"), Glow = Named("dome_", "_glow");

    static string[] Named(string thing, string what) =>
        [.. Enumerable.Range(0, TreeCore.TOP_LEVEL + 1).Select(level => $"{thing}{level}{what}")];
}

namespace Tarnwel;

public partial class Wall
{
    /// <summary>Shows what it is now.</summary>
    [Unbuilt] public void Refresh() { }

    /// <summary>The same at once, without the way there.</summary>
    [Unbuilt] public void Settle() { }

    /// <summary>The plain look of the planner's map, and the way back.</summary>
    [Unbuilt] public void LayoutSolid() { }
    [Unbuilt] public void GameLook() { }

    /// <summary>Whitens a picture; the white layer is made when it is first needed.</summary>
    [Unbuilt] public static void Veil(ref SpriteRenderer veil, SpriteRenderer host, float k) { }

    /// <summary>Writes the pictures of all scars into a folder.</summary>
    [Unbuilt] public static void DumpScars(string dir) { }
}

namespace Tarnwel;

/// <summary>Pieces of a picture that fly off and come to rest.</summary>
public sealed partial class Rubble : Component
{
    /// <param name="side">Where most pieces fly.</param>
    /// <param name="floor">Where they land; at the height of the burst when not a number.</param>
    [Unbuilt]
    public static void Burst(Sprite src, Vector2 at, int order, int count = 8, float side = 0, float spread = 26, float up = 90,
        float floor = float.NaN, bool sound = false) { }

    /// <summary>Drops the picture in one piece.</summary>
    /// <param name="owned">The picture goes with it.</param>
    [Unbuilt] public static void Slab(Sprite band, Vector2 at, int order, bool flip, float floor = 0, bool owned = false) { }
}

namespace Tarnwel;

// Ground and near ridges aren't lit by lamps; they get the frame's light by hand.
public static partial class LightCore
{
    /// <summary>The top of the near ridge.</summary>
    [Party] public static float ForeTop;

    [Unbuilt] public static Material GroundMaterial => null;
    [Unbuilt] public static void Fill(SpriteRenderer sr, bool fore) { }
    [Unbuilt] public static void Soil(SpriteRenderer sr) { }
}

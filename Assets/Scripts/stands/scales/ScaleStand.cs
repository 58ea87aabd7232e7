namespace Tarnwel;

/// <summary>The great machines side by side, to judge their scale and the height of the view.</summary>
public sealed partial class ScaleStand : Component
{
    /// <summary>The machine that the hero drives.</summary>
    [Party] public static Machine Aboard;

    [Lasting(Because.STAND)] public static bool Live;

    [Unbuilt] public static void Spawn(World world, float fromX) { }
    [Unbuilt] public static bool Rides(PlayerBody hero) => false;

    /// <summary>How high above the ground the eye is, for a view of this height.</summary>
    [Unbuilt] public static float EyeY(float view) => 0;
}

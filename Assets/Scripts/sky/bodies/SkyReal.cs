namespace Tarnwel;

/// <summary>Draws the sky with its cloud cover, view by view.</summary>
public static partial class SkyReal
{
    /// <summary>How far the sun has risen for the clouds, and how high it stands.</summary>
    [Party] public static float SunRise = 1, SunEl = float.NaN;

    [Unbuilt] public static void Frame(Material sky, SpriteRenderer sr, Vector2 quadSize, float camX, float dt, int slot) { }
    [Unbuilt] public static void Show(int slot) { }

    /// <summary>The picture of the air that the last view got; none while the sky is plain.</summary>
    [Unbuilt] public static Texture AirShown => null;
}

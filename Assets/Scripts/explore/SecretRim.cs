namespace Tarnwel;

/// <summary>Pictures with a dark outline around them.</summary>
public static partial class SecretRim
{
    /// <summary>The sprite itself when the width is below 1.</summary>
    [Unbuilt] public static Sprite Get(Sprite src, int width) => src;
}

namespace Tarnwel;

/// <summary>The distant planes of a place, which move with the camera, and the fog before them.</summary>
public sealed partial class LocationLayers
{
    public const int FAR = 0, MID = 1;

    /// <summary>The place makes its sprites: from a picture, a sorting order and a material.</summary>
    [Unbuilt]
    public LocationLayers(Func<Sprite, int, Material, SpriteRenderer> make, Sprite fogSprite, Color fogColor, float[] fogAlpha,
        Color fade) { }

    [Unbuilt]
    public void Add(Sprite sprite, Sprite mask, int plane, float anchor, float off, float width, bool flip, Material material) { }

    /// <summary>Puts everything where a camera sees it.</summary>
    [Unbuilt] public void Place(float x, float cx, float fogHeight, float density) { }
}

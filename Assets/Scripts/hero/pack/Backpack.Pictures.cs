namespace Tarnwel;

// Pictures and live copies of it.
public sealed partial class Backpack
{
    /// <summary>Width and height of the canvas.</summary>
    [Unbuilt] public (int W, int H) Canvas => default;
    [Unbuilt] public (int W, int H) CanvasSize => default;

    [Unbuilt] public void Layers(List<SpriteRenderer> into) { }

    /// <summary>A larger copy that lives along with it; answers its root.</summary>
    [Unbuilt] public SceneObject Lens(SceneObject parent, float scale, int lensOrder, bool withCover) => null;

    [Unbuilt] public Texture Picture(bool closed) => null;

    /// <summary>Of the "rim", the "cover", or else the core.</summary>
    [Unbuilt] public Texture PartTexture(string part) => null;

    /// <summary>Over a background, row by row from the bottom.</summary>
    [Unbuilt] public Color32[] Snapshot(Color32 back, int scale) => [];
}

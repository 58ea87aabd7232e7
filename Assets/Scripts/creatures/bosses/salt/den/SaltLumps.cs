namespace Tarnwel;

/// <summary>Round lumps on a blank canvas, which the under-ground shader melts into one mass.</summary>
sealed class SaltLumps
{
    /// <summary>Number of lumps for which the shader has room.</summary>
    const int LUMPS_MAX = 24;

    /// <summary>
    /// A lump's field reaches REACH radii. Above the ground the outline lies where the fields add up to EDGE: for a lone lump, at
    /// its radius, so EDGE is (1 − 1 / REACH²)². Below the ground the outline lies a little farther out.
    /// </summary>
    const float REACH = 1.22f, EDGE = 0.10767431f;

    /// <summary>A lump's inner radius, as a share of its radius: the lines that show the lumps of a heap are drawn by it.</summary>
    const float CORE = 0.85f;

    // What the arrays below hold is told in SpriteUnder.glsl.
    static readonly int LUMP_A = Shaders.Id("_LumpA"), LUMP_B = Shaders.Id("_LumpB"), LUMP_C = Shaders.Id("_LumpC"),
        CANVAS = Shaders.Id("_Canvas"), COUNT = Shaders.Id("_Lumps"), BLOB = Shaders.Id("_Blob");

    readonly Vector4[] lumpA = new Vector4[LUMPS_MAX], lumpB = new Vector4[LUMPS_MAX], lumpC = new Vector4[LUMPS_MAX];
    readonly SceneObject owner;
    readonly Sprite canvas;
    int count;

    public SaltLumps(SceneObject owner, int width, int height, Vector2 pivot)
    {
        var blank = new Texture(width, height, PixelKind.Byte);
        blank.Apply();
        (this.owner, canvas) = (owner, Sprite.Whole(blank, pivot));
        OwnedAssets.Hold(owner, canvas, blank);
        // No lump is pear-shaped.
        Array.Fill(lumpC, new(1, 1, 0, 0));
    }

    public SpriteRenderer AddLayer(string name, int order)
    {
        var layer = owner.AddSprite(name, order: order, sprite: canvas);
        UnderLook.Apply(layer);
        // With 1 the shader draws the lumps instead of the sprite.
        layer.Values.Set(BLOB, 1);
        FeedShader(layer, clock: 0);
        return layer;
    }

    /// <summary>Places lump number i. <see cref="FeedShader"/> then shows it.</summary>
    /// <param name="at">Pixels from the middle of the canvas's upper edge; y is negative, as it counts upwards.</param>
    /// <param name="turn">Radians, counter-clockwise.</param>
    /// <param name="squash">Factor by which the lump is longer along its turn, and thinner across it; 1 is round.</param>
    public void Pack(int i, Vector2 at, float radius, float turn = 0, float squash = 1)
    {
        lumpA[i] = new(at, REACH * radius * REACH * radius, CORE * radius);
        lumpB[i] = new(Maths.Direction(turn), 1 / squash, squash);
        count = Math.Max(count, i + 1);
    }

    /// <summary>Hands all lumps to a layer's shader.</summary>
    /// <param name="clock">The clock by which the mass sways, in radians; above the ground its eyes blink by it.</param>
    public void FeedShader(SpriteRenderer layer, float clock)
    {
        layer.Values.Set(LUMP_A, lumpA);
        layer.Values.Set(LUMP_B, lumpB);
        layer.Values.Set(LUMP_C, lumpC);
        layer.Values.Set(COUNT, count);
        layer.Values.Set(CANVAS, new Vector4(canvas.Rect.Size, clock, EDGE));
    }
}

namespace Tarnwel;

/// <summary>
/// A large sprite that the graphics card repaints, such as smoke or flame. Most of it is clear, so only the part that
/// holds something is shown, and it is painted only while a camera sees that part.
/// </summary>
public sealed class GpuPicture
{
    [Lasting(Because.SCRATCH)] static readonly CommandList wiping = new();

    public readonly RenderTexture Canvas;
    public readonly SpriteRenderer Renderer;

    /// <summary>Whether the last call of Show asked for a painting.</summary>
    bool drawn;

    public GpuPicture(SceneObject owner, RenderTexture canvas, Vector2 pivot, Material material, int order)
    {
        var sprite = new Sprite(Canvas = canvas, new(0, 0, canvas.Width, canvas.Height), pivot);
        Renderer = owner.Add<SpriteRenderer>();
        (Renderer.Sprite, Renderer.Material, Renderer.Order, Renderer.Enabled) = (sprite, material, order, false);
        OwnedAssets.Hold(owner, canvas, sprite);
    }

    /// <summary>Shows this part of the canvas, or nothing if it is empty. Returns whether it has to be painted now.</summary>
    public bool Show(RectInt part)
    {
        // No camera can have seen a sprite that was hidden until now, so it is painted in any case.
        bool shown = part.W > 0 && part.H > 0, wanted = shown && (Renderer.Seen || !Renderer.Enabled);
        (Renderer.Enabled, Renderer.ShownPart) = (shown, part);
        // A camera that comes by later must not find an old picture.
        if (drawn && shown && !wanted) Wipe();
        return drawn = wanted;
    }

    /// <summary>The matrix that lays a square of size 1 over a part of a canvas, in whose pixels everything is measured.</summary>
    public static Matrix4x4 Over(RectInt part) =>
        Matrix4x4.CreateScale(part.W, part.H, 1) * Matrix4x4.CreateTranslation(part.X, part.Y, 0);

    /// <summary>Loads a material; null, with the complaint in the log, if this graphics card can't paint with it.</summary>
    public static Material LoadMaterial(string material, string complaint)
    {
        if (Assets.Load<Material>(material) is { Supported: true } found && RenderTexture.CanCopy) return found;
        Log.Error(complaint);
        return null;
    }

    void Wipe()
    {
        wiping.Clear();
        wiping.SetTarget(Canvas);
        wiping.ClearColor(default);
        wiping.Run();
    }
}

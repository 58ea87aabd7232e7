namespace Tarnwel.Engine;

/// <summary>Draws a mesh among the sprites. Its place in the world is the object's.</summary>
public sealed class MeshRenderer : Renderer
{
    Rect bounds;

    public Mesh? Mesh { get; set; }

    internal override bool Drawable => Mesh is { gone: false, IndexCount: > 0 };
    private protected override Rect LocalBox => bounds;

    /// <summary>The mesh may be shared and measured again without telling us.</summary>
    private protected override bool Reshaped()
    {
        var now = Mesh?.Bounds ?? default;
        if (now == bounds) return false;
        bounds = now;
        return true;
    }
}

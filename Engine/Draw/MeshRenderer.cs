namespace Tarnwel.Engine;

/// <summary>Draws a mesh among the sprites. Its place in the world is the object's.</summary>
public sealed class MeshRenderer : Renderer
{
    Rect bounds;

    public Mesh? Mesh { get; set; }

    internal override bool Drawable => Mesh is { gone: false, IndexCount: > 0 };
    private protected override Rect LocalBox => bounds;

    /// <summary>Compares the mesh's bounds with those known here, since the mesh doesn't report when they change.</summary>
    private protected override bool Reshaped()
    {
        var now = Mesh?.Bounds ?? default;
        if (now == bounds) return false;
        bounds = now;
        return true;
    }
}

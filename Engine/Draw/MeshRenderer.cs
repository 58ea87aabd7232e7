namespace Tarnwel.Engine;

public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }
    public override Rect Bounds => default;
}

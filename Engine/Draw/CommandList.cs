namespace Tarnwel.Engine;

/// <summary>Drawing orders that are recorded, then carried out at once in their order.</summary>
public sealed class CommandList
{
    public void Clear() { }

    /// <summary>One or two targets; null is the screen.</summary>
    public void SetTarget(RenderTexture? first, RenderTexture? second = null) { }

    /// <summary>x 0..width, y 0..height, row 0 at the bottom.</summary>
    public void SetView(float width, float height) { }
    public void SetView(Matrix4x4 view, Matrix4x4 projection) { }
    public void ClearColor(Color color) { }
    public void SetGlobal(int id, float value) { }
    public void SetGlobal(int id, Vector4 value) { }
    public void SetGlobal(int id, Texture value) { }
    public void SetGlobal(int id, ReadOnlySpan<float> values) { }
    public void SetGlobal(int id, ReadOnlySpan<Vector4> values) { }
    public void Draw(Mesh mesh, Matrix4x4 place, Material material, int pass = 0, MaterialValues? values = null) { }

    /// <summary>The whole target through one pass of a material.</summary>
    public void Fill(Material material, int pass = 0, MaterialValues? values = null) { }
    public void Copy(Texture from, Texture to) { }

    /// <summary>A scaled copy; a material may change it on the way.</summary>
    public void Blit(Texture from, RenderTexture to, Material? material = null, int pass = 0) { }
    public void Run() { }
}

using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// Drawing commands that are recorded and later carried out one after the other. Afterwards the target and the view are those
/// from before, but what SetGlobal has set stays. A list can be filled again each frame without allocating.
/// </summary>
public sealed class CommandList
{
    enum Kind { Target, View, Clear, Number, Vector, Vectors, Texture, Draw, Fill, Copy, Blit }

    /// <summary>
    /// One command. Its id is that of a shared value, or for what is drawn the number of the material's pass. First and Second
    /// are its mesh, pictures or targets.
    /// </summary>
    record struct Step(Kind Kind, int Id = 0, Vector4 Value = default, Matrix4x4 Place = default, object? First = null,
        object? Second = null, Material? Material = null, MaterialValues? Values = null);

    static readonly Lazy<Material> copying = new(() => new("Copy", Shader.OfEngine("Copy")));

    readonly List<Step> steps = [];
    readonly List<Vector4> vectors = [];

    public void Clear()
    {
        steps.Clear();
        vectors.Clear();
    }

    /// <summary>
    /// Draws into one or two targets from here on; null for the window. One unit of the view is then one pixel.
    /// </summary>
    public void SetTarget(RenderTexture? first, RenderTexture? second = null) =>
        steps.Add(new(Kind.Target, First: first, Second: second));

    /// <summary>Sets the view for what follows: it reaches from (0, 0) at the lower left to (width, height).</summary>
    public void SetView(float width, float height) => SetView(Matrix4x4.Identity, View.FlatMatrix(width, height));
    public void SetView(Matrix4x4 view, Matrix4x4 projection) => steps.Add(new(Kind.View, Place: view * projection));

    /// <summary>Fills the whole target with one colour.</summary>
    public void ClearColor(Color color) => steps.Add(new(Kind.Clear, Value: Maths.ToLinear(color)));

    public void SetGlobal(int id, float value) => steps.Add(new(Kind.Number, id, new(value)));
    public void SetGlobal(int id, Vector4 value) => steps.Add(new(Kind.Vector, id, value));
    public void SetGlobal(int id, Texture value) => steps.Add(new(Kind.Texture, id, First: value));
    public void SetGlobal(int id, ReadOnlySpan<Vector4> values)
    {
        // The command holds where its values begin in "vectors", and how many there are.
        steps.Add(new(Kind.Vectors, id, new(vectors.Count, values.Length, 0, 0)));
        vectors.AddRange(values);
    }

    public void Draw(Mesh mesh, Matrix4x4 place, Material material, int pass = 0, MaterialValues? values = null) =>
        steps.Add(new(Kind.Draw, pass, Place: place, First: mesh, Material: material, Values: values));

    /// <summary>Draws one pass of a material over the whole target.</summary>
    /// <param name="part">the part that is painted, as fractions of the target; null for all of it</param>
    public void Fill(Material material, int pass = 0, MaterialValues? values = null, Rect? part = null)
    {
        var p = part ?? new(0, 0, 1, 1);
        steps.Add(new(Kind.Fill, pass, new(p.X, p.Y, p.W, p.H), Matrix4x4.Identity, Material: material, Values: values));
    }

    /// <summary>Copies a picture texel by texel, as much of it as fits.</summary>
    public void Copy(Texture from, Texture to) => steps.Add(new(Kind.Copy, First: from, Second: to));

    /// <summary>Draws a picture over the whole target, scaled to fit. A material may change it on the way.</summary>
    /// <param name="part">what is copied, as fractions of the picture</param>
    public void Blit(Texture from, RenderTexture to, Material? material = null, int pass = 0, Rect? part = null)
    {
        var p = part ?? new(0, 0, 1, 1);
        var place = Matrix4x4.CreateTranslation(-p.X, -p.Y, 0) * Matrix4x4.CreateScale(1 / p.W, 1 / p.H, 1);
        steps.Add(new(Kind.Blit, pass, Place: place, First: from, Second: to, Material: material));
    }

    public void Run()
    {
        if (!Gl.Ready) return;
        var (where, view) = (Gl.Where, View.Now);
        foreach (ref readonly var step in CollectionsMarshal.AsSpan(steps)) CarryOut(step);
        Gl.GoBack(where);
        View.Set(view);
    }

    void CarryOut(in Step step)
    {
        var shared = Shaders.Values;
        switch (step.Kind)
        {
            case Kind.Target: Aim((RenderTexture?)step.First, (RenderTexture?)step.Second); break;
            case Kind.View: View.Set(View.Now with { Matrix = step.Place, Eye = default }); break;
            case Kind.Clear:
                Gl.Api.ClearColor(step.Value.X, step.Value.Y, step.Value.Z, step.Value.W);
                Gl.Api.Clear(ClearBufferMask.ColorBufferBit);
                break;
            case Kind.Number: shared.Set(step.Id, step.Value.X); break;
            case Kind.Vector: shared.Set(step.Id, step.Value); break;
            case Kind.Texture: shared.Set(step.Id, (Texture?)step.First); break;
            case Kind.Vectors: shared.Set(step.Id, VectorsOf(step.Value)); break;
            case Kind.Draw: DrawMesh((Mesh)step.First!, step, main: null); break;
            case Kind.Fill: Fill(step); break;
            case Kind.Copy: FrameBuffers.Copy((Texture)step.First!, (Texture)step.Second!); break;
            case Kind.Blit:
                var where = Gl.Where;
                var view = View.Now;
                Aim((RenderTexture)step.Second!, second: null);
                DrawOverTarget(step with { Material = step.Material ?? copying.Value }, (Texture)step.First!);
                Gl.GoBack(where);
                View.Set(view);
                break;
        }
    }

    ReadOnlySpan<Vector4> VectorsOf(Vector4 where) => CollectionsMarshal.AsSpan(vectors).Slice((int)where.X, (int)where.Y);

    static void Aim(RenderTexture? first, RenderTexture? second)
    {
        Gl.DrawInto(first, second);
        int width = first?.Width ?? Display.Width, height = first?.Height ?? Display.Height;
        View.Set(View.Flat(width, height, width, height));
    }

    static void Fill(in Step step)
    {
        var target = Gl.Where.Viewport;
        var part = Screen.ToPixels(new(step.Value.X, step.Value.Y, step.Value.Z, step.Value.W), target.W, target.H);
        Gl.Api.Enable(EnableCap.ScissorTest);
        Gl.Api.Scissor(part.X, part.Y, (uint)part.W, (uint)part.H);
        DrawOverTarget(step, main: null);
        Gl.Api.Disable(EnableCap.ScissorTest);
    }

    static void DrawOverTarget(in Step step, Texture? main)
    {
        var view = View.Now;
        View.Set(view with { Matrix = View.FlatMatrix(1, 1), Eye = default });
        DrawMesh(Mesh.UnitQuad, step, main);
        View.Set(view);
    }

    static void DrawMesh(Mesh mesh, in Step step, Texture? main)
    {
        if (!mesh.Lives() || !step.Material.Lives()) return;
        step.Material.Use(step.Id, PictureFrom.Texture, main, step.Values).PutAt(step.Place);
        mesh.Draw();
    }
}

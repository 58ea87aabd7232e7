using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// The light that falls on a view, summed up in a picture at a third of its resolution. Where only the global light shines, one
/// texel holds it and nothing is drawn.
/// </summary>
sealed class LightPicture
{
    /// <summary>Pixels of the view that a texel of the light covers, across and up.</summary>
    const int COARSE = 3;

    static readonly Material lamps = new("Lamps", Shader.OfEngine("Lamps")), cookie = new("Cookie", Shader.OfEngine("Cookie"));

    /// <summary>The view's lamps, round ones and those with an outline.</summary>
    readonly LampMesh mesh = new();

    /// <summary>Four corners for each of the lights that have the shape of a sprite.</summary>
    readonly Corners corners = new();
    readonly QuadBuffer buffer = new();
    readonly List<Light2D> spriteLights = [];

    /// <summary>The one texel that serves as the picture while only the global light shines.</summary>
    readonly RenderTexture even = new(1, 1, PixelKind.Half) { Name = "even light" };
    RenderTexture? picture;

    /// <summary>Sum of the global lights, which shine everywhere alike.</summary>
    public Vector4 Global { get; private set; }

    /// <summary>True if there is nothing to draw but the global light.</summary>
    public bool OnlyGlobal { get; private set; }

    /// <summary>Collects the lights that shine into a view, and all that have an outline.</summary>
    public void Gather(in ViewSnapshot sight)
    {
        Global = default;
        mesh.Clear();
        corners.Clear();
        spriteLights.Clear();
        foreach (var light in Light2D.Shining)
        {
            if (!sight.SeesLayer(light.Object.Layer)) continue;
            switch (light.Kind)
            {
                case LightKind.Global: Global += light.Strength; break;
                case LightKind.Point when Reaches(light, light.OuterRadius, sight): mesh.AddRound(light, sight); break;
                case LightKind.Freeform when light.Intensity != 0: mesh.AddOutline(light, sight); break;
                case LightKind.Sprite when light.Cookie is { gone: false, Texture.gone: false } shape && light.Intensity != 0
                    && WorldBox.Around(shape.Bounds, light.Object.World).Overlaps(sight.Box):
                    spriteLights.Add(light);
                    break;
            }
        }
        OnlyGlobal = mesh.Empty && spriteLights.Count == 0;
    }

    static bool Reaches(Light2D light, float radius, in ViewSnapshot sight)
    {
        if (radius <= 0 || light.Intensity == 0) return false;
        var lit = new Rect(-radius, -radius, 2 * radius, 2 * radius);
        return WorldBox.Around(lit, light.Object.World).Overlaps(sight.Box);
    }

    /// <summary>Makes the picture for a target of this size and gives it to all lit materials.</summary>
    /// <param name="seen">The part of the target that will be seen, 0..1; lamps are left out elsewhere.</param>
    public void Draw(in ViewSnapshot sight, int width, int height, Rect viewport, Rect seen)
    {
        var target = even;
        if (!OnlyGlobal) target = Fit((width + COARSE - 1) / COARSE, (height + COARSE - 1) / COARSE);
        Gl.DrawInto(target);
        Gl.Api.ClearColor(Global.X, Global.Y, Global.Z, 1);
        Gl.Api.Clear(ClearBufferMask.ColorBufferBit);
        Shaders.Values.Set(Shaders.Lights, target);
        if (OnlyGlobal) return;

        Gl.Viewport(Screen.ToPixels(viewport, target.Width, target.Height));
        View.Set(sight.View);
        // Texels blend, and air that shimmers looks a little beyond.
        const int MARGIN = 8;
        var part = Screen.ToPixels(seen, target.Width, target.Height);
        Gl.Api.Enable(EnableCap.ScissorTest);
        Gl.Api.Scissor(part.X - MARGIN, part.Y - MARGIN, (uint)(part.W + 2 * MARGIN), (uint)(part.H + 2 * MARGIN));
        if (!mesh.Empty) mesh.Draw(lamps);
        foreach (var light in spriteLights) Add(light, sight);
        if (spriteLights.Count > 0) DrawSpriteLights();
        Gl.Api.Disable(EnableCap.ScissorTest);
    }

    void DrawSpriteLights()
    {
        buffer.Send(corners.All);
        for (int i = 0; i < spriteLights.Count; i++)
        {
            var shape = spriteLights[i].Cookie!;
            var from = shape.OnPages(out _, out _) ? PictureFrom.SmoothPages : PictureFrom.Texture;
            cookie.Use(0, from, shape.Texture).PutAt(Matrix4x4.Identity);
            buffer.Draw(i * 4, 4);
        }
    }

    void Add(Light2D light, in ViewSnapshot sight)
    {
        var shape = light.Cookie!;
        shape.OnPages(out var uv, out int layer);
        var box = shape.Bounds;
        var look = new SpriteLook(uv, layer, shape.Texture.Filter == Filtering.Point ? 0 : 1, light.Strength);
        SpriteCorners.AddBox(corners, new(light.Object.World, sight, Vector2.One), box.X, box.Y, box.Right, box.Top, look, uv);
    }

    RenderTexture Fit(int width, int height)
    {
        if (picture is { } kept && (kept.Width, kept.Height) == (width, height)) return kept;
        picture.DiscardNow();
        return picture = new(width, height, PixelKind.Half) { Name = "light", Filter = Filtering.Smooth };
    }
}

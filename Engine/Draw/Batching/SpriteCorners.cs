namespace Tarnwel.Engine;

/// <summary>Where a sprite's texels lie, and what the shader is told with each corner.</summary>
/// <param name="Layer">Number of the shared page, plus a fraction if lamps light the sprite or it adds light (see Shot).</param>
/// <param name="Smooth">1 if neighbouring texels blend, 0 for hard pixels.</param>
record struct SpriteLook(Rect Uv, float Layer, float Smooth, Vector4 Tint);

/// <summary>
/// Turns sprites into corners relative to the eye: whole ones, tiled ones, and those with a shape of their own.
/// </summary>
static class SpriteCorners
{
    /// <summary>Texels left out at each edge of a sprite's part of a sheet, or rounding would show its neighbours.</summary>
    const float INSET = 1f / 512;

    public static void Add(Corners to, SpriteRenderer renderer, SpriteLook look, in ViewSnapshot sight)
    {
        var sprite = renderer.Sprite!;
        var mirror = new Vector2(renderer.FlipX ? -1 : 1, renderer.FlipY ? -1 : 1);
        var place = new Spot(renderer.Object.World, sight, mirror);
        // A whole texture has no neighbours.
        float inset = look.Uv == new Rect(0, 0, 1, 1) ? 0 : INSET;
        float insetX = look.Uv.W / sprite.Rect.W * inset, insetY = look.Uv.H / sprite.Rect.H * inset;
        if (renderer.ShownPart is { W: > 0 } part)
        {
            float u = look.Uv.W / sprite.Rect.W, v = look.Uv.H / sprite.Rect.H;
            look.Uv = new(look.Uv.X + part.X * u, look.Uv.Y + part.Y * v, part.W * u, part.H * v);
        }
        look.Uv = new(look.Uv.X + insetX, look.Uv.Y + insetY, look.Uv.W - 2 * insetX, look.Uv.H - 2 * insetY);
        if (renderer.TiledSize != default) Tiles.Add(to, renderer, look, place, sight);
        else if (sprite.ShapePoints is { } points) AddShape(to, sprite, points, look, place);
        else
        {
            var box = renderer.DrawnBox;
            AddBox(to, place, box.X, box.Y, box.Right, box.Top, look, look.Uv);
        }
    }

    /// <summary>
    /// Adds a whole sprite from the shared pages: a faster version of <see cref="Add"/>.
    /// Clear edges are left out unless texels blend.
    /// </summary>
    public static void AddWhole(Corners to, SpriteRenderer renderer, in Rect uv, float layer, float smooth, in Vector4 tint,
        in ViewSnapshot sight)
    {
        const float EDGE = INSET / Pages.SIZE;
        ref readonly var at = ref renderer.Object.World;
        ref readonly var ink = ref renderer.Sprite!.Ink;
        ref readonly var box = ref smooth > 0 ? ref renderer.Sprite.Box : ref ink.Box;
        double x = at.X - sight.EyeX, y = at.Y - sight.EyeY;
        double left = renderer.FlipX ? -box.X : box.X, right = renderer.FlipX ? left - box.W : left + box.W;
        double bottom = renderer.FlipY ? -box.Y : box.Y, top = renderer.FlipY ? bottom - box.H : bottom + box.H;
        float u = uv.X + EDGE, v = uv.Y + EDGE, wide = uv.W - 2 * EDGE, high = uv.H - 2 * EDGE, u2 = u + wide, v2 = v + high;
        if (smooth == 0)
        {
            ref readonly var share = ref ink.Share;
            (u2, v2) = (u + share.Right * wide, v + share.Top * high);
            (u, v) = (u + share.X * wide, v + share.Y * high);
        }
        var four = to.Next();
        Put(ref four[3], left, top, u, v2, in at, in tint);
        Put(ref four[2], right, top, u2, v2, in at, in tint);
        Put(ref four[1], right, bottom, u2, v, in at, in tint);
        Put(ref four[0], left, bottom, u, v, in at, in tint);

        void Put(ref DrawnCorner corner, double localX, double localY, float u, float v, in Placement at, in Vector4 tint)
        {
            corner.Position = new(
                (float)(x + localX * at.RightX + localY * at.UpX),
                (float)(y + localX * at.RightY + localY * at.UpY));
            corner.Color = tint;
            corner.Uv = new(u, v);
            corner.Layer = layer;
            corner.Smooth = smooth;
        }
    }

    /// <summary>Adds a local rectangle that shows a part of a picture.</summary>
    public static void AddBox(
        Corners to, in Spot place, double left, double bottom, double right, double top, in SpriteLook look, in Rect uv)
    {
        var four = to.Next();
        Set(out four[0], place.Of(left, bottom), uv.X, uv.Y, look);
        Set(out four[1], place.Of(right, bottom), uv.Right, uv.Y, look);
        Set(out four[2], place.Of(right, top), uv.Right, uv.Top, look);
        Set(out four[3], place.Of(left, top), uv.X, uv.Top, look);
    }

    static void AddShape(Corners to, Sprite sprite, Vector2[] points, in SpriteLook look, in Spot place)
    {
        var triangles = sprite.ShapeTriangles!;
        for (int i = 0; i < triangles.Length; i += 3)
        {
            // Every piece has four corners, so a triangle repeats its last one.
            var four = to.Next();
            for (int c = 0; c < 4; c++)
            {
                var p = points[triangles[i + Math.Min(c, 2)]];
                var share = p / sprite.Rect.Size;
                var local = (p - sprite.PivotPixels) / sprite.PixelsPerUnit;
                float u = look.Uv.X + share.X * look.Uv.W, v = look.Uv.Y + share.Y * look.Uv.H;
                Set(out four[c], place.Of(local.X, local.Y), u, v, look);
            }
        }
    }

    static void Set(out DrawnCorner corner, Vector2 at, float u, float v, in SpriteLook look)
    {
        corner.Position = at;
        corner.Color = look.Tint;
        corner.Uv = new(u, v);
        corner.Layer = look.Layer;
        corner.Smooth = look.Smooth;
    }

    /// <summary>
    /// Converts local units to places relative to the eye. Equal local places give equal bits, so neighbours leave no gap.
    /// </summary>
    public readonly struct Spot(in Placement at, in ViewSnapshot sight, Vector2 mirror)
    {
        readonly double x = at.X - sight.EyeX, y = at.Y - sight.EyeY;
        readonly double rightX = at.RightX * mirror.X, rightY = at.RightY * mirror.X;
        readonly double upX = at.UpX * mirror.Y, upY = at.UpY * mirror.Y;

        public Vector2 Of(double localX, double localY) =>
            new((float)(x + localX * rightX + localY * upX), (float)(y + localX * rightY + localY * upY));
    }
}

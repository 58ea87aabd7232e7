namespace Tarnwel.Engine;

/// <summary>A corner of a piece of interface: in local units while a graphic keeps it, on the screen when it is drawn.</summary>
struct UiVertex(Vector2 position, Vector2 uv, Vector4 color)
{
    public Vector2 Position = position;

    /// <summary>Position within the texture, from 0 to 1.</summary>
    public Vector2 Uv = uv;

    /// <summary>Colour in linear light; may be brighter than white.</summary>
    public Vector4 Color = color;

    public static UiVertex Lerp(in UiVertex a, in UiVertex b, float t) =>
        new(Vector2.Lerp(a.Position, b.Position, t), Vector2.Lerp(a.Uv, b.Uv, t), Vector4.Lerp(a.Color, b.Color, t));
}

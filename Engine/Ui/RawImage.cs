namespace Tarnwel.Engine;

/// <summary>A texture or a part of one, which repeats beyond its edges.</summary>
public sealed class RawImage : Graphic
{
    /// <summary>
    /// Maximum number of repeats that are drawn one by one. Beyond it, only a texture with <see cref="Texture.Repeat"/> repeats.
    /// </summary>
    const int MOST_REPEATS = 10_000;

    public Texture? Texture { get; set => Reshape(ref field, value); }

    /// <summary>The shown part of the texture, in fractions of its size, from the lower left.</summary>
    public Rect ShownPart { get; set => Reshape(ref field, value); } = new(0, 0, 1, 1);

    public override float PreferredWidth => Texture.Lives() ? Texture.Width * ShownPart.W : 0;
    public override float PreferredHeight => Texture.Lives() ? Texture.Height * ShownPart.H : 0;

    internal override Destroyable? Source => Texture;

    private protected override void Build(UiShape into, Vector4 color)
    {
        if (Texture != null && !Texture.Lives()) return;
        into.Texture = Texture ?? Engine.Texture.White;
        Rect area = Box.Rect;
        int left = Maths.FloorInt(ShownPart.X), right = Maths.CeilInt(ShownPart.Right);
        int bottom = Maths.FloorInt(ShownPart.Y), top = Maths.CeilInt(ShownPart.Top);
        bool once = ShownPart.W <= 0 || ShownPart.H <= 0 || right - left <= 1 && top - bottom <= 1;
        if (once || (right - left) * (long)(top - bottom) > MOST_REPEATS)
        {
            into.Add(area, new(ShownPart.X - left, ShownPart.Y - bottom, ShownPart.W, ShownPart.H), color);
            return;
        }
        for (int y = bottom; y < top; y++)
            for (int x = left; x < right; x++) AddRepeat(into, area, x, y, color);
    }

    void AddRepeat(UiShape into, Rect area, int x, int y, Vector4 color)
    {
        Rect seen = ClipAreas.Common(ShownPart, new(x, y, 1, 1));
        if (seen.W <= 0 || seen.H <= 0) return;
        float w = area.W / ShownPart.W, h = area.H / ShownPart.H;
        var part = new Rect(area.X + (seen.X - ShownPart.X) * w, area.Y + (seen.Y - ShownPart.Y) * h, seen.W * w, seen.H * h);
        into.Add(part, seen with { X = seen.X - x, Y = seen.Y - y }, color);
    }
}

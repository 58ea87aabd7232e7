namespace Tarnwel.Engine;

/// <summary>A texture or a part of one, which repeats beyond its edges.</summary>
public sealed class RawImage : Graphic
{
    /// <summary>Maximum number of repeats that are drawn one by one.</summary>
    const int MOST_REPEATS = 10_000;

    public Texture? Texture { get; set => Reshape(ref field, value); }

    /// <summary>The shown part of the texture, in fractions of its size, from the lower left.</summary>
    public Rect Window { get; set => Reshape(ref field, value); } = new(0, 0, 1, 1);

    public override float PreferredWidth => Texture.Lives() ? Texture.Width * Window.W : 0;
    public override float PreferredHeight => Texture.Lives() ? Texture.Height * Window.H : 0;

    internal override Destroyable? Source => Texture;

    private protected override void Build(UiShape into, Vector4 color)
    {
        if (Texture != null && !Texture.Lives()) return;
        into.Texture = Texture ?? Engine.Texture.White;
        Rect area = Box.Rect;
        int left = Maths.FloorInt(Window.X), right = Maths.CeilInt(Window.Right);
        int bottom = Maths.FloorInt(Window.Y), top = Maths.CeilInt(Window.Top);
        bool once = Window.W <= 0 || Window.H <= 0 || right - left <= 1 && top - bottom <= 1;
        if (once || (right - left) * (long)(top - bottom) > MOST_REPEATS)
        {
            into.Add(area, new(Window.X - left, Window.Y - bottom, Window.W, Window.H), color);
            return;
        }
        for (int y = bottom; y < top; y++)
            for (int x = left; x < right; x++) AddRepeat(into, area, x, y, color);
    }

    void AddRepeat(UiShape into, Rect area, int x, int y, Vector4 color)
    {
        Rect seen = ClipAreas.Common(Window, new(x, y, 1, 1));
        if (seen.W <= 0 || seen.H <= 0) return;
        float w = area.W / Window.W, h = area.H / Window.H;
        var part = new Rect(area.X + (seen.X - Window.X) * w, area.Y + (seen.Y - Window.Y) * h, seen.W * w, seen.H * h);
        into.Add(part, seen with { X = seen.X - x, Y = seen.Y - y }, color);
    }
}

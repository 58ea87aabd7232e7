namespace Tarnwel.Engine;

/// <summary>A rectangle in whole pixels from its lower left corner.</summary>
public record struct RectInt(int X, int Y, int W, int H)
{
    public readonly int Right => X + W;
    public readonly int Top => Y + H;

    public static implicit operator Rect(RectInt r) => new(r.X, r.Y, r.W, r.H);
}

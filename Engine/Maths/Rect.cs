namespace Tarnwel.Engine;

/// <summary>A rectangle from its lower left corner; y grows upward.</summary>
public record struct Rect(float X, float Y, float W, float H)
{
    public readonly float Right => X + W;
    public readonly float Top => Y + H;
    public readonly Vector2 Center => new(X + W / 2, Y + H / 2);
    public readonly Vector2 Min => new(X, Y);
    public readonly Vector2 Max => new(X + W, Y + H);
    public readonly Vector2 Size => new(W, H);

    public static Rect Between(float left, float bottom, float right, float top) => new(left, bottom, right - left, top - bottom);

    public readonly bool Contains(Vector2 p) => p.X >= X && p.X < X + W && p.Y >= Y && p.Y < Y + H;

    /// <summary>Like <see cref="Contains"/>, but the right and the upper edge belong to the rectangle, too.</summary>
    public readonly bool Covers(Vector2 p) => p.X >= X && p.X <= Right && p.Y >= Y && p.Y <= Top;

    public readonly bool Overlaps(Rect o) => o.X < X + W && X < o.X + o.W && o.Y < Y + H && Y < o.Y + o.H;
    public readonly Rect Grown(float by) => new(X - by, Y - by, W + 2 * by, H + 2 * by);
}

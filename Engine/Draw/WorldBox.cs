namespace Tarnwel.Engine;

/// <summary>An upright box in the world, exact to a pixel also far from the world's origin.</summary>
readonly record struct WorldBox(double Left, double Bottom, double Right, double Top)
{
    public Rect Rect => new((float)Left, (float)Bottom, (float)(Right - Left), (float)(Top - Bottom));

    public double Area => (Right - Left) * (Top - Bottom);

    public bool Overlaps(in WorldBox o) => Left < o.Right && o.Left < Right && Bottom < o.Top && o.Bottom < Top;

    /// <summary>
    /// Returns the part of the box that lies in another one. If they don't meet, the result's left edge is right of its right one,
    /// or its bottom above its top; its Area may still be above 0.
    /// </summary>
    public WorldBox Within(in WorldBox o) =>
        new(Math.Max(Left, o.Left), Math.Max(Bottom, o.Bottom), Math.Min(Right, o.Right), Math.Min(Top, o.Top));

    /// <summary>The box around a local rectangle that stands in the world, turned and scaled.</summary>
    public static WorldBox Around(in Rect local, in Placement at)
    {
        float x = local.X + local.W / 2, y = local.Y + local.H / 2, halfW = Math.Abs(local.W / 2), halfH = Math.Abs(local.H / 2);
        double centerX = at.X + x * (double)at.RightX + y * (double)at.UpX;
        double centerY = at.Y + x * (double)at.RightY + y * (double)at.UpY;
        double reachX = halfW * (double)Math.Abs(at.RightX) + halfH * (double)Math.Abs(at.UpX);
        double reachY = halfW * (double)Math.Abs(at.RightY) + halfH * (double)Math.Abs(at.UpY);
        return new(centerX - reachX, centerY - reachY, centerX + reachX, centerY + reachY);
    }
}

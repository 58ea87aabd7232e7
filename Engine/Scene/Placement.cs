namespace Tarnwel.Engine;

/// <summary>
/// Where an object stands in the world: an origin in doubles, so that stages a hundred thousand units away stay exact,
/// and the two axes of its local space.
/// </summary>
struct Placement
{
    public double X, Y;
    public float Z;

    /// <summary>
    /// The two axes of the local space: how far one local unit to the right, and one up, leads along the world's x and y.
    /// </summary>
    public float RightX, RightY, UpX, UpY;

    public static readonly Placement Origin = new() { RightX = 1, UpY = 1 };

    public readonly Vector2 Position => new((float)X, (float)Y);

    public readonly void ToWorld(double x, double y, out double worldX, out double worldY)
    {
        worldX = X + x * RightX + y * UpX;
        worldY = Y + x * RightY + y * UpY;
    }

    /// <summary>
    /// Converts a place of the world to local units. Where a scale of 0 has flattened an axis, the result along it is 0; if the
    /// space is turned, along both axes.
    /// </summary>
    public readonly void ToLocal(double worldX, double worldY, out double x, out double y)
    {
        double dx = worldX - X, dy = worldY - Y;
        if (RightY == 0 && UpX == 0)
        {
            x = RightX == 0 ? 0 : dx / RightX;
            y = UpY == 0 ? 0 : dy / UpY;
            return;
        }
        var area = (double)RightX * UpY - (double)RightY * UpX;
        if (area == 0) { x = y = 0; return; }
        x = (dx * UpY - dy * UpX) / area;
        y = (dy * RightX - dx * RightY) / area;
    }

    /// <summary>The placement of a child that stands at (x, y, z) in here, turned and scaled.</summary>
    public readonly Placement Child(double x, double y, float z, float degrees, Vector2 scale)
    {
        var child = new Placement { Z = Z + z };
        ToWorld(x, y, out child.X, out child.Y);
        SinCos(degrees, out var sin, out var cos);
        child.RightX = (RightX * cos + UpX * sin) * scale.X;
        child.RightY = (RightY * cos + UpY * sin) * scale.X;
        child.UpX = (UpX * cos - RightX * sin) * scale.Y;
        child.UpY = (UpY * cos - RightY * sin) * scale.Y;
        return child;
    }

    /// <summary>
    /// Sine and cosine of an angle in degrees. Quarter turns are exact, so that wide things stay on their pixels.
    /// </summary>
    static void SinCos(float degrees, out float sin, out float cos)
    {
        switch (degrees)
        {
            case 0: sin = 0; cos = 1; break;
            case 90 or -270: sin = 1; cos = 0; break;
            case 180 or -180: sin = 0; cos = -1; break;
            case 270 or -90: sin = -1; cos = 0; break;
            default: sin = Maths.Sin(degrees * Maths.TO_RADIANS); cos = Maths.Cos(degrees * Maths.TO_RADIANS); break;
        }
    }

    public readonly Matrix4x4 Matrix => new(
        RightX, RightY, 0, 0,
        UpX, UpY, 0, 0,
        0, 0, 1, 0,
        (float)X, (float)Y, Z, 1);

    public readonly Matrix4x4 Inverse
    {
        get
        {
            ToLocal(0, 0, out var x, out var y);
            ToLocal(X + 1, Y, out var rightX, out var rightY);
            ToLocal(X, Y + 1, out var upX, out var upY);
            return new((float)rightX, (float)rightY, 0, 0, (float)upX, (float)upY, 0, 0, 0, 0, 1, 0, (float)x, (float)y, -Z, 1);
        }
    }
}

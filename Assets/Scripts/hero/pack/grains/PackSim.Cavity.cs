using System.Runtime.InteropServices;

namespace Tarnwel;

// The backpack's inner walls, which hold the grains of energy, as a field of distances that is worked out once.
public sealed partial class PackSim
{
    /// <summary>Points of the field per pixel, and pixels that it reaches beyond the cavity.</summary>
    const int FIELD_RES = 4, FIELD_PAD = 4;

    /// <summary>Pixels of room above a grain in the throat, and on each side of it.</summary>
    const float THROAT_CLEAR = 0.15f;

    /// <summary>Points of the edge, with the throat.</summary>
    List<Vector2> outline;

    /// <summary>Distance of each point along the edge.</summary>
    float[] along;

    /// <summary>Size of the field in points.</summary>
    int fw, fh;

    /// <summary>Distances to the wall, below 0 inside.</summary>
    float[] field;

    /// <summary>Directions out through the nearest wall.</summary>
    Vector2[] normals;

    /// <summary>Length of the edge in pixels, with the throat.</summary>
    public float ContourLength { get; private set; }

    void BakeField(List<Vector2> contour)
    {
        outline = WithThroat(contour);
        along = new float[outline.Count];
        for (int k = 0; k < outline.Count; k++)
        {
            along[k] = ContourLength;
            ContourLength += (outline[(k + 1) % outline.Count] - outline[k]).Length();
        }
        fw = Maths.CeilInt((W + 2 * FIELD_PAD) * FIELD_RES) + 1;
        fh = Maths.CeilInt((H + 2 * FIELD_PAD) * FIELD_RES) + 1;
        field = new float[fw * fh];
        normals = new Vector2[fw * fh];
        for (int i = 0; i < fh; i++)
            for (int j = 0; j < fw; j++)
            {
                var p = new Vector2((float)j / FIELD_RES - FIELD_PAD, (float)i / FIELD_RES - FIELD_PAD);
                (field[j + i * fw], normals[j + i * fw]) = Measured(p);
            }
    }

    /// <summary>Adds the throat, a chimney on the flat top in which grains appear.</summary>
    List<Vector2> WithThroat(List<Vector2> poly)
    {
        float left = ThroatX - InletHalf, right = ThroatX + InletHalf, top = H + GRAIN + THROAT_CLEAR;
        int k = FlatTop(poly, H, left, right);
        if (k > 0) return [.. poly[..k], new(right, H), new(right, top), new(left, top), new(left, H), .. poly[k..]];
        Log.Warn("Рюкзак: горловина шире прямого верха — зерну негде родиться");
        return poly;
    }

    /// <summary>
    /// Returns the index of the point that ends a straight edge at this height, if that spans all from left to right; 0 for none.
    /// </summary>
    static int FlatTop(List<Vector2> poly, float height, float left, float right)
    {
        for (int k = 1; k <= poly.Count; k++)
        {
            Vector2 a = poly[k - 1], b = poly[k % poly.Count];
            if (Math.Abs(a.Y - height) <= 0.001f && Math.Abs(b.Y - height) <= 0.001f && a.X >= right && b.X <= left) return k;
        }
        return 0;
    }

    static float HalfThroat(PackShape shape) => Math.Max(shape.Inlet * 0.5f, 1) + THROAT_CLEAR;

    /// <summary>Whether the shape's top is flat enough for a throat. Without one, nothing can be poured in.</summary>
    public static bool HasThroat(PackShape shape)
    {
        float half = HalfThroat(shape);
        return FlatTop(shape.Contour(), shape.Height, shape.ThroatX - half, shape.ThroatX + half) > 0;
    }

    /// <summary>Returns what the field holds for a place: its distance to the wall, and the direction out through it.</summary>
    (float, Vector2) Measured(Vector2 p)
    {
        float best = float.MaxValue;
        Vector2 nearest = default, wall = new(0, 1);
        for (int k = 0; k < outline.Count; k++)
        {
            Vector2 a = outline[k], b = outline[(k + 1) % outline.Count], q = a + (b - a) * Share(a, b, p);
            float far = (p - q).LengthSquared();
            if (far >= best) continue;
            (best, nearest) = (far, q);
            wall = Unit(new(b.Y - a.Y, a.X - b.X));
        }
        float d = MathF.Sqrt(best);
        bool inside = Contour.Holds(CollectionsMarshal.AsSpan(outline), p);
        if (d > 0.0001f) wall = (p - nearest) / (inside ? -d : d);
        return (inside ? -d : d, wall);
    }

    /// <summary>Returns the share of the way from a to b at which the point nearest to p lies.</summary>
    static float Share(Vector2 a, Vector2 b, Vector2 p) =>
        Maths.Clamp01(Dot(p - a, b - a) / Math.Max((b - a).LengthSquared(), 0.000001f));

    /// <summary>Returns the distance to the wall, below 0 inside. It goes on growing beyond the field.</summary>
    public float Sdf(float x, float y)
    {
        int k = Cell(x, y, out float tx, out float ty, out float beyond);
        float low = field[k] + (field[k + 1] - field[k]) * tx;
        float high = field[k + fw] + (field[k + fw + 1] - field[k + fw]) * tx;
        return low + (high - low) * ty + beyond;
    }

    /// <summary>Like Sdf(x, y), but n also gets the direction out through the nearest wall.</summary>
    public float Sdf(float x, float y, out Vector2 n)
    {
        int k = Cell(x, y, out float tx, out float ty, out _);
        Vector2 low = normals[k] + (normals[k + 1] - normals[k]) * tx;
        Vector2 high = normals[k + fw] + (normals[k + fw + 1] - normals[k + fw]) * tx;
        n = low + (high - low) * ty;
        float length = n.Length();
        n = length > 0.00001f ? n / length : new(0, 1);
        return Sdf(x, y);
    }

    /// <summary>Returns the index of the field's point to the lower left of a place.</summary>
    /// <param name="tx">How far the place lies on the way to the next point on the right, 0 to 1; ty: to the next one above.</param>
    /// <param name="beyond">Pixels by which the place lies outside the field; it then counts as the nearest place in it.</param>
    int Cell(float x, float y, out float tx, out float ty, out float beyond)
    {
        var g = new Vector2((x + FIELD_PAD) * FIELD_RES, (y + FIELD_PAD) * FIELD_RES);
        var c = new Vector2(Math.Clamp(g.X, 0, fw - 1.001f), Math.Clamp(g.Y, 0, fh - 1.001f));
        (int j, int i) = ((int)c.X, (int)c.Y);
        (tx, ty) = (c.X - j, c.Y - i);
        beyond = g == c ? 0 : (g - c).Length() / FIELD_RES;
        return j + i * fw;
    }

    public Vector2 WallNormal(Vector2 p)
    {
        Sdf(p.X, p.Y, out var n);
        return n;
    }

    /// <summary>Whether the pixel with this lower left corner belongs to the cavity.</summary>
    public bool Cavity(int i, int j) => Sdf(i + 0.5f, j + 0.5f) <= 0;

    /// <summary>Returns the distance along the edge of the point nearest to p.</summary>
    public float ParamOf(Vector2 p)
    {
        float best = float.MaxValue, at = 0;
        for (int k = 0; k < outline.Count; k++)
        {
            Vector2 a = outline[k], b = outline[(k + 1) % outline.Count];
            float t = Share(a, b, p), far = (p - a - (b - a) * t).LengthSquared();
            if (far >= best) continue;
            (best, at) = (far, along[k] + (b - a).Length() * t);
        }
        return at;
    }

    static float Dot(Vector2 a, Vector2 b) => a.X * b.X + a.Y * b.Y;

    static Vector2 Unit(Vector2 v)
    {
        float length = v.Length();
        return length > 0.00001f ? v / length : default;
    }
}

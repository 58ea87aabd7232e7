namespace Tarnwel.Engine;

/// <summary>All lamps of a view in one mesh: a square for each round one, a fan with a fading rim for each outline.</summary>
sealed class LampMesh
{
    readonly Mesh mesh = new() { Name = "lamps" };
    Vector3[] positions = new Vector3[256];
    Vector4[] colors = new Vector4[256], shapes = new Vector4[256], cones = new Vector4[256];
    int[] indices = new int[384];
    int corners, indexCount;

    public bool Empty => indexCount == 0;
    public void Clear() => corners = indexCount = 0;

    /// <summary>For a lamp without a cone: no cosine is as low as these, so every direction lies inside.</summary>
    static readonly Vector4 around = new(-3, -2, 0, 0);

    static Vector4 Cone(float inner, float outer)
    {
        // Turns the width of a cone, in degrees, into the angle between its middle and its edge, in radians.
        const float HALF = Maths.PI / 360;

        // Minimum width of a cone's soft edge, as a difference of cosines.
        const float HARDEST = 0.002f;
        float from = MathF.Cos(outer * HALF);
        return new(from, Math.Max(MathF.Cos(Math.Clamp(inner, 0, outer) * HALF), from + HARDEST), 0, 0);
    }

    /// <summary>
    /// The power by which a lamp fades toward its rim: 1 for a falloff of 0.5, which fades evenly, 2 for 0.6, 4 for 0.7.
    /// </summary>
    static float Power(float falloff) => MathF.Pow(2, Math.Clamp(falloff, 0, 1) * 10 - 5);

    public void AddRound(Light2D light, in ViewSnapshot sight)
    {
        float reach = light.OuterRadius;
        float inner = reach > 0 ? Math.Clamp(light.InnerRadius / reach, 0, 1) : 0, power = Power(light.Falloff);
        var cone = light.OuterAngle >= 360 ? around : Cone(light.InnerAngle, light.OuterAngle);
        var place = new SpriteCorners.Spot(light.Object.World, sight, Vector2.One);
        int first = corners;
        for (int i = 0; i < 4; i++)
        {
            float x = i is 1 or 2 ? 1 : -1, y = i >= 2 ? 1 : -1;
            Add(place.Of(x * reach, y * reach), light.Strength, new(x, y, inner, power), cone);
        }
        Triangle(first, first + 1, first + 2);
        Triangle(first, first + 2, first + 3);
    }

    /// <summary>
    /// Adds a light with an outline. Its triangles meet in the middle of the outline's
    /// points, which must all be visible from there.
    /// </summary>
    public void AddOutline(Light2D light, in ViewSnapshot sight)
    {
        var shape = light.Shape;
        int count = shape.Length, middle = corners;
        if (count < 3) return;
        var place = new SpriteCorners.Spot(light.Object.World, sight, Vector2.One);
        var full = new Vector4(0, 0, 0, Power(light.Falloff));
        var center = Vector2.Zero;
        foreach (var p in shape) center += p / count;
        Add(place.Of(center.X, center.Y), light.Strength, full, around);
        float turn = MathF.Sign(Area(shape));
        for (int i = 0; i < count; i++)
        {
            var p = shape[i];
            var beyond = p + Outward(shape[(i + count - 1) % count], p, shape[(i + 1) % count]) * (turn * light.ShapeFade);
            Add(place.Of(p.X, p.Y), light.Strength, full, around);
            Add(place.Of(beyond.X, beyond.Y), light.Strength, full with { X = 1 }, around);
        }
        for (int i = 0; i < count; i++)
        {
            int here = middle + 1 + i * 2, next = middle + 1 + (i + 1) % count * 2;
            Triangle(middle, here, next);
            Triangle(here, here + 1, next + 1);
            Triangle(here, next + 1, next);
        }
    }

    /// <summary>Returns twice the area within an outline; negative if its points run clockwise.</summary>
    static float Area(Vector2[] shape)
    {
        float area = 0;
        for (int i = 0; i < shape.Length; i++)
        {
            var (a, b) = (shape[i], shape[(i + 1) % shape.Length]);
            area += a.X * b.Y - b.X * a.Y;
        }
        return area;
    }

    /// <summary>
    /// The way from a corner to where its two sides would meet if both moved outward by one unit. For counter-clockwise outlines.
    /// </summary>
    static Vector2 Outward(Vector2 before, Vector2 at, Vector2 after)
    {
        // The two sides of a very sharp corner would meet far away.
        const float SHARPEST = 0.25f;
        Vector2 a = Normal(at - before), b = Normal(after - at);
        return (a + b) / Math.Max(1 + Vector2.Dot(a, b), SHARPEST);

        static Vector2 Normal(Vector2 side) => side == default ? default : Vector2.Normalize(new(side.Y, -side.X));
    }

    /// <summary>Adds a corner; Lamps.glsl tells what the numbers of its shape and its cone mean.</summary>
    void Add(Vector2 at, Vector4 color, Vector4 shape, Vector4 cone)
    {
        if (corners == positions.Length)
        {
            Array.Resize(ref positions, corners * 2);
            Array.Resize(ref colors, corners * 2);
            Array.Resize(ref shapes, corners * 2);
            Array.Resize(ref cones, corners * 2);
        }
        (positions[corners], colors[corners], shapes[corners], cones[corners++]) = (new(at, 0), color, shape, cone);
    }

    void Triangle(int a, int b, int c)
    {
        if (indexCount + 3 > indices.Length) Array.Resize(ref indices, indices.Length * 2);
        (indices[indexCount], indices[indexCount + 1], indices[indexCount + 2]) = (a, b, c);
        indexCount += 3;
    }

    public void Draw(Material material)
    {
        mesh.SetPositions(positions.AsSpan(0, corners));
        mesh.SetColors(colors.AsSpan(0, corners));
        mesh.SetUv(0, shapes.AsSpan(0, corners));
        mesh.SetUv(1, cones.AsSpan(0, corners));
        mesh.SetIndices(indices.AsSpan(0, indexCount));
        material.Use().PutAt(Matrix4x4.Identity);
        mesh.Draw();
    }
}

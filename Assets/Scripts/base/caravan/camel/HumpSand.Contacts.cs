using static Tarnwel.CamelData;

namespace Tarnwel;

// How grains of sand push each other apart, and how the glass holds them.
public sealed partial class HumpSand
{
    /// <summary>Share of its speed along the glass that a grain keeps when it hits the glass. It doesn't bounce off.</summary>
    const float WALL_KEEP = 0.5f;

    /// <summary>Share of their sliding speed that two grains lose when they touch.</summary>
    const float GRIP = 0.2f;

    /// <summary>Share of a push between two grains that moves the upper one.</summary>
    const float UPPER_YIELDS = 0.65f;

    /// <summary>Cells of one pixel that cover the inside of the hump, with an empty rim around them.</summary>
    const int COLUMNS = 22, ROWS = 11;

    /// <summary>Half axes of the ellipse that the grains' centres stay in.</summary>
    static readonly Vector2 INNER = new(CAVITY_RX - R, CAVITY_RY - R);

    /// <summary>Pushes overlapping grains apart.</summary>
    void Separate()
    {
        var all = Grains;
        // Each cell chains its grains from the highest index down. A chain is followed only as far as the indexes above that of
        // grain a, so each pair meets once.
        Span<int> first = stackalloc int[COLUMNS * ROWS], next = stackalloc int[all.Length];
        first.Fill(-1);
        for (int i = 0; i < all.Length; i++)
        {
            int cell = Key(all[i].P);
            (next[i], first[cell]) = (first[cell], i);
        }
        for (int a = 0; a < all.Length; a++)
        {
            int cell = Key(all[a].P);
            for (int x = -1; x <= 1; x++)
                for (int y = -1; y <= 1; y++)
                    for (int b = first[cell + x * ROWS + y]; b > a; b = next[b]) Push(ref all[a], ref all[b]);
        }
    }

    /// <summary>Returns the number of the cell in which a place lies.</summary>
    static int Key(Vector2 p) =>
        Math.Clamp(Maths.FloorInt(p.X) + COLUMNS / 2, 1, COLUMNS - 2) * ROWS + Math.Clamp(Maths.FloorInt(p.Y), 1, ROWS - 2);

    static void Push(ref Grain a, ref Grain b)
    {
        var apart = b.P - a.P;
        if (apart.LengthSquared() is >= 4 * R * R or < 1e-8f) return;
        float distance = apart.Length(), share = apart.Y > 0 ? UPPER_YIELDS : 1 - UPPER_YIELDS;
        var along = apart / distance;
        b.P += along * ((2 * R - distance) * share);
        a.P -= along * ((2 * R - distance) * (1 - share));

        var slide = b.P - b.Prev - (a.P - a.Prev);
        slide = (slide - along * Vector2.Dot(slide, along)) * (GRIP / 2);
        a.P += slide;
        b.P -= slide;
    }

    /// <summary>Keeps a grain inside the glass.</summary>
    static void Contain(ref Grain g)
    {
        Vector2 v = g.P - g.Prev, normal = default;
        if (g.P.Y < FLOOR) (g.P.Y, normal) = (FLOOR, Vector2.UnitY);
        float beyond = (g.P / INNER).LengthSquared();
        if (beyond > 1)
        {
            g.P /= MathF.Sqrt(beyond);
            normal = Vector2.Normalize(-g.P / (INNER * INNER));
            g.P.Y = Math.Max(g.P.Y, FLOOR);
        }
        if (normal != default) g.Prev = g.P - WALL_KEEP * (v - Math.Min(0, Vector2.Dot(v, normal)) * normal);
    }
}

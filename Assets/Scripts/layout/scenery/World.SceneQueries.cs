/*
 * Answers two questions about the land: whether a far or middle plane covers a point, judged by
 * its sprite's alpha, and whether a stretch of ground is clear of the spans already taken.
 */
namespace Tarnwel;

// What weather, sky and planner ask of the land.
public sealed partial class World
{
    const byte HIDES = 128;

    const float INSTITUTE_HALF = 430;

    /// <summary>A far or a middle plane hides the point.</summary>
    public bool BehindFarPlans(float x, float y)
    {
        foreach (var layer in layers)
            if (layer.Plane is 0 or 1 && layer.Sr.Lives() && layer.Sr.Enabled && Hides(layer.Sr, x, y)) return true;
        return false;
    }

    static bool Hides(SpriteRenderer plane, float x, float y)
    {
        if (Tex.Alpha(plane.Sprite, out int w, out int h) is not { } alpha) return false;
        var (at, size) = (plane.Object.Position, plane.Object.Scale.X);
        float down = (at.Y - y) / size, across = (x - at.X) / size;
        if (!(down >= 0 && across >= 0)) return false;
        // Below its picture a plane counts as solid, whatever the column.
        if (down >= h) return true;
        // The picture repeats sideways, so across wraps at w. Rows count from the bottom but down
        // from the top: h = 100 and down = 10.5 give row 89.
        int column = Math.Min((int)(across % w), w - 1), row = h - 1 - (int)down;
        return alpha[row * w + column] > HIDES;
    }

    /// <summary>There is room for a strait.</summary>
    public static bool StraitFree(float x, float half)
    {
        float lo = x - half, hi = x + half;
        foreach (var (a, b) in bigSpans) if (Hit(a, b)) return false;
        foreach (var (a, b) in factorySpans) if (Hit(a, b)) return false;
        foreach (var (a, b) in doorSpans) if (Hit(a, b)) return false;
        if (Hit(shaftZone.lo, shaftZone.hi)) return false;

        bool bossLeft = BossSide < 0;
        // The arena counts only when the strait's middle lies on the boss's side; on the left its
        // span is mirrored.
        if (x < 0 == bossLeft && (bossLeft ? Hit(-ArenaLo - ARENA, -ArenaLo) : Hit(ArenaLo, ArenaLo + ARENA))) return false;
        return !Hit(InstituteX - INSTITUTE_HALF, InstituteX + INSTITUTE_HALF);

        // Spans that merely touch don't collide: 80 to 120 is free beside 120 to 150.
        bool Hit(float a, float b) => hi > a && lo < b;
    }
}

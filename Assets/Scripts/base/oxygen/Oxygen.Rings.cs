namespace Tarnwel;

// Rings of light spread from the vents once these are blue.
public partial class Oxygen
{
    /// <summary>Number of rings; no more than there are vents.</summary>
    const int RINGS = 5;

    /// <summary>Height of a ring as a share of its width. Large rings are flatter, so that they stay above the ground.</summary>
    const float RING_FLAT = 0.32f;

    /// <summary>A ring lasts for 1 / RING_HASTE of the time from BlueAt to the end of the ceremony.</summary>
    const float RING_HASTE = 1.6f;

    /// <summary>Pixels of a ring's width at its sides in the end, and what it has besides in the beginning.</summary>
    const float THIN = 4, THICK = 9;

    /// <summary>Pixels that stay free between a ring and the ground.</summary>
    const float ABOVE_GROUND = 4;

    static readonly Color LIGHT = new(0.92f, 1, 1);

    void DrawRings()
    {
        if (passed < BlueAt) return;
        float span = Math.Max(1 - BlueAt, 0.05f);
        for (int i = 0; i < RINGS; i++)
        {
            float age = ((passed - BlueAt) / span - i / (float)RINGS) * RING_HASTE;
            if (age is <= 0 or >= 1) continue;
            DrawRing(Maths.Round(crown + vents[i] * 0.6f), (4.2f * age + 0.4f) * crownR * SpreadK, age);
        }
    }

    /// <summary>Draws a ring row by row. Its upper half passes behind the tree.</summary>
    void DrawRing(Vector2 middle, float radius, float age)
    {
        float high = Math.Min(RING_FLAT * radius, middle.Y - ABOVE_GROUND), inner = 1 - (THIN + THICK * (1 - age)) / radius;
        var tint = LIGHT.WithAlpha(0.9f * (1 - age));
        for (int y = Maths.CeilInt(-high); y < high; y++)
        {
            float from = Maths.Round(radius * inner * HalfWidth(y / (high * inner)));
            float wide = Math.Max(1, Maths.Round(radius * HalfWidth(y / high)) - from);
            int order = y > 0 ? bloomOrder + 2 : FRONT - 1;
            P.Rect(middle + new Vector2(from, y), new(wide, 1), tint, order, unlit: true);
            P.Rect(middle + new Vector2(-from - wide, y), new(wide, 1), tint, order, unlit: true);
        }
    }

    /// <summary>Returns half the width of a circle of radius 1 at a height; 0 above and below it.</summary>
    static float HalfWidth(float y) => MathF.Sqrt(Math.Max(0, 1 - y * y));
}

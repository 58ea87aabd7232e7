using static Tarnwel.PixCanvas;

namespace Tarnwel;

// The gate between hall and yard, seen from its edge: three leaves rise into the hood, two sink into the floor.
public sealed partial class Smelter
{
    /// <summary>Left edge and width of the gate.</summary>
    const int GATE_X = SmelterHallData.GATE_X, GATE_W = 8;

    /// <summary>Heights of the gate's sill, of the seam where upper and lower leaves meet, and of its lintel.</summary>
    const int GATE_SILL = 8, GATE_SEAM = 96, GATE_TOP = 161;

    /// <summary>Height in pixels of a leaf that rises, and of one that sinks.</summary>
    const int UPPER_LEAF = 22, LOWER_LEAF = 42;

    /// <summary>The slot in which the leaves run, from dark to light.</summary>
    static readonly Color32[] CUT = [C(40, 42, 52), C(50, 52, 63), C(58, 60, 72), C(66, 68, 80)];

    /// <summary>The lamp over an open gate.</summary>
    static readonly Color32 GO = C(60, 200, 90);

    /// <summary>Outline of the little roof over the gate.</summary>
    static readonly Vector2[] canopyPts =
    [
        .. Bez(new(64, 178), new(76, 182), new(86, 181), new(88, 173), 14),
        .. Bez(new(88, 173), new(85, 168), new(74, 168), new(64, 166), 14)[1..],
    ];

    /// <param name="g">How far the gate is open, from 0 to 1. The leaves first unlatch with a puff of steam, then slide.</param>
    void Gate(float g)
    {
        CutBand(GATE_X + 1, GATE_X + GATE_W - 1, GATE_SILL, GATE_TOP - 3);
        // slide: share of the leaves' way. latch: pixels by which they part before that.
        float slide = Ease.Smooth((g - GATE_MEETS) / (1 - GATE_MEETS)), latch = 3 * Ease.Smooth(2 * g / GATE_MEETS - 1);
        for (int i = 0; i < 3; i++)
        {
            float bottom = latch + Maths.Lerp(GATE_SEAM + i * UPPER_LEAF, GATE_TOP + 3, slide);
            Leaf(i, bottom, Math.Min(bottom + UPPER_LEAF - 1, GATE_TOP), groove: bottom + 2);
        }
        for (int i = 0; i < 2; i++)
        {
            float upper = Maths.Lerp(GATE_SEAM - i * LOWER_LEAF, GATE_SILL, slide) - latch;
            Leaf(i, Math.Max(upper - LOWER_LEAF + 1, GATE_SILL), upper, groove: upper - 2);
        }
        if (g is > 0.12f and < 0.42f) GateSteam();
        // The hood.
        cv.Poly(new(56, 162), new(72, 162), new(74, 168), new(70, 176), new(58, 176), new(54, 168));
        cv.Shade(STEEL, round: false);
        cv.Hazard(58, 70, 165, h: 1);
        Canopy();
        cv.Dot(71, 172, g <= 0.02f ? RED : g >= 0.98f ? GO : AMBER);
    }

    /// <param name="groove">Height of the dark line across the leaf.</param>
    void Leaf(int number, float y0, float y1, float groove)
    {
        if (y1 - y0 < 1) return;
        Block(cv, GATE_X, y0, GATE_X + GATE_W, y1, number == 1 ? LIGHT : STEEL, chamfer: 1);
        cv.HLine(GATE_X + 1, GATE_X + GATE_W - 1, groove, STEEL_D[0]);
    }

    void GateSteam()
    {
        for (int i = 0; i < 12; i++)
        {
            float aside = GATE_W / 2 + 2 + 7 * i % 11, y = GATE_SEAM - 2 + i % 5 + 0.7f * i;
            if (((int)aside + (int)y) % 2 != 0) continue;
            cv.Dot(GATE_X + GATE_W / 2 + aside, y, LavaBath.STEAM[i % 3]);
            cv.Dot(GATE_X + GATE_W / 2 - aside, y + 1, LavaBath.STEAM[(i + 1) % 3]);
        }
    }

    /// <summary>Paints the slot in which the leaves run, with ribs, a chain and rivets.</summary>
    void CutBand(int x0, int x1, int y0, int y1)
    {
        Block(cv, x0, y0, x1, y1, CUT);
        for (int y = y0 + 6; y < y1; y += 12)
        {
            cv.HLine(x0 + 1, x1 - 1, y, CUT[0]);
            cv.HLine(x0 + 1, x1 - 1, y + 1, CUT[2]);
        }
        cv.VLine(x0 + 1, y0 + 1, y1 - 1, CUT[3]);
        cv.VLine(x1 - 1, y0 + 1, y1 - 1, CUT[0]);
        for (int y = y0 + 3; y < y1 - 2; y += 3) cv.Dot((x0 + x1) / 2 + y / 3 % 2, y, CUT[3]);
        for (int y = y0 + 12; y < y1; y += 24)
        {
            cv.Dot(x0 + 2, y, CUT[3]);
            cv.Dot(x1 - 2, y + 6, CUT[3]);
        }
    }

    /// <summary>Draws the striped roof above the gate.</summary>
    void Canopy()
    {
        cv.Poly(canopyPts);
        cv.Shade(STEEL, round: false);
        cv.Hazard(68, 84, 171, h: 1);
        cv.Dot(86, 177, AMBER);
    }
}

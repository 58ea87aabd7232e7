using static Tarnwel.PixCanvas;

namespace Tarnwel;

// The boom that carries the rail out over the yard, and the trolley with the crossbar that hangs from it.
public sealed partial class Smelter
{
    /// <summary>Pixels: length of the whole boom, and of one of its three sections.</summary>
    const int BOOM_LEN = 120, BOOM_SEC = 42;

    /// <summary>Angle of the folded boom, in degrees above the horizontal.</summary>
    const int BOOM_UP = 50;

    /// <summary>Height of the level boom's underside, from which the rail hangs.</summary>
    const int RAIL_Y = 128;

    /// <summary>Sizes in pixels of the trolley's picture, and of the traverse's, the crossbar that hangs from it.</summary>
    const int TROL_W = 64, TROL_H = 40, TRAV_W = 40, TRAV_H = 12;

    /// <summary>The boom's pivot, and the upper end of the ram that lifts it.</summary>
    static readonly Vector2 HINGE = new(70, 132), CANOPY_PT = new(84, 170);

    /// <summary>Ramps from dark to light: the trolley's grey, and the orange of a small box on its top.</summary>
    static readonly Color32[]
        TROL = [C(58, 62, 74),  C(92, 98, 114),  C(130, 138, 154), C(172, 180, 194)],
        ORA  = [C(132, 58, 24), C(196, 100, 44), C(236, 146, 78),  C(250, 196, 140)];

    Color32[] trolleyPx, traversePx;

    /// <summary>A point on the boom, in pixels along it and above its underside.</summary>
    static Vector2 OnBoom(Vector2 way, float along, float above) =>
        new Vector2(HINGE.X, RAIL_Y) + along * way + above * new Vector2(-way.Y, way.X);

    /// <param name="angle">Degrees above the horizontal.</param>
    /// <param name="ext">How far the sections are run out, from 0 to 1.</param>
    /// <param name="hang">How far the rail under the boom is let down, from 0 to 1.</param>
    void BoomDraw(float angle, float ext, float hang)
    {
        // Pixels along the boom to the ram, and by which the rail is let down.
        const float RAM_AT = 26, RAIL_DROP = 5;
        var way = Maths.Direction(angle * Maths.TO_RADIANS);
        float apart = ext * (BOOM_LEN - BOOM_SEC) / 2;
        for (int k = 2; k >= 0; k--) BoomSection(way, Maths.RoundInt(k * apart), k);
        Dot(cv, OnBoom(way, 2 * apart + BOOM_SEC, above: 2), RED);
        PaintOval(cv, HINGE - new Vector2(0, 2), 4, 4, STEEL_D);
        cv.Dot(HINGE.X, HINGE.Y - 2, STEEL[3]);

        Vector2 ram = HINGE + RAM_AT * way, gland = (CANOPY_PT + ram) / 2;
        Bar(cv, CANOPY_PT, gland, ARM, 4);
        Bar(cv, gland, ram, LIGHT, 2);
        cv.Joint(CANOPY_PT.X, CANOPY_PT.Y, 2);
        cv.Joint(ram.X, ram.Y, 2);
        for (int k = 2; k >= 0; k--) HangRail(way, k * apart, k, below: RAIL_DROP * hang + 1);
    }

    /// <param name="from">Pixels along the boom at which the section begins.</param>
    /// <param name="k">The section's number from the hinge; each is a pixel thinner than the one in which it slides.</param>
    void BoomSection(Vector2 way, int from, int k)
    {
        // Pixels: a section's height, and from bolt to bolt.
        const int TOP = 4, BOLT_GAP = 10;
        var ramp = k == 1 ? LIGHT : STEEL;
        Vector2 low = OnBoom(way, from, above: 0), high = OnBoom(way, from + BOOM_SEC, above: 0);
        for (int y = (int)low.Y - 1; y <= high.Y + TOP + 1; y++)
            for (int x = (int)low.X - TOP - 1; x <= high.X + 1; x++)
            {
                int along = Maths.RoundInt(way.X * (x - low.X) + way.Y * (y - low.Y));
                int above = Maths.RoundInt(way.X * (y - low.Y) - way.Y * (x - low.X));
                if (along is < 0 or > BOOM_SEC || above < k || above > TOP) continue;
                bool dark = above == k || along % BOLT_GAP == BOLT_GAP / 2 && above == k + 2;
                cv.Dot(x, y, along == BOOM_SEC ? STEEL_D[1] : dark ? STEEL_D[0] : ramp[above == TOP ? 3 : 1]);
            }
    }

    /// <summary>Paints the rail under section k of the boom, and the rods on which it hangs.</summary>
    /// <param name="below">Pixels from the boom down to the rail.</param>
    void HangRail(Vector2 way, float from, int k, float below)
    {
        // Pixels from rod to rod.
        const int HANGER_GAP = 18;
        for (float along = from + 2; along <= from + BOOM_SEC - 2; along += 0.5f)
        {
            Dot(cv, OnBoom(way, along, -below), STEEL[1]);
            Dot(cv, OnBoom(way, along, -below - 1), STEEL_D[0]);
        }
        for (float along = from + 8; along < from + BOOM_SEC - 4; along += HANGER_GAP)
            for (int down = 1 - k; down < below; down++)
                Dot(cv, OnBoom(way, along, -down), GLASS[Math.Abs(down - (below - k) / 2) < 0.6f ? 3 : 2]);
    }

    /// <summary>Paints the trolley and the traverse once; from then on they are only moved.</summary>
    void BakeTrolley()
    {
        var c = new PixCanvas(TROL_W, TROL_H, -TROL_W / 2);
        Hoist(c);
        PaintFittings(c);
        trolleyPx = c.Px;

        c = new(TRAV_W, TRAV_H, -TRAV_W / 2);
        c.Poly(new(-18, 2), new(18, 2), new(15, 6), new(6, 8), new(-6, 8), new(-15, 6));
        c.Shade(STEEL, round: false);
        PaintOval(c, new(0, 8), 5, 3, STEEL_D);
        c.Dot(0, 9, CYAN);
        traversePx = c.Px;
    }

    /// <summary>Paints the hoist: wheels, carriage, two drums with the rope between them, the motor and the switch box.</summary>
    static void Hoist(PixCanvas c)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            PaintOval(c, new(12 * side, 14), 2.5f, 2.5f, TROL, round: true);
            c.Dot(12 * side, 14, STEEL[3]);
        }
        Block(c, -17, 16, 17, 19, TROL, chamfer: 1);
        PaintOval(c, new(-6, 25), 2, 6.5f, STEEL_D);
        PaintOval(c, new(6, 25), 2, 6.5f, STEEL_D);
        Block(c, -5, 20, 5, 30, LIGHT, chamfer: 1, round: true);
        for (int y = 21; y < 30; y += 2) c.HLine(-4, 4, y, STEEL_D[0]);
        Block(c, -17, 19, -9, 26, TROL, chamfer: 2, round: true);
        for (int x = -15; x < -10; x += 2) c.VLine(x, 20, 25, TROL[0]);
        Block(c, 9, 19, 17, 28, TROL, chamfer: 2);
        Block(c, 11, 21, 15, 23, STEEL_D, chamfer: 1);
        c.HLine(12, 14, 22, STEEL_D[0]);
    }

    /// <summary>Paints lamps, the aerial, a dish, cables, and the shoe that takes the current.</summary>
    static void PaintFittings(PixCanvas c)
    {
        Color32 rubber = C(40, 40, 46), cloth = C(60, 40, 30);
        c.Dot(11, 26, CYAN);
        c.Dot(13, 26, AMBER);
        c.Dot(15, 26, RED);
        c.VLine(15, 28, 34, STEEL[2]);
        c.Dot(15, 35, RED);
        Block(c, 10, 28, 12, 30, ORA);
        Block(c, -15, 26, -12, 28, STEEL_D);
        c.Dot(-13, 29, CYAN);
        c.VLine(0, 30, 32, STEEL_D[1]);
        c.Poly(new(-5, 33), new(-3.5f, 32), new(-0.5f, 32), new(1, 33));
        c.Shade(STEEL, round: false);
        c.Wire(new(-13, 28), new(-4, 30), sag: 1.5f, rubber);
        c.Wire(new(4, 30), new(10, 29), sag: 1.2f, rubber);
        c.Wire(new(12, 30), new(15, 31), sag: 0.8f, cloth);
        c.Wire(new(1, 32), new(11, 30), sag: 1.8f, cloth);
        for (int i = 0; i < 14; i++) c.Dot(-18 - i / 3, 17 - i, STEEL[1]);
        Block(c, -25, 1, -19, 3, STEEL_D);
    }
}

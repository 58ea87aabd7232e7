using static Tarnwel.PixCanvas;

namespace Tarnwel;

// The parts of the picture that never change: the plates of the crust, the hull, and the wall behind the lava.
public sealed partial class LavaBath
{
    /// <summary>Plates into which the cold crust is cracked.</summary>
    const int CRUST_CELLS = 26;
    const int BRICK_SEED = 11;

    /// <summary>Size in pixels of a brick in the wall behind the lava, with its mortar.</summary>
    const int BRICK_W = 12, BRICK_H = 5;

    static readonly Color32 MORTAR = C(36, 22, 21), BRICK_CRACK = C(38, 24, 22);
    static readonly Color32[] BRICKS = [C(49, 31, 28), C(52, 33, 29), C(55, 35, 31), C(58, 37, 32)];

    /// <summary>The hull's cut face: mortar, brick, and the edge that the lava touches.</summary>
    static readonly Color32[] REFR = [C(31, 18, 17), C(48, 28, 24), C(77, 47, 37)];

    /// <summary>
    /// For each pixel of the crust: how much farther the second nearest plate's middle is than the nearest one's, which is 0 in a
    /// crack; and the heat, 0 to 1, at which the pixel melts.
    /// </summary>
    readonly float[] crack = new float[W * H], meltAt = new float[W * H];

    /// <summary>Whether each pixel belongs to the hull.</summary>
    readonly bool[] shell = new bool[W * H];

    /// <summary>Pictures of the wall behind the lava, and of the hull's cut face in front of it.</summary>
    readonly Color32[] back = new Color32[W * H], cut = new Color32[W * H];

    void BuildCrust()
    {
        // How many times wider than high the plates are.
        const float SQUASH = 1.6f;

        // Rows from the picture's top in which the plates' middles lie.
        const float HIGHEST = 17, LOWEST = 31;
        var cells = new Vector2[CRUST_CELLS];
        for (int i = 0; i < cells.Length; i++) cells[i] = new(Vary(IX0, IX1), SQUASH * (H - 1 - Vary(HIGHEST, LOWEST)));
        for (int i = 0; i < crack.Length; i++)
        {
            float nearest = float.MaxValue, second = float.MaxValue;
            foreach (var cell in cells)
            {
                float far = Vector2.Distance(cell, new(i % W, SQUASH * (i / W)));
                (nearest, second) = (Math.Min(nearest, far), Math.Min(second, Math.Max(nearest, far)));
            }
            crack[i] = second - nearest;
            // The cracks melt first, the middles of the plates last.
            meltAt[i] = 0.22f + 0.55f * Math.Min(crack[i] / 7, 1) + Vary(-0.06f, 0.06f);
        }
    }

    void BuildShell()
    {
        for (int x = BX0; x < BX1; x++)
        {
            // How far the column lies in one of the rounded upper corners, in pixels; below 0 between them.
            float corner = Math.Max(BX0 + R_TOP - (x + 0.5f), x + 0.5f - (BX1 - R_TOP));
            int top = corner < 0 ? B_TOP : (int)(B_TOP - R_TOP + Maths.Sqrt(R_TOP * R_TOP - corner * corner));
            for (int y = Maths.CeilInt(OuterBottom(x)); y <= top; y++) shell[x + y * W] = !Hollow(x, y);
        }
    }

    /// <summary>Whether a pixel lies inside the hull, where lava can be.</summary>
    static bool Hollow(int x, int y) => InCavity(x) && y >= InnerBottom(x);

    void BuildBack()
    {
        var random = new Random(BRICK_SEED);
        Dictionary<(int, int), (Color32 Color, bool Cracked, int CrackAt)> bricks = [];
        for (int x = IX0; x < IX1; x++)
            for (int y = Maths.CeilInt(InnerBottom(x)); y <= B_TOP; y++)
            {
                var (course, row) = Math.DivRem(y - IY0, BRICK_H);
                var (number, column) = Math.DivRem(course % 2 * BRICK_W / 2 + x - IX0, BRICK_W);
                var color = MORTAR;
                if (row > 0 && column > 0)
                {
                    if (!bricks.TryGetValue((course, number), out var brick))
                        bricks[(course, number)] = brick = (BrickColor(random), random.NextSingle() < 0.08f, random.Next(2, 9));
                    // A crack runs one column further right in each higher row. In row 3 it is two pixels wide.
                    int offCrack = row + brick.CrackAt - column;
                    color = brick.Cracked && (offCrack == 2 || row == 3 && offCrack == 1) ? BRICK_CRACK : brick.Color;
                }
                back[x + y * W] = Weathered(color, x, y);
            }
    }

    static Color32 BrickColor(Random random) => random.NextSingle() switch
    {
        < 0.07f => C(42, 28, 26),
        < 0.12f => C(64, 36, 30),
        < 0.16f => C(62, 45, 39),
        _ => BRICKS[random.Next(BRICKS.Length)],
    };

    /// <summary>Returns a colour of the wall with patches of soot, and burnt red toward the floor.</summary>
    static Color32 Weathered(Color32 c, int x, int y)
    {
        int down = H - 1 - y;
        float soot = 0.5f * Maths.Sin(0.17f * x + 2.1f) + Maths.Sin(0.09f * x + 0.05f * down)
            + Maths.Sin(0.031f * x - 0.17f * down + 1.3f);
        float kept = soot > 1.15f ? 0.86f : 1, burnt = Math.Max(0, 1 - (y - IY0) / 22f);
        return C((int)(c.R * kept) + (int)(9 * burnt), (int)(c.G * kept) + (int)burnt, (int)(c.B * kept));
    }

    void BuildCut()
    {
        for (int i = 0; i < cut.Length; i++)
            if (shell[i]) cut[i] = CutFace(i % W, i / W);
        // The upper edges of the two walls.
        for (int x = 1; x < WALL - 1; x++) cut[BX0 + x + B_TOP * W] = cut[IX1 + x + B_TOP * W] = STEEL[2];
    }

    Color32 CutFace(int x, int y)
    {
        int i = x + y * W;
        if (InCavity(x) && !shell[i + W] || Hollow(x - 1, y) || Hollow(x + 1, y)) return REFR[2];
        if (!shell[i + W] || x <= IX0 && !shell[i - 1] || x >= IX1 - 1 && !shell[i + 1]) return STEEL_D[0];
        // Bricks of 6 × 4 pixels with their mortar; every other course is shifted by half a brick.
        bool joint = y % 4 == 0 || (x + 3 * ((y - B_BOT) / 4 % 2)) % 6 == 0;
        return REFR[joint ? 0 : 1];
    }
}

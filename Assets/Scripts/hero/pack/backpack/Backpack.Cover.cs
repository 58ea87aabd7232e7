namespace Tarnwel;

// The cover: two riveted leaves that close over the cavity when nobody uses the backpack. The picture fades in and out; it is
// painted again only when the backpack turns round or its colour is changed. A cell (i, j) is counted from the cavity's lower left
// one; pw, ph and pt are the cavity's size (see Backpack.Canvas).
public sealed partial class Backpack
{
    /// <summary>Curve of the cover up and down, compared with that across.</summary>
    const float DOME_TALL = 0.9f;

    /// <summary>Direction from which the cover is lit. The light comes from the left while the walker looks right.</summary>
    static readonly Vector3 DOME_LIGHT = new(-0.5495f, 0.5495f, 0.6294f);

    /// <summary>Tones of the walker's metal, from dark to light.</summary>
    static readonly Color32[] HERO_METAL =
        [new(26, 29, 42), new(44, 49, 66), new(58, 65, 87), new(66, 72, 92),
         new(86, 95, 121), new(118, 129, 158), new(156, 168, 196), new(198, 209, 232)];
    static readonly Color32 LATCH_HI = new(240, 140, 52), LATCH_LO = new(198, 100, 34);

    enum CoverCell { None, Body, Rim }

    /// <summary>The facing with which the cover was last painted; 0 before the first time.</summary>
    int coverFacing;

    /// <summary>The colour of the empty cavity when the nozzle was last painted.</summary>
    Color nozzleVoid;

    /// <summary>
    /// drawnCover: how closed the cover looks now, 0 to 1; −1 before it is first drawn. drawnCoverFade: the backpack's opacity then.
    /// </summary>
    float drawnCover = -1, drawnCoverFade = 1;

    /// <summary>First and last cell of the cover in each row and column.</summary>
    int[] rowFrom, rowTo, colFrom, colTo;

    /// <summary>Whether the cover is at least partly closed.</summary>
    public bool Covered => coverK > 0.001f;

    /// <summary>Takes over the state of another backpack's cover.</summary>
    public void CoverLike(Backpack old)
    {
        (coverK, idle) = (old.coverK, old.idle);
        DrawCover();
    }

    void DrawCover()
    {
        TintCover();
        if ((coverFacing, nozzleVoid) == (facing, VoidColor)) return;
        (coverFacing, nozzleVoid) = (facing, VoidColor);
        cover.Clear();
        if (rowFrom == null) MapCover();
        DrawLeaves(Shape.Shell);
        cover.Upload();
        DrawNozzle();
    }

    void TintCover()
    {
        float closed = coverK * coverK * (3 - 2 * coverK);
        if (Maths.Near(closed, drawnCover) && Maths.Near(fade, drawnCoverFade)) return;
        (drawnCover, drawnCoverFade) = (closed, fade);
        Tint(cover.Picture);
        foreach (var copy in coverCopies) Tint(copy);

        void Tint(SpriteRenderer r)
        {
            if (!r.Lives()) return;
            r.Color = Color.White.WithAlpha(closed * fade);
            r.Enabled = closed > 0.001f;
        }
    }

    void DrawNozzle()
    {
        nozzle.Clear();
        for (int i = chanFrom - 1; i <= chanTo + 1; i++)
            Put(nozzle.Buf, i, -Shape.Shell - 1, NozzleWall(i, -Shape.Shell - 1) ? METAL : (VoidColor * 0.7f).WithAlpha(1));
        nozzle.Upload();
    }

    CoverCell CoverKind(int i, int j)
    {
        bool belowTop = j < ph + Shape.Shell;
        if (belowTop && OuterRing(i, j) || j == -Shape.Shell - 1 && i >= chanFrom - 1 && i <= chanTo + 1) return CoverCell.Rim;
        return IsCavity(i, j) || Channel(i, j) || belowTop && InShell(i, j) ? CoverCell.Body : CoverCell.None;
    }

    void MapCover()
    {
        int thick = Shape.Shell;
        (rowFrom, rowTo) = (new int[thick + pt + 1], new int[thick + pt + 1]);
        (colFrom, colTo) = (new int[pw + 2 * thick], new int[pw + 2 * thick]);
        Array.Fill(rowFrom, int.MaxValue);
        Array.Fill(colFrom, int.MaxValue);
        Array.Fill(rowTo, int.MinValue);
        Array.Fill(colTo, int.MinValue);
        for (int j = -thick - 1; j < pt; j++)
            for (int i = -thick; i < pw + thick; i++)
            {
                if (CoverKind(i, j) == CoverCell.None) continue;
                (int row, int col) = (j + thick + 1, i + thick);
                (rowFrom[row], rowTo[row]) = (Math.Min(rowFrom[row], i), Math.Max(rowTo[row], i));
                (colFrom[col], colTo[col]) = (Math.Min(colFrom[col], j), Math.Max(colTo[col], j));
            }
    }

    /// <summary>Returns the light on a cell, as if the cover bulged like a cushion.</summary>
    float DomeLit(int i, int j)
    {
        (int row, int col) = (j + Shape.Shell + 1, i + Shape.Shell);
        float x = Across(i, rowFrom[row], rowTo[row]), y = Across(j, colFrom[col], colTo[col]) * DOME_TALL;
        float z = MathF.Sqrt(Math.Max(0.05f, 1 - x * x - y * y));
        return Math.Max(0, Vector3.Dot(new Vector3(x, y, z) / MathF.Sqrt(x * x + y * y + z * z), DOME_LIGHT));

        static float Across(int at, int from, int to) => (at + 0.5f - (from + to + 1) / 2f) / Math.Max(1, (to - from + 1) / 2f);
    }

    /// <summary>The tone of a leaf's metal in this light, some steps lighter or darker.</summary>
    static Color32 LeafTone(float lit, int shift) =>
        HERO_METAL[2 + Math.Clamp(Maths.FloorInt((lit * 0.9f + 0.1f) * 5 + 0.5f) + shift, 0, 5)];

    /// <summary>Whether the row that lies dy cells above the middle one has rivets.</summary>
    /// <param name="rows">Number of rows with rivets. They are four cells apart, and centred on the middle.</param>
    static bool RivetRow(int dy, int rows)
    {
        int aboveLowest = dy + 2 * (rows - 1);
        return rows > 0 && aboveLowest >= 0 && aboveLowest % 4 == 0 && aboveLowest <= 4 * (rows - 1);
    }

    void DrawLeaves(int thick)
    {
        int middle = MiddleRow(thick), seam = (inletFrom + inletTo + 1) / 2, rivetRows = Shape.Level;
        for (int j = -thick - 1; j < pt; j++)
            for (int i = -thick; i < pw + thick; i++)
            {
                var kind = CoverKind(i, j);
                if (kind == CoverCell.None) continue;
                Put(cover.Buf, i, j, kind == CoverCell.Rim ? RimTone(i, j) : LeafColor(i, j, middle, seam, rivetRows));
            }
    }

    /// <summary>Returns the middle row of the cover without its rim; the latch is there. −1 if the cover is all rim.</summary>
    int MiddleRow(int thick)
    {
        int from = int.MaxValue, to = int.MinValue;
        for (int j = -thick - 1; j < pt; j++)
            for (int i = -thick; i < pw + thick; i++)
                if (CoverKind(i, j) == CoverCell.Body) (from, to) = (Math.Min(from, j), Math.Max(to, j));
        return from > to ? -1 : Maths.FloorInt((from + to) / 2f);
    }

    /// <summary>Returns the colour of the cover's rim. Its edges above and away from the walker catch the light.</summary>
    Color32 RimTone(int i, int j)
    {
        bool edge = Covers(i, j - 1) && Covers(i + 1, j) && !(Covers(i, j + 1) && Covers(i - 1, j));
        return HERO_METAL[edge ? 5 : 3];
    }

    bool Covers(int i, int j) => CoverKind(i, j) != CoverCell.None;

    Color32 LeafColor(int i, int j, int middle, int seam, int rivetRows)
    {
        if (i == seam) return j == middle + 1 ? LATCH_HI : j == middle ? LATCH_LO : HERO_METAL[3];
        float lit = DomeLit(i, j);
        if (Math.Abs(i - seam) >= 2 && RivetRow(j - middle, rivetRows) && BesideRim(i, j)) return HERO_METAL[lit > 0.3f ? 7 : 6];
        return LeafTone(lit, i == seam - 1 ? -1 : i == seam + 1 ? 1 : 0);
    }

    bool BesideRim(int i, int j) =>
        CoverKind(i - 1, j) == CoverCell.Rim || CoverKind(i + 1, j) == CoverCell.Rim ||
        CoverKind(i, j - 1) == CoverCell.Rim || CoverKind(i, j + 1) == CoverCell.Rim;
}

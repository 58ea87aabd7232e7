namespace Tarnwel;

// The dark cavity with what lies in it. pw, ph and pt are the cavity's size (see Backpack.Canvas).
public sealed partial class Backpack
{
    /// <summary>Pixels that a grain must go beyond the middle between two places before it is drawn at the next.</summary>
    const float HYST = 0.15f;

    /// <summary>Strength of the light that grains throw on the empty cells beside them.</summary>
    const float HALO = 0.06f;

    /// <summary>Places where a grain is drawn when its own pixels are taken, relative to those.</summary>
    static readonly (int I, int J)[] NUDGES = [(0, 1), (-1, 0), (1, 0), (0, -1), (-1, 1), (1, 1), (-1, -1), (1, -1), (0, 2)];

    readonly List<PackSim.Grain> byHeight = [];
    readonly Color32[] scratch = new Color32[4];

    static Color VoidColor => ColorField.ToColor(GameConfig.I.pack.voidColor);

    void DrawCore()
    {
        core.Clear();
        Array.Clear(taken);
        DrawVoid();
        if (!PackSim.Separate) DrawParts();
        if (Mode == GRID) DrawGrains();

        // Parts that don't collide with the energy lie behind it: they get only the pixels that no grain covers.
        if (PackSim.Separate) DrawParts();
        core.Upload();
    }

    /// <summary>Paints the empty cavity, a little lighter towards the top, and darker openings above and below it.</summary>
    void DrawVoid()
    {
        var v = VoidColor;
        Color bottom = v * 0.9f, top = Color.Lerp(v, Color.White, 0.05f), hole = v * 0.7f;
        for (int j = 0; j < pt; j++)
        {
            Color32 row = (j < ph ? Color.Lerp(bottom, top, j / Math.Max(1f, ph - 1)) : hole).WithAlpha(1);
            for (int i = 0; i < pw; i++)
                if (cavity[i + j * pw]) Put(core.Buf, i, j, row);
        }
        // The channel through the shell below the cavity.
        for (int j = -Shape.Shell; j < 0; j++)
            for (int i = chanFrom; i <= chanTo; i++) Put(core.Buf, i, j, hole.WithAlpha(1));
    }

    void DrawGrains()
    {
        byHeight.Clear();
        byHeight.AddRange(Sim.Grains);
        byHeight.Sort(static (a, b) => a.P.Y.CompareTo(b.P.Y));
        foreach (var g in byHeight) DrawGrid(g);
        if (pending > 0)
        {
            // The next grain, which is still being filled.
            FormingColors(scratch);
            PaintCells(Maths.RoundInt(Sim.SlotAt.X - 1), Maths.RoundInt(Sim.SlotAt.Y - 1), scratch);
        }
        for (int j = 0; j < pt; j++)
            for (int i = 0; i < pw; i++)
                if (IsCavity(i, j) && !Taken(i, j) && (Taken(i - 1, j) || Taken(i + 1, j) || Taken(i, j - 1) || Taken(i, j + 1)))
                    Blend(core.Buf, i, j, ENERGY, HALO);
    }

    /// <summary>Draws a grain in the mode GRID, on whole pixels.</summary>
    void DrawGrid(PackSim.Grain g)
    {
        g.DrawX = Kept(g.DrawX, g.P.X - 1);
        g.DrawY = Kept(g.DrawY, g.P.Y - 1);
        (int x, int y) = (g.DrawX, g.DrawY);
        if (!Fits(x, y))
            foreach (var (i, j) in NUDGES)
            {
                if (!Fits(g.DrawX + i, g.DrawY + j)) continue;
                (x, y) = (g.DrawX + i, g.DrawY + j);
                break;
            }
        GrainColors(g, scratch);
        PaintCells(x, y, scratch);
    }

    /// <summary>Returns the pixel for a place; the last one stays while it is near enough, so that nothing flickers.</summary>
    static int Kept(int cell, float at) =>
        cell != PackSim.Grain.NOWHERE && Math.Abs(at - cell) < 0.5f + HYST ? cell : Maths.RoundInt(at);

    /// <summary>Whether all four pixels of a grain are free, of which x and y are the lower left one.</summary>
    bool Fits(int x, int y) => Open(x, y) && Open(x + 1, y) && Open(x, y + 1) && Open(x + 1, y + 1);

    /// <summary>Whether a pixel of the cavity is covered neither by a grain nor by a part that pushes grains.</summary>
    bool Open(int i, int j) => IsCavity(i, j) && !Taken(i, j);

    /// <summary>Paints a grain's two by two pixels, except those that are covered already or outside the cavity.</summary>
    void PaintCells(int x, int y, Color32[] px)
    {
        for (int k = 0; k < px.Length; k++)
        {
            (int i, int j) = (x + (k & 1), y + (k >> 1));
            if (!Open(i, j)) continue;
            taken[i + j * pw] = true;
            Put(core.Buf, i, j, px[k]);
        }
    }
}

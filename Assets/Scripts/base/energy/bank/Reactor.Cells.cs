namespace Tarnwel;

// The two panels that show a small square, a cell, for each gram of the input and of the output.
public sealed partial class Reactor
{
    /// <summary>Pixels: side of a cell, and from one cell to the next.</summary>
    const int CELL = 2, CELL_STEP = 3;

    /// <summary>Cells in a row.</summary>
    const int CELL_COLS = 3;

    /// <summary>Radius in pixels of a panel's corners.</summary>
    const int PANEL_R = 2;

    /// <summary>Seconds for which an output cell flashes when the morning's gain begins to fill it.</summary>
    const float FLASH_TIME = 1.4f;

    /// <summary>Radius in pixels of a cell's glow.</summary>
    const float FLASH_GLOW = 7;

    /// <summary>Lag of the output's last cell behind the first, as a share of the time in which one cell cools.</summary>
    const float COOL_STAGGER = 0.6f;

    /// <summary>Times that the cells of a full input blink before they glow.</summary>
    const int FULL_BLINKS = 6;

    /// <summary>Seconds that a blink is lit, from one blink to the next, and of the glow at the end.</summary>
    const float BLINK_ON = 0.045f, BLINK_STEP = 0.09f, GLOW_TIME = 0.55f;

    /// <summary>Seconds of all the blinking, and of blinking and glowing together.</summary>
    const float BLINKING = FULL_BLINKS * BLINK_STEP, CHEER_SPAN = BLINKING + GLOW_TIME;

    /// <summary>The panels of the input and of the output, on the sheet.</summary>
    static readonly Box IN_PANEL = new(10, 58, 8, 20), OUT_PANEL = new(63, 53, 8, 25);

    /// <summary>
    /// Colours of a cell. PIP_IN: filled, and in the output also cooled. PIP_OUT: filled with output that is still hot. PIP_DARK:
    /// empty; while the bank takes energy, empty cells of the input have Beacon.NeedTone instead.
    /// </summary>
    static readonly Color PIP_IN = ENERGY, PIP_OUT = new(1, 0.72f, 0.24f), PIP_DARK = new(0.06f, 0.05f, 0.06f);

    /// <summary>
    /// Pixels by which a grid may be moved to keep clear of its panel's corners, in the order in which they are tried.
    /// </summary>
    static readonly (int X, int Y)[] NUDGES = [(0, 0), (0, -1), (0, 1), (1, 0), (-1, 0)];

    /// <summary>Place of each cell's upper left pixel on the sheet.</summary>
    (int X, int Y)[] inCells, outCells;

    /// <summary>Seconds for which each output cell still flashes.</summary>
    float[] flash;

    /// <summary>Seconds for which the full input still blinks and glows.</summary>
    float fullBlink;

    void LayCells()
    {
        inCells = Lay(IN_PANEL, Maths.RoundInt(InCap), "входа");
        outCells = Lay(OUT_PANEL, Maths.RoundInt(OutCap), "выхода");
        flash = new float[outCells.Length];
    }

    /// <summary>Lays cells out in rows of three from the bottom up, in the middle of the panel.</summary>
    static (int X, int Y)[] Lay(Box panel, int count, string name)
    {
        int high = (count + CELL_COLS - 1) / CELL_COLS * CELL_STEP - 1, wide = CELL_COLS * CELL_STEP - 1;
        int left = panel.X + Math.Max(0, (panel.Width - wide) / 2);
        int low = panel.Y + panel.Height - CELL - Math.Max(0, (panel.Height - high) / 2);
        (int X, int Y)[] Grid((int X, int Y) by) => [.. Enumerable.Range(0, count)
            .Select(i => (left + by.X + i % CELL_COLS * CELL_STEP, low + by.Y - i / CELL_COLS * CELL_STEP))];
        int Misses((int X, int Y)[] grid) => grid.Count(cell => !OnScreen(panel, cell.X, cell.Y));

        var best = NUDGES.Select(Grid).MinBy(Misses);
        if (Misses(best) is > 0 and var misses)
            Log.Warn($"Повербанк: на экране {name} {misses} из {count} квадратиков задевают рамку — " +
                $"экран ниже сетки ({high} пикс)");
        return best;
    }

    /// <summary>Whether a whole cell lies inside its panel.</summary>
    static bool OnScreen(Box panel, int x, int y) =>
        Enumerable.Range(0, CELL * CELL).All(i => InRound(panel, PANEL_R, x + i % CELL, y + i / CELL));

    void DrawPips()
    {
        var empty = CanTake ? Beacon.NeedTone(X) : PIP_DARK;
        if (fullBlink > 0) DrawCheer(CHEER_SPAN - fullBlink);
        else for (int i = 0; i < inCells.Length; i++) DrawCell(inCells[i], InGrams - i, empty, PIP_IN);
        for (int i = 0; i < outCells.Length; i++)
        {
            float cooled = cool >= 1 ? 1 : Ease.Smooth((1 + COOL_STAGGER) * cool - COOL_STAGGER * i / outCells.Length);
            DrawCell(outCells[i], OutGrams - i, PIP_DARK, Color.Lerp(PIP_OUT, PIP_IN, cooled), flash[i] / FLASH_TIME);
        }
    }

    /// <summary>Lets the cells of a full input blink and glow. seconds: since that began.</summary>
    void DrawCheer(float seconds)
    {
        bool lit = seconds >= BLINKING || seconds % BLINK_STEP < BLINK_ON;
        float shine = Maths.Sin(Maths.PI * Maths.Clamp01((seconds - BLINKING) / GLOW_TIME));
        foreach (var cell in inCells)
        {
            DrawCell(cell, lit ? 1 : 0, PIP_DARK, PIP_IN);
            if (shine > 0.02f) CellGlow(cell, PIP_IN.WithAlpha(0.7f * shine));
        }
    }

    /// <param name="part">Share of the cell that is filled, from below.</param>
    void DrawCell((int X, int Y) cell, float part, Color empty, Color fill, float flashK = 0)
    {
        if (flashK > 0)
        {
            CellGlow(cell, fill.WithAlpha(0.55f * flashK * flashK));
            fill = Color.Lerp(fill, Color.White, 0.7f * flashK * flashK);
        }
        if (part < 1) P.Rect(Corner(cell), new(CELL), empty, Band + O_PIPS, unlit: true);
        if (part > 0) P.Rect(Corner(cell), new(CELL, CELL * Math.Min(part, 1)), fill, Band + O_PIPS + 1, unlit: true);
    }

    Vector2 Corner((int X, int Y) cell) => Pos + Local(cell.X, cell.Y + CELL - 1);
    void CellGlow((int X, int Y) cell, Color color) =>
        P.Glow(Corner(cell) + new Vector2(CELL / 2), FLASH_GLOW, color, Band + O_PIPS);
}

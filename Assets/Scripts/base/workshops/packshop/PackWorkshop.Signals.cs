using static Tarnwel.PackWorkshopKit;

namespace Tarnwel;

// Signals of how far the printing is: a panel of small lamps on each machine, and over the entrance a board with a square for
// each of the three cells, in which the parts are printed.
public partial class PackWorkshop
{
    /// <summary>Side of a square on the board, in pixels.</summary>
    const int SQUARE = 5;

    /// <summary>
    /// Panel of each machine: its lower left corner, its number of lamps, and whether they stand above each other.
    /// </summary>
    static readonly (Vector2 At, int Count, bool Upright)[] PANELS =
    [
        (new(-80, 30), 4, true),
        (new(32, 34),  3, true),
        (new(83, 28),  5, false),
    ];

    /// <summary>Seconds into a cell's start at which the lamp comes on whose turn is j, out of "count".</summary>
    static float LedTime(int j, int count) => START_LEDS + j * (START_LEDS_END - START_LEDS) / Math.Max(1, count - 1);

    /// <summary>
    /// Turns a lamp's number into its turn to come on, or back: upright panels count from the top and light up from the bottom.
    /// </summary>
    static int LedOrder(int m, int i) => PANELS[m].Upright ? PANELS[m].Count - 1 - i : i;

    static Vector2 LedAt(int m, int i) =>
        PANELS[m].At + Vector2.One + 2 * LedOrder(m, i) * (PANELS[m].Upright ? Vector2.UnitY : Vector2.UnitX);

    /// <param name="m">The machine, from 0 on; it works for cell m + 1.</param>
    /// <param name="busyCell">The cell that prints, from 1; 0 for none, PRINTED once the backpack is finished.</param>
    void PaintPanel(int m, int busyCell)
    {
        var (corner, count, upright) = PANELS[m];
        int length = 2 * count + 1;
        Box(corner, upright ? 3 : length, upright ? length : 3, SOCKET, L_GLOWS);
        for (int i = 0; i < count; i++)
        {
            var color = Led(m, i, count, busyCell);
            PaintBulb(LedAt(m, i), LED_OFF, color ?? LED_OFF, color == null ? 0 : 1, radius: 3, alpha: 0.3f);
        }
    }

    /// <summary>Colour of lamp i on machine m; null while it is off.</summary>
    Color? Led(int m, int i, int count, int busyCell) => State switch
    {
        Phase.Waking => lampState[m] != LAMP_OFF && Maths.Hash01(clock + i + 10 * m) < 0.5f ? WORK : null,
        Phase.Printing when m + 1 < busyCell => READY,
        Phase.Printing when m + 1 > busyCell => i == 0 && (0.4f * m + clock) % 2 < 0.15f ? WORK : null,
        // Each lamp goes off once more just after it has come on.
        Phase.Printing when BeforeFiring(busyCell) =>
            startT - LedTime(LedOrder(m, i), count) is < 0 or >= 0.05f and < 0.1f ? null : WORK_HI,
        Phase.Printing => i == Beat(6) % count ? WORK_HI : WORK,
        Phase.Ready => i == (Beat(2) + m) % count ? READY_LIGHT : READY,
        Phase.Handing => m + 1 == PRESS && i == Beat(8) % count ? WORK_HI : READY,
        Phase.Spent => i == 0 && PowerDown < 0.4f ? READY : null,
        _ => null,
    };

    void PaintBoard(int busyCell, float progress)
    {
        for (int cell = FORGE; cell <= CELLS; cell++)
        {
            var corner = new Vector2(BoardCellX + BoardStep * (cell - 1), BoardCellY);
            if (cell < busyCell || State == Phase.Spent)
                PaintSquare(corner, SQUARE, READY, READY_HI, State == Phase.Ready ? 0.75f + 0.25f * Pulse(0.5f) : 1 - PowerDown);
            else PaintSquare(corner, BusyRows(cell, busyCell, progress), WORK, WORK_HI, 1);
        }
    }

    /// <summary>
    /// Lit rows of a cell's square. All squares blink for a moment as the workshop wakes. A cell's square blinks as the cell starts, and
    /// fills as it prints.
    /// </summary>
    float BusyRows(int cell, int busyCell, float progress)
    {
        if (State == Phase.Waking) return WakeShare is > 0.62f and < 0.72f && 40 * WakeShare % 2 < 1.4f ? SQUARE : 0;
        if (cell != busyCell) return 0;
        if (BeforeFiring(cell)) return startT > 0 && 3 * startT % 1 < 0.5f ? SQUARE : 0;
        return Math.Max(0.2f, SQUARE * progress);
    }

    /// <summary>Paints a square without its corners, with a shine in the upper left. A row that isn't full yet pulses.</summary>
    void PaintSquare(Vector2 corner, float rows, Color color, Color shine, float alpha)
    {
        if (alpha <= 0.02f || rows <= 0) return;
        for (int y = 0; y < rows; y++)
        {
            float fill = Math.Min(1, rows - y);
            int inset = y is 0 or SQUARE - 1 ? 1 : 0;
            for (int x = inset; x < SQUARE - inset; x++)
            {
                var tone = fill < 1 ? Color.Lerp(color, shine, Pulse(2)) : y - x > 1 ? shine : color;
                BrightBox(corner + new Vector2(x, y), 1, fill, tone.WithAlpha(alpha));
            }
        }
        Glow(corner + new Vector2(SQUARE, rows) / 2, 5, color, 0.3f * alpha);
    }
}

namespace Tarnwel;

// Lays out the film's columns on the screen.
public sealed partial class RaidRange
{
    /// <summary>Smallest factor by which a film is shrunk to fit. Below it, the film goes on in another row.</summary>
    const float FIT_MIN = 0.5f;

    /// <summary>
    /// In units of the interface. FILM_MARGIN: width that the screen's edges and the button beside the film need. FILM_LEAST:
    /// least width of the film.
    /// </summary>
    const float FILM_MARGIN = 94, FILM_LEAST = 120;

    /// <summary>Minimum height that a row keeps for its columns, in the creatures' pixels.</summary>
    const float LEAST_TALL = 8;

    /// <summary>
    /// In the creatures' pixels: the height of a row, the height of the numbers under its creatures, and the widest row's width.
    /// </summary>
    float rowHigh, countHigh, rowWide;

    /// <summary>Measures the width of each column; returns the height of the tallest.</summary>
    float Measure()
    {
        float tallest = LEAST_TALL;
        foreach (var column in ribbonGroups)
        {
            var look = LookOf(ribbonList[column.Places[0]]);
            column.Width = look.Width + COL_PAD;
            tallest = Math.Max(tallest, look.Top + STACK_STEP * (column.Places.Count - 1));
        }
        return tallest;
    }

    /// <summary>Gives the columns their places, in several rows if one would be too long; returns the number of rows.</summary>
    int LayRows(float tallest)
    {
        float length = COL_PAD + ribbonGroups.Sum(static column => column.Width);
        float room = Math.Max(FILM_LEAST, Display.Width / Unit - FILM_MARGIN) * Unit;
        ribbonK = Math.Max(1, Maths.RoundInt(Display.Height / SCREEN_H));
        ribbonF = fitWidth ? Math.Clamp(room / (length * ribbonK), FIT_MIN, 1) : 1;
        float longest = fitWidth ? room / PixelSize + 0.01f : float.PositiveInfinity;

        List<(int First, float Width)> rows = [(0, COL_PAD)];
        for (int i = 0; i < ribbonGroups.Count; i++)
        {
            float wide = ribbonGroups[i].Width;
            if (i > rows[^1].First && rows[^1].Width + wide > longest) rows.Add((i, COL_PAD));
            rows[^1] = (rows[^1].First, rows[^1].Width + wide);
        }
        rowWide = rows.Max(static row => row.Width);
        float pixelsPerUnit = Unit * ribbonF / PixelSize;
        countHigh = MathF.Ceiling(pixelsPerUnit * COUNT_H);
        rowHigh = MathF.Ceiling(pixelsPerUnit * NUMBER_H) + tallest + countHigh + 2;
        for (int r = 0; r < rows.Count; r++)
        {
            int end = r + 1 < rows.Count ? rows[r + 1].First : ribbonGroups.Count;
            PlaceRow(rows[r].First, end, rowHigh * (rows.Count - 1 - r));
        }
        return rows.Count;
    }

    /// <summary>
    /// Places a row of columns. The first creature to come out stands at the outer end, so on the right side the row runs from
    /// right to left.
    /// </summary>
    void PlaceRow(int first, int end, float y)
    {
        float x = side < 0 ? COL_PAD : rowWide;
        for (int i = first; i < end; i++)
        {
            var column = ribbonGroups[i];
            if (side > 0) x -= column.Width;
            column.Corner = new(x, y);
            if (side < 0) x += column.Width;
        }
    }
}

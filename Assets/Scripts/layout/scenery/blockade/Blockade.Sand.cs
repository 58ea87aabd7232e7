namespace Tarnwel;

// Cells that the front of the collapse has loosened behave like sand: they fall, slide down slopes and, once it is through, run flat.
public sealed partial class Blockade
{
    /// <summary>While the front runs, a cell with more grip than this mostly stays where it is.</summary>
    const float FIRM = 0.8f;

    /// <summary>A cell's odds in one pass: to stay when firm, to try outwards first, to slide, to run over the surface.</summary>
    const float STAYS = 0.7f, OUTWARD_FIRST = 0.75f, SLIDES = 0.85f, RUNS = 0.18f;

    /// <summary>Columns over which a cell runs to find lower ground.</summary>
    const int RUN_REACH = 3;

    /// <summary>Whether a cell is free. The air above the picture is; its sides and its floor are not.</summary>
    bool Free(int x, int y) => x >= 0 && x < width && y < height && (y < 0 || state[y * width + x] == Cell.Empty);

    /// <summary>
    /// Moves all loose cells once, from the bottom up. Rows start anywhere and run either way, to favour no side.
    /// </summary>
    /// <param name="flat">True once the front has passed the whole pile: loose cells then also run sideways over it.</param>
    void Pour(bool flat)
    {
        for (int y = height - 2; y >= 0; y--)
        {
            int x = luck.Below(width), step = luck.Chance(0.5f) ? 1 : width - 1;
            if (!state.AsSpan(y * width, width).Contains(Cell.Loose)) continue;
            for (int i = 0; i < width; i++, x = (x + step) % width)
                if (state[y * width + x] == Cell.Loose) PourCell(x, y, flat);
        }
    }

    void PourCell(int x, int y, bool flat)
    {
        if (Free(x, y + 1))
        {
            MoveCell(x, y, x, y + 1);
            return;
        }
        if (!flat && grip[y * width + x] > FIRM && luck.Chance(STAYS)) return;
        int first = luck.Chance(OUTWARD_FIRST) ? Outward(x) : -Outward(x);
        if (!Sideways(x, y, first, flat)) Sideways(x, y, -first, flat);
    }

    bool Sideways(int x, int y, int way, bool flat)
    {
        if (Free(x + way, y + 1) && Free(x + way, y) && luck.Chance(SLIDES))
        {
            MoveCell(x, y, x + way, y + 1);
            return true;
        }
        if (!flat || !Free(x, y - 1) || !luck.Chance(RUNS)) return false;
        int own = Surface(x);
        for (int far = 1, to = x + way; far <= RUN_REACH && to >= 0 && to < width; far++, to += way)
        {
            int there = Surface(to);
            if (there < own) break;
            if (there < own + 2) continue;
            MoveCell(x, y, to, there - 1);
            return true;
        }
        return false;
    }

    /// <summary>A column's highest row with material; the picture's height when it has none.</summary>
    int Surface(int x)
    {
        int y = 0;
        while (y < height && state[y * width + x] == Cell.Empty) y++;
        return y;
    }

    void MoveCell(int x, int y, int toX, int toY)
    {
        int from = y * width + x, to = toY * width + toX;
        (col[to], state[to]) = (col[from], state[from]);
        (grip[to], grip[from]) = (grip[from], grip[to]);
        (rnd[to], rnd[from]) = (rnd[from], rnd[to]);
        Empty(from);
    }
}

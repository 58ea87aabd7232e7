using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// A table with a cell for each combination of the first two choices. A cell's colour tells whether its combination was looked at
// in this run, and whether it has edits that are saved (amber) or not yet saved (red).
public sealed partial class UnitForge
{
    /// <summary>The most columns and rows.</summary>
    const int GRID_MAX = 12;

    /// <summary>Place and size of the table.</summary>
    const float GRID_X = 349, GRID_Y = 20, GRID_W = 160, GRID_H = 36;

    /// <summary>
    /// In pixels. CELL_MOST: greatest distance from one cell to the next. FACE_LEAST: least side of a cell. CELL_GAP: space
    /// between two cells, and width of the frame around a cell's face.
    /// </summary>
    const float CELL_MOST = 28, FACE_LEAST = 6, CELL_GAP = 2;

    static readonly Color CELL_COLD = Color.Black, CELL_SEEN = new(0.3f, 0.34f, 0.43f), CELL_DIRTY = new(0.92f, 0.3f, 0.26f);

    /// <summary>Keys of the combinations that were shown in this run.</summary>
    [Lasting(Because.TOOL)] static readonly HashSet<string> seen = [];

    /// <summary>The cells and their faces, by column + GRID_MAX * row.</summary>
    readonly UiObject[] cells = new UiObject[GRID_MAX * GRID_MAX];
    readonly Image[] cellFaces = new Image[GRID_MAX * GRID_MAX];
    UiObject gridRoot;

    /// <summary>Returns the key by which "seen" knows a combination.</summary>
    string SeenKey(in UnitFit.Shape unit) => $"{kitIndex}/{unit.Chassis}+{unit.Body}";

    void BuildGrid()
    {
        gridRoot = Put(Panel(host, "grid", CLEAR), TOP_LEFT, GRID_X, -GRID_Y, GRID_W, GRID_H);
        for (int k = 0; k < cells.Length; k++)
        {
            int index = k;
            var cell = cells[k] = Panel(gridRoot, "cell", CELL_COLD);
            cell.Add<Button>().Clicked += () => PickCell(index);
            var face = Panel(cell, "face", CELL_COLD);
            face.Stretch(CELL_GAP);
            cellFaces[k] = face.Get<Image>();
            cellFaces[k].CatchesPointer = false;
            cell.Active = false;
        }
        gridRoot.Active = false;
    }

    void PickCell(int index)
    {
        var axes = Kit.Axes;
        if (axes.Count < 2) return;
        axes[0].Index = Math.Clamp(index % GRID_MAX, 0, axes[0].Count - 1);
        axes[1].Index = Math.Clamp(index / GRID_MAX, 0, axes[1].Count - 1);
        Refresh();
    }

    /// <summary>Shows or hides the table, and colours its cells.</summary>
    void Grid(UnitFit.Kit kit, bool shown)
    {
        gridRoot.Active = shown;
        if (!shown) return;
        UnitFit.Axis across = kit.Axes[0], down = kit.Axes[1];
        var (chosenColumn, chosenRow) = (across.Index, down.Index);
        int columns = Math.Clamp(across.Count, 1, GRID_MAX), rows = Math.Clamp(down.Count, 1, GRID_MAX);
        float cell = MathF.Floor(Math.Min(CELL_MOST, Math.Min(GRID_H / rows, GRID_W / columns)));
        float side = Math.Max(cell - CELL_GAP, FACE_LEAST);
        for (int k = 0; k < cells.Length; k++)
        {
            int column = k % GRID_MAX, row = k / GRID_MAX;
            cells[k].Active = column < columns && row < rows;
            if (!cells[k].Active) continue;
            Put(cells[k], TOP_LEFT, cell * column, -cell * row, side, side);
            (across.Index, down.Index) = (column, row);
            cellFaces[k].Color = CellColor(kit.Make());
            cells[k].Get<Image>().Color = column == chosenColumn && row == chosenRow ? ACCENT : cellFaces[k].Color;
        }
        (across.Index, down.Index) = (chosenColumn, chosenRow);
    }

    Color CellColor(UnitFit.Shape unit)
    {
        bool moved = false;
        foreach (var joint in ShownJoints(unit))
        {
            if (joint is { Dirty: true }) return CELL_DIRTY;
            moved |= joint is { Moved: true };
        }
        return moved ? AMBER : seen.Contains(SeenKey(unit)) ? CELL_SEEN : CELL_COLD;
    }
}

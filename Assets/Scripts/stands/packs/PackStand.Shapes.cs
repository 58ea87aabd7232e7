using System.Text;

namespace Tarnwel;

// The shapes on the stand, their undo steps and their file. The game's own backpacks keep to the shapes in the code, on every
// machine: a shape from the stand gets into the game only if somebody copies it into the code (ShapesAsCode).
public sealed partial class PackStand
{
    /// <summary>
    /// A shape in the file: all sizes are in pixels. One with a hump has the widths lid and floor, and points for its curve;
    /// any other has topWidth and bottomWidth. shell: thickness of the wall. inlet: width of the opening on top. pivot: the point
    /// that sits on the carrier's saddle; without pivotSet it lies halfway up the side.
    /// </summary>
    [Serializable]
    public sealed class ShapeRow
    {
        public string title = "";
        public bool hump;
        [Within(0, WIDEST)] public float topWidth, bottomWidth;
        [Within(1, HIGHEST)] public float height = 10;
        [Within(0, HIGHEST / 2)] public float bottomRound, topRound;
        [Within(0, WIDEST)] public float lid, floor;
        [Within(1, WIDEST)] public float inlet = LEAST_INLET;
        [Within(0, 8)] public int shell = 2;
        [Within(0, HIGHEST)] public List<Vector2> points = [];
        public bool pivotSet;
        [Within(-2 * HIGHEST, 2 * HIGHEST)] public Vector2 pivot;
    }

    [Serializable]
    public sealed class ShapeSheet
    {
        public List<ShapeRow> shapes = [];
    }

    /// <summary>The shape of each carrier's backpack. PackShape.Tests has those of the code, which the game uses.</summary>
    readonly PackShape[] shapes = [.. PackShape.Tests];

    /// <summary>The shapes as they were last read from the file or written into it, to tell which have changed since.</summary>
    PackShape[] settled;

    /// <summary>All shapes as they were before each change.</summary>
    readonly List<PackShape[]> undo = [];

    /// <summary>True if the file couldn't be read. Somebody may still mend it by hand.</summary>
    bool unread;

    public static string ShapesFile => Path.Combine(GameConfig.Folder, "pack_shapes.json");

    /// <summary>Whether any shape differs from the one in the code.</summary>
    public bool ShapesChanged => !shapes.SequenceEqual(PackShape.Tests);

    /// <summary>Ends a change, which can then be undone as a whole.</summary>
    /// <param name="was">All shapes before the change; null if no handle was being dragged.</param>
    void Commit(PackShape[] was)
    {
        if (was == null || shapes.SequenceEqual(was)) return;
        undo.Add(was);
        SaveShapes();
    }

    void ApplyShapes(PackShape[] to)
    {
        foreach (var carrier in carriers)
            if (carrier.Index < to.Length && shapes[carrier.Index] != to[carrier.Index]) Reshape(carrier, to[carrier.Index]);
    }

    public void UndoStep()
    {
        if (undo.Count == 0) return;
        ApplyShapes(undo[^1]);
        undo.RemoveAt(undo.Count - 1);
        SaveShapes();
    }

    /// <summary>Goes back to the shapes in the code.</summary>
    public void ResetShapes()
    {
        PackShape[] was = [.. shapes];
        ApplyShapes(PackShape.Tests);
        Commit(was);
    }

    void LoadShapes()
    {
        PackShape.Tests.CopyTo(shapes, 0);
        unread = false;
        if (!File.Exists(ShapesFile)) return;
        try
        {
            if (Json.Read<ShapeSheet>(File.ReadAllText(ShapesFile)) is not { shapes: not null } sheet) return;
            if (NumberGate.Mend(sheet) is { Length: > 0 } bad) Log.Warn("Полигон рюкзаков: негодные числа в формах — " + bad);
            foreach (var row in sheet.shapes)
            {
                int i = Array.FindIndex(PackShape.Tests, shape => shape.Title == row?.title);
                if (i >= 0) shapes[i] = ShapeOf(row);
            }
            Log.Info("Полигон рюкзаков: правки форм подняты из " + ShapesFile);
        }
        catch (Exception e)
        {
            unread = true;
            PlayerFiles.KeepAtNextWrite(ShapesFile);
            Log.Warn("Полигон рюкзаков: правки форм не прочитаны — " + e.Message);
        }
    }

    /// <summary>Makes a shape of a row. Values that the row lacks are filled in, so that it can always be built.</summary>
    static PackShape ShapeOf(ShapeRow row)
    {
        Vector2? pivot = row.pivotSet ? row.pivot : null;
        float height = Math.Max(row.height, LOWEST);
        float top = row.hump ? Math.Max(row.lid, LEAST_INLET + LID_ROOM) : Math.Max(row.topWidth, LEAST_TOP);
        float bottom = Math.Max(row.hump ? row.floor : row.bottomWidth, LEAST_BOTTOM);
        return row.hump
            ? new(row.title, height, top, bottom, row.bottomRound, row.topRound, [.. row.points],
                row.shell, row.inlet, pivot)
            : new(row.title, top, bottom, height, row.bottomRound, row.topRound, row.shell, row.inlet, pivot);
    }

    static ShapeRow RowOf(PackShape s) => new()
    {
        title = s.Title, hump = s.IsHump, topWidth = s.TopWidth, bottomWidth = s.BottomWidth, height = s.Height,
        bottomRound = s.BottomRound, topRound = s.TopRound, lid = s.Lid, floor = s.Floor, inlet = s.Inlet, shell = s.Shell,
        points = [.. s.Hump ?? []], pivotSet = s.PivotSet != null, pivot = s.PivotSet ?? default,
    };

    /// <summary>
    /// Writes the shapes that were changed here. The others stay as another copy of the game may have left them in the file.
    /// Removes the file if all are then as in the code.
    /// </summary>
    void SaveShapes()
    {
        try
        {
            string text = TextOf(Joined());
            if (text != TextOf(PackShape.Tests.Select(RowOf))) PlayerFiles.Write(ShapesFile, text);
            else if (File.Exists(ShapesFile))
            {
                if (unread) PlayerFiles.SetAside(ShapesFile);
                else File.Delete(ShapesFile);
            }
            unread = false;
            settled = [.. shapes];
        }
        catch (Exception e)
        {
            Log.Warn("Полигон рюкзаков: правки форм не записаны — " + e.Message);
        }
    }

    static string TextOf(IEnumerable<ShapeRow> rows) => Json.Write(new ShapeSheet { shapes = [.. rows] }, pretty: true);

    /// <summary>
    /// Returns all shapes for the file: those that were changed here, and the others as it has them now. A newer build may
    /// have put in some that this one doesn't know.
    /// </summary>
    IEnumerable<ShapeRow> Joined()
    {
        // Without a file, all shapes are as in the code.
        var there = File.Exists(ShapesFile) ? PlayerFiles.ReadToJoin<ShapeSheet>(ShapesFile)?.shapes : [];
        unread |= there == null;
        var known = shapes.Select((shape, i) => there == null || shape != settled[i] ? RowOf(shape)
            : there.FindLast(row => row.title == shape.Title) ?? RowOf(PackShape.Tests[i]));
        return known.Concat((there ?? []).Where(row => !shapes.Any(shape => shape.Title == row.title)));
    }

    /// <summary>Returns lines of code for the game's list of shapes.</summary>
    public string ShapesAsCode()
    {
        var code = new StringBuilder();
        foreach (var s in shapes)
        {
            float[] sizes = s.IsHump
                ? [s.Height, s.Lid, s.Floor, s.BottomRound, s.TopRound]
                : [s.TopWidth, s.BottomWidth, s.Height, s.BottomRound, s.TopRound];
            code.Append($"new PackShape(\"{s.Title}\", ");
            foreach (float size in sizes) code.Append(N(size)).Append("f, ");
            if (s.IsHump) code.Append($"new[] {{ {string.Join(", ", s.Hump.Select(PointCode))} }}, ");
            code.Append($"{s.Shell}, {N(s.Inlet)}f{PivotCode(s)}),\n");
        }
        return code.ToString();
    }

    static string PivotCode(PackShape s) => s.PivotSet is { } pivot ? ", " + PointCode(pivot) : "";
    static string PointCode(Vector2 p) => $"new Vector2({N(p.X)}f, {N(p.Y)}f)";
}

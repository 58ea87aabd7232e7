namespace Tarnwel;

public sealed partial class ForgeData
{
    /// <summary>Forgets a sheet that exists no more, with all its pieces.</summary>
    public void Purge(string sheet)
    {
        titles.RemoveAll(pair => pair.key == sheet);
        artFolder.RemoveAll(pair => pair.key == sheet);
        sheetFilters.RemoveAll(row => row.sheet == sheet);
        canvases.RemoveAll(canvas => canvas.sheet == sheet);
        foreach (var items in groups.Select(static group => group.items).Concat(scenes.Select(static scene => scene.items)))
            items.RemoveAll(it => it.sheet == sheet);
    }

    /// <summary>Returns by how many pixels the middle of a sheet has moved to the right since it was first grown.</summary>
    public float Grown(string sheet) => CanvasOf(sheet) is { } canvas ? (canvas.right - canvas.left) * 0.5f : 0;

    /// <summary>
    /// Moves all pieces of a sheet that has got or lost pixels at its sides, so that the old pixels are seen where they were.
    /// </summary>
    /// <param name="dx">Pixels to the right for a piece that isn't mirrored; a mirrored one moves to the left.</param>
    public void Shift(string sheet, float dx)
    {
        ForgeScene.Shift(scenes.SelectMany(static scene => scene.items), sheet, dx);
        ForgeScene.Shift(groups.SelectMany(static group => group.items), sheet, dx);
        // The leftmost piece, from which a group's x and its camera (eye) count, may have moved, or gone with its sheet.
        foreach (var group in groups) group.eye -= ForgeScene.MoveLeftmostToZero(group.items);
    }
}

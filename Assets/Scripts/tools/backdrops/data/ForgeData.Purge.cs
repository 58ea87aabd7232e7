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
}

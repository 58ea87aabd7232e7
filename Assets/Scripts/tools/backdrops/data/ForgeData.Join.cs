namespace Tarnwel;

// Another copy of the game may have the designer open too, or the developer fetches a colleague's file meanwhile. Then both keep
// their work.
public sealed partial class ForgeData
{
    /// <summary>Whether a save has taken over somebody else's changes, which the designer has yet to show.</summary>
    public bool Joined { get; set; }

    /// <summary>
    /// Called when somebody else's changes are taken over, with their data and with that from which both have started. Whoever
    /// keeps older lists, to put them back later, adds the changes to those too.
    /// </summary>
    public Action<ForgeData, ForgeData> Joining { get; set; }

    /// <summary>
    /// Adds somebody else's changes. Where both have changed the same piece, group, title and so on, the one from here stays.
    /// </summary>
    /// <param name="before">The data from which both have started.</param>
    void Join(ForgeData theirs, ForgeData before)
    {
        // Their pieces have moved with the sheets that were grown there. Those that were changed here have to follow.
        foreach (string sheet in theirs.canvases.Concat(before.canvases).Select(static canvas => canvas.sheet).Distinct())
        {
            float dx = theirs.Grown(sheet) - before.Grown(sheet);
            if (dx == 0) continue;
            Shift(sheet, dx);
            before.Shift(sheet, dx);
        }
        Join(titles, theirs.titles, before.titles, static pair => pair.key);
        Join(folders, theirs.folders, before.folders, static folder => folder.id);
        Join(artFolder, theirs.artFolder, before.artFolder, static pair => pair.key);
        JoinFilters(sheetFilters, templates, theirs, before);
        Join(groups, theirs.groups, before.groups, static group => group.id);
        Join(canvases, theirs.canvases, before.canvases, static canvas => canvas.sheet);
        foreach (var scene in theirs.scenes)
            Join(SceneOf(scene.biome).items, scene.items, before.SceneOf(scene.biome).items, static it => it.id);
        Joining?.Invoke(theirs, before);
    }

    /// <summary>Adds somebody else's changes of filters to these lists.</summary>
    public static void JoinFilters(List<SheetFilter> sheets, List<Template> templates, ForgeData theirs, ForgeData before)
    {
        Join(sheets, theirs.sheetFilters, before.sheetFilters, static row => row.sheet);
        Join(templates, theirs.templates, before.templates, static template => template.name);
    }

    /// <param name="key">Returns what tells a record from the others in its list.</param>
    static void Join<T>(List<T> ours, List<T> theirs, List<T> before, Func<T, string> key) where T : class
    {
        T Find(List<T> list, T like) => list.Find(record => key(record) == key(like));
        // A file that was edited by hand may have several records with one key.
        bool Changed(T record) => !before.Exists(old => key(old) == key(record) && Json.Write(old) == Json.Write(record));

        foreach (var record in theirs.Where(Changed))
        {
            if (Find(ours, record) is not { } own) ours.Add(record);
            else if (!Changed(own)) Json.ReadInto(Json.Write(record), own);
        }
        ours.RemoveAll(own => Find(theirs, own) == null && !Changed(own));
    }
}

using static Tarnwel.ForgeUi;

namespace Tarnwel;

// The tree of folders. Sheets and groups have each their own.
public sealed partial class ForgeGallery
{
    /// <summary>Pixels: from one folder's row in the list to the next, and the size of a row.</summary>
    const float ROW_STEP = 30, ROW_W = 197, ROW_H = 28;

    /// <summary>Pixels: where the number of a folder's contents stands in its row, its width, and the room kept for it.</summary>
    const float COUNT_X = 151, COUNT_W = 36, COUNT_ROOM = 50;

    static readonly Color FOLDER_INK = new(0.79f, 0.8f, 0.85f);

    ForgeData.Folder FolderOf(string id) => data.folders.Find(folder => folder.id == id);

    string FolderOfSheet(string sheet) => ForgeData.Get(data.artFolder, sheet) ?? "";

    /// <summary>Whether a filter shows what lies in folder f. A filter is ALL, NONE, or a folder with those inside it.</summary>
    bool In(string filter, string f)
    {
        if (filter == ALL) return true;
        if (filter == NONE) return FolderOf(f) == null;
        // A damaged file may have folders that lie in each other.
        for (int depth = 0; depth <= data.folders.Count && !string.IsNullOrEmpty(f); depth++)
        {
            if (f == filter) return true;
            f = FolderOf(f)?.parent;
        }
        return false;
    }

    int Count(string filter)
    {
        if (groupsTab) return data.groups.Count(group => In(filter, group.folder));
        return sheets.Count(sheet => In(filter, FolderOfSheet(sheet)));
    }

    /// <summary>Returns a folder's name behind those of the folders around it.</summary>
    string FolderPath(string id)
    {
        var names = new List<string>();
        for (var at = FolderOf(id); at != null && names.Count <= data.folders.Count; at = FolderOf(at.parent))
            names.Insert(0, at.name);
        return string.Join(" / ", names);
    }

    IEnumerable<ForgeData.Folder> Inside(string parent) =>
        data.folders.Where(folder => folder.groups == groupsTab && folder.parent == parent)
            .OrderBy(static folder => folder.name, StringComparer.CurrentCultureIgnoreCase);

    void FillFolders()
    {
        Empty(folderList);
        float y = -10;
        Row(ALL, "Все", depth: 0, ref y);
        Row(NONE, "Без папки", depth: 0, ref y);
        Branch("", depth: 0, ref y);
        folderListH = 10 - y;
        ScrollFolders(folderScroll);
    }

    void ScrollFolders(float v)
    {
        folderScroll = Math.Clamp(v, 0, Math.Max(0, folderListH - folderView.Rect.H));
        folderList.Place = new(0, folderScroll);
    }

    void Branch(string parent, int depth, ref float y)
    {
        if (depth > data.folders.Count) return;
        foreach (var inner in Inside(parent))
        {
            Row(inner.id, inner.name, depth, ref y);
            Branch(inner.id, depth + 1, ref y);
        }
    }

    void Row(string id, string name, int depth, ref float y)
    {
        bool on = folder == id, real = id is not (ALL or NONE);
        float x = 6 + 16 * depth, nameX = x + 34;
        var row = TextButton(folderList, "", new(6, y), new(ROW_W, ROW_H), () => Choose(id));
        if (real) row.Object.Add<ContextClick>().act = at => FolderMenu(id, at);
        if (on)
        {
            row.Color = ROW_ON;
            Top(Plain(row.Box, "bar", ACCENT).Box, new(0, -7), new(2, 14));
        }
        if (real && Inside(id).Any()) GlyphAt(row.Box, G_CHEV_D, x + 4, -ROW_H / 2, 11, DIM);
        string glyph = id == ALL ? G_GRID : on ? G_FOLDER_OPEN : G_FOLDER;
        GlyphAt(row.Box, glyph, x + 20, -ROW_H / 2, 14, on ? ACCENT : id == ALL ? DIM : AMBER);
        Line(row.Box, $"{Count(id)}", new(COUNT_X, 0), COUNT_W, ROW_H, 11, DIM, align: TextAlign.Right);
        float width = Math.Max(20, ROW_W - nameX - COUNT_ROOM);
        Ellipsize(Line(row.Box, name, new(nameX, 0), width, ROW_H, 13, on ? INK : FOLDER_INK, bold: on), name, width);
        y -= ROW_STEP;
    }

    void Choose(string id)
    {
        (folder, scroll) = (id, 0);
        Fill();
    }

    void FolderMenu(string id, Vector2 at)
    {
        if (FolderOf(id) is not { } it) return;
        void AskName() => forge.AskText("Имя папки", it.name, text => Rename(text, name => it.name = name));
        void AskInner() => forge.AskText("Имя новой папки", "", text => AddFolder(text, id));
        forge.Menu.Show(at,
        [
            Item.Of(G_PENCIL, "Переименовать…", AskName),
            Item.Of(G_FOLDER_PLUS, "Новая папка внутри…", AskInner),
            Item.Of(G_COPY, "Скопировать имя", () => Desktop.Clipboard = it.name),
            Item.Sep,
            Item.Of(G_TRASH, "Удалить папку", () => DeleteFolder(it), danger: true),
        ], it.name, FolderPath(it.parent));
    }

    /// <summary>Renames something, unless the new name is blank.</summary>
    void Rename(string text, Action<string> rename)
    {
        if (text.Trim() is { Length: > 0 } name) rename(name);
        SaveAndFill();
    }

    void NewFolder() => forge.AskText("Имя новой папки", "", text => AddFolder(text, ""));

    void AddFolder(string name, string parent)
    {
        if (name?.Trim() is not { Length: > 0 } trimmed) return;
        data.folders.Add(new() { id = ForgeData.NewId(), name = trimmed, parent = parent, groups = groupsTab });
        SaveAndFill();
    }

    /// <summary>Deletes a folder. Its contents move up into the folder around it.</summary>
    void DeleteFolder(ForgeData.Folder gone)
    {
        data.TakeChanges();
        foreach (var inner in data.folders.Where(inner => inner.parent == gone.id)) inner.parent = gone.parent;
        foreach (var pair in data.artFolder.Where(pair => pair.value == gone.id)) pair.value = gone.parent;
        data.artFolder.RemoveAll(static pair => string.IsNullOrEmpty(pair.value));
        foreach (var group in data.groups.Where(group => group.folder == gone.id)) group.folder = gone.parent;
        data.folders.Remove(gone);
        if (folder == gone.id) folder = ALL;
        SaveAndFill();
    }

    /// <summary>Asks for a folder, and calls pick with its id; with an empty string for no folder.</summary>
    void FolderPick(Vector2 at, Action<string> pick)
    {
        Item Offer(ForgeData.Folder folder) => Item.Of(G_FOLDER, FolderPath(folder.id), () => pick(folder.id));
        var offered = data.folders.Where(folder => folder.groups == groupsTab).Select(Offer);
        forge.Menu.Show(at, [Item.Of(G_FOLDER, "Без папки", () => pick("")), .. offered]);
    }

    void SaveAndFill()
    {
        data.Save();
        Fill();
    }
}

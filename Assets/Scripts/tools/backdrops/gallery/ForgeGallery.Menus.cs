using static Tarnwel.ForgeUi;

namespace Tarnwel;

public sealed partial class ForgeGallery
{
    void TileMenu(string sheet, ForgeData.Group group, Vector2 at)
    {
        if (group != null) forge.Menu.Show(at, GroupMenu(group, at), group.name, CountText(group));
        else if (Title(sheet) is not "" and var title) forge.Menu.Show(at, SheetMenu(sheet, at), title, sheet);
        else forge.Menu.Show(at, SheetMenu(sheet, at), sheet);
    }

    List<Item> SheetMenu(string sheet, Vector2 at)
    {
        List<Item> rows =
        [
            Item.Of(G_COPY, "Скопировать имя", () => Desktop.Clipboard = sheet),
            Item.Of(G_PENCIL, "Название…", () => forge.AskTitle(sheet)),
            Item.Of(G_IMAGE, "Превью", () => ShowPreview(sheet)),
            Item.Of(G_EXTERNAL, "Открыть в Pixelorama", () => forge.OpenOutside([sheet])),
            Item.Of(G_CONTRAST, "Фильтр…", () => forge.OpenFilters([sheet])),
            Item.Of(G_FOLDER_IN, "В папку…", () => FolderPick(at, id =>
            {
                ForgeData.Set(data.artFolder, sheet, id);
                SaveAndFill();
            })),
        ];
        if (data.CanvasOf(sheet) is { } canvas) rows.AddRange([Item.Sep, forge.RevertRow(canvas)]);
        // Sheets named "pl_…" are single pieces for larger backdrops. Only an artist's file can be deleted, not a picture
        // that the art tool has made.
        if (sheet.StartsWith("pl_", StringComparison.Ordinal) && ForgeArt.OnDisk(sheet))
            rows.AddRange([Item.Sep, Item.Of(G_TRASH, "Удалить с диска", () => DeleteSheet(sheet), danger: true)]);
        return rows;
    }

    Item[] GroupMenu(ForgeData.Group group, Vector2 at)
    {
        bool shown = forge.Scene.GroupShown(group.id);
        void AskName() => forge.AskText("Имя группы", group.name, text => Rename(text, name => group.name = name));
        void Show() => forge.Scene.ShowGroup(group.id, !shown);
        return
        [
            Item.Of(G_COPY, "Скопировать имя", () => Desktop.Clipboard = group.name),
            Item.Of(G_PENCIL, "Переименовать…", AskName),
            Item.Of(shown ? G_EYE_OFF : G_EYE, shown ? "Спрятать на карте" : "Показать на карте", Show),
            Item.Of(G_CAMERA, "Снимок в PNG", () => forge.SnapshotGroup(group)),
            Item.Of(G_FOLDER_IN, "В папку…", () => FolderPick(at, id =>
            {
                group.folder = id;
                SaveAndFill();
            })),
            Item.Sep,
            Item.Of(G_TRASH, "Удалить из библиотеки", () => RemoveGroup(group), danger: true),
        ];
    }

    /// <summary>
    /// Deletes an artist's file. If the art tool has made a picture of the same name, that takes its place; else the sheet's
    /// pieces, and all that the designer knows of it, go as well.
    /// </summary>
    void DeleteSheet(string sheet)
    {
        string path = ForgeArt.FilePath(sheet);
        try
        {
            File.Delete(path);
            File.Delete(path + ".meta");
            ForgeCuts.Forget(sheet);
        }
        catch (Exception error)
        {
            Log.Warn($"Конструктор фонов: не удалось удалить {path}: {error.Message}");
            return;
        }
        art.Drop(sheet);
        data.TakeChanges();
        if (!ForgeArt.Paintable(sheet))
        {
            forge.ForgetFilter(sheet);
            data.Purge(sheet);
            ForgeScene.ForgetCopies(sheet);
            preview.Close(sheet);
        }
        Scan();
        forge.CanvasGone(sheet);
    }

    /// <summary>Removes a group from the library. Its placed pieces stay, each by itself, and hidden ones are seen again.</summary>
    void RemoveGroup(ForgeData.Group group)
    {
        data.TakeChanges();
        foreach (var it in data.scenes.SelectMany(static scene => scene.items))
            if (it.group == group.id) (it.group, it.gi, it.hidden) = ("", "", false);
        data.groups.Remove(group);
        data.Save();
        forge.Scene.Rebuild();
        Fill();
    }
}

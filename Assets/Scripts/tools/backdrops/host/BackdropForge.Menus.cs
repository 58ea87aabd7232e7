/*
 * Builds and opens the designer's context menu. Steer hands RightClick a screen position, which
 * becomes a world point and decides between two menus: MapMenu where no piece is hit, ItemMenu
 * with a heading from TitleOf where one is. Rows and check marks follow the selection, clipboard
 * and settings as they stand at opening, while the actions run later, when a row is clicked.
 */
using static Tarnwel.ForgeUi;

namespace Tarnwel;

// The right click on the map.
public sealed partial class BackdropForge
{
    void RightClick(Camera cam, Vector2 at)
    {
        Vector2 point = cam.ToWorld(at);
        // HitSelected is asked only when Hit finds nothing.
        if ((Scene.Hit(point) ?? Scene.HitSelected(point)) is not { } over)
        {
            Menu.Show(at, MapMenu(cam, point));
            return;
        }
        // Focus must come before SelectedItems, because the rows and the heading are built from
        // the selection it leaves.
        Scene.Focus(over);
        var items = Scene.SelectedItems();
        var sheets = Distinct(items);
        var (title, sub) = TitleOf(items, sheets);
        Menu.Show(at, ItemMenu(cam, point, items, sheets), title, sub);
    }

    Item[] MapMenu(Camera cam, Vector2 point) =>
    [
        Item.Of(G_MONITOR, "Игровой масштаб", ZoomCore.ClearManual, "Q").When(ZoomCore.IsManual),
        Item.Of(G_CLIPBOARD, "Вставить", () => Scene.Paste(cam, point), "Ctrl+V").When(ForgeScene.HasClip),
        Item.Of(G_FOLDER_SYNC, "Обновить рисунки", Refresh, "F5"),
        Item.Of(G_IMAGES, "Галерея", gallery.Toggle),
        Item.Sep,
        Item.Of(G_GRID, "Привязка к пикселю", () => Switch(ref Data.pixelSnap)).Checked(Data.pixelSnap),
        Item.Of(G_MAGNET, "Привязка к объектам", () => Switch(ref Data.magnet)).Checked(Data.magnet),
        Item.Of(G_PERSON, "Безопасная зона и космонавт", () => measure = !measure).Checked(measure),
        Item.Sep,
        Item.Of(G_SLIDERS, "Настройки…", OpenSettings),
    ];

    /// <summary>
    /// Takes the field by reference, so that one method serves both snapping settings, and saves at
    /// once. The row for the measure flips its flag without saving.
    /// </summary>
    void Switch(ref bool value)
    {
        value = !value;
        Data.Save();
    }

    List<Item> ItemMenu(Camera cam, Vector2 point, List<ForgeData.Item> items, List<string> sheets)
    {
        // Null unless all the pieces share one sheet: the rows for title, preview and first canvas
        // need exactly one.
        string only = sheets.Count == 1 ? sheets[0] : null;
        // One grouped piece is enough to offer ungrouping instead of grouping. The first piece
        // alone decides prop: if it is a prop and the second isn't, the row calls SetProp(false).
        bool grouped = items.Exists(static it => !string.IsNullOrEmpty(it.gi)), prop = items is [{ prop: true }, ..];
        List<Item> rows = [Item.Of(G_COPY, "Скопировать имя", CopyNames)];
        if (only != null)
        {
            rows.Add(Item.Of(G_PENCIL, "Название…", () => AskTitle(only)));
            rows.Add(Item.Of(G_IMAGE, "Превью", () => gallery.ShowPreview(only)));
        }
        rows.AddRange(
        [
            Item.Of(G_EXTERNAL, "Открыть в Pixelorama", () => OpenOutside(sheets)),
            Item.Of(G_CONTRAST, "Фильтр…", () => OpenFilters(sheets)),
            Item.Sep,
            Item.Of(G_FLIP, "Отразить", Scene.Flip),
            Item.Of(G_LAYERS, prop ? "Сделать задником" : "Сделать штучным", () => Scene.SetProp(!prop)),
            Item.Of(G_UP, "Вперёд", () => Scene.Order(step: 1)),
            Item.Of(G_DOWN, "Назад", () => Scene.Order(step: -1)),
            Item.Of(G_GROUND, "Прилепить к земле", Scene.Ground),
            Item.Of(G_DUP, "Копировать", Scene.Copy, "Ctrl+C"),
        ]);
        // The point is that of the right click, not of the later click on this row.
        if (ForgeScene.HasClip) rows.Add(Item.Of(G_CLIPBOARD, "Вставить", () => Scene.Paste(cam, point), "Ctrl+V"));
        if (grouped) rows.Add(Item.Of(G_UNGROUP, "Разгруппировать", Scene.Ungroup));
        else rows.Add(Item.Of(G_GROUP, "Сгруппировать…", AskGroup, "Ctrl+G"));
        rows.Add(Item.Sep);
        if (only != null && Data.CanvasOf(only) is { } canvas) rows.Add(RevertRow(canvas));
        rows.Add(Item.Of(G_CAMERA, "Снимок в PNG", SnapshotSelection));
        rows.Add(Item.Of(G_TRASH, "Удалить", Scene.Delete, "Del", danger: true));
        return rows;
    }

    /// <summary>Returns the menu's row that gives a sheet its first canvas back.</summary>
    public Item RevertRow(ForgeData.Canvas canvas) =>
        Item.Of(G_UNDO, $"Вернуть исходный холст {canvas.w}×{canvas.h}", () => RevertCanvas(canvas.sheet));

    /// <summary>
    /// Returns the menu's title and second line: one sheet goes by its title and name, several by the number of their pieces.
    /// </summary>
    (string Title, string Sub) TitleOf(List<ForgeData.Item> items, List<string> sheets)
    {
        string things = $"{items.Count} {Plural(items.Count, "вещь", "вещи", "вещей")}";
        if (sheets is not [var only]) return (things, string.Join(", ", sheets));
        // A sheet without a title shows its name as the heading, and the second line stays empty.
        return gallery.Title(only) is not "" and var title ? (title, only) : (only, "");
    }
}

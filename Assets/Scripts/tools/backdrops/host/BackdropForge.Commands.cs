namespace Tarnwel;

// Commands of the menus, the gallery and the filter panel.
public sealed partial class BackdropForge
{
    /// <summary>Returns the names of the sheets that these pieces show, each once.</summary>
    public static List<string> Distinct(IEnumerable<ForgeData.Item> items) => [.. items.Select(static it => it.sheet).Distinct()];

    public void AskText(string caption, string value, Action<string> done) => ask.Show(caption, value, done);

    /// <summary>Asks for a sheet's title. An empty one removes the title.</summary>
    public void AskTitle(string sheet) =>
        ask.Show("Название фона", gallery.Title(sheet), text =>
        {
            ForgeData.Set(Data.titles, sheet, text.Trim());
            Data.Save();
            gallery.Fill();
            gallery.RefreshPreview();
        }, Art.First(sheet), sheet);

    void AskGroup()
    {
        if (Scene.Selected.Count == 0) return;
        AskText("Имя новой группы", "", text =>
        {
            if (text.Trim() is not { Length: > 0 } name) return;
            if (Scene.Group(name) is { } group) Note($"Группа «{name}»: {group.items.Count} шт.");
        });
    }

    void CopyNames()
    {
        var sheets = Distinct(Scene.SelectedItems());
        if (sheets.Count == 0) return;
        string Named(string sheet) => gallery.Title(sheet) is not "" and var title ? $"{sheet} — {title}" : sheet;
        Desktop.Clipboard = string.Join('\n', sheets.Select(Named));
        Note("Скопировано: " + string.Join(", ", sheets));
    }

    /// <summary>Opens the sheets in the artist's paint program.</summary>
    public void OpenOutside(IReadOnlyList<string> sheets)
    {
        if (!ForgeArt.OpenInPixelorama(sheets)) Note("Pixelorama: файла этого фона нет в проекте");
    }

    public void OpenFilters(IReadOnlyList<string> sheets)
    {
        if (sheets.Count > 0) filters.Show(sheets);
    }

    public void ForgetFilter(string sheet) => filters.Forget(sheet);

    /// <summary>Called when a filter has changed: paints all sheets again.</summary>
    public void Refilter()
    {
        Art.Refilter();
        Scene.Repaint();
        gallery.Fill();
        gallery.RefreshPreview();
    }

    /// <summary>Called when groups may have got other pieces.</summary>
    public void GroupsChanged() => gallery.RefreshGroups();

    /// <summary>Reads the sheets again that an artist has changed on the disk, and lists new ones.</summary>
    void Refresh()
    {
        int changed = Art.ReloadChanged();
        CheckCanvases();
        Scene.Repaint();
        gallery.Scan();
        gallery.Fill();
        gallery.RefreshPreview();
        Note(changed < 1 ? "Изменённых листов нет" : $"Обновлено листов: {changed}");
    }

    /// <summary>Hangs a new piece on the mouse: one sheet or, unless group is null, a copy of that group.</summary>
    public void BeginPlace(string sheet, ForgeData.Group group) => Scene.BeginPlace(sheet, group);

    /// <summary>Places the dragged piece, unless it was let go over a window.</summary>
    public void EndPlace()
    {
        // In a long frame the mouse may have come far since the piece followed it last.
        if (GameInput.AnyMouse is { } mouse && w.ViewCamera(0).Alive() is { } eye) Scene.MovePlace(eye, mouse.Position);
        Scene.EndPlace(commit: !GameInput.OverUi);
    }

    void SnapshotSelection()
    {
        List<ForgeData.Item> items = [.. Scene.SelectedAsListed.Select(static piece => piece.It)];
        if (items.Count > 0) Shot(items, items is [var only] ? only.sheet : "selection", Scene.ViewX);
    }

    public void SnapshotGroup(ForgeData.Group group) => Shot(group.items, group.name, group.eye);

    /// <summary>Writes pieces into a picture file as a camera at cx sees them, and puts its path on the clipboard.</summary>
    void Shot(List<ForgeData.Item> items, string name, float cx)
    {
        if (Art.Snapshot(items, name, it => ForgeScene.ShownX(it, cx)) is { } path)
        {
            Desktop.Clipboard = path;
            Note($"Снимок: {path} (путь скопирован)");
        }
        else Note("Снимок не снят");
    }
}

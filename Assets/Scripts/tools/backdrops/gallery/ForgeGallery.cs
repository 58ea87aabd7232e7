namespace Tarnwel;

/// <summary>
/// The backdrop designer's library: all sheets that can be placed, or all groups, as tiles that are dragged into the world.
/// Folders stand at the left.
/// </summary>
public sealed partial class ForgeGallery
{
    /// <summary>Entries in the list of folders that aren't folders: everything, and what lies in no folder.</summary>
    const string ALL = "*", NONE = "-";

    readonly BackdropForge forge;
    readonly ForgeData data;
    readonly ForgeArt art;
    readonly UiObject host;
    readonly ForgePreview preview;

    /// <summary>Names of all sheets, in the order of their tiles.</summary>
    readonly List<string> sheets = [];

    bool groupsTab;
    string folder = ALL, query = "";

    public ForgeGallery(BackdropForge forge, ForgeData data, ForgeArt art, UiObject host)
    {
        (this.forge, this.data, this.art, this.host) = (forge, data, art, host);
        preview = new(forge, art, host);
        tileSize = Math.Clamp(Prefs.Int(TILE_KEY), 0, TILES.Length - 1);
        Scan();
    }

    public bool Open => win.Lives() && win.Active;

    public void Toggle()
    {
        if (!win.Lives()) Build();
        else win.Active = !win.Active;
        if (!Open) return;
        win.Index = host.Children.Count - 1;
        Fill();
    }

    /// <summary>Looks for sheets again: the artist's and the made ones, and those of all props.</summary>
    public void Scan()
    {
        var names = new HashSet<string>();
        foreach (string folder in ForgeArt.SheetFolders.Where(Directory.Exists))
            names.UnionWith(Directory.EnumerateFiles(folder, "*.png").Select(Path.GetFileNameWithoutExtension).Where(IsBackdrop));
        names.UnionWith(PropKit.Kinds.Select(static kind => kind.Sheet).Where(static sheet => !string.IsNullOrEmpty(sheet)));
        sheets.Clear();
        sheets.AddRange(names.OrderBy(SortKey, StringComparer.Ordinal));
    }

    /// <summary>Whether a picture is a backdrop or a piece of one. Sheets have no dot in their names.</summary>
    static bool IsBackdrop(string name) => !name.Contains('.') && SortKey(name)[0] < '2';

    /// <summary>Returns a name with a digit in front: 0 for a piece of a backdrop, 1 for a whole one, 2 for any other picture.</summary>
    static string SortKey(string name)
    {
        if (name.StartsWith("pl_", StringComparison.Ordinal)) return "0" + name;
        return (name.StartsWith("bdrop_", StringComparison.Ordinal) ? "1" : "2") + name;
    }

    /// <summary>Returns a sheet's title: the developer's, or the prop's; an empty text if it has none.</summary>
    public string Title(string sheet) => ForgeData.Get(data.titles, sheet) ?? ForgeScene.KindOf(sheet)?.Title ?? "";

    public void ShowPreview(string sheet) => preview.Show(sheet, Title(sheet));
    public void RefreshPreview() => preview.Refresh(Title);

    /// <summary>Shows everything as it is now.</summary>
    public void Fill()
    {
        if (!Open) return;
        PaintTabs();
        FillFolders();
        FillGrid();
    }

    /// <summary>Shows the groups as they are now, if they are what the window shows.</summary>
    public void RefreshGroups()
    {
        if (groupsTab) Fill();
    }

    /// <summary>Whether one of two texts holds what was searched for.</summary>
    bool Match(string first, string second)
    {
        bool Holds(string text) => text.ToLowerInvariant().Contains(query, StringComparison.Ordinal);
        return query == "" || Holds(first) || Holds(second);
    }

    void Search(string text)
    {
        (query, scroll) = (text.Trim().ToLowerInvariant(), 0);
        Fill();
    }
}

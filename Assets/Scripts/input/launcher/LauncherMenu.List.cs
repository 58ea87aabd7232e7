namespace Tarnwel;

// The rows of the list: which there are, which of them are shown, and what each does.
public sealed partial class LauncherMenu
{
    /// <summary>Title of the section with the latest combinations of launch keys.</summary>
    const string RECENT_TITLE = "Сборки";

    readonly List<Row> rows = [], shown = [];

    /// <summary>Whether the full menu is shown instead of the short one.</summary>
    bool full;
    string query = "";

    /// <summary>Index of the picked row among the shown ones.</summary>
    int pick;

    bool Searching => query.Length > 0;
    Row Picked => pick < shown.Count ? shown[pick] : null;

    /// <summary>Builds all rows of the list anew.</summary>
    void Fill()
    {
        foreach (var row in rows) row.box.Discard();
        rows.Clear();
        shown.Clear();
        (query, pick, comboRow) = ("", 0, null);
        if (combo != null) AddComboRow();
        rows.Add(AddRow(new(Kind.Command) { name = full ? "Свернуть запускалку" : "Открыть запускалку" }));

        var shut = ShutSections();
        if (RecentCombos() is { Count: > 0 } recent)
            AddSection(new() { title = RECENT_TITLE, rows = recent.ConvertAll(static line => new FileRow { keys = line }) },
                shut);
        foreach (var section in full ? data.groups : data.popup) AddSection(section, shut);
        ArrangeRows(jump: true);
    }

    void AddSection(FileSection from, HashSet<string> shut)
    {
        Row head = null;
        if (from.title.Length > 0)
        {
            // At first the sections of the short menu are open, but for the recent launches; those of the full one are folded.
            bool open = shut != null ? !shut.Contains(from.title) : !full && from.title != RECENT_TITLE;
            rows.Add(head = AddRow(new(Kind.Section) { name = from.title, icon = from.icon, open = open }));
        }
        foreach (var r in from.rows)
            rows.Add(AddRow(new(Kind.Key) { keys = r.keys, name = r.name, note = r.note, section = head,
                options = OptionsOf(r.keys) }));
    }

    bool Visible(Row row, string sought) => row.kind switch
    {
        Kind.Key when Searching => row.Matches(sought) || row.section?.Matches(sought) == true,
        Kind.Key => row.section?.open != false,
        Kind.Section when Searching => row.Matches(sought) || rows.Exists(key => key.section == row && key.Matches(sought)),
        _ => true,
    };

    /// <summary>Shows the rows that fit the search and the open sections, one below the other.</summary>
    /// <param name="jump">Whether the list and the highlight jump to their places instead of gliding there.</param>
    void ArrangeRows(bool jump)
    {
        var (was, sought, height) = (Picked, query.ToLowerInvariant(), 0f);
        shown.Clear();
        foreach (var row in rows)
        {
            row.box.Active = Visible(row, sought);
            if (!row.box.Active) continue;
            shown.Add(row);
            (row.top, row.box.Place) = (height, new(0, -height));
            height += row.Height;
            if (row.kind == Kind.Section) PaintFold(row);
        }
        content.Size = new(0, height);
        int kept = shown.Contains(was) ? shown.IndexOf(was) : shown.IndexOf(was?.section);
        pick = Math.Clamp(kept >= 0 ? kept : pick, 0, shown.Count - 1);
        Follow(jump);
        (searchLine.Active, searchText.Text) = (Searching, query);
    }

    void Act(Row row)
    {
        switch (row.kind)
        {
            case Kind.Combo: ComboRun(); break;
            case Kind.Section: Fold(row, !row.open); break;
            case Kind.Command:
                full = !full;
                Fill();
                break;
            case Kind.Key when combo != null: ComboAdd(row); break;
            default: Launch(row.RowLine); break;
        }
    }

    /// <summary>Unfolds a section if "open" is true, else folds it. During a search nothing changes.</summary>
    void Fold(Row section, bool open)
    {
        if (Searching || section?.kind != Kind.Section || section.open == open) return;
        (section.open, pick) = (open, shown.IndexOf(section));
        ArrangeRows(jump: false);
        SaveFolds();
    }

    /// <summary>Like Fold, but for all sections.</summary>
    void FoldAll(bool open)
    {
        if (Searching) return;
        foreach (var row in rows) row.open = open;
        ArrangeRows(jump: false);
        SaveFolds();
    }
}

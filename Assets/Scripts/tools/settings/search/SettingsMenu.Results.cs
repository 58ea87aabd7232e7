namespace Tarnwel;

// The page of what a search found, by pages and groups, the best first. Sizes are in units of the interface.
public sealed partial class SettingsMenu
{
    /// <summary>Maximum number of results that are listed. All are counted.</summary>
    const int SEARCH_LIMIT = 80;

    /// <summary>Minimum height of a result, its left margin, and the room for its value on the right.</summary>
    const float HIT_H = 46, HIT_LEFT = 12, HIT_SIDE = 200;

    /// <summary>Height and left margin of a group's heading.</summary>
    const float SUB_H = 24, SUB_LEFT = 12;

    /// <summary>Space above the heading of results on other pages, and its height.</summary>
    const float ELSEWHERE_GAP = 22, ELSEWHERE_H = 22;

    static readonly Tints HIT_TINTS = Tints.Standard with
    {
        Normal = Color.White.WithAlpha(0),
        Highlighted = ACCENT.WithAlpha(0.12f),
        Pressed = ACCENT.WithAlpha(0.22f),
        Selected = Color.White.WithAlpha(0),
    };

    /// <summary>Code runs slowly for the first time, so the first results are built and drawn without being seen.</summary>
    UiObject rehearsal;
    bool rehearsed;

    void Rehearse()
    {
        const string OFTEN_FOUND = "ра";
        rehearsed = true;
        rehearsal = new("rehearsal", winRect);
        rehearsal.Stretch();
        var group = rehearsal.Add<UiGroup>();
        (group.Alpha, group.CatchesPointer) = (0, false);
        ListInView(Find(rehearsal, Words(OFTEN_FOUND)).Rows);
    }

    void EndRehearsal()
    {
        rehearsal.Discard();
        rehearsal = null;
    }

    /// <summary>
    /// Adds the rows that were found and aren't listed yet: one per step, which returns the y of the list's lower end. Null once
    /// all are listed.
    /// </summary>
    IEnumerator<float> unlisted;

    /// <summary>The query whose results were listed last.</summary>
    string listed;

    public void ShowSearch()
    {
        // Results that are only laid out again stay where they were scrolled to.
        float place = builtSection < 0 && query == listed ? Math.Max(0, scroll.Offset) : 0;
        listed = query;
        KeepScroll();
        builtSection = -1;
        Clear(scrollContent);
        var (hits, pages, rows) = Find(scrollContent, Words(query));
        Titles("Поиск", Found(hits, pages));
        SetListTop(LIST_TOP + FitHint());
        unlisted = rows;
        SetContentHeight(ListInView(rows, place));
        scroll.Velocity = 0;
        scroll.Offset = Math.Min(place, MostScroll);
    }

    /// <summary>Lists what the window shows at once, and returns the list's height.</summary>
    /// <param name="above">Units of the list that are scrolled out of sight.</param>
    float ListInView(IEnumerator<float> rows, float above = 0)
    {
        float height = 0, view = above + scroll.Viewport.Rect.H;
        while (height < view && rows.MoveNext()) height = -rows.Current;
        return height;
    }

    /// <summary>Called each frame: adds a few of the rows that lie below the part in sight.</summary>
    void ListMore()
    {
        const int ROWS_PER_FRAME = 6;
        for (int i = 0; i < ROWS_PER_FRAME && unlisted != null; i++)
            if (unlisted.MoveNext()) SetContentHeight(-unlisted.Current);
            else unlisted = null;
    }

    /// <summary>Returns the numbers of hits and of pages with hits, and the rows: stepping through these builds them.</summary>
    (int Hits, int Pages, IEnumerator<float> Rows) Find(UiObject list, string[] words)
    {
        List<Hit> here = [], elsewhere = [];
        Collect(words, here, elsewhere);
        here.Sort(ByScore);
        var pages = elsewhere.GroupBy(hit => hit.Entry.Section).Select(page => page.ToList()).ToList();
        foreach (var page in pages) page.Sort(ByScore);
        pages.Sort((a, b) => ByScore(a[0], b[0]));
        return (here.Count + elsewhere.Count, pages.Count + (here.Count > 0 ? 1 : 0), Rows(list, here, pages, words));
    }

    IEnumerator<float> Rows(UiObject list, List<Hit> here, List<List<Hit>> pages, string[] words)
    {
        float y = 0;
        int limit = SEARCH_LIMIT;
        if (here.Count > 0)
        {
            string title = "На этой странице — " + PageTitle(sectionIndex);
            foreach (float end in Pile(list, here, title, words, y, limit)) yield return y = end;
            limit -= here.Count;
            if (pages.Count > 0 && limit > 0) y = ElsewhereRow(list, y);
        }
        foreach (var page in pages)
        {
            if (limit <= 0) break;
            foreach (float end in Pile(list, page, PageTitle(page[0].Entry.Section), words, y, limit)) yield return y = end;
            limit -= page.Count;
        }
    }

    /// <summary>Returns the line that tells how much was found.</summary>
    public static string Found(int hits, int pages)
    {
        if (hits == 0) return "Ничего не нашлось";
        bool one = pages % 10 == 1 && pages % 100 != 11;
        return $"Найдено {hits} в {pages} {(one ? "разделе" : "разделах")}";
    }

    string PageTitle(int page) =>
        page < sections.Length ? sections[page].Mark.Title : page == SoundsPage ? "Конструктор звуков" : "";

    /// <summary>Adds one page's hits under its title, grouped as on the page, up to a limit.</summary>
    IEnumerable<float> Pile(UiObject list, List<Hit> hits, string title, string[] words, float y, int limit)
    {
        y = GroupRow(list, title, y);
        foreach (var group in hits.GroupBy(hit => PathNow(hit.Entry) ?? "").OrderBy(group => group.Key != ""))
        {
            if (limit <= 0) break;
            if (group.Key != "") y = SubRow(list, group.Key, y);
            foreach (var hit in group.Take(limit)) yield return y = HitRow(list, hit.Entry, words, y);
            limit -= group.Count();
        }
    }

    static float ElsewhereRow(UiObject parent, float y)
    {
        y -= ELSEWHERE_GAP;
        return SearchHead(parent, "elsewhere", "А также в других разделах:", MUTED, new(12, 2), y, ELSEWHERE_H);
    }

    static float SubRow(UiObject parent, string title, float y) =>
        SearchHead(parent, "sub", title, SUB_INK, new(SUB_LEFT, 4), y, SUB_H);

    static float SearchHead(UiObject parent, string name, string title, Color ink, Vector2 at, float y, float height)
    {
        var row = Panel(parent, name, CLEAR);
        Fill(row, TOP_LEFT, Vector2.One, new(0, y - height), new(0, y));
        At(Label(row, title, 13, ink, TextAlign.BottomLeft, bold: true), Vector2.Zero, Vector2.Zero, at, new(600, 18));
        return y - height;
    }

    float HitRow(UiObject parent, Entry entry, string[] words, float y)
    {
        const float TITLE_Y = -6, HINT_Y = -28, MARGIN = 16, BELOW = 10;
        var row = Panel(parent, "hit", Color.White);
        var button = row.Add<Button>();
        button.Tints = HIT_TINTS;
        row.Get<Image>().TintTo(HIT_TINTS.Normal);
        button.Clicked += () => Jump(entry);
        Fill(Panel(row, "line", LINE), Vector2.Zero, new(1, 0), Vector2.Zero, new(0, 1));

        // The usual width, if the list hasn't been laid out yet.
        float room = parent.Rect.W > 1 ? parent.Rect.W : 720;
        float width = Math.Max(200, room - HIT_LEFT - HIT_SIDE - MARGIN), height = -HINT_Y + BELOW;
        MarkedText(row, entry.Title, words, 15, TEXT, new(HIT_LEFT, TITLE_Y), width, wrap: false);
        if (entry.Hint != "") height += MarkedText(row, entry.Hint, words, 12, MUTED, new(HIT_LEFT, HINT_Y), width, wrap: true);
        height = Math.Max(HIT_H, height);
        if (ValueNow(entry) is { Length: > 0 } value)
            At(Label(row, value, 13, AMBER, TextAlign.TopRight), Vector2.One, Vector2.One, new(-14, -8), new(HIT_SIDE, 20));
        Fill(row, TOP_LEFT, Vector2.One, new(0, y - height), new(0, y));
        return y - height;
    }
}

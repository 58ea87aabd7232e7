using System.Reflection;

namespace Tarnwel;

// Folded groups hide their rows, in later runs too. A folded heading is saved by its page, its parent's title and its own.
public sealed partial class SettingsMenu
{
    const string FOLD_PREF = "settings.folded";

    /// <summary>A heading on the page.</summary>
    /// <param name="Key">What <see cref="FoldKey"/> returns for it.</param>
    /// <param name="Parent">Title of the heading above it; its own on the first level.</param>
    /// <param name="Level">1, or 2 for a heading under another.</param>
    readonly record struct FoldHead(string Key, string Parent, int Level);

    [Lasting(Because.TOOL)] static HashSet<string> folded;

    readonly List<FoldHead> foldHeads = [];

    /// <summary>The values under each folded heading.</summary>
    readonly List<(UiObject Head, List<FieldInfo> Hidden)> foldShut = [];

    /// <summary>For each value that has no row because it is folded away: the heading that hides it.</summary>
    readonly Dictionary<FieldInfo, UiObject> foldHidden = [];

    /// <summary>The headings of the first level.</summary>
    readonly HashSet<UiObject> foldTop = [];

    /// <summary>Name of the section that the page shows.</summary>
    string foldSection;

    /// <summary>The heading that was added last.</summary>
    UiObject foldLast;

    static HashSet<string> Folded => folded ??= [.. Prefs.Text(FOLD_PREF).Split('\n', StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>Call this before a change: another copy of the game may have folded other headings meanwhile.</summary>
    static void RefreshFolded()
    {
        Prefs.Refresh();
        folded = null;
    }

    static void SaveFolded()
    {
        Prefs.Set(FOLD_PREF, string.Join('\n', Folded.Order(StringComparer.Ordinal)));
        Prefs.Save();
    }

    static string FoldKey(string section, string top, string sub) => $"{section}|{top}{(sub == null ? "" : "|" + sub)}";

    bool IsFolded(string top, string sub = null) => Folded.Contains(FoldKey(foldSection, top, sub));

    /// <summary>Adds a heading that can be folded; tells whether it is shut, and returns the y below it.</summary>
    float FoldRow(UiObject parent, string title, float y, out bool shut)
    {
        shut = IsFolded(title);
        return GroupRow(parent, title, y, fold: true, shut);
    }

    void FoldBegin(FieldInfo section)
    {
        foldSection = section.Name;
        foldHeads.Clear();
        foldShut.Clear();
        foldHidden.Clear();
        foldTop.Clear();
        foldLast = null;
    }

    /// <summary>Gives a heading its arrow and its clicks: the left button folds it, the right one also all headings beside it.</summary>
    /// <param name="top">Title of the heading of the first level, which is this one or the one above it.</param>
    /// <param name="sub">Title of a heading of the second level; null on the first.</param>
    void FoldControls(UiObject row, Label label, Color ink, int size, Vector2 arrowAt, string top, string sub, bool shut)
    {
        string key = FoldKey(foldSection, top, sub);
        int level = sub == null ? 1 : 2;
        foldHeads.Add(new(key, top, level));
        foldLast = row;
        if (level == 1) foldTop.Add(row);

        row.Get<Image>().CatchesPointer = true;
        var button = row.Add<Button>();
        button.Tinted = false;
        button.Clicked += () => ToggleFold(key);
        row.Add<ContextClick>().act = _ => FoldSiblings(level, top);

        var arrow = Glyph(row, "\uE06D", size, ink);
        At(arrow, Vector2.Zero, MIDDLE, arrowAt, new(14, 20));
        arrow.Object.Add<ArrowSpin>().Init("cfg|" + key, shut);
        arrow.Object.Add<InkCenterOnce>().ink = arrow;
        row.Add<HoverTint>().Init([label, arrow], ink, Color.White);
    }

    /// <summary>Notes that a value gets no row, because it lies under a folded heading.</summary>
    void FoldHide(UiObject head, FieldInfo f)
    {
        if (head == null) return;
        foldHidden[f] = head;
        int at = foldShut.FindIndex(s => s.Head == head);
        if (at < 0)
        {
            at = foldShut.Count;
            foldShut.Add((head, []));
        }
        foldShut[at].Hidden.Add(f);
        if (RangePair.ToOf(f) is { } partner) foldShut[at].Hidden.Add(partner);
    }

    /// <summary>Puts the "new" mark on folded headings that hide new values.</summary>
    void FoldEnd()
    {
        foreach (var (head, hidden) in foldShut)
            FreshMark(head, new(foldTop.Contains(head) ? -17 : -4, -head.Rect.H / 2), () => hidden);
    }

    void ToggleFold(string key)
    {
        bool shut = Folded.Contains(key);
        RefreshFolded();
        if (shut) Folded.Remove(key);
        else Folded.Add(key);
        SaveFolded();
        Rebuild();
    }

    /// <summary>
    /// Folds all headings of a level, or unfolds them if none is open. On the second level, only those under one parent.
    /// </summary>
    void FoldSiblings(int level, string parent)
    {
        RefreshFolded();
        var keys = foldHeads.Where(h => h.Level == level && (level == 1 || h.Parent == parent)).Select(h => h.Key).ToArray();
        if (Folded.IsSupersetOf(keys)) Folded.ExceptWith(keys);
        else Folded.UnionWith(keys);
        SaveFolded();
        Rebuild();
    }
}

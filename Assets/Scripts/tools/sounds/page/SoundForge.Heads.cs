namespace Tarnwel;

// The headings of groups and sub-groups, and their folding.
public sealed partial class SoundForge
{
    /// <summary>A group's heading: its height and the space above it, open and shut, and the space below an open one.</summary>
    const float GROUP_H = 40, SHUT_H = 28, GROUP_GAP = 8, SHUT_GAP = 2, GROUP_BELOW = 10;

    /// <summary>A sub-group's heading: its height, and the space above and below it.</summary>
    const float SUB_H = 22, SUB_GAP = 6, SUB_BELOW = 4;

    /// <summary>Indent of the third level's headings.</summary>
    const float SUB3_INDENT = 18;

    static readonly Color LINE_COLD = new(0.35f, 0.95f, 1);

    /// <summary>
    /// A heading, and its colours: as usual, when each row below has an accepted variant, and when all are liked too.
    /// </summary>
    sealed record Head(string Key, HoverTint Tint, Graphic Line, Color Cold, Color Marked, Color Done);

    readonly List<Head> heads = [];

    /// <summary>Whether the headings' colours must be worked out again.</summary>
    bool headsDirty;

    float GroupRow(UiObject parent, string title, float y)
    {
        bool shut = collapsed.Contains(title);
        float height = shut ? SHUT_H : GROUP_H, middle = shut ? 16 : 19;
        y -= shut ? SHUT_GAP : GROUP_GAP;
        var head = HeadPlate(parent, "group", y, height, 0);
        OnPress(head, () =>
        {
            if (GameInput.MenuCtrlHeld()) AskLikeAll(title, sub: null);
            else Fold(title);
        });
        OnMenu(head, _ => FoldTop());
        var tint = HeadTexts(head, title, "g|" + title, shut, SettingsMenu.ACCENT, 15, 19, new(18, middle), 34, 26);
        var line = Panel(head, "line", SettingsMenu.ACCENT_LINE, stops: false);
        SettingsMenu.Fill(line, Vector2.Zero, new(1, 0), new(8, 0), new(-24, 1));
        heads.Add(new(title, tint, line.Get<Image>(), SettingsMenu.ACCENT, HEAD_MARKED, HEAD_DONE));
        return y - height - (shut ? 0 : GROUP_BELOW);
    }

    /// <param name="mid">The heading above it; null for one of the second level.</param>
    float SubRow(UiObject parent, string group, string key, string title, string mid, float y)
    {
        bool third = mid != null;
        string fold = SubKey(group, key);
        var ink = third ? SUB3_INK : SUB_INK;
        y -= SUB_GAP;
        var head = HeadPlate(parent, "sub", y, SUB_H, third ? ROW_INDENT + SUB3_INDENT : ROW_INDENT);
        OnPress(head, () =>
        {
            if (GameInput.MenuCtrlHeld()) AskLikeAll(group, key);
            else Fold(fold);
        });
        OnMenu(head, _ => FoldSubs(group, mid));
        var tint = HeadTexts(head, title, "s|" + fold, collapsed.Contains(fold), ink, 11, third ? 11 : 12, new(8, 9), 20, 18);
        heads.Add(new(fold, tint, Line: null, ink, third ? SUB3_MARKED : SUB_MARKED, third ? SUB3_DONE : SUB_DONE));
        return y - SUB_H - SUB_BELOW;
    }

    static UiObject HeadPlate(UiObject parent, string name, float y, float height, float indent)
    {
        var head = Panel(parent, name, SettingsMenu.CLEAR, stops: true);
        SettingsMenu.Fill(head, TOP_LEFT, Vector2.One, new(indent, y - height), new(0, y));
        return head;
    }

    HoverTint HeadTexts(UiObject head, string title, string spin, bool shut, Color ink, int iconSize, int size, Vector2 arrowAt,
        float x, float height)
    {
        var arrow = Ink(head, ICON_OPEN, iconSize, ink);
        SettingsMenu.At(arrow, Vector2.Zero, MIDDLE, arrowAt, new(iconSize + 5, height));
        arrow.Object.Add<ArrowSpin>().Init(spin, shut);
        var text = Text(head, Capital(title), size, ink, TextAlign.Left, bold: true);
        SettingsMenu.At(text, Vector2.Zero, LEFT, new(x, arrowAt.Y), new(text.PreferredWidth + 4, height));
        CenterOnce(arrow);
        CenterOnce(text);
        var tint = head.Add<HoverTint>();
        tint.Init([text, arrow], ink, Color.White);
        headsDirty = true;
        return tint;
    }

    static string Capital(string s) => string.IsNullOrEmpty(s) ? s : char.ToUpperInvariant(s[0]) + s[1..];

    void Fold(string key)
    {
        if (!collapsed.Remove(key)) collapsed.Add(key);
        SaveLayout();
    }

    void SaveLayout()
    {
        Save();
        Relayout?.Invoke();
    }

    void FoldAll(bool shut)
    {
        collapsed.Clear();
        if (shut)
            foreach (var sound in Events)
            {
                collapsed.Add(sound.group);
                if (string.IsNullOrEmpty(sound.sub)) continue;
                collapsed.Add(SubKey(sound.group, sound.sub));
                if (MidOf(sound.sub) is { } mid) collapsed.Add(SubKey(sound.group, mid));
            }
        SaveLayout();
    }

    void FoldTop() => FoldSiblings([.. Events.Select(sound => sound.group).Distinct()]);

    /// <summary>Folds the headings of the second level in a group, or those of the third below "mid".</summary>
    void FoldSubs(string group, string mid)
    {
        var keys = new List<string>();
        foreach (var sound in Events)
        {
            if (sound.group != group || string.IsNullOrEmpty(sound.sub)) continue;
            if (mid == null) keys.Add(SubKey(group, MidOf(sound.sub) ?? sound.sub));
            else if (MidOf(sound.sub) == mid) keys.Add(SubKey(group, sound.sub));
        }
        FoldSiblings([.. keys.Distinct()]);
    }

    /// <summary>Shuts several headings, or opens them if all are shut.</summary>
    void FoldSiblings(string[] keys)
    {
        if (keys.All(collapsed.Contains)) collapsed.ExceptWith(keys);
        else collapsed.UnionWith(keys);
        SaveLayout();
    }

    /// <summary>Works out from the rows which headings are done.</summary>
    void PaintHeads()
    {
        headsDirty = false;
        var full = new Dictionary<string, (bool ok, bool liked)>();
        foreach (var sound in Events)
        {
            if (rowCuts.Contains(sound.id)) continue;
            bool ok = HasMark(sound), liked = ok && likes.Contains(sound.id);
            Roll(sound.group);
            if (string.IsNullOrEmpty(sound.sub)) continue;
            if (MidOf(sound.sub) is { } mid) Roll(SubKey(sound.group, mid));
            Roll(SubKey(sound.group, sound.sub));

            void Roll(string key)
            {
                var (allOk, allLiked) = full.GetValueOrDefault(key, (true, true));
                full[key] = (allOk && ok, allLiked && liked);
            }
        }
        foreach (var head in heads)
        {
            if (!head.Tint.Lives()) continue;
            var (ok, liked) = full.GetValueOrDefault(head.Key);
            head.Tint.Recolor(ok && liked ? head.Done : ok ? head.Marked : head.Cold);
            if (head.Line.Lives()) head.Line.Color = (ok && liked ? HEAD_DONE : ok ? HEAD_MARKED : LINE_COLD).WithAlpha(0.35f);
        }
    }

    /// <summary>Likes all sounds of a group or a sub-group, if the developer means it.</summary>
    void AskLikeAll(string group, string sub)
    {
        var ids = Events.FindAll(sound => sound.group == group && (sub == null || sound.sub == sub || MidOf(sound.sub) == sub))
            .ConvertAll(sound => sound.id);
        if (ids.Count == 0) return;
        string name = sub == null ? group : $"{group} → {sub}";
        menu.Ask("Лайк всему разделу?", $"«{name}»: лайк получат все строки, {ids.Count}.", "Да", "\ue07c",
            SettingsMenu.Tone.Good, () =>
        {
            likes.UnionWith(ids);
            shown = null;
            SaveLayout();
        });
    }
}

namespace Tarnwel;

// The headings of groups and sub-groups, and their folding.
public sealed partial class SoundForge
{
    /// <summary>An open group's heading: its height, and the space above and below it.</summary>
    const float GROUP_H = 40, GROUP_GAP = 8, GROUP_BELOW = 10;

    /// <summary>A folded group's heading: its height, and the space above it.</summary>
    const float SHUT_H = 28, SHUT_GAP = 2;

    /// <summary>A sub-group's heading: its height, and the space above and below it.</summary>
    const float SUB_H = 22, SUB_GAP = 6, SUB_BELOW = 4;

    /// <summary>Units by which the third level's headings are indented more than the second's.</summary>
    const float SUB3_INDENT = 18;

    /// <summary>Colour of the line below a group's title, until each of its rows has an accepted variant.</summary>
    static readonly Color LINE_COLD = new(0.35f, 0.95f, 1);

    /// <summary>
    /// A heading, and its colours: as usual, when each row below has an accepted variant, and when all are liked too.
    /// </summary>
    /// <param name="Key">Name under which "collapsed" notes that the heading is folded.</param>
    /// <param name="Line">The line below a group's title; null for other headings.</param>
    sealed record Head(string Key, HoverTint Tint, Graphic Line, Color Cold, Color Marked, Color Done);

    /// <summary>Sizes of a heading's arrow and title, and where they stand.</summary>
    readonly record struct HeadStyle(Color Ink, int IconSize, int TextSize, Vector2 ArrowAt, float TextX, float Height);

    readonly List<Head> heads = [];

    /// <summary>Whether the headings' colours must be worked out again.</summary>
    bool headsDirty;

    /// <summary>Adds a group's heading; returns the y below it.</summary>
    float GroupRow(UiObject parent, string title, float y)
    {
        bool shut = collapsed.Contains(title);
        float height = shut ? SHUT_H : GROUP_H, middle = shut ? 16 : 19;
        y -= shut ? SHUT_GAP : GROUP_GAP;
        var head = HeadPlate(parent, "group", y, height, indent: 0);
        MakeClickable(head, () =>
        {
            if (GameInput.MenuCtrlHeld()) AskLikeAll(title, sub: null);
            else Fold(title);
        });
        OnRightClick(head, _ => FoldTop());
        var ink = SettingsMenu.ACCENT;
        var style = new HeadStyle(ink, IconSize: 15, TextSize: 19, ArrowAt: new(18, middle), TextX: 34, Height: 26);
        var tint = HeadTexts(head, title, spin: "g|" + title, shut, style);
        var line = Panel(head, "line", SettingsMenu.ACCENT_LINE, stops: false);
        SettingsMenu.Fill(line, Vector2.Zero, new(1, 0), new(8, 0), new(-24, 1));
        heads.Add(new(title, tint, line.Get<Image>(), SettingsMenu.ACCENT, HEAD_MARKED, HEAD_DONE));
        return y - height - (shut ? 0 : GROUP_BELOW);
    }

    /// <summary>Adds a heading of the second or third level; returns the y below it.</summary>
    /// <param name="mid">For the third level the heading above; null for the second.</param>
    float SubRow(UiObject parent, string group, string key, string title, string mid, float y)
    {
        bool third = mid != null;
        string fold = SubKey(group, key);
        var ink = third ? SUB3_INK : SUB_INK;
        y -= SUB_GAP;
        var head = HeadPlate(parent, "sub", y, SUB_H, third ? ROW_INDENT + SUB3_INDENT : ROW_INDENT);
        MakeClickable(head, () =>
        {
            if (GameInput.MenuCtrlHeld()) AskLikeAll(group, key);
            else Fold(fold);
        });
        OnRightClick(head, _ => FoldSubs(group, mid));
        var style = new HeadStyle(ink, IconSize: 11, TextSize: third ? 11 : 12, ArrowAt: new(8, 9), TextX: 20, Height: 18);
        var tint = HeadTexts(head, title, spin: "s|" + fold, collapsed.Contains(fold), style);
        heads.Add(new(fold, tint, Line: null, ink, third ? SUB3_MARKED : SUB_MARKED, third ? SUB3_DONE : SUB_DONE));
        return y - SUB_H - SUB_BELOW;
    }

    static UiObject HeadPlate(UiObject parent, string name, float y, float height, float indent)
    {
        var head = Panel(parent, name, SettingsMenu.CLEAR, stops: true);
        SettingsMenu.Fill(head, TOP_LEFT, Vector2.One, new(indent, y - height), new(0, y));
        return head;
    }

    /// <summary>Adds a heading's title, and in front of it the arrow that tells whether it is folded.</summary>
    /// <param name="spin">Name under which the arrow's direction is kept, so that it can turn when the page is rebuilt.</param>
    HoverTint HeadTexts(UiObject head, string title, string spin, bool shut, HeadStyle style)
    {
        var arrow = AddIcon(head, ICON_OPEN, style.IconSize, style.Ink);
        SettingsMenu.At(arrow, Vector2.Zero, MIDDLE, style.ArrowAt, new(style.IconSize + 5, style.Height));
        arrow.Object.Add<ArrowSpin>().Init(spin, shut);
        var text = Text(head, Capital(title), style.TextSize, style.Ink, TextAlign.Left, bold: true);
        SettingsMenu.At(text, Vector2.Zero, LEFT, new(style.TextX, style.ArrowAt.Y), new(text.PreferredWidth + 4, style.Height));
        CenterOnce(arrow);
        CenterOnce(text);
        var tint = head.Add<HoverTint>();
        tint.Init([text, arrow], style.Ink, Color.White);
        headsDirty = true;
        return tint;
    }

    static string Capital(string s) => string.IsNullOrEmpty(s) ? s : char.ToUpperInvariant(s[0]) + s[1..];

    /// <summary>Shuts a heading, or opens it.</summary>
    void Fold(string key)
    {
        if (!collapsed.Remove(key)) collapsed.Add(key);
        SaveAndRebuild();
    }

    /// <summary>Saves what was decided, and builds the page again.</summary>
    void SaveAndRebuild()
    {
        Save();
        Relayout?.Invoke();
    }

    void FoldAll(bool shut)
    {
        collapsed.Clear();
        if (shut)
            foreach (var sound in AllSounds)
            {
                collapsed.Add(sound.group);
                if (string.IsNullOrEmpty(sound.sub)) continue;
                collapsed.Add(SubKey(sound.group, sound.sub));
                if (MidOf(sound.sub) is { } mid) collapsed.Add(SubKey(sound.group, mid));
            }
        SaveAndRebuild();
    }

    /// <summary>Shuts all groups, or opens them if all are shut.</summary>
    void FoldTop() => FoldSiblings([.. AllSounds.Select(sound => sound.group).Distinct()]);

    /// <summary>Like FoldTop, for the headings of the second level in a group, or for those of the third below "mid".</summary>
    void FoldSubs(string group, string mid)
    {
        var keys = new List<string>();
        foreach (var sound in AllSounds)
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
        SaveAndRebuild();
    }

    /// <summary>Colours the headings by the rows below them, of which those that are crossed out don't count.</summary>
    void PaintHeads()
    {
        headsDirty = false;
        var full = new Dictionary<string, (bool ok, bool liked)>();
        foreach (var sound in AllSounds)
        {
            if (rowCuts.Contains(sound.id)) continue;
            bool ok = HasMark(sound), liked = ok && likes.Contains(sound.id);
            CountIn(sound.group);
            if (string.IsNullOrEmpty(sound.sub)) continue;
            if (MidOf(sound.sub) is { } mid) CountIn(SubKey(sound.group, mid));
            CountIn(SubKey(sound.group, sound.sub));

            // Counts the sound in under a heading: one that isn't accepted or liked spoils that for the whole heading.
            void CountIn(string key)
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
        var ids = AllSounds.FindAll(sound => sound.group == group && (sub == null || sound.sub == sub || MidOf(sound.sub) == sub))
            .ConvertAll(sound => sound.id);
        if (ids.Count == 0) return;
        string name = sub == null ? group : $"{group} → {sub}";
        menu.Ask("Лайк всему разделу?", $"«{name}»: лайк получат все строки, {ids.Count}.", "Да", "\ue07c",
            SettingsMenu.Tone.Good, () =>
        {
            likes.UnionWith(ids);
            shown = null;
            SaveAndRebuild();
        });
    }
}

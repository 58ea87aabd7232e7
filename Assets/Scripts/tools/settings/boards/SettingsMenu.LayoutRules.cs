namespace Tarnwel;

// The rules by which a world is laid out, and what a developer thinks of each.
public sealed partial class SettingsMenu
{
    const string LAYOUT_RULES_PREF = "Morrowgate.LayoutRulesShown";

    /// <summary>The gap between the two columns, and the margin to the left of them.</summary>
    const float RULE_COL_GAP = 28, RULE_MARGIN = 12;

    /// <summary>Side of a mark that a developer can give to a rule, and the gap to the next.</summary>
    const float RULE_MARK = 24, RULE_MARK_GAP = 3;

    /// <summary>Whether the layout's page shows the rules instead of the numbers.</summary>
    public static bool LayoutRulesShown
    {
        get => Prefs.Int(LAYOUT_RULES_PREF, 1) == 1;
        set => KeepSwitch(LAYOUT_RULES_PREF, value);
    }

    /// <summary>
    /// Adds the glossary and, below it, the rules in two columns; returns the y below. The left column is filled first, until it
    /// has half of the rules' height.
    /// </summary>
    float LayoutRulesBoard(UiObject parent, float y)
    {
        const float LEAST_WIDTH = 640, RIGHT_MARGIN = 24;
        float width = (Math.Max(LEAST_WIDTH, parent.Rect.W) - RIGHT_MARGIN - RULE_COL_GAP - RULE_MARGIN) / 2;
        float left = TermsBlock(parent, y, width), right = left, before = 0;
        List<(UiObject Box, float Height)> groups = [];
        foreach (var group in LayoutRules.All.GroupBy(static rule => rule.Group))
        {
            var box = Panel(parent, "rules", CLEAR);
            groups.Add((box, RulesGroup(box, group.Key, group, width)));
        }
        float all = groups.Sum(static group => group.Height);
        foreach (var (box, height) in groups)
        {
            if (all / 2 >= before + height / 2) Put(RULE_MARGIN, ref left);
            else Put(RULE_MARGIN + width + RULE_COL_GAP, ref right);
            before += height;

            void Put(float x, ref float top)
            {
                At(box, TOP_LEFT, TOP_LEFT, new(x, top), new(width, height));
                top -= height;
            }
        }
        return Math.Min(left, right) - 16;
    }

    /// <summary>Fills the box of a group; returns its height.</summary>
    static float RulesGroup(UiObject box, string title, IEnumerable<LayoutRules.Rule> rules, float w)
    {
        // There are four marks: LayoutRules.MarkNames.
        const float MARKS_W = 4 * RULE_MARK + 3 * RULE_MARK_GAP, TEXT_GAP = 12, LEAST_ROW = 32;
        const int RULE_TEXT = 13;
        var head = Label(box, title.ToUpperInvariant(), 13, ACCENT, TextAlign.BottomLeft, bold: true);
        At(head, TOP_LEFT, TOP_LEFT, new(0, -10), new(w, 22));
        At(Panel(box, "line", ACCENT_LINE), TOP_LEFT, TOP_LEFT, new(0, -32), new(w, 1));
        float y = -36;
        foreach (var rule in rules)
        {
            var text = Label(box, rule.Text, RULE_TEXT, TEXT, TextAlign.TopLeft);
            text.Wraps = true;
            float height = PutWrapped(text, new(0, y - 5), w - MARKS_W - TEXT_GAP);
            for (int mark = 0; mark < LayoutRules.MarkNames.Length; mark++)
                RuleMark(box, rule.Id, mark, new(w - MARKS_W + mark * (RULE_MARK + RULE_MARK_GAP), y - 4));
            y -= Math.Max(LEAST_ROW, height + 10);
            At(Panel(box, "sep", LINE), TOP_LEFT, TOP_LEFT, new(0, y), new(w, 1));
        }
        return 2 - y;
    }

    /// <param name="kind">Index of the mark in LayoutRules.MarkNames.</param>
    static void RuleMark(UiObject box, string id, int kind, Vector2 at)
    {
        var mark = PointerArea(box, "mark");
        At(mark, TOP_LEFT, TOP_LEFT, at, new(RULE_MARK));
        var glyph = Glyph(mark, MARK_GLYPH[kind], 14, MARK_OFF);
        glyph.Box.Stretch();
        Clickable(mark, () => Paint(LayoutRules.Toggle(id, kind)));
        Paint(LayoutRules.Has(id, kind));

        void Paint(bool set) =>
            (mark.Get<Image>().Color, glyph.Color) = set ? (MARK_BG[kind], MARK_INK[kind]) : (CLEAR, MARK_OFF);
    }

    /// <summary>Hangs a wrapping text by its upper left corner; returns its height.</summary>
    static float PutWrapped(Label text, Vector2 at, float width)
    {
        float height = MathF.Ceiling(text.HeightOf(text.Text, width));
        At(text, TOP_LEFT, TOP_LEFT, at, new(width, height));
        return height;
    }
}

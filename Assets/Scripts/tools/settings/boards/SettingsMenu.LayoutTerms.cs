/*
 * Draws the glossary that LayoutRulesBoard puts above its rules, using the column width that it
 * passes in. The folded state lives in the preferences, not in a field, so a click on the heading
 * stores the new state and rebuilds, and the new build reads it back.
 */
namespace Tarnwel;

// The glossary above the rules by which the planner lays out the map.
public sealed partial class SettingsMenu
{
    const string TERMS_PREF = "Morrowgate.LayoutTermsFolded";
    const string ICON_TERMS = "\uE544", ICON_OPEN = "\uE06D", ICON_SHUT = "\uE06F";

    static bool TermsFolded
    {
        get => Prefs.Int(TERMS_PREF) == 1;
        set => KeepSwitch(TERMS_PREF, value);
    }

    /// <summary>Adds the terms in two columns, under a heading that folds them; returns the y below.</summary>
    float TermsBlock(UiObject parent, float y, float colW)
    {
        const float HEAD = 30, TERM_GAP = 3;
        const int TERM_TEXT = 11;
        TermsHead(parent, y);
        y -= HEAD;
        if (TermsFolded) return y - 4;

        string ink = ColorField.Hex(TEXT), faint = ColorField.Hex(MUTED);
        float left = y, right = y;
        var terms = LayoutRules.Terms;
        for (int i = 0; i < terms.Count; i++)
        {
            var (term, meaning) = terms[i];
            string words = $"<b><color={ink}>{term}</color></b> <color={faint}>— {meaning}</color>";
            var text = Label(parent, words, TERM_TEXT, MUTED, TextAlign.TopLeft);
            text.Wraps = true;
            // Splits by number, not by height, and an odd term goes left: of 7 terms, 4 stand on
            // the left and 3 on the right.
            if (i < (terms.Count + 1) / 2) left -= PutWrapped(text, new(RULE_MARGIN, left), colW) + TERM_GAP;
            else right -= PutWrapped(text, new(RULE_MARGIN + colW + RULE_COL_GAP, right), colW) + TERM_GAP;
        }
        // Since y falls down the page, the smaller value belongs to the longer column.
        float end = Math.Min(left, right) - 6;
        At(Panel(parent, "terms-end", LINE), TOP_LEFT, TOP_LEFT, new(RULE_MARGIN, end), new(2 * colW + RULE_COL_GAP, 1));
        return end - 4;
    }

    void TermsHead(UiObject parent, float y)
    {
        var head = PointerArea(parent, "terms");
        At(head, TOP_LEFT, TOP_LEFT, new(RULE_MARGIN, y - 4), new(64, 24));
        Clickable(head, () =>
        {
            TermsFolded = !TermsFolded;
            // The arrow, its colour and the y of all that follows are settled only while building,
            // so storing the switch alone would change nothing on screen.
            Rebuild();
        });
        var ink = TermsFolded ? MUTED : ACCENT;
        At(Glyph(head, TermsFolded ? ICON_SHUT : ICON_OPEN, 15, ink), LEFT, LEFT, Vector2.Zero, new(22));
        At(Glyph(head, ICON_TERMS, 15, ink), LEFT, LEFT, new(22, 0), new(22));
    }
}

namespace Tarnwel;

// A page's title, and the few words under it.
public sealed partial class SettingsMenu
{
    /// <summary>Usual height of the title.</summary>
    const float TITLE_H = 28;

    /// <summary>The largest letters for which the pages of the designers have room.</summary>
    const int DESIGNER_TITLE = 22, DESIGNER_HINT = 16;

    /// <summary>The hint's upper edge below that of the page (negative), and its usual height.</summary>
    const float HINT_TOP = -34, HINT_H = 22;

    /// <summary>Units by which a title in large letters is taller than usual.</summary>
    float titleExtra;

    void Titles(string title, string hint)
    {
        (sectionTitle.Text, sectionTitle.FontSize, sectionHint.Text) = (title, TITLE_FONT, hint);
        titleExtra = Math.Max(0, MathF.Ceiling(sectionTitle.PreferredHeight) - TITLE_H);
        HintRight(right: false);
    }

    /// <param name="right">Whether the hint below the title stands at the right, on one line of small letters.</param>
    void DesignerTitles(string title, string hint, bool right = false)
    {
        (sectionTitle.Text, sectionTitle.FontSize, sectionHint.Text) = (title, Math.Min(TITLE_FONT, DESIGNER_TITLE), hint);
        titleExtra = 0;
        HintRight(right);
        sectionHint.FontSize = Math.Min(sectionHint.FontSize, DESIGNER_HINT);
    }

    /// <summary>Aligns the hint below the title: right, as one line of small letters, or left, where it wraps.</summary>
    void HintRight(bool right)
    {
        float top = HINT_TOP - titleExtra;
        sectionTitle.Box.OffsetMin = sectionTitle.Box.OffsetMin with { Y = top };
        Fill(sectionHint, TOP_LEFT, TOP_RIGHT, new(24, top - HINT_H), new(right ? -24 : -200, top));
        (sectionHint.FontSize, sectionHint.Wraps) = (right ? 9 : HINT_FONT, !right);
        sectionHint.Align = right ? TextAlign.Right : TextAlign.TopLeft;
    }

    /// <summary>Gives a long hint the lines it needs; returns how far the rows move down for that and for a large title.</summary>
    float FitHint()
    {
        if (!sectionHint.Wraps || sectionHint.Text == "") return titleExtra;
        float height = Math.Max(HINT_H, MathF.Ceiling(sectionHint.PreferredHeight) + 4);
        sectionHint.Box.OffsetMin = sectionHint.Box.OffsetMin with { Y = HINT_TOP - titleExtra - height };
        return titleExtra + height - HINT_H;
    }
}

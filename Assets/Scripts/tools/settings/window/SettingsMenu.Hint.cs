namespace Tarnwel;

// The few words under a page's title.
public sealed partial class SettingsMenu
{
    /// <summary>The hint's upper edge below that of the page (negative), and its usual height.</summary>
    const float HINT_TOP = -34, HINT_H = 22;

    /// <summary>Aligns the hint below the title: right, as one line of small letters, or left, where it wraps.</summary>
    void HintRight(bool right)
    {
        Fill(sectionHint, TOP_LEFT, TOP_RIGHT, new(24, HINT_TOP - HINT_H), new(right ? -24 : -200, HINT_TOP));
        (sectionHint.FontSize, sectionHint.Wraps) = (right ? 9 : HINT_FONT, !right);
        sectionHint.Align = right ? TextAlign.Right : TextAlign.TopLeft;
    }

    /// <summary>Gives a long hint the lines it needs; returns how far the rows move down for that.</summary>
    float FitHint()
    {
        if (!sectionHint.Wraps || sectionHint.Text == "") return 0;
        float height = Math.Max(HINT_H, MathF.Ceiling(sectionHint.PreferredHeight) + 4);
        sectionHint.Box.OffsetMin = sectionHint.Box.OffsetMin with { Y = HINT_TOP - height };
        return height - HINT_H;
    }
}

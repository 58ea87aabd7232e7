using System.Reflection;

namespace Tarnwel;

// The head that all rows of values share: title, marks and hint.
public sealed partial class SettingsMenu
{
    /// <summary>Pixels that the tint of a changed row leaves free at the left, where the marks hang.</summary>
    const float CHANGED_INSET = 5;

    /// <summary>Pixels by which a stepper, which stands in front of the title, pushes it to the right.</summary>
    const float STEP_LEAD = 150;

    const float TEXT_LEFT = 12;

    /// <summary>Begins the row of a field.</summary>
    /// <param name="values">The object that holds the field.</param>
    /// <param name="changed">Whether the value isn't the usual one.</param>
    /// <param name="y">The row's upper edge: 0 at the page's top, negative below.</param>
    /// <param name="titleText">The row's title; null for the attribute's.</param>
    public RowTop RowHead(UiObject parent, FieldInfo f, ParamAttribute p, object values, bool changed, float y,
        string titleText = null)
    {
        var row = Panel(parent, f.Name, CLEAR);
        Fill(row, TOP_LEFT, Vector2.One, new(0, y - geo.H), new(0, y));
        rowOf.TryAdd(f, row);

        var tint = Panel(row, "tint", CLEAR).Get<Image>();
        Fill(tint, Vector2.Zero, Vector2.One, new(CHANGED_INSET, 0), Vector2.Zero);
        Fill(Panel(row, "line", LINE), Vector2.Zero, new(1, 0), Vector2.Zero, new(-hintCut, 1));

        float left = TEXT_LEFT + (f.Has<StepperAttribute>() ? STEP_LEAD : 0);
        var title = HeadTitle(row, titleText ?? p.Title, left);
        // In a wide row, the mark for a restart still fits into the title's room.
        float titleEnd = left + Math.Min(title.PreferredWidth, geo.Narrow ? geo.TitleW : geo.TitleW - 20);
        if (p.Restart)
        {
            var star = Label(row, "*", 17, RESTART, TextAlign.TopLeft, bold: true);
            At(star, TOP_LEFT, TOP_LEFT, new(titleEnd + 3, -6), new(16, 20));
        }
        if (!geo.Narrow && f.GetCustomAttribute<TitleNoteAttribute>() is { } note)
            TitleNote(row, values, note.Method, titleEnd + 10);
        FavRow(row, f);

        float more = HeadHint(row, RangePair.Hint(f, p), left);
        Fill(row, TOP_LEFT, Vector2.One, new(0, y - geo.H - more), new(0, y));
        var top = new RowTop(row, tint, title, geo.H + more);
        top.Paint(changed);
        return top;
    }

    Label HeadTitle(UiObject row, string text, float left)
    {
        var title = Label(row, text, 15, TEXT, TextAlign.TopLeft);
        if (!geo.Narrow)
        {
            At(title, TOP_LEFT, TOP_LEFT, new(left, -6), new(geo.TitleW, 20));
            return title;
        }
        Fill(title, TOP_LEFT, Vector2.One, new(TEXT_LEFT, -26), new(-geo.TextRight, -6));
        (title.Wraps, title.Overflows) = (true, false);
        (title.BestFit, title.BestFitMin, title.BestFitMax) = (true, 11, 15);
        return title;
    }

    /// <summary>Adds the hint; returns by how much it is higher than its usual room.</summary>
    float HeadHint(UiObject row, string text, float left)
    {
        const float TOP = -26;
        var hint = Label(row, text, 8, MUTED, TextAlign.TopLeft);
        (hint.Wraps, hint.Overflows) = (true, false);
        float width = geo.Narrow ? row.Rect.W - TEXT_LEFT - geo.TextRight : geo.HintW;
        float height = width > 1 ? hint.HeightOf(text, width) : 0;
        float more = height > geo.HintH + 0.5f ? height - geo.HintH : 0;
        if (geo.Narrow) Fill(hint, TOP_LEFT, Vector2.One, new(TEXT_LEFT, TOP - geo.HintH - more), new(-geo.TextRight, TOP));
        else At(hint, TOP_LEFT, TOP_LEFT, new(left, TOP), new(geo.HintW, geo.HintH + more));
        return more;
    }

    /// <summary>Adds a live note after the title.</summary>
    void TitleNote(UiObject row, object values, string name, float x)
    {
        if (NoteMethod(values, name) is not { } method) return;
        var note = Label(row, "", 12, AMBER, TextAlign.TopLeft);
        note.Object.Name = "titlenote";
        At(note, TOP_LEFT, TOP_LEFT, new(x, -8), new(360, 18));
        notes.Add(new() { Words = note, Owner = values, Method = method });
        RefreshNotes();
        Shrink(note, geo.CtlX - x);
    }
}

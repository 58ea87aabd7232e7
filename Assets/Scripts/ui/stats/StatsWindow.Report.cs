using static Tarnwel.SettingsMenu;
using Session = Tarnwel.GameStats.Session;

namespace Tarnwel;

// The second panel, with one party's report.
public sealed partial class StatsWindow
{
    /// <summary>Size of the report's panel, the height of its head, and the room at its right side.</summary>
    const float VIEW_W = 560, VIEW_H = 460, VIEW_HEAD = 32, VIEW_RIGHT = 22;

    UiObject view;
    Label viewTitle, viewText;

    /// <summary>Icon of the copy button, which looks different for a moment after a click.</summary>
    Label viewCopyText;
    Smooth viewWheel;
    Session viewing;

    /// <summary>Real time at which the report was last copied; null before that.</summary>
    double? viewCopiedAt;

    void BuildReport()
    {
        view = Window("report", new(VIEW_W, VIEW_H));
        viewTitle = Pixel(view, "", FONT, ACCENT, TextAlign.Left);
        Pin(viewTitle.Box, new(PAD, PAD, 484, BUTTON_H));
        viewCopyText = IconButton(view, "copy", I_COPY, new(500, PAD, BUTTON_W, BUTTON_H), CopyViewed);
        IconButton(view, "close", I_CLOSE, new(528, PAD, BUTTON_W, BUTTON_H), CloseReport);

        viewWheel = Scrolled(view, "text", Rect.Between(PAD, VIEW_HEAD, VIEW_W - VIEW_RIGHT, VIEW_H - PAD), out var content);
        content.Add<VerticalStack>().Margins = new(4, 6, 4, 2);
        content.Add<FitToContent>();
        viewText = Pixel(content, "", FONT, Color.White, TextAlign.TopLeft);
        (viewText.Wraps, viewText.Rich) = (true, false);
        view.Active = false;
    }

    void View(Session record)
    {
        (viewing, viewTitle.Text, viewText.Text, view.Active) = (record, record.started, GameStats.Report(record), true);
        Drag.ToFront(view);
        viewWheel.Top();
    }

    void CopyViewed() => viewCopiedAt = Copy(viewing);
    void CloseReport() => (viewing, view.Active) = (null, false);
}

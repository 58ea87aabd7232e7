using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Tarnwel;

// The developers' panel that shows the report on the hints. Lines that count towards a goal have a bar under them.
public sealed partial class SecretHints
{
    /// <summary>Real seconds between two refreshes of the panel.</summary>
    const double DEBUG_EVERY = 0.25;

    const float BAR_H = 2;

    /// <summary>
    /// Rich-text tags around a line with the mark FIRED, and around a number that differs from the last report's.
    /// </summary>
    const string FIRED_COLOR = "<color=#5CFF7A>", CHANGED = "<color=#FF4A4A>", END_COLOR = "</color>";

    static readonly Color BACK = new(0.075f, 0.075f, 0.075f), INK = new(0.82f, 0.82f, 0.82f), BAR_BACK = new(0.6f, 0.08f, 0.08f);

    /// <summary>Where the panel was last left, counted from the upper right corner.</summary>
    [Lasting(Because.TOOL)] static Vector2 debugPos = new(-8, -8);

    /// <summary>One line of the panel and the bar under it. Rows are made when they are first needed, and stay.</summary>
    sealed record DebugRow(Label Text, UiObject Bar, UiObject Fill);

    readonly List<DebugRow> debugRows = [];

    /// <summary>Scratch space in which Colored builds a line.</summary>
    readonly StringBuilder debugOut = new(4096);

    Canvas debugCanvas;
    UiObject debugBg;

    /// <summary>Real time of the next refresh.</summary>
    double debugAt;

    /// <summary>The last report as WriteReport wrote it, with the values of its bars.</summary>
    string debugText = "";

    /// <summary>Lines of the last report without their bars.</summary>
    string[] debugWas = [];

    /// <summary>True while some number is marked as changed.</summary>
    bool debugMarked;

    [GeneratedRegex(@"-?\d+(?:[.,]\d+)?")] private static partial Regex NUMBER { get; }

    void UpdateDebugPanel(World w)
    {
        bool shown = !ReleaseMode.On && Cfg.debug >= 0.5f;
        if (shown && !debugCanvas.Lives()) BuildDebug();
        if (debugCanvas.Lives() && debugCanvas.Object.Active != shown) debugCanvas.Object.Active = shown;
        if (!shown || Time.RealNow < debugAt) return;
        debugAt = Time.RealNow + DEBUG_EVERY;
        SettingsMenu.EnsureEventSystem();
        WriteReport(w);
        // In a pause nothing changes, and nothing is built.
        if (!debugMarked && debugSb.Equals(debugText)) return;
        Highlight(debugText = debugSb.ToString());
    }

    void BuildDebug()
    {
        const int ORDER = 880;
        debugCanvas = Canvas.Make("SecretHintsDebug", ORDER, Object);
        debugBg = SettingsMenu.Panel((UiObject)debugCanvas.Object, "bg", BACK);
        SettingsMenu.At(debugBg, Vector2.One, Vector2.One, debugPos, Vector2.Zero);
        debugBg.Add<DebugDrag>().Canvas = debugCanvas;
        debugBg.Add<FitToContent>().Width = true;
        var stack = debugBg.Add<VerticalStack>();
        (stack.Margins, stack.Spacing) = (new(8, 6, 26, 6), 1);

        var close = SettingsMenu.Panel(debugBg, "close", SettingsMenu.CLEAR);
        close.Get<Image>().CatchesPointer = true;
        close.Add<StackItem>().Ignored = true;
        SettingsMenu.At(close, Vector2.One, Vector2.One, new(-4, -4), new(18));
        close.Add<Button>().Clicked += CloseDebug;
        var cross = SettingsMenu.Glyph(close, "\uE1B2", 14, INK);
        cross.Object.Name = "x";
        cross.Box.Stretch();
    }

    static void CloseDebug()
    {
        Cfg.debug = 0;
        GameConfig.SaveFields(static file => file.hints.debug = 0);
    }

    void Highlight(string report)
    {
        string[] lines = report.TrimEnd('\n').Split('\n');
        debugMarked = false;
        for (int i = 0; i < lines.Length; i++)
        {
            float share = CutBar(ref lines[i]);
            string was = i < debugWas.Length ? debugWas[i] : "";
            if (i == debugRows.Count) debugRows.Add(MakeRow());
            var (text, bar, fill) = debugRows[i];
            text.Text = Colored(lines[i], was);
            text.Object.Active = true;
            bar.Active = !float.IsNaN(share);
            if (bar.Active) fill.AnchorMax = new(share, 1);
        }
        for (int i = lines.Length; i < debugRows.Count; i++) debugRows[i].Text.Object.Active = debugRows[i].Bar.Active = false;
        debugWas = lines;
    }

    /// <summary>Cuts the bar's value off the end of a line and returns it, 0 to 1; NaN for a line without a bar.</summary>
    static float CutBar(ref string line)
    {
        int at = line.IndexOf(BAR);
        if (at < 0) return float.NaN;
        float share = float.Parse(line.AsSpan(at + 1), CultureInfo.InvariantCulture);
        line = line[..at];
        return Maths.Clamp01(share);
    }

    /// <summary>Marks the numbers that differ from the last report's.</summary>
    string Colored(string line, string was)
    {
        bool fired = line.StartsWith(FIRED);
        int done = fired ? 1 : 0;
        debugOut.Clear().Append(fired ? FIRED_COLOR : "");
        var before = NUMBER.EnumerateMatches(was);
        foreach (var number in NUMBER.EnumerateMatches(line))
        {
            if (!before.MoveNext()) break;
            var now = line.AsSpan(number.Index, number.Length);
            if (now.SequenceEqual(was.AsSpan(before.Current.Index, before.Current.Length))) continue;
            debugOut.Append(line, done, number.Index - done).Append(CHANGED).Append(now).Append(END_COLOR);
            done = number.Index + number.Length;
            debugMarked = true;
        }
        debugOut.Append(line, done, line.Length - done).Append(fired ? END_COLOR : "");
        return debugOut.Length == 0 ? " " : debugOut.ToString();
    }

    DebugRow MakeRow()
    {
        var text = SettingsMenu.PlainText(debugBg, "", 14, INK, TextAlign.TopLeft);
        text.Object.Name = "line";
        var bar = SettingsMenu.Panel(debugBg, "bar", BAR_BACK);
        bar.Add<StackItem>().PreferredHeight = BAR_H;
        var fill = SettingsMenu.Panel(bar, "fill", Color.White);
        fill.Stretch();
        bar.Get<Image>().CatchesPointer = fill.Get<Image>().CatchesPointer = false;
        return new(text, bar, fill);
    }

    /// <summary>Moves the panel with the pointer, and keeps it in a window that gets smaller.</summary>
    public sealed class DebugDrag : Component, IDrag
    {
        public Canvas Canvas;

        protected override void OnFrame() => ForgeUi.MoveInside((UiObject)Object, Display.Size);

        public void OnDrag(PointerEvent e)
        {
            var panel = (UiObject)Object;
            panel.Place = debugPos = panel.Place + e.Delta / (Canvas.Alive()?.ScaleFactor ?? 1);
        }
    }
}

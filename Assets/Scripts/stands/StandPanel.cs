namespace Tarnwel;

/// <summary>The buttons of a test stand, in rows at the top of the screen, and the tip of the one under the pointer.</summary>
[NotSaved("панель разработчика")]
public abstract class StandPanel : Component
{
    /// <summary>Sorting order of the panel's canvas.</summary>
    const int ORDER = 11;

    /// <summary>Minimum distance from the cheat bar to the first row.</summary>
    const float BELOW_BAR = 6;

    protected static readonly Vector2 TOP_MIDDLE = new(0.5f, 1), LEFT = new(0, 0.5f);

    protected UiObject Rows { get; private set; }
    Label tip;

    /// <summary>Minimum distance from the upper edge of the screen to the first row.</summary>
    float top;

    /// <param name="top">Distance from the upper edge of the screen to the first row, unless the cheat bar needs more.</param>
    protected void Begin(float top, float tipWidth)
    {
        this.top = top;
        var canvas = Canvas.Make("canvas", ORDER, Object);
        (canvas.Scaling, canvas.Match) = (CanvasScaling.WithScreen, 0.5f);
        Rows = new("rows", (UiObject)canvas.Object);
        SettingsMenu.At(Rows, TOP_MIDDLE, TOP_MIDDLE, new(0, -top), Vector2.Zero);
        tip = CheatIcons.TipLabel(Rows, tipWidth);
    }

    /// <param name="down">Distance from the first row's upper edge to this one's.</param>
    protected UiObject Row(string name, float down, Vector2 size)
    {
        var row = new UiObject(name, Rows);
        SettingsMenu.At(row, TOP_MIDDLE, TOP_MIDDLE, new(0, -down), size);
        return row;
    }

    /// <summary>Returns an icon that keeps its own colour, whatever its button's.</summary>
    protected static Action<UiObject, Color> Inked(Action<UiObject, Color> icon, Color ink) => (at, _) => icon(at, ink);

    /// <param name="lit">Returns whether the button is on; null for a button that is no switch.</param>
    protected void Button(UiObject row, float x, float size, Action<UiObject, Color> icon, Action click, Func<bool> lit,
        string tip, Color? tint = null) =>
        CheatIcons.Button(row, new(x, 0), size, icon, click, lit ?? (static () => false), tip, ShowTip, tint: tint);

    /// <summary>
    /// Removes all rows. They are destroyed at the end of the frame only, since a click on one of their buttons may be under way.
    /// </summary>
    protected void Empty()
    {
        foreach (var row in Rows.Children.ToArray())
        {
            row.SetParent(null, keepWorld: false);
            row.Discard();
        }
        ShowTip("");
    }

    /// <summary>The tip on the screen; empty for none.</summary>
    protected string Tip => tip.Text;

    protected void ShowTip(string text)
    {
        tip.Text = text;
        tip.Object.Parent.Active = text != "";
    }

    /// <summary>Keeps the tip below the lowest row, so that it covers no button.</summary>
    protected override void OnLate()
    {
        if (!Rows.Active || !tip.Object.Parent.Active) return;
        float down = 0;
        foreach (var row in Rows.Children)
            if (row is UiObject { Active: true } box) down = Math.Max(down, box.Size.Y - box.Place.Y);
        float screenTop = ((UiObject)Rows.Parent).Rect.H / 2;
        tip.Object.Parent.Get<TipFollow>().Top = screenTop + Rows.Place.Y - down * Rows.Scale.Y;
    }

    protected override void OnFrame()
    {
        Rows.Place = new(0, -Math.Max(top, CheatBar.Shown ? CheatBar.Bottom + BELOW_BAR : 0));
        FitRows();
    }

    /// <summary>Factor on all sizes in a window that is wide enough.</summary>
    protected virtual float RowScale => 1;

    /// <summary>Scales the rows, and shrinks them where the widest would leave a narrow window.</summary>
    protected void FitRows()
    {
        float widest = 1;
        foreach (var row in Rows.Children)
            if (row is UiObject { Active: true } box) widest = Math.Max(widest, box.Size.X);
        float scale = Math.Min(RowScale, ((UiObject)Rows.Parent).Rect.W / widest);
        if (!Maths.Near(Rows.Scale.X, scale)) Rows.Scale = new(scale);
    }
}

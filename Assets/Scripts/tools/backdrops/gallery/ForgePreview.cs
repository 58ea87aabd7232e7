using System.Globalization;
using static Tarnwel.ForgeUi;

namespace Tarnwel;

/// <summary>
/// A window that shows one sheet. The wheel zooms about the mouse, a drag moves the picture, and a right click on the head closes
/// the window.
/// </summary>
public sealed class ForgePreview(BackdropForge forge, ForgeArt art, UiObject host)
{
    /// <summary>Key under which the window's place and size are remembered.</summary>
    const string POS = "backdropforge.preview";

    /// <summary>Heights of the window's head and of the line at its foot, and the space beside the picture.</summary>
    const float HEAD = 56, FOOT = 30, PADDING = 8;

    static readonly Vector2 MIN = new(280, 220), FIRST_PLACE = new(680, -120);

    /// <summary>The zooms through which the wheel goes, one a notch.</summary>
    static readonly float[] STEPS = [0.125f, 0.25f, 0.5f, 1, 2, 3, 4, 6, 8, 12, 16, 24, 32];
    static readonly NumberFormatInfo RUSSIAN = new() { NumberDecimalSeparator = "," };

    UiObject win, view;
    Label title, file, size, scale;
    Image pic;
    RawImage checker;
    string sheet, shownTitle;

    /// <summary>True while the picture is fitted to the window.</summary>
    bool fit = true;

    /// <summary>Canvas units for each pixel of the sheet.</summary>
    float zoom = 1;

    /// <summary>Offset of the picture's middle from the view's, in canvas units.</summary>
    Vector2 pan;

    /// <param name="caption">Title above the sheet's name; null or empty for an untitled sheet.</param>
    public void Show(string sheetName, string caption)
    {
        if (!win.Lives()) Build();
        (win.Active, win.Index) = (true, host.Children.Count - 1);
        ShowSheet(sheetName, caption);
    }

    void ShowSheet(string sheetName, string caption)
    {
        if (sheet != sheetName) (fit, pan) = (true, default);
        sheet = sheetName;
        shownTitle = string.IsNullOrEmpty(caption) ? null : caption;
        title.Color = shownTitle == null ? DIM : INK;
        var frames = art.Get(sheet);
        var first = frames is [var frame, ..] ? frame : null;
        (pic.Sprite, pic.Enabled) = (first, first != null);
        size.Text = "";
        if (first != null)
        {
            string count = $"{frames.Length} {Plural(frames.Length, "кадр", "кадра", "кадров")}";
            size.Text = $"{first.Rect.W:0} × {first.Rect.H:0}     {count}";
        }

        Layout();
    }

    /// <summary>Closes the window if it shows this sheet.</summary>
    public void Close(string sheetName)
    {
        if (win.Lives() && sheet == sheetName) win.Active = false;
    }

    /// <summary>
    /// Shows the sheet again, because its picture or its title may have changed. The window stays behind those that cover it, such
    /// as the one whose knobs change the picture.
    /// </summary>
    public void Refresh(Func<string, string> titleOf)
    {
        if (win.Lives() && win.Active && sheet != null) ShowSheet(sheet, titleOf(sheet));
    }

    void Build()
    {
        win = Glass(host, "preview", new(560, 420), r: 10);
        Draggable(win, POS, FIRST_PLACE);
        HeadCloses(win, HEAD, Hide);
        title = Stretch(Label(win, "", 15, INK, TextAlign.Left, bold: true), y: -8, h: 22);
        file = Stretch(Label(win, "", 12, DIM, TextAlign.Left, Mono), y: -30, h: 18);
        float x = 12;
        IconRight(win, ref x, y: -14, size: 28, Glyph(G_X), Hide, tip: "Закрыть", showTip: forge.ShowTip);
        void CopyName() => Desktop.Clipboard = sheet;
        IconRight(win, ref x, y: -14, size: 28, Glyph(G_COPY), CopyName, tip: "Скопировать имя", showTip: forge.ShowTip);
        HLine(win, -HEAD);

        view = new("view", win);
        Fill(view, PADDING, HEAD + 6, PADDING, FOOT);
        view.Add<Image>().Color = Color.Clear;
        view.Add<ClipMask>();
        view.Add<Hand>().Owner = this;
        checker = Checker(view);
        checker.Box.Stretch();
        pic = Plain(view, "pic", Color.White);

        size = Foot(Label(win, "", 12, DIM, TextAlign.Left), inset: 14, w: 260, right: false);
        scale = Foot(Label(win, "", 12, DIM, TextAlign.Right), inset: 30, w: 120, right: true);
        Resizable(win, POS, MIN, Layout);
        KeepInside(win, MIN);
    }

    void Hide() => win.Active = false;

    static Label Stretch(Label t, float y, float h)
    {
        // Room for the two buttons to the right of the text.
        const float BUTTONS = 84;
        SettingsMenu.Fill(t, new(0, 1), Vector2.One, new(14, y - h), new(-BUTTONS, y));
        Center(t);
        return t;
    }

    static Label Foot(Label t, float inset, float w, bool right)
    {
        Vector2 corner = new(right ? 1 : 0, 0);
        SettingsMenu.At(t, corner, corner, new(right ? -inset : inset, 0), new(w, FOOT));
        Center(t);
        return t;
    }

    /// <summary>Writes the title and the sheet's name, as much of them as fits.</summary>
    void Names()
    {
        if (sheet == null) return;
        Ellipsize(title, shownTitle ?? "без названия", title.Box.Rect.W);
        Ellipsize(file, sheet, file.Box.Rect.W);
    }

    void Layout()
    {
        if (!win.Lives()) return;
        Names();
        FitChecker(checker);
        if (!pic.Sprite.Lives()) return;
        Vector2 picture = pic.Sprite.Rect.Size, room = view.Rect.Size - new Vector2(PADDING);
        if (fit)
        {
            zoom = Math.Min(room.X / picture.X, room.Y / picture.Y);
            if (zoom >= 1) zoom = MathF.Floor(zoom);
            pan = default;
        }
        SettingsMenu.At(pic, new(0.5f), new(0.5f), pan, picture * zoom);
        scale.Text = "×" + zoom.ToString(zoom >= 1 && Maths.Near(zoom, Maths.Round(zoom)) ? "0" : "0.00", RUSSIAN);
    }

    void Wheel(int dir, Vector2 screen)
    {
        if (dir == 0 || !pic.Sprite.Lives()) return;
        const float SAME = 0.001f;
        float larger = STEPS.FirstOrDefault(step => step > zoom + SAME);
        float smaller = STEPS.LastOrDefault(step => step < zoom - SAME);
        float next = dir > 0 ? larger : smaller;
        if (next == 0 || Maths.Near(next, zoom) || !view.TryLocal(screen, out Vector2 q)) return;
        (fit, pan, zoom) = (false, q - (q - pan) * next / zoom, next);
        Layout();
    }

    void Drag(Vector2 delta)
    {
        if (!pic.Sprite.Lives()) return;
        (fit, pan) = (false, pan + delta / ScaleOf(win));
        Layout();
    }

    void Menu(Vector2 screen) => forge.Menu.Show(screen,
    [
        Item.Of(G_MONITOR, "Масштаб 1:1", () =>
        {
            (zoom, pan, fit) = (1, default, false);
            Layout();
        }).When(fit || !Maths.Near(zoom, 1) || pan != default),
        Item.Of(G_BOX, "Вписать в окно", () =>
        {
            fit = true;
            Layout();
        }).When(!fit),
    ]);

    /// <summary>Hands the wheel, drags and right clicks over the picture to the window.</summary>
    public sealed class Hand : Component, IScroll, IBeginDrag, IDrag, IClick
    {
        public ForgePreview Owner;

        public void OnScroll(PointerEvent e) => Owner.Wheel(Math.Sign(e.Wheel.Y), e.Position);

        /// <summary>Takes the drag, which would otherwise move the window.</summary>
        public void OnBeginDrag(PointerEvent e) { }

        public void OnDrag(PointerEvent e)
        {
            if (e.Button != PointerButton.Right) Owner.Drag(e.Delta);
        }

        public void OnClick(PointerEvent e)
        {
            if (e.Button == PointerButton.Right && !e.Dragging) Owner.Menu(e.Position);
        }
    }
}

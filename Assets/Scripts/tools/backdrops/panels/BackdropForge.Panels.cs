using static Tarnwel.ForgeUi;

namespace Tarnwel;

// The canvas that holds the designer's panels, notes and tips.
public sealed partial class BackdropForge
{
    /// <summary>
    /// Sorting order of the panels, and the one that they have while the settings window is open. It must be lower than that
    /// window's (SettingsMenu.WINDOW_ORDER), which lies in front of them.
    /// </summary>
    const int UI_ORDER = 29, BEHIND_SETTINGS = 19;

    /// <summary>
    /// Height of the screen in canvas units, unless it has fewer pixels; and the width that the windows need, for which a tall
    /// screen gets more units of height.
    /// </summary>
    const float UI_HEIGHT = 720, UI_WIDTH = 640;
    const float TIP_W = 300;

    /// <summary>Where a note's text begins, and the space around it on its plate.</summary>
    const float NOTE_X = 26, NOTE_EDGE = 8;

    /// <summary>Seconds for which a note is shown, and a tip from FlashTip, which hides by itself.</summary>
    const double NOTE_TIME = 4, FLASH_TIME = 1.2;

    Canvas canvas;
    UiObject root, notePlate;
    Label note, tip;

    /// <summary>Real times at which the note and a tip from FlashTip disappear. flashUntil is −1 without such a tip.</summary>
    double noteUntil, flashUntil = -1;

    /// <summary>Size of the screen, in pixels, to which the panels have been fitted.</summary>
    Vector2 screenNow;

    static float UiScale => Math.Max(1, Math.Min(Display.Height / UI_HEIGHT, Display.Width / UI_WIDTH));

    /// <summary>The screen in canvas units.</summary>
    static Vector2 ScreenSize => Display.Size / UiScale;

    /// <summary>Pixels at the screen's lower edge that are kept free for the strip on which the hour is set.</summary>
    public static float BottomMargin => Ready ? UiScale * (DAY_H + 8) : 0;

    void BuildUi()
    {
        SettingsMenu.EnsureEventSystem();
        canvas = Canvas.Make("BackdropForgeUi", UI_ORDER);
        (canvas.Scaling, canvas.Factor) = (CanvasScaling.Factor, UiScale);
        root = (UiObject)canvas.Object;
        screenNow = Display.Size;
        tip = CheatIcons.TipLabel(root, TIP_W);
        BuildBiomes();
        RecallTools();
        BuildTools();
        BuildDay();
        BuildNote();
        BuildPadPlate();
        gallery = new(this, Data, Art, root);
        filters = new(this, Data, root);
        Data.Joining = filters.TakeChanges;
        Menu = new(root);
        ask = new(root);
    }

    void BuildNote()
    {
        notePlate = Rounded(root, "note", 6, GLASS).Box;
        SettingsMenu.At(notePlate, Vector2.Zero, Vector2.Zero, new(NOTE_X - NOTE_EDGE, 46), new(0, 24));
        note = Label(notePlate, "", 14, AMBER, TextAlign.Left);
        Fill(note.Box, left: NOTE_EDGE, top: 0, right: 0, bottom: 0);
        Center(note);
        notePlate.Active = false;
    }

    /// <summary>Writes a text into the log, and shows it to the developer for a few seconds.</summary>
    public void Note(string text)
    {
        Log.Info("Конструктор фонов: " + text);
        if (!note.Lives()) return;
        Ellipsize(note, text, ScreenSize.X - 2 * NOTE_X);
        notePlate.Size = notePlate.Size with { X = Width(note, note.Text) + 2 * NOTE_EDGE };
        // In front of the windows, whose buttons are what most notes answer.
        (notePlate.Active, notePlate.Index, noteUntil) = (true, root.Children.Count - 1, Time.RealNow + NOTE_TIME);
    }

    /// <summary>Shows a tip at the mouse; an empty text hides it.</summary>
    public void ShowTip(string text)
    {
        flashUntil = -1;
        if (!tip.Lives()) return;
        var plate = tip.Object.Parent;
        tip.Text = text;
        plate.Active = !string.IsNullOrEmpty(text);
        if (plate.Active) plate.Index = root.Children.Count - 1;
    }

    void FlashTip(string text)
    {
        ShowTip(text);
        flashUntil = Time.RealNow + FLASH_TIME;
    }

    /// <summary>Adapts to a new size of the screen: its scale changes, and panels must not lie beyond its edges.</summary>
    void FitScreen()
    {
        var screen = Display.Size;
        if (screen == screenNow) return;
        (screenNow, canvas.Factor) = (screen, UiScale);
        day.Size = day.Size with { X = ScreenSize.X - DAY_MARGIN };
        // Unless the strip has been dragged, it goes back to its usual place.
        if (!Prefs.Has(POS_DAY + ".x")) day.Place = DayHome;
        PlaceMoon();
        foreach (var corner in root.GetAll<Corner>(inactiveToo: true))
        {
            KeepInside(corner.Win, corner.Min);
            corner.Changed();
        }
        filters.FitScreen();
        foreach (var drag in root.GetAll<Drag>(inactiveToo: true)) KeepOnScreen(drag.Panel);
    }

    /// <summary>Brings a window in front of the others when the mouse presses on it. Tip and note stay in front of all.</summary>
    void RaisePressed()
    {
        if (GameInput.AnyMouse is not { } mouse || !mouse.Left.Down && !mouse.Right.Down) return;
        var pressed = UiEvents.Over;
        while (pressed != null && pressed.Parent != root) pressed = pressed.Parent;
        if (pressed?.Get<Drag>() == null) return;
        pressed.Index = root.Children.Count - 1;
        notePlate.Index = root.Children.Count - 1;
        tip.Object.Parent.Index = root.Children.Count - 1;
    }

    static void KeepOnScreen(UiObject panel) => ForgeUi.MoveInside(panel, ScreenSize);

    void DropPanels()
    {
        if (canvas.Lives()) canvas.Object.Discard();
        dayTexture.Discard();
    }
}

namespace Tarnwel;

// Builds the window: its head, and three columns side by side.
public static partial class Inspector
{
    const int ORDER = 40;

    /// <summary>In pixels: greatest and least widths of the window, and the margin around each of its three columns.</summary>
    const float CARD_W = 1112, LEAST_W = 500, GAP = 8;

    /// <summary>
    /// In pixels: heights of the head, of everything above the columns, and of the strip at the bottom that resizes the window.
    /// </summary>
    const float HEAD_H = 34, TOP = HEAD_H + 4, STRIP_H = 8;

    /// <summary>Minimum height in pixels of a window that is resized by hand.</summary>
    const float MIN_H = 120;

    /// <summary>Height in pixels that a window fitted to its contents may always have, however low the screen is.</summary>
    const float LEAST_FITTED = 78;

    /// <summary>Pixels of the screen's height that the window leaves free: resized by hand, and fitted to its contents.</summary>
    const float FREE_SIZED = 20, FREE_FITTED = 68;

    const string POS_X = "inspector_x", POS_Y = "inspector_y", POS_H = "inspector_h";

    /// <summary>Seconds for which the copy button shows that it was pressed.</summary>
    const float COPIED = 1.2f;

    static readonly Vector2 TOP_LEFT = new(0, 1), TOP_RIGHT = Vector2.One;
    static readonly Tints BUTTON_TINTS = Tints.Standard with
    {
        Selected = Color.White, Highlighted = new(1.5f, 1.5f, 1.5f), Pressed = new(2, 2, 2),
    };

    /// <summary>
    /// root: the canvas. card: the whole window on it. In the inspector's other files, a card is the text about one thing in the
    /// left column.
    /// </summary>
    [Party] static UiObject root, card;
    [Party] static Pane leftPane, midPane;
    [Party] static Label nameTag, copyLabel;

    /// <summary>Height that was chosen by hand; 0 for a window that fits its contents.</summary>
    [Lasting(WHY)] static float ownHeight;

    /// <summary>Size of the screen to which the window was fitted last.</summary>
    [Lasting(WHY)] static Vector2 fittedTo;

    /// <summary>Real time until which the copy button shows that it was pressed; 0 while it doesn't.</summary>
    [Lasting(WHY)] static double copiedUntil;

    /// <summary>Lines that the copy button copies: rows and the cards' headings, but neither the titles of lists nor the sounds.</summary>
    [Lasting(WHY)] static readonly List<string> dump = [];

    /// <summary>Builds the window, unless this world has it already.</summary>
    static void Ensure()
    {
        if (root.Lives()) return;
        SettingsMenu.EnsureEventSystem();
        ownHeight = Prefs.Float(POS_H);
        ReadFolds();
        root = (UiObject)Canvas.Make("Inspector", ORDER).Object;
        card = SettingsMenu.Panel(root, "card", PAPER);
        SettingsMenu.At(card, TOP_LEFT, TOP_LEFT, LoadCardPos(), new(CardW, 80));
        BuildHead();

        leftPane = MakePane(place: 0);
        midPane = MakePane(place: 1);
        Divider(place: 1);
        Divider(place: 2);
        BuildSounds();

        var strip = Catcher(card, "resize");
        SettingsMenu.Fill(strip, Vector2.Zero, new(1, 0), Vector2.Zero, new(0, STRIP_H));
        strip.Add<InspectorResizer>();

        nameTag = Text(root, "", 15, DOT, TextAlign.BottomCenter, bold: true);
        SettingsMenu.At(nameTag, Vector2.Zero, new(0.5f, 0), Vector2.Zero, new(280, 22));
        nameTag.Object.Active = false;
        root.Active = Cheats.Inspect;
        if (paused) Halt.PauseForWindow(PAUSE);

        // If the inspector was open when the last world ended, it may still be steering a player's view.
        LetGoOfViews();
        ShowSounds();
        dirty = true;
    }

    static void BuildHead()
    {
        const float STEP = 36;
        var head = SettingsMenu.Panel(card, "head", HEADER);
        SettingsMenu.Fill(head, TOP_LEFT, TOP_RIGHT, new(0, -HEAD_H), Vector2.Zero);
        head.Add<InspectorGrip>();
        var title = Text(head, "Инспектор", 16, HEAD, TextAlign.Left, bold: true);
        SettingsMenu.Fill(title, Vector2.Zero, Vector2.One, new(10, 0), new(-156, 0));
        IconButton(head, "close", -GAP, I_CLOSE, Close);
        copyLabel = IconButton(head, "copy", -GAP - STEP, I_COPY, Copy);
        IconButton(head, "home", -GAP - 2 * STEP, I_HOME, () => homeRequest = true);
        IconButton(head, "here", -GAP - 3 * STEP, I_DOWN, () => teleportRequest = true);
    }

    /// <summary>Width of a column in pixels: whole ones, as texts between two pixels are blurred.</summary>
    static float ColumnW => MathF.Floor((Math.Clamp(Display.Width, LEAST_W, CARD_W) - 4 * GAP) / 3);

    /// <summary>Width of the window in pixels: narrower than usual on a screen that is, so that all its buttons can be reached.</summary>
    static float CardW => 3 * ColumnW + 4 * GAP;

    /// <summary>Adds an empty column, which keeps its share of the window's width.</summary>
    /// <param name="place">Number of the column, 0 to 2 from the left.</param>
    static UiObject AddColumn(string name, int place)
    {
        var column = new UiObject(name, card);
        float share = place / 3f, next = (place + 1) / 3f;
        SettingsMenu.Fill(column, new(share, 0), new(next, 1), new(GAP * (1 - share), GAP), new(-GAP * next, -TOP));
        return column;
    }

    /// <summary>Draws a line to the left of a column.</summary>
    static void Divider(int place)
    {
        var line = SettingsMenu.Panel(card, "divider", DIVIDER);
        float share = place / 3f, x = GAP * (0.5f - share);
        SettingsMenu.Fill(line, new(share, 0), new(share, 1), new(x, GAP + 2), new(x + 1, -TOP - 2));
        line.Get<Image>().CatchesPointer = false;
    }

    static Label IconButton(UiObject parent, string name, float right, string icon, Action click) =>
        GlyphButton(parent, name, new(1, 0.5f), new(right, 0), new(28, 24), icon, 16, click);

    /// <summary>Adds a button with an icon, whose right side is pinned to the anchor; returns the icon.</summary>
    static Label GlyphButton(UiObject parent, string name, Vector2 anchor, Vector2 place, Vector2 size, string icon, int font,
        Action click)
    {
        var box = SettingsMenu.Panel(parent, name, BUTTON);
        SettingsMenu.At(box, anchor, anchor, place, size);
        var button = box.Add<Button>();
        button.Tints = BUTTON_TINTS;
        button.Clicked += click;
        var glyph = SettingsMenu.Glyph(box, icon, font, LINK);
        glyph.Box.Stretch();
        return glyph;
    }

    static Label Text(UiObject parent, string text, int size, Color color, TextAlign align, bool bold = false) =>
        SettingsMenu.PlainText(parent, text, size, color, align, bold);

    /// <summary>Adds an invisible area that catches the pointer.</summary>
    static UiObject Catcher(UiObject parent, string name)
    {
        var box = SettingsMenu.Panel(parent, name, SettingsMenu.CLEAR);
        box.Get<Image>().CatchesPointer = true;
        return box;
    }

    static Vector2 LoadCardPos() => ClampCardPos(new(Prefs.Float(POS_X, GAP), Prefs.Float(POS_Y, -56)));

    /// <summary>
    /// Limits the window's place so that its head always stays on the screen. If that is narrower than LEAST_W, either end of the
    /// head can be dragged into sight.
    /// </summary>
    static Vector2 ClampCardPos(Vector2 p)
    {
        float free = Display.Width - CardW;
        return new(Math.Clamp(p.X, Math.Min(0, free), Math.Max(0, free)), Math.Clamp(p.Y, Math.Min(0, HEAD_H - Display.Height), 0));
    }

    static float ClampHeight(float height) => Math.Clamp(height, MIN_H, Math.Max(MIN_H, Display.Height - FREE_SIZED));

    internal static void MoveCard(Vector2 to) => card.Place = ClampCardPos(to);
    internal static void ResizeCard(float height) => card.Size = new(CardW, ClampHeight(height));

    internal static void SaveCardPos()
    {
        Prefs.Set(POS_X, card.Place.X);
        Prefs.Set(POS_Y, card.Place.Y);
        Prefs.Save();
    }

    internal static void SaveCardHeight()
    {
        Prefs.Set(POS_H, ownHeight = card.Size.Y);
        Prefs.Save();
    }

    /// <summary>Makes the window as high as its highest column, unless another height was chosen by hand.</summary>
    static void FitCard()
    {
        float tallest = Math.Max(Math.Max(midPane.Body.Rect.H, leftPane.Body.Rect.H), soundBody.Rect.H + SOUND_TOP);
        float height = ownHeight > 0
            ? ClampHeight(ownHeight)
            : Math.Min(tallest + TOP + GAP, Math.Max(LEAST_FITTED, Display.Height - FREE_FITTED));
        card.Size = new(CardW, height);
        card.Place = ClampCardPos(card.Place);
    }

    /// <summary>Fits the window to a screen of another size. The texts wrap anew when they are written.</summary>
    static void FitScreen()
    {
        fittedTo = Display.Size;
        dirty = true;
        ShowSounds();
    }

    static void Copy()
    {
        // The distances to places go on changing between two refreshes.
        if (World.I.Alive() is { } w) Rebuild(w);
        Desktop.Clipboard = string.Join('\n', dump.Prepend("Инспектор"));
        copyLabel.Text = I_CHECK;
        copiedUntil = Time.RealNow + COPIED;
    }

    /// <summary>Gives the copy button its usual icon back when its time is over.</summary>
    static void EndCopied()
    {
        if (copiedUntil <= 0 || Time.RealNow < copiedUntil) return;
        copyLabel.Text = I_COPY;
        copiedUntil = 0;
    }
}

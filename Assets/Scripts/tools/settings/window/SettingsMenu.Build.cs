namespace Tarnwel;

// What is built once, when the window is first asked for.
public sealed partial class SettingsMenu
{
    const int WINDOW_ORDER = 20;

    /// <summary>Height of the window's head, and the space above the rows of a page.</summary>
    const float HEADER_H = 56, LIST_TOP = 62;
    const float TIP_W = 320;

    static readonly Vector2 TOP_LEFT = new(0, 1), TOP_RIGHT = new(1, 1), BOTTOM_RIGHT = new(1, 0);

    /// <summary>The window's backgrounds, which a button hides, and their usual opacity.</summary>
    readonly List<(Image Art, float Alpha)> chrome = [];

    Canvas canvas;
    Label sectionTitle, sectionHint, cursorTip;

    /// <summary>The sound designer's buttons, above its page.</summary>
    UiObject soundsBar;

    public void Init()
    {
        EnsureEventSystem();
        canvas = Object.Add<Canvas>();
        (canvas.Order, canvas.Scaling) = (WINDOW_ORDER, CanvasScaling.WithScreen);
        root = Panel((UiObject)Object, "root", BG);
        root.Stretch();
        winRect = Panel(root, "window", PANEL);
        Chrome(root);
        Chrome(winRect);
        FitWindow();

        BuildHeader();
        BuildSide();
        var main = new UiObject("main", winRect);
        Fill(main, Vector2.Zero, Vector2.One, new(sideW, 0), new(0, -HEADER_H));
        BuildTitles(main);
        BuildList(main);

        forge = new UnitForge(this, main);
        sounds = new SoundForge(this, Object);
        effects = new EffectForge(this, main);
        sounds.Changed += SoundsChanged;
        sounds.Relayout += () => { if (OnSounds) Rebuild(); };

        cursorTip = CheatIcons.TipLabel(root, TIP_W);
        root.Active = false;
    }

    void BuildTitles(UiObject main)
    {
        sectionTitle = Label(main, "", 20, TEXT, TextAlign.Left, bold: true);
        Fill(sectionTitle, TOP_LEFT, TOP_RIGHT, new(24, HINT_TOP), new(-200, HINT_TOP + TITLE_H));
        sectionHint = Label(main, "", HINT_FONT, MUTED, TextAlign.Left);
        HintRight(right: false);
        soundsBar = new UiObject("soundsBar", main) { Active = false };
        At(soundsBar, TOP_RIGHT, TOP_RIGHT, new(-24, -6), Vector2.Zero);
        tabBar = new UiObject("tabBar", main) { Active = false };
    }

    /// <summary>Makes the list for the page's rows, which scrolls under the wheel wherever the pointer is on the page.</summary>
    void BuildList(UiObject main)
    {
        var wheel = PointerArea(main, "wheel");
        wheel.Stretch();
        wheel.Index = 0;

        var viewport = PointerArea(main, "viewport");
        Fill(viewport, Vector2.Zero, Vector2.One, new(20, 16), new(-36, -LIST_TOP));
        // Hearts and other marks stand left of the rows.
        viewport.Add<ClipMask>().Padding = new(-20, 0, 0, 0);
        scrollContent = Column(viewport, "content", top: 0, pad: 10);

        scroll = main.Add<SmoothScroll>();
        (scroll.Viewport, scroll.Content, scroll.WheelStep) = (viewport, scrollContent, 30);
        scroll.Bar = MakeScrollbar(main);
        scroll.Bar.HidesWhenAllFits = true;
    }

    /// <summary>Makes a clear rectangle that catches the pointer.</summary>
    static UiObject PointerArea(UiObject parent, string name)
    {
        var box = Panel(parent, name, CLEAR);
        box.Get<Image>().CatchesPointer = true;
        return box;
    }

    void SoundsChanged()
    {
        RefreshSectionMarks();
        if (OnSounds && !Searching) sectionHint.Text = sounds.Summary();
    }

    /// <summary>Counts a panel among the backgrounds that a button hides.</summary>
    void Chrome(UiObject part)
    {
        if (part.Get<Image>() is { } image) chrome.Add((image, image.Color.A));
    }
}

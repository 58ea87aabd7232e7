namespace Tarnwel;

/// <summary>
/// The pause and main menu: pages of plates with icons and no words, over the world that waits meanwhile. Every page brings
/// its items, its input, its layout and its painting; what they share is here and in the files beside.
/// </summary>
[NotSaved("меню: строится вместе с миром")]
public sealed partial class ReleaseMenu : Component
{
    const string MEMORY = "интерфейс: где стоял выбор меню паузы";
    const int ORDER = 45;

    public static ReleaseMenu I;

    /// <summary>Whether the next world begins with the main menu.</summary>
    [Lasting("передача в следующую сцену: гость ушёл из партии хозяина — своя партия встаёт под главным меню")]
    public static bool MainNext;

    /// <summary>Numbers of the items that were last chosen on the main page and in the settings.</summary>
    [Lasting(MEMORY)] static int lastMain, lastSettings;

    /// <summary>Number of the player who alone may use the menu, as he has opened it; −1 if all may.</summary>
    int owner = -1;
    bool open;

    /// <summary>True for the main menu, which hides the world; false for the pause menu.</summary>
    bool mainMode;

    /// <summary>Frames in which the menu was last opened and closed.</summary>
    int openedFrame = -1, closedFrame = -1;

    /// <summary>Whether a developer had paused the game before the menu opened, to restore that afterwards.</summary>
    bool pausedWas;

    /// <summary>
    /// Whether the menu is to open as soon as it can, because the window lost the focus while the world was covered or not yet
    /// shown.
    /// </summary>
    bool openDue;

    Page page;

    /// <summary>Number of the chosen item on the page.</summary>
    int sel;

    /// <summary>Whether the pointer is over something that can be pressed.</summary>
    bool cursorHot;

    /// <summary>The pointer's place when the menu last read it, to tell whether it has moved.</summary>
    Vector2 mouseWas;

    Canvas canvas;

    /// <summary>veil: between the world and the menu. endVeil: over both, before the next world begins.</summary>
    Image veil, endVeil;
    MenuDust dust;
    UiObject mainPage, setPage, savePage;
    readonly List<Item> main = [], settings = [], saves = [];

    /// <summary>Items of the main page. On a touch screen, schemeItem (the kind of controls) takes coopItem's place.</summary>
    Item saveItem, settingsItem, coopItem, schemeItem;

    UiObject Root => (UiObject)Object;

    public static bool IsOpen => I.Lives() && I.open;

    /// <summary>
    /// Whether all input is the menu's. In the frame in which it closes it still is: the press that closes it mustn't also act in
    /// the factory's screen behind it.
    /// </summary>
    public static bool TakesInput => I.Lives() && (I.open || I.closedFrame == Time.Frame);

    /// <summary>Whether the next world is on its way, as the player has wiped the party in play or chosen what to play next.</summary>
    public static bool ChangesParty => IsOpen && (I.slotGo || I.wipeLocked);

    /// <summary>Number of the player who opened the menu and alone may use it; −1 if all may, and while it is closed.</summary>
    public static int Owner => IsOpen ? I.owner : -1;

    /// <summary>Items of the page that is open. Those of the co-op page aren't here, but in coopPlates.</summary>
    List<Item> PageItems => page switch { Page.Main => main, Page.Save => saves, _ => settings };

    /// <summary>Whether this machine's player is a guest in another player's party.</summary>
    static bool NetGuest => NetPair && Lockstep.LocalSeat == 1;

    /// <summary>
    /// Whether an item can't be used: the host decides for his guest, a tape knows nothing of a new player or difficulty, and a
    /// developer's tool needs the whole view.
    /// </summary>
    static bool Locked(Item item) =>
        item.Kind is (Kind.Save or Kind.Difficulty) && NetGuest ||
        item.Kind is (Kind.Coop or Kind.Difficulty) && InputTape.Kind != InputTape.Mode.Off ||
        item.Kind is Kind.Coop && World.ToolWorld;

    /// <summary>The menu's mouse; null if its owner has none, and while the statistics above the menu take all clicks.</summary>
    static Mouse Pointer => StatsWindow.IsOpen ? null : GameInput.MenuMouse;

    /// <summary>Returns the pointer's place; without a pointer the screen's lower left corner, where nothing lies.</summary>
    static Vector2 MousePos() => Pointer?.Position ?? default;

    public static void Create(SceneObject parent)
    {
        if (!I.Lives()) new UiObject("ReleaseMenu", parent).Add<ReleaseMenu>();
    }

    protected override void OnWake()
    {
        I = this;
        canvas = Object.Add<Canvas>();
        (canvas.Order, canvas.PixelPerfect, canvas.Scaling) = (ORDER, true, CanvasScaling.None);
        veil = NewImage(Root, "veil", Color.Black);
        // The menu reads the mouse itself; its clicks mustn't also press the tools' buttons behind it.
        veil.CatchesPointer = true;
        Stretch(veil.Box);
        dust = MenuDust.Create(Root);
        dust.Object.Active = false;
        BuildMain();
        BuildLogo();
        BuildDevPage();
        BuildAchTag();
        BuildUpdTag();
        BuildSettings();
        savePage = NewRect(Root, "saves");
        BuildSlots();
        BuildCoop();
        endVeil = NewImage(Root, "end_veil", LoadScreen.VEIL);
        Stretch(endVeil.Box);
        endVeil.Enabled = canvas.Enabled = false;
    }

    protected override void OnGone()
    {
        // The world may go while the menu is open, as when a friend joins over the network.
        MenuCursor.Hide();
        if (I == this) I = null;
    }

    protected override void OnFrame()
    {
        OpenLater();
        if (!open) return;
        if (!ReleaseMode.MenuOn)
        {
            Close();
            return;
        }
        cursorHot = false;
        Layout();
        if (!UpdTagTick() && !AchTagTick() && openedFrame != Time.Frame) ReadInput();
        if (open) Paint();
    }

    /// <summary>Opens the menu if that had to wait for the world.</summary>
    void OpenLater()
    {
        if (!World.I.Lives() || Scenes.Ending) return;
        if (openDue && World.I.Shown && CanOpen)
        {
            openDue = false;
            if (!App.Focused && !World.I.GameOver && !Seat.Two && !Lockstep.Running) OpenIfClosed(by: -1);
        }
        if (!MainNext || open) return;
        (mainMode, MainNext) = (true, false);
        Open(by: -1);
    }

    void ReadInput()
    {
        if (wipeLocked)
        {
            WipeTick();
            return;
        }
        // All keys are for the statistics while they lie above the menu.
        if (StatsWindow.IsOpen) return;
        bool escape = GameInput.MenuEscPressed(), back = GameInput.MenuBackPressed(), start = GameInput.MenuStartPressed();
        if (AchievementToast.ShelfOpen && !start)
        {
            UpdateShelf(back || escape);
            return;
        }
        if (!SlotsBusy && (start || escape || back && page == Page.Main))
        {
            Resume();
            return;
        }
        switch (page)
        {
            case Page.Save: UpdateSlots(back); break;
            case Page.Coop: UpdateCoop(back); break;
            default: UpdateRows(back); break;
        }
    }

    void Layout()
    {
        px = page switch
        {
            Page.Save => SlotPixelOf(Display.Width, Display.Height),
            Page.Coop => PixelOf(Display.Height, SCREEN_ROWS - 2 * STACK_TOP),
            Page.Settings => PixelOf(Display.Height, settings.Count * (ROW_H + LEAST_GAP)),
            _ => PixelOf(Display.Height),
        };
        veil.Color = mainMode ? LoadScreen.VEIL : VeilTint;
        mainPage.Active = page == Page.Main;
        setPage.Active = page == Page.Settings;
        savePage.Active = page == Page.Save;
        coopPage.Active = page == Page.Coop;
        switch (page)
        {
            case Page.Main: LayoutMain(); break;
            case Page.Settings: LayoutSettings(); break;
            case Page.Save: LayoutSlots(); break;
            case Page.Coop: LayoutCoop(); break;
        }
    }

    void Paint()
    {
        PaintPointer();
        if (page == Page.Main)
        {
            PaintLogo();
            LogoTouch();
        }
        PaintDevPage();
        switch (page)
        {
            case Page.Save: PaintSlots(); break;
            case Page.Coop: PaintCoop(); break;
            default: PaintRows(); break;
        }
    }
}

namespace Tarnwel;

// The screens that open over the world and stop or cover it.
public partial class World
{
    public LoadScreen loadScreen;
    public Hud hud;

    public bool LoadVisible => loadScreen.Lives() && loadScreen.Visible;

    /// <summary>Whether the world is built and in view, and its first second is over.</summary>
    public bool Shown => !BootLoop.Running && !LoadVisible && WorldTime.Now > 1;

    /// <summary>Whether the world goes on from a saved party.</summary>
    public bool Resumed => resume != null;

    public void ShowHud(bool on)
    {
        if (hud.Lives()) hud.Object.Active = on;
    }

    SettingsLoader Settings => field ??= new(this);

    /// <summary>The factory's screen, on which players put robots together.</summary>
    internal FactoryShop shop;

    public FactoryShop Shop => shop;

    /// <summary>Whether the developers' settings window is open. The players' settings are a page of the pause menu.</summary>
    public bool SettingsOpen => Settings.IsOpen;

    /// <summary>Whether the settings window is open; the pause menu doesn't count.</summary>
    public bool MenuOpen => SettingsOpen;

    /// <summary>Whether a player has the factory's screen open.</summary>
    public bool InScreen => shop.Lives() && shop.IsOpen;

    /// <summary>Seat of the player who opened the factory's screen; −1 while it is closed.</summary>
    public int ScreenSeat => InScreen ? shop.SeatIndex : -1;

    /// <summary>True while the factory's screen stops the world. With two players it doesn't: the other one plays on.</summary>
    public bool ScreenStopsWorld => InScreen && !shop.Shared;

    /// <summary>Whether it is this walker's player who has the factory's screen open.</summary>
    public bool ScreenHas(Protagonist walker) => InScreen && Seat.Of(walker)?.Index == ScreenSeat;

    /// <summary>Whether the load screen hides the world. LoadVisible stays true while it fades.</summary>
    public bool Veiled => loadScreen.Lives() && loadScreen.Showing;

    /// <summary>True while the settings stop the world; with input from the network or a tape, while a pause menu does.</summary>
    public bool MenuHoldsWorld => GameInput.Feeding ? GameInput.FedPause : MenuOpen;

    /// <summary>
    /// The developers' settings window. Reading this builds it if there is none yet, which stops the game for a moment.
    /// </summary>
    public SettingsMenu Menu => Settings.Menu;

    /// <summary>
    /// Calls act with the settings window: at once if the window has been built, or else in a later frame, when it is. Calls that
    /// come while it is being built are ignored.
    /// </summary>
    public void WithMenu(Action<SettingsMenu> act) => Settings.WithMenu(act);

    /// <summary>Another name for WithMenu.</summary>
    public void WithSettings(Action<SettingsMenu> act) => WithMenu(act);

    /// <summary>Opens or closes the developers' settings window.</summary>
    public void ToggleMenu() => WithMenu(static m => m.Toggle());

    /// <summary>Opens the settings window at a sound, by its id (see Sfx).</summary>
    public void OpenSound(string id) => WithMenu(m => m.OpenSound(id));

    void BuildScreens()
    {
        BeamHint.Create(Object, seat: 0);
        BeamHint.Create(Object, seat: 1);
        SettingsMenu.EnsureEventSystem();
        shop = Under<FactoryShop>(Object);
        shop.Init();
    }

    void BuildHud()
    {
        var holder = new UiObject("Hud", Object);
        if (!Soundtrack.Adopt()) Under<Soundtrack>(null);
        Sfx.Create(Object);
        hud = holder.Add<Hud>();
        hud.Init();
        ReleaseMenu.Create(Object);
        NetSign.Create(Object);
        VersionTag.Create(Object);
        AchievementToast.Create(Object);
        FrameCounter.Create(Object);
    }
}

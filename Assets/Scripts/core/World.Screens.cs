using System.Collections;

namespace Tarnwel;

/// <summary>The screens that open over the world and stop or cover it.</summary>
public partial class World
{
    /// <summary>The settings editor, none before anybody has asked for it: it takes a while to build.</summary>
    SettingsMenu menu;

    /// <summary>Covers the screen for that while.</summary>
    SceneObject menuVeil;

    /// <summary>Where robots are put together.</summary>
    FactoryShop shop;

    public FactoryShop Shop => shop;
    public bool SettingsOpen => menu.Lives() && menu.IsOpen;
    public bool MenuOpen => SettingsOpen;
    public bool InScreen => shop.Lives() && shop.IsOpen;

    /// <summary>Who opened it; −1 while it is shut.</summary>
    public int ScreenSeat => InScreen ? shop.SeatIndex : -1;

    /// <summary>With two players, the one who isn't in the shop plays on.</summary>
    public bool ScreenStopsWorld => InScreen && !shop.Shared;
    public bool ScreenHas(Protagonist p) => InScreen && Seat.Of(p)?.Index == ScreenSeat;
    public bool Veiled => loadScreen.Lives() && loadScreen.Showing;

    /// <summary>On two machines alike, while they share a game.</summary>
    public bool MenuHoldsWorld => GameInput.Feeding ? GameInput.FedPause : MenuOpen;

    /// <summary>Builds the editor on the spot.</summary>
    public SettingsMenu Menu
    {
        get
        {
            if (menu.Lives()) return menu;
            long from = Time.Ticks;
            menu = new UiObject(nameof(SettingsMenu), Object).Add<SettingsMenu>();
            menu.Init();
            double took = MsSince(from);
            Log.Info($"Настройки построены за {took:0} мс");
            FreezeTrap.Own("конфигуратор строится", took);
            return menu;
        }
    }

    /// <summary>
    /// Calls act with the settings editor. If it isn't built yet, that happens first, behind a cover; other calls are ignored
    /// meanwhile.
    /// </summary>
    public void WithMenu(Action<SettingsMenu> act)
    {
        if (menu.Lives()) act(menu);
        else if (!menuVeil.Lives())
        {
            menuVeil = MenuVeil();
            StartRoutine(BuildMenuNext(act));
        }
    }

    public void WithSettings(Action<SettingsMenu> act) => WithMenu(act);
    public void ToggleMenu() => WithMenu(static m => m.Toggle());
    public void OpenSound(string id) => WithMenu(m => m.OpenSound(id));

    IEnumerator BuildMenuNext(Action<SettingsMenu> act)
    {
        yield return null;
        try { _ = Menu; }
        finally
        {
            menuVeil.Discard();
            menuVeil = null;
        }
        act(menu);
    }

    SceneObject MenuVeil()
    {
        const int ORDER = 20;
        var canvas = Canvas.Make("MenuVeil", ORDER);
        canvas.Scaling = CanvasScaling.WithScreen;
        Bar(canvas.Object, Vector2.Zero, Vector2.One, Vector2.Zero, new(0.06f, 0.067f, 0.09f, 0.97f));
        var middle = new Vector2(0.5f, 0.5f);
        Bar(canvas.Object, middle, middle, new(240, 4), new(0.15f, 0.18f, 0.22f));
        Bar(canvas.Object, middle, middle, new(96, 4), new(0.45f, 0.95f, 1)).Place = new(-72, 0);
        return canvas.Object;
    }

    static UiObject Bar(SceneObject parent, Vector2 min, Vector2 max, Vector2 size, Color color)
    {
        var bar = new UiObject("bar", parent) { AnchorMin = min, AnchorMax = max, Size = size };
        bar.Add<Image>().Color = color;
        return bar;
    }

    void BuildScreens()
    {
        BeamHint.Create(Object, 0);
        BeamHint.Create(Object, 1);
        SettingsMenu.EnsureEventSystem();
        shop = Under<FactoryShop>(Object);
        shop.Init();
    }

    void BuildHud()
    {
        var board = new UiObject("Hud", Object);
        if (!Soundtrack.Adopt()) Under<Soundtrack>(null);
        Sfx.Create(Object);
        hud = board.Add<Hud>();
        hud.Init();
        ReleaseMenu.Create(Object);
        NetSign.Create(Object);
        VersionTag.Create(Object);
        AchievementToast.Create(Object);
        FrameCounter.Create(Object);
    }
}

namespace Tarnwel;

/// <summary>
/// The developers' window on the game's values, its pages made from the configuration's own annotations.
/// It is also the home of the widgets that all tools share.
/// </summary>
public sealed partial class SettingsMenu : Component
{
    const string HOLD_NAME = "settings";

    /// <summary>The page last looked at in this run; −1 before the first.</summary>
    [Lasting(Because.TOOL)] static int lastSection = -1;

    /// <summary>Whether the window opens by itself in the next world, since a network game's transfer has ended this one's.</summary>
    [Lasting(Because.HANDOVER)] public static bool StaysOpen;

    /// <summary>The backdrop over the whole screen; everything the window shows stands on it.</summary>
    UiObject root;

    /// <summary>The window itself.</summary>
    UiObject winRect;

    /// <summary>The designers that have a page each.</summary>
    UnitForge forge;
    SoundForge sounds;
    EffectForge effects;

    /// <summary>True until the first page since the window opened is built.</summary>
    bool reopened;

    public bool IsOpen { get; private set; }
    public UiObject Window => winRect;
    public static GameConfig Values => GameConfig.I;

    /// <summary>Opens the window, except in the players' game.</summary>
    public void Open()
    {
        if (ReleaseMode.On) return;
        _ = Launched; // its first use copies the values, which must happen before a button in the window's head changes one
        PaintSeed();
        if (lastSection < 0) lastSection = SavedPage;
        sectionIndex = Math.Clamp(lastSection, 0, EffectsPage);
        OpenAtArg();
        reopened = true;
        Halt.PauseForWindow(HOLD_NAME);
        Halt.Hold(HOLD_NAME, Halt.What.Input | Halt.What.Keys);
        IsOpen = Soundtrack.MenuOpen = root.Active = true;
        Rebuild();
        Sfx.Ui("ui_open");
    }

    /// <summary>Closes only the topmost popup while one is open.</summary>
    public void Close()
    {
        if (!IsOpen || DismissPopup() || DismissPanel()) return;
        Leave();
    }

    /// <summary>Closes the window with all that is open above it.</summary>
    public void CloseAll()
    {
        if (!IsOpen) return;
        while (DismissPopup() || DismissPanel()) { }
        Leave();
    }

    /// <summary>Closes the window itself, and saves.</summary>
    void Leave()
    {
        KeepScroll();
        SavePlace();
        Save();
        SetArranging(false);
        sounds.Silence();
        Soundtrack.Duck = false;
        Soundtrack.LeaveMenu();
        forge.Show(false);
        effects.Show(false);
        Halt.EndWindowPause(HOLD_NAME);
        Halt.Release(HOLD_NAME);
        Hide();
        Hint("");
    }

    /// <summary>Opens or closes the window. A question that a tool asks without the window is closed instead.</summary>
    public void Toggle()
    {
        if (IsOpen) Close();
        else if (Asking) DismissPopup();
        else Open();
    }

    void Hide() => IsOpen = Soundtrack.MenuOpen = root.Active = false;

    protected override void OnQuit() => SaveLastEdits();

    void SaveLastEdits()
    {
        SavePlace();
        Save();
        if (arranging) SaveOrder();
    }

    /// <summary>Called when the world ends. The next one has a window of its own.</summary>
    protected override void OnGone()
    {
        SaveLastEdits();
        Font.Rebuilt -= OnFontRebuilt;
        forge?.Drop();
        sounds?.Drop();
        effects?.Drop();
    }
}

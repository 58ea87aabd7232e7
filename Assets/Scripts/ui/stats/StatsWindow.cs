using Session = Tarnwel.GameStats.Session;

namespace Tarnwel;

/// <summary>
/// The list of parties played, a row each. The world stands still while it is open, except in a game over the network.
/// </summary>
[NotSaved("окно статистики: строится из файла статистики")]
public sealed partial class StatsWindow : Component
{
    /// <summary>Name under which the window stops the world's time.</summary>
    const string HOLD = "stats";

    /// <summary>Real seconds between two refreshes.</summary>
    const float REFRESH = 0.5f;

    [Party] public static StatsWindow I;

    readonly List<Row> rows = [];
    SettingsMenu menu;

    /// <summary>Real seconds until the next refresh.</summary>
    float refreshT;

    public static bool IsOpen => I.Lives() && I.Object.Active;

    /// <summary>
    /// Whether F1, the window's key, was pressed with neither Ctrl nor Alt. The game has no keyboard while the pause menu is open
    /// below, so the window looks for it itself.
    /// </summary>
    static bool OwnKeyPressed => GameInput.MenuKeyboard is { Ctrl: false, Alt: false } keys && keys[Key.F1].Down;

    /// <summary>Opens the window by its key, and closes it or goes back by the keys for that.</summary>
    public static void Keys()
    {
        if (IsOpen ? !LauncherMenu.IsOpen && OwnKeyPressed : GameInput.StatsPressed()) Toggle();
        else if (IsOpen && !LauncherMenu.IsOpen && BackPressed) I.StepBack();
    }

    static bool BackPressed => GameInput.MenuEscPressed() || GameInput.MenuBackPressed() || GameInput.MenuStartPressed();

    /// <summary>Closes the report or else the list, and keeps the press from whatever lies below.</summary>
    void StepBack()
    {
        GameInput.EatEscape();
        // On a pad that two players share, the button for going back also walks to the right.
        GameInput.EatPressed(GameInput.Command.Right);
        if (view.Active) CloseReport();
        else Hide();
    }

    public static void Toggle()
    {
        if (IsOpen) I.Hide();
        else if (World.I.Lives()) World.I.WithSettings(Open);
    }

    /// <summary>
    /// Opens the list some time after a boss's death, if the settings want that. It stays closed while the bot plays, which
    /// couldn't close it: the list stops time.
    /// </summary>
    /// <param name="since">Seconds since the death.</param>
    /// <returns>Whether the time for it has come.</returns>
    public static bool OpenAfterBoss(float since)
    {
        var game = GameConfig.I.game;
        if (since < game.statsAfterBossT) return false;
        if (game.statsAfterBoss > 0.5f && World.I.Alive() is { StatsHere: true } && !IsOpen && !Bot.Requested) Toggle();
        return true;
    }

    public static void Open(SettingsMenu menu)
    {
        if (!I.Lives())
        {
            I = Canvas.Make("StatsWindow", ORDER).Object.Add<StatsWindow>();
            I.Build();
        }
        (I.menu, I.Object.Active) = (menu, true);
        I.StopSelecting();
        I.CloseReport();
        I.Refresh();
        I.listWheel.Top();
    }

    void Hide() => Object.Active = false;

    /// <summary>Closes the window if it is open.</summary>
    public static void CloseNow()
    {
        if (IsOpen) I.Hide();
    }

    /// <summary>
    /// Pauses the game. It also holds time, since the pause menu would end the pause if it closed meanwhile.
    /// </summary>
    protected override void OnShow()
    {
        Halt.PauseForWindow(HOLD);
        Halt.Hold(HOLD, Halt.What.Screen);
    }

    protected override void OnHide()
    {
        Halt.EndWindowPause(HOLD);
        Halt.Release(HOLD);
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    protected override void OnFrame()
    {
        listWheel.Tick(Mouse.Current, covered: view.Active && Mouse.Current is { } mouse && view.Contains(mouse.Position));
        viewWheel.Tick(Mouse.Current);
        refreshT -= Time.RealDelta;
        // Expire forgets a first click that waited too long, so both are called: | in place of ||.
        if (armedDelete.Expire() | armedLoad.Expire() || refreshT <= 0) Refresh();
        viewCopyText.Text = CopyGlyph(viewCopiedAt);
    }

    void Refresh()
    {
        refreshT = REFRESH;
        FitScreen();
        var records = GameStats.Sessions;
        chosen.RemoveAll(record => !records.Contains(record) || !Deletable(record));
        PaintHead();
        while (rows.Count < records.Count) rows.Add(MakeRow(rows.Count));
        listContent.Size = new(0, ROW_H * records.Count);
        FitRows(records.Count);
        for (int k = 0; k < rows.Count; k++)
        {
            rows[k].Box.Active = k < records.Count;
            if (k < records.Count) Paint(rows[k], records[k]);
        }
    }

    /// <summary>Whether a party may be deleted: it is neither a favourite nor the one being played.</summary>
    static bool Deletable(Session record) => !record.fav && record != GameStats.Current;
}

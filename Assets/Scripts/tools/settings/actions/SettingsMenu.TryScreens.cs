namespace Tarnwel;

// Buttons that show an achievement's card and the loading screen, and buttons that start a second copy of the game at the size
// of other screens.
public sealed partial class SettingsMenu
{
    const float TRY_ROW_H = 44, TRY_PAD = 24, TRY_GAP = 10;

    static readonly (int W, int H)[] TRY_SCREENS = [(1366, 768), (1280, 800), (1920, 1080), (2560, 1440), (3840, 2160)];

    /// <summary>Adds both rows of buttons, the first one's top at y; returns the y below them.</summary>
    float ScreenTryRow(UiObject parent, float y)
    {
        var row = TryRow(parent, "screentry", y);
        float x = TryButton(row, "Достижение", "\uE373", TRY_PAD, ShowSomeAchievement);
        TryButton(row, "Загрузка", "\uE109", x, LoadScreen.Try);

        row = TryRow(parent, "screencopies", y - TRY_ROW_H);
        x = TRY_PAD;
        foreach (var size in TRY_SCREENS) x = TryButton(row, $"{size.W}×{size.H}", "\uE11D", x, () => LaunchCopy(size));
        return y - 2 * TRY_ROW_H;
    }

    static UiObject TryRow(UiObject parent, string name, float y)
    {
        var row = Panel(parent, name, CLEAR);
        Fill(row, TOP_LEFT, TOP_RIGHT, new(0, y - TRY_ROW_H), new(0, y));
        return row;
    }

    /// <summary>Adds a button; returns the left edge of the next one.</summary>
    static float TryButton(UiObject row, string word, string icon, float x, Action act)
    {
        var button = DialogButton(row, word, icon, TEXT, act);
        At(button, LEFT, LEFT, new(x, 0), button.Size);
        return x + button.Size.X + TRY_GAP;
    }

    static void ShowSomeAchievement()
    {
        if (Achievements.KINDS.Length > 0) AchievementToast.Preview(SharedRandom.Pick(Achievements.KINDS).Id);
    }

    /// <summary>Starts the game a second time, at this size.</summary>
    static void LaunchCopy((int W, int H) size)
    {
        if (!File.Exists(LauncherMenu.ProgramPath)) Log.Warn($"Копия игры: плеера рядом нет — {LauncherMenu.ProgramPath}");
        else LauncherMenu.StartCopy([$"--screen={size.W}x{size.H}"], "Копия игры не запустилась")?.Dispose();
    }
}

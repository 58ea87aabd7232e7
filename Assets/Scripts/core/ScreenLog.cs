namespace Tarnwel;

/// <summary>Logs when a menu opens or closes, the game pauses or goes on, or its window gains or loses the focus.</summary>
public sealed class ScreenLog : Component
{
    static readonly (string Name, string On, string Off, Func<bool> Now)[] ROWS =
    [
        ("конфигуратор",  "открыт",   "закрыт",  () => World.I.Lives() && World.I.MenuOpen),
        ("меню паузы",    "открыто",  "закрыто", () => ReleaseMenu.IsOpen),
        ("запускалка",    "открыта",  "закрыта", () => LauncherMenu.IsOpen),
        ("панель читов",  "показана", "скрыта",  () => CheatBar.Shown),
        ("пауза",         "встала",   "снята",   () => Halt.Paused),
        ("окно в фокусе", "да",       "нет",     () => App.Focused),
    ];

    /// <summary>Index of the row about the window's focus. The first frame doesn't log it: a new window has the focus.</summary>
    const int FOCUS = 5;

    readonly bool[] was = new bool[ROWS.Length];
    bool first = true;

    [OnStart(SceneStart.After)]
    static void Boot()
    {
        if (App.Batch) return;
        var o = new SceneObject("ScreenLog");
        o.Keep();
        o.Add<ScreenLog>();
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < ROWS.Length; i++)
        {
            bool now = ROWS[i].Now();
            bool news = first ? now && i != FOCUS : now != was[i];
            if (news) Log.Info($"Экран: {ROWS[i].Name} — {(now ? ROWS[i].On : ROWS[i].Off)}");
            was[i] = now;
        }
        first = false;
    }
}

namespace Tarnwel;

/// <summary>
/// The difficulty setting: nine bars rise from easy over normal to hard, and a skull rides on them to the chosen level. The menu
/// that shows it calls it when the pointer presses or drags, and paints it every frame.
/// </summary>
public sealed partial class DifficultyPlate
{
    /// <summary>
    /// Number of bars; then, in pixels of the plate's art, the distance from bar to bar, the first one's height, and the height of
    /// their foot above the plate's middle.
    /// </summary>
    const int BARS = 9, STEP = 6, LOW = 2, BASE = -11;

    /// <summary>Pixels between a bar and the skull above it.</summary>
    const int SKULL_GAP = 3;

    /// <summary>Pixels around the skull within which a press still grabs it.</summary>
    const int GRAB_PAD = 3;

    /// <summary>Seconds that the skull glides from level to level.</summary>
    const float MOVE = 0.36f;

    /// <summary>How quickly a dragged skull follows the pointer, as a rate per second.</summary>
    const float DRAG_FOLLOW = 22;

    /// <summary>Numbers of the bars that stand for easy, normal and hard.</summary>
    static readonly int[] MAINS = [0, 4, 8];
    static readonly string[] SOUND = ["menu_diff_easy", "menu_diff_normal", "menu_diff_hard"];
    public static readonly string[] SKULL = ["ui_menu_skull_s", "ui_menu_skull_m", "ui_menu_skull_l"];
    static readonly string[] EYES = [.. SKULL.Select(name => name + "_eyes")];

    /// <summary>Interface units that a pixel of the plate's art takes.</summary>
    public float Unit;

    readonly UiObject host;

    /// <summary>Pixels from the plate's middle to the skull, to the right; NaN before the first painting.</summary>
    float x = float.NaN;

    /// <summary>Place from which the skull glides, and how far it has come, 0 to 1.</summary>
    float from, t = 1;

    /// <summary>Difficulty to which the skull glides, or on which it stands: 0 easy, 1 normal, 2 hard; −1 at first.</summary>
    int target = -1;

    bool drag;

    /// <summary>Place of the pointer that drags the skull, like x. The skull follows it with some delay.</summary>
    float dragTo;

    /// <summary>Middle of the skull and half its size, to tell whether the pointer is on it.</summary>
    Vector2 skullC, skullHalf;

    public bool Dragging => drag;

    /// <param name="skull">Picture to use for the skull; null to make one.</param>
    public DifficultyPlate(UiObject host, float unit, Image skull = null)
    {
        (this.host, Unit) = (host, unit);
        Build(skull);
    }

    /// <summary>Changes the game's difficulty, with a sound: 0 is easy, 1 normal, 2 hard.</summary>
    public static void Set(int level)
    {
        level = Math.Clamp(level, 0, SOUND.Length - 1);
        if (level == ReleaseMode.Difficulty) return;
        ReleaseMode.Difficulty = level;
        Sfx.Ui(SOUND[level]);
    }

    static float BarX(int i) => STEP * i - STEP * (BARS - 1) / 2f;
    static float StopX(int level) => BarX(MAINS[level]);

    /// <summary>Converts a point of the screen to the plate's pixels.</summary>
    Vector2 Local(Vector2 screen) =>
        host.TryLocal(screen, out var at) ? (at - host.Rect.Center) / Math.Max(Unit, 0.0001f) : default;

    public bool OverSkull(Vector2 screen)
    {
        var off = Vector2.Abs(Local(screen) - skullC);
        return off.X <= skullHalf.X + GRAB_PAD && off.Y <= skullHalf.Y + GRAB_PAD;
    }

    /// <summary>Takes hold of the skull if the point is on it; returns whether it is.</summary>
    public bool Grab(Vector2 screen)
    {
        if (!OverSkull(screen)) return false;
        drag = true;
        DragTo(screen);
        return true;
    }

    /// <summary>Lets the dragged skull follow the pointer, no farther than the outer levels.</summary>
    public void DragTo(Vector2 screen) => dragTo = Math.Clamp(Local(screen).X, StopX(0), StopX(2));

    /// <summary>Lets the skull go: it glides to the nearest level.</summary>
    public void Drop()
    {
        if (!drag) return;
        drag = false;
        int level = Nearest(x, best: 0);
        Set(level);
        (from, t, target) = (x, 0, level);
    }

    /// <summary>Chooses the level nearest to the point.</summary>
    public void Pick(Vector2 screen) => Set(Nearest(Local(screen).X, best: 1));

    /// <summary>Returns the level nearest to a place.</summary>
    /// <param name="best">Level that wins if others are no nearer.</param>
    static int Nearest(float at, int best)
    {
        for (int i = 0; i < MAINS.Length; i++)
            if (Math.Abs(StopX(i) - at) < Math.Abs(StopX(best) - at)) best = i;
        return best;
    }

    void Move(float dt, int level)
    {
        if (float.IsNaN(x)) (x, target) = (StopX(level), level);
        if (drag)
        {
            (t, target) = (1, level);
            x += Ease.Approach(DRAG_FOLLOW * dt) * (dragTo - x);
            return;
        }
        if (level != target) (from, t, target) = (x, 0, level);
        if (t >= 1) return;
        // The middle level lies at 0, so StopX(2) is the distance from level to level. Two of them take twice the time.
        float goal = StopX(level), stops = Math.Max(1, Math.Abs(goal - from) / StopX(2));
        t = Math.Min(1, t + dt / (MOVE * stops));
        x = t >= 1 ? goal : from + (goal - from) * Ease.Smooth(t);
    }
}

namespace Tarnwel;

/// <summary>Frames per second in the lower right corner, and a bar for each second that shows its dropped frames.</summary>
[NotSaved("показывает частоту кадров")]
public sealed partial class FrameCounter : Component
{
    /// <summary>Sorting order of the counter's canvas.</summary>
    const int ORDER = 900;

    /// <summary>Font size of the number.</summary>
    const int FONT = 32;

    /// <summary>Pixels from the counter to the screen's edges.</summary>
    const float MARGIN = 8;

    /// <summary>Seconds from one update of the number to the next.</summary>
    const float EVERY = 0.5f;

    /// <summary>Seconds of a frame at 60 per second.</summary>
    const double STEP = 1 / 60.0;

    /// <summary>Delay that counts as a dropped frame, in frames.</summary>
    const double ROUND = 0.8;

    /// <summary>Share of the delay that is left after a frame. The rest leaks away.</summary>
    const double LEAK = 0.98;

    static readonly Color INK = new(0.55f, 0.85f, 0.6f, 0.85f);
    static readonly Vector2 CORNER = new(1, 0);

    /// <summary>The usual numbers as texts, each made when it is first shown.</summary>
    readonly string[] numbers = new string[1000];
    Label label;
    UiGroup group;

    /// <summary>Whether the counter is on the screen. It follows the setting, Shown, in the next frame.</summary>
    bool shown;

    /// <summary>Real times at which the count for the next number, the present second and the last frame began.</summary>
    double from, secFrom, lastFrame;

    /// <summary>Frames by which the game is behind the screen's pace.</summary>
    double debt;

    /// <summary>Frames since the last number, and frames dropped in this second.</summary>
    int frames, secDrops;

    /// <summary>Whether the settings, or a benchmark, want the counter.</summary>
    public static bool Shown => Bench.Asked || GameConfig.I.game.fpsOn >= 0.5f;

    /// <summary>Pixels of the screen below the number's upper edge; 0 while the counter is hidden.</summary>
    public static float Top => Shown ? MARGIN + FONT : 0;

    public static void Create(SceneObject parent)
    {
        if (!App.NoGraphics) Build(parent);
    }

    internal static FrameCounter Build(SceneObject parent)
    {
        var canvas = Canvas.Make("FrameCounter", ORDER, parent);
        (canvas.PixelPerfect, canvas.CatchesPointer) = (true, false);
        var box = InCorner("fps", canvas.Object);
        (box.Place, box.Size) = (new(-MARGIN, MARGIN), new(200, 40));
        var counter = canvas.Object.Add<FrameCounter>();
        counter.group = canvas.Object.Add<UiGroup>();
        var label = counter.label = box.Add<Label>();
        (label.Align, label.Wraps, label.Overflows) = (TextAlign.BottomRight, false, true);
        (label.CatchesPointer, label.Color, label.Enabled) = (false, INK, false);
        Fonts.Dress(label, FONT);
        return counter;
    }

    /// <summary>Shows or hides the counter when its key is pressed.</summary>
    public static void Keys()
    {
        if (GameInput.FrameCounterPressed()) Toggle();
    }

    /// <summary>Switches the setting. A benchmark shows the counter whatever the setting is.</summary>
    public static void Toggle() => GameConfig.I.game.fpsOn = Shown ? 0 : 1;

    static UiObject InCorner(string name, SceneObject parent) =>
        new(name, parent) { AnchorMin = CORNER, AnchorMax = CORNER, Pivot = CORNER };

    protected override void OnFrame() => Count(Time.SinceStart);

    /// <summary>Hides the counter for the picture that goes with a save, and from a tool's menu that reaches into its corner.</summary>
    protected override void OnLate() =>
        group.Alpha = SaveShot.TakingPicture || shown && !ReleaseMode.On && EatClicks.Cover(Area) ? 0 : 1;

    /// <summary>
    /// Shows the counter again: the save before a flight to another biome hid it, but its last number is to stay on the screen
    /// while that biome loads.
    /// </summary>
    protected override void OnGone() => group.Alpha = 1;

    internal void Count(double now)
    {
        if (Shown != shown)
        {
            Switch(now);
            return;
        }
        if (!shown) return;
        frames++;
        debt = Math.Max(0, debt + (now - lastFrame) / Step() - 1);
        lastFrame = now;
        int dropped = (int)(debt + 1 - ROUND);
        secDrops += dropped;
        debt = (debt - dropped) * LEAK;
        if (now - secFrom >= 1)
        {
            AddSecond(secDrops);
            (secFrom, secDrops) = (now, 0);
        }
        if (now - from < EVERY) return;
        Write(Maths.RoundInt((float)(frames / (now - from))));
        (frames, from) = (0, now);
    }

    /// <summary>The part of the screen from the strip's oldest bar to the number, in pixels.</summary>
    Rect Area
    {
        get
        {
            var (number, strip) = (label.Box.ScreenRect(), graph.ScreenRect());
            return Rect.Between(strip.X - BarsShown * (BAR_W + BAR_GAP), number.Y, number.Right, number.Y + FONT);
        }
    }

    /// <summary>
    /// Returns the seconds that a frame may take: as long as the screen shows one, but at least a sixtieth.
    /// </summary>
    static double Step() => Math.Max(STEP, FramePace.Nominal());

    void Switch(double now)
    {
        label.Enabled = shown = !shown;
        ResetGraph();
        if (shown) Write(0);
        secFrom = lastFrame = from = now;
        debt = secDrops = frames = 0;
    }

    void Write(int rate)
    {
        label.Text = rate < numbers.Length ? numbers[rate] ??= $"{rate}" : $"{rate}";
        // The counter stands above the strip that a tool may have along the screen's edge.
        label.Box.Place = new(-MARGIN, MARGIN + BackdropForge.BottomMargin);
        graph.Place = new(-MARGIN - label.PreferredWidth - GRAPH_GAP, GRAPH_Y + BackdropForge.BottomMargin);
    }
}

namespace Tarnwel;

/// <summary>
/// What is written over the game. Players see only the save mark and the restart control; the lines in the upper left corner are
/// for developers. Places are units of the canvas, counted from that corner.
/// </summary>
public sealed partial class Hud : Component
{
    /// <summary>Order among the canvases.</summary>
    const int ORDER = 10;

    /// <summary>Order of the lines that stay visible above the settings window: the day, and the title of a track.</summary>
    const int DAY_OVER_MENU = 21;

    /// <summary>Order of the mark of a failed save: above all else, the loading screen too.</summary>
    const int UNSAVED_ORDER = 1001;

    /// <summary>Margin at the screen's edges.</summary>
    const float MARGIN = 24;

    /// <summary>Width of a line of text.</summary>
    const float LINE_WIDTH = 1240;

    /// <summary>How far down the tree's report is: below the other lines, and while they are hidden.</summary>
    const float TREE_Y = 136, TREE_ALONE_Y = 18;

    /// <summary>Side of the save mark.</summary>
    const float SAVED_ICON = 60;

    /// <summary>Seconds that an announcement and a track's title stay.</summary>
    const float FLASH_SHOW = 3, MUSIC_SHOW = 2.6f;

    /// <summary>Real seconds between two reports about the tree.</summary>
    const float TREE_EVERY = 0.25f;

    /// <summary>Number of times that the save mark blinks.</summary>
    const float SAVED_BLINKS = 3;

    /// <summary>Seconds of one blink of the save mark, of its fading, and of all blinks and the fading together.</summary>
    const float SAVED_BLINK = 0.9f, SAVED_FADE = 2, SAVED_SHOW = SAVED_BLINKS * SAVED_BLINK + SAVED_FADE;

    static readonly Vector2 TOP_LEFT = new(0, 1);
    static readonly Color SHADOW = Color.Black.WithAlpha(0.7f), UNSAVED = new(1, 0.2f, 0.15f);

    Canvas canvas;
    Label flashLbl, musicLbl, treeLbl;
    UiGroup savedRow;
    Image savedImage, unsavedCross;
    Canvas savedCanvas;

    float played;

    /// <summary>
    /// Seconds for which the announcement, the track's title and the save mark still show, and until the tree's next report.
    /// </summary>
    float flashT, musicT, savedT, treeT;

    /// <summary>Seconds for which the mark of a failed save still blinks.</summary>
    float unsavedT;

    /// <summary>
    /// Whether the day and announcements are shown to developers. A track's title and the tree's report appear without this, too.
    /// </summary>
    public static bool Shown => !ReleaseMode.On && (GameConfig.I.game.HudOn || Cheats.Pinned);

    /// <summary>Seconds for which this party has been played.</summary>
    public float Played { get => played; set => played = Math.Max(0, value); }

    public void Init()
    {
        canvas = Object.Add<Canvas>();
        (canvas.Order, canvas.Scaling, canvas.Match) = (ORDER, CanvasScaling.WithScreen, 0.5f);
        BuildDayLine();
        (flashLbl, musicLbl, treeLbl) = (Line(y: 70, size: 26), Line(y: 44, size: 18), Line(TREE_Y, size: 16));
        flashLbl.Color = musicLbl.Color = Color.White.WithAlpha(0);
        var musicCanvas = musicLbl.Object.Add<Canvas>();
        (musicCanvas.OwnOrder, musicCanvas.Order, treeLbl.Enabled) = (true, DAY_OVER_MENU, false);
        BuildSaved();
        BuildRestart();
    }

    /// <summary>Shows the mark that tells that the game has been saved.</summary>
    public void ShowSaved() => savedT = SAVED_SHOW;

    /// <summary>
    /// Lets the mark of a failed save blink. It tells a player who tries to leave why he can't, even if the mark has been there
    /// for long.
    /// </summary>
    public void BlinkUnsaved() => unsavedT = SAVED_BLINKS * SAVED_BLINK;

    /// <summary>Shows developers an announcement for three seconds.</summary>
    public void Flash(string text) => (flashLbl.Text, flashT) = (text, FLASH_SHOW);

    /// <summary>Shows developers the title of a track that starts.</summary>
    public void MusicNote(string text) => (musicLbl.Text, musicT) = (text, MUSIC_SHOW);

    protected override void OnFrame()
    {
        var w = World.I.Alive();
        ShowDayLine(Shown, overSettings: w is { SettingsOpen: true });
        (flashLbl.Enabled, musicLbl.Enabled) = (Shown, !ReleaseMode.On);
        Fade(musicLbl, ref musicT, Time.RealDelta);
        // The frame counter, and achievements that are earned while the game is saved, would cover the mark.
        float covered = Math.Max(FrameCounter.Top, AchievementToast.Top);
        savedImage.Box.Place = new(-MARGIN, MARGIN + covered / canvas.ScaleFactor);
        bool unsaved = ShowUnsaved(w is { SaveFailed: true });
        if (w == null || !w.hero.Lives()) return;
        played += Time.Delta;
        if (dayLbl.Enabled) WriteDayLine(w);
        TreeDebug(w);
        Fade(flashLbl, ref flashT, Time.Delta);
        if (!unsaved) BlinkSaved();
    }

    /// <summary>Counts a line's time down, and fades it out over the last second.</summary>
    static void Fade(Label line, ref float left, float dt)
    {
        left = Math.Max(0, left - dt);
        line.Color = Color.White.WithAlpha(Math.Min(left, 1));
    }

    void TreeDebug(World w)
    {
        treeLbl.Enabled = TreeCore.DebugOn && w.worldTree.Lives();
        if (!treeLbl.Enabled || (treeT -= Time.RealDelta) > 0) return;
        treeT = TREE_EVERY;
        (treeLbl.Box.Place, treeLbl.Text) = (new(MARGIN, -(Shown ? TREE_Y : TREE_ALONE_Y)), w.worldTree.DebugReport());
    }

    void BuildSaved()
    {
        var row = new UiObject("saved", Object);
        row.Stretch();
        savedRow = row.Add<UiGroup>();
        (savedRow.Alpha, savedRow.Interactable, savedRow.CatchesPointer) = (0, false, false);
        var icon = Box("icon", row, new(-MARGIN, MARGIN), new(SAVED_ICON), corner: new(1, 0));
        savedImage = Picture(icon, Color.White, Tex.One("ui_save"));
        savedImage.KeepAspect = true;
        Shade(icon, 2);
        unsavedCross = Picture(Box("cross", icon, size: new(SAVED_ICON), corner: new(0.5f)), UNSAVED,
            IconArt.Get("unsaved", static ink => ink.Line(0.1f, 0.1f, 0.9f, 0.9f, 0.14f).Line(0.1f, 0.9f, 0.9f, 0.1f, 0.14f)));
        (unsavedCross.Enabled, savedCanvas) = (false, row.Add<Canvas>());
        savedCanvas.Order = UNSAVED_ORDER;
    }

    /// <summary>Keeps the save mark on the screen, crossed out, while the last save has failed. Returns whether it has.</summary>
    bool ShowUnsaved(bool failed)
    {
        if (savedCanvas.OwnOrder != failed) savedCanvas.OwnOrder = unsavedCross.Enabled = failed;
        unsavedT = failed ? Math.Max(0, unsavedT - Time.RealDelta) : 0;
        if (!failed) return false;
        (savedImage.Enabled, savedImage.Color, savedT) = (true, Color.White, 0);
        savedRow.Alpha = SaveShot.TakingPicture ? 0 : Blink(unsavedT);
        return true;
    }

    void BlinkSaved()
    {
        savedT = Math.Max(0, savedT - Time.Delta);
        savedImage.Enabled = GameConfig.I.game.SaveIconOn || ReleaseMode.On;
        savedImage.Color = Color.White.WithAlpha(Blink(savedT - SAVED_FADE));
        savedRow.Alpha = SaveShot.TakingPicture ? 0 : Ease.Smooth(savedT / SAVED_FADE);
    }

    /// <summary>Opacity of a mark that blinks for "left" more seconds; 1 when that is over.</summary>
    static float Blink(float left) => left > 0 ? 1 - 0.92f * (0.5f - 0.5f * Maths.Cos(MathF.Tau * left / SAVED_BLINK)) : 1;

    /// <summary>Adds a line of text y units below the screen's upper edge, in this size of type.</summary>
    Label Line(float y, float size) => Text(Box("label", Object, new(MARGIN, -y), new(LINE_WIDTH, 3 * size)), size, Color.White);

    static UiObject Box(string name, SceneObject parent, Vector2 at = default, Vector2 size = default, Vector2? corner = null)
    {
        var anchor = corner ?? TOP_LEFT;
        return new(name, parent) { AnchorMin = anchor, AnchorMax = anchor, Pivot = anchor, Size = size, Place = at };
    }

    static Label Text(UiObject box, float size, Color color, bool shadow = true)
    {
        var text = box.Add<Label>();
        Fonts.Dress(text, size);
        (text.Color, text.Wraps, text.Overflows, text.CatchesPointer) = (color, false, true, false);
        if (shadow) Shade(box, 1);
        return text;
    }

    static Image Picture(UiObject box, Color color, Sprite sprite = null)
    {
        var image = box.Add<Image>();
        (image.Sprite, image.Color, image.CatchesPointer) = (sprite, color, false);
        return image;
    }

    static void Shade(UiObject box, float offset)
    {
        var shadow = box.Add<Shadow>();
        (shadow.Color, shadow.Offset) = (SHADOW, new(offset, -offset));
    }
}

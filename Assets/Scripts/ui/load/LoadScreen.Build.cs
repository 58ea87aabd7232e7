namespace Tarnwel;

public sealed partial class LoadScreen
{
    /// <summary>The screen's order among the canvases.</summary>
    public const int ORDER = 1000;

    /// <summary>Number of notches along the rail, and the pixels of art from one to the next.</summary>
    const int NOTCHES = 6, NOTCH_STEP = 16;

    // The rail, in pixels of art: its width and height, and its lower left corner from the middle of the screen.
    const float TRACK_W = 107, TRACK_X = -TRACK_W / 2, RAIL_Y = -14, RAIL_H = 2;

    /// <summary>Share of the screen's width that the rail may take.</summary>
    const float WIDEST = 0.8f;

    static readonly Color
        RAIL = new(0.15f, 0.18f, 0.22f, 1),
        POST = new(0.24f, 0.28f, 0.33f, 1),
        NOTCH = new(0.10f, 0.12f, 0.15f, 1),
        LIT = new(0.45f, 0.95f, 1, 1),
        GLOW = new(0.45f, 0.95f, 1, 0.16f),
        MARK = new(1, 0.33f, 0.28f, 1);

    UiGroup group;
    UiObject stage;
    Image veil, rail, glow, fill, postL, postR;
    readonly Image[] notches = new Image[NOTCHES];

    /// <summary>The word at the top of the screen that tells a test ground from a game.</summary>
    Label mark;

    /// <summary>Pixels of the screen per pixel of the pictures.</summary>
    float px = 1;

    /// <summary>Whether the mark of a test ground is shown.</summary>
    bool sandboxMarked;

    /// <summary>
    /// Makes everything once. It stays hidden, unless the last world ended in the dark: then a dark veil lifts.
    /// </summary>
    public void Init()
    {
        var canvas = Object.Add<Canvas>();
        (canvas.Order, canvas.PixelPerfect) = (ORDER, true);
        group = Object.Add<UiGroup>();
        group.Interactable = false;

        var cover = new UiObject("veil", Object);
        cover.Stretch();
        veil = cover.Add<Image>();
        veil.Color = VEIL;

        stage = new("stage", Object) { AnchorMin = new(0.5f), AnchorMax = new(0.5f), Size = default };
        glow = NewImage("glow", GLOW);
        rail = NewImage("rail", RAIL);
        fill = NewImage("fill", LIT);
        postL = NewImage("postL", POST);
        postR = NewImage("postR", POST);
        for (int i = 0; i < NOTCHES; i++) notches[i] = NewImage("notch", NOTCH);
        MakeRobot();
        MakeMotes();
        MakeDisk();
        MakeMark();

        Object.Active = false;
        if (darkStart) Lift();
    }

    Image NewImage(string name, Color color)
    {
        var image = new UiObject(name, stage) { AnchorMin = new(0.5f), AnchorMax = new(0.5f), Pivot = default }.Add<Image>();
        (image.Color, image.CatchesPointer) = (color, false);
        return image;
    }

    void MakeMark()
    {
        var top = new Vector2(0.5f, 1);
        mark = new UiObject("mark", Object) { AnchorMin = top, AnchorMax = top, Pivot = top, Size = new(600, 60) }.Add<Label>();
        (mark.Text, mark.Color, mark.Align) = ("ПОЛИГОН", MARK, TextAlign.TopCenter);
        (mark.Wraps, mark.Overflows, mark.CatchesPointer, mark.Enabled) = (false, true, false, false);
    }

    /// <summary>Shows the robot's ride and the mark on the veil, or leaves the veil bare.</summary>
    void ShowRide(bool shown)
    {
        stage.Active = shown;
        mark.Object.Active = shown;
    }

    void ShowMark()
    {
        mark.Enabled = sandboxMarked = World.IsSandbox;
        if (!sandboxMarked) return;
        Fonts.Dress(mark, Maths.RoundInt(px * 20), title: true);
        mark.Box.Place = new(0, -18 * px);
    }

    /// <summary>
    /// Pixels of the screen per pixel of the pictures: as everywhere in the game, or less if the rail doesn't fit.
    /// </summary>
    static float PixelNow =>
        Math.Min(Math.Max(1, ScreenScale.Px(Display.Height)), Math.Max(1, Display.Width * WIDEST / TRACK_W));

    /// <summary>Fits everything but the robot's place to the window's size.</summary>
    void Layout()
    {
        px = PixelNow;
        ShowMark();
        foreach (var part in (Image[])[chassis, body, head])
            if (part.Enabled) part.Box.Size = part.Sprite.Rect.Size * px;
        Put(rail, TRACK_X, RAIL_Y, TRACK_W, RAIL_H);
        Put(postL, TRACK_X - 1, RAIL_Y - 1, 1, 5);
        Put(postR, -TRACK_X, RAIL_Y - 1, 1, 5);
        for (int i = 0; i < NOTCHES; i++) Put(notches[i], TRACK_X + NOTCH_STEP * (i + 1), RAIL_Y - 2, 1, 1);
        SetDisk(saveDisk);
    }

    /// <summary>Places a picture on whole pixels of the art.</summary>
    void Put(Image image, float x, float y, float w, float h)
    {
        image.Box.Place = Maths.Round(x, y) * px;
        image.Box.Size = Maths.Round(w, h) * px;
    }
}

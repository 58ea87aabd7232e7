namespace Tarnwel;

// Keeps the interface over the lift, and inside the part of the screen that belongs to its player.
public partial class AssemblyScreen
{
    /// <summary>Height in the world of the interface's upper edge.</summary>
    protected const float ROOT_TOP = 243;

    /// <summary>Height of the interface in its own units; two of them are one pixel of the world.</summary>
    const float ROOT_H = 720;

    /// <summary>Half the height of a view, in pixels, in which the interface has its usual size.</summary>
    const float ROOT_HALF = 180;
    const int CANVAS_ORDER = 15;

    /// <summary>Share of the screen's height that stays free around the interface.</summary>
    const float FIT_EDGE = 0.04f;

    /// <summary>Opacity below which a picture doesn't count when the size is worked out.</summary>
    const float FIT_SEEN = 0.05f;

    /// <summary>Share of the screen's height above which an image of the interface is a background, and doesn't count either.</summary>
    const float FIT_TALLEST = 0.6f;

    /// <summary>Rate per second at which the interface comes to its new size.</summary>
    const float FIT_RATE = 10;

    static readonly Vector2 TOP = new(0.5f, 1), MIDDLE = new(0.5f, 0.5f);

    /// <summary>Buffers for working out the size.</summary>
    readonly List<SpriteRenderer> fitParts = [];
    readonly List<Image> fitArt = [];
    readonly Vector2[] fitCorners = new Vector2[4];
    Canvas canvas;

    /// <summary>Parent of all widgets, and the part of the screen outside which they are cut off.</summary>
    UiObject root, clip;
    ShapeMask clipMask;

    /// <summary>Whether the player has only half of the screen.</summary>
    bool halved;

    /// <summary>Height in pixels of the view that a touch screen or an upright window needs; 0 for the usual view.</summary>
    float fitH;

    void MakeRoot()
    {
        canvas = Canvas.Make("screen", CANVAS_ORDER, Object);
        canvas.Scaling = CanvasScaling.WithScreen;
        clip = new("half", canvas.Object);
        clip.Add<Image>().CatchesPointer = false;
        clipMask = clip.Add<ShapeMask>();
        clipMask.ShowGraphic = false;
        clip.Stretch();
        root = new("screenUi", clip);
        root.Stretch();
    }

    /// <summary>Fits the interface into the player's part of the screen.</summary>
    void LayHalf(Camera eye)
    {
        Vector2 normal = default;
        float shift = 0;
        int part = Shared && World.I.Lives() && eye.Lives()
            ? World.I.SeatPart(SeatIndex, out normal, out shift) : World.PART_WHOLE;
        halved = part == World.PART_HALF;
        ClipTo(part, normal, shift);
        if (part != World.PART_NONE) Pin(eye);
    }

    /// <summary>Cuts the interface off outside the player's part of the screen.</summary>
    /// <param name="part">A result of <see cref="World.SeatPart"/>.</param>
    /// <param name="normal">Points from the split line into the player's half.</param>
    /// <param name="shift">Pixels from the screen's middle to that line.</param>
    void ClipTo(int part, Vector2 normal, float shift)
    {
        bool any = part != World.PART_NONE;
        if (clip.Active != any) clip.Active = any;
        if (!any) return;
        if (part == World.PART_WHOLE)
        {
            if (clip.AnchorMin != Vector2.Zero || clip.LocalAngle != 0)
            {
                (clip.Pivot, clip.LocalAngle) = (MIDDLE, 0);
                clip.Stretch();
            }
            return;
        }
        float unit = Math.Max(canvas.ScaleFactor, 0.01f), side = 2 * Display.Size.Length() / unit;
        (clip.AnchorMin, clip.AnchorMax, clip.Pivot) = (MIDDLE, MIDDLE, new(0, 0.5f));
        clip.Size = new(side, side);
        clip.Place = normal * shift / unit;
        clip.LocalAngle = Maths.Atan2(normal.Y, normal.X) * Maths.TO_DEGREES;
    }

    /// <summary>Keeps the interface over the lift, so that it moves and grows with the picture.</summary>
    void Pin(Camera eye)
    {
        if (root.Angle != 0) root.Angle = 0;
        if (!eye.Lives())
        {
            (root.Pivot, root.Scale) = (MIDDLE, Vector2.One);
            root.Stretch();
            return;
        }
        float scale = ROOT_HALF / Math.Max(1, eye.HalfHeight), unit = Math.Max(canvas.ScaleFactor, 0.01f);
        (root.AnchorMin, root.AnchorMax, root.Pivot) = (TOP, TOP, TOP);
        root.Size = new(Display.Width / unit / scale, ROOT_H);
        if (root.Scale != new Vector2(scale)) root.Scale = new(scale);
        var at = eye.ToScreen(new(LiftX, ROOT_TOP));
        var pin = new Vector2(at.X, at.Y);
        if (Vector2.DistanceSquared(root.Position, pin) > 0.0001f) root.Position = pin;
    }

    /// <summary>
    /// On a small screen with touch, brings the view as near as possible with all parts still in it. In any other upright window,
    /// only widens the view until they are.
    /// </summary>
    void FitView(Camera eye)
    {
        var world = World.I;
        if (!world.Lives()) return;
        bool nears = TouchPad.Mobile && GameConfig.I.mobile.touchFactoryZoom >= 0.5f;
        if (!eye.Lives() || Shared || !nears && Display.Width >= Display.Height)
        {
            if (fitH > 0) world.ScreenFit(fitH = 0, SeatIndex);
            return;
        }
        float w = Display.Width, h = Display.Height, edge = FIT_EDGE * h;
        var reach = Vector2.Max(Reach(eye, h), Vector2.One);
        float spare = Math.Min((h / 2 - edge) / reach.Y, (w / 2 - edge) / reach.X);
        if (spare <= 0 || !float.IsFinite(spare)) return;
        float wanted = Math.Max(2 * eye.HalfHeight / spare, nears ? 0 : 2 * ROOT_HALF);
        fitH = fitH <= 1 ? wanted : Maths.Lerp(fitH, wanted, Ease.Approach(FIT_RATE * RealClock.Dt));
        world.ScreenFit(fitH, SeatIndex);
    }

    /// <summary>
    /// How far the widgets, and the objects on the lift, reach from the picture's middle, in pixels. That is the middle which the
    /// picture has once the view stands over the lift: it may still be on its way there.
    /// </summary>
    Vector2 Reach(Camera eye, float screenHeight)
    {
        var middle = OnScreen(eye, new(LiftX, eye.Object.Position.Y));
        var reach = Vector2.Zero;
        void See(Vector2 at) => reach = Vector2.Max(reach, Vector2.Abs(at - middle));

        privates.Clear();
        Privates(privates);
        foreach (var one in privates)
        {
            fitParts.Clear();
            one.GetAll(fitParts);
            foreach (var part in fitParts)
            {
                if (!part.Enabled || !part.Object.ActiveInTree || !part.Sprite.Lives() || part.Color.A < FIT_SEEN) continue;
                See(OnScreen(eye, part.Bounds.Min));
                See(OnScreen(eye, part.Bounds.Max));
            }
        }
        fitArt.Clear();
        root.GetAll(fitArt);
        foreach (var art in fitArt)
        {
            if (!art.Enabled || !art.Object.ActiveInTree || !art.Sprite.Lives() || art.Color.A < FIT_SEEN) continue;
            art.Box.Corners(fitCorners);
            if (fitCorners[2].Y - fitCorners[0].Y > FIT_TALLEST * screenHeight) continue;
            See(fitCorners[0]);
            See(fitCorners[2]);
        }
        return reach;
    }

    static Vector2 OnScreen(Camera eye, Vector2 world)
    {
        var at = eye.ToScreen(world);
        return new(at.X, at.Y);
    }
}

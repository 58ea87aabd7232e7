namespace Tarnwel;

/// <summary>
/// A cheat for developers: two small windows in the screen's lower corners that show the gunners' posts at both ends
/// of the base. They can be dragged, and stay where they were left.
/// </summary>
public sealed partial class WallCams(World w)
{
    /// <summary>Sorting order of the windows among the screen's other overlays.</summary>
    const int WATCH_ORDER = 12;

    /// <summary>Width in pixels of the frame around a window's picture.</summary>
    const int WATCH_BORDER = 2;

    /// <summary>Seconds after which a window's view still has 41% of its way to its post to go.</summary>
    const float WATCH_GLIDE = 0.9f;

    /// <summary>Pixels of the picture for each pixel of the screen, across and up.</summary>
    const int WATCH_SUPER = 2;

    // The left window first. Views 0 and 1 are the players' own.
    public readonly World.CamView[] watch = [new(2), new(3)];
    readonly CamPicture[] watchRt = [new(WatchKey(0), Filtering.Smooth), new(WatchKey(1), Filtering.Smooth)];
    readonly UiObject[] watchBox = new UiObject[2];
    readonly RawImage[] watchPic = new RawImage[2];

    /// <summary>Speeds at which the views glide.</summary>
    readonly float[] watchV = new float[2];

    readonly List<(float x, float half)> watchSpans = [];

    Canvas watchCanvas;

    /// <summary>True while OnBeginWatch and OnEndWatch are called for every camera.</summary>
    bool watchHooks;

    Camera Main => w.views[0].Cam;

    bool WatchWanted =>
        Cheats.WallCams && !ReleaseMode.On && Main.Lives() && !World.FirstAloft && !LayoutScreen.Holds && !App.NoGraphics;

    /// <summary>The middle and half the width of the ground that each window shows; null while they are closed.</summary>
    public IReadOnlyList<(float x, float half)> WatchSpans()
    {
        if (!watchCanvas.Lives()) return null;
        watchSpans.Clear();
        foreach (var view in watch)
            if (view.Cam.Lives()) watchSpans.Add((view.Cam.Object.Position.X, view.Cam.HalfWidth));
        return watchSpans;
    }

    /// <summary>Opens or closes the windows as the cheat asks for it, and lets their views follow the posts.</summary>
    public void TickWatch()
    {
        if (!WatchWanted)
        {
            if (watchCanvas.Lives()) CloseWatch();
            return;
        }
        if (!watchCanvas.Lives()) OpenWatch();
        LayWatch();
        DragWatch();
        for (int i = 0; i < 2; i++) FollowPost(i);
    }

    void FollowPost(int i)
    {
        var view = watch[i];
        float halfHeight = World.HalfHeightAt(World.BaseZoom), halfWidth = halfHeight * World.PLAIN_ASPECT;
        float post = w.ClampViewX(w.GunnerPost(i == 0 ? -1 : 1), halfWidth);
        view.camX = float.IsNaN(view.camX) ? post : Maths.Damp(view.camX, post, ref watchV[i], WATCH_GLIDE, Time.RealDelta);
        (view.camBaseY, view.lift, view.camZoom) = (World.CAMERA_Y, 0, World.BaseZoom);
        view.Cam.HalfHeight = halfHeight;
        view.Cam.ClearColor = Main.ClearColor;
        view.Cam.Mask = OrbitView.GroundMask(Main) & ~(1 << World.ViewOnlyLayer(0) | 1 << World.ViewOnlyLayer(1));
        World.PutCamera(view.Cam, view.camX, World.CAMERA_Y);
    }

    void OpenWatch()
    {
        for (int i = 0; i < 2; i++)
        {
            var eye = watch[i].Cam = new SceneObject(i == 0 ? "WallCam L" : "WallCam R", w.Object).Add<Camera>();
            eye.CopyFrom(Main);
            eye.Depth = Main.Depth - 2 - i;
            (watch[i].camX, watch[i].camZoom, watchV[i]) = (float.NaN, World.BaseZoom, 0);
            Painter.I?.Watch.Add(eye);
        }
        BuildWatchCanvas();
        for (int i = 0; i < 2; i++) watchAt[i] = LoadWatchAt(i);
        if (watchHooks) return;
        watchHooks = true;
        Camera.Before += OnBeginWatch;
        Camera.After += OnEndWatch;
    }

    void BuildWatchCanvas()
    {
        watchCanvas = Canvas.Make("WallCams", WATCH_ORDER, w.Object);
        for (int i = 0; i < 2; i++)
        {
            var box = watchBox[i] = new UiObject(i == 0 ? "left" : "right", watchCanvas.Object);
            box.AnchorMin = box.AnchorMax = box.Pivot = default;
            box.Add<Image>().Color = LoadScreen.VEIL;
            var picture = new UiObject("view", box);
            picture.Stretch(WATCH_BORDER);
            watchPic[i] = picture.Add<RawImage>();
            watchPic[i].Material = Assets.Load<Material>("Materials/UiOpaque");
        }
    }

    /// <summary>Puts the windows in their places, in the size that the screen and the setting ask for.</summary>
    void LayWatch()
    {
        var size = WatchSize();
        int width = PictureSide(size.X), height = PictureSide(size.Y);
        for (int i = 0; i < 2; i++)
        {
            watchAt[i] = ClampWatch(watchAt[i].X, watchAt[i].Y, size.X, size.Y);
            (watchBox[i].Size, watchBox[i].Place) = (size, watchAt[i]);
            watchRt[i].Fit(watch[i].Cam, watchPic[i], width, height);
        }
    }

    static int PictureSide(float side) => Math.Max(Maths.RoundInt((side - 2 * WATCH_BORDER) * WATCH_SUPER), 1);

    public void CloseWatch()
    {
        if (watchHooks)
        {
            Camera.Before -= OnBeginWatch;
            Camera.After -= OnEndWatch;
            watchHooks = false;
        }
        DropWatch();
        Painter.I?.Watch.Clear();
        for (int i = 0; i < 2; i++)
        {
            var eye = watch[i].Cam;
            watch[i] = new(2 + i);
            watchRt[i].Drop(eye);
            if (eye.Lives()) eye.Object.Discard();
        }
        if (watchCanvas.Lives()) watchCanvas.Object.Discard();
        watchCanvas = null;
    }

    int WatchOf(Camera camera) => camera == watch[0].Cam ? 0 : camera == watch[1].Cam ? 1 : -1;

    void OnBeginWatch(Camera camera)
    {
        if (WatchOf(camera) is >= 0 and var i) w.PlaceView(2 + i);
    }

    void OnEndWatch(Camera camera)
    {
        if (WatchOf(camera) >= 0) w.PlaceView(0);
    }
}

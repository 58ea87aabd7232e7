/*
 * Shows two corner windows, each with its own camera that draws into a texture, which a picture on
 * a shared canvas displays. TickWatch drives it all: it opens the windows when they are wanted,
 * then lays them out, handles dragging and moves the cameras, and it closes them once they are no
 * longer wanted. Around each window camera's drawing, handlers of the camera events call PlaceFor,
 * which moves the one sky and weather in front of that camera and then back to the first view.
 * CloseWatch releases the hooks, textures, cameras and canvas.
 */
namespace Tarnwel;

/// <summary>
/// A cheat for developers: two small windows in the screen's lower corners that show the gunners' posts at both ends
/// of the base. They can be dragged, and stay where they were left.
/// </summary>
public partial class World
{
    const int WATCH_ORDER = 12;
    const int WATCH_BORDER = 2;
    const float WATCH_GLIDE = 0.9f;

    /// <summary>The pictures are finer than their windows.</summary>
    const int WATCH_SUPER = 2;

    // The left window first.
    readonly CamView[] watch = [new(2), new(3)];
    readonly RenderTexture[] watchRt = new RenderTexture[2];
    readonly UiObject[] watchBox = new UiObject[2];
    readonly RawImage[] watchPic = new RawImage[2];
    /// <summary>
    /// Speed of each camera's glide, which Damp carries from one call to the next; OpenWatch sets
    /// it back to 0.
    /// </summary>
    readonly float[] watchV = new float[2];

    Canvas watchCanvas;
    bool watchHooks;

    /// <summary>
    /// The first view's camera must exist, because OpenWatch and FollowPost copy from it.
    /// </summary>
    bool WatchWanted =>
        Cheats.WallCams && !ReleaseMode.On && views[0].Cam.Lives() && !FirstAloft && !LayoutScreen.Holds && !App.NoGraphics;

    internal void TickWatch()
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
        var (view, main) = (watch[i], views[0].Cam);
        // Half the height and width shown: at a BaseZoom of 4 that is 360 / 4 = 90 and 90 × 16/9 =
        // 160.
        float half = HalfHeightAt(BaseZoom), wide = half * PLAIN_ASPECT;
        float post = Math.Clamp(GunnerPost(i == 0 ? -1 : 1), -ViewSpan(-1, wide), ViewSpan(1, wide));
        // NaN marks a window that has just opened: its camera starts at the post, and only later
        // moves glide.
        view.camX = float.IsNaN(view.camX) ? post : Maths.Damp(view.camX, post, ref watchV[i], WATCH_GLIDE, Time.RealDelta);
        (view.camBaseY, view.lift, view.camZoom) = (CAMERA_Y, 0, BaseZoom);
        view.Cam.HalfHeight = half;
        view.Cam.ClearColor = main.ClearColor;
        // Layers meant for one player's view alone are left out here.
        view.Cam.Mask = OrbitView.GroundMask(main) & ~(1 << FIRST_ONLY | 1 << SECOND_ONLY);
        PutCamera(view.Cam, view.camX, CAMERA_Y);
    }

    void OpenWatch()
    {
        var main = views[0].Cam;
        for (int i = 0; i < 2; i++)
        {
            var eye = watch[i].Cam = new SceneObject(i == 0 ? "WallCam L" : "WallCam R", Object).Add<Camera>();
            eye.CopyFrom(main);
            eye.Depth = main.Depth - 2 - i;
            (watch[i].camX, watch[i].camZoom, watchV[i]) = (float.NaN, BaseZoom, 0);
            Painter.I?.Watch.Add(eye);
        }
        BuildWatchCanvas();
        for (int i = 0; i < 2; i++) watchAt[i] = LoadWatchAt(i);
        // The canvas can be gone while the handlers are still attached; attaching them again would
        // run each one twice.
        if (watchHooks) return;
        watchHooks = true;
        Camera.Before += OnBeginWatch;
        Camera.After += OnEndWatch;
    }

    void BuildWatchCanvas()
    {
        watchCanvas = Canvas.Make("WallCams", WATCH_ORDER, Object);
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

    /// <summary>The screen and the setting may change at any time.</summary>
    void LayWatch()
    {
        var size = WatchSize();
        int width = PictureSide(size.X), height = PictureSide(size.Y);
        for (int i = 0; i < 2; i++)
        {
            watchAt[i] = ClampWatch(watchAt[i].X, watchAt[i].Y, size.X, size.Y);
            (watchBox[i].Size, watchBox[i].Place) = (size, watchAt[i]);
            // A texture is made anew only when its size no longer fits, and then both the camera
            // and the picture must get the new one.
            if (PictureFits(watchRt[i], width, height)) continue;
            DropPicture(watch[i].Cam, ref watchRt[i]);
            watchRt[i] = MakePicture(WatchKey(i), width, height, Filtering.Smooth);
            watch[i].Cam.Target = watchRt[i];
            watchPic[i].Texture = watchRt[i];
        }
    }

    /// <summary>
    /// A side of 324 gives (324 - 2 × 2) × 2 = 640; the result is at least 1.
    /// </summary>
    static int PictureSide(float side) => Math.Max(Maths.RoundInt((side - 2 * WATCH_BORDER) * WATCH_SUPER), 1);

    void CloseWatch()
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
            // Keeps hold of the camera, since the fresh view that replaces this one no longer
            // refers to it.
            var eye = watch[i].Cam;
            watch[i] = new(2 + i);
            DropPicture(eye, ref watchRt[i]);
            if (eye.Lives()) eye.Object.Discard();
        }
        if (watchCanvas.Lives()) watchCanvas.Object.Discard();
        watchCanvas = null;
    }

    int WatchOf(Camera camera) => camera == watch[0].Cam ? 0 : camera == watch[1].Cam ? 1 : -1;

    void OnBeginWatch(Camera camera)
    {
        // Windows 0 and 1 are views 2 and 3 for PlaceFor, which sets vi back to 0 itself.
        if (WatchOf(camera) is >= 0 and var i) PlaceFor(2 + i);
    }

    void OnEndWatch(Camera camera)
    {
        if (WatchOf(camera) >= 0) PlaceFor(0);
    }
}

namespace Tarnwel;

// The cameras: one view for each seat, and the small watch windows.
public partial class World
{
    /// <summary>Height in pixels of a view's middle above the ground, with the usual zoom and no lift.</summary>
    public const float CAMERA_Y = 63;

    /// <summary>Size in pixels of the screen that the game is made for.</summary>
    public const float SCREEN_W = 1280, SCREEN_H = 720;
    const float HALF_SCREEN = SCREEN_H / 2;
    const float CAMERA_Z = -10;

    /// <summary>Width by height, 16:9, of the watch windows, and of a view whose camera doesn't exist yet.</summary>
    internal const float PLAIN_ASPECT = 1.7777778f;

    /// <summary>Pixels that the land's planes are wider than the view.</summary>
    const float VIEW_PAD = 64;

    /// <summary>What the first view follows; null for the walker.</summary>
    [Party] public static ICamTarget CamTarget;

    public readonly CamView[] views = [new(0), new(1)];

    WallCams WallCams => field ??= new(this);

    internal void TickWatch() => WallCams.TickWatch();

    /// <summary>
    /// The middle and half the width of the ground that each of the developers' small windows shows; null while they are closed.
    /// </summary>
    public IReadOnlyList<(float x, float half)> WatchSpans() => WallCams.WatchSpans();

    /// <summary>Index of the view on which all view code works. Code that changes it must set it back to 0.</summary>
    public int vi;

    /// <summary>The current view.</summary>
    public CamView V => vi < 2 ? views[vi] : WallCams.watch[vi - 2];

    /// <summary>Two while a second player's view exists.</summary>
    public int Views => views[1].Cam.Lives() ? 2 : 1;

    public Camera cam => V.Cam;
    public float camX { get => V.camX; set => V.camX = value; }

    /// <summary>Pixels of a screen 720 pixels high for each pixel of the world: a larger zoom shows less.</summary>
    public float camZoom { get => V.camZoom; set => V.camZoom = value; }

    /// <summary>Size in the world of a pixel on a screen of 1280 × 720. Nothing reads it.</summary>
    public float ScreenPixel => 1 / V.camZoom;

    /// <summary>The cameras' settings, unlike cam.</summary>
    public static GameConfig.CameraCfg Cam => GameConfig.I.camera;

    /// <summary>Zoom while the walker stands still. With CleanPixel a world pixel is exactly 4 screen pixels wide, on 4K 8.</summary>
    public static float BaseZoom => Cheats.CleanPixel
        ? (Display.Height >= 2160 ? 5760f : 2880f) / Math.Max(Display.Height, 1)
        : Math.Max(Cam.baseZoom, GameConfig.CameraCfg.LEAST_ZOOM);

    /// <summary>
    /// The view by which sky and weather go: the current one. In place of the first, a guest's computer takes his own, since it
    /// never shows the host's.
    /// </summary>
    CamView Eye => vi == 0 ? ShownView(OwnSeat) : V;

    /// <summary>Camera of the view by which sky and weather go; null until it is built.</summary>
    public Camera ViewCam => Eye.Cam;

    /// <summary>World x of the view by which sky and weather go, without its shaking.</summary>
    public float CameraX => Eye.camX;

    /// <summary>Like CameraX, but as the camera is drawn, shaking included; 0 without a camera.</summary>
    public float ViewX => Eye.Cam.Lives() ? Eye.Cam.Object.Position.X : 0;

    /// <summary>Half the width in pixels of the ground that ViewCam shows.</summary>
    public float ViewHalf => Eye.Cam.Lives() ? Eye.Cam.HalfWidth : SCREEN_W / 2;

    /// <summary>Width that the land's planes have to cover: at least that of the view at full speed, when it is widest.</summary>
    public float ViewW
    {
        get
        {
            var eye = Eye.Cam;
            bool seen = eye.Lives();
            float aspect = seen ? eye.Aspect : PLAIN_ASPECT;
            float widest = SCREEN_H / (BaseZoom / Cam.wideFactor) * aspect * Math.Max(ZoomCore.Current, 0.25f);
            return seen ? Math.Max(2 * eye.HalfWidth + VIEW_PAD, widest) : widest;
        }
    }

    /// <summary>How far the first player's machine, or he on foot, zooms the view out: 1 is the usual view, above 1 more is seen.</summary>
    public float ExtraZoomOut => ZoomCore.Mode;

    /// <summary>Factor by which the current view shows more than usual; unlike camZoom, a larger one shows more.</summary>
    float ViewZoom => (vi == 0 || ZoomCore.IsManual ? ZoomCore.Base : V.ownZoom > 0 ? V.ownZoom : 1) * ViewScale;

    /// <summary>How far the player of the current view zooms it out by a setting: above 1 more is seen.</summary>
    float ViewScale => ZoomCore.ScaleOf(vi);

    /// <summary>The current view's walker.</summary>
    public Protagonist Me => vi != 0 ? Seat.Second.Hero : Protagonist.Alive() ?? hero;

    /// <summary>Like Me, but null while a test stand has taken the first player's walker away.</summary>
    Protagonist Followed => vi != 0 ? Seat.Second.Hero : Protagonist;
    ICamTarget Target => vi != 0 ? V.target : CamTarget;

    /// <summary>World x at which the current view would be if there were no other one.</summary>
    float OwnX => Views > 1 ? V.soloX : V.camX;

    /// <summary>True while the player of the current view has a factory screen open.</summary>
    bool ViewScreen => InScreen && ScreenSeat == vi;

    /// <summary>True while a developer's tool holds the current view.</summary>
    bool HandCam => V.handAt.HasValue && (Cheats.Inspect || vi == 0 && ToolWorld);

    /// <summary>Half the height in pixels of the part of the world that a view shows at a zoom (see camZoom).</summary>
    internal static float HalfHeightAt(float zoom) => HALF_SCREEN / Math.Max(zoom, 0.01f);

    /// <summary>Makes the first camera. The second player's camera is a copy of it.</summary>
    internal void BuildCamera()
    {
        var o = new SceneObject("Camera", Object) { Tag = "MainCamera", Position = new(0, CAMERA_Y), Z = CAMERA_Z };
        var camera = V.Cam = o.Add<Camera>();
        o.Add<AudioListener>();
        camera.HalfHeight = HALF_SCREEN / V.camZoom;
        camera.ClearColor = Color.Black;
        (camera.Near, camera.Far) = (0.1f, 100);
        if (Painter.I != null) Painter.I.Eye = camera;
        HookViews();
    }

    /// <summary>Frees textures, and stops listening to the cameras' events, which outlive the scene.</summary>
    internal void EndViews()
    {
        UnhookViews();
        WallCams.CloseWatch();
        cut.DropCut(views[0].Cam);
        SosGlow.Free();
    }
}

namespace Tarnwel;

/// <summary>The cameras: one view for each seat, and the small watch windows.</summary>
public partial class World
{
    public const float CAMERA_Y = 63;
    public const float SCREEN_W = 1280, SCREEN_H = 720;
    const float VIEW_PAD = 64;

    /// <summary>What the first view follows; none for the walker.</summary>
    [Party] public static ICamTarget CamTarget;

    /// <summary>How far the first view is raised above the ground, and the height whose sky it shows.</summary>
    [Party] public static float CamLift, SkyLift;

    public readonly CamView[] views = [new(0), new(1)];
    readonly CamView[] watch = [new(2), new(3)];

    /// <summary>The view that all view code works on; whoever changes it puts 0 back.</summary>
    public int vi;

    public CamView V => vi < 2 ? views[vi] : watch[vi - 2];

    /// <summary>Two while a second player's view exists.</summary>
    public int Views => views[1].Cam.Lives() ? 2 : 1;

    public Camera cam => V.Cam;
    public Camera ViewCam => V.Cam;
    public float camX { get => V.camX; set => V.camX = value; }
    public float camZoom => V.camZoom;
    public float CameraX => V.camX;

    /// <summary>The size of one screen pixel in the world.</summary>
    public float ScreenPixel => 1 / V.camZoom;

    public static GameConfig.CameraCfg Cam => GameConfig.I.camera;

    /// <summary>The zoom on the walker at rest; the clean one makes a unit exactly 4 or 8 pixels.</summary>
    public static float BaseZoom =>
        !Cheats.CleanPixel ? Cam.baseZoom : (Display.Height >= 2160 ? 5760f : 2880f) / Math.Max(Display.Height, 1);

    public float ViewX => V.Cam.Lives() ? V.Cam.Object.Position.X : 0;
    public float ViewHalf => V.Cam.Lives() ? V.Cam.HalfHeight * V.Cam.Aspect : SCREEN_W / 2;
    [Unbuilt] public float ViewW => SCREEN_W;
    public float ExtraZoomOut => ZoomCore.Mode;
}

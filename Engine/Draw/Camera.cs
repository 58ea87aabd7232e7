namespace Tarnwel.Engine;

/// <summary>An orthographic view along +z. Cameras draw one after another, by depth.</summary>
public sealed class Camera : Component
{
    /// <summary>Half the height of the view, in units.</summary>
    public float HalfHeight { get; set; } = 360;

    /// <summary>Width by height; that of the target until it is set. NaN gives it back.</summary>
    public float Aspect { get; set; }
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);
    public int Mask { get; set; } = -1;
    public float Depth { get; set; }
    public RenderTexture? Target { get; set; }
    public Color ClearColor { get; set; } = Color.Black;
    public bool Clears { get; set; } = true;
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 400;
    public bool PostEffects { get; set; }

    public int PixelWidth => Target?.Width ?? Display.Width;
    public int PixelHeight => Target?.Height ?? Display.Height;

    /// <summary>The enabled camera tagged "MainCamera".</summary>
    public static Camera? Main => null;
    public static int ActiveCount => 0;

    /// <summary>Around the rendering of all cameras, and of each.</summary>
    public static event Action? BeforeAll;
    public static event Action? AfterAll;
    public static event Action<Camera>? Before;
    public static event Action<Camera>? After;

    public Vector2 ToWorld(Vector2 screen) => screen;

    /// <summary>Screen pixels from the lower left, and the distance along the view.</summary>
    public Vector3 ToScreen(Vector2 world, float z = 0) => new(world, z);

    public void CopyFrom(Camera other) { }

    /// <summary>Draws one frame into its target now, enabled or not; false when that can't be done.</summary>
    public bool Render() => false;
}

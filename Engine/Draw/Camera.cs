namespace Tarnwel.Engine;

/// <summary>An orthographic view along +z. Cameras draw one after another, by depth.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> active = [];

    /// <summary>The cameras that draw in this frame, in their order.</summary>
    static readonly List<Camera> turn = [];
    static readonly Comparison<Camera> inTurn = (a, b) => a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.id.CompareTo(b.id);

    float aspect = float.NaN;

    /// <summary>Half the height of the view, in units.</summary>
    public float HalfHeight { get; set; } = 360;

    /// <summary>
    /// Width of the view divided by its height. Follows the target's shape until it is set; setting NaN lets it follow again.
    /// </summary>
    public float Aspect
    {
        get => float.IsNaN(aspect) ? Viewport.W * PixelWidth / Math.Max(Viewport.H * PixelHeight, 1) : aspect;
        set => aspect = value;
    }

    /// <summary>Half the width of the view, in units.</summary>
    public float HalfWidth => HalfHeight * Aspect;

    /// <summary>The part of the target that the camera fills, 0..1 from the lower left.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>
    /// The part of its picture that will be seen, 0..1 from the lower left. The rest may stay empty, which spares drawing it.
    /// </summary>
    public Rect SeenPart { get; set; } = new(0, 0, 1, 1);

    /// <summary>One bit for each object layer that the camera sees; lights and masks on the others don't act.</summary>
    public int Mask { get; set; } = -1;

    /// <summary>Cameras with lower numbers draw first.</summary>
    public float Depth { get; set; }

    /// <summary>What the camera draws into; null for the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>The colour with which the camera fills its viewport before it draws, and whether it does so.</summary>
    public Color ClearColor { get; set; } = Color.Black;
    public bool Clears { get; set; } = true;

    /// <summary>The least and the greatest distance in front of the camera at which things are seen.</summary>
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 400;

    /// <summary>
    /// True if only the opacity of its picture matters, as in a mask. Sprites may then have any colour, which is cheaper to draw.
    /// </summary>
    public bool ShapesOnly { get; set; }

    public int PixelWidth => Target.Alive()?.Width ?? Display.Width;
    public int PixelHeight => Target.Alive()?.Height ?? Display.Height;

    /// <summary>The enabled camera tagged "MainCamera"; null if there is none.</summary>
    public static Camera? Main => active.Find(c => c.Object.Tag == "MainCamera");
    public static int ActiveCount => active.Count;

    /// <summary>
    /// Raised before and after all cameras draw, and before and after each of them; never without a window. What a listener
    /// changes counts at once.
    /// </summary>
    public static event Action? BeforeAll;
    public static event Action? AfterAll;
    public static event Action<Camera>? Before;
    public static event Action<Camera>? After;

    internal override void Shown() => active.Add(this);
    internal override void Hidden() => active.Remove(this);

    /// <summary>Converts a point of the screen, in pixels from the lower left, to the world.</summary>
    public Vector2 ToWorld(Vector2 screen)
    {
        ref readonly var at = ref Object.World;
        var (right, up) = Axes();
        double x = ((screen.X / PixelWidth - Viewport.X) / Viewport.W * 2 - 1) * HalfHeight * Aspect;
        double y = ((screen.Y / PixelHeight - Viewport.Y) / Viewport.H * 2 - 1) * HalfHeight;
        return new((float)(at.X + x * right.X + y * up.X), (float)(at.Y + x * right.Y + y * up.Y));
    }

    /// <summary>
    /// Converts a point of the world to screen pixels from the lower left. Z is the distance from the camera, negative behind it.
    /// </summary>
    public Vector3 ToScreen(Vector2 world, float z = 0)
    {
        ref readonly var at = ref Object.World;
        var (right, up) = Axes();
        double dx = world.X - at.X, dy = world.Y - at.Y;
        double x = (dx * right.X + dy * right.Y) / (HalfHeight * Aspect), y = (dx * up.X + dy * up.Y) / HalfHeight;
        return new(
            (float)((x + 1) / 2 * Viewport.W + Viewport.X) * PixelWidth,
            (float)((y + 1) / 2 * Viewport.H + Viewport.Y) * PixelHeight,
            z - at.Z);
    }

    /// <summary>
    /// Directions in the world that lead to the right and up in the picture. The object's scale doesn't matter.
    /// </summary>
    internal (Vector2 Right, Vector2 Up) Axes()
    {
        float angle = Object.Angle;
        if (angle == 0) return (Vector2.UnitX, Vector2.UnitY);
        float sin = Maths.Sin(angle * Maths.TO_RADIANS), cos = Maths.Cos(angle * Maths.TO_RADIANS);
        return (new(cos, sin), new(-sin, cos));
    }

    /// <summary>Copies another camera's settings, except its place, <see cref="SeenPart"/> and <see cref="ShapesOnly"/>.</summary>
    public void CopyFrom(Camera other)
    {
        (HalfHeight, aspect, Viewport, Mask) = (other.HalfHeight, other.aspect, other.Viewport, other.Mask);
        (Target, ClearColor, Clears) = (other.Target, other.ClearColor, other.Clears);
        (Depth, Near, Far) = (other.Depth, other.Near, other.Far);
    }

    /// <summary>Draws one frame into its target now, enabled or not; returns false if that can't be done.</summary>
    public bool Render()
    {
        if (!Gl.Ready || gone || Target is { gone: true }) return false;
        var (where, view) = (Gl.Where, View.Now);
        Draw();
        Gl.GoBack(where);
        View.Set(view);
        return true;
    }

    void Draw()
    {
        SafeEvents.Raise(Before, this);
        if (!gone && Target is not { gone: true }) Shot.Take(this);
        SafeEvents.Raise(After, this);
    }

    /// <summary>
    /// Draws all enabled cameras in turn. A listener may switch cameras on or off, which counts for those still to come.
    /// </summary>
    internal static void DrawAll()
    {
        SafeEvents.Raise(BeforeAll);
        turn.Clear();
        turn.AddRange(active);
        turn.Sort(inTurn);
        foreach (var camera in turn)
            if (camera.shown && camera.Target is not { gone: true }) camera.Draw();
        SafeEvents.Raise(AfterAll);
    }
}

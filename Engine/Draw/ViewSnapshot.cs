namespace Tarnwel.Engine;

/// <summary>What a camera sees and how it gets into the picture, as of the moment it draws.</summary>
readonly struct ViewSnapshot
{
    public readonly double EyeX, EyeY;
    public readonly float EyeZ;
    public WorldBox Box { get; private init; }

    /// <summary>What the camera sees of the world; Box is less of it after <see cref="Above"/>.</summary>
    public readonly WorldBox Whole;
    public readonly View View;

    /// <summary>Pixels of the target for each unit of the world.</summary>
    public readonly double PixelsPerUnit;

    /// <summary>True if the camera is turned.</summary>
    public readonly bool Turned;

    /// <summary>True if the camera needs only the shapes of things, not their colours.</summary>
    public readonly bool ShapesOnly;

    readonly Rect viewport;
    readonly double halfW, halfH;
    readonly float near, far;
    readonly int mask;

    /// <summary>Takes a camera's view as it is now. Width and height are those of the target, in pixels.</summary>
    public ViewSnapshot(Camera camera, int width, int height)
    {
        ref readonly var at = ref camera.Object.World;
        (EyeX, EyeY, EyeZ) = (at.X, at.Y, at.Z);
        ShapesOnly = camera.ShapesOnly;
        (near, far, mask) = (camera.Near, camera.Far, camera.Mask);
        var (right, up) = camera.Axes();
        float halfH = camera.HalfHeight, halfW = halfH * camera.Aspect;
        (this.halfW, this.halfH, viewport, Turned) = (halfW, halfH, camera.Viewport, right.Y != 0);
        PixelsPerUnit = Math.Min(height * viewport.H / (2 * halfH), width * viewport.W / (2 * halfW));
        double reachX = Math.Abs(halfW * right.X) + Math.Abs(halfH * up.X);
        double reachY = Math.Abs(halfW * right.Y) + Math.Abs(halfH * up.Y);
        Box = new(EyeX - reachX, EyeY - reachY, EyeX + reachX, EyeY + reachY);
        var window = camera.SeenPart;
        if (!Turned)
            Box = new(
                Box.Left + 2 * reachX * window.X, Box.Bottom + 2 * reachY * window.Y,
                Box.Left + 2 * reachX * window.Right, Box.Bottom + 2 * reachY * window.Top);
        Whole = Box;
        View = new()
        {
            // Depth only sorts; in the picture everything lies in one plane.
            Matrix = new(right.X / halfW, up.X / halfH, 0, 0, right.Y / halfW, up.Y / halfH, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1),
            Eye = new((float)EyeX, (float)EyeY, EyeZ, halfH),
            Size = new(width, height, 1f / width, 1f / height),
            Screen = new(1f / width, 1f / height, 0, 0),
            Places = new(
                viewport.W / (2 * halfW), viewport.H / (2 * halfH),
                viewport.X + viewport.W / 2, viewport.Y + viewport.H / 2),
        };
    }

    /// <summary>This view without the part below a height, which the ground hides.</summary>
    public ViewSnapshot Above(double height) => this with { Box = Box with { Bottom = Math.Max(Box.Bottom, height) } };

    /// <summary>The view on a rectangle of the world that is drawn into this place of another target.</summary>
    public View Part(double left, double bottom, double right, double top, RectInt place)
    {
        double wide = right - left, high = top - bottom;
        var matrix = Matrix4x4.CreateScale((float)(2 / wide), (float)(2 / high), 0);
        (matrix.M41, matrix.M42) = ((float)(2 * (EyeX - left) / wide - 1), (float)(2 * (EyeY - bottom) / high - 1));

        // How much of the screen one pixel of the place shows, and where on the screen the other target's corner would lie.
        double x = wide / place.W / (2 * halfW) * viewport.W, y = high / place.H / (2 * halfH) * viewport.H;
        double fromX = ((left - EyeX) / (2 * halfW) + 0.5) * viewport.W + viewport.X - x * place.X;
        double fromY = ((bottom - EyeY) / (2 * halfH) + 0.5) * viewport.H + viewport.Y - y * place.Y;
        return View with { Matrix = matrix, Screen = new((float)x, (float)y, (float)fromX, (float)fromY) };
    }

    public bool SeesLayer(int layer) => (mask >> layer & 1) != 0;

    public bool Sees(Renderer thing)
    {
        if (!SeesLayer(thing.Object.Layer) || !thing.Drawable || !thing.Box.Overlaps(Box)) return false;
        float away = thing.Object.World.Z - EyeZ;
        return away >= near && away <= far;
    }

    /// <summary>The matrix from a thing's local units to positions relative to the eye.</summary>
    public Matrix4x4 PlaceOf(SceneObject thing)
    {
        ref readonly var at = ref thing.World;
        var place = at.Matrix;
        (place.M41, place.M42, place.M43) = ((float)(at.X - EyeX), (float)(at.Y - EyeY), at.Z - EyeZ);
        return place;
    }
}

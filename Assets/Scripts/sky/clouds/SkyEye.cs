namespace Tarnwel;

/// <summary>How a camera sees what hangs in the sky: clouds and birds keep some of their size when it draws back.</summary>
readonly struct SkyEye(Camera camera)
{
    /// <summary>Screen pixels for each pixel of the world.</summary>
    readonly float fine = Math.Max(camera.PixelHeight, 1) / Math.Max(2 * camera.HalfHeight, 1);

    public readonly Vector2 At = camera.Object.Position;

    /// <summary>Size in the world of what hangs in the sky, as a multiple of that in the usual view.</summary>
    public readonly float Scale = ScaleOf(camera);

    /// <summary>Height of what the camera shows, as a multiple of that in the usual view: above 1 it is zoomed out.</summary>
    public static float RelativeViewHeight(Camera c) =>
        c.Lives() ? c.HalfHeight / (World.SCREEN_H / 2f / Math.Max(World.BaseZoom, 0.01f)) : 1;

    public static float ScaleOf(Camera c) =>
        Maths.Pow(Math.Max(RelativeViewHeight(c), 0.01f), Maths.Clamp01(GameConfig.I.camera.cloudKeep));

    /// <summary>Rounds a distance to whole pixels of the screen.</summary>
    public float Snap(float d) => Maths.Round(d * fine) / fine;

    /// <summary>Converts a place in the sky into one in the world.</summary>
    /// <param name="x">Pixels from the middle of the usual view.</param>
    /// <param name="y">Height in the usual view.</param>
    /// <param name="drop">Pixels by which the place is shown lower: the view has risen, or is the lower half of a screen.</param>
    public Vector2 Spot(float x, float y, float drop) =>
        At + new Vector2(Snap(Scale * x), Snap((y - World.CAMERA_Y) * Scale - drop));
}

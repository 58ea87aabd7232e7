namespace Tarnwel;

public static partial class Cheats
{
    /// <summary>
    /// The zooms through which StepZoom goes. A larger number shows more of the world. The cheat deck has buttons for all but 1.
    /// At the closest, 0.25, the camera also looks lower (World.ZOOM_DROP).
    /// </summary>
    public static readonly float[] ZOOMS = [0.25f, 0.5f, 1, 1.5f, 2, 4];

    public const float ZOOM_NUDGE_STEP = 0.1f;

    /// <summary>Limits of the zoom for nudges.</summary>
    public const float ZOOM_MIN = 0.2f, ZOOM_MAX = 4;

    /// <summary>What a button or launch key has chosen, and the setting at that time; null while the setting decides.</summary>
    [Lasting(Because.LAUNCH_KEY)] static (bool On, float Setting)? cleanPixelNow;

    /// <summary>Whether a painted pixel is exactly 4 screen pixels wide at zoom 1 (on 4K 8) in any window.</summary>
    public static bool CleanPixel
    {
        get
        {
            float setting = GameConfig.I.game.cleanPixel;
            if (cleanPixelNow?.Setting != setting) cleanPixelNow = null;
            return !ReleaseMode.On && (cleanPixelNow?.On ?? setting > 0.5f);
        }
        set => cleanPixelNow = (value, GameConfig.I.game.cleanPixel);
    }

    /// <summary>Goes to the next zoom of the list: a closer one for 1, a wider one for −1.</summary>
    public static void StepZoom(int dir)
    {
        int nearest = 0;
        for (int i = 1; i < ZOOMS.Length; i++)
            if (Math.Abs(ZOOMS[i] - ZoomCore.Base) < Math.Abs(ZOOMS[nearest] - ZoomCore.Base)) nearest = i;
        SetZoom(ZOOMS[Math.Clamp(nearest - dir, 0, ZOOMS.Length - 1)]);
    }

    /// <summary>Changes the zoom by a tenth: closer for −1, wider for 1. StepZoom has it the other way round.</summary>
    public static void NudgeZoom(int dir)
    {
        float tenths = MathF.Round((ZoomCore.Base + dir * ZOOM_NUDGE_STEP) * 10);
        SetZoom(Math.Clamp(tenths / 10, ZOOM_MIN, ZOOM_MAX));
    }

    static void SetZoom(float zoom)
    {
        ZoomCore.SetManual(zoom);
        ZoomNudgeView.Show();
    }
}

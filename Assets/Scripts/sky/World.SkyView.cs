namespace Tarnwel;

// The part of the sky that a view shows, and where the sun stands for the clouds.
public partial class World
{
    /// <summary>Share of a view's lift by which it shows a higher part of the sky.</summary>
    const float SKY_LIFT = 0.4f;

    static readonly int ViewId = Shaders.Id("_View"), ViewShiftId = Shaders.Id("_ViewShift");
    static readonly int SunDropId = Shaders.Id("_SunDrop");

    /// <summary>
    /// World heights in the view that was placed last: x, y are the bottom and top of the sky that it shows; z, w what these are
    /// while the view isn't raised.
    /// </summary>
    [Party] public static Vector4 SkyFrame;

    /// <summary>Pixels by which that view shows a higher part of the sky than usual.</summary>
    public static float SkyRise => SkyFrame.X - SkyFrame.Z;

    void SkyView()
    {
        if (!cam.Lives() || !skyMat.Lives()) return;
        float half = SCREEN_H / 2 / BaseZoom, bottom = CAMERA_Y - half, top = CAMERA_Y + half;
        float shift = half * V.skyOffY / Math.Max(cam.HalfHeight, 1);
        float up = SKY_LIFT * Math.Max(ViewSkyLift, ViewLift) + shift;
        SkyFrame = new(bottom + up, top + up, bottom, top);
        skyMat.Values.Set(ViewId, SkyFrame);
        skyMat.Values.Set(ViewShiftId, shift / Math.Max(top - bottom, 1));
        skyMat.Values.Set(SunDropId, SunDrop(V));
    }

    /// <summary>
    /// How far the sun stands below its arc in a view, in heights of the view. A flight lowers it, and so does half a screen,
    /// which would not show it around noon.
    /// </summary>
    public float SunDrop(CamView view)
    {
        float aside = 2 * CycleT / Math.Max(DayLength, 1) - 1;
        float hidden = (1 - view.SeenHeight) * (0.5f - Eclipse.ARC_TOP) * (1 - aside * aside);
        return Math.Max(FlightSky.SunDrop(view.Index), hidden);
    }

    /// <summary>
    /// Pixels by which clouds and birds hang lower in the current view, so that the player with the lower half of the screen sees
    /// them too. As long as his part reaches up to the screen's top edge, they stay up there, or he would look over them.
    /// </summary>
    public float CloudDrop
    {
        get
        {
            // level: how far the split line has turned, 0 (upright) to 1 (level). meets: how many half heights above the middle
            // it meets the screen's side. Its normal is (wide * √(1 − level²), level), which puts "wide" into this twice.
            float level = 2 * (1 - V.SeenHeight), wide = V.Cam.Lives() ? V.Cam.Aspect : PLAIN_ASPECT;
            float meets = wide * wide * MathF.Sqrt(Math.Max(1 - level * level, 0)) / Math.Max(level, 0.01f);
            return V.partDy - V.partUp + 2 * Math.Max(V.skyOffY, 0) * Maths.Clamp01(1 - meets);
        }
    }

    void UpdateCloudSun()
    {
        SkyReal.SunRise = IsNight ? Ease.Smooth(Daylight) : 1;
        SkyReal.SunEl = CloudSunEl();
    }

    /// <summary>
    /// How high the sun stands for the clouds: about 1 at noon, below 0 before it rises. It climbs slowly through the glow of dawn,
    /// then four times as fast. NaN in the afternoon, which has no glow of its own.
    /// </summary>
    public float CloudSunEl()
    {
        const float GLOW = 0.15f;
        float rate = 0.25f / Math.Max(GameConfig.I.clouds.sunrise, 1);
        float t = IsNight ? CycleT - NightLength : CycleT;
        float height = t <= GLOW / rate ? rate * t : GLOW + 4 * rate * (t - GLOW / rate);
        if (IsNight) return height;
        float part = Maths.Clamp01(CycleT / Math.Max(DayLength, 1));
        if (part >= 0.5f) return float.NaN;
        return Math.Min(height, Math.Max(Maths.Pow(Maths.Sin(part * Maths.PI), 0.8f) - 0.05f, 0));
    }

    /// <summary>Paints the sky once more for the second player's half of the screen, or for the guest's whole one.</summary>
    void SecondSkyFrame()
    {
        if (!sky.Lives() || !views[1].Cam.Lives() || !views[1].Cam.Enabled) return;

        // One of them may be in space while the other sees the sky over the ground.
        vi = 1;
        spaceShading.Hold(V);
        SkyView();
        SkyViewProps();
        SkyReal.Frame(skyMat, skySr, sky.Scale, camX, Time.Delta, slot: 1, V.Cam.SeenPart);
        spaceShading.GiveBack();
        vi = 0;
        SkyView();
        SkyViewProps();
        SkyReal.Show(view: 0);
    }
}

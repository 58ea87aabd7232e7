namespace Tarnwel;

/// <summary>
/// The edge of the healed air where it crosses the view: a crest of light from the sky down to the ground, and the far land's
/// haze, which is clear behind it.
/// </summary>
sealed class HealingFront(World w)
{
    /// <summary>Sorting order: in front of the far land and all its haze.</summary>
    const int ORDER = -16;

    /// <summary>Pixels beyond a view's sides at which the front is still drawn.</summary>
    const float BESIDE = 60;

    static readonly int FrontId = Shaders.Id("_HealFront"), GoodId = Shaders.Id("_GoodHaze"), SickId = Shaders.Id("_SickHaze");

    SpriteRenderer sr;

    /// <summary>Shows the front in the view that is placed now, or hides it where that view doesn't see it.</summary>
    public void Show()
    {
        bool moves = w.OxygenFreed && w.oxyRun > 0 && !w.SkyAllBlue && !w.OxyForced && SkyGradients.ForceVariant < 0;
        // A flight's sky covers the one in which the air heals. The front waits until most of it has gone, or it would stand in
        // front of the flight's clouds.
        float open = Ease.Smooth(1 - 2 * FlightSky.Cover(w.V.Index));
        if (!moves || open <= 0 || !Crosses())
        {
            if (sr.Lives()) sr.Enabled = false;
            return;
        }
        if (!sr.Lives())
        {
            sr = w.Land.Veil(ORDER, "Materials/HealFront");
            sr.Object.Name = "healing_front";
        }
        sr.Enabled = true;
        float hidden = w.weather.Lives() ? Math.Max(w.weather.Cloud, w.weather.Dust) : 0;
        // It appears within the first second.
        float clear = Maths.Clamp01(w.oxyRun) * (1 - 0.5f * hidden) * open;
        sr.Values.Set(FrontId, new Vector4(w.OxygenFrom, w.OxyFront, w.OxyEdgePx, clear));
        sr.Values.Set(GoodId, HazeOf(SkyGradients.BLUE));
        sr.Values.Set(SickId, HazeOf(SkyGradients.ACID));
    }

    Vector4 HazeOf(int mood) =>
        SkyGradients.Pre(FarHaze.HazeColor(w.weather, w.Daylight, LightCore.LitNow, SkyGradients.HazeOf(mood)));

    /// <summary>Whether an edge of the healed air lies in the view that is placed now.</summary>
    bool Crosses()
    {
        if (w.V.Cam is not { Enabled: true } cam) return false;
        float off = Math.Abs(Math.Abs(cam.Object.Position.X - w.OxygenFrom) - w.OxyFront);
        return off < cam.HalfWidth + w.OxyEdgePx + BESIDE;
    }
}

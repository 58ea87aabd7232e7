namespace Tarnwel;

/// <summary>The haze in front of the far land: how thick it is in this weather, and its colour.</summary>
static class FarHaze
{
    /// <summary>How much haze the thickest dust adds, where 1 hides the far land.</summary>
    const float DUST_HAZE = 0.7f;

    /// <summary>Tint of the haze under a closed sky by day, and the share of the haze that takes it.</summary>
    static readonly Color RAINY = new(0.76f, 0.92f, 0.90f);
    const float RAINY_SHARE = 0.85f;

    /// <summary>Opacity of each of the three veils between the land's planes. Together they are as thick as the whole haze.</summary>
    /// <param name="airLit">Share of clear air's haze that light makes visible, 0 to 1.</param>
    public static float HazeAlpha(Weather weather, float daylight, float airLit) =>
        1 - Maths.Pow(1 - Maths.Clamp01(HazeAmount(weather, daylight, airLit)), 1f / 3);

    static float HazeAmount(Weather weather, float daylight, float airLit)
    {
        var cfg = GameConfig.I;
        float amount = airLit * Maths.Clamp01(cfg.light.haze);
        if (!weather.Lives()) return LightCore.Air * amount;
        float dust = DUST_HAZE * weather.Dust, rain = Rain.Rise(weather.Rain) * Maths.Clamp01(cfg.weather.rainHaze);
        float blizzard = weather.Blizzard * Maths.Clamp01(cfg.snow.blizzardHaze);
        float calm = weather.Lull * daylight * Maths.Clamp01(cfg.weather.calmHaze);
        return LightCore.Air * (amount + (dust + rain + blizzard + calm));
    }

    /// <param name="lit">The light that falls on the world.</param>
    public static Color HazeColor(Weather weather, float daylight, Color lit) =>
        HazeColor(weather, daylight, lit, SkyGradients.FarHazeNow);

    /// <param name="haze">Its colour in clear air.</param>
    public static Color HazeColor(Weather weather, float daylight, Color lit, Color haze)
    {
        var sun = SkyGradients.LightNow;
        // Lightning at night lights up the sky alone, so that the far land stands dark in front of it.
        float most = weather.Lives() ? 2 - Maths.Clamp01(4 * Lightning.OnLand) * (1 - daylight) : 2;
        haze = new(haze.R * Weathered(lit.R, sun.R, most), haze.G * Weathered(lit.G, sun.G, most),
            haze.B * Weathered(lit.B, sun.B, most), haze.A);
        if (weather.Lives())
            haze = Color.Lerp(haze, (RAINY * Luma(haze)).WithAlpha(haze.A), RAINY_SHARE * daylight * Maths.Clamp01(weather.Cloud));
        float milk = weather.Lives() ? weather.Lull * daylight * Maths.Clamp01(GameConfig.I.weather.calmMilk) : 0;
        if (milk <= 0) return haze;
        // In a calm the haze turns milky: a light grey with a little yellow.
        float grey = Math.Min(Luma(haze) * 1.25f + 0.1f, 1);
        var milky = new Color(grey, 0.98f * grey, 0.93f * grey, haze.A);
        return Color.Lerp(haze, milky, milk);
    }

    static float Luma(Color c) => c.R * 0.299f + c.G * 0.587f + c.B * 0.114f;

    /// <summary>Returns the factor by which weather and darkness have changed a channel of the sun's colour.</summary>
    /// <param name="most">Greatest factor that is returned.</param>
    static float Weathered(float lit, float sun, float most) => sun > 0.004f ? Math.Clamp(lit / sun, 0, most) : 1;
}

namespace Tarnwel;

/// <summary>
/// Gathers what clock, weather and light say into the numbers that the sky's shader, the haze and the far planes live by.
/// </summary>
sealed class SkyNumbers(World w)
{
    /// <summary>Share of clear air's haze that stays visible at night.</summary>
    const float AIR_AT_NIGHT = 0.12f;

    /// <summary>Distance from noon, as a share of half the day, from which on the sun is low enough for a rainbow.</summary>
    const float BOW_FROM = 0.3f;

    /// <summary>Factors on the strength of clouds and of dust. Where one of the products is 1, the rainbow is hidden.</summary>
    const float CLOUDS_HIDE = 1.6f, DUST_HIDES = 3;

    static readonly int DustBloodId = Shaders.Id("_DustBlood"), DustBloodColId = Shaders.Id("_DustBloodCol");
    static readonly int DaylightId = Shaders.Id("_Daylight"), SunXId = Shaders.Id("_SunX");
    static readonly int CloudId = Shaders.Id("_Cloud"), DustId = Shaders.Id("_Dust"), FlashId = Shaders.Id("_Flash");
    static readonly int RainbowId = Shaders.Id("_Rainbow"), SkyFlashId = Shaders.Id("_SkyFlash"), LullId = Shaders.Id("_Lull");

    public readonly HealingFront Front = new(w);

    public void UpdateVisuals()
    {
        long at = FrameProf.Mark();
        BackgroundSounds.Tick();
        at = FrameProf.Sub("вид: фоновые звуки", at);

        LightCore.Bleed(w.IsNight && w.BloodNight, Time.Delta);
        float omen = w.CaveOmen(Time.Delta), blue = w.SkyBlueHere;
        SkyGradients.Tick(w, blue, w.RedSkyK, Math.Max(omen, LightCore.Blood));
        var lit = LightCore.Tick(w, SkyGradients.LightNow, w.Land.groundTinted);
        w.Ambient = LightCore.Ambient;
        at = FrameProf.Sub("вид: палитры неба и свет мира", at);

        TintFarLand(lit);
        at = FrameProf.Sub("вид: пелена и бледность фонов", at);

        // While the world's time is held, blue air and thaw stand still too: the snow would miss a thaw that passed meanwhile.
        w.Atmo(World.TimeHeld ? 0 : Time.Delta);
        at = FrameProf.Sub("вид: Atmo", at);
        FeedSky();
        FrameProf.Sub("вид: числа неба в шейдер", at);
    }

    /// <summary>Colours the haze and the far land for the light that a view is drawn in.</summary>
    public void TintFarLand(Color lit)
    {
        float air = AIR_AT_NIGHT + (1 - AIR_AT_NIGHT) * Maths.Clamp01(w.Daylight);
        float veil = FarHaze.HazeAlpha(w.weather, w.Daylight, air);
        var haze = FarHaze.HazeColor(w.weather, w.Daylight, lit);
        w.Land.TintHazes(haze.WithAlpha(veil));
        Pallor.Tint(haze, air, lit);
        Pallor.TintFar(haze, 1 - w.Daylight, veil, lit);
    }

    /// <summary>
    /// Strength of the rainbow, 0 to 1. By the sea there is one on any fair day, elsewhere until the ground has dried after rain.
    /// </summary>
    float Rainbow()
    {
        if (w.IsNight || Math.Abs(2 * w.CycleT / World.DayLength - 1) <= BOW_FROM) return 0;
        float damp = Water.Here ? 1 : w.weather.Wet;
        float hidden = Math.Max(CLOUDS_HIDE * w.weather.Cloud, DUST_HIDES * w.weather.Dust);
        return w.Daylight * damp * Maths.Clamp01(1 - hidden);
    }

    void FeedSky()
    {
        if (w.skyMat.Lives())
        {
            var values = w.skyMat.Values;
            values.Set(DaylightId, w.Daylight);
            StarSky.Push();
            SkyGradients.Feed(w.skyMat, w, w.AirBlue);
            w.SkyViewProps();
            Front.Show();
            values.Set(SunXId, w.IsNight ? -1 : w.CycleT / World.DayLength);
            if (Eclipse.I.Lives()) Eclipse.I.Sky(w.skyMat, w.Daylight);
            if (w.weather.Lives())
            {
                values.Set(CloudId, w.weather.Cloud);
                values.Set(DustId, w.weather.Dust);
                values.Set(FlashId, w.weather.Flash);
                values.Set(RainbowId, Rainbow());
            }
        }
        Shaders.Values.Set(DaylightId, w.Daylight);
        Shaders.Values.Set(DustId, w.weather.Alive()?.Dust ?? 0);
        Shaders.Values.Set(SkyFlashId, w.weather.Alive()?.Flash ?? 0);
        Shaders.Values.Set(LullId, w.weather.Alive()?.Lull ?? 0);
        if (w.weather.Lives()) Shaders.Values.Set(DustBloodId, w.weather.DustBlood);
        Shaders.Values.Set(DustBloodColId, Weather.BLOOD);
    }
}

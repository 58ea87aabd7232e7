namespace Tarnwel;

// Gathers what clock, weather and light say into the numbers that the sky's shader, the haze and the far planes live by.
public partial class World
{
    /// <summary>Share of the haze that stays visible at night.</summary>
    const float AIR_AT_NIGHT = 0.12f;

    /// <summary>Distance from noon, as a share of half the day, from which on the sun is low enough for a rainbow.</summary>
    const float BOW_FROM = 0.3f;

    static readonly int DustBloodId = Shaders.Id("_DustBlood"), DustBloodColId = Shaders.Id("_DustBloodCol");
    static readonly int DaylightId = Shaders.Id("_Daylight"), SunXId = Shaders.Id("_SunX");
    static readonly int CloudId = Shaders.Id("_Cloud"), DustId = Shaders.Id("_Dust"), FlashId = Shaders.Id("_Flash");
    static readonly int RainbowId = Shaders.Id("_Rainbow"), SkyFlashId = Shaders.Id("_SkyFlash"), LullId = Shaders.Id("_Lull");

    /// <summary>How the sky's shader mixes the air of an acid world and of a healed one.</summary>
    static readonly (int Id, float Value)[] SKY_MIX =
    [
        (Shaders.Id("_AcidGreen"), 0.7f),
        (Shaders.Id("_AcidWarm"),  0.5f),
        (Shaders.Id("_AcidDeep"),  0.4f),
        (Shaders.Id("_AcidDawn"),  0.1f),
        (Shaders.Id("_SkyBlue"),   0.55f),
    ];

    /// <summary>Draws two small touches of the air: fog in the morning, and shooting stars.</summary>
    void Atmosphere(float delta)
    {
        if (!cam.Lives()) return;
        float half = cam.HalfWidth;
        MorningFog.Draw(delta, half);
        ShootingStars.Draw(delta, half);
    }

    void UpdateLayers()
    {
        float half = ViewW / 2, x = cam.Lives() ? cam.Object.Position.X : camX;
        var second = Second2;
        bool two = second.Lives() && second.Enabled;
        float x2 = two ? second.Object.Position.X : float.NaN, half2 = two ? half : 0;
        var spans = WatchSpans();
        long at = FrameProf.Mark();
        if (decor.Lives()) decor.Draw(x, half, x2, half2, spans);
        at = FrameProf.Sub("слои: украшения кромки", at);
        Water.DrawPlants(x, half, x2, half2, spans);
        at = FrameProf.Sub("слои: растения воды", at);
        PlaceLayers();
        FrameProf.Sub("слои: планы и задники", at);
    }

    void UpdateVisuals()
    {
        long at = FrameProf.Mark();
        BackgroundSounds.Tick();
        at = FrameProf.Sub("вид: фоновые звуки", at);

        LightCore.Bleed(BloodNight, Time.Delta);
        float omen = CaveOmen(Time.Delta), blue = OxyForced ? OxyForcedOn ? 1 : 0 : FrameBlue;
        SkyGradients.Tick(this, blue, RedSkyK, Math.Max(omen, LightCore.Blood));
        var lit = LightCore.Tick(this, SkyGradients.LightNow, Land.groundTinted);
        Ambient = LightCore.Ambient;
        at = FrameProf.Sub("вид: палитры неба и свет мира", at);

        float air = AIR_AT_NIGHT + (1 - AIR_AT_NIGHT) * Maths.Clamp01(Daylight);
        float veil = FarHaze.HazeAlpha(weather, Daylight, air);
        var haze = FarHaze.HazeColor(weather, Daylight, lit);
        Land.TintHazes(haze.WithAlpha(veil));
        Pallor.Tint(haze, air, lit);
        Pallor.TintFar(haze, 1 - Daylight, veil, lit);
        at = FrameProf.Sub("вид: пелена и бледность фонов", at);
        Atmo(Time.Delta);
        at = FrameProf.Sub("вид: Atmo", at);
        FeedSky();
        FrameProf.Sub("вид: числа неба в шейдер", at);
    }

    /// <summary>
    /// Strength of the rainbow, 0 to 1. By the sea there is one on any fair day, elsewhere until the ground has dried after rain.
    /// </summary>
    float Rainbow()
    {
        if (IsNight || Math.Abs(2 * CycleT / DayLength - 1) <= BOW_FROM) return 0;
        float damp = Water.Here ? 1 : weather.Wet, hidden = Math.Max(1.6f * weather.Cloud, 3 * weather.Dust);
        return Daylight * damp * Maths.Clamp01(1 - hidden);
    }

    void FeedSky()
    {
        if (skyMat.Lives())
        {
            var values = skyMat.Values;
            values.Set(DaylightId, Daylight);
            StarSky.Push();
            SkyGradients.Feed(skyMat, this, AirBlue);
            foreach (var (id, value) in SKY_MIX) values.Set(id, value);
            SkyViewProps();
            values.Set(SunXId, IsNight ? -1 : CycleT / DayLength);
            if (Eclipse.I.Lives()) Eclipse.I.Sky(skyMat, Daylight);
            if (weather.Lives())
            {
                values.Set(CloudId, weather.Cloud);
                values.Set(DustId, weather.Dust);
                values.Set(FlashId, weather.Flash);
                values.Set(RainbowId, Rainbow());
            }
        }
        Shaders.Values.Set(DaylightId, Daylight);
        Shaders.Values.Set(DustId, weather.Alive()?.Dust ?? 0);
        Shaders.Values.Set(SkyFlashId, weather.Alive()?.Flash ?? 0);
        Shaders.Values.Set(LullId, weather.Alive()?.Lull ?? 0);
        if (weather.Lives()) Shaders.Values.Set(DustBloodId, weather.DustBlood);
        Shaders.Values.Set(DustBloodColId, Weather.BLOOD);
    }
}

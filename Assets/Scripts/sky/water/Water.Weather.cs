namespace Tarnwel;

// What the weather does to the water, and the values that its shader gets once a frame for all views.
public partial class Water
{
    /// <summary>The wind, 0 to 1, at which the water begins to roughen, and at which it is roughest.</summary>
    const float BREEZE = 0.25f, GALE = 0.85f;

    /// <summary>How sour acid rain has made the water, 0 to 1; NaN before the first frame.</summary>
    float acid = float.NaN;

    /// <summary>How rough the weather makes the water, 0 to 1.</summary>
    public static float Rough
    {
        get
        {
            if (Weather.I.Alive() is not { } sky) return 0;
            float wind = Maths.Share(BREEZE, GALE, Math.Abs(sky.WindNow));
            return Ease.Smooth(Math.Max(Math.Max(wind, sky.Storm), Math.Max(sky.Blizzard, sky.Dust)));
        }
    }

    /// <summary>How still a lull makes the water, 0 to 1.</summary>
    static float Lull => Weather.I.Alive()?.Lull ?? 0;

    /// <summary>How thickly rain falls on the water, 0 to 1.</summary>
    static float RainK => Maths.Clamp01(Rain.Rise(Weather.I.Alive()?.Rain ?? 0));

    /// <summary>Mixes an amount from those for usual weather, for a lull and for a storm.</summary>
    /// <param name="rough">How rough the weather makes the water, 0 to 1.</param>
    /// <param name="calm">How still a lull makes it, 0 to 1.</param>
    public static float ByWeather(float usual, float lull, float storm, float rough, float calm) =>
        Maths.Lerp(Maths.Lerp(usual, storm, rough), lull, calm);

    /// <summary>Lets the water turn acid in acid rain, and clear up again afterwards.</summary>
    void UpdateAcid()
    {
        float goal = Weather.I.Alive()?.Kind == Weather.RainKind.Acid ? RainK : 0;
        // A party may be loaded in the middle of a rain.
        if (float.IsNaN(acid)) acid = goal;
        acid = Maths.Toward(acid, goal, Time.Delta / Math.Max(goal > acid ? Cfg.acidFill : Cfg.acidFade, 1));
    }

    /// <summary>Hands the settings, the weather and the plants in the water to its material.</summary>
    void Feed()
    {
        var (values, cfg) = (mat.Values, Cfg);
        foreach (var (id, read) in WaterData.SETTINGS) values.Set(id, read(cfg));
        ShareBeach();
        FeedSurface(values, cfg);
        FeedSky(values);
        values.Set("_Obstacles", plants.Obstacles);
        values.Set("_ObstacleCount", plants.ObstacleCount);
        values.Set("_T", clock);
    }

    void FeedSurface(MaterialValues values, WaterCfg cfg)
    {
        float rough = Rough, calm = Lull, sour = Ease.Smooth(acid);
        float sparkles = ByWeather(cfg.sparkleAmount, cfg.sparkleCalm, cfg.sparkleStorm, rough, calm);
        float streaks = ByWeather(cfg.streakAmount, cfg.streakCalm, cfg.streakStorm, rough, calm);
        values.Set("_Rough", rough);
        // These two are limits: the lower they are, the more sparkles and streaks there are.
        values.Set("_Crest", Maths.Lerp(2, 0.5f, sparkles));
        values.Set("_Streak", Maths.Lerp(1.15f, 0.35f, streaks));
        values.Set("_Clumps", (1 - 0.7f * calm) * cfg.clumps);
        // A factor on how far waves run up the straits' beaches.
        values.Set("_SwashRows", (1 - 0.4f * calm) * cfg.swashRows);
        values.Set("_Tint", Maths.Lerp(cfg.tint, cfg.acidTint, sour));
        values.Set("_WaterColor", Color.Lerp(ColorField.ToColor(cfg.color), ColorField.ToColor(cfg.acidColor), sour));
    }

    /// <summary>Lights the water and its mist for a view: of two players, one may be in space while the other has night.</summary>
    public static void Lighten(Color lit)
    {
        if (!I.Lives() || !I.mat.Lives()) return;
        I.mat.Values.Set("_Light", lit);
        I.mist.Color = (lit * MIST_LIGHT).WithAlpha(Maths.Clamp01(Cfg.seamHaze));
    }

    static void FeedSky(MaterialValues values)
    {
        values.Set("_RainK", RainK);
        values.Set("_RainColor", Weather.I.Alive()?.RainColor ?? Color.White);
        float puffs = Fog.I.Alive()?.MorningShow ?? 0;
        values.Set("_Puffs", puffs);
        if (puffs > 0) values.Set("_PuffColor", Fog.I.MorningTint);
    }
}

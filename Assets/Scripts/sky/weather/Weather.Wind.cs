namespace Tarnwel;

// The wind turns now and then, blows in gusts, and in some places lies down for a while.
public partial class Weather
{
    /// <summary>Seconds in which the wind changes from none to full.</summary>
    const float WIND_TURN = 22;

    /// <summary>Minimum and maximum seconds between two turns of the wind.</summary>
    const float WIND_HOLD_MIN = 110, WIND_HOLD_MAX = 280;

    /// <summary>Greatest wind in clear weather, under clouds, in rain and in a storm. RushWind changes the last two.</summary>
    const float WIND_CLEAR = 0.22f, WIND_CLOUD = 0.35f, WIND_RAIN = 0.5f, WIND_STORM = 0.68f;

    /// <summary>Seconds between two gusts in fair weather, and of one gust.</summary>
    const float GUST_GAP_MIN = 4, GUST_GAP_MAX = 14, GUST_LEN_MIN = 0.8f, GUST_LEN_MAX = 2.4f;

    /// <summary>Factor on the wind, from a calm rain to a sharp one.</summary>
    const float RUSH_WIND_MIN = 0.2f, RUSH_WIND_MAX = 1.6f;

    /// <summary>Factor on how often gusts come, from a calm rain to a sharp one.</summary>
    const float RUSH_GUST_MIN = 0.35f, RUSH_GUST_MAX = 2.5f;

    /// <summary>Factor on the time until the wind turns, from a calm rain to a sharp one; halfway in dry weather.</summary>
    const float RUSH_TURN_MIN = 1.7f, RUSH_TURN_MAX = 0.5f;

    /// <summary>Seconds in which a lull sets in or ends.</summary>
    const float CALM_TURN = 20;

    /// <summary>The wind's direction and its share of the greatest wind, −1 to 1; 0 before the first is drawn at random.</summary>
    float windWant;

    /// <summary>Seconds until the wind turns again.</summary>
    float windT;

    /// <summary>Seconds since the gust began; negative while there is none.</summary>
    float gustAge = -1;

    /// <summary>Seconds until the next gust.</summary>
    float gustWait;

    /// <summary>Seconds that the gust lasts, and its wind at the peak: negative to the left.</summary>
    float gustLen = 1, gustPeak;

    /// <summary>Seconds left of a lull that came by itself; 0 without one.</summary>
    float calmLeft;

    /// <summary>Seconds until the next lull; negative before that is drawn at random.</summary>
    float calmWait = -1;

    /// <summary>Whether there was a lull in the last step.</summary>
    bool wasStill;

    /// <summary>Number of lulls so far, by which the fog notices a new one.</summary>
    public int LullCount;

    /// <summary>Whether the dice gave morning fog to the latest lull, which may be over.</summary>
    public bool LullFog;

    /// <summary>Wind and gust together, −1 to 1.</summary>
    public float WindNow => Math.Clamp(Wind + 0.5f * Gust, -1, 1);

    /// <summary>True in a lull, when no wind blows. Calm is about the sky instead.</summary>
    bool Still => calmHold || calmLeft > 0;

    /// <summary>Factor on the wind in rain and snow, greater the more sharply they set in; otherwise 1.</summary>
    float RushWind => Falling(Now) ? Maths.Lerp(RUSH_WIND_MIN, RUSH_WIND_MAX, rush) : 1;

    /// <summary>Greatest wind in the present weather.</summary>
    float WindAmp => Now switch
    {
        Phase.Clear => WIND_CLEAR,
        Phase.Overcast => WIND_CLOUD,
        Phase.Rain or Phase.Snow => WIND_RAIN * RushWind,
        Phase.Storm or Phase.SnowStorm => WIND_STORM * RushWind,
        Phase.Hurricane => Maths.Clamp01(Cfg.hurricaneWind),
        _ => Maths.Clamp01(Cfg.blizzardWind),
    };

    void UpdateLulls(World world, float dt)
    {
        if (Cfg.lullEvery > 0) AwaitLull(dt);
        else (calmLeft, calmWait) = (0, -1);

        if (Still && !wasStill)
        {
            LullCount++;
            LullFog = !world.IsNight && world.CycleT < Fog.MORNING * World.DayLength && Dice.value < GameConfig.I.fog.calmChance;
        }
        wasStill = Still;
        Lull = Maths.Toward(Lull, Still ? 1 : 0, dt / CALM_TURN);
    }

    void AwaitLull(float dt)
    {
        bool quiet = Now is Phase.Clear or Phase.Overcast;
        if (calmWait < 0) calmWait = LullGap();
        if (calmLeft > 0)
        {
            calmLeft = quiet ? Math.Max(0, calmLeft - dt) : 0;
            return;
        }
        calmWait = Math.Max(0, calmWait - dt);
        if (calmWait > 0 || !quiet) return;
        calmLeft = Math.Max(Cfg.lullTime, 10) * Dice.Range(0.7f, 1.3f);
        calmWait = LullGap();
        Log.Info($"Погода: штиль на {Maths.RoundInt(calmLeft)} с");
    }

    /// <summary>Returns a random time in seconds until the next lull.</summary>
    static float LullGap() => (World.DayLength + World.NightLength) * Cfg.lullEvery * Dice.Range(0.5f, 1.5f);

    void UpdateWind(float dt)
    {
        windT -= dt;
        if (windT <= 0 && !Gale(Now))
        {
            float pace = Maths.Lerp(RUSH_TURN_MIN, RUSH_TURN_MAX, Falling(Now) ? rush : 0.5f);
            windT = Dice.Range(WIND_HOLD_MIN, WIND_HOLD_MAX) * pace;
            float strength = Dice.Range(0.35f, 1f);
            windWant = Dice.value < 0.5f ? -strength : strength;
        }
        if (Maths.Near(windWant, 0)) windWant = Dice.value < 0.5f ? -0.6f : 0.6f;
        Wind = Maths.Toward(Wind, WindTarget(), dt / WIND_TURN);
    }

    float WindTarget()
    {
        if (!float.IsNaN(windHold)) return windHold;
        if (Still) return 0;
        return WindAmp * (Gale(Now) ? Maths.Side(windWant) : windWant);
    }

    void UpdateGusts(float dt)
    {
        float often = Storm > 0.5f || Dust > 0.3f || Blizzard > 0.3f ? 3 : 1;
        if (Falling(Now)) often *= Maths.Lerp(RUSH_GUST_MIN, RUSH_GUST_MAX, rush);
        if (gustAge < 0)
        {
            gustWait -= dt;
            if (gustWait <= 0) BeginGust(often);
        }
        else
        {
            gustAge += dt;
            if (gustAge >= gustLen)
            {
                gustAge = -1;
                gustWait = Dice.Range(GUST_GAP_MIN, GUST_GAP_MAX) / often;
            }
        }
        float swell = gustAge < 0 ? 0 : Ease.Swell(gustAge / gustLen, peak: 0.25f);
        Gust = Maths.Toward(Gust, swell * gustPeak * (1 - Lull), 3 * dt);
    }

    /// <summary>
    /// Begins a gust: with the wind if gusts come often, else to a random side. Windy weather and sharp rain have stronger ones.
    /// </summary>
    /// <param name="often">Factor on how often gusts come.</param>
    void BeginGust(float often)
    {
        gustAge = 0;
        gustLen = Dice.Range(GUST_LEN_MIN, GUST_LEN_MAX);
        bool left = often > 1 ? (Wind != 0 ? Wind : windWant) < 0 : Dice.value < 0.5f;
        float way = left ? -1 : 1;
        gustPeak = (WindAmp + 0.4f) * way * Dice.Range(0.2f, 0.55f);
        if (Falling(Now)) gustPeak *= 0.35f + 0.85f * rush;
    }
}

namespace Tarnwel;

/// <summary>How red the sky is: after a cave has fallen, from an eclipse until dusk, in a blood night and in a rain of blood.</summary>
sealed class RedSky(World w)
{
    /// <summary>Seconds in which a red sky fades.</summary>
    const float OMEN_DOWN = 25;

    /// <summary>Minimum seconds in which a red sky may appear, whatever the settings say.</summary>
    const float LEAST_FADE = 0.05f;

    /// <summary>Brightness of the red around the sun, 0 to 1.</summary>
    const float OMEN_HOR = 0.9f;

    /// <summary>Brightness of the red overhead, 0 to 1.</summary>
    const float OMEN_ZEN = 0.3f;

    // No material reads _OmenTop and _Omen so far.
    static readonly int OmenTopId = Shaders.Id("_OmenTop"), OmenSunId = Shaders.Id("_OmenSun"), OmenId = Shaders.Id("_Omen"),
        OmenColId = Shaders.Id("_OmenCol");

    /// <summary>How far the red of a fallen cave, of an eclipse and of a rain of blood has come, 0 to 1.</summary>
    float omenK, eclipseK, rainK;

    /// <summary>How far the sun has turned red, 0 to 1.</summary>
    public float BloodSun { get; private set; }

    /// <summary>
    /// Whether a fallen cave reddens the sky: for the rest of its sol, or from a fall at night until the end of the next sol.
    /// </summary>
    bool CaveOmenOn =>
        w.caveBloodSol > 0 && (w.caveBloodSol == w.DifficultyIndex || w.IsNight && w.caveBloodSol == w.DifficultyIndex + 1);

    /// <summary>Sets the red at once to what belongs to the time of day, without a fade.</summary>
    public void Settle() => (omenK, eclipseK, rainK) = (CaveOmenOn ? 1 : 0, EclipseReddens ? 1 : 0, BloodRain);

    /// <summary>
    /// Moves the red on by a frame and tells the sky's shader. Returns how red the light is, 0 to 1, without the red that a blood
    /// night itself gives it. The sky follows <see cref="BloodSun"/>.
    /// </summary>
    public float CaveOmen(float dt)
    {
        var rifts = GameConfig.I.rifts;
        omenK = FadeRed(omenK, CaveOmenOn ? 1 : 0, dt);
        eclipseK = FadeRed(eclipseK, EclipseReddens ? 1 : 0, dt);
        rainK = FadeRed(rainK, BloodRain, dt);
        float cave = Ease.Smooth(omenK), eclipse = Ease.Smooth(eclipseK);
        BloodSun = Math.Max(Math.Max(cave, eclipse), Math.Max(rainK, LightCore.Blood));
        Shaders.Values.Set(OmenId, BloodSun * Maths.Clamp01(rifts.skyBlood));
        Shaders.Values.Set(OmenSunId, BloodSun);
        Shaders.Values.Set(OmenColId, OmenTone(OMEN_HOR));
        Shaders.Values.Set(OmenTopId, OmenTone(OMEN_ZEN));
        // pollenTint: how red the light of the whole world gets.
        return Maths.Clamp01(rifts.pollenTint) * Math.Max(Math.Max(cave, rainK), eclipse * (1 - LightCore.Blood));
    }

    static float FadeRed(float k, float to, float dt) =>
        Maths.Toward(k, to, Math.Max(0, dt) / (to > k ? Math.Max(LEAST_FADE, GameConfig.I.rifts.redDayIn) : OMEN_DOWN));

    /// <summary>How red a rain of blood makes the sky in the end, 0 to 1. Rain that falls already can turn to blood at once.</summary>
    float BloodRain =>
        w.weather.Lives() && w.weather.Kind == Weather.RainKind.Blood ? Maths.Clamp01(1.4f * w.weather.Rain) : 0;

    bool EclipseReddens
    {
        get
        {
            if (!w.EclipseDay || !Eclipse.I.Lives()) return false;
            Eclipse.Window(GameConfig.I.eclipse, out float from, out _);
            return w.CycleT / Math.Max(1, World.DayLength) >= from;
        }
    }

    static Color OmenTone(float value)
    {
        var (hue, saturation, _) = Maths.ToHsv(SkyGradients.RedHorizonNow);
        return Maths.FromHsv(hue, saturation, value);
    }
}

namespace Tarnwel;

// How red the sky is: after a fallen cave, before a red night, in a rain of blood.
public sealed partial class World
{
    /// <summary>Seconds in which a red sky fades.</summary>
    const float OMEN_DOWN = 25, LEAST_FADE = 0.05f;

    /// <summary>How bright the omen is at the horizon and above.</summary>
    const float OMEN_HOR = 0.9f, OMEN_ZEN = 0.3f;

    static readonly int OmenTopId = Shaders.Id("_OmenTop"), OmenSunId = Shaders.Id("_OmenSun"), OmenId = Shaders.Id("_Omen"),
        OmenColId = Shaders.Id("_OmenCol");

    float omenK, eclipseK;

    /// <summary>How far the sun has turned red, from 0 to 1.</summary>
    public float BloodSun { get; private set; }

    /// <summary>From the fall to the end of the red sol.</summary>
    bool CaveOmenOn => caveBloodSol > 0 && (caveBloodSol == DifficultyIndex || IsNight && caveBloodSol == DifficultyIndex + 1);

    /// <summary>How red the sky is, from 0 to 1.</summary>
    public float CaveOmen(float dt)
    {
        var rifts = GameConfig.I.rifts;
        omenK = FadeRed(omenK, CaveOmenOn, dt);
        eclipseK = FadeRed(eclipseK, EclipseReddens, dt);
        float cave = Ease.Smooth(omenK), eclipse = Ease.Smooth(eclipseK);
        float rain = weather.Lives() && weather.Kind == Weather.RainKind.Blood ? Maths.Clamp01(1.4f * weather.Rain) : 0;
        BloodSun = Math.Max(Math.Max(cave, eclipse), Math.Max(rain, LightCore.Blood));
        Shaders.Values.Set(OmenId, BloodSun * Maths.Clamp01(rifts.skyBlood));
        Shaders.Values.Set(OmenSunId, BloodSun);
        Shaders.Values.Set(OmenColId, OmenTone(OMEN_HOR));
        Shaders.Values.Set(OmenTopId, OmenTone(OMEN_ZEN));
        return Maths.Clamp01(rifts.pollenTint) * Math.Max(Math.Max(cave, rain), eclipse * (1 - LightCore.Blood));
    }

    static float FadeRed(float k, bool on, float dt) =>
        Maths.Toward(k, on ? 1 : 0, Math.Max(0, dt) / (on ? Math.Max(LEAST_FADE, GameConfig.I.rifts.redDayIn) : OMEN_DOWN));

    bool EclipseReddens
    {
        get
        {
            if (!EclipseDay || !Eclipse.I.Lives()) return false;
            Eclipse.Window(GameConfig.I.eclipse, out float from, out _);
            return CycleT / Math.Max(1, DayLength) >= from;
        }
    }

    static Color OmenTone(float value)
    {
        var (hue, saturation, _) = Maths.ToHsv(SkyGradients.RedHorizonNow);
        return Maths.FromHsv(hue, saturation, value);
    }
}

namespace Tarnwel;

// Fog comes at a time that is planned for the sol (a day and a night of the planet), on some calm mornings, and at the start of a
// blood night, which has a red sky.
public partial class Fog
{
    enum Asked { None, Fog, Red }

    /// <summary>The fog that a launch key asks for.</summary>
    Asked asked;

    /// <summary>
    /// Seconds: a longer move of the clock within one frame counts as a leap. The clock leaps when a lost hero comes back, and when
    /// a biome whose time stood still goes on at the sky's hour.
    /// </summary>
    public const float LEAP = 1;

    /// <summary>Seconds from dawn in the last frame; NaN before the first.</summary>
    float lastClock = float.NaN;

    /// <summary>The weather whose plans are followed; a new world has another one.</summary>
    Weather seenWeather;

    /// <summary>The last sol whose planned fog has come; −1 for none yet.</summary>
    int takenDay = -1;

    /// <summary>Lulls, which are spells without wind, that have been counted so far; −1 for none yet.</summary>
    int seenLull = -1;

    /// <summary>Whether it was a blood night in the last frame.</summary>
    bool wasBlood;

    void Schedule(World world)
    {
        float clock = world.IsNight ? World.DayLength + world.CycleT : world.CycleT;
        bool leapt = clock - lastClock > LEAP, newWorld = false;
        lastClock = clock;
        if (Off || BackdropForge.On) return;
        if (Weather.I.Alive() is { } weather)
        {
            newWorld = weather != seenWeather;
            if (newWorld) (seenWeather, takenDay, seenLull) = (weather, -1, weather.LullCount);
            TakePlanned(weather.FogSol, world.Day, clock, leapt);
            TakeLull(weather);
        }
        bool blood = world.IsNight && world.BloodNight;
        if (blood && !wasBlood && Cfg.bloodNight >= 0.5f && !(On && Red))
        {
            Begin(red: true);
            // Whoever comes in the middle of such a night finds the fog that came with the dusk, or what is left of it.
            if (newWorld || leapt) age = world.CycleT;
        }
        wasBlood = blood;
    }

    /// <summary>Begins the fog that the weather has planned for this sol.</summary>
    /// <param name="clock">Seconds from dawn.</param>
    /// <param name="leapt">Whether the clock has just leapt: of a fog that it passed over, only the rest comes, if any.</param>
    void TakePlanned(in Weather.FogLook plan, int day, float clock, bool leapt)
    {
        if (On || plan.Day != day || plan.Day == takenDay || plan.At < 0 || clock < plan.At) return;
        takenDay = plan.Day;
        float missed = leapt ? clock - plan.At : 0;
        if (missed > plan.Life) return;
        Begin(red: false);
        age = missed;
    }

    /// <summary>Begins the fog that comes with a lull.</summary>
    void TakeLull(Weather weather)
    {
        if (weather.LullCount == seenLull) return;
        seenLull = weather.LullCount;
        if (weather.LullFog && !On) Begin(red: false);
    }
}

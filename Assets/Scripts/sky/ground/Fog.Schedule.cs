namespace Tarnwel;

// Fog comes at a time that is planned for the sol (a day and a night of the planet), on some calm mornings, and at the start of a
// blood night, which has a red sky.
public partial class Fog
{
    enum Asked { None, Fog, Red }

    /// <summary>The fog that a launch key asks for.</summary>
    Asked asked;

    /// <summary>The weather whose plans are followed; a new world has another one.</summary>
    Weather seenWeather;

    /// <summary>The last sol whose planned fog has come; −1 for none yet.</summary>
    int takenDay = -1;

    /// <summary>Lulls of the weather that have been counted so far; −1 for none yet.</summary>
    int seenLull = -1;

    /// <summary>Whether it was a blood night in the last frame.</summary>
    bool wasBlood;

    void Schedule(World world)
    {
        if (Off || BackdropForge.On) return;
        bool newWorld = false;
        if (Weather.I.Alive() is { } weather)
        {
            newWorld = weather != seenWeather;
            if (newWorld) (seenWeather, takenDay, seenLull) = (weather, -1, weather.LullCount);
            TakePlanned(world, weather);
            TakeLull(weather);
        }
        bool blood = world.IsNight && world.BloodNight;
        if (blood && !wasBlood && Cfg.bloodNight >= 0.5f && !(On && Red))
        {
            Begin(red: true);
            // A saved party that is loaded in such a night finds the fog that came with the dusk, or what is left of it.
            if (newWorld) age = world.CycleT;
        }
        wasBlood = blood;
    }

    /// <summary>Begins the fog that the weather has planned for this sol.</summary>
    void TakePlanned(World world, Weather weather)
    {
        var plan = weather.FogSol;
        float clock = world.IsNight ? World.DayLength + world.CycleT : world.CycleT;
        if (On || plan.Day != world.Day || plan.Day == takenDay || plan.At < 0 || clock < plan.At) return;
        takenDay = plan.Day;
        Begin(red: false);
    }

    /// <summary>Begins the fog that comes with a lull.</summary>
    void TakeLull(Weather weather)
    {
        if (weather.LullCount == seenLull) return;
        seenLull = weather.LullCount;
        if (weather.LullFog && !On) Begin(red: false);
    }
}

namespace Tarnwel;

// Still frosty air: ice glitters in it, and rime grows on things.
public partial class Weather
{
    /// <summary>Share of the day, from dawn on, in which there may still be diamond dust, as all night.</summary>
    const float DIAMOND_MORNING = 0.3f;

    /// <summary>Seconds in which diamond dust appears or goes.</summary>
    const float DIAMOND_RAMP = 25;

    /// <summary>Seconds in which RimeSide changes by 1, which is half the way from one side to the other.</summary>
    const float RIME_TURN = 30;

    /// <summary>True if this sol may have diamond dust.</summary>
    bool diamondDay;

    /// <summary>Lets diamond dust glitter in still air by night and morning, where snow can fall but none does now.</summary>
    void UpdateDiamondDust(World world, float dt)
    {
        bool cold = SnowFalls(world) && (world.IsNight || world.CycleT / Math.Max(World.DayLength, 1) < DIAMOND_MORNING);
        bool still = Cloud < 0.3f && Snow < 0.05f && Blizzard < 0.05f && Math.Abs(WindNow) < 0.5f;
        Diamond = Maths.Toward(Diamond, diamondHold || cold && still && diamondDay ? 1 : 0, dt / DIAMOND_RAMP);
    }

    /// <summary>Lets rime grow against the wind, or melt in the sun or in warm air.</summary>
    void GrowRime(float dt)
    {
        var snow = GameConfig.I.snow;
        bool frosty = Frosty;
        float growth = 0;
        if (frosty && Fog.I is { On: true, Frost: true }) growth = 1 / Math.Max(snow.rimeFog, 1);
        else if (frosty) growth = Diamond / Math.Max(snow.rimeDiamond, 1);
        if (growth > 0)
        {
            Rime = Maths.Toward(Rime, 1, growth * dt);
            if (Math.Abs(WindNow) > 0.05f) RimeSide = Maths.Toward(RimeSide, WindNow >= 0 ? -1 : 1, dt / RIME_TURN);
            return;
        }

        // Warm air melts it ten times as fast as the sun does in a frost.
        float melts = !frosty ? 10 : Sunlight > 0.5f ? 1 : 0;
        Rime = Maths.Toward(Rime, 0, melts * dt / Math.Max(snow.rimeMelt, 1));
    }
}

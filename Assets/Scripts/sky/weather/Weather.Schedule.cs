namespace Tarnwel;

// Each sol draws its weather once. It then waits for its hour, gathers, lasts and fades, on into the night if need be.
public partial class Weather
{
    /// <summary>
    /// Stages of a sol's weather. Wait: for its hour. Gather, Fade: it comes up and dies away. Body: it is at full strength.
    /// Idle: there is none, or it is over. Saves hold their numbers, so keep the order.
    /// </summary>
    public enum Stage { Idle, Wait, Gather, Body, Fade }

    /// <summary>Seconds in which a hurricane gathers, and in which it fades.</summary>
    const float HURRICANE_WARN = 30, HURRICANE_TAIL = 40;

    /// <summary>Seconds in which a blizzard gathers, and in which it fades.</summary>
    const float BLIZZARD_WARN = 25, BLIZZARD_TAIL = 35;

    /// <summary>Latest start of a sol's weather, as a share of the day.</summary>
    const float LATEST = 0.8f;

    /// <summary>How sharply the rain of an eclipse sets in at most, 0 to 1.</summary>
    const float ECLIPSE_RUSH = 0.2f;

    Stage stage;

    /// <summary>Seconds left of the stage, without end if infinite.</summary>
    float stageT = float.PositiveInfinity;

    /// <summary>The sol's weather, and what falls in it.</summary>
    Phase planned;
    RainKind plannedKind;

    /// <summary>True while the planned acid rain falls as water, because the air can be breathed.</summary>
    bool acidHeld;

    /// <summary>How sharply rain or snow sets in, 0 to 1. That sets its wind, its gusts and its pace.</summary>
    float rush;

    /// <summary>The last sol for which the dice have chosen the weather, or which had to go without.</summary>
    int drawnDay;

    /// <summary>True while an eclipse brings weather of its own.</summary>
    bool eclipseOn;

    void Schedule(World world, float dt)
    {
        bool eclipse = world.Eclipsing;
        if (forced || HoldClear)
        {
            eclipseOn &= eclipse;
            if (!forced) Rest();
            return;
        }
        FollowEclipse(eclipse);
        if (world.PollenFalling || AuroraClears)
        {
            Hush();
            drawnDay = world.Day;
        }
        else if (world.Day != drawnDay && !world.IsNight)
        {
            drawnDay = world.Day;
            diamondDay = Cfg.diamondChance > 0 && SnowFalls(world) && Dice.value < Cfg.diamondChance;
            if (stage == Stage.Idle) RollDay(world);
        }
        stageT -= dt;
        if (stageT <= 0) NextStage();
    }

    /// <summary>
    /// Gives an eclipse its own weather. What an earlier sol has planned goes on behind it, and shows in Now from the first
    /// stage that begins after the eclipse.
    /// </summary>
    void FollowEclipse(bool eclipse)
    {
        if (eclipse)
        {
            if (!eclipseOn) rush = EclipseStorm ? 1 : Math.Min(rush, ECLIPSE_RUSH);
            Now = EclipseStorm ? Phase.Hurricane : Phase.Rain;
        }
        else if (eclipseOn && stage == Stage.Idle) Now = Phase.Clear;
        eclipseOn = eclipse;
    }

    /// <summary>Ends the sol's weather, or cancels it if it still waits for its hour.</summary>
    void Hush()
    {
        if (stage != Stage.Idle) Rest();
    }

    /// <summary>Clears the sky until the next sol.</summary>
    void Rest()
    {
        planned = Now = Phase.Clear;
        stage = Stage.Idle;
        stageT = float.PositiveInfinity;
    }

    /// <summary>Draws the sol's weather by the dice.</summary>
    void RollDay(World world)
    {
        planned = Phase.Clear;
        plannedKind = RainKind.Water;
        acidHeld = false;
        if (!world.EclipseDay) planned = RollPhase(world);
        if (planned == Phase.Clear)
        {
            Rest();
            return;
        }
        stage = Stage.Wait;
        stageT = Dice.Range(0, LATEST * World.DayLength);
        Now = Phase.Clear;
    }

    Phase RollPhase(World world)
    {
        int sol = world.Day;
        if (SnowFalls(world) && Cfg.blizzardFromSol <= sol && Cfg.blizzardEvery > 0 && Dice.value < 1 / Cfg.blizzardEvery)
        {
            rush = 1;
            return Phase.Blizzard;
        }
        if (HurricaneDue(sol))
        {
            hurricaneFrom = sol;   // the wait for the next one counts from here
            rush = 1;
            hurricaneLot = Dice.Range(LEAST_LOT, MOST_LOT);
            return Phase.Hurricane;
        }
        if (Cfg.rainFromSol <= sol && Dice.value < Cfg.rainChance) return RollRain(world);
        return Cfg.overcastFromSol <= sol && Dice.value < Cfg.overcastChance ? Phase.Overcast : Phase.Clear;
    }

    Phase RollRain(World world)
    {
        bool storm = Cfg.stormFromSol <= world.Day && Dice.value < Cfg.stormChance;
        if (!world.Breathable && Dice.value < Cfg.acidChance) plannedKind = RainKind.Acid;
        rush = RollRush();
        if (SnowFalls(world)) return storm ? Phase.SnowStorm : Phase.Snow;
        return storm ? Phase.Storm : Phase.Rain;
    }

    float RollRush()
    {
        if (rushHold >= 0) return rushHold;
        return Dice.value < Maths.Clamp01(Cfg.rainSharp) ? Dice.Range(0.55f, 1f) : Dice.Range(0f, 0.3f);
    }

    void NextStage()
    {
        bool gale = Gale(planned);
        (stage, stageT, Now) = stage switch
        {
            Stage.Wait => (Stage.Gather, Lasts(HURRICANE_WARN, BLIZZARD_WARN, Cfg.cloudTime), gale ? planned : Phase.Overcast),
            Stage.Gather => (Stage.Body, BodyLasts(gale), planned),
            Stage.Body => (Stage.Fade, Lasts(HURRICANE_TAIL, BLIZZARD_TAIL, Cfg.cloudTime), gale ? planned : Phase.Overcast),
            _ => (Stage.Idle, float.PositiveInfinity, Phase.Clear),
        };
        if (stage == Stage.Gather) Kind = plannedKind;
    }

    /// <summary>Returns the seconds for which the planned weather will last: random, except for hurricanes and blizzards.</summary>
    float BodyLasts(bool gale) =>
        gale ? Lasts(Cfg.hurricaneTime, Cfg.blizzardTime, other: 0) : Dice.Range(Cfg.rainMin, Cfg.rainMax);

    /// <summary>Picks the seconds that belong to the planned weather.</summary>
    float Lasts(float hurricane, float blizzard, float other) => planned switch
    {
        Phase.Hurricane => hurricane,
        Phase.Blizzard => blizzard,
        _ => other,
    };
}

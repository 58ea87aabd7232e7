namespace Tarnwel;

// The hour, read and set.
public sealed partial class World
{
    /// <summary>
    /// Seconds that a clock set by hand keeps from the end of its day or night, lest nightfall or dawn follow in the next frame.
    /// </summary>
    const float SHORT_OF_END = 0.05f;

    /// <summary>Seconds by which <see cref="SkipHalfDay"/> puts the clock forward.</summary>
    const float SKIP = 10;

    /// <summary>How near the night is, from 0 to 1.</summary>
    public float Dusk()
    {
        if (IsNight) return 1;
        float lasts = Math.Min(GameConfig.I.world.duskTime, DayLength / 2);
        return lasts < 0.01f ? 0 : Ease.Smooth(1 - (DayLength - CycleT) / lasts);
    }

    /// <summary>Seconds until sunset; 0 at night.</summary>
    public float ToSunset => IsNight ? 0 : Math.Max(0, DayLength - CycleT);

    /// <summary>Share of the night that is over; 0 by day.</summary>
    public float NightPart => IsNight ? PhasePart : 0;

    /// <summary>0 to 1 through the day, 1 to 2 through the night.</summary>
    public float SkyPhase => IsNight ? 1 + PhasePart : PhasePart;

    float PhasePart => Maths.Clamp01(CycleT / Math.Max(PhaseLength, 1));

    /// <summary>Sets the clock. The phase counts like <see cref="SkyPhase"/>, and begins again after 2.</summary>
    public void SkyClock(float phase)
    {
        phase = Math.Clamp(phase - MathF.Floor(phase / 2) * 2, 0, 2);
        IsNight = phase >= 1;
        SetCycleTime(PhaseLength * (IsNight ? phase - 1 : phase));
    }

    /// <summary>Moves the clock by a share of this day or this night.</summary>
    public void ScrubClock(float share) => SetCycleTime(CycleT + PhaseLength * share);

    /// <summary>Sets the seconds since this day or night began, but never quite to its end.</summary>
    void SetCycleTime(float seconds)
    {
        CycleT = Math.Clamp(seconds, 0, Math.Max(PhaseLength - SHORT_OF_END, 0));
        SettleLight();
    }

    /// <summary>
    /// A cheat: puts the clock forward by ten seconds (not half a day), through a dusk or dawn if one is due. Robots and creatures
    /// stay as they are. While the biome stands still because its player is in space, only the sky turns.
    /// </summary>
    public void SkipHalfDay()
    {
        float left = SKIP;
        // Part by part, since a short day or night may end within the skip.
        for (int i = 0; i < 8 && left > 0.0001f; i++)
        {
            float step = Math.Min(left, Math.Max(0, PhaseLength - CycleT));
            if (spaceHold) TurnSky(step);
            else UpdateTime(step);
            left -= step;
        }
    }
}

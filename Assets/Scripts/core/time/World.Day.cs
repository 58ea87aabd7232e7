namespace Tarnwel;

// What the world's clock says.
public sealed partial class World
{
    /// <summary>Number of the sol (a day and a night of the planet) that players see.</summary>
    public int Day = 1;

    /// <summary>
    /// Number of the sol in this biome, from 1; nights get harder with it. Each biome has its own, while <see cref="Day"/> counts
    /// the sols of the whole party.
    /// </summary>
    public int DifficultyIndex = 1;

    /// <summary>
    /// Seconds since this day or this night began. While a lone player is in space and the biome stands still, this and IsNight
    /// go on with the sky there, but Day doesn't: see SpaceTime.
    /// </summary>
    public float CycleT;
    public bool IsNight;

    /// <summary>How light the hour and an eclipse make it, from 0 at night to 1 by day.</summary>
    public float Daylight = 1;

    /// <summary>How light it is with clouds and everything else, from 0 to 1.</summary>
    public float Ambient { get; internal set; } = 1;

    public static float DayLength => GameConfig.I.world.dayLength;
    public static float NightLength => GameConfig.I.world.nightLength;
    public static float SolLength => Math.Max(1, DayLength + NightLength);

    /// <summary>
    /// The time in sols: the number of the current one, and as a fraction how much of it is over. It falls back at each dawn in
    /// space while the biome stands still.
    /// </summary>
    public float SolNow => Day + (IsNight ? DayLength + CycleT : CycleT) / SolLength;

    float PhaseLength => IsNight ? NightLength : DayLength;
}

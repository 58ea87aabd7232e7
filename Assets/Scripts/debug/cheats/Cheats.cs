namespace Tarnwel;

/// <summary>The developers' switches. All are off in the released game.</summary>
public static partial class Cheats
{
    const string WHY = "чит панели: живёт всю сессию";

    /// <summary>Pixels between the ruler's long ticks, and between its big ones.</summary>
    public const float RULER_STEP = 100, RULER_BIG = 1000;

    /// <summary>Energy doesn't run out; buildings cost nothing; no creatures come.</summary>
    [Lasting(WHY)] public static bool InfiniteEnergy, FreeBuilds, Peace;

    /// <summary>The tools that are open.</summary>
    [Lasting(WHY)] public static bool Ruler, Tape, ShowHp, Move, Kill, Inspect, WallCams;

    /// <summary>A sheet that is tried on as the ground.</summary>
    [Lasting(WHY)] public static string GroundTry;

    /// <summary>How many times as fast the world runs.</summary>
    [Lasting(WHY)] public static float TimeScale = 1;
}

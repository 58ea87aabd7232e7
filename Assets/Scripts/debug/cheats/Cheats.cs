namespace Tarnwel;

/// <summary>The developers' switches. The players' mode turns off most of them for as long as it lasts.</summary>
public static partial class Cheats
{
    const string WHY = "чит панели: живёт всю сессию";

    /// <summary>Pixels between two long marks of the ruler, and between two of its longest ones.</summary>
    public const float RULER_STEP = 100, RULER_BIG = 1000;

    /// <summary>True while the hero's energy doesn't run out.</summary>
    [Lasting(WHY)] public static bool InfiniteEnergy;

    /// <summary>True while factories, workshops and plinths work without being paid. Walls and turrets still cost.</summary>
    [Lasting(WHY)] public static bool FreeBuilds;

    /// <summary>True while no raid comes and no alien prop strikes. A hero who lingers at a cave's front is still hunted.</summary>
    [Lasting(WHY)] public static bool Peace;

    /// <summary>
    /// Whether each of the tools is open. Tape is the tape measure, not recorded input; Move drags things to other places;
    /// WallCams are small pictures of the base's outermost walls.
    /// </summary>
    [Lasting(WHY)] public static bool Ruler, Tape, ShowHp, Move, Kill, Inspect, WallCams;

    /// <summary>Name of a sheet that is tried out as the ground; null for the usual one.</summary>
    [Lasting(WHY)] public static string GroundTry;

    /// <summary>How many times faster the world runs.</summary>
    [Lasting(WHY)] public static float TimeScale = 1;

    /// <summary>Whether this frame's right click has switched a tool off, and so does nothing else.</summary>
    public static bool RightClickEaten => Killer.RightEaten == Time.Frame;

    public static void EatRightClick() => Killer.RightEaten = Time.Frame;
}

namespace Tarnwel;

public sealed partial class World
{
    /// <summary>How far a turret stands before the outermost wall.</summary>
    [Unbuilt] public static float TURRET_AHEAD => 0;

    /// <summary>The places of walls on both sides, as distances, the nearest first.</summary>
    [Unbuilt] public static float[] WALL_SLOTS => [];

    /// <summary>The same by side, and places that were too near to a cave. None until they are planned.</summary>
    [Party] public static float[] slotsLeft, slotsRight;
    [Party] public static readonly List<float> skippedLeft = [], skippedRight = [];

    /// <summary>Takes the saved places, or draws new ones.</summary>
    [Unbuilt] public static void PlanWalls(List<float> left, List<float> right) { }

    /// <summary>Draws the places of one side.</summary>
    [Unbuilt] public static float[] RollWalls(float extra, int side) => [];

    /// <summary>How many lie before the first cave.</summary>
    [Unbuilt] public static int InnerWallsOf(int side) => 0;

    /// <summary>Where turrets can stand.</summary>
    [Unbuilt] public List<float> TurretStops() => [];
    [Unbuilt] public Turret NearTurret(float x) => null;

    /// <summary>A wall and its turret keep away from caves, and from the workshops.</summary>
    [Unbuilt] public static bool WallClear(float x) => true;
    [Unbuilt] public static bool WallClearOfFactories(float slot, int side) => true;
    [Unbuilt] public void DropWallsNearBossDen() { }
}

namespace Tarnwel;

/// <summary>Icons of what is in the world, and of what can be done there.</summary>
public static partial class CheatIcons
{
    [Unbuilt] public static void Backpack(UiObject at, Color col) { }
    [Unbuilt] public static void Bolt(UiObject at, Color col) { }
    [Unbuilt] public static void Bug(UiObject at, Color col) { }
    [Unbuilt] public static void Can(UiObject at, Color col) { }
    [Unbuilt] public static void Charge(UiObject at, Color col) { }
    [Unbuilt] public static void CreaturePick(UiObject at, Color col) { }
    [Unbuilt] public static void Crystal(UiObject at, Color col) { }
    [Unbuilt] public static void Drill(UiObject at, Color col) { }
    [Unbuilt] public static void Fill(UiObject at, Color col) { }
    [Unbuilt] public static void Flask(UiObject at, Color col) { }
    [Unbuilt] public static void Gate(UiObject at, Color col) { }
    [Unbuilt] public static void Guide(UiObject at, Color col) { }
    [Unbuilt] public static void Hammer(UiObject at, Color col) { }
    [Unbuilt] public static void Money(UiObject at, Color col) { }
    [Unbuilt] public static void Parade(UiObject at, Color col) { }
    [Unbuilt] public static void RobotPick(UiObject at, Color col) { }
    [Unbuilt] public static void Rocket(UiObject at, Color col) { }
    [Unbuilt] public static void Rover(UiObject at, Color col) { }
    [Unbuilt] public static void Ruler(UiObject at, Color col) { }
    [Unbuilt] public static void Shard(UiObject at, Color col) { }
    [Unbuilt] public static void Soil(UiObject at, Color col) { }
    [Unbuilt] public static void Spade(UiObject at, Color col) { }
    [Unbuilt] public static void Sprout(UiObject at, Color col) { }
    [Unbuilt] public static void Target(UiObject at, Color col) { }
    [Unbuilt] public static void Tentacles(UiObject at, Color col) { }
    [Unbuilt] public static void Titan(UiObject at, Color col) { }
    [Unbuilt] public static void Torch(UiObject at, Color col) { }
    [Unbuilt] public static void Tower(UiObject at, Color col) { }
    [Unbuilt] public static void ToWall(UiObject at, Color col) { }
    [Unbuilt] public static void Wheat(UiObject at, Color col) { }
    [Unbuilt] public static void WipeCrew(UiObject at, Color col) { }
    [Unbuilt] public static void WipeFoes(UiObject at, Color col) { }
    [Unbuilt] public static void Worker(UiObject at, Color col) { }
}

namespace Tarnwel;

/// <summary>Icons of what a stand's buttons do.</summary>
public static partial class CheatIcons
{
    [Unbuilt] public static void Arrows(UiObject at, Color col) { }
    [Unbuilt] public static void Beacon(UiObject at, Color col) { }
    [Unbuilt] public static void Brawl(UiObject at, Color col) { }
    [Unbuilt] public static void Copy(UiObject at, Color col) { }
    [Unbuilt] public static void Crack(UiObject at, Color col) { }
    [Unbuilt] public static void Cross(UiObject at, Color col) { }
    [Unbuilt] public static void Defaults(UiObject at, Color col) { }
    [Unbuilt] public static void Dice(UiObject at, Color col) { }
    [Unbuilt] public static void Drain(UiObject at, Color col) { }
    [Unbuilt] public static void Gabarit(UiObject at, Color col) { }
    [Unbuilt] public static void Hold(UiObject at, Color col) { }
    [Unbuilt] public static void Layers(UiObject at, Color col) { }
    [Unbuilt] public static void Minus(UiObject at, Color col) { }
    [Unbuilt] public static void Move(UiObject at, Color col) { }
    [Unbuilt] public static void NoFire(UiObject at, Color col) { }
    [Unbuilt] public static void Oxygen(UiObject at, Color col) { }
    [Unbuilt] public static void Patrol(UiObject at, Color col) { }
    [Unbuilt] public static void Pause(UiObject at, Color col) { }
    [Unbuilt] public static void Pay(UiObject at, Color col) { }
    [Unbuilt] public static void Plus(UiObject at, Color col) { }
    [Unbuilt] public static void PourIn(UiObject at, Color col) { }
    [Unbuilt] public static void PourOut(UiObject at, Color col) { }
    [Unbuilt] public static void Reap(UiObject at, Color col) { }
    [Unbuilt] public static void Shake(UiObject at, Color col) { }
    [Unbuilt] public static void Shatter(UiObject at, Color col) { }
    [Unbuilt] public static void Snail(UiObject at, Color col) { }
    [Unbuilt] public static void Speed(UiObject at, Color col, float speed) { }
    [Unbuilt] public static void Stand(UiObject at, Color col) { }
    [Unbuilt] public static void Still(UiObject at, Color col) { }
    [Unbuilt] public static void Tips(UiObject at, Color col) { }
    [Unbuilt] public static void TowerAtWall(UiObject at, Color col) { }
    [Unbuilt] public static void UndoStep(UiObject at, Color col) { }
    [Unbuilt] public static void Wilt(UiObject at, Color col) { }
}

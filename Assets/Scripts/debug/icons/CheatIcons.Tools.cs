namespace Tarnwel;

/// <summary>Icons of windows, files and switches.</summary>
public static partial class CheatIcons
{
    [Unbuilt] public static void BackToMenu(UiObject at, Color col) { }
    [Unbuilt] public static void BakeCode(UiObject at, Color col) { }
    [Unbuilt] public static void Close(UiObject at, Color col) { }
    [Unbuilt] public static void DropDown(UiObject at, Color col) { }
    [Unbuilt] public static void Eraser(UiObject at, Color col) { }
    [Unbuilt] public static void EyeOff(UiObject at, Color col) { }
    [Unbuilt] public static void EyeOpen(UiObject at, Color col) { }
    [Unbuilt] public static void Grid(UiObject at, Color col) { }
    [Unbuilt] public static void LauncherPanel(UiObject at, Color col) { }
    [Unbuilt] public static void Like(UiObject at, Color col) { }
    [Unbuilt] public static void Load(UiObject at, Color col) { }
    [Unbuilt] public static void MousePointer(UiObject at, Color col) { }
    [Unbuilt] public static void MousePointerOff(UiObject at, Color col) { }
    [Unbuilt] public static void MoveX(UiObject at, Color col) { }
    [Unbuilt] public static void MoveY(UiObject at, Color col) { }
    [Unbuilt] public static void Music(UiObject at, Color col) { }
    [Unbuilt] public static void MusicOff(UiObject at, Color col) { }
    [Unbuilt] public static void Next(UiObject at, Color col) { }
    [Unbuilt] public static void Play(UiObject at, Color col) { }
    [Unbuilt] public static void Restart(UiObject at, Color col) { }
    [Unbuilt] public static void Save(UiObject at, Color col) { }
    [Unbuilt] public static void Speedometer(UiObject at, Color col) { }
    [Unbuilt] public static void TraceOff(UiObject at, Color col) { }
    [Unbuilt] public static void TraceOn(UiObject at, Color col) { }
    [Unbuilt] public static void Trash(UiObject at, Color col) { }
    [Unbuilt] public static void Volume(UiObject at, Color col) { }
    [Unbuilt] public static void VolumeOff(UiObject at, Color col) { }
}

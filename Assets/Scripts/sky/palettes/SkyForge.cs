namespace Tarnwel;

/// <summary>The developers' editor of the sky palettes.</summary>
[NotSaved("окно инструмента: палитры живут в config.json")]
public sealed partial class SkyForge : Component
{
    [Unbuilt] public static bool IsOpen => false;
    [Unbuilt] public static void Toggle() { }
    [Unbuilt] public static void ToggleScenery() { }
}

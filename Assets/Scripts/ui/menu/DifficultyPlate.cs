namespace Tarnwel;

/// <summary>A skull that slides between easy, normal and hard.</summary>
public sealed partial class DifficultyPlate
{
    public static readonly string[] SKULL = ["ui_menu_skull_s", "ui_menu_skull_m", "ui_menu_skull_l"];

    /// <summary>Pixels of the screen for one of the plate's.</summary>
    public float Unit;

    /// <param name="skull">Takes this picture as its skull, if there is one.</param>
    [Unbuilt] public DifficultyPlate(UiObject host, float unit, Image skull = null) => Unit = unit;

    [Unbuilt] public bool Dragging => false;
    [Unbuilt] public static void Set(int level) { }

    /// <summary>True when the point is on the skull.</summary>
    [Unbuilt] public bool Grab(Vector2 screen) => false;
    [Unbuilt] public void DragTo(Vector2 screen) { }
    [Unbuilt] public void Drop() { }
    [Unbuilt] public void Pick(Vector2 screen) { }
    [Unbuilt] public void Paint(bool chosen) { }
}

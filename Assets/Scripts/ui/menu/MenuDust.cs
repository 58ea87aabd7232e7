namespace Tarnwel;

/// <summary>The moving backdrop of the menu.</summary>
[NotSaved("фон меню: строится при открытии")]
public sealed partial class MenuDust : Component
{
    [Unbuilt] public static MenuDust Create(UiObject parent) => null;
    [Unbuilt] public void Begin() { }
}

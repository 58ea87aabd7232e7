namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>At tall 1 its knob is 16 high.</summary>
    [Unbuilt] public Slider MakeSlider(UiObject parent, float min, float max, float value, float tall = 1) => null;

    /// <summary>Shows by its colour that the value isn't the usual one.</summary>
    [Unbuilt] public static void PaintKnob(Slider s, bool changed) { }
    [Unbuilt] public static void ResetOnDoubleClick(Slider s, Action reset) { }
}

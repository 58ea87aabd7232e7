namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>At tall 1 its knob is 16 high.</summary>
    [Unbuilt] public Slider MakeSlider(UiObject parent, float min, float max, float value, float tall = 1) => null;

    /// <summary>Shows by its colour that the value isn't the usual one.</summary>
    [Unbuilt] public static void PaintKnob(Slider s, bool changed) { }

    /// <summary>The same, and keeps it right when the colours change.</summary>
    [Unbuilt] public void MarkKnob(Slider s, Func<bool> changed) { }
    [Unbuilt] public static void ResetOnDoubleClick(Slider s, Action reset) { }

    [Unbuilt] Scrollbar MakeScrollbar(UiObject parent) => null;

    /// <summary>Where the page's rows begin, below the top of the page.</summary>
    [Unbuilt] void SetListTop(float top) { }

    /// <summary>Follows the colours that are set for sliders, in every frame.</summary>
    [Unbuilt] void RepaintTracks() { }
}

namespace Tarnwel;

/// <summary>A right click during a drag puts the slider back.</summary>
public sealed partial class SliderRevert : Component
{
    public Slider Slider;
}

/*
 * Checks the slider that SettingsMenu.MakeSlider builds: dragging, cancelling a drag, the wheel,
 * odd numbers and the knob's colour. The constructor makes one from 0 to 10 that is 200 wide, so
 * 20 pixels are worth 1. Changes that the slider announces are collected in heard, while
 * SetSilently gives a test its starting value without adding to that list.
 */
using Tarnwel;

namespace Game.Tests.Tools.Kit;

public sealed class SliderTests : IDisposable
{
    readonly ToolDesk desk = new();
    readonly SettingsMenu menu;
    readonly Slider slider;
    readonly List<float> heard = [];

    public SliderTests()
    {
        menu = new UiObject("menu", desk.Canvas).Add<SettingsMenu>();
        // 12 is above the maximum and is cut to 10, which is the value that tests start from. The
        // listener is added later and doesn't hear of it.
        slider = menu.MakeSlider(desk.Canvas, min: 0, max: 10, value: 12);
        slider.Box.Size = new(200, 16);
        slider.Changed += heard.Add;
    }

    public void Dispose() => desk.Dispose();

    [Fact]
    public void ARightClickTakesADragBackAndTheSliderRestsUntilTheButtonIsUp()
    {
        Assert.Equal(10, slider.Value);
        slider.SetSilently(2);
        desk.Frames(1);
        desk.Move(ToolDesk.Middle(slider.Box));
        desk.Left(down: true);
        Assert.Equal(5, slider.Value, 0.1f);
        desk.Right(down: true);
        // The right button brings back the value from before the drag, and listeners are told of
        // it like any other change.
        Assert.Equal((2, 2), (slider.Value, heard[^1]));
        desk.Move(ToolDesk.Middle(slider.Box) + new Vector2(50, 0));
        // The left button is still down, but the cancelled drag must not go on.
        Assert.Equal(2, slider.Value);
        desk.Right(down: false);
        desk.Left(down: false);
        desk.Left(down: true);
        // Only a new press counts, after both buttons were up. The pointer is 50 pixels right of
        // the middle: 5 + 50 / 20 = 7.5.
        Assert.Equal(7.5f, slider.Value, 0.2f);
    }

    [Fact]
    public void ASliderThatIsOffStaysOffWhateverIsClicked()
    {
        // The same buttons as in a cancelled drag. The end of the slider's rest must not switch on
        // one that was off before.
        slider.Interactable = false;
        desk.Move(ToolDesk.Middle(slider.Box));
        desk.Left(down: true);
        desk.Right(down: true);
        desk.Right(down: false);
        desk.Left(down: false);
        Assert.False(slider.Interactable);
    }

    /// <summary>Touchpads and some mice also scroll to a side.</summary>
    [Theory]
    [InlineData(1, 0, 2)]
    [InlineData(0, 1, 2.25f)]
    [InlineData(0, -1, 1.75f)]
    public void OnlyScrollingUpOrDownMovesASlider(float aside, float up, float value)
    {
        slider.SetSilently(2);
        var wheel = slider.Object.Add<ForgeUi.SliderWheel>();
        wheel.Slider = slider;
        // Called directly, since the desk's own Wheel can't scroll to a side. One notch up or down
        // is worth 0.25 on this range of 10.
        wheel.OnScroll(new() { Wheel = new(aside, up) });
        Assert.Equal(value, slider.Value, 0.001f);
    }

    [Fact]
    public void NaNMovesNothingAndAnInfiniteNumberGoesToTheEnd()
    {
        slider.SetSilently(3);
        slider.Value = float.NaN;
        // NaN is ignored altogether: the value stays and nobody is told.
        Assert.Equal((3, 0), (slider.Value, heard.Count));
        slider.Value = float.PositiveInfinity;
        Assert.Equal((10, 1), (slider.Value, heard.Count));
    }

    [Fact]
    public void AKnobShowsWhetherItsValueIsTheUsualOne()
    {
        menu.MarkKnob(slider, () => slider.Value != 10);
        var core = slider.Handle.Find("core").Get<Image>();
        Assert.Equal(SettingsMenu.TEXT, core.Color);
        slider.SetSilently(3);
        // A silent change doesn't repaint the knob here, so the test asks for it.
        SettingsMenu.PaintKnob(slider, changed: true);
        Assert.Equal("#FFC759", ColorField.Hex(core.Color));   // the settings' own knobChangedColor
    }
}

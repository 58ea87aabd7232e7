/*
 * Checks parts that SettingsMenu builds: panels that let clicks through or stop them, dialog
 * buttons that fit their word, and text centred by its capitals. The constructor sets up a Desk
 * with a canvas and an event system of its own. Only the first test uses the mouse, through Click,
 * while the others build a part and measure it.
 */
using Game.Tests.Input;
using Tarnwel;

namespace Game.Tests.Tools.Kit;

public sealed class WidgetTests : IDisposable
{
    readonly Desk desk = new();
    readonly UiObject canvas;

    public WidgetTests()
    {
        GameConfig.Load();
        canvas = (UiObject)Canvas.Make("tool", 0).Object;
        SettingsMenu.EnsureEventSystem();
    }

    public void Dispose() => desk.Dispose();

    [Fact]
    public void OnlyClearPanelsLetTheClickThrough()
    {
        int clicks = 0;
        SettingsMenu.PlainButton(canvas, "Дальше", () => clicks++).Stretch();
        // Added after the button, so it lies on top of it and would take the click if it weren't
        // clear.
        SettingsMenu.Panel(canvas, "cover", SettingsMenu.CLEAR).Stretch();
        Click();
        Assert.Equal(1, clicks);
        Assert.Null(UiEvents.Selected);

        // An alpha of 0.01 can hardly be seen but is enough to catch the pointer, so the count
        // stays at 1.
        SettingsMenu.Panel(canvas, "cover", new(0, 0, 0, 0.01f)).Stretch();
        Click();
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData("", 96)]
    [InlineData("Выкинуть всё, что не сохранено", 200)]
    public void DialogButtonsAreWideEnoughForTheirWord(string word, float least)
    {
        var button = SettingsMenu.DialogButton(canvas, word, "\uE06C", SettingsMenu.TEXT, onClick: null);
        var caption = button.Find("label").Get<Label>();
        // The upper limit catches a button that is far too wide. For an empty word the range is 96
        // to 192.
        Assert.InRange(button.Size.X, least, 2 * Math.Max(least, caption.PreferredWidth));
        Assert.True(caption.PreferredWidth <= caption.Box.Rect.W);
    }

    [Fact]
    public void CapitalsStandInTheMiddle()
    {
        const float TOP = -10, HEIGHT = 40;
        var text = SettingsMenu.PlainText(canvas, "Настройки", 20, SettingsMenu.TEXT, TextAlign.Left);
        SettingsMenu.At(text, new(0, 1), new(0, 1), new(10, TOP), new(200, HEIGHT));
        SettingsMenu.CenterCaps(text);
        var capital = new TextLayout();
        // One capital is laid out with the text's own settings, and half its lowest plus highest
        // corner is its middle. The box's place is added, since centring may move the box.
        capital.Lay("Н", text.Settings);
        float middle = (capital.Corners.Min(c => c.Y) + capital.Corners.Max(c => c.Y)) / 2 + text.Box.Place.Y;
        // The box's top is at -10 and it is 40 high, so its middle is at -10 - 20 = -30.
        Assert.Equal(TOP - HEIGHT / 2, middle, 0.01f);
    }

    void Click()
    {
        // The first frame only brings the pointer there. The press and the release then come in
        // frames of their own, as a click needs both.
        desk.Mouse.SetState(new(400, 300), default, left: false, right: false);
        desk.Frame();
        desk.Mouse.SetState(new(400, 300), default, left: true, right: false);
        desk.Frame();
        desk.Mouse.SetState(new(400, 300), default, left: false, right: false);
        desk.Frame(2);
    }
}

/*
 * Checks the small components that answer the pointer: kinds of double click, a held step, a
 * context menu, a gliding list, a turning arrow and a tip that follows. The tests put them on a
 * shared square of 100 pixels or on the canvas, move the desk's mouse, and read a counter or the
 * part's state. Time passes only in the desk's frames of 1/60 second, one of them for each change
 * of the mouse, so the expected counts and angles depend on how many frames a test runs.
 */
using Tarnwel;

namespace Game.Tests.Tools.Kit;

public sealed class PointerTests : IDisposable
{
    readonly ToolDesk desk = new();
    readonly UiObject square;

    public PointerTests() => square = desk.Square();

    public void Dispose() => desk.Dispose();

    /// <summary>
    /// DoubleTap hears only the second click, DoubleClickReset each one from the second on, and DoubleClick every other one.
    /// </summary>
    [Theory]
    [InlineData(false, 1, "")]
    [InlineData(false, 2, "tap reset double")]
    [InlineData(false, 3, "tap reset double reset")]
    [InlineData(false, 4, "tap reset double reset reset double")]
    [InlineData(true, 2, "right tap double right")]
    public void EachKindOfDoubleClickCountsInItsOwnWay(bool right, int clicks, string told)
    {
        List<string> heard = [];
        square.Add<RightClick>().Init(() => heard.Add("right"));
        square.Add<DoubleTap>().twice = () => heard.Add("tap");
        square.Add<DoubleClickReset>().Reset = () => heard.Add("reset");
        square.Add<DoubleClick>().Init(() => heard.Add("double"));
        desk.Click(square, clicks, right);
        // Both lists are sorted, as the order in which components hear the same click isn't
        // checked. Dropping empty entries turns "" into an empty list, which a single click needs.
        Assert.Equal(told.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order(), heard.Order());
    }

    [Fact]
    public void TheFlashOfADoubleClickLeavesThePictureAsItWas()
    {
        square.Add<DoubleClick>().Init(null);
        // Four clicks make two double clicks, four frames apart. The second flash must not take a
        // colour or size left by the first for the usual one.
        desk.Click(square, 4);
        Assert.NotEqual(Color.White, square.Get<Image>().Color);
        desk.Seconds(0.5f);
        Assert.Equal((Color.White, Vector2.One), (square.Get<Image>().Color, square.Scale));
    }

    [Fact]
    public void AHeldStepRepeatsEverFasterUntilThePointerLeaves()
    {
        int steps = 0;
        square.Add<HoldRepeat>().step = () => steps++;
        desk.Move(ToolDesk.Middle(square));
        desk.Left(down: true);
        // The first step comes with the press itself, and only one more follows in the next half
        // second.
        Assert.Equal(1, steps);
        desk.Seconds(0.5f);
        Assert.Equal(2, steps);
        desk.Seconds(1.5f);
        int atFirst = steps;
        desk.Seconds(1);
        // After two seconds the pace has settled at about 25 steps a second. The range leaves room
        // for one step more or less at the ends of the measured second.
        Assert.InRange(steps - atFirst, 24, 26);
        // The button is still held here, so it is leaving the square that stops the steps.
        desk.Move(new(1, 1));
        int before = steps;
        desk.Seconds(1);
        Assert.Equal(before, steps);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void ARightClickOpensAMenuUnlessTheLeftButtonIsHeldToo(bool chord, int opened)
    {
        int menus = 0;
        square.Add<ContextClick>().act = _ => menus++;
        desk.Move(ToolDesk.Middle(square));
        // With chord false this only runs a frame. With true the left button goes down first and
        // is still held when the right one comes up.
        desk.Left(chord);
        desk.Right(down: true);
        desk.Right(down: false);
        Assert.Equal(opened, menus);
    }

    [Fact]
    public void AListGlidesToWhereTheWheelSendsItAndNoFurther()
    {
        GameConfig.I.game.scrollSmooth = 0.1f;
        var list = square.Add<SmoothScroll>();
        list.Content = SettingsMenu.Column(square, "content", top: 0, pad: 0);
        (list.Content.Size, list.WheelStep) = (new(0, 400), 50);
        desk.Move(ToolDesk.Middle(square));

        desk.Wheel(-1);
        desk.Wheel(-1);
        // Two notches of 50 aim at 100, but only two frames have passed, so the list is still on
        // its way.
        Assert.InRange(list.Offset, 1, 50);
        desk.Seconds(1.6f);
        Assert.Equal((100, false), (list.Offset, list.Gliding));

        desk.Wheel(-1);
        // An offset set by hand ends the glide. Otherwise the list would go on towards the wheel's
        // goal of 150.
        list.Offset = 20;
        desk.Frames(2);
        Assert.Equal((20, false), (list.Offset, list.Gliding));

        // The square shows 100 of the list's 400 pixels.
        for (int i = 0; i < 10; i++) desk.Wheel(-1);
        desk.Seconds(1.6f);
        // Ten notches ask for 500 more, but the list ends at 400 - 100 = 300.
        Assert.Equal((300, false), (list.Offset, list.Gliding));

        GameConfig.I.game.scrollSmooth = 0;
        // Without smoothing the list jumps within the wheel's own frame: 300 - 2 * 50 = 200.
        desk.Wheel(2);
        Assert.Equal(200, list.Offset);
    }

    [Fact]
    public void AnArrowThatIsBuiltAnewGoesOnTurningFromWhereItWas()
    {
        var old = new UiObject("arrow", square);
        old.Add<ArrowSpin>().Init("key", shut: false);
        old.Discard();
        var arrow = new UiObject("arrow", square);
        arrow.Add<ArrowSpin>().Init("key", shut: true);
        // The angle is remembered under "key" after the old arrow is gone. The new one starts at
        // the open arrow's 0 and turns to 90, the angle for shut.
        Assert.Equal(0, arrow.LocalAngle);
        desk.Seconds(0.08f);
        // 0.08 seconds are rounded to 5 frames, which ends partway through the turn.
        Assert.InRange(arrow.LocalAngle, 30, 60);
        desk.Seconds(0.2f);
        Assert.Equal(90, arrow.LocalAngle);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0)]
    [InlineData(0.5f, 1)]
    public void ATipHoldsItsLinesAndStaysWithinItsCanvas(float across, float up)
    {
        var tip = SettingsMenu.Panel(desk.Canvas, "tip", Color.Black);
        // The tip starts only 1 wide, so it has to grow to hold its text.
        SettingsMenu.At(tip, new(0.5f), new(0.5f, 1), Vector2.Zero, new(1, 30));
        var text = SettingsMenu.PlainText(tip, "Довольно длинная подсказка\nещё строка\nи ещё одна", 14, Color.White, TextAlign.Center);
        tip.Add<TipFollow>();
        // Across and up are shares of the screen. Taking 1 off each size keeps the pointer on the
        // last pixel and not beyond it.
        desk.Move(new Vector2(across, up) * new Vector2(Display.Width - 1, Display.Height - 1));
        desk.Frames(1);
        Rect at = tip.ScreenRect();
        Assert.True(at.W > 100 && tip.Size.Y >= text.PreferredHeight, at.ToString());
        Assert.True(at.X >= 6 && at.Y >= 6 && at.Right <= Display.Width - 6 && at.Top <= Display.Height - 6, at.ToString());
    }
}

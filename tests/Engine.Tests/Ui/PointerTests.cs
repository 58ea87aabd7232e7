/*
 * Plays gestures with a Hand over boxes and compares what their listeners hear. Each step of the
 * hand sets the mouse and runs a frame, in which the handlers are called; a listener adds its
 * object's name and a word to the static list, and Heard returns and empties it. The list is
 * static because the engine makes the listeners, which know nothing of the test, so the
 * constructor has to clear it. The tests of hits do without frames and ask through At.
 */
namespace Tarnwel.Engine.Tests;

public sealed class PointerTests : IDisposable
{
    readonly Hand hand = new();
    static readonly List<string> heard = [];

    public PointerTests() => heard.Clear();
    public void Dispose() => hand.Dispose();

    /// <summary>What was heard since the last question.</summary>
    static string Heard()
    {
        string all = string.Join(" ", heard);
        heard.Clear();
        return all;
    }

    abstract class Listener : Component
    {
        protected void Hear(string what) => heard.Add($"{Object.Name}.{what}");
    }

    sealed class Presses : Listener, IPointerDown, IPointerUp
    {
        public void OnPointerDown(PointerEvent e) => Hear("down");
        public void OnPointerUp(PointerEvent e) => Hear("up");
    }

    sealed class Clicks : Listener, IClick
    {
        /// <summary>
        /// A second click with the right button would read click2r.
        /// </summary>
        public void OnClick(PointerEvent e) => Hear($"click{e.Clicks}{(e.Button == PointerButton.Right ? "r" : "")}");
    }

    sealed class Drags : Listener, IMayDrag, IBeginDrag, IDrag, IEndDrag
    {
        /// <summary>
        /// Lets a test change the event before the gesture is decided.
        /// </summary>
        public Action<PointerEvent> AtPress;

        public void OnMayDrag(PointerEvent e)
        {
            Hear("may");
            AtPress?.Invoke(e);
        }

        public void OnBeginDrag(PointerEvent e) => Hear("begin");
        public void OnDrag(PointerEvent e) => Hear($"drag{e.Delta.X}");
        public void OnEndDrag(PointerEvent e) => Hear("end");
    }

    sealed class Hovers : Listener, IHover, IScroll
    {
        public void OnEnter(PointerEvent e) => Hear("enter");
        public void OnExit(PointerEvent e) => Hear("exit");
        public void OnScroll(PointerEvent e) => Hear($"scroll{e.Wheel.Y}");
    }

    [Fact]
    public void PressReleaseAndClickComeInOrder()
    {
        UiObject panel = hand.Box("panel", 0, 0, 200, 200), button = hand.Box("button", 50, 50, 50, 50, panel);
        panel.Add<Presses>();
        panel.Add<Clicks>();
        button.Add<Clicks>();
        button.Add<Presses>();

        hand.Click(60, 60);
        // The panel handles both as well but hears nothing: the nearest handler takes the event.
        Assert.Equal("button.down button.up button.click1", Heard());
        hand.Click(60, 60);
        Assert.Equal("button.down button.up button.click2", Heard());
        // Six frames take 0.3 seconds, after which clicks are counted anew. Besides, each mouse button has a count of its own.
        hand.Stage.Frames(6);
        hand.Click(60, 60, rightButton: true);
        Assert.Equal("button.down button.up button.click1r", Heard());

        // Let go elsewhere: the pressed one still hears of it, and nobody is clicked.
        hand.Press();
        hand.Move(10, 10);
        hand.Release();
        Assert.Equal("button.down button.up", Heard());

        // A click goes to the nearest element that handles clicks, if that is the same one at the press and at the release.
        hand.Stage.Frames(6);
        // Now the panel is the nearest click handler at both (60, 60) and (10, 10), while the
        // press itself still goes to the button.
        button.Get<Clicks>().Enabled = false;
        hand.Move(60, 60);
        hand.Press();
        hand.Move(10, 10);
        hand.Release();
        Assert.Equal("button.down button.up panel.click1", Heard());
    }

    /// <summary>Within one long frame the mouse button is released and pressed again, maybe elsewhere: two clicks.</summary>
    [Theory]
    [InlineData(10, "a.click1 a.click2")]
    [InlineData(110, "a.click1 b.click1")]
    public void NoClickIsLostBetweenTwoFrames(float secondX, string expected)
    {
        hand.Box("a", 0, 0, 50, 50).Add<Clicks>();
        hand.Box("b", 100, 0, 50, 50).Add<Clicks>();
        hand.Move(10, 10);
        hand.Press();
        // This goes past the hand, which still believes its button held, and runs no frame. The
        // Move below therefore presses again, and one frame gets both the release and the new
        // press.
        hand.Mouse.SetState(new(10, 10));
        hand.Move(secondX, 10);
        hand.Release();
        Assert.Equal(expected, Heard());
    }

    /// <summary>The presses of frames that ran no scripts are kept, and come late, one by one in the next frames.</summary>
    [Fact]
    public void AClickBehindLatePressesCountsOnce()
    {
        hand.Box("a", 0, 0, 50, 50).Add<Clicks>();
        hand.Move(10, 10);
        LatePresses.Gathering = true;
        // Makes four presses of W, with releases between them, in frames without scripts, so that
        // the click has to queue behind them.
        for (int i = 0; i < 8; i++)
        {
            hand.Keyboard.SetState(i % 2 == 0 ? [Key.W] : []);
            Devices.BeginFrame();
        }
        LatePresses.Gathering = false;
        hand.Press();
        hand.Release();
        // Enough frames for the late presses and the click to come through.
        hand.Stage.Frames(10);
        Assert.Equal("a.click1", Heard());
    }

    /// <summary>The mouse may be elsewhere when a long frame ends, or when the scripts get a press that came without them.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AClickLandsWhereItWasMade(bool late)
    {
        hand.Box("a", 0, 0, 50, 50).Add<Clicks>();
        hand.Box("b", 100, 0, 50, 50).Add<Clicks>();
        LatePresses.Gathering = late;
        // Press and release happen at x = 10 over a; only then does the mouse go to b. Without
        // late all four states fall into one frame; with it each gets a frame of its own that runs
        // no scripts.
        foreach (var (x, held) in ((int, bool)[])[(10, false), (10, true), (10, false), (110, false)])
        {
            hand.Mouse.SetState(new(x, 10), left: held);
            if (late) Devices.BeginFrame();
        }
        LatePresses.Gathering = false;
        hand.Stage.Frames(4);
        Assert.Equal("a.click1", Heard());
        Assert.Equal(new(110, 10), hand.Mouse.Position);
    }

    [Fact]
    public void AllDragEventsGoToTheNearestThatHandlesAny()
    {
        UiObject list = hand.Box("list", 0, 0, 300, 300), row = hand.Box("row", 0, 0, 300, 50, list);
        list.Add<Drags>();
        row.Add<Presses>();
        row.Add<Clicks>();
        hand.Move(10, 10);
        hand.Press();
        // A drag begins 5 pixels from the press.
        hand.Move(14, 10);
        Assert.Equal("row.down list.may", Heard());
        hand.Move(15, 10);
        // The drag belongs to the list, so the pressed row gets its up at once and no click later.
        // The distance is that since the last frame: 15 - 14 = 1, and below 400 - 15 = 385.
        Assert.Equal("list.begin row.up list.drag1", Heard());
        hand.Move(400, 400);
        hand.Release();
        Assert.Equal("list.drag385 list.end", Heard());

        // A row with a drag handler of its own stays clickable.
        row.Add<Drags>();
        hand.Move(10, 10);
        hand.Press();
        hand.Move(20, 10);
        hand.Release();
        // The row is now pressed and dragged alike, so its up waits for the release and the click
        // still counts.
        Assert.Equal("row.down row.may row.begin row.drag10 row.up row.click1 row.end", Heard());
    }

    [Fact]
    public void HandlersSteerTheGesture()
    {
        UiObject box = hand.Box("box", 0, 0, 300, 300);
        box.Add<Clicks>();
        var drags = box.Add<Drags>();
        // One pixel is then enough to begin a drag.
        drags.AtPress = e => e.UsesThreshold = false;
        hand.Move(10, 10);
        hand.Press();
        hand.Move(11, 10);
        Assert.Equal("box.may box.begin box.drag1", Heard());
        hand.Release();
        // Drops the words of the release, which don't matter here.
        Heard();

        // With both targets and the click taken away, only the question itself is heard, though
        // the mouse moves 89 pixels.
        drags.AtPress = e => (e.DragTarget, e.PressTarget, e.MayClick) = (null, null, false);
        hand.Press();
        hand.Move(100, 10);
        hand.Release();
        Assert.Equal("box.may", Heard());
    }

    [Fact]
    public void ChildrenCountAsInside()
    {
        UiObject outer = hand.Box("outer", 0, 0, 200, 200);
        UiObject a = hand.Box("a", 0, 0, 50, 50, outer), b = hand.Box("b", 60, 0, 50, 50, outer);
        foreach (UiObject o in (UiObject[])[outer, a, b]) o.Add<Hovers>();
        hand.Move(10, 10);
        Assert.Equal("a.enter outer.enter", Heard());
        hand.Move(70, 10);
        // The outer box hears nothing, since the pointer goes from one of its children to another.
        Assert.Equal("a.exit b.enter", Heard());
        hand.Scroll(-2);
        Assert.Equal("b.scroll-2", Heard());
        // The exit comes without any movement of the mouse, and outer still counts as entered.
        b.Active = false;
        hand.Stage.Frames();
        Assert.Equal("b.exit", Heard());
        hand.Move(500, 500);
        Assert.Equal("outer.exit", Heard());
        Assert.False(UiEvents.PointerOverUi);
    }

    [Fact]
    public void TheTopmostCatcherIsHit()
    {
        UiObject low = hand.Box("low", 0, 0, 100, 100), high = hand.Box("high", 0, 0, 100, 100);
        Canvas above = Canvas.Make("above", 5);
        UiObject roof = hand.Box("roof", 50, 0, 50, 100, above.Object);
        // Hits are listed from front to back; among siblings the later one is in front.
        Assert.Equal("high low", At(10, 10));
        Assert.Equal("roof high low", At(60, 10));
        // Below the other canvas, whose order is 0, the roof comes last.
        above.Order = -1;
        Assert.Equal("high low roof", At(60, 10));
        above.CatchesPointer = false;
        high.Get<Graphic>().CatchesPointer = false;
        Assert.Equal("low", At(60, 10));
        // A group rules over the graphic on its own object as well.
        low.Add<UiGroup>().CatchesPointer = false;
        Assert.Equal("", At(60, 10));
        low.Get<UiGroup>().CatchesPointer = true;
        // As the last child, low is now in front of high.
        low.Index = 1;
        high.Get<Graphic>().CatchesPointer = true;
        Assert.Equal("low high", At(60, 10));
        hand.Canvas.Enabled = false;
        Assert.Equal("", At(60, 10));
    }

    [Fact]
    public void CutPartsAreNotHit()
    {
        UiObject view = hand.Box("view", 100, 100, 100, 100, catches: false), row = hand.Box("row", -50, 0, 200, 100, view);
        view.Add<ClipMask>();
        // The row reaches from x = 50 to 250, but the mask shows only 100 to 200, so 90 is cut
        // off.
        Assert.Equal("row", At(110, 110));
        Assert.Equal("", At(90, 110));
        // A negative padding widens: the left edge goes to 80, while the 50 brings the top down to
        // 150.
        view.Get<ClipMask>().Padding = new(-20, 0, 0, 50);
        Assert.Equal("row", At(90, 110));
        Assert.Equal("", At(110, 160));
        view.Get<ClipMask>().Padding = default;

        // Standing on its corner, the mask leaves out what its upright rectangle would hold.
        view.Pivot = new(0.5f, 0.5f);
        view.Place = new(150, 150);
        view.LocalAngle = 45;
        row.LocalAngle = -45;
        // Turned back upright and 300 wide about the same centre, the row covers all points asked
        // for, so the mask alone decides.
        row.Pivot = new(0.5f, 0.5f);
        (row.AnchorMin, row.AnchorMax, row.Place, row.Size) = (new(0.5f), new(0.5f), default, new(300, 300));
        // The corner lies 50 * √2, or about 70.7, from the centre. 65 straight up is inside; 40
        // across and 40 up make 80, which is outside.
        Assert.Equal("row", At(150, 215));
        Assert.Equal("", At(190, 190));

        UiObject plate = hand.Box("plate", 300, 100, 50, 50);
        plate.Add<ShapeMask>();
        // The picture spans x from 200 to 500, so at 290 only the plate's shape, which begins at
        // 300, keeps it from being hit.
        hand.Box("picture", -100, -100, 300, 300, plate);
        Assert.Equal("picture plate", At(310, 110));
        Assert.Equal("", At(290, 110));
    }

    static string At(float x, float y)
    {
        var hits = new List<Graphic>();
        UiEvents.CollectHits(new(x, y), hits);
        return string.Join(" ", hits.Select(h => h.Object.Name));
    }
}

/*
 * Drives buttons, sliders, scroll views and text fields as a user would, with pointer, wheel and
 * keys. The Hand supplies a canvas, the simulated input and a stage whose frames can be run. A
 * test moves the pointer before pressing, since a press lands where the pointer is, and then
 * compares the widget's state or the list of events it raised. Fading, gliding and hiding need
 * frames to pass, so those checks come after calls to Frames.
 */
namespace Tarnwel.Engine.Tests;

public sealed class WidgetTests : IDisposable
{
    readonly Hand hand = new();
    public void Dispose() => hand.Dispose();

    [Fact]
    public void AButtonShowsItsStateAndTakesLeftClicksOnly()
    {
        var button = hand.Box("button", 0, 0, 100, 20).Add<Button>();
        // Without a fade, tints switch at once and can be compared exactly. The pressed tint goes
        // above 1 to show that it is not capped.
        button.Tints = new(
            Normal: new(1, 0, 0), Highlighted: new(0, 1, 0), Pressed: new(1.7f, 1.7f, 1.7f), Selected: new(0, 0, 1),
            Disabled: new(0, 0, 0), FadeSeconds: 0);
        int clicks = 0;
        button.Clicked += () => clicks++;
        Color Tint() => button.TintedGraphic!.Tint;

        Assert.Equal(button.Tints.Normal, Tint());
        hand.Move(10, 10);
        Assert.Equal(button.Tints.Highlighted, Tint());
        hand.Press();
        Assert.Equal(button.Tints.Pressed, Tint());
        hand.Release();
        // Released over the button, the press counts as a click and leaves the button selected.
        Assert.Equal(button.Tints.Selected, Tint());
        hand.Click(10, 10, rightButton: true);
        Assert.Equal(1, clicks);
        // A selected button would keep its selected tint, but the end of the test expects the
        // normal one.
        UiEvents.Selected = null;

        var group = hand.Canvas.Object.Add<UiGroup>();
        // The group sits on the canvas, above the button, and disables it from there.
        group.Interactable = false;
        Assert.Equal(button.Tints.Disabled, Tint());
        hand.Click(10, 10);
        Assert.Equal(1, clicks);
        group.Interactable = true;
        button.Tints = button.Tints with { FadeSeconds = 0.2f };
        hand.Move(500, 10);
        hand.Stage.Frames(2);
        // Red climbs from 0 to 1 during the fade, so after two frames it must be on the way,
        // neither at the start nor at the end.
        Assert.InRange(Tint().R, 0.3f, 0.9f);
        hand.Stage.Frames(4);
        Assert.Equal(button.Tints.Normal, Tint());
        // The tint is kept apart from the graphic's own colour, which the states leave alone.
        Assert.Equal(Color.Clear, button.TintedGraphic!.Color);
    }

    [Fact]
    public void ASliderFollowsThePointerUntilItMayNot()
    {
        var slider = hand.Box("slider", 100, 0, 200, 20).Add<Slider>();
        (slider.Min, slider.Max, slider.WholeNumbers) = (10, 20, true);
        UiObject knob = hand.Box("knob", 0, 0, 10, 20, slider.Object);
        slider.Handle = knob;
        var heard = new List<float>();
        slider.Changed += heard.Add;
        hand.Move(150, 5);
        hand.Press();
        hand.Move(152, 5);
        hand.Move(204, 5);
        hand.Move(900, 5);
        // Each unit is 200 / 10 = 20 pixels wide. Pressing at 150 gives 12.5, heard as 12, then
        // 152 gives 12.6, heard as 13, and 204 gives 15.2, heard as 15. At 900 the value stops at
        // the maximum.
        Assert.Equal([12, 13, 15, 20], heard);
        Assert.Equal(1, knob.AnchorMin.X);
        // Switched off in the middle of a drag, the slider must ignore the move that follows. The
        // count of four further down proves it.
        slider.Interactable = false;
        hand.Move(100, 5);
        hand.Release();

        // The menu with the slider closes while the slider is dragged.
        slider.Interactable = true;
        // Position 300 means 20, the value it already has, so this press raises no event.
        hand.Move(300, 5);
        hand.Press();
        slider.Object.Active = false;
        hand.Move(100, 5);
        hand.Release();
        // The value is still rounded to a whole number, but nobody is told.
        slider.SetSilently(17.4f);
        Assert.Equal(17, slider.Value);
        Assert.Equal(4, heard.Count);
        // An assignment is limited to the range and does raise the event, once and with 20 rather
        // than 99.
        slider.Value = 99;
        Assert.Equal([20f], heard.Skip(4));
    }

    [Fact]
    public void AScrollViewStaysWithinItsContent()
    {
        UiObject frame = hand.Box("frame", 0, 0, 100, 100);
        var view = frame.Add<ScrollView>();
        // The rows hang from the frame's upper edge, take its width and are 400 high. An offset of
        // 0 therefore shows the top.
        view.Content = new UiObject("rows", frame)
        {
            AnchorMin = new(0, 1), AnchorMax = new(1, 1), Pivot = new(0.5f, 1), Place = default, Size = new(0, 400),
        };
        view.Bar = hand.Box("bar", 110, 0, 10, 100).Add<Scrollbar>();
        view.Bar.Handle = hand.Box("thumb", 0, 0, 0, 0, view.Bar.Object);
        view.Bar.HidesWhenAllFits = true;

        hand.Move(50, 50);
        hand.Scroll(-2);
        // Each notch of the wheel moves it by 24 pixels. The frame shows 100 of 400 pixels, so it can move by 300.
        Assert.Equal(2 * 24, view.Offset);
        // The bar's value is 1 at the top and falls to 0 at the end: 1 - 48 / 300 = 0.84. Its
        // share is the visible part, 100 of 400.
        Assert.Equal((1 - 48 / 300f, 0.25f), (view.Bar.Value, view.Bar.Share));
        // Three notches back would be 72 pixels, but only 48 are left, so it stops at 0.
        hand.Scroll(3);
        Assert.Equal(0, view.Offset);

        hand.Press();
        // The drag begins here, and the list follows from here on.
        hand.Move(50, 60);
        hand.Move(50, 90);
        // The distance counts from 60, where the drag began, not from the press at 50.
        Assert.Equal(30, view.Offset);
        hand.Release();
        hand.Stage.Frames(3);
        Assert.True(view.Offset > 30);

        // A press stops the gliding list.
        hand.Press();
        float stopped = view.Offset;
        hand.Stage.Frames(3);
        Assert.Equal(stopped, view.Offset);
        hand.Release();

        // The bar covers x 110 to 120, and a press at its lower end jumps to the end of the list.
        // Dragging to the middle then gives roughly half of 300.
        hand.Move(115, 1);
        hand.Press();
        Assert.Equal(300, view.Offset);
        hand.Move(115, 50);
        hand.Release();
        Assert.InRange(view.Offset, 100, 200);

        // At 60 pixels everything fits into the frame, so the offset goes back to 0 and the bar
        // hides, once a frame has run.
        view.Content.Size = new(0, 60);
        hand.Stage.Frames();
        Assert.Equal((0, false), (view.Offset, view.Bar.Object.Active));
    }

    /// <summary>
    /// The width decides how much text is visible, so the tests of long contents pass a small one.
    /// </summary>
    TextField MakeField(float width = 200)
    {
        UiObject box = hand.Box("field", 0, 0, width, 20);
        var field = box.Add<TextField>();
        var label = new UiObject("text", box);
        label.Stretch(2);
        field.Label = label.Add<Label>();
        return field;
    }

    [Fact]
    public void AFieldTakesCyrillicAndKeys()
    {
        TextField field = MakeField();
        field.SetSilently("старое");
        var heard = new List<string>();
        field.Changed += t => heard.Add("=" + t);
        field.Ended += t => heard.Add("." + t);
        // Focusing selects the old text, so the first letters replace it.
        hand.Click(10, 10);
        Assert.True(UiEvents.Typing);
        hand.Type("Щит");
        hand.Keys(Key.Left);
        hand.Keys(Key.Backspace);
        hand.Type("ё");
        hand.Keys(Key.End);
        // Shift with the arrow selects the last letter, and the exclamation mark takes its place:
        // "Щёт" becomes "Щё!".
        hand.Keys(Key.LeftShift, Key.Left);
        hand.Type("!");
        // In a long frame, keys come and go together.
        hand.Keyboard.SetState(Key.LeftCtrl, Key.A);
        hand.Keyboard.SetState();
        hand.Stage.Frames();
        // With everything selected, this replaces the text by the same text, so no further change
        // is heard. Had Ctrl+A been missed, the field would hold it twice.
        hand.Type("Щё!");
        Assert.Equal("Щё!", field.Text);
        hand.Keys(Key.Enter);
        Assert.Equal(["=Щит", "=Щт", "=Щёт", "=Щё!", ".Щё!"], heard);
        Assert.False(UiEvents.Typing);
    }

    sealed class Watcher : Component
    {
        public TextField Field;
        public string Seen = "";

        protected internal override void OnFrame()
        {
            // Adds one entry for each frame in which Escape goes down, showing what other
            // components find in the field during that frame.
            if (Keyboard.Current![Key.Escape].Down) Seen += $"{Field.Focused} {Field.Text};";
        }
    }

    [Fact]
    public void EscapeTakesBackTheTextButNotBeforeTheFrameIsOver()
    {
        TextField field = MakeField();
        field.SetSilently("12");
        var watcher = hand.Canvas.Object.Add<Watcher>();
        watcher.Field = field;
        var ended = new List<string>();
        field.Ended += t => ended.Add($"{t} {Keyboard.Current![Key.Escape].Down}");
        field.Focus();
        hand.Type("7");
        hand.Keys(Key.Escape);
        // During the frame the field still has focus and the typed text, so a component can tell
        // that Escape was meant for the field. The old text is back by the time Ended is raised,
        // with the key still down.
        Assert.Equal("True 7;", watcher.Seen);
        Assert.Equal(["12 True"], ended);

        field.Focus();
        hand.Type("8");
        hand.Click(400, 400);
        // Leaving by a click elsewhere keeps the new text, unlike Escape.
        Assert.Equal(["12 True", "8 False"], ended);
    }

    /// <summary>
    /// Whole numbers keep a minus at the front and drop letters, points and a later minus. Decimals
    /// take a comma or a point, but just the first, and drop the line break. A length of 0 sets no
    /// limit.
    /// </summary>
    [Theory]
    [InlineData(TextFieldKind.Whole, 0, "-1a2.3-", "-123")]
    [InlineData(TextFieldKind.Decimal, 0, "1,5.2", "1,52")]
    [InlineData(TextFieldKind.Decimal, 0, "0.25\n", "0.25")]
    [InlineData(TextFieldKind.Text, 4, "длинно", "длин")]
    public void AFieldTakesOnlyWhatItsKindAllows(TextFieldKind kind, int most, string typed, string expected)
    {
        TextField field = MakeField();
        (field.Kind, field.MaxLength) = (kind, most);
        field.Focus();
        hand.Type(typed);
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void ALongNumberIsNeverCutOff()
    {
        TextField field = MakeField(40);
        field.Kind = TextFieldKind.Decimal;
        int usual = field.Label!.FontSize;
        foreach (string number in (string[])["1717.75", "17"])
        {
            field.SetSilently(number);
            Assert.Equal(number, field.Label.Text);
            // A number too wide for the box gets a smaller font instead of losing digits, which
            // could be misread. With focus the usual size returns.
            Assert.True(field.Label.WidthOf(number) <= field.Label.Box.Rect.W);
            field.Focus();
            Assert.Equal(usual, field.Label.FontSize);
            field.Unfocus();
        }
        // The short number came last, so the font must have grown back after the long one.
        Assert.Equal(usual, field.Label.FontSize);
    }

    [Fact]
    public void ALongTextMovesAlongWithTheCaret()
    {
        TextField field = MakeField(60);
        field.Focus();
        hand.Type("абвгдежзиклмнопрстуфхцчшщ");
        // While typing, the label holds just the stretch of text around the caret that fits its
        // box.
        Assert.EndsWith("чшщ", field.Label!.Text);
        Assert.True(field.Label.WidthOf(field.Label.Text) <= field.Label.Box.Rect.W);
        hand.Keys(Key.Home);
        Assert.StartsWith("абв", field.Label.Text);
        field.Unfocus();
        // Without focus the beginning is shown, wherever the caret was.
        Assert.StartsWith("абв", field.Label.Text);

        // Measured letter by letter, a pasted book would take minutes.
        field.Focus();
        hand.Type(new string('ж', 300_000) + "конец");
        Assert.EndsWith("жконец", field.Label.Text);
        Assert.True(field.Label.WidthOf(field.Label.Text) <= field.Label.Box.Rect.W);
        // The field keeps the whole text, 300,000 letters and the 5 of the last word, although the
        // label shows a small part. The earlier alphabet was selected on focusing and is gone.
        Assert.Equal(300_005, field.Text.Length);
        field.Unfocus();
        Assert.InRange(field.Label.Text.Length, 2, 20);
    }
}

/*
 * Checks the questions and notes that the settings menu shows over everything: which key, button
 * or click answers them, and when. A MenuDesk supplies a party with a world and its menu, and the
 * tests let time pass through that party, since a popup takes no answer until it has come. Answers
 * are written to told with the question's title, which shows who was answered and how often.
 */
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools.Kit;

/// <summary>Questions and notes need less than 0.3 seconds to come, and to go after a key or a click.</summary>
public sealed class PopupTests : IDisposable
{
    readonly MenuDesk desk = new();
    readonly SettingsMenu menu;
    readonly List<string> told = [];

    public PopupTests()
    {
        menu = desk.Party.World.Menu;
        desk.Party.Frames(2);
    }

    public void Dispose() => desk.Dispose();

    /// <summary>
    /// Null when there is no such popup, which the tests use to see that one has gone.
    /// </summary>
    UiObject Popup(string name) => (UiObject)menu.Object.Find("popups/" + name);

    void Ask(string title) =>
        menu.Ask(title, "Точно?", "Да", "\uE06C", SettingsMenu.Tone.Danger, () => told.Add("ok " + title), () => told.Add("no " + title));

    [Fact]
    public void AQuestionIsAnsweredOnceAndOnlyWhenItHasFullyCome()
    {
        // The second question takes the place of the first, which nobody answers.
        Ask("первый");
        Ask("второй");
        // Pressed while the question is still coming, so it must not count.
        desk.Press(Key.Enter);
        Assert.Empty(told);
        desk.Party.Seconds(0.3f);
        // The second press meets a question that is already on its way out, and must not answer it
        // again.
        desk.Press(Key.Enter, Key.Enter);
        Assert.Equal(["ok второй"], told);
        desk.Party.Seconds(0.3f);
        Assert.Null(Popup("ask"));
    }

    /// <summary>The gamepad's selection is on a button of the window, which must not be pressed along with the answer.</summary>
    [Fact]
    public void AGamepadConfirmsAQuestion()
    {
        menu.Open();
        desk.Push(PadButton.DpadRight);
        desk.Party.Frames(2);
        Ask("вопрос");
        // Too early for the question. The press must not go through to the selected button behind
        // it either.
        desk.Push(PadButton.South);
        Assert.Empty(told);
        desk.Party.Seconds(0.3f);
        desk.Push(PadButton.South);
        Assert.Equal(["ok вопрос"], told);
        // The list of answers wouldn't show a press that also reached the window, so the
        // launcher's menu is looked at too.
        Assert.False(LauncherMenu.IsOpen);
    }

    [Fact]
    public void AQuestionWithoutTheWindowIsClosedByTheWindowsKey()
    {
        Ask("вопрос");
        desk.Party.Seconds(0.3f);
        desk.Press(Key.Backspace);
        Assert.Equal(["no вопрос"], told);
        // The same key opens the window at other times. Here it may only answer the question.
        Assert.False(menu.IsOpen);
    }

    [Fact]
    public void AClickBesideSendsAwayTheNoteFirstAndThenTheQuestion()
    {
        Ask("вопрос");
        menu.Notify("Записка", SettingsMenu.Tone.Good);
        desk.Party.Seconds(0.3f);
        // While the note is up, Enter doesn't answer the question.
        desk.Press(Key.Enter);
        var veil = Popup("veil");
        desk.Click(veil, -600, 300);
        desk.Party.Seconds(0.3f);
        Assert.Null(Popup("toast"));
        Assert.Empty(told);
        // The same veil lies behind both popups. The first click was used up by the note, so this
        // one is the first to reach the question.
        desk.Click(veil, -600, 300);
        Assert.Equal(["no вопрос"], told);
        desk.Party.Seconds(0.3f);
        // A veil that still caught the pointer would block whatever lies under it.
        Assert.False(veil.Get<Image>().CatchesPointer);
        desk.AssertCostsNoMemory();
    }

    [Theory]
    [InlineData(1, 2, false)]
    [InlineData(300, 6, true)]
    public void ANoteStaysAsLongAsItTakesToRead(int words, float seconds, bool wraps)
    {
        // A note without text isn't shown at all.
        menu.Notify("", SettingsMenu.Tone.Info);
        Assert.Null(Popup("toast"));
        menu.Notify(string.Concat(Enumerable.Repeat("да ", words)), SettingsMenu.Tone.Info);
        var message = Popup("toast").GetAll<Label>()[^1];
        Assert.Equal(wraps, message.Wraps);
        Assert.True(message.PreferredHeight <= message.Box.Rect.H + 1);
        desk.Party.Seconds(seconds + 0.15f);
        // Still fully visible 0.15 seconds after its time, and gone 0.6 seconds later. One word
        // stays for 2 seconds, but 300 words for no more than 6.
        Assert.Equal(1, Popup("toast").Get<UiGroup>().Alpha);
        desk.Party.Seconds(0.6f);
        Assert.Null(Popup("toast"));
    }
}

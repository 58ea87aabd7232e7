/*
 * Works the effect designer through its page as a developer would, with clicks, typing, drags and
 * the wheel, and checks the numbers, the objects and the file that result. Most tests get the page
 * from Opened and find its parts by their visible text. Many turn one knob, the life of the dust
 * puff, which is 0.55 unless tuned and is read from Puff.LIFE. The rest check how the designer's
 * effects and the waiting game keep apart, in clock, stage and network play.
 */
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools.Effects;

/// <summary>The effect designer, a page of the developers' settings that plays an effect again and again.</summary>
public class EffectForgeTests
{
    static UiObject Page => (UiObject)Scenes.Find("World").Find("SettingsMenu/root/window/main/effects");

    /// <summary>What stands around a text of the page.</summary>
    static UiObject Around(string text) => (UiObject)Page.GetAll<Label>().First(label => label.Text == text).Object.Parent;

    /// <summary>
    /// A save goes through a temporary file beside it, with ".tmp" added to its name.
    /// </summary>
    static string FilePath => Path.Combine(GameConfig.Folder, "effects.json");

    /// <summary>
    /// The page must be chosen before the menu opens. Backspace opens the menu here, and closes it
    /// again in the tests that press it a second time.
    /// </summary>
    static MenuDesk Opened()
    {
        Prefs.Set("settings.page", "#fx");
        var desk = new MenuDesk("--peace");
        desk.Press(Key.Backspace);
        desk.Party.Frames(2);
        return desk;
    }

    /// <summary>
    /// Only living puffs that hang directly on the world's stage, so one that a replay has thrown
    /// away isn't counted.
    /// </summary>
    static Puff[] Puffs => [.. Scenes.All<Puff>().Where(puff => puff.Object.Lives() && puff.Object.Parent == World.I.Stage)];

    /// <summary>
    /// Replaces the whole text of a field. The click gives it the keyboard, and Enter hands the
    /// number over.
    /// </summary>
    static void Type(MenuDesk desk, TextField field, string text)
    {
        desk.ClickOn(field.Box);
        field.Text = text;
        desk.Press(Key.Enter);
    }

    [Fact]
    public void ANumberThatIsBeingTypedOutlivesAnotherWidthOfTheWindow()
    {
        using var desk = Opened();
        desk.ClickOn(Around("Пыль от удара в грунт"));
        desk.ClickOn(Around("Сколько живёт").GetAll<TextField>().Single().Box);
        // Enter is deliberately not pressed: the number has to hold while the field still has the
        // keyboard.
        Devices.Type("1.3");
        desk.Party.Frames(2);
        WindowShapeTests.Resize(2560, 1080);
        desk.Party.Frames(3);
        // The field is looked up again, as the page may have been laid out anew for the other
        // width.
        Assert.Equal((1.3f, "1.3"), (Puff.LIFE, Around("Сколько живёт").GetAll<TextField>().Single().Text));
    }

    [Fact]
    public void ATurnedKnobReplaysTheEffectAndTheGamePlaysItSoAfterwards()
    {
        using (var desk = Opened())
        {
            desk.ClickOn(Around("Пыль от удара в грунт"));
            var first = Assert.Single(Puffs);
            var row = Around("Сколько живёт");
            var (slider, field, reset) = (row.GetAll<Slider>().Single(), row.GetAll<TextField>().Single(), row.Children[^1]);
            // The reset button shows only while the number differs from its default.
            Assert.False(reset.Active);

            desk.ClickOn(slider.Box);
            desk.Party.Seconds(0.3f);
            Assert.NotEqual(0.55f, Puff.LIFE);
            // A turned knob starts the effect anew, so there must be another puff, and still just
            // one.
            Assert.NotSame(first, Assert.Single(Puffs));
            // A decimal comma is taken as well, and the field then shows a point.
            Type(desk, field, "1,26");
            Assert.Equal((1.26f, "1.26", true), (Puff.LIFE, field.Text, reset.Active));

            // A right click takes a drag back, also to a number between the slider's steps.
            var middle = slider.Box.ToWorld(slider.Box.Rect.Center);
            desk.Point(middle, down: true);
            Assert.NotEqual(1.26f, Puff.LIFE);
            // The right button goes down while the left is still held. The number from before the
            // drag must return exactly, not rounded to a step of the slider.
            desk.Point(middle, down: true, right: true);
            desk.Point(middle);
            Assert.Equal((1.26f, "1.26"), (Puff.LIFE, field.Text));
            // Fifty nines are far beyond the largest float, about 3.4e38. Such an input is
            // refused, and the field shows the last good number again.
            Type(desk, field, new string('9', 50));
            Assert.Equal((1.26f, "1.26"), (Puff.LIFE, field.Text));
            Type(desk, field, "15");
            // One notch down must start from the typed 15 and take off at most 1.
            desk.Wheel(slider.Box, -1);
            Assert.InRange(Puff.LIFE, 14, 14.99f);
            desk.ClickOn((UiObject)reset);
            Assert.Equal((0.55f, false), (Puff.LIFE, reset.Active));
            // Tuned once more after the reset, so that the game below has a number other than the
            // default to play with.
            Type(desk, field, "1,26");
            desk.Press(Key.Backspace);
            Assert.False(Tarnwel.Fx.Preview || World.I.SettingsOpen);
        }
        // A new game without the designer. A puff that still lives after 1.2 seconds and is gone
        // after 1.4 fits the tuned 1.26, while the default 0.55 would have ended it long before.
        using (var desk = new MenuDesk("--peace"))
        {
            World.I.GroundPuff(World.I.hero.Pos);
            var puff = Puffs[^1];
            desk.Party.Seconds(1.2f);
            Assert.True(puff.Lives());
            desk.Party.Seconds(0.2f);
            Assert.False(puff.Lives());
        }
    }

    /// <summary>The page stays open, as if the game were killed there.</summary>
    [Fact]
    public void TunedNumbersAreSoonInTheFileAndSoIsAnEffectsReset()
    {
        using var desk = Opened();
        desk.ClickOn(Around("Пыль от удара в грунт"));
        var slider = Around("Сколько живёт").GetAll<Slider>().Single().Box;
        // Counts the lines of the log that tell of a written file.
        int Writes() => desk.Party.Said.Count(line => line.StartsWith("Fx: записано"));
        // Sixty small moves in one drag change the knob again and again, yet the file may be
        // written four times at most.
        for (int i = 0; i < 60; i++) desk.Point(slider.ToWorld(slider.Rect.Center) + new Vector2(i, 0), down: true);
        Assert.InRange(Writes(), 1, 4);
        desk.Point(desk.At);
        desk.Party.Seconds(0.5f);
        // The file has a decimal point whatever the language of the machine, so the expected text
        // is made the same way.
        string text = Puff.LIFE.ToString(System.Globalization.CultureInfo.InvariantCulture);
        Assert.Contains($"\"now\": \"{text}\"", File.ReadAllText(FilePath));

        desk.ClickOn(Page.GetAll<Label>().Last(label => label.Text == "↺").Box);
        Assert.Equal(0.55f, Puff.LIFE);
        desk.Party.Seconds(0.5f);
        // A knob at its default has no entry at all, rather than one that repeats the default.
        Assert.DoesNotContain("Puff.LIFE", File.ReadAllText(FilePath));
    }

    /// <summary>The page stays open meanwhile.</summary>
    [Fact]
    public void AKnobThatAFullDiskRefusesIsWrittenLater()
    {
        using var desk = Opened();
        desk.ClickOn(Around("Пыль от удара в грунт"));
        // A folder in the place of the temporary file makes the writing fail.
        string block = FilePath + ".tmp";
        Directory.CreateDirectory(block);
        Type(desk, Around("Сколько живёт").GetAll<TextField>().Single(), "1.3");
        desk.Party.Seconds(0.5f);
        // The failure is reported once, and the number stays in the game.
        Assert.Contains("не записать", Assert.Single(desk.Party.TakeErrors()));
        Directory.Delete(block);
        // Nothing is touched meanwhile, so the designer has to try again by itself within these 11
        // seconds.
        desk.Party.Seconds(11);
        Assert.Contains("\"now\": \"1.3\"", File.ReadAllText(FilePath));
    }

    /// <summary>Lights, holograms and furrows go by Fx.Now, the other effects by Fx.Dt.</summary>
    [Fact]
    public void TheClockOfEffectsRunsAtTheFilmsSpeedAndNeverJumps()
    {
        using var desk = Opened();
        // A click on the speed's button chooses the next one: after a quarter comes a tenth.
        foreach (string speed in new[] { "×1", "½", "¼" }) desk.ClickOn(Around(speed));
        // At a tenth of the speed, 2 seconds of play move this clock by 0.2.
        float before = Tarnwel.Fx.Now;
        desk.Party.Seconds(2);
        Assert.Equal(0.2f, Tarnwel.Fx.Now - before, 0.02f);
        before = Tarnwel.Fx.Now;
        // Closing the page ends the slow film. The clock must go on from where it is, not leap to
        // the time that has really passed.
        desk.Press(Key.Backspace);
        Assert.Equal(before, Tarnwel.Fx.Now, 0.2f);
    }

    [Fact]
    public void NoLeafIsLeftWhenAnotherEffectIsChosen()
    {
        using var desk = Opened();
        // Scrolls the list down, so that the rows further below can be clicked.
        desk.Wheel(Around("Борозда"), -30);
        desk.ClickOn(Around("Листопад"));
        Assert.Single(Scenes.All<Leaffall>());
        desk.ClickOn(Around("Пыльца"));
        Assert.Empty(Scenes.All<Leaffall>());
        Assert.Single(Scenes.All<Pollen>());
    }

    /// <summary>The world's stage rests then, with all that is on it.</summary>
    [Fact]
    public void AnEffectPlaysWhileTimeOnTheGroundStandsStill()
    {
        using var desk = Opened();
        World.I.HoldForRespawn(on: true);
        // Switches the repeats off. Otherwise a new puff would follow, and the test couldn't tell
        // whether the first had run to its end.
        desk.ClickOn(Around("петля"));
        desk.ClickOn(Around("Пыль от удара в грунт"));
        // Puffs isn't used here, as it looks only on the world's stage, which rests now.
        var puff = Scenes.All<Puff>().Single(puff => puff.Object.ActiveInTree);
        desk.Party.Seconds(1);
        Assert.False(puff.Lives());
        desk.Wheel(Around("Борозда"), -30);
        desk.ClickOn(Around("Пламя дрона"));
        Assert.Single(Scenes.All<FlamePreview>());
        // The drone shown on its flames must not count as an open stand.
        Assert.True(World.I.NoStandOpen);
    }

    /// <summary>
    /// The effects that the designer shows go on, while a shot of the game that was in the air hangs there until it is closed.
    /// </summary>
    [Fact]
    public void TheGameWaitsWhileTheDesignerIsOpen()
    {
        // The desk isn't taken from Opened, since the shot has to be in the air before the menu
        // opens.
        using var desk = new MenuDesk("--peace");
        Prefs.Set("settings.page", "#fx");
        var hero = World.I.hero;
        World.I.Spew(hero.Pos + new Vector2(100, 24), hero.X);
        // Fetched before the designer shows a spit of its own, when there is just one to find.
        var spit = Scenes.All<Spit>().Single();
        desk.Press(Key.Backspace);
        var at = spit.Object.Position;
        desk.ClickOn(Around("Плевок"));
        desk.Party.Seconds(1.5f);
        Assert.True(spit.Lives());
        Assert.Equal(at, spit.Object.Position);
        desk.Press(Key.Backspace);
        desk.Party.Seconds(1.5f);
        // With the page closed the same shot flies on, and 1.5 seconds are enough for it to end.
        Assert.False(spit.Lives());
    }

    /// <summary>Some knobs decide what happens in play, such as how far a spit splashes, so the two worlds would part.</summary>
    [Fact]
    public void NoKnobIsTurnedWhileTwoPlayOverTheNetwork()
    {
        Prefs.Set("settings.page", "#fx");
        using var wire = new Net.Wire(hosts: true, until: Lockstep.Phase.Running);
        World.I.Menu.Open();
        wire.Play(2);
        Around("Плевок").Get<Button>().Click();
        wire.Play(2);
        // The effect itself still plays during a network game. Only its sliders are missing.
        Assert.Single(Scenes.All<Spit>());
        Assert.Empty(Page.GetAll<Slider>());
        Lockstep.Stop();
        wire.Party.Frames(2);
        // The sliders come back on the open page by themselves once the network game has stopped.
        Assert.NotEmpty(Page.GetAll<Slider>());
    }
}

/*
 * Runs the layout screen in both its forms. Without a window it judges one world after another,
 * says a line about each and ends the game; in a window it shows a world, which can then be
 * played. The windowed tests write any settings file or save before the party starts, since its
 * choices already hold once the party is made. They reach the screen's parts through Part and
 * Button. The tests at the end call its calculations directly, without a party.
 */
using Game.Tests.Drawn;
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Stands;

public class LayoutScreenTests
{
    /// <summary>A number of runs below 1 counts as 1. Without a seed the first world has seed 1.</summary>
    [Theory]
    [InlineData(new[] { 42, 43, 44 }, "--layout", "--layoutruns=3", "--seed=42")]
    [InlineData(new[] { 1 },          "--layout", "--layoutruns=-2")]
    [InlineData(new[] { 7 },          "--layout", "--biome=desert", "--seed=7")]
    public void WithoutAWindowItJudgesWorldAfterWorldAndEnds(int[] seeds, params string[] keys)
    {
        using var party = new Party(keys);
        // The time allowed grows with the number of worlds: 180 seconds for three.
        party.Until(() => App.Ending, 60 * seeds.Length);
        Assert.Equal(0, App.ExitCode);
        string[] verdicts = [.. party.Said.Where(line => line.StartsWith("Разметчик: зерно ", StringComparison.Ordinal))];
        // The seed stands between the prefix and the first comma. Comparing the sequences also
        // checks the number of worlds and their order, 42, 43, 44.
        Assert.Equal(seeds, verdicts.Select(line => int.Parse(line["Разметчик: зерно ".Length..line.IndexOf(',')])));
        Assert.All(verdicts, verdict => Assert.EndsWith("нарушений 0", verdict));
        Assert.DoesNotContain(party.Said, line => line.Contains("инспектор"));   // all that takes ground has a name and a colour
    }

    [Fact]
    public void TheNumberOfWorldsAloneDoesNotOpenTheScreen()
    {
        using var party = new Party("--layoutruns=5", "--seed=3");
        party.Seconds(3);
        // Neither may be true: the run must not have ended, nor the screen have been asked for.
        Assert.False(App.Ending || LayoutScreen.Requested);
    }

    /// <summary>The screen's file asks for the ninth visit to a biome; the fifth is the last that can be chosen.</summary>
    [Fact]
    public void ItShowsTheWorldAndGivesItBackToTheGame()
    {
        Directory.CreateDirectory(GameConfig.Folder);
        File.WriteAllText(Path.Combine(GameConfig.Folder, "layout_view.json"), """{"pickVisit":9,"pickBiome":2,"marks":true,"glows":[true]}""");
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        using var window = new WindowParty(["--layout", "--seed=7"]);
        var (party, world) = (window.Party, window.World);
        Assert.Equal((2, 5), (World.Biome, World.BiomeVisit));
        Assert.True(LayoutScreen.Holds);
        party.Seconds(2);
        // The pause key doesn't let the world below the screen play on.
        keyboard.SetState(Key.Enter);
        party.Frames(2);
        Assert.True(Halt.Paused);
        Assert.Contains("зерно 7", Part("root").GetAll<Label>().Select(label => label.Text).First(text => text.StartsWith("Разметка №")));

        var row = Part("root/area/row0");
        Assert.Contains(row.Find("marks").Children, mark => mark.ActiveInTree);
        // A click on a row opens the lens in its place, and the right click further down brings
        // the row back.
        ClickMiddle(row, row.Get<LayoutPad>().Click);
        party.Frames(2);
        Assert.True(Part("root/area/lens").Active && !row.Active);

        // A higher window doesn't stretch the picture.
        var size = (W: Display.Width, H: Display.Height);
        WindowShapeTests.Resize(1280, 4000);
        party.Frames(3);
        var piece = Part("root/area/lens").GetAll<RawImage>().First(piece => piece.Enabled);
        var (shown, box) = (piece.ShownPart, piece.Box.ScreenRect());
        // ShownPart is a fraction of the texture, so each side is screen pixels per texture pixel.
        // A piece that shows half of a texture 200 wide on 300 screen pixels has a scale of 300 /
        // (0.5 * 200) = 3, and the height must give the same.
        Assert.Equal(box.W / (shown.W * piece.Texture.Width), box.H / (shown.H * piece.Texture.Height), 0.01f);
        WindowShapeTests.Resize(size.W, size.H);
        party.Frames(3);
        Part("root/area/lens").Get<LayoutPad>().Click(new() { Button = PointerButton.Right }, default);
        Assert.True(row.Active);

        // For another hour the cameras take the picture again, for three frames. The third is that in which the screen closes.
        Button("\uE11E").Click();
        party.Frames(2);
        Button("В игру").Click();
        party.Seconds(1);
        // From here on, all that the screen took must be given back: the main camera without a
        // target, the input, the running clock and the walls.
        Assert.True(Camera.Main.Lives());
        Assert.False(LayoutScreen.Holds || LayoutScreen.Requested || Halt.Paused || Halt.InputBlocked);
        Assert.Null(Scenes.Find("LayoutScreen"));
        Assert.Null(Camera.Main.Target);
        Assert.True(world.Walls.TrueForAll(wall => wall.Object.ActiveInTree));
        // Both values are taken after the screen has closed, so a second of play must move the
        // cycle on but leave the camera's height within a pixel.
        var (before, height) = (world.CycleT, Camera.Main.Object.Position.Y);
        party.Seconds(1);
        Assert.True(world.CycleT > before);
        Assert.Equal(height, Camera.Main.Object.Position.Y, 1f);   // the view doesn't come down from the sky
    }

    [Fact]
    public void AnOrdinaryPartyIgnoresWhatWasChosenOnTheScreen()
    {
        Directory.CreateDirectory(GameConfig.Folder);
        File.WriteAllText(Path.Combine(GameConfig.Folder, "layout_view.json"), """{"pickVisit":2,"pickBiome":2,"pickCode":true}""");
        using var window = new WindowParty(["--seed=7"]);
        // The file sets pickCode, but without the --layout key that must have no effect.
        Assert.False(TitanKey.Found);
    }

    [Fact]
    public void APartyThatWasLookedAtByNightIsSavedAsItWas()
    {
        string path = Path.Combine(Folders.Persistent, "party.json"), file = "--save=" + path;
        // The using ends the first party before its save is read here and loaded by the second.
        using (var party = new Party("--seed=5", file)) Assert.True(party.World.WriteSave());
        string before = File.ReadAllText(path);
        using var window = new WindowParty(["--layout", file]);
        window.Party.Seconds(2);
        // The hour has to be changed before the closing, or the comparison would not show that the
        // change stays out of the save.
        Button("\uE11E").Click();
        Assert.True(App.Closing());
        Assert.Equal(before, File.ReadAllText(path));
    }

    /// <summary>
    /// Works only while the screen is open, since Scenes.Find returns null after it has closed.
    /// </summary>
    static UiObject Part(string path) => (UiObject)Scenes.Find("LayoutScreen").Find(path);
    /// <summary>
    /// The caption must match exactly, and the button sits on the label's parent. With equal
    /// captions the first one counts.
    /// </summary>
    static Button Button(string text) =>
        Part("root").GetAll<Label>().First(label => label.Text == text).Object.Parent.Get<Button>();

    /// <summary>
    /// Calls the handler itself with the middle of the part's own rectangle, so no pointer has to
    /// be moved there.
    /// </summary>
    static void ClickMiddle(UiObject part, Action<PointerEvent, Vector2> click) =>
       click(new() { Button = PointerButton.Left }, part.Rect.Center);

    /// <summary>
    /// Zooming in stops at 8. Zooming out from 1 arrives at the zoom that fits the whole, here 0.5,
    /// and zooming in from there leads back to 1.
    /// </summary>
    [Theory]
    [InlineData(2,    true,  3)]
    [InlineData(8,    true,  8)]
    [InlineData(2,    false, 1)]
    [InlineData(1,    false, 0.5f)]
    [InlineData(0.5f, true,  1)]
    public void TheWheelStepsThroughTheZooms(float from, bool closer, float to) =>
        Assert.Equal(to, LayoutScreen.NextZoom(from, closer, fit: 0.5f));

    /// <summary>
    /// At scale 0.1, ticks every 100 are 10 apart once scaled, and labels every 500 are 50 apart.
    /// At the smallest and the largest scale here, each tick has a label.
    /// </summary>
    [Theory]
    [InlineData(0.1f,   100,  500)]
    [InlineData(0.01f,  1000, 2000)]
    [InlineData(0.001f, 2000, 2000)]
    [InlineData(2,      50,   50)]
    public void TheRulerIsNeverCrowded(float scale, int tick, int label) =>
        Assert.Equal((tick, label), LayoutScreen.RulerSteps(scale));

    /// <summary>The first picture is cut every 100 pixels, and the 0.2 that are left over don't become a piece.</summary>
    [Fact]
    public void ThePictureIsCutWithoutAnEmptyPiece()
    {
        // Cuts fall at -50, 50 and 150, and the picture ends at 150.2. Rounding makes the test
        // indifferent to whether the last piece takes in the 0.2.
        Assert.Equal([100, 100, 100], LayoutScreen.CutFrame(new(-150, 0, 300.2f, 10), 100).Select(piece => MathF.Round(piece.W)));
        // A larger remainder is kept: 150 gives a full piece and one of 50.
        Assert.Equal([100, 50], LayoutScreen.CutFrame(new(0, 0, 150, 10), 100).Select(piece => piece.W));
    }

    /// <summary>Four chips are shown at most, so index 3 is the last.</summary>
    [Theory]
    [InlineData(3, 4, "")]
    [InlineData(3, 7, "; …")]
    [InlineData(0, 2, ";")]
    public void AChipTellsWhetherMoreFollow(int index, int count, string end) =>
        Assert.Equal("<color=#FF4033>стена</color> у 12 — налегает турель" + end,
            LayoutScreen.ChipText(new() { What = "стена", With = "налегает турель", Lo = 10, Hi = 15 }, index, count));
}

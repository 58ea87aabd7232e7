using Tarnwel;

namespace Game.Tests.Ui;

/// <summary>The developers' panel that tells in numbers how close each hint is to showing.</summary>
public sealed class HintPanelTests : IDisposable
{
    readonly MenuDesk desk = new("--peace");

    public void Dispose() => desk.Dispose();

    static SceneObject Canvas => Scenes.All<SecretHints>().Single().Object.Find("SecretHintsDebug");
    static string[] Lines => [.. Canvas.Find("bg").GetAll<Label>().Where(l => l.Object.Name == "line").Select(l => l.Text)];
    static string Line(string name) => Lines.Single(line => line.Contains(name + ":"));

    [Fact]
    public void ChangedNumbersAreRedLearnedLessonsGreenAndAPauseCostsNothing()
    {
        Assert.Null(Canvas);
        GameConfig.I.hints.debug = 1;
        World.I.HintClocks.treeT = 0;
        desk.Party.Seconds(1);

        // The hint about the tree isn't needed and has waited for 0 sols. Lessons stand still in a game with launch keys, like this.
        Assert.Contains("нет · 0", Line("Дерево"));
        Assert.Contains("стоит: запуск с ключами", string.Join('\n', Lines));

        // The panel is refreshed four times a second, and a number stays red until the next time.
        World.I.hero.SelfPx += 12;
        for (int i = 0; i < 20 && !Line("Ходьба").Contains("<color=#FF4A4A>12"); i++) desk.Party.Frames();
        Assert.Contains("<color=#FF4A4A>12", Line("Ходьба"));
        desk.Party.Seconds(0.3f);
        Assert.DoesNotContain("<color", Line("Ходьба"));
        World.I.hero.SelfPx += GameConfig.I.hints.walkPx;
        desk.Party.Seconds(0.6f);
        Assert.StartsWith("<color=#5CFF7A>Ходьба: научился", Line("Ходьба"));

        Halt.Paused = true;
        desk.AssertCostsNoMemory();
    }

    [Fact]
    public void ItsButtonClosesItForGoodAndPlayersNeverSeeIt()
    {
        GameConfig.SaveFields(file => file.hints.debug = 1);
        GameConfig.I.hints.debug = 1;
        desk.Party.Seconds(0.5f);
        GameConfig.I.game.releaseOn = 1;
        desk.Party.Frames(2);
        Assert.False(Canvas.Active);
        GameConfig.I.game.releaseOn = 0;
        desk.Party.Frames(2);
        Assert.True(Canvas.Active);

        var panel = (UiObject)Canvas.Find("bg");
        panel.Place = new(-600, 0);
        WindowShapeTests.Resize(640, 720);
        desk.Party.Frames(1);
        // The place counts from the window's upper right corner.
        Assert.Equal(640, panel.Size.X - panel.Place.X);

        WindowShapeTests.Resize(1280, 720);
        desk.ClickOn((UiObject)Canvas.Find("bg/close"));
        desk.Party.Frames(2);
        Assert.False(Canvas.Active);
        Assert.Equal((0f, 0f), (GameConfig.I.hints.debug, GameConfig.LoadFile().values.hints.debug));
    }
}

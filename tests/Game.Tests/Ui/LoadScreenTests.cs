using Tarnwel;

namespace Game.Tests.Ui;

public sealed class LoadScreenTests : IDisposable
{
    readonly LoadScreen screen;

    public LoadScreenTests()
    {
        Scenes.Define(0, static () => { });
        App.Begin(["-batchmode"]);
        GameConfig.Load();
        screen = Make();
    }

    public void Dispose() => App.End();

    static LoadScreen Make()
    {
        var screen = new UiObject("LoadScreen").Add<LoadScreen>();
        screen.Init();
        return screen;
    }

    static void Seconds(float seconds)
    {
        for (int i = 0; i < (int)MathF.Round(seconds * 60); i++) App.Frame();
    }

    UiObject Part(string name) => (UiObject)screen.Object.Find(name);
    float Alpha => screen.Object.Get<UiGroup>().Alpha;

    /// <summary>How much of the rail is lit.</summary>
    float Lit => Part("stage/fill").Size.X / Part("stage/rail").Size.X;

    [Fact]
    public void TheWorldChangesOnceBehindAFullVeil()
    {
        int changes = 0;
        float alpha = 0;
        screen.Show(saving: true, () => (changes, alpha) = (changes + 1, Alpha));
        Seconds(LoadScreen.Span - 0.1f);
        Assert.Equal((0, true), (changes, screen.Showing));
        Seconds(0.2f);
        Assert.Equal((1, 1f), (changes, Lit));
        Assert.Equal(1, alpha, 0.01f);
        Seconds(0.5f);
        Assert.Equal((1, false, false), (changes, screen.Visible, screen.Object.Active));
    }

    [Fact]
    public void TheBootIsShownAsItIsReported()
    {
        screen.Boot();
        // The robot on the rail is put together at random, but not with the random numbers of the world that is being made.
        var chance = SharedRandom.State;
        Assert.Equal(1, Alpha);
        float before = 0;
        foreach (float report in (float[])[0.2f, 0.5f, 0.3f, 0.6f])
        {
            for (int i = 0; i < 5; i++) screen.BootStep(report, 0.1f);
            Assert.True(Lit >= before);
            before = Lit;
        }
        Assert.Equal(0.6f, Lit, 0.02f);
        Assert.Equal(chance, SharedRandom.State);
        Seconds(1);
        Assert.Equal(before, Lit);

        screen.BootDone();
        Seconds(0.1f);
        Assert.True(screen.Showing);
        Seconds(0.6f);
        Assert.Equal((1f, false, true), (Lit, screen.Showing, screen.Visible));
        Seconds(0.5f);
        Assert.False(screen.Visible);
    }

    /// <summary>Even when everything is ready at once, the player sees that the party before was written.</summary>
    [Fact]
    public void ASlotChangeTakesItsTime()
    {
        (LoadScreen.SlotSwitch, LoadScreen.SlotSaved) = (true, true);
        // Seconds for which the written party's disk is shown, at least.
        GameConfig.I.game.slotSaveDisk = 2;
        screen.Boot();
        Assert.False(LoadScreen.SlotSwitch || LoadScreen.SlotSaved);
        screen.BootDone();
        Seconds(1);
        Assert.InRange(Lit, 0.4f, 0.5f);
        Seconds(1.2f);
        Assert.Equal(1, Lit);
    }

    [Fact]
    public void ALostGameEndsInTheDarkAndTheNextBeginsThere()
    {
        // The veil falls in 0.9 seconds, and all is dark for another 0.15.
        string did = "";
        screen.Dim(() => did += "first");
        Seconds(0.5f);
        screen.Dim(() => did += "second");
        Seconds(0.5f);
        Assert.Equal("", did);
        Seconds(0.1f);
        Assert.Equal(("first", 1f), (did, Alpha));

        // The next world stays dark for 0.3 seconds, and the veil lifts in 0.9.
        var next = Make();
        Assert.Equal((true, 1f), (next.Visible, next.Object.Get<UiGroup>().Alpha));
        Seconds(1.25f);
        // Only one world begins in the dark, not the one after it.
        Assert.False(next.Visible || Make().Visible);
    }

    /// <param name="pixel">Screen pixels per picture pixel: 4 at a height of 1080, fewer if the rail is too long, at least 1.</param>
    [Theory]
    [InlineData(1920, 1080, 4)]
    [InlineData(320, 1080, 2.39f)]
    [InlineData(50, 100, 1)]
    public void TheRailFitsAWindowThatChangesWhileAWorldLoads(int width, int height, float pixel)
    {
        screen.Boot();
        WindowShapeTests.Resize(width, height);
        screen.BootStep(0.5f, 0.1f);
        // The rail is 107 pixels of the picture long.
        Assert.Equal(pixel, Part("stage/rail").Size.X / 107, 0.01f);
    }
}

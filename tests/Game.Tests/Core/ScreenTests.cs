using Game.Tests.Save.Strikes;
using Tarnwel;

namespace Game.Tests.Core;

public class ScreenTests
{
    [Theory]
    [InlineData("--screen=1280×720", 1280, 720)]
    [InlineData("--screen=1280X720", 1280, 720)]
    [InlineData("--screen=1280",     0,    0)]
    [InlineData("--screen=0x720",    0,    0)]
    [InlineData("--bench",           1920, 1080)]
    [InlineData("--screen=big --bench --screen=800x600", 800, 600)]
    [InlineData("--other",           0,    0)]
    public void KeysGiveTheWindowItsSize(string args, int w, int h) =>
        Assert.Equal((w, h), ScreenSetup.ForcedSize(args.Split(' '), new(2560, 1440, RateNumerator: 60, RateDenominator: 1)));

    [Fact]
    public void ABenchmarkTakesASmallDisplayWhole() =>
        Assert.Equal((1366, 768), ScreenSetup.ForcedSize(["--bench"], new(1366, 768, RateNumerator: 60, RateDenominator: 1)));

    /// <param name="height">Height of the screen in pixels; 0 counts as 1.</param>
    /// <param name="px">Pixels of the screen for one of the art. The settings name them for five heights, 768 to 2160.</param>
    [Theory]
    [InlineData(384,  2)]
    [InlineData(0,    4 / 768f)]
    [InlineData(800,  4)]
    [InlineData(940,  4.5f)]
    [InlineData(1440, 6)]
    [InlineData(1800, 7)]
    [InlineData(4320, 16)]
    public void ArtOnTheScreenGrowsWithIt(float height, float px)
    {
        using var stage = new ViewStage();
        var game = GameConfig.I.game;
        (game.screen768, game.screen800, game.screen1080, game.screen1440, game.screen2160) = (4, 4, 5, 6, 8);
        Assert.Equal(px, ScreenScale.Px(height), 0.0001);
    }

    /// <summary>The system hears nothing of a pad, and would turn the screen off.</summary>
    [Fact]
    public void TheScreenStaysOnInPlayAndMayGoDarkInTheMenu()
    {
        using var window = Installed.Start("--seed=5");
        window.Party.Seconds(1);
        Assert.True(Display.NeverSleeps);
        ReleaseMenu.OpenIfClosed(by: -1);
        window.Party.Frames(2);
        Assert.Equal((true, false), (ReleaseMenu.IsOpen, Display.NeverSleeps));
    }
}

using Tarnwel;

namespace Game.Tests.Space;

/// <summary>The rocket's pictures are part of the rules.</summary>
public class RocketSheetTests
{
    [Theory]
    [InlineData("starship_eng",      89)]
    [InlineData("starship_cmd",      97)]
    [InlineData("starship_cmd_gate", 97)]
    [InlineData("starship_nose",     112)]
    [InlineData("starship_full",     256)]
    [InlineData("rocket_blight",     256)]
    public void ASheetHasTheSizeThatWorkshopsAndStationAskFor(string sheet, int high) =>
        Assert.Equal(new(RocketShape.W, high), Tex.One(sheet).Rect.Size);

    /// <summary>Frame n shows the growth after n + 1 of the ribbons of pollen through which a rocket flies.</summary>
    [Fact]
    public void EachRibbonAddsBlightAndAllOfItIsOnTheHull()
    {
        bool[][] frames =
            [.. Tex.Frames("rocket_blight").Select(frame => Array.ConvertAll(Tex.Pixels(frame, out _, out _), px => px.A > 0))];
        Assert.Equal(4, frames.Length);
        Assert.Contains(true, frames[0]);
        foreach (var (less, more) in frames.Zip([.. frames[1..], RocketShape.Mask]))
        {
            Assert.DoesNotContain((true, false), less.Zip(more));
            Assert.Contains((false, true), less.Zip(more));
        }
    }
}

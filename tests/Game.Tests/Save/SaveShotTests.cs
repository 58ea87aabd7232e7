using Tarnwel;

namespace Game.Tests.Save;

public class SaveShotTests
{
    [Theory]
    [InlineData(1920, 1080, 6, 0, 1908, 1080)]
    [InlineData(1280, 1024, 0, 149, 1280, 725)]
    [InlineData(1280, 720, 4, 0, 1272, 720)]
    public void TheMiddleOfTheScreenIsCutOut(int w, int h, int x, int y, int cutW, int cutH) =>
        Assert.Equal(new RectInt(x, y, cutW, cutH), SaveShot.Cut(w, h));
}

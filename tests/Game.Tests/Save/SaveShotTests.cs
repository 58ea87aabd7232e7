using Tarnwel;

namespace Game.Tests.Save;

public class SaveShotTests
{
    /// <summary>The cut has the shape of the picture that is kept, 424 × 240 pixels.</summary>
    [Theory]
    [InlineData(1920, 1080, 6, 0, 1908, 1080)]
    [InlineData(1280, 1024, 0, 149, 1280, 725)]
    [InlineData(1280, 720, 4, 0, 1272, 720)]
    public void TheMiddleOfTheScreenIsCutOut(int w, int h, int x, int y, int cutW, int cutH) =>
        Assert.Equal(new RectInt(x, y, cutW, cutH), SaveShot.Cut(w, h));

    /// <summary>A picture on its way to the disk in the background once kept the next one from being written.</summary>
    [Fact]
    public void OfPicturesInARowTheLastOneStays()
    {
        const int LAST = 9, WIDTH = 424, HEIGHT = 240;
        string path = Path.Combine(Folders.Persistent, "party.png");
        for (byte i = 0; i <= LAST; i++)
        {
            var pixels = new Color32[WIDTH * HEIGHT];
            Array.Fill(pixels, new(i, 0, 0));
            SaveShot.Save(pixels, path, background: i < LAST);
        }
        var written = new Texture(1, 1);
        Assert.True(written.Decode(File.ReadAllBytes(path)));
        Assert.Equal(new(LAST, 0, 0), written[0, 0]);
    }
}

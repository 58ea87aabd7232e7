using Tarnwel;

namespace Game.Tests.Drawn;

public class GroundTests
{
    /// <summary>Pixels of the world below the ground line, where its picture has ended and the ridge hasn't begun.</summary>
    const int DEEP = 180;

    [Fact]
    public void TheGroundGoesOnDarkBelowItsPictureInAWideView()
    {
        GameConfig.Load();
        GameConfig.I.camera.baseZoom = 1;
        GameConfig.Save();
        using var window = new WindowParty(["--seed=5", "--peace"]);
        window.Party.Frames(30);
        var photo = window.Take();
        int row = photo.Height / 2 - (int)World.CAMERA_Y - DEEP;
        Assert.All(photo.Pixels.AsSpan(row * photo.Width, photo.Width).ToArray(), pixel => Assert.InRange(pixel.R, 1, 90));
    }
}

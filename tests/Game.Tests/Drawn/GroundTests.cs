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

    /// <summary>Wet ground that only gets a little darker looks dry to whoever hasn't seen it before the rain.</summary>
    [Fact]
    public void PuddlesStandOnWetGround()
    {
        using var window = new WindowParty(["--seed=5", "--peace"]);
        Photo dry = Soak(0), twin = Soak(0), wet = Soak(1);
        // Water is bluer than any soil.
        int water = dry.Changes(wet, twin).Pixels.Zip(wet.Pixels)
            .Count(static pixel => pixel.First.R == 255 && pixel.Second.B > pixel.Second.R + 20);
        Assert.True(water > 1000, $"There are only {water} pixels of water: {wet.Keep("wet ground")}");

        Photo Soak(float wetness)
        {
            window.World.weather.Wet = wetness;
            return window.Take();
        }
    }
}

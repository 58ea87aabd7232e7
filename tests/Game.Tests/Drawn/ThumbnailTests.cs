using Tarnwel;

namespace Game.Tests.Drawn;

public class ThumbnailTests
{
    /// <summary>The one test that draws every frame of the boot too.</summary>
    [Fact]
    public void TheMorningsSaveGetsAPictureOfTheWorld()
    {
        using var window = new WindowParty(["--seed=5", "--saving"], draws: true);
        var (party, world) = (window.Party, window.World);
        (world.IsNight, world.CycleT) = (true, World.NightLength);
        party.Until(() => SaveGame.Exists, 1);
        party.Frames(10);

        // It is written on another thread.
        string file = SaveGame.ShotPath(GameStats.PartyId);
        Assert.True(SpinWait.SpinUntil(() => File.Exists(file), TimeSpan.FromSeconds(30)), "No picture lies beside the party.");
        var picture = new Texture(1, 1);
        Assert.True(picture.Decode(File.ReadAllBytes(file)));
        var photo = Photo.Of(picture);
        Assert.Equal((424, 240), (photo.Width, photo.Height));
        Assert.False(photo.Blank, photo.Keep("thumbnail"));
    }
}

using Tarnwel;

namespace Game.Tests.Drawn;

public class ThumbnailTests
{
    /// <summary>Size of the picture in pixels.</summary>
    const int WIDTH = 424, HEIGHT = 240;

    /// <summary>The one test that draws every frame of the boot too.</summary>
    [Fact]
    public void ASavedPartyGetsAPictureOfTheWorld()
    {
        using var window = new WindowParty(["--seed=5", "--saving"], drawsBoot: true) { Draws = true };
        Assert.True(window.World.WriteSave());

        // The graphics card returns the picture when it has time, and another thread writes it.
        string file = SaveGame.ShotPath(GameStats.PartyId);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            window.Party.Frames();
            return File.Exists(file);
        }, 60_000), "No picture lies beside the party.");
        var picture = new Texture(1, 1);
        Assert.True(picture.Decode(File.ReadAllBytes(file)));
        var photo = Photo.Of(picture);
        Assert.Equal((WIDTH, HEIGHT), (photo.Width, photo.Height));
        Assert.False(photo.Blank, photo.Keep("thumbnail"));

        // A guest who comes home finds the main menu over his party, and may go on to another slot from there.
        File.Delete(file);
        ReleaseMenu.MainNext = true;
        window.Party.Frames(2);
        Assert.True(ReleaseMenu.IsOpen && window.World.WriteSave());
        window.Party.Frames(30);
        // Pictures are written one after the other: once this one is there, the party's would be, too.
        SaveShot.Save(new Color32[WIDTH * HEIGHT], file + ".next", background: false);
        Assert.False(File.Exists(file), "The party's picture shows the menu.");
    }
}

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
        ReleaseMode.Toggle();
        window.Party.Frames(2);
        string file = SaveGame.ShotPath(GameStats.PartyId);

        Photo Saved(bool covers = false)
        {
            File.Delete(file);
            Assert.True(covers ? window.World.SaveNow() : window.World.WriteSave());
            // The graphics card returns the picture when it has time, and another thread writes it.
            Assert.True(SpinWait.SpinUntil(() =>
            {
                window.Party.Frames();
                return File.Exists(file);
            }, 60_000), "No picture lies beside the party.");
            var picture = new Texture(1, 1);
            Assert.True(picture.Decode(File.ReadAllBytes(file)));
            return Photo.Of(picture);
        }

        void SavedWithoutPicture(string cover)
        {
            File.Delete(file);
            Assert.True(window.World.WriteSave());
            window.Party.Frames(30);
            // Pictures are written one after the other: once this one is there, the party's would be, too.
            SaveShot.Save(new Color32[WIDTH * HEIGHT], file + ".next", background: false);
            Assert.False(File.Exists(file), "The party's picture shows the " + cover);
        }

        var photo = Saved();
        Assert.Equal((WIDTH, HEIGHT), (photo.Width, photo.Height));
        Assert.False(photo.Blank, photo.Keep("thumbnail"));

        // The frame counter, which was on until now, would differ from the pictures below.
        GameConfig.I.game.fpsOn = 0;

        // The mark of the last save blinks in the lower right corner, above the place of the frame counter, and the menu brings the
        // version into the lower left one. The sign that a friend is awaited stands at the upper right.
        void SavedFromMenu(string name)
        {
            ReleaseMenu.OpenIfClosed(by: -1);
            window.Party.Frames(2);
            var marked = Saved();
            var changes = photo.Changes(marked, twin: photo);
            int signs = changes.WhiteNear(new(405, 19), 9) + changes.WhiteNear(new(412, 8), 8) + changes.WhiteNear(new(12, 6), 6) +
                changes.WhiteNear(new(380, 195), 12);
            Assert.True(signs == 0, marked.Keep(name));
            ReleaseMenu.CloseNow();
        }

        window.World.hud.ShowSaved();
        SavedFromMenu("marked thumbnail");

        // The card comes in while the world stands still, so that nothing else differs.
        AchievementToast.Preview("bench");
        Halt.Paused = true;
        window.Party.Seconds(1);
        SavedFromMenu("thumbnail while an achievement is shown");

        NetSign.Wait();
        SavedFromMenu("thumbnail while a friend is awaited");

        // The mark that the disk has refused the party stays until a save succeeds, and hides only while the picture is taken.
        string blocked = SaveGame.PartyPath(GameStats.PartyId) + ".tmp";
        Directory.CreateDirectory(blocked);
        Assert.False(window.World.WriteSave());
        window.Party.Frames(2);
        Directory.Delete(blocked);
        SavedFromMenu("thumbnail after a failed save");

        // The menu opens behind the list of past parties when the window loses the focus.
        StatsWindow.Toggle();
        window.Party.Frames(2);
        ReleaseMenu.OpenIfClosed(by: -1);
        SavedWithoutPicture("list of past parties.");
        StatsWindow.Toggle();
        ReleaseMenu.CloseNow();

        // Whoever closes the window sees the loading screen as the party is saved. After a long frame it is half there at once.
        Halt.Paused = true;
        window.Party.Frames();
        var still = Saved();
        Time.ForcedDelta = 0.1f;
        var covered = Saved(covers: true);
        Assert.True(still.Changes(covered, twin: still).WhiteNear(new(212, 110), 40) == 0, covered.Keep("thumbnail of a closed game"));
        window.Party.Until(() => !window.World.LoadVisible, 10);
        Halt.Paused = false;

        // A guest may knock while the host's world is still being uncovered.
        window.World.Veil(saving: false, then: null);
        window.Party.Frames(30);
        SavedWithoutPicture("loading screen.");
        window.Party.Until(() => !window.World.LoadVisible, 10);

        // A player leaves the game right after his death, while the screen is black. It stays so as long as the menu is open.
        Respawn.Begin(window.World, seat: 0, direct: false);
        window.Party.Until(() => PlatformVisit.SeatOn(0), 10);
        ReleaseMenu.OpenIfClosed(by: -1);
        SavedWithoutPicture("black after a death.");
        ReleaseMenu.CloseNow();

        // A guest who comes home finds the main menu over his party, and may go on to another slot from there.
        ReleaseMenu.MainNext = true;
        window.Party.Frames(2);
        Assert.True(ReleaseMenu.IsOpen);
        SavedWithoutPicture("menu.");
    }
}

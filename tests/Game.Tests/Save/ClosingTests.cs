using System.Reflection;
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Save;

/// <summary>The player closes the window by its cross.</summary>
public class ClosingTests
{
    /// <summary>Pixels that the hero has gone when the window is closed.</summary>
    const float FAR = 300;

    static string Save => Path.Combine(Folders.Persistent, "closed.json");

    /// <summary>The game saves by itself as a sol begins, so closing the window must save what came after.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HisPartyGoesOnWhereHeLeftIt(bool inTheMenu)
    {
        using var desk = new MenuDesk("--save=" + Save);
        var hero = desk.Party.World.hero;
        hero.X += FAR;
        desk.Party.Frames();
        if (inTheMenu) desk.Open();
        float at = hero.X;
        App.Close();
        desk.Party.Until(static () => App.Ending, 10);
        Assert.Equal(at, SaveGame.ReadFile(Save).hero.x, 0.1f);
    }

    /// <summary>
    /// The menu closes, and the mark that saving has failed, which is on the screen already, blinks. Closing the window once more
    /// ends the game.
    /// </summary>
    [Fact]
    public void HeIsToldFirstIfTheDiskRefusesHisParty()
    {
        using var desk = new MenuDesk("--save=" + Save);
        // A folder in the place of the file that is written first.
        Directory.CreateDirectory(Save + ".tmp");
        desk.Party.World.WriteSave();
        desk.Party.Seconds(5);
        var mark = desk.Party.World.hud.Object.Find("saved").Get<UiGroup>();
        Assert.Equal(1, mark.Alpha);
        desk.Open();
        App.Close();
        desk.Party.Until(() => mark.Alpha < 0.2f, 2);
        desk.Party.Seconds(10);
        Assert.Equal(1, mark.Alpha);
        Assert.Equal((false, false, true), (App.Ending, ReleaseMenu.IsOpen, desk.Party.World.SaveFailed));
        App.Close();
        desk.Party.Until(static () => App.Ending, 10);
    }

    /// <summary>From the taskbar he can close it while he is in another window, where he couldn't defend himself.</summary>
    [Fact]
    public void ThePauseStaysIfTheDiskRefusesHisPartyWhileHeIsElsewhere()
    {
        using var desk = new MenuDesk("--save=" + Save);
        Directory.CreateDirectory(Save + ".tmp");
        desk.Open();
        typeof(App).GetMethod("SetFocus", BindingFlags.NonPublic | BindingFlags.Static).Invoke(null, [false]);
        App.Close();
        desk.Party.Seconds(1);
        Assert.Equal((false, true), (App.Ending, Halt.TimeStopped));
        App.Close();
        desk.Party.Until(static () => App.Ending, 10);
    }
}

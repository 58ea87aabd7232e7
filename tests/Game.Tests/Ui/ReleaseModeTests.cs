/*
 * Checks that the release mode puts away a developer's cheats, pause and zoom, and gives them back
 * when it ends. The mode changes by Toggle, by the key O, or by Sync after the setting releaseOn
 * was written. Cheats, Halt and ReleaseMode are static, so tests set what they compare before they
 * switch.
 */
using Tarnwel;

namespace Game.Tests.Ui;

public sealed class ReleaseModeTests
{
    [Fact]
    public void PlayersHaveNoCheatsAndDevelopersGetTheirsBack()
    {
        using var party = new Party("--seed=5");
        (Cheats.Peace, Cheats.Kill, Cheats.TimeScale, Halt.Paused) = (true, true, 3, true);
        ZoomCore.SetManual(zoomOut: 2);
        ReleaseMode.Toggle();
        Assert.Equal((true, false, false, 1f, false, false),
            (ReleaseMode.On, Cheats.Peace, Cheats.Kill, Cheats.TimeScale, Halt.Paused, ZoomCore.IsManual));
        // The way back goes through the setting: Sync brings the mode in line with it.
        GameConfig.I.game.releaseOn = 0;
        ReleaseMode.Sync();
        Assert.Equal((false, true, true, 3f, true, 2f),
            (ReleaseMode.On, Cheats.Peace, Cheats.Kill, Cheats.TimeScale, Halt.Paused, ZoomCore.Base));
    }

    [Fact]
    public void PlayersSeeTheFarPlacesThatTheSkysEditorHides()
    {
        using var party = new Party("--seed=5");
        bool Shown() => party.World.scenery.Exists(static place => place.Sr.Enabled);
        World.HideScenery = true;
        party.Frames(2);
        // Unless the places are hidden first, seeing them after the switch would prove nothing.
        Assert.False(Shown());
        ReleaseMode.Toggle();
        party.Frames(2);
        Assert.True(Shown());
    }

    /// <summary>The list of past parties pauses the game, and may be open when the mode changes.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DevelopersGetBackTheirOwnPauseAndNotThatOfTheList(bool paused)
    {
        using var desk = new MenuDesk();
        Halt.Paused = paused;
        // F1 opens and closes the list, O switches the mode.
        desk.Press(Key.F1, Key.O, Key.F1);
        Assert.Equal((true, false), (ReleaseMode.On, Halt.Paused));
        desk.Press(Key.O);
        Assert.Equal((false, paused), (ReleaseMode.On, Halt.Paused));
    }

    [Fact]
    public void AStoredCheatOutlastsTheProgramButNotTheReleaseMode()
    {
        // The first party ends before the next starts, so the cheat has to come through what was
        // stored.
        using (new Party("--seed=5")) Cheats.InfiniteBoost = true;
        using var next = new Party("--seed=5");
        Assert.True(Cheats.InfiniteBoost);
        ReleaseMode.Toggle();
        Assert.False(Cheats.InfiniteBoost);
    }
}

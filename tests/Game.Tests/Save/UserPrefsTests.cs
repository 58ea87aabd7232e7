/*
 * Checks which settings reach prefs.json and what the next GameConfig.Load makes of them. The
 * tests that use files open a PlayerFolder, change GameConfig.I, and call UserPrefs.Keep;
 * PlayerFiles.Finish then waits for the background write, so that the file can be looked at. Load
 * plays the part of a restart or of the next world. The settings, the version and the queue of
 * writes are static, so they outlive a single step of a test.
 */
using Tarnwel;

namespace Game.Tests.Save;

public class UserPrefsTests
{
    [Fact]
    public void WhatThePlayerSetsOutlivesARestartButNotAnUpdate()
    {
        using var folder = new PlayerFolder();
        string version = App.Version;
        try
        {
            GameConfig.Load();
            Assert.Equal((1, 0.7f, 0), (GameConfig.I.game.releaseOn, GameConfig.I.music.volume, GameConfig.I.game.fpsOn));
            UserPrefs.Keep();
            // Nothing differs from what was loaded, so Keep has nothing to write.
            Assert.Null(folder["prefs.json"]);
            GameConfig.I.music.volume = 0.3f;
            UserPrefs.Keep();
            PlayerFiles.Finish();

            GameConfig.Load();
            Assert.Equal(0.3f, GameConfig.I.music.volume);
            // The kept settings belong to the version that wrote them. Under any other version
            // string Load drops them, and the volume goes from 0.3 back to the default 0.7.
            App.Version = version + "1";
            GameConfig.Load();
            Assert.Equal(0.7f, GameConfig.I.music.volume);
        }
        finally
        {
            // Restored even when an assertion fails, or later tests would run under the wrong
            // version.
            App.Version = version;
        }
    }

    [Fact]
    public void TwoCopiesOfTheGameKeepEachOthersSettings()
    {
        using var folder = new PlayerFolder();
        GameConfig.Load();
        GameConfig.I.music.volume = 0.3f;
        UserPrefs.Keep();
        PlayerFiles.Finish();
        // Plays the second copy, which replaces the file while this one still holds 0.3. The next
        // Keep may write only what has changed here since the last save, the difficulty, and has
        // to leave the other's 0.5 and 0.2 alone.
        folder["prefs.json"] = Json.Write(new UserPrefs.Data { version = App.Version, music = 0.5f, sfx = 0.2f });
        GameConfig.I.hardness.difficultyLevel = 2;
        UserPrefs.Keep();
        PlayerFiles.Finish();
        GameConfig.Load();
        var values = GameConfig.I;
        Assert.Equal((0.5f, 0.2f, 2), (values.music.volume, values.sounds.sfx, values.hardness.difficultyLevel));
    }

    [Fact]
    public void AChangeThatTheDiskRefusedHoldsInTheNextWorldAndIsWrittenWithTheNextOne()
    {
        using var folder = new PlayerFolder();
        GameConfig.Load();
        UserPrefs.Save();
        PlayerFiles.Finish();
        string unfinished = folder.In("prefs.json.tmp");
        Directory.CreateDirectory(unfinished);   // a folder in its place lets the write fail
        GameConfig.I.music.volume = 0.3f;
        UserPrefs.Keep();
        PlayerFiles.Finish();
        // The refused write left no 0.3 on the disk, so Load can take it only from what is still
        // held in memory.
        GameConfig.Load();
        Assert.Equal(0.3f, GameConfig.I.music.volume);
        Directory.Delete(unfinished);
        GameConfig.I.hardness.difficultyLevel = 2;
        UserPrefs.Keep();
        PlayerFiles.Finish();
        GameConfig.Load();
        Assert.Equal((0.3f, 2), (GameConfig.I.music.volume, GameConfig.I.hardness.difficultyLevel));
    }

    [Fact]
    public void ASettingHoldsAtOnceWhileASlowDiskIsStillBusy()
    {
        using var folder = new PlayerFolder();
        GameConfig.Load();
        using var free = new ManualResetEventSlim();
        // Blocks the background queue, so that the writes asked for below wait behind this job.
        // The limit of a minute ends the wait if the test fails before it sets the event.
        PlayerFiles.RunInBackground(() => free.Wait(TimeSpan.FromMinutes(1)));
        foreach (float volume in (float[])[0.6f, 0.5f, 0.4f])
        {
            GameConfig.I.music.volume = volume;
            UserPrefs.Keep();
        }
        Assert.Null(folder["prefs.json"]);
        GameConfig.Load();
        Assert.Equal(0.4f, GameConfig.I.music.volume);
        free.Set();
        PlayerFiles.Finish();
        Assert.Contains("\"music\": 0.4", folder["prefs.json"]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyTheHostsChangesAreSavedWhileTwoPlay(bool guest)
    {
        using var folder = new PlayerFolder();
        GameConfig.Load();
        // Adopting the game's own settings begins play for two; the flag makes this copy the
        // guest, whose Keep must leave no file.
        GameConfig.Adopt(GameConfig.StoreJson(), guest);
        GameConfig.I.music.volume = 0.1f;
        UserPrefs.Keep();
        PlayerFiles.Finish();
        Assert.Equal(!guest, folder["prefs.json"] != null);
        GameConfig.Unadopt();   // a guest's changes are saved as soon as he has left the host
        PlayerFiles.Finish();
        Assert.Contains("\"music\": 0.1", folder["prefs.json"]);
    }

    [Theory]
    [InlineData(0, 1)]   // the display's height isn't known
    [InlineData(720, 0.8f)]   // the smaller the scale, the closer the view
    [InlineData(1080, 0.9f)]
    [InlineData(1440, 1)]
    public void SmallDisplaysBeginWithACloserView(int height, float scale) => Assert.Equal(scale, UserPrefs.NewScale(height));
}

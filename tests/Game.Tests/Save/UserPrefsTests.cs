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
            Assert.Null(folder["prefs.json"]);
            GameConfig.I.music.volume = 0.3f;
            UserPrefs.Keep();

            GameConfig.Load();
            Assert.Equal(0.3f, GameConfig.I.music.volume);
            App.Version = version + "1";
            GameConfig.Load();
            Assert.Equal(0.7f, GameConfig.I.music.volume);
        }
        finally
        {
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
        folder["prefs.json"] = Json.Write(new UserPrefs.Data { version = App.Version, music = 0.5f, sfx = 0.2f });
        GameConfig.I.hardness.difficultyLevel = 2;
        UserPrefs.Keep();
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
        string unfinished = folder.In("prefs.json.tmp");
        Directory.CreateDirectory(unfinished);   // a folder in its place lets the write fail
        GameConfig.I.music.volume = 0.3f;
        UserPrefs.Keep();
        GameConfig.Load();
        Assert.Equal(0.3f, GameConfig.I.music.volume);
        Directory.Delete(unfinished);
        GameConfig.I.hardness.difficultyLevel = 2;
        UserPrefs.Keep();
        GameConfig.Load();
        Assert.Equal((0.3f, 2), (GameConfig.I.music.volume, GameConfig.I.hardness.difficultyLevel));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyTheHostsChangesAreSavedWhileTwoPlay(bool guest)
    {
        using var folder = new PlayerFolder();
        GameConfig.Load();
        GameConfig.Adopt(GameConfig.StoreJson(), guest);
        GameConfig.I.music.volume = 0.1f;
        UserPrefs.Keep();
        Assert.Equal(!guest, folder["prefs.json"] != null);
        GameConfig.Unadopt();   // a guest's changes are saved as soon as he has left the host
        Assert.Contains("\"music\": 0.1", folder["prefs.json"]);
    }

    [Theory]
    [InlineData(0, 1)]   // the display's height isn't known
    [InlineData(720, 0.8f)]   // the smaller the scale, the closer the view
    [InlineData(1080, 0.9f)]
    [InlineData(1440, 1)]
    public void SmallDisplaysBeginWithACloserView(int height, float scale) => Assert.Equal(scale, UserPrefs.NewScale(height));
}

/*
 * Checks how SettingsMenu.IsNew judges a field by the list at SeenPath, whose entries join class
 * and field name, and how that list is created, read or replaced when it is missing, outdated or
 * unreadable.
 */
using Tarnwel;
using Tarnwel.Harness;

namespace Game.Tests.Tools.Settings;

/// <summary>The settings window marks values as new that aren't in the project's list of seen ones.</summary>
public sealed class MarkFilesTests
{
    static string Read(string path) => File.ReadAllText(path);

    [Fact]
    public void NothingIsNewBeforeTheFirstListIsWritten()
    {
        var leech = typeof(GameConfig.EnemyCfg).GetField("leechHp");
        Assert.False(SettingsMenu.IsNew(leech));
        Assert.Contains("\"EnemyCfg.leechHp\"", Read(SettingsMenu.SeenPath));
        // The file holds its keys in ordinal order, which doesn't depend on the machine's culture.
        Assert.Equal(SettingsMenu.Seen.Order(StringComparer.Ordinal), Json.Read<Keys>(Read(SettingsMenu.SeenPath)).keys);
    }

    [Fact]
    public void OnlyWhatIsMissingInTheListIsNewAndItMayUseOldNames()
    {
        // The old name OreCfg.first is read as ResourceCfg.first, and the null entry is dropped.
        File.WriteAllText(SettingsMenu.SeenPath, """{"keys":["OreCfg.first",null]}""");
        Assert.Equal(["ResourceCfg.first"], SettingsMenu.Seen);
        Assert.True(SettingsMenu.IsNew(typeof(GameConfig.EnemyCfg).GetField("leechHp")));
    }

    [Theory]
    [InlineData("""{"keys":["EnemyCfg.""")]
    [InlineData("")]
    public void ADamagedListIsSetAside(string damaged)
    {
        using var errors = new ErrorWatch();
        File.WriteAllText(SettingsMenu.SeenPath, damaged);
        Assert.False(SettingsMenu.IsNew(typeof(GameConfig.EnemyCfg).GetField("leechHp")));
        Assert.StartsWith("Увиденные параметры не прочитались: ", Assert.Single(errors.Take()));
        // The damaged text is kept beside the list, which is then written anew as if it had been
        // missing, so the field isn't new.
        Assert.Equal(damaged, Read(SettingsMenu.SeenPath + ".broken"));
        Assert.Contains("\"EnemyCfg.leechHp\"", Read(SettingsMenu.SeenPath));
    }

    [Serializable]
    class Keys
    {
        public List<string> keys;
    }
}

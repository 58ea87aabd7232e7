/*
 * Checks how launch keys become state. ReadKey takes one key at a time and sets a field or
 * property of the world, which the table test then finds by reflection. LaunchKeys hands keys from
 * one run to the next through the persistent folder, so that test points the shared
 * Folders.Persistent at a temporary directory and has to put it back.
 */
using System.Reflection;
using Tarnwel;

namespace Game.Tests.Core;

public class LaunchKeyTests
{
    const BindingFlags ANY = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>
    /// Both values are compared as objects, so the expected one needs the flag's own type: 10f for
    /// a float, 1 for an int. Keys are read from left to right: in "--day=5 --day=x" the second
    /// can't be read and leaves the 5. "--dense" begins like "--den" but must not count as it.
    /// </summary>
    [Theory]
    [InlineData("--day=-3",           "Day", 1)]
    [InlineData("--day=5 --day=x",    "Day", 5)]
    [InlineData("--warlord=siege",    "Day", 12)]    // the siege is shown on this sol
    [InlineData("--day=20 --pollen",  "DifficultyIndex", 20)]    // the pollen needs sol 12 or a later one
    [InlineData("--warlord=bossleft", "ForcedBossSide", -1)]
    [InlineData("--den",              "denDemo", -1)]    // any den
    [InlineData("--den=0",            "denDemo", 1)]
    [InlineData("--den=7",            "denDemo", 3)]    // there are three
    [InlineData("--den=x",            "denDemo", -1)]
    [InlineData("--dense",            "denDemo", 0)]
    [InlineData("--dome",             "domeDemoLevel", 4)]    // the largest that this key shows
    [InlineData("--dome=2",           "domeDemoLevel", 2)]
    [InlineData("--steal",            "stealLevel", 5)]    // the full-grown tree
    [InlineData("--stealside=Слева",  "stealSide", -1)]
    [InlineData("--twinevery=x",      "TwinRun.twinEvery", 0)]
    [InlineData("--simtime=3",        "simLength", 10f)]    // the shortest
    [InlineData("--hurtloop=0.1",     "hurtLoop", 0.2f)]    // the shortest
    [InlineData("--at=-2.5",          "atX", -2.5f)]
    [InlineData("--at=shaftready",    "shaftCode", true)]    // the titan can be raised, so its shaft's code is known too
    [InlineData("--pet=",             "petDemo", "")]
    [InlineData("--pet",              "petDemo", "miner")]
    [InlineData("--acid",             "wxForce", Weather.Phase.Rain)]
    [InlineData("--storm --acid",     "wxForce", Weather.Phase.Storm)]    // a storm with acid
    [InlineData("--polygon=ТИТАН",    "startPreset", Sandbox.Preset.Titan)]
    public void KeysSetTheirFlags(string keys, string flag, object value)
    {
        using var stage = new ViewStage();
        foreach (string key in keys.Split(' ')) stage.World.ReadKey(key);
        object found = stage.World;
        // Each part is looked up on what the part before gave: "TwinRun.twinEvery" first reads
        // TwinRun from the world, then twinEvery from that. A field that is missing or null makes
        // the search go on to a property of the same name.
        foreach (string part in flag.Split('.'))
            found = found.GetType().GetField(part, ANY)?.GetValue(found) ??
                found.GetType().GetProperty(part, ANY)!.GetValue(found);
        Assert.Equal(value, found);
    }

    [Fact]
    public void TheKeyThatStrikesHeroesDownListsSeatsWithTimesAndLeavesNonsenseOut()
    {
        using var stage = new ViewStage();
        // "x@9" has no seat number and "2" has no time, so both drop out, and the other two keep
        // their order.
        stage.World.ReadKey("--coopdie=1@30,0@45.5,x@9,2");
        Assert.Equal([(1, 30f), (0, 45.5f)], stage.World.coopDie);
    }

    [Fact]
    public void APhoneTakesTheKeysThatTheLastRunLeft()
    {
        string before = Folders.Persistent;
        Folders.Persistent = Directory.CreateTempSubdirectory().FullName;
        try
        {
            LaunchKeys.Next("--freezes");
            // This replaces what the call before left, or "--freezes" would turn up below. Blanks,
            // tabs and line breaks all separate keys.
            LaunchKeys.Next(" --bench\r\n\t--free");
            // Reading without a phone must not use the keys up, as the next read still expects
            // them. That one does, so the third finds none.
            Assert.Equal(["game"], LaunchKeys.Read(["game"], phone: false));
            Assert.Equal(["game", "--bench", "--free"], LaunchKeys.Read(["game"], phone: true));
            Assert.Equal(["game"], LaunchKeys.Read(["game"], phone: true));
        }
        finally
        {
            // Delete before restoring: the path is read from Folders.Persistent, and the other way
            // round this would wipe the folder that was set before the test.
            Directory.Delete(Folders.Persistent, recursive: true);
            Folders.Persistent = before;
        }
    }
}

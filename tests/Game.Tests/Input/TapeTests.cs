using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Input;

/// <summary>A tape is a file with all input of a run, from which the game plays that run again.</summary>
public sealed class TapeTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("tape").FullName;
    string Tape => Path.Combine(folder, "run.tape");

    public void Dispose()
    {
        InputTape.Kind = InputTape.Mode.Off;
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The keys that are held, one after the other.</summary>
    static readonly Key[][] PLAY =
        [[Key.D], [Key.D, Key.LeftShift], [], [Key.Left, Key.Space], [Key.S], [Key.A], [Key.Space], [], [Key.Right, Key.A]];

    /// <summary>
    /// Plays a party of two at one keyboard. Returns the fingerprints that it logged, one every 30 ticks, and its last hash.
    /// </summary>
    /// <param name="key">Launch key that records or replays the tape.</param>
    /// <param name="hands">Whether somebody presses the keys; otherwise only the tape moves the walkers.</param>
    static (string[] Prints, uint Hash) Play(string key, bool hands) => Play(key, hands, PLAY, frames: 40);

    /// <param name="frames">Frames for which each entry of play is held.</param>
    static (string[] Prints, uint Hash) Play(string key, bool hands, Key[][] play, int frames)
    {
        using var party = new Party("--seed=5", "--coop", "--twinevery=30", key);
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        try
        {
            foreach (var keys in play)
            {
                if (hands) keyboard.SetState(keys);
                party.Frames(frames);
            }
            return ([.. party.Said.Where(static s => s.StartsWith("Отпечаток"))], party.World.WorldHash(tick: -1));
        }
        finally
        {
            Devices.Remove(keyboard);
        }
    }

    [Fact]
    public void ATapePlaysTheSameWorldAgain()
    {
        var recorded = Play("--record=" + Tape, hands: true);
        // PLAY's 9 entries last 40 ticks each, and every 30 ticks bring a fingerprint.
        Assert.Equal(12, recorded.Prints.Length);
        Assert.Equal(recorded.Prints, File.ReadLines(Tape + ".prints"));

        var replayed = Play("--replay=" + Tape, hands: false);
        Assert.Equal(recorded.Prints, replayed.Prints);
        Assert.Equal(recorded.Hash, replayed.Hash);

        File.WriteAllText(Tape, "# nobody plays\n");
        Assert.NotEqual(recorded.Hash, Play("--replay=" + Tape, hands: false).Hash);
    }

    /// <summary>
    /// A new party prefers scenery that earlier ones haven't shown. On a tape it mustn't, since the replay gets its seed only.
    /// </summary>
    [Fact]
    public void ATapeBringsBackAWorldWhoseSeedNobodyChose()
    {
        using (var earlier = new Party("--seed=5")) earlier.World.CommitSeen();
        string recorded = Begin("--record=" + Tape), seed = File.ReadLines(Tape).First(line => line.StartsWith("seed="));
        Assert.Equal(recorded, Begin("--" + seed, "--replay=" + Tape));

        static string Begin(params string[] keys)
        {
            using var party = new Party(keys);
            return party.Picture();
        }
    }

    /// <summary>Developers' keys aren't on the tape, so they must do nothing to the world. Those left out open windows.</summary>
    [Fact]
    public void NoKeyChangesTheWorldWithoutTheTape()
    {
        var keys = Enum.GetValues<Key>().Except([Key.None, Key.Escape, Key.Backspace, Key.Y, Key.F1]);
        Key[][] play = [.. keys.SelectMany(static key => new Key[][] { [key], [] })];
        var recorded = Play("--record=" + Tape, hands: true, play, frames: 5);
        Assert.Equal(recorded.Hash, Play("--replay=" + Tape, hands: false, play, frames: 5).Hash);
    }

    /// <summary>Such changes aren't on the tape, so it would play another party from then on.</summary>
    [Fact]
    public void WhileATapeRunsTheMenuChangesNeitherPlayersNorDifficulty()
    {
        using var desk = new MenuDesk("--record=" + Tape);
        float difficulty = GameConfig.I.hardness.difficultyLevel;
        desk.Open();
        desk.Click(MenuDesk.Part("main/Coop"));
        Assert.True(MenuDesk.Part("main").ActiveInTree);
        desk.Click(MenuDesk.Part("main/Settings"));
        // The bar of the easy level, in pixels of the menu from the plate's middle. Each is two pixels of the screen.
        desk.Click(MenuDesk.Part("settings/Difficulty"), right: -24 * 2, up: -10 * 2);
        Assert.Equal((true, difficulty), (MenuDesk.Part("settings").ActiveInTree, GameConfig.I.hardness.difficultyLevel));
    }

    [Fact]
    public void AFullDiskEndsTheTapeAndNotTheGame()
    {
        if (!OperatingSystem.IsLinux()) return;
        File.CreateSymbolicLink(Tape, "/dev/full");
        using var party = new Party("--seed=5", "--record=" + Tape);
        Assert.StartsWith("Лента ввода:", Assert.Single(party.TakeErrors()));
        float from = party.World.hero.X;
        Devices.AddVirtualKeyboard("Keyboard").SetState(Key.D);
        party.Seconds(1);
        Assert.True(party.World.hero.X > from + 10);
    }

    /// <summary>
    /// The numbers of a line: tick, seat, commands that are held, commands that were pressed, those of them that were pressed by
    /// a key or button and not just by a stick or the wheel, direction of the walk, boost.
    /// </summary>
    [Theory]
    [InlineData("7 0 16 16 16 -127 1", "7 0 16 16 16 -127 1")]
    [InlineData("7 1 16 0 0 5 0 later", "7 1 16 0 0 5 0")]
    [InlineData("7 1 16 0 0 5", null)]
    [InlineData("7 1 300 0 0 5 0", null)]
    [InlineData("7 1 16 0 0 5 0=1", null)]
    [InlineData("# 1 16 0 0 5 0", null)]
    [InlineData("", null)]
    public void ALineIsOneChange(string line, string read)
    {
        var change = InputTape.Change.Parse(line);
        Assert.Equal(read, change is { } c ? InputTape.Line(c.Tick, c.Seat, c.Input) : null);
    }

    [Theory]
    [InlineData("", 0x811C9DC5)]
    [InlineData("a", 0xE40C292C)]
    [InlineData("ab", 0x4D2505CA)]
    [InlineData("я", 0xCA05B43E)]
    public void TheHashGoesByLetters(string text, uint hash) => Assert.Equal(hash, Lockstep.Fnv(text));

    /// <summary>
    /// WorldHash keeps the world's sections under its tick, for a while. Those of tick 60 stand in for another machine's world.
    /// </summary>
    [Fact]
    public void TwoWorldsSayWhereTheyDiffer()
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        var world = party.World;
        world.WorldHash(60);
        uint[] theirs = world.NetSections(60);
        world.hero.Energy += 1;
        world.WorldHash(120);
        var differing = world.NetDiverged(120, theirs);
        Assert.Equal(["hero.energy"], differing.Select(i => world.NetSectionName(120, i)));
        Assert.Equal("Сеть: на такте 120 разошлось разделов 1: hero.energy", Assert.Single(party.TakeErrors()));
        world.WorldHash(300);
        Assert.Null(world.NetSections(60));
    }
}

using System.Collections;
using System.Runtime.CompilerServices;
using Tarnwel;

namespace Game.Tests.Core;

public class BootTests
{
    const int LONG = 10_000;

    static string Play(string seed, int frames)
    {
        using var party = new Party(seed);
        party.Frames(frames);
        return party.Picture();
    }

    [Fact]
    public void OneSeedIsOneWorld()
    {
        string first = Play("--seed=5", LONG);
        Assert.Equal(first, Play("--seed=5", LONG));
        Assert.NotEqual(first, Play("--seed=6", LONG));
    }

    /// <summary>
    /// A picture that nobody destroys keeps its room on the graphics card, though nobody can reach it any more. The test looks at
    /// the second world, since the first one also paints the pictures that all worlds share, and these stay.
    /// </summary>
    [Fact]
    public void AWorldTakesItsPicturesWithIt()
    {
        using var party = new Party("--seed=5");
        static HashSet<Texture> Pictures() => [.. Scenes.LoadedAssets<Texture>()];
        HashSet<Texture> Play()
        {
            party.World.JoinSecond();
            party.Seconds(2);
            var pictures = Pictures();
            party.World.LeaveSecond();
            Scenes.Reload();
            party.Frames(2);
            return pictures;
        }
        var shared = Play();
        var painted = Play();
        painted.ExceptWith(shared);
        Assert.NotEmpty(painted);
        // Single pixels aren't worth an owner.
        var left = painted.Where(static picture => picture.Lives() && picture.Width * picture.Height > 1);
        Assert.Empty(left.Select(static picture => picture.Name));
    }

    /// <summary>
    /// Both parties begin with the scene that the launch keys set. The first is left in the middle of a wild game.
    /// </summary>
    [Theory]
    [InlineData]
    [InlineData("--coop", "--walls", "--night", "--snow")]
    [InlineData("--coop", "--titanboss")]
    public void NothingOfAPartyReachesTheNext(params string[] keys)
    {
        string clean;
        using (var fresh = new Party(["--seed=5", .. keys])) clean = PlayWildly(fresh, seed: 1, turns: 30);
        using var party = new Party(["--seed=5", .. keys]);
        var old = party.World;
        PlayWildly(party, seed: 2, turns: 50);
        World.TimeHeld = Halt.Paused = true;
        Halt.Hold("shop", Halt.What.Screen);
        Scenes.Reload();
        party.Frames();
        Assert.False(old.Lives());
        Assert.Single(Scenes.All<World>());
        Assert.Equal(clean, PlayWildly(party, seed: 1, turns: 30));
    }

    [Theory]
    [InlineData("--reactor")]
    [InlineData("--caravan=trip", "--biome=desert")]
    public void ADemonstrationThatHurriesDoesNotHurryTheNextWorld(params string[] keys)
    {
        using var party = new Party(["--seed=5", .. keys]);
        party.Until(static () => Cheats.TimeScale > 1, 60);
        Scenes.Reload();
        party.Frames();
        Assert.Equal(1, Cheats.TimeScale);
    }

    /// <summary>Presses keys of both players at random, three in each turn of half a second, and tells what became of the world.</summary>
    static string PlayWildly(Party party, int seed, int turns)
    {
        Key[] hands = [Key.W, Key.A, Key.D, Key.S, Key.Space, Key.Left, Key.Right, Key.Up, Key.Enter, Key.LeftShift];
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        var random = new Random(seed);
        for (int i = 0; i < turns; i++)
        {
            keyboard.SetState(random.GetItems(hands, 3));
            party.Frames(30);
        }
        Devices.Remove(keyboard);
        return $"{party.World.WorldHash(tick: -1)}\n{party.Picture()}";
    }

    [Fact]
    public void AWorldThatIsOverIsLetGo()
    {
        using var party = new Party("--seed=5");
        // Reload first: the harness still holds references into the first world.
        Scenes.Reload();
        party.Frames();
        var old = Weakly(party);
        party.Frames(30);
        Scenes.Reload();
        party.Frames(30);
        GC.Collect();
        Assert.False(old.IsAlive);
    }

    /// <summary>A method of its own, so that no variable of the test holds the world.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference Weakly(Party party) => new(party.World);

    // Seed 0 and side 0: the keys give none. The last key wins, and a boss's key means the right side unless it ends with "left".
    [Theory]
    [InlineData("--seed=7", 7, 0)]
    [InlineData("--seed=0 --bossleft", 0, -1)]
    [InlineData("--seed=seven --warlord=saltleft", 0, -1)]
    [InlineData("--seed=3 --seed=8 --warlord=salute", 8, 1)]
    public void KeysGiveTheSeedAndTheBossesSide(string keys, int seed, int side)
    {
        using var party = new Party(keys.Split(' '));
        // Without a seed by key, the clock draws one from this range.
        if (seed > 0) Assert.Equal(seed, World.Seed);
        else Assert.InRange(World.Seed, 1, 999_983);
        if (side != 0) Assert.Equal(side, World.BossSide);
    }

    [Fact]
    public void AWorldThatCannotBeBuiltEndsTheRunWithAnError()
    {
        var party = new Party("--seed=5");
        new World().Boot(Broken(after: 1));
        Assert.Contains("this step", Assert.Single(party.TakeErrors()));
        Assert.True(App.End() > 0);
        party.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void StepsRunWhileScriptsRest(bool breaks)
    {
        using var party = new Party("--seed=5");
        int tick = Dice.Tick, done = 0;
        List<object> seen = [];
        BootLoop.Run(breaks ? Broken(after: 2) : Steps(2), seen.Add, () => done++, _ => done--);
        party.Frames(2);
        Assert.Equal([NEEDS_A_FRAME, NEEDS_A_FRAME], seen);
        Assert.Equal((tick, 0, true), (Dice.Tick, done, BootLoop.Running));
        // The work ends or breaks in the first of these frames, and scripts run in the other two.
        party.Frames(3);
        Assert.Equal((tick + 2, breaks ? -1 : 1, false), (Dice.Tick, done, BootLoop.Running));
    }

    /// <summary>Weight of a step on the loading bar: with 0, a frame is drawn before the next step.</summary>
    const float NEEDS_A_FRAME = 0;

    static IEnumerator Steps(int count)
    {
        for (int i = 0; i < count; i++) yield return NEEDS_A_FRAME;
    }

    static IEnumerator Broken(int after)
    {
        for (int i = 0; i < after; i++) yield return NEEDS_A_FRAME;
        throw new InvalidOperationException("this step fails");
    }
}

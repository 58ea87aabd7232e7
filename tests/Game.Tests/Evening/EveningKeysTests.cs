using Tarnwel;

namespace Game.Tests.Evening;

/// <summary>Launch keys that show the things of the first evening.</summary>
public class EveningKeysTests
{
    /// <summary>
    /// What comes true within the first seconds with the key, and not without it. The reactor is shown shortly before dusk.
    /// "--drone" drops ore for the drone, "--windpile" shows iron that the wind blew together, and "--stuck" a base without iron,
    /// for which the game then digs up a broken miner (guardWreck).
    /// </summary>
    static readonly Dictionary<string, Func<World, bool>> SHOWS = new()
    {
        ["--intro"]         = _ => ShuttleDrop.Active,
        ["--tutorial"]      = w => w.TutorialRunning,
        ["--blockade"]      = _ => Blockade.All.Count == 2,
        ["--blockade=fall"] = _ => Blockade.All.Exists(pile => pile.Falling),
        ["--walkers"]       = _ => Scenes.All<SpareWalker>().Any(),
        ["--drone"]         = _ => OreShard.All.Count > 0,
        ["--crawlers"]      = _ => Crawler.All.Count == 3,
        ["--reactor"]       = w => w.CycleT > World.DayLength - 15 && Near(w, w.Reactor, 100),
        ["--satellite"]     = _ => Scenes.All<Skyfall>().Any(),
        ["--satnear"]       = w => w.Satellites.Exists(satellite => Near(w, satellite, 1500)),
        ["--cocoon"]        = w => w.Cocoons.Exists(cocoon => Near(w, cocoon, 1500)),
        ["--ironpile"]      = _ => IronPile.All.Exists(pile => pile.Renews && pile.BeingWorked),
        ["--windpile"]      = _ => IronPile.All.Exists(pile => !pile.Renews && pile.Ordered),
        ["--node"]          = w => w.OreNodes.Exists(ore => Near(w, ore, 141)),
        ["--starter"]       = w => w.hero.Energy == 0 && Near(w, w.StarterRock, 61),
        ["--stuck"]         = w => w.guardWreck.Lives(),
        ["--empty"]         = w => w.hero.Energy == 0,
        ["--at=board"]      = w => Near(w, w.Board, 1),
        ["--at=cave"]       = w => w.Caves.Exists(cave => Near(w, cave, 1)),
        ["--bodies=1"]      = w => w.SpareBodies == 1,
    };

    const float SECONDS = 10;

    /// <summary>Whether the hero stands where a key puts him: within this many pixels of what it shows.</summary>
    static bool Near(World w, Entity thing, float reach) => Math.Abs(thing.X - w.hero.X) <= reach;

    public static TheoryData<string> Keys => [.. SHOWS.Keys];

    [Theory]
    [MemberData(nameof(Keys))]
    public void AKeySetsUpItsShow(string key)
    {
        using var party = new Party("--seed=5", key);
        party.Until(() => SHOWS[key](party.World), SECONDS);
    }

    [Fact]
    public void WithoutAKeyNothingIsShown()
    {
        using var party = new Party("--seed=5");
        party.Seconds(SECONDS);
        Assert.Empty(SHOWS.Where(show => show.Value(party.World)).Select(show => show.Key));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(3)]
    public void NoPodComesDownOnAWreck(int seed)
    {
        using var party = new Party($"--seed={seed}", "--intro");
        party.Until(() => ShuttleDrop.Active && !ShuttleDrop.I.Falling, 30);
        Assert.Equal(3, party.World.Wrecks.Count);
        const float POD_HALF = 30, WRECK_HALF = 22;
        Assert.All(party.World.Wrecks, wreck =>
            Assert.True(Math.Abs(wreck.X - ShuttleDrop.I.PodAt.X) >= POD_HALF + WRECK_HALF));
    }
}

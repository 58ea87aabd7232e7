using Tarnwel;

namespace Game.Tests.Creatures;

/// <summary>Creatures: the grapple, the chain, the roller and the gimlet.</summary>
public class RaiderTests
{
    static Party Desert(params string[] keys)
    {
        var party = new Party(["--seed=5", "--biome=desert", "--night", "--peace", "--at=-300", .. keys]);
        party.Frames(3);
        return party;
    }

    static Wall BuildWall(World world, int level)
    {
        var wall = world.Walls.Find(wall => wall is { Slot: 0, Side: 1 });
        wall.Restore(new() { level = level, hp = Wall.MaxHp(level) });
        return wall;
    }

    /// <param name="killedIn">What the thief does as it is killed; null if it gets home with the tree.</param>
    /// <param name="level">The tree's level in the end; it was 2.</param>
    /// <param name="remains">Whether the torn-out tree lies on the ground.</param>
    [Theory]
    [InlineData(Grapple.Task.Pull, 2, false)]
    [InlineData(Grapple.Task.Down, 0, true)]
    [InlineData(null,              0, false)]
    public void TheThiefTakesTheTreeUnlessItIsKilled(Grapple.Task? killedIn, int level, bool remains)
    {
        using var party = new Party("--seed=5", "--steal=2");
        var (world, tree) = (party.World, party.World.Tree);
        party.Until(() => world.Enemies.Exists(e => e is Grapple), 10);
        var thief = world.Enemies.OfType<Grapple>().Single();
        party.Until(() => !thief.Lives() || thief.Doing == killedIn, 200);
        party.Seconds(1);
        if (thief.Lives()) thief.Hit(999);
        party.Seconds(3);
        Assert.Equal((level, remains, remains), (tree.Level, tree.LostOnGround, tree.Capture().lostAlive));
        Assert.NotEqual(TreeCore.Stage.Uprooting, tree.At);
    }

    [Theory]
    [InlineData(6,  1, true)]
    [InlineData(5,  1, false)]
    [InlineData(10, 2, false)]
    public void ALongChainClimbsALowWallAndOthersGnawIt(int length, int level, bool climbs)
    {
        using var party = Desert();
        var wall = BuildWall(party.World, level);
        var chain = Dunes.LetOut<Chain>(party.World, BeastParts.Chain, wall.X + 60);
        chain.Piece(length, dir: -1);
        party.Seconds(5);
        Assert.Equal((climbs, climbs), (chain.X < wall.X - 60, wall.Hp == Wall.MaxHp(level)));
    }

    /// <summary>A whole chain comes out of a turn 97 pixels behind where it began.</summary>
    [Theory]
    [InlineData(10, 20)]
    [InlineData(10, 60)]
    [InlineData(6,  20)]
    public void ALongChainGetsRoundToWhoStandsJustBehindItsSkull(int length, float behind)
    {
        using var party = Desert();
        Dunes.LetOut<Chain>(party.World, BeastParts.Chain, 1500, $"{length}");
        var bait = Dunes.Bait(party.World, 1500 + behind, hp: 50);
        party.Until(() => bait.Hp < 50, 12);
    }

    /// <summary>On a fast screen the shield pushes the chain less far in a frame than its jaws follow their prey.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(200)]
    public void AStruckWalkersShieldThrowsAChainOff(int framesPerSecond)
    {
        using var party = Dunes.Open("--night");
        var hero = party.World.hero;
        (hero.X, hero.Energy) = (1500, 5);
        var chain = Dunes.LetOut<Chain>(party.World, BeastParts.Chain, 1580);
        Time.ForcedDelta = 1f / framesPerSecond;
        party.Until(() => hero.Energy <= 4, 20);
        float bitten = chain.X;
        party.Frames(framesPerSecond / 2);
        Assert.InRange(chain.X - bitten, 40, 80);
    }

    /// <summary>
    /// Its turn takes as much room as it is long, and the shield of a hero whom it has followed out may push it back to the wall.
    /// </summary>
    [Fact]
    public void AChainDoesNotTurnThroughTheWallBehindIt()
    {
        using var party = Desert();
        var wall = BuildWall(party.World, level: 3);
        var chain = Dunes.LetOut<Chain>(party.World, BeastParts.Chain, wall.X + 45);
        chain.Piece(10, dir: 1);
        party.Until(() => wall.Hp < Wall.MaxHp(3), 15);
        Assert.True(chain.X > wall.X);
    }

    /// <summary>The first player walks right behind the creature: he is nearer, but it can't strike him there.</summary>
    [Theory]
    [InlineData(nameof(Chain))]
    [InlineData(nameof(Roller))]
    public void OfTwoPlayersItStrikesTheOneInItsWay(string name)
    {
        using var party = Desert("--coop");
        var (first, second) = (party.World.hero, Seat.Second.Hero);
        var kind = (RaidKind)typeof(BeastParts).GetField(name).GetValue(null);
        var enemy = Dunes.LetOut<Enemy>(party.World, kind, 2000);
        second.X = 1850;
        float grams = second.Energy;
        party.Until(() =>
        {
            first.X = enemy.X + 15;
            return second.Energy < grams || !second.IsWhole;
        }, 8);
        Assert.True(enemy.X > second.X);
    }

    /// <summary>A creature that has caught up with a robot has it at its jaws, ball or drill in every frame.</summary>
    /// <param name="parts">the chain's length; nothing for the others</param>
    /// <param name="pace">pixels that the robot walks per second</param>
    [Theory]
    [InlineData(nameof(Chain),  "1",  48, 60)]
    [InlineData(nameof(Chain),  "10", 34, 60)]
    [InlineData(nameof(Chain),  "10", 20, 30)]
    [InlineData(nameof(Roller), "",   20, 30)]
    [InlineData(nameof(Gimlet), "",   55, 10)]
    public void WhoeverIsCaughtUpWithIsStruckThoughHeWalksOn(string name, string parts, float pace, int framesPerSecond)
    {
        using var party = Desert();
        var kind = (RaidKind)typeof(BeastParts).GetField(name).GetValue(null);
        Dunes.LetOut<Enemy>(party.World, kind, 3000, parts);
        var prey = Dunes.Bait(party.World, 2860, hp: 50);
        Time.ForcedDelta = 1f / framesPerSecond;
        // For 20 seconds. Until takes 60 frames for a second.
        party.Until(() =>
        {
            prey.X -= pace * Time.ForcedDelta;
            return prey.Hp < 50;
        }, 20 * framesPerSecond / 60f);
    }

    [Theory]
    [InlineData(1,  "9")]
    [InlineData(4,  "3 6")]
    [InlineData(10, "9")]
    public void ARocketBreaksAChainAndThePiecesOutlastASave(int vertebra, string lengths)
    {
        static string Lengths(World world) => string.Join(' ', world.Enemies.OfType<Chain>().Select(chain => chain.Length));
        string key = "--save=" + Path.Combine(Folders.Persistent, "chain.json");
        using (var party = Desert(key))
        {
            var chain = Dunes.LetOut<Chain>(party.World, BeastParts.Chain, 1500);
            (chain.Posed, chain.State, chain.GuardedX) = (true, Enemy.St.Flee, 3500);
            GameConfig.I.enemies.burnDps = 0;
            chain.Ignite();
            party.World.FireRocketAt(new(chain.VertebraX(vertebra), 120), new(chain.VertebraX(vertebra), 0), damage: 5);
            party.Until(() => chain.Length < 10, 5);
            Assert.Equal(lengths, Lengths(party.World));
            // Only the front part goes on burning.
            Assert.All(party.World.Enemies.OfType<Chain>(),
                piece => Assert.Equal((Enemy.St.Flee, piece == chain, 3500f), (piece.State, piece.OnFire, piece.GuardedX)));
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party(key);
        Assert.Equal(lengths, Lengths(next.World));
    }

    [Fact]
    public void WoundsAddUpToVertebraeAndEverySheetFitsItsPath()
    {
        using var party = Desert();
        var chain = Dunes.LetOut<Chain>(party.World, BeastParts.Chain, 1500);
        // Each vertebra has one hit point. What is over from a wound counts with the next one.
        chain.Hit(2.5f);

        // The next vertebra, 7.5 pixels behind, becomes the skull: twice by now.
        Assert.Equal((8, 8f, 1500 + 2 * 7.5f), (chain.Length, chain.Hp, chain.X));
        chain.Hit(0.5f);
        Assert.Equal(7, chain.Length);
        for (int n = 1; n <= 10; n++)
            foreach (string name in (string[])[$"chain_bite_{n}", $"chain_climb_{n}_p1", $"chain_turn_{n}_p0", $"chain_turn_{n}_p1"])
                Assert.Equal((name, Chain.SheetFrames(name)), (name, Tex.Maybe(name)?.Length ?? 0));
    }

    [Fact]
    public void AGimletDrillsAWallAndDucksFromARocket()
    {
        using var party = Desert();
        var wall = BuildWall(party.World, 3);
        var gimlet = Dunes.LetOut<Gimlet>(party.World, BeastParts.Gimlet, wall.X + 150);
        Assert.False(gimlet.Targetable);
        party.Until(() => wall.Hp < Wall.MaxHp(3), 5);
        // The wall is 12 pixels wide to that side; the gimlet comes up 33 in front of it, and moves 3 forward as it rises.
        Assert.Equal(wall.X + 42, gimlet.X, 2f);
        Incoming.Add(gimlet.X, secs: 1);
        party.Seconds(1);
        Assert.False(gimlet.Targetable);
        party.Until(() => gimlet.Doing == Gimlet.Act.Peek, 2);
        // It dived some 5 pixels nearer to the wall, and has backed off from there by 30 to 55.
        Assert.InRange(gimlet.X - wall.X, 60, 95);
    }

    /// <summary>Shots are aimed by its X, so that has to stay with the picture, which moves on in a hop.</summary>
    [Fact]
    public void AGimletIsShotAtAndDucksWhereItsHopHasBroughtIt()
    {
        using var party = Desert();
        var gimlet = Dunes.LetOut<Gimlet>(party.World, BeastParts.Gimlet, 3000);
        var prey = Dunes.Bait(party.World, 2860, hp: 50);
        // It goes to the left and shows its right side mirrored.
        float Tip() => gimlet.Spr.Object.Position.X - Enemy.InkAhead(gimlet.Spr.Sprite, right: true);
        party.Until(() =>
        {
            prey.X -= 55 / 60f;
            return gimlet.Doing == Gimlet.Act.Hop;
        }, 20);
        party.Seconds(0.2f);
        float tip = Tip();
        // The drill reaches 29 pixels ahead of its middle.
        Assert.Equal(gimlet.X - 29, tip, 6f);
        Incoming.Add(gimlet.X, secs: 1);
        party.Frames();
        Assert.Equal(Gimlet.Act.Alert, gimlet.Doing);
        Assert.Equal(tip, Tip(), 6f);
    }

    /// <summary>The hop ends while the dome still pushes the gimlet, which decides only outside what to do next.</summary>
    [Fact]
    public void AGimletThatAnEnergyDomePushesOutDivesNoFasterForIt()
    {
        using var party = Desert();
        var gimlet = Dunes.LetOut<Gimlet>(party.World, BeastParts.Gimlet, 3000);
        var prey = Dunes.Bait(party.World, 2860, hp: 50);
        party.Until(() =>
        {
            prey.X -= 55 / 60f;
            return gimlet.Doing == Gimlet.Act.Hop;
        }, 20);
        var dome = new SceneObject("dome", party.World.Stage) { Position = new(gimlet.X + 20, 0) }.Add<EnergyDome>();
        dome.Init(halfWidth: 90, height: 90, sortingOrder: 0);
        dome.Raise();
        prey.X -= 800;
        party.Until(() => gimlet.Doing == Gimlet.Act.Dive, 3);
        party.Seconds(0.6f);
        Assert.Equal(Gimlet.Act.Dive, gimlet.Doing);
    }

    [Fact]
    public void AGimletAtTheDomeStrikesAgainAndAgain()
    {
        using var party = Desert("--dome=3");
        var tree = party.World.Tree;
        party.World.hero.X = tree.X - 300;
        var gimlet = Dunes.LetOut<Gimlet>(party.World, BeastParts.Gimlet, tree.X + 100);
        var shown = new HashSet<Sprite>();
        party.Seconds(6);
        for (int i = 0; i < 200; i++, party.Frames()) shown.Add(gimlet.Spr.Sprite);
        // One that got stuck after a strike would go on showing the same picture.
        Assert.True(shown.Count > 8);
    }
}

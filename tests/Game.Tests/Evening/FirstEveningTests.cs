using Game.Tests.Space;
using Tarnwel;
using static Tarnwel.Robot.Role;

namespace Game.Tests.Evening;

/// <summary>A new player's first game, from the pod's fall to its loss, by the keyboard alone.</summary>
public class FirstEveningTests
{
    /// <param name="interrupted">He leaves the game and comes back in the fall, in the collapse, at night and after a death.</param>
    [Theory]
    [InlineData(5, false)]
    [InlineData(5, true)]
    public void ANewcomerPlaysFromTheFallToANewGame(int seed, bool interrupted)
    {
        using var player = new Newcomer(seed);
        Arrive(player, interrupted);
        OpenThePen(player, interrupted);
        Mine(player);
        LiveThroughTheNights(player, interrupted);
        Lose(player, interrupted);
    }

    static int Count(Robot.Role job) => World.I.Robots.Count(robot => robot.Job == job);

    static void Arrive(Newcomer player, bool interrupted)
    {
        player.Until(() => Landing.Shown("shuttle_plasma") != null, 20);
        if (interrupted) player.QuitAndReturn();
        else
        {
            player.Until(() => Landing.Shown("intro_mound_l") != null && Landing.Shown("intro_mound_r") != null, 20);
            player.Until(() => player.World.Hq.Gate > 0.9f, 20);
            player.Look("1 landed");
            player.Board();
        }
        var w = player.World;
        Assert.True(w.TutorialRunning && w.hero.Machine);
        Assert.All((Component[])[w.Hq, w.Station, w.Board, w.Reactor, w.Factory], building => Assert.True(building.Lives()));
        Assert.Equal(2, Blockade.All.Count(pile => !pile.Open));
        player.Until(() => Scenes.All<HintHolo>().Any(holo => holo.Visible), 30);
        player.Wait(1);
        player.Look("2 base");
    }

    static void OpenThePen(Newcomer player, bool interrupted)
    {
        player.Buy(Builder);
        var wall = player.World.PenWalls[1];
        player.Pay(wall, () => wall.Pending);
        player.Until(() => Blockade.All.Exists(pile => pile.Falling), 120);
        player.Wait(1);
        player.Look("3 collapse");
        Assert.False(player.World.TutorialRunning);
        if (interrupted) player.QuitAndReturn();
        Assert.Equal((false, 1), (player.World.TutorialRunning, Count(Builder)));
    }

    static void Mine(Newcomer player)
    {
        var w = player.World;
        player.Buy(Miner);
        var ore = w.OreNodes.MinBy(ore => Math.Abs(ore.X - w.Factory.X));
        player.Pay(ore, () => ore.Ordered);
        player.Until(() => w.Drone.Carrying, 120);
        int onBelt = w.Factory.Belt.Count;
        player.Until(() => w.Factory.Belt.Count > onBelt, 60);
        player.Look("4 ore");
        player.Buy(Gunner);
        player.Until(() => Blockade.All.TrueForAll(pile => pile.Gone), 120);
    }

    static void LiveThroughTheNights(Newcomer player, bool interrupted)
    {
        player.Until(() => !player.World.ZeroSol, 240);
        var wreck = player.World.Wrecks[0];
        player.Pay(wreck, () => Count(Repairman) > 0);
        player.WalkTo(player.World.HomeX);
        int sol = player.World.Day;
        player.Until(() => player.World.IsNight && player.World.Enemies.Count > 0, 300);
        player.Look("5 night");
        if (interrupted)
        {
            var before = (player.World.Enemies.Count, player.World.Robots.Count);
            player.QuitAndReturn();
            Assert.True(player.World.IsNight && player.World.Enemies.Count >= before.Item1);
        }
        player.Until(() => !player.World.IsNight, 80);
        Assert.Equal(sol + 1, player.World.Day);
    }

    static void Lose(Newcomer player, bool interrupted)
    {
        int crawlers = 0;
        player.Watch = () => { if (Crawler.All.Count != crawlers) Console.WriteLine($"DBG crawlers {crawlers = Crawler.All.Count} sol {World.I.Day}"); };
        while (!player.World.GameOver)
        {
            int bodies = player.World.SpareBodies;
            player.WalkTo(player.World.PenWalls[1].X + 600);
            player.Until(() => player.Hero.Status == Protagonist.Life.Dead, 1000);
            player.Until(() => player.World.GameOver || player.World.SpareBodies < bodies, 30);
            if (player.World.GameOver) break;
            player.Board();
            if (interrupted) player.QuitAndReturn();
            Assert.Equal(bodies - 1, player.World.SpareBodies);
        }
        var lost = player.World;
        player.Until(() => lost.hud.RestartArmed, 60);
        player.Look("6 lost");
        player.Press(Key.Space);
        player.Wait(5);
        Assert.Equal((false, false, Respawn.BODIES), (lost.Lives(), player.World.GameOver, player.World.SpareBodies));
    }
}

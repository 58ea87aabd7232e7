/*
 * Plays one whole game in a real window, stage by stage, with the keys a player has. Each stage
 * starts from the world the one before it left, so their order in the test is fixed. A stage waits
 * for a condition within a time limit, acts, and then checks the result. Quitting and returning
 * builds a new window and party, so whatever was taken from the old world is stale, and stages
 * read the player's world again after it.
 */
using Game.Tests.Space;
using Tarnwel;
using static Tarnwel.Robot.Role;

namespace Game.Tests.Evening;

/// <summary>A new player's first game, from the pod's fall to its loss, by the keyboard alone.</summary>
public class FirstEveningTests
{
    /// <param name="interrupted">Whether he quits and returns in the fall, the collapse, at night and after each death.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewcomerPlaysFromTheFallToANewGame(bool interrupted)
    {
        using var player = new Newcomer();
        Arrive(player, interrupted);
        OpenThePen(player, interrupted);
        Mine(player);
        WakeAWreck(player);
        LiveThroughANight(player, interrupted);
        Lose(player, interrupted);
        BeginAnew(player);
    }

    static int Count(Robot.Role job) => World.I.Robots.Count(robot => robot.Job == job);

    static void Arrive(Newcomer player, bool interrupted)
    {
        player.Until(() => Landing.Shown("shuttle_plasma") != null, 20);
        // A player who quits during the fall sits in his walker already when he comes back.
        if (interrupted) player.QuitAndReturn();
        else
        {
            player.Until(() => Landing.Shown("intro_mound_l") != null && Landing.Shown("intro_mound_r") != null, 20);
            player.Until(() => player.World.Hq.gate > 0.9f, 20);
            player.Look("1 landed");
            player.Board();
        }
        // Read only here, because the interrupted branch above has replaced the world.
        var w = player.World;
        Assert.True(w.TutorialRunning && w.hero.Machine);
        Component[] buildings = [w.Hq, w.Station, w.Board, w.fence, w.Reactor, w.Factory];
        Assert.All(buildings, building => Assert.True(building.Lives()));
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
        // After a restart both values come from the loaded game, so this also checks that the end
        // of the tutorial and the builder were kept.
        Assert.Equal((false, 1), (player.World.TutorialRunning, Count(Builder)));
    }

    static void Mine(Newcomer player)
    {
        var w = player.World;
        player.Buy(Miner);
        var ore = w.OreNodes.MinBy(ore => Math.Abs(ore.X - w.Factory.X));
        player.Pay(ore, () => ore.Ordered);
        player.Until(() => w.Drone.Carrying, 120);
        // Counted while the drone still carries its ore, so that the delivery shows as a rise:
        // with 2 on the belt now, the wait ends at 3.
        int onBelt = w.Factory.Belt.Count;
        player.Until(() => w.Factory.Belt.Count > onBelt, 60);
        player.Look("4 ore");
        player.Buy(Gunner);
        player.Until(() => Blockade.All.TrueForAll(pile => pile.Gone), 120);
    }

    /// <summary>Wakes the broken repairman in front of the first cave. A party with the tutorial has no other wrecks.</summary>
    static void WakeAWreck(Newcomer player)
    {
        player.Until(() => !player.World.ZeroSol, 240);
        // The wait would end at once if a repairman existed already. None of the earlier stages
        // buys one.
        player.Pay(Assert.Single(player.World.Wrecks), () => Count(Repairman) > 0);
        player.WalkTo(player.World.HomeX);
    }

    static void LiveThroughANight(Newcomer player, bool interrupted)
    {
        // At least one enemy must be there, or the comparison after the restart would say nothing
        // about enemies.
        player.Until(() => player.World.IsNight && player.World.CycleT > 12 && player.World.Enemies.Count > 0, 300);
        player.Look("5 night");
        var dusk = (player.World.Day, player.World.Robots.Count, player.World.Enemies.Count);
        if (interrupted) player.QuitAndReturn();
        var w = player.World;
        Assert.Equal((dusk, true), ((w.Day, w.Robots.Count, w.Enemies.Count), w.IsNight));

        player.Until(() => !w.IsNight, 80);
        player.Until(() => MarkedAsSaved(w), 20);
        // The save holds the day that has begun, the board the one that ended: after a night on
        // day 1 the file says 2 and the board shows 1.
        Assert.Equal(dusk.Day + 1, OnDisk().world.day);
        player.WalkTo(w.Board.X);
        player.Until(() => w.Board.Shown == dusk.Day, 30);
        player.Look("6 morning");
    }

    /// <summary>The mark waits for the disk, which may take longer than a test's quick seconds.</summary>
    static bool MarkedAsSaved(World w)
    {
        PlayerFiles.Finish();
        return w.hud.Object.Find("saved").Get<UiGroup>().Alpha > 0;
    }

    static SaveData OnDisk() => SaveGame.ReadFile(SaveGame.FilePath);

    /// <summary>Lets the player wait outside the wall, night after night, until no body is left.</summary>
    static void Lose(Newcomer player, bool interrupted)
    {
        // Positions are kept instead of the cocoons themselves, since a restart replaces the
        // objects. A cocoon at an X not in this list is a new one.
        float[] cocoons = [.. player.World.Cocoons.Select(cocoon => cocoon.X)];
        bool crawled = false, grown = false;
        player.Watch = () =>
        {
            // Once set, both flags stay set, so a crawler that is gone by the end still counts.
            crawled |= Crawler.All.Count > 0;
            grown |= player.World.Cocoons.Exists(cocoon => !cocoons.Contains(cocoon.X));
        };
        bool Dead() => player.Hero.Status == Protagonist.Life.Dead;
        // Only the break ends this loop. He dies once more than he has spare bodies: with 2 he
        // would die three times, and return after the first two.
        for (int bodies = Respawn.BODIES; ; bodies--)
        {
            // Some nights kill him on his way there.
            float outside = player.World.PenWalls[1].X + 600;
            // Death ends the walk too, and then the next wait is over at once.
            player.Until(() => Dead() || player.Hero.X > outside, 60, Key.Right);
            player.Until(Dead, 1000);
            if (bodies == 0) break;
            player.Until(() => ShuttleDrop.Active, 30);
            player.Board();
            if (interrupted) player.QuitAndReturn();
            Assert.Equal((bodies - 1, bodies - 1), (player.World.SpareBodies, OnDisk().rocket.bodies));
        }
        // A gunner who still stands has left nothing to find, so a crawler is demanded only if
        // none is left.
        Assert.True(crawled || Count(Gunner) > 0, "The gunner has fallen and left no wreck.");
        Assert.True(grown, "No dawn has brought a cocoon.");
    }

    static void BeginAnew(Newcomer player)
    {
        // Kept to see the old world go, because the player's world is another one after the
        // restart.
        var lost = player.World;
        player.Until(() => lost.hud.RestartArmed, 60);
        player.Look("7 lost");
        player.Press(Key.Space);
        player.Until(() => !lost.Lives() && !BootLoop.Running, 30);
        Assert.Equal((false, 1, Respawn.BODIES), (player.World.GameOver, player.World.Day, player.World.SpareBodies));
    }
}

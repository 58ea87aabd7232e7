using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Ui;

public class TutorialTests
{
    static void GoAndBeam(Drive drive, Entity thing, Func<bool> done)
    {
        drive.Until(() => drive.Hero.Candidate == thing, Math.Sign(thing.X - drive.Hero.X));
        drive.For(1.5f);
        Assert.Same(thing, drive.Hero.Candidate);
        drive.Until(done, beam: true);
    }

    static void Press(Drive drive, GameInput.Command command)
    {
        byte key = (byte)(1 << (int)command);
        GameInput.First.Fed = new() { Held = key, Pressed = key };
        drive.Party.Frames();
        drive.For(1);
    }

    /// <summary>The pen has no wrecks: its builder comes from the factory.</summary>
    static void BuyBuilder(Drive drive)
    {
        var w = drive.Party.World;
        GoAndBeam(drive, w.Factory.Annex, () => w.Factory.Annex.Ready);
        drive.Until(() => w.Factory.AtDoor(drive.Hero), axis: -1);
        drive.Until(() => w.Factory.Ready);
        Press(drive, GameInput.Command.Up);
        for (int row = 0; row < 6 && w.Shop.IsOpen; row++)
        {
            Press(drive, GameInput.Command.Left);
            Press(drive, GameInput.Command.Down);
        }
        Assert.Equal(Robot.Role.Builder, Assert.Single(w.Robots).Job);
    }

    /// <summary>The other side's wall is a gift, also to a player who left just before he got it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABoughtBuilderAndAPaidWallOpenThePenAndASaveKeepsItOpen(bool leavesBeforeTheGift)
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "pen.json");
        using (var drive = new Drive("--tutorial", save))
        {
            var (w, pile) = (drive.Party.World, Blockade.All[1]);
            BuyBuilder(drive);
            drive.For(22, axis: 1);
            Assert.Equal(pile.HeroStop, drive.Hero.X);

            var wall = w.PenWalls[1];
            GoAndBeam(drive, w.Station, () => drive.Hero.Energy >= wall.Owed + 2);
            GoAndBeam(drive, wall, () => wall.Pending);
            Assert.True(w.TutorialRunning);
            drive.Until(() => leavesBeforeTheGift ? wall.Level > 0 : pile.Falling);
            if (!leavesBeforeTheGift) drive.For(1);
            Assert.Equal(!leavesBeforeTheGift, pile.Taken);
            Assert.Equal(leavesBeforeTheGift, w.TutorialRunning);
            Assert.Equal(!leavesBeforeTheGift, w.PenWalls[0].Pending);
            Assert.True(w.WriteSave());
        }
        using (var drive = new Drive(save))
        {
            Assert.False(drive.Party.World.TutorialRunning);
            Assert.Equal(-1, Assert.Single(Blockade.All, pile => !pile.Gone).Side);
            drive.Until(() => !World.InPen(drive.Hero.X), axis: 1);
            drive.Until(() => Blockade.All[0].Gone);
        }
    }

    [Theory]
    [InlineData(-1, true, false, true)]
    [InlineData(1, true, false, true)]
    [InlineData(1, false, false, false)]
    [InlineData(1, true, true, false)]
    public void BoostingIntoAPileWithoutABreakSkipsIt(int side, bool boost, bool letsGo, bool skipped)
    {
        using var drive = new Drive("--tutorial");
        drive.Hero.X = Blockade.All.Find(pile => pile.Side == side).HeroStop - side * 60;
        drive.For(2, side);
        drive.For(1.5f, side, boost);
        if (letsGo) drive.For(0.1f, side);
        drive.For(1.3f, side, boost);
        Assert.Equal(skipped, !drive.Party.World.TutorialRunning);
        Assert.All(Blockade.All, pile => Assert.Equal(skipped, pile.Falling));
    }
}

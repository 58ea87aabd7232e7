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

    /// <summary>
    /// The pen, the closed part of the map in which the tutorial plays, has no wrecks: its builder comes from the factory, which
    /// offers him first. Up enters the factory. Down goes through its three rows to the button, and then presses it.
    /// </summary>
    static void BuyBuilder(Drive drive)
    {
        var w = drive.Party.World;
        GoAndBeam(drive, w.Factory.Annex, () => w.Factory.Annex.Ready);
        drive.Until(() => w.Factory.AtDoor(drive.Hero), axis: -1);
        drive.Until(() => w.Factory.Ready);
        Press(drive, GameInput.Command.Up);
        for (int i = 0; i < 4; i++) Press(drive, GameInput.Command.Down);
        Assert.Equal(Robot.Role.Builder, Assert.Single(w.Robots).Job);
    }

    /// <summary>
    /// The player pays the right wall, and a builder brings down the pile behind it. The left wall is then given to him, also if
    /// he saved and quit before that, and once it stands, the left pile falls, too. What he had paid there isn't lost.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABoughtBuilderAndAPaidWallOpenThePenAndASaveKeepsItOpen(bool quitsBeforeTheGift)
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "pen.json");
        using (var drive = new Drive("--tutorial", save))
        {
            var (w, pile) = (drive.Party.World, Blockade.All[1]);
            BuyBuilder(drive);
            drive.For(22, axis: 1);
            Assert.Equal(pile.HeroStop, drive.Hero.X);

            w.PenWalls[0].Charge(1);
            var wall = w.PenWalls[1];
            GoAndBeam(drive, w.Station, () => drive.Hero.Energy >= wall.Owed + 2);
            GoAndBeam(drive, wall, () => wall.Pending);
            Assert.True(w.TutorialRunning);
            drive.Until(() => quitsBeforeTheGift ? wall.Level > 0 : pile.Falling);
            if (!quitsBeforeTheGift) drive.For(1);
            Assert.Equal(!quitsBeforeTheGift, pile.Taken);
            Assert.Equal(quitsBeforeTheGift, w.TutorialRunning);
            Assert.Equal(!quitsBeforeTheGift, w.PenWalls[0].Pending);
            Assert.True(w.WriteSave());
        }
        using (var drive = new Drive(save))
        {
            var given = drive.Party.World.PenWalls[0];
            Assert.Equal((false, true, 1), (drive.Party.World.TutorialRunning, given.Pending, given.Paid));
            Assert.Equal(-1, Assert.Single(Blockade.All, pile => !pile.Gone).Side);
            drive.Until(() => !World.InPen(drive.Hero.X), axis: 1);
            drive.Until(() => Blockade.All[0].Gone);
        }
    }

    /// <summary>The hero must boost into a pile for 2.5 seconds (skipTime); a break starts them again.</summary>
    /// <param name="letsGo">Whether he stops boosting for a moment.</param>
    [Theory]
    [InlineData(-1, true, false, true)]
    [InlineData(1, true, false, true)]
    [InlineData(1, false, false, false)]
    [InlineData(1, true, true, false)]
    public void BoostingIntoAPileWithoutABreakSkipsTheTutorial(int side, bool boost, bool letsGo, bool skipped)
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

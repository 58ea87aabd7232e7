using System.Reflection;
using Tarnwel;

namespace Game.Tests.Robots;

public class DispatchTests
{
    [Fact]
    public void TheNearestRepairThePlinthEachAtAPlaceOfItsOwn()
    {
        using var yard = new Yard();
        float at = yard.Plinth.X;
        var team = ((float[])[100, -60, 300, 30, -200]).Select(off => yard.Add(Robot.Role.Repairman, at + off)).ToArray();
        yard.Plinth.Energy = Plinth.FixCost;
        // Work is given out four times a second.
        yard.Party.Frames(30);
        Assert.Equal([team[0], team[1], team[3]], Fixers(yard));

        // A robot that a creature holds keeps its place; a robot that becomes a miner leaves its place to the next.
        team[3].Grabbed = true;
        yard.Party.Frames(30);
        Assert.Contains(team[3], Fixers(yard));
        team[0].SetRole(Robot.Role.Miner);
        yard.Party.Frames(30);
        Assert.Equal([team[1], team[3], team[4]], Fixers(yard));

        yard.Plinth.FixNow();
        yard.Party.Frames(30);
        Assert.Empty(Fixers(yard));
        Assert.All(team, robot => Assert.Equal("", robot.InspectDoing));
    }

    /// <summary>A robot doesn't notice a task without a rank, and is given it again and again. Lift belongs to no task.</summary>
    [Fact]
    public void EveryTaskHasItsRankAndEveryClaimItsTask()
    {
        const BindingFlags HIDDEN = BindingFlags.NonPublic | BindingFlags.Static;
        var ranked = (Robot.Work[])typeof(Robot).GetField("BY_RANK", HIDDEN)!.GetValue(null)!;
        Assert.Equal(Enum.GetValues<Robot.Work>().Where(work => work != Robot.Work.None), ranked.Order());

        var board = typeof(Robot).GetMethod("Board", HIDDEN)!;
        object[][] asked = [.. ranked.Select(work => new object[] { work, null })];
        var claims = asked.Where(args => (bool)board.Invoke(null, args)!).Select(args => (Robot.Claim)args[1]);
        Assert.Equal(Enum.GetValues<Robot.Claim>().Where(claim => claim != Robot.Claim.Lift), claims.Order());
    }

    static IEnumerable<Robot> Fixers(Yard yard)
    {
        var crew = yard.Plinth.FixCrew;
        return yard.World.Robots.Where(robot => crew.Has(robot));
    }

    /// <summary>Another robot takes the task over only if it is nearer by 48 pixels.</summary>
    [Theory]
    [InlineData(60, 20, true)]
    [InlineData(60, 10, false)]
    public void ARobotKeepsItsTaskUnlessAnotherIsMuchNearer(float own, float other, bool keeps)
    {
        using var yard = new Yard();
        GameConfig.I.robots.speed = 0;
        yard.Plinth.FixNow();
        var first = yard.Add(Robot.Role.Planter, yard.Tree.LiftX + own);
        yard.Party.Frames(30);
        Assert.Equal(first, Robot.HolderOf(Robot.Claim.Garden, yard.Tree));
        var second = yard.Add(Robot.Role.Planter, yard.Tree.LiftX - other);
        yard.Party.Frames(30);
        Assert.Equal(keeps ? first : second, Robot.HolderOf(Robot.Claim.Garden, yard.Tree));
    }

    [Fact]
    public void WhoeverFindsHisSeatTakenGetsTheFirstFreeOne()
    {
        using var yard = new Yard();
        var (a, b, c) = (yard.Add(Robot.Role.Miner, 0), yard.Add(Robot.Role.Miner, 0), yard.Add(Robot.Role.Miner, 0));
        var crew = new Crew(2);
        crew.Put(seat: 1, a);
        crew.Put(seat: 1, b);
        crew.Put(seat: 0, c);
        Assert.Equal((b, a, null, 2, -1), (crew[0], crew[1], crew[2], crew.Count, crew.Free));
        Assert.False(crew.Has(c) || crew.Has(null));
        Assert.Equal((1, Crew.MAX), (new Crew(0).Length, new Crew(Crew.MAX + 2).Length));
    }

    /// <summary>The builder has to walk there, although its beam would reach the pile from anywhere.</summary>
    [Fact]
    public void ABuilderThatWasCarriedOffGoesBackToThePileBeforeItMeltsIt()
    {
        using var party = new Party("--seed=5", "--walls", "--peace", "--calm");
        party.Frames(5);
        var w = party.World;
        var wall = w.Walls.Find(wall => wall.Solid && wall.Side == 1);
        var pile = Blockade.Create(w.Stage, wall.Side, wall.X + World.PILE_AT);
        w.SpawnUnit(side: 1, wall.X - 60, RobotParts.WorkerHead, RobotParts.BodyFor(Robot.Role.Builder),
            RobotParts.WorkerHead.Chassis[0]);
        party.Until(() => pile.Taken, 20);
        var builder = w.Robots.Find(robot => robot.OnBlockade);
        builder.Grabbed = true;
        builder.X -= 300;
        party.Seconds(1);
        builder.Grabbed = false;
        party.Until(() => pile.Falling, 20);
        Assert.InRange(wall.X - builder.X, 20, 28);   // a builder stands 24 pixels from the wall
    }

    /// <summary>The rope would pull the heavy piece along, or push it ahead.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABuilderThatIsSeizedOrThrownLeavesItsPieceOfTheTitanWhereItIs(bool thrown)
    {
        using var party = new Party("--seed=5", "--haul", "--peace", "--calm");
        party.Frames(5);
        party.World.SpawnFor(Robot.Role.Builder, side: 1, party.World.HomeX);
        foreach (var part in TitanWreckPart.All) part.Charge(99);
        party.Until(() => TitanWreckPart.All.Exists(part => part.Hauler.Lives()), 60);
        var piece = TitanWreckPart.All.Find(part => part.Hauler.Lives());
        var (builder, before) = (piece.Hauler, piece.X);
        if (thrown) builder.Knock(2 * (piece.X - builder.X));
        else
        {
            builder.Grabbed = true;
            builder.X = piece.X;
        }
        party.Seconds(1);
        Assert.Equal(before, piece.X, 1f);
        builder.Grabbed = false;
        party.Until(() => piece.Hauler == builder, 20);
    }

    /// <summary>A robot that remembered the stroll which its work broke off would first go all that way back to end it.</summary>
    [Fact]
    public void ARobotThatHasWorkedNearAnOutpostStaysThere()
    {
        using var yard = new Yard();
        var (party, w) = (yard.Party, yard.World);
        Cheats.Peace = true;
        var wall = w.Walls.Where(wall => wall.X > 900).MinBy(wall => wall.X);
        wall.Restore(new() { level = 1, hp = Wall.MaxHp(1) });
        var outpost = w.MakeOutpost(wall.X - 150, side: 1, built: true);
        var robot = yard.Add(Robot.Role.Repairman, w.HomeX);
        party.Until(() => robot.moving, 60);
        wall.Restore(new() { level = 1, hp = 1 });
        party.Until(() => robot.AtWork, 60);
        party.Until(() => !wall.Damaged, 60);

        // The wall lies 150 pixels farther out than the outpost. Back from it the robot strolls up to 180 pixels to each side of
        // a place that lies 130 pixels on the outpost's inner side.
        for (int i = 0; i < 15; i++)
        {
            party.Seconds(1);
            Assert.InRange(outpost.X - robot.X, -150, 320);
        }
    }
}

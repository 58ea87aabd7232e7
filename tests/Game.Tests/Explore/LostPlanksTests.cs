using Tarnwel;
using static Tarnwel.GameInput;

namespace Game.Tests.Explore;

public class LostPlanksTests
{
    [Fact]
    public void ARowIsTakenByOnePressOnceItHasRisenAlsoAfterALoad()
    {
        using (var v = new Explorer(Explorer.SaveKey))
        {
            v.Hero.TakePackShown(PackShape.Tests[^1]);
            v.Stand(v.World.derelict.X + 300);
            var row = LostPlanks.Drop(v.World, v.Hero.X + 20, 2);
            // The planks rise for some two seconds: this press comes too early and takes none.
            v.Party.Seconds(1);
            v.Press(Command.Action);
            v.Party.Seconds(2);
            Assert.Equal((2, 0), (row.Count, v.Hero.PackPlanks));
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
        {
            v.Party.Seconds(1);
            v.Press(Command.Action);
            v.Party.Until(() => LostPlanks.All.Count == 0, 8);
            Assert.Equal(2, v.Hero.PackPlanks);
        }
    }

    /// <summary>
    /// The plank that is already on his backpack jumps about as he walks, and is often in the way of the lost one that he fetches.
    /// Behind that lies a fallen robot, for which the beam mustn't pay.
    /// </summary>
    [Theory]
    [InlineData(60)]
    [InlineData(10)]
    public void APlankFindsRoomWhileItsTakerWalksToAndFro(int framesPerSecond)
    {
        const byte BEAM = 1 << (int)Command.Action;
        using var v = new Explorer("--pack=1", "--packplanks=1");
        float x = v.World.derelict.X + 300;
        v.World.LayWreck(x + 25, Robot.Role.Miner);
        v.Hero.Energy = 3;
        Time.ForcedDelta = 1f / framesPerSecond;
        // Explorer and Party count 60 frames to a second.
        float second = framesPerSecond / 60f;
        for (int i = 0; i < 4; i++)
        {
            LostPlanks.Make(v.World.Stage, x, 1, fresh: false);
            v.Stand(x - 60);
            v.Party.Seconds(0.8f * second);
            v.Walk(1, 0.4f * second);
            v.Walk(-1, 0.4f * second);
            v.Walk(1, (0.2f + 0.02f * i) * second);
            First.Fed = new() { Axis = 127, Held = BEAM, Pressed = BEAM };
            v.Party.Frames();
            for (int turn = 0; turn < 6; turn++) v.Walk(turn % 2 == 0 ? -1 : 1, (0.45f + 0.01f * i) * second);
            Assert.Equal((2, 0, 3), (v.Hero.PackPlanks, LostPlanks.All.Count, v.Hero.Energy));
            v.Hero.pack.RemovePart(MemoryPlank.PLANK_KIND);
        }
    }

    /// <summary>A beam that fetches planks mustn't also pay for the robot; planks without room mustn't hinder it.</summary>
    /// <param name="room">whether the backpack has room for the planks; the fallen robot lies farther away than they</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnePressFetchesPlanksOrPaysForTheRobotBehindThem(bool room)
    {
        using var v = new Explorer("--pack=5");
        v.Stand(v.Hero.X + 700);
        v.World.LayWreck(v.Hero.X + 40, Robot.Role.Miner);
        LostPlanks.Drop(v.World, v.Hero.X, 1);
        v.Hero.Energy = 3;
        v.Party.Seconds(3);
        while (!room && v.Hero.HasPlankRoom)
        {
            Explorer.FillPack(seat: 0);
            v.Party.Seconds(1);
        }
        const byte BEAM = 1 << (int)Command.Action;
        First.Fed = new() { Held = BEAM, Pressed = BEAM };
        v.Party.Frames();
        First.Fed = new() { Held = BEAM };
        v.Party.Seconds(4);
        Assert.Equal((room, room), (LostPlanks.All.Count == 0, v.Hero.Energy == 3));
    }

    /// <summary>The first player's walker stands under the planks while he drives the titan.</summary>
    [Fact]
    public void AnEmptyWalkerKeepsNoPlanksFromThePartner()
    {
        using var v = new Explorer("--intitan", "--coop");
        v.Party.Until(() => TitanField.SeatIn(0), 10);
        v.Party.Seconds(6);
        LostPlanks.Drop(v.World, v.Hero.X, 1);
        v.Party.Seconds(3);
        v.Stand(v.Hero.X + 40, seat: 1);
        v.Party.Seconds(1);
        v.Press(Command.Action, seat: 1);
        v.Party.Until(() => Seat.Second.Hero.PackPlanks == 1, 2);
    }

    [Fact]
    public void AFullBackpackUnderThePlanksKeepsThemFromNobodyElse()
    {
        using var v = new Explorer("--coop");
        // The second player's walker comes out of the base first.
        v.Party.Seconds(6);
        v.Stand(v.World.derelict.X + 300);
        LostPlanks.Drop(v.World, v.Hero.X, 1);
        v.Party.Seconds(3);
        int full = Explorer.FillPack(seat: 0);
        v.Stand(v.Hero.X + 40, seat: 1);
        v.Party.Seconds(1);
        v.Press(Command.Action, seat: 1);
        v.Party.Until(() => Seat.Second.Hero.PackPlanks == 1, 2);
        Assert.Equal(full, v.Hero.PackPlanks);
    }

    /// <summary>
    /// Three planks float around 0, 13 pixels apart. Two more are dropped, and their row floats clear of the first one.
    /// </summary>
    [Theory]
    [InlineData(0,   32.5f)]
    [InlineData(-5,  -32.5f)]
    [InlineData(100, 100)]
    public void ASecondRowMakesRoomForTheFirst(float dropped, float floats)
    {
        using var v = new Explorer();
        LostPlanks.Drop(v.World, 0, 3);
        Assert.Equal(floats, LostPlanks.Drop(v.World, dropped, 2).X);
    }

    [Theory]
    [InlineData("--biome=wastes", 1)]   // The end of the map.
    [InlineData("--biome=islands", -1)] // The bank of a strait.
    public void RowsWhereTheWayEndsMakeRoomTowardsTheBase(string biome, int side)
    {
        using var v = new Explorer(biome);
        var w = v.World;
        // The outermost dry place on this side that a hero can reach.
        float end = Water.Ashore(w.HoldX(2 * World.WorldHi * side), w.HomeX);
        float first = LostPlanks.Drop(w, end - 5 * side, 4).X;
        // A row of four planks is 52 pixels wide.
        for (int row = 1; row < 3; row++) Assert.Equal(first - 52 * row * side, LostPlanks.Drop(w, end, 4).X, 0.01f);
    }
}

using Game.Tests.Explore;
using Tarnwel;
using static Tarnwel.GameInput;

namespace Game.Tests.Input;

/// <summary>The second player leaves in the middle of something, and comes again.</summary>
public class LeavingTests
{
    static SecretHangar Hangar => World.I.Hq.Hangar;
    static Protagonist Second => Seat.Second.Hero;

    /// <summary>What the second player is doing when he leaves: the launch keys for it, and how he begins it.</summary>
    static readonly Dictionary<string, (string Keys, Action<Explorer> Begin)> ACTS = new()
    {
        ["choosing a robot"]   = ("", static _ => World.I.Shop.Open(seat: 1)),
        ["in a secret room"]   = ("--secret", static v => v.PassDoor(Scenes.First<SecretCabin>().Guests, seat: 1)),
        ["out of his walker"]  = ("--biome=desert --walker=spider",
            static v => PressUpAtBay(v, WalkerKind.Spider, beside: 10, seconds: 4)),
        ["changing walkers"]   = ("--biome=desert --walker=spider",
            static v => PressUpAtBay(v, WalkerKind.Legs, beside: 20, seconds: 1.5f)),
        ["in the colossus"]    = ("--incolossus", static _ => ColossusField.I.SeatAll()),
        ["in the titan"]       = ("--titan --cooptitan=1", static v => v.Party.Until(static () => TitanField.SeatIn(1), 30)),
        ["under a portal"]     = ("--outpost", static v =>
        {
            OutpostTrip.Begin(Scenes.First<Outpost>(), Second);
            v.Party.Seconds(2.5f);
        }),
        ["up in the rocket's dock"] = ("--board", static v => Space.RocketDockTests.RideUp(v.Party, seat: 1)),
        ["climbing into the titan"] = ("--titan", static v => new Machines.TitanRide(v.Party, seat: 1).BeginBoarding()),
        ["given a backpack"]   = ("--workshopready", static v =>
        {
            v.Stand(v.World.Workshop.X, seat: 1);
            v.Party.Until(() => v.World.Workshop.State == PackWorkshop.Phase.Handing, 5);
        }),
        ["broken"]             = ("", static _ => Second.DebugHit()),
        ["waking after death"] = ("", static v =>
        {
            for (int i = 0; i < 10 && Second.Status != Protagonist.Life.Dead; i++, v.Party.Seconds(1)) Second.DebugHit();
            v.Party.Until(static () => Respawn.Reviving(seat: 1), 10);
        }),
    };

    /// <summary>
    /// Takes the second player into the hangar, to "beside" pixels right of a walker's bay, where he presses up; then lets these
    /// seconds pass.
    /// </summary>
    static void PressUpAtBay(Explorer v, WalkerKind at, float beside, float seconds)
    {
        v.PassDoor(Hangar.Guests, seat: 1);
        v.Stand(Hangar.SlotX(at) + beside, seat: 1);
        v.Press(Command.Up, seat: 1);
        v.Party.Seconds(seconds);
    }

    public static TheoryData<string> Acts => [.. ACTS.Keys];

    [Theory]
    [MemberData(nameof(Acts))]
    public void WhoeverLeavesHarmsNobodyAndComesBackWhole(string act)
    {
        const float OUT_OF_REACH = 700;
        var (keys, begin) = ACTS[act];
        using var v = new Explorer(["--coop", .. keys.Split(' ', StringSplitOptions.RemoveEmptyEntries)]);
        v.Party.Seconds(6);
        v.Stand(Second.X + OUT_OF_REACH);
        // Without a window the screen can't be split. So each player has a view of his own, as in a game over the network.
        Lockstep.On = Lockstep.Pair = true;
        begin(v);
        v.Party.Frames(3);
        int bodies = v.World.SpareBodies;
        v.World.LeaveSecond();
        Lockstep.On = Lockstep.Pair = false;
        v.Party.Seconds(3);
        Assert.Equal((false, false, false, false), (Seat.Two, v.World.InScreen, Halt.SeatInputBlocked(1), Secrets.SeatInside(1)));
        Assert.Equal((bodies, true, false), (v.World.SpareBodies, v.Hero.IsWhole, Respawn.Reviving(seat: 0)));

        v.World.JoinSecond();
        v.Party.Seconds(10);
        float from = Second.X;
        GameInput.Second.Fed = new() { Axis = 127 };
        v.Party.Seconds(1);
        Assert.InRange(Second.X - from, 20, 200);
        Assert.True(ColossusField.SeatIn(1) || Shown(Second.Object) && Shown(Second.pack.Transform));
    }

    /// <summary>His walker was inside the base already, so it doesn't show up in the street to go home.</summary>
    /// <param name="onFoot">whether he has climbed out of it there</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NobodySeesTheWalkerOfWhoeverLeavesInTheHangar(bool onFoot)
    {
        using var v = new Explorer("--coop", "--biome=desert", "--walker=spider");
        v.Party.Seconds(6);
        if (onFoot) PressUpAtBay(v, WalkerKind.Spider, beside: 10, seconds: 4);
        else v.PassDoor(Hangar.Guests, seat: 1);
        float grams = Second.Energy;
        v.World.LeaveSecond();
        for (int i = 0; i < 20; i++)
        {
            v.Party.Frames();
            Assert.DoesNotContain(Scenes.All<Protagonist>(), walker => walker != v.Hero && walker.Picture.Enabled);
        }
        Assert.Equal(grams, v.World.parkedGrams);
    }

    /// <summary>He died far from the base, and must not come again where he died.</summary>
    [Fact]
    public void WhoLeavesWhileHeWakesInSpaceComesAgainAtTheBase()
    {
        using var v = new Explorer("--coop");
        v.Party.Seconds(2);
        v.Stand(v.World.HomeX + 1500, seat: 1);
        ACTS["waking after death"].Begin(v);
        v.Party.Until(static () => Respawn.SecondAway, 5);
        v.World.LeaveSecond();
        v.Party.Seconds(2);
        v.World.JoinSecond();
        v.Party.Seconds(5);
        Assert.Equal(v.World.HomeX, Second.X, 40f);
    }

    [Fact]
    public void TheBaseShutsItsGateAgainWhenAPlayerLeavesWhoseWreckItTakesIn()
    {
        using var v = new Explorer("--coop");
        v.Party.Seconds(6);
        v.Stand(v.World.HomeX + 700);
        Second.X = v.World.HomeX;
        Second.DebugHit();
        v.Party.Until(static () => World.I.Hq.Receiving, 20);
        v.World.LeaveSecond();
        v.Party.Seconds(2);
        Assert.Equal(0, v.World.Hq.gate);
    }

    [Fact]
    public void TheGateStaysOpenForANewWalkerWhenSomebodyElseTurnsBackFromIt()
    {
        using var v = new Explorer("--coop");
        v.Party.Seconds(6);
        var hq = v.World.Hq;
        v.Hero.X = hq.X;
        v.Hero.DebugHit();
        v.Party.Until(() => v.Hero.Status == Protagonist.Life.Rebuilding, 20);
        v.Party.Until(() => v.Hero.IsWhole, 20);
        Second.GoHome(hq);
        Second.StopHome();
        Assert.True(hq.Receiving);
        v.Party.Seconds(2);
        Assert.False(hq.Receiving);
    }

    /// <summary>Whether every view shows a thing: on any layer but 0, one of them might not.</summary>
    static bool Shown(SceneObject thing)
    {
        var parts = new List<SpriteRenderer>();
        thing.GetAll(parts);
        return thing.Layer == 0 && parts.Exists(static part => part.Enabled && part.Object.ActiveInTree);
    }
}

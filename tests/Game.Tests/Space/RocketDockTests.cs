using Tarnwel;
using static Tarnwel.GameInput;

namespace Game.Tests.Space;

/// <summary>
/// Boarding the rocket by the keys: up by the lift, and by the gangway into its hangar. The key Up then fills a ring; when it is
/// full, the rocket starts. "--board" puts the first player in front of a finished rocket.
/// </summary>
public class RocketDockTests
{
    /// <summary>Pixels from the ground up to the gangway, and from the rocket's middle to the lift.</summary>
    const float GANGWAY_Y = 88, LIFT_FROM_AXIS = -142;

    /// <summary>Seconds, more than enough, for the second player to come out of the base. Until then he can't steer.</summary>
    const float COMES_OUT = 6;

    internal static float LiftX => World.I.RocketBuild.AxisX + LIFT_FROM_AXIS;

    static bool Shows(string piece) => World.I.RocketBuild.Root.Find(piece).Get<SpriteRenderer>().Enabled;

    /// <summary>Sets what a player holds from now on. Without further arguments he lets go of everything.</summary>
    static void SetKeys(int seat, int axis = 0, bool up = false)
    {
        int held = (up ? 1 << (int)Command.Up : 0)
            | (axis < 0 ? 1 << (int)Command.Left : 0) | (axis > 0 ? 1 << (int)Command.Right : 0);
        Seat.All[seat].Input.Fed = new() { Axis = (sbyte)(axis * 127), Held = (byte)held };
    }

    /// <summary>Lets the player walk onto the lift and stand there until it takes him.</summary>
    static void BoardLift(Party party, int seat)
    {
        // Pixels from the lift at which he stops: sooner if he is faster than FAST, in pixels per second.
        const float FAST = 30, BRAKING = 30, CLOSE = 8;
        var walker = Seat.All[seat].Hero;
        party.Until(() =>
        {
            float way = LiftX - walker.X;
            SetKeys(seat, Math.Abs(way) > (Math.Abs(walker.Vx) > FAST ? BRAKING : CLOSE) ? Math.Sign(way) : 0);
            return RocketDock.SeatUp(seat);
        }, 60);
        SetKeys(seat);
    }

    internal static void RideUp(Party party, int seat = 0)
    {
        BoardLift(party, seat);
        var walker = Seat.All[seat].Hero;
        party.Until(() => walker.Pos.Y == GANGWAY_Y && !walker.InCutscene, 4);
    }

    internal static void WalkIn(Party party, int seat = 0)
    {
        SetKeys(seat, axis: 1);
        party.Until(() => Seat.All[seat].Hero.X >= party.World.RocketBuild.AxisX, 5);
        SetKeys(seat);
    }

    internal static void Launch(Party party)
    {
        SetKeys(seat: 0, up: true);
        party.Until(() => RocketDock.Committed, 5);
        SetKeys(seat: 0);
        party.Until(() => RocketDock.RocketAway, 9);
    }

    [Fact]
    public void OnlyAFullRingLaunches()
    {
        using var party = new Party("--seed=5", "--board", "--peace");
        RideUp(party);
        WalkIn(party);
        // A full ring takes three seconds of pressing. Between two presses it runs empty again.
        for (int i = 0; i < 3; i++)
        {
            SetKeys(seat: 0, up: true);
            party.Seconds(2);
            SetKeys(seat: 0);
            party.Seconds(1);
        }
        Assert.False(RocketDock.Committed);
        Launch(party);
        Assert.True(RocketDock.HeroAboard);
        // The sheet that shows the hangar shut.
        Assert.Equal("starship_cmd", party.World.RocketBuild.CmdModule.Sprite.Texture.Name);
    }

    [Fact]
    public void WhoTurnsBackIsSetDownAndNotTakenUpAgainAndTheGearFoldsBehindHim()
    {
        using var party = new Party("--seed=5", "--board", "--peace");
        var hero = party.World.hero;

        // Number of the walker's pictures that are cut off at the hangar's inner wall.
        int Masked() => RocketDock.Renderers(hero).Count(picture => picture.Masking != Masking.None);
        int masked = Masked();
        RideUp(party);
        WalkIn(party);
        SetKeys(seat: 0, axis: -1);
        party.Until(() => hero.InCutscene, 5);
        SetKeys(seat: 0);
        party.Seconds(8);
        Assert.False(RocketDock.HeroUp);
        Assert.Equal(masked, Masked());

        SetKeys(seat: 0, axis: -1);
        party.Until(() => !Shows("rocket_gangway"), 14);
        Assert.Equal(0, hero.Pos.Y);
    }

    [Fact]
    public void TheRingWaitsForTheSecondPlayerAndTheLiftFetchesHim()
    {
        using var party = new Party("--seed=5", "--board", "--peace", "--coop");
        party.Seconds(COMES_OUT);
        Seat.Second.Hero.X = LiftX - 300;
        RideUp(party);
        WalkIn(party);
        SetKeys(seat: 0, up: true);
        party.Seconds(6);
        Assert.False(RocketDock.Committed);
        Assert.True(Shows("rocket_ring_wait"));

        RideUp(party, seat: 1);
        WalkIn(party, seat: 1);
        Launch(party);
        Assert.True(RocketDock.SeatAboard(0) && RocketDock.SeatAboard(1));
    }

    [Fact]
    public void TheWalkerOfAPlayerWhoLeavesUpThereRidesDownAndGoesHome()
    {
        using var party = new Party("--seed=5", "--board", "--peace", "--coop");
        party.Seconds(COMES_OUT);
        var second = Seat.Second.Hero;
        RideUp(party, seat: 1);
        WalkIn(party, seat: 1);
        SetKeys(seat: 1, axis: 1);
        // So deep in the hangar that its wall hides him, backpack and all.
        party.Until(() => !second.PackShown, 3);
        second.Energy = 0;
        party.World.LeaveSecond();
        // No blow may land on him up there: it would break a walker without energy, and a wreck can't come down.
        party.Until(() => RocketDock.SeatUp(1) && second.HitByEnemy(grams: 1) || second.Homing, 14);
        party.Frames(2);
        Assert.Equal((0f, true, true), (second.Pos.Y, second.PackShown, second.IsWhole));
        party.Until(() => !second.Lives(), 20);
    }

    /// <summary>
    /// If he stayed on the ground, he could do nothing until the first player's flight is over. A ring that is full at once finds
    /// both still on their way in.
    /// </summary>
    [Theory]
    [InlineData(3)]
    [InlineData(0)]
    public void WhoLeavesAsTheLaunchBeginsAndComesBackFliesAlong(float secondsToFill)
    {
        using var party = new Party("--seed=5", "--board", "--peace", "--coop");
        GameConfig.I.space.launchFill = secondsToFill;
        party.Seconds(COMES_OUT);
        var second = Seat.Second.Hero;
        for (int seat = 0; seat < Seat.MAX; seat++)
        {
            RideUp(party, seat);
            WalkIn(party, seat);
        }
        SetKeys(seat: 0, up: true);
        party.Until(() => RocketDock.Committed, 5);
        SetKeys(seat: 0);
        party.World.LeaveSecond();
        party.Until(() => RocketDock.RocketAway, 9);
        Assert.Equal((0f, true), (second.Pos.Y, second.Homing));

        party.World.JoinSecond();
        Assert.Equal((second, true), (Seat.Second.Hero, RocketDock.SeatAboard(1)));
        party.Until(() => PlatformVisit.Of(seat: 1) != null, 60);
    }

    /// <summary>The shield of a walker that is hit pushes its partner away, but not one who is on another floor.</summary>
    [Fact]
    public void WhatHappensOnTheGroundMovesNobodyOnTheGangway()
    {
        using var party = new Party("--seed=5", "--board", "--peace", "--coop");
        party.Seconds(COMES_OUT);
        var (first, second) = (party.World.hero, Seat.Second.Hero);
        RideUp(party, seat: 1);
        SetKeys(seat: 1, axis: 1);
        party.Until(() => second.X >= LiftX + 50, 5);
        SetKeys(seat: 1);
        party.Seconds(1);
        float x = second.X;
        (first.X, first.Energy) = (x + 20, 5);
        party.Frames();
        Assert.True(first.HitByEnemy(grams: 1));
        TwisterToss.Sweep(x, half: 1);
        party.Seconds(0.2f);
        Assert.Equal((x, 0f), (second.X, second.TwisterHop.Step(0)));
        party.Seconds(3);
        Assert.Equal((x, GANGWAY_Y), (second.X, second.Pos.Y));
    }

    [Fact]
    public void AWalkerInTheHangarDrawsNoLightningAndThrowsNoBeacon()
    {
        using var party = new Party("--seed=5", "--board", "--peace", "--storm");
        var (hero, hq, cfg) = (party.World.hero, party.World.Hq, GameConfig.I.weather);
        RideUp(party);
        WalkIn(party);
        Assert.Null(Beacon.Thrower(hq, new(hero.X - hq.X, 0)));
        (cfg.heroStrike, cfg.lightningGapMin, cfg.lightningGapMax) = (50, 1, 1);
        bool struck = false;
        party.World.weather.Strike += (_, target) => struck |= target is Protagonist;
        party.Until(() => party.World.weather.Strikes >= 10, 60);
        Assert.False(struck);
    }

    [Fact]
    public void WhoWaitsInTheHangarStaysThereWhenTheOtherComesDownFromOrbit()
    {
        using var party = new Party("--seed=5", "--board", "--peace", "--coop");
        party.Seconds(COMES_OUT);
        RideUp(party, seat: 1);
        WalkIn(party, seat: 1);
        Respawn.Begin(party.World, seat: 0, direct: false);
        party.Until(() => ShuttleDrop.Active, 90);
        var second = Seat.Second.Hero;
        party.Until(() => !ShuttleDrop.Active || second.Pos.Y != GANGWAY_Y, 60);
        Assert.Equal((GANGWAY_Y, true), (second.Pos.Y, RocketDock.SeatUp(1)));
    }

    [Fact]
    public void TheLiftIsFreeAgainWhenItsRiderHasJoinedHisPartnerInSpace()
    {
        using var party = new Party("--seed=5", "--board", "--peace", "--coop");
        var w = party.World;
        party.Seconds(COMES_OUT);
        BoardLift(party, seat: 1);
        Respawn.Begin(w, seat: 0, direct: false);
        w.LeaveSecond();
        party.Until(() => PlatformVisit.SeatOn(0), 5);
        w.JoinSecond();
        party.Until(() => ShuttleDrop.I is { HasSecond: true }, 40);
        w.LeaveSecond();
        party.Until(() => Astronaut.Out && !ShuttleDrop.Active, 60);
        Astronaut.I.Board(LiftX - 100, face: 1);
        RideUp(party);
    }

    [Fact]
    public void InTheDesertAWalkerSinksBesideTheOpenDockButNotOnItsGangway()
    {
        using var party = new Party("--seed=5", "--board", "--peace", "--biome=desert");
        var hero = party.World.hero;
        hero.SetKind(WalkerKind.Legs);
        float free = hero.CruiseSpeed;
        party.Seconds(12);
        Assert.True(Shows("rocket_lift") && hero.Pos.Y < 0 && hero.CruiseSpeed < free);
        RideUp(party);
        party.Seconds(2);
        Assert.Equal(free, hero.CruiseSpeed);
    }

    [Fact]
    public void APartySavedInTheHangarBoardsAgainFromTheGround()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", "--board", "--peace", save))
        {
            RideUp(party);
            WalkIn(party);
            SetKeys(seat: 0, up: true);
            party.Until(() => RocketDock.HeroAboard, 7);
            Assert.True(party.World.WriteSave());
        }
        using (var party = new Party("--peace", save))
        {
            party.Seconds(2);
            Assert.Equal(0, party.World.hero.Pos.Y);
            RideUp(party);
            WalkIn(party);
            Launch(party);
        }
    }
}

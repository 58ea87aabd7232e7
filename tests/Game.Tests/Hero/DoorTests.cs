using Game.Tests.Explore;
using Game.Tests.Space;
using Tarnwel;
using static Tarnwel.GameInput;

namespace Game.Tests.Hero;

/// <summary>
/// A factory, a portal and a rocket's lift take in a walker in front of them, but not one that is led or carried past.
/// </summary>
public class DoorTests
{
    static void PressUp(Party party)
    {
        const byte UP = 1 << (int)Command.Up;
        GameInput.First.Fed = new() { Held = UP, Pressed = UP };
        party.Frames();
        GameInput.First.Fed = new();
        party.Frames(2);
    }

    [Theory]
    [InlineData("factory")]
    [InlineData("portal")]
    [InlineData("lift")]
    public void TheColossusCarriesItsPilotPastEveryDoor(string door)
    {
        using var party = new Party("--seed=5", "--peace", "--board", "--outpost", "--incolossus");
        var (w, portal) = (party.World, Outpost.All[0]);
        Cheats.FreeBuilds = true;
        portal.Receiver.Charge(99);
        party.Until(() => ColossusField.SeatIn(0) && portal.Now == Outpost.State.Open, 20);
        float at = door switch { "factory" => w.Factory.X, "portal" => portal.X, _ => RocketDockTests.LiftX };
        Scenes.Find("colossus").Position += new Vector2(at - ColossusField.I.Inside, 0);
        party.Frames(2);
        Assert.Equal(at, w.hero.X, 1f);

        // The lift takes up whoever stands on it, once the tower has let it down.
        if (door == "lift") party.Seconds(10);
        else PressUp(party);
        Assert.False(w.InScreen || OutpostTrip.Of(seat: 0).Lives() || RocketDock.SeatUp(0));
    }

    /// <summary>The portal would carry him off under the ground, and he would have to walk back to the titan.</summary>
    [Fact]
    public void NobodyFallsIntoAPortalOnHisWayToTheTitan()
    {
        using var party = new Party("--seed=5", "--peace", "--outpost", "--titan");
        var (hero, portal) = (party.World.hero, Outpost.All[0]);
        portal.Receiver.Charge(99);
        party.Until(() => portal.Now == Outpost.State.Open, 10);
        TitanField.I.Resume(portal.X + 100, face: -1, pilot: false, hp: float.NaN);
        hero.X = portal.X + Outpost.ENTER_HALF + 5;
        party.Frames(2);
        PressUp(party);

        // His place for climbing over is in front of the titan, so he walks into the portal's reach.
        party.Until(() => hero.X < portal.X + Outpost.ENTER_HALF, 3);
        PressUp(party);
        party.Until(() => TitanField.SeatIn(0), 40);
        Assert.Equal(Outpost.State.Open, portal.Now);
    }

    /// <param name="x">pixels from the portal to the walker; the empty titan stands 30 pixels to the right of the portal</param>
    /// <param name="cameLater">whether the portal is younger than the titan, as after each load</param>
    [Theory]
    [InlineData(-10, false, true)]
    [InlineData(-10, true, true)]
    [InlineData(30, false, false)]
    [InlineData(30, true, false)]
    public void OfPortalAndTitanTheNearerOneTakesThePlayerIn(float x, bool cameLater, bool portalDoes)
    {
        using var party = new Party("--seed=5", "--peace", "--outpost", "--titan");
        var (hero, portal) = (party.World.hero, Outpost.All[0]);
        if (cameLater) portal = party.World.MakeOutpost(portal.X + 600, side: 1, built: true);
        portal.Restore(new() { state = (int)Outpost.State.Open });
        TitanField.I.Resume(portal.X + 30, face: -1, pilot: false, hp: float.NaN);
        hero.X = portal.X + x;
        party.Frames(2);
        Assert.Equal(!portalDoes, TitanField.I.Invites);
        PressUp(party);
        Assert.Equal((portalDoes, !portalDoes), (OutpostTrip.Of(seat: 0).Lives(), TitanField.Busy));
    }

    /// <param name="x">pixels from the factory to the walker; the empty titan stands 30 pixels to the factory's right</param>
    [Theory]
    [InlineData(0, true, true)]
    [InlineData(30, true, false)]
    [InlineData(0, false, false)]
    public void OfFactoryAndTitanTheNearerOneTakesThePlayerIn(float x, bool factoryReady, bool shopOpens)
    {
        using var party = new Party("--seed=5", "--peace", "--titan");
        var w = party.World;
        Cheats.FreeBuilds = factoryReady;
        TitanField.I.Resume(w.Factory.X + 30, face: -1, pilot: false, hp: float.NaN);
        w.hero.X = w.Factory.X + x;
        party.Frames(2);
        Assert.Equal(!shopOpens, TitanField.I.Invites);
        PressUp(party);
        Assert.Equal((shopOpens, !shopOpens), (w.InScreen, TitanField.Busy));
    }

    /// <param name="x">pixels from the lift's middle to the walker, which is on it up to 14; the empty titan stands at 30</param>
    [Theory]
    [InlineData(0, true)]
    [InlineData(30, false)]
    public void OnTheRocketsLiftTheTitanBesideItInvitesNobody(float x, bool liftDoes)
    {
        using var party = new Party("--seed=5", "--peace", "--board", "--titan");
        var hero = party.World.hero;
        hero.X = RocketDockTests.LiftX + 100;
        party.Seconds(10);
        TitanField.I.Resume(RocketDockTests.LiftX + 30, face: -1, pilot: false, hp: float.NaN);
        hero.X = RocketDockTests.LiftX + x;
        party.Frames(2);
        Assert.Equal(!liftDoes, TitanField.I.Invites);
        PressUp(party);
        Assert.Equal((liftDoes, !liftDoes), (RocketDock.SeatUp(0), TitanField.Busy));
    }

    /// <param name="x">pixels from the door to the player; the empty titan stands 40 pixels to the right of the door</param>
    [Theory]
    [InlineData("--hangar", 0, false)]
    [InlineData("--hangar", 40, false)]
    [InlineData("--hangar", 0, true)]
    [InlineData("--hangar", 26, true)]
    [InlineData("--lab", 0, false)]
    [InlineData("--lab", 26, false)]
    public void OfARoomsDoorAndTheTitanTheNearerOneTakesThePlayerIn(string key, float x, bool onFoot)
    {
        using var v = new Explorer(key, "--titan");
        var room = key == "--lab" ? v.World.PetLabInside.Guests : v.World.Hq.Hangar.Guests;
        v.Stand(room.DoorX + 400);
        if (onFoot)
        {
            AstroEscape.ExitWalker(v.World);
            v.Party.Until(() => Astronaut.Out, 15);
        }
        TitanField.I.Resume(room.DoorX + 40, face: -1, pilot: false, hp: float.NaN);
        v.Stand(room.DoorX + x);
        Assert.Equal(x != 0, TitanField.I.Invites);
        v.Press(Command.Up);
        Assert.Equal((x == 0, x != 0), (room.Inside[0], TitanField.Busy));
    }

    /// <summary>The key for the beam opens portals, too, but not while the beam has something to raise or fetch.</summary>
    [Theory]
    [InlineData(Command.Action, "nothing", true)]
    [InlineData(Command.Action, "wreck", false)]
    [InlineData(Command.Action, "planks", false)]
    [InlineData(Command.Up, "wreck", true)]
    public void WhoUsesHisBeamBeforeAnOpenPortalStaysThere(Command key, string lies, bool leaves)
    {
        using var v = new Explorer("--outpost");
        var portal = Outpost.All[0];
        portal.Receiver.Charge(99);
        v.Party.Until(() => portal.Now == Outpost.State.Open, 10);
        if (lies == "wreck") v.World.LayWreck(portal.X + 10, Robot.Role.Miner);
        if (lies == "planks") LostPlanks.Drop(v.World, portal.X + 10, n: 2);
        v.Hero.Energy = 5;
        v.Stand(portal.X);
        v.Party.Seconds(4);
        v.Press(key);
        Assert.Equal(leaves, OutpostTrip.Of(seat: 0).Lives());
    }

    /// <summary>It takes up whoever stands on it, which would break off what he is paying for.</summary>
    [Theory]
    [InlineData("--board")]
    [InlineData("--colossus")]
    public void ALiftWaitsUntilTheBeamHasRaisedAFallenRobot(string key)
    {
        using var v = new Explorer(key);
        v.Party.Frames(2);
        float lift = key == "--board" ? RocketDockTests.LiftX : ColossusRig.Active.LiftMid;
        v.Stand(lift + 100);
        v.Party.Seconds(10);
        var wreck = v.World.LayWreck(lift + 20, Robot.Role.Miner);
        v.Hero.Energy = 5;
        const byte BEAM = 1 << (int)Command.Action;
        GameInput.First.Fed = new() { Held = BEAM };
        v.Stand(lift);
        GameInput.First.Fed = new() { Held = BEAM, Pressed = BEAM };
        v.Party.Frames();
        GameInput.First.Fed = new() { Held = BEAM };
        v.Party.Until(() => !wreck.Lives() || !wreck.CanAccept(), 8);
        Assert.False(TakenUp());
        v.Party.Until(TakenUp, 5);

        bool TakenUp() => RocketDock.SeatUp(0) || v.Hero.OnLift.Lives();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NobodyClimbsIntoTheTitanOutOfACreaturesJaws(bool grabbed)
    {
        using var party = new Party("--seed=5", "--peace", "--titan");
        party.Seconds(1);
        var hero = party.World.hero;
        TitanField.I.Resume(hero.X + 60, face: -1, pilot: false, hp: float.NaN);
        party.Frames(2);
        hero.Grabbed = grabbed;
        PressUp(party);
        Assert.Equal(!grabbed, hero.InCutscene);
    }

    /// <summary>The workshop would keep its dome up until the pilot is back from the titan.</summary>
    [Fact]
    public void AnEmptyWalkerOnItsWayHomeGetsNoBackpack()
    {
        using var party = new Party("--seed=5", "--peace", "--workshopready", "--intitan");
        var (hero, workshop) = (party.World.hero, party.World.Workshop);
        party.Until(() => hero.X > workshop.X + 100, 10);
        Assert.Equal((true, PackWorkshop.Phase.Ready), (TitanField.SeatIn(0), workshop.State));
    }
}

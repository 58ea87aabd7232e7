/*
 * Plays the factory's robot shop as its players meet it: with keys, clicks and fingers, alone, in
 * pairs and beside a titan. A typical test builds a ShopDesk, opens the shop with Enter, sends
 * input, and calls Settle so that a running step is over before it reads Choice. Where haste
 * itself is the subject, Settle is left out on purpose. An order ends the visit and pays with the
 * factory's iron and its annex's energy, so tests read both to tell an order from a retreat. The
 * last few tests turn to the belt, the door's arrow and a robot that is called to a place.
 */
using Game.Tests.Machines;
using Game.Tests.Robots;
using Tarnwel;
using static Game.Tests.Base.ShopDesk;

namespace Game.Tests.Base;

/// <summary>
/// Choice holds the indices of head and body. Left lowers an index and Right raises it; a finger
/// works the other way round, as pulling a row to the left brings up the higher index.
/// </summary>
public class FactoryTests
{
    [Fact]
    public void ForEnergyAndIronItMakesTheRobotThatWasChosen()
    {
        using var desk = new ShopDesk();
        desk.Enter();
        // With a single player the world stands still behind the shop.
        // WithTwoPlayersTheWorldGoesOnBehindTheShop covers the other case.
        Assert.Equal(0, Time.Scale);
        Assert.Equal((1, 1), desk.Choice);
        desk.Desk.Press(Key.Left);
        desk.Settle();
        desk.Desk.Press(Key.Down, Key.Right);
        desk.Settle();
        // From (1, 1), Left takes head 0; Down moves on to the row of bodies, where Right takes
        // body 2.
        Assert.Equal((0, 2), desk.Choice);
        desk.Desk.AssertCostsNoMemory();

        int robots = desk.World.Robots.Count;
        // Counted from the row of bodies, the third Down at the latest is the order itself, which
        // closes the shop and lets time run again.
        desk.Desk.Press(Key.Down, Key.Down, Key.Down);
        Assert.False(desk.Shop.IsOpen);
        Assert.Equal(1, Time.Scale);
        Assert.Equal(robots + 1, desk.World.Robots.Count);
        Assert.Equal(Robot.Role.Repairman, desk.World.Robots[^1].Job);
        // The order has used up both payments: the chunk inside the factory and the energy in its
        // annex.
        Assert.Equal((false, 0f), (desk.Factory.HasMaterial, desk.Factory.Annex.Energy));
    }

    [Fact]
    public void InTheTutorialABuilderIsOfferedFirst()
    {
        using var desk = new ShopDesk();
        desk.World.TutorialRunning = true;
        desk.Enter();
        // Finish orders what is selected at that moment. No key was pressed before it, so the
        // robot's job shows what the shop offers by itself.
        desk.Shop.Finish();
        Assert.Equal((false, Robot.Role.Builder), (desk.Shop.IsOpen, desk.World.Robots[^1].Job));
    }

    [Fact]
    public void GivingUpCostsNothingAndTheChoiceIsRemembered()
    {
        using var desk = new ShopDesk();
        desk.Enter();
        desk.Desk.Press(Key.Left, Key.Escape);
        // Ready is still true, so neither iron nor energy was spent by leaving.
        Assert.Equal((false, true), (desk.Shop.IsOpen, desk.Factory.Ready));
        Assert.Equal(Entity.BAND_HERO, desk.World.hero.Band);
        desk.Desk.Press(Key.Up);
        Assert.True(desk.Shop.IsOpen);
        // A fresh visit starts with head 1. Left had moved it to 0 before Escape, and that is what
        // the second visit shows.
        Assert.Equal(0, desk.Choice.Head);
    }

    [Fact]
    public void NothingIsOrderedBehindTheListOfPastParties()
    {
        using var desk = new ShopDesk();
        desk.Enter();
        // F1 lays the list over the open shop. Space must not order through it, and the Escape
        // after that closes the list alone.
        desk.Desk.Press(Key.F1, Key.Space, Key.Escape);
        Assert.Equal((false, true, true), (StatsWindow.IsOpen, desk.Shop.IsOpen, desk.Factory.Ready));
        // Now the order is reversed: Escape leaves the shop first and F1 opens the list at the
        // door. Neither Up nor the click may open the shop behind it, so after the last Escape
        // both are closed.
        desk.Desk.Press(Key.Escape, Key.F1, Key.Up);
        desk.Click(0, ARROW);
        desk.Desk.Press(Key.Escape);
        Assert.Equal((false, false), (StatsWindow.IsOpen, desk.Shop.IsOpen));
    }

    [Fact]
    public void AFingerInThePauseCornerLeavesWithoutAnOrder()
    {
        using var desk = new ShopDesk();
        desk.Enter();
        desk.TapCorner();
        Assert.Equal((false, false, true), (desk.Shop.IsOpen, ReleaseMenu.IsOpen, desk.Factory.Ready));
        // The same tap has two meanings: inside the shop it only leaves, and once the shop is
        // closed it opens the pause menu.
        desk.TapCorner();
        Assert.True(ReleaseMenu.IsOpen);
    }

    [Fact]
    public void AFingerThatRestedOnAPartTakesItNeitherBehindAWindowNorAtTheNextVisit()
    {
        using var desk = new ShopDesk();
        desk.Enter();
        // The first pair covers the shop with the list and uncovers it; the second leaves the shop
        // and enters it again.
        foreach (var (away, back) in new[] { (Key.F1, Key.F1), (Key.Escape, Key.Up) })
        {
            desk.Finger(down: true, PART_STEP, BODIES);
            desk.Desk.Press(away);
            // The finger went down on the body to the right and is lifted while the shop can't be
            // used. Were that touch still remembered on the return, the choice would become (1,
            // 2).
            desk.Finger(down: false, PART_STEP, BODIES);
            desk.Desk.Press(back);
            desk.Settle();
            Assert.Equal((true, (1, 1)), (desk.Shop.IsOpen, desk.Choice));
        }
    }

    /// <summary>The first player walks with his fingers, and the second has a pad.</summary>
    [Fact]
    public void AFingerOfThePartnerPullsNoRowAlong()
    {
        using var desk = new ShopDesk();
        Devices.AddVirtualGamepad("Two");
        desk.World.JoinSecond(inPlace: true);
        desk.Settle();
        // The shop belongs to seat 1, but the finger to seat 0. In AFingerPullsARowAlong a pull of
        // the same 200 pixels ends on body 2, so an unchanged (1, 1) means that this one was
        // ignored.
        desk.Shop.Open(seat: 1);
        desk.Settle();
        desk.Pull(BODIES, -200, frames: 20);
        desk.Settle();
        Assert.Equal((true, (1, 1)), (desk.Shop.IsOpen, desk.Choice));
    }

    [Fact]
    public void AGardenerCanBeHadOnceThePlinthIsPaid()
    {
        using var desk = new ShopDesk();
        // Puts the plinth back to unpaid, so that the first Finish has a reason to refuse.
        desk.World.worldTree.Plinth.Restore(energy: 0, fixedK: 0, want: 0, paying: 0, razed: false);
        desk.Enter();
        desk.Desk.Press(Key.Right);
        desk.Settle();
        desk.Shop.Finish();
        // A refused order keeps the shop open with its selection, so the second Finish, after the
        // payment, asks for the same robot.
        Assert.True(desk.Shop.IsOpen);
        desk.World.worldTree.Plinth.Energy = Plinth.FixCost;
        desk.Shop.Finish();
        Assert.False(desk.Shop.IsOpen);
        Assert.Equal(RobotParts.GardenerHead.Bodies[1].Job, desk.World.Robots[^1].Job);
    }

    [Fact]
    public void OfHastyStepsOnlyTheLastWaitsAndRowsEnd()
    {
        using var desk = new ShopDesk();
        desk.Enter();
        desk.Desk.Press(Key.Down);
        // Left sets off from body 1 to 0. Both Rights come during that step, and the second
        // replaces the first in the queue, so the row ends on 1. Had both counted, it would be 2.
        desk.Desk.Press(Key.Left, Key.Right, Key.Right);
        desk.Settle();
        Assert.Equal(1, desk.Choice.Body);
        for (int i = 0; i < 4; i++)
        {
            desk.Desk.Press(Key.Right);
            desk.Settle();
        }
        Assert.Equal(2, desk.Choice.Body);
    }

    /// <summary>A worker's new tool gives him another face. While the old one still fades, the player takes another head.</summary>
    [Fact]
    public void NothingOfAWorkersFaceStaysWhenHisHeadIsTakenAway()
    {
        using var desk = new ShopDesk();
        desk.Enter();
        desk.Click(-PART_STEP, HEADS);
        Assert.Equal(RobotParts.WorkerHead, desk.Shop.SelectedHead);
        int body = desk.Choice.Body;
        // Picks a direction in which there is a neighbour: from body 0 the row goes on only to the
        // right.
        desk.Desk.Press(Key.Down, body == 0 ? Key.Right : Key.Left);
        Assert.NotEqual(body, desk.Choice.Body);
        // Settle is left out here, because the old face has to be still fading when the head
        // changes.
        desk.Desk.Press(Key.Up, Key.Right);
        desk.Desk.Party.Until(() => desk.Shop.SelectedHead != RobotParts.WorkerHead, 1);
        var robot = desk.World.Stage.Find("assembly").GetAll<SpriteRenderer>();
        Assert.DoesNotContain(robot, part => part.Enabled && part.Sprite.Name.StartsWith("head_worker"));
    }

    /// <summary>The player's walker stands so near to the annex that its beam would reach it.</summary>
    [Theory]
    [InlineData(Key.Space)]
    [InlineData(Key.Down)]
    public void WhoChoosesInHasteGetsHisChoiceAndThePressThatEndsItPaysForNothing(Key last)
    {
        using var desk = new ShopDesk();
        (desk.World.hero.X, desk.World.hero.Energy) = (desk.Factory.X + 70, 5);
        desk.Enter();
        desk.Desk.Press(Key.Down, Key.Left);
        desk.Settle();
        // After Left the body is 0. The first Right is still under way when the second comes, and
        // the order may follow before either has settled; it must still count the waiting step and
        // take body 2.
        desk.Desk.Press(Key.Right, Key.Right);
        // Space orders from whichever row is selected, but Down has to walk there first. These two
        // presses make the held one the order in both cases.
        if (last == Key.Down) desk.Desk.Press(Key.Down, Key.Down);
        // The key stays down for half a second, far beyond the moment when the shop closes. If the
        // rest of the press reached the walker, he would beam his 5 grams into the annex.
        desk.Desk.Hold(last, 0.5f);
        Assert.Equal((false, 2), (desk.Shop.IsOpen, desk.Choice.Body));
        Assert.Equal((5, 0f), (desk.World.hero.Energy, desk.Factory.Annex.Energy));
    }

    [Fact]
    public void AClickTakesThePartBesideTheRobotOrOnlyItsRow()
    {
        using var desk = new ShopDesk();
        desk.Enter();
        desk.Click(PART_STEP, BODIES);
        Assert.Equal((1, 1), (desk.Shop.SelectedRow, desk.Choice.Head));
        Assert.NotEqual(1, desk.Choice.Body);
        // A click at 0 hits the robot itself, where there is no neighbour to take, so only the row
        // changes.
        desk.Click(0, CHASSIS);
        Assert.Equal(2, desk.Shop.SelectedRow);
        desk.Click(-PART_STEP, HEADS);
        Assert.Equal((0, 0), (desk.Shop.SelectedRow, desk.Choice.Head));

        // A computer reports a finger on its screen a second time, as a mouse.
        desk.Finger(down: true, PART_STEP, HEADS);
        desk.Click(PART_STEP, HEADS);
        desk.Finger(down: false, PART_STEP, HEADS);
        desk.Settle();
        // Head 0 was selected before, so one step gives 1. Counting both the finger and its mouse
        // click would make two steps.
        Assert.Equal(1, desk.Choice.Head);
    }

    /// <summary>The partner presses up in the same moment, far from the door.</summary>
    [Fact]
    public void WhoeverStandsAtTheDoorGetsIn()
    {
        using var desk = new ShopDesk();
        desk.World.JoinSecond(inPlace: true, keyHalves: true);
        desk.Desk.Party.Until(() => Seat.Second.Hero.Steered, 10);
        // Charging the annex and setting loaded stand in for beaming energy and waiting for the
        // arm, so the door is ready at once.
        desk.Factory.Annex.Charge(desk.Factory.Annex.Cost);
        desk.Factory.loaded = true;
        (desk.World.hero.X, Seat.Second.Hero.X) = (desk.Factory.X - 300, desk.Factory.X);
        desk.Desk.Party.Frames();
        // Both keys go down together, one for each half of the keyboard. The first player is 300
        // pixels away, so the shop must open for seat 1.
        desk.Desk.Chord(Key.W, Key.Up, 1 / 60f);
        Assert.True(desk.Shop.IsOpen);
        Assert.Equal(1, desk.World.ScreenSeat);
    }

    /// <summary>The first player's empty walker stands at the door too, and nearer to its middle.</summary>
    [Fact]
    public void WhileOnePlayerDrivesTheTitanTheDoorIsTheOthers()
    {
        using var party = new Party("--seed=5", "--peace", "--titan", "--coop");
        party.Until(() => Seat.Second.Hero is { Steered: true }, 10);
        var (w, factory, second) = (party.World, party.World.Factory, Seat.Second.Hero);
        new TitanRide(party).Board();
        factory.Annex.Charge(factory.Annex.Cost);
        factory.loaded = true;
        (w.hero.X, second.X) = (factory.X, factory.X + 40);
        party.Frames();
        new TitanRide(party).PressUp();
        // The driver's press opens nothing although his walker is exactly at the door, and the
        // arrow is meant for the partner 40 pixels away.
        Assert.Equal((false, false, true), (w.InScreen, factory.Beckons(w.hero), factory.Beckons(second)));
        new TitanRide(party, seat: 1).PressUp();
        Assert.Equal(1, w.ScreenSeat);
    }

    /// <summary>
    /// Nearer to the titan the door shows no arrow: it would seem to be the titan's, which hides the factory. Nor does it while the
    /// factory has no iron, as up gets the player into the titan then.
    /// </summary>
    /// <param name="x">pixels from the door to the walker; the empty titan stands 40 pixels to the right of the door</param>
    [Theory]
    [InlineData(0, true, true)]
    [InlineData(40, true, false)]
    [InlineData(0, false, false)]
    public void OfDoorAndTitanTheNearerOneTakesThePlayerIn(float x, bool iron, bool door)
    {
        using var party = new Party("--seed=5", "--peace", "--titan");
        var (w, factory) = (party.World, party.World.Factory);
        party.Until(() => w.hero.Steered && factory.HasMaterial, 10);
        TitanField.I.Resume(factory.X + 40, face: -1, pilot: false, hp: float.NaN);
        factory.Annex.Charge(factory.Annex.Cost);
        // The belt is emptied before loaded is set. Otherwise the arm could bring another chunk,
        // and the case without iron would turn into one with iron.
        factory.Belt.Restore([]);
        factory.loaded = iron;
        w.hero.X = factory.X + x;
        party.Frames(2);
        Assert.Equal(door, factory.Beckons(w.hero));
        new TitanRide(party).PressUp();
        // One press of Up leads to exactly one of the two. At x = 40 the titan is 0 pixels away
        // and the door 40, so the titan wins; without iron it wins even at x = 0.
        Assert.Equal((door, !door), (w.InScreen, TitanField.Busy));
    }

    /// <param name="seat">the player in the shop; the first is there before the second comes</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WithTwoPlayersTheWorldGoesOnBehindTheShop(int seat)
    {
        using var desk = new ShopDesk();
        // The first player opens the shop while he is alone and time stands still, so this case
        // also covers a partner who arrives during the visit.
        if (seat == 0) desk.Shop.Open(seat);
        desk.World.JoinSecond(inPlace: true, keyHalves: true);
        desk.Desk.Party.Seconds(1);
        desk.Shop.Open(seat);
        desk.Desk.Party.Frames(2);
        Assert.Equal((1f, false, true), (Time.Scale, Halt.SeatInputBlocked(1 - seat), Halt.SeatInputBlocked(seat)));
        desk.Shop.Cancel();
        Assert.False(Halt.SeatInputBlocked(seat));
    }

    /// <summary>
    /// A finger pulls the middle body of three. Half the way to the next one takes that one, and so does a quick flick.
    /// </summary>
    /// <param name="way">pixels that it moves</param>
    /// <param name="frames">frames in which it moves</param>
    /// <param name="rest">frames that it rests before it is lifted</param>
    /// <param name="body">index of the body that is chosen in the end</param>
    /// <param name="drawn">frames that a fast screen draws for each of these</param>
    [Theory]
    [InlineData(-25,  30, 30, 1)]
    [InlineData(-40,  30, 30, 2)]
    [InlineData(40,   30, 30, 0)]
    [InlineData(-200, 60, 30, 2)]
    [InlineData(-25,  2,  0,  2)]
    [InlineData(-25,  2,  0,  2, 4)]
    public void AFingerPullsARowAlong(float way, int frames, int rest, int body, int drawn = 1)
    {
        using var desk = new ShopDesk();
        desk.Enter();
        // Shortens the frame so that the finger keeps its speed. With drawn = 4 the 25 pixels
        // still take 2/60 of a second, about 750 pixels per second, and must count as a flick;
        // spread over 30 frames they make only 50 per second.
        Time.ForcedDelta = 1 / 60f / drawn;
        desk.Pull(BODIES, way, frames, rest, drawn);
        desk.Settle();
        Assert.Equal((1, body), desk.Choice);
        Assert.True(desk.Shop.Settled);
    }

    [Fact]
    public void TheArmBringsOneChunkAndOneInItsClawIsSavedAsInside()
    {
        using var desk = new ShopDesk();
        var factory = desk.Factory;
        factory.Belt.Restore([true, false, true]);
        Assert.False(factory.CaptureLoaded);
        desk.Desk.Party.Seconds(2);
        // After two seconds one chunk hangs in the claw: it has left the belt but isn't inside
        // yet. CaptureLoaded counts it as inside, or a save at this moment would lose it.
        Assert.Equal((false, true, 1), (factory.HasMaterial, factory.CaptureLoaded, factory.Belt.Count));
        desk.Desk.Party.Seconds(10);
        // Ten more seconds are ample for a second trip, yet the other chunk stays on the belt as
        // long as the first is unused.
        Assert.Equal((true, 1), (factory.HasMaterial, factory.Belt.Count));
    }

    [Fact]
    public void WhoKnocksWithoutIronIsRefusedUntilHeHasLeftTheDoor()
    {
        using var desk = new ShopDesk();
        var (factory, hero) = (desk.Factory, desk.World.hero);
        Assert.False(factory.Beckons(hero));
        factory.Annex.Charge(factory.Annex.Cost);
        // Starving means that the energy is paid and the iron is missing. The door beckons even
        // so, and the knock is what gets refused.
        Assert.True(factory.Starving && factory.Beckons(hero));

        // The arrow turns red, blinks and fades within 1.85 seconds.
        desk.Desk.Press(Key.Up);
        desk.Desk.Party.Seconds(1.6f);
        Assert.True(factory.Beckons(hero));
        desk.Desk.Party.Seconds(0.4f);
        Assert.False(factory.Beckons(hero) || desk.Shop.IsOpen);
        // A step of twice the half width takes him out of the door, and the two frames let the
        // factory notice it. Only that ends the refusal.
        hero.X += 2 * Factory.HALF_W;
        desk.Desk.Party.Frames(2);
        hero.X = factory.X;
        Assert.True(factory.Beckons(hero));
    }

    [Fact]
    public void ACalledRobotIsTakenWhereItStandsStill()
    {
        using var yard = new Yard();
        yard.Plinth.FixNow();
        var robot = yard.Add(Robot.Role.Builder, 300);
        // A miner waits on the very spot, so a call that looked only at the place would take the
        // wrong robot.
        yard.Add(Robot.Role.Miner, 420);
        var call = new FactoryCall(yard.World.Factory, Robot.Role.Builder, 420);
        yard.Party.Seconds(1);
        // The call isn't open yet, so nobody answers it.
        Assert.Null(call.Take("test"));
        call.Open = true;
        while (Math.Abs(robot.X - 420) > 4) yard.Party.Frames();
        // The builder is within 4 pixels but not yet at rest, and a moving robot isn't handed
        // over.
        Assert.Null(call.Take("test"));
        yard.Party.Until(() => robot.InspectAtWork && robot.Vx == 0, 5);
        robot.Grabbed = true;   // by a creature
        Assert.Null(call.Take("test"));
        robot.Grabbed = false;
        Assert.Same(robot, call.Take("test"));
        // Taking the robot closes the call and marks him as grabbed, this time by the taker.
        Assert.Equal((false, true), (call.Open, robot.Grabbed));
        FactoryCall.Drop(call);
        Assert.DoesNotContain(call, FactoryCall.All);
    }
}

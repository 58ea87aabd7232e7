/*
 * Plays whole parties on the orbital platform, from arrival by rocket or waking in a spare body to
 * the pod's drop back to the ground. A test starts a Party with command keys, steers each seat
 * through a Visitor, lets game time pass with Await, Until or Seconds, and then checks the visit's
 * state, the pictures shown and the world's flags. The number given to Until is a limit in
 * seconds, so a step that takes too long fails. Platform, flight, drop and astronauts are reached
 * through static members, which is why every party is disposed before the next one starts.
 * WakeBoth, LeaveCryo and AssertSeen hold the steps for two players.
 */
using Game.Tests.Drawn;
using Tarnwel;
using static Game.Tests.Space.Landing;
using static Game.Tests.Space.Visitor;
using static Tarnwel.GameInput;
using static Tarnwel.PlatformVisit;

namespace Game.Tests.Space;

/// <summary>
/// What players do on the orbital platform, whose deck lies 5000 pixels over the ground. The rocket's pad is 6 pixels higher, the
/// dome's floor 7, and the pod's shaft ends 122 pixels lower. SealedDone means that the rocket's hangar has been shut behind the
/// last one who came out.
/// </summary>
public class PlatformTests
{
    /// <summary>
    /// The fixed seed makes chance repeat itself from run to run. A test's own keys come after the
    /// two common ones.
    /// </summary>
    static Party Start(params string[] keys) => new(["--seed=5", "--peace", .. keys]);

    [Fact]
    public void HeClimbsOutOfTheRocketRestsInTheGardenAndTakesThePodHome()
    {
        using var party = Start("--platform");
        var (me, w) = (new Visitor(party), party.World);
        me.Await(State.Gangway);
        // On the gangway the party is not settled yet; it becomes so only with the climb down,
        // which also marks the platform as visited.
        Assert.False(w.Settled);
        me.ClimbDown();
        // Kept in a variable because Shared is null once everybody is down, and the last assertion
        // still has to ask this platform whether it lives.
        var platform = OrbitalPlatform.Shared;
        Assert.Equal((5006, true, true), (me.Visit.y, w.PlatformVisited, w.Settled));

        me.Use(At(DomeLounge.Dome.DoorX), State.Dome);
        // The floor is 5000 + 7. The hangar had the whole walk to the dome to shut, so no extra
        // wait is needed here.
        Assert.Equal((5007, true), (me.Visit.y, me.Visit.SealedDone));
        Assert.NotNull(Shown("secret_dome_in"));
        me.Use(At(DomeLounge.Dome.BenchX), State.Seated);
        me.Press(Command.Left);
        me.Await(State.Dome);
        me.Use(At(DomeLounge.Dome.DoorX), State.Free);
        Assert.Null(Shown("secret_dome_in"));

        // From here on the pod hides him, so his own picture must be gone before the launch.
        me.BoardPod();
        Assert.Null(Shown("platform_astro"));
        me.Launch();
        Assert.True(w.WarlordLeftPlatform && w.WarlordFollows);
        party.Until(() => ShuttleDrop.Active, 4);
        // The falling pod has to appear where the shuttle bay is, within a pixel, or it would jump
        // sideways when the drop takes over.
        Assert.Equal(RocketFlight.ShuttleBayX(w.RocketBuild.AxisX), ShuttleDrop.I.PodAt.X, 1f);
        party.Until(() => Astronaut.Out, 60);
        Assert.Equal((false, false, 0), (platform.Lives(), RocketFlight.Active, w.RocketBuild.Placed));
    }

    [Fact]
    public void TheSecondComesOutWhenTheGangwayIsClearAndTheHangarStaysOpenForHim()
    {
        using var party = Start("--platform", "--coop");
        var (first, second) = (new Visitor(party), new Visitor(party, seat: 1));
        first.Await(State.Gangway);
        // The first blocks the gangway for these three seconds, so the second must still be aboard
        // afterwards.
        party.Seconds(3);
        Assert.Equal(State.Aboard, second.Visit.Now);
        first.ClimbDown();
        party.Seconds(6);
        // Read from the first one's visit although he has been down for six seconds: the hangar
        // may not shut while his partner is still to climb down.
        Assert.False(first.Visit.SealedDone);
        second.ClimbDown();
        party.Seconds(1);
        // The first still stands at the ladder's foot.
        Assert.Equal(10, Math.Abs(second.Visit.X - first.Visit.X), 0.5f);
        // Only now, with both on the deck, may the hangar shut.
        party.Until(() => first.Visit.SealedDone, 5);
        Assert.True(Seat.Second.Hero.Held, "His walker on the ground obeys him.");
    }

    [Fact]
    public void HeMayChangeHisMindAtTheBottomOfTheShaft()
    {
        // This key starts the visit with the player already in the pod on its way down the shaft.
        using var party = Start("--holo");
        var me = new Visitor(party);
        me.Await(State.PodDown);
        party.Until(() => me.Visit.Bay.GateOpen, 2);
        // The bottom of the shaft is at 5000 - 122 = 4878.
        Assert.Equal(4878, me.Visit.Bay.PodY);
        me.Press(Command.Up);
        // 122 pixels in 4.1 seconds: the pod has to rise at nearly 30 pixels a second or faster.
        party.Until(() => me.Visit.Bay.AtTop, 4.1f);
        // Stepping out to the right puts him back on the deck, and the gate has to shut behind
        // him.
        me.Press(Command.Right);
        me.Await(State.Free, 2);
        Assert.Equal((5000, true), (me.Visit.y, me.Visit.Bay.GateShut));
    }

    [Fact]
    public void ASpareBodyWakesDressesAndFalls()
    {
        using var party = Start("--respawn");
        var me = new Visitor(party);
        me.Await(State.WakeOpen);
        party.Seconds(1);
        // Only the sleeper's own pod plays the waking pictures; the neighbouring one must stay at
        // its first picture.
        Assert.StartsWith("cryo_wake", Shown("cryo_pod0").Sprite.Name);
        Assert.Equal("cryo_pod_0", Shown("cryo_pod1").Sprite.Name);
        me.Await(State.SuitUp);
        party.Seconds(1);
        // The suit leaves the locker as he puts it on, or it would be seen twice.
        Assert.Null(Shown("locker_suit"));
        party.Until(() => ShuttleDrop.Active, 4);
        party.Until(() => Shown("shuttle_plasma") != null, 30);
        party.Until(() => Astronaut.Out, 60);
        // As the platform was never visited, he goes from the locker straight into the drop
        // without passing through the dome. The flag stays false, and the platform is gone after
        // the landing.
        Assert.Equal((false, null), (party.World.PlatformVisited, OrbitalPlatform.Shared));
    }

    [Theory]
    [InlineData("--platform", true)]
    [InlineData("--respawn", false)]
    public void APartySavedOnThePlatformGoesOnThere(string key, bool byRocket)
    {
        string file = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = Start(key, file))
        {
            var me = new Visitor(party);
            // Set by hand for the party that wakes there: without it the sleeper would go straight
            // down and never reach the dome.
            party.World.PlatformVisited = true;
            if (byRocket) me.ClimbDown();
            else me.Await(State.Dome);
            // The save is tried only if the party is settled, and must also report success.
            Assert.True(party.World.Settled && party.World.WriteSave());
        }
        // No key but the save file is given, so whatever puts the player on the platform comes
        // from the file. The first party is disposed by now.
        using (var party = Start(file))
        {
            var me = new Visitor(party);
            // Who came by rocket starts on the gangway again, although he had climbed down before
            // the save. Who woke there stands on the deck at the cryo door.
            me.Await(byRocket ? State.Gangway : State.Free);
            Assert.Equal(byRocket, RocketFlight.I.Body.Root.Active);
            if (byRocket) me.ClimbDown();
            else Assert.Equal(At(DomeLounge.Cryo.DoorX), me.Visit.X);
            me.BoardPod();
            me.Launch();
            party.Until(() => Astronaut.Out, 60);
        }
    }

    /// <summary>At that door stands whoever came out of the cryo room, or goes on with a party that was saved in it.</summary>
    [Fact]
    public void WhoeverJoinsAPlayerAtTheCryoDoorStandsBesideHim()
    {
        using var party = Start();
        party.Frames(10);
        RocketFlight.ResumeDeck(seat: 0, x: float.NaN);
        // Moves him to the door after the deck has been resumed, so that the joining partner has
        // to be placed next to this spot.
        Of(0).x = At(DomeLounge.Cryo.DoorX);
        party.World.JoinSecond();
        party.Seconds(1);
        // Two players at one place are kept exactly 10 pixels apart; zero would mean that they
        // overlap.
        Assert.Equal(10, Math.Abs(Of(1).X - Of(0).X));
    }

    [Fact]
    public void TheBotFindsItsWayFromTheCryoRoomToThePod()
    {
        using var party = Start("--respawn", "--bot");
        // Makes the bot walk through the dome and over the deck. On a first visit the pod would
        // take it down without any search.
        party.World.PlatformVisited = true;
        party.Until(() => Current is { ShuttleGone: true }, 90);
    }

    /// <summary>Lets both players lose their bodies at once, and wake on the platform.</summary>
    static (Visitor First, Visitor Second) WakeBoth(Party party, bool visited)
    {
        party.Frames(10);
        // Set before either respawn begins, because it decides whether the two stop in the dome or
        // go straight down.
        party.World.PlatformVisited = visited;
        for (int seat = 0; seat < 2; seat++)
        {
            // The test takes the body from the stock itself, one for each death, before it begins
            // the respawn.
            party.World.SpareBodies--;
            Respawn.Begin(party.World, seat, direct: false);
        }
        return (new(party), new(party, seat: 1));
    }

    [Fact]
    public void TwoQueueAtTheLockerAndShareOnePod()
    {
        using var party = Start("--coop");
        var (first, second) = WakeBoth(party, visited: false);
        // Only one can dress at a time: while the first queues, the second is at the locker, 12
        // pixels to his right. Then the first dresses and the second waits beside him, 10 pixels
        // away.
        first.Await(State.WakeQueue);
        Assert.Equal((State.SuitUp, 12), (second.Visit.Now, second.Visit.X - first.Visit.X));
        first.Await(State.SuitUp);
        Assert.Equal((State.Suited, 10), (second.Visit.Now, second.Visit.X - first.Visit.X));
        party.Until(() => ShuttleDrop.Active, 5);
        // One drop carries both and is kept under the first seat; a drop for seat 1 would mean a
        // second pod.
        Assert.Equal((true, null), (ShuttleDrop.I.Carries, ShuttleDrop.Of(seat: 1)));
        party.Seconds(1);
        // The first view has to keep the pod in its middle, give or take 2 pixels.
        Assert.Equal(ShuttleDrop.I.PodAt.X, party.World.views[0].camX, 2f);
        party.Until(() => Astronaut.Out && Astronaut.Second.IsOut, 60);
    }

    /// <summary>
    /// Asserts that nothing hides the astronaut, not even the door of a room in which his partner is, and that his helmet has the
    /// colour that his player has just chosen.
    /// </summary>
    static void AssertSeen(WindowParty window, Visitor who)
    {
        var seat = Seat.All[who.Visit.SeatNo];
        // Changes the colour while he is already on the deck, so a helmet painted only on arrival
        // would fail the next check.
        seat.Glass += 3;
        window.Party.Seconds(1);
        var astronaut = who.Visit.Object.Find("platform_astro").Get<SpriteRenderer>();
        Assert.Contains(astronaut.Sprite, GlassPaint.Helmet("astro_idle", seat.Glass));
        // Two pictures of the unchanged view, then one without the astronaut. The second of the
        // equal pictures lets the comparison leave out what differs without him, such as moving
        // scenery.
        Photo twin = window.Take(), with = window.Take();
        var own = with.Changes(window.Take(() => astronaut.Enabled = false), twin);
        // The last picture was taken with him switched off, and the test goes on with him
        // afterwards.
        astronaut.Enabled = true;
        Assert.True(own.Pixels.Count(static pixel => pixel.R == 255) > 200, own.Keep("astronaut at the door"));
    }

    /// <summary>
    /// The dark around the room fades in the view of whoever was alone in it. His partner, who is elsewhere, sees nothing of it.
    /// </summary>
    static void LeaveCryo(Party party, Visitor who, bool alone)
    {
        who.Use(At(DomeLounge.Cryo.DoorX), State.DomeOut);
        // The check sits inside the condition, so it is made again and again while he walks out,
        // not only once at the end. When the dark isn't shown, there is nothing to check.
        party.Until(() =>
        {
            if (alone && Shown("secret_hab_in_dark") is { } dark) Assert.True(World.IsViewOnlyLayer(dark.Object.Layer));
            return who.Visit.Now == State.Free;
        }, 5);
    }

    [Fact]
    public void TwoShareTheBenchAndTheBrinkAndThePodWaitsForBoth()
    {
        // Achievements count only in a window.
        using var window = new WindowParty(["--seed=5", "--peace", "--saving", "--coop"]);
        var party = window.Party;
        var (first, second) = WakeBoth(party, visited: true);
        // The limit is long because the two dress one after the other.
        first.Await(State.Dome, 40);
        // The second goes first, so the first is alone in the cryo room when his turn comes. The
        // same order then decides who gets which seat.
        foreach (var who in (Visitor[])[second, first])
        {
            LeaveCryo(party, who, alone: who == first);
            AssertSeen(window, who);
            // Outside the rooms one hears the pollen ribbons below the deck.
            Assert.Contains(Tarnwel.Engine.Audio.Sounding, s => s.Clip.Name == "blight_ambience" && s.Volume > 0.2f);
            who.Use(At(DomeLounge.Dome.DoorX), State.Dome);
            // Must hold in both rounds: in the second one the partner is already seated, but the
            // achievement needs both on the bench.
            Assert.False(Achievements.Has("bench_two"));
            who.Use(At(DomeLounge.Dome.BenchX), State.Seated);
        }
        // The bench's two seats.
        Assert.Equal((true, At(369), At(361)), (Achievements.Has("bench_two"), second.Visit.X, first.Visit.X));
        foreach (var who in (Visitor[])[second, first])
        {
            who.Press(Command.Up);
            who.Await(State.Dome);
            who.Use(At(DomeLounge.Dome.DoorX), State.Free);
            // When the second leaves, the first is still inside and the room stays open to view.
            // It closes when he has left, too.
            Assert.Equal(who == second, Shown("secret_dome_in") != null);
            who.Lean(side: -1);
            party.Seconds(10);
        }
        // At the deck's end whoever comes later, here the first player, stands behind the other.
        Assert.Equal((true, At(37), At(47)), (Achievements.Has("brink"), second.Visit.X, first.Visit.X));

        first.BoardPod();
        first.Press(Command.Down);
        party.Seconds(1);
        // One player's key is not enough: after a second the pod is still at the top, and a notice
        // tells him that it waits for the other.
        Assert.Equal((true, true), (first.Visit.Bay.AtTop, Shown("shuttle_wait_you") != null));
        second.BoardPod();
        second.Press(Command.Down);
        second.Hold(Command.Action);
        party.Until(() => ShuttleDrop.Active, 30);
        // Taken as soon as the drop begins. A view that had been reset to the ground or left
        // behind would be far more than 300 pixels from the cruising height.
        float eye = window.World.ViewCamera(0).Object.Position.Y;
        Assert.True(Math.Abs(eye - RocketFlight.CRUISE_Y) < 300, $"the pod leaves the platform, and the view is at {eye}");
        party.Until(() => Astronaut.Out && Astronaut.Second.IsOut, 60);
        Assert.Null(OrbitalPlatform.Shared);
    }

    [Fact]
    public void WhoWakesWhileHisPartnersPodLeavesStaysOnThePlatform()
    {
        using var party = Start("--coop");
        party.Frames(10);
        var (w, first) = (party.World, new Visitor(party));
        RocketFlight.ResumeDeck(seat: 0, x: float.NaN);
        w.PlatformVisited = true;
        first.BoardPod();
        first.Press(Command.Down);
        first.Await(State.Prep);
        // Begun only when the first is in Prep, too late for the second to share his pod.
        Respawn.Begin(w, seat: 1, direct: false);
        party.Until(() => ShuttleDrop.Active, 20);
        float deck = OrbitalPlatform.Shared.DeckY;
        // Tested throughout the drop, not just after it: the second's height may never follow the
        // falling pod. With the deck at 5000 he has to stay between 4950 and 5150.
        party.Until(() =>
        {
            Assert.InRange(w.LiftOf(seat: 1), deck - 50, deck + 150);
            return !ShuttleDrop.Active;
        }, 60);
        Assert.Equal(State.Dome, Of(seat: 1).Now);
    }

    /// <summary>Either player may be the one who is up there when the other dies on foot, and no spare body is left.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoeverIsOnThePlatformStaysThereWhenHisPartnerComesDownWithoutABody(int visitor)
    {
        using var party = Start("--coop");
        party.Frames(10);
        party.World.PlatformVisited = true;
        RocketFlight.ResumeDeck(visitor, x: float.NaN);
        // The other seat: 1 - 0 = 1 and 1 - 1 = 0. A direct respawn brings him down without a stay
        // on the platform.
        Respawn.Begin(party.World, seat: 1 - visitor, direct: true);
        // The start is awaited first; otherwise the next line would be satisfied before the drop
        // has begun.
        party.Until(() => ShuttleDrop.Active, 5);
        party.Until(() => !ShuttleDrop.Active, 60);
        // If the visit had ended with the partner's landing, Of would give null and the assertion
        // would fail instead of throwing.
        Assert.Equal(State.Free, Of(visitor)?.Now);
    }

    /// <summary>The first one has flown alone, as his partner was out of his walker then.</summary>
    [Fact]
    public void TheGroundWaitsForWhoDiesThereWhileHisPartnerIsUpByRocketAndTheRocketStaysInHisViewUntilItFliesHome()
    {
        using var party = Start("--coop");
        party.Seconds(3);
        var (w, first, partner) = (party.World, new Visitor(party), Seat.Second.Hero);
        // Out of his walker he is left behind when the first one flies. He boards again
        // afterwards, so one player is up and one on the ground.
        partner.Vacate();
        RocketFlight.Platform();
        partner.Board(x: 400, face: 1);
        first.ClimbDown();
        first.BoardPod();
        first.Press(Command.Down);
        first.Await(State.Prep);
        // While somebody still plays on the ground, its time runs. It is held once both are up,
        // and runs again as soon as the drop begins.
        Assert.False(World.TimeHeld);
        Respawn.Begin(w, seat: 1, direct: false);
        party.Until(() => SeatOn(1), 5);
        Assert.True(World.TimeHeld);
        party.Until(() => ShuttleDrop.Active, 30);
        Assert.Equal((false, true), (World.TimeHeld, RocketFlight.Of(seat: 1).Body.Root.Active));
        w.RocketApproved = true;
        party.Until(() => RocketLanding.HomeActive, 60);
        // Both have to be false: the rocket on the platform is hidden and the station has let go
        // of it, as it is now flying home.
        Assert.False(RocketFlight.Of(seat: 1).Body.Root.Active || OrbitalPlatform.Shared.Station.Holding);
    }

    /// <param name="partnerDies">whether the first player wakes in a pod, too, while the second one goes down the shaft</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OneWhoWakesAloneGoesStraightDown(bool partnerDies)
    {
        using var party = Start("--coop");
        party.Frames(10);
        party.World.PlatformVisited = true;
        Respawn.Begin(party.World, seat: 1, direct: false);
        var second = new Visitor(party, seat: 1);
        second.Await(State.Dome);
        second.Use(At(DomeLounge.Cryo.DoorX), State.Free);
        second.BoardPod();
        second.Press(Command.Down);
        // Begun after the pod was sent down, so the second must reach Prep in the same six seconds
        // whether or not a partner wakes above him.
        if (partnerDies) Respawn.Begin(party.World, seat: 0, direct: false);
        second.Await(State.Prep, 6);
        Assert.Equal(partnerDies, SeatOn(0));
        party.Until(() => Astronaut.Second.IsOut, 70);
    }

    /// <summary>He has gone down alone, and his partner has woken up there meanwhile.</summary>
    /// <param name="moment">what the one who leaves does then; null: his pod falls away</param>
    [Theory]
    [InlineData(State.PodDown)]
    [InlineData(State.Prep)]
    [InlineData(null)]
    public void WhoeverLeavesTheGameInThePodLeavesHisPartnerAWayDown(State? moment)
    {
        using var party = Start("--coop");
        party.Frames(10);
        party.World.PlatformVisited = true;
        Respawn.Begin(party.World, seat: 1, direct: false);
        Visitor first = new(party), second = new(party, seat: 1);
        second.Await(State.Dome);
        second.Use(At(DomeLounge.Cryo.DoorX), State.Free);
        second.BoardPod();
        second.Press(Command.Down);
        Respawn.Begin(party.World, seat: 0, direct: false);
        party.Until(() => SeatOn(0), 3);
        // The moment for null: the second one's flight has reached the stage in which the pod
        // falls, for which his visit has no state in this test.
        bool Falls() => RocketFlight.Of(seat: 1).Now == RocketFlight.Stage.Shuttle;
        party.Until(() => moment is { } state ? second.Visit.Now == state : Falls(), 30);
        party.World.LeaveSecond();
        first.Await(State.Dome);
        first.Use(At(DomeLounge.Cryo.DoorX), State.Free);
        // The pod had gone down with the one who left. It must be back at the top by itself before
        // the first can board it.
        party.Until(() => first.Visit.Bay.AtTop, 15);
        first.BoardPod();
        first.Launch();
        party.Until(() => Astronaut.Out, 70);
    }

    /// <summary>One who stands in the cryo room sees his partner's next body asleep until its pod stirs.</summary>
    [Fact]
    public void APodIsNotEmptyBeforeItsSleeperHasWoken()
    {
        using var party = Start("--coop");
        party.Frames(10);
        party.World.PlatformVisited = true;
        for (int seat = 0; seat < 2; seat++)
        {
            party.World.SpareBodies--;
            Respawn.Begin(party.World, seat, direct: false);
            // Watched from the start of the respawn until the sleeper is in the dome. In the
            // second round the first player is already up there and can see the other's pod.
            party.Until(() =>
            {
                // Frame 16 is the empty pod.
                if (Shown("cryo_pod" + seat) is { } pod) Assert.NotEqual("cryo_pod_16", pod.Sprite.Name);
                return Of(seat)?.Now == State.Dome;
            }, 30);
        }
    }

    [Fact]
    public void ASealedRocketIsShakenUntilItsRiderLandsOnHisJet()
    {
        using var party = Start("--platform");
        var me = new Visitor(party);
        me.Await(State.Opening);
        // As if the rocket carried blight.
        me.Visit.Sealed = true;
        me.Await(State.Thrown, 4);
        var platform = OrbitalPlatform.Shared;
        // Each check takes the drop since the check before. The first value is meaningless, as
        // lastY starts at 0, but only the last one, at the touch of the deck, is used.
        float lastY = 0, fall = 0;
        party.Until(() =>
        {
            (fall, lastY) = (lastY - me.Visit.y, me.Visit.y);
            return me.Visit.OnDeck;
        }, 5);
        // Times 60 frames this is the speed of landing in pixels per second: 0.1 pixels in the
        // last frame make 6. A negative value would mean that he was still rising.
        Assert.InRange(fall * 60, 0, 10.1f);
        Assert.InRange(platform.PadX - me.Visit.X, 70, 110);
        party.Until(() => me.Visit.SealedDone && platform.Station.Holding, 3);
    }

    [Fact]
    public void TheStationScansARocketAndCanSwingItOffThePad()
    {
        using var party = Start("--platform");
        new Visitor(party).Await(State.Opening);
        var (platform, body) = (OrbitalPlatform.Shared, RocketFlight.I.Body);
        var station = platform.Station;
        station.Scan(body, dirt: null);
        // The scan has to end between 3.9 and 4.5 seconds. Without dirt its result is not sick,
        // and 6 seconds after the start its picture is gone.
        party.Seconds(3.9f);
        Assert.False(station.Scanned);
        party.Seconds(0.6f);
        Assert.Equal((true, false), (station.Scanned, station.Sick));
        Assert.Contains(Shown("pad_scan").Sprite.Texture.Pixels.ToArray(), pixel => pixel is { R: 64, G: 232, A: > 0 });
        party.Seconds(1.5f);
        Assert.Null(Shown("pad_scan"));

        station.Eject(body);
        party.Seconds(2.45f);
        // Compared exactly, so the arm must be at rest here, 220 pixels right of the pad and 16
        // above it. Within the next 0.7 seconds the rocket is let go and moves over 60 pixels
        // further.
        Assert.Equal((platform.PadX + 220, platform.PadTop + 16), (body.X, body.Y));
        party.Seconds(0.7f);
        Assert.True(body.X > platform.PadX + 280);
    }

    [Theory]
    [InlineData(77)]
    [InlineData(5)]
    public void TheScreenTakesItsTimeWhateverItsSheetHolds(int frames)
    {
        using var party = Start();
        party.Frames();
        var screen = party.World.OrbitRoot.AddSprite("screen");
        // Cuts the sheet short in the second case. The frames for the progress are then missing,
        // so the screen stays hidden while the timing remains the same.
        var loader = new ShuttleLoader(screen, voice: null, Tex.Frames("shuttle_loader")[..frames]);
        GameConfig.I.space.loaderTime = 3;
        loader.Start(from: 0);
        loader.Target = 0.5f;
        // Ten seconds are far more than the whole run takes, so it is the target that stops it, at
        // (23 + 62) / 2 = 42.5.
        loader.Tick(10);
        // Frames 23 to 62 show progress, so at half of it the screen waits in their middle.
        Assert.Equal((42.5f, frames == 77), (loader.At, screen.Enabled));
        loader.Target = 1;
        // 77 frames in 3 seconds are about 25.7 a second, so the remaining 34.5 take some 1.34
        // seconds: not done after 1.3, but done after 1.4.
        loader.Tick(1.3f);
        Assert.False(loader.Done);
        loader.Tick(0.1f);
        Assert.Equal((true, false), (loader.Done, screen.Enabled));
    }

    [Fact]
    public void TheEnginesSlideOutOfBothEndsAndBurnOnlyWhenAsked()
    {
        using var party = Start("--platform");
        new Visitor(party).Await(State.Opening);
        var engines = OrbitalPlatform.Shared.Engines;
        Assert.Null(Shown("platform_engine0"));
        (engines.Out, engines.Power[1]) = (true, 1);
        party.Until(() => engines.Ready, 1.5f);
        // An engine's middle is 81 pixels from its outlet, which ends up 8 pixels outside a deck of 1241.
        Assert.Equal((At(-8 + 81), At(1249 - 81)), (Shown("platform_engine0").Object.Position.X,
            Shown("platform_engine1").Object.Position.X));
        // Only the right engine has a flame, which points to the right.
        Assert.Equal(1, Assert.Single(OrbitalPlatform.Shared.Object.GetAll<DroneJet>()).Turn);
    }

    [Fact]
    public void ASickRocketIsThrownOffEvenIfTheSecondPlayerLeavesWhileHeIsStillInIt()
    {
        using var party = new Party("--seed=3", "--peace", "--liftoff", "--coop");
        // The first has been thrown out while the second is still aboard. His leaving now must not
        // stop the station from getting rid of the rocket.
        new Visitor(party).Await(State.Thrown, 120);
        Assert.Equal(State.Aboard, PlatformVisit.Of(seat: 1).Now);
        party.World.LeaveSecond();
        party.Until(() => OrbitalPlatform.Shared is { Station.Gone: true }, 60);
    }
}

/*
 * Runs whole games to check which body each player controls as he moves between walker, titan,
 * colossus, his own feet and orbit. A test starts a Party through Begin with launch keys, acts
 * through TitanRide or on Titan.Swap, and lets time pass with Until, Seconds or Frames. Many end
 * in AssertSteers, which proves control by moving the body rather than by reading a flag. The
 * machines are reached through statics such as TitanField.I, so one party must be disposed before
 * the next begins. The save tests do just that: the first party writes the file, and a second one
 * loads it through the same SaveKey.
 */
using Game.Tests.Creatures;
using Tarnwel;

namespace Game.Tests.Machines;

/// <summary>Into the titan and out again: from a walker, on foot, as the second player, and across a save.</summary>
public class TitanBoardingTests
{
    /// <summary>
    /// Looked up anew on each use, so after a reload it means the second party's titan. Some launch
    /// keys bring no titan, which is why NobodyCrossesAStrait asks Lives() before it goes on.
    /// </summary>
    static TitanField Titan => TitanField.I;
    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "titan.json");

    /// <summary>
    /// The seed comes first, so runs repeat unless a test's own keys change that. The five frames
    /// let the world start before a test touches it. The caller owns the party and has to dispose
    /// it.
    /// </summary>
    static Party Begin(params string[] keys)
    {
        var party = new Party(["--seed=5", "--peace", .. keys]);
        party.Frames(5);
        return party;
    }

    /// <summary>Asserts that the seat's player has this body now, and that his controls move it.</summary>
    static void AssertSteers(Party party, PlayerBody body, int seat = 0)
    {
        // Identity is checked before movement: a body could move for some other reason and still
        // not be the one that the world assigns to this seat.
        Assert.Same(body, party.World.PlayerOf(seat));
        float from = body.X;
        // The walk goes to the right and the difference is signed, so a body that stands still,
        // drifts left or is blocked on the right fails. The gain of up to 400 pixels matters to
        // callers that check a position afterwards.
        new TitanRide(party, seat).Walk(1, 1.5f);
        Assert.InRange(body.X - from, 20, 400);
    }

    /// <summary>
    /// Makes the round trip with three kinds of walker and with the titan facing either way.
    /// WatchPilot follows the drawn pilot in both directions, and AssertSteers shows after each
    /// that control has changed hands.
    /// </summary>
    [Theory]
    [InlineData("legs", 1)]
    [InlineData("spider", -1)]
    [InlineData("tracks", 1)]
    public void ThePilotCrossesOverWithoutAJumpAndBack(string kind, int face)
    {
        using var party = Begin("--titan", "--walker=" + kind);
        var (ride, hero) = (new TitanRide(party), party.World.hero);
        Titan.Resume(Titan.X, face, pilot: false, hp: float.NaN);
        ride.BeginBoarding();
        WatchPilot(party, () => TitanField.SeatIn(0));
        Assert.Equal(GameConfig.I.camera.titanZoom, party.World.ExtraZoomOut, 0.001f);
        AssertSteers(party, Titan.PilotBody);

        ride.BeginLeaving();
        // The assertion sits inside the awaited condition, so it is tested throughout the scene; a
        // cabin that lingers for a moment would be gone again by the end.
        WatchPilot(party, () =>
        {
            // Once the walker shows its own picture again, lid and pilot must be gone. Only the ladder of "legs" still goes in.
            bool showsItself = Titan.Swap.InPlay && !Titan.Swap.HeroBoard.Enabled;
            bool cabinShown = Titan.Swap.CabinPictures.GetAll<SpriteRenderer>().Any(part => part.Enabled);
            Assert.False(showsItself && kind != "legs" && cabinShown);
            return !TitanField.Busy;
        });
        // The zoom is back at 1, the walker is visible, and it looks the opposite way to the
        // titan: with TitanFace 1 its Facing must be -1.
        Assert.Equal((1, -Titan.TitanFace, true), (party.World.ExtraZoomOut, hero.Facing, hero.Picture.Enabled));
        AssertSteers(party, hero);
    }

    /// <summary>A titan that looks out of the map has no room for the walker in front of it, and so turns round.</summary>
    [Fact]
    public void AtTheEndOfTheMapNoWalkerIsLedBeyondIt()
    {
        using var party = Begin("--titan");
        var hero = party.World.hero;
        // HoldX limits a position to the map, so a huge number on the boss's side yields the last
        // place allowed there.
        float end = party.World.HoldX(World.BossSide * float.MaxValue);
        Titan.Resume(end, World.BossSide, pilot: false, hp: float.NaN);
        // The walker starts 300 pixels inwards from the titan, which looks outwards, so the place
        // in front of the titan would lie beyond the edge.
        hero.X = end - 300 * World.BossSide;
        new TitanRide(party).BeginBoarding();
        party.Until(() =>
        {
            // HoldX returns a place within the map unchanged, so equality means that the walker is
            // inside. It is tested during the whole approach, not just on arrival.
            Assert.Equal(hero.X, party.World.HoldX(hero.X));
            return TitanField.SeatIn(0);
        }, 45);
    }

    [Fact]
    public void TheDarkEyeOfAnEmptyTitanHopsWithIt()
    {
        using var party = Begin("--titan");
        // Single throws unless there is exactly one such layer, so a renamed or doubled eye fails
        // here and not in a later comparison.
        var eye = Scenes.All<SpriteRenderer>().Single(layer => layer.Object.Name == "eye_off");
        float above = eye.Object.Position.Y - Titan.Body.Position.Y;
        Titan.Kick(Titan.X, hop: 18, time: 0.6f, dx: 0);
        // Half of the hop's 0.6 seconds, when the titan is well off the ground.
        party.Seconds(0.3f);
        GroundJolt.RaiseAll();
        // Without proof that the body is in the air, the comparison below would also pass for a
        // titan that never hopped.
        Assert.True(eye.Enabled && Titan.Body.Position.Y > 10);
        Assert.Equal(above, eye.Object.Position.Y - Titan.Body.Position.Y, 0.01f);
        GroundJolt.LowerAll();
    }

    [Fact]
    public void ChoosingARobotBesideTheTitanDoesNotLeadHimIn()
    {
        using var party = Begin("--titan", "--coop");
        var (ride, w) = (new TitanRide(party), party.World);
        // He has to stand where the up key would start the boarding, or the test would prove
        // nothing about the open shop.
        ride.Walk(Maths.Side(Titan.X - w.hero.X), () => Titan.Swap.NearOf(w.hero));
        w.Shop.Open(seat: 0);
        ride.PressUp();
        // CanSwap is still true, so place and titan would allow the change. That Playing is false
        // must then come from the shop, which has the key press to itself.
        Assert.Equal((true, false), (Titan.Swap.CanSwap, Titan.Swap.Playing));
        w.Shop.Cancel();
    }

    [Fact]
    public void ADeveloperWhoIsTiredOfTheSceneSitsInAVisibleTitan()
    {
        using var party = Begin("--titan");
        new TitanRide(party).BeginBoarding();
        // Leaves the scene partly played, so the cheat has to break it off and not merely seat a
        // pilot in an idle titan.
        party.Seconds(10);
        CheatDeck.BoardTitan();
        Assert.Equal((true, -1), (Titan.Rig.Shown, Titan.Swap.BoardFrame));
        AssertSteers(party, Titan.PilotBody);
    }

    [Fact]
    public void ADeveloperTakesTheTitanFromHisPartner()
    {
        using var party = Begin("--titan", "--coop");
        // The second player's walker isn't there from the first frame.
        party.Until(() => Seat.Second.Hero.Lives(), 5);
        Titan.SeatPilot(1);
        party.Frames();
        CheatDeck.BoardTitan();
        AssertSteers(party, Titan.PilotBody);
        // The partner must not only lose the titan but get his own walker back under his keys.
        AssertSteers(party, Seat.Second.Hero, seat: 1);
    }

    /// <summary>Otherwise his keys would steer the titan as well as him after his return.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]     // he is still climbing in
    public void ADeveloperWhoFliesToThePlatformLeavesTheTitan(bool aboard)
    {
        using var party = Begin("--titan");
        if (aboard) CheatDeck.BoardTitan();
        else new TitanRide(party).BeginBoarding();
        party.Seconds(5);
        // Makes sure that the two cases differ: either he sits in the titan and no scene runs, or
        // the scene runs and the seat is still empty.
        Assert.Equal((aboard, !aboard), (TitanField.SeatIn(0), Titan.Swap.InPlay));
        RocketFlight.Platform();
        party.Seconds(20);
        Assert.Equal((true, false), (World.InOrbit(seat: 0), TitanField.SeatIn(0)));
    }

    /// <summary>
    /// Waits for done and meanwhile collects the places where the pilot is drawn. Afterwards it
    /// checks the highest point and the longest step between neighbouring places. If he were never
    /// drawn, Max would throw on the empty list, so an invisible pilot fails too.
    /// </summary>
    static void WatchPilot(Party party, Func<bool> done)
    {
        var pilot = Titan.Object.Find("astro").Get<SpriteRenderer>();
        List<Vector2> way = [];
        bool pushed = false;
        party.Until(() =>
        {
            // A boss's blow pushes the titan while he is on his way.
            if (Titan.Swap.InPlay && !pushed) Titan.Shove(20);
            // Stays true once set, so the titan is shoved once per call, however long the scene
            // goes on.
            pushed |= Titan.Swap.InPlay;
            // Hidden moments are left out, but the places before and after them become neighbours
            // in the list. A pilot who vanishes and reappears elsewhere therefore counts as a
            // jump.
            if (pilot.Enabled && pilot.Sprite.Lives()) way.Add(pilot.Object.Position);
            return done();
        }, 45);
        // Height of the kneeling titan's canopy.
        Assert.InRange(way.Max(static at => at.Y), 70, 80);
        // Pairs each place with the next: heights 70, 73 and 77 at the same x give steps of 3 and
        // 4, so the longest is 4 and passes. A step of 6 would fail, and so would a pilot who
        // hardly moves.
        Assert.InRange(way.Zip(way.Skip(1), Vector2.Distance).Max(), 1, 5);
    }

    [Fact]
    public void AWalkerDoesNotBreakWhileItsPilotClimbsIn()
    {
        using var party = Begin("--intitan");
        party.Until(() => TitanField.SeatIn(0), 20);
        new TitanRide(party).BeginLeaving();
        party.Until(() => Titan.Swap.InPlay, 20);
        var hero = party.World.hero;
        // With no energy left even the lightest blow would break the walker, so a refused hit can
        // only be due to the scene.
        hero.Energy = 0;
        Assert.False(hero.HitByEnemy(grams: 1));
        party.Until(() => !TitanField.Busy, 40);
        AssertSteers(party, hero);
        // The same blow counts again once the scene is over; the protection must not outlast it.
        Assert.True(hero.HitByEnemy(grams: 1));
    }

    /// <param name="seconds">from the blow that breaks the walker to the titan's end</param>
    [Theory]
    [InlineData(0.5f)]      // the walker falls apart
    [InlineData(9)]         // the base rebuilds it
    public void WhoLosesTheTitanAfterHisWalkerFindsAWholeOne(float seconds)
    {
        using var party = Begin("--intitan");
        party.Until(() => TitanField.SeatIn(0), 20);
        var hero = party.World.hero;
        hero.Energy = 0;
        Assert.True(hero.HitByEnemy(grams: 1));
        party.Seconds(seconds);
        // Takes exactly the hit points that are left, so the titan dies at once whatever it had.
        Titan.Hit(Titan.Hp);
        party.Until(() => Astronaut.Out && ParkedWalker.I.Sprite.Enabled, 40);
        // Both cases must end alike, with a whole walker at its starting energy, whether the base
        // had time to rebuild it or not.
        Assert.Equal((true, GameConfig.I.beam.startEnergy), (hero.IsWhole, hero.Energy));
    }

    [Fact]
    public void WhoLosesTheTitanWhileAShakerHoldsHisWalkerFindsItWhole()
    {
        using var party = Begin("--walls", "--intitan");
        party.Until(() => TitanField.SeatIn(0), 20);
        var hero = party.World.hero;
        Titan.Resume(1600, face: 1, pilot: true, hp: float.NaN);
        party.Seconds(3);
        hero.Energy = 0;
        Titan.Hit(Titan.Hp);
        // It blows up, and its pilot gets out, 6.2 seconds after the last blow.
        party.Seconds(5.6f);
        // Timed to fall between the titan's last blow and the pilot's exit: released after 5.6
        // seconds, the shaker has at most 0.5 to seize the walker, which makes 6.1 and is still
        // before 6.2.
        Dunes.LetOut<Shaker>(party.World, BeastParts.Shaker, hero.X + 10);
        party.Until(() => hero.Grabbed, 0.5f);
        party.Until(() => Astronaut.Out, 40);
        Assert.Equal((true, false), (hero.IsWhole, hero.Grabbed));
    }

    /// <summary>The shaker holds the walker in the air, where its steps mustn't be heard, nor throw up dust.</summary>
    [Fact]
    public void TheWalkerThatTrailsTheTitanStopsWalkingWhileAShakerHoldsIt()
    {
        using var party = Begin("--walls", "--intitan");
        var (ride, hero) = (new TitanRide(party), party.World.hero);
        hero.Energy = hero.MaxEnergy;
        // The walker trails behind and starts later than the titan, so the test waits until it
        // really moves; otherwise a speed of zero would mean nothing.
        ride.Walk(1, () => hero.Vx > 10);
        ride.Walk(1, 1);
        Dunes.LetOut<Shaker>(party.World, BeastParts.Shaker, hero.X + 10);
        party.Until(() => hero.Grabbed, 0.5f);
        // Two frames are allowed for the walker to stop after the grab. From then on its speed
        // must be exactly zero until the shaker lets go.
        for (party.Frames(2); hero.Grabbed; party.Frames()) Assert.Equal(0, hero.Vx);
        party.Until(() => hero.Vx > 10, 2);
    }

    [Fact]
    public void TheEmptyWalkerTrailsTheTitanButStaysBehindTheWall()
    {
        using var party = Begin("--walls", "--intitan");
        var (ride, w, cfg) = (new TitanRide(party), party.World, GameConfig.I.titan);
        // The farthest place to the right at which the empty walker may stand: the outer wall's
        // position, less half the wall and the gap kept from it.
        float shelter = w.OuterWallX(side: 1) - cfg.walkerWallGap - Wall.HALF_W;
        ride.WalkTo(shelter);
        party.Seconds(10);
        Assert.Equal(Titan.X - cfg.walkerFollowGap, w.hero.X, 2f);
        // Now the titan goes 400 pixels past the shelter. Merely keeping its distance would take
        // the walker out through the wall, so it must stop at the shelter instead.
        ride.WalkTo(shelter + 400);
        party.Seconds(10);
        Assert.Equal(shelter, w.hero.X, 2f);
    }

    /// <summary>
    /// Whoever lost a machine on the far bank would never come home. The water begins at 800: the titan keeps 200 pixels from it,
    /// the colossus 120, and a pilot on foot 27.
    /// </summary>
    [Theory]
    [InlineData("--intitan",    600)]
    [InlineData("--incolossus", 680)]
    [InlineData("--astro",      773)]
    public void NobodyCrossesAStrait(string inside, float stopsAt)
    {
        // A strait given as 900:200 reaches 100 to either side of 900, hence the water from 800
        // on.
        using var party = Begin("--biome=islands", "--straits=900:200", inside);
        var ride = new TitanRide(party);
        // Goes on for long enough to reach the limit, so what is compared is the place where the
        // body was stopped and not one on its way.
        ride.Walk(1, 22, boost: true);
        Assert.Equal(stopsAt, party.World.PlayerOf(seat: 0).X, 2f);
        // Only the titan's case has a second half; the colossus and the pilot on foot are done.
        if (!Titan.Lives()) return;

        // There is room for his walker between the titan and the water.
        party.World.hero.X = Titan.X - 40;
        party.Until(() => Titan.Swap.CanSwap, 5);
        ride.PressUp();
        Assert.True(Titan.Swap.Playing);
        party.Until(() => !TitanField.Busy, 60);
        // The walker must end up between the titan's own limit at 600 and the 773 at which a pilot
        // on foot stops, so he can step out without landing in the water.
        Assert.InRange(party.World.hero.X, 600, 773);
    }

    [Fact]
    public void HeClimbsDownWalksAboutAndClimbsUpAgain()
    {
        using var party = Begin("--intitan");
        var ride = new TitanRide(party);
        Assert.True(Titan.Swap.BeginAstroOut());
        party.Until(() => Astronaut.Out, 20);

        // That is where the ladder ends.
        Assert.Equal(Titan.X + 87, Astronaut.I.X, 1f);
        // The pilot is out before the titan has finished its scene, and he can't board again until
        // it is no longer busy.
        party.Until(() => !TitanField.Busy, 15);
        ride.Walk(-1, () => Titan.Swap.AstroCanBoard);
        ride.PressUp();
        party.Until(() => TitanField.SeatIn(0), 25);
        party.Frames(2);
        // Nothing of his walk may be left over: an astronaut, a parked walker or an escape still
        // running would be a second body for the same player.
        Assert.True(!Astronaut.Active && ParkedWalker.I == null && AstroEscape.I == null);
        AssertSteers(party, Titan.PilotBody);
    }

    /// <param name="kneels">Whether the blow comes when he stands at the ladder already, while the titan kneels down.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APilotOnHisWayToTheLadderFollowsATitanThatABossPushes(bool kneels)
    {
        using var party = Begin("--intitan");
        var ride = new TitanRide(party);
        Titan.Swap.BeginAstroOut();
        party.Until(() => Astronaut.Out && !TitanField.Busy, 35);
        ride.Walk(-1, () => Titan.Swap.AstroCanBoard);
        ride.PressUp();
        // AstroWalking ends when he reaches the ladder. Without this wait the shove meets him
        // while he is still walking.
        if (kneels) party.Until(() => !Titan.Swap.AstroWalking, 10);
        Titan.Shove(GameConfig.I.bosses.riftTitanKnock);
        while (!Astronaut.I.IsHidden)
        {
            float was = Astronaut.I.X;
            party.Frames();
            // He has to walk after the titan: a move of more than 15 pixels in one frame means
            // that he was set down at the ladder's new place.
            Assert.Equal(was, Astronaut.I.X, 15f);
        }
        // The drawn scene goes on where he stood.
        Assert.Equal(Titan.X + 90, Astronaut.I.X, 1f);
    }

    /// <summary>Otherwise the pilot would stand at its ladder, unable to run, until it blows up.</summary>
    [Fact]
    public void ADyingTitanLetsNobodyIn()
    {
        using var party = Begin("--intitan");
        var ride = new TitanRide(party);
        Titan.Swap.BeginAstroOut();
        party.Until(() => Astronaut.Out && !TitanField.Busy, 35);
        ride.Walk(-1, () => Titan.Swap.AstroCanBoard);
        // The blow comes after he has reached a place from which he could board, so only the
        // titan's dying can turn the key press down.
        Titan.Hit(Titan.Hp);
        ride.PressUp();
        Assert.False(TitanField.Busy);
    }

    [Fact]
    public void TheSecondPlayerDrivesItAndGivesItBackWhenHeLeaves()
    {
        using var party = Begin("--titan", "--coop");
        new TitanRide(party, seat: 1).Board();
        party.Frames();
        // The zoom belongs to the second player's view alone; the world's own stays at 1, or the
        // first player's picture would shrink as well.
        Assert.Equal((1, GameConfig.I.camera.titanZoom), (party.World.ExtraZoomOut, party.World.views[1].ownZoom));
        AssertSteers(party, Titan.PilotBody, seat: 1);
        AssertSteers(party, party.World.hero);

        party.World.LeaveSecond();
        party.Frames(2);
        Assert.False(TitanField.Busy);
        // The first player boards at once, which shows that the seat is really free and not just
        // that no scene is running.
        new TitanRide(party).Board();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void TheEmptyTitanInvitesWhoeverComes(int seat)
    {
        using var party = Begin("--titan", "--coop");
        party.Seconds(6);
        Protagonist guest = Seat.All[seat].Hero, other = Seat.All[1 - seat].Hero;
        (guest.X, other.X) = (Titan.X - 900, Titan.X);
        // One player at a time is near, the other 900 pixels away. First the other one stands at
        // the titan and the guest to its left, then the guest stands there. Over both seats, each
        // player is tried in each role.
        party.Frames(2);
        Assert.True(Titan.Invites);
        (guest.X, other.X) = (Titan.X, Titan.X + 900);
        party.Frames(2);
        Assert.True(Titan.Invites);
    }

    [Fact]
    public void TheFirstPilotOnFootGetsInAgainAfterHisPartnerHasDrivenIt()
    {
        using var party = Begin("--titan", "--coop");
        var (mine, other) = (new TitanRide(party), new TitanRide(party, seat: 1));
        mine.Board();
        Assert.True(Titan.Swap.BeginAstroOut());
        party.Until(() => Astronaut.Out && !TitanField.Busy, 30);
        other.Board();
        other.Leave();
        // The partner may have left the titan on either side of the pilot, so the direction is
        // worked out from where both are now.
        mine.Walk(Maths.Side(Titan.X - Astronaut.I.X), () => Titan.Swap.AstroCanBoard);
        mine.PressUp();
        party.Until(() => TitanField.SeatIn(0), 25);
        AssertSteers(party, Titan.PilotBody);
    }

    [Theory]
    [InlineData("boarding", false)]
    [InlineData("riding", true)]
    [InlineData("calling", true)]       // he waits in the titan until his walker has come
    [InlineData("leaving", false)]
    public void ASavedTitanComesBackWithItsPilotInOneMachineOrTheOther(string moment, bool aboard)
    {
        (float, int, float) saved;
        using (var party = Begin(moment == "boarding" ? "--titan" : "--intitan", SaveKey))
        {
            var ride = new TitanRide(party);
            // Leaves the titan damaged, so that a load which simply gave it full strength would be
            // noticed.
            Titan.Hit(35);
            if (moment == "boarding") ride.BeginBoarding();
            else if (moment == "riding") ride.Walk(-1, 2);
            else ride.BeginLeaving();
            // Boarding and leaving are saved 15 seconds in, with the scene running. Calling is
            // saved at once, before the walker has arrived, and so still counts as aboard.
            if (!aboard) party.Seconds(15);
            Assert.Equal(!aboard, Titan.Swap.InPlay);
            // The position is compared exactly after loading, and therefore rounded here to what
            // the file is expected to hold.
            saved = (Maths.Round(Titan.X), Titan.TitanFace, Titan.Hp);
            Assert.True(party.World.WriteSave());
        }
        using var next = Begin(SaveKey);
        Assert.Equal(saved, (Titan.X, Titan.TitanFace, Titan.Hp));
        // A scene cut short by the save isn't resumed: the pilot comes back in his walker, even if
        // he was on his way into the titan.
        AssertSteers(next, aboard ? Titan.PilotBody : next.World.hero);
    }

    /// <summary>Otherwise the developer's keys would go on moving the pilot, or the machine, where the party had him.</summary>
    [Theory]
    [InlineData("on foot",         "--intitan",      "titan")]
    [InlineData("on foot",         "--incolossus",   "colossus")]
    [InlineData("on foot",         "--warlord=boss", "titan")]
    [InlineData("on foot",         "--at=600",       "walker")]
    [InlineData("in the titan",    "--incolossus",   "colossus")]
    [InlineData("in the titan",    "--warlord=boss", "titan")]
    [InlineData("in the titan",    "--at=600",       "walker")]
    [InlineData("in the colossus", "--intitan",      "titan")]
    [InlineData("in the colossus", "--at=600",       "walker")]
    public void ALaunchKeyMovesASavedPilotFromWhereHeWas(string saved, string key, string steers)
    {
        using (var party = Begin(SaveKey, saved == "in the colossus" ? "--incolossus" : "--titan"))
        {
            if (saved == "on foot") AstroEscape.ExitWalker(party.World);
            if (saved == "in the titan") Titan.SeatPilot(0);
            // Only a pilot on foot needs time to get out; in the other cases the condition is true
            // at once.
            party.Until(() => saved != "on foot" || Astronaut.Out, 10);
            Assert.True(party.World.WriteSave());
        }
        using var next = Begin(SaveKey, key);
        Assert.Equal((steers == "titan", steers == "colossus", false), (TitanField.SeatIn(0), ColossusField.SeatIn(0), Astronaut.Active));
        // The saved titan and the one that the launch key asks for must not both be there.
        Assert.InRange(Scenes.All<TitanField>().Length, 0, 1);
        AssertSteers(next, steers switch { "titan" => Titan.PilotBody, "colossus" => ColossusField.I.body, _ => next.World.hero });
        // He starts at 600, and AssertSteers has just walked him up to 400 pixels to the right,
        // which gives 1000 as the upper end.
        if (steers == "walker") Assert.InRange(next.World.hero.X, 600, 1000);
    }

    /// <summary>Otherwise his keys would steer the machine as well as him after his return.</summary>
    [Theory]
    [InlineData("--intitan")]
    [InlineData("--incolossus")]
    public void ALaunchKeyPutsNobodyFromOrbitIntoAMachine(string inside)
    {
        using (var party = Begin(SaveKey))
        {
            RocketFlight.Platform();
            party.Until(() => PlatformVisit.SeatOn(0), 60);
            party.Seconds(5);
            Assert.True(party.World.WriteSave());
        }
        using var next = Begin(SaveKey, inside);
        next.Seconds(5);
        Assert.Equal((true, false, false), (World.InOrbit(seat: 0), TitanField.SeatIn(0), ColossusField.SeatIn(0)));
    }

    [Theory]
    [InlineData("on foot")]
    [InlineData("in the titan")]
    public void ALaunchKeyBringsTheSecondPlayerAlongFromWhereHeWas(string saved)
    {
        using (var party = Begin(SaveKey, "--coop", "--titan"))
        {
            if (saved == "in the titan") Titan.SeatPilot(1);
            else AstroEscape.ResumeAt(party.World, walkerX: 340, walkerFace: 1, astroX: 360, seat: 1, hangar: false);
            party.Seconds(1);
            Assert.True(World.I.WriteSave());
        }
        using var next = Begin(SaveKey, "--coop", "--at=1000");
        // The launch key places the first player at 1000 and his partner 60 pixels to the left,
        // not at the 340 or 360 from the save.
        Assert.Equal(940, Seat.Second.Hero.X, 5f);
        AssertSteers(next, Seat.Second.Hero, seat: 1);
    }

    /// <summary>The base rebuilds the walker while its pilot is in the titan, whose keys mustn't move the walker, too.</summary>
    [Fact]
    public void AnEmptyWalkerThatWasSavedAsItBrokeStaysEmpty()
    {
        using (var party = Begin("--intitan", SaveKey))
        {
            party.World.hero.DebugHit();
            party.Seconds(1);
            Assert.True(party.World.WriteSave());
        }
        using var next = Begin(SaveKey);
        // The break must survive loading; otherwise the wait below would end at once and no
        // rebuilding would be tested.
        Assert.False(next.World.hero.IsWhole);
        next.Until(() => next.World.hero.IsWhole, 120);
        AssertSteers(next, Titan.PilotBody);
        // The rebuilt walker stays held, since its player's keys belong to the titan for now.
        Assert.True(next.World.hero.Held);
    }

    [Theory]
    [InlineData("walking up")]
    [InlineData("being called")]
    public void AWalkerThatBreaksOnItsWayToTheSpotHoldsNobodyUp(string moment)
    {
        using var party = Begin(moment == "walking up" ? "--titan" : "--intitan");
        if (moment == "walking up") new TitanRide(party).BeginBoarding();
        else new TitanRide(party).BeginLeaving();
        // Breaks the walker right after the scene was asked for, while it still has its way to go.
        // The scene must be given up within two frames instead of waiting for it.
        party.World.hero.DebugHit();
        Assert.False(party.World.hero.IsWhole);
        party.Frames(2);
        Assert.False(Titan.Swap.Playing);
    }

    /// <summary>A test stand has no hero: a doll takes the walker's place.</summary>
    [Fact]
    public void ATestStandsDollChangesOverLikeAWalker()
    {
        using var party = Begin();
        var stage = party.World.Stage;
        var rig = new SceneObject("titan", stage).Add<TitanRig>();
        rig.Init(TitanField.ORDER);
        var swap = new TitanSwap(stage, rig, heroAt: 60, lo: -500, hi: 500, TitanField.ORDER);
        // Nothing else drives this swap, so each poll also advances it by a sixtieth of a second,
        // with the given stick and up key.
        void Until(Func<bool> done, float axis = 0, bool up = false) => party.Until(() =>
        {
            swap.Tick(1 / 60f, axis, up, fire: false, targetX: 0, salvo: false);
            return done();
        }, 40);

        Until(() => swap.Playing, up: true);
        Until(() => swap.InTitan);
        // The titan has to walk first, to where there is room for the doll to be set down.
        Until(() => swap.CanSwap, axis: 1);
        Until(() => swap.Playing, up: true);
        Until(() => swap.InHero);
        // The titan has moved since, so the doll's place is measured from where it stands now and
        // not from the 60 at which the doll began.
        Assert.Equal(swap.TitanX + BoardingData.HeroGap, swap.HeroX, 1f);
    }

    [Theory]
    [InlineData(null, 0)]
    [InlineData("не дошёл до Титана", 1)]
    public void TheSelfTestEndsWithItsVerdict(string failure, int code)
    {
        using var party = Begin("--titan", "--swaptest");
        // A held walker can't reach the titan, which forces the self-test to fail with a known
        // message.
        if (failure != null) party.World.hero.Hold(true);
        party.Until(() => App.Ending, 90);
        Assert.Equal(code, App.ExitCode);
        // Assert.Single hands back the only error and fails if there are none or several, so the
        // verdict must be the one thing reported.
        if (failure != null) Assert.Contains(failure, Assert.Single(party.TakeErrors()));
        else Assert.Contains(party.Said, static line => line.Contains("проверка окончена") && line.EndsWith("герой держится: False"));
    }
}

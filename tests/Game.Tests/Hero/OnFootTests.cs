/*
 * Plays out what happens to a pilot on foot: climbing out and in, changing to a spare walker,
 * dying, and coming back after a load. Most tests start a party, put him outside with
 * AstroEscape.ExitWalker or AstroEscape.Begin, run the game until a condition holds, and compare
 * positions, phases and pictures. They read much of this through statics such as Astronaut.I and
 * ParkedWalker.I, so a party is disposed of before the next one starts. The walker has two
 * pictures, the hero's own and that of ParkedWalker.I, and several tests check that just one of
 * them is on.
 */
using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>The pilot out of his walker: out, about, and in again.</summary>
public class OnFootTests
{
    /// <summary>
    /// Looked up at each use and not kept, so that it gives the present pilot even after a death or
    /// in a second drive.
    /// </summary>
    static Astronaut Pilot => Astronaut.I;

    /// <summary>
    /// Feeds the first player's input with Up as both held and newly pressed, runs a frame in which
    /// the game can read it, and then 0.05 seconds more for what the key sets off.
    /// </summary>
    static void PressUp(Drive drive)
    {
        // The command's number is the place of its bit, so a command numbered 3 would give 0b1000.
        // As a constant byte this compiles only for numbers up to 7.
        const byte UP = 1 << (int)GameInput.Command.Up;
        GameInput.First.Fed = new() { Held = UP, Pressed = UP };
        drive.Party.Frames();
        drive.For(0.05f);
    }

    /// <summary>Whether any picture of the pilot is drawn, on foot or in a cabin.</summary>
    static bool PilotSeen() => Scenes.All<SpriteRenderer>().Any(r =>
        r.Enabled && r.Sprite.Lives() && (r.Sprite.Name.StartsWith("astro_") || r.Sprite.Name.Contains("_pilot")));

    /// <param name="seconds">until he stands outside</param>
    /// <param name="forward">pixels from the walker's middle to where he steps off</param>
    [Theory]
    [InlineData("legs",    1, 5.1f,   27)]
    [InlineData("legs",   -1, 5.1f,   27)]
    [InlineData("spider", -1, 5.925f, 41.04f)]
    [InlineData("tracks",  1, 1.35f,  45)]
    public void HeClimbsOutWalksAwayAndClimbsInAgain(string kind, int face, float seconds, float forward)
    {
        using var drive = new Drive("--walker=" + kind);
        // The short push turns the walker to the wanted side. The pause lets it come to rest,
        // since its place is the measure for all that follows.
        drive.For(0.2f, face);
        drive.For(1.5f);
        float x = Maths.Round(drive.Hero.X);
        // The message is put together at each call, even if the pilot is seen, so it must bear
        // that AstroEscape.I is null once he has climbed in.
        void Seen() => Assert.True(PilotSeen(), $"no pilot while he is in {AstroEscape.I?.Now}");

        AstroEscape.ExitWalker(drive.Party.World);
        // Until returns the seconds that it took. A walker at 100 that faces left lets him off at
        // 100 − 27 = 73 if it has legs.
        Assert.Equal(seconds, drive.Until(() => Astronaut.Out, each: Seen), 0.05f);
        Assert.Equal(x + forward * face, Pilot.X, 0.01f);
        Assert.True(ParkedWalker.I.Sprite.Enabled && !drive.Hero.Picture.Enabled);

        // Three seconds away from the walker he is out of its reach, so Up must change nothing and
        // the phase stays Free.
        drive.For(3, face);
        PressUp(drive);
        Assert.Equal(AstroEscape.Phase.Free, AstroEscape.I.Now);

        // The developers' key that breaks a walker does nothing now: it would leave a wreck that nobody can climb into.
        drive.Hero.DebugHit();

        // He went off in the direction of face, so the way back is −face. Up counts as soon as his
        // rectangle touches the walker's zone.
        drive.Until(() => BoardZone.Touch(Pilot.BoardRect, BoardZone.Of(ParkedWalker.I.Sprite)), -face);
        PressUp(drive);
        drive.Until(() => !Astronaut.Active, each: Seen);
        // Once he is in, the walker stands where it was, facing as before, and both the parked
        // walker and the escape are gone.
        Assert.Equal((x, face, null, null), (drive.Hero.X, drive.Hero.Facing, ParkedWalker.I, AstroEscape.I));
        drive.For(1, 1);
        Assert.True(drive.Hero.X > x + 20 && drive.Hero.Picture.Enabled);
    }

    /// <summary>The cabin is still closing behind him, and opens again from the start.</summary>
    [Theory]
    [InlineData("legs")]
    [InlineData("spider")]
    [InlineData("tracks")]
    public void WhoTurnsBackAtOnceClimbsInWithoutWaiting(string kind)
    {
        using var drive = new Drive("--peace", "--walker=" + kind);
        AstroEscape.ExitWalker(drive.Party.World);
        drive.Until(static () => Astronaut.Out);
        drive.Until(static () => BoardZone.Touch(Pilot.BoardRect, BoardZone.Of(ParkedWalker.I.Sprite)), -drive.Hero.Facing);
        PressUp(drive);
        // Up first sends him to the ladder. Wherever that walk ends, a single frame more must
        // bring the phase to Board: waiting for the cabin to finish closing would fail here.
        drive.Until(static () => Pilot.Arrived || AstroEscape.I.Now != AstroEscape.Phase.ToLadder);
        drive.Party.Frames();
        Assert.Equal(AstroEscape.Phase.Board, AstroEscape.I.Now);
        drive.Until(static () => !Astronaut.Active);
    }

    /// <summary>From the water he could wade to the other bank, where no walker ever comes for him.</summary>
    [Theory]
    [InlineData("spider")]
    [InlineData("tracks")]
    public void FromAWalkerAtAStraitHeStepsOffOnLand(string kind)
    {
        using var drive = new Drive("--peace", "--biome=islands", "--straits=900:200", "--walker=" + kind);
        drive.Hero.X = 700;
        drive.For(4, 1);
        AstroEscape.ExitWalker(drive.Party.World);
        drive.Until(() => Astronaut.Out);
        // He runs towards the water for six seconds. Even at 44 pixels a second, his speed on
        // boost with the stick half pushed, that would be 264 pixels, so he stays below 800 only
        // if something stops him.
        drive.For(6, 1, boost: true);
        Assert.InRange(Pilot.X, 700, 800);
    }

    /// <summary>A boss's blow, or a pod that comes down, makes the ground throw the walker up.</summary>
    [Fact]
    public void TheLadderAndThePilotOnItHopWithTheWalker()
    {
        using var drive = new Drive();
        AstroEscape.ExitWalker(drive.Party.World);
        drive.For(2);
        GroundJolt.Bump(drive.Hero.Object, height: 20);
        drive.For(0.16f);
        SceneObject[] parts = [ParkedWalker.I.Object, Shown("walker_ladder"), Shown("astro_board")];
        // These heights are taken while the hop is already under way but not shown, so they are
        // the ones the game reckons with. At 0.16 seconds the hop is near its top of 20 pixels.
        float[] lay = [.. parts.Select(part => part.Position.Y)];
        // Things that hop are only raised while the cameras draw.
        GroundJolt.RaiseAll();
        Assert.All(parts.Zip(lay), part => Assert.Equal(20, part.First.Position.Y - part.Second, 1f));
        // Lowering must undo the raising exactly, or a hop would shift the things themselves and
        // not just their picture.
        GroundJolt.LowerAll();
        Assert.Equal(lay, parts.Select(part => part.Position.Y));

        // Single also fails if two enabled layers bear the name, so a ladder or pilot drawn twice
        // is found as well.
        static SceneObject Shown(string name) =>
            Scenes.All<SpriteRenderer>().Single(layer => layer.Enabled && layer.Object.Name == name).Object;
    }

    /// <param name="speed">in pixels per second</param>
    [Theory]
    [InlineData(1,    false, 20)]
    [InlineData(-0.5f, false, -10)]
    [InlineData(-0.5f, true,  -44)]
    [InlineData(0,    true,  0)]
    public void HeWalksByTheStickAndRunsOnBoost(float axis, bool boost, float speed)
    {
        using var drive = new Drive("--astro");
        // Walking follows the stick, as half of 20 pixels a second is 10, while boost gives 44 at
        // half stick. DrivenPx grows by the distance whichever way he goes, so it is compared with
        // the absolute change of place.
        float from = Pilot.X, driven = Pilot.DrivenPx;
        drive.For(1, axis, boost);
        Assert.Equal(speed, Pilot.Vx, 0.2f);
        Assert.Equal(Math.Abs(Pilot.X - from), Pilot.DrivenPx - driven, 0.01f);
        Assert.StartsWith(speed == 0 ? "astro_idle" : boost ? "astro_run" : "astro_walk", Pilot.Picture.Sprite.Name);
    }

    /// <summary>
    /// The spare walkers stand 35 pixels to the left and 20 to the right, so the right one must be
    /// chosen. The exchange reuses its object: afterwards nearer holds the legs that he left, at
    /// the place where he left them. That is why the spider's place is kept in spiderX beforehand.
    /// </summary>
    [Fact]
    public void HeTakesTheNearerSpareWalkerAndLeavesHisOwn()
    {
        using var drive = new Drive("--walker=legs");
        var (w, hero) = (drive.Party.World, drive.Hero);
        var farther = SpareWalker.Spawn(w, WalkerKind.Tracks, hero.X - 35, face: 1);
        var nearer = SpareWalker.Spawn(w, WalkerKind.Spider, hero.X + 20, face: -1);
        float spiderX = nearer.X;
        drive.For(0.1f);
        PressUp(drive);
        drive.Until(() => Astronaut.Active);
        float leftX = ParkedWalker.I.X;
        Assert.Equal(WalkerTransfer.Spot(WalkerKind.Legs, WalkerKind.Spider, spiderX, -1), leftX, 1.5f);

        // The ladder is still going in when he arrives: the walker left behind is drawn once all the time. "whiten" is the sheen
        // over a walker that he can climb into.
        drive.Until(() => !Astronaut.Active, each: () => Assert.Single(Scenes.All<SpriteRenderer>(), r =>
            r.Enabled && r.Sprite.Lives() && r.Sprite.Name.StartsWith("hero_board") && r.Object.Name != "whiten"));
        Assert.Equal((WalkerKind.Spider, spiderX, -1), (hero.Kind, hero.X, hero.Facing));
        Assert.Equal((WalkerKind.Legs, leftX, 1, WalkerKind.Tracks), (nearer.Kind, nearer.X, nearer.Face, farther.Kind));
    }

    /// <summary>
    /// The hit comes while the walker is held on its way to the spare one. It must become a
    /// crawling wreck like any other, and no pilot may be left outside.
    /// </summary>
    [Fact]
    public void AWalkerThatIsBrokenOnItsWayToASpareOneFallsApartThere()
    {
        using var drive = new Drive("--peace");
        var hero = drive.Hero;
        // Far from the base the wreck still crawls after five seconds. Close to it, the base would
        // begin to take it in, and the status would be another.
        hero.X = drive.Party.World.HomeX + 700;
        SpareWalker.Spawn(drive.Party.World, WalkerKind.Spider, hero.X + 20, face: -1);
        drive.For(0.1f);
        PressUp(drive);
        // A walker without energy is broken by the next hit, however small.
        hero.Energy = 0;
        Assert.True(hero.Held && hero.HitByEnemy(grams: 1));
        drive.For(5);
        Assert.Equal((Protagonist.Life.Crawling, false), (hero.Status, Astronaut.Active));
    }

    /// <summary>
    /// Asking for a spare walker holds the asker and claims the walker. The claim must end with the
    /// player who made it, or the first one's Up would be in vain and no pilot would climb out.
    /// </summary>
    [Fact]
    public void ASpareWalkerIsFreeAgainWhenThePlayerWhoWantedItLeaves()
    {
        using var v = new Explore.Explorer("--coop", "--walker=legs");
        v.Party.Seconds(6);
        var second = Seat.Second.Hero;
        // The first player is moved well away, so that only the second one is near the spare
        // walker when it is asked for.
        v.Stand(second.X + 700);
        var spare = SpareWalker.Spawn(v.World, WalkerKind.Spider, second.X + 20, face: -1);
        v.Press(GameInput.Command.Up, seat: 1);
        Assert.True(second.Held);
        v.World.LeaveSecond();
        v.Stand(spare.X - 20);
        v.Press(GameInput.Command.Up);
        v.Party.Until(static () => Astronaut.Active, 6);
    }

    /// <summary>The second player asks for the walker while the first one's pilot is still climbing out.</summary>
    [Fact]
    public void OfTwoWhoWantTheSameSpareWalkerOneGetsItAndNoneIsLost()
    {
        using var v = new Explore.Explorer("--coop", "--walker=legs");
        v.Party.Seconds(6);
        var second = Seat.Second.Hero;
        // With three different kinds in play, the last check can tell who has which walker: the
        // first player got the spider, the second kept his tracks, and the first one's legs stand
        // in the spare walker's place.
        second.SetKind(WalkerKind.Tracks);
        var spare = SpareWalker.Spawn(v.World, WalkerKind.Spider, v.Hero.X + 20, face: -1);
        v.Press(GameInput.Command.Up);
        v.Party.Until(static () => Astronaut.Active, 6);
        v.Stand(spare.X - 20, seat: 1);
        v.Press(GameInput.Command.Up, seat: 1);
        v.Party.Seconds(20);
        Assert.Equal((WalkerKind.Spider, WalkerKind.Tracks, WalkerKind.Legs), (v.Hero.Kind, second.Kind, spare.Kind));
    }

    /// <summary>
    /// Covers a death from the cabin to the next pilot. A hit in the cabin is refused, the creature
    /// outside kills him, and creatures no longer have him in sight while he lies there.
    /// </summary>
    [Fact]
    public void ACreatureKillsHimOnFootAndThatCostsOneBody()
    {
        using var drive = new Drive("--night", "--at=900");
        var w = drive.Party.World;
        int bodies = w.SpareBodies;
        AstroEscape.ExitWalker(w);
        drive.For(1);
        Assert.False(Pilot.HitByEnemy(grams: 1), "the cabin shelters him");

        drive.Until(() => Astronaut.Out);
        w.Hatch(AlienParts.Gorilla.Make(), side: 1).X = Pilot.X + 120;
        drive.Until(() => AstroEscape.HeroDead);
        Assert.Null(w.HeroInSight);
        // He lies there for four seconds before the body is given up.
        Assert.Equal(4, drive.Until(() => w.SpareBodies < bodies), 0.1f);
        drive.Until(() => !AstroEscape.HeroDead);
        // The count was taken before he climbed out, so this also shows that neither the exit nor
        // the refused hit cost a body.
        Assert.Equal((bodies - 1, false), (w.SpareBodies, w.GameOver));
    }

    /// <param name="from">pixels to his right at which the leech begins</param>
    [Theory]
    [InlineData(120)]
    [InlineData(-30)]
    [InlineData(8)]
    public void ALeechComesDownOnAPilotWhoStandsStill(float from)
    {
        using var drive = new Drive("--night", "--at=900");
        var w = drive.Party.World;
        AstroEscape.ExitWalker(w);
        drive.Until(() => Astronaut.Out);
        drive.For(2);
        w.Hatch(BeastParts.Leech.Make(), side: 1).X = Pilot.X + from;
        // The lower bound demands that the leech takes time to come down, even if it begins 8
        // pixels from him. The upper one demands that it finds him from either side.
        Assert.InRange(drive.Until(() => AstroEscape.HeroDead), 0.4f, 6);
    }

    /// <summary>
    /// Begin without a head puts him outside at once, with his walker 200 pixels to the right. As
    /// long as it walks, the hero's own picture shows it. On arrival the parked one takes over, a
    /// set gap from him and turned to the left, towards him.
    /// </summary>
    [Fact]
    public void AfterTheTitansWreckTheEmptyWalkerComesToHim()
    {
        using var drive = new Drive();
        float x = drive.Hero.X;
        AstroEscape.Begin(drive.Party.World, head: null, walkerX: x + 200, walkerFace: 1, seat: 0);
        Pilot.Place(x, face: 1);
        drive.For(1);
        Assert.True(Astronaut.Out && drive.Hero.Picture.Enabled && !ParkedWalker.I.Sprite.Enabled);
        drive.Until(() => ParkedWalker.I.Sprite.Enabled);
        Assert.Equal(x + GameConfig.I.titan.walkerMeetGap, ParkedWalker.I.X, 1.5f);
        Assert.Equal(-1, ParkedWalker.I.Face);

        // It waits for a pilot who comes up to it, and even runs past it.
        float stands = ParkedWalker.I.X;
        drive.Until(() => Pilot.X > stands + 20, axis: 1, each: () => Assert.True(ParkedWalker.I.Sprite.Enabled));
        Assert.Equal(stands, ParkedWalker.I.X);
    }

    /// <summary>
    /// At 600 pixels the walker is still under way after a second, when he is killed. The next
    /// pilot comes down by shuttle, and by then the walker must have changed over to its parked
    /// picture alone.
    /// </summary>
    [Fact]
    public void AWalkerWhosePilotDiedOnItsWayToHimIsSeenOnceWhenHeComesAgain()
    {
        using var drive = new Drive("--peace");
        float x = drive.Hero.X;
        AstroEscape.Begin(drive.Party.World, head: null, walkerX: x + 600, walkerFace: 1, seat: 0);
        Pilot.Place(x, face: 1);
        drive.For(1);
        Assert.True(drive.Hero.VacantWalk && Pilot.HitByEnemy(grams: 1));
        drive.Until(static () => ShuttleDrop.Active);
        drive.Until(static () => Astronaut.Out && !ShuttleDrop.Active);
        Assert.Equal((true, false), (ParkedWalker.I.Sprite.Enabled, drive.Hero.Picture.Enabled));
    }

    /// <summary>
    /// Runs the boarding by hand for two seconds at 60 frames a second, and follows which of the
    /// ladder's drawings is shown.
    /// </summary>
    [Fact]
    public void TheLadderComesDownSmoothlyToAPilot()
    {
        using var drive = new Drive();
        var root = drive.Party.World.Object;
        var (cabin, walker) = (new LegsCabin(root, glass: 0), WalkerCabin.Layer(root, "walker"));
        var (ladder, drawings) = (root.Find("walker_ladder").Get<SpriteRenderer>(), Tex.Frames(WalkerKind.Legs.Sheet.Ladder));
        int last = 0;
        for (int frame = 0; frame < 120; frame++)
        {
            cabin.Board(new(walker, x: 0, face: -1), frame / 60f);
            int shown = Array.IndexOf(drawings, ladder.Sprite);
            // The ladder may stand still or go on by up to three drawings a frame, but never back.
            // A picture that isn't among the drawings has the index −1 and fails here too.
            Assert.InRange(shown - last, 0, 3);
            last = shown;
        }
        Assert.Equal(drawings.Length - 1, last);
    }

    /// <summary>It needs a window: without one no glass is painted.</summary>
    [Fact]
    public void TheEmptyWalkerTakesTheColourThatItsPlayerChooses()
    {
        using var window = new Drawn.WindowParty(["--seed=5", "--peace", "--walker=tracks"]);
        AstroEscape.ExitWalker(window.World);
        window.Party.Until(() => Astronaut.Out, 10);
        window.Party.Seconds(2);
        // The colour changes only after the walker has been parked for a while, so its picture
        // must follow the choice and not keep the glass it had when he climbed out.
        Seat.First.Glass = 2;
        window.Party.Frames(3);
        // Same compares references, so this relies on GlassPaint.Frame giving one and the same
        // sprite for equal arguments.
        Assert.Same(GlassPaint.Frame(WalkerKind.Tracks.Sheet.Board, 0, glass: 2), ParkedWalker.I.Sprite.Sprite);
    }

    /// <summary>
    /// The party is saved while the walker is on its way. The second drive is told nothing of it
    /// but the file's name, so the walker can finish its way only if the save holds it.
    /// </summary>
    [Fact]
    public void AWalkerOnItsWayToItsPilotStillComesAfterALoad()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "fetched.json");
        using (var drive = new Drive(save, "--peace"))
        {
            float x = drive.Hero.X;
            AstroEscape.Begin(drive.Party.World, head: null, walkerX: x + 600, walkerFace: 1, seat: 0);
            Pilot.Place(x, face: 1);
            drive.For(1);
            Assert.True(drive.Hero.VacantWalk && drive.Party.World.WriteSave());
        }
        using (var drive = new Drive(save, "--peace"))
        {
            drive.For(15);
            Assert.Equal(Pilot.X + GameConfig.I.titan.walkerMeetGap, ParkedWalker.I.X, 1.5f);
        }
    }

    /// <summary>
    /// The crawl begins only when the camera has arrived, which the test reports itself. Until then
    /// no picture of him may be drawn.
    /// </summary>
    [Fact]
    public void HeCrawlsOutOfTheFallenHeadAndStandsWhereTheCrawlEnded()
    {
        using var drive = new Drive();
        var w = drive.Party.World;
        var head = new SceneObject("head", w.Stage).Add<TitanWreckPart>();
        head.X = 300;
        AstroEscape.Begin(w, head, walkerX: head.X + 70, walkerFace: -1, seat: 0);
        drive.For(1);
        Assert.False(PilotSeen());

        AstroEscape.I.CameraArrived();
        float crawledTo = 0;
        // Keeps his last place before he counts as out. It must be within 0.6 pixels of where he
        // stands, so that he doesn't jump when the crawl gives way to standing.
        drive.Until(() => Astronaut.Out, each: () => crawledTo = Astronaut.Out ? crawledTo : Pilot.X);
        // In the crawl's last drawing his middle is 19 pixels from the eye.
        Assert.Equal(head.EyeEdge + 19, Pilot.X);
        Assert.Equal(Pilot.X, crawledTo, 0.6f);
    }

    /// <summary>
    /// The factory's tank is taller than he is. A player who comes back to a saved party hasn't seen him walk behind it.
    /// </summary>
    [Fact]
    public void NoTankHidesAPilotWithWhomAPartyGoesOnNorHisDeath()
    {
        using var drive = new Drive("--astro");
        int tank = drive.Party.World.Annexes[0].Spr.Order;
        // What has the higher order is drawn in front. His death is drawn by an object of its own,
        // astro_fx, which therefore needs its own check.
        Assert.True(Pilot.Picture.Order > tank);
        Assert.True(Pilot.HitByEnemy(grams: 1));
        Assert.True(Space.Landing.Shown("astro_fx").Order > tank);
    }

    /// <summary>
    /// Saves in one of four phases, and expects him outside after the load in all of them, even if
    /// he was still climbing out or already boarding.
    /// </summary>
    [Theory]
    [InlineData(AstroEscape.Phase.Exit,     "spider")]
    [InlineData(AstroEscape.Phase.Free,     "tracks")]
    [InlineData(AstroEscape.Phase.ToLadder, "legs")]
    [InlineData(AstroEscape.Phase.Board,    "legs")]
    public void ASavedPilotComesBackOnHisFeetAndCanBoard(AstroEscape.Phase phase, string kind)
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "on_foot.json");
        (float Pilot, float Walker, int Face) before;
        using (var drive = new Drive(save, "--walker=" + kind))
        {
            AstroEscape.ExitWalker(drive.Party.World);
            drive.For(1);
            if (phase != AstroEscape.Phase.Exit) drive.Until(() => Astronaut.Out);
            // These two phases come only after he has walked back to the walker and asked to
            // board. For the others he is left where he is.
            if (phase is AstroEscape.Phase.ToLadder or AstroEscape.Phase.Board)
            {
                drive.Until(() => Math.Abs(Pilot.X - ParkedWalker.I.X) < 5, -drive.Hero.Facing);
                PressUp(drive);
            }
            drive.Until(() => AstroEscape.I.Now == phase);
            before = (Pilot.X, ParkedWalker.I.X, ParkedWalker.I.Face);
            Assert.True(drive.Party.World.WriteSave());
        }
        using (var drive = new Drive(save))
        {
            // This drive isn't given the kind of walker, so it must come from the file. The places
            // are compared without tolerance.
            Assert.Equal((before, kind, true),
                ((Pilot.X, ParkedWalker.I.X, ParkedWalker.I.Face), drive.Hero.Kind.Id, Astronaut.Out));
            // After the load the first player's input is blocked for a time, and keys pressed
            // earlier would be lost.
            drive.Until(() => !Halt.SeatInputBlocked(seat: 0));
            // He is sent the way he faces, so if he isn't beside the walker yet, the load must
            // have turned him towards it.
            drive.Until(() => Math.Abs(Pilot.X - before.Walker) < 10, Pilot.Facing);
            PressUp(drive);
            drive.Until(() => !Astronaut.Active);
        }
    }
}

/*
 * Plays simulated rocket flights to their end, with launch keys that choose the starting stage and
 * the number of ribbons. A test advances its Party until a condition holds or a time limit passes,
 * then checks the world, the station and the scene objects. Flight, station and landing are read
 * through statics, so conditions look them up anew at each check. Await measures stages, FallHome
 * brings the visitor down by pod, and AwaitHomecoming then expects an approved rocket to follow.
 * The save tests run two parties in turn on one file, and dispose of the first before the second
 * loads.
 */
using Game.Tests.Drawn;
using Tarnwel;
using static Tarnwel.RocketFlight;

namespace Game.Tests.Space;

/// <summary>
/// The rocket's way up, the station's verdict, and its ways down. Ribbons of pollen hang below the station: each flight burns one
/// and brings a growth (the blight) along, for which the station throws the rocket off. Without ribbons it approves the rocket.
/// </summary>
public class RocketFlightTests
{
    /// <summary>Seconds within which a wreck has gone: ten, and some frames.</summary>
    const float WRECK_LIES = 10.1f;

    static readonly Dictionary<string, Func<bool>> MOMENTS = new()
    {
        ["countdown"]   = () => OnPad && I.Body.Power > 0,
        ["ascent"]      = () => I is { Body.Y: > 2000 },
        ["burn"]        = () => World.I.RibbonsLeft == 0,
        ["scan"]        = () => OrbitalPlatform.Shared is { Station.Holding: true },
        ["alarm"]       = () => I is { Doomed: true },
        ["wreck"]       = () => Burst,
    };

    /// <summary>
    /// The names are the test data, and MOMENTS[moment] finds the condition again, so a new entry
    /// above becomes a test case by itself.
    /// </summary>
    public static TheoryData<string> Moments => [.. MOMENTS.Keys];

    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "party.json");
    static bool Burst => OrbitalPlatform.Shared is { Station.Gone: true };

    static Party Start(params string[] keys) => new(["--seed=5", "--peace", .. keys]);

    /// <summary>Waits for a stage of the flight, and returns the seconds that it took.</summary>
    static float Await(Party party, Stage stage)
    {
        // The count starts at the call, so successive calls measure the stage in between: awaiting
        // Ascent and then Coast returns the length of the ascent.
        double began = WorldTime.Now;
        party.Until(() => I?.Now == stage, 60, stage.ToString());
        return (float)(WorldTime.Now - began);
    }

    /// <summary>
    /// The visitor must be free to walk to the pod. The wait ends when the astronaut is outside and
    /// neither the flight nor the shuttle's drop is running any more.
    /// </summary>
    static void FallHome(Party party, Visitor me)
    {
        me.BoardPod();
        me.Launch();
        party.Until(() => Astronaut.Out && !Active && !ShuttleDrop.Active, 90);
    }

    /// <summary>
    /// Needs an approved rocket that isn't home yet.
    /// </summary>
    static void AwaitHomecoming(Party party)
    {
        var w = party.World;
        // The landing waits until the player can see it, so the hero is put 200 pixels from the
        // launch site first.
        SceneTable.GoTo(w, w.Launch.X + 200);
        party.Until(() => RocketLanding.HomeActive, 2);
        Assert.False(w.Settled || w.RocketBuild.IsReady);
        party.Until(() => !RocketLanding.Active, 30);
        // Ten more seconds let the smoke go, and would also show a landing that wrongly began
        // again.
        party.Seconds(10);
        Assert.Equal((true, Biomes.Current.Key, false), (w.RocketBuild.IsReady, w.RocketAt, RocketLanding.Active));
        // The second name is looked up if the first isn't found, so the result is null only when
        // both objects are gone.
        Assert.Null(Scenes.Find("landing_pad_smoke") ?? Scenes.Find("rocket_flight"));
    }

    [Fact]
    public void ACleanRocketKeepsItsTimetableIsApprovedAndComesHome()
    {
        using var party = Start("--liftoff", "--ribbons=0");
        var (w, me) = (party.World, new Visitor(party));
        // Seconds that pass before each stage begins.
        foreach (var (next, seconds) in (ReadOnlySpan<(Stage, float)>)
                 [(Stage.Ascent, 9.7f), (Stage.Coast, 12.8f), (Stage.Shift, 4.8f), (Stage.Descent, 3.2f), (Stage.Landed, 3.8f)])
            Assert.Equal(seconds, Await(party, next), 0.3f);
        Assert.Equal((OrbitalPlatform.Shared.PadX, OrbitalPlatform.Shared.PadTop), (I.Body.X, I.Body.Y));
        Assert.Null(I.Blight);

        me.ClimbDown();
        Assert.True(w.RocketApproved);
        FallHome(party, me);
        Astronaut.I.X = w.Launch.X + 200;
        AwaitHomecoming(party);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void ARocketBurnsOneRibbonCatchesTheBlightAndIsThrownOff(int ribbons)
    {
        using var party = Start("--coast", "--ribbons=" + ribbons);
        var (w, me) = (party.World, new Visitor(party));
        Await(party, Stage.Landed);
        // World and station keep separate counts that must agree: of 4 ribbons, 3 are left in
        // both.
        Assert.Equal((ribbons - 1, ribbons - 1), (w.RibbonsLeft, OrbitalPlatform.Shared.Ribbons.Alive));
        // The sheet has the complete growth for each number of ribbons that hung there at the start, from one on.
        var growth = Scenes.Find("rocket_blight").Get<SpriteRenderer>().Sprite.Texture;
        // Frames count from zero, so 4 ribbons use frame 3. Comparing opacity alone checks the
        // growth's outline and leaves its colours free.
        Assert.Equal(Tex.Pixels(Tex.Frames("rocket_blight")[ribbons - 1], out _, out _).Select(static p => p.A > 0),
            growth.Pixels.ToArray().Select(static p => p.A > 0));

        party.Until(() => Burst, 60);
        var pieces = Array.FindAll(Scenes.Find("rocket_wreck").GetAll<SpriteRenderer>(), static piece => piece.Enabled);
        // Growth and atlas are kept in variables because their scene objects are gone by the last
        // assertion, which checks that the textures were released too.
        var atlas = pieces.Select(static piece => piece.Sprite.Texture).First(static sheet => sheet.Name == "rocket_wreck");
        Assert.InRange(pieces.Length, 110, 150);
        Assert.False(I.Body.Root.Active || w.RocketApproved);
        party.Until(() => Scenes.Find("rocket_wreck") == null, WRECK_LIES);

        me.Await(PlatformVisit.State.Free);
        FallHome(party, me);
        Assert.Equal((0, false, false), (w.RocketBuild.Placed, growth.Lives(), atlas.Lives()));
    }

    [Fact]
    public void AWreckThatFillsItsSheetGoesOnInAnother()
    {
        using var party = Start("--coast", "--ribbons=1");
        var large = Sprite.Whole(Texture.Painted("large", 300, 300, static (_, _) => Color.White), new(0.5f, 0));
        Await(party, Stage.Landed);
        // The modules are swapped after landing and before the burst, so that the wreck is cut
        // from pictures too large for one sheet.
        for (int m = 0; m < 3; m++) I.Body.Module(m).Sprite = large;
        party.Until(() => Burst, 90);
        var frames = Scenes.Find("rocket_wreck").GetAll<SpriteRenderer>().Select(static piece => piece.Sprite)
            .Where(static frame => frame?.Texture.Name == "rocket_wreck").Distinct().ToArray();
        // The sheets share one name, so they are told apart by texture object.
        Assert.True(frames.DistinctBy(static frame => frame.Texture).Count() > 1);
        foreach (var sheet in frames.GroupBy(static frame => frame.Texture, static frame => frame.Rect))
        {
            Rect[] cells = [.. sheet];
            Assert.All(cells, cell => Assert.True(cell.Right <= sheet.Key.Width && cell.Top <= sheet.Key.Height));
            // Each cell is compared with those before it, which covers each pair once.
            for (int i = 0; i < cells.Length; i++)
                Assert.DoesNotContain(cells[..i], other => other.Overlaps(cells[i]));
        }
        party.Until(() => Scenes.Find("rocket_wreck") == null, WRECK_LIES);
        Assert.DoesNotContain(frames, static frame => frame.Texture.Lives());
    }

    /// <summary>With one ribbon left the end is a burnt ribbon and a lost rocket, however the party gets there.</summary>
    [Theory]
    [MemberData(nameof(Moments))]
    public void APartySavedInFlightComesToTheSameEnd(string moment)
    {
        bool judged;
        using (var party = Start("--liftoff", "--ribbons=1", SaveKey))
        {
            party.Until(MOMENTS[moment], 90, moment);
            // Read before the first party ends, because it decides what the second must find. For
            // "alarm" it is true: the rocket is lost on loading and no second flight follows.
            judged = I.Doomed;
            Assert.True(party.World.WriteSave());
        }
        using (var party = Start(SaveKey))
        {
            var w = party.World;
            party.Seconds(1);
            // A rocket that wasn't doomed when saved stands ready again, and has to be boarded and
            // launched anew to meet its end.
            Assert.Equal(!judged, w.RocketBuild.IsReady);
            if (!judged)
            {
                RocketDockTests.RideUp(party);
                RocketDockTests.WalkIn(party);
                RocketDockTests.Launch(party);
                party.Until(() => Burst, 90);
            }
            var record = w.CaptureRocket([]);
            Assert.Equal((0, 0, false), (record.ribbons, record.placed, record.approved));
        }
    }

    [Fact]
    public void AnApprovedRocketStandsOnItsTowerForAPartyThatWasSavedInFlight()
    {
        using (var party = Start("--liftoff", "--ribbons=0", SaveKey))
        {
            // Approval is set by hand because the save is made during the ascent, before the
            // station can give its verdict.
            party.World.RocketApproved = true;
            party.Until(MOMENTS["ascent"], 30);
            Assert.True(party.World.WriteSave());
        }
        using (var party = Start(SaveKey))
        {
            party.Seconds(1);
            Assert.Equal((true, false), (party.World.RocketBuild.IsReady, RocketLanding.Active));
        }
    }

    [Fact]
    public void TwoWhoAreSavedInTheRocketStandSideBySideAtItsFoot()
    {
        using (var party = Start("--coop", "--liftoff", SaveKey))
        {
            party.Until(MOMENTS["countdown"], 30);
            Assert.True(party.World.WriteSave());
        }
        using (var party = Start("--coop", SaveKey))
        {
            party.Seconds(1);
            Assert.Equal(World.SECOND_WALKER, Math.Abs(Seat.Second.Hero.X - party.World.hero.X));
        }
    }

    /// <summary>In a long frame the rocket climbs hundreds of pixels.</summary>
    [Fact]
    public void TwoKeepTheClimbingRocketInTheirPictureOnASlowComputer()
    {
        using var party = Start("--coop", "--liftoff");
        Await(party, Stage.Ascent);
        // Set once the ascent has begun, so each frame from here on covers 0.3 seconds.
        Time.ForcedDelta = 0.3f;
        while (I.Now == Stage.Ascent)
        {
            party.Frames();
            var eye = party.World.ViewCamera(0);
            // Body.Y plus half the height is the rocket's middle. It may stray from the camera's
            // centre by a quarter of the picture's height, up or down.
            Assert.InRange(I.Body.Y + RocketBody.H / 2 - eye.Object.Position.Y, -eye.HalfHeight / 2, eye.HalfHeight / 2);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void TwoFlyUpAndBothStandOnTheDeck(int ribbons)
    {
        using var party = Start("--board", "--coop", "--ribbons=" + ribbons);
        party.Seconds(6);    // the dock opens its gate, gangway and mast
        for (int seat = 0; seat < 2; seat++)
        {
            RocketDockTests.RideUp(party, seat);
            RocketDockTests.WalkIn(party, seat);
        }
        RocketDockTests.Launch(party);
        // By the timetable tested above, the stages before Descent take 9.7 + 12.8 + 4.8 + 3.2 =
        // 30.5 seconds, within Await's limit of 60.
        Await(party, Stage.Descent);
        // Both views are at about the same height.
        Assert.Equal(party.World.LiftOf(seat: 0), party.World.LiftOf(seat: 1), 60f);
        Await(party, Stage.Visit);
        foreach (var visitor in (Visitor[])[new(party), new(party, seat: 1)])
            if (ribbons == 0) visitor.ClimbDown();
            else visitor.Await(PlatformVisit.State.Free, 40);
        Assert.NotNull(I.SecondVisit);
        if (ribbons == 0) return;

        // The rocket bursts 330 pixels beside its pad, and both views stay with their visitors.
        party.Until(() => Burst, 30);
        // The tolerance of 70 is far below 330, so a view that went to the burst would fail.
        Assert.Equal(new Visitor(party).Visit.X, party.World.views[0].soloX, 70f);
        Assert.Equal(I.SecondVisit.X, party.World.views[1].soloX, 70f);
    }

    [Fact]
    public void AnApprovedRocketWaitsUntilThePlayerCanSeeItLand()
    {
        using var party = Start("--rockethome", "--at=3000");
        party.Seconds(2);
        Assert.False(RocketLanding.Active);
        AwaitHomecoming(party);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FromSpaceItLandsOnTheTowerAndLetsItsRiderOut(bool rider)
    {
        using var party = Start("--touchdown");
        var w = party.World;
        party.Until(() => RocketLanding.I is { Body.Heat: > 0.9f }, 20);
        // The rider is put aboard in mid-landing; without one, the wait for HeroAboard to clear
        // has nothing to wait for.
        if (rider) RocketDock.I.Board();
        party.Until(() => !RocketLanding.Active, 30);
        Assert.Equal((true, 0f), (w.RocketBuild.IsReady, World.CamLift));
        party.Until(() => !RocketDock.HeroAboard, 10);
        float x = w.hero.X;
        // A negative axis walks left, and 20 pixels of movement prove that the hero obeys the
        // controls again.
        GameInput.First.Fed = new() { Axis = -127 };
        party.Until(() => w.hero.X < x - 20, 10);
    }

    [Theory]
    [InlineData("--ribbons=0", "rocket_cleared")]
    [InlineData("--ribbons=1", "rocket_rejected")]
    public void TheFlightAndItsVerdictAreAchievements(string ribbons, string verdict)
    {
        using var window = new WindowParty(["--seed=5", "--saving", "--peace", "--liftoff", ribbons]);
        // The countdown takes about 9.7 seconds, so a limit of 11 ties this achievement to liftoff
        // and not to arrival.
        window.Party.Until(() => Achievements.Has("liftoff_first"), 11);
        window.Party.Until(() => Achievements.Has(verdict), 70);
    }
}

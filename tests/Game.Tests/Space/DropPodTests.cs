using Game.Tests.Explore;
using Game.Tests.Hero;
using Tarnwel;
using static Game.Tests.Space.Landing;

namespace Game.Tests.Space;

public class DropPodTests
{
    /// <summary>
    /// A pod appears 9000 pixels up, and lands 190 pixels beside the base or the hero, who stands 700 from it. The second
    /// player's lands 56 farther on.
    /// </summary>
    /// <param name="beside">pixels from the base's place</param>
    [Theory]
    [InlineData(true,  0, 190)]
    [InlineData(true,  1, 246)]
    [InlineData(false, 0, 890)]
    public void WithoutARocketItLandsByTheBaseOrElseByTheHero(bool withBase, int seat, float beside)
    {
        using var drive = new Drive();
        var w = drive.Party.World;
        float home = w.Hq.X;
        (w.RocketBuild, w.hero.X) = (null, home + 700);
        if (!withBase) w.Hq = null;
        ShuttleDrop.FromSpace(w, resetTower: false, seat);
        var pod = ShuttleDrop.Of(seat);
        ShuttleDrop.FromSpace(w, resetTower: false, seat);   // he has one already, so this does nothing
        Assert.Equal((pod, new Vector2(home + beside, 9000)), (ShuttleDrop.Of(seat), pod.PodAt));
        drive.Until(() => !pod.Falling);
        Assert.Equal(new(home + beside, 0), pod.PodAt);
    }

    [Fact]
    public void APodFromThePlatformStaysInViewWhileItLeavesTheCruiseHeight()
    {
        using var drive = new Drive();
        const float Y = RocketFlight.CRUISE_Y;
        // The platform's flight leaves its camera 99 pixels below the pod.
        ShuttleDrop.Continue(x: -500, v: RocketFlight.ShuttleOutV, camLift: Y - 99, order: 2000, resetTower: false,
            seat: 0, alt: 9000, flight: null);
        var pod = ShuttleDrop.I;
        Assert.Equal((new(-500, Y), new(-500, Y)), (pod.PodAt, Shown("shuttle_falling").Object.Position));
        drive.Until(() => pod.Alt < 1400, each: () => Assert.InRange(pod.PodAt.Y - World.CamLift, -120, 140));
        Assert.Equal(pod.Alt, pod.PodAt.Y);
    }

    /// <summary>The hologram shows everybody the same part of the world, whatever view scale he has chosen.</summary>
    [Fact]
    public void TheChosenViewScaleComesBackSmoothlyWhileThePodFalls()
    {
        using var party = new Party("--seed=5", "--peace", "--platform");
        GameConfig.I.game.viewScale = 0.7f;
        var me = new Visitor(party);
        me.ClimbDown();
        me.BoardPod();
        me.Launch();
        float before = party.World.ViewCamera(0).HalfHeight;
        party.Until(() =>
        {
            float half = party.World.ViewCamera(0).HalfHeight;
            Assert.InRange(half / before, 0.98f, 1.02f);
            before = half;
            return ShuttleDrop.I is { Alt: < 8500 };
        }, 60);
    }

    [Fact]
    public void TwoRideOnePodAndEachFindsHisWalker()
    {
        using var drive = new Drive("--intro", "--coop");
        drive.For(1);
        var pod = ShuttleDrop.I;
        Assert.Equal((true, false), (pod.HasSecond, Seat.Second.Hero.Machine));
        drive.Until(() => Astronaut.Out);
        float seen = 0;
        drive.Until(() => !ShuttleDrop.Active, each: () =>
        {
            float now = ParkedWalker.I.Sprite.Color.A;
            Assert.True(now >= seen, "the first walker vanishes again when the second player comes out");
            seen = now;
        });
        Assert.True(Astronaut.Second.IsOut);
        const float PILOT_WIDTH = 9;
        Assert.True(Math.Abs(Astronaut.Second.X - Astronaut.I.X) > PILOT_WIDTH, "one pilot covers the other");
        const float SIDE_BY_SIDE = 34;
        Assert.Equal(SIDE_BY_SIDE, Math.Abs(ParkedWalker.Of(seat: 1).X - ParkedWalker.I.X));
    }

    /// <summary>The partner waits in his walker right in front of the gate, where every new walker comes out.</summary>
    /// <param name="seat">who comes to him</param>
    /// <param name="by">pod: he falls from space; gate: he joins the game; wreck: the base rebuilds his broken walker</param>
    /// <param name="inside">whether the partner has left his walker there and is in a secret place on foot</param>
    [Theory]
    [InlineData(0, "pod")]
    [InlineData(1, "pod")]
    [InlineData(1, "gate")]
    [InlineData(0, "wreck")]
    [InlineData(1, "wreck")]
    [InlineData(1, "wreck", true)]
    public void NobodysWalkerComesToStandInHisPartners(int seat, string by, bool inside = false)
    {
        using var drive = by == "gate" ? new Drive("--peace") : new Drive("--peace", "--coop", "--secret");
        var w = drive.Party.World;
        drive.For(4);
        (seat == 0 ? Seat.Second.Hero : w.hero).X = w.Hq.X;
        if (inside)
        {
            AstroEscape.ExitWalker(w);
            drive.Until(static () => Astronaut.Out);
            new Explorer(drive.Party).PassDoor(Scenes.First<SecretCabin>().Guests);
            Assert.True(Secrets.HeroInside);
        }
        if (by == "pod")
        {
            ShuttleDrop.FromSpace(w, resetTower: false, seat);
            drive.Until(() => !ShuttleDrop.Active);
        }
        else if (by == "gate") w.JoinSecond();
        else
        {
            var broken = Seat.All[seat].Hero;
            (broken.X, broken.Energy) = (w.Hq.X, 0);
            Assert.True(broken.HitByEnemy(grams: 1));
            drive.Until(() => broken.IsWhole);
        }
        drive.For(6);
        var came = Seat.All[seat].Hero;
        Assert.Equal((true, by == "pod"), (came.IsWhole, Astronaut.Of(seat).IsOut));
        const float SIDE_BY_SIDE = 34;
        Assert.Equal(SIDE_BY_SIDE, Math.Abs(came.X - Seat.All[1 - seat].Hero.X), 1.5f);
    }

    /// <summary>
    /// The other player has played on meanwhile, and the raid stands at the base by now. Its creatures notice the pilot after a
    /// moment, but a blow that meets him kills him at once.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoComesDownInARaidCanBeKilledAtOnce(bool struck)
    {
        using var drive = new Drive("--coop", "--night");
        var w = drive.Party.World;
        ShuttleDrop.FromSpace(w, resetTower: false, seat: 0);
        drive.Until(static () => Astronaut.Out);
        w.Hatch(AlienParts.Boogie.Make(), side: 1).X = Astronaut.I.X + 30;
        drive.For(1);
        Assert.False(AstroEscape.HeroDead);
        if (struck) Assert.True(Astronaut.I.HitByEnemy(grams: 1));
        else drive.For(4);
        Assert.True(AstroEscape.HeroDead);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverLeavesTheGameInTheFallingPodIsNotSeenToLandUnlessHeComesBack(bool back)
    {
        using var drive = new Drive("--intro");
        var w = drive.Party.World;
        drive.For(1);
        w.JoinSecond();
        Assert.True(ShuttleDrop.I.HasSecond);
        w.LeaveSecond();
        drive.For(1);
        if (back) w.JoinSecond();
        Assert.Equal((back, back), (ShuttleDrop.I.HasSecond, Astronaut.Second.Alive()?.IsActive == true));
        drive.Until(() => !ShuttleDrop.Active);
        Assert.Equal(back, Astronaut.Second.Alive()?.IsOut == true);
        Assert.Equal(back, ParkedWalker.Of(seat: 1).Lives());
        Assert.Equal(back, Seat.Second.Hero.Lives());
    }

    /// <param name="key">begins with the fall from space, or on the platform in front of its hologram</param>
    [Theory]
    [InlineData("--intro")]
    [InlineData("--holo")]
    public void AFallingPodStaysInTheMiddleOfThePictureWhenSomebodyJoinsInIt(string key)
    {
        using var drive = new Drive("--peace", key);
        var w = drive.Party.World;
        if (key == "--holo")
        {
            var journey = new Journey(drive.Party);
            journey.AwaitGlobe();
            journey.Confirm(PlatformVisit.State.Prep);
            drive.Until(() => RocketFlight.I.Now == RocketFlight.Stage.Shuttle);
        }
        drive.For(1);
        w.JoinSecond();
        drive.For(6, each: () =>
        {
            Assert.True(w.SecondAloft);
            foreach (var view in w.views) Assert.Equal(World.CamTarget.CamX, view.camX, 2f);
        });
    }

    /// <summary>Otherwise whatever waits until nobody looks would spring up beside his pod.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void WhoeverHasCrashedCountsAsLookingAtOnceWhileHisPartnerIsFarAway(int seat)
    {
        using var drive = new Drive("--peace", "--coop");
        var w = drive.Party.World;
        Seat.All[1 - seat].Hero.X = 5000;
        ShuttleDrop.FromSpace(w, resetTower: false, seat);
        var pod = ShuttleDrop.Of(seat);
        drive.Until(() => !pod.Falling);
        // He counts as away until he has left the landed pod.
        drive.Until(() => !Respawn.IsAway(seat), each: () => Assert.True(w.OnScreen(pod.PodAt.X, 0)));
    }

    /// <summary>Who is lost soon after his landing comes down right there again, while his first pod still smokes.</summary>
    [Fact]
    public void ThePlayersNextPodCrushesTheWreckOfHisLastOne()
    {
        using var drive = new Drive("--peace");
        for (int pod = 0; pod < 2; pod++)
        {
            ShuttleDrop.FromSpace(drive.Party.World, resetTower: false);
            drive.Until(() => Astronaut.Out && !ShuttleDrop.Active);
            Assert.Single(Scenes.All<SpriteRenderer>(), static picture => picture.Object.Name == "shuttle_falling");
        }
    }

    /// <summary>The partner has left shortly before.</summary>
    /// <param name="down">Whether his pod already smokes at the base; otherwise it still falls.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheWarlordComesDownAfterThePodBehindWhichHeHasJumped(bool down)
    {
        using var drive = new Drive("--peace", "--coop");
        var w = drive.Party.World;
        Assert.True(RocketFlight.ResumeDeck(seat: 0, x: float.NaN));
        var me = new Visitor(drive.Party);
        me.BoardPod();
        ShuttleDrop.FromSpace(w, resetTower: false, seat: 1);
        if (down) drive.Until(() => !ShuttleDrop.Active);
        me.Launch();
        Assert.Equal(down, ShuttleDrop.Of(seat: 1) is not { Falling: true });
        drive.Until(() => ShuttleDrop.I is { Falling: false }, each: () => Assert.False(w.WarlordArrived(1) || w.WarlordArrived(-1)));
        drive.Until(() => w.WarlordArrived(1) || w.WarlordArrived(-1));
    }

    [Fact]
    public void TheWreckFallsApartAndLeavesNothing()
    {
        using var drive = new Drive("--intro");
        Cheats.Peace = true;
        var pod = ShuttleDrop.I;
        drive.Until(() => !pod.Falling);
        const int FRAMES = 223;
        const float LASTS = 100;
        HashSet<Sprite> seen = [];
        float seconds = drive.Until(() => !pod.Lives(), each: () => seen.Add(Shown("shuttle_falling")?.Sprite));
        Assert.Equal(LASTS, seconds, 0.1f);
        Assert.Equal(FRAMES, seen.Count(frame => frame != null));
        drive.For(0.1f);
        Assert.DoesNotContain(Scenes.All<Component>(inactiveToo: true), c => c.Object.Name.StartsWith("shuttle_"));
    }

    /// <summary>Each heat is held for three seconds, long enough for a sheath to light up or to burn out.</summary>
    [Fact]
    public void ASheathThatBurntOutWaitsForThePodToCool()
    {
        using var party = new Party("--seed=5");
        var plasma = new ShuttlePlasma(party.World.Stage, order: 0);
        (float Heat, bool Burns)[] steps = [(0.4f, false), (1, true), (0.8f, false), (1, false), (0, false), (0.5f, true)];
        foreach (var (heat, burns) in steps)
        {
            for (int i = 0; i < 30; i++) plasma.Tick(0.1f, heat, podX: 0, podY: 0);
            Assert.Equal((heat, burns), (heat, plasma.Engulfed));
        }
        var picture = Shown("shuttle_plasma").Sprite.Texture;
        Assert.True(picture[36, 6].A > 200, "the glow in front of the nose is dense");
        Assert.InRange(picture[36, 14].A, 1, 184);   // the pod is seen through the sheath
    }

    /// <summary>
    /// Three rows of three pixels, −1 for empty ones. Each has four neighbours, since opposite edges touch; only the middle one
    /// is unlike all of them.
    /// </summary>
    [Fact]
    public void ASpeckTakesTheCommonestToneAroundIt()
    {
        int[] bands = [5, 5, 4, -1, 3, 4, -1, 5, 4], mended = new int[9];
        Assert.True(ShuttlePlasma.RemoveSpecks(bands, mended, width: 3));
        Assert.Equal([5, 5, 4, -1, 5, 4, -1, 5, 4], mended);
    }
}

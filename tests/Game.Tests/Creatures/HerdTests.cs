/*
 * Checks the life of the Fauna animals: leaving a den, grazing, giving up charge to the beam,
 * taking fright, fleeing, and being saved at awkward moments. Tests either let animals come out by
 * start keys or put one at a chosen place with Spawn, then step the game through a Party, or
 * through a Drive where a hero must be steered. Values in the static Fauna.Herd are overwritten to
 * make a case quick or extreme. Rewrite sends the animals through their save record, after which a
 * test takes its animal from fauna.Beasts again.
 */
using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Creatures;

public class HerdTests
{
    public static TheoryData<string> Kinds => [.. FaunaKinds.All.Select(kind => kind.Key)];

    [Theory, MemberData(nameof(Kinds))]
    public void EveryKindComesOutGrazesIsDrainedAndGoesHome(string key)
    {
        // The kind decides the start keys: its biome by whether it is listed in FaunaKinds.Desert,
        // and the key that brings it out by its Home. Kinds of neither woods nor dunes come from
        // the ordinary den.
        var kind = Fauna.Find(key);
        string biome = FaunaKinds.Desert.Contains(kind) ? "desert" : "wastes";
        string show = kind.Home switch { Fauna.Haunt.Woods => "--forestherd", Fauna.Haunt.Dunes => "--dunesherd", _ => "--den" };
        using var drive = new Drive("--peace", "--biome=" + biome, "--fauna=" + key, show);
        var (party, w) = (drive.Party, drive.Party.World);
        // A whole sol passes before the next lone animal comes, so this one's lair stays empty in the end.
        Fauna.Herd.woodsPauseFrom = Fauna.Herd.dunesPauseFrom = 1;
        // The animal must begin in the den's mouth and still be faint, or its coming out would not
        // be tested.
        var beast = w.fauna.Beasts.First(beast => beast.kind == kind);
        Assert.True(beast.InMouth && beast.Spr.Color.A < 0.5f);

        party.Until(() => beast.Calm, 30);
        float before = beast.charge;
        // Waits for the first picture of the grazing sheet. Stinger and StickInsect are let
        // through without it, but must gain charge like the others.
        party.Until(() => beast.Spr.Sprite == Tex.Maybe(kind.Graze)[0] || beast is Stinger or StickInsect, 5);
        party.Seconds(0.5f);
        Assert.True(beast.charge > before);

        beast.Fill();
        party.Frames();
        var glow = beast.Spr.Object.Find("organ glow").Get<SpriteRenderer>();
        Assert.True(glow.Sprite != null && glow.Color.A >= 0.44f);
        // Kept because the animal is moved to empty ground for the beam, and has to be back at its
        // pasture before it goes home.
        float pasture = beast.X;
        beast.X = drive.EmptyGround();
        (drive.Hero.X, drive.Hero.Energy) = (beast.X, 0);
        // The hero starts with no energy, so what he holds after 1.5 seconds was drawn here. The
        // glow must fade from at least 0.44 to below 0.2 as the charge goes.
        drive.For(1.5f, beam: true);
        Assert.True(drive.Hero.Energy > 0.2f && glow.Color.A < 0.2f, $"Drew {drive.Hero.Energy} g.");

        drive.For(0);
        (drive.Hero.X, beast.X) = (0, pasture);
        // In a second its time is over: a lone animal's own, and a herd's with the day.
        if (kind.Lone) Rewrite(w.fauna, s => s.woodsLeft = s.dunes.left = 1);
        else w.CycleT = World.DayLength - 1;
        // Waits until no animal of this Home is left, which for a herd means all of its members
        // and not just the one that was drained.
        party.Until(() => !w.fauna.AnyOf(kind.Home), 45);
    }

    /// <summary>
    /// The first row walks for 4 times 1.5 seconds without a stop. The second walks for 0.2 seconds
    /// at a time and rests for a second after each step, so only 0.8 seconds are spent walking.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 0, true)]
    [InlineData(0.2f, 1, false)]
    public void ASteadyWalkFrightensAndShortStepsDoNot(float step, float pause, bool flees)
    {
        using var drive = new Drive("--peace");
        drive.Hero.X = drive.EmptyGround();
        // With no speed the animal can't graze its way nearer or farther, so the hero's walk alone
        // changes the distance.
        Fauna.Herd.speed = 0;
        var beast = drive.Party.World.fauna.Spawn(Fauna.Find("bug"), herdSide: 1, drive.Hero.X + 150, grams: 0);
        // Gathered in every frame of a step, because the animal may be calm again by the end.
        bool fled = false;
        for (int i = 0; i < 4; i++)
        {
            drive.For(step, axis: 1, each: () => fled |= !beast.Calm);
            drive.For(pause);
        }
        Assert.Equal(flees, fled);
    }

    [Fact]
    public void ARacingPartnerIsHeardPastAWalkerThatStandsNearer()
    {
        using var drive = new Drive("--peace", "--coop");
        drive.For(6);
        float x = drive.EmptyGround();
        var beast = drive.Party.World.fauna.Spawn(Fauna.Find("bug"), herdSide: 1, x, grams: 0);
        // Both are near enough to be heard, which is 170 pixels.
        (drive.Hero.X, Seat.Second.Hero.X) = (x + 40, x - 160);
        // A second of calm shows that two players who stand still at these distances don't
        // frighten it.
        drive.For(1);
        Assert.True(beast.Calm);
        // Full speed to the right, towards the animal, with boost.
        Seat.Second.Input.Fed = new() { Axis = 127, Boost = true };
        drive.Party.Until(() => !beast.Calm, 1);
        // The partner must still be over 60 pixels away when the animal starts, so the hero at 40
        // was nearer and the noise of the farther one counted.
        Assert.True(Seat.Second.Hero.X < beast.X - 60);
    }

    /// <param name="ahead">Pixels in front of the den at which the animal stands; below 0 it stands behind it.</param>
    [Theory]
    [InlineData(60)]
    [InlineData(-60)]
    public void AFrightenedAnimalHidesInADenFromEitherSide(float ahead)
    {
        using var party = new Party("--seed=5", "--peace");
        var (fauna, den) = (party.World.fauna, party.World.DenOf(side: 1));
        var beast = fauna.Spawn(Fauna.Find("druse"), herdSide: 1, den.AtU(ahead), grams: 0);
        // The fright comes from twice the animal's distance on the same side, such as 120 for an
        // animal at 60. That puts the den in its way of escape, and the gap of 60 lies within the
        // range of 100.
        fauna.Spook(den.AtU(ahead * 2), range: 100);
        party.Until(() => !beast.Lives(), 5);
        // An animal that is gone might also have died; the message proves that it went into the
        // den.
        Assert.Contains(party.Said, line => line.Contains("druse загнан в нору"));
    }

    /// <summary>The pasture of a herd from the woods' den may lie on either side of it.</summary>
    [Fact]
    public void AnAnimalComesOutByTheDoorEvenIfItsPastureLiesBehindTheDen()
    {
        using var party = new Party("--seed=5", "--peace");
        var den = party.World.WoodsDen;
        var beast = party.World.fauna.Spawn(Fauna.Find("druse"), den.Side, den.DeepX, grams: 0);
        // The goal lies behind the den, yet the animal must first come out at the front.
        beast.Emerge(den, den.AtU(-100));
        // Once it is more than half visible it must be clear of the den, or it would be seen
        // walking through it.
        party.Until(() => beast.Spr.Color.A > 0.5f, 5);
        Assert.False(den.Swallowed(beast.X));
        party.Until(() => beast.Calm, 15);
        Assert.Equal(den.AtU(-100), beast.X, 5f);
    }

    /// <summary>The dunes' grotto stands beside them where they have no room for it.</summary>
    [Fact]
    public void AnAnimalBetweenItsGroundAndItsGrottoFleesIntoTheGrotto()
    {
        using var party = new Party("--seed=5", "--peace", "--biome=desert");
        var (world, grotto) = (party.World, party.World.DunesDen);
        world.LairSpan(Fauna.Haunt.Dunes, out float lo, out float hi);
        // Moves the grotto 400 pixels off the end of the dunes that it faces. An animal at 320 is
        // then 80 short of its ground, and a fright at 380 drives it back to the grotto.
        grotto.X = grotto.Facing > 0 ? lo - 400 : hi + 400;
        var beast = world.fauna.Spawn(Fauna.Find("stinger"), grotto.Side, grotto.AtU(320), grams: 0);
        beast.Spook(grotto.AtU(380));
        party.Until(() => !beast.Lives(), 10);
        Assert.Contains(party.Said, line => line.Contains("stinger загнан в нору"));
    }

    [Fact]
    public void HerdsAreOfOneNewKindEachMorningUntilAllAreKnown()
    {
        using var party = new Party("--seed=5", "--peace", "--den");
        var fauna = party.World.fauna;
        // Kinds mix once each has been met once, and a herd leaves its den all at the same time.
        (Fauna.Herd.mixAfter, Fauna.Herd.denGap) = (1, 0);
        // Starts the herds afresh under the settings above, so that no kind counts as met on the
        // first morning.
        fauna.Restore(null);
        var met = new HashSet<Fauna.Kind>();
        // One new kind is met each morning. Mixing must be false at the start of all four and true
        // after the last.
        for (int morning = 0; morning < 4; morning++)
        {
            Assert.False(fauna.Mixing);
            // Takes out yesterday's animals, as otherwise two kinds would be out and Assert.Single
            // would fail.
            Rewrite(fauna, s => s.beasts.Clear());
            fauna.Dawn();
            party.Frames(5);
            var kind = Assert.Single(fauna.Beasts.Select(beast => beast.kind).Where(kind => !kind.Lone).Distinct());
            // Add returns false for a kind that has come before, so this also fails when a herd is
            // repeated.
            Assert.True(met.Add(kind) && fauna.Met(kind) == 1);
            // The report counts the animals of each kind that are out.
            Assert.Contains($"({kind.Key}:5)", fauna.Report());
        }
        Assert.True(fauna.Mixing);
    }

    /// <summary>A herd that lives in the woods is still on its way there at dawn.</summary>
    [Fact]
    public void WhoeverSeesYesterdaysHerdGoHomeHasNotMetTodays()
    {
        using var party = new Party("--seed=5", "--peace", "--day=3");
        var fauna = party.World.fauna;
        // Yesterday's herd is a bug right beside the hero, so it is met before the count is taken
        // and remains in view after dawn.
        fauna.Spawn(Fauna.Find("bug"), herdSide: 1, party.World.hero.X + 100, grams: 0);
        party.Frames(2);
        int met = Fauna.Kinds.Sum(fauna.Met);
        fauna.Dawn();
        party.Seconds(1);
        // The morning is also when the party is saved.
        Rewrite(fauna, _ => { });
        party.Seconds(1);
        // Makes sure that today's herd is out and of another kind. Without it, an unchanged count
        // would prove nothing.
        Assert.Contains(fauna.Beasts, beast => beast.kind.Home == Fauna.Haunt.Pasture && beast.kind.Key != "bug");
        Assert.Equal(met, Fauna.Kinds.Sum(fauna.Met));
    }

    [Fact]
    public void ALoneAnimalSitsOutAStormWithItsCharge()
    {
        using var party = new Party("--seed=5", "--peace", "--fauna=climber");
        var fauna = party.World.fauna;
        party.Seconds(2);
        fauna.Beasts[0].Fill();
        // The dust is set again at each check, so the storm can't die down before the climber has
        // hidden.
        party.Until(() =>
        {
            Weather.I.Dust = 1;
            return fauna.WoodsReport().Contains("hide:climber");
        }, 20);
        // Saved while it is hidden: the record has to carry both the hiding and the full charge,
        // which must equal Herd.hold when it comes out.
        Rewrite(fauna, _ => { });
        Weather.I.Dust = 0;
        party.Frames(2);
        Assert.Equal(Fauna.Herd.hold, Assert.Single(fauna.Beasts).charge);
    }

    [Fact]
    public void ALoneAnimalThatIsSavedWhileItFleesIntoItsDenGoesOnInAndStaysThere()
    {
        using var party = new Party("--seed=5", "--peace", "--fauna=climber");
        var (fauna, den) = (party.World.fauna, party.World.WoodsDen);
        // Sols until the next animal comes: more than the test lasts.
        Fauna.Herd.woodsPauseFrom = 1;
        party.Seconds(2);
        var beast = Assert.Single(fauna.Beasts);
        beast.X = den.AtU(60);
        // The fright comes from 40 pixels farther out than the animal, so it runs into the den.
        beast.Spook(den.AtU(100));
        party.Until(() => beast.InMouth, 5);
        // Saved in the short time when it is in the mouth but still alive. The loaded animal must
        // be there too and carry on inwards.
        Rewrite(fauna, _ => { });
        beast = Assert.Single(fauna.Beasts);
        Assert.True(beast.InMouth);
        party.Until(() => !beast.Lives(), 5);
        // Leaves it time to come out again, which it must not do.
        party.Seconds(1);
        Assert.Empty(fauna.Beasts);
    }

    /// <summary>Herds may live in the woods too, though their side has a den of its own.</summary>
    [Fact]
    public void AnAnimalOfAHerdThatIsSavedInTheMouthOfTheWoodsDenGoesOnIn()
    {
        using var party = new Party("--seed=5", "--peace");
        var (fauna, den) = (party.World.fauna, party.World.WoodsDen);
        party.Frames(2);
        var beast = fauna.Spawn(Fauna.Find("bug"), den.Side, den.DeepX, grams: 0);
        beast.Emerge(den, den.AtU(100));
        party.Until(() => beast.Calm, 10);
        // Sends it home without a fright, once it has calmed down at its pasture.
        beast.Leave();
        party.Until(() => beast.InMouth, 10);
        Rewrite(fauna, _ => { });
        // A lone animal may live in the same woods, so the herd's is picked out by its kind.
        beast = fauna.Beasts.Find(one => !one.kind.Lone);
        party.Until(() => !beast.Lives(), 5);
    }

    [Theory]
    [InlineData("stick", "stick_")]
    [InlineData("stinger", "stinger_sting")]
    public void SomeStandTheirGroundUntilThePlayerHasGone(string key, string sheet)
    {
        using var drive = new Drive("--peace");
        float x = drive.Hero.X = drive.EmptyGround();
        var beast = drive.Party.World.fauna.Spawn(Fauna.Find(key), herdSide: 1, x + 60, grams: 0);
        // Eight seconds beside a player 60 pixels away may not shift it by more than a pixel.
        drive.For(8);
        Assert.Equal(x + 60, beast.X, 1f);
        Assert.StartsWith(sheet, beast.Spr.Sprite.Name);
        // Now the player is 360 pixels away, and the animal must soon move by more than 3.
        drive.Hero.X = x - 300;
        drive.Party.Until(() => Math.Abs(beast.X - x - 60) > 3, 20);
    }

    [Fact]
    public void AStingIsRaisedAgainstAPlayerWhosePartnersWreckLiesNearer()
    {
        using var drive = new Drive("--peace", "--coop");
        drive.For(6);
        float x = drive.EmptyGround();
        // The hero is wrecked first and left crawling. He then lies 30 pixels from the stinger
        // while the partner is 70 away on the other side, so a stinger that looked only at the
        // nearest player would miss the partner.
        drive.Hero.DebugHit();
        drive.Party.Until(() => drive.Hero.Status == Protagonist.Life.Crawling, 10);
        var beast = drive.Party.World.fauna.Spawn(Fauna.Find("stinger"), herdSide: 1, x, grams: 0);
        (drive.Hero.X, Seat.Second.Hero.X) = (x + 30, x - 70);
        drive.For(1);
        Assert.StartsWith("stinger_sting", beast.Spr.Sprite.Name);
    }

    [Fact]
    public void AnAnimalThatStopsRunningMovesAsLongAsItsLegsDo()
    {
        using var drive = new Drive("--peace");
        var beast = drive.Party.World.fauna.Spawn(Fauna.Find("bug"), herdSide: 1, drive.EmptyGround(), grams: 0);
        for (int fright = 0; fright < 6; fright++)
        {
            // Frightened from the left and the right in turn, so it runs back and forth and stays
            // near the empty ground.
            beast.Spook(beast.X + (fright % 2 == 0 ? -50 : 50));
            drive.Party.Until(() => beast.Calm, 8);
            float x = beast.X;
            int onTheSpot = 0;
            // Counts the frames that show a walking picture although X is the same as in the frame
            // before. At most 3 are allowed in the second after each run.
            drive.For(1, each: () => (onTheSpot, x) = (onTheSpot + (Walks() && beast.X == x ? 1 : 0), beast.X));
            Assert.InRange(onTheSpot, 0, 3);
        }

        bool Walks() => beast.Spr.Sprite.Name.StartsWith("bug_walk");
    }

    [Fact]
    public void ACactusPullsItsRootsOutBeforeItFlees()
    {
        using var drive = new Drive("--peace");
        float x = drive.EmptyGround();
        var beast = drive.Party.World.fauna.Spawn(Fauna.Find("cactus"), herdSide: 1, x, grams: 0);
        // Grazing is when its roots are in the ground, so the fright has to wait for this picture.
        drive.Party.Until(() => beast.Spr.Sprite == Tex.Maybe("cactus_graze")[0], 20);
        // Read again, since it may have walked before it took root. For a second after the fright
        // X must not change at all.
        x = beast.X;
        beast.Spook(x - 50);
        drive.For(1);
        Assert.Equal(x, beast.X);
        drive.Party.Until(() => beast.X > x + 30, 3);
    }

    /// <summary>The oracle raises a dome in the dunes for whoever gets a backpack there.</summary>
    [Theory]
    [InlineData("stinger")]
    [InlineData("cactus")]
    public void AnAnimalWalksOutFromUnderADomeAndDoesNotSlide(string key)
    {
        using var drive = new Drive("--peace");
        float x = drive.Hero.X = drive.EmptyGround();
        var beast = drive.Party.World.fauna.Spawn(Fauna.Find(key), herdSide: 1, x + 60, grams: 0);
        drive.For(3);
        var dome = new SceneObject("dome", drive.Party.World.Stage) { Position = new(x, 0) }.Add<EnergyDome>();
        // The dome reaches 100 pixels to each side of x and the animal stands at x + 60, so it has
        // some 40 to walk to the edge.
        dome.Init(halfWidth: 100, height: 100, sortingOrder: 0);
        dome.Raise();
        float was = beast.X;
        int slid = 0;
        // Counts the frames in which it moved without a walking picture. Up to 10 are let pass in
        // the eight seconds.
        drive.For(8, each: () => (slid, was) = (slid + (beast.X != was && !Walks() ? 1 : 0), beast.X));
        Assert.True(dome.Clear());
        Assert.InRange(slid, 0, 10);

        bool Walks() => beast.Spr.Sprite.Name.StartsWith(key + "_walk");
    }

    [Fact]
    public void ACactusGetsOutOfItsGrottoHoweverSlowlyAnimalsWalk()
    {
        using var party = new Party("--seed=5", "--peace", "--biome=desert", "--fauna=cactus", "--dunesherd");
        // Set before the first frames, so the cactus comes out at this slow pace from the start.
        Fauna.Herd.speed = 5;
        party.Frames(2);
        var beast = party.World.fauna.Beasts.First(beast => beast is Cactus);
        party.Until(() => !beast.InMouth, 25);
    }

    [Fact]
    public void TheQuickestAnimalsStopAtTheirPastureEvenAtTenFramesASecond()
    {
        using var party = new Party("--seed=5", "--peace");
        (Fauna.Herd.speed, Fauna.Herd.climberPace, Time.ForcedDelta) = (80, 3, 0.1f);
        var beasts = Enumerable.Range(0, 20)
            .Select(_ => party.World.fauna.Spawn(Fauna.Find("climber"), herdSide: 1, x: 1000, grams: 0)).ToList();
        // The goals lie a pixel apart, from 1200 to 1219, so the long steps meet them at many
        // different offsets. An animal that kept stepping over its goal would not be calm after
        // these 60 frames, which are 6 seconds.
        for (int i = 0; i < beasts.Count; i++) beasts[i].Come(1200 + i);
        party.Frames(60);
        Assert.All(beasts, beast => Assert.True(beast.Calm));
    }

    /// <param name="end">
    /// where the map ends, or where the strait begins that is 200 wide around 900: only the islands have water
    /// </param>
    [Theory]
    [InlineData("wastes", 7450)]
    [InlineData("islands", 800)]
    public void AFrightenedAnimalStopsAtTheMapsEndAndAtTheWater(string biome, float end)
    {
        using var party = new Party("--seed=5", "--peace", "--biome=" + biome, "--straits=900:200");
        party.Frames(2);
        var beast = party.World.fauna.Spawn(Fauna.Find("bug"), herdSide: 1, end - 60, grams: 0);
        for (int fright = 0; fright < 4; fright++)
        {
            // Each fright comes from behind and drives it on towards the end, even when it already
            // stands there.
            beast.Spook(beast.X - 50);
            party.Seconds(1.2f);
        }
        // It started 60 pixels short, so it must have run at least 20 and may not be past the end.
        // The sheet is checked too, as it mustn't walk on the spot there.
        Assert.InRange(beast.X, end - 40, end);
        Assert.DoesNotContain("walk", beast.Spr.Sprite.Name);
    }

    /// <summary>Saves the animals, changes their record, and loads it.</summary>
    static void Rewrite(Fauna fauna, Action<HerdSave> change)
    {
        // The record goes straight back into the same Fauna without a file. With an empty change
        // this is a plain save and load; an edited record, such as one with its beasts cleared,
        // sets up a case.
        var record = fauna.Capture();
        change(record);
        fauna.Restore(record);
    }
}

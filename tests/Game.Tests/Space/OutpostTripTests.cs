/*
 * Sends players through an outpost's portal in a running party and checks the hero, his view, the
 * receiver's debt and the save on the way. Most tests begin with Paid, which gives an outpost that
 * is already open, go on with Enter, which sets a hero beside it and presses Down, and then use
 * Await to run the game until the trip of that seat reaches a step. Of(seat) is the trip, and
 * Puppet and Screen are there only during parts of it, so their coming and going marks its stages.
 * The helpers search the running game's static lists, so a test that loads a save closes its first
 * party before it opens the next.
 */
using Tarnwel;
using static Tarnwel.GameInput;
using static Tarnwel.OutpostTrip;

namespace Game.Tests.Space;

/// <summary>
/// An outpost's portal, once it is paid for, carries one player. His walker melts into the ground, where he steers it as a clot,
/// with red murk around his view. Then it comes up and takes the forms of two creatures before it is a walker again.
/// </summary>
public class OutpostTripTests
{
    /// <summary>
    /// Looked up anew at each use, so after a load it is the loaded outpost. It throws when there
    /// is none, so nothing may read it once a test has discarded the outpost.
    /// </summary>
    static Outpost Post => Outpost.All[0];
    /// <summary>
    /// Null while no creature walks, which is how the tests tell the end of one form from the start
    /// of the next.
    /// </summary>
    static PortalPuppet Puppet => Scenes.All<PortalPuppet>().LastOrDefault();
    static PortalScreen Screen => Scenes.First<PortalScreen>();
    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "party.json");

    /// <summary>
    /// The 99 grams are far more than the three that are owed, and the receiver takes only its due.
    /// The portal then wakes for some seconds before it opens, and a player can enter only after
    /// that.
    /// </summary>
    static Party Paid(params string[] keys)
    {
        var party = new Party(["--seed=5", "--peace", "--outpost", .. keys]);
        Post.Receiver.Charge(99);
        party.Until(() => Post.Now == Outpost.State.Open, 10);
        return party;
    }

    /// <summary>
    /// The returned visitor steers whatever the player is at the time: clot, creature or walker.
    /// </summary>
    static Visitor Enter(Party party, int seat = 0)
    {
        var player = new Visitor(party, seat);
        Seat.All[seat].Hero.X = Post.X - 20;
        player.Press(Command.Down);
        return player;
    }

    /// <summary>
    /// Compares for equality, so the step must be the present one or still to come, and the trip
    /// must exist. The step's name goes along to tell which wait ran out of time.
    /// </summary>
    static void Await(Party party, Step step, int seat = 0) => party.Until(() => Of(seat).Doing == step, 20, step.ToString());

    /// <summary>
    /// An empty list means that nothing of the walker is drawn, and the tests take it as the sign
    /// that he is hidden.
    /// </summary>
    static List<SpriteRenderer> Shown(Protagonist hero)
    {
        List<SpriteRenderer> layers = [];
        hero.AllLayers(layers);
        return layers;
    }

    /// <summary>Asserts that the hero is seen in his own materials, open to hits, and walks when his player says so.</summary>
    static void AssertHimselfAgain(Party party, int seat = 0)
    {
        var (hero, player) = (Seat.All[seat].Hero, new Visitor(party, seat));
        // The check itself moves the hero: it walks him left for a second, so he needs more than
        // 20 pixels of free ground there. The lean is then set back to 0, or he would walk on in
        // the caller's next steps.
        float from = hero.X;
        player.Lean(side: -1);
        party.Seconds(1);
        player.Lean(side: 0);
        Assert.True(hero.X < from - 20);
        Assert.False(hero.Concealed || hero.WalkOnly || Of(seat).Lives());
        Assert.NotEmpty(Shown(hero));
        // A layer without a material passes, because null == true is false.
        Assert.DoesNotContain(Shown(hero), layer => layer.Material?.ShaderName.Contains("Glitch") == true);
    }

    /// <summary>
    /// The plants that grow there in front of the water are hidden while he travels, and come back behind the clearing murk.
    /// </summary>
    [Fact]
    public void NothingShinesThroughATravellersMurkOnTheIslands()
    {
        using var party = Paid("--biome=islands");
        int murk = PortalScreen.ORDER;
        // Searches the scene again at each call, and takes only pictures whose order is below the
        // murk's, which are therefore drawn behind it.
        IEnumerable<string> InFront() => Scenes.All<SpriteRenderer>()
            .Where(picture => picture.Enabled && picture.SortingLayer == HeatHaze.FRONT && picture.Order < murk)
            .Select(picture => picture.Object.Name);
        Enter(party);
        Await(party, Step.Merge);
        // Without plants in front at the start, the empty list further down would prove nothing.
        Assert.NotEmpty(InFront());
        Await(party, Step.Under);
        party.Seconds(0.5f);
        Assert.Empty(InFront());
        Await(party, Step.Rise);
        party.Until(() => InFront().Any(), 1);
        var screen = Scenes.First<PortalScreen>().Object.Get<SpriteRenderer>();
        // The murk is still on when the first plant is back, and still in front of it, so the
        // plant doesn't pop up on a clear screen.
        Assert.Equal((true, HeatHaze.FRONT, murk), (screen.Enabled, screen.SortingLayer, screen.Order));
    }

    [Fact]
    public void ATravellerLeavesNoFeetInSoftSand()
    {
        using var party = Paid("--biome=desert", "--walker=legs");
        var hero = party.World.hero;
        bool Sunk() => hero.Object.GetAll<SpriteRenderer>().Any(r => r.Enabled && r.Object.Name == "sand_ghost");
        Enter(party);
        int alone = 0;   // frames in a row in which the feet are seen without their walker
        party.Until(() =>
        {
            // Two such frames in a row bring the count to 2 and fail the test. A single one is let
            // through, as the count falls back to 0 in the next frame.
            alone = Sunk() && !hero.Picture.Enabled ? alone + 1 : 0;
            Assert.InRange(alone, 0, 1);
            return !Of(seat: 0).Lives();
        }, 40);
        // The feet must be seen at the end, or the loop above would also pass with a walker that
        // never sinks in.
        Assert.True(Sunk());
    }

    [Fact]
    public void TheClotUnderTheGroundKeepsItsTailInAPause()
    {
        using var party = Paid();
        var player = Enter(party);
        Await(party, Step.Under);
        // The clot has to be on the move, so that it has a tail to lose when the pause begins.
        player.Hold(Command.Left);
        party.Seconds(2);
        float Width() => Of(seat: 0).Object.Find("clot").Scale.X;
        float before = Width();
        Halt.Paused = true;
        party.Seconds(5);
        // Compared without tolerance: frames go on for five seconds, but none may change the
        // width.
        Assert.Equal(before, Width());
    }

    /// <summary>The clot's place tells how dark it is: the walker itself stays at the portal until the clot has come up.</summary>
    [Fact]
    public void UnderAWoodTheTravellerSeesItsDark()
    {
        const float NOON = 0.5f;
        using var party = Paid();
        party.World.SkyClock(NOON);
        // The full dark begins 800 pixels left of the portal, while the walker stays 20 pixels
        // from it. So a darkness of 1 can only come from the clot's place.
        Gloom.Add(party.World, left: -100000, right: Post.X - 800, static () => 1);
        var player = Enter(party);
        Await(party, Step.Under);
        Assert.InRange(LightCore.Darkness, 0, 0.001f);
        player.Hold(Command.Left);
        party.Until(static () => LightCore.Darkness == 1, 4);
        Assert.Equal(Step.Under, Of(seat: 0).Doing);
    }

    [Fact]
    public void TheClotShedsAsManySparksOnAFastScreen()
    {
        int usual = Sparks(fps: 60);
        // Sparks shed per frame instead of per second would be about four times as many at 240
        // frames a second, well above the upper bound of twice the usual number.
        Assert.InRange(Sparks(fps: 240), usual / 2, 2 * usual);

        static int Sparks(int fps)
        {
            // The sorting order of the clot's sparks.
            const int ORDER = Entity.ORDER_UNDERGROUND + 2;
            using var party = Paid();
            var player = Enter(party);
            Await(party, Step.Under);
            player.Hold(Command.Left);
            Time.ForcedDelta = 1f / fps;
            // Two seconds at either rate: 120 frames at 60 a second, 480 at 240.
            party.Frames(2 * fps);
            return Scenes.All<SpriteRenderer>().Count(r => r.Object.Name == "prim" && r.Object.ActiveInTree && r.Order == ORDER);
        }
    }

    [Theory]
    [InlineData("legs")]
    [InlineData("tracks")]
    [InlineData("spider")]
    public void AWalkerCrossesUnderTheGroundAndIsTwoCreaturesBeforeItIsItself(string walker)
    {
        using var party = Paid("--walker=" + walker);
        var (hero, player) = (party.World.hero, Enter(party));
        Await(party, Step.Under);
        Assert.True(hero.Concealed);
        Assert.Empty(Shown(hero));
        // An Up this early must not bring him to the surface. The same key works two seconds
        // later.
        player.Press(Command.Up);
        Assert.Equal(Step.Under, Of(seat: 0).Doing);

        player.Hold(Command.Left);
        party.Seconds(2);
        // The clot is at least 1200 pixels away when it comes up, so a camera left at the portal
        // would miss this tolerance of 400.
        Assert.Equal(Of(seat: 0).CamX, party.World.ViewCamera(0).Object.Position.X, 400f);
        player.Press(Command.Up);
        Await(party, Step.Rise);
        Assert.InRange(Post.X - hero.X, 1200, 1400);
        // The fee is used up as soon as he rises: the portal sleeps and asks for all three grams
        // again.
        Assert.Equal((Outpost.State.Sleep, 3), (Post.Now, Post.Receiver.Owed));

        List<PortalForms.Form> forms = [];
        player.Hold(Command.Left);
        for (int i = 0; i < 2; i++)
        {
            party.Until(() => Puppet != null, 3);
            float from = hero.X;
            party.Seconds(1);
            // The hidden hero is carried along at the creature's place, so he is already where it
            // stands when it gives way to him.
            Assert.True(hero.X == Puppet.X && hero.X < from - 5 && hero.Concealed && Shown(hero).Count == 0);
            forms.Add(Puppet.Form);
            party.Until(() => Puppet == null, 3);
        }
        // Intersect drops duplicates, so 2 means that both forms are big ones and that they
        // differ. The same form twice would give 1.
        Assert.Equal(2, forms.Intersect(PortalForms.Big).Count());
        party.Until(() => Screen == null, 5);
        AssertHimselfAgain(party);
        // With one gram paid the receiver still owes two, so the beam can find something to charge
        // when the hero stands beside it.
        Post.Receiver.Charge(1);
        (hero.X, hero.Energy) = (Post.Receiver.X - 20, 5);
        player.Hold(Command.Action);
        party.Until(() => hero.BeamTarget.Lives(), 2);
    }

    [Fact]
    public void AnIdleClotSwaysAndOneWhoseTimeIsUpSurfacesAtItsPortalAsSmallFry()
    {
        using var party = Paid();
        var player = Enter(party);
        // No key is held: the clot must swing out to the right by itself, and then to the left
        // within 1.1 seconds.
        party.Until(() => Of(seat: 0).CamX > Post.X + 99, 6);
        party.Until(() => Of(seat: 0).CamX < Post.X - 99, 1.1f);
        player.Hold(Command.Left);
        Await(party, Step.Lost);
        Assert.Equal(1, Screen.Blackout);
        // He is far off when his time runs out, so a creature exactly at the portal can only have
        // been brought back there.
        Assert.True(Of(seat: 0).CamX < Post.X - 2000);
        // Released before the creature comes, or it would walk off and its place would no longer
        // equal the portal's.
        player.Lean(side: 0);
        party.Until(() => Puppet != null, 4);
        Assert.Contains(Puppet.Form, PortalForms.Small);
        Assert.Equal((Post.X, 0, 3), (Puppet.X, Screen.Blackout, Post.Receiver.Owed));
        Assert.Contains(party.Said, line => line.EndsWith("(время вышло, плата сгорела)"));
    }

    [Fact]
    public void EveryFormHasABodyThatWalks()
    {
        using var party = new Party("--seed=5", "--peace");
        foreach (var form in PortalForms.Big.Concat(PortalForms.Small))
        {
            var puppet = PortalPuppet.Make(party.World.Stage, form, x: 0, facing: 1, order: 0);
            List<SpriteRenderer> layers = [];
            // Half a second to the left from x = 0, so a form that walks ends below zero.
            puppet.Step(0.5f, dir: -1);
            puppet.Layers(layers);
            Assert.True(puppet.X < 0 && layers.Count > 0 && layers.TrueForAll(layer => Tex.InkOf(layer.Sprite).W > 0), $"{form}");
        }
    }

    /// <summary>While he changes, the walker and the gorilla are seen in turn. Only the gorilla's body has several pictures.</summary>
    [Fact]
    public void AWalkerIsTornWhenHeBecomesAGorillaAndWhenHeIsHimselfAgain()
    {
        using var party = Paid();
        var (hero, player) = (party.World.hero, Enter(party));
        Await(party, Step.Under);
        party.Seconds(0.5f);
        player.Press(Command.Up);
        Await(party, Step.Rise);
        // Set between the start of the rise and the first creature, which is then surely the
        // gorilla.
        Of(seat: 0).formA = PortalForms.Big.ToList().FindIndex(static form => form.Alien == AlienParts.Gorilla);
        party.Until(() => Puppet != null, 3);
        AssertTorn();
        party.Seconds(1);
        party.Until(() => Shown(hero).Count > 0, 3);
        AssertTorn();

        void AssertTorn()
        {
            int seen = 0;
            for (int i = 0; i < 15; i++, party.Frames())
            {
                // Frames that show the creature are skipped. The loop's own step still runs the
                // next frame, and the count below makes sure that the walker was seen at all.
                if (Shown(hero).Count == 0) continue;
                Assert.Contains("Glitch", hero.Picture.Material.ShaderName);
                seen++;
            }
            Assert.True(seen > 0);
        }
    }

    /// <summary>
    /// A traveller may use doors again while his walker still shivers now and then. In the second row he enters during a shiver.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.28f)]
    public void WhoGoesStraightIntoARoomComesOutOfItAsHimself(float seconds)
    {
        using var party = Paid("--secret");
        var (hero, room) = (party.World.hero, Scenes.First<SecretCabin>().Guests);
        // Taken before the trip, as the material that he must wear again at the very end.
        var lit = hero.Picture.Material;
        var visitor = new Explore.Explorer(party);
        Enter(party);
        Await(party, Step.Under);
        party.Seconds(0.5f);
        visitor.Press(Command.Up);
        party.Until(() => !SeatAway(0), 10);
        party.Seconds(seconds);
        visitor.PassDoor(room);
        Assert.True(room.Inside[0]);
        party.Seconds(2);
        // Indoors he wears the unlit material. A shiver that ends after he has passed the door
        // must not put the outdoor one back.
        Assert.Equal(World.UnlitMaterial, hero.Picture.Material);
        visitor.PassDoor(room);
        party.Seconds(1);
        Assert.Equal((false, lit), (room.Inside[0], hero.Picture.Material));
        AssertHimselfAgain(party);
    }

    /// <summary>After these seconds the hero melts into the ground, travels there as a clot, or is a creature above it.</summary>
    [Theory]
    [InlineData(1.2f)]
    [InlineData(3)]
    [InlineData(7.5f)]
    public void AVanishedOutpostLetsTheHeroGo(float seconds)
    {
        using var party = Paid();
        (GameConfig.I.outpost.tripTime, GameConfig.I.outpost.darkHold) = (5, 0);
        Enter(party);
        // Nobody presses Up. With the trip cut to 5 seconds, the 7.5 of the last row are enough
        // for his time to run out and a creature to appear.
        party.Seconds(seconds);
        Post.Object.Discard();
        // The second that this check lets him walk is all the time that the trip has to release
        // him.
        AssertHimselfAgain(party);
        Assert.True(Screen == null && Puppet == null);
    }

    [Theory]
    [InlineData(false, Outpost.State.Open)]
    [InlineData(true, Outpost.State.Sleep)]
    public void APartySavedOnTheWayHasEitherItsFeeOrItsCrossing(bool surfaced, Outpost.State state)
    {
        using (var party = Paid(SaveKey))
        {
            var player = Enter(party);
            player.Hold(Command.Left);
            party.Seconds(4);
            if (surfaced)
            {
                // Action brings the clot up as well as Up does.
                player.Press(Command.Action);
                party.Until(() => Puppet != null, 3);
            }
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party("--peace", SaveKey);
        // Under the ground the save keeps the open portal and the hero near it. Once he has
        // surfaced, the portal sleeps and he is more than 1000 pixels away.
        Assert.Equal((state, surfaced), (Post.Now, next.World.hero.X < Post.X - 1000));
        next.Seconds(3);
        AssertHimselfAgain(next);
    }

    /// <summary>The water stops both the clot and the creatures: from beyond it no walker could come home.</summary>
    [Fact]
    public void NobodyGetsBeyondAStrait()
    {
        using var party = Paid("--biome=islands");
        Water.Straits.Add(new(Post.X + 400, Post.X + 600));
        var player = Enter(party);
        player.Hold(Command.Right);
        // Standing still counts only beyond 300 pixels, as the clot may also be at rest before it
        // sets off.
        party.Until(() => Of(seat: 0).CamX > Post.X + 300 && Of(seat: 0).CamVx == 0, 10);
        player.Press(Command.Up);
        Await(party, Step.Rise);
        player.Hold(Command.Right);
        party.Until(() => Of(seat: 0) == null, 11);
        // The strait begins 400 pixels right of the portal, so the creatures must not have carried
        // him past its near bank.
        Assert.InRange(party.World.hero.X, Post.X + 300, Post.X + 400);
    }

    [Fact]
    public void OneFeeCarriesOnePlayerAndTheOtherStaysInTheWorld()
    {
        using var party = Paid("--coop");
        party.Until(() => party.World.Walkers().Count == 2 && !Seat.Second.Hero.LeavingBase, 10);
        // The second player goes first and uses the fee, so the first one's Down at the same
        // portal leaves him where he is.
        var second = Enter(party, seat: 1);
        Enter(party);
        Assert.Equal((false, true), (SeatAway(0), SeatAway(1)));
        second.Hold(Command.Left);
        party.Seconds(4);
        Assert.Equal(Of(seat: 1).CamX, party.World.ViewCamera(1).Object.Position.X, 400f);
        Assert.Equal(party.World.hero, Assert.Single(party.World.Walkers()));
        // The first player must be free to walk while his partner is still under the ground.
        AssertHimselfAgain(party);
        second.Press(Command.Up);
        party.Until(() => Of(seat: 1) == null, 11);
        AssertHimselfAgain(party, seat: 1);
    }
}

/*
 * Plays the hangar in the base as its players see it: a test starts a peaceful party with launch
 * keys, passes the room's door, presses Up at a bay and runs frames until pilot and walkers are
 * where they belong. Explorer feeds the input and moves time on, while Hangar and Parked read the
 * state of the current world. Tests of saving use two Explorers in turn: the first writes the save
 * and is disposed of, then the second starts with the save key alone, so launch keys such as
 * --hangar no longer count. Several tests first assert a state midway, because their last
 * assertion would prove little without it.
 */
using Tarnwel;
using static Tarnwel.GameInput;

namespace Game.Tests.Explore;

public class HangarTests
{
    /// <summary>Pixels beside a bay's middle, from where its walker can still be taken.</summary>
    const float BESIDE = 20;

    /// <summary>
    /// Looked up at each use, so that after a second Explorer has started it gives the new party's
    /// hangar.
    /// </summary>
    static SecretHangar Hangar => World.I.Hq.Hangar;

    /// <summary>
    /// Asks the game's own search with a tiny rectangle at the bay's position, and compares the
    /// kind it finds. The question is put for seat 0, so it is false for the walker that the first
    /// player drives himself, and for one that is still on its way home.
    /// </summary>
    static bool Parked(WalkerKind kind) =>
        SecretHangar.OtherNear(World.I, seat: 0, new(Hangar.SlotX(kind), 0, 1, 1), out var found, out _, out _) && found == kind;

    /// <summary>
    /// The first biome keeps the door shut; the second opens it, and so does the launch key without
    /// any progress.
    /// </summary>
    [Theory]
    [InlineData("--biome=wastes", false)]
    [InlineData("--hangar",       true)]
    [InlineData("--biome=desert", true)]
    public void ItOpensWithTheSecondBiome(string key, bool open)
    {
        using var v = new Explorer(key);
        // PassDoor only presses Up in the doorway and lets 0.7 seconds go by. At a shut door it
        // returns just the same, so Inside has to tell the two cases apart.
        v.PassDoor(Hangar.Guests);
        Assert.Equal(open, Hangar.Inside);
    }

    [Fact]
    public void ThePilotChangesOverAndTheWalkerLeftBehindDrivesHome()
    {
        using var v = new Explorer("--biome=desert", "--walker=spider");
        v.PassDoor(Hangar.Guests);
        // His own spider is no walker to change to, so its bay counts as empty although he has
        // just come in with it.
        Assert.Equal((true, false), (Parked(WalkerKind.Legs), Parked(WalkerKind.Spider)));
        v.Stand(Hangar.SlotX(WalkerKind.Legs) + BESIDE);
        v.Press(Command.Up);
        // The new kind alone isn't enough: he must also sit in the machine, with no astronaut left
        // over. The old walker's drive home gets a wait of its own, as it may end later.
        v.Party.Until(() => v.Hero.Kind == WalkerKind.Legs && v.Hero.Machine && !Astronaut.Active, 30);
        v.Party.Until(() => Parked(WalkerKind.Spider), 10);
        Assert.Equal((true, false, false), (Hangar.Inside, Parked(WalkerKind.Legs), v.Hero.Held));
    }

    [Fact]
    public void AnEmptyWalkerComesToRestInItsBayOnASlowComputerToo()
    {
        using var v = new Explorer("--biome=desert", "--walker=spider");
        v.PassDoor(Hangar.Guests);
        // A tenth of a second for each frame and for getting up to speed: from some of these places it would step over its bay.
        (Time.ForcedDelta, GameConfig.I.titan.walkerRamp) = (0.1f, 0.1f);
        // The starts lie 100 to 109 pixels beside the bay, one pixel apart, so that the long steps
        // reach its middle at different offsets.
        for (int away = 100; away < 110; away++)
            SecretHangar.Abandon(v.World, seat: 0, WalkerKind.Legs, Hangar.SlotX(WalkerKind.Legs) + away, face: 1, closing: null);
        v.Party.Frames(2);
        // With these launch keys the legs stand in their bay from the start. Unless they are seen
        // to be away first, the wait below would succeed at once.
        Assert.False(Parked(WalkerKind.Legs));
        v.Party.Until(() => Parked(WalkerKind.Legs), 10);
    }

    [Fact]
    public void TheWalkerLeftBehindKeepsItsBackpackWhileItsLadderGoesIn()
    {
        using var v = new Explorer("--biome=desert", "--walker=legs");
        v.PassDoor(Hangar.Guests);
        v.Stand(Hangar.SlotX(WalkerKind.Spider) + BESIDE);
        v.Press(Command.Up);
        v.Party.Until(() => v.Hero.Kind == WalkerKind.Spider, 30);
        // "left walker" is seen until ladder and cabin are shut; then "hangar mover" drives to the bay in its place.
        for (int i = 0; i < 150; i++)
        {
            // 150 frames are 2.5 seconds. They are checked one by one, since a gap or a doubling
            // at the handover might last a single frame.
            v.Party.Frames();
            Assert.Contains(Hangar.Object.GetAll<SpriteRenderer>(),
                static part => part.Enabled && part.Object.Parent.Name == "Backpack");
            // Unequal means that exactly one of the two is visible.
            Assert.True(Shown("left walker") != Shown("hangar mover " + WalkerKind.Legs.Id), "It is there twice, or not at all.");
        }

        // An object that isn't found counts as not shown, and so does one whose pictures are all
        // disabled.
        static bool Shown(string name) =>
            Scenes.Find(name).Alive() is { } found && found.GetAll<SpriteRenderer>().Any(static part => part.Enabled);
    }

    /// <summary>The way to the other walker may lead through the door, where Up would let him out.</summary>
    [Fact]
    public void ImpatienceDoesNotLeadHimOutWhileHeChangesOver()
    {
        using var v = new Explorer("--biome=desert", "--walker=spider");
        v.PassDoor(Hangar.Guests);
        v.Stand(Hangar.SlotX(WalkerKind.Legs) + BESIDE);
        v.Press(Command.Up);
        while (AstroEscape.I == null && Hangar.Inside) v.Press(Command.Up);
        // The loop ends when he begins to climb out or when he has left the room; this tells which
        // of them it was.
        Assert.True(Hangar.Inside);
        v.Party.Until(() => v.Hero is { Machine: true, Held: false }, 30);
    }

    [Fact]
    public void WhoeverGetsTheOtherKindByACheatOnHisWayToItIsFreeAtOnce()
    {
        using var v = new Explorer("--biome=desert");
        v.PassDoor(Hangar.Guests);
        v.Stand(Hangar.SlotX(WalkerKind.Legs) + BESIDE);
        v.Press(Command.Up);
        // The cheat has to come while he is being led to the other walker, or the test would show
        // nothing.
        Assert.True(v.Hero.Held);
        CheatDeck.SetWalker(WalkerKind.Legs);
        v.Party.Seconds(2);
        Assert.Equal((false, true, null), (v.Hero.Held, v.Hero.Machine, AstroEscape.I));
    }

    [Fact]
    public void ThePilotGetsOutOnlyAtHisOwnBayAndIsSavedThere()
    {
        using (var v = new Explorer("--biome=desert", "--walker=spider", Explorer.SaveKey))
        {
            v.PassDoor(Hangar.Guests);
            // He gets out only within 16 pixels of the bay's middle.
            v.Stand(Hangar.SlotX(WalkerKind.Spider) + 20);
            // The 20 pixels from which another walker can be taken are too many for leaving his
            // own.
            v.Press(Command.Up);
            Assert.Null(AstroEscape.I);
            v.Stand(Hangar.SlotX(WalkerKind.Spider) + 10);
            v.Press(Command.Up);
            v.Party.Until(() => Astronaut.Out, 15);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
        {
            Assert.True(Hangar.Inside && Astronaut.Out && ParkedWalker.I.Sprite.Enabled);
            v.Party.Seconds(2);
            v.PassDoor(Hangar.Guests);
            // The parked walker belongs to the room's picture and must vanish with it, though it
            // still stands inside.
            Assert.False(ParkedWalker.I.Sprite.Enabled);

            v.PassDoor(Hangar.Guests);
            v.Stand(Hangar.SlotX(WalkerKind.Legs));
            v.Press(Command.Up);
            v.Party.Until(() => v.Hero.Kind == WalkerKind.Legs && !Astronaut.Active, 15);
            // While he was on foot the spider was still his own. It counts as parked only now that
            // he drives the legs.
            v.Party.Until(() => Parked(WalkerKind.Spider), 10);
        }
    }

    [Fact]
    public void AWalkerSavedWhileItsPilotChangedOverDrivesHomeWhenHeTakesAnother()
    {
        using (var v = new Explorer("--biome=desert", "--walker=spider", Explorer.SaveKey))
        {
            v.PassDoor(Hangar.Guests);
            v.Stand(Hangar.SlotX(WalkerKind.Legs) + BESIDE);
            v.Press(Command.Up);
            // He is climbing out beside the bay of the legs, so the save finds his spider far from
            // its own bay.
            v.Party.Until(() => AstroEscape.I != null, 10);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
        {
            float left = ParkedWalker.I.X;
            // Were it already near its bay, the drive home would prove nothing.
            Assert.True(Math.Abs(left - Hangar.SlotX(WalkerKind.Spider)) > 50);
            v.Stand(Hangar.SlotX(WalkerKind.Legs));
            v.Press(Command.Up);
            // The drive must begin where the walker was left. The 5 pixels allow for what it
            // covers during the press.
            Assert.Equal(left, Scenes.Find("hangar mover spider").Position.X, 5f);
            v.Party.Until(() => Parked(WalkerKind.Spider), 10);
        }
    }

    /// <summary>He comes to the next bay while the spider's lid is still closing, and can't change over yet.</summary>
    [Fact]
    public void AnotherWalkerInvitesAPilotOnFootOnlyOnceUpTakesHimIn()
    {
        using var v = new Explorer("--biome=winter", "--walker=spider");
        v.World.atlas.Add(new() { key = "desert", visit = v.World.VisitCount + 1 });
        v.PassDoor(Hangar.Guests);
        v.Stand(Hangar.SlotX(WalkerKind.Spider));
        v.Press(Command.Up);
        v.Party.Until(() => Astronaut.Out, 15);
        First.Fed = new() { Axis = 127, Boost = true };
        SpriteRenderer legs = null;
        // The search hands out the walker's picture through the captured variable, which
        // afterwards holds the result of the last, successful call.
        v.Party.Until(() => SecretHangar.OtherNear(v.World, seat: 0, Astronaut.I.BoardRect, out _, out _, out legs), 2);
        First.Fed = new();
        v.Party.Until(() => legs.Object.GetAll<SpriteRenderer>().Any(static part => part.Enabled && part.Object.Name == "whiten"), 5);
        v.Press(Command.Up);
        // The sign and the key must agree: the first Up after "whiten" appears has to send him to
        // the ladder. His kind is already that of the walker he is about to board.
        Assert.Equal((AstroEscape.Phase.ToLadder, WalkerKind.Legs), (AstroEscape.I.Now, v.Hero.Kind));
    }

    /// <summary>The only view here shows the first player's copy of the hangar.</summary>
    [Fact]
    public void TheSecondPlayerSwapsInHisOwnCopyThoughNoViewShowsIt()
    {
        using var v = new Explorer("--biome=desert", "--walker=spider", "--coop");
        // By then the second walker has come out of the base.
        v.Party.Seconds(6);
        v.PassDoor(Hangar.Guests);
        v.PassDoor(Hangar.Guests, seat: 1);
        v.Stand(Hangar.SlotX(WalkerKind.Legs) + BESIDE, seat: 1);
        v.Press(Command.Up, seat: 1);
        v.Party.Until(() => Seat.Second.Hero is { Machine: true } second && second.Kind == WalkerKind.Legs, 30);
        // Parked looks for seat 0, so it sees the first player's copy, where the legs still stand
        // although his partner has taken his own.
        Assert.Equal((WalkerKind.Spider, true), (v.Hero.Kind, Parked(WalkerKind.Legs)));
    }

    [Fact]
    public void AHeroWhoWasInAnotherRoomBeforeStillWalksInFrontOfTheParkedWalkers()
    {
        using var v = new Explorer("--hangar");
        var cabin = Scenes.First<SecretCabin>().Guests;
        v.PassDoor(cabin);
        v.PassDoor(cabin);
        v.PassDoor(Hangar.Guests);
        // He has been in and out of the cabin, so whatever that room did to his sorting must not
        // keep the hangar from putting him in front.
        Assert.True(v.Hero.Object.Get<SortingGroup>() is { Enabled: true, Order: > Secrets.ORDER_FRONT });
    }

    [Fact]
    public void TheBaseWaitsForAPilotOnFootUntilHeHasAMachineAgain()
    {
        using var v = new Explorer("--biome=desert", "--titan");
        ShuttleDrop.FromSpace(v.World, resetTower: false);
        v.Party.Until(() => Astronaut.Out, 60);
        v.Party.Seconds(3);
        Assert.True(v.World.Hq.HangarOpen);

        TitanField.I.Resume(Astronaut.I.X + 150, face: -1, pilot: false, hp: float.NaN);
        // Goes in steps of 5 pixels, 300 at most, which is twice the way to the titan, and stops
        // as soon as it is near enough to board.
        for (int step = 0; step < 60 && TitanSwap.AstroNear() == null; step++) v.Stand(Astronaut.I.X + 5);
        v.Press(Command.Up);
        v.Party.Until(() => TitanField.SeatIn(0), 30);
        // His walker comes out to follow the titan.
        Assert.Equal((Hangar.X, true), (v.Hero.X, v.World.Hq.Receiving));
        v.Party.Seconds(1);
        Assert.Equal((false, false), (v.World.Hq.HangarOpen, v.World.Hq.Receiving));
    }

    /// <summary>His partner would see the gate stand open, and its sign of welcome, for as long as he is in orbit.</summary>
    [Fact]
    public void TheBaseWaitsNoLongerForAPilotWhoIsKilledOnHisWayToIt()
    {
        using var v = new Explorer("--biome=desert", "--coop");
        v.Stand(Hangar.X + 700);
        ShuttleDrop.FromSpace(v.World, resetTower: false, seat: 1);
        v.Party.Until(() => Astronaut.Second is { IsOut: true }, 60);
        v.Party.Frames(2);
        Assert.True(v.World.Hq.HangarOpen);
        // The hit has to count, or he would never be sent to orbit and the gate would have no
        // reason to close.
        Assert.True(Astronaut.Second.HitByEnemy(grams: 1));
        v.Party.Until(() => PlatformVisit.SeatOn(1), 15);
        v.Party.Seconds(1);
        Assert.False(v.World.Hq.HangarOpen);
    }

    [Fact]
    public void TheBaseStillWaitsForAPilotOnFootAfterALoad()
    {
        using (var v = new Explorer("--biome=desert", Explorer.SaveKey))
        {
            ShuttleDrop.FromSpace(v.World, resetTower: false);
            v.Party.Until(() => Astronaut.Out, 60);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
        {
            v.Party.Until(() => Astronaut.Out, 10);
            v.Party.Seconds(3);
            Assert.True(v.World.Hq.HangarOpen);

            // Once he has been inside, it waits no longer, though he leaves on foot again.
            v.PassDoor(Hangar.Guests);
            v.PassDoor(Hangar.Guests);
            v.Stand(Hangar.X + 200);
            v.Party.Seconds(3);
            Assert.False(v.World.Hq.HangarOpen);
        }
    }

    /// <summary>The launch key opens a hangar that this party hasn't earned yet; the next start goes without it.</summary>
    [Fact]
    public void NobodyIsLockedOutWhoseWalkerWaitsInside()
    {
        using (var v = new Explorer("--hangar", Explorer.SaveKey))
        {
            v.PassDoor(Hangar.Guests);
            v.Stand(Hangar.SlotX(v.Hero.Kind));
            v.Press(Command.Up);
            v.Party.Until(() => Astronaut.Out, 15);
            v.PassDoor(Hangar.Guests);
            Assert.True(!Hangar.Inside && v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
        {
            // This start lacks the --hangar key. The door lets him in only because he is on foot
            // and his walker is inside.
            v.PassDoor(Hangar.Guests);
            v.Stand(ParkedWalker.I.X);
            v.Press(Command.Up);
            v.Party.Until(() => v.Hero.Machine, 15);
            v.PassDoor(Hangar.Guests);
            v.PassDoor(Hangar.Guests);
            // The second pass took him out in his walker, so the third finds the door shut.
            Assert.False(Hangar.Inside);
        }
    }

    [Fact]
    public void ThePilotIsSeenFromTheFirstFrameInWhichHeClimbsOut()
    {
        using var v = new Explorer("--biome=desert", "--walker=spider");
        v.PassDoor(Hangar.Guests);
        v.Stand(Hangar.SlotX(WalkerKind.Spider));
        const byte UP = 1 << (int)Command.Up;
        // The input is fed by hand because Press runs three frames, and the very first one matters
        // here.
        First.Fed = new() { Held = UP, Pressed = UP };
        v.Party.Frames();
        // What is sorted further back lies behind the room's own pictures.
        var cabin = AstroEscape.I.CabinPictures.GetAll<SpriteRenderer>().Where(static part => part.Enabled);
        Assert.Contains(cabin, static part => part.Object.Name == "astro_spider");
        // InRange includes both ends, so the upper bound stops one short of the floor's order.
        Assert.All(cabin, static part => Assert.InRange(part.Order, Secrets.ORDER_FRONT - 2, Secrets.ORDER_FLOOR - 1));
    }

    [Theory]
    [InlineData("--walker=legs")]
    [InlineData("--walker=spider")]
    public void NothingOfAClosingCabinIsSeenOutsideWhenThePilotRunsOut(string walker)
    {
        using var v = new Explorer("--biome=desert", walker);
        v.PassDoor(Hangar.Guests);
        v.Stand(Hangar.SlotX(v.Hero.Kind));
        v.Press(Command.Up);
        v.Party.Until(() => Astronaut.Out, 15);
        // Searches anew at each call, because pictures are switched off while the cabin closes.
        SpriteRenderer[] Cabin() => [.. AstroEscape.I.Object.GetAll<SpriteRenderer>().Where(part => part.Enabled)];
        // Assert.All also passes on an empty list, so the cabin must be seen here before he runs.
        Assert.NotEmpty(Cabin());
        v.Stand(Hangar.Guests.DoorX);
        v.Press(Command.Up);
        // He has left the room after 0.55 seconds (SecretRoom.FADE): first little of the cabin is left, then nothing.
        v.Party.Seconds(0.4f);
        // The press took three frames, or 0.05 seconds, so this is 0.45 seconds after it, still
        // within the fade. The next wait ends at 0.75, well past it.
        Assert.All(Cabin(), static part => Assert.InRange(part.Color.A, 0, 0.3f));
        v.Party.Seconds(0.3f);
        Assert.Equal((false, 0), (Hangar.Inside, Cabin().Length));
    }
}

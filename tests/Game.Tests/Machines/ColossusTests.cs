/*
 * Plays scenes with the colossus, a walking machine that takes walkers up by a lift, is started by
 * filling a ring inside, and is then driven by its riders. The tests start a party with launch
 * keys, feed input to the seats, let game time pass, and read the rig, the field and the walkers.
 * StepOn, RideUp and GetOut lead a walker on to the deck, up into the hull and out again. Input
 * that has been fed stays in force until it is replaced, so a test must release a key itself. Some
 * tests start several parties in turn on one save file.
 */
using Game.Tests.Creatures;
using Tarnwel;
using static Tarnwel.ColossusRig;
using Command = Tarnwel.GameInput.Command;

namespace Game.Tests.Machines;

public class ColossusTests
{
    /// <summary>
    /// These are looked up at each use, because a test may start a second party with a colossus of
    /// its own.
    /// </summary>
    static ColossusField Field => ColossusField.I;
    static ColossusRig Rig => Field.rig;
    static SpriteRenderer Layer(string name) => Rig.Object.Find(name).Get<SpriteRenderer>();

    static Party Start(params string[] keys)
    {
        var party = new Party(["--seed=5", "--peace", .. keys]);
        party.Frames(5);
        return party;
    }

    /// <summary>
    /// Replaces the seat's whole input, so whatever isn't passed is released: Hold(seat) alone lets
    /// go of everything. The axis from −1 to 1 becomes a signed byte, so 0.5 is fed as 63. Held
    /// keys don't count as newly pressed ones; GetOut feeds those itself.
    /// </summary>
    static void Hold(Seat seat, float axis = 0, Command? key = null, bool boost = false) =>
        seat.Input.Fed = new() { Axis = (sbyte)(axis * 127), Held = Bit(key), Boost = boost };

    /// <summary>
    /// Command number 3 gives 8, for instance, and null gives 0. A command must have a number below
    /// 8 to fit into the byte.
    /// </summary>
    static byte Bit(Command? key) => (byte)(key is { } c ? 1 << (int)c : 0);

    /// <summary>Walks on to the lowered deck and waits there until the lift takes him.</summary>
    static void StepOn(Party party, Seat seat)
    {
        // At 70 pixels from the middle the walker is near enough for the lift to come down. It
        // then walks right at half speed and lets go when fewer than 25 pixels are left. The lift
        // has to take it from there without further input.
        seat.Hero.X = Rig.LiftMid - 70;
        party.Until(() => Rig.LiftState == Lift.Down, 6);
        Hold(seat, axis: 0.5f);
        party.Until(() => seat.Hero.X > Rig.LiftMid - 25, 6);
        Hold(seat);
        party.Until(() => seat.Hero.OnLift != null, 3);
    }

    static void RideUp(Party party, Seat seat)
    {
        StepOn(party, seat);
        party.Until(() => Rig.LiftState == Lift.Shut, 8);
        party.Frames();
    }

    static void GetOut(Party party, Seat seat)
    {
        // The press is fed for a single frame, and the empty input after it keeps the wish from
        // being repeated. Hold would not do for this, since it feeds held keys and no pressed
        // ones.
        seat.Input.Fed = new() { Pressed = Bit(Command.Down), Firm = Bit(Command.Down) };
        party.Frames();
        Hold(seat);
        party.Until(() => seat.Hero.OnLift == null, 6);
    }

    [Fact]
    public void TheLiftTakesNoWalkerOutOfACreaturesJaws()
    {
        using var party = Start("--biome=megapolis");
        var hero = party.World.hero;
        hero.X = Rig.LiftMid - 70;
        party.Until(() => Rig.LiftState == Lift.Down, 6);
        (hero.Grabbed, hero.X) = (true, Rig.LiftMid);
        // The walker stands in the very middle of the lowered deck, so being grabbed is all that
        // keeps the lift from taking it. Once it is free, it is taken without a step of its own.
        party.Seconds(1);
        Assert.Null(hero.OnLift);
        hero.Grabbed = false;
        party.Seconds(1);
        Assert.NotNull(hero.OnLift);
    }

    [Fact]
    public void AWalkerThatAShakerHoldsOverTheDeckGoesToItsPlaceOnlyAfterwards()
    {
        using var party = Start("--biome=megapolis");
        var hero = party.World.hero;
        // StepOn returns when the lift has already taken the walker, so the shaker seizes one that
        // is still to be moved to its place. Any pull by the lift during the grab would show as
        // speed in the loop below.
        StepOn(party, Seat.First);
        Dunes.LetOut<Shaker>(party.World, BeastParts.Shaker, hero.X + 10);
        party.Until(() => hero.Grabbed, 0.5f);
        for (party.Frames(2); hero.Grabbed; party.Frames()) Assert.Equal(0, hero.Vx);
        party.Until(() => Rig.LiftState == Lift.Shut, 15);
        Assert.NotNull(hero.OnLift);
    }

    /// <summary>The shield of a walker that is hit pushes its partner away.</summary>
    [Fact]
    public void WhoeverTheLiftHasTakenStaysOnTheDeckWhenHisPartnerIsHitBesideIt()
    {
        using var party = Start("--biome=megapolis", "--coop");
        party.Seconds(6);
        var (hero, partner) = (party.World.hero, Seat.Second.Hero);
        StepOn(party, Seat.First);
        (partner.X, partner.Energy) = (hero.X + 20, 5);
        Assert.True(partner.HitByEnemy(grams: 1));
        float farthest = 0;
        // The condition also records the greatest distance at each look, so a push that is made
        // good before the lift shuts is still noticed. The walker starts less than 25 pixels from
        // the middle, which leaves little room below the limit of 30.
        party.Until(() =>
        {
            farthest = Math.Max(farthest, Math.Abs(hero.X - Rig.LiftMid));
            return Rig.LiftState == Lift.Shut;
        }, 30);
        Assert.InRange(farthest, 0, 30);
    }

    /// <summary>A partner keeps the lift down in front of the gate, so it takes the new walker while that fades in.</summary>
    [Fact]
    public void TheBaseShutsItsGateBehindANewWalkerThatTheLiftTakes()
    {
        using var party = Start("--biome=megapolis", "--coop");
        var (hero, hq) = (party.World.hero, party.World.Hq);
        party.Seconds(6);
        // Shifts the whole rig so that the middle of its lift lies exactly at the base, where the
        // new walker will appear. The partner 150 pixels beside it keeps the lift down.
        Rig.Object.Position += new Vector2(hq.X - Rig.LiftMid, 0);
        Seat.Second.Hero.X = hq.X + 150;
        hero.X = hq.X;
        hero.DebugHit();
        party.Until(() => hero.OnLift != null, 30);
        party.Seconds(2);
        Assert.Equal(0, hq.gate);
    }

    [Fact]
    public void WhoRidesUpAndFillsTheRingDrivesItAndIsStillInsideAfterALoad()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        float left;
        using (var party = Start("--biome=megapolis", save))
        {
            var w = party.World;
            const float FROM_YARDS_LEFT_END = 890;
            // The yard's left end is half its room left of its middle, and the colossus stands 890
            // pixels to the right of that end.
            Assert.Equal(w.YardX - World.YARD_ROOM / 2 + FROM_YARDS_LEFT_END, Field.X, 1f);
            Assert.InRange(w.YardX - World.YARD_ROOM / 2, World.WorldLo, World.WorldLo + 600);
            RideUp(party, Seat.First);
            Assert.Equal(ColossusData.Recess, w.hero.Pos.Y);

            // The key that fills the ring walks nowhere until it is pressed again.
            Hold(Seat.First, 1, Command.Right);
            // The wait also ends when the walker sinks below the belly. The next line then fails
            // at once, instead of after the full 8 seconds.
            party.Until(() => ColossusField.SeatIn(0) || w.hero.Pos.Y < ColossusData.Belly, 8);
            Assert.Same(Field.body, w.Player);
            float from = Field.X;
            party.Seconds(1);
            Assert.Equal(from, Field.X);
            Hold(Seat.First);
            party.Frames();
            Hold(Seat.First, 1);
            party.Seconds(3);
            // Three seconds at 160 pixels per second, less a slow start.
            Assert.InRange(Field.X - from, 370, 390);
            left = Field.X;
            Assert.True(w.WriteSave());
        }
        // The first party must be closed before this one starts. No key asks for a place or for a
        // colossus here, so all that is checked comes from the save.
        using (var party = Start(save))
        {
            Assert.True(ColossusField.SeatIn(0));
            Assert.Equal((left, Field.Inside), (Field.X, party.World.hero.X));
        }
    }

    /// <summary>Once it is driven, a colossus never opens its lift again. Only its riders have their seats in it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyARiderWhoLeftTheGameSitsInTheDrivenColossusWhenHeJoins(bool rode)
    {
        using var party = Start("--biome=megapolis", "--coop");
        party.Seconds(6);
        var keyboard = Devices.AddVirtualKeyboard("Keyboard");
        // Without a ride, the friend leaves before the first player boards. Otherwise the ring
        // would wait for him.
        if (!rode) Tap(party, keyboard, Key.J);
        // The seats ride one after the other, so the lift comes down a second time for the
        // partner.
        foreach (var seat in rode ? Seat.All : [Seat.First]) RideUp(party, seat);
        Hold(Seat.First, key: Command.Up);
        party.Until(() => ColossusField.SeatIn(0), 8);
        if (rode)
        {
            // He leaves, and his empty walker can be seen on its way home.
            var walker = Seat.Second.Hero;
            Tap(party, keyboard, Key.J);
            party.Seconds(1);
            // Leaving frees the seat at once, but the walker stays in the world, fully visible.
            Assert.Equal((false, true, 1f), (Seat.Two, walker.Homing, walker.Picture.Color.A));
        }
        Hold(Seat.First);
        Tap(party, keyboard, Key.J);
        party.Seconds(5);
        var second = Seat.Second.Hero;
        var (machine, beside) = (Field.X, second.X);
        Hold(Seat.Second, 1);
        party.Seconds(2);
        // The same input has two outcomes. A rider who is back drives the machine by more than 100
        // pixels; anyone else walks on foot and leaves it where it is.
        Assert.Equal((rode, rode), (ColossusField.SeatIn(1), Field.X > machine + 100));
        // This holds in both cases, since the hidden walker of a rider goes along with the
        // machine. Its opacity of 0 tells it from one that walks by itself.
        Assert.InRange(second.X - beside, 50, 400);
        Assert.Equal(rode ? 0 : 1, second.Picture.Color.A);
    }

    /// <summary>The first player goes on alone and saves once more before his friend joins again.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyARiderHasHisSeatInTheColossusAlsoAfterSavesWithoutHim(bool rode)
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = Start("--biome=megapolis", "--coop", save))
        {
            party.Seconds(6);
            if (!rode) party.World.LeaveSecond();
            foreach (var seat in rode ? Seat.All : [Seat.First]) RideUp(party, seat);
            Hold(Seat.First, key: Command.Up);
            party.Until(() => ColossusField.SeatIn(0), 8);
            Assert.True(party.World.WriteSave());
        }
        // This party has no key for a second player, so the friend's seat is empty, and the save
        // is written without him. What the first save knew about his place must survive this
        // second one.
        using (var party = Start(save))
        {
            Assert.False(ColossusField.SeatIn(1));
            Assert.True(party.World.WriteSave());
        }
        using (var party = Start(save))
        {
            party.World.JoinSecond();
            party.Seconds(5);
            Assert.Equal((true, rode), (ColossusField.SeatIn(0), ColossusField.SeatIn(1)));
        }
    }

    /// <summary>
    /// The host saved while his friend was on foot, in the titan or in a wreck, and then boarded the colossus without him.
    /// </summary>
    [Theory]
    [InlineData("on foot")]
    [InlineData("titan")]
    [InlineData("wreck")]
    public void AFriendWhoComesBackToADriverGoesOnWhereHeWasSaved(string place)
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = Start("--biome=megapolis", "--coop", save))
        {
            party.Seconds(6);
            if (place == "on foot")
            {
                // The astronaut needs a while to get out, and the save may be written only after
                // that. If it came earlier, it would hold a friend who is still in his walker.
                AstroEscape.ExitInHangar(party.World, seat: 1);
                party.Until(() => Astronaut.Second.IsOut, 10);
            }
            else if (place == "wreck")
            {
                Seat.Second.Hero.DebugHit();
                party.Until(() => Seat.Second.Hero.Status == Protagonist.Life.Crawling, 8);
            }
            else
            {
                // The first player's pilot must leave the titan before the friend can take it
                // over. It also leaves the first player free to board the colossus in the next
                // party.
                party.World.PutPilotedTitan(party.World.HomeX + 300, face: 1);
                TitanField.I.CheatLeave(seat: 0);
                TitanField.I.SeatPilot(seat: 1);
                party.Frames();
                Assert.True(TitanField.SeatIn(seat: 1));
            }
            Assert.True(party.World.WriteSave());
        }
        // The friend is absent here. The save at the end holds a driven colossus, next to the
        // friend's place from the first save.
        using (var party = Start(save))
        {
            RideUp(party, Seat.First);
            Hold(Seat.First, key: Command.Up);
            party.Until(() => ColossusField.SeatIn(0), 8);
            Assert.True(party.World.WriteSave());
        }
        using (var party = Start(save, "--coop"))
        {
            party.Seconds(2);
            // A wreck is what remains when neither of the other places fits, so a whole walker
            // would be called one, too. The check of IsWhole tells the two apart.
            string at = Astronaut.Second.IsOut ? "on foot" : TitanField.SeatIn(1) ? "titan" : "wreck";
            Assert.Equal((place, place != "wreck"), (at, Seat.Second.Hero.IsWhole));
            Assert.NotSame(Field.body, party.World.SecondPlayer);
        }
    }

    /// <summary>
    /// The frame after the release matters: without it, a second tap would look like one long
    /// press.
    /// </summary>
    static void Tap(Party party, Keyboard keyboard, Key key)
    {
        keyboard.SetState(key);
        party.Frames();
        keyboard.SetState();
        party.Frames();
    }

    /// <summary>In long frames, too, the walker comes to a stand at its place on the deck.</summary>
    [Fact]
    public void LongFramesDontKeepTheLiftWaiting()
    {
        using var party = Start("--biome=megapolis");
        StepOn(party, Seat.First);
        var hero = party.World.hero;
        // Near enough that a single long frame could carry it past its place.
        (hero.X, hero.Vx) = (hero.LiftTo - 4.2f, 0);
        // The time scale goes up only now, so that StepOn still runs in short steps. From here a
        // frame moves the walker eight times as far. The wait below is the whole check: a walker
        // that swings to and fro around its place would keep the lift from shutting.
        Cheats.TimeScale = 8;
        party.Until(() => Rig.LiftState == Lift.Shut, 8);
    }

    /// <summary>The lift lets out the walker of the player who left, and must close again before the colossus can walk.</summary>
    [Fact]
    public void WhoeverStaysDrivesOffAfterTheOtherHasLeftFromTheHull()
    {
        using var party = Start("--colossus", "--coop");
        foreach (var seat in Seat.All) RideUp(party, seat);
        // The first player keeps this key down through all that follows, so the ring goes on
        // filling while the partner leaves.
        Hold(Seat.First, key: Command.Action);
        // The ring will be full while the lift is open.
        party.Seconds(2);
        var walker = Seat.Second.Hero;
        party.World.LeaveSecond();
        party.Until(() => ColossusField.SeatIn(0), 8);
        party.Until(() => Math.Abs(walker.X - Rig.LiftMid) > 60, 10);
        // At height 0 the walker stands on the ground, and no longer on the deck.
        Assert.Equal(0, walker.Pos.Y);
        float from = Field.X;
        Hold(Seat.First, 1);
        // The key is held from the start, but the machine sets off only when the lift is shut,
        // hence the long wait.
        party.Until(() => Field.X > from + 100, 20);
    }

    [Fact]
    public void TheRingWaitsForTheSecondPlayerAndOppositeWishesCancel()
    {
        using var party = Start("--colossus", "--coop");
        // At 800 pixels away, the partner is far from the lift when it takes the first player.
        Seat.Second.Hero.X = Field.X - 800;
        RideUp(party, Seat.First);
        Hold(Seat.First, key: Command.Action);
        party.Seconds(6);
        Assert.True(!Field.Seated && Layer("ring_wait").Enabled);

        RideUp(party, Seat.Second);
        // The first player has held his key since before the partner rode up, so the ring can fill
        // as soon as both are inside.
        party.Until(() => ColossusField.SeatIn(0) && ColossusField.SeatIn(1), 8);
        float from = Field.X;
        Hold(Seat.First, 1);
        Hold(Seat.Second, -1);
        party.Seconds(2);
        Assert.Equal(from, Field.X);
        // The partner still holds −1, so letting go of one side is enough to set the machine in
        // motion. Half of 160 pixels per second would give 240 in three seconds; the slow start
        // takes the rest.
        Hold(Seat.First);
        party.Seconds(3);
        // It walks backward, at half its speed.
        Assert.InRange(from - Field.X, 140, 165);
        // A colossus that a launch key has put there isn't saved.
        Assert.Null(Field.Capture());
    }

    [Fact]
    public void WhoAsksToGetOutIsSetDownAndNotTakenAgainUntilHeHasLeftTheDeck()
    {
        using var party = Start("--colossus");
        var hero = party.World.hero;
        RideUp(party, Seat.First);
        GetOut(party, Seat.First);
        // He stands on the lowered deck all this time without a key. The lift must neither take
        // him again nor go up without him.
        party.Seconds(4);
        const float LOWERED_DECK = ColossusData.Recess - ColossusData.Belly;
        Assert.Equal((null, Lift.Down, LOWERED_DECK), (hero.OnLift, Rig.LiftState, hero.Pos.Y));

        // With the walker 500 pixels away, the deck rises. Coming back by 350 leaves him 150 from
        // the middle, which must turn the lift round in mid-air. Half a second later the deck is
        // below 60 again but not yet down, so it has moved there and not jumped.
        hero.X -= 500;
        party.Until(() => Rig.DeckTop > 60, 4);
        hero.X += 350;
        party.Seconds(0.5f);
        Assert.InRange(Rig.DeckTop, LOWERED_DECK + 1, 60);
        RideUp(party, Seat.First);
    }

    /// <summary>Walks of different lengths end in each of the four poses in which the colossus can stop.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void APlantedFootNeverSlidesAndIsPaintedWhereItIsSaidToBe(int axis)
    {
        using var party = Start("--colossus");
        // Holds where each foot stands, or null while it is in the air. A foot may come down
        // elsewhere, so places are compared only within one stand.
        var planted = new float?[ColossusData.Legs];
        var stops = new HashSet<int>();
        // The lengths run from 0.1 to 4.9 seconds in steps of 0.3. They have to differ this much
        // for the walks to end in different poses.
        for (float seconds = 0.1f; seconds < 5; seconds += 0.3f)
        {
            float from = Field.X;
            // The loop moves the rig itself in fixed steps of 1/60 second and runs no frames of
            // the party. After the given time it steers with 0 until the gait is idle, so the last
            // step is checked as well.
            for (float t = 0; t < seconds || Rig.Gait != State.Idle; t += 1 / 60f)
            {
                Rig.Object.Position += new Vector2(Rig.Drive(t < seconds ? axis : 0, 1 / 60f), 0);
                // A walker near the machine would bring the lift down, and with an open lift it
                // can't walk.
                party.World.hero.X = Field.X + 1000;
                for (int leg = 0; leg < planted.Length; leg++)
                {
                    bool down = Rig.SoleAt(leg, out float heel, out _);
                    // The painted part of the leg's picture must reach down to the ground, and its
                    // left edge may not lie to the right of the reported heel.
                    var ink = Tex.InkRect(Layer($"leg{leg}")).Value;
                    Assert.True(!down || ink.Y == 0 && heel >= ink.X, $"leg {leg} at {t}");
                    if (down && planted[leg] is { } was) Assert.Equal(was, heel, 0.05f);
                    planted[leg] = down ? heel : null;
                }
            }
            // The rest after whole strides tells the poses apart, so four different rests mean
            // that each of the four has occurred. Abs makes this work in both directions.
            stops.Add(Maths.RoundInt(Math.Abs(Field.X - from)) % ColossusData.Stride);
        }
        Assert.Equal(4, stops.Count);
    }

    [Fact]
    public void AtTheMapsEndItStopsAndCanWalkAwayAgain()
    {
        using var party = Start("--incolossus");
        Hold(Seat.First, -1);
        party.Until(() => Field.X == World.WorldLo, 40);
        // It pushes against the end for another second, since a machine that got stuck there would
        // show only afterwards.
        party.Seconds(1);
        Hold(Seat.First, 1);
        party.Seconds(5);
        Assert.True(Field.X > World.WorldLo + 100);
    }

    [Fact]
    public void ItsFeetStandStillWhenItCannotSetOff()
    {
        using var party = Start("--incolossus");
        party.Seconds(1);
        // Ten pixels from the right end there is no room for a step. The frame after it lets the
        // world take in the new place before the heels are noted.
        Rig.Object.Position = new(World.WorldHi - 10, 0);
        party.Frames();
        float[] before = Heels();
        Hold(Seat.First, 1);
        for (int i = 0; i < 90; i++)
        {
            party.Frames();
            Assert.Equal(before, Heels());
        }

        // A raised foot counts as 0, so lifting one changes the array just as sliding does.
        static float[] Heels() =>
            [.. Enumerable.Range(0, ColossusData.Legs).Select(static leg => Rig.SoleAt(leg, out float heel, out _) ? heel : 0)];
    }

    [Fact]
    public void AFootCrushesWhatItLandsOnAndNothingElse()
    {
        using var party = Start("--incolossus");
        var w = party.World;
        // The new enemy is the last in the list. It gets its place and its many hit points only
        // after the spawn.
        Enemy Place(float ahead)
        {
            w.SpawnEnemy(new() { Breed = new(BeastParts.Grapple), Side = 1 });
            var enemy = w.Enemies[^1];
            (enemy.X, enemy.Hp) = (Field.X + ahead, 9000);
            return enemy;
        }
        // In half a second at no more than 160 pixels per second, the machine gets less than 80
        // pixels ahead. The first enemy is within reach of a foot that swings forward, the second
        // far beyond it.
        var (under, beyond) = (Place(ahead: 180), Place(ahead: 900));
        Hold(Seat.First, 1);
        party.Seconds(0.5f);
        // A crushed enemy may be gone or merely have no hit points left; both count.
        Assert.False(under.Lives() && under.Hp > 0);
        Assert.Equal(9000, beyond.Hp);
    }

    /// <summary>The riders' walkers go along below the hull, unseen.</summary>
    [Fact]
    public void AHiddenWalkerCrushesNoFruitMarksNoRockDrawsNoLightningAndIsNotThrownByATwister()
    {
        using var party = Start("--incolossus", "--storm");
        var w = party.World;
        var fruit = w.MakeAcidPlant(Field.X + 500, variant: 0);
        var rock = w.Rocks.Find(rock => rock.State == Rock.Phase.Raw);
        rock.X = Field.X + 450;
        GameConfig.I.weather.heroStrike = 100;
        bool struck = false;
        // Notes whether any strike was aimed at a walker, however many there are on the way.
        Weather.I.Strike += (_, target) => struck |= target is Protagonist;
        Hold(Seat.First, 1, boost: true);
        // Waits for at least one strike as well, since without lightning the check of struck would
        // prove nothing. By then the hidden walker has passed both the fruit and the rock.
        party.Until(() => Field.X > fruit.X + 100 && Weather.I.Strikes > 0, 60);
        Assert.False(fruit.Crushed || rock.CanAccept() || struck);
        // The sweep goes right over the walker, and a hop of 0 means that it wasn't thrown.
        TwisterToss.Sweep(w.hero.X, half: 1);
        Assert.Equal(0, w.hero.TwisterHop.Step(0.3f));
    }

    /// <summary>The lift waits for a whole walker on its ramp, but not for a wreck: only the partner on the deck can repair that.</summary>
    [Fact]
    public void AWreckOnTheRampDoesNotKeepItsPartnerOnTheDeck()
    {
        using var party = Start("--colossus", "--coop");
        var wreck = Seat.Second.Hero;
        // With no energy left, the hit breaks the walker instead of its shield.
        wreck.Energy = 0;
        wreck.HitByEnemy(grams: 1);
        party.Until(() => wreck.Status == Protagonist.Life.Crawling, 8);
        // The wreck lies 45 pixels left of the middle while the lift goes up and comes down again.
        // GetOut is the real check, as it waits for the deck to let the partner go.
        wreck.X = Rig.LiftMid - 45;
        RideUp(party, Seat.First);
        GetOut(party, Seat.First);
    }

    [Fact]
    public void WhoeverJoinsWhileTheFullRingBlinksLocksNobodyIn()
    {
        using var party = Start("--colossus");
        RideUp(party, Seat.First);
        Hold(Seat.First, key: Command.Up);
        // The last picture of the ring shows it full. The friend joins 0.2 seconds later, between
        // this moment and the seating of the first player.
        party.Until(() => Layer("ring").Sprite == Tex.Frames("colossus_ring")[ColossusData.RingSteps - 1], 12);
        party.Seconds(0.2f);
        party.World.JoinSecond();
        party.Seconds(2);
        Assert.False(Field.Seated);
        GetOut(party, Seat.First);
    }

    /// <summary>If the lift took the wreck up, its pilot would drive the colossus, and the wreck would never fall apart.</summary>
    [Fact]
    public void AWalkerThatBreaksOnTheDeckStaysOnTheGround()
    {
        using var party = Start("--colossus");
        var hero = party.World.hero;
        StepOn(party, Seat.First);
        hero.Energy = 0;
        hero.HitByEnemy(grams: 1);
        party.Until(() => hero.Status == Protagonist.Life.Crawling, 8);
        // StepOn had set OnLift, so the lift must let go of a walker that it has already taken.
        Assert.Equal((null, 0f), (hero.OnLift, hero.Pos.Y));
    }

    [Fact]
    public void TheBoostLastsAsLongAsItsGaugesAndTheGunFiresAfterAFullCharge()
    {
        using var party = Start("--incolossus");
        Hold(Seat.First, 1, Command.Action, boost: true);
        // The boost lasts five seconds, so the second moment finds it slowing down. Then the gauges fill for as long.
        (float, float, bool)[] moments = [(3, 240, false), (3.1f, 189, true), (3, 160, false), (3, 240, false)];
        // The waits add up to 3, 6.1, 9.1 and 12.1 seconds. The boost ends at 5, so 6.1 finds 189
        // on the way from 240 down to 160. The gauges are full again at about 10, and 12.1 finds
        // 240 once more.
        foreach (var (seconds, speed, bolt) in moments)
        {
            party.Seconds(seconds);
            Assert.Equal(speed, Field.Vx, 1f);
            Assert.Equal(bolt, Layer("bolt").Enabled);
        }
    }

    /// <summary>
    /// If he still counted as inside, the keys with which he walks elsewhere would fill the ring, and seat him.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADeveloperWhoGoesElsewhereFromTheHullLeavesIt(bool toPlatform)
    {
        using var party = Start("--biome=megapolis");
        var w = party.World;
        // He is in the hull now, but the ring is still empty and nobody drives.
        RideUp(party, Seat.First);
        if (toPlatform) RocketFlight.Platform();
        else
        {
            w.LendStage("Stand", new());
            w.BringHero(100);
            party.Frames(2);
            Assert.True(w.hero.Steered);
        }
        Hold(Seat.First, 1, Command.Right);
        // Eight seconds are as long as other tests give the ring to fill, so a walker that still
        // counted as inside would be seated by now.
        party.Seconds(8);
        Assert.False(Field.Seated);
        if (toPlatform) return;
        // Back in the world, the walker stands on the ground under its own control, and not up in
        // the hull.
        w.TakeStageBack();
        party.Frames(2);
        Assert.Equal((true, 0), (w.hero.Steered, w.hero.Pos.Y));
    }

    /// <summary>
    /// Otherwise the developer's keys would move both his walker and the colossus, and the view would stay with the colossus. A
    /// partner who rides with him goes along.
    /// </summary>
    [Theory]
    [InlineData("--incolossus")]
    [InlineData("--incolossus", "--coop")]
    public void ADeveloperWhoGoesElsewhereStopsDrivingIt(params string[] keys)
    {
        using var party = Start(keys);
        var w = party.World;
        w.LendStage("Stand", new());
        party.Seconds(1);
        w.BringHero(100);
        party.Frames(2);
        Assert.Equal((true, 100f, ZoomCore.Walker), (w.hero.Steered, w.hero.X, ZoomCore.ModeKey));
        party.Seconds(1);
        Assert.All(w.Walkers(), static walker => Assert.Equal((true, 1f), (walker.Steered, walker.Picture.Color.A)));
        // The number of keys happens to be the number of players: one without "--coop", two with
        // it.
        Assert.Equal(keys.Length, w.Walkers().Count);
        w.TakeStageBack();
        party.Frames(2);
        // Giving the stage back returns the riders to their seats, the partner too if there is
        // one. Boarding the titan, by contrast, ends the drive for good.
        Assert.Same(Field.body, w.Player);
        Assert.Equal(Seat.Two, ColossusField.SeatIn(1));
        CheatDeck.BoardTitan();
        party.Frames(2);
        Assert.Equal((true, false), (TitanField.SeatIn(0), Field.Seated));
    }

    [Fact]
    public void AWorldWithoutItDoesNotLoadItsSheets()
    {
        // No key asks for the megapolis or a colossus here, so neither may leave a sheet in the
        // cache.
        using var party = Start();
        // "yard_mock" is the yard in which the colossus was built.
        Assert.DoesNotContain(Tex.cache.Keys,
            name => name.StartsWith("colossus", StringComparison.Ordinal) || name == "yard_mock");
    }
}

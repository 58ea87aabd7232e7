/*
 * Plays whole parties through the life of the titan's shaft: finding its code, paying for and
 * hauling the parts, the repair, the rise, boarding, and the scattering of parts when a titan
 * dies. Each party is begun with command-line keys, run for frames, for seconds or until something
 * is true, and then judged by the static state of the shaft, the key, the titan and the wreck
 * parts. That state follows the running party, so one party is disposed before the next begins.
 * Tests of saving give several parties the same save key, so that each takes up what the one
 * before it wrote.
 */
using Game.Tests.Hero;
using Tarnwel;
using static Tarnwel.TitanShaft;

namespace Game.Tests.Machines;

/// <summary>How a player gets his titan, and gets it back.</summary>
public class TitanShaftTests
{
    /// <summary>A party's second biome, the first with an institute, where the shaft's code is found.</summary>
    const string SECOND_BIOME = "--biomevisit=2";

    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "shaft.json");
    /// <summary>
    /// Asked anew at each use, because a test may go through several parties and a stored shaft
    /// would be that of an earlier one.
    /// </summary>
    static TitanShaft Shaft => TitanShaft.I;
    static List<TitanWreckPart> Parts => TitanWreckPart.All;
    /// <summary>
    /// Needs a smolder in the scene, burning or not: the first one found is searched for a fire
    /// that still burns.
    /// </summary>
    static bool WreckBurns => Scenes.First<WreckSmolder>().Object.GetAll<TitanFire>().Any(static fire => fire.Burning);

    /// <summary>
    /// Seven parties in a row share one save file. Each but the last saves in the middle of
    /// something, and the next must carry on from there.
    /// </summary>
    [Fact]
    public void FromTheInstitutesCodeToTheRisenTitanWithSavesOnTheWay()
    {
        // Outlives the first party, so that the second can prove it loaded this code and didn't
        // roll another.
        int[] code;
        using (var drive = new Drive("--peace", SECOND_BIOME, "--at=shaft", SaveKey))
        {
            // Who comes without the code sees a wrong one light up red.
            drive.Party.Until(() => Shaft.RedCode, 3);
            drive.For(8);
            Assert.False(Shaft.Open || TitanKey.Found || Parts.Exists(part => part.CanAccept()));

            float pad = drive.Party.World.Institute.PadX;
            // He is set down short of the pad and walks the rest. WalkTo ends as he reaches it, so
            // the code must count as found by then.
            drive.Hero.X = pad - 300;
            WalkTo(drive, pad);
            Assert.True(TitanKey.Found);
            code = TitanKey.Code;
            Assert.True(drive.Party.World.WriteSave());
        }

        using (var drive = new Drive("--peace", SaveKey))
        {
            Assert.Equal(code, TitanKey.Code);
            drive.Hero.X = Shaft.X - 300;
            WalkTo(drive, Shaft.X);
            drive.Party.Until(() => Shaft.Accepts, 25);
            PayAll(drive);
            // A falling part is the awkward moment for a save: it is still in the list and not yet
            // counted as in the shaft.
            drive.Party.Until(() => Shaft.PartsIn >= 2 && Parts.Exists(part => part.Falling), 200);
            Assert.True(drive.Party.World.WriteSave());
        }

        using (var drive = new Drive("--peace", SaveKey))
        {
            // The part that was falling must be neither lost nor counted twice: those in the shaft
            // and those in the list together still make a full set.
            Assert.Equal(PARTS, Shaft.PartsIn + Parts.Count);
            drive.Hero.X = Shaft.X - 400;
            drive.Party.Until(() => Shaft.RepairT > 20, 600);
            Assert.True(drive.Party.World.WriteSave());
        }

        using (var drive = new Drive("--peace", SaveKey))
        {
            Assert.Empty(Parts);
            // More than 20 seconds of the repair are over.
            drive.For(RepairTime - 15);
            // Over 20 seconds were done before the save, so less than RepairTime - 20 was left and
            // RepairTime - 15 is enough. Had the load begun the repair again, it would still be 15
            // seconds short.
            Assert.Equal((Stage.Ready, true), (Shaft.State, Shaft.Built));
            WalkTo(drive, Shaft.X - 200);
            Assert.InRange(SlowMotion.Factor, 0, 0.9f);
            // Saved while the approach slows the world. The next party must begin at full speed,
            // with the titan still waiting in the shaft.
            Assert.True(drive.Party.World.WriteSave());
        }

        using (var drive = new Drive("--peace", SaveKey))
        {
            drive.For(2);
            Assert.Equal((Stage.Ready, 1), (Shaft.State, SlowMotion.Factor));
            WalkTo(drive, Shaft.X - 120);
            drive.Party.Until(() => Shaft.Hatch.State == TitanHatch.Phase.Rising, 15);
            Assert.True(drive.Party.World.WriteSave());
        }

        using (var drive = new Drive("--peace", SaveKey))
        {
            // The assertion sits inside the condition, so the speed is checked all through the
            // resumed rise and not only at its end.
            drive.Party.Until(() =>
            {
                Assert.Equal(1, SlowMotion.Factor);
                return Shaft.State == Stage.Out;
            }, 40);
            Assert.Equal(new(Shaft.X + TitanHatch.AXIS, 0), TitanField.I.Body.Position);
            new TitanRide(drive.Party).Board();
            Assert.True(drive.Party.World.WriteSave());
        }

        using var last = new Drive("--peace", SaveKey);
        // Single throws if the load has made a second titan beside the one that the shaft owns.
        Assert.True(TitanField.SeatIn(0) && Shaft.Owns(Scenes.All<TitanRig>().Single()));
    }

    [Fact]
    public void OneWaitsAtTheShaftWhileHisPartnerFindsTheCode()
    {
        using var party = new Party("--seed=5", "--peace", "--coop", SECOND_BIOME, "--at=shaft");
        party.Until(() => Shaft.RedCode, 10);
        // Only the second hero is moved. The shaft has to open for the first one, who has never
        // been at the pad.
        Seat.Second.Hero.X = party.World.Institute.PadX;
        party.Until(() => Shaft.Open, 20);
    }

    /// <summary>The pad slows the world while it shows the code, and nobody waits for it any more.</summary>
    [Fact]
    public void ADeveloperWhoTakesTheTitanWhileThePadShowsTheCodePlaysOnAtFullSpeed()
    {
        using var party = new Party("--seed=5", "--peace", "--at=shaftcode");
        // Without this wait the cheat could come before the slowdown, and the test would pass
        // without having tried anything.
        party.Until(() => SlowMotion.Factor < 0.9f, 5);
        CheatDeck.BoardTitan();
        party.Seconds(5);
        Assert.Equal((true, 1), (TitanField.SeatIn(0), SlowMotion.Factor));
    }

    [Fact]
    public void AWreckedTitanLiesInSixBurningPartsAndIsBuiltAgain()
    {
        using var drive = new Drive("--peace", "--titandie");
        var (party, w) = (drive.Party, drive.Party.World);
        party.Until(() => TitanWreckPart.AnyFlying, 15);
        Assert.DoesNotContain(Parts, part => part.CanAccept());
        party.Until(() => !TitanWreckPart.AnyFlying, 5);
        // Both sides are sorted, so this asks for each sheet exactly as often as SHEETS has it,
        // wherever the parts fell.
        Assert.Equal(TitanWreckPart.SHEETS.Order(), Parts.Select(part => part.Sheet).Order());
        Assert.InRange(Parts.Max(part => part.X) - Parts.Min(part => part.X), 250, 900);
        // Multiplying by the side turns the order round: with side 1 the head must be the leftmost
        // part. With side -1, parts at 100 and 500 give -100 and -500, so it must be the
        // rightmost.
        Assert.Equal(TitanWreckPart.HEAD, Parts.MinBy(part => part.X * World.BossSide).Sheet);
        Assert.Equal(Parts.OrderBy(part => part.X).Select(part => part.Sheet), Shaft.stripOf);
        Assert.True(WreckBurns);
        party.Until(() => WreckSmolder.Live == 0, 70);

        // The haul has its own test; here they are thrown in.
        foreach (var part in Parts.ToArray()) TitanWreckPart.Throw(part, Shaft.X, target: Shaft.X, vy: 50, y: 20);
        party.Until(() => Shaft.State == Stage.Ready, RepairTime + 5);
        w.hero.X = Shaft.X - 120;
        party.Until(() => Shaft.State == Stage.Out, 40);
        var titan = TitanField.I;
        Assert.Equal((titan.MaxHp, new(Shaft.X + TitanHatch.AXIS, 0)), (titan.Hp, titan.Body.Position));
        Assert.True(titan.Rig.Body.Enabled && !titan.Rig.Folded);
        Assert.Empty(titan.Body.GetAll<TitanFire>());

        // While it invites the pilot it wears white copies of its pictures. The body outlasts it, but they don't.
        var body = titan.Body;
        // The body he has now and his walker, w.hero, are moved one after the other, because the
        // invitation needs both at the titan.
        w.PlayerOf(seat: 0).X = titan.X;
        // Nothing invites him while his walker is on its way to him.
        party.Frames(2);
        w.hero.X = titan.X - 100;
        party.Until(() => Whitened(body), 5);
        // Exactly the points it has left, which is enough to begin its death.
        titan.Hit(titan.Hp);
        party.Until(() => !titan.Lives(), 15);
        Assert.False(Whitened(body));

        // Hidden pictures count too, so copies that were only switched off would still be found.
        static bool Whitened(SceneObject body) =>
            body.GetAll<SpriteRenderer>(inactiveToo: true).Any(static picture => picture.Object.Name == "whiten");
    }

    [Fact]
    public void APartBurnsOnWhileItIsHauledAndLeavesNoFlamesOverThePit()
    {
        using var party = new Party("--seed=5", "--peace", "--intitan");
        party.Frames(5);
        TitanField.I.Resume(Shaft.X + 900, face: 1, pilot: false, hp: 0);
        party.Until(() => TitanWreckPart.AnyFlying, 10);
        party.Until(() => !TitanWreckPart.AnyFlying, 10);
        // One part is kept so that any flame left at the end must be its own. The loop runs over a
        // copy, since discarding may change the list.
        foreach (var part in Parts.Skip(1).ToArray()) part.Object.Discard();
        Parts[0].X = Shaft.X + 200;
        party.Seconds(2);
        Assert.True(WreckBurns);
        // One pixel inside the edge of the mouth, so the part falls in and leaves the list.
        Parts[0].X = Shaft.X + MOUTH_HALF - 1;
        party.Until(() => Parts.Count == 0, 5);
        Assert.False(WreckBurns);
    }

    [Fact]
    public void ThePilotNeverLandsInTheMouthOfTheShaft()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        for (int from = -700; from <= 700; from += 100)
        {
            // The head is thrown back towards the shaft: from -300 its direction is 1, to the
            // right. The growing distances try throws that fall short of the mouth, into it and
            // beyond it.
            var head = TitanWreckPart.Scatter(party.World, Shaft.X + from, headDir: -Maths.Side(from), TitanField.SCATTER_Y);
            party.Until(() => !TitanWreckPart.AnyFlying, 10);
            Assert.True(Math.Abs(head.X - Shaft.X) > MOUTH_HALF, $"{from} {head.X - Shaft.X}");
        }
    }

    [Fact]
    public void APartyLeftWhileTheWreckStillFliesFindsItScatteredAndThePilotAtItsHead()
    {
        using (var party = new Party("--seed=5", "--peace", "--titandie", SaveKey))
        {
            party.Until(() => TitanWreckPart.AnyFlying, 15);
            Assert.True(party.World.WriteSave());
        }
        using var next = new Party("--peace", SaveKey);
        next.Frames(3);
        // Three frames are too few for a flight, so the parts must have been loaded where they
        // come to rest.
        Assert.InRange(Parts.Max(part => part.X) - Parts.Min(part => part.X), 250, 900);
        Assert.Equal(Parts.Find(part => part.Sheet == TitanWreckPart.HEAD).X, Astronaut.I.X, 1f);
    }

    /// <param name="fromY">Height of the blast; −1 for none: then only the head flies.</param>
    [Theory]
    [InlineData(TitanField.SCATTER_Y)]
    [InlineData(-1)]
    public void AWreckIsSavedWhereItComesToRest(float fromY)
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        // A new party already has parts lying about, which would be mixed with those of this
        // wreck.
        TitanWreckPart.ClearAll();
        TitanWreckPart.Scatter(party.World, Shaft.X + 1000, headDir: 1, fromY);
        // Taken before a single frame has passed, so the saved places must be foretold landings
        // and not where the parts are now.
        var saved = TitanWreckPart.Capture();
        party.Until(() => !TitanWreckPart.AnyFlying, 10);
        for (int i = 0; i < saved.Count; i++) Assert.Equal(Parts[i].X, saved[i].x, 4f);
    }

    /// <summary>A titan blows up at either end of the map. The boss that lived at the right one is dead already.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void EveryPartOfAWreckLiesWhereBuildersWalk(int end)
    {
        // The whole width counts: a part with its middle inside the map but an edge beyond it is
        // out of reach.
        static bool Reached(TitanWreckPart part) => part.X - part.Half >= World.WorldLo && part.X + part.Half <= World.WorldHi;

        // Flames show only within their picture.
        static bool Burns(TitanWreckPart part) => Scenes.All<WreckSmolder>().Any(smolder =>
            smolder.Object.GetAll<SpriteRenderer>().Any(flames => flames.Bounds is var fire &&
                fire.X <= part.X - part.Half && fire.Right >= part.X + part.Half));
        using (var party = new Party("--seed=5", "--peace", "--bossright", SaveKey))
        {
            party.Frames(5);
            var w = party.World;
            RiftBoss.I.RestoreBuried();
            for (int wrecks = 0; wrecks < 3; wrecks++)
            {
                TitanWreckPart.ClearAll();
                // Asks for a place far beyond the end of the map, so the titan dies as near to
                // that end as it can stand.
                TitanField.Spawn(w, end * 99999);
                TitanField.I.Hit(TitanField.I.Hp);
                party.Until(() => TitanWreckPart.AnyFlying, 10);
                party.Until(() => !TitanWreckPart.AnyFlying, 10);
                Assert.Equal(TitanWreckPart.SHEETS.Length, Parts.Count);
                Assert.All(Parts, part => Assert.True(Reached(part), $"{part.Sheet} {part.X}"));
                Assert.All(Parts, part => Assert.True(Burns(part), $"{part.Sheet} {part.X}"));
            }
            // Older parties have parts out of the builders' reach.
            foreach (var part in Parts) part.X += end * 900;
            Assert.True(w.WriteSave());
        }
        using var next = new Party(SaveKey);
        next.Frames(3);
        // The load must have brought back the parts that were pushed 900 pixels outwards before
        // the save.
        Assert.Equal(TitanWreckPart.SHEETS.Length, Parts.Count(Reached));
    }

    /// <summary>The damaged numbers are mended as the party loads: with them no titan could ever be built.</summary>
    [Theory]
    [InlineData(Stage.Collect)]
    [InlineData(Stage.Repair)]
    public void ATitanCanStillBeBuiltWhenADamagedPartyHasLostItsNumbers(Stage stage)
    {
        SaveData saved;
        using (var party = new Party("--seed=5")) saved = party.World.Capture();
        var (titan, file) = (saved.world.titan, Path.Combine(Folders.Persistent, "damaged.json"));
        (saved.version, titan.shaftStage, titan.keyFound, titan.repairT) = (SaveData.VERSION, (int)stage, true, -1e5f);

        // Two parts lay in the shaft.
        titan.wrecks.RemoveRange(0, stage == Stage.Collect ? 2 : PARTS);
        // In Collect two parts are missing from the list while the count says -3, so the two no
        // longer add up. In Repair the count is right, and the damage is in the repair time of
        // -100000 seconds.
        titan.partsIn = stage == Stage.Collect ? -3 : PARTS;
        foreach (var part in titan.wrecks) part.paid = -1e5f;
        File.WriteAllText(file, Json.Write(saved));

        using var next = new Party("--peace", "--save=" + file);
        next.Frames(3);
        foreach (var part in Parts.ToArray())
        {
            // Exactly one price must do. If the paid sum of -100000 had been kept, the part would
            // stay unordered. In Repair there are no parts, and the loop does nothing.
            part.Charge(TitanWreckPart.Price);
            Assert.True(part.Ordered);
            part.X = Shaft.X;
        }
        next.Until(() => Shaft.State == Stage.Ready, RepairTime + 5);
    }

    [Fact]
    public void TheBotTakesTheCodeAndOpensTheShaftOnItsWay()
    {
        using var party = new Party("--seed=5", "--bot", "--peace", SECOND_BIOME, "--at=institute");
        var w = party.World;
        party.Until(() => TitanKey.Found && Math.Abs(w.hero.X - w.Institute.PadX) > 1000, 60);
        // Puts the bot 300 pixels beyond the shaft, seen from the middle of the map: a shaft at
        // -2000 gives -2300.
        w.hero.X = Shaft.X + 300 * Maths.Side(Shaft.X);
        party.Until(() => Shaft.Open, 60);
    }

    [Theory]
    [InlineData(new[] { 3, 15, 0, 7 }, true)]
    [InlineData(new[] { 3, 16, 0, 7 }, false)]
    [InlineData(new[] { 3, -1, 0, 7 }, false)]
    [InlineData(new[] { 3, 15, 0 }, false)]
    [InlineData(null, false)]
    public void OnlyAValidSavedCodeIsKept(int[] saved, bool kept)
    {
        // A refused code is replaced by a rolled one, so the dice need a fixed seed.
        Dice.Begin(5);
        TitanKey.Begin(saved, found: true);
        Assert.Equal((kept, kept), (TitanKey.Found, TitanKey.Code.SequenceEqual(saved ?? [])));
        // Holds for kept and rolled codes alike: four different glyphs, each from 0 to 15. That is
        // why 16, -1 and a code of three are refused above.
        Assert.Equal(4, TitanKey.Code.Distinct().Count(glyph => glyph is >= 0 and < 16));
    }

    static void WalkTo(Drive drive, float x)
    {
        // The sign lets one condition serve both directions: from 700 to 400 the way is -1, and
        // (700 - 400) * -1 stays negative until he is at 400 or just past it.
        int way = Maths.Side(x - drive.Hero.X);
        new TitanRide(drive.Party).Walk(way, () => (drive.Hero.X - x) * way >= 0, 30);
    }

    /// <summary>The hero beams the price into each part, and builders come.</summary>
    static void PayAll(Drive drive)
    {
        foreach (var part in Parts.ToArray())
        {
            // He stands at the foot of the part's antenna, with his energy set to one full price
            // for each part.
            drive.ClearAround(part);
            (drive.Hero.X, drive.Hero.Energy) = (part.X + part.AntennaFoot().X, TitanWreckPart.Price);
            drive.For(1);
            // Beams in short steps for at most ten seconds, and stops as soon as the part is
            // ordered.
            for (int i = 0; i < 100 && !part.Ordered; i++) drive.For(0.1f, beam: true);
            Assert.True(part.Ordered, part.Sheet + " isn't paid.");
        }
        drive.For(0.1f);
        for (int i = 0; i < 3; i++)
            drive.Party.World.SpawnUnit(Maths.Side(Shaft.X), Shaft.X + 40 * i, RobotParts.WorkerHead,
                RobotParts.BodyFor(Robot.Role.Builder), RobotParts.DefaultChassis);
    }

    /// <summary>A developer can load the scene of the hauled parts, or a friend can join it.</summary>
    [Fact]
    public void AShaftThatASceneHasPutAtTheBaseIsStillThereAfterALoad()
    {
        float at;
        using (var party = new Party("--seed=5", "--haul", SaveKey))
        {
            at = Shaft.X;
            Assert.True(party.World.WriteSave());
        }
        // This party has no key for the scene, so the shaft's place can only come from the save.
        using (new Party(SaveKey)) Assert.Equal(at, Shaft.X);
    }

    /// <summary>
    /// Titans also burst over the base. If a part and a wall had their masts at the same place, a beam would reach only one.
    /// </summary>
    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void NoPartOfABurstTitanLandsSoCloseToAMastThatABeamCannotChoose(int framesPerSecond)
    {
        using var party = new Party("--seed=5", "--peace");
        var w = party.World;
        TitanWreckPart.ClearAll();
        Entity[] owned = [w.Station, w.Annexes[0], w.Walls[0], w.LayWreck(w.Station.X + 200, Robot.Role.Builder)];
        // Nine bursts around each of the four things, from 80 pixels left of it to 80 right, so
        // that many parts come down near a mast.
        foreach (var thing in owned)
            for (int aside = -80; aside <= 80; aside += 20)
                TitanWreckPart.Scatter(w, thing.X + aside, headDir: 1, TitanField.SCATTER_Y);
        // Set before the parts fly: the gap between masts must hold with coarse steps of a tenth
        // of a second as well as with fine ones.
        Time.ForcedDelta = 1f / framesPerSecond;
        party.Until(static () => !TitanWreckPart.AnyFlying, 20);
        // Of masts only a pixel or two apart, a beam always takes the same one.
        foreach (var part in Parts)
            Assert.All(owned, thing => Assert.True(Math.Abs(World.MastTop(part).X - World.MastTop(thing).X) > 5,
                $"{part.Sheet} lies at the mast of {thing}"));
    }
}

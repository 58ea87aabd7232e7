using Tarnwel;

namespace Game.Tests.Save;

/// <summary>
/// What a party has lived through when it is saved. Whatever a party keeps gets a step here that leaves it half done. A step
/// with 99 is done to its end: all is paid, dug out, drained or broken at once.
/// </summary>
static class Lives
{
    /// <summary>Work by day, then a night up to its middle.</summary>
    public static void DayAndHalfANight(Party party)
    {
        var w = party.World;
        party.Frames(5);
        SpawnCrew(w);
        PrepareDeposits(party);
        PrepareHeaps(party);
        PrepareWalls(w);
        PrepareEnergySources(w);
        PrepareTurrets(w);
        w.Workshop.Alive()?.DebugCell(cell: 2);
        w.RocketSmelter.Alive()?.bays[1].Pay.Charge(1);
        w.RocketCarousel.Alive()?.Rush();
        HivePay.All.FirstOrDefault()?.Charge(1.5f);
        w.MakeOutpost(w.Caves[1].X, Maths.Side(w.Caves[1].X), built: true).Receiver.Charge(1.5f);
        w.worldTree.Showcase(level: 2);
        HalfFeedWeed(w);
        w.Caves[^1].Damage(Cave.MaxHp, side: 1, who: null);
        party.Until(() => !w.Caves[^1].Alive, 20);
        party.Seconds(10);
        w.CycleT = World.DayLength - 1;
        party.Seconds(1 + World.NightLength / 2);
        w.Caves[0].Damage(Cave.MaxHp / 3, side: 1, who: null);
        PrepareHerd(party);
        PrepareLivingGround(party);
        PrepareCreatures(party);
        SetLateValues(w);
        Assert.True(w.IsNight && w.Robots.Count > 0 && w.Enemies.Count > 0, "The party has lived too little to tell anything.");
    }

    /// <summary>Robots left to themselves for longer than a sol.</summary>
    public static void IntoTheSecondSol(Party party)
    {
        SpawnCrew(party.World);
        party.World.glassworks.Alive()?.Mirrors[1].Charge(0.4f);
        party.World.glassworks.Alive()?.Mirrors[0].Charge(1);
        party.World.sandOracle.Alive()?.SetAwake(WorldTime.Now);
        party.Seconds(400);
        SetLateValues(party.World);
    }

    /// <summary>A burst orb is half mended where it lies, and another one follows the hero to a finished mast.</summary>
    public static void OrbsUnderWay(Party party)
    {
        var w = party.World;
        party.Frames(5);
        var found = w.Orbs[0];
        w.Turrets[0].DebugBuildMast();
        w.Turrets[1].DebugArm();
        var burst = w.Turrets[1].Orb;
        burst.Hit(99);
        burst.Hit(1);   // an orb that has no hit points left bursts at the next hit
        party.Until(() => burst.State == TurretOrb.Phase.Wrecked, 5);
        burst.Fix(10);
        found.DebugDug();
        w.hero.X = found.X;
        party.Until(() => found.State == TurretOrb.Phase.Escort, 5);
        party.Seconds(5);
    }

    /// <summary>A plug of glass melts, a portal wakes, and a pet hangs on the couriers' ropes.</summary>
    public static void ThreeThingsAtOnce(Party party)
    {
        var w = party.World;
        party.Frames(5);
        w.petTraps[0].Restore(new() { left = 0 });   // no sand is left on the pet
        party.Until(() => Scenes.First<TwinCouriers>()?.State >= TwinCouriers.Phase.Spool, 40);
        w.MakeOutpost(w.Caves[1].X, Maths.Side(w.Caves[1].X), built: true).Receiver.Charge(99);
        w.glassworks.DebugSolve();
        party.Seconds(4.5f);
    }

    /// <summary>Brings the player into a colossus that has walked out of its yard and stands again.</summary>
    public static void InTheColossus(Party party)
    {
        // In a rider's pack nothing moves, so his grams wouldn't pour into it again after a load: he boards with an empty one.
        party.World.hero.Energy = 0;
        party.Seconds(1);
        ColossusField.I.SeatAll();
        GameInput.First.Fed = new() { Axis = sbyte.MaxValue };
        party.Seconds(4);
        GameInput.First.Fed = null;
        party.Seconds(3);
    }

    /// <summary>The first player's wreck crawls home, and the second player is in a secret room.</summary>
    public static void TwoInTrouble(Party party)
    {
        const byte UP = 1 << (int)GameInput.Command.Up;
        party.Until(() => !Seat.Second.Hero.LeavingBase, 15);
        var (first, second, door) = (party.World.hero, Seat.Second.Hero, Secrets.Doors[0]);
        (first.X, first.Energy, second.Energy) = (1400, 0, 5.25f);
        second.X = (door.DoorX0 + door.DoorX1) / 2;
        party.Frames(2);
        Assert.True(first.HitByEnemy(grams: 1));
        GameInput.Second.Fed = new() { Held = UP, Pressed = UP };
        party.Frames();
        GameInput.Second.Fed = default(GameInput.InputTick);
        party.Seconds(6);
        Assert.Equal((Protagonist.Life.Crawling, true), (first.Status, Secrets.SeatInside(1)));
    }

    public static void ASecondOfPlay(Party party)
    {
        SpawnCrew(party.World);
        party.World.Caves[0].Wake();
        party.Seconds(1);
        SetLateValues(party.World);
    }

    /// <summary>The first camel has its gold and is coming out on the right; the others are still on the left.</summary>
    public static void CaravanInAnOasis(Party party)
    {
        var camels = party.World.Caravan.Camels;
        party.Frames(5);
        foreach (var camel in camels) camel.Charge(1);
        party.Until(() => camels[0] is { Gold: > 0, Alpha: > 0.5f }, World.SolLength);
        SetLateValues(party.World);
    }

    public static void CaravanHalfDrained(Party party)
    {
        var camels = party.World.Caravan.Camels;
        party.Until(() => camels.TrueForAll(camel => camel.CanSupply()), 2 * World.SolLength);
        camels[0].Drain(4);
        camels[1].Drain(99);
        party.Seconds(2);
        SetLateValues(party.World);
    }

    /// <summary>One part is in the shaft, one waits for a builder, and a mirrored one is half paid.</summary>
    public static void TitanHalfHauled(Party party)
    {
        (TitanKey.Found, party.World.hero.X) = (true, TitanShaft.I.X);
        party.Until(() => TitanShaft.I.Accepts, 25);
        var parts = TitanWreckPart.All;
        parts[0].Charge(99);
        parts[1].Charge(0.5f);
        parts[1].SetFlip(true);
        parts[2].X = TitanShaft.I.X + 10;
        party.Until(() => TitanShaft.I.PartsIn == 1, 5);
    }

    public static void CaveUnderSiege(Party party)
    {
        party.Until(() => Warlord.Of(side: 1).Target is Cave { Hp: > 0 }, 60);
        SetLateValues(party.World);
    }

    static void SpawnCrew(World w)
    {
        float x = -200;
        foreach (var head in RobotParts.Heads)
            foreach (var body in head.Bodies)
                w.SpawnUnit(x < 0 ? -1 : 1, x += 40, head, body, head.Chassis[w.Robots.Count % head.Chassis.Count]);
    }

    /// <summary>A bank that will react, a cocoon that is a husk, and a satellite that is half drained.</summary>
    static void PrepareEnergySources(World w)
    {
        if (w.Reactor.Lives())
        {
            w.Reactor.ReadyDeposit();
            w.Reactor.In.Charge(1);
        }
        w.MakeCocoon(2500, variant: 2, full: 3).Drain(3);
        w.MakeSatellite(-2900, full: 12, fresh: true).Drain(5.5f);
    }

    /// <summary>A turret is armed, with a hurt orb; another is half paid. A laboratory and an orb are half dug.</summary>
    static void PrepareTurrets(World w)
    {
        var (armed, growing) = (w.Turrets[0], w.Turrets[1]);
        armed.DebugArm();
        armed.Orb.Hit(15);
        growing.Dig(99);
        growing.Unseal();
        growing.DebugFinishTier();
        growing.Charge(2.5f);
        w.Labs[0].Charge(99);
        w.Labs[0].Clear(5);
        w.Labs[1].DebugClear();
        w.Orbs[0].DebugOrder();
        w.Orbs[0].Dig(5);
    }

    /// <summary>Ore and rocks that are half paid, half dug and dug out, and a crystal that is half drained.</summary>
    static void PrepareDeposits(Party party)
    {
        var w = party.World;
        OreNode[] ores = [.. w.OreNodes.OrderBy(ore => -Math.Abs(ore.X)).Take(3)];
        Rock[] rocks = [.. w.Rocks.OrderBy(rock => -Math.Abs(rock.X)).Take(3)];
        foreach (var ore in ores) ore.PlantBeacon();
        foreach (var rock in rocks) rock.PlantBeacon();
        party.Seconds(1);
        foreach (Entity deposit in (Entity[])[.. ores, .. rocks])
            deposit.Charge(deposit == ores[0] || deposit == rocks[0] ? 1 : 99);
        ores[1].Dig(7);
        rocks[1].Dig(7);
        while (!ores[2].Dig(1)) { }
        while (!rocks[2].Dig(1)) { }
        Assert.Equal(2.5f, rocks[2].Drain(2.5f));
    }

    /// <summary>
    /// Iron heaps that have burst, are half dug and half paid, and the half paid wreck of a gunner struck by lightning.
    /// </summary>
    static void PrepareHeaps(Party party)
    {
        IronPile[] heaps = [.. IronPile.All.OrderBy(heap => -Math.Abs(heap.X)).Take(3)];
        foreach (var heap in heaps) heap.PlantBeacon();
        party.World.SpawnFor(Robot.Role.Gunner, side: 1, 1200).Damage(float.PositiveInfinity);
        party.Seconds(1.5f);
        heaps[0].Burst();
        heaps[1].Charge(99);
        heaps[1].Dig(7);
        heaps[2].Charge(1);
        Assert.Equal(0.5f, Crawler.All[0].Charge(0.5f));
    }

    /// <summary>A party has a place for a weed only from its second biome on.</summary>
    static void HalfFeedWeed(World w)
    {
        if (float.IsNaN(w.weedPlotX)) return;
        w.worldTree.WeedNow();
        Assert.Equal(2.5f, w.worldTree.Weed.Charge(2.5f));
    }

    static void PrepareWalls(World w)
    {
        foreach (var wall in w.Walls.Where(wall => wall.Slot == 0))
        {
            wall.Charge(99);
            while (!wall.Build(1)) { }
            wall.Damage(1);
            wall.Charge(1.5f);
        }
    }

    /// <summary>One animal is on its way out, half drained, and the rest of its herd still waits in the den.</summary>
    static void PrepareHerd(Party party)
    {
        var fauna = party.World.fauna;
        fauna.Showcase(party.World.DenOf(side: 1));
        fauna.Dawn();
        party.Seconds(1);
        fauna.Beasts[^1].Fill();
        Assert.Equal(1.5f, fauna.Beasts[^1].Drain(1.5f));
    }

    /// <summary>One creature is hurt, and one is just dying.</summary>
    static void PrepareCreatures(Party party)
    {
        var w = party.World;
        Enemy hurt = w.Hatch(AlienParts.Gorilla.Make(), side: 1);
        Enemy dying = w.Hatch(AlienParts.Boogie.Make(), side: 1);
        (hurt.X, dying.X, hurt.OutboundTo, hurt.GuardedX) = (2500, 2600, 2800, 2900);
        party.Frames(5);
        hurt.Hit(hurt.Hp / 2);
        dying.Hit(dying.Hp);
        party.Frames(2);
    }

    /// <summary>A creature's tread sets the meadow on fire, and an acid plant wilts.</summary>
    static void PrepareLivingGround(Party party)
    {
        var w = party.World;
        w.Meadow.BenchFill(w);
        Layout.MeadowTests.Tread(party, w.Tree.X + 400);
        AcidPlant.FlattenUnder(AcidPlant.All[0].FruitX, AcidPlant.All[0].FruitX, dir: 1);
    }

    /// <summary>Values that a party reaches only after hours of play.</summary>
    static void SetLateValues(World w)
    {
        w.hud.Played = 7300.5f;
        (w.hero.X, w.hero.Energy) = (333.25f, 4.5f);
        (w.PlankBank, w.HintsDone, w.BossSeen, w.WindPileDue) = (3, 5, true, 9);
        (w.parkedGrams, w.parkedPlanks) = (12.5f, 2);
        (w.OxygenFreed, w.Oxygen, w.OxygenFrom, w.oxyRun) = (true, 0.25f, -300, 41);
        if (w.IsNight) (w.satFallX, w.satFallAt) = (1200, 33);
        (w.prowlT, w.spawnTimer) = (4, 5);
        w.Station.Energy = 2;
        w.Station.Drain(1.5f);
        w.prowlHeat = [0.5f, 1];
        w.HintClocks.keyT = 8;
        string elsewhere = Json.Write(new SaveData { stamp = "«\"\\» — вчера" });
        w.atlas.Add(new() { key = "winter", visit = World.BiomeVisit + 1, towerGone = true, json = elsewhere });
    }
}

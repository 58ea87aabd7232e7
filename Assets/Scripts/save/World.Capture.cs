namespace Tarnwel;

// The whole party as one record. Each thing gives its own; taking them changes nothing in the world.
public sealed partial class World
{
    /// <summary>Everything that a party consists of. A stand that is open stays out of it.</summary>
    public SaveData Capture()
    {
        var d = new SaveData { stamp = PlayerClock.Text(PlayerClock.TO_SECONDS), debugLaunch = SaveGame.OriginForSave };
        CaptureBiome(d);
        CaptureClock(d.world);
        CaptureTutorial(d.world);
        CaptureRaid(d.world.raid);
        CaptureAir(d.world.air);
        CaptureRest(d.world);
        CapturePlaces(d.world.places);
        CaptureScenery(d.world);
        CaptureWarlords(d.world);
        d.props = CaptureProps();
        CaptureHeroes(d);
        CaptureSecrets(d);
        CaptureBase(d);
        CaptureFinds(d);
        CapturePiles(d);
        CaptureUnits(d);
        return d;
    }

    void CaptureBiome(SaveData d)
    {
        d.biome = Biomes.Current.Key;
        d.biomeVisit = BiomeVisit;
        d.atlas = [.. atlas];
    }

    void CaptureHeroes(SaveData d)
    {
        d.hero = hero.Capture();
        d.secondSeat = CaptureSecond();
        d.plankBank = CaptureBank();
        d.hintsDone = HintsDone;
        d.pets = PetHall.Capture();
    }

    /// <summary>Memory planks (collected finds) that are on their way into the backpack count as being in it.</summary>
    void CaptureSecrets(SaveData d)
    {
        var ws = d.world;
        (ws.inRoom, ws.roomStops, ws.unitFits) = (SecretGuests.Capture(), SecretStops.Capture(), UnitFit.Capture());
        MemoryPlank.CaptureLoose(MainStage, ws.loosePlanks, out int toPack);
        d.hero.planks += toPack + PackHandover.PlanksQueued();
        foreach (var pile in LostPlanks.All)
            if (OnMainStage(pile) && pile.Count > 0) ws.lostPlanks.Add(pile.Capture());
        foreach (var chest in MemoryChest.All)
            if (OnMainStage(chest) && !chest.Free && chest.Emptied && !string.IsNullOrEmpty(chest.SaveKey) &&
                !ws.chestsTaken.Contains(chest.SaveKey))
                ws.chestsTaken.Add(chest.SaveKey);
    }

    void CaptureBase(SaveData d)
    {
        foreach (var annex in mainRoster.Annexes) d.annex.Add(annex.Lives() ? annex.Energy : 0);
        foreach (var decay in Decays) d.ruin.Add(decay.Ruin);
        d.factoryLoaded = Factory.CaptureLoaded;
        d.belt = Factory.Belt.Capture();
        (d.station, d.stationEmptying) = (Station.Energy, Station.Emptying);
        if (Hq.Lives()) d.hqCooldown = Hq.Cooldown;
        if (Reactor.Lives()) d.reactor = Reactor.Capture();
        if (Caravan.Lives()) d.caravan = Caravan.Capture();
        if (glassworks.Lives()) d.glassworks = glassworks.Capture();
        d.drone = Drone.Capture();
        d.walls = Records(mainRoster.Walls, static wall => wall.Capture());
        d.fence = fence.Lives() ? fence.Capture() : null;
        d.tree = worldTree.Capture();
    }

    void CaptureFinds(SaveData d)
    {
        d.ore = Records(mainRoster.OreNodes, static ore => ore.Capture());
        d.rocks = Records(mainRoster.Rocks, static rock => rock.Capture());
        d.turrets = Records(mainRoster.Turrets, static turret => turret.Capture());
        d.labs = Records(mainRoster.Labs, static lab => lab.Capture());
        d.orbs = Records(mainRoster.Orbs, static orb => orb.Capture());
        d.wrecks = Records(mainRoster.Wrecks, WreckRecord);
        CaptureCrawlers(d);
        d.satellites = Records(mainRoster.Satellites, static satellite => satellite.Capture());
        d.cocoons = Records(mainRoster.Cocoons, static cocoon => cocoon.Capture());
        d.acidPlants = Records(AcidPlant.All, static plant => plant.Capture(), OnMainStage);
        d.outposts = Records(Outpost.All, static outpost => outpost.Capture(), OnMainStage);
        d.outpostDepots = Records(OutpostDepot.All, static depot => depot.Capture(), OnMainStage);
        d.backdrops = Records(Backdrops, static house => house.Capture());
    }

    WreckSave WreckRecord(Wreck wreck) => new()
    {
        x = wreck.RestX, job = (int)wreck.Job, repaired = wreck.Repaired, guard = wreck == guardWreck, robot = wreck.Who,
    };

    /// <summary>A chunk of ore knows the heap that it came from by the heap's place in the list.</summary>
    void CapturePiles(SaveData d)
    {
        var piles = IronPile.All.FindAll(pile => OnMainStage(pile) && pile.Lasting);
        d.piles = Records(piles, static pile => pile.Capture());
        foreach (var shard in OreShard.All)
        {
            if (!shard.Lives()) continue;
            d.shards.Add(shard.X);
            d.shardPile.Add(piles.IndexOf(shard.From));
        }
    }

    void CaptureUnits(SaveData d)
    {
        d.robots = Records(mainRoster.Robots, static robot => robot.Capture(), static robot => robot.Hp > 0);
        d.rocket = CaptureRocket(d.robots);
        d.enemies = Records(mainRoster.Enemies, static enemy => enemy.Capture(),
            static enemy => enemy.Hp > 0 && !float.IsNaN(enemy.X) && !enemy.OwnerSaves);
        d.herd = fauna.Capture();
        d.weather = weather.Capture();
    }

    static List<TSave> Records<TThing, TSave>(List<TThing> things, Func<TThing, TSave> capture, Func<TThing, bool> counts = null)
        where TThing : Component
    {
        var records = new List<TSave>(things.Count);
        foreach (var thing in things)
            if (thing.Lives() && (counts == null || counts(thing))) records.Add(capture(thing));
        return records;
    }

    /// <summary>Whether a thing belongs to the world itself and not to a test stand.</summary>
    bool OnMainStage(Component thing) => On(MainStage, thing);

    static bool On(SceneObject stage, Component thing)
    {
        if (!thing.Lives()) return false;
        var at = thing.Object;
        while (at != null && at != stage) at = at.Parent;
        return at != null;
    }
}

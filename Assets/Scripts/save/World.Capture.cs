namespace Tarnwel;

// The whole party as one record. Each thing gives its own; taking them changes nothing in the world.
public sealed partial class World
{
    public SaveData Capture() => mover.Lives() ? mover.Undragged(CaptureAll) : CaptureAll();

    SaveData CaptureAll()
    {
        var save = new SaveData { stamp = PlayerClock.Text(PlayerClock.TO_SECONDS), debugLaunch = SaveGame.OriginForSave };
        CaptureBiome(save);
        CaptureClock(save.world);
        CaptureCaveDoom(save.world);
        CaptureTutorial(save.world);
        CaptureRaid(save.world.raid);
        CaptureAir(save.world.air);
        CaptureRest(save.world);
        CapturePlaces(save.world.places);
        CaptureScenery(save.world);
        CaptureWarlords(save.world);
        CaptureCaves(save.world);
        save.props = CaptureProps();
        CaptureHeroes(save);
        CaptureSecrets(save);
        CaptureBase(save);
        CaptureFinds(save);
        CapturePiles(save);
        CaptureUnits(save);
        return save;
    }

    void CaptureBiome(SaveData save)
    {
        save.biome = Biomes.Current.Key;
        save.biomeVisit = BiomeVisit;
        save.atlas = [.. atlas];
    }

    void CaptureHeroes(SaveData save)
    {
        save.hero = hero.Capture();
        save.secondSeat = CaptureSecond();
        save.plankBank = CaptureBank();
        save.hintsDone = HintsDone;
        save.pets = PetHall.Capture();
    }

    /// <summary>Memory planks (collected finds) that are on their way into a player's backpack count as being in it.</summary>
    void CaptureSecrets(SaveData save)
    {
        var ws = save.world;
        (ws.inRoom, ws.roomStops, ws.unitFits) = (SecretGuests.Capture(), SecretStops.Capture(), UnitFit.Capture());
        ws.launchKeys = Tarnwel.LaunchKeys.Capture();
        MemoryPlank.CaptureLoose(MainStage, ws.loosePlanks, out int toPack, out int toSecond);
        if (Seat.Second.Hero.Alive() is { } second)
        {
            toSecond += PackHandover.PlanksQueued(second);
            save.secondSeat.hero.planks += toSecond;
        }
        // toPack and PlanksQueued() include the second player's planks.
        save.hero.planks += toPack + PackHandover.PlanksQueued() - toSecond;
        foreach (var pile in LostPlanks.All)
            if (OnMainStage(pile) && pile.Count > 0) ws.lostPlanks.Add(pile.Capture());
        foreach (var chest in MemoryChest.All)
            if (OnMainStage(chest) && !chest.Free && chest.Emptied && !string.IsNullOrEmpty(chest.SaveKey) &&
                !ws.chestsTaken.Contains(chest.SaveKey))
                ws.chestsTaken.Add(chest.SaveKey);
    }

    void CaptureBase(SaveData save)
    {
        foreach (var annex in mainRoster.Annexes) save.annex.Add(annex.Lives() ? annex.Energy : 0);
        foreach (var decay in Decays) save.ruin.Add(decay.Ruin);
        save.factoryLoaded = Factory.CaptureLoaded;
        save.belt = Factory.Belt.Capture();
        (save.station, save.stationEmptying) = (Station.Energy, Station.Emptying);
        if (Reactor.Lives()) save.reactor = Reactor.Capture();
        if (Caravan.Lives()) save.caravan = Caravan.Capture();
        if (glassworks.Lives()) save.glassworks = glassworks.Capture();
        save.drone = Drone.Capture();
        save.walls = Records(mainRoster.Walls, static wall => wall.Capture());
        save.fence = fence.Lives() ? fence.Capture() : null;
        save.tree = worldTree.Capture();
    }

    void CaptureFinds(SaveData save)
    {
        save.ore = Records(mainRoster.OreNodes, static ore => ore.Capture());
        save.rocks = Records(mainRoster.Rocks, static rock => rock.Capture());
        save.turrets = Records(mainRoster.Turrets, static turret => turret.Capture());
        save.labs = Records(mainRoster.Labs, static lab => lab.Capture());
        save.orbs = Records(mainRoster.Orbs, static orb => orb.Capture());
        save.wrecks = Records(mainRoster.Wrecks, WreckRecord);
        CaptureCrawlers(save);
        save.satellites = Records(mainRoster.Satellites, static satellite => satellite.Capture());
        save.cocoons = Records(mainRoster.Cocoons, static cocoon => cocoon.Capture());
        save.acidPlants = Records(AcidPlant.All, static plant => plant.Capture(), OnMainStage);
        save.outposts = Records(Outpost.All, static outpost => outpost.Capture(), OnMainStage);
        save.outpostDepots = Records(OutpostDepot.All, static depot => depot.Capture(), OnMainStage);
        save.backdrops = Records(Backdrops, static house => house.Capture());
    }

    WreckSave WreckRecord(Wreck wreck) => new()
    {
        x = wreck.RestX, job = (int)wreck.Job, repaired = wreck.Repaired, guard = wreck == guardWreck, robot = wreck.Who,
    };

    /// <summary>A chunk of ore knows its heap by the heap's place in the list; −1 if it came from none that is saved.</summary>
    void CapturePiles(SaveData save)
    {
        var piles = IronPile.All.FindAll(pile => OnMainStage(pile) && pile.Lasting);
        save.piles = Records(piles, static pile => pile.Capture());
        foreach (var shard in OreShard.All)
        {
            if (!OnMainStage(shard) || save.shards.Count == SaveData.LONGEST) continue;
            save.shards.Add(shard.X);
            save.shardPile.Add(piles.IndexOf(shard.From));
        }
    }

    void CaptureUnits(SaveData save)
    {
        save.robots = Records(mainRoster.Robots, static robot => robot.Capture(), static robot => robot.Hp > 0);
        save.rocket = CaptureRocket(save.robots);
        save.enemies = Records(mainRoster.Enemies, CaptureEnemy,
            static enemy => enemy.Hp > 0 && !float.IsNaN(enemy.X) && !enemy.OwnerSaves);
        save.herd = fauna.Capture();
        save.weather = weather.Capture();
    }

    /// <summary>
    /// Returns the records of the things that live and that "counts" accepts; null accepts all. A file with a list longer than
    /// LONGEST couldn't be read again, so further things are left out: the hardest settings bring more creatures, and in a very
    /// long party more robots break.
    /// </summary>
    internal static List<TSave> Records<TThing, TSave>(List<TThing> things, Func<TThing, TSave> capture,
        Func<TThing, bool> counts = null)
        where TThing : Component
    {
        var records = new List<TSave>(things.Count);
        foreach (var thing in things)
        {
            if (records.Count == SaveData.LONGEST) break;
            if (thing.Lives() && (counts == null || counts(thing))) records.Add(capture(thing));
        }
        return records;
    }

    /// <summary>Whether a thing belongs to the world itself and not to a test stand.</summary>
    bool OnMainStage(Component thing) => On(MainStage, thing);

    /// <summary>Whether a thing lives somewhere below this stage.</summary>
    internal static bool On(SceneObject stage, Component thing)
    {
        if (!thing.Lives()) return false;
        var at = thing.Object;
        while (at != null && at != stage) at = at.Parent;
        return at != null;
    }
}

namespace Tarnwel;

// What stands on an open test stand, as a party's record. Unlike the world's things, a stand's were put down by hand, so their
// places are kept too.
public sealed partial class World
{
    /// <summary>Pixels by which a stand's annexes reach to the left.</summary>
    const float ANNEX_EDGE = 24;

    /// <summary>
    /// The open stand as a party's record. The places of its walls and annexes, which such a record doesn't hold, are added to
    /// the two lists; these may be null.
    /// </summary>
    public SaveData CaptureStand(List<float> wallX, List<float> annexX)
    {
        var save = new SaveData
        {
            stamp = PlayerClock.Text(PlayerClock.TO_SECONDS),
            hero = hero.Capture(),
            walls = Records(Walls, static wall => wall.Capture()),
            ore = Records(OreNodes, static ore => ore.Capture()),
            rocks = Records(Rocks, static rock => rock.Capture()),
            turrets = Records(Turrets, static turret => turret.Capture()),
            labs = Records(Labs, static lab => lab.Capture()),
            orbs = Records(Orbs, static orb => orb.Capture()),
            robots = Records(Robots, static robot => robot.Capture(), static robot => robot.Hp > 0),
            enemies = Records(Enemies, static enemy => enemy.Capture(),
                static enemy => enemy.Hp > 0 && !float.IsNaN(enemy.X) && !enemy.OwnerSaves),
            wrecks = Records(Wrecks,
                static wreck => new WreckSave { x = wreck.RestX, job = (int)wreck.Job, repaired = wreck.Repaired }),
            shards = StageShards().ConvertAll(static shard => shard.X),
            annex = [.. Annexes.Where(static annex => annex.Lives()).Select(static annex => annex.Energy)],
            ruin = StageRuins().ConvertAll(static spot => spot.Ruin),
            weather = weather.Capture(),
            herd = fauna.Capture(),
        };
        wallX?.AddRange(Walls.Where(static wall => wall.Lives()).Select(static wall => wall.X));
        annexX?.AddRange(Annexes.Where(static annex => annex.Lives()).Select(static annex => annex.X));
        if (StandOne<Drone>() is { } drone) save.drone = drone.Capture();
        if (StandOne<Conveyor>() is { } belt) save.belt = belt.Capture();
        if (StandOne<ChargeStation>() is { } station) save.station = station.Energy;
        if (StandOne<Factory>() is { } factory) save.factoryLoaded = factory.CaptureLoaded;
        if (StandOne<TreeCore>() is { } tree) save.tree = tree.Capture();
        (save.world.day, save.world.cycleT, save.world.night, save.world.blood) = (Day, ClockCycleT, ClockNight, BloodNight);
        return save;
    }

    List<OreShard> StageShards() => OreShard.All.FindAll(shard => On(Stage, shard));
    List<Decay> StageRuins() => Decays.FindAll(spot => On(Stage, spot.Building));

    /// <summary>Puts a record on the open stand. Things that stand there already are used again, in their order.</summary>
    public void ResumeStand(SaveData save, List<float> wallX, List<float> annexX)
    {
        if (save == null) return;
        RaiseFinds(save, wallX);
        for (int i = 0; i < save.robots.Count; i++)
            if (i < Robots.Count && Robots[i].Lives()) Robots[i].Restore(save.robots[i]);
            else ResumeRobot(save.robots[i]);
        RaiseLoose(save);
        RaiseAnnexes(save.annex, annexX ?? []);
        RaiseMachines(save);
        (Day, CycleT, IsNight) = (Math.Max(save.world.day, 1), Math.Max(save.world.cycleT, 0), save.world.night);
        BloodNight = IsNight && save.world.blood;
        weather.Restore(save.weather);
        fauna.Restore(save.herd);
        SettleLight();
        hero.Restore(save.hero);
        IronChanged();
        RefreshWalls();
        Log.Info($"Полигон: площадка поднята — стен {save.walls.Count}, залежей {save.ore.Count + save.rocks.Count}, " +
            $"турелей {save.turrets.Count}, машин {save.robots.Count}, тварей {save.enemies.Count}");
    }

    /// <summary>Puts the annexes back. Those that came with a factory are used again.</summary>
    void RaiseAnnexes(List<float> grams, List<float> places)
    {
        var there = Annexes.FindAll(static annex => annex.Lives());
        for (int i = 0; i < grams.Count; i++)
        {
            float x = i < places.Count ? places[i] : 0;
            var annex = i < places.Count ? there.Find(annex => Maths.Near(annex.X, x)) : there.FirstOrDefault();
            if (annex != null) there.Remove(annex);
            else annex = MakeAnnex(x, GameConfig.I.resources.refitCost, x - ANNEX_EDGE);
            annex.Energy = Math.Max(grams[i], 0);
        }
    }

    /// <summary>The i-th thing of a list if there is one that lives; otherwise null.</summary>
    static T At<T>(List<T> things, int i) where T : Component => i < things.Count ? things[i].Alive() : null;

    /// <summary>Restores the things of a list, and makes those that it lacks.</summary>
    static void Raise<TThing, TSave>(List<TThing> things, List<TSave> saved, Func<int, TThing> make, Action<TThing, TSave> restore)
        where TThing : Component
    {
        for (int i = 0; i < saved.Count; i++)
        {
            var thing = At(things, i);
            if (thing == null && make(i) is { } made)
            {
                thing = made;
                if (!things.Contains(made)) things.Add(made);
            }
            if (thing != null) restore(thing, saved[i]);
        }
    }

    void RaiseFinds(SaveData save, List<float> wallX)
    {
        int next = 0;
        Raise(Walls, save.walls, i => New<Wall>(wall => wall.Init(Maths.Side(save.walls[i].side), save.walls[i].slot, WallAt(i))),
            (wall, saved) =>
            {
                wall.X = WallAt(next++);
                wall.Restore(saved);
            });
        foreach (var wall in Walls)
            if (wall.Lives()) wall.Settle();
        Raise(OreNodes, save.ore, i => New<OreNode>(ore => ore.Init(save.ore[i].x, save.ore[i].variant)),
            static (ore, saved) => ore.Restore(saved));
        Raise(Rocks, save.rocks, i => New<Rock>(rock => rock.Init(save.rocks[i].x)), static (rock, saved) => rock.Restore(saved));
        Raise(Turrets, save.turrets, i => New<Turret>(turret => turret.Init(save.turrets[i].x, Maths.Side(save.turrets[i].side))),
            static (turret, saved) => turret.Restore(saved));
        Raise(Labs, save.labs,
            i => New<TurretLab>(lab => lab.Init(save.labs[i].x, save.labs[i].kind, NearTurret(save.labs[i].x))),
            static (lab, saved) => lab.Restore(saved));
        Raise(Orbs, save.orbs, i => MakeOrb(save.orbs[i].x, NearTurret(save.orbs[i].x)),
            static (orb, saved) => orb.Restore(saved));

        float WallAt(int i) => i < wallX?.Count ? wallX[i] : 0;
    }

    /// <summary>A new thing on the stage, named after its kind.</summary>
    public T New<T>(Action<T> init) where T : Component, new()
    {
        var thing = Under<T>(Stage);
        init(thing);
        return thing;
    }

    /// <summary>
    /// Puts back what lies or runs about. Creatures and pieces of iron on the stand are replaced by those of the record.
    /// </summary>
    void RaiseLoose(SaveData save)
    {
        for (int i = Enemies.Count - 1; i >= 0; i--)
            if (Enemies[i].Lives()) Enemies[i].Object.Discard();
        Enemies.Clear();
        foreach (var saved in save.enemies) ResumeEnemy(saved);
        foreach (var shard in StageShards()) shard.Object.Discard();
        foreach (float x in save.shards) Under<OreShard>(Stage).Init(new(x, 0), Vector2.Zero, false);
        Raise(Wrecks, save.wrecks, i => LayWreck(save.wrecks[i].x, (Robot.Role)save.wrecks[i].job, save.wrecks[i].robot),
            static (wreck, saved) =>
            {
                wreck.RestoreRepaired(saved.repaired);
                wreck.Remember(saved.robot);
            });
    }

    void RaiseMachines(SaveData save)
    {
        StandOne<Drone>()?.Restore(save.drone);
        StandOne<Conveyor>()?.Restore(save.belt);
        if (StandOne<ChargeStation>() is { } station) station.Energy = Math.Max(save.station, 0);
        if (StandOne<Factory>() is { } factory) factory.loaded = save.factoryLoaded;
        StandOne<TreeCore>()?.Restore(save.tree);
        Pair(StageRuins(), save.ruin, static (spot, ruin) => spot.Restore(ruin));
    }
}

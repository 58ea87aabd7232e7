using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// What stands on an open test stand, as a party's record. Unlike the world's things, a stand's were put down by hand, so their
/// places are kept too.
/// </summary>
sealed class StandRecord(World w)
{
    /// <summary>
    /// Returns what stands on the open test stand. The places (world x) of walls and annexes, which the record has no room for,
    /// are added to the lists.
    /// </summary>
    public SaveData CaptureStand(List<float> wallX, List<float> annexX)
    {
        var save = new SaveData
        {
            stamp = PlayerClock.Text(PlayerClock.TO_SECONDS),
            hero = w.hero.Capture(),
            walls = Records(w.Walls, static wall => wall.Capture()),
            ore = Records(w.OreNodes, static ore => ore.Capture()),
            rocks = Records(w.Rocks, static rock => rock.Capture()),
            turrets = Records(w.Turrets, static turret => turret.Capture()),
            labs = Records(w.Labs, static lab => lab.Capture()),
            orbs = Records(w.Orbs, static orb => orb.Capture()),
            robots = Records(w.Robots, static robot => robot.Capture(), static robot => robot.Hp > 0),
            enemies = Records(w.Enemies, static enemy => enemy.Capture(),
                static enemy => enemy.Hp > 0 && !float.IsNaN(enemy.X) && !enemy.OwnerSaves),
            // Which robot the wreck was isn't kept, so a wreck that is used again forgets it.
            wrecks = Records(w.Wrecks,
                static wreck => new WreckSave { x = wreck.RestX, job = (int)wreck.Job, repaired = wreck.Repaired }),
            shards = StageShards().ConvertAll(static shard => shard.X),
            annex = [.. w.Annexes.Where(static annex => annex.Lives()).Select(static annex => annex.Energy)],
            ruin = StageRuins().ConvertAll(static spot => spot.Ruin),
            weather = w.weather.Capture(),
            herd = w.fauna.Capture(),
        };
        wallX?.AddRange(w.Walls.Where(static wall => wall.Lives()).Select(static wall => wall.X));
        annexX?.AddRange(w.Annexes.Where(static annex => annex.Lives()).Select(static annex => annex.X));
        if (w.StandOne<Drone>() is { } drone) save.drone = drone.Capture();
        if (w.StandOne<Conveyor>() is { } belt) save.belt = belt.Capture();
        if (w.StandOne<ChargeStation>() is { } station) save.station = station.Energy;
        if (w.StandOne<Factory>() is { } factory) save.factoryLoaded = factory.CaptureLoaded;
        if (w.StandOne<TreeCore>() is { } tree) save.tree = tree.Capture();
        (save.world.day, save.world.cycleT) = (w.Day, w.ClockCycleT);
        (save.world.night, save.world.blood) = (w.ClockNight, w.BloodNight);
        return save;
    }

    List<OreShard> StageShards() => OreShard.All.FindAll(shard => On(w.Stage, shard));
    List<Decay> StageRuins() => w.Decays.FindAll(spot => On(w.Stage, spot.Building));

    /// <summary>Puts a record on the open test stand. Most things that stand there already are used again.</summary>
    public void ResumeStand(SaveData save, List<float> wallX, List<float> annexX)
    {
        if (save == null) return;
        RaiseWallsAndFinds(save, wallX);
        RaiseRobots(save.robots);
        RaiseLoose(save);
        RaiseAnnexes(save.annex, annexX);
        RaiseMachines(save);
        (w.Day, w.CycleT, w.IsNight) = (Math.Max(save.world.day, 1), Math.Max(save.world.cycleT, 0), save.world.night);
        w.BloodNight = w.IsNight && save.world.blood;
        w.weather.Restore(save.weather);
        w.fauna.Restore(save.herd);
        w.SettleLight();
        w.hero.Restore(save.hero);
        w.IronChanged();
        w.RefreshWalls();
        Log.Info($"Полигон: площадка поднята — стен {save.walls.Count}, залежей {save.ore.Count + save.rocks.Count}, " +
            $"турелей {save.turrets.Count}, машин {save.robots.Count}, тварей {save.enemies.Count}");
    }

    /// <summary>
    /// Puts the robots back. Those that the stand brought itself are removed: they may have other trades and stand elsewhere.
    /// </summary>
    void RaiseRobots(List<RobotSave> saved)
    {
        foreach (var robot in w.Robots)
            if (robot.Lives()) robot.Object.Discard();
        w.Robots.Clear();
        foreach (var robot in saved) w.ResumeRobot(robot);
    }

    /// <summary>Puts the annexes back, with the energy that each was paid. Those that came with a factory are used again.</summary>
    void RaiseAnnexes(List<float> grams, List<float> places)
    {
        var there = w.Annexes.FindAll(static annex => annex.Lives());
        for (int i = 0; i < grams.Count; i++)
        {
            float x = i < places.Count ? places[i] : 0;
            var annex = i < places.Count ? there.Find(annex => Maths.Near(annex.X, x)) : there.FirstOrDefault();
            if (annex != null) there.Remove(annex);
            else annex = w.MakeAnnex(x, GameConfig.I.resources.refitCost, x - Annex.FEED_HOST);
            annex.Energy = Math.Max(grams[i], 0);
        }
    }

    /// <summary>The i-th thing of a list if there is one that lives; otherwise null.</summary>
    static T At<T>(List<T> things, int i) where T : Component => i < things.Count ? things[i].Alive() : null;

    /// <summary>Restores the things of a list, and makes those that it lacks.</summary>
    static void Raise<TThing, TSave>(List<TThing> things, List<TSave> saved, Func<int, TThing> make,
        Action<TThing, TSave> restore)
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

    void RaiseWallsAndFinds(SaveData save, List<float> wallX)
    {
        int next = 0;
        Raise(w.Walls, save.walls, i =>
            w.New<Wall>(wall => wall.Init(Maths.Side(save.walls[i].side), save.walls[i].slot, WallAt(i))),
            (wall, saved) =>
            {
                wall.X = WallAt(next++);
                wall.Restore(saved);
            });
        foreach (var wall in w.Walls)
            if (wall.Lives()) wall.Settle();
        Raise(w.OreNodes, save.ore, i => w.New<OreNode>(ore => ore.Init(save.ore[i].x, save.ore[i].variant)),
            static (ore, saved) => ore.Restore(saved));
        Raise(w.Rocks, save.rocks, i => w.New<Rock>(rock => rock.Init(save.rocks[i].x)),
            static (rock, saved) => rock.Restore(saved));
        Raise(w.Turrets, save.turrets, i =>
            w.New<Turret>(turret => turret.Init(save.turrets[i].x, Maths.Side(save.turrets[i].side))),
            static (turret, saved) => turret.Restore(saved));
        Raise(w.Labs, save.labs,
            i => w.New<TurretLab>(lab => lab.Init(save.labs[i].x, save.labs[i].kind, w.NearTurret(save.labs[i].x))),
            static (lab, saved) => lab.Restore(saved));
        Raise(w.Orbs, save.orbs, i => w.MakeOrb(save.orbs[i].x, w.NearTurret(save.orbs[i].x)),
            static (orb, saved) => orb.Restore(saved));

        float WallAt(int i) => i < wallX.Count ? wallX[i] : 0;
    }

    /// <summary>
    /// Puts back what lies or runs about. Creatures and pieces of iron on the stand are replaced by those of the record.
    /// </summary>
    void RaiseLoose(SaveData save)
    {
        for (int i = w.Enemies.Count - 1; i >= 0; i--)
            if (w.Enemies[i].Lives()) w.Enemies[i].Object.Discard();
        w.Enemies.Clear();
        foreach (var saved in save.enemies) w.ResumeEnemy(saved);
        foreach (var shard in StageShards()) shard.Object.Discard();
        foreach (float x in save.shards) Under<OreShard>(w.Stage).Init(new(x, 0), Vector2.Zero, flipped: false);
        Raise(w.Wrecks, save.wrecks, i => w.LayWreck(save.wrecks[i].x, (Robot.Role)save.wrecks[i].job, save.wrecks[i].robot),
            static (wreck, saved) =>
            {
                wreck.RestoreRepaired(saved.repaired);
                wreck.Remember(saved.robot);
            });
    }

    void RaiseMachines(SaveData save)
    {
        w.StandOne<Drone>()?.Restore(save.drone);
        w.StandOne<Conveyor>()?.Restore(save.belt);
        if (w.StandOne<ChargeStation>() is { } station) station.Energy = Math.Max(save.station, 0);
        if (w.StandOne<Factory>() is { } factory) factory.loaded = save.factoryLoaded;
        w.StandOne<TreeCore>()?.Restore(save.tree);
        PartyRestorer.Pair(StageRuins(), save.ruin, static (spot, ruin) => spot.Restore(ruin));
    }
}

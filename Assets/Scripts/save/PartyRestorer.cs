namespace Tarnwel;

/// <summary>
/// Restores a saved party: what every new world has gets its saved state, and what only came during play is made again. Most
/// things find their record by their place in a list. If one list is longer than the other, the rest of it is left out.
/// </summary>
sealed class PartyRestorer(World w)
{
    /// <summary>Restores the saved party in the world that was just built; does nothing if that world has no save.</summary>
    public void ResumeWorld()
    {
        if (w.Fresh) return;
        var s = w.resume;
        SaveGame.Origin = s.debugLaunch ?? "";
        if (SaveGame.Origin is not "" and var keys)
            Log.Warn($"Сохранение: партия начиналась с отладочного запуска ({keys}) — странности в ней могут быть от ключей");
        RestoreBase(s);
        RestoreWallsAndBosses(s);
        RestoreFindsAndProgress(s);
        RestorePiles(s);
        RestoreOutposts(s);
        RestoreBackdrops(s);
        // After all finds, as it needs ground that they leave free; the players aren't back yet, and nobody sees it come.
        w.LayMissedSatellite();
        RestoreCreatures(s);
        RestoreSecrets(s.world);
        w.IronChanged();
        w.RefreshWalls();
        if (w.hud.Lives()) w.hud.Played = w.PlayedOf(s.world);
        // The veil stops time, so it only comes where a window shows the load and nothing else covers it.
        bool covered = w.loadScreen.Lives() && w.loadScreen.Booting || FlightCover.Active;
        if (!App.Batch && !covered) w.Veil(saving: false, then: null);
        string when = w.Day + (w.IsNight ? ", ночь" : "");
        Log.Info($"Сохранение: поднят сол {when} от {s.stamp}: роботов {s.robots.Count}, тварей {s.enemies.Count}");
        // Whoever compares this file with the one that was loaded sees what the load has changed.
        if (SaveGame.Probe) SaveGame.Write(w.Capture(), SaveGame.FilePath + ".echo.json");
    }

    /// <summary>Restores the i-th thing from the i-th record, as far as both lists reach.</summary>
    public static void Pair<TThing, TSave>(List<TThing> things, List<TSave> saved, Action<TThing, TSave> restore)
    {
        for (int i = 0; i < Math.Min(things.Count, saved.Count); i++) restore(things[i], saved[i]);
    }

    void RestoreBase(SaveData s)
    {
        // A file may list more annexes than there are, or fewer: they are matched from the end.
        for (int i = 1; i <= Math.Min(w.Annexes.Count, s.annex.Count); i++) w.Annexes[^i].Energy = Math.Max(s.annex[^i], 0);
        Pair(w.Decays, s.ruin, (decay, ruin) => decay.Restore(w.Pristine ? 0 : ruin));
        w.Factory.loaded = s.factoryLoaded;
        w.Factory.Belt.Restore(s.belt);
        w.Station.Restore(s.station, s.stationEmptying);
        if (w.Reactor.Lives()) w.Reactor.Restore(s.reactor);
        if (w.glassworks.Lives()) w.glassworks.Restore(s.glassworks);
        w.Drone.Restore(s.drone);
        bool onFoot = !float.IsNaN(s.world.astro.walkerX);
        w.ResumeRocket(s.rocket, astro: onFoot);
    }

    void RestoreWallsAndBosses(SaveData s)
    {
        // A damaged file may not say where a wall stands, but it lists them in the world's order.
        for (int i = 0; i < s.walls.Count; i++)
            (w.WallAt(s.walls[i].side, s.walls[i].slot) ?? w.Walls.ElementAtOrDefault(i).Alive())?.Restore(s.walls[i]);
        w.ResumePen(s.world);
        if (w.fence.Lives()) w.fence.Restore(s.fence);
        if (RiftBoss.I.Lives())
        {
            if (s.world.caves.riftDead && RiftBoss.I.Alive) RiftBoss.I.RestoreBuried();
            else RiftBoss.I.RestoreHp(s.world.caves.riftHp);
            (RiftBoss.I.Guard.QuietFor, RiftBoss.I.Guard.Pause) = (s.world.caves.riftQuiet, s.world.caves.riftPause);
        }
        w.ResumeSaltRock(s.world);
        w.ResumeCaves(s.world.caves);
        w.ResumeWarlords(s.world);
        foreach (var wall in w.Walls) wall.Settle();
    }

    void RestoreFindsAndProgress(SaveData s)
    {
        Pair(w.OreNodes, s.ore, static (ore, saved) => ore.Restore(saved));
        Pair(w.Rocks, s.rocks, static (rock, saved) => rock.Restore(saved));
        Pair(w.Turrets, s.turrets, static (turret, saved) => turret.Restore(saved));
        Pair(w.Labs, s.labs, static (lab, saved) => lab.Restore(saved));
        if (w.Caravan.Lives())
        {
            // By now the things around the camp stand where they were saved, so their masts can be avoided.
            w.MoveCampOffMasts();
            w.Caravan.Restore(s.caravan);
        }
        foreach (var saved in s.orbs) w.MakeOrb(saved.x, w.TurretOf(saved.side)).Restore(saved);
        // Lays the next orb if one is due.
        w.ResumeOrb();
        foreach (var saved in s.wrecks)
        {
            var wreck = w.LayWreck(saved.x, (Robot.Role)saved.job, saved.robot);
            wreck.RestoreRepaired(saved.repaired);
            if (saved.guard) w.guardWreck = wreck;
        }
        // Parties of earlier versions may hold a wreck right under another mast, where no beam can choose it.
        foreach (var wreck in w.Wrecks) wreck.X = w.ClearOfMasts(wreck);
        foreach (var saved in s.satellites) w.MakeSatellite(saved.x, saved.full, fresh: false).Restore(saved);
        foreach (var saved in s.cocoons) w.MakeCocoon(saved.x, saved.variant, saved.full).Restore(saved);
        w.WindPileDue = s.world.windPileDue;
        w.ResumeSecond(s.secondSeat);
        w.PlankBank = Math.Max(s.plankBank, 0);
        w.HintsDone = s.hintsDone;
        PetHall.Restore(s.pets);
    }

    /// <summary>
    /// Puts the heaps of iron back, the loose chunks and the acid plants. A heap that the wind had blown together isn't made
    /// again once it was dug out, but keeps its place in the list, by which the chunks name the heap that they came from.
    /// </summary>
    void RestorePiles(SaveData s)
    {
        List<IronPile> piles = [];
        foreach (var saved in s.piles)
        {
            bool windBlown = saved.kind > 0, gone = windBlown && saved.popped >= IronPile.CHUNKS;
            var pile = gone ? null : w.MakeIronPile(saved.x, windBlown ? IronPile.Kind.Wind : IronPile.Kind.Renew);
            pile?.Restore(saved);
            piles.Add(pile);
        }
        // The heaps behind the caves grow again, so only a damaged party has none at all. The wind may bring another one from
        // tomorrow on.
        if (piles.Count == 0)
        {
            w.PlaceRenewPiles();
            w.WindPileDue = w.Day + 1;
        }
        for (int i = 0; i < s.shards.Count; i++)
        {
            var shard = World.Under<OreShard>(w.Stage);
            shard.Init(new(s.shards[i], 0), Vector2.Zero, flipped: false);
            int from = i < s.shardPile.Count ? s.shardPile[i] : -1;
            if (from >= 0 && from < piles.Count) shard.From = piles[from];
        }
        foreach (var saved in s.acidPlants) w.MakeAcidPlant(saved.x, saved.variant).Restore(saved);
    }

    /// <summary>
    /// Puts the outposts back, and the depots of their building material. An outpost that a damaged file has lost, or has
    /// anywhere but on a cave, is made again.
    /// </summary>
    void RestoreOutposts(SaveData s)
    {
        foreach (var saved in s.outpostDepots) w.MakeOutpostDepot(saved.x).Restore(saved);
        if (s.outpostDepots.Count == 0) w.PlaceOutpostDepot();
        foreach (var saved in s.outposts)
        {
            if (!w.Caves.Exists(cave => Math.Abs(cave.X - saved.x) <= World.SAME_SPOT)) continue;
            saved.pendingSol = Math.Min(saved.pendingSol, w.SolNow);
            if (saved.pendingSol >= 0) w.OutpostPending(saved);
            else w.MakeOutpost(saved.x, saved.side, built: true).Restore(saved);
        }
        foreach (var cave in w.Caves)
            if (!cave.Alive) w.OutpostOnCave(cave, anyVisit: false);
    }

    /// <summary>
    /// Puts the houses of the background back. Older files hold houses of another kind: then all are planned again.
    /// </summary>
    void RestoreBackdrops(SaveData s)
    {
        if (s.backdrops.Count == 0 || !s.backdrops.TrueForAll(Reusable))
        {
            w.PlaceBackdrops();
            return;
        }
        foreach (var saved in s.backdrops)
            w.MakeBackdrop(saved.sheet, saved.x, saved.seed, saved.depth, rubble: saved.rubble);
        w.BackdropGloom();
        w.SpawnStrollers();
    }

    /// <summary>Whether a saved house is of the kind that is built now, and its picture still exists.</summary>
    static bool Reusable(BackdropSave b) => b is { scale: Backdrop.SCALE, plan: Backdrop.PLAN } && Backdrop.Known(b.sheet);

    void RestoreCreatures(SaveData s)
    {
        foreach (var robot in s.robots) w.ResumeRobot(robot);
        Warlord.BindSquads(w);
        w.ResumeCrawlers(s);
        foreach (var enemy in s.enemies) w.ResumeEnemy(enemy);
        w.worldTree.Restore(s.tree);
        w.fauna.Restore(s.herd);
        w.weather.Restore(s.weather);
        w.ForceWeather();
        w.hero.Restore(s.hero);
    }

    void RestoreSecrets(WorldSave s)
    {
        SecretGuests.Resume(s.inRoom);
        if (s.chestsTaken is { Count: > 0 } taken)
            foreach (var chest in MemoryChest.All)
                if (taken.Contains(chest.SaveKey)) chest.RestoreTaken();
        foreach (float x in s.loosePlanks) LostPlanks.Make(w.Stage, x, n: 1, fresh: false);
        foreach (var pile in s.lostPlanks)
            if (pile.n > 0) LostPlanks.Make(w.Stage, pile.x, pile.n, fresh: false);
    }
}

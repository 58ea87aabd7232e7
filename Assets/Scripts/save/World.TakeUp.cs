namespace Tarnwel;

// A saved party goes on: all that stands gets its state back, and all that came later is made again. What belongs
// together is found by its place in a list, so a list that has grown or shrunk since is applied as far as both reach.
public sealed partial class World
{
    internal void ResumeWorld()
    {
        if (Fresh) return;
        var s = resume;
        SaveGame.Origin = s.debugLaunch ?? "";
        if (SaveGame.Origin is not "" and var keys)
            Log.Warn($"Сохранение: партия начиналась с отладочного запуска ({keys}) — странности в ней могут быть от ключей");
        TakeUpBase(s);
        TakeUpWalls(s);
        TakeUpFinds(s);
        TakeUpPiles(s);
        TakeUpOutposts(s);
        TakeUpBackdrops(s);
        TakeUpCreatures(s);
        TakeUpSecrets(s.world);
        IronChanged();
        RefreshWalls();
        if (hud.Lives()) hud.Played = PlayedOf(s.world);
        // The veil stops time. A game without a window has nothing to hide, and would only fall behind one that has a window.
        if (!App.Batch && !(loadScreen.Lives() && loadScreen.Booting) && !FlightCover.Active) Veil(false, null);
        string when = Day + (IsNight ? ", ночь" : "");
        Log.Info($"Сохранение: поднят сол {when} от {s.stamp}: роботов {s.robots.Count}, тварей {s.enemies.Count}");
        if (SaveGame.Probe) SaveGame.Write(Capture(), SaveGame.FilePath + ".echo.json");
    }

    static void Pair<TThing, TSave>(List<TThing> things, List<TSave> saved, Action<TThing, TSave> restore)
    {
        for (int i = 0; i < Math.Min(things.Count, saved?.Count ?? 0); i++) restore(things[i], saved[i]);
    }

    void TakeUpBase(SaveData s)
    {
        // The factory's own annex may have come later than the others' saved values: they are matched from the end.
        for (int i = 1; i <= Math.Min(Annexes.Count, s.annex.Count); i++) Annexes[^i].Energy = Math.Max(s.annex[^i], 0);
        Pair(Decays, s.ruin, static (decay, ruin) => decay.Restore(ruin));
        Factory.loaded = s.factoryLoaded;
        Factory.Belt.Restore(s.belt);
        Station.Restore(s.station, s.stationEmptying);
        if (Hq.Lives()) Hq.RestoreCooldown(s.hqCooldown);
        if (Reactor.Lives()) Reactor.Restore(s.reactor);
        if (Caravan.Lives()) Caravan.Restore(s.caravan);
        if (glassworks.Lives()) glassworks.Restore(s.glassworks);
        Drone.Restore(s.drone);
        ResumeRocket(s.rocket, !float.IsNaN(s.world.astro.walkerX));
    }

    void TakeUpWalls(SaveData s)
    {
        foreach (var saved in s.walls)
            if (WallAt(saved.side, saved.slot) is { } wall && wall.Lives()) wall.Restore(saved);
        ResumePen(s.world);
        if (fence.Lives()) fence.Restore(s.fence);
        if (RiftBoss.I.Lives())
        {
            if (s.world.caves.riftDead && RiftBoss.I.Alive) RiftBoss.I.RestoreBuried();
            else RiftBoss.I.RestoreHp(s.world.caves.riftHp);
        }
        ResumeSaltRock(s.world);
        ResumeWarlords(s.world);
        foreach (var wall in Walls) wall.Settle();
    }

    void TakeUpFinds(SaveData s)
    {
        Pair(OreNodes, s.ore, static (ore, saved) => ore.Restore(saved));
        Pair(Rocks, s.rocks, static (rock, saved) => rock.Restore(saved));
        Pair(Turrets, s.turrets, static (turret, saved) => turret.Restore(saved));
        Pair(Labs, s.labs, static (lab, saved) => lab.Restore(saved));
        foreach (var saved in s.orbs) MakeOrb(saved.x, TurretOf(saved.side)).Restore(saved);
        ResumeOrb();
        foreach (var saved in s.wrecks)
        {
            var wreck = LayWreck(saved.x, (Robot.Role)saved.job, saved.robot);
            wreck?.RestoreRepaired(saved.repaired);
            if (saved.guard) guardWreck = wreck;
        }
        foreach (var saved in s.satellites ?? []) MakeSatellite(saved.x, saved.full, false)?.Restore(saved);
        LandMissed();
        foreach (var saved in s.cocoons ?? []) MakeCocoon(saved.x, saved.variant, saved.full)?.Restore(saved);
        WindPileDue = s.world.windPileDue;
        ResumeSecond(s.secondSeat);
        PlankBank = Math.Max(s.plankBank, 0);
        HintsDone = s.hintsDone;
        PetHall.Restore(s.pets);
    }

    /// <summary>
    /// Puts the heaps of iron back, and the loose chunks. A heap that was dug out isn't made again, but keeps its place in the
    /// list, by which the chunks name the heap that they came from.
    /// </summary>
    void TakeUpPiles(SaveData s)
    {
        List<IronPile> piles = [];
        foreach (var saved in s.piles ?? [])
        {
            bool dug = saved.kind > 0 && saved.popped >= IronPile.CHUNKS;
            var pile = dug ? null : MakeIronPile(saved.x, saved.kind > 0 ? IronPile.Kind.Wind : IronPile.Kind.Renew);
            pile?.Restore(saved);
            piles.Add(pile);
        }
        for (int i = 0; i < s.shards.Count; i++)
        {
            var shard = Under<OreShard>(Stage);
            shard.Init(new(s.shards[i], 0), Vector2.Zero, false);
            int from = i < (s.shardPile?.Count ?? 0) ? s.shardPile[i] : -1;
            if (from >= 0 && from < piles.Count) shard.From = piles[from];
        }
        foreach (var saved in s.acidPlants ?? []) MakeAcidPlant(saved.x, saved.variant)?.Restore(saved);
    }

    void TakeUpOutposts(SaveData s)
    {
        foreach (var saved in s.outpostDepots ?? []) MakeOutpostDepot(saved.x)?.Restore(saved);
        foreach (var saved in s.outposts ?? [])
        {
            if (saved.pendingSol >= 0) OutpostPending(saved);
            else MakeOutpost(saved.x, saved.side, true)?.Restore(saved);
        }
    }

    /// <summary>
    /// Puts the houses of the background back. Older files hold houses of another kind: then all are planned again.
    /// </summary>
    void TakeUpBackdrops(SaveData s)
    {
        if (s.backdrops is not { Count: > 0 } || !s.backdrops.TrueForAll(Reusable))
        {
            PlaceBackdrops();
            return;
        }
        foreach (var saved in s.backdrops) MakeBackdrop(saved.sheet, saved.x, saved.seed, saved.depth);
        BackdropGloom();
        SpawnStrollers();
    }

    /// <summary>The scale and the plan of the houses that the game makes now; older houses are replaced.</summary>
    const int HOUSE_SCALE = 16, HOUSE_PLAN = 1;

    static bool Reusable(BackdropSave b) => b.scale == HOUSE_SCALE && b.plan == HOUSE_PLAN && Backdrop.Known(b.sheet);

    void TakeUpCreatures(SaveData s)
    {
        foreach (var robot in s.robots) ResumeRobot(robot);
        Warlord.BindSquads(this);
        ResumeCrawlers(s);
        foreach (var enemy in s.enemies) ResumeEnemy(enemy);
        worldTree.Restore(s.tree);
        fauna.Restore(s.herd);
        weather.Restore(s.weather);
        hero.Restore(s.hero);
    }

    void TakeUpSecrets(WorldSave s)
    {
        SecretGuests.Resume(s.inRoom);
        if (s.chestsTaken is { Count: > 0 } taken)
            foreach (var chest in MemoryChest.All)
                if (taken.Contains(chest.SaveKey)) chest.RestoreTaken();
        foreach (float x in s.loosePlanks ?? []) LostPlanks.Make(Stage, x, 1, false);
        foreach (var pile in s.lostPlanks ?? [])
            if (pile.n > 0) LostPlanks.Make(Stage, pile.x, pile.n, false);
    }
}

/*
 * Fills the parts of a party's record that describe the world itself, not the units and buildings
 * on it. CaptureAll makes a new SaveData and hands its world record, or the raid, air and places
 * records inside that, to these methods, which read the live state and write only to the record.
 * Several of them append to the record's lists, so each must run once on a fresh record, or
 * entries would double. A thing that doesn't live is passed over or gives null or 0; where it is
 * passed over, the field keeps the value that the new record began with.
 */
namespace Tarnwel;

// What the world itself knows: its clock, its nights, its air, and where the planner put things.
public sealed partial class World
{
    void CaptureClock(WorldSave record)
    {
        (record.day, record.difficultyIndex) = (Day, DifficultyIndex);
        (record.cycleT, record.night) = (ClockCycleT, ClockNight);
        record.blood = BloodNight;
        // This goes into the raid's record, whose other fields CaptureRaid fills.
        record.raid.lastBlood = LastBloodSol;
    }

    void CaptureTutorial(WorldSave record) => (record.zeroSol, record.training) = (ZeroSol, TrainingPen.Capture());

    void CaptureRaid(RaidSave r)
    {
        (r.seed, r.nightSeed) = (RaidSeed, raid.Seed);
        (r.spawnQueue, r.crowdSide, r.crowdBorn) = (raid.Left, raid.FirstSide, raid.Born);
        (r.day, r.released, r.spawnTimer) = (scheduleDay, crowd.cameOut.Count, spawnTimer);
        // The names are copied into the record's own list, so creatures that come out later don't
        // alter a record already taken.
        r.cameOut.AddRange(crowd.cameOut);
        (r.outBeforeWait, r.calm) = (crowd.OutBeforeWait, RespawnCalm && ClockNight);
        (r.leadLeft, r.leadRight) = (raidLead[0], raidLead[1]);
        // Quota[i] belongs to Breeds[i], so both must keep the same order. The name is stored
        // beside the number, and breeds with none left are stored too: quotas 4 and 0 give two
        // names with 4 and 0.
        for (int i = 0; i < raid.Quota.Length; i++)
        {
            r.breedNames.Add(RaidPlan.Breeds[i].Name);
            r.breedLeft.Add(raid.Quota[i]);
        }
        (r.prowlT, r.prowlHeatLeft, r.prowlHeatRight) = (prowlT, prowlHeat[0], prowlHeat[1]);
    }

    void CaptureAir(AirSave air)
    {
        (air.freed, air.level, air.from, air.run) = (OxygenFreed, Oxygen, OxygenFrom, oxyRun);
        (air.forced, air.forcedOn) = (OxyForced, OxyForcedOn);
    }

    void CaptureRest(WorldSave record)
    {
        (record.shots, record.hits, record.vapors, record.vaporSparks) = (ShotsFired, Hits, Vapors, VaporSparks);
        (record.statsId, record.statsTime) = (GameStats.PartyId, GameStats.PlayTime);
        record.lawn = Meadow.Capture();
        (record.satFallAt, record.satFallX) = (satFallAt, SatelliteXToSave);
        record.bossSeen = BossSeen;
        record.hintClocks = HintClocks.Copy();
        record.titan = TitanField.Capture(TitanShaft.Capture());
        record.colossus = ColossusField.I.Lives() ? ColossusField.I.Capture() : null;
        record.astro = AstroEscape.Capture(seat: 0);
        if (Workshop.Lives()) record.workshop = Workshop.Capture();
        record.oracle = sandOracle.Lives() ? sandOracle.Capture() : null;
        record.petTraps = Records(petTraps, static trap => trap.Capture());
        GunnerDuty.Capture(record);
        record.played = hud.Lives() ? hud.Played : 0;
        record.windPileDue = WindPileDue;
    }

    void CapturePlaces(PlacesSave p)
    {
        p.seed = Seed;
        if (forest.Lives()) (p.forestX, p.forestSeed) = (forest.X, forest.Seed);
        if (derelict.Lives()) p.derelictX = derelict.X;
        if (glassworks.Lives()) p.glassworksX = glassworks.X;
        if (oracleDunes.Lives()) p.oracleDunesX = oracleDunes.X;
        if (Launch.Lives()) p.launchX = Launch.X;
        // A board exactly at the headquarters' x counts as being on the right, side 1.
        if (Board.Lives()) (p.boardSide, p.boardX) = (Board.X < Hq.X ? -1 : 1, Board.X);
        (p.instituteX, p.titanShaftX) = (InstituteX, TitanShaftX);
        (p.hiveX, p.carouselX, p.smelterX) = (HiveX, CarouselX, SmelterX);
        (p.bossSide, p.launchSide) = (BossSide, LaunchSide);
        (p.caves, p.caveStep) = (CaveCount, CAVE_STEP);

        // Written like constants, but the planner sets them for each party. RUBBER_R lengthens the map on the boss's side.
        (p.safeExtra, p.rubberRight) = (SAFE_EXTRA, RUBBER_R);
        (p.factoryX, p.stationX) = (FACTORY_X, STATION_X);

        p.dens = CaptureDens();
        if (WoodsDen.Lives()) (p.woodsDenX, p.woodsDenVariant) = (WoodsDen.X, WoodsDen.Variant);
        if (DunesDen.Lives()) p.dunesDenX = DunesDen.X;
        p.wallsLeft = [.. WallSlots(side: -1)];
        p.wallsRight = [.. WallSlots(side: 1)];
        // Only the middle of a strait is kept, not its width: one from 10 to 14 gives 12.
        p.straits = [.. StraitPlan.Select(static strait => (strait.lo + strait.hi) / 2)];
    }

    void CaptureScenery(WorldSave record)
    {
        foreach (var (picture, x, kind) in scenery)
        {
            // Kinds and places are two lists matched by index, so a picture that is gone must be
            // left out of both.
            if (!picture.Lives()) continue;
            record.places.sceneryKinds.Add(kind);
            record.places.sceneryXs.Add(x);
        }
    }

    void CaptureWarlords(WorldSave record)
    {
        var lords = record.warlords;
        lords.sides = warlordSides;
        foreach (var lord in Warlord.All)
        {
            if (!lord.Lives()) continue;
            // The flags of both sides share one number, a bit for each side, hence the |= below.
            int bit = SideBit(lord.Side);
            if (lord.Side < 0) lords.paidLeft = lord.Wallet;
            else lords.paidRight = lord.Wallet;
            if (lord.BossFeared) lords.bossFear |= bit;
            if (lord.ParadePending) lords.parade |= bit;
            if (lord.CaptureRun() is { } run) lords.runs.Add(run);
        }
    }

    void CaptureCaves(WorldSave record)
    {
        foreach (var cave in Caves)
        {
            if (!cave.Lives()) continue;
            // Lives() asks whether the object is there, Alive whether the cave still stands. A
            // cave is known in the record by its x alone, and one never hit enters neither the
            // dead nor the hurt lists.
            if (!cave.Alive) record.caves.dead.Add(cave.X);
            else if (cave.Hp >= 0)
            {
                // The cave has been hit: before that its hit points are −1.
                record.caves.hurtX.Add(cave.X);
                // The three hurt lists run in step: entry i of each is about the same cave.
                record.caves.hurtHp.Add(cave.Hp);
                record.caves.hurtPause.Add(cave.DefendPause);
            }
            // Checked apart from the damage, so a hurt cave can be in this list as well; by night
            // the list stays empty.
            if (!ClockNight && cave.Active) record.caves.awake.Add(cave.X);
        }
        // False as well when there is no boss den or it is of another type.
        record.caves.denAwake = !ClockNight && BossDen is SaltMouth { Active: true };
    }
}

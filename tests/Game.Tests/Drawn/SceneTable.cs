/*
 * Lists the moments of the game to be looked at in pictures, and holds the short cuts that bring a
 * world to them. A row's Begin sets the moment up, Until waits for it, the frames of play run on,
 * and Subject finds the thing to be seen. These are functions that run when the row is played, so
 * a row can speak of objects that don't exist yet when the table is built. Many helpers move the
 * hero through GoTo, which takes the camera along, or put him on the orbital deck through OnDeck.
 * Some also change state outside the World they are given: GameConfig.I, the input fed to
 * GameInput, and Lockstep.Clock.
 */
using Tarnwel;
using static Game.Tests.Drawn.Scene;
using static Tarnwel.PlatformVisit.State;

namespace Game.Tests.Drawn;

/// <summary>
/// What is drawn in a real window by <see cref="SceneTests"/>. Whatever a player can see gets a row: its name, launch keys, the
/// frames of play before the look, the thing, and the least number of its pixels on the screen. <see cref="Scene"/> explains
/// these and the settings in braces.
/// </summary>
static class SceneTable
{
    /// <summary>
    /// No world is at hand when this array is built, so a row holds functions and not objects.
    /// BeforeRift(40), for example, is called at that time, but returns an action that looks for
    /// the boss later. Ticks count from different moments: "burnt" looks 225 frames after a
    /// WreckBurn has appeared, whereas "hero", which has no Until, looks 30 frames into play. A
    /// subject that draws farther than 200 units from its place needs a Reach of its own, or its
    /// outer pixels don't count.
    /// </summary>
    public static readonly Scene[] ALL =
    [
        // The hero
        new("hero",     "",                 30,  w => w.hero, 2500),
        new("wreck",    "--wreck --at=900", 120, w => w.hero.Object.Find("wreck"), 1500) { Until = Crawls },
        new("burning",  "--coop --peace", 150, _ => The<WreckBurn>(), 1500)
            { Begin = LayHero, Until = Is<WreckBurn>, Reach = ANYWHERE },
        new("burning second", "--coop --peace", 150, _ => The<WreckBurn>(), 1500)
            { Begin = LaySecondLeftward, Until = Is<WreckBurn>, Reach = ANYWHERE },
        new("burnt",    "--peace",        225, _ => The<WreckBurn>(), 5000)
            { Begin = LayHero, Until = Is<WreckBurn>, Reach = ANYWHERE },
        new("flare",    "",               25,  _ => The<SosFlare>(), 20)
            { Begin = w => SosFlare.Launch(w.hero.Pos, seat: 0, Entity.ORDER_SHOT), Off = Stop<SosFlare>, Reach = ANYWHERE },
        new("on foot",  "--astro",          30,  _ => Astronaut.I, 350),
        new("parked",   "--astro",          30,  _ => ParkedWalker.I, 4500),
        new("spare",    "--walkers",        30,  _ => The<SpareWalker>(), 3000) { Visit = true },
        new("climbing", "",                 220, _ => AstroEscape.I, 400) { Begin = AstroEscape.ExitWalker },
        new("bot pack", "--bot",            30,  _ => Camera.Main.Object.Find("BackpackLens"), 650),

        new("far garden", "--peace",        30,  w => w.Object.Find("scenery_bdrop_dead_garden"), 3000) { Reach = ANYWHERE },
        new("worm bridge", "--peace --biome=desert", 30, w => w.Object.Find("scenery_bdrop_worm_bridge"), 3000) { Reach = ANYWHERE },
        new("backdrop designer", "--polygon=backdrops", 30, _ => Scenes.Find("BackdropForgeUi"), 15000) { Reach = ANYWHERE },

        // The warlord
        new("warlord falls", "", 14, _ => The<WarlordLanding>(), 500) { Begin = DropWarlord, Reach = ANYWHERE },
        new("warlord hits", "",  17, _ => The<WarlordLanding>(), 50000) { Begin = DropWarlord, Reach = ANYWHERE },
        new("warlord pops", "", 530, _ => Warlord.Of(side: 1), 1000) { Begin = DropWarlord },
        new("warlord",  "--warlord=post",  60,  _ => Warlord.Of(side: 1), 1000)
            { Begin = w => GoTo(w, Warlord.Of(side: 1).X - 45) },
        new("warlord by night", "--warlord=walk --stars", 200, _ => Warlord.Of(side: 1), 1000),
        new("belt",     "", 85,  _ => Scenes.Find("warlord_belt"), 15000) { Begin = _ => OnDeck(690), Reach = ANYWHERE },
        new("lurker",   "", 400, _ => PlatformWarlord.I, 1000) { Begin = _ => OnDeck(690), Reach = ANYWHERE },
        new("chaser",   "--holo", 100, _ => PlatformWarlord.I, 500)
            { Begin = HoldDown, Until = _ => ShuttleDrop.Active, Reach = ANYWHERE },
        new("army",     "--warlord=boss", 200, _ => Warlord.Of(side: 1), 1000) { Reach = ANYWHERE },
        new("jellyfish", "--warlord=siege", 300, _ => Warlord.Of(side: 1), 800) { Visit = true },
        new("parade",   "--warlord=salute", 420, _ => Warlord.Of(side: 1), 1000)
            { Until = _ => Warlord.Of(side: 1).LineActive, Reach = ANYWHERE },
        // The rift boss
        new("rift sleeps", "--peace --stars", 30, _ => RiftBoss.I, 80000) { Begin = BeforeRift(40), Reach = ANYWHERE },
        new("rift winds up", "--peace --bossleft --stars", 18, _ => OfRift("arm"), 3000)
            { Begin = BeforeRift(10), Until = _ => RiftBoss.I.Doing == RiftBoss.Phase.Emerge, Reach = ANYWHERE },
        new("rift slams", "--peace", 8, _ => OfRift("arm"), 3000)
            { Begin = BeforeRift(10), Until = _ => RiftBoss.I.Doing == RiftBoss.Phase.Recoil, Reach = ANYWHERE },
        new("rift shield", "--titanboss", 8, _ => OfRift("shield"), 1500)
            { Begin = TitanBeforeRift, Until = _ => RiftBoss.I.HpNow < 880, Reach = ANYWHERE }, // Of 990 hit points.
        new("rift spits", "--titanboss", 22, _ => The<RiftSpit>(), 300)
            { Begin = TitanBeforeRift, Until = Is<RiftSpit> },
        new("rift bolt", "--peace", 20, _ => The<RiftBolt>(), 100)
            { Begin = w => RiftBolt.Fire(w.Stage, w.hero.Pos + new Vector2(-150, 100), w.hero.Pos + new Vector2(150, 100)) },
        new("rift charges", "--peace --stars", 156, _ => OfRift("sack_glow"), 200) { Begin = WoundRift, Reach = ANYWHERE },
        new("rift boils", "--peace --oxygen", 200, _ => OfRift("arm"), 2000)
            { Begin = BeforeRift(40), Until = _ => RiftBoss.I.Doing == RiftBoss.Phase.Rub, Reach = ANYWHERE },
        new("rift melts", "--bosskill --peace", 40, _ => OfRift("gore_melt"), 8000)
            { Begin = BeforeRift(40), Until = _ => Achievements.Has("eye_boss"), Reach = ANYWHERE },
        new("rift floods", "--bosskill --peace", 290, _ => OfRift("gore_pool"), 1500) { Begin = BeforeRift(90), Reach = ANYWHERE },
        new("rift caves in", "--bosskill --peace --stars", 600, _ => OfRift("seal"), 10000) { Reach = ANYWHERE },
        new("rift sealed", "--cleared --peace --bossleft", 30, _ => OfRift("seal_done"), 20000)
            { Begin = BeforeRift(0), Reach = ANYWHERE },
        // The salt den
        new("salt den", "--saltrock", 60, _ => SaltRock.I, 40000) { Begin = BeforeSaltDen, Reach = ANYWHERE },
        new("salt claw", "--saltrock --night", 12, _ => SaltRock.I.Object.GetAll<SpriteRenderer>().First(IsClaw), 500)
            { Begin = BeforeSaltDen, Until = w => w.Enemies.Exists(e => e is SaltClaw { Targetable: true }), Reach = ANYWHERE },
        new("salt ooze", "--saltrock=left --saltrise --saltsalvo", 500, _ => The<SaltOozeOut>(), 10000)
            { Begin = BeforeSaltDen, Until = _ => SaltRock.I.OutStanding, Reach = ANYWHERE },
        new("salt shards", "--saltrock --bosskill", 20, _ => The<SaltBurst>(), 6000)
            { Begin = BeforeSaltDen, Until = Is<SaltBurst>, Reach = ANYWHERE },
        // The titan
        new("titan boards", "--titan --peace", 560, _ => TitanField.I, 10000)
            { Begin = _ => TitanField.I.DebugBoard(seat: 0), Until = _ => TitanField.I.Swap.InPlay, Reach = ANYWHERE },
        new("titan salvo", "--intitan --peace", 125, _ => The<TitanFx>(), 5000)
            { Begin = _ => TitanField.I.Rig.OrderSalvo(TitanField.I.X + 260, targetY: 0), Off = ClearShots, Reach = ANYWHERE },
        new("titan cannon", "--intitan --peace --night", 92, _ => The<TitanFx>(), 2000)
            { Begin = _ => TitanField.I.Rig.FireCannon(TitanField.I.X + 300), Off = ClearShots, Reach = ANYWHERE },
        new("titan burns", "--intitan --peace", 200, _ => The<TitanFire>(), 300)
            { Begin = _ => TitanField.I.Hit(90), Reach = ANYWHERE },
        new("titan leaves", "--intitan --peace", 600, _ => TitanField.I, 10000)
            { Begin = _ => TitanField.I.Swap.BeginAstroOut(), Reach = ANYWHERE },
        new("titan spat at", "--intitan --peace", 16, _ => TitanField.I.Body.Find("torso").Find("spitHit"), 500)
            { Begin = _ => TitanField.I.SpitHit(TitanField.I.HitCenter, away: -1) },
        new("shaft locked", "--at=shaft --peace", 280, _ => TitanShaft.I.Hatch, 12000) { Begin = w => w.hero.X -= 110 },
        new("shaft opens", "--at=shaftcode --peace --night", 1020, _ => TitanShaft.I.Hatch, 8000),
        new("shaft lifts", "--at=shaftready --peace", 1750, _ => The<TitanRig>(), 4000)
            { Begin = w => w.hero.X = TitanShaft.I.X - 120 },
        new("institute", "--biomevisit=2 --at=institute --peace", 30, w => w.Institute, 60000),
        new("institute by night", "--biomevisit=2 --at=institute --peace --night", 700, w => w.Institute, 40000)
            { Begin = w => w.hero.X += 200, Reach = ANYWHERE },
        new("titan parts", "--haul --peace", 30, _ => TitanWreckPart.All[1], 2000) { Visit = true },
        new("titan part tips", "--haul --peace", 24, _ => TitanWreckPart.All[1], 5000)
        {
            Begin = _ => TitanWreckPart.All[1].X = TitanShaft.I.X - 78, Until = _ => TitanWreckPart.All[1].Falling, Visit = true,
        },
        new("titan wreck burns", "--titandie --peace", 800, _ => The<WreckSmolder>(), 100) { Reach = ANYWHERE },
        new("titan overloads", "--titandie --peace", 365, _ => The<TitanBlast>(), 800) { Until = Is<TitanBlast>, Reach = ANYWHERE },

        // The base
        new("base",     "",         30,  w => w.Hq, 20000),
        new("factory",  "",         30,  w => w.Factory, 20000) { Visit = true },
        // The light marks the place. Off leaves the factory there, so that only its call counts.
        new("iron call", "--stuck --peace", 60, w => w.Factory.Object.Find("flood"), 1500)
            { Begin = w => w.Factory.Annex.Charge(99), Visit = true, Off = w => w.Factory.Annex.Energy = 0 },
        new("gate",     "--pristine --at=-150", 60, w => w.Hq, 20000) { Begin = w => w.Hq.Receive(w.Hq, on: true) },
        new("station",  "--solarfull --pristine", 540, w => w.Station, 6000),
        new("tank",     "--solarfull", 30, w => w.Station.Spr.Object.Find("liquid"), 600),
        new("bank",     "--bank",   60,  w => w.Reactor, 4000),
        new("wall",     "--walls",  30,  w => w.Walls.Find(wall => wall.Solid), 600) { Visit = true },
        new("board",    "--day=45", 30,  w => w.Board, 12000) { Visit = true },
        new("long board", "--day=45", 30, w => w.Board, 12000) { Begin = _ => GameConfig.I.world.monthBoard = 0, Visit = true },
        new("lost",     "--day=12", 200, w => w.Board.Spr.Object.Find("skull"), 1500) { Begin = LoseTheParty },
        new("lost demo", "--tablo=over", 380, w => w.Board.Spr.Object.Find("skull"), 1500) { Begin = w => GoTo(w, w.Board.X) },
        new("wall site in snow", "--peace --biome=winter", 60, w => w.Walls.Find(wall => wall is { Open: true, Level: 0 }), 700)
            { Visit = true },
        new("low wall in snow", "--walls --biome=winter", 60, w => w.Walls.Find(wall => wall.Level == 1), 700) { Visit = true },
        new("beacon in snow", "--peace --biome=winter", 120, Beacon, 100)
            { Begin = w => SecondOre(w).PlantBeacon(), Visit = true, Reach = 8 },
        new("wall waits", "--peace", 90, w => w.Walls.Find(wall => wall.Pending), 800) { Begin = OrderWall, Visit = true },
        new("fence",    "--walls",  300, w => w.fence, 3000) { Begin = w => GoTo(w, w.FenceReach(side: 1)), Reach = ANYWHERE },
        new("lamps",    "--night --pristine", 600, w => w.Hq.Spr.Object.Find("lamp_px"), 10) { Reach = ANYWHERE },
        new("crystal",  "",         30,  w => w.StarterRock, 800) { Visit = true },
        new("crystal waits", "--peace", 120, w => SecondRock(w).Object.Find("beacon"), 900)
            { Begin = w => SecondRock(w).PlantBeacon(), Visit = true, Off = w => SecondRock(w).ForceOrder() },
        new("thrown beacon", "--node --peace", 14, Beacon, 40) { Begin = ToThrow, Until = w => Beacon(w) != null, Reach = 20 },
        new("tree",     "--dome=3", 30,  w => w.worldTree, 40000) { Visit = true },
        new("tree stump", "--peace", 30, w => w.Plinth.Object.Find("stump"), 2500) { Visit = true },
        new("plinth waits", "--peace", 90, w => w.Plinth, 4000) { Begin = w => w.Plinth.Energy = Plinth.FixCost, Visit = true },
        new("gas",      "--dome=3", 30,  w => w.worldTree.Object.Find("gas"), 20000) { Visit = true },
        new("cracks",   "--dome=3", 30,  w => w.worldTree.Object.Find("cracks"), 600)
            { Begin = w => w.worldTree.HitDome(3), Visit = true },
        new("weed",     "--weed",   30,  w => w.Tree.Weed, 850) { Visit = true },
        new("weed full", "--weed",  30,  w => w.Tree.Weed, 1400)
            { Begin = w => w.Tree.Weed.Restore(drink: 1, fill: 5, stain: false, popDay: 0), Visit = true },
        new("weed pop", "--weed",   65,  w => w.Tree.Weed, 1000) { Begin = w => w.Tree.Weed.Rupture(), Visit = true },
        new("meadow",   "--dome=3", 30,  w => w.BiomeRoot.Find("decor"), 6000) { Begin = FillMeadow, Reach = ANYWHERE },
        new("meadow fire", "--dome=3", 20, w => w.BiomeRoot.Find("decor").Find("lawn_fire"), 100) { Begin = BurnMeadow, Reach = ANYWHERE },
        new("gravel",   "",         25,  _ => The<Gravel>(), 200)
            {
                Begin = w => Gravel.Burst(w.hero.Pos + new Vector2(80, 0), Entity.ORDER_OVERLAY, level: 3, top: 54, halfW: 12),
                Reach = ANYWHERE,
            },
        new("acid plant", "--acidfruit", 30, _ => AcidPlant.All[^2], 600) { Reach = ANYWHERE },
        new("acid fruit on snow", "--acidfruit --biome=winter", 30, _ => AcidPlant.All[^2].Object.Find("fruit"), 170),
        new("acid splat", "--acidfruit", 25, _ => The<AcidSplat>(), 300)
            { Begin = w => AcidPlant.FlattenUnder(w.hero.X, w.hero.X + 200, dir: 1), Reach = ANYWHERE },
        new("lawn",     "--dome=1", 60, w => w.Plinth.Object.Find("tree_lawn"), 700) { Begin = GrowLawn, Visit = true },
        new("oxygen",   "",         360, _ => The<Oxygen>(), 10000)
            { Begin = BurstOxygen, Until = Is<Oxygen>, Off = Stop<Oxygen>, Reach = ANYWHERE },
        new("oxygen clouds", "",    540, _ => The<Oxygen>(), 50000)
            { Begin = BurstWithoutBloom, Until = Is<Oxygen>, Off = Stop<Oxygen>, Reach = ANYWHERE },
        new("healing front", "--stars --peace", 180, _ => Scenes.Find("healing_front"), 50000)
            { Begin = w => w.ReleaseOxygen(w.hero.X - 300, show: true), Reach = ANYWHERE },

        // The rocket
        new("heavy drone",  "--pristine", 30, w => w.RocketDrone, 3000) { Reach = ANYWHERE },
        new("launch tower", "--night", 200, w => w.Launch, 15000) { Visit = true },
        new("rocket weld",  "", 990, w => w.RocketBuild.Root.Find("rocket_assembly_arms"), 400) { Begin = DropRocket, Reach = ANYWHERE },
        new("module lands", "", 4, w => w.RocketBuild.Root.Find("rocket_assembly_shine"), 2000)
            { Begin = DropRocket, Until = w => w.RocketBuild.OnTower(1), Reach = ANYWHERE },
        new("tower lights", "--night", 30, w => w.RocketBuild.Root.Find("launch_tower_lights"), 3000)
        {
            Begin = w =>
            {
                // The build is forced ready before the look, as 30 frames of play would be too few
                // to assemble a rocket.
                w.RocketBuild.ForceReady();
                // The hero stands 60 to the right of the launch place, so that the camera has the
                // tower in view.
                GoTo(w, w.Launch.X + 60);
            },
            Reach = ANYWHERE,
        },
        new("rocket cargo", "", 200, w => w.RocketDrone.CargoR, 5000) { Begin = CarryCabin, Reach = ANYWHERE },
        new("rocket lift",  "--board", 510, w => w.RocketBuild.Root.Find("rocket_lift"), 400) { Reach = ANYWHERE },
        new("flame stand", "--flame", 30, _ => The<FlameStand>(), 3000) { Reach = ANYWHERE },
        new("starship row", "--starship", 30, _ => The<StarshipStand>(), 15000) { Reach = ANYWHERE },
        new("carousel stand", "--carousel", 30, w => w.Stage.GetAll<Centrifuge>()[0], 50000)
            { Until = w => w.Rockets.IsOpen, Reach = ANYWHERE },

        // The parade, and the stand of gaits
        new("parade drone", "--polygon=парад", 30, _ => The<ParadeDrone>(), 1200) { Until = w => w.ParadeOpen, Visit = true },
        new("parade captions", "--polygon=парад", 30, w => w.Stage.Find("BoostLabels"), 300)
            { Until = w => w.ParadeOpen, Reach = ANYWHERE },
        new("flowing energy", "--polygon=парад", 30, _ => The<MastDemo>(), 150)
            { Until = w => w.ParadeOpen, Visit = true, Off = Stop<MastDemo> },
        new("gaits", "--gait", 30, _ => Scenes.Find("GaitStage"), 15000) { Reach = ANYWHERE },

        // The colossus
        new("colossus", "--incolossus --coop --night", 240, _ => ColossusField.I.rig, 60000) { Begin = FullAhead, Reach = ANYWHERE },
        new("colossus lift", "--colossus --coop --peace", 420, _ => ColossusField.I.rig, 60000)
            { Begin = RideUpIntoTheColossus, Reach = ANYWHERE },
        new("colossus ring", "--colossus --peace", 740, _ => ColossusField.I.rig.Object.Find("ring"), 200)
            { Begin = RideUpIntoTheColossus },
        new("colossus yard", "--incolossus", 60, w => w.ColossusYard, 40000) { Reach = ANYWHERE },

        // The herds
        new("burrow",      "--den", 30, w => w.DenOf(side: 1), 1500),
        new("herd",        "--den --fauna=mix", 900, w => w.fauna.Beasts.Find(beast => !beast.kind.Lone), 400),
        new("forest herd", "--forestherd", 400, w => w.fauna.Beasts[0], 400),
        new("dunes herd",  "--biome=desert --dunesherd --fauna=sandfish", 90, w => w.fauna.Beasts[0], 400),
        new("full herd",   "--biome=desert --den --fauna=mix", 30, w => w.fauna.Beasts[^1], 300)
            { Begin = w => w.CycleT += 40, Until = w => w.IsNight && w.fauna.Beasts.TrueForAll(Fill) },

        // Panels and signs
        new("unit designer", "--forge", 30, _ => Scenes.Find("UnitForgeStage").Find("unit"), 8000) { Reach = ANYWHERE },
        new("launcher",   "", 30, _ => LauncherMenu.I, 100000) { Begin = _ => LauncherMenu.Toggle(), Reach = ANYWHERE },
        new("statistics", "", 30, _ => StatsWindow.I, 25000) { Begin = _ => StatsWindow.Toggle(), Reach = ANYWHERE },
        new("achievement", "", 150, _ => AchievementToast.I, 7000)
            { Begin = BurstOxygen, Until = w => w.OxygenFreed, Reach = ANYWHERE },
        new("emote fan",  "--coop --at=600", 150, _ => CoopEmotes.I, 4000)
            { Begin = _ => GameInput.Second.Feed(new() { Held = 1 << (int)GameInput.Command.Up }), Reach = ANYWHERE },
        // The turrets
        new("turret heap",  "", 30, w => w.TurretOf(side: 1), 1500) { Visit = true },
        new("turret lab",   "", 30, w => w.Labs[1], 5000) { Visit = true },
        new("turret orb",   "", 30, w => w.Orbs[0], 1200) { Visit = true },
        new("turret print", "", 420, w => w.TurretOf(side: 1), 2000) { Begin = TurretScenes.Print },
        new("turret aim",   "--night", 600, w => w.TurretOf(side: 1), 3000) { Begin = TurretScenes.Fight },
        new("turret bolt",  "--peace", 5, _ => The<TurretBolt>(), 140) { Begin = TurretScenes.Shoot, Until = Is<TurretBolt> },
        new("turret beg",   "--night --peace", 190, w => w.TurretOf(side: 1).Object.Find("beg"), 90) { Begin = TurretScenes.Beg },
        new("turret snow",  "--biome=winter", 30, w => w.TurretOf(side: 1), 1500) { Begin = TurretScenes.Dig },
        new("turret tank",  "", 720, w => w.TurretOf(side: 1), 2500) { Begin = TurretScenes.Drive },
        new("turret burst", "", 88, _ => The<OrbDeath>(), 600) { Begin = TurretScenes.Burst },
        // The smelter
        new("smelter",      "--peace",         30,   w => w.RocketSmelter, 60000) { Visit = true },
        new("smelter arms", "--peace --night", 2400, w => w.RocketSmelter.Object.Find("smelter_arms"), 400)
            { Begin = w => w.RocketSmelter.Launch(), Visit = true, Reach = ANYWHERE },

        // Outposts
        new("depot",  "--peace", 5, _ => OutpostDepot.All[0], 10000) { Visit = true },
        new("depot crane", "--peace --stars", 560, _ => The<DepotCrane>(), 3000) { Begin = EmptyDepot, Reach = ANYWHERE },
        new("outpost beacon", "--peace --outpost=build", 330, _ => The<OutpostBeacon>(), 1000)
            { Begin = w => GoTo(w, Outpost.All[0].X - 70) },
        new("ladder in dust", "--peace --outpost=build", 100, _ => The<OutpostBeacon>().Object.Find("shine"), 300)
            { Begin = w => GoTo(w, Outpost.All[0].X - 70), Until = Is<OutpostBeacon> },
        new("hot joints", "--peace --outpost=build", 30, _ => The<OutpostBuild>().Object.Find("joints"), 3000)
        {
            Begin = HurryOutpost, Reach = ANYWHERE,
            Until = _ => The<OutpostBuild>().Doing == OutpostBuild.Phase.Seams,
        },
        new("outpost grows", "--peace --outpost=build", 2100, _ => Outpost.All[0], 2000)
            { Begin = w => GoTo(w, Outpost.All[0].X - 40) },
        new("carriers", "--peace --outpost=build", 30, _ => The<OutpostBuild>(), 1000)
        {
            Begin = w => GoTo(w, OutpostDepot.All[0].X - 130), Reach = ANYWHERE,
            Until = _ => !OutpostDepot.All[0].Has(DepotPile.All[^1].Frame),
        },
        new("drones leave", "--peace --outpost=build --biome=winter", 110, _ => The<OutpostBuild>(), 1000)
        {
            Begin = HurryOutpost, Reach = ANYWHERE,
            Until = _ => The<OutpostBuild>().Doing == OutpostBuild.Phase.Leave,
        },
        new("outpost", "--peace --outpost", 5, _ => Outpost.All[0], 10000) { Begin = w => GoTo(w, Outpost.All[0].X - 20) },
        new("portal wakes", "--peace --outpost", 341, _ => Outpost.All[0].Object.Find("field"), 1000) { Begin = PayPortal },
        new("portal by night", "--peace --outpost --stars", 500, _ => Outpost.All[0].Object.Find("field"), 6000)
            { Begin = PayPortal },
        new("trip seeps", "--peace --outpost", 80, _ => The<PortalMorph>(), 100) { Begin = EnterPortal },
        new("trip clot", "--peace --outpost", 360, _ => OutpostTrip.Of(seat: 0).Object.Find("clot"), 800)
            { Begin = EnterPortal, Reach = ANYWHERE },
        new("trip murk", "--peace --outpost --stars --coop", 150, _ => The<PortalScreen>(), 10000)
            { Begin = EnterPortal, Reach = ANYWHERE },
        new("trip morph", "--peace --outpost", 14, _ => The<PortalMorph>(), 60)
            { Begin = LoseTrip, Until = Is<PortalPuppet> },

        // The hive and the carousel at work
        new("hive melts", "--peace", 300, w => w.RocketHive, 60000)
            { Begin = w => Base.PartWorkshopTests.Begin(w.RocketHive), Until = w => w.RocketHive.Started, Visit = true },
        new("hive prints", "--peace --night", 1100, w => w.RocketHive.Object.Find("nose"), 4000)
            { Begin = w => Base.PartWorkshopTests.Begin(w.RocketHive), Until = w => w.RocketHive.Started, Visit = true },
        new("carousel", "--peace", 330, w => w.RocketCarousel, 60000)
            { Begin = w => Base.PartWorkshopTests.Begin(w.RocketCarousel), Until = w => w.RocketCarousel.Started, Visit = true },
        new("carousel fan", "--peace", 640, w => w.RocketCarousel.Object.Find("fan"), 600)
            { Begin = w => Base.PartWorkshopTests.Begin(w.RocketCarousel), Until = w => w.RocketCarousel.Started, Visit = true },
        new("carousel pots", "--peace --night", 1200, w => w.RocketCarousel.Object.Find("cabin"), 4000)
            { Begin = w => Base.PartWorkshopTests.Begin(w.RocketCarousel), Until = w => w.RocketCarousel.Started, Visit = true },
        // The backpack workshop
        new("tent",     "--workshop",               30,  w => w.Workshop, 30000) { Reach = ANYWHERE },
        new("printing", "--workshopcell=2 --night", 480, w => w.Workshop.Object.Find("part_rim"), 30),
        new("fitting",  "--workshophand",           600, w => w.Workshop.Object.Find("arm"), 500),
        new("dome",     "--workshopdome",           120, w => w.Workshop.Object.Find("handover"), 1000) { Reach = ANYWHERE },

        // The caravan and the survivors
        new("camp",      "--biome=desert --caravan", 90, w => w.Caravan, 2500),
        new("camel",     "--biome=desert --caravan --stars", 90, w => w.Caravan.Camels[1], 1000),
        // The lamp marks the place. Off leaves the camel's body there, so that only the sand in its hump counts.
        new("hump sand", "--biome=desert --caravan", 90, w => w.Caravan.Camels[2].AntennaLight, 40)
            { Off = w => w.Caravan.Camels[2].Enabled = false },
        new("caravan",   "--biome=desert --caravan", 840, w => w.Caravan.Camels[1], 1000) { Begin = PayCamels, Visit = true },
        new("oasis",     "--biome=desert", 30, _ => The<Oasis>(), 9000) { Visit = true },
        new("survivor",  "--survivors --pristine", 200, w => w.Hq.Object.Find("survivor"), 80) { Reach = ANYWHERE },
        new("fireworks", "--night", 110, _ => Fireworks.I, 300) { Begin = Salute, Reach = ANYWHERE },
        new("assembly",  "", 10, _ => Scenes.Find("assembly"), 6000)
            { Begin = _ => Base.AssemblyMenuTests.OpenForRobot(), Reach = ANYWHERE },
        new("order on half a screen", "--coop --coopshop=6 --peace", 120, w => w.Shop.Object.Find("screen/half/screenUi/done"), 140)
            { Begin = _ => GameConfig.I.game.viewScale = 0.7f, Until = w => w.InScreen },

        // The tutorial
        new("blockade", "--tutorial",      30,  _ => Blockade.All[0], 12000) { Visit = true },
        new("collapse", "--blockade=fall", 330, _ => Blockade.All[0], 8000),
        new("hint",     "--hintspade",     180, _ => The<HintHolo>(), 600) { Begin = w => GoTo(w, w.Plinth.X), Until = Is<HintHolo> },
        // Energy that is found
        new("cocoon",    "--cocoon --at=1000",  60,  w => w.Cocoons.MinBy(cocoon => Math.Abs(cocoon.X)), 600) { Visit = true },
        new("satellite", "--satnear --at=1000", 600, w => w.Satellites[0], 1000) { Visit = true },
        new("skyfall",   "--stars --satellite --at=1000", 310, _ => The<Skyfall>(), 1500) { Off = Stop<Skyfall>, Reach = ANYWHERE },

        // Robots and creatures
        new("worker",   "",        30,  w => w.Wrecks[0], 900) { Visit = true },
        new("robot",    "--crew",  60,  w => w.Robots[0], 700) { Visit = true },
        new("robot rests", "--crew --peace", 2, w => RobotScenes.Body(w, "_idle"), 100)
            { Until = w => RobotScenes.Hold(w, "_idle"), Visit = true },
        new("robot turns", "--crew --peace", 2, w => RobotScenes.Body(w, "_turn"), 100)
            { Until = w => RobotScenes.Hold(w, "_turn"), Visit = true },
        new("robot works", "--crew --peace", 2, w => RobotScenes.Body(w, "_work"), 100)
            { Begin = RobotScenes.PayWalls, Until = w => RobotScenes.Hold(w, "_work"), Visit = true },
        // The headlight marks the place. Off leaves the builder there, so that only its beam counts.
        new("build beam", "--beam --peace", 100, w => w.Robots[0].Object.Find("flood"), 7500)
            { Off = w => w.Robots.ForEach(robot => robot.Enabled = false) },
        new("cave",     "",        30,  w => w.Caves[0], 5000) { Visit = true },
        new("cave sign", "--peace", 30,  _ => CaveSign.Of(side: 1).Object.Find("lights"), 1200)
            { Begin = LightCaveSign, Visit = true },
        new("creature", "--peace", 30,  w => w.Enemies[0], 1200) { Begin = LetGorillaOut, Visit = true },
        new("thief pulls", "--steal=3", 200, _ => The<Grapple>(), 1200) { Until = w => Thief(w, Grapple.Task.Pull), Visit = true },
        new("thief hauls", "--steal --stealside=r", 200, _ => The<Grapple>(), 1200)
            { Until = w => Thief(w, Grapple.Task.Haul), Visit = true },
        new("chain",    "--biome=desert --night --peace", 100, _ => The<Chain>(), 600) { Begin = w => AtWall(w, BeastParts.Chain) },
        new("gimlet under", "--biome=desert --peace", 4, _ => The<Gimlet>(), 500) { Begin = w => AtWall(w, BeastParts.Gimlet) },
        new("gimlet drills", "--biome=desert --night --peace", 84, _ => The<Gimlet>(), 600) { Begin = w => AtWall(w, BeastParts.Gimlet) },
        new("on fire",  "--peace --at=750", 70, w => w.Enemies[0].Object.Get<Burning>(), 300) { Begin = Kindle, Off = Quench },
        new("boil",     "--boil --at=700", 240, _ => OxygenBoil.I, 4000) { Reach = ANYWHERE },
        new("furrow",   "--at=700", 30, _ => The<Furrow>(), 80)
            { Begin = _ => Furrow.Scrape(600, 800), Off = Stop<Furrow>, Reach = ANYWHERE },
        new("roller",   SandScenes.DAY, 200, _ => The<Roller>(), 2700) { Begin = SandScenes.Roll, Visit = true },
        new("prowler",  SandScenes.DAY, 200, _ => The<Periscope>(), 5500) { Begin = SandScenes.Prowl, Visit = true },
        new("periscope", SandScenes.NIGHT, 1, _ => The<Periscope>().Spr, 1600) { Begin = SandScenes.Post, Until = SandScenes.Watches },
        new("sand shell", SandScenes.NIGHT, 1, _ => The<SandShell>(), 100)
            { Begin = SandScenes.Post, Until = SandScenes.Falls, Reach = ANYWHERE },
        new("lost eye", SandScenes.NIGHT, 1, _ => The<PeriscopeEye>(), 350)
            { Begin = SandScenes.Post, Until = SandScenes.PopEye },
        new("drone",    "--drone", 60,  w => w.Drone, 700) { Until = w => !w.Drone.OnPad, Visit = true },
        new("crawlers", "--crawlers --peace", 420, _ => Crawler.All[0], 500),
        new("crawler on snow", "--crawlers --peace --biome=winter", 420, _ => Crawler.All[0], 2500),
        new("iron heap", "--windpile", 60, _ => IronPile.All[^2], 3000) { Until = _ => MinerSalvo.Blasts > 3, Visit = true },

        // The dunes
        new("dune fleas",  DuneScenes.NIGHT, 150, _ => The<SandFleas>(), 300) { Begin = DuneScenes.FleasAtWall, Visit = true },
        new("dune squash", DuneScenes.DAY,   20, _ => The<SandFleaSquash>(), 50) { Begin = DuneScenes.Squash },
        // The squashed flea itself has melted away by then, and only its stain is left.
        new("dune stain",  DuneScenes.DAY,   200, _ => The<SandFleaSquash>(), 12)
            { Begin = DuneScenes.Squash, Off = Stop<SandFleaSquash> },
        new("dune ray",    DuneScenes.NIGHT, 2,  _ => The<Saltwing>(), 900) { Begin = DuneScenes.Ray, Until = DuneScenes.Stings },
        new("dune whale",  DuneScenes.NIGHT, 60, _ => The<Sandwhale>(), 3000) { Begin = DuneScenes.Whale },
        new("dune coat",   DuneScenes.DAY,   25, _ => The<SandCoat>(), 50) { Begin = DuneScenes.Coat },
        new("dune sunk",   DuneScenes.DAY + " --walker=legs", 120, DuneScenes.SunkFeet, 40),

        // Jets and smoke
        new("jet",      "", 90, _ => The<Burner>().Jet, 10000) { Begin = w => w.Stage.Add<Burner>(), Reach = ANYWHERE },
        new("smoke",    "", 40, w => w.Stage.Find("impact"), 8000) { Begin = RaiseSmoke },

        // The land and its weather
        new("forest",   "",            30,  _ => The<Forest>(), 200000)
            { Begin = w => GoTo(w, The<Forest>().X), Reach = ANYWHERE },
        new("derelict", "",            30,  w => w.derelict, 200000) { Begin = w => GoTo(w, w.derelict.X), Reach = ANYWHERE },
        new("cabin gate", "--secret",  60,  _ => Scenes.Find("secret_cabin_0"), 4000) { Begin = w => GoTo(w, w.derelict.X - 470) },
        new("cabin",    "--peace",     260, _ => The<SecretCabin>().Chest, 1500) { Begin = SecretScenes.IntoCabin },
        new("stump",    "--secretforest", 30, _ => The<SecretForest>(), 30000) { Reach = ANYWHERE },
        new("hideout",  "--peace",     300, _ => The<SecretForest>().Chest, 800) { Begin = SecretScenes.IntoForest },
        new("glass mirrors", "--glassworks", 30, w => w.glassworks.Mirrors[0], 300),
        new("glass rays", "--glassworks=nearly", 90, _ => The<GlassRay>(), 500) { Reach = ANYWHERE },
        new("glass melt", "--glassworks=solve", 260, _ => The<GlassMelt>(), 1000) { Reach = ANYWHERE },
        new("glass room", "--glassworks=secret", 300, _ => The<SecretGlass>().Chest, 800) { Begin = SecretScenes.IntoGlass },
        new("glass room at night", "--glassworks=secret --stars", 300, _ => Scenes.Find("secret_glass_night_0"), 4000)
            { Begin = SecretScenes.IntoGlass, Reach = ANYWHERE },
        new("oracle dunes", "--oracle", 30, w => w.oracleDunes, 30000) { Reach = ANYWHERE },
        new("oracle mound", "--oracle", 400, _ => Scenes.Find("sand hill"), 30000) { Begin = SecretScenes.ToOracle, Reach = ANYWHERE },
        new("oracle pours", "--oracle=awake", 1500, _ => The<OraclePour>(), 500) { Begin = SecretScenes.ToOracle },
        new("oracle shoots", "--oracle=ready", 380, w => w.sandOracle, 30000) { Begin = SecretScenes.ToOracle, Reach = ANYWHERE },
        new("oracle beam", "--oracle=ready --night", 1660, w => w.sandOracle, 30000) { Begin = SecretScenes.ToOracle, Reach = ANYWHERE },
        new("lost planks", "--peace", 180, _ => The<LostPlanks>(), 600) { Begin = w => LostPlanks.Drop(w, w.hero.X + 70, 3) },
        new("hangar",   "--biome=desert --peace", 30, _ => Scenes.Find("hangar parked 2"), 3000) { Begin = SecretScenes.IntoHangar },
        new("lab",      "--peace --lab", 30, w => w.petLab, 15000) { Visit = true },
        new("lab at night", "--peace --biome=desert --lab --stars", 60, w => w.petLab, 15000) { Visit = true },
        new("lab till", "--peace --lab", 110, w => w.petLab.Inside, 60000) { Begin = LabScenes.ToPedestal, Reach = ANYWHERE },
        new("lab bank", "--peace --lab", 60, _ => Scenes.Find("lab_bank_0"), 1000) { Begin = LabScenes.ToBank, Reach = ANYWHERE },
        new("dune trap", "--peace --biome=desert --pettrap", 120, _ => The<TwinCouriers>(), 300) { Visit = true },
        new("dune in snow", "--peace --biome=winter --pettrap=aurora", 120, w => w.PetTrapOf("aurora").Object.Find("dune"), 1500)
            { Visit = true },
        new("pet lowered", "--peace --biome=desert", 40, _ => Scenes.Find("pet on ropes"), 100)
            { Begin = LabScenes.PetOnItsWay, Until = w => w.petLab.Visitors?.State == TwinCouriers.Phase.Lower, Reach = ANYWHERE },
        new("pet miner", "--peace --pet", 200, _ => The<PetMiner>(), 400) { Begin = PetScenes.ToRock },
        new("pet on snow", "--peace --pet --biome=winter", 60, _ => The<PetMiner>(), 500),
        new("pet fire", "--peace --pet=flame", 26, _ => The<Flamethrower>(), 150)
            { Begin = PetScenes.ToStandingFoe, Until = _ => The<Flamethrower>().Streaming },
        new("pet cough", "--peace --pet=flame", 90, _ => Scenes.Find("pet_flame_cough"), 30)
            { Begin = PetScenes.ToStandingFoe, Until = w => w.Enemies.Exists(e => e.OnFire) },
        new("pet cloud", "--peace --pet=aurora --stars", 100, _ => The<AuroraCloud>(), 4000)
            { Begin = PetScenes.ToFoe, Until = _ => The<PetAurora>().CloudUp },
        new("pet beam", "--peace --pet=doctor", 220, _ => Scenes.Find("heal beam"), 400) { Begin = PetScenes.ToWreck, Reach = ANYWHERE },
        new("pets wait", "--biome=desert --peace", 60, _ => The<PetFlame>(), 500) { Begin = PetScenes.AllIntoHangar },
        new("noon clouds", "",         2,   _ => Scenes.Find("SkyClouds"), 10000) { Begin = w => Hour(w, 0.4f), Reach = ANYWHERE },
        new("dawn clouds", "--at=700", 2,   _ => Scenes.Find("SkyClouds"), 5000) { Begin = w => Hour(w, 0.08f), Reach = ANYWHERE },
        new("shafts",   "--at=1100",   2,   _ => SunShafts.I, 2000) { Begin = w => Hour(w, 0.86f), Reach = ANYWHERE },
        new("overcast", "--overcast --at=700", 500, _ => Scenes.Find("clouds"), 15000) { Begin = w => Cloudy(w, 0.6f), Reach = ANYWHERE },
        new("cloud deck", "--storm --at=700", 1300, _ => Scenes.Find("deck_2"), 15000) { Begin = w => Cloudy(w, 1), Reach = ANYWHERE },
        new("birds",    "--birds --biome=desert --at=700", 900, _ => Scenes.Find("sky_birds"), 60)
            { Begin = w => Hour(w, 0.3f), Reach = ANYWHERE },
        new("omen",     "--omen --at=700", 2, w => w.Eclipse, 600) { Begin = w => Hour(w, 0.45f), Reach = ANYWHERE },
        new("eclipse",  "--eclipse --biome=desert --at=700", 300, w => w.Eclipse, 3000)
            { Begin = w => Hour(w, 0.52f), Reach = ANYWHERE },
        new("aurora",   "--aurora --stars --at=700", 1600, _ => Aurora.I, 50000) { Reach = ANYWHERE },
        new("awe",      "--aurora --night", 1500, CreatureGlow, 500) { Visit = true, Reach = ANYWHERE },
        new("rain",     "--rain",      120, _ => The<Rain>(), 8000) { Begin = w => w.weather.Rain = 1, Reach = ANYWHERE },
        new("storm",    "--hurricane", 300, _ => Duststorm.I.Object.Find("dust"), 1500)
            { Begin = w => w.weather.Dust = 1, Reach = ANYWHERE },
        new("ground haze", "--hurricane --biome=desert", 300, _ => Duststorm.I.Object.Find("dust").Find("haze"), 15000)
            { Begin = w => w.weather.Dust = 1, Reach = ANYWHERE },
        new("far twister", "--hurricane --twister --biome=desert", 1500, _ => Duststorm.I.Object.Find("StormTwisterFar"), 1200)
            { Begin = w => w.weather.Dust = 1, Reach = ANYWHERE },
        new("sea",      "--biome=islands --oxygen --at=1800", 30, _ => Water.I, 40000) { Begin = w => w.SkyClock(0.4f), Reach = ANYWHERE },
        new("fog",      "--fog",       900, _ => Fog.I, 8000) { Reach = ANYWHERE },
        new("sea in rain", "--biome=islands --rain --at=1000", 60, _ => Scenes.Find("water plants"), 500)
            { Begin = w => w.weather.Rain = 1, Reach = ANYWHERE },
        new("sea by night", "--biome=islands --stars --peace", 30, _ => Water.I, 30000) { Reach = ANYWHERE },
        new("drifts",   "--biome=winter --snow", 900, _ => SnowCore.I, 10000) { Begin = w => w.weather.Snow = 1, Reach = ANYWHERE },
        new("blizzard", "--biome=winter --blizzard --at=480", 1500, _ => Scenes.Find("SnowVeil"), 100000)
            { Begin = w => w.weather.Blizzard = w.weather.Snow = 1, Reach = ANYWHERE },
        new("diamond dust", "--biome=winter --diamond --rime --stars --peace", 60, _ => Scenes.Find("SnowCrystals"), 300)
            { Begin = w => w.weather.Diamond = 1, Reach = ANYWHERE },
        new("pollen",   "--pollen --peace", 2100, _ => MonsterPollen.I, 8000) { Reach = ANYWHERE },
        new("hot air",  "--drone", 60, w => w.Drone.Object.Find("haze"), 20)
            { Until = w => !w.Drone.OnPad, Visit = true, Reach = ANYWHERE },

        // The way down from space
        new("fall",     "--intro", 1,   _ => The<FlightSky>(), 300000) { Until = _ => Below(4900), Reach = ANYWHERE },
        new("plasma",   "--intro", 1,   _ => Scenes.Find("shuttle_plasma"), 3000) { Until = _ => Below(1900), Reach = ANYWHERE },
        new("mounds",   "--intro", 200, _ => IntroMounds.I, 2400) { Until = _ => Below(1), Reach = ANYWHERE },
        new("landed",   "--intro", 30,  _ => Astronaut.I, 370) { Until = _ => Astronaut.Out },
        new("lift-off", "--liftoff",  630, _ => Scenes.Find("rocket_pad_smoke"), 20000) { Reach = ANYWHERE },
        new("ascent",   "--liftoff",  900, _ => RocketFlight.I.Body.Jet, 3000) { Reach = ANYWHERE },
        new("blight",   "--coast",    60,  _ => Scenes.Find("rocket_blight"), 5000)
            { Until = _ => Flies(RocketFlight.Stage.Shift), Reach = ANYWHERE },
        new("burst",    "--coast",    45,  _ => Scenes.Find("rocket_wreck"), 600) { Until = _ => RocketBurst, Reach = ANYWHERE },
        new("re-entry", "--touchdown", 600, _ => RocketLanding.I.Body.Root, 5000) { Reach = ANYWHERE },
        new("gangway",  "--platform", 120, _ => Scenes.Find("platform_astro"), 150) { Until = _ => In(Gangway), Reach = ANYWHERE },
        new("scan",     "--night",    130, _ => Scenes.Find("pad_scan"), 600) { Begin = ScanRocket, Reach = ANYWHERE },
        new("ribbons",  "",           90,  _ => Scenes.Find("pollen_ribbons"), 5000) { Begin = _ => RibbonAlight(), Reach = ANYWHERE },
        new("hologram", "--holo", 420, _ => Scenes.Find("biome_holo"), 20000)
            { Begin = w => w.MarkDeath(seat: 0), Reach = ANYWHERE },
        new("stationfly", "--stationfly", 520, _ => Scenes.Find("pollen_ribbons"), 5000) { Reach = ANYWHERE },
        new("deck",     "",           90,  _ => Scenes.Find("orbital_platform"), 90000) { Begin = _ => OnDeck(520), Reach = ANYWHERE },
        new("shaft",    "--holo --night", 300, _ => Scenes.Find("shuttle_gate"), 300) { Reach = ANYWHERE },
        new("garden",   "",           200, _ => Scenes.Find("secret_dome_in"), 12000) { Begin = EnterGarden, Reach = ANYWHERE },
        new("cryo",     "--respawn",  40,  _ => Scenes.Find("secret_hab_in"), 30000) { Until = _ => In(WakeStep), Reach = ANYWHERE },
        new("boom",     "",        14,  _ => The<SonicBoom>(), 40000) { Begin = Boom, Reach = ANYWHERE },

        // The interface
        new("restart",  "", 540, w => w.hud, 300) { Begin = LoseTheParty, Reach = ANYWHERE },
        new("saved",    "", 50,  w => w.hud, 800) { Begin = w => w.hud.ShowSaved(), Reach = ANYWHERE },
        new("saved beside a card", "", 50, w => w.hud, 800)
            { Begin = w => { AchievementToast.Preview("bench"); w.hud.ShowSaved(); }, Reach = ANYWHERE },
        new("unsaved",  "--save=/proc/party.json", 50, w => w.hud, 800) { Begin = w => w.WriteSave(), Reach = ANYWHERE },
        new("day line", "", 30,  w => w.hud, 300) { Begin = _ => GameConfig.I.game.hudOn = 1, Reach = ANYWHERE },
        new("raid film", "--polygon=raids", 10, _ => Scenes.Find("RaidRangeUi").Find("low/film"), 250) { Reach = ANYWHERE },
        new("gauge",    "--at=700", 30, _ => The<DragGauge>(), 40)
            { Begin = w => Ui.HudTests.Drag(w, gear: 3), Reach = ANYWHERE },
        new("watch windows", "--peace", 30, _ => Scenes.Find("WallCams"), 50000)
            { Begin = _ => Cheats.WallCams = true, Reach = ANYWHERE },
        new("menu",     "", 60, _ => Scenes.Find("ReleaseMenu"), 300000)
            { Begin = _ => ReleaseMenu.OpenIfClosed(by: -1), Reach = ANYWHERE },
        new("net sign", "", 30, _ => The<NetSign>(), 500) { Begin = _ => SignAt(NetSign.Joined, 2), Reach = ANYWHERE },
    ];

    /// <summary>
    /// Picks the enabled glow layer with the largest area, so that the look goes to the most
    /// visible creature: bounds of 20 by 10 (200) win over 12 by 12 (144). The choice is made anew
    /// at each call, from the layers that are lit at that moment. Null if no creature glows.
    /// </summary>
    static SpriteRenderer CreatureGlow(World w) =>
        w.Stage.GetAll<SpriteRenderer>().Where(sr => sr.Enabled && Aurora.IsGlow(sr)).MaxBy(sr => sr.Bounds.W * sr.Bounds.H);

    /// <summary>Sets the time and its light. phase: 0 to 1 through the day, 1 to 2 through the night.</summary>
    static void Hour(World w, float phase)
    {
        // The callers here pass phases from 0.08 to 0.86, so all of them ask for an hour of the
        // day, not of the night.
        w.SkyClock(phase);
        // Must follow SkyClock, because the light settles to the hour that the clock shows by
        // then. The rows that use this look after as little as two frames, too soon for a light
        // that changes gradually.
        w.SettleLight();
    }

    /// <summary>
    /// Sets the hour to 0.3, in the first half of the day, and then the cloud cover. "overcast"
    /// asks for a cover of 0.6, and "cloud deck" for 1.
    /// </summary>
    static void Cloudy(World w, float cover)
    {
        // A fixed hour gives the clouds the same light in each run, whatever time the party starts
        // at.
        Hour(w, 0.3f);
        // Only the cover is set at once. The clouds that are looked at have the row's frames to
        // form, 500 for "overcast" and 1300 for "cloud deck".
        w.weather.Cloud = cover;
    }

    /// <summary>
    /// Looks a part of the boss up by the name of its object at the moment of the call, so a part
    /// that is added during the fight, such as the remains after its death, can be found too. A
    /// renamed part breaks the rows that name it.
    /// </summary>
    static SceneObject OfRift(string part) => RiftBoss.I.Object.Find(part);
    /// <summary>
    /// Returns an action that puts the hero in front of the boss, at this distance. Side carries
    /// the sign: with the boss at 3000 and Side 1, a gap of 40 gives 2960, and with Side -1 it
    /// gives 3040. A gap of 0 is the boss's own place. The boss is read inside the action, as it
    /// doesn't exist yet when the table calls this.
    /// </summary>
    static Action<World> BeforeRift(float gap) => w => GoTo(w, RiftBoss.I.X - gap * RiftBoss.I.Side);

    /// <summary>
    /// Puts a manned titan in front of the boss instead of the hero. It stands 120 away, against
    /// World.BossSide, and faces along it: with the boss at 3000 and BossSide 1 that is 2880. The
    /// rows that use this wait for the fight itself, for lost hit points or for a spit.
    /// </summary>
    static void TitanBeforeRift(World _) =>
        TitanField.I.Resume(RiftBoss.I.X - 120 * World.BossSide, World.BossSide, pilot: true, hp: float.NaN);

    /// <summary>
    /// Brings the boss down to a quarter of its health without a fight, so that "rift charges" can
    /// look 156 frames later.
    /// </summary>
    static void WoundRift(World w)
    {
        // BeforeRift only returns the action, and the second pair of brackets runs it. Without
        // them the hero would stay where he is.
        BeforeRift(40)(w);
        // The quarter is taken of the boss's own MaxHp, so it holds for any strength of the boss.
        RiftBoss.I.RestoreHp(RiftBoss.I.MaxHp / 4);
        // Comes after the health has been lowered, so that the boss takes this hit of one point in
        // its wounded state, with the hero as the one who dealt it.
        RiftBoss.I.Hit(1, w.hero);
    }

    /// <summary>
    /// ToWorld turns a place in the den's own measure into a world x, which is what GoTo takes. The
    /// hero thus lands at the den's zero point, wherever the den lies and whichever way it faces.
    /// </summary>
    static void BeforeSaltDen(World w) => GoTo(w, SaltRock.I.ToWorld(0));
    /// <summary>
    /// Matches an enabled layer whose object is called "salt_arm". The test of Enabled matters
    /// because the subject is the first match, and a hidden layer would have no pixels to count.
    /// False for null.
    /// </summary>
    static bool IsClaw(SpriteRenderer layer) => layer is { Enabled: true, Object.Name: "salt_arm" };
    /// <summary>
    /// Takes away the shots in flight and leaves the titan standing, so that the pixels lost are
    /// those of the shots. It needs a TitanFx in the scene.
    /// </summary>
    static void ClearShots(World _) => The<TitanFx>().Clear();
    /// <summary>
    /// Short form for the rows. It searches the scene at each call, so it sees things that have
    /// come into being since the party began. Null if there is no such component, which Is and
    /// Thief rely on.
    /// </summary>
    static T The<T>() where T : Component => Scenes.First<T>();
    /// <summary>
    /// True once such a component exists. The world isn't used: the parameter is there so that the
    /// method fits Until and can be named in a row without a lambda.
    /// </summary>
    static bool Is<T>(World _) where T : Component => The<T>() != null;
    /// <summary>
    /// Switches the first such component off, for subjects that draw with the painter. It takes a
    /// world so that it fits Off. The component must still exist at the time of the look, as there
    /// is no test for null.
    /// </summary>
    static void Stop<T>(World _) where T : Component => The<T>().Enabled = false;

    /// <summary>
    /// Keeps the first player's Down key pressed. Held has one bit per command, at the place of the
    /// command's number: command 3 would be 1 &lt;&lt; 3, or 8. The state stays fed during the
    /// frames that follow, so "chaser" needs no further input until the shuttle drops.
    /// </summary>
    static void HoldDown(World _) => GameInput.First.Fed = new() { Held = 1 << (int)GameInput.Command.Down };
    /// <summary>
    /// Speeds the building of an outpost up, so that a late phase of it comes within the minute
    /// that Until may last. "hot joints" waits for the seams, and "drones leave" for the end of the
    /// work.
    /// </summary>
    static void HurryOutpost(World w)
    {
        // The hero stands 110 to the right of the first outpost. The speed and the number of the
        // builders are set after that, in GameConfig.I and not in this world.
        GoTo(w, Outpost.All[0].X + 110);
        (GameConfig.I.outpost.droneSpeed, GameConfig.I.outpost.builders) = (1500, 40);
    }

    /// <summary>
    /// Pays for the portal of the first outpost and leaves it to wake by itself. "portal wakes"
    /// looks 341 frames into this, and "portal by night" after 500, when it's further on.
    /// </summary>
    static void PayPortal(World w)
    {
        // 95 to the right of the outpost's middle, so that the portal is in the picture.
        GoTo(w, Outpost.All[0].X + 95);
        // The whole price goes in at one stroke, so that the frames of the row count from the
        // payment.
        Outpost.All[0].Receiver.Charge(99);
    }

    /// <summary>
    /// Sends the hero on a trip through a portal that opens at once, without payment or waking. The
    /// "trip" rows differ in how many frames later they look.
    /// </summary>
    static void EnterPortal(World w)
    {
        // Kept in a variable, as the same outpost has to be opened and then entered.
        var post = Outpost.All[0];
        // The hero must stand at the portal before the trip begins from there. He is put 20 to the
        // left of its middle.
        GoTo(w, post.X - 20);
        // Loads a state in which the portal is open, as a saved party would. The fields that
        // aren't named keep their defaults, and the state is cast because the save holds it as a
        // number.
        post.Restore(new() { state = (int)Outpost.State.Open });
        // Comes last, since the trip starts from an open portal with the hero beside it.
        OutpostTrip.Begin(post, w.hero);
    }

    /// <summary>Leaves the hero too little time for his trip, so that he comes out of the same portal again.</summary>
    static void LoseTrip(World w)
    {
        (GameConfig.I.outpost.tripTime, GameConfig.I.outpost.darkHold) = (2.5f, 0);
        // The trip begins in here, so the short times have to be in the config by now. The row
        // then waits for the PortalPuppet, which shows that the hero is on his way out.
        EnterPortal(w);
    }

    /// <summary>
    /// Leaves the first depot with none of the pieces in DepotPile.All, so that the crane comes
    /// with new ones. "depot crane" gives it 560 frames to get into the picture.
    /// </summary>
    static void EmptyDepot(World w)
    {
        // 110 to the left of the depot, so that the camera shows it while the crane works.
        GoTo(w, OutpostDepot.All[0].X - 110);
        // Goes by the frames of the pile's pieces, the same key by which the row "carriers" asks
        // whether a piece is still there.
        foreach (var piece in DepotPile.All) OutpostDepot.All[0].Take(piece.Frame);
    }

    /// <summary>
    /// Starts the landing 110 to the right of the hero, near enough for the camera to show it.
    /// Three rows share it and differ by their frames: 14 is during the fall, 17 at the impact, and
    /// 530 when the warlord himself can be looked for.
    /// </summary>
    static void DropWarlord(World w) => WarlordLanding.Begin(side: 1, w.hero.X + 110);

    /// <summary>
    /// Moves the hero and the camera together. The scenes of other classes use it too, such as
    /// SandScenes.Post. It sets only his x, in units of the world, and doesn't test whether he
    /// could walk there.
    /// </summary>
    public static void GoTo(World w, float x)
    {
        // Sets the place outright, so no frames pass on the way and the counts in the table don't
        // depend on the distance.
        w.hero.X = x;
        // Without this the camera would still be on its way from the old place in rows that look
        // after a few frames. The zoom is left out, so that pixel counts stay comparable.
        w.SnapCamera(x, zoom: false);
    }

    /// <summary>
    /// Gives one unit of energy to each camel, so that the whole caravan is paid and sets out.
    /// "caravan" looks at the second camel 840 frames later, with the hero brought beside it.
    /// </summary>
    static void PayCamels(World w) => w.Caravan.Camels.ForEach(camel => camel.Charge(1));

    /// <summary>
    /// Starts five shows side by side, so that the picture has sparks in it whichever of them is
    /// bright at the time of the look.
    /// </summary>
    static void Salute(World w)
    {
        // i runs from -2 to 2, which gives places at -140, -70, 0, 70 and 140 from the hero, on
        // the ground.
        for (int i = -2; i <= 2; i++) Fireworks.LaunchShow(new(w.hero.X + 70 * i, 0));
    }

    /// <summary>
    /// Whether the rocket flight is at this stage. Without a flight the left side is null, which
    /// equals no stage, so Until simply goes on waiting.
    /// </summary>
    static bool Flies(RocketFlight.Stage stage) => RocketFlight.I?.Now == stage;
    /// <summary>
    /// True once the station of the rocket on the platform is gone. The pattern is also false while
    /// there is no platform or no station, so it can be asked from the first frame on.
    /// </summary>
    static bool RocketBurst => OrbitalPlatform.Shared is { Station.Gone: true };

    /// <summary>
    /// Whether the visit to the platform is in this state, false while there is no visit. The rows
    /// pass Gangway and WakeStep, which come from the static using of PlatformVisit.State.
    /// </summary>
    static bool In(PlatformVisit.State state) => PlatformVisit.Current?.Now == state;

    /// <summary>
    /// Sets the ribbons on the platform alight where the hero can see them.
    /// </summary>
    static void RibbonAlight()
    {
        // Comes first, as the next line needs a platform in OrbitalPlatform.Shared.
        OnDeck(520);
        // The fire is 800 from the platform's left end. The hero stands at 520, so it burns 280 to
        // the right of him.
        OrbitalPlatform.Shared.Ribbons.Burn(3, OrbitalPlatform.Shared.Left + 800);
    }

    /// <summary>Puts the hero on the deck, x pixels from the platform's left end.</summary>
    static void OnDeck(float x) =>
        RocketFlight.ResumeDeck(seat: 0, RocketFlight.ShuttleBayX(World.I.RocketBuild.AxisX) - ShuttleBay.SHAFT_X + x);

    /// <summary>
    /// Puts the hero into the garden under the dome without the walk to its door. "secret_dome_in",
    /// which the row looks for, is the inside of that room.
    /// </summary>
    static void EnterGarden(World w)
    {
        // WalkX1 is measured from the platform's left end, like the x that OnDeck takes, so it can
        // be passed as it is. It also follows the dome if that is moved.
        OnDeck(DomeLounge.Dome.WalkX1);
        // Being at the right place isn't enough, so the first room is told that he is inside. The
        // 200 frames of the row then leave time for the view to change.
        OrbitalPlatform.Shared.Rooms(order: 0, top: 0)[0].Inside = true;
    }

    /// <summary>
    /// Starts the scan of a rocket on the platform by hand, instead of waiting for the flight to
    /// come to it.
    /// </summary>
    static void ScanRocket(World w)
    {
        // Must come first: the next line takes both the platform and the flight's body from shared
        // fields, and would fail on null without them.
        RocketFlight.Platform();
        // The flight's own body is handed over, so that the scan has a rocket to pass along.
        OrbitalPlatform.Shared.Station.Scan(RocketFlight.I.Body, null);
    }

    /// <summary>
    /// Whether the shuttle has come down below this height. While there is no shuttle the
    /// comparison with null is false, so the wait doesn't end before the fall has begun. With a
    /// bound of 4900, a height of 4900 is still false and 4899 is true.
    /// </summary>
    static bool Below(float alt) => ShuttleDrop.I?.Alt < alt;

    /// <summary>
    /// Sets the boom off at the hero's x and 30 below the zero line of the ground, so that its
    /// middle lies under the picture's land. It's over quickly, and so the row looks after 14
    /// frames.
    /// </summary>
    static void Boom(World w) => SonicBoom.Burst(w.Stage, new(w.Stage, w.RocketBuild, w.hero.X, y: -30), Entity.ORDER_OVERLAY);

    /// <summary>Shows a sign, and stops the real clock at this second after the sign has appeared.</summary>
    static void SignAt(Action show, double second)
    {
        // Stands still at 100 while the sign is shown, so that the sign takes 100 as its moment of
        // appearing. It has to be set before show runs.
        Lockstep.Clock = () => 100;
        show();
        // Again a constant. With a second of 2 the clock says 102 from now on, and the sign is two
        // seconds old however long the frames of the row take to play and to draw.
        Lockstep.Clock = () => 100 + second;
    }

    /// <summary>
    /// Fits Until: the 120 frames of "wreck" count from the moment when the hero crawls, and not
    /// from the start of the party.
    /// </summary>
    static bool Crawls(World w) => w.hero.Status == Protagonist.Life.Crawling;

    /// <summary>
    /// Adds a component that wrecks a hero, with its settings left as they are. The rows wait for
    /// the WreckBurn that follows: "burning" looks 150 frames after it has appeared, and "burnt"
    /// after 225.
    /// </summary>
    static void LayHero(World w) => w.Stage.Add<Hero.Wrecker>();

    /// <summary>
    /// As LayHero, but for the other player and facing the other way, so that the fire is also seen
    /// mirrored. Its row needs --coop, as there is no second hero otherwise.
    /// </summary>
    static void LaySecondLeftward(World w)
    {
        // Seats count from 0, so 1 is the second player, and -1 is left. Both are set right after
        // the component is added, before another frame is played.
        var wrecker = w.Stage.Add<Hero.Wrecker>();
        (wrecker.Who, wrecker.Facing) = (1, -1);
    }

    /// <summary>
    /// Fills the meadow with plants and brings the hero to it. BurnMeadow builds on this.
    /// </summary>
    static void FillMeadow(World w)
    {
        // Fills it at one stroke, since growth by play would take far longer than the row's 30
        // frames.
        w.Meadow.BenchFill(w);
        // 200 to the right of the tree, where the meadow is in the picture. BurnMeadow counts its
        // scars from this place.
        GoTo(w, w.Tree.X + 200);
    }

    /// <summary>A creature has come from the right and burnt the grass: the farther from the tree, the longer ago.</summary>
    static void BurnMeadow(World w)
    {
        // Needed first for two reasons: there must be grass to burn, and the places below are
        // reckoned from the hero's x, which this sets.
        FillMeadow(w);
        // The numbers 0 to 89, one for each burnt strip. The three arrays below are all made from
        // them, so that equal indexes speak of the same strip.
        int[] bins = [.. Enumerable.Range(0, 90)];
        // The strips are 4 apart and run from 60 left of the hero to 296 right of him (-60 + 4 *
        // 89). Ages grow with the square of the number: 0 for the first strip, 1.5 for strip 30,
        // about 13.2 for strip 89. The picture thus has fresh fire on the left and old scars on
        // the right. The width is the meadow's own, so that the restored state matches it.
        w.Meadow.Restore(new()
        {
            width = w.Meadow.Width, scarX = [.. bins.Select(i => w.hero.X - 60 + 4 * i)],
            scarAge = [.. bins.Select(i => i * i / 600f)], scarAlive = [.. bins.Select(_ => 1f)],
        });
    }

    /// <summary>Orders a wall that nobody is there to build.</summary>
    static void OrderWall(World w) => w.Walls.Find(wall => wall is { Slot: 0, Side: 1 }).Order();

    /// <summary>
    /// Shows a lit sign at the cave on side 1 without the visits that would light it in play.
    /// </summary>
    static void LightCaveSign(World w)
    {
        // The signs have to stand before the state of one can be restored.
        w.PlaceCaveSigns();
        // Gives the state directly, and with it a number of visits. The row then looks at the
        // object "lights" of the sign on the same side.
        CaveSign.Restore(side: 1, visits: 9, CaveSign.State.Lit);
    }

    /// <summary>
    /// Pretends that the oxygen was freed as long ago as the lawn at the plinth takes to grow. Both
    /// values are set, as the time counts from the freeing. The time comes from the config, so the
    /// row still holds if the lawn is made slower or faster.
    /// </summary>
    static void GrowLawn(World w) => (w.OxygenFreed, w.oxyRun) = (true, GameConfig.I.tree.lawnPlinthTime);

    /// <summary>Whether the thief is at this task. Most of its way to the tree is spared it.</summary>
    static bool Thief(World w, Grapple.Task task)
    {
        // Before the thief has come there is nothing to ask, so the answer is no and the wait goes
        // on.
        if (The<Grapple>() is not { } thief) return false;
        // Keeps the thief within 60 of the tree at each call: from 500 to the right it jumps to
        // 60, and at 20 it stays where it is. It also can't haul its load out of the picture while
        // Until is still waiting.
        thief.X = Math.Clamp(thief.X, w.Tree.X - 60, w.Tree.X + 60);
        // Read after the move. The rows pass Pull and Haul, so the same helper serves both parts
        // of the theft.
        return thief.Doing == task;
    }

    /// <summary>
    /// Sets up an attack on the first wall of side 1: the hero on one side of it, a creature of
    /// this kind on the other. The rows for the chain and the gimlet use it and look after 4 to 100
    /// frames, so everything has to be in place at once.
    /// </summary>
    static void AtWall(World w, RaidKind kind)
    {
        // Slot 0 on side 1 is the same place that OrderWall uses. It may be an empty site at this
        // moment.
        var wall = w.Walls.Find(wall => wall is { Slot: 0, Side: 1 });
        // Raises the wall to level 1 with the full hit points of that level, so that there is
        // something to attack and the wall doesn't fall before the look.
        wall.Restore(new() { level = 1, hp = Wall.MaxHp(1) });
        // 130 to the left of the wall, close enough for the camera to show both the wall and the
        // creature behind it.
        GoTo(w, wall.X - 130);
        // Hatch lets the creature out, and its place is then overwritten, which spares it the way
        // from its cave. The chain starts 30 beyond the wall, other kinds 70, so they are 160 and
        // 200 from the hero.
        w.Hatch(kind.Make(), side: 1).X = wall.X + (kind == BeastParts.Chain ? 30 : 70);
    }

    /// <summary>
    /// Sets a creature on fire, for the row "on fire". Quench is its counterpart, which takes the
    /// flames away again.
    /// </summary>
    static void Kindle(World w)
    {
        // The row runs with --peace, so the creature let out here is the one at index 0 that the
        // next lines and the row's subject use.
        LetGorillaOut(w);
        // Set before the fire starts, so that the creature lives through the 70 frames of burning
        // up to the look.
        w.Enemies[0].Hp = 500;
        // Gives the creature the Burning component that the row's subject asks for.
        w.Enemies[0].Ignite();
    }

    /// <summary>
    /// Takes away the fire and leaves the creature, so that the row counts flames and not the body.
    /// </summary>
    static void Quench(World w)
    {
        // Stops the component first, so that it can't go on working on the flames that are hidden
        // next.
        Stop<Burning>(w);
        // Each mesh renderer has an Enabled of its own, which the component's doesn't change, so
        // they are switched off one by one. The creature's sprites aren't mesh renderers and stay
        // in the picture.
        foreach (var flames in w.Enemies[0].Object.GetAll<MeshRenderer>()) flames.Enabled = false;
    }

    /// <summary>
    /// Hatches a gorilla on side 1 and puts it at 900 at once. The place is fixed and doesn't
    /// depend on the hero: "on fire" starts him at 750, which is 150 away, and "creature" has him
    /// brought there by Visit.
    /// </summary>
    static void LetGorillaOut(World w) => w.Hatch(AlienParts.Gorilla.Make(), side: 1).X = 900;

    /// <summary>Runs an engine beside the hero.</summary>
    sealed class Burner : Component
    {
        /// <summary>
        /// Null until the first frame has been played. The row reads it after 90 frames, and counts
        /// the jet's pixels rather than this component's.
        /// </summary>
        public DroneJet Jet;

        /// <summary>
        /// Drives the jet by hand, as the engine of a real drone would: the place, the ground and
        /// the power are given anew in each frame, and the jet is then moved on.
        /// </summary>
        protected override void OnFrame()
        {
            // Made in the first frame and kept from then on. The fixed seed makes it the same in
            // each run.
            Jet ??= DroneJet.Create(Object, Entity.ORDER_SHOT, seed: 1);
            // Two nozzles, 90 and 120 to the right of the hero and 70 up. They are set in each
            // frame, so they keep their distance if he moves.
            Jet.Nozzles(World.I.hero.X + 90, World.I.hero.X + 120, y: 70, width: 18);
            // Ground at height 0 without an end on either side, so that the flame meets it
            // wherever it comes down.
            Jet.Floor(0, float.NegativeInfinity, float.PositiveInfinity);
            // Somewhat below full power, and the same in each frame, so that the size of the flame
            // doesn't vary with play.
            Jet.Power = 0.8f;
            // Last, so that the step of this frame already works with the values given above.
            Jet.Tick(Time.Delta);
        }
    }

    /// <summary>
    /// Makes the smoke of a warlord's impact without a warlord, at the hero's feet.
    /// </summary>
    static void RaiseSmoke(World w)
    {
        // The name is what the row's subject searches the stage for, so the two have to be changed
        // together.
        var smoke = new SceneObject("impact", w.Stage).Add<WarlordSmoke>();
        // Gives the cloud its place and its bounds, 360 wide and 160 high, before the impact fills
        // them.
        smoke.Init(w.hero.X, 0, width: 360, height: 160, Entity.ORDER_SHOT);
        // The same point as in Init, so that the smoke spreads from the middle of its bounds. The
        // row looks 40 frames later.
        smoke.Impact(w.hero.X, 0);
    }

    /// <summary>
    /// The second nearest ore node to the factory: of distances 300, 120 and 450 it takes the one
    /// at 300. Nodes don't change their order while they stay in place, so Begin and Subject get
    /// the same one in separate calls. It throws if there are fewer than two.
    /// </summary>
    static OreNode SecondOre(World w) => w.OreNodes.OrderBy(ore => Math.Abs(ore.X - w.Factory.X)).ElementAt(1);
    /// <summary>
    /// The beacon planted at that ore. Null until there is one, which "thrown beacon" uses as the
    /// sign that the throw has landed.
    /// </summary>
    static SceneObject Beacon(World w) => SecondOre(w).Object.Find("beacon");
    /// <summary>
    /// The first rock in the list that isn't the starter one, not the second nearest. The row
    /// "crystal waits" calls this three times, to plant the beacon, to find it and to take it away,
    /// and needs the same rock each time.
    /// </summary>
    static Rock SecondRock(World w) => w.Rocks.Find(rock => !rock.Starter);

    /// <summary>
    /// 110 to the left of the ore, so that the beacon has to be thrown there. The row counts its 14
    /// frames from the moment when the beacon exists.
    /// </summary>
    static void ToThrow(World w) => GoTo(w, SecondOre(w).X - 110);

    /// <summary>
    /// Frees the oxygen of the tree at once, with the hero beneath it. Used for the oxygen itself,
    /// for the achievement that it brings, and by BurstWithoutBloom.
    /// </summary>
    static void BurstOxygen(World w)
    {
        // Before the burst, so that the camera is at the tree when it starts.
        GoTo(w, w.worldTree.X);
        // Called on the tree directly, which spares the row the growing that leads up to it.
        w.worldTree.BurstOxygen(toNoon: 0.5f, unpaid: 0);
    }

    /// <summary>
    /// The same burst with its bloom turned off, so that the clouds alone give the pixels of
    /// "oxygen clouds".
    /// </summary>
    static void BurstWithoutBloom(World w)
    {
        // Has to be 0 before the burst begins, which is why this can't be done after the call
        // below.
        GameConfig.I.tree.oxyBloomK = 0;
        // The rest is as in the row "oxygen": the same place and the same burst.
        BurstOxygen(w);
    }

    /// <summary>Fills an animal. Always true, so that a condition can do it to all of them.</summary>
    static bool Fill(Grazer beast)
    {
        // The row joins this to IsNight with &&, so no animal is filled by day. TrueForAll stops
        // at the first false, and the constant true below carries it through the whole herd.
        beast.Fill();
        return true;
    }

    /// <summary>
    /// Starts the assembly of the rocket with the tower in view. "module lands" waits until the
    /// first module is on the tower, and "rocket weld" looks at the arms after 990 frames.
    /// </summary>
    static void DropRocket(World w)
    {
        // 130 to the left of the launch place, the same distance as in CarryCabin.
        GoTo(w, w.Launch.X - 130);
        w.RocketBuild.Preview();
    }

    /// <summary>
    /// Puts the heavy drone in the middle of its flight with a rocket part hanging from it, so that
    /// the row needn't wait for it to fetch one.
    /// </summary>
    static void CarryCabin(World w)
    {
        // The drone below is placed 200 to the left of the launch place, so it hangs 70 to the
        // left of the hero.
        GoTo(w, w.Launch.X - 130);
        // Sets the drone in the air, 220 up, before the load is restored to it.
        w.RocketDrone.Resume(new(w.Launch.X - 200, 220));
        // Restores a build that is under way, with part 1 being carried. The row then looks at the
        // drone's CargoR.
        w.RocketBuild.Restore(1, woke: true, carrying: 1, hang: 110);
    }

    /// <summary>
    /// Loses the game directly, without a raid. "lost" looks at the skull on the board after 200
    /// frames, and "restart" at the text on the screen after 540.
    /// </summary>
    static void LoseTheParty(World w) => w.CoreStolen();

    /// <summary>
    /// Walks the colossus forward while it charges its gun. At 60 frames a second the 240 frames of
    /// the row are four seconds, and 3.9 seconds end at frame 234, so the shot is 6 frames old at
    /// the look.
    /// </summary>
    static void FullAhead(World w)
    {
        // Seconds: the gun fires just before the look, which comes after four.
        GameConfig.I.colossus.gunCharge = 3.9f;
        // The stick is pushed fully to the right, with boost and the action key held. The input
        // stays fed during the frames that follow, as the gun has to charge for the whole time.
        GameInput.First.Fed = new() { Axis = sbyte.MaxValue, Boost = true, Held = 1 << (int)GameInput.Command.Action };
    }

    /// <summary>
    /// Brings the players to the lift of the colossus and has the first of them ride up. "colossus
    /// lift" looks 420 frames later, and "colossus ring" after 740.
    /// </summary>
    static void RideUpIntoTheColossus(World w)
    {
        // Seat 0 stands at Inside and seat 1 is 20 to the right of it, so that two heroes don't
        // cover each other. A seat without a hero is passed over, which lets the row without
        // --coop use this too.
        foreach (var seat in Seat.All) seat.Hero?.X = ColossusField.I.Inside + 20 * seat.Index;
        // The action key of the first player is held from here on, and not just tapped, so the
        // ride doesn't depend on the frame in which the press is noticed.
        GameInput.First.Fed = new() { Held = 1 << (int)GameInput.Command.Action };
    }
}

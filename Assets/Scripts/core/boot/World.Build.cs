using System.Collections;

namespace Tarnwel;

// Puts the world's things on the map, part by part. A loaded party gives the places that it knows. What it lacks is planned
// as in a new one, and in that order, since all plans draw from one sequence of random numbers.
public partial class World
{
    /// <summary>Builds part after part, and yields the weight of each on the loading bar.</summary>
    IEnumerator BuildEntities()
    {
        Action[] parts =
        [
            PlanMap, BuildHeart, BuildRow, BuildCavesAndWalls, BuildLandmarks, BuildPiles,
            BuildTurretsAndDens, BuildBelt, BuildTraps, BuildOre, BuildRocks,
        ];
        foreach (var part in parts)
        {
            part();
            yield return PART;
        }
        BuildBodies();
    }

    /// <summary>
    /// True if no save tells what stands here: a new party begins, or an old one comes to a biome for the first time.
    /// </summary>
    internal bool Fresh => resume == null;

    /// <summary>Places of things from the save; all empty if the world is <see cref="Fresh"/>.</summary>
    PlacesSave SavedPlaces => resume?.world.places ?? new();

    void PlanMap()
    {
        SharedRandom.Seed(Seed);
        Dice.Begin(Seed);
        WatchReset();
        GameInput.NewWorld();
        Object.GetOrAdd<DiceClock>();
        InputTape.Attach(Object);

        var saved = SavedPlaces;
        // Comes before the plans: a map needs no institute once the party knows the titan's code.
        BeginTitan();
        if (!Fresh) RecallPlaces(saved);
        // Pixels that the map is longer on the quiet side, and on the boss's.
        SAFE_EXTRA = float.IsNaN(saved.safeExtra) ? SAFE_MAX : saved.safeExtra;
        RUBBER_R = float.IsNaN(saved.rubberRight) ? 0 : saved.rubberRight;
        if (!Fresh)
        {
            BossSide = Maths.Side(saved.bossSide);
            BringOntoMap(resume);
        }
        PlanInstitute(saved.instituteX);
        PlanBigLandmarks(saved);
        PlanFactories(saved.hiveX, saved.carouselX, saved.smelterX);
        if (Fresh) ShrinkSafeEnd();
        PlanStraits();
        PlaceFactories();
        PlanWalls(Fresh ? null : saved.wallsLeft, Fresh ? null : saved.wallsRight);
        Log.Info($"Разметчик: стены слева {Slots(side: -1)} · справа {Slots(side: 1)}");
    }

    static string Slots(int side) => string.Join(' ', WallSlots(side).Select(Maths.RoundInt));

    void BeginTitan()
    {
        // The code is the same in all biomes of a party. A new biome needs no institute to tell it once somebody has seen it.
        var party = PartyRecord?.world.titan;
        TitanKey.Begin(party?.key, party?.keyFound ?? false);
        var saved = resume?.world.titan;
        if (shaftCode || LayoutScreen.Requested && LayoutScreen.PickCode) TitanKey.Found = true;
        bool isOut = saved?.shaftStage == (int)TitanShaft.Stage.Out;
        TitanShaft.Pending = shaftReady && KeysAreNew && !isOut
            ? new() { partsIn = TitanShaft.PARTS, shaftStage = (int)TitanShaft.Stage.Ready }
            : saved;
        if (!Fresh) AstroEscape.Resume(this, resume.world.astro, seat: 0);
    }

    /// <summary>Builds the tree, the headquarters, the fence and the map's edges, and chooses the launch tower's side.</summary>
    void BuildHeart()
    {
        worldTree = Under<TreeCore>(Stage);
        worldTree.Init(TreeSpawnX());
        ReserveWeedPlot();
        Hq = Under<Hq>(Stage);
        Hq.Init(0);
        Under<SecretHangar>(Hq.Object).Init(Hq);
        fence = Under<BaseFence>(Stage);
        fence.Init(this);
        MapEdge.Build(Stage, Pallor.Big);
        PlaceColossusYard(resume?.world.colossus);
        if (Fresh) DropWallsNearBossDen();
        LaunchSide = ChooseLaunchSide(resume);
    }

    /// <summary>Builds the other buildings of the base, such as the factory and the launch tower.</summary>
    void BuildRow()
    {
        // The novices are the crystal and the iron that every new base has beside it.
        PlanNoviceRow(resume);
        Factory = Under<Factory>(Stage);
        Factory.Init(FACTORY_X);
        GiveAnnex(Factory);
        Station = Under<ChargeStation>(Stage);
        Station.Init(STATION_X);
        PlacePetLab();
        if (Fresh) PlaceNovices();
        var saved = SavedPlaces;
        PlaceBoard(saved.boardSide != 0 ? saved.boardSide : -LaunchSide, saved.boardX);
        PlaceLaunchTower();
        if (Biomes.Current.Bank == BankKind.Caravan) PlaceCaravan(resume?.caravan);
        if (Biomes.Current.Bank == BankKind.Powerbank) PlaceReactor(resume?.reactor);
        BuildRocketDrone();
    }

    /// <summary>Builds the factory's annex, a tank at its wall where players pay for robots.</summary>
    public void GiveAnnex(Factory factory)
    {
        // X of the annex's middle.
        float at = factory.X + 96;
        factory.Annex = MakeAnnex(at, GameConfig.I.resources.orderCost, hostEdge: at - Annex.FEED_HOST);
    }

    /// <summary>Builds the belt that brings ore to the factory, with the tower of its drone.</summary>
    public void GiveBelt(Factory factory)
    {
        // Pixels from the belt's left end to the middle of the factory.
        const float BELT = Factory.HALF_W - BELT_INSIDE + Conveyor.LENGTH;
        factory.Belt = New<Conveyor>(belt => belt.Init(factory.X - BELT, factory.Band - Entity.BAND));
    }

    void BuildCavesAndWalls()
    {
        for (int side = -1; side <= 1; side += 2)
            for (int j = 1; j <= CaveCount; j++)
            {
                var cave = Under<Cave>(Stage);
                cave.Init(CaveAt(j) * side);
                Caves.Add(cave);
            }
        for (int side = -1; side <= 1; side += 2)
        {
            var slots = WallSlots(side);
            for (int i = 0; i < slots.Length; i++)
            {
                var wall = Under<Wall>(Stage);
                wall.Init(side, i, WallSpot(slots[i] * side));
                Walls.Add(wall);
            }
        }
    }

    /// <summary>Builds the ore belt, the tutorial's pen, and most of what stands about for the look of it.</summary>
    void BuildBelt()
    {
        GiveBelt(Factory);
        PlacePen();
        PlaceScatteredProps(resume?.props, FOREST_ZONE);
        PlaceScatteredProps(resume?.props, STATION_ZONE);
        if (!Fresh) return;
        PlaceGardenDome();
        PlaceArenaProp();
        PlaceWallProps();
        ReserveLots();
    }

    /// <summary>Builds the factory's drone, the players' machines, and the titan with its shaft.</summary>
    void BuildBodies()
    {
        Drone = Under<Drone>(Stage);
        Drone.Init(Factory.Belt);
        hero = Under<Protagonist>(Stage);
        hero.Init(Hq.X);
        Seat.Begin(hero);
        Astronaut.Make(this, seat: 0);
        if (!float.IsNaN(TitanShaftX)) TitanShaft.Spawn(this, TitanShaftX, resume?.world.titan.shaftOpen ?? false);
        TitanField.Restore(this, resume?.world.titan);
        PlaceTitanWreck(resume);
    }
}

namespace Tarnwel;

// What stands alone: the rocket's workshops, power bank (Reactor), pets' laboratory, outpost's depot, and the dunes that trap pets.
public sealed partial class World
{
    /// <summary>Pixels between two places that are tried for the depot.</summary>
    const float DEPOT_STEP = 10;

    /// <summary>Pixels from the charge station's margin to the middle of the pets' laboratory.</summary>
    const float LAB_ROOM = 112;

    /// <summary>Plans the rocket's workshops: at saved places, or at new ones if all three are NaN.</summary>
    public static void PlanFactories(float hive, float carousel, float smelter)
    {
        bool saved = !float.IsNaN(hive) || !float.IsNaN(carousel) || !float.IsNaN(smelter);
        float[] places = saved ? [hive, carousel, smelter] : seqFactoryX;
        (HiveX, CarouselX, SmelterX) = (places[0], places[1], places[2]);
        factorySpans.Clear();
        for (int f = 0; f < places.Length; f++)
        {
            var (left, right) = Foot(f);
            if (!float.IsNaN(places[f])) factorySpans.Add((places[f] + left, places[f] + right));
            else if (FactoriesWanted) Log.Error("Разметчик: фабрике ракеты список крупного места не дал — партия без неё");
        }
    }

    /// <summary>Builds the rocket's workshops where they were planned.</summary>
    public void PlaceFactories()
    {
        RocketHive = Hive.Create(Stage, HiveX);
        RocketCarousel = Centrifuge.Create(Stage, CarouselX);
        RocketSmelter = Smelter.Create(Stage, SmelterX);
        factorySpans.Clear();
        foreach (Entity workshop in new Entity[] { RocketHive, RocketCarousel, RocketSmelter })
        {
            if (!workshop.Lives()) continue;
            var (left, right) = FactoryFoot(workshop);
            factorySpans.Add((workshop.X + left, workshop.X + right));
            Keep(factorySpans[^1], workshop);
        }
        Log.Info($"Разметчик: фабрики ракеты — улей@{Whole(HiveX)} карусель@{Whole(CarouselX)} купель@{Whole(SmelterX)}");
    }

    public void PlaceReactor(ReactorSave saved)
    {
        bool known = saved is { has: true } && !float.IsNaN(saved.x);
        string note = "";
        float x = known ? saved.x : ReactorSpot(out note);
        Reactor = Under<Reactor>(Stage);
        Reactor.Init(x);
        ReserveKey(Reactor);
        if (!known) Log.Info($"Разметчик: банк: Повербанк@{Whole(Reactor.X)}{note}");
    }

    public void PlacePetLab()
    {
        if (!PetLabWanted || !Station.Lives()) return;
        float x = Maths.Round(StationRight() + Math.Max(GameConfig.I.layout.readSide, 6) + LAB_ROOM);
        petLab = PetLab.Spawn(this, x);
        ReserveKey(petLab);
        Log.Info($"Разметчик: лаборатория питомцев@{Whole(x)}");
    }

    public void PlacePetTraps(WorldSave saved)
    {
        petTraps.Clear();
        string[] pets = Biomes.Current.Pets;
        for (int i = 0; i < pets.Length; i++)
        {
            var record = SavedTrap(saved, pets[i]);
            float x = record != null && !float.IsNaN(record.x) ? record.x : PetTrapSpot(i);
            if (float.IsNaN(x) || DuneTrap.Spawn(this, x, pets[i]) is not { } trap) continue;
            if (record != null) trap.Restore(record);
            petTraps.Add(trap);
            Keep(SpanAround(x, PetTrapHalf), trap);
            Log.Info($"Разметчик: бархан питомца «{pets[i]}»@{Whole(x)}");
        }
    }

    /// <summary>Builds the outpost's depot between the first wall and the first cave.</summary>
    public void PlaceOutpostDepot()
    {
        if (!DepotWanted) return;
        var passport = Layout.Find(typeof(OutpostDepot));
        var (half, bulks, places) = (passport.Half, LayoutBulks(), new List<float>());
        for (int side = -1; side <= 1; side += 2)
        {
            float[] walls = WallSlots(side);
            float from = walls.Length == 0 ? BASE_HI : Math.Abs(WallSpot(walls[0] * side)) + WALL_HALF;
            // Whatever keeps crystals off the ground keeps the depot off it, too.
            for (float d = from + half; d <= CaveAt(1) - CaveRing - half; d += DEPOT_STEP)
                if (CrystalWhy(d * side, CaveRing, half) == CrystalReasons.FREE && InClearView(d * side)) places.Add(d * side);
        }
        // A loaded party whose file lacks it gets it all the same, if only in front of something else: outposts need it.
        if (places.Count == 0 && !Fresh) places.Add(CaveAt(1) - CaveRing - half);
        if (places.Count == 0)
        {
            Log.Error("Разметчик: складу запчастей аванпоста нет места до первых пещер");
            return;
        }
        float x = Maths.Round(OneOf(places));
        MakeOutpostDepot(x);
        Log.Info($"Разметчик: склад запчастей аванпоста@{Whole(x)}");

        bool InClearView(float at)
        {
            var window = Layout.WindowOf(passport.Title, at - half, at + half, passport.Height, building: true);
            return bulks.TrueForAll(b => !Layout.BehindBuilding(b, window) &&
                (b.Allows(window) || !b.Meets(window) || !b.Hides(window)));
        }
    }
}

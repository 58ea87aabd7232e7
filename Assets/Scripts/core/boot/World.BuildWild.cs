namespace Tarnwel;

// What lies outside the base: landmarks, animals' dens, turrets, iron and crystal.
public partial class World
{
    void BuildLandmarks()
    {
        var saved = SavedPlaces;
        var biome = Biomes.Current;
        PlaceInstitute();
        PlanShaft(plannedShaftX);
        if (biome.Derelict)
        {
            PlaceDerelict(plannedDerelictX);
            PlaceWorkshop(resume?.world.workshop);
        }
        if (biome.Glassworks) PlaceGlassworks(plannedGlassworksX);
        if (biome.OracleDunes) PlaceOracle(plannedDunesX, resume?.world.oracle);
        ReserveKey(Workshop);
        PlaceScenery(Fresh ? null : saved.sceneryKinds, Fresh ? null : saved.sceneryXs);
        if (biome.Forest) PlaceForest(plannedForestX, plannedForestSeed);
    }

    /// <summary>
    /// Plans the titan's wreck, and places what lies about at the caves. A new party also gets the heaps of iron that grow again.
    /// </summary>
    void BuildPiles()
    {
        PlanTitanWreck(resume);
        PilePlaces.renewPlaced = false;
        if (Fresh) PlaceRenewPiles();
        PlaceScatteredProps(resume?.props, CAVE_ZONE);
    }

    /// <summary>
    /// Builds a turret and its laboratory on each side of the map, then animals' dens. On a random side, or on the other if that is
    /// full, the laboratory stands between the base and the first cave; the other one stands behind its first cave.
    /// </summary>
    void BuildTurretsAndDens()
    {
        int inner = SharedRandom.Side;
        if (float.IsNaN(InnerLabX(inner))) inner = -inner;
        for (int side = -1; side <= 1; side += 2)
        {
            var turret = Under<Turret>(Stage);
            turret.Init(WallSpot(WallSlots(side).FirstOrDefault() * side) + GameConfig.I.turret.wallAhead * side, side);
            Turrets.Add(turret);
            var lab = Under<TurretLab>(Stage);
            // Right where it was saved: the props that are placed next mustn't make way for it anywhere else.
            float x = resume?.labs.ElementAtOrDefault(Labs.Count)?.x ?? float.NaN;
            lab.Init(float.IsNaN(x) ? LabX(side, inner) : x, kind: side < 0 ? 1 : 2, turret);
            Labs.Add(lab);
        }
        var saved = SavedPlaces;
        PlaceWoodsDen(saved.woodsDenX, saved.woodsDenVariant);
        PlaceDunesDen(saved.dunesDenX);
        PlaceDens(Fresh ? null : saved.dens);
    }

    float LabX(int side, int inner)
    {
        float x = side == inner ? InnerLabX(side) : LabAt * side;
        if (float.IsNaN(x))
        {
            string where = SideWord(side);
            Log.Error($"Разметчик: внутренней лаборатории спирали {where} нет места до первой пещеры — встаёт за пещерой");
            x = LabAt * side;
        }
        string behind = Math.Abs(x) < CaveAt(1) ? "до первой пещеры" : "за пещерой";
        Log.Info($"Разметчик: лаборатория спирали@{Maths.RoundInt(x)} — {behind}");
        return x;
    }

    public static string SideWord(int side) => side < 0 ? "слева" : "справа";

    /// <summary>
    /// Places the traps that hold pets. A new party also gets the wrecks at the base, a turret's first orb, the outpost's depot, the
    /// heap of iron that the wind blows together, and acid plants.
    /// </summary>
    void BuildTraps()
    {
        PlacePetTraps(resume?.world);
        if (!Fresh) return;
        LayBaseWrecks();
        SpawnNextOrb(unseen: false);
        PlaceOutpostDepot();
        PlaceIronPiles();
        GrowAcidPlants(atStart: true);
    }

    /// <summary>Number of iron deposits on each span: between two caves, or from a cave to the base or the map's end.</summary>
    internal static int IronPerSpan => Maths.RoundInt(GameConfig.I.resources.ironCount);

    /// <summary>Number of iron deposits that the forest is to get, if they fit. At least one of its span lies outside.</summary>
    internal static int IronForForest
    {
        get
        {
            float share = Maths.Clamp01(GameConfig.I.resources.ironForest / 100);
            return Math.Min(Math.Max(IronPerSpan - 1, 0), Maths.RoundInt(share * IronPerSpan));
        }
    }

    /// <summary>Places iron and the props of open land. A new party also gets wrecks near the first caves, and cocoons.</summary>
    void BuildOre()
    {
        PlaceScatteredProps(resume?.props, OPEN_ZONE);
        if (!Fresh)
        {
            KeepGardenDome();
            foreach (var ore in resume.ore) MakeOreNode(ore.x, ore.variant);
            // Ore grows again, so only a damaged party has none.
            if (OreNodes.Count == 0) PlaceOrePerConst(IronPerSpan);
            return;
        }
        SpawnWrecks();
        GrowCocoons(atStart: true);
        int inForest = 0;
        for (; inForest < IronForForest; inForest++)
        {
            float x = ForestOreX();
            if (float.IsNaN(x)) break;
            MakeOreNode(x, OreVariant(x));
        }
        // Const: the planner's word for a span.
        PlaceOrePerConst(IronPerSpan);
        LogIron(inForest);
    }

    void LogIron(int inForest)
    {
        bool novice = FactoryOre.Lives();
        int wanted = IronPerSpan * 2 * (CaveCount + 1);
        string line = $"Разметчик: железо — залежей {OreNodes.Count - (novice ? 1 : 0)} из {wanted}, " +
            $"залежь новичка {(novice ? "есть" : "НЕТ")}, в лесу {inForest} из {IronForForest}";
        if (LandmarkBulks().Find(b => b.Title == "лес") is { } woods)
        {
            float lo = woods.Lo, hi = woods.Hi, middle = (lo + hi) / 2, half = (hi - lo) / 2;
            var within = OreNodes.Where(o => o.X > lo && o.X < hi).Select(o => $" {(o.X - middle) / half:0.00}");
            line += $" (лес {Maths.RoundInt(lo)}..{Maths.RoundInt(hi)}:{string.Concat(within)})";
        }
        Log.Info(line);
    }

    /// <summary>Places crystal. A new party also gets its houses.</summary>
    void BuildRocks()
    {
        int perSpan = Math.Max(Maths.RoundInt(GameConfig.I.resources.crystalCount), 1);
        if (!Fresh)
        {
            foreach (var saved in resume.rocks)
            {
                var rock = Under<Rock>(Stage);
                rock.Init(saved.x);
                Rocks.Add(rock);
            }
            // As with ore: crystal grows again, too.
            if (Rocks.Count == 0) PlaceRocksPerConst(perSpan);
            return;
        }
        PlaceRocksPerConst(perSpan);
        LogCrystals(perSpan * 2 * (CaveCount + 1));
        // Does nothing unless the first try, in BuildTraps, found no place for the orb.
        SpawnNextOrb(unseen: false);
        BuildLots();
    }
}

namespace Tarnwel;

// Who places what in a new world. Each is a class of its own; core/boot tells in which order they come.
public sealed partial class World
{
    /// <summary>Usual world x of the factory and of the charge station.</summary>
    public const float FACTORY_HOME = -630, STATION_HOME = 630;

    /// <summary>World x of the factory and of the charge station in this party. They differ from party to party.</summary>
    public static float FACTORY_X = FACTORY_HOME, STATION_X = STATION_HOME;

    CaravanCamp CaravanCamp => field ??= new(this);
    public void PlaceCaravan(CaravanSave saved) => CaravanCamp.PlaceCaravan(saved);

    /// <summary>Sees to it that no camel of a loaded party rests right under another mast.</summary>
    internal void MoveCampOffMasts() => CaravanCamp.MoveOffMasts();

    /// <summary>Whether a hero's beam can choose each lying camel of a camp whose middle is at x.</summary>
    internal bool CamelsFit(float x) => CaravanCamp.CamelsFit(x);

    /// <summary>Shows the caravan at work, for a launch key.</summary>
    public void CaravanSetup() => CaravanCamp.CaravanSetup();

    TreeSpot TreeSpot => field ??= new(this);

    /// <summary>Chooses the world x for the tree: that of a saved party, or one drawn at random.</summary>
    public float TreeSpawnX() => TreeSpot.TreeSpawnX();

    ScatteredProps ScatteredProps => field ??= new(this);

    /// <summary>Places the props of a zone, such as FOREST_ZONE. OPEN_ZONE is all land outside the others.</summary>
    public void PlaceScatteredProps(List<PropSave> saved, string zone) => ScatteredProps.PlaceScatteredProps(saved, zone);

    internal CaveProps CaveProps => field ??= new(this);

    /// <summary>Removes the props around a cave.</summary>
    public void DropCaveProps(float caveX) => CaveProps.DropCaveProps(caveX);
    public void PlaceCaveProps() => CaveProps.PlaceCaveProps();

    WallProps WallProps => field ??= new(this);

    /// <summary>Places the prop on the ground where the boss is fought.</summary>
    public void PlaceArenaProp() => WallProps.PlaceArenaProp();
    public void PlaceWallProps() => WallProps.PlaceWallProps();

    BaseWrecks BaseWrecks => field ??= new(this);
    /// <summary>Lays the wrecks of repairmen, near the first caves.</summary>
    public void SpawnWrecks() => BaseWrecks.SpawnWrecks();

    /// <summary>Lays the wrecks of builders and miners, beside the headquarters.</summary>
    public void LayBaseWrecks() => BaseWrecks.LayBaseWrecks();

    ForestOre ForestOre => field ??= new(this);

    /// <summary>Returns a random free x for iron ore in the forest; NaN if there is none.</summary>
    public float ForestOreX() => ForestOre.ForestOreX();

    NoviceDeposits NoviceDeposits => field ??= new(this);
    /// <summary>Sets where factory and charge station stand, so that a new base's first deposits have room.</summary>
    public void PlanNoviceRow(SaveData resume) => NoviceDeposits.PlanNoviceRow(resume);

    /// <summary>Places the first ore and the first crystal of a new base.</summary>
    public void PlaceNovices() => NoviceDeposits.PlaceNovices();

    WildPlants WildPlants => field ??= new(this);

    /// <param name="atStart">True if they may also appear where somebody looks.</param>
    public void GrowAcidPlants(bool atStart) => WildPlants.GrowAcidPlants(atStart);

    /// <summary>Hangs new cocoons around the caves and, except at the start, lets old ones wither.</summary>
    public void GrowCocoons(bool atStart) => WildPlants.GrowCocoons(atStart);

    PetTrapSpots PetTrapSpots => field ??= new(this);

    /// <summary>Returns a free x for the trap of the biome's i-th pet; NaN without room.</summary>
    public float PetTrapSpot(int i) => PetTrapSpots.PetTrapSpot(i);

    BoardPlace BoardPlace => field ??= new(this);

    /// <summary>
    /// Puts the board that counts the sols beside the headquarters, where the energy bank still fits too. Side 0 draws one at
    /// random; savedX is NaN for a new board.
    /// </summary>
    public void PlaceBoard(int side, float savedX) => BoardPlace.PlaceBoard(side, savedX);

    /// <summary>The ground that the board takes.</summary>
    internal (float lo, float hi) BoardSpan() => BoardPlace.BoardSpan();

    GardenersDome GardenersDome => field ??= new(this);

    /// <summary>The gardeners' dome; null if there was no plinth for the tree.</summary>
    public Prop GardenDome => GardenersDome.GardenDome;
    public void PlaceGardenDome() => GardenersDome.PlaceGardenDome();

    /// <summary>Places the dome of a loaded party anew unless it is where the rules want it.</summary>
    public void KeepGardenDome() => GardenersDome.KeepGardenDome();

    DepositPlaces DepositPlaces => field ??= new(this);

    /// <summary>Places iron ore until there are "per" on each Const, a stretch between base, caves and the map's ends.</summary>
    public void PlaceOrePerConst(int per) => DepositPlaces.PlaceOrePerConst(per);

    /// <summary>Like PlaceOrePerConst, but for veins of crystal.</summary>
    public void PlaceRocksPerConst(int per) => DepositPlaces.PlaceRocksPerConst(per);

    PilePlaces PilePlaces => field ??= new(this);
    public void PlaceIronPiles() => PilePlaces.PlaceIronPiles();
    public void PlaceRenewPiles() => PilePlaces.PlaceRenewPiles();

    /// <summary>Finds a place behind cave k for a heap that grows again; NaN if there is none.</summary>
    public float RenewPileSpot(int side, int k, Func<float, bool> ok) => PilePlaces.RenewPileSpot(side, k, ok);
    public bool HasRenewPile(int side, int k) => PilePlaces.HasRenewPile(side, k);

    /// <summary>Lets the wind bring a heap, with "unseen" only where nobody looks. Returns false if there is no room.</summary>
    public bool PlaceWindPile(bool unseen) => PilePlaces.PlaceWindPile(unseen);
    void OnWindPileDug(float x) => PilePlaces.OnWindPileDug(x);

    public AcidPlant MakeAcidPlant(float x, int variant)
    {
        var plant = Under<AcidPlant>(Stage);
        plant.Init(x, variant);
        ReserveKey(plant);
        return plant;
    }
}

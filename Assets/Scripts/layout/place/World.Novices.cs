namespace Tarnwel;

// What a new player finds first: crystal beside the headquarters, iron beside the factory. Both buildings make room.
public sealed partial class World
{
    /// <summary>Usual world x of the factory and of the charge station.</summary>
    public const float FACTORY_HOME = -630, STATION_HOME = 630;

    /// <summary>Pixels by which a building makes way for crystal, and for ore.</summary>
    const float ROCK_ROOM = 50, ORE_ROOM = 42;

    /// <summary>World x of the factory and of the charge station in this party.</summary>
    public static float FACTORY_X = FACTORY_HOME, STATION_X = STATION_HOME;

    /// <summary>
    /// Side of the headquarters on which the crystal lies, and side of the factory on which the iron lies: −1 or 1.
    /// </summary>
    int noviceRockSide, noviceOreSide;

    static float NoviceMargin => Math.Max(GameConfig.I.layout.readSide, 6);

    public void PlanNoviceRow(SaveData resume)
    {
        (FACTORY_X, STATION_X) = (FACTORY_HOME, STATION_HOME);
        if (resume != null)
        {
            var saved = resume.world.places;
            if (!float.IsNaN(saved.factoryX)) FACTORY_X = saved.factoryX;
            if (!float.IsNaN(saved.stationX)) STATION_X = saved.stationX;
            return;
        }
        (noviceRockSide, noviceOreSide) = (SharedRandom.Side, SharedRandom.Side);
        if (Tutorial) noviceOreSide = 1;
        if (noviceRockSide < 0) FACTORY_X -= NoviceMargin + ROCK_ROOM;
        else STATION_X += NoviceMargin + ROCK_ROOM;
        if (noviceOreSide > 0) FACTORY_X -= NoviceMargin + ORE_ROOM;
    }

    /// <summary>Places the first ore and the first crystal of a new player.</summary>
    public void PlaceNovices()
    {
        var rock = MakeRock(Maths.Round(Hq.X + noviceRockSide * (Hq.HALF_W + NoviceMargin + Rock.HALF)));
        rock.MakeStarter(buried: Tutorial);
        ReserveKey(rock);

        float x = Maths.Round(noviceOreSide < 0
            ? ConveyorLeft - NoviceMargin - OreNode.HALF
            : AnnexEnd(FACTORY_RIGHT) + NoviceMargin + OreNode.HALF);
        FactoryOre = MakeOreNode(x, OreVariant(x));
        ReserveKey(FactoryOre);
        Log.Info($"Разметчик: жила новичка@{Whole(rock.X)} — {SideWord(rock.X < Hq.X ? -1 : 1)} от базы, " +
            $"залежь новичка@{Whole(x)} — {SideWord(x < FACTORY_X ? -1 : 1)} от робозавода");
    }
}

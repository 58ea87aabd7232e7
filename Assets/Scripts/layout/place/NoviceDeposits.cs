using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// The deposits that every biome has at first: crystal beside the headquarters, iron beside the factory. The factory and the charge
/// station make room.
/// </summary>
sealed class NoviceDeposits(World w)
{
    /// <summary>
    /// Pixels by which the factory or the charge station makes way for crystal, and the factory for ore; the margin comes on top.
    /// </summary>
    const float ROCK_ROOM = 50, ORE_ROOM = 42;

    /// <summary>
    /// Side of the headquarters on which the crystal lies, and side of the factory on which the iron lies: −1 or 1. 0 in a biome
    /// from a save, which has them already.
    /// </summary>
    int noviceRockSide, noviceOreSide;

    /// <summary>Pixels of free ground beside a deposit.</summary>
    static float Margin => Math.Max(GameConfig.I.layout.readSide, 6);

    /// <summary>Sets where factory and charge station stand, so that a new base's first deposits have room.</summary>
    /// <param name="resume">The saved biome, which has its places already; null for a new one.</param>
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
        if (noviceRockSide < 0) FACTORY_X -= Margin + ROCK_ROOM;
        else STATION_X += Margin + ROCK_ROOM;
        if (noviceOreSide > 0) FACTORY_X -= Margin + ORE_ROOM;
    }

    /// <summary>Places the first ore and the first crystal of a new base.</summary>
    public void PlaceNovices()
    {
        var rock = w.MakeRock(Maths.Round(w.Hq.X + noviceRockSide * (Hq.HALF_W + Margin + Rock.HALF)));
        rock.MakeStarter(buried: Tutorial);
        w.ReserveKey(rock);

        float x = Maths.Round(noviceOreSide < 0
            ? ConveyorLeft - Margin - OreNode.HALF
            : w.AnnexEnd(withoutAnnex: FACTORY_RIGHT) + Margin + OreNode.HALF);
        w.FactoryOre = w.MakeOreNode(x, w.OreVariant(x));
        w.ReserveKey(w.FactoryOre);
        Log.Info($"Разметчик: жила новичка@{Whole(rock.X)} — {SideWord(rock.X < w.Hq.X ? -1 : 1)} от базы, " +
            $"залежь новичка@{Whole(x)} — {SideWord(x < FACTORY_X ? -1 : 1)} от робозавода");
    }
}

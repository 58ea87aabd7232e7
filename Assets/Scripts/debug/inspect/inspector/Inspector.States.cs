/*
 * Turns the current condition of a world object into a short Russian phrase for the card that
 * ThingCard builds. State asks OwnState, which chooses by the object's type and passes the longer
 * cases to a helper, then adds facade cracks if RuinOf finds a decay that isn't whole. ThingCard
 * adds no row when the result is empty. The methods only read the objects, so the phrase is as
 * fresh as the call.
 */
namespace Tarnwel;

// Describes the state of a thing in a few words.
public static partial class Inspector
{
    /// <summary>Returns the words for a thing's state, with the cracks of a damaged building; "" if there is nothing to tell.</summary>
    static string State(Component c, World w)
    {
        string state = OwnState(c, w);
        // Null covers both a component that is no Entity and a building without an entry in
        // w.Decays.
        if (RuinOf(c as Entity, w) is null or { Whole: true }) return state;
        return state == "" ? "трещины фасада" : TextPool.Of($"{state}, трещины фасада");
    }

    /// <summary>
    /// Arms are tried from the top, so the TreeCore arm for stages before Planting must stay above
    /// the general one. Amounts are rounded up: 12.3 g owed reads as 13.
    /// </summary>
    static string OwnState(Component c, World w) => c switch
    {
        TitanField titan => TitanState(titan),
        Wall wall => WallState(wall),
        OreNode ore => ore.State == OreNode.Phase.Raw ? "" : "выкопана",
        Rock rock => rock.Diggable ? "" : "выработана",
        IronPile pile => pile.Diggable ? "" : "раскопана",
        TurretLab lab => LabState(lab, w),
        TurretOrb orb => orb.NeedsDig ? "засыпан, ждёт раскопки" : orb.NeedsFix ? "погашен, ждёт сварки" : "",
        Turret turret => turret.NeedsDig ? "раскопка оплачена" : "",
        TreeCore { At: < TreeCore.Stage.Planting } => "не посажено",
        TreeCore tree => TextPool.Of($"ступень {tree.Level}, {TreeStage(tree.At)}"),
        TreeDome { Tree: { } tree } => DomeState(tree),
        Plinth plinth => PlinthState(plinth),
        Reactor bank => BankState(bank),
        Crawler wreck => wreck.Owed > A_LITTLE
            ? TextPool.Of($"спасение: ещё {Maths.CeilInt(wreck.Owed)} г, осталось {Maths.CeilInt(wreck.InspectLeft)} с")
            : TextPool.Of($"осталось {Maths.CeilInt(wreck.InspectLeft)} с"),
        TitanWreckPart part => PartState(part),
        _ => "",
    };

    /// <summary>
    /// Hit points within A_LITTLE of the maximum count as full. Rounding up keeps a living titan
    /// with 0.3 left from reading as 0.
    /// </summary>
    static string TitanState(TitanField titan) =>
        !titan.BodyAlive ? "разбит"
        : titan.Hp >= titan.MaxHp - A_LITTLE ? "цел"
        : TextPool.Of($"побит, прочность {Maths.CeilInt(titan.Hp)} из {Maths.CeilInt(titan.MaxHp)}");

    /// <summary>
    /// Pending comes first, so a wall under construction shows the level it is to reach, not the
    /// one it has. Ruined matters only at level 0.
    /// </summary>
    static string WallState(Wall wall) =>
        wall.Pending ? TextPool.Of($"строится, уровень {wall.Goal}")
        : wall.Level != 0 ? TextPool.Of($"уровень {wall.Level}{(wall.Damaged ? ", побита" : "")}")
        : wall.Ruined ? "обломки"
        : "пустой слот";

    static string LabState(TurretLab lab, World w)
    {
        if (lab.NeedsClear) return "раскопка оплачена";
        if (lab.State != TurretLab.Phase.Clear) return lab.Owed > A_LITTLE ? "завалена, раскопка не оплачена" : "завалена";
        // Must precede the last return, which reads lab.Part.
        if (lab.Part == null) return "разобрана, деталь увезена";
        // The drone has the part in its claws.
        if (w.Drone.Alive() is { } drone && Source(drone.InspectLoad, w) == lab) return "разобрана";
        return lab.Part.HaulReady ? "разобрана, деталь ждёт дрона" : "разобрана, деталь ждёт, пока турель её попросит";
    }

    static string DomeState(TreeCore tree)
    {
        // A missing dome hides the level; cracks are added to either wording.
        string state = tree.NeedsDome ? "строится" : TextPool.Of($"ступень {tree.DomeLevel}");
        return tree.DomeCracked ? TextPool.Of($"{state}, трещины") : state;
    }

    static string PlinthState(Plinth plinth)
    {
        // NeedsFix is false until the repair has been paid for, but the plinth is broken all the same.
        string state = plinth.Ready ? "цел" : plinth.NeedsFix ? "проломлен, ждёт починки" : "проломлен, починка не оплачена";
        // The shards are known to the tree, so a plinth without a living tree never mentions them.
        return plinth.Tree.Alive() is { NeedsSweep: true } ? TextPool.Of($"{state}, осколки колбы") : state;
    }

    static string BankState(Reactor bank)
    {
        string state = TextPool.Of($"вход {bank.InGrams:0}/{Reactor.InCap:0}, выход {bank.OutGrams:0}/{Reactor.OutCap:0}");
        return bank.Reacting ? TextPool.Of($"{state}, идёт реакция") : state;
    }

    /// <summary>
    /// Movement is tested before the lock, so a falling part says so even while the shaft is
    /// locked. For a part at rest the result is empty, and IdleRow tells about payment.
    /// </summary>
    static string PartState(TitanWreckPart part) =>
        part.Falling ? "падает в шахту"
        : part.Flying ? "летит"
        : !TitanWreckPart.Unlocked ? "шахта заперта"
        : part.Hauler.Lives() ? "на тросе, тащат в шахту"
        : "";

    /// <summary>
    /// A later stage added to the enum without an arm here would read as the ruined pedestal.
    /// </summary>
    static string TreeStage(TreeCore.Stage at) => at switch
    {
        TreeCore.Stage.Planting    => "сажают",
        TreeCore.Stage.NeedDome    => "ждёт колбу",
        TreeCore.Stage.Building    => "строится колба",
        TreeCore.Stage.NeedWater   => "ждёт полива",
        TreeCore.Stage.Watering    => "поливают",
        TreeCore.Stage.NeedHarvest => "ждёт сборщика",
        TreeCore.Stage.Harvesting  => "собирают кислород",
        TreeCore.Stage.Growing     => "растёт",
        TreeCore.Stage.Opening     => "колбу снимают",
        TreeCore.Stage.Open        => "на воле",
        TreeCore.Stage.Uprooting   => "его тянут из ямы",
        // Never shown: OwnState has other words for the stages before planting.
        _                          => "постамент в развалинах",
    };
}

namespace Tarnwel;

// The card of anything but a robot or a drone: its state, who works on it, or why nobody does.
public static partial class Inspector
{
    /// <summary>Grams or hit points below which an amount counts as nothing.</summary>
    const float A_LITTLE = 0.01f;

    /// <summary>Robots that work on the thing.</summary>
    [Lasting(Because.SCRATCH)] static readonly List<Robot> workers = [];

    /// <summary>Number of robots that could work on the thing together.</summary>
    [Lasting(Because.SCRATCH)] static int places;

    static void ThingCard(Component thing, World w)
    {
        if (thing is TitanShaft shaft)
        {
            ShaftCard(shaft);
            return;
        }
        Head(Name(thing), IconOf(thing));
        HealthRow(thing);
        DugRow(thing);
        if (State(thing, w) is { Length: > 0 } state) Row(state, icon: I_INFO);
        DroneRow(thing, w);

        workers.Clear();
        places = 0;
        CountCrew(thing);
        TreeRows(thing);
        if (RuinOf(thing as Entity, w) is { Whole: false } ruin) Count(ruin.Mender);
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.InspectTarget() == thing) Join(robot);
        if (workers.Count > 0) CrewRows(thing);
        else IdleRow(thing);
    }

    /// <summary>Adds a row that tells how far a thing has been dug out.</summary>
    static void DugRow(Component c)
    {
        float? dug = c switch
        {
            TurretOrb orb => orb.DugK,
            Turret turret => turret.DugK,
            Deposit deposit => deposit.DugK,
            IronPile pile => pile.DugK,
            _ => null,
        };
        if (dug is { } k) Row(TextPool.Of($"раскопано {Maths.FloorInt(k * 100 + 0.001f)}%"), icon: I_PICK);
    }

    /// <summary>Adds a row about what the drone has to do with a thing.</summary>
    static void DroneRow(Component thing, World w)
    {
        if (w.Drone.Alive() is not { } drone || drone == thing || !Concerns(drone, thing, w)) return;
        string text = drone.InspectAtWork || drone.InspectGather
            ? TextPool.Of($"{Name(drone)} — {drone.InspectDoing}")
            : TextPool.Of($"{Name(drone)} — {drone.InspectDoing}, {Away(drone.X, At(thing))} пикс");
        Row(text, drone, icon: IconOf(drone));
    }

    /// <summary>
    /// Whether the drone fetches or carries a thing or its part, brings something there, or waits at the tree while the
    /// robots gather there.
    /// </summary>
    static bool Concerns(Drone drone, Component thing, World w)
    {
        if (string.IsNullOrEmpty(drone.InspectDoing)) return false;
        Component load = drone.InspectLoad, drop = drone.InspectDrop.Alive();
        return load == thing || load != null && Source(load, w) == thing || drop == thing
            || load is TurretPart part && part.Owner == thing
            || drop is Conveyor && thing == w.Factory
            || drone.InspectGather && thing is TreeCore;
    }

    static void CountCrew(Component c)
    {
        switch (c)
        {
            case Wall wall:
                if (wall.Pending) Count(wall.Builders);
                if (wall.Damaged) Count(wall.Repairer);
                break;
            case Deposit deposit: Count(deposit.Diggers); break;
            case IronPile pile: Count(pile.Diggers); break;
            case TitanWreckPart part when Paid(part) == true: Count(part.Crew); break;
            case TurretLab lab: Count(lab.Fixer); break;
            case Turret turret: Count(turret.Fixer); break;
            case TurretOrb orb:
                if (orb.NeedsFix) Count(orb.Fixer);
                if (orb.NeedsDig) Count(orb.Digger);
                break;
            case TreeDome { Tree: { NeedsDome: true } tree }: Count(tree.DomeCrew()); break;
            case Plinth { NeedsFix: true } plinth: Count(plinth.FixCrew); break;
        }
    }

    static void Count(Crew crew)
    {
        places += crew.Length;
        for (int i = 0; i < crew.Length; i++) Join(crew[i]);
    }

    static void Count(Robot worker)
    {
        places++;
        Join(worker);
    }

    static void Join(Robot robot)
    {
        if (robot.Lives() && !workers.Contains(robot)) workers.Add(robot);
    }

    /// <summary>Adds rows with which plinth, tree and dome lead to each other.</summary>
    static void TreeRows(Component thing)
    {
        var tree = thing switch { TreeCore core => core, TreeDome dome => dome.Tree, Plinth plinth => plinth.Tree, _ => null };
        if (!tree.Lives()) return;
        if (thing is not Plinth && tree.Plinth.Lives()) LinkRow(tree.Plinth);
        if (thing is not TreeCore) LinkRow(tree);
        if (thing is not TreeDome && tree.Dome.Lives() && tree.InspectHasDome) LinkRow(tree.Dome);
    }

    static void CrewRows(Component c)
    {
        Row(places < 1 ? "назначены" : TextPool.Of($"назначены {workers.Count} из {places}"), icon: I_USERS);
        foreach (var robot in workers)
        {
            string text = robot.InspectFlees || robot.InspectAtWork
                ? TextPool.Of($"{Name(robot)} — {(robot.InspectFlees ? "испуган" : "работает")}")
                : TextPool.Of($"{Name(robot)} — идёт, {Away(robot.X, At(c))} пикс");
            Row(text, robot, icon: IconOf(robot));
        }
    }

    /// <summary>Adds a row that tells why nobody comes.</summary>
    static void IdleRow(Component c)
    {
        switch (Paid(c))
        {
            case false when c is TitanWreckPart part:
                Row(part.Paid > A_LITTLE ? TextPool.Of($"не оплачено, ещё {part.Owed:0.#} г") : "не оплачено", icon: I_ALERT);
                break;
            case false: Row("раскопка не оплачена", icon: I_ALERT); break;
            case true: Row("ожидает назначения", icon: I_FREE); break;
            default:
                Row(places < 1 ? "никто не назначен" : TextPool.Of($"никто не назначен, мест {places}"), icon: I_FREE);
                break;
        }
    }

    /// <summary>Whether the work on a thing is paid; null if it needs no payment now.</summary>
    static bool? Paid(Component c) => c switch
    {
        Deposit deposit => deposit.Diggable ? deposit.Ordered : null,
        IronPile pile => pile.Diggable ? pile.Ordered : null,
        TitanWreckPart part => part.Falling || part.Flying || !TitanWreckPart.Unlocked ? null : part.Ordered,
        _ => null,
    };

    /// <summary>Returns how ruined a building is, also when it is whole again; null if it can't be a ruin.</summary>
    static Decay RuinOf(Entity building, World w)
    {
        if (building == null) return null;
        foreach (var ruin in w.Decays)
            if (ruin.Building == building) return ruin;
        return null;
    }
}

namespace Tarnwel;

// Cards of robots, of the drone and of the titan's shaft. A click on a row that names another thing leads to it.
public static partial class Inspector
{
    /// <summary>Adds a heading. When the card is copied, an empty line is put above it.</summary>
    static void Head(string text, string icon)
    {
        if (dump.Count > 0) dump.Add("");
        dump.Add(text);
        Row(text, head: true, icon: icon);
    }

    static void LinkRow(Component thing) => Row(Name(thing), thing, icon: IconOf(thing));

    /// <summary>Distance in whole pixels.</summary>
    static int Away(float from, float to) => Maths.RoundInt(Math.Abs(from - to));

    static void HealthRow(Component c)
    {
        if (HpView.Life(c, out float hp, out float max, out _))
            Row(TextPool.Of($"здоровье {Math.Max(hp, 0):0.#} / {max:0.#}"), icon: I_HEART);
    }

    static void RobotCard(Robot robot, World w)
    {
        Head(Name(robot), IconOf(robot));
        HealthRow(robot);
        if (robot.Sheltered)
        {
            Row("стоит в фабрике", icon: I_FACTORY);
            if (FactoryOf(robot, w) is { } factory) LinkRow(factory);
        }
        else if (robot.Grabbed) Row("в лапах твари", icon: I_HAND);
        else if (Foe(robot) is { } foe)
        {
            Row("стреляет", icon: I_SWORDS);
            FarRow(robot, foe, foe.X);
        }
        else if (robot.InspectShelter(out var place) is { Length: > 0 } shelter)
        {
            Row(shelter, icon: I_ALERT);
            if (place.Lives()) FarRow(robot, place, place.Object.Position.X);
        }
        else JobRows(robot);
    }

    /// <summary>Adds a row that names another thing and says how far the robot is from x.</summary>
    static void FarRow(Robot r, Component thing, float x) =>
        Row(TextPool.Of($"{Name(thing)}, {Away(r.X, x)} пикс"), thing, icon: IconOf(thing));

    static void JobRows(Robot robot)
    {
        var target = robot.InspectTarget().Alive();
        string doing = robot.InspectDoing;
        if (target == null || string.IsNullOrEmpty(doing))
        {
            Row("свободен", icon: I_FREE);
            return;
        }
        Row(TextPool.Of($"занят: {doing}"), icon: I_WORK);
        LinkRow(target);
        if (robot.InspectFlees) Row("испуган, отходит от твари", icon: I_ALERT);
        else if (robot.InspectAtWork) Row("работает", icon: I_WORK);
        else Row(TextPool.Of($"идёт, {Away(robot.X, At(target))} пикс"), icon: I_STEPS);
    }

    /// <summary>Returns the creature at which a gunner shoots; null if there is none.</summary>
    static Enemy Foe(Robot r) =>
        r.Job == Robot.Role.Gunner && r.InspectFoe.Alive() is { Enabled: true, Object.ActiveInTree: true, Hp: > 0 } foe
            ? foe
            : null;

    /// <summary>Returns the workshop in which a sheltered robot is: the nearest of those for the rocket. Null if there is none.</summary>
    static Entity FactoryOf(Robot r, World w)
    {
        Entity nearest = null;
        foreach (var shop in (ReadOnlySpan<Entity>)[w.RocketHive, w.RocketCarousel, w.RocketSmelter])
            if (shop.Lives() && (nearest == null || Math.Abs(shop.X - r.X) < Math.Abs(nearest.X - r.X))) nearest = shop;
        return nearest;
    }

    static void DroneCard(Drone d, World w)
    {
        Head(Name(d), IconOf(d));
        string doing = d.InspectDoing;
        if (string.IsNullOrEmpty(doing))
        {
            Row("свободен, на пятаке", icon: I_FREE);
            return;
        }
        Row(TextPool.Of($"занят: {doing}"), icon: I_WORK);
        if (Source(d.InspectLoad, w) is { } from) Row(TextPool.Of($"откуда: {Name(from)}"), from, icon: IconOf(from));
        if (d.InspectDrop.Alive() is { } to) Row(TextPool.Of($"куда: {Name(to)}"), to, icon: IconOf(to));
        if (d.InspectGather && w.Tree.Lives()) LinkRow(w.Tree);
        if (d.InspectAtWork) Row("работает клешнями", icon: I_WORK);
        else if (!d.InspectGather) Row(TextPool.Of($"летит, {Away(d.X, d.InspectAimX)} пикс"), icon: I_STEPS);
    }

    /// <summary>Returns where a load comes from. The part for a turret's printer comes from a laboratory.</summary>
    static Component Source(Component load, World w)
    {
        if (load.Alive() is not TurretPart part) return load.Alive();
        foreach (var lab in w.Labs)
            if (lab.Lives() && lab.Part == part) return lab;
        return part;
    }

    static void ShaftCard(TitanShaft shaft)
    {
        Head(Name(shaft), IconOf(shaft));
        Row(shaft.State switch
        {
            TitanShaft.Stage.Locked => "заперта, ждёт кода",
            TitanShaft.Stage.Collect => shaft.Accepts ? "раскрыта, принимает обломки" : "раскрывается",
            TitanShaft.Stage.Repair => TextPool.Of($"ремонт Титана, {Percent(shaft.RepairT / TitanShaft.RepairTime)}%"),
            TitanShaft.Stage.Ready => "Титан готов, ждёт героя",
            TitanShaft.Stage.Rising => "Титан выезжает",
            _ => "Титан выехал",
        }, icon: I_INFO);
        int inside = Math.Min(shaft.PartsIn, TitanShaft.PARTS);
        Row(TextPool.Of($"обломков внутри {inside} из {TitanShaft.PARTS}"), icon: I_BOXES);
        if (shaft.State > TitanShaft.Stage.Collect) return;
        Row(TextPool.Of($"дотащить ещё {TitanShaft.PARTS - inside}"), icon: I_STEPS);
        foreach (var part in TitanWreckPart.All)
            if (part.Lives() && !part.Falling)
                Row(TextPool.Of($"{Name(part)} — {WreckWord(part)}, {Away(part.X, shaft.X)} пикс"), part, icon: IconOf(part));
    }

    static int Percent(float share) => Maths.RoundInt(Maths.Clamp01(share) * 100);

    static string WreckWord(TitanWreckPart part) =>
        part.Flying ? "летит"
        : !TitanWreckPart.Unlocked ? "шахта заперта"
        : !part.Ordered ? "не оплачено"
        : part.Hauler.Lives() ? "тащат"
        : part.Crew[0].Lives() ? "назначен"
        : "ожидает назначения";
}

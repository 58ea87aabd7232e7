namespace Tarnwel;

// What can be done to a thing, and what it is called.
public static partial class SandboxKit
{
    /// <summary>A button for the picked thing, and what it does.</summary>
    /// <param name="Icon">Draws the button's icon into an object, in a colour.</param>
    public sealed record Order(string Title, Action<UiObject, Color> Icon, Action Do);

    [Lasting(Because.CACHE)] static readonly Dictionary<Type, string> otherNames = [];

    public static List<Order> Orders(Entity picked)
    {
        if (!picked.Lives()) return [];
        Order own = picked switch
        {
            Enemy foe       => new("Убить", CheatIcons.WipeFoes, foe.Slay),
            Robot robot     => new("Сломать", CheatIcons.WipeCrew, () => robot.Damage(float.PositiveInfinity)),
            Wall wall       => new("Побить стену", CheatIcons.Hammer, () => wall.Damage(1)),
            Deposit deposit => new("Раскопать", CheatIcons.Drill, () => Dig(deposit)),
            Plinth plinth   => new("Вырастить дерево", CheatIcons.Sprout, () => plinth.Tree.Alive()?.Boost()),
            Turret turret   => new("Оплатить", CheatIcons.Fill, turret.DebugPayTier),
            TurretLab lab   => new("Разобрать завал", CheatIcons.Torch, lab.DebugClear),
            TurretOrb orb   => new("Заказать откопку", CheatIcons.Fill, orb.DebugOrder),
            _               => null,
        };
        var away = new Order("Убрать", CheatIcons.Trash, () => Drop(picked));
        return own == null ? [away] : [own, away];
    }

    static void Dig(Deposit deposit)
    {
        const int SECONDS = 200;
        for (int i = 0; i < SECONDS && deposit.Diggable; i++) deposit.Dig(dt: 1);
    }

    /// <summary>
    /// Takes a thing off the stage, with what sits or lies in it. But a plinth that has a tree loses only the tree, the first
    /// player's hero is sent home, the second player leaves the game, and a pilot on foot goes back into his walker.
    /// </summary>
    static void Drop(Entity thing)
    {
        switch (thing)
        {
            case Protagonist hero when hero == W.hero:
                W.SendHeroHome();
                return;
            case Protagonist:
                W.LeaveSecond();
                return;
            case Astronaut pilot:
                W.SeatPilot(pilot.SeatIndex);
                return;
            case Plinth { Tree: var tree } when tree.Lives():
                tree.Object.Discard();
                if (tree == W.Sandbox.Tree) W.Sandbox.Tree = Another(tree);
                return;
            case Conveyor belt:
                foreach (var user in W.Stage.GetAll<Drone>())
                    if (user.Belt == belt) Drop(user);
                break;
            case Hq hq when hq == W.Hq: W.Hq = Another(hq); break;
            case Factory factory when factory == W.Factory: W.Factory = Another(factory); break;
            case ChargeStation station when station == W.Station: W.Station = Another(station); break;
            case Drone drone when drone == W.Drone: W.Drone = Another(drone); break;
            case Robot robot:   W.Robots.Remove(robot); break;
            case Enemy foe:     W.Enemies.Remove(foe); break;
            case Wall wall:     W.Walls.Remove(wall); break;
            case Annex annex:   W.Annexes.Remove(annex); break;
            case Wreck wreck:   W.Wrecks.Remove(wreck); break;
            case Rock rock:     W.Rocks.Remove(rock); break;
            case Turret turret:
                if (turret.Orb is { } seated) Drop(seated);
                W.Turrets.Remove(turret);
                foreach (var lab in W.Labs)
                    if (lab.Owner == turret && W.NearTurret(lab.X) is { } other) lab.Serve(other);
                break;
            case TurretOrb orb: W.Orbs.Remove(orb); break;
            case TurretLab lab:
                lab.DropPart();
                W.Labs.Remove(lab);
                break;
            case OreNode ore:   W.OreNodes.Remove(ore); break;
        }
        thing.Object.Discard();
    }

    /// <summary>Returns another thing of the same kind on the stage, or the given one if there is no other.</summary>
    static T Another<T>(T gone) where T : Component =>
        Array.Find(W.Stage.GetAll<T>(), thing => thing.Lives() && thing != gone) ?? gone;

    /// <summary>Whether a thing stands there by itself. A pilot who sits in his walker doesn't.</summary>
    public static bool StandsAlone(Entity thing) => thing is not Astronaut { IsActive: false };

    public static string NameOf(Component thing) => thing switch
    {
        Robot robot   => JobName(robot.Job),
        Enemy         => "тварь",
        Wall          => "стена",
        Annex         => "пристройка",
        OreNode       => "залежь железа",
        Rock          => "жила кристалла",
        Turret        => "турель",
        TurretLab     => "лаборатория",
        TurretOrb     => "шар",
        TurretPart    => "деталь принтера",
        Drone         => "дрон",
        OreShard      => "кусок железа",
        Cave          => "пещера",
        Factory       => "робозавод",
        Hq            => "главная база",
        ChargeStation => "станция",
        Conveyor      => "лента",
        Wreck         => "обломок",
        Plinth        => "постамент",
        Protagonist   => "герой",
        Astronaut     => "пилот",
        _             => OtherName(thing.GetType()),
    };

    static string OtherName(Type kind) =>
        otherNames.TryGetValue(kind, out string known) ? known : otherNames[kind] = kind.Name.ToLowerInvariant();

    /// <summary>The text over a thing: its name, and for a robot also whether it is at work.</summary>
    public static string LabelOf(Entity thing) =>
        thing is Robot { working: true } ? TextPool.Of($"{NameOf(thing)} · работает") : NameOf(thing);
}

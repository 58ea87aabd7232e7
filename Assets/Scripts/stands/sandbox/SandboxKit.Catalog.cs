/*
 * Builds the groups of things that the sandbox offers, each item pairing a title and an icon with
 * a function that puts the thing at a given x. The group methods run once, when the list of groups
 * is first asked for, and the result is kept. The functions inside the items run only when a thing
 * is put down, so they use the world of that moment. Titles also form the keys under which a slot
 * finds its items again.
 */
namespace Tarnwel;

// The catalogue. Each thing is shown by its picture, or by an icon if it has none. A number after the function that puts it there
// is its offset from the middle of the view, in pixels. A thing has a Kind, its class, if a party's record doesn't hold it: the
// slot of the test ground then brings it back.
public static partial class SandboxKit
{
    static Group Deposits() => new("Залежи", CheatIcons.Shard,
    [
        new("Залежь железа",   Art("ore_node_raw", CheatIcons.Shard), static x => W.MakeOreNode(x, variant: 0)),
        new("Куча кристаллов", Art("rock_raw", CheatIcons.Crystal),   static x => W.MakeRock(x)),
    ]);

    /// <summary>
    /// Renaming this group, or an item with a Kind, orphans slots saved earlier: their keys are no
    /// longer found, and those things are skipped without a message. Kind is compared with a
    /// thing's exact type, so a subclass would not match.
    /// </summary>
    static Group Buildings() => new("Постройки", CheatIcons.Hammer,
    [
        new("Стена",               Art("wall", CheatIcons.ToWall),    PutWall, 120),
        new("Пристройка",          Art("annex", CheatIcons.Bolt),     PutAnnex),
        new("Станция зарядки",     Art("base", CheatIcons.Charge),    PutStation, -150) { Kind = typeof(ChargeStation) },
        new("Робозавод",           Art("factory", CheatIcons.Rover),  PutFactory, 180)  { Kind = typeof(Factory) },
        new("Главная база",        Art("base", CheatIcons.Gate),      PutHq, -180)      { Kind = typeof(Hq) },
        new("Пещера",              Art("cave", CheatIcons.Bug),       PutCave, 260)     { Kind = typeof(Cave) },
        new("Дерево на постаменте", Art("tree_2", CheatIcons.Sprout), PutTree)          { Kind = typeof(TreeCore) },
        new("Обломок машины",      CheatIcons.WipeCrew, static x => W.LayWreck(x, Robot.Role.Miner)),
    ]);

    /// <summary>
    /// An orb or a laboratory needs a turret, so putting one on a stage without any makes a turret
    /// 200 pixels to its right. With the view at 0, the orb lands at −100 and its turret at 100.
    /// </summary>
    static Group Turrets() => new("Турель", CheatIcons.Tower,
    [
        new("Турель",       Art("turret_fold", CheatIcons.Tower),  static x => MakeTurret(x), 100),
        new("Лаборатория",  Art("turret_lab", CheatIcons.Flask),   PutLab, -260),
        new("Шар турели",   Art("turret_orb", CheatIcons.Crystal), static x => W.MakeOrb(x, Nearest(x)), -100),
        new("Дрон",         Art("drone_fly", CheatIcons.Rover),    PutDrone, -360) { Kind = typeof(Drone) },
        new("Кусок железа", Art("ore_chunk", CheatIcons.Shard),
            static x => W.New<OreShard>(shard => shard.Init(new(x, SHARD_Y), Vector2.Zero)), -180),
    ]);

    static Group Robots() => new("Машины", CheatIcons.Worker,
    [
        .. Enum.GetValues<Robot.Role>().Select(static role =>
            new Item(JobName(role), JobIcon(role), x => W.SpawnFor(role, side: 1, x))),
    ]);

    /// <summary>
    /// Kinds without a Make are left out, since Foe calls it at every click.
    /// </summary>
    static Group Creatures() => new("Твари", CheatIcons.Bug,
    [
        .. AlienParts.Kinds.Where(static kind => kind.Make != null).Select(static kind => Foe(kind, kind.Head)),
        .. BeastParts.Kinds.Where(static kind => kind.Make != null).Select(static kind =>
            Foe(kind, kind.Sheet(kind.Gears.FirstOrDefault(), kind.Walk))),
    ]);

    /// <summary>
    /// Hatch chooses a place of its own, which x then overwrites.
    /// </summary>
    static Item Foe(RaidKind kind, string sheet) =>
        new(kind.Title, Art(sheet, CheatIcons.Bug), x => W.Hatch(kind.Make(), side: 1).X = x);

    /// <summary>
    /// The sheet is looked up while the list is built, so the choice between picture and spare icon
    /// stays until the list is built anew.
    /// </summary>
    static Action<UiObject, Color> Art(string sheet, Action<UiObject, Color> spare) =>
        sheet != null && Tex.Maybe(sheet) is { Length: > 0 } ? CheatIcons.Frame(sheet, 0) : spare;

    public static string JobName(Robot.Role role) => role switch
    {
        Robot.Role.Builder   => "Строитель",
        Robot.Role.Gunner    => "Стрелок",
        Robot.Role.Miner     => "Шахтёр",
        Robot.Role.Repairman => "Ремонтник",
        Robot.Role.Planter   => "Сеятель",
        Robot.Role.Waterer   => "Поливальщик",
        Robot.Role.Harvester => "Сборщик",
        _                    => "Горожанин",
    };

    /// <summary>
    /// The icons with a case ignore the colour they are given and use a fixed one; only the default
    /// takes the caller's.
    /// </summary>
    public static Action<UiObject, Color> JobIcon(Robot.Role role) => role switch
    {
        Robot.Role.Builder   => static (at, _) => CheatIcons.Hammer(at, CheatIcons.WORKER),
        Robot.Role.Gunner    => static (at, _) => CheatIcons.Target(at, CheatIcons.WORKER),
        Robot.Role.Miner     => static (at, _) => CheatIcons.Drill(at, CheatIcons.WORKER),
        Robot.Role.Repairman => static (at, _) => CheatIcons.Torch(at, CheatIcons.WORKER),
        Robot.Role.Planter   => static (at, _) => CheatIcons.Spade(at, CheatIcons.GARDEN),
        Robot.Role.Waterer   => static (at, _) => CheatIcons.Can(at, CheatIcons.GARDEN),
        Robot.Role.Harvester => static (at, _) => CheatIcons.Tentacles(at, CheatIcons.GARDEN),
        _                    => CheatIcons.Worker,
    };
}

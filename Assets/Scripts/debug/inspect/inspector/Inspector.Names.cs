/*
 * Turns a thing into the Russian text and the icon code under which cards, lists and the mark over
 * the world show it. Name and IconOf each take one half of the pair that NameAndIcon picks by the
 * thing's type. A robot is passed on to a second switch by its trade, while walls and pieces of
 * the titan's wreck get a text put together from their own fields. No result is kept here, so a
 * caller that wants a current name has to ask again.
 */
namespace Tarnwel;

// Names and icons of things.
public static partial class Inspector
{
    static string Name(Component c) => NameAndIcon(c).name;
    /// <summary>
    /// Runs the whole switch too, so for a wall or a titan's piece the text is put together even
    /// though only the icon is used.
    /// </summary>
    static string IconOf(Component c) => NameAndIcon(c).icon;

    /// <summary>
    /// The first matching arm wins, so a derived type has to stand above its base type. A thing
    /// that is gone becomes null through Alive and gets a dash for both halves. A type without an
    /// arm shows its class name and a box, so a new kind of thing still gets a readable row.
    /// </summary>
    static (string name, string icon) NameAndIcon(Component c) => c.Alive() switch
    {
        null             => ("—", "—"),
        Robot robot      => NameAndIcon(robot.Job),
        Wall wall        => (WallName(wall), I_WALL),
        OreNode          => ("Залежь железа", I_MOUNTAIN),
        Rock             => ("Энергетическая руда", I_GEM),
        IronPile         => ("Куча железа", I_BOXES),
        TurretLab        => ("Лаборатория турели", I_LAB),
        TurretPart       => ("Деталь принтера", I_COG),
        TurretOrb        => ("Шар турели", I_ORBIT),
        Turret           => ("Турель", I_TARGET),
        TreeCore         => ("Дерево", I_TREE),
        TreeDome         => ("Колба", I_DOME),
        Plinth           => ("Постамент", I_PODIUM),
        Reactor          => ("Пауэрбанк", I_BANK),
        Crawler          => ("Обломок военного", I_COG),
        Drone            => ("Дрон", I_DRONE),
        Satellite        => ("Спутник", I_SAT),
        Annex            => ("Пристройка", I_ANNEX),
        Cocoon           => ("Кокон", I_BUG),
        Hive             => ("Улей", I_FACTORY),
        Smelter          => ("Плавильня", I_FACTORY),
        Centrifuge       => ("Центрифуга", I_FACTORY),
        Wreck            => ("Недобитый робот", I_COG),
        Cave             => ("Пещера", I_MOUNTAIN),
        Den              => ("Нора", I_MOUNTAIN),
        Shroom           => ("Грибоход", I_HEART),
        StickInsect      => ("Палочник", I_HEART),
        Climber          => ("Древолаз", I_HEART),
        Grazer           => ("Мирный зверь", I_HEART),
        ParadeDrone      => ("Дрон на параде", I_DRONE),
        LaunchTower      => ("Пусковая вышка", I_STEPS),
        Conveyor         => ("Конвейер", I_COG),
        DayBoard         => ("Табло солов", I_SUN),
        OreShard         => ("Кусок железа", I_BOXES),
        HeroScrap        => ("Обломок протагониста", I_COG),
        TitanWreckPart p => (TextPool.Of($"Обломок Титана: {WreckPiece(p.Sheet)}"), I_COG),
        TitanShaft       => ("Шахта Титана", I_DOWN),
        TitanField       => ("Титан", I_BOX),
        AcidPlant        => ("Кислотное растение", I_SPROUT),
        AcidSplat        => ("Кислотная клякса", I_ALERT),
        Enemy            => ("Тварь", I_SKULL),
        Factory          => ("Робозавод", I_FACTORY),
        Hq               => ("Главная база", I_HOME),
        ChargeStation    => ("Станция", I_STATION),
        var other        => (other.GetType().Name, I_BOX),
    };

    /// <summary>
    /// The three gardeners share one icon and differ only in text. Citizens, and any role without
    /// an arm, fall to the last one.
    /// </summary>
    static (string name, string icon) NameAndIcon(Robot.Role job) => job switch
    {
        Robot.Role.Builder   => ("Строитель", I_HAMMER),
        Robot.Role.Gunner    => ("Военный", I_SWORDS),
        Robot.Role.Miner     => ("Шахтёр", I_PICK),
        Robot.Role.Repairman => ("Ремонтник", I_WRENCH),
        Robot.Role.Planter   => ("Садовник, сажает", I_SPROUT),
        Robot.Role.Waterer   => ("Садовник, поливает", I_SPROUT),
        Robot.Role.Harvester => ("Садовник, собирает", I_SPROUT),
        _                    => ("Горожанин", I_BOT),
    };

    static string WallName(Wall wall)
    {
        // A pending wall counts as a wall even at level 0; only after that does Ruined tell rubble
        // from a blank. Slots count from 0 but are shown from 1: level 1, side -1, slot 0 gives
        // "Стена слева, 1-я".
        string what = wall.Level > 0 || wall.Pending ? "Стена" : wall.Ruined ? "Обломки стены" : "Заготовка стены";
        return TextPool.Of($"{what} {(wall.Side < 0 ? "слева" : "справа")}, {wall.Slot + 1}-я");
    }

    /// <summary>
    /// An unknown sheet is shown under its own key.
    /// </summary>
    static string WreckPiece(string sheet) => sheet switch
    {
        "head"  => "голова",
        "torso" => "туловище",
        "larm"  => "левая рука",
        "rarm"  => "правая рука",
        "lleg"  => "левая нога",
        "rleg"  => "правая нога",
        _       => sheet,
    };
}

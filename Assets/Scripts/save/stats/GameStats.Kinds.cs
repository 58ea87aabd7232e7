/*
 * Names the events that the statistics can note and gives each the Russian text shown for it. The
 * table is fixed in code and keyed by id: KindOf searches it, and Title builds on KindOf to turn
 * an id into text. Nothing here changes while the game runs or depends on a loaded party, so
 * lookups need no call to come before them.
 */
namespace Tarnwel;

public static partial class GameStats
{
    /// <summary>An event that the statistics note. With Once, only its first time in a party counts.</summary>
    public sealed record Kind(string Id, string Title, bool Once = false);

    /// <summary>
    /// Ids are also matched as literal strings elsewhere: Achievements.Stat compares with
    /// "red_night", and EarnedBy maps "titan_in", "cave_left", "cave_right", "rocket_launch",
    /// "boss_dead", "bench", "salt_dead" and "oxygen" to achievements. An id that is renamed only
    /// here falls through to null there and grants nothing, with no error. Each id must be unique,
    /// since a search stops at the first match. An entry without "true" may count again in the same
    /// party, as "red_night" does.
    /// </summary>
    public static readonly Kind[] KINDS =
    [
        new("turret_1",            "Первая турель",                            true),
        new("turret_2",            "Вторая турель",                            true),
        new("wall_built_left",     "Построил стену слева"),
        new("wall_built_right",    "Построил стену справа"),
        new("wall_up_left",        "Прокачал стену слева"),
        new("wall_up_right",       "Прокачал стену справа"),
        new("wall_restored_left",  "Восстановил разрушенную стену слева"),
        new("wall_restored_right", "Восстановил разрушенную стену справа"),
        new("plinth_fixed",        "Постамент починен"),
        new("plinth_lost",         "Постамент уничтожен"),
        new("tree_stolen",         "Твари унесли дерево"),
        new("oxygen",              "Купол снят, кислород вышел",               true),
        new("plank_cabin",         "Планка в кабине подобрана",                true),
        new("plank_cave",          "Планка в пещере подобрана"),
        new("cave_left",           "Пещера #1 слева уничтожена",               true),
        new("cave_right",          "Пещера #1 справа уничтожена",              true),
        new("red_night",           "Кровавая ночь пережита"),
        new("warlord_landed",      "Воевода приземлился"),
        new("warlord_squad",       "Воевода собрал отряд"),
        new("warlord_squad_lost",  "Отряд воеводы разбит"),
        new("titan_built",         "Титан построен",                           true),
        new("titan_in",            "Герой сел в Титана"),
        new("walker_in",           "Герой сел в шагоход"),
        new("titan_lost_hero",     "Титан уничтожен с героем"),
        new("titan_lost_empty",    "Титан уничтожен без героя"),
        new("boss_dead",           "Босс-Глаз уничтожен",                      true),
        new("salt_dead",           "Пустынная жижа уничтожена",                true),
        new("death_1",             "Первая гибель героя",                      true),
        new("death_2",             "Вторая гибель героя",                      true),
        new("death_3",             "Третья гибель героя",                      true),
        new("death_last",          "Последняя, четвёртая гибель героя",        true),
        new("rocket_dome",         "Ракета: купол построен",                   true),
        new("rocket_cabin",        "Ракета: кабина построена",                 true),
        new("rocket_engine",       "Ракета: двигатель построен",               true),
        new("rocket_ready",        "Ракета собрана",                           true),
        new("orbit_first",         "Первый вылет на орбиту",                   true),
        new("rocket_clean",        "Ракета одобрена досмотром — многоразовая", true),
        new("lounge",              "Комната отдыха на орбите посещена",        true),
        new("cryo",                "Криоотсек на орбите посещён",              true),
        new("bench",               "Посидел на лавочке",                       true),
        new("shuttle_back",        "Возврат на первый биом в челноке"),
        new("rocket_launch",       "Вылет в космос на ракете"),
        new("shuttle_land",        "Посадка на челноке"),
    ];

    /// <summary>
    /// Compares ids exactly, case included, and gives null for an unknown or null id, so callers
    /// must allow for that.
    /// </summary>
    static Kind KindOf(string id) => Array.Find(KINDS, kind => kind.Id == id);

    /// <summary>
    /// Falls back to the id itself, so an event that has no entry still yields readable text:
    /// "oxygen" gives "Купол снят, кислород вышел", while an unlisted "abc" gives "abc". Only a
    /// null id gives null.
    /// </summary>
    public static string Title(string id) => KindOf(id)?.Title ?? id;
}

namespace Tarnwel;

// What a party has reached: a row of small pictures here and on the cards of the save slots.
public sealed partial class StatsWindow
{
    /// <summary>Frames of the rocket's icon and of its pink variant.</summary>
    const int ROCKET = 3, ROCKET_PINK = 8;

    /// <summary>
    /// For each of the first icons in "stats_icons", in their order, the events of the statistics that count for it; any one of
    /// them is enough.
    /// </summary>
    public static readonly string[][] ACHIEVED =
    [
        ["turret_1"], ["oxygen"], ["titan_in"], ["orbit_first"], ["cave_left", "cave_right"], ["boss_dead"], ["salt_dead"],
    ];

    public static bool Got(GameStats.Session record, string[] ids) => Array.Exists(ids, id => GameStats.Has(record, id));

    /// <summary>
    /// Returns the icon's frame in "stats_icons". The rocket is pink unless it came through the inspection clean.
    /// </summary>
    public static int IconOf(GameStats.Session record, int index) =>
        index != ROCKET ? index : GameStats.Has(record, "rocket_clean") ? ROCKET : ROCKET_PINK;
}

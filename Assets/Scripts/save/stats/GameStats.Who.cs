namespace Tarnwel;

// Who did something is noted as a short code. Older files have it in words.
public static partial class GameStats
{
    /// <summary>
    /// Phrases of older files and their codes. They are replaced in this order, since the first phrase contains the word of the
    /// last one.
    /// </summary>
    static readonly (string Words, string Code)[] OLD_BY =
    [
        ("Титан, герой внутри", "titan_pilot"),
        ("Титан без героя",     "titan_empty"),
        ("отряд воеводы",       "squad"),
        ("робот-строитель",     "robot_builder"),
        ("робот-стрелок",       "robot_gunner"),
        ("робот-шахтёр",        "robot_miner"),
        ("робот-ремонтник",     "robot_repairman"),
        ("робот-садовник",      "robot_planter"),
        ("робот-поливальщик",   "robot_waterer"),
        ("робот-сборщик",       "robot_harvester"),
        ("робот-житель",        "robot_idle"),
        ("ракетница",           "rockets"),
        ("пушка",               "cannon"),
        ("пулемёт",             "machine_gun"),
        ("лазер",               "laser"),
        ("ключ --bosskill",     "cheat_bosskill"),
        ("герой",               "hero"),
    ];

    /// <summary>
    /// Returns the code of who did something: the titan with its pilot and gun, a robot, the hero, or the class name of anything
    /// else; empty for nobody.
    /// </summary>
    /// <param name="titan">Whether the titan did it; "who" isn't needed then.</param>
    /// <param name="gun">The titan's gun as in OLD_BY's codes; null if it isn't known.</param>
    public static string Who(Component who, bool titan = false, string gun = null)
    {
        if (titan)
        {
            string pilot = TitanField.I.Lives() && TitanField.I.Pilot ? "titan_pilot" : "titan_empty";
            return string.IsNullOrEmpty(gun) ? pilot : pilot + "," + gun;
        }
        var type = who?.GetType();
        if (type == typeof(Robot)) return ((Robot)who).StatsWho;
        if (type == typeof(Protagonist)) return "hero";
        return who.Lives() ? type.Name : "";
    }

    /// <summary>Replaces the words of older files by codes.</summary>
    static void Recode()
    {
        bool changed = false;
        foreach (var s in data.sessions)
            foreach (var e in s.events)
            {
                if (!Russian(e.by)) continue;
                e.by = Coded(e.by);
                changed = true;
            }
        if (changed) Flush();
    }

    static bool Russian(string text) => text.AsSpan().IndexOfAnyInRange('\u0400', '\u04FF') >= 0;

    /// <summary>Returns a note of an older file with codes instead of its phrases, and commas between them.</summary>
    internal static string Coded(string by)
    {
        foreach (var (words, code) in OLD_BY) by = by.Replace(words, code);
        return string.Join(',', by.Split([',', ':'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
    }
}

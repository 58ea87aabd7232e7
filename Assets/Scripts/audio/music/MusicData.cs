/*
 * Builds the list of music packs, with the texts and tracks of each. Packs calls Album once per
 * pack; the tracks come from Round, Suite or Song, which derive clip names from a track's key and
 * hand them to Make. Clips appear here only as names, so a key has to match the names of the
 * composed clips.
 */
using static Tarnwel.MusicLibrary;

namespace Tarnwel;

/// <summary>The packs and their tracks. The clips are composed in tools/sound/Music, under these names.</summary>
static class MusicData
{
    /// <summary>
    /// Begins with a space because Album joins it straight onto the description.
    /// </summary>
    const string TERMS = " Написано для этой игры и сыграно её синтезатором; распространяется вместе с ней.";

    /// <summary>
    /// Every call builds new packs and tracks. "callsign" goes directly to Make, since no helper
    /// gives a loop with neither an intro nor a closing full version.
    /// </summary>
    public static Pack[] Packs() =>
    [
        Album("yard", "Двор", "Дворовая артель",
            "Музыка рабочего дня: маримба, калимба, щипковый бас и свист под стук по дереву.",
            Round("shift", "Утренняя смена"),
            Round("porter", "Носильщик"),
            Round("rivets", "Семь заклёпок"),
            Round("recharge", "Подзарядка")),
        Album("beacon", "Маяк", "Дежурный передатчик",
            "Старая станция всё ещё зовёт: секвенсор, тёплые генераторы и эхо в пустом эфире.",
            Make("callsign", "Позывной", intro: "", "callsign_loop", endsWithSingle: false)),
        Album("tarnwel", "Тарнвел", "Оркестр купола",
            "Главные темы: войлочные клавиши, свирель, струнные, валторна и барабаны из пустых баков.",
            Suite("dawn", "Рассвет"),
            Suite("raid", "Ночной налёт"),
            Suite("crown", "Крона"),
            Suite("strider", "Шагоход")),
        Album("orbit", "Орбита", "Хор верхней палубы",
            "Вид сверху: хор без слов, орган и стеклянные колокола.",
            Song("weightless", "Невесомость")),
        Album("roads", "Дальние края", "Попутчики",
            "Песни дороги от пустошей до островов: гитара, цимбалы, гармонь, деревянная флейта и бубен.",
            Song("wastes", "Пустоши"),
            Song("dunes", "Караван в дюнах"),
            Song("frost", "Первый иней"),
            Song("spores", "Грибной дождь"),
            Song("towers", "Пустые этажи"),
            Song("isles", "Острова"),
            Song("thicket", "Через чащу"),
            Song("homeward", "Дорога домой")),
    ];

    /// <summary>
    /// Tracks keep the order in which they are passed.
    /// </summary>
    static Pack Album(string id, string name, string author, string description, params Track[] tracks) =>
        new() { Id = id, Name = name, Author = author, Description = description + TERMS, Tracks = tracks };

    /// <summary>A track whose loop is repeated and then followed by its full version.</summary>
    static Track Round(string key, string title) => Make(key, title, intro: "", key + "_loop", endsWithSingle: true);

    /// <summary>A track with an intro and a loop that is repeated and fades out.</summary>
    static Track Suite(string key, string title) => Make(key, title, key + "_intro", key + "_loop", endsWithSingle: false);

    /// <summary>A track without a loop, played once.</summary>
    static Track Song(string key, string title) => Make(key, title, intro: "", loop: "", endsWithSingle: false);

    /// <summary>
    /// The key doubles as the name of the full version: Suite("dawn") gives Single "dawn", Intro
    /// "dawn_intro" and Loop "dawn_loop". Renaming a key thus renames the derived clips too, but
    /// not "callsign_loop", which is written out.
    /// </summary>
    static Track Make(string key, string title, string intro, string loop, bool endsWithSingle) =>
        new() { Key = key, Title = title, Single = key, Intro = intro, Loop = loop, EndsWithSingle = endsWithSingle };
}

namespace Tarnwel;

// The words in which the bot tells what it does.
public sealed partial class BotBrain
{
    // A name for each role, in their order: in the nominative, in the instrumental for "going for a …", and in the accusative for
    // "looking for a …". A new role needs a new name in each list.
    static readonly string[]
        JOB_NAMES = ["житель", "строитель", "военный", "шахтёр", "ремонтник", "сеятель", "поливальщик", "сборщик"],
        JOBS_FETCHED = ["жителем", "строителем", "военным", "шахтёром", "ремонтником", "сеятелем", "поливальщиком", "сборщиком"],
        JOBS_SOUGHT = ["жителя", "строителя", "военного", "шахтёра", "ремонтника", "сеятеля", "поливальщика", "сборщика"];

    static readonly string[] ORDINALS = ["первую", "вторую", "третью", "четвёртую", "пятую"];

    /// <summary>Name of a role in the nominative; that of the first one for a number that is no role.</summary>
    static string JobName(Robot.Role job) => JOB_NAMES[Enum.IsDefined(job) ? (int)job : 0];

    /// <summary>Name of a role in the instrumental (not the accusative), as after "за".</summary>
    static string JobAcc(Robot.Role job) => JOBS_FETCHED[Enum.IsDefined(job) ? (int)job : 0];

    /// <summary>Name of a role in the accusative, as after "ищу".</summary>
    static string JobSought(Robot.Role job) => JOBS_SOUGHT[Enum.IsDefined(job) ? (int)job : 0];

    static string Lower(string s) => string.IsNullOrEmpty(s) ? s : char.ToLowerInvariant(s[0]) + s[1..];

    static string WallName(Wall wall) =>
        $"{ORDINALS[Math.Clamp(wall.Slot, 0, ORDINALS.Length - 1)]} {(wall.Side < 0 ? "левую" : "правую")} стену";

    /// <summary>Name of a source of energy in the genitive, as in "refuelling at …".</summary>
    static string Name(string kind) => kind switch
    {
        "plinth_out" => "дерева",
        "rock" => "глыбы",
        "reactor_out" => "реактора",
        "cocoon" => "кокона",
        "station" => "станции",
        "satellite" => "упавшего спутника",
        "beast" => "зверя",
        _ => kind,
    };

    /// <summary>Tells what a payment is for.</summary>
    static string Describe(BotEyes.Seen seen) => seen.Kind switch
    {
        "plinth_in" => "Кормлю постамент дерева",
        "pile" => "Заказываю большую кучу железа",
        "hive" => GateRole(seen.Thing) switch
        {
            Robot.Role.Builder => "Плачу «Улью» — строитель сделает обтекатель ракеты",
            Robot.Role.Repairman => "Плачу «Карусели» — ремонтник сделает кабину ракеты",
            _ => "Плачу «Купели» — шахтёр сделает двигатель ракеты",
        },
        "rock" => "Заказываю жилу кристалла",
        "reactor_in" => "Кладу энергию в реактор на ночь — утром будет больше",
        "warlord" => "Плачу воеводе — пусть ведёт отряд на пещеру",
        "lab" => "Строю лабораторию турели",
        "wreck" => "Чиню обломок робота — будет помощник",
        "part" => "Собираю деталь турели",
        "ore" => "Заказываю залежь железа",
        "orb" => "Заряжаю шар турели",
        "wall" when seen.Thing is Wall wall => (wall.Level > 0 ? "Укрепляю " : "Строю ") + WallName(wall),
        "annex" => "Плачу пристройке цеха — на нового робота",
        "titanpart" => "Заказываю тащить обломок Титана в шахту",
        "crawler" => "Плачу ползущему военному — вернётся в строй",
        "turret" => "Строю турель",
        _ => "Плачу: " + seen.Kind,
    };

    static Mood MoodOf(BotEyes.Seen seen) => seen.Kind switch
    {
        "plinth_in" => Mood.Tree,
        "rock" or "reactor_in" => Mood.Energy,
        "warlord" or "wreck" or "annex" or "crawler" => Mood.Robots,
        _ => Mood.Build,
    };
}

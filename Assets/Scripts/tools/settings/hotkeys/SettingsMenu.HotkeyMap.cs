using System.Reflection;

namespace Tarnwel;

// Which keys the developers' hotkeys use, and which of them work now.
public sealed partial class SettingsMenu
{
    const string SERVICE_GROUP = "Служебные горячие клавиши";

    /// <summary>Hotkeys with one common switch. KeysOf takes their keys from what stands before the «—».</summary>
    static readonly string[] SERVICE_KEYS =
    [
        "P — приколоть панель читов",
        "Enter — пауза и ход",
        "0–6 — перемотка времени",
        "Shift + колесо — обзор",
        "R — линейка",
        "M — измеритель пикселов",
        "K — убить объект",
        "L — полоски жизней и цифры урона",
        "Shift + W — построить стену, держать — обрушить",
        "I — уронить кусок железа",
        "B — бесконечный буст",
        "N — кислород",
        "C — дозорные камеры",
        "F2 — руль у бота",
        "F3 — черты упора в секретках",
        "F4 — зоны фоновых звуков",
    ];

    static readonly (string Key, string Tip)[] MUSIC_KEYS =
    [
        ("\\", "\\ — музыка: включить и выключить"),
        ("[",  "[ — музыка: назад"),
        ("]",  "] — музыка: вперёд"),
        ("=",  "= — музыка: лайк звучащему"),
        ("-",  "- — музыка: дизлайк звучащему"),
    ];

    /// <summary>Further hotkeys, and whether their keys are lit. They give way to others on their key.</summary>
    static (string Key, string Tip, bool On)[] FixedKeys()
    {
        var input = GameConfig.I.input;
        bool developer = !ReleaseMode.On;
        return
        [
            ("`",    "` (ё) — полный бак",                                                input.HkFill),
            ("F",    "F — весь экран",                                                    true),
            ("Del",  "Delete — инспектор",                                                true),
            ("Back", "Backspace — конфигуратор (как щелчок колесом)",                     developer),
            ("F1",   "F1 — окно статистики",                                              true),
            ("Home", "Home — вылезти космонавтом из шагохода или Титана",                 developer),
            ("O",    "O — релизный режим: включить и выключить",                          true),
            ("Z",    "Z — разгон влево для проверок",                                     developer),
            ("X",    "X — разгон вправо для проверок",                                    developer),
            ("Tab",  "Tab — счётчик кадров: число, с графиком, выкл",                     true),
            ("Y",    "Y — запускалка в игре",                                             developer),
            ("J",    "J — второй игрок на правой половине клавиатуры; ещё раз — его уход", developer),
            ("End",  "End — убить героя; ещё раз — добить ползущий корпус",               developer),
            ("PgUp", "PgUp — обзор крупнее на 0,1",                                       input.HkZoom),
            ("PgDn", "PgDn — обзор шире на 0,1",                                          input.HkZoom),
        ];
    }

    /// <summary>Returns for each key what its hotkeys do, and whether one of them works now.</summary>
    static Dictionary<string, KeyUse> HotkeyMap(Type section, object values)
    {
        Dictionary<string, KeyUse> map = [];
        AddSwitched(map, section, values);
        foreach (string caption in SERVICE_KEYS) AddUse(map, caption, GameConfig.I.input.Hk);
        foreach (var (key, tip, on) in FixedKeys()) map.TryAdd(key, new(on, tip, Music: false));
        foreach (var (key, tip) in MUSIC_KEYS)
            map[key] = new(GameConfig.I.music.HotkeysOn, Lines(map.GetValueOrDefault(key).Tip, tip), Music: true);
        return map;
    }

    /// <summary>Adds hotkeys that have a row and a switch of their own in the section's group. At present none has.</summary>
    static void AddSwitched(Dictionary<string, KeyUse> map, Type section, object values)
    {
        // The rows right under a heading with subheadings are a group too, the main one, whose parent is that heading.
        bool inside = false, master = true;
        foreach (var field in ConfigFields.Of(section))
        {
            if (GroupAttribute.Of(field) is { } group && (group.Level < 2 || group.Main))
                inside = (group.Main && !string.IsNullOrEmpty(group.Parent) ? group.Parent : group.Title) == SERVICE_GROUP;
            if (!inside || field.GetCustomAttribute<ParamAttribute>() is not { } param) continue;
            bool on = values != null && field.GetValue(values) is > 0.5f;
            if (field.Has<MasterAttribute>()) master = on;
            else AddUse(map, param.Title, on && master);
        }
    }

    static void AddUse(Dictionary<string, KeyUse> map, string caption, bool on)
    {
        foreach (string key in KeysOf(caption))
        {
            var old = map.GetValueOrDefault(key);
            map[key] = old with { On = on || old.On, Tip = Lines(old.Tip, caption) };
        }
    }

    static string Lines(string first, string next) => string.IsNullOrEmpty(first) ? next : first + "\n" + next;
}

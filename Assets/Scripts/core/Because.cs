namespace Tarnwel;

/// <summary>
/// The usual reasons why a static survives the end of a party, for <see cref="LastingAttribute"/>. A static that none
/// of them fits gives its own in words.
/// </summary>
public static class Because
{
    /// <summary>Read from the command line.</summary>
    public const string LAUNCH_KEY = "ключ запуска";

    /// <summary>A cheat, or the state of a developer's tool.</summary>
    public const string TOOL = "отладочный ключ или переключатель: живёт всю сессию";

    /// <summary>A test stand keeps it across its own restarts.</summary>
    public const string STAND = "стенд ведёт его сам между своими перезапусками";

    /// <summary>Belongs to network play with another player.</summary>
    public const string LINK = "связь живёт весь запуск";

    /// <summary>A fixed table.</summary>
    public const string CATALOG = "каталог: данные игры, мир их не меняет";

    /// <summary>Worked out once from what never changes.</summary>
    public const string CACHE = "кэш: строится из рисунков и каталогов, мир его не меняет";

    /// <summary>A sheet, picture, font, material or clip, loaded or made once.</summary>
    public const string ASSET = "листы, материалы и клипы: одни на весь запуск";

    /// <summary>Filled again by each call or frame that uses it.</summary>
    public const string SCRATCH = "черновик: каждый вызов заполняет его заново";

    /// <summary>The configuration, or the player's preferences and memory.</summary>
    public const string SETTING = "настройки живут весь запуск";

    /// <summary>Devices and what is held on them.</summary>
    public const string INPUT = "ввод: живёт весь запуск";

    /// <summary>Serves something that is done or logged only once in a run.</summary>
    public const string ONCE = "делается один раз за запуск";

    /// <summary>One world leaves it for the next.</summary>
    public const string HANDOVER = "передаётся в следующий мир";

    /// <summary>Every world sets it while it boots.</summary>
    public const string SET_AT_BOOT = "зерно ставит мир при подъёме, из записи или жребием";

    /// <summary>Belongs to the running program: the screen, the music, a count of frames.</summary>
    public const string PROGRAM = "свойство запуска, а не партии";
}

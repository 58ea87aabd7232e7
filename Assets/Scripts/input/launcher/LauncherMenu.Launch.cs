using System.Text.RegularExpressions;

namespace Tarnwel;

// Collects launch keys from several rows, and restarts the game with them.
public sealed partial class LauncherMenu
{
    /// <summary>Key that stands for a start without keys.</summary>
    const string PLAIN = "--plain";

    /// <summary>Path of this program, which is started again with other keys.</summary>
    [Lasting(Because.PROGRAM)] internal static string ProgramPath = Environment.ProcessPath;

    /// <summary>Keys that are being collected for one start, perhaps none so far; null while there is no row for them.</summary>
    List<string> combo;
    Row comboRow;

    /// <summary>What a launch key looks like: "--name" or "--name=value", without signs that mean something to a shell.</summary>
    [GeneratedRegex("""^--[^\W\d_][\w-]*(=[^\s"'<>|&^;`%]*)?\z""")]
    internal static partial Regex KEY_OK { get; }

    static string KeyName(string key) => key.Split('=')[0];
    static string[] Words(string line) => line.Split((char[])null, StringSplitOptions.RemoveEmptyEntries);

    void ComboAdd(Row row)
    {
        combo ??= [];
        foreach (string key in Words(row.RowLine).Where(static key => key != PLAIN))
            if (combo.FindIndex(held => KeyName(held) == KeyName(key)) is >= 0 and var at) combo[at] = key;
            else combo.Add(key);
        if (comboRow == null) AddComboRow();
        PaintCombo();
        ArrangeRows(jump: false);
    }

    void AddComboRow()
    {
        rows.Insert(0, comboRow = AddRow(new(Kind.Combo)));
        PaintCombo();
    }

    void PaintCombo() => comboRow.main.Text = combo.Count > 0 ? string.Join("  ", combo) : "…";

    void ComboDropLast()
    {
        if (combo.Count > 0) combo.RemoveAt(combo.Count - 1);
        PaintCombo();
    }

    void ComboDrop()
    {
        comboRow.box.Discard();
        rows.Remove(comboRow);
        (combo, comboRow) = (null, null);
        ArrangeRows(jump: false);
    }

    void ComboRun()
    {
        if (combo is not { Count: > 0 }) return;
        string line = string.Join(' ', combo);
        Store(COMBOS, RecentCombos().Where(old => old != line).Prepend(line).Take(COMBO_RECENT));
        Launch(line);
    }

    public static void Launch(string line)
    {
        // The game has no key "--cores=", but lines with one still start.
        List<string> keys =
            [.. Words(line).Where(static key => key != PLAIN && !key.StartsWith("--cores=", StringComparison.Ordinal))];
        if (keys.Find(static key => !KEY_OK.IsMatch(key)) is { } bad)
        {
            Log.Warn($"Запускалка в игре: ключ «{bad}» не годится — запуск отменён");
            return;
        }
        // A run that looks for stutters goes on doing so after the restart.
        if (LaunchKeys.Has(FreezeTrap.KEY) && !keys.Contains(FreezeTrap.KEY)) keys.Add(FreezeTrap.KEY);
        if (File.Exists(ProgramPath)) Restart(keys);
        else Log.Info($"Запускалка в игре: перезапуск «{string.Join(' ', keys)}» — плеера рядом нет ({ProgramPath})");
    }

    /// <summary>Starts the program a second time; returns null, with a warning in the log, if that fails.</summary>
    /// <param name="failure">What the warning says in front of the error; null for the program's path.</param>
    internal static ChildProcess StartCopy(IReadOnlyList<string> keys, string failure = null)
    {
        // Run by "dotnet Tarnwel.dll", the process is the runtime, which must be told the program again.
        string[] program = Path.GetFileNameWithoutExtension(ProgramPath) == "dotnet" ? [App.Args[0]] : [];
        // As with ./play, the players' game leaves the project folder alone, and the developers' game uses the settings in it.
        Dictionary<string, string> environment = new() { [GameConfig.AS_SHIPPED] = keys.All(Lockstep.IsForPlayers) ? "1" : "" };
        return Desktop.Start(ProgramPath, [.. program, .. keys], Path.GetDirectoryName(Folders.Data), environment,
            failure: failure);
    }

    static void Restart(List<string> keys)
    {
        // The new run may go on with this party, which must be saved before that looks for it.
        if (World.I.Alive()?.SaveToLeave(out _) == false)
        {
            Log.Warn("Запускалка в игре: партию не записать — запуск отменён, повторный начнётся и без записи");
            return;
        }
        using var started = StartCopy(keys);
        if (started == null)
        {
            Log.Error($"Запускалка в игре: перезапуск не вышел — {ProgramPath} не запускается");
            return;
        }
        Log.Info($"Запускалка в игре: перезапуск с ключами «{string.Join(' ', keys)}»");
        App.Quit();
    }
}

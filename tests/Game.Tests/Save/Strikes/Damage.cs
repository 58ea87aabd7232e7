using System.Text;
using System.Text.RegularExpressions;
using Tarnwel;

namespace Game.Tests.Save.Strikes;

/// <summary>What disks, other programs and curious players do to a file.</summary>
static partial class Damage
{
    /// <summary>A file that nobody can read or write text to, as with a broken sector.</summary>
    const string UNREADABLE = "/proc/self/clear_refs";

    /// <param name="Destroys">The file can't be read as a whole any more, which the game must notice.</param>
    public sealed record Way(string Name, bool Destroys, Action<string, Random> Do);

    static readonly Way[] WAYS =
    [
        new("emptied",      true,  (file, _)    => Change(file, _ => [])),
        new("zeros",        true,  (file, _)    => Change(file, b => new byte[b.Length])),
        new("cut",          true,  (file, dice) => Change(file, b => b[..dice.Next(b.Length * 9 / 10)])),
        new("half lost",    true,  (file, _)    => Change(file, b => [.. b[..(b.Length / 2)], 0, 0, 0])),
        new("wide text",    true,  (file, _)    => Change(file, b => Encoding.Unicode.GetBytes(Encoding.UTF8.GetString(b)))),
        new("a list",       true,  (file, _)    => Change(file, _ => "[1, {\"a\": null}, []]"u8.ToArray())),
        new("a folder",     true,  (file, _)    => Replace(file, () => Directory.CreateDirectory(file))),
        new("unreadable",   true,  (file, _)    => Replace(file, () => File.CreateSymbolicLink(file, UNREADABLE))),
        new("flipped",      false, (file, dice) => Change(file, b => Flip(b, dice))),
        new("another type", false, (file, dice) => Put(file, dice, "{\"a\":[1]}", "\"word\"", "[null]", "null", "true", "7")),
        new("huge",         false, (file, dice) => Put(file, dice, "1e30", "-99999999999999999999", "2147483647", "1e999")),
        new("no number",    false, (file, dice) => Put(file, dice, "NaN", "-Infinity", "-1")),
        new("version",      false, (file, _)    => Edit(file, ComeFromTheNextVersion)),
        // Three fields, from a random place on, give way to one that the game doesn't know.
        new("missing",      false, (file, dice) => Edit(file, text => Field().Replace(text, "\"x\": 0", 3, dice.Next(text.Length)))),
        // The game writes a new file beside the old one first. A folder with its name is in the way.
        new("not writable", false, (file, _)    => Directory.CreateDirectory(file + ".tmp")),
    ];

    /// <summary>For a file of lines with numbers, which has none of a JSON text's keys.</summary>
    static readonly Way[] LINE_WAYS =
    [
        .. WAYS.Where(way => way.Destroys || way.Name == "flipped"),
        new("huge",         false, (file, dice) => Put(file, dice, Number(), "2147483647", "99999999999999999999", "256", "1e30")),
        new("no number",    false, (file, dice) => Put(file, dice, Number(), "-1", "x", "", "NaN", "-2147483648")),
        new("mixed up",     false, (file, dice) => EditLines(file, lines => dice.Shuffle(lines))),
        new("in one line",  false, (file, _)    => Edit(file, text => text.Replace('\n', ' '))),
    ];

    /// <summary>Damages a file in one of these ways, and tells which.</summary>
    public static Way Strike(string file, Random dice) => Strike(file, dice, WAYS);
    public static Way StrikeLines(string file, Random dice) => Strike(file, dice, LINE_WAYS);

    static Way Strike(string file, Random dice, Way[] ways)
    {
        var way = ways[dice.Next(ways.Length)];
        way.Do(file, dice);
        return way;
    }

    static void Change(string file, Func<byte[], byte[]> change) => File.WriteAllBytes(file, change(File.ReadAllBytes(file)));
    static void Edit(string file, Func<string, string> edit) => File.WriteAllText(file, edit(File.ReadAllText(file)));

    static void EditLines(string file, Action<string[]> edit)
    {
        string[] lines = File.ReadAllLines(file);
        edit(lines);
        File.WriteAllLines(file, lines);
    }

    static void Replace(string file, Action make)
    {
        File.Delete(file);
        make();
    }

    static string ComeFromTheNextVersion(string text) =>
        text.Replace($"\"version\": {SaveData.VERSION}", $"\"version\": {SaveData.VERSION + 1}");

    static byte[] Flip(byte[] bytes, Random dice)
    {
        const int MOST = 20;
        for (int i = dice.Next(1, MOST); i > 0; i--) bytes[dice.Next(bytes.Length)] ^= (byte)(1 << dice.Next(8));
        return bytes;
    }

    /// <summary>Puts one of these in the place of some values.</summary>
    static void Put(string file, Random dice, params string[] values) => Put(file, dice, Field(), values);

    static void Put(string file, Random dice, Regex places, params string[] values) => Edit(file, text =>
    {
        int oneOf = Math.Max(1, places.Count(text) / dice.Next(1, 10));
        return places.Replace(text, place =>
            dice.Next(oneOf) > 0 ? place.Value : place.Groups[1].Value + values[dice.Next(values.Length)]);
    });

    /// <summary>A key of a JSON text and its value, or the value's first bracket.</summary>
    [GeneratedRegex("""("\w+": ?)(-?[\d.]+|"[^"]*"|true|false|\[\]|\{(?=\s))""")]
    private static partial Regex Field();

    /// <summary>A number. Its empty group stands for the key, which is kept.</summary>
    [GeneratedRegex("()-?[0-9]+")]
    private static partial Regex Number();
}

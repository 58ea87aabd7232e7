using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Tarnwel;

/// <summary>
/// Puts the settings' current values into the source code, as the initializers of their fields. A class of settings is looked for
/// in GameConfig's own source first, then in the file named after it among the sections. All files are written at the end, so a
/// fault on the way changes nothing.
/// </summary>
sealed class SourceBake
{
    /// <summary>Number of letters that fit on a line behind a field's name, and on a line of their own.</summary>
    const int ONE_LINE = 70, FULL_LINE = 116;

    /// <summary>Path of GameConfig's own source, and the folder with the sections' files.</summary>
    readonly string mainFile, sections;

    /// <summary>The files' texts by their paths, with the new values. Nothing is written before <see cref="Write"/>.</summary>
    readonly Dictionary<string, string> texts = [];

    /// <summary>Number of initializers that hold their values now, also of those that did before.</summary>
    public int Written { get; private set; }

    /// <summary>Number of fields and classes that the source lacks.</summary>
    public int Missed { get; private set; }

    public SourceBake(string source)
    {
        mainFile = source;
        sections = Path.Combine(Path.GetDirectoryName(source), "config", "sections");
        texts[mainFile] = File.ReadAllText(mainFile);
    }

    /// <summary>Puts a section's values into the source's texts.</summary>
    public void PutSection(FieldInfo section, GameConfig cfg)
    {
        if (BiomeSectionAttribute.Has(section)) PutBoxes(section, cfg);
        else if (section.GetValue(cfg) is { } box) PutRecord(box);
    }

    /// <summary>Writes what has changed, each file beside a copy of what it was.</summary>
    public void Write()
    {
        foreach (var (path, text) in texts)
        {
            string was = File.ReadAllText(path);
            if (text == was) continue;
            SafeFile.Write(path + ".bak", was);
            SafeFile.Write(path, text);
        }
    }

    /// <summary>
    /// Writes a section that has a record (a box) for each biome or kind of walker: the first one's values become the class's own,
    /// the others list where they differ.
    /// </summary>
    void PutBoxes(FieldInfo section, GameConfig cfg)
    {
        var boxes = BiomeSectionAttribute.Boxes(section, cfg).Where(b => b.Box != null).ToArray();
        if (boxes.Length == 0) return;
        object first = boxes[0].Box;
        PutRecord(first);
        Change(section.FieldType, body =>
        {
            foreach (var (key, box) in boxes[1..]) body = Put(body, box.GetType().Name, key, _ => Differences(box, first));
            return body;
        });
    }

    void PutRecord(object box) => Change(box.GetType(), body =>
    {
        foreach (var (field, _) in ConfigFields.Marked<ParamAttribute>(box.GetType()))
        {
            object value = field.GetValue(box);
            body = value switch
            {
                float number => Put(body, "float", field.Name, was => Literal(number, was.StartsWith("0x"))),
                int number => Put(body, "int", field.Name, _ => number.ToString(CultureInfo.InvariantCulture)),
                bool on => Put(body, "bool", field.Name, _ => on ? "true" : "false"),
                float[] list => Put(body, @"float\s*\[\]", field.Name, _ => CreatureList.Code(list)),
                _ => body,
            };
        }
        // The switch of a value that can follow another one has no row of its own.
        foreach (var (_, link) in ConfigFields.Marked<LinkAttribute>(box.GetType()))
            if (box.GetType().GetField(link.Toggle)?.GetValue(box) is float on)
                body = Put(body, "float", link.Toggle, _ => Literal(on, hex: false));
        return body;
    });

    /// <summary>Changes a class's body in whichever file holds it.</summary>
    void Change(Type type, Func<string, string> change)
    {
        string path = mainFile;
        var (from, to) = Body(texts[mainFile], type.Name);
        if (from < 0)
        {
            path = Path.Combine(sections, type.Name + ".cs");
            if (!texts.ContainsKey(path) && File.Exists(path)) texts[path] = File.ReadAllText(path);
            if (texts.TryGetValue(path, out string own)) (from, to) = Body(own, type.Name);
        }
        if (from < 0)
        {
            Missed++;
            return;
        }
        string text = texts[path];
        texts[path] = text[..from] + change(text[from..to]) + text[to..];
    }

    /// <summary>Where a class's body begins and ends, between its braces; −1 when it isn't there.</summary>
    internal static (int From, int To) Body(string source, string name)
    {
        var head = Regex.Match(source, $@"\bclass\s+{name}\s*\{{");
        if (!head.Success) return (-1, -1);
        int from = head.Index + head.Length;
        int depth = 1;
        for (int i = from; i < source.Length; i++)
        {
            if (source[i] == '{') depth++;
            if (source[i] == '}' && --depth == 0) return (from, i);
        }
        return (-1, -1);
    }

    /// <summary>Replaces a field's initializer.</summary>
    /// <param name="initializer">Returns the new code, given the old one.</param>
    string Put(string body, string type, string name, Func<string, string> initializer)
    {
        var found = Regex.Match(body, $@"\bpublic\s+{type}\s+{name}\s*=\s*([^;]*);");
        if (!found.Success)
        {
            Missed++;
            return body;
        }
        Written++;
        var old = found.Groups[1];
        string now = initializer(old.Value);
        return Bare(now) == Bare(old.Value) ? body : body[..old.Index] + now + body[(old.Index + old.Length)..];
    }

    /// <summary>The code without white space. Rows that differ only in that are left as somebody has laid them out.</summary>
    static string Bare(string code) => string.Concat(code.Where(letter => !char.IsWhiteSpace(letter)));

    /// <summary>
    /// Returns code that makes a record with what differs from the first one. Compares only floats and lists of creatures.
    /// </summary>
    static string Differences(object box, object first)
    {
        var type = box.GetType();
        var sets = new List<string>();
        foreach (var (field, param) in ConfigFields.Marked<ParamAttribute>(type))
        {
            object value = field.GetValue(box);
            object common = field.GetValue(first);
            if (CreatureList.Is(field) && !CreatureList.Same((float[])value, (float[])common))
            {
                string code = value is float[] { Length: > 0 } list ? "new[] " + CreatureList.Code(list) : "new float[0]";
                sets.Add($"{field.Name} = {code}");
            }
            if (value is float number && number != (float)common) sets.Add($"{field.Name} = {Literal(number, param.IsColor)}");
        }
        if (sets.Count == 0) return $"new {type.Name}()";
        string all = string.Join(", ", sets);
        return all.Length <= ONE_LINE ? $"new {type.Name} {{ {all} }}" : $"new {type.Name}\n        {{{Lines(sets)}\n        }}";
    }

    /// <summary>Joins initializers with commas, as many on a line as fit.</summary>
    static string Lines(List<string> sets)
    {
        string lines = "";
        int room = 0;   // letters that still fit on the current line
        foreach (string set in sets)
        {
            room -= set.Length + 2;
            bool wraps = room < 0;
            if (wraps) room = FULL_LINE - set.Length - 2;
            lines += (lines == "" ? "" : ",") + (wraps ? "\n            " : " ") + set;
        }
        return lines;
    }

    static string Literal(float value, bool hex) =>
        hex ? $"0x{Maths.RoundInt(value):X6}" : value.ToString(CultureInfo.InvariantCulture) + "f";
}

using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Tarnwel.Tools;

/// <summary>
/// Finds out whether a thing must be made again. The key of a class changes with every source file that can matter to it:
/// its own, those that declare a type used there, and so on from file to file.
/// </summary>
sealed partial class Sources
{
    /// <summary>A type that is in no other, or an extension method, which is used without naming its type.</summary>
    [GeneratedRegex(@"^(?:(?<static>static) |\w+ )*?(?:class|struct|interface|enum|record) (?!class\b|struct\b)(?<type>\w+)"
        + @"|(?<method>\w+)(?:<\w+>)?\(this\s", RegexOptions.Multiline)]
    private static partial Regex Declaration { get; }

    /// <summary>A word. A "member" stands after a dot, an "owner" before one.</summary>
    [GeneratedRegex(@"(?<member>(?<!\.|Tarnwel\.\w+)\.)?\b(?<word>[A-Za-z_]\w*)(?<owner>(?=\s*\.)|(?<=using static [\w.]+);)?")]
    private static partial Regex Use { get; }

    [GeneratedRegex(@"^\s*//.*", RegexOptions.Multiline)]
    private static partial Regex Comment { get; }

    enum Sort { Type, StaticClass, Method }

    /// <summary>
    /// declaredIn: by the name of a type or extension method, the files that declare it. needs: by file, the files that declare
    /// what it uses. hashes: by file, the hash of its text without lines of comment.
    /// </summary>
    readonly ILookup<string, (string File, Sort Sort)> declaredIn;
    readonly Dictionary<string, string[]> needs;
    readonly Dictionary<string, string> hashes;

    /// <param name="folders">Folders of the project.</param>
    public Sources(params string[] folders)
    {
        var texts = CompiledTexts.Below(folders).ToDictionary(t => t.Key, t => Comment.Replace(t.Value, ""));
        declaredIn = texts.SelectMany(t => Declaration.Matches(t.Value).Select(m => (Found: m.Groups, File: t.Key)))
            .ToLookup(d => d.Found["type"].Value + d.Found["method"].Value, d => (d.File, SortOf(d.Found)));
        needs = texts.ToDictionary(t => t.Key, t => Use.Matches(t.Value).SelectMany(FilesBehind).Distinct().ToArray());
        hashes = texts.ToDictionary(t => t.Key, t => Hash(t.Value));
    }

    /// <summary>The key of what these classes make together.</summary>
    public string Key(params string[] classes)
    {
        var found = new SortedSet<string>(StringComparer.Ordinal);
        var open = new Stack<string>(classes.SelectMany(c => declaredIn[c]).Select(d => d.File));
        while (open.TryPop(out var file))
            if (found.Add(file))
                foreach (var next in needs[file]) open.Push(next);
        return Hash(string.Concat(found.Select(f => hashes[f])));
    }

    static Sort SortOf(GroupCollection found) =>
        found["method"].Success ? Sort.Method : found["static"].Success ? Sort.StaticClass : Sort.Type;

    /// <summary>A field or method that happens to be called like a class doesn't tie its file to that class.</summary>
    IEnumerable<string> FilesBehind(Match use) => declaredIn[use.Groups["word"].Value]
        .Where(d => d.Sort == Sort.Method
            || !use.Groups["member"].Success && (d.Sort == Sort.Type || use.Groups["owner"].Success))
        .Select(d => d.File);

    public static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..16];
}

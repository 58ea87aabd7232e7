using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Tarnwel.Tools;

/// <summary>
/// Finds out whether a thing must be made anew. The key of a class changes with every source file that can matter to it:
/// its own, those that declare a word found there, and so on from file to file.
/// </summary>
sealed partial class Sources
{
    /// <summary>A type that is in no other, or an extension method, which is used without naming its type.</summary>
    [GeneratedRegex(@"^(?:\w+ )*?(?:class|struct|interface|enum|record) (?!class\b|struct\b)(\w+)|(\w+)(?:<\w+>)?\(this\s", RegexOptions.Multiline)]
    private static partial Regex Declaration { get; }

    [GeneratedRegex(@"[A-Za-z_]\w*")]
    private static partial Regex Word { get; }

    readonly ILookup<string, string> declaredIn;
    readonly Dictionary<string, string[]> needs;
    readonly Dictionary<string, string> hashes;

    public Sources(params string[] folders)
    {
        var texts = folders.SelectMany(f => Directory.EnumerateFiles(f, "*.cs", SearchOption.AllDirectories))
            .Where(f => !f.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"))
            .ToDictionary(f => f, File.ReadAllText);
        declaredIn = texts.SelectMany(t => Declaration.Matches(t.Value).Select(m => (Name: m.Groups[1].Value + m.Groups[2].Value, File: t.Key)))
            .Distinct().ToLookup(d => d.Name, d => d.File);
        needs = texts.ToDictionary(t => t.Key, t => Word.Matches(t.Value).Select(m => m.Value).Distinct().SelectMany(w => declaredIn[w]).Distinct().ToArray());
        hashes = texts.ToDictionary(t => t.Key, t => Hash(t.Value));
    }

    /// <summary>The key of what these classes make together.</summary>
    public string Key(params string[] classes)
    {
        var found = new SortedSet<string>(StringComparer.Ordinal);
        var open = new Stack<string>(classes.SelectMany(c => declaredIn[c]));
        while (open.TryPop(out var file))
            if (found.Add(file))
                foreach (var next in needs[file]) open.Push(next);
        return Hash(string.Concat(found.Select(f => hashes[f])));
    }

    public static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..16];
}

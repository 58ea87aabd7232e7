namespace Tarnwel.Tools;

/// <summary>Remembers from which sources each file or group of files was made: a line each, its name and the key of its sources.</summary>
sealed class Ledger(string path)
{
    readonly Dictionary<string, string> entries = File.Exists(path)
        ? File.ReadLines(path).Select(l => l.Split(' ')).ToDictionary(l => l[0], l => l[^1])
        : [];

    public IEnumerable<string> Names => entries.Keys;

    /// <summary>Whether what has this name was last made from sources with this key.</summary>
    public bool Has(string name, string key) => entries.GetValueOrDefault(name) == key;

    /// <summary>
    /// Deletes the ledger, which <see cref="Write"/> writes anew. Call this before the first change: after a broken run, everything
    /// is made again.
    /// </summary>
    public void Delete() => File.Delete(path);

    /// <summary>Writes the ledger anew: all files that are there now, with their keys.</summary>
    public void Write(IEnumerable<(string Name, string Key)> made) =>
        File.WriteAllLines(path, made.OrderBy(m => m.Name, StringComparer.Ordinal).Select(m => $"{m.Name} {m.Key}"));
}

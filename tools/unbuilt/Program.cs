using System.Text.RegularExpressions;

// Counts the doors: members that other areas call already and that nobody has built yet, by area and by file.
// With an area's name it lists each of them.
string root = AppContext.BaseDirectory;
while (!Directory.Exists(Path.Combine(root, "Assets", "Scripts")))
    root = Path.GetDirectoryName(root) ?? throw new DirectoryNotFoundException("Start this inside the project.");
string scripts = Path.Combine(root, "Assets", "Scripts");
string wanted = args.FirstOrDefault() ?? "";

var mark = new Regex(@"\[Unbuilt\]");
var doors = Directory.EnumerateFiles(scripts, "*.cs", SearchOption.AllDirectories)
    .Select(path => (File: Path.GetRelativePath(scripts, path), Lines: File.ReadAllLines(path)))
    .Where(f => !f.File.StartsWith("obj") && !f.File.StartsWith("bin"))
    .Select(f => (f.File, f.Lines, Area: f.File.Split(Path.DirectorySeparatorChar)[0], Count: f.Lines.Sum(l => mark.Count(l))))
    .Where(f => f.Count > 0)
    .OrderBy(f => f.File, StringComparer.Ordinal)
    .ToArray();

foreach (var area in doors.GroupBy(f => f.Area))
{
    Console.WriteLine($"{area.Sum(f => f.Count),6}  {area.Key}");
    if (area.Key != wanted) continue;
    foreach (var (file, lines, _, _) in area)
        foreach (string line in lines.Where(l => mark.IsMatch(l)))
            Console.WriteLine($"        {file}: {mark.Replace(line, "").Trim()}");
}
Console.WriteLine($"{doors.Sum(f => f.Count),6}  in all");

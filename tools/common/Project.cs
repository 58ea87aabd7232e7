using System.Xml.Linq;

namespace Tarnwel.Tools;

/// <summary>The project that this tool was built in.</summary>
static class Project
{
    public static readonly string Root = Find(AppContext.BaseDirectory);

    /// <summary>The folder of made pictures and sounds, which no one commits.</summary>
    public static readonly string Made = Path.Combine(Root, "Made");

    /// <summary>Files from outside "tools" that a tool is compiled with, such as tables of the game.</summary>
    public static IEnumerable<string> SharedWith(string tool)
    {
        const string Up = "../../";
        var project = XDocument.Load(Path.Combine(Root, "tools", tool, tool + ".csproj"));
        var paths = project.Descendants("Compile").SelectMany(files => files.Attribute("Include")!.Value.Split(';'));
        return paths.Where(path => path.StartsWith(Up)).SelectMany(path => Matching(path[Up.Length..]));
    }

    /// <summary>Finds all files for a path from the project's root that may have * in its folders and in its name.</summary>
    static string[] Matching(string path)
    {
        string[] found = [Root];
        foreach (string part in path.Split('/'))
            found = [.. found.Where(Directory.Exists).SelectMany(folder => Directory.GetFileSystemEntries(folder, part))];
        return found;
    }

    static string Find(string? folder)
    {
        while (folder != null && !(Directory.Exists(Path.Combine(folder, "Assets")) && Directory.Exists(Path.Combine(folder, "tools"))))
            folder = Path.GetDirectoryName(folder);
        return folder ?? throw new DirectoryNotFoundException("This tool runs inside the project only.");
    }
}

namespace Tarnwel.Tools;

/// <summary>The project that this tool was built in.</summary>
static class Project
{
    public static readonly string Root = Find(AppContext.BaseDirectory);

    /// <summary>The folder of made pictures and sounds, which no one commits.</summary>
    public static readonly string Made = Path.Combine(Root, "Made");

    static string Find(string? folder)
    {
        while (folder != null && !(Directory.Exists(Path.Combine(folder, "Assets")) && Directory.Exists(Path.Combine(folder, "tools"))))
            folder = Path.GetDirectoryName(folder);
        return folder ?? throw new DirectoryNotFoundException("This tool runs inside the project only.");
    }
}

using System.Runtime.CompilerServices;

namespace Tarnwel.Engine.Tests;

/// <summary>
/// Sees to it, before any test, that texts are drawn in the project's own font and not in one of the machine's.
/// </summary>
static class OwnFont
{
    /// <summary>Path of the font's file.</summary>
    public static string Path { get; private set; }

    [ModuleInitializer]
    internal static void Load()
    {
        var project = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(project + "/Assets/Resources")) project = project.Parent;
        Assets.LookIn(project + "/Assets/Resources");
        Path = project + "/Assets/Resources/Fonts/Builtin.ttf";
        if (Font.Standard is not { Name: "Fonts/Builtin" or "Builtin" })
            throw new FileNotFoundException("The interface's own font is missing.");
    }
}

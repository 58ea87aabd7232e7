using System.Runtime.CompilerServices;

namespace Tarnwel.Engine.Tests;

/// <summary>
/// Sees to it, before any test, that texts are drawn in the project's own font and not in one of the machine's.
/// </summary>
static class OwnFont
{
    [ModuleInitializer]
    internal static void Load()
    {
        string above = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(above, "Assets/Resources"))) above = Path.GetDirectoryName(above);
        Assets.LookIn(Path.Combine(above, "Assets/Resources"));
        if (Font.Standard is not { Name: "Fonts/Builtin" or "Builtin" })
            throw new FileNotFoundException("The interface's own font is missing.");
    }
}

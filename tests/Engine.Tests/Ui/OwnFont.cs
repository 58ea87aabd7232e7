using System.Runtime.CompilerServices;

namespace Tarnwel.Engine.Tests;

/// <summary>Before any test: the interface's own font is the project's, and not some font of the machine.</summary>
static class OwnFont
{
    [ModuleInitializer]
    internal static void Load()
    {
        string above = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(above, "Assets/Resources"))) above = Path.GetDirectoryName(above);
        Assets.LookIn(Path.Combine(above, "Assets/Resources"));
        if (Font.Standard is not { Name: "Fonts/Builtin" or "Builtin" }) throw new FileNotFoundException("The interface's own font is missing.");
    }
}

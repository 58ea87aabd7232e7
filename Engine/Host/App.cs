using System.Reflection;
using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>The running program: how it was started, what it is, how it ends.</summary>
public static partial class App
{
    /// <summary>The command line, with the program's path first.</summary>
    public static string[] Args { get; internal set; } = Environment.GetCommandLineArgs();

    /// <summary>True if the program runs without a window, as fast as it can.</summary>
    public static bool Batch { get; internal set; }

    /// <summary>True if nothing is drawn. The program sets it together with <see cref="Batch"/>.</summary>
    public static bool NoGraphics { get; internal set; }
    public static bool Android => OperatingSystem.IsAndroid();

    /// <summary>True for a debug build.</summary>
    public static bool DevelopmentBuild { get; } =
        Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyConfigurationAttribute>()?.Configuration == "Debug";

    public static string Product { get; set; } = "Tarnwel";
    public static string Version { get; set; } = "0.1";

    public static bool Focused { get; private set; } = true;

    /// <summary>False makes the program wait while its window lacks the focus.</summary>
    public static bool RunInBackground { get; set; } = true;

    /// <summary>
    /// Asked when the player or the system closes the program, and not when the program ends by itself. It returns false to keep
    /// the window open; a system that shuts down ignores that. Mostly asked between two frames, but in the middle of one if the X
    /// server is gone: then nothing can be drawn or freed any more.
    /// </summary>
    public static Func<bool>? Closing { get; set; }

    /// <summary>Raised before the program ends, while files can still be written.</summary>
    public static event Action? Quitting;

    /// <summary>The model name of this machine, never the name that its owner gave it.</summary>
    public static string Device => Machine.Model;
    public static string System => RuntimeInformation.OSDescription;
    public static string Processor => Machine.Processor;
    public static string GraphicsDevice => Machine.Graphics;
    public static string GraphicsApi => Machine.GraphicsApi;
    public static int MemoryMegabytes => Machine.MemoryMegabytes;

    /// <summary>Memory of the graphics card; 0 if the driver doesn't report it.</summary>
    public static int GraphicsMegabytes => Machine.GraphicsMegabytes;
}

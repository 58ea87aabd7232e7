using System.Reflection;
using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>The running program: how it was started, what it is, how it ends.</summary>
public static partial class App
{
    /// <summary>As given, the program's path first.</summary>
    public static string[] Args { get; internal set; } = Environment.GetCommandLineArgs();

    /// <summary>Runs without a window, as fast as it can.</summary>
    public static bool Batch { get; internal set; }
    public static bool NoGraphics { get; internal set; }
    public static bool Android => OperatingSystem.IsAndroid();

    /// <summary>Built for looking into, not for playing.</summary>
    public static bool DevelopmentBuild { get; } =
        Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyConfigurationAttribute>()?.Configuration == "Debug";

    public static string Product { get; set; } = "Tarnwel";
    public static string Version { get; set; } = "0.1";
    public static string BuildId { get; set; } = "";

    public static bool Focused { get; private set; } = true;
    public static event Action<bool>? FocusChanged;
    public static bool RunInBackground { get; set; } = true;

    /// <summary>Before the program ends, while files can still be written.</summary>
    public static event Action? Quitting;

    /// <summary>The maker's name for this kind of machine; never the owner's name for it.</summary>
    public static string Device => Machine.Model;
    public static string System => RuntimeInformation.OSDescription;
    public static string Processor => Machine.Processor;
    public static string GraphicsDevice => Machine.Graphics;
    public static string GraphicsApi => Machine.GraphicsApi;
    public static int MemoryMegabytes => Machine.Megabytes;

    /// <summary>0 when the driver doesn't tell.</summary>
    public static int GraphicsMegabytes => Machine.GraphicsMegabytes;
}

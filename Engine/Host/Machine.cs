using System.Runtime.InteropServices;
using Microsoft.Win32;
using static SDL.SDL3;

namespace Tarnwel.Engine;

/// <summary>What the program runs on.</summary>
static unsafe class Machine
{
    // OpenGL's numbers for what can be asked: the card's name, the version, and the card's memory.
    const int RENDERER = 0x1F01, VERSION = 0x1F02, TOTAL_KILOBYTES = 0x9048;

    public static string Graphics { get; private set; } = "";
    public static string GraphicsApi { get; private set; } = "";

    /// <summary>Memory of the graphics card; 0 if the driver doesn't report it.</summary>
    public static int GraphicsMegabytes { get; private set; }

    static readonly Lazy<string> processor = new(FindProcessor), model = new(FindModel);
    public static string Processor => processor.Value;
    public static string Model => model.Value;

    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>
    /// Asks the graphics card what it is, when the window's OpenGL context is current. Only some drivers tell its memory.
    /// </summary>
    public static void ReadGraphics(Func<string, nint> getProcAddress)
    {
        var text = (delegate* unmanaged<int, nint>)getProcAddress("glGetString");
        Graphics = Marshal.PtrToStringUTF8(text(RENDERER)) ?? "";
        GraphicsApi = "OpenGL " + Marshal.PtrToStringUTF8(text(VERSION));
        if (!SDL_GL_ExtensionSupported("GL_NVX_gpu_memory_info")) return;
        int kilobytes = 0;
        ((delegate* unmanaged<int, int*, void>)getProcAddress("glGetIntegerv"))(TOTAL_KILOBYTES, &kilobytes);
        GraphicsMegabytes = kilobytes >> 10;
    }

    static string FindProcessor() =>
        LinesOf("/proc/cpuinfo").FirstOrDefault(l => l.StartsWith("model name"))?.Split(':', 2)[1].Trim()
        ?? Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER")
        ?? RuntimeInformation.ProcessArchitecture.ToString();

    static string FindModel()
    {
        const string BIOS = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\BIOS";
        string? name = OperatingSystem.IsWindows()
            ? Registry.GetValue(BIOS, "SystemProductName", defaultValue: null) as string
            : LinesOf("/sys/devices/virtual/dmi/id/product_name").FirstOrDefault();
        return name ?? "PC";
    }

    static string[] LinesOf(string path)
    {
        try { return File.ReadAllLines(path); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return []; }
    }
}

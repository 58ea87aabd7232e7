namespace Tarnwel.Engine;

public enum WindowMode { Window, Maximized, Borderless, Exclusive }

/// <summary>A size that the display offers, with its rate as a fraction.</summary>
public record struct DisplayMode(int Width, int Height, int RateTop, int RateBottom)
{
    public readonly double Rate => RateBottom == 0 ? 0 : RateTop / (double)RateBottom;
}

/// <summary>The window and the display it is on. All can be set at any time.</summary>
public static class Display
{
    /// <summary>Of the window's picture, in pixels.</summary>
    public static int Width => 1280;
    public static int Height => 720;
    public static WindowMode Mode { get; set; }
    public static DisplayMode Current => default;
    public static DisplayMode Native => default;
    public static IReadOnlyList<DisplayMode> Offered => [];

    public static void Resize(int width, int height, WindowMode mode, DisplayMode? wanted = null) { }

    /// <summary>Pictures of the display to wait for: 0 or 1.</summary>
    public static int VSync { get; set; } = 1;

    /// <summary>Frames a second; −1 for no limit of our own.</summary>
    public static int TargetRate { get; set; } = -1;

    /// <summary>The cameras' share of the window's resolution, 0..1; the interface stays sharp.</summary>
    public static float RenderScale { get; set; } = 1;
    public static bool NeverSleeps { get; set; }

    /// <summary>The finished frame, to be asked for at its end.</summary>
    public static Texture? Capture() => null;
}

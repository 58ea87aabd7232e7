namespace Tarnwel;

/// <summary>The launch panel and its ring, in pixels from the upper left corner of the command module's picture.</summary>
public static class RocketHatchData
{
    /// <summary>Frames of the panel, from shut to open, and of the ring as it fills; one more frame of the ring is dark.</summary>
    public const int ShutFrames = 16, RingSteps = 49;

    /// <summary>The panel's left and upper edge, its width and its height.</summary>
    public const int PanelX = 46, PanelY = 52, PanelW = 25, PanelH = 26;

    /// <summary>The ring's middle, and its diameter.</summary>
    public const int RingX = 58, RingY = 65, RingSize = 21;

    /// <summary>Seconds for which a full ring is lit and dark in turn, lit first.</summary>
    public static readonly float[] Blink =
        [0.04f, 0.04f, 0.04f, 0.05f, 0.05f, 0.06f, 0.07f, 0.09f, 0.10f, 0.13f, 0.15f, 0.20f, 0.25f, 0.30f];
}

namespace Tarnwel;

/// <summary>The measures of the sand oracle, in pixels from its middle and the ground.</summary>
public static partial class SandOracleKit
{
    /// <summary>Width and height of the oracle's picture.</summary>
    public const int CanvasW = 288, CanvasH = 222;

    /// <summary>Width and height of the platform on which the oracle stands.</summary>
    public const int Width = 272, PlatformTop = 17;

    /// <summary>Heights of a sand glass's lower and upper end, and of the axle on which it turns.</summary>
    public const int GlassBottom = 34, GlassTop = 110, GlassAxle = 73;

    /// <summary>Place of a sand glass, from the middle of its clock (see Clocks) and from the ground.</summary>
    public const float GlassX = 0.5f, GlassY = GlassBottom;

    /// <summary>
    /// Height of the lower edge of the tablos, the counters above the glasses. Each pixel that lights up on them is a tick.
    /// </summary>
    public const float TickY = 119;

    /// <summary>Place of the stone that hovers above the eye, the oracle's apex.</summary>
    public const float ApexX = 0, ApexY = 180;

    /// <summary>Heights of the eye's middle, and of the foot of the sheet with its lids.</summary>
    public const float EyeY = 159.5f, LidsY = 154;

    /// <summary>Maximum pixels by which the pupil moves to a side, and by which it is higher there.</summary>
    public const float PupilTravel = 4, PupilArc = 1;

    /// <summary>Middles of the three clocks, each a sand glass with its tablo.</summary>
    public static readonly float[] Clocks = [-80, 0, 80];

    /// <summary>Columns of a tablo, relative to its clock's middle.</summary>
    public static readonly float[] TickX = [-9.5f, -7.5f, -5.5f, -3.5f, -1.5f, 0.5f, 2.5f, 4.5f, 6.5f, 8.5f, 10.5f];

    /// <summary>Ticks in each column of a tablo.</summary>
    public static readonly int[] TickH = [1, 2, 3, 4, 5, 6, 5, 4, 3, 2, 1];

    /// <summary>Colours of the ticks in each row, from below.</summary>
    public static readonly Color32[] TickRows =
        [new(42, 110, 116), new(42, 110, 116), new(68, 158, 158), new(68, 158, 158), new(126, 212, 202), new(126, 212, 202)];

    /// <summary>Colours of the sand, from dark to light.</summary>
    public static readonly Color32[] SandTones = [new(150, 104, 52), new(182, 134, 72), new(210, 164, 98), new(232, 194, 128)];

    /// <summary>Flash of a grain that becomes a piece of the backpack.</summary>
    public static readonly Color32 Glint = new(126, 212, 202);
}

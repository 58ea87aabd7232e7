namespace Tarnwel;

/// <summary>The mortar on the titan's back.</summary>
public static partial class TitanMortarData
{
    /// <summary>
    /// Number of poses in which the mortar rises, and of those in which a shot kicks it. Its sheet is painted with as many.
    /// </summary>
    public const int Raise = 17, Kick = 10;

    /// <summary>
    /// Pictures of each pose: its tubes lag behind the swaying body, and sit a pixel too low, in place, or a pixel too high.
    /// </summary>
    public const int Lags = 3;

    /// <summary>Place of the mortar's picture on the titan: x of its middle, and height of its lower edge.</summary>
    public const float CenterX = -37, Bottom = 116;

    /// <summary>Poses per second.</summary>
    public const float Fps = 40;

    /// <summary>Degrees above the horizon at which the mortar shoots.</summary>
    public const float Launch = 63;

    /// <summary>
    /// Mouths of the raised mortar's six tubes, in the order in which they fire: pixels from the feet of a titan who faces right.
    /// </summary>
    public static readonly float[]
        HoleX = [-38.298f, -46.298f, -54.298f, -34.298f, -42.298f, -50.298f],
        HoleY = [155.217f, 149.217f, 144.217f, 149.217f, 144.217f, 138.217f];
}

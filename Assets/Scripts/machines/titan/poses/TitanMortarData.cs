namespace Tarnwel;

/// <summary>The mortar on the titan's back. Shift holds, by act, its lift and its tilt in each frame of the torso.</summary>
public static partial class TitanMortarData
{
    /// <summary>Poses in which the mortar rises, poses of a shot's kick, and tilts in which each is drawn.</summary>
    public const int Raise = 17, Kick = 10, Lags = 3;

    /// <summary>Where its picture is held, and the degrees above the horizon at which it shoots.</summary>
    public const float CenterX = -37, Bottom = 116, Fps = 40, Launch = 63;

    /// <summary>The mouths of the six tubes.</summary>
    public static readonly float[]
        HoleX = [-38.298f, -46.298f, -54.298f, -34.298f, -42.298f, -50.298f],
        HoleY = [155.217f, 149.217f, 144.217f, 149.217f, 144.217f, 138.217f];
}

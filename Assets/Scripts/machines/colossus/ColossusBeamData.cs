namespace Tarnwel;

/// <summary>The colossus's headlight.</summary>
public static class ColossusBeamData
{
    /// <summary>Pixels from the lower left corner of the beam's picture to the lamp.</summary>
    public const int OriginX = 20, OriginY = 216;

    /// <summary>Degrees by which the beam points below the horizon.</summary>
    public const float Tilt = 30;

    /// <summary>Degrees between the beam's edges.</summary>
    public const float Width = 36;

    /// <summary>Pixels that the beam reaches.</summary>
    public const float Range = 640;
}

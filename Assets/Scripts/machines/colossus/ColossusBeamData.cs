namespace Tarnwel;

/// <summary>The colossus's headlight.</summary>
public static class ColossusBeamData
{
    /// <summary>Where the light comes from in the picture of its shaft, from the lower left corner.</summary>
    public const int OriginX = 20, OriginY = 216;

    /// <summary>Degrees below the horizon, degrees across, and pixels of reach.</summary>
    public const float Tilt = 30, Width = 36, Range = 640;
}

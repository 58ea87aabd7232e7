namespace Tarnwel;

/// <summary>The platform flies to another place above the planet.</summary>
public sealed partial class StationFlight
{
    /// <summary>How far the view has drawn back to show it.</summary>
    [Party] public static float ViewK;
}

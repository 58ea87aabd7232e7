namespace Tarnwel;

/// <summary>A ring that fills while the player holds a key and then starts something for good.</summary>
public sealed partial class LaunchHatch;

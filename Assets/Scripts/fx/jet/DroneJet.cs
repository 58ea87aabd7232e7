namespace Tarnwel;

/// <summary>The flame and smoke of a jet engine.</summary>
public sealed partial class DroneJet : Component
{
    /// <summary>A thing around which the air flows.</summary>
    public sealed partial class Solid;
}

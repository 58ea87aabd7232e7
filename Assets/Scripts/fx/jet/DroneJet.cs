namespace Tarnwel;

/// <summary>The flame and smoke of a jet engine.</summary>
public sealed partial class DroneJet : Component;

namespace Tarnwel;

/// <summary>The large cargo drone, with four ropes under it.</summary>
public partial class HeavyDrone : Component;

namespace Tarnwel;

/// <summary>Takes the riders aboard and starts the countdown.</summary>
public sealed partial class RocketDock : Component;

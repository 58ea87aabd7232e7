namespace Tarnwel;

/// <summary>Time slows down when a hero first meets a place that gives upgrades.</summary>
public sealed partial class UpgradeSlow;

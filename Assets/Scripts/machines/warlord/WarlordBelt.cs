namespace Tarnwel;

/// <summary>The belt with folded warlords in the platform's hull.</summary>
public sealed partial class WarlordBelt : Component;

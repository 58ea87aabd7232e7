namespace Tarnwel;

/// <summary>The rocket's hangar: gate, gangway, mast.</summary>
public sealed partial class RocketGear;

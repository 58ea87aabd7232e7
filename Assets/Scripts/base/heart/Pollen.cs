namespace Tarnwel;

/// <summary>A puff of pollen.</summary>
public sealed partial class Pollen : Component;

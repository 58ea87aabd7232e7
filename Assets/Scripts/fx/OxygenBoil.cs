namespace Tarnwel;

/// <summary>Creatures boil in air that can be breathed.</summary>
public sealed partial class OxygenBoil : Component;

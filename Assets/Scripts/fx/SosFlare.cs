namespace Tarnwel;

/// <summary>The red flare by which a downed player calls the other.</summary>
public sealed partial class SosFlare : Component;

namespace Tarnwel;

/// <summary>Four ribbons of pollen under the platform, which a rocket has to break through.</summary>
public sealed partial class PollenRibbons;

namespace Tarnwel;

/// <summary>Fire on a hull, pixel by pixel.</summary>
public sealed partial class TitanFire : Component;

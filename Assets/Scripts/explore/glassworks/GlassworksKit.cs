namespace Tarnwel;

/// <summary>The measures of the glassworks.</summary>
public static partial class GlassworksKit;

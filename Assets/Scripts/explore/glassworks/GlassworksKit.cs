namespace Tarnwel;

/// <summary>The measures of the glassworks, from its middle and the ground.</summary>
public static partial class GlassworksKit
{
    public static readonly float[] MirrorX = [-250, -202, -154];
}

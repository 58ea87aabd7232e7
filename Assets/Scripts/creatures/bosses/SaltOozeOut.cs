namespace Tarnwel;

/// <summary>The ooze that comes out of the broken den.</summary>
public partial class SaltOozeOut : Component
{
    /// <summary>A salvo of the titan hits it, for a show.</summary>
    [Lasting(Because.TOOL)]
    public static bool DemoSalvo;
}

namespace Tarnwel;

/// <summary>The telescoping mast through which energy flows.</summary>
public static class EnergyMast
{
    public struct FlowClock;

    /// <summary>The height of a mast of this length at this extension.</summary>
    [Unbuilt] public static float Shown(float length, float extension) => 0;
}

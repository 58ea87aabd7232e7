namespace Tarnwel;

/// <summary>Draws everything once behind the loading screen, so that nothing stutters later.</summary>
public static partial class GpuWarm;

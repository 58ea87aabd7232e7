namespace Tarnwel;

/// <summary>The colour of dry grass.</summary>
public static partial class GrassDry;

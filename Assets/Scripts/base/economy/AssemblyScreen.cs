namespace Tarnwel;

/// <summary>A screen on which something is put together row by row.</summary>
public abstract partial class AssemblyScreen : Component;

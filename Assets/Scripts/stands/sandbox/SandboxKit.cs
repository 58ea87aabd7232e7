namespace Tarnwel;

/// <summary>What can be put on the test ground.</summary>
public static partial class SandboxKit;

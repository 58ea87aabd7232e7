namespace Tarnwel;

/// <summary>The keys this run was started with.</summary>
public static partial class LaunchKeys;
